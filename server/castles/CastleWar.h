// A war for the castle as it stands, for those who make its course: War.cpp leads it, WarSoldiers.cpp whom nobody
// plays.
#pragma once

#include "game/rules/SiegeRules.h"
#include "server/Feature.h"
#include "server/castles/WarReport.h"
#include "server/social/Orders.h"

namespace Server {

class CastleDefence;

enum class Front { OuterGate, InnerGate, Board };
struct CastleWar {
    // With a clan that has declared and doesn't come. The older windows call it there after two minutes.
    static constexpr uint32_t Patience = 20, LongPatience = 150;

    uint32_t Start = 0; // 0 in peace
    bool HasBegun = false, HasFighters = false, IsInnerOpen = false, AllFight = false;
    uint32_t By = 0;                   // the clan whose soldiers attack; 0: players do it alone
    Front At = Front::OuterGate;       // how far those have come
    int Wave = 0;                      // of them
    uint32_t WaveAt = 0;               // the next one, once they have fallen
    int LevelOfFoes = 0;               // for which those whom nobody plays are a match
    uint32_t Taker = 0, DecidedAt = 0; // whose clan has the board once it was broken, and until when
    uint32_t Batters = 0;              // the clan that strikes the board, of those that nobody plays
    bool AreBack = false;              // the owner's warriors, for the board
    std::set<int> Turns;               // of the defenders, that have come (WarTurns.cpp)
    uint32_t FoughtAt = 0;             // when players were last where it is decided
    uint32_t BoardRisesAt = 0;         // anew, once players have seen it fall; 0 while it stands
    std::set<int> Felled;              // sacred objects
    std::array<std::string, SiegeRules::SacredObjects> Names; // who carries the powers
    std::array<bool, SiegeRules::SacredObjects> AreStruck{};
    uint32_t Gates = 0, Lives = 0; // as all have been told
    std::array<int, 5> Damages{};  // also, of each building
    uint32_t OverAt = 0, SteppedAt = 0;
    uint32_t Waits = Patience;

    bool IsOn() const { return Start != 0 && OverAt == 0; } // announced or fought, and not decided yet
};

// Of the same server of the list.
List<Session*> PeopleInCastle(const GameServer& server, const Session& session);
List<Session*> PeopleElsewhere(const GameServer& server, const Session& session);
void TellThere(const GameServer& server, const Session& session, NoticeLook look, const std::string& news);

// --- Whom nobody plays (WarSoldiers.cpp)
Spot PlaceOf(Front front); // where soldiers gather
int BuildingAt(Front front);
// Who leads them and takes the power of an object, the second in the windows; nobody where players do it themselves.
constexpr size_t ObjectOfCaptain = 1;
std::string CaptainOf(const GameServer& server, const CastleWar& war);
// They are a match for the strongest player whom it concerns.
int LevelOfFoes(GameServer& server, const Session& session, const CastleWar& war);
// A second of the soldiers' attack on the castle. False once they have given up.
bool AttackWithSoldiers(GameServer& server, Session& session, CastleWar& war, const CastleDefence& defence);

// --- What players have to do beside it (WarTurns.cpp)
bool AreAtFront(const GameServer& server, const Session& session, const CastleWar& war, int side); // alive, to fight
void DefendByTurns(GameServer& server, const Session& session, CastleWar& war);
void LeadSoldiers(GameServer& server, const Session& session, CastleWar& war, Spot from);
// A second of the captains. True while that of the defenders keeps the soldiers from going on.
bool FightWithCaptains(GameServer& server, const Session& session, CastleWar& war);

} // namespace Server
