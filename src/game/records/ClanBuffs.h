// Buffs of the own clan.
#pragma once

#include "engine/Standard.h"

struct BangpaBuffInfo {
    int iIndex = 0, i32BuffLevel = 0;
    int i32BuffType = 0; // 1: normal, 2: from a raid
    uint32_t EndsAt = 0; // server time; 0 if the buff has no time of its own, or doesn't run
};

// A buff that clans bid for.
struct BangpaBuffInfo_Coin {
    int iIndex = 0, iBuffUse = 0, iRank = 0; // iBuffUse: 1 while the buff works
    std::string strBangpaName;               // the clan that won the bidding
    int64_t ui32BangpaBid = 0;
};

struct BangpaWeekBuffInfo {
    int iIndex = 0, iBuffUse = 0;
};
