// What the older windows ask about a castle. Declarations and taxes go the way of the newer window, of a declaration
// only the coins count. What concerns the army has numbers of its own, for the newer ones are taken. The castle's
// people can't be raised any more, so that asks nothing.
#pragma once

#include "engine/Standard.h"

enum class CastleRequest {
    Declare = 1,
    Withdraw = 2, // the declaration
    SetTax = 10,
    SetTribute = 11,
    ShareOut = 12, // the taxes
    Upgrade = 13,  // one of its people

    // --- Its army
    Raise = 20,
    Dismiss = 21,
    Disband = 22,
    Leave = 24,
    TakeReward = 26,
    Apply = 40,
    TakeBack = 41
};
constexpr int ArmyRequests = 100; // added to them on their way
void AskCastle(CastleRequest what, int castle, int value1 = 0, int value2 = 0, uint32_t who = 0);
