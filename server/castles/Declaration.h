// What clans have declared and won at the castles of the newer window. Shared by the files behind Castles.h. The armies
// for the capital are in CapitalArmies.h, the battles themselves in CastleBattles.h.
#pragma once

#include "engine/Json.h"
#include "protocol/Forward.h"
#include "protocol/enums/CastleBattles.h"
#include "server/Days.h"
#include "server/Hero.h"
#include "server/Invented.h"
#include "server/castles/Castles.h"

#include <array>

namespace Server::Castles {

using Days::Minute, Days::Hour, Days::Day;

// What a clan has won and earned at one castle.
struct Holding {
    enum class Outcome { None, Won, Lost } Last = Outcome::None; // of the last battle; None before the first one
    int Times = 0;                                               // how many battles it has won in a row
    // By TariffMoney, gold first: the taxes in percent, and the money that has come in. That is less than the siege of
    // Siege.h brings.
    std::array<int, 2> Taxes{8, 12};
    std::array<int64_t, 2> Balance{Invented::TaxRubies() * 3 / 4, Invented::TaxCoins() * 3 / 4};

    bool IsHeld() const { return Last == Outcome::Won; } // the castle belongs to the clan
    void Settle(bool isWon) {                            // another battle has ended
        Last = isWon ? Outcome::Won : Outcome::Lost;
        Times = isWon ? Times + 1 : 0;
    }
    void ReadOlder(const Json& from) { // older servers have saved two flags, and didn't count the battles
        if (from["HasWon"].Int() != 0) Last = Outcome::Won;
        if (from["HasLost"].Int() != 0) Last = Outcome::Lost;
        if (IsHeld()) Times = std::max(Times, 1);
    }
};

// A battle that has ended, while the player hasn't been told its result yet.
struct EndedBattle {
    int Castle = 0;           // 0: there is none
    int Winner = 0;           // of the capital: the server that has won, as in Towers.h
    bool HasFollowed = false; // he fought in the army of his clan's master
    // When he is told the result. Usually he is greeted with it as soon as he comes out of the battle; at any other
    // time he hears it once that has come.
    static constexpr uint32_t OnComingOut = 0;
    uint32_t HearsAt = OnComingOut;
};

constexpr int64_t FirstGoldOfCapital = 31'800; // the taxes that the capital has taken in at first; it only takes gold

// What a clan has to do with the castles of the newer window: the battle that it has declared, and what it has won
// there. It is kept with the clan's master, and always asked for with DeclarationOf. Only the last battle is each
// player's own: LastBattleOf.
struct Declaration {
    int64_t Paid = 0; // what was paid for the next battle for the home castle; 0: nothing is declared
    uint32_t DeclaredAt = 0;
    std::array<Holding, 2> Castles{Holding(), Holding{.Taxes = {8, 0}, .Balance = {FirstGoldOfCapital, 0}}};
    EndedBattle Ended;

    Holding& Of(int castle) { return Castles[static_cast<size_t>(castle - HomeCastle)]; }
};
// That of the player's clan. If no player leads it, this is the player's own.
Declaration& DeclarationOf(const GameServer& server, Hero& hero);
EndedBattle& LastBattleOf(Hero& hero);

// Whether he is in an invented clan that no player leads. Such a clan fights each evening without a declaration.
bool IsOfInventedClan(const Hero& hero);
// The invented clan that has the server's castle, as he sees it: its first owner. Only members of that very clan may
// see OtherLords there: once they have lost the last battle, and during each battle, since they fight for the keep
// then.
const Invented::Clan& LordsAfterBattle(const GameServer& server, Hero& hero);
const Invented::Clan& LordsInBattle(const Hero& hero); // while no player's clan holds the keep
inline constexpr const Invented::Clan& OtherLords = Invented::TortoiseClan;

// Hands what a feature keeps of a master to the next one; without one it is lost. Returns what it was.
template <typename State>
State HandOver(Hero& from, Hero* to) {
    const State state = std::exchange(from.Of<State>(), {});
    if (to) to->Of<State>() = state;
    return state;
}
void PassOnDungeons(Hero& from, Hero* to); // hands the dungeons that a master has opened to the next one
// tells how both castles stand for him, and which armies fight for the capital
void TellCastles(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_INFO& = {});

} // namespace Server::Castles
