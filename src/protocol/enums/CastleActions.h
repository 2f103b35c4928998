// What CP_CastleProcess asks for; the answer names it again.
#pragma once

#include <cstdint>

namespace CastleAction {
enum : int32_t {
    Declare = 1,
    Withdraw = 2, // the declaration
    Old = 3,      // isn't asked any more
    SetTaxes = 4,
    PayToOne = 5, // taxes, to the clan or its master
    PayToMembers = 6,

    ListAllies = 10,
    ListAlliedMembers = 11,
    AskForSupport = 12,
    TakeSupportBack = 13,

    Move = 20, // to the castle's map, and on it
    Escape = 21,
    ComeBack = 22, // after a death
    Defend = 30,   // the older ways there
    DefendInside = 31,
    Attack = 32,

    RaiseArmy = 120, // what only the older windows know
    DismissSoldier = 121,
    DisbandArmy = 122,
    LeaveArmy = 124,
    TakeReward = 126,
    ApplyToArmy = 140,
    WithdrawFromArmy = 141 // before it has admitted him
};
// What SetTaxes sends along.
constexpr uint32_t TaxWord(int trade, int region, int training) {
    return static_cast<uint32_t>(trade | region << 4 | training << 8);
}
constexpr bool IsOfArmy(int action) {
    return action >= RaiseArmy;
}
} // namespace CastleAction
