// Passes the server's answers about the market on to the market that is open: the newer one with its panels, or the
// older one. Without an open market they are dropped, but for the news of a sale, and prices.
#pragma once

#include "engine/Handlers.h"
#include "protocol/Forward.h"

enum class ZoneTab : int32_t;

namespace MarketAnswers {
void TradeEnded(const SP_Trade_Process& packet); // shows the result, or tells why the server has refused
void NoteSale(ZoneTab market);                   // somebody has bought an item from the player; see SalesDot.cpp
void ChangeFavorite();                           // the player's favourites have changed
void CloseMarket();                              // the older one, too

void ShowSales(const SP_Trade_ProductList& packet); // or kinds of items, see OtherMarketList
void ShowOwnSales(const SP_Trade_My_ProductList& packet);
void ShowOwnTrades(const SP_Trade_Sell_List& packet);
void ShowPastSales(const SP_Trade_Index_Log_List& packet);
void ShowKind(const SP_TRADE_PRODUCT_ITEMINDEX& packet);
void ShowRecommended(const SP_TRADE_Recommandation_ItemIndex& packet); // or the newest items, see OtherMarketList
// The usual price of an item. Whoever asks for such prices hears them by PriceTold; its _i32Type tells who has asked.
void ShowPrice(const SP_TRADE_PRICE_INFO& packet);
extern Handlers<const SP_TRADE_PRICE_INFO&> PriceTold;
} // namespace MarketAnswers
