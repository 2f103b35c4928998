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

// To whom something is sold: _i32TradeType of requests and records.
namespace MarketTrade {
enum : int32_t { WithAll = 0, Guarded = 1 }; // by a password
} // namespace MarketTrade

// How the player's own sale stands. Once it is sold, the proceeds wait for him: Trade_MyItem_New::m_iState.
namespace MarketSale {
enum State : int32_t { OnSale = 0, Sold = 1, Ended = 2 };
} // namespace MarketSale

// In which order sales are listed: CP_Trade_Process::m_bySort.
namespace MarketSort {
enum : uint8_t { EndsFirst = 0, EndsLast = 1, Cheapest = 2, Dearest = 3, CheapestEach = 4, DearestEach = 5 };
} // namespace MarketSort

// Why the market tells about a single kind of item: SP_TRADE_PRODUCT_ITEMINDEX.
namespace MarketKindNews {
enum : int32_t { Found = 0, OfFavorite = 1 };
} // namespace MarketKindNews

// Lists of one zone that aren't its usual ones add this to the zone: SP_Trade_ProductList the kinds of a category,
// SP_TRADE_Recommandation_ItemIndex the newest things.
constexpr int32_t OtherMarketList = 10;

// Things that the player marks to find them again: CP_SET_TRADE_FAVORITE.
namespace MarketFavorite {
enum : int32_t { Add = 1, Remove = 2 };
} // namespace MarketFavorite
