// What the player asks of the market: CP_Trade_Process. SP_Trade_Process answers with the same number.
#pragma once

#include <cstdint>

namespace MarketAction {
enum What : int32_t {
    Register = 0,
    TakeBack = 1,
    Buy = 2,
    Collect = 3,
    Sold = 4, // sent only by the server: somebody has bought an item from the player
    OwnSales = 10,
    SalesOfItem = 20,
    Kinds = 21, // lists the kinds of items in a category, with the number of sales of each
    PriceForSale = 22,
    PriceForDetails = 23,
    OwnTrades = 24,
    LogOfItem = 25,
    FindItem = 26,
    RegisterGuarded = 60, // puts an item up for sale with a password
    BuyGuarded = 61
};
// Whether it only asks for a list or a price. Everything else moves items or money.
constexpr bool IsQuestion(int action) {
    return action >= OwnSales && action <= FindItem;
}
constexpr bool IsPurchase(int action) {
    return action == Buy || action == BuyGuarded;
}
// Whether it isn't sent while an item is in the bag and in the storage at once. For RegisterGuarded, the window has
// looked already.
constexpr bool NeedsSoundBag(int action) {
    return action == Register || IsPurchase(action);
}
} // namespace MarketAction

// Who can buy an item: _i32TradeType of requests and records.
namespace MarketTrade {
enum : int32_t { WithAll = 0, Guarded = 1 }; // Guarded: only those who know the password
} // namespace MarketTrade

// The state of the player's own sale: Trade_MyItem_New::m_iState. When the item is sold, the player still has to
// collect the money.
namespace MarketSale {
enum State : int32_t { OnSale = 0, Sold = 1, Ended = 2 };
} // namespace MarketSale

// The order in which sales are listed: CP_Trade_Process::m_bySort.
enum class MarketSort : uint8_t {
    EndsFirst = 0,
    EndsLast = 1,
    Cheapest = 2,
    Dearest = 3,
    CheapestEach = 4,
    DearestEach = 5
};
// The same field when an item is put up for sale. In the older window that costs Limits::MarketFeeOfOlder.
namespace MarketSeller {
enum : uint8_t { NewerWindow = 0, OlderWindow = 1 };
} // namespace MarketSeller

// Why the server sends SP_TRADE_PRODUCT_ITEMINDEX, which is about a single kind of item.
namespace MarketKindNews {
enum : int32_t { Found = 0, OfFavorite = 1 };
} // namespace MarketKindNews

// Two messages can carry another list than usual, and then add this number to m_iWorld: SP_Trade_ProductList for the
// kinds of items in a category, and SP_TRADE_Recommandation_ItemIndex for the newest items.
constexpr int32_t OtherMarketList = 10;

// What the player does with the items that he has marked: CP_SET_TRADE_FAVORITE.
namespace MarketFavorite {
enum : int32_t { Add = 1, Remove = 2 };
} // namespace MarketFavorite
