// Buffs that the own clan has.
#pragma once

#include "engine/Standard.h"

struct BangpaBuffInfo {
    int iIndex = 0, i32BuffLevel = 0;
    int i32BuffType = 0;        // 1 normal, 2 of raids
    uint32_t ui32_BuffTime = 0; // seconds left when the server told; 0 for no end
    uint32_t EndsAt = 0;        // the same in server time
};

// One that clans bid for.
struct BangpaBuffInfo_Coin {
    int iIndex = 0, iBuffUse = 0, iRank = 0; // use: 1 while it works
    std::string strBangpaName;               // who won it
    int64_t ui32BangpaBid = 0;
};

struct BangpaWeekBuffInfo {
    int iIndex = 0, iBuffUse = 0;
};
