// The siege of this server's castle, which a clan's master declares in the window of sieges or in the older windows.
// The newer castle window has a battle of its own: see Castles.h.
#pragma once

#include "engine/Json.h"
#include "game/rules/SiegeRules.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "server/Days.h"
#include "server/GameServer.h"
#include "server/Invented.h"
#include "server/castles/DailyAttacks.h"
#include "server/clans/Funds.h"

namespace Server {

// What a clan has to do with the castle. It is kept with the clan's master.
struct Siege {
    // Wants: it has declared war, and that war isn't decided yet.
    enum class Standing { None, Wants, Holds } Stands = Standing::None;
    uint32_t DeclaredAt = 0; // when it has declared the war that it wants to win, or has won
    Funds Paid;              // for the declaration
    int Defences = 0;        // how many attacks the clan has withstood since it won the castle
    DailyAttacks Daily;      // on the clan's castle
    // The taxes in percent, see CastleTax::Trade, and those that weren't handed out yet. The castle's window calls
    // rubies gold.
    int Trade = 5, Region = 5, Training = 5;
    Funds Earned{Invented::TaxCoins(), Invented::TaxRubies()};

    bool Wants() const { return Stands == Standing::Wants; }
    bool Holds() const { return Stands == Standing::Holds; }
    bool IsNone() const { return Stands == Standing::None; }

    void Win(); // the clan holds the castle from now on
    // It has withstood the war that began then, which takes the place of that day's attack.
    void Withstand(uint32_t war);
    // Counts daily attacks as withstood that nobody has played, an hour after they have begun: then any war of that day
    // is over.
    void SettleDays(uint32_t now);
    Funds GiveUp(); // ends its declaration, and returns what was paid for it
    void ReadOlder(const Json& from);

private:
    void CountDefences(uint32_t number); // also gives what the windows promise for them
};
const Siege& SiegeOf(const GameServer& server, Hero& hero); // that of the player's clan
// Takes from a clan what its master pays for a declaration of war. Returns why that can't be done, or SUCCESS.
int PayDeclaration(const GameServer& server, Session& session, const Funds& paid);
Funds PaidBack(Funds paid); // what a clan gets back when it withdraws its declaration

// --- When the castle is fought for (SiegeTimes.cpp)
// A war begins every half hour. Invented clans fight it, and players who are members of these. Whoever declares war in
// the last minutes before it fights in the next one, so that his clan has time to come.
constexpr uint32_t LastDeclaration = 2 * Days::Minute;
uint32_t NextWar(uint32_t clock);
// Fights for strong points begin a quarter of an hour after the wars for the castle.
uint32_t NextBattleFor(int castle, uint32_t clock);
// What follows from the time of a declaration.
struct SiegeTimes {
    uint32_t Start;        // when the declared war begins
    uint32_t FirstDefence; // when the clan is attacked first, once it has won the castle
};
SiegeTimes TimesOf(const Siege& siege);
uint32_t NextDefence(const Siege& siege, uint32_t clock); // when the clan's castle is attacked next
uint32_t NextWarOn(GameServer& server, int channel);      // when the next war begins on a server of the list
// until the next war in which he could fight or look on; 0 while one goes on, or when it only waits for defenders
uint32_t SecondsToWar(GameServer& server, Hero& hero);

// --- Who fights
constexpr int CastleMap = 901; // the map of the castle and of the strong points
using SiegeRules::AlliedWarriors, SiegeRules::GateArchers, SiegeRules::GateSwordsmen, SiegeRules::EscortWarriors,
    SiegeRules::Soldiers, SiegeRules::Garrison;
constexpr int PartyOfSoldiers = 5; // so many of an invented clan come at once
constexpr bool IsGuard(int npc) {  // a warrior of the defenders
    return SiegeRules::IsWarrior(npc) && SiegeRules::FighterOf(npc).For == SiegeRules::Defenders;
}
constexpr bool IsBesieger(int npc) { // a warrior of the attackers
    return SiegeRules::IsWarrior(npc) && SiegeRules::FighterOf(npc).For == SiegeRules::Attackers;
}

// --- Who holds the castle of a server, and who wants it
// The clan that owns the castle: a player's, or else the invented one that has won it last.
struct CastleOwner {
    ClanBanner Banner = ClanBanner::None;
    std::string Name, Master;
    stMunpaSymbolInfo Mark;
    int Defences = 0;
};
CastleOwner OwnerOn(const GameServer& server, int channel);
void PassToInvented(const GameServer& server, int channel, ClanBanner banner);
// The invented clans that want the castle, the strongest first.
std::array<const Invented::Clan*, Invented::Attackers> AssailantsOn(const GameServer& server, int channel);
bool IsAssailant(const GameServer& server, int channel, ClanBanner banner); // whether it is that of one of these

// --- What clients are told
// In the lists of the older windows: a clan with its master and mark.
MunpaSimpleInfo NamesOf(const Clan& clan);
MunpaSimpleInfo NamesOf(const Invented::Clan& clan);
// A clan that wants a castle, with what it has paid for its declaration. RankChallengers adds the rank.
CastleChallengeInfo ChallengerWith(const MunpaSimpleInfo& names, int members, int exp, const Funds& paid);
// Gives the challengers their ranks, by the points that the client shows. The clan that fights stays first in the list,
// whatever its rank is.
void RankChallengers(SP_CastleChallengeInfo& list, int count);
void TellCastle(GameServer& server, Session& session);
void LeaveCastle(GameServer& server, Session& session); // leaves the castle's map

} // namespace Server
