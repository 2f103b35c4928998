// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Shops.h"

static_assert(sizeof(Trade_Item_New) == 56 && offsetof(Trade_Item_New, m_ProductID) == 0 &&
              offsetof(Trade_Item_New, m_dwLimitTime) == 4 && offsetof(Trade_Item_New, m_Price) == 8 &&
              offsetof(Trade_Item_New, _i32TradeType) == 12 && offsetof(Trade_Item_New, m_ItemInfo) == 16);
static_assert(sizeof(Trade_MyItem_New) == 72 && offsetof(Trade_MyItem_New, m_ProductID) == 0 &&
              offsetof(Trade_MyItem_New, m_iState) == 4 && offsetof(Trade_MyItem_New, m_dwLimitTime) == 8 &&
              offsetof(Trade_MyItem_New, m_Price) == 12 && offsetof(Trade_MyItem_New, m_ReceiveDia) == 16 &&
              offsetof(Trade_MyItem_New, m_Tax) == 20 && offsetof(Trade_MyItem_New, _i32TradeType) == 24 &&
              offsetof(Trade_MyItem_New, _i32Padding) == 28 && offsetof(Trade_MyItem_New, m_ItemInfo) == 32);
static_assert(sizeof(Trade_Sell_Item) == 64 && offsetof(Trade_Sell_Item, m_ProductID) == 0 &&
              offsetof(Trade_Sell_Item, m_ui32LogTime) == 4 && offsetof(Trade_Sell_Item, m_Price) == 8 &&
              offsetof(Trade_Sell_Item, m_ui32SellReward) == 12 && offsetof(Trade_Sell_Item, _i32_Type) == 16 &&
              offsetof(Trade_Sell_Item, _i32TradeType) == 20 && offsetof(Trade_Sell_Item, m_ItemInfo) == 24);
static_assert(sizeof(RestoreExp) == 32 && offsetof(RestoreExp, iLossExp) == 0 &&
              offsetof(RestoreExp, iLossExpType) == 8 && offsetof(RestoreExp, iLimitTime) == 12 &&
              offsetof(RestoreExp, iCashCost) == 16 && offsetof(RestoreExp, iCoinCost) == 20 &&
              offsetof(RestoreExp, uUid) == 24);
static_assert(sizeof(ItemShopBuy) == 8 && offsetof(ItemShopBuy, iProductID) == 0 &&
              offsetof(ItemShopBuy, iProductCnt) == 4);
static_assert(sizeof(ItemShopSell) == 16 && offsetof(ItemShopSell, iItemIndex) == 0 &&
              offsetof(ItemShopSell, iItemCnt) == 4 && offsetof(ItemShopSell, u64ItemUnique) == 8);
static_assert(sizeof(CashShopInfo) == 12 && offsetof(CashShopInfo, CSIDX) == 0 && offsetof(CashShopInfo, byVar) == 4 &&
              offsetof(CashShopInfo, uSaleEndTimestamp) == 8);
static_assert(sizeof(CashShopInfo_Limit) == 8 && offsetof(CashShopInfo_Limit, CSIDX) == 0 &&
              offsetof(CashShopInfo_Limit, byVar) == 4);
static_assert(sizeof(CashShopLocker) == 8 && offsetof(CashShopLocker, uLockerUnique) == 0 &&
              offsetof(CashShopLocker, CSIDX) == 4);
static_assert(sizeof(SP_Money) == 24 && offsetof(SP_Money, uFieldUnique) == 12 && offsetof(SP_Money, i64Money) == 16);
static_assert(sizeof(SP_Ruby) == 16 && offsetof(SP_Ruby, iRuby) == 12);
static_assert(sizeof(CP_RequestShopAutoList) == 12);
static_assert(sizeof(SP_RequestShopAutoList) == 252 && offsetof(SP_RequestShopAutoList, iProductID) == 12 &&
              offsetof(SP_RequestShopAutoList, iProductCnt) == 132);
