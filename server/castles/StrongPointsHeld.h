// The state of the strong points, shared by the files that run them: who has and wants them (StrongPoints.cpp), what is
// ahead for each player (StrongPoints_Phases.cpp), and the fights (StrongPoints_Fights.cpp).
#pragma once

#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/StrongPoints.h"

namespace Server::StrongPoints {

using Days::Minute, Days::Hour, Days::Day;

// --- Who holds the strong points, and what they bring

// The daily attacks on a strong point that a player's clan has won. Recruiting for the first one begins a day after the
// victory.
constexpr uint32_t Recruiting = 2 * Minute;
constexpr DailyAttacks AttacksAfter(uint32_t victory) {
    return {.First = victory + Day + Recruiting + WaitForWar};
}
struct StrongPointsHeld { // by server of the list and castle; a strong point that nobody has won yet isn't in the list
    struct Point {
        ClanBanner Clan{};
        int Defences = 0;
        DailyAttacks Daily;
        int Tax = 3;  // percent
        Funds Earned; // taxes that weren't handed out yet

        void BringTaxes(int64_t days = 1) { Earned += {1'200'000 * Tax * days, 80 * Tax * days}; }
        void WithstandDaily(uint32_t number) { // the first so many of the daily attacks are over
            const uint32_t withstood = Daily.Count(number);
            Defences += static_cast<int>(withstood);
            BringTaxes(withstood);
        }
        // It has withstood an attack that another clan has declared. Taxes only come in once a day, so not with this.
        void WithstandDeclared() { ++Defences; }

        void ReadOlder(const Json& from) { // older servers have saved when the clan has won it
            if (from.Has("Daily")) return;
            Earned = {from["Coins"].Long(), from["Rubies"].Long()};
            if (const auto victory = static_cast<uint32_t>(from["Since"].Long()); victory != 0)
                Daily = {AttacksAfter(victory).First, static_cast<uint32_t>(from["Battles"].Long())};
        }
    };
    std::map<std::pair<int, int>, Point> Won;
};
using Point = StrongPointsHeld::Point;
Point* HeldByPlayers(const GameServer& server, int channel, int castle); // null when no player's clan holds it
Point* HeldBy(const GameServer& server, const Hero& hero, int castle);   // null when his clan doesn't hold it
// gives the strong point to the winner of a fight
void Take(const GameServer& server, int channel, int castle, ClanBanner winner);

// --- Who wants the strong points

struct StrongPointClaim { // the declaration of a clan, kept with its master
    int Castle = 0;       // 0: nothing is declared
    uint32_t DeclaredAt = 0;
    Funds Paid; // for the declaration

    void ReadOlder(const Json& from) { // older servers have saved two numbers
        if (!from.Has("Paid")) Paid = {.Coins = from["Coins"].Long(), .Rubies = from["Rubies"].Long()};
    }

    // When each phase begins.
    uint32_t ChosenAt() const { return RecruitsAt() - ToChoose; }
    uint32_t RecruitsAt() const { return WaitsAt() - Minute; }
    uint32_t WaitsAt() const { return Start() - WaitForWar; }
    uint32_t Start() const { return DeclaredAt + ToChallenge + ToChoose + Minute + WaitForWar; }
    uint32_t End() const { return Start() + Length; }
};
struct Claim {
    std::shared_ptr<Clan> Of;
    StrongPointClaim* What = nullptr;
};
List<Claim> ClaimsOn(const GameServer& server, int channel); // the earliest declaration first
// The declaration for which he fights: that of his own clan, or that of a clan that attacks his own. None for other
// players.
Claim ClaimOf(const GameServer& server, const Hero& hero);
// the first declaration whose fight has begun; none when there is none
Claim BegunClaimFor(const GameServer& server, int channel, int castle);

// --- The daily attack on a strong point that a player's clan has won

SiegePhase PhaseOfDay(const GameServer& server, const Point& point);

// --- The fight

struct PointFighter {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // as the fight
    int Castle = 0;
    ClanBanner Banner{}; // of the clan for which he fights
    int Side = 0;        // WarFighter::Attacks or Defends
    uint32_t Fight = 0;  // when this fight began; he has no part in a later one
    int Bar = 0;         // what was left of the tower when his client was last told, in percent
};
struct PointFight {
    ClanBanner Attackers{};         // the first of them: other clans can join the attack
    ClanBanner Defenders{};         // also once the strong point has changed hands
    uint32_t Start = 0, OverAt = 0; // OverAt: when all must have left; 0 until it is decided
    bool HasBegun = false;
    bool OnlySoldiersAttack = false; // those of an invented clan, for which no player fights
    // Until when each clan attacks: players' clans that have declared war, once their volunteers have come, and
    // invented ones. Then it is led out, while the fight goes on for the others.
    std::map<ClanBanner, uint32_t> AttackUntil;

    uint32_t End() const {
        uint32_t last = Start + Length;
        for (const auto& [clan, end] : AttackUntil) last = std::max(last, end);
        return last;
    }
    uint32_t EndFor(ClanBanner clan) const {
        const auto attack = AttackUntil.find(clan);
        return attack == AttackUntil.end() ? End() : attack->second;
    }
    bool IsUnderWay(uint32_t now) const { return Start != 0 && OverAt == 0 && now < End(); }
};
struct PointFights {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    std::map<std::pair<int, int>, PointFight> On; // by server of the list and castle
};
PointFight& FightAt(GameServer& server, int channel, int castle);

// the clan for which he can fight there now
ClanBanner ClanToFightFor(GameServer& server, Hero& hero, int castle);
// place: where he begins, a CastlePlace; 0: where his side usually does
void GoThere(GameServer& server, Session& session, int castle, ClanBanner clan, int place);

// --- These run each second: the first one once for all, the others for each player

void FollowPointFights(GameServer& server);
void FollowPoints(GameServer& server, Session& session);
void FollowPointFighter(GameServer& server, Session& session);

} // namespace Server::StrongPoints
