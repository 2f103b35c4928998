// The siege of this server's castle as a clan's master has it. See Sieges.cpp and Armies.cpp.
#pragma once

#include "game/enums/Castles.h"
#include "game/enums/Hud.h"
#include "protocol/Castles.h"
#include "server/GameServer.h"

namespace Server {

struct Siege {
    uint32_t DeclaredAt = 0; // 0: not
    int64_t Paid = 0;        // for it, by the clan
    int PaidRubies = 0;      // also
    int Trade = 5, Region = 5, Training = 5;
    std::set<uint32_t> Asked;                  // for support
    int64_t Gold = 12'450, Coins = 48'230'000; // taxes that nobody has got yet
};
constexpr int CastleMap = 901; // where they are fought

// What a clan has of the castles lies with its master, who can be away. Without a clan, or when its master is invented,
// this is the player himself.
Hero& MasterOf(const GameServer& server, Hero& hero);
const Siege& SiegeOf(const GameServer& server, Hero& hero); // of his clan

constexpr uint32_t SiegeOwner = 900, FirstSiegeClan = 901; // invented clans
extern const char* const SiegeClans[4];                    // the last one is the owner
extern const char* const SiegeMasters[4];

bool Holds(const GameServer& server, const Siege& siege); // the clan has won
void TellCastle(GameServer& server, Session& session, const CP_CastleInfo& = {});
void TellTaxRates(GameServer& server, Session& session, const CP_Tax& = {}); // that he pays
void LeaveCastle(GameServer& server, Session& session);                      // its map

// The older castles, of which a clan's master declares one.
namespace Castles {
bool HoldsCastle(const GameServer& server, Hero& hero); // his clan
bool HoldsNow(const GameServer& server, Hero& hero);    // while it is fought for, too
bool IsInBattle(const Hero& hero);
void TellBattle(GameServer& server, Session& session);  // to who comes into one
void LeaveBattle(GameServer& server, Session& session); // which ends it when he leads his clan
void PassOn(Hero& from, Clan& clan, Hero* to); // to nobody: the clan gets back what it paid for a siege to come
} // namespace Castles

// The player goes with that faction.
void JoinFaction(Session& session, int side);

// What the armies make of it: at first they recruit, and then they fight. Until is when the battle will be over.
struct SiegePhase {
    enum_CastleState State;
    uint32_t Until;
};
SiegePhase PhaseOf(GameServer& server, Hero& hero);
bool FightsInArmy(GameServer& server, Hero& hero); // of another clan
// That he has raised; to nobody: the clan gets its bounty back.
void PassOnArmy(const GameServer& server, Hero& from, Clan& clan, Hero* to);
// What its members and its master ask of an army.
void ServeArmy(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer);

} // namespace Server
