// How many points a clan's declaration for a castle is worth. The clans with the most points take part in the siege.
// Clients show the points, and the server ranks the clans by them.
#pragma once

#include "protocol/enums/Castles.h"

#include <algorithm>

struct ChallengePoints {
    int Members = 0, Exp = 0;
    int Diamonds = 0, Coins = 0; // points for the diamonds and coins that the clan has paid, each up to a limit
    int Land = 0;                // points for castles that the clan already holds; 0 for a strong point

    template <typename Challenger>
    static ChallengePoints Of(const Challenger& clan, int castle) {
        const bool isOfServers = castle == OlderCastle::OfServers,
                   countsLand = isOfServers || castle == OlderCastle::Main;
        const int mostForPay = isOfServers ? 200 : 100; // the most points for diamonds, and for coins
        const int diamondsEach = isOfServers ? 1'000 : 500, coinsEach = isOfServers ? 1'000'000 : 500'000;
        constexpr int ExpEach = 10'000, MostLands = 4, ForLand = 50;
        return {.Members = clan.iMunpaMemberCnt,
                .Exp = clan.iMunpaExp / ExpEach,
                .Diamonds = std::min(clan.iChallengeDeposit_Dia / diamondsEach, mostForPay),
                .Coins = std::min(clan.iChallengeDeposit_Coin / coinsEach, mostForPay),
                .Land = countsLand ? std::min(int{clan.iOccupiedTerritoryCnt}, MostLands) * ForLand : 0};
    }
    int Sum() const { return Members + Exp + Diamonds + Coins + Land; }
};
