// The numbers in messages about castles: what CP_CastleProcess asks for, its values, and why it is refused. Messages of
// the newer window have only the refusals.
#pragma once

#include "protocol/PackedNumber.h"

// What CP_CastleProcess asks for. The answer repeats the number.
namespace CastleAction {
// In brackets: what the request's three values hold. All others are 0.
enum : int32_t {
    Declare = 1, // [coins, diamonds] that the clan pays for its declaration of war
    Withdraw = 2,
    Old = 3,          // no longer used
    SetTaxes = 4,     // [-, -, CastleTax::Packed]
    PayToOne = 5,     // [coins, diamonds, a TaxReceiver] pays the taxes out
    PayToMembers = 6, // [coins, diamonds, a TaxShare]

    ListAllies = 10,
    ListAlliedMembers = 11, // [-, clan], as in the next two
    AskForSupport = 12,
    TakeSupportBack = 13,

    Move = 20, // [CastlePlace, the same again if it's a camp] leads to the castle's map, or to another place on it
    Escape = 21,
    ComeBack = 22, // [CastlePlace, the same place] returns to the castle after a death
    Defend = 30,   // this value and the next two are older ways to the castle
    DefendInside = 31,
    Attack = 32,

    // From here on, only the older windows use these actions.
    RaiseDefender = 113, // [-, NPC] raises the level of one of the castle's defenders

    RaiseArmy = 120,      // [diamonds, coins] that all volunteers get together
    DismissSoldier = 121, // [-, -, soldier]
    DisbandArmy = 122,
    LeaveArmy = 124, // [-, -, army], and the same for WithdrawFromArmy
    TakeReward = 126,
    ApplyToArmy = 140,      // [1: the player has agreed, -, army]
    WithdrawFromArmy = 141, // takes an application back that hasn't been answered yet
    AdmitVolunteer = 145,   // [-, -, volunteer], as in the next one
    RefuseVolunteer = 146,
    AskForVolunteers = 147 // asks whether somebody wants to join the army
};
constexpr int64_t LeastPaid = 10'000'000;     // the coins that a clan pays at least for a declaration
constexpr int64_t MostAtOnce = 2'000'000'000; // the most coins or diamonds in one request
constexpr bool IsOnWay(int action) {          // whether the action is answered by a WayRefusal
    return action == Move || action == ComeBack;
}
constexpr bool IsOfArmy(int action) {
    return action >= RaiseArmy;
}
} // namespace CastleAction

// Places in the castle to which Move and ComeBack lead. If a player names a place of the other side, he comes to the
// first place of his own side.
namespace CastlePlace {
enum : int32_t {
    // For defenders. The four courts are named as they lie on the map.
    WhereNeeded = 0, // where they are needed most
    YardOfDefenders = 1,
    LowerCourt = 2,
    RightCourt = 3,
    UpperCourt = 4,
    LeftCourt = 5,
    // For attackers.
    SouthCamp = 7,
    EastCamp = 8
};
} // namespace CastlePlace

namespace TaxReceiver { // to whom PayToOne pays taxes out
enum : uint32_t { Master = 1, Clan = 2 };
} // namespace TaxReceiver
namespace TaxShare { // how PayToMembers divides them
enum : uint32_t { Equal = 0, ByContribution = 1 };
} // namespace TaxShare

// The three taxes, as SetTaxes packs them, in percent: on the market, in the castle's region, and on training centres.
// Strong points only have the first one.
namespace CastleTax {
constexpr PackedNumber Trade{0, 4}, Region{4, 4}, Training{8, 4};
constexpr int Most = 15; // there is no room for more
constexpr uint32_t Packed(int trade, int region, int training) {
    return Trade.Of(trade) | Region.Of(region) | Training.Of(training);
}
} // namespace CastleTax

// Results of Move and ComeBack, and of AskForSupport.
enum class WayRefusal : int32_t { NoWay = 1, TooEarly = 2, IsThereAlready = 3, OnlyFighters = 4, Later = 1004 };
enum class SupportRefusal : int32_t { IsAskedAlready = 1, CantBeAsked = 2 };
// Why the server refuses something else at a castle, in the newer window too. The numbers are those of the table of
// error messages.
namespace CastleRefusal {
enum : int32_t {
    NotHeld = 1401, // the player's clan doesn't hold the castle
    IsHighest = 1402,
    DungeonIsShut = 1404,
    DungeonIsOpen = 1405,
    NoOpeningLeft = 1406,
    NoArmy = 1407,        // there is no army to join or to lead
    IsNotWaiting = 1408,  // the volunteer isn't waiting for an answer any more
    NoBattle = 1409,      // there is no battle that the player can join
    TooWeak = 1410,       // the army needs a higher combat power
    TooLittlePaid = 1411, // a declaration costs more
    TooEarly = 1412       // the army's terms were set only a moment ago
};
} // namespace CastleRefusal
