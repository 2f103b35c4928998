// The strong points as they stand, for the files that lead them: who has them and wants them (StrongPoints.cpp), what
// is ahead for whom (StrongPoints_Phases.cpp), and the fights (StrongPoints_Fights.cpp).
#pragma once

#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/StrongPoints.h"

namespace Server::StrongPoints {

using Days::Minute, Days::Hour, Days::Day;
constexpr uint32_t Length = 10 * Minute; // of a fight

// --- Who holds them, and what that brings

struct StrongPointsHeld { // by server of the list and castle; those that still have their first lords aren't there
    struct Point {
        uint32_t Clan = 0;
        int Defences = 0;
        uint32_t Since = 0;   // each day from then on brings a battle
        uint32_t Battles = 0; // those that are over
        int Tax = 3;          // percent
        int64_t Coins = 0, Rubies = 0;

        void BringTaxes() {
            Coins += 1'200'000 * Tax;
            Rubies += 80 * Tax;
        }
        void Defend() {
            ++Battles;
            ++Defences;
            BringTaxes();
        }
    };
    std::map<std::pair<int, int>, Point> Won;
};
using Point = StrongPointsHeld::Point;
Point* HeldByPlayers(const GameServer& server, int channel, int castle);       // null when it isn't
Point* HeldBy(const GameServer& server, const Hero& hero, int castle);         // by his clan
void Take(const GameServer& server, int channel, int castle, uint32_t winner); // of a fight

// --- Who wants them

struct StrongPointClaim { // of a clan; it lies with its master
    int Castle = 0;       // 0: none
    uint32_t DeclaredAt = 0;
    int64_t Coins = 0;
    int Rubies = 0;

    uint32_t Chosen() const { return DeclaredAt + ToChallenge; }
    uint32_t Recruits() const { return Chosen() + ToChoose; }
    uint32_t Waits() const { return Recruits() + Minute; }
    uint32_t Start() const { return Waits() + WaitForWar; }
    uint32_t End() const { return Start() + Length; }
};
struct Claim {
    std::shared_ptr<Clan> Of;
    StrongPointClaim* What = nullptr;
};
List<Claim> ClaimsOn(const GameServer& server, int channel);
// That he fights for, with the clan that has made it: his own, or one that wants what his clan has. None for others.
Claim ClaimOf(const GameServer& server, const Hero& hero);
Claim BegunFor(const GameServer& server, int channel, int castle); // the first whose time has come; or none

// --- Once a day its former lords want one back

SiegePhase PhaseOfDay(const GameServer& server, const Point& point);

// --- The fight

struct PointFighter {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // as the fight
    int Castle = 0;
    uint32_t Clan = 0; // for which he fights
    int Bar = 0;       // what is left of the tower, as he has been told
};
struct PointFight {
    uint32_t Attackers = 0, Soldiers = 0; // clans; the latter of the soldiers there, when nobody plays it
    uint32_t Start = 0, OverAt = 0, SteppedAt = 0;
    bool HasBegun = false;

    bool DoSoldiersAttack() const { return Soldiers != 0 && Soldiers == Attackers; } // else they defend
    bool IsUnderWay(uint32_t now) const { return Start != 0 && OverAt == 0 && now < Start + Length; }
};
struct PointFights {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    std::map<std::pair<int, int>, PointFight> On; // by server of the list and castle
};
PointFight& FightFor(GameServer& server, int channel, int castle);

uint32_t ClanToFightFor(GameServer& server, Hero& hero, int castle); // there, by now; 0 none
void GoThere(GameServer& server, Session& session, int castle, uint32_t clan);

// --- Each second, for each player

void FollowPoints(GameServer& server, Session& session);
void FollowFight(GameServer& server, Session& session);
void CallToFight(GameServer& server, Session& session);

} // namespace Server::StrongPoints
