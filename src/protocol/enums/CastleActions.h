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

    RaiseDefender = 113, // what only the older windows know; one of its people
    TellBuildings = 114,
    RaiseBuilding = 115,

    RaiseArmy = 120,
    DismissSoldier = 121,
    DisbandArmy = 122,
    LeaveArmy = 124,
    TakeReward = 126,
    ApplyToArmy = 140,
    WithdrawFromArmy = 141, // before it has admitted him
    AdmitVolunteer = 145,
    RefuseVolunteer = 146,
    AskForVolunteers = 147 // whether somebody wants to join
};
// Where Move and ComeBack lead in the castle. Whoever names a place of the other side comes to the first one of his
// own.
enum : int32_t {
    WhereNeeded = 0, // to defend it
    YardOfDefenders = 1,
    CourtOfDefenders = 2, // and three more
    CampOfAttackers = 7,  // and another one
    BeforeGate = 10       // of the south, and then the east and the north
};
// Why the owner of a castle is refused something, as the table of messages numbers it.
enum : int32_t {
    NotHeld = 1401, // by his clan, or not any more
    IsHighest = 1402,
    NoMaterial = 1403,
    DungeonIsShut = 1404,
    DungeonIsOpen = 1405,
    NoOpeningLeft = 1406,
    NoArmy = 1407,       // that could be joined or led
    IsNotWaiting = 1408, // to join it, any more
    NoBattle = 1409,     // that he could go to
    TooWeak = 1410,      // for the army that he would join
    TooLittlePaid = 1411 // for a declaration
};
constexpr int64_t LeastPaid = 10'000'000; // coins of the clan, for a declaration
// What SetTaxes sends along.
constexpr uint32_t TaxWord(int trade, int region, int training) {
    return static_cast<uint32_t>(trade | region << 4 | training << 8);
}
constexpr bool IsOfArmy(int action) {
    return action >= RaiseArmy;
}
constexpr bool IsOfWorks(int action) { // of who holds it
    return action >= RaiseDefender && action <= RaiseBuilding;
}
} // namespace CastleAction
