// What players ask the market for: CP_Trade_Process. It tells by the same number what became of a trade.
#pragma once

#include <cstdint>

namespace MarketAction {
enum What : int32_t {
    Register = 0,
    TakeBack = 1,
    Buy = 2,
    Collect = 3,
    Sold = 4, // only told: somebody has bought from the player
    OwnSales = 10,
    SalesOfItem = 20,
    Kinds = 21, // of a category, with the number of sales
    PriceForSale = 22,
    PriceForDetails = 23,
    OwnTrades = 24,
    LogOfItem = 25,
    FindItem = 26,
    RegisterGuarded = 60, // by a password
    BuyGuarded = 61
};
} // namespace MarketAction

// Things that the player marks to find them again: CP_SET_TRADE_FAVORITE.
namespace MarketFavorite {
enum : int32_t { Add = 1, Remove = 2 };
} // namespace MarketFavorite
