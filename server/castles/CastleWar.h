// A war for the castle as it stands, for those who make its course: War.cpp leads it second by second, and the files
// named below have a part each.
#pragma once

#include "game/rules/SiegeRules.h"
#include "protocol/enums/Hud.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"
#include "server/castles/WarReport.h"
#include "server/field/Field.h"
#include "server/social/Notices.h"

#include <span>

namespace Server {

class CastleDefence;
struct WarFighter;

constexpr std::array OuterGates{SiegeRules::SouthGate, SiegeRules::EastGate, SiegeRules::NorthGate};
enum class Front { OuterGate, InnerGate, Board };
struct CastleWar {
    // With a clan that has declared and doesn't come. The older windows call it there after two minutes.
    static constexpr uint32_t Patience = 20, LongPatience = 150;
    static constexpr uint32_t UntilAllFight = 8 * Days::Minute; // from its start, at the latest
    static constexpr uint32_t LastFight = Days::Minute;         // for the board, once it was broken

    // --- Its course: it is announced, fought from its start on, decided, and left by everybody
    uint32_t Start = 0;        // 0 in peace
    uint32_t Waits = Patience; // after it, for fighters
    bool HasFighters = false;  // some clan has come, or will
    bool HasBegun = false;
    bool IsInnerOpen = false; // the inner gate is broken
    bool AllFight = false;    // each clan for itself
    uint32_t OverAt = 0;      // when all are led out; 0 until it is decided
    uint32_t SteppedAt = 0;   // the last second that was played

    // --- The soldiers who attack, and whom else nobody plays
    uint32_t By = 0;             // the soldiers' clan; 0: players do it alone
    Front At = Front::OuterGate; // how far they have come
    int Wave = 0;                // of them
    uint32_t WaveAt = 0;         // the next one, once they have fallen
    int LevelOfFoes = 0;         // so strong is who fights against players
    std::set<int> Turns;         // of the defenders, that have come (WarTurns.cpp)
    uint32_t FoughtAt = 0;       // when players were last where it is decided

    // --- The board. Once it was broken, whoever has it at the end of the last minute wins
    uint32_t DecidedAt = 0;    // that end; 0 before
    uint32_t Taker = 0;        // whose clan has it
    uint32_t Batters = 0;      // the clan that strikes it, of those that nobody plays
    bool AreBack = false;      // the owner's warriors have come for it
    uint32_t BoardRisesAt = 0; // anew, once players have seen it fall; 0 while it stands

    // --- The sacred objects, whose powers players carry
    std::set<int> Felled;
    std::array<std::string, SiegeRules::SacredObjects> Names; // who has them
    std::array<bool, SiegeRules::SacredObjects> AreStruck{};

    // --- As all have been told: what is left of the outer gates and the objects, and steps of damage of each building
    uint32_t Gates = 0, Lives = 0;
    std::array<int, 5> Damages{};

    bool IsOn() const { return Start != 0 && OverAt == 0; } // announced or fought, and not decided yet
};

// --- The war of a player's server (War.cpp)
CastleWar& WarOn(GameServer& server, const Session& session);
void PrepareWar(GameServer& server, const Session& session, CastleWar& war, uint32_t start);
void CloseWar(GameServer& server, const Session& session, CastleWar& war); // peace begins

// --- Who fights for whom (WarSides.cpp)
// Of a clan that has declared war for the castle, or holds it.
struct WarClaim {
    std::shared_ptr<Clan> Of;
    std::shared_ptr<Hero> Master;
    Siege* What;
};
List<WarClaim> ClaimsOnCastle(const GameServer& server, int channel);
bool IsDeclaredFor(const CastleWar& war, const Siege& siege);        // and not for a later one
Hero* PlayedOwner(const GameServer& server, const Session& session); // null when nobody plays the castle's owner
uint32_t ClanInWar(GameServer& server, Hero& hero);                  // volunteers fight for another one than theirs
WarFighter& FighterIn(const CastleWar& war, Hero& hero);             // anew in each war
bool IsInCastle(const Session& session);                             // to play there, and in no other battle
List<Session*> PeopleInCastle(const GameServer& server, const Session& session); // of the same server of the list
List<Session*> PeopleElsewhere(const GameServer& server, const Session& session);

// --- What clients hear (WarNews.cpp)
void TellThere(const GameServer& server, const Session& session, const auto& news) {
    for (Session* each : PeopleInCastle(server, session)) each->Send(news);
}
void TellThere(const GameServer& server, const Session& session, NoticeLook look, const std::string& news);
SP_CASTLE_UICON StageNews(Siege_State stage, uint32_t seconds = 0, const std::string& clan = "");
SP_CASTLE_LIVE HowItStands(const GameServer& server, const CastleWar& war);
SP_CASTLE_TIMER HolderOfBoard(const GameServer& server, const CastleWar& war);
uint32_t SecondsUntil(const GameServer& server, uint32_t time);    // 0 once it is over
uint32_t LivesOf(const Field& field, std::span<const int> kinds);  // in percent, a byte each from the lowest on
std::string NameOfClan(const GameServer& server, uint32_t unique); // also of those that nobody plays
void TellCountdown(GameServer& server, Session& session, const CastleWar& war);
void TellBuildingBeside(GameServer& server, Session& session); // how it fares; to somebody in the castle
void TellStage(GameServer& server, Session& session);          // to who is elsewhere, as the next
void TellOwner(GameServer& server, Session& session);
void RememberOwner(GameServer& server, Hero& hero); // he has just heard whose the castle is
void GreetInCastle(GameServer& server, Session& session);

// --- Its parts
void FollowPowers(GameServer& server, const Session& session, CastleWar& war);      // a second (WarPowers.cpp)
void EndWar(GameServer& server, Session& session, CastleWar& war, WarDecision by);  // WarEnd.cpp
void LeaveToFriends(GameServer& server, Session& session, CastleWar& war);          // nobody has come: they win it
CastleWar& AwaitFighters(GameServer& server, const Session& session, Siege& siege); // of his clan (WarComing.cpp)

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
