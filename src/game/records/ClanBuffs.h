// Buffs of the own clan.
#pragma once

#include "engine/Standard.h"

// A buff that grows by levels, or that the clan has bought for some time.
struct BangpaBuffInfo {
    int iIndex = 0;
    int i32BuffLevel = 0; // from 1; 0: the buff was only bought
    uint32_t EndsAt = 0;  // server time; 0 if the buff has no time of its own, or doesn't run
};

// A buff that clans bid for.
struct BangpaBuffInfo_Coin {
    int iIndex = 0;
    int iBuffUse = 0;          // 1: the own clan has bid, so the buff works for it
    int iRank = 0;             // the own clan's place in the bidding, from 1; 0: it hasn't bid
    std::string strBangpaName; // the clan that won the bidding
    int64_t ui32BangpaBid = 0; // what that clan has bid, in coins
};

// A buff in the auction of this week or of the last one.
struct BangpaWeekBuffInfo {
    int iIndex = 0;
    int iBuffUse = 0; // as in BangpaBuffInfo_Coin
};
