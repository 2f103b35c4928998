// The siege of this server's castle as a clan's master declares it in the window of sieges, and in the older ones. What
// the newer castle window knows is another battle: see Castles.h.
#pragma once

#include "protocol/Castles.h"
#include "server/GameServer.h"
#include "server/Invented.h"

namespace Server {

struct Siege {
    uint32_t DeclaredAt = 0; // 0: not
    int64_t Paid = 0;        // for it, by the clan
    int PaidRubies = 0;      // also
    int Defences = 0;        // battles that the clan has stood since it won
    int Trade = 5, Region = 5, Training = 5;
    std::set<uint32_t> Asked;                                       // for support
    int64_t Gold = Invented::TaxRubies, Coins = Invented::TaxCoins; // taxes that nobody has got yet
};
constexpr int CastleMap = 901; // where they are fought

// What a clan has of the castles lies with its master, who can be away. Without a clan, or when its master is invented,
// this is the player himself.
Hero& MasterOf(const GameServer& server, Hero& hero);
const Siege& SiegeOf(const GameServer& server, Hero& hero); // of his clan

bool Holds(const GameServer& server, const Siege& siege); // the clan has won
void TellCastle(GameServer& server, Session& session, const CP_CastleInfo& = {});
void TellTaxRates(GameServer& server, Session& session); // that he pays
void LeaveCastle(GameServer& server, Session& session);  // its map
int PowerOf(Hero& hero,
            int npc); // the buff of a sacred object that he has felled; 0 for others, and for who carries one

} // namespace Server
