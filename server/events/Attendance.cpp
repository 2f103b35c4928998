// The older attendance: each day on which a character comes brings something, and coming day after day brings more.
// What that is stands in the client's table, whose first row is the period. After the last day each begins anew.
#include "protocol/Events.h"
#include "protocol/LevelPay.h"
#include "protocol/enums/Badges.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
struct Presence {
    uint32_t LastDay = 0; // of players, since 1970
    int Days = 0, InARow = 0;
};

void Reward(GameServer& server, Player& player, const Table::Row& day) {
    enum { Diamonds, Coins };
    const int kind = day.Int("reward"), amount = day.Int("amount");
    if (kind == Diamonds) return GiveRubies(player, amount);
    if (kind == Coins) return GiveMoney(player, CoinsAtLevel(amount, player.Self->Level), 0);
    const List<int> items = day.Ints("items"); // by class
    const int item = items[std::min(player.Self->Job, items.Count()) - 1];
    HandItem(player, server.world.Items.at(item), amount);
}

void Attend(GameServer& server, Session& session, const CP_Attend&) {
    Presence& own = session.Playing->Self->Of<Presence>();
    const uint32_t today = Days::OfPlayers(server.Clock());
    const List<Table::Row>& rows = server.world.ClientTable("AttendInfo").Rows();
    SP_Attend answer;
    answer.m_iResult = own.LastDay == today;
    if (answer.m_iResult == SUCCESS) {
        int last = 0, lastInARow = 0;
        for (const Table::Row& row : rows) {
            if (!row.Has("amount")) continue;
            int& most = row.Int("type") == 0 ? last : lastInARow;
            most = std::max(most, row.Int("day"));
        }
        own.InARow = own.LastDay + 1 == today && own.InARow < lastInARow ? own.InARow + 1 : 1;
        own.Days = own.Days < last ? own.Days + 1 : 1;
        own.LastDay = today;
    }
    answer.m_iAttend = own.Days;
    answer.m_iAttend_Continuous = own.InARow;
    for (const Table::Row& row : rows) {
        if (!row.Has("amount")) continue;
        const int day = row.Int("day");
        const bool isInARow = row.Int("type") != 0;
        if (isInARow && day <= own.InARow)
            answer.m_iAttend_Continuous_Reward = std::max<int>(answer.m_iAttend_Continuous_Reward, day);
        if (answer.m_iResult == SUCCESS && day == (isInARow ? own.InARow : own.Days))
            Reward(server, *session.Playing, row);
    }
    session.Send(answer);
}

const Answers<Attend> attendance(Stage::Playing);
const OwnPart attendanceDot([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    if (hero.Of<Presence>().LastDay != Days::OfPlayers(to.dwServerTimeStamp)) to.dwBadgeInfo |= MissedNews::Attendance;
});
} // namespace

} // namespace Server
