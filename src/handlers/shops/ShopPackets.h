// Messages about buying and selling: NPC shops, the cash shop, the market between players, and coupons.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

#include <span>

class ShopPackets {
public:
    // --- NPC shops (Store.cpp)
    void ReceiveShopBuy(const SP_ShopBuy& packet);
    void ReceiveShopBuyAll(const SP_SHOPBUY_ALL& packet);
    void ReceiveShopSell(const SP_ShopSell& packet);
    void ReceiveRequestShopAutoList(const SP_RequestShopAutoList& packet);
    void ReceiveSetShopAutoList(const SP_SET_SHOPAUTOLIST& packet);
    void ReceiveNPCShopLimit(const SP_PURCHASE_LIST& packet);

    // --- The cash shop, its locker, and payments through the device's store (CashShop.cpp)
    void ReceiveCashShopInfo(const SP_CashShopInfo& packet);
    void ReceiveCashConfirm(const SP_Cash_Confirm& packet);
    void ReceiveBuyCashShop(const SP_BuyCashShop& packet);
    void BuyCashShopResult(int result); // tells the window that has bought something; 0: it was bought
    // The result of a payment in the device's own store: "Success" or an error.
    void PayResult(const std::string& strMessage);
    void PayResultCancelNetwork(const std::string& strMessage);
    void ReceiveCashShopLockerList(const SP_CashShopLockerList& packet);
    void ReceiveCashShopLockerOut(const SP_CashShopLockerOut& packet);
    void ReceiveServerMoveInfo(const SP_ServerMoveInfo& packet);
    void ReceiveReplyStoreInfo(const SP_Reply_StoreInfo& packet);

    // --- Results of draws that the cash shop doesn't show itself (Draws.cpp)
    // randomIDX: what was drawn. The others are SP_Random's iRedraw, iCSID and iReversal.
    void RandomResult_Network(std::span<const int> randomIDX, int redraw, int csid, int reversal);

    // --- The market (Market.cpp)
    void ReceiveTradeProcess(const SP_Trade_Process& packet);
    void ReceiveSetTradeFavorite(const SP_SET_TRADE_FAVORITE& packet);
    void ReceiveTradeProductList(const SP_Trade_ProductList& packet);
    void ReceiveTradeMyProductList(const SP_Trade_My_ProductList& packet);
    void ReceiveTradeSellList(const SP_Trade_Sell_List& packet);
    void ReceiveTradeIndexLogList(const SP_Trade_Index_Log_List& packet);
    void ReceiveTradeProduceItemIndex(const SP_TRADE_PRODUCT_ITEMINDEX& packet);
    void ReceiveTradeRecommandationItemIndex(const SP_TRADE_Recommandation_ItemIndex& packet);
    void ReceiveTradePriceInfo(const SP_TRADE_PRICE_INFO& packet);

    // --- Coupons, and items that the customer service gives back (Coupons.cpp)
    void ReceiveCoupon(const SP_Coupon& packet);
    void ReceiveUseCSCoupon(const SP_USE_CS_COUPON& packet);
    void ReceiveControlCSCouponPage(const SP_CONTROL_CS_COUPON_PAGE& packet);
    void ReceiveRestoreCSItem(const SP_RESTORE_CS_ITEM& packet);
};