static_assert(sizeof(CP_ShopBuy) == 28 && offsetof(CP_ShopBuy, iNpcIndex) == 12 &&
              offsetof(CP_ShopBuy, uNpcFieldUnique) == 16 && offsetof(CP_ShopBuy, ItemShopBuy) == 20);
static_assert(sizeof(SP_ShopBuy) == 56 && offsetof(SP_ShopBuy, iResult) == 12 && offsetof(SP_ShopBuy, ItemInfo) == 16);
static_assert(sizeof(CP_ShopSell) == 6416 && offsetof(CP_ShopSell, iNpcIndex) == 12 &&
              offsetof(CP_ShopSell, ItemShopSell) == 16);
static_assert(sizeof(SP_ShopSell) == 16 && offsetof(SP_ShopSell, iResult) == 12);
static_assert(sizeof(CP_RestoreInfo) == 12);
static_assert(sizeof(SP_RestoreInfo) == 464 && offsetof(SP_RestoreInfo, iFreeRestoreExpCnt) == 12 &&
              offsetof(SP_RestoreInfo, i32AddFreeRestoreCnt) == 16 && offsetof(SP_RestoreInfo, i32Padding) == 20 &&
              offsetof(SP_RestoreInfo, restoreItem) == 24 && offsetof(SP_RestoreInfo, restoreExp) == 304);
static_assert(sizeof(CP_Restore) == 32 && offsetof(CP_Restore, iType) == 12 &&
              offsetof(CP_Restore, u64ItemUnique) == 16 && offsetof(CP_Restore, bRuby) == 24);
static_assert(sizeof(SP_Restore) == 40 && offsetof(SP_Restore, iResult) == 12 && offsetof(SP_Restore, iType) == 16 &&
              offsetof(SP_Restore, u64ItemUnique) == 24 && offsetof(SP_Restore, iFreeRestoreExpCnt) == 32 &&
              offsetof(SP_Restore, i32ResultAddRestoreCnt) == 36);
static_assert(sizeof(CP_BuyCashShop) == 28 && offsetof(CP_BuyCashShop, iCSIDX) == 12 &&
              offsetof(CP_BuyCashShop, ShopType) == 16 && offsetof(CP_BuyCashShop, iBuyCnt) == 20 &&
              offsetof(CP_BuyCashShop, iTypeNum) == 24);
static_assert(sizeof(SP_BuyCashShop) == 28 && offsetof(SP_BuyCashShop, iResult) == 12 &&
              offsetof(SP_BuyCashShop, iMileage) == 16 && offsetof(SP_BuyCashShop, iLocker) == 20 &&
              offsetof(SP_BuyCashShop, iCSIDX) == 24);
static_assert(sizeof(CP_CashShopLockerList) == 12);
static_assert(sizeof(SP_CashShopLockerList) == 816 && offsetof(SP_CashShopLockerList, iResult) == 12 &&
              offsetof(SP_CashShopLockerList, cashShopLocker) == 16);
static_assert(sizeof(CP_CashShopLockerOut) == 20 && offsetof(CP_CashShopLockerOut, iType) == 12 &&
              offsetof(CP_CashShopLockerOut, uLockerUnique) == 16);
