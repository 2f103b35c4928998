// The siege of this server's castle as a clan's master declares it in the window of sieges, and in the older ones. What
// the newer castle window knows is another battle: see Castles.h.
#pragma once

#include "game/rules/SiegeRules.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "server/Days.h"
#include "server/GameServer.h"
#include "server/Invented.h"

namespace Server {

struct Funds;

// What a clan has to do with the castle, kept with its master: nothing, a war that it has declared, or the castle that
// it has won.
struct Siege {
    uint32_t DeclaredAt = 0;                 // 0: nothing
    int64_t Paid = 0;                        // for it, by the clan: coins
    int PaidRubies = 0;                      // and rubies
    int Defences = 0;                        // battles that the clan has stood since it won
    bool IsFought = false;                   // its war isn't decided yet
    uint32_t DefendedOn = 0;                 // the day of the last war for what it holds
    int Trade = 5, Region = 5, Training = 5; // its taxes, in percent, as Tax has them
    // Taxes that nobody has got yet. The castle's window calls rubies gold.
    int64_t Gold = Invented::TaxRubies(), Coins = Invented::TaxCoins();

    void CountDefence(); // one more, with what the windows promise for it
};
bool Holds(const GameServer& server, const Siege& siege); // the clan has won
bool Wants(const GameServer& server, const Siege& siege); // it has declared war, and not won yet
// Clans without a master who is played have none: then this is the player's own, which says nothing.
Hero& MasterOf(const GameServer& server, Hero& hero);
const Siege& SiegeOf(const GameServer& server, Hero& hero); // of his clan
Funds PaidBack(Funds paid);                                 // to a clan that withdraws

// --- When it is fought for
// A war begins each half hour. Clans that nobody plays fight it, and with them the members that they have among the
// players. Nobody can declare any more in the last minutes before it.
constexpr uint32_t LastDeclaration = 2 * Days::Minute;
uint32_t NextWar(uint32_t clock);
// Those for strong points begin a quarter of an hour later.
uint32_t NextBattleFor(int castle, uint32_t clock);
uint32_t StartOf(const Siege& siege); // of the war that was declared
// What a player's clan holds is attacked at the same time each day.
uint32_t FirstDefence(const Siege& siege);
uint32_t NextDefence(const Siege& siege, uint32_t clock);
uint32_t SecondsToWar(GameServer& server, Hero& hero); // in which he could fight or look on; 0 while there is one

// --- Who fights
constexpr int CastleMap = 901; // where they are fought
// Who fight for its owner, and for clans that nobody plays.
using SiegeRules::AlliedWarriors, SiegeRules::GateArchers, SiegeRules::GateSwordsmen, SiegeRules::EscortWarriors,
    SiegeRules::Soldiers, SiegeRules::Garrison, SiegeRules::CaptainOfDefenders, SiegeRules::CaptainOfAttackers;
constexpr bool IsCaptain(int npc) {
    return npc == CaptainOfDefenders || npc == CaptainOfAttackers;
}
constexpr bool IsGuard(int npc) {
    return npc == CaptainOfDefenders || npc == AlliedWarriors || (npc >= GateArchers && npc <= EscortWarriors);
}
constexpr bool IsBesieger(int npc) {
    return npc == CaptainOfAttackers || npc == Soldiers;
}

// --- Clans, some of which nobody plays
std::shared_ptr<Clan> PlayedClan(const GameServer& server, uint32_t clan); // null for those that no player leads
const Invented::Clan* InventedClan(uint32_t clan);                         // null for others
// The number under which his clan fights: those that nobody plays have another one there. 0 without a clan.
uint32_t BannerOf(const GameServer& server, const Hero& hero);
// Clients know his own clan by its usual number, also when he looks at those of a siege.
uint32_t AsSeenBy(const GameServer& server, const Hero& hero, uint32_t banner);

// --- Who holds the castle of a server, and who wants it
// The clan of a player, or of those that nobody plays the one that has won it last.
struct CastleOwner {
    uint32_t Clan = 0;
    std::string Name, Master;
    stMunpaSymbolInfo Mark;
    int Defences = 0;
};
CastleOwner OwnerOn(const GameServer& server, int channel);
void PassToInvented(const GameServer& server, int channel, uint32_t clan);
// The invented clans that want it, the strongest first.
std::array<const Invented::Clan*, Invented::Attackers> AssailantsOn(const GameServer& server, int channel);
bool IsAssailant(const GameServer& server, int channel, uint32_t clan); // one of them
// By the points that the client shows. The clan that fights stays the first in the list, whatever its rank.
void RankChallengers(SP_CastleChallengeInfo& list, int count);
void TellCastle(GameServer& server, Session& session);
void LeaveCastle(GameServer& server, Session& session); // its map

} // namespace Server
