// The older attendance. Each day on which a character comes brings a reward, and so do days in a row. The rewards are
// in the client's table. After the last day of each kind its count begins again with 1.
#include "protocol/enums/Badges.h"
#include "server/Days.h"
#include "server/Table.h"
#include "server/events/Events.h"

namespace Server {

namespace {
struct Presence {
    uint32_t LastDay = 0; // numbered as by Days::OfPlayers
    int Days = 0, InARow = 0;
};

void Reward(GameServer& server, Player& player, const Table::Row& day) {
    enum { Diamonds, Coins };
    const int kind = day.Int("reward"), told = day.Int("amount");
    if (kind == Coins) return GiveMoney(player, told);
    if (kind == Diamonds) return GiveRubies(player, told);
    GiveThings(server, player.Link, ItemForClass(*player.Self, day.Ints("items")), told);
}

// The table's rows of rewards, for a number of days or for a number of days in a row. The first row has no reward and
// is left out.
List<const Table::Row*> Rewards(const World& world) {
    List<const Table::Row*> rewards;
    for (const Table::Row& row : world.ClientTable("AttendInfo").Rows())
        if (row.Has("amount")) rewards.Add(&row);
    return rewards;
}
bool IsForDaysInARow(const Table::Row& reward) {
    return reward.Int("type") != 0;
}
int LastDay(const List<const Table::Row*>& rewards, bool inARow) {
    int last = 0;
    for (const Table::Row* reward : rewards)
        if (IsForDaysInARow(*reward) == inARow) last = std::max(last, reward->Int("day"));
    return last;
}

void Attend(GameServer& server, Session& session, const CP_Attend&) {
    Presence& own = session.Playing->Self->Of<Presence>();
    const List<const Table::Row*> rewards = Rewards(server.world);
    const uint32_t today = Days::OfPlayers(server.Clock());
    const auto reached = [&](const Table::Row& reward) { return IsForDaysInARow(reward) ? own.InARow : own.Days; };
    const uint32_t before = std::exchange(own.LastDay, today);
    const int newDays = Days::NewDays(before, today);
    for (int left = newDays; left > 0; --left) {
        own.InARow = Days::CountOn(own.InARow, LastDay(rewards, true), Days::ComesOn(before, today));
        own.Days = Days::CountOn(own.Days, LastDay(rewards, false));
        for (const Table::Row* reward : rewards)
            if (reward->Int("day") == reached(*reward)) Reward(server, *session.Playing, *reward);
    }
    SP_Attend answer;
    answer.m_iResult = newDays > 0 ? answer.JustNow : answer.Earlier;
    answer.m_iAttend = own.Days;
    answer.m_iAttend_Continuous = own.InARow;
    for (const Table::Row* reward : rewards) {
        const int day = reward->Int("day");
        if (IsForDaysInARow(*reward) && day <= own.InARow)
            answer.m_iAttend_Continuous_Reward = std::max<int>(answer.m_iAttend_Continuous_Reward, day);
    }
    session.Send(answer);
}

const Answers<Attend> attendance(Stage::Playing);
const OwnPart attendanceDot([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    const uint32_t today = Days::OfPlayers(to.dwServerTimeStamp);
    if (Days::NewDays(hero.Of<Presence>().LastDay, today) > 0) to.dwBadgeInfo |= MissedNews::Attendance;
});
} // namespace

} // namespace Server