static_assert(sizeof(SP_CashShopLockerOut) == 16 && offsetof(SP_CashShopLockerOut, iResult) == 12);
static_assert(
    sizeof(CP_Trade_Process) == 136 && offsetof(CP_Trade_Process, m_iWorld) == 12 &&
    offsetof(CP_Trade_Process, m_iType) == 16 && offsetof(CP_Trade_Process, strSearch) == 20 &&
    offsetof(CP_Trade_Process, m_wCategorie_1) == 60 && offsetof(CP_Trade_Process, m_wCategorie_2) == 62 &&
    offsetof(CP_Trade_Process, m_byQuaility) == 64 && offsetof(CP_Trade_Process, m_byRank) == 65 &&
    offsetof(CP_Trade_Process, m_byElementType) == 66 && offsetof(CP_Trade_Process, m_byElementEnchantMin) == 67 &&
    offsetof(CP_Trade_Process, m_byElementEnchantMax) == 68 && offsetof(CP_Trade_Process, m_byEnchantMin) == 69 &&
    offsetof(CP_Trade_Process, m_byEnchantMax) == 70 && offsetof(CP_Trade_Process, m_bySoketCountMin) == 71 &&
    offsetof(CP_Trade_Process, m_bySoketCountMax) == 72 && offsetof(CP_Trade_Process, m_byIdentity_1) == 73 &&
    offsetof(CP_Trade_Process, m_byIdentity_2) == 74 && offsetof(CP_Trade_Process, m_byIdentity_3) == 75 &&
    offsetof(CP_Trade_Process, m_bySort) == 76 && offsetof(CP_Trade_Process, m_iRequestPageNum) == 80 &&
    offsetof(CP_Trade_Process, m_ProductID) == 84 && offsetof(CP_Trade_Process, m_iItemIndex) == 88 &&
    offsetof(CP_Trade_Process, u64ItemUnique) == 96 && offsetof(CP_Trade_Process, m_itemCount) == 104 &&
    offsetof(CP_Trade_Process, m_Price) == 108 && offsetof(CP_Trade_Process, _i32TradeType) == 112 &&
    offsetof(CP_Trade_Process, m_byEmblemTypeCnt_1) == 116 && offsetof(CP_Trade_Process, m_byEmblemTypeCnt_2) == 117 &&
    offsetof(CP_Trade_Process, m_byEmblemTypeCnt_3) == 118 && offsetof(CP_Trade_Process, m_byEmblemTypeCnt_4) == 119 &&
    offsetof(CP_Trade_Process, strSpecialPass) == 120);
static_assert(sizeof(SP_Trade_Process) == 72 && offsetof(SP_Trade_Process, m_iWorld) == 12 &&
              offsetof(SP_Trade_Process, m_iType) == 16 && offsetof(SP_Trade_Process, m_iResult) == 20 &&
              offsetof(SP_Trade_Process, _ui32TradeLockTime) == 24 &&
              offsetof(SP_Trade_Process, _strTradeLockMsg) == 28);
static_assert(sizeof(SP_Trade_My_ProductList) == 2184 && offsetof(SP_Trade_My_ProductList, uUnused) == 12 &&
              offsetof(SP_Trade_My_ProductList, m_MyItemList) == 16 &&
              offsetof(SP_Trade_My_ProductList, m_iWorld) == 2176 &&
              offsetof(SP_Trade_My_ProductList, _i32MaxTradeCount) == 2180);
static_assert(sizeof(SP_Trade_ProductList) == 1144 && offsetof(SP_Trade_ProductList, m_iWorld) == 12 &&
              offsetof(SP_Trade_ProductList, m_iCurPage) == 16 && offsetof(SP_Trade_ProductList, m_iLastPage) == 20 &&
              offsetof(SP_Trade_ProductList, m_ProductList) == 24);
static_assert(sizeof(SP_Random) == 72 && offsetof(SP_Random, iGroup) == 12 && offsetof(SP_Random, iCSID) == 16 &&
              offsetof(SP_Random, iRedraw) == 20 && offsetof(SP_Random, iReversal) == 24 &&
              offsetof(SP_Random, RandomIDX) == 28);
static_assert(sizeof(CP_CashShopInfo) == 12);
static_assert(sizeof(SP_CashShopInfo) == 652 && offsetof(SP_CashShopInfo, CashShopInfo_Sale) == 12 &&
              offsetof(SP_CashShopInfo, CashShopInfo_Limit) == 132 && offsetof(SP_CashShopInfo, iMileage) == 644 &&
              offsetof(SP_CashShopInfo, bLocker) == 648);
