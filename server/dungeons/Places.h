// Places that players enter for a while: dungeons, raids, the castle's area. world/dungeons.txt says which of the
// client's tables describe them, and world/courses.txt how each type is won. Places.cpp runs a visit from its beginning
// to its end, and Courses.h has what is special about each type. PanelNews.h is what the client's panels are told of a
// visit; for hunting grounds shops/HuntingTokens.cpp tells it. DungeonTimes.h has the limits of a day. Some places have
// rules of their own: PartyDungeon.h, Tower.h, BossRaids.h, WaveDungeon.h, DamageContest.h. The other files here answer
// the client's windows.
#pragma once

#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Dungeons.h"
#include "server/Feature.h"
#include "server/Table.h"

#include <functional>

namespace Server::Places {

using Type = Enum_DungeonType;
using Way = DungeonKind::Way;
constexpr Type TypeOfClanContest{100}; // the client has no number for it

// The number and the floor are 1 for a place of which there is only one.
const DungeonKind* Find(const GameServer& server, Way way, int number = 1, int floor = 1);

// --- Visits

// Returns why he can't enter, or SUCCESS. Here and below, hasUsedEntry: an earlier visit has used one of the day's
// entries for this one, too.
int ReasonNotToEnter(const GameServer& server, const Session& session, const DungeonKind* place,
                     bool hasUsedEntry = false);
// Why the client's table doesn't let him into a dungeon of the window, or SUCCESS.
int ReasonAgainst(const GameServer& server, Hero& hero, const DungeonKind& place);
// takes the price and begins a visit
void EnterPlace(GameServer& server, Session& session, const DungeonKind& place, bool hasUsedEntry = false);
// Begins a visit at this spot, for who has paid elsewhere.
void BeginVisit(GameServer& server, Session& session, const DungeonKind& place, Spot at);
void MoveInPlace(GameServer& server, Session& session, Spot to); // to another spot of the same place; loads its map
void LeavePlace(GameServer& server, Session& session);           // leads him back to where he came from
// Each visit ends here, whether he is led out, goes elsewhere by himself, comes back to life in a village, or has
// signed out and chooses his character anew. Only where he goes straight on to another place, such as the next floor,
// the new visit takes its place. Visit::Ended tells how: as long as it is Open, he has neither won nor lost, and unless
// its time is over (EndsAt) he leaves early.
void EndVisit(GameServer& server, Hero& hero);
void EndWithLastBlow(GameServer& server, Session& session); // counts a victory that was reached just before he leaves
void EndVisitIn(const GameServer& server, Hero& hero, int seconds); // 0: the visit doesn't end
int SecondsLeft(const GameServer& server, const Hero& hero);        // of his visit; 0 also when it doesn't end
// Begins a pause in which everybody gets ready for a wave or a contest. Nothing counts until it ends.
void PauseFor(const GameServer& server, Hero& hero, int seconds);
int PauseLeft(const GameServer& server, const Hero& hero); // seconds, rounded up; 0 without a pause
bool HasLootThere(GameServer& server, Session& session);
// Whether the fall of a raid's boss by the first one's hand is the other's victory, too.
bool WinsRaidWith(const Session& slayer, const Session& other);
// Where the winner is led out by his client, he first stays for the time that world/courses.txt gives him, and has time
// for what lies there. False when he needn't stay.
bool LetWinnerStay(GameServer& server, Session& session);
// Calls `tell`, which opens a window of the client, some seconds after a victory, so that the player first sees the
// boss fall. If he leaves before that, it is called when he is outside, since clients close such windows on the way. If
// he goes straight to another place it is called before its fight can be hidden.
void AfterTriumph(const GameServer& server, Session& session, std::function<void(Session&)> tell);
// A step of all visits. First CountAllKills, so that nobody calls a boss who has just fallen to another player, then
// GoOn for each player, which also ends a visit whose time is over.
void CountAllKills(GameServer& server);
void GoOn(GameServer& server, Session& session);

// Some places are only open on some days and at some hours. Their tables have a bit for each day, from Sunday on.
// ReasonOfTime returns SUCCESS when the place is open now.
bool IsOpenToday(const GameServer& server, const Table::Row& row);
int ReasonOfTime(const GameServer& server, const Table::Row& row);

// In a daily dungeon the client's table says what wins a visit.
const Table::Row* DailyFloor(const World& world, const Visit& visit); // null outside of daily dungeons
// whether killing this NPC counts; elsewhere all kills do
bool CountsKill(const World& world, const Visit& visit, int npc);
// Wins the visit if this was its goal. False if it wasn't.
bool ReachGoal(const World& world, Visit& visit, DailyDungeon_Type goal);

// How a visit stands that kills can win. In a place with a boss he comes to the player when all others have fallen, and
// only his fall wins.
enum class Standing { GoesOn, BossIsDue, IsWon };
Standing StandingOf(const World& world, const Visit& visit);

// Lets the player in. The answer tells the client so, or why not.
template <typename Answer>
bool Enter(GameServer& server, Session& session, const DungeonKind* place, Answer answer) {
    const int reason = ReasonNotToEnter(server, session, place);
    session.Send(answer, reason);
    if (reason != SUCCESS) return false;
    EnterPlace(server, session, *place);
    return true;
}
// Sends the answer and leads the player out.
template <typename Answer>
void Leave(GameServer& server, Session& session, const Answer& answer) {
    session.Send(answer);
    LeavePlace(server, session);
}

// --- What is kept of visits

// How often places were entered today. Some have a limit.
struct Entries {
    static constexpr Lasts Kept = Lasts::Today;
    std::map<Type, int> Used;                       // of all dungeons of a type together
    std::map<std::pair<Type, int>, int> UsedOfEach; // with the dungeon's number, where each has its own
    int MoreWaves = 0;                              // more entries of the wave dungeon, which incense has brought
};
int EntriesLeft(Hero& hero, const DungeonKind& place);
void UseEntries(Hero& hero, const DungeonKind& place, int count = 1);

// The last place that was won, for each way in. Players get their rewards at the end of a visit, and the client asks
// for them later. Only the reward of a party dungeon isn't given before it asks.
struct Won {
    std::map<int, PlaceKey> Keys; // by DungeonKind::Way
};

const DungeonKind* LastWon(const GameServer& server, Session& session, Way way); // null when there is none
void TellReward(const DungeonKind* place, auto& items, auto& counts, int& result) {
    if (!place) result = ENUM_ALL_ERROR_FAILED;
    for (int i = 0; place && i < std::min<int>(place->Rewards.Count(), static_cast<int>(items.Count())); i++) {
        items[i] = place->Rewards[i].Item;
        counts[i] = place->Rewards[i].Count;
    }
}

// The kills of today in the lawless zone and in the forsaken land. The next visit begins with them.
struct KillsToday {
    static constexpr Lasts Kept = Lasts::Today; // the rankings are those of a day
    std::map<Type, int> ByPlace;
};
constexpr int PointsOfKill = 10;                      // in these two places
int RankToday(Type place, int kills, uint32_t clock); // among invented players (DayRankings.cpp)

// Parts of a map between which nobody can walk. Players are brought to the entrance of a section.
struct Sections {
    explicit Sections(const World& world);
    std::map<std::pair<int, int>, Spot> Entrances; // by map and section
};

// --- The moments of a visit

// Enters: before the map is loaded; Begins: when it is loaded; Resumes: after a pause; GoesOn: after each change;
// IsOver: at the end.
enum class Moment { Enters, Begins, Resumes, GoesOn, IsOver };
// Once the map is loaded: does what the place's course has for this moment, and tells the panel.
void Reach(GameServer& server, Session& session, Moment moment);
void TellPanel(GameServer& server, Session& session, Moment moment); // only tells (PlaceNews.cpp)

int UsualLevelOf(const World& world, const DungeonKind& place); // the level of the strongest monster there
struct VictoryPay {
    int64_t Exp = 0, Coins = 0;
    List<ItemCount> Items;
};
// What a victory brings. isRepeat: he had won this floor of the tower before.
VictoryPay PayOf(const World& world, const DungeonKind& place, int level, bool isRepeat = false);
VictoryPay PayOfVisit(const GameServer& server, Hero& hero); // the same for the visit that he has won

} // namespace Server::Places
