// How much time a day players have for the dungeons of the window, and items that give more time.
#include "server/dungeons/DungeonTimes.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Dungeons.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/enums/GameState.h"
#include "server/Days.h"
#include "server/Table.h"
#include "server/dungeons/Places.h"
#include "server/items/Bag.h"

namespace Server {

namespace Places {
// The time that incense has added today, in seconds.
struct Charged {
    static constexpr Lasts Kept = Lasts::Today;
    std::map<int, int> Seconds; // by dungeon
    int OfClanContest = 0;      // for the contest of the clans
};
// Whether time in this dungeon is limited. That is so in the window's dungeons that have no limited number of entries.
static bool HasTime(const DungeonKind& place) {
    return place.WayIn() == Way::Window && place.Seconds > 0 && place.Entries == 0;
}
struct Spent {
    static constexpr Lasts Kept = Lasts::Today;
    std::map<int, int> Seconds; // the time used today, by dungeon
};
TimeLeft TimeLeftIn(Hero& hero, const DungeonKind& place) {
    const int usual = place.Seconds, charged = hero.Of<Charged>().Seconds[place.Number()];
    const int spent = HasTime(place) ? hero.Of<Spent>().Seconds[place.Number()] : 0;
    const int spentOfCharged = std::max(spent - usual, 0); // the basic time is used up first
    return {std::max(usual - spent, 0), std::max(charged - spentOfCharged, 0)};
}
bool IsTimeSpent(Hero& hero, const DungeonKind& place) {
    return HasTime(place) && TimeLeftIn(hero, place).All() == 0;
}
void CountTime(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Visit& visit = hero.Dungeon;
    if (!visit.Place || !HasTime(*visit.Place)) return;
    const int64_t now = std::min(server.Now(), visit.EndsAt) / 1000; // the visit may have ended while he was away
    const int64_t since = std::exchange(visit.CountedUntilSecond, now);
    // not less than 0, since the clock may have gone back
    hero.Of<Spent>().Seconds[visit.Number()] += static_cast<int>(std::max<int64_t>(now - since, 0));
}
static const EachSecond spending(CountTime);
TimeLeft TimeInClanContest(const GameServer& server, Hero& hero) {
    return {Find(server, Way::ClanContest)->Seconds, hero.Of<Charged>().OfClanContest};
}

// --- Items that give more time

static void TellTime(Session& session, int dungeon, int seconds) {
    SP_Dungeon_Proc news;
    news.iResult = ENUM_ALL_ERROR_DUNGEON_PROC_CHANGE_TIME;
    news.iDungeonID = dungeon;
    news.uVar = static_cast<uint32_t>(seconds);
    session.Send(news);
}
// Makes the present visit longer.
static void Prolong(GameServer& server, Session& session, int seconds) {
    Hero& hero = *session.Playing->Self;
    hero.Dungeon.EndsAt += int64_t{1000} * seconds;
    const int left = SecondsLeft(server, hero);
    if (hero.Dungeon.WayIn() != Way::ClanContest) return TellTime(session, hero.Dungeon.Number(), left);
    SP_WORLDBANGPA_TIMEPROCESS time;
    time._ui32ChargeTime_EndStamp = server.Clock() + static_cast<uint32_t>(left);
    time._ui32BasicTime_EndStamp =
        time._ui32ChargeTime_EndStamp - static_cast<uint32_t>(TimeInClanContest(server, hero).Charged);
    session.Send(time);
}
// The dungeons for which this item gives more time.
static List<const DungeonKind*> DungeonsChargedBy(const GameServer& server, int item) {
    List<const DungeonKind*> dungeons;
    std::set<int> known; // dungeons have a row for each floor
    for (const Table::Row& row : server.world.ClientTable("SpecialDungeonInfo").Rows())
        if (row.Int("chargeItem") == item && known.insert(row.Int("index")).second)
            dungeons.Add(Find(server, Way::Window, row.Int("index"), row.Int("floor")));
    return dungeons;
}
void ChargeDungeons(GameServer& server, Session& session, const OwnedItem& item, int count) {
    Hero& hero = *session.Playing->Self;
    const int index = item.Index, more = Limits::HoursOfIncense * static_cast<int>(Days::Hour) * count;
    SP_ItemUse answer;
    answer.itemInfo = UseUp(hero, item, count);
    session.Send(answer);

    Charged& charged = hero.Of<Charged>();
    charged.OfClanContest += more;
    // dungeons that last longer now, by way in and number
    std::set<std::pair<int, int>> prolonged{{Way::ClanContest, Find(server, Way::ClanContest)->Number()}};
    for (const DungeonKind* dungeon : DungeonsChargedBy(server, index)) {
        if (dungeon->Type == Enum_DungeonType::Ranking) { // this dungeon has a number of entries instead of a time
            hero.Of<Entries>().MoreWaves += count;
            ListDungeons(server, session, {});
            continue;
        }
        charged.Seconds[dungeon->Number()] += more;
        prolonged.insert({Way::Window, dungeon->Number()});
        TellTime(session, dungeon->Number(), TimeLeftIn(hero, *dungeon).All());
    }
    // This comes last, since the client goes by the last message about a map, and several dungeons can share one map.
    const Visit& visit = hero.Dungeon;
    if (visit.Place && visit.Place->Seconds != 0 && prolonged.contains({visit.WayIn(), visit.Number()}))
        Prolong(server, session, more);
}

void ChargeEntries(GameServer& server, Session& session, const OwnedItem& pass, int count) {
    Hero& hero = *session.Playing->Self;
    int& more = hero.Of<Entries>().MoreWaves;
    more += count;
    SP_ItemUse answer;
    answer.uBuffEndTimeStamp = static_cast<uint32_t>(more);
    answer.itemInfo = UseUp(hero, pass, count);
    session.Send(answer);
    ListDungeons(server, session, {});
}
} // namespace Places

} // namespace Server