static_assert(sizeof(CP_Increace_Inventory) == 20 && offsetof(CP_Increace_Inventory, iType) == 12 &&
              offsetof(CP_Increace_Inventory, iCount) == 16);
static_assert(sizeof(SP_Increace_Inventory) == 24 && offsetof(SP_Increace_Inventory, iResult) == 12 &&
              offsetof(SP_Increace_Inventory, iType) == 16 && offsetof(SP_Increace_Inventory, iInvenCnt) == 20);
static_assert(sizeof(CP_Coupon) == 52 && offsetof(CP_Coupon, strCoupon) == 12 && offsetof(CP_Coupon, iType) == 48);
static_assert(sizeof(SP_Coupon) == 16 && offsetof(SP_Coupon, iResult) == 12);
static_assert(sizeof(CP_Cash_Confirm) == 16 && offsetof(CP_Cash_Confirm, CashShopID) == 12);
static_assert(sizeof(SP_Cash_Confirm) == 68 && offsetof(SP_Cash_Confirm, Result) == 12 &&
              offsetof(SP_Cash_Confirm, appTransactionId) == 16);
static_assert(sizeof(SP_MILEAGE) == 16 && offsetof(SP_MILEAGE, m_iMileage) == 12);
static_assert(sizeof(CP_SHOPBUY_ALL) == 260 && offsetof(CP_SHOPBUY_ALL, iNpcIndex) == 12 &&
              offsetof(CP_SHOPBUY_ALL, npcFieldUnique) == 16 && offsetof(CP_SHOPBUY_ALL, itemShopBuy) == 20);
static_assert(sizeof(CP_SET_SHOPAUTOLIST) == 256 && offsetof(CP_SET_SHOPAUTOLIST, _i32TargetFieldunique) == 12 &&
              offsetof(CP_SET_SHOPAUTOLIST, iProductID) == 16 && offsetof(CP_SET_SHOPAUTOLIST, iProductCnt) == 136);
static_assert(sizeof(SP_SHOPBUY_ALL) == 1456 && offsetof(SP_SHOPBUY_ALL, iResult) == 12 &&
              offsetof(SP_SHOPBUY_ALL, itemInfo) == 16 && offsetof(SP_SHOPBUY_ALL, ItemShopBuyLimit) == 1216);
static_assert(sizeof(SP_SET_SHOPAUTOLIST) == 16 && offsetof(SP_SET_SHOPAUTOLIST, iResult) == 12);
static_assert(sizeof(SP_Silver) == 20 && offsetof(SP_Silver, iSilver) == 12 && offsetof(SP_Silver, iWeekSilver) == 16);
static_assert(sizeof(SP_Trade_Sell_List) == 1304 && offsetof(SP_Trade_Sell_List, m_iWorld) == 12 &&
              offsetof(SP_Trade_Sell_List, m_iCurPage) == 16 && offsetof(SP_Trade_Sell_List, m_iLastPage) == 20 &&
              offsetof(SP_Trade_Sell_List, m_ProductList) == 24);
static_assert(sizeof(CP_SET_TRADE_FAVORITE) == 24 && offsetof(CP_SET_TRADE_FAVORITE, _i32Zone) == 12 &&
              offsetof(CP_SET_TRADE_FAVORITE, _i32Type) == 16 && offsetof(CP_SET_TRADE_FAVORITE, _i32IntemIndex) == 20);
static_assert(sizeof(SP_SET_TRADE_FAVORITE) == 96 && offsetof(SP_SET_TRADE_FAVORITE, _i32Zone) == 12 &&
              offsetof(SP_SET_TRADE_FAVORITE, _i32TradeFavoriteList) == 16);
