// What the older windows ask of a castle's army. The server knows no such requests, so none of them leaves the client;
// the numbers are those that the windows would send.
#pragma once

#include "engine/Standard.h"

enum class ArmyRequest {
    Raise = 20,
    Dismiss = 21,
    Disband = 22,
    Leave = 24,
    TakeReward = 26,
    Apply = 40,
    TakeBack = 41,
    IsAnyoneWaiting = 47
};
void AskArmy(ArmyRequest what, int castle, int value1 = 0, int value2 = 0, uint32_t who = 0);
