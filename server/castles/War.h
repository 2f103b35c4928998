// The war for the castle of a server, on its map. Attackers break an outer gate and then the inner one, which also
// gives way when all four sacred objects have been felled. Whoever fells one carries its power, which doubles his blows
// against the inner gate and the castle's signboard behind it, until somebody takes it from him. Once the inner gate is
// open each clan fights for itself; once the board is broken everybody fights everybody, and who has it a minute later
// has the castle. When the time is over before, the castle stays with its owner.
//
// It begins each half hour, with soldiers of the clan that attacks; the guards of its owner stand against them. Their
// members among the players are called before it, and everybody can see who has won. Whoever holds a castle that no
// other player wants can defend it once a day against its former lords. While things are only tried out, a declared war
// waits half a minute for somebody to come; otherwise friends of the clan have won it.
#pragma once

#include "protocol/PackedDetails.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"

namespace Server {

// What somebody is in it, as clients have it, until he leaves the castle's map.
struct WarFighter {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // as the war
    enum { Watches, Attacks, Defends };
    int Side = Watches;
    uint32_t Clan = 0;          // for which he does it
    uint32_t RisesAt = 0;       // an attacker after a death, where he wants
    uint32_t War = 0;           // when that began: another one finds him on another side
    bool HasStruck = false;     // somebody or something there
    int Felled = 0, Broken = 0; // people, and gates or the board
};
// What somebody has done for his side, in thousandths: a gate that he has broken alone counts a thousand.
struct WarDeeds {
    std::map<int, int64_t> At; // by castle, as the older windows number them
    uint32_t War = 0;          // for the castle of the server, when that began
};
void CountBlow(Hero& by, int castle, int npc, int64_t damage, int64_t life);
int DeedsAt(Hero& hero, int castle);
// Who would fight on which side by now, there or elsewhere.
int SideOf(GameServer& server, Hero& hero);
// What a war is worth to those who have fought in it, in minutes of hunting.
constexpr int MinutesOfVictory = 20, MinutesOfDefeat = 10;
bool OfOneClan(const Hero& one, const Hero& other);
bool OnOneSide(Hero& one, Hero& other);
// In the detail of whoever appears: for the war of sides, and for that of clans.
constexpr uint32_t SidesFor(bool isOnSide, bool isOfClan) {
    return AppearDetail::IsOnSide.Of(isOnSide) | AppearDetail::IsOfClan.Of(isOfClan);
}

// --- The powers of the sacred objects, which are buffs
int PowerOn(const Hero& hero);             // 0 without one
int PowerOf(Hero& hero, int npc);          // of one that he has felled; 0 for others, and for who carries one
int PowerFrom(Hero& fallen, Hero& winner); // that the latter takes; 0 none

// --- Who declares, comes and goes
constexpr uint32_t WarLasts = 15 * Days::Minute;
uint32_t NoticeOfWar(); // so long before one of those that begin by themselves
// Whether one begins with that half hour. What a player's clan holds is only fought for when another one wants it.
bool BeginsByItself(const GameServer& server, int channel, uint32_t start);
uint32_t WarEndsAt(GameServer& server, int channel); // 0 when there is none, or it is decided
bool IsWarFought(GameServer& server, int channel);   // it has begun, and isn't decided
bool HasWarEndedSince(GameServer& server, int channel, uint32_t since);
void HideWar(Session& session);                             // clients show it no longer; he goes where it isn't fought
void AnnounceWar(GameServer& server, Session& session);     // his clan has declared it
void WaitForOlderWay(GameServer& server, Session& session); // its master looks at it in the older windows
bool CallOffWar(GameServer& server, Session& session);      // false when it has begun
struct WayIn {
    std::optional<Spot> To; // on the castle's map
    int WhyNot = 0;         // when there is none, as clients know that
};
// To a place that CastleAction names; he fights in it from now on.
WayIn ComeToWar(GameServer& server, Session& session, int place);
bool RisesInCastle(GameServer& server, Session& session); // who has fallen while he defended it
// Who signs in where he has left a war, and it is over.
bool HasMissedEnd(GameServer& server, const Session& session, Hero& hero);

} // namespace Server
