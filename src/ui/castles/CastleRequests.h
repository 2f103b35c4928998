// What the older windows ask about a castle. The server knows declarations and taxes, as the newer window sends them;
// nothing else leaves the client. Of a declaration only the coins count.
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
    TakeBack = 41,
    IsAnyoneWaiting = 47
};
void AskCastle(CastleRequest what, int castle, int value1 = 0, int value2 = 0, uint32_t who = 0);
