// How often goods can be bought, and recipes used, where a table has a limit for them. The server refuses by it, and
// all windows show it. Which purchases count together: server/shops/BuyingLimits.h.
#pragma once

#include "protocol/enums/Shops.h"

#include <cstdint>

// MostTimes in tables/TryChance.h fills it in for the client, TimesLimit::MostAt in server/shops/BuyingLimits.h for the
// server. The tables are those of stores, of the cash shop and of recipes.
struct LimitedTimes {
    int OfTable = 0; // 0: any number, which has to stay so
    BuyingLimit::Period Period{};
    uint32_t Clock = 0; // the server's
};
// What changes all of these limits, such as one more at weekends, belongs here.
constexpr int MostTimes(const LimitedTimes& limit) {
    return limit.OfTable;
}