static_assert(sizeof(SP_TRADE_PRICE_INFO) == 32 && offsetof(SP_TRADE_PRICE_INFO, _i32ItemIndex) == 12 &&
              offsetof(SP_TRADE_PRICE_INFO, _i32Type) == 16 && offsetof(SP_TRADE_PRICE_INFO, _fAverageMonth) == 20 &&
              offsetof(SP_TRADE_PRICE_INFO, _fLastPrice) == 24 && offsetof(SP_TRADE_PRICE_INFO, _fLowPrice) == 28);
static_assert(sizeof(SP_Trade_Index_Log_List) == 1312 && offsetof(SP_Trade_Index_Log_List, m_iWorld) == 12 &&
              offsetof(SP_Trade_Index_Log_List, _i32ItemIndex) == 16 &&
              offsetof(SP_Trade_Index_Log_List, m_iCurPage) == 20 &&
              offsetof(SP_Trade_Index_Log_List, m_iLastPage) == 24 &&
              offsetof(SP_Trade_Index_Log_List, m_iPadding) == 28 &&
              offsetof(SP_Trade_Index_Log_List, m_ProductList) == 32);
static_assert(sizeof(SP_TRADE_PRODUCT_ITEMINDEX) == 80 && offsetof(SP_TRADE_PRODUCT_ITEMINDEX, m_iType) == 12 &&
              offsetof(SP_TRADE_PRODUCT_ITEMINDEX, m_iWorld) == 16 &&
              offsetof(SP_TRADE_PRODUCT_ITEMINDEX, m_ProductList) == 24);
static_assert(sizeof(CP_TRADE_FAVORITE_INFO) == 20 && offsetof(CP_TRADE_FAVORITE_INFO, _i32World) == 12 &&
              offsetof(CP_TRADE_FAVORITE_INFO, _i32FavoriteItemIndex) == 16);
static_assert(sizeof(SP_TRADE_Recommandation_ItemIndex) == 128 &&
              offsetof(SP_TRADE_Recommandation_ItemIndex, m_iWorld) == 12 &&
              offsetof(SP_TRADE_Recommandation_ItemIndex, m_ProductList) == 16);
static_assert(sizeof(CP_USE_CS_COUPON) == 16 && offsetof(CP_USE_CS_COUPON, _i32Type) == 12);
static_assert(sizeof(SP_USE_CS_COUPON) == 20 && offsetof(SP_USE_CS_COUPON, _i32Result) == 12 &&
              offsetof(SP_USE_CS_COUPON, _i32Type) == 16);
static_assert(sizeof(CP_CONTROL_CS_COUPON_PAGE) == 20 && offsetof(CP_CONTROL_CS_COUPON_PAGE, _i32Page) == 12 &&
              offsetof(CP_CONTROL_CS_COUPON_PAGE, _i32DType) == 16);
static_assert(sizeof(SP_CONTROL_CS_COUPON_PAGE) == 2016 && offsetof(SP_CONTROL_CS_COUPON_PAGE, _i32Result) == 12 &&
              offsetof(SP_CONTROL_CS_COUPON_PAGE, _List_CSItem) == 16);
static_assert(sizeof(CP_RESTORE_CS_ITEM) == 24 && offsetof(CP_RESTORE_CS_ITEM, _i32Type) == 12 &&
              offsetof(CP_RESTORE_CS_ITEM, _ui64Unique) == 16);
static_assert(sizeof(SP_RESTORE_CS_ITEM) == 16 && offsetof(SP_RESTORE_CS_ITEM, _i32Result) == 12);
static_assert(sizeof(CP_PAYBACK_REQUEST) == 12);
static_assert(sizeof(SP_TOTAL_PAYMENT) == 24 && offsetof(SP_TOTAL_PAYMENT, bFirstPayment) == 12 &&
              offsetof(SP_TOTAL_PAYMENT, i64TotalPayment) == 16);
static_assert(sizeof(SP_PURCHASE_LIST) == 816 && offsetof(SP_PURCHASE_LIST, _i32Padding) == 12 &&
              offsetof(SP_PURCHASE_LIST, _stNPCShopLimitList) == 16);
