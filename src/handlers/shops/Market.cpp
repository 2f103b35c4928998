// The market between players. Its windows send the requests; the answers come here.
#include "handlers/shops/ShopPackets.h"

#include "handlers/Receives.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/market/MarketAnswers.h"

// The result of a trade. The player also hears of sold items while the market is closed.
void ShopPackets::ReceiveTradeProcess(const SP_Trade_Process& packet) {
    // Only a sale that succeeded is noted, together with the zone in which it took place.
    if (packet.m_iType == MarketAction::Sold && packet.m_iResult == 0)
        MarketAnswers::NoteSale(ZoneTab{packet.m_iWorld});
    // Gets every packet, failed trades and other actions included.
    MarketAnswers::TradeEnded(packet);
}

void ShopPackets::ReceiveSetTradeFavorite(const SP_SET_TRADE_FAVORITE& packet) {
    // Takes the list by reference, so that both zones share the same steps. It empties the list
    // first: a packet without favourites clears them.
    const auto keep = [&](List<int>& favourites) {
        favourites.Clear();
        // Zeros and items that the table doesn't know are left out. From 0, 1200, 1300, where 1300
        // is unknown, only 1200 stays.
        for (int item : packet._i32TradeFavoriteList)
            if (item != 0 && TextDataHolder::GetTextData_ItemInfo().Find(item)) favourites.Add(item);
    };
    // The packet replaces the list of one zone and leaves the other alone; a zone that is neither
    // World nor Local changes no list.
    if (packet._i32Zone == ToInt(ZoneTab::World)) keep(Game().worldtradeFavorite);
    if (packet._i32Zone == ToInt(ZoneTab::Local)) keep(Game().tradeFavorite);
    // Follows the replacement, so that the windows read the new favourites.
    MarketAnswers::ChangeFavorite();
}

// --- Lists

void ShopPackets::ReceiveTradeProductList(const SP_Trade_ProductList& packet) {
    // The methods of this section pass their packet on as it came. They check no result, so that
    // is left to MarketAnswers.
    MarketAnswers::ShowSales(packet);
}

void ShopPackets::ReceiveTradeMyProductList(const SP_Trade_My_ProductList& packet) {
    MarketAnswers::ShowOwnSales(packet);
}

void ShopPackets::ReceiveTradeSellList(const SP_Trade_Sell_List& packet) {
    MarketAnswers::ShowOwnTrades(packet);
}

void ShopPackets::ReceiveTradeIndexLogList(const SP_Trade_Index_Log_List& packet) {
    MarketAnswers::ShowPastSales(packet);
}

void ShopPackets::ReceiveTradeProduceItemIndex(const SP_TRADE_PRODUCT_ITEMINDEX& packet) {
    MarketAnswers::ShowKind(packet);
}

void ShopPackets::ReceiveTradeRecommandationItemIndex(const SP_TRADE_Recommandation_ItemIndex& packet) {
    MarketAnswers::ShowRecommended(packet);
}

void ShopPackets::ReceiveTradePriceInfo(const SP_TRADE_PRICE_INFO& packet) {
    MarketAnswers::ShowPrice(packet);
}

// A new market message needs its handler in this list as well as in ShopPackets.
static const Receives<&ShopPackets::ReceiveTradeProcess, &ShopPackets::ReceiveSetTradeFavorite,
                      &ShopPackets::ReceiveTradeProductList, &ShopPackets::ReceiveTradeMyProductList,
                      &ShopPackets::ReceiveTradeSellList, &ShopPackets::ReceiveTradeIndexLogList,
                      &ShopPackets::ReceiveTradeProduceItemIndex, &ShopPackets::ReceiveTradeRecommandationItemIndex,
                      &ShopPackets::ReceiveTradePriceInfo>
    marketMessages;
