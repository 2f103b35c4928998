// Places that are entered for a while: dungeons, raids, the castle's area. Where the client's tables tell of them
// stands in world/dungeons.txt, and how each type is won in world/courses.txt. Places.cpp leads through a visit from
// its beginning to its end, Courses.h tells what each type does otherwise. Its panel is told in PlaceNews.cpp, that of
// the hunting ground in shops/HuntingTokens.cpp. Some have rules of their own: RaidSteps.h, WaveDungeon.h,
// DamageContest.h. The other files only know how the client's windows ask.
#pragma once

#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Dungeons.h"
#include "server/Feature.h"
#include "server/Table.h"

#include <functional>

struct CP_Dungeon_Info;
struct CP_INFINITYTOWER_INFO;

namespace Server::Places {

using Type = Enum_DungeonType;
using Way = DungeonKind::Way;
using enum DungeonKind::Way;
constexpr Type ContestOfClans{100}; // the client has no number for it

const DungeonKind* Find(const GameServer& server, Way way, int number, int floor);

// --- Visits

// Or SUCCESS. isPaid: an entry that was used before counts for it.
int ReasonNotToEnter(const GameServer& server, const Session& session, const DungeonKind* place, bool isPaid = false);
void EnterPlace(GameServer& server, Session& session, const DungeonKind& place); // for its price
int PriceNow(Hero& hero, const DungeonKind& place); // whoever goes back to the rest of a day's time has paid
void MoveInPlace(GameServer& server, Session& session, Spot to);
void LeavePlace(GameServer& server, Session& session);
void EndWithLastBlow(GameServer& server, Session& session);         // whoever goes at once has won all the same
void EndVisitIn(const GameServer& server, Hero& hero, int seconds); // 0 never
int SecondsLeft(const GameServer& server, const Hero& hero);
// Before a wave or a contest everybody gets ready, and nothing counts.
void PauseFor(const GameServer& server, Hero& hero, int seconds);
int PauseLeft(const GameServer& server, const Hero& hero); // seconds, the one under way included; 0 without a pause
bool HasLootThere(GameServer& server, Session& session);
void GiveTimeForLoot(GameServer& server, Session& session); // to whoever has won, before he is led out
void LeadOutOfParty(GameServer& server, Session& session);
// Why he can't go into that party dungeon, or SUCCESS.
int ReasonAgainstParty(const GameServer& server, Session& session, const DungeonKind* place);
// For what opens a window of the client: whoever has won first sees the boss fall, and what he leaves. Whoever goes
// before that hears it as soon as he is outside: the client closes such windows on the way, and in another fight they
// would hide it.
void AfterTriumph(const GameServer& server, Session& session, std::function<void(Session&)> tell);
void Step(GameServer& server); // tells how all visits go, and ends them

// Some places only open on certain days, from Sunday on a bit each, and at certain hours of these: SUCCESS then.
bool IsOpenToday(const GameServer& server, const Table::Row& row);
int ReasonOfTime(const GameServer& server, const Table::Row& row);

// What ends a visit of a daily dungeon stands in the client's table.
bool CountsKill(const World& world, const Visit& visit, int npc); // everywhere else, too
// He has done that: the visit is won if it was the goal of it. False if it wasn't.
bool ReachGoal(const World& world, Visit& visit, DailyDungeon_Type goal);

// Answers with the reason against it, or lets the player in.
template <typename Answer>
bool Enter(GameServer& server, Session& session, const DungeonKind* place, Answer answer) {
    const int reason = ReasonNotToEnter(server, session, place);
    session.Send(answer, reason);
    if (reason != SUCCESS) return false;
    EnterPlace(server, session, *place);
    return true;
}
// Answers, and leads him out as LeavePlace does.
template <typename Answer>
void Leave(GameServer& server, Session& session, const Answer& answer) {
    session.Send(answer);
    LeavePlace(server, session);
}

// --- The level of those who live there: some grow with the player or party (Grown.cpp). 0: they are as usual

int GrowsTo(const World& world, const DungeonKind& place, int level);            // for players of that level
int LevelToMeet(GameServer& server, Session& session, const DungeonKind& place); // for who enters now
void GrowFor(GameServer& server, Session& session, const DungeonKind& place);    // who enters: for the whole visit
int LevelThere(Hero& hero);                                                      // in the present visit
const std::map<int, NpcKind>& GrownThere(const World& world, const DungeonKind& place, int level); // by npc

// --- What is kept of visits

// Some kinds of places can be entered only so often a day.
struct Entries {
    static constexpr Lasts Kept = Lasts::Today;
    std::map<Type, int> Used;
    int MoreWaves = 0; // entries of the wave dungeon that incense has brought
};
int EntriesLeft(Hero& hero, const DungeonKind& place);

// Most dungeons of the window can be visited for so long a day (DungeonTimes.cpp).
struct TimeLeft {
    int Basic = 0, Charged = 0; // seconds; the basic time is used up first
    int All() const { return Basic + Charged; }
    TimeLeft Within(int seconds) const {
        return {std::min(Basic, seconds), std::min(Charged, std::max(seconds - Basic, 0))};
    }
};
TimeLeft TimeLeftIn(Hero& hero, const DungeonKind& place);
bool IsTimeSpent(Hero& hero, const DungeonKind& place);
void CountTime(GameServer& server, Session& session);                            // that a visit takes of it
void ListDungeons(GameServer& server, Session& session, const CP_Dungeon_Info&); // with what is left in each
// Time that incense has added today, in seconds by the dungeon's number.
struct Charged {
    static constexpr Lasts Kept = Lasts::Today;
    static constexpr int WarOfClans = 0;   // stands for the war, which has no number
    std::map<int, int> Seconds{{1, 1200}}; // the first dungeon has 20 minutes as a gift
};

void ChargeDungeons(GameServer& server, Session& session, OwnedItem& incense, int count);
void ChargeEntries(GameServer& server, Session& session, OwnedItem& pass, int count); // of the wave dungeon

// In the war of the clans: the seconds that everybody has, and those that were charged.
std::pair<int, int> TimeInWar(const GameServer& server, Hero& hero);

// The last places that were won, by the way in. Rewards are handed over at the end of a visit and only told afterwards,
// but those of a party dungeon wait until they are asked for.
struct Won {
    std::map<int, std::array<int, 3>> Keys; // DungeonKind::Key by DungeonKind::Way
};

const DungeonKind* LastWon(const GameServer& server, Session& session, Way way); // null without one
void TellReward(const DungeonKind* place, auto& items, auto& counts, int& result) {
    if (!place) result = ENUM_ALL_ERROR_FAILED;
    for (int i = 0; place && i < std::min<int>(place->Rewards.Count(), static_cast<int>(items.Count())); i++) {
        items[i] = place->Rewards[i].Item;
        counts[i] = place->Rewards[i].Count;
    }
}

struct ToldStage { // of a party dungeon: people speak at its beginning
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Type = 0; // 0 none in this visit
};

// The score in the lawless zone and in the forsaken land goes on with the next visit.
struct KillsToday {
    static constexpr Lasts Kept = Lasts::Today; // the rankings are those of a day
    std::map<Type, int> ByPlace;
};
constexpr int PointsOfKill = 10;                   // there
int RankInForsakenLand(int kills, uint32_t clock); // among invented players

// Some places have sections that are apart: nobody walks from one to another, but is brought to its entrance.
struct Sections {
    explicit Sections(const World& world);
    std::map<std::pair<int, int>, Spot> Entrances; // by map and section
};

// --- What its panel is told

// Before the map is loaded, in it, when a pause is over, after each blow, at the end.
enum class Moment { Enters, Begins, Resumes, GoesOn, IsOver };
void Tell(GameServer& server, Session& session, Moment moment);
void TellTower(GameServer& server, Session& session, const CP_INFINITYTOWER_INFO&);

int LevelOf(const World& world, const DungeonKind& place); // of the strongest who lives there
struct VictoryPay {
    int64_t Exp = 0, Coins = 0;
    List<Choice> Items;
};
// For the first victory. grownTo: the level of those who live there, when they fit the party (Grown.cpp).
VictoryPay PayOf(const World& world, const DungeonKind& place, int level, int grownTo = 0);
VictoryPay PayOfVisit(const GameServer& server, Hero& hero);         // that he has won
VictoryPay PayOfFloor(const World& world, int floor, bool isRepeat); // of the tower, less from the second time on
bool HasWonFloorAgain(Hero& hero);                                   // the last one, which he had won before
void CountFloor(Hero& hero);                                         // of the tower, once it is won

} // namespace Server::Places
