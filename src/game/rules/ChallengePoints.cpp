/*
 * Works out a clan's points for a castle challenge, split by where they come from.
 */
#include "game/rules/ChallengePoints.h"

#include "game/records/Clans.h"
#include "protocol/enums/Castles.h"

#include <algorithm>

ChallengePoints ChallengePoints::Of(const class_CastleChallengeInfo& clan, int castle) {
    const bool isOfServers = castle == WorldCastle, countsLand = isOfServers || castle == MainCastle;
    const int mostForPay = isOfServers ? 200 : 100; // diamonds and coins, each
    const int diamondsEach = isOfServers ? 1'000 : 500, coinsEach = isOfServers ? 1'000'000 : 500'000;
    constexpr int ExpEach = 10'000, MostLands = 4, ForLand = 50;
    // Divisions drop the remainder, and only pay and land are capped. For the main castle, 1,250
    // diamonds give 2 points, 70,000 give 100 instead of 140, and 6 lands give 200.
    return {.Members = clan.iMunpaMemberCnt,
            .Exp = clan.iMunpaExp / ExpEach,
            .Diamonds = std::min(clan.iChallengeDeposit_Dia / diamondsEach, mostForPay),
            .Coins = std::min(clan.iChallengeDeposit_Coin / coinsEach, mostForPay),
            .Land = countsLand ? std::min(clan.iOccupiedTerritoryCnt, MostLands) * ForLand : 0};
}
