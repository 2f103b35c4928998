// Packet records of shops, the cash shop and the player market.
#pragma once

#include "protocol/Limits.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"
#include "protocol/enums/MarketActions.h"

enum class GachaType : int32_t;
enum class SearchingCondition_Sort : int32_t;

namespace PROTOCOL {
constexpr uint16_t CM_SHOP_BUY = 74;
constexpr uint16_t SM_SHOP_BUY = 75;
constexpr uint16_t CM_SHOP_SELL = 76;
constexpr uint16_t SM_SHOP_SELL = 77;
constexpr uint16_t CM_REQUEST_SHOP_AUTO_BUY_LIST = 78;
constexpr uint16_t SM_REQUEST_SHOP_AUTO_BUY_LIST = 79;
constexpr uint16_t SM_MONEY = 80;
constexpr uint16_t SM_RUBY = 181;
constexpr uint16_t CM_RESTOREINFO = 184;
constexpr uint16_t SM_RESTOREINFO = 185;
constexpr uint16_t CM_RESTORE = 186;
constexpr uint16_t SM_RESTORE = 187;
constexpr uint16_t CM_BUYCASHSHOP = 189;
constexpr uint16_t SM_BUYCASHSHOP = 190;
constexpr uint16_t CM_CASHSHOPLOCKER_LIST = 191;
constexpr uint16_t SM_CASHSHOPLOCKER_LIST = 192;
constexpr uint16_t CM_CASHSHOPLOCKER_OUT = 193;
constexpr uint16_t SM_CASHSHOPLOCKER_OUT = 194;
constexpr uint16_t CM_TRADE_PROCESS = 196;
constexpr uint16_t SM_TRADE_PROCESS = 197;
constexpr uint16_t SM_TRADE_MY_PRODUCT_LIST = 198;
constexpr uint16_t SM_TRADE_PRODUCT_LIST = 199;
constexpr uint16_t CM_CASHSHOPINFO = 209;
constexpr uint16_t SM_CASHSHOPINFO = 210;
constexpr uint16_t CM_INCREACEINVEN = 211;
constexpr uint16_t SM_INCREACEINVEN = 212;
constexpr uint16_t SM_RANDOM = 214;
constexpr uint16_t CM_COUPON = 296;
constexpr uint16_t SM_COUPON = 297;
constexpr uint16_t CM_CASH_CONFIRM = 303;
constexpr uint16_t SM_CASH_CONFIRM = 304;
constexpr uint16_t SM_MILEAGE = 452;
constexpr uint16_t CM_SHOPBUY_ALL = 492;
constexpr uint16_t CM_SET_SHOPAUTOLIST = 493;
constexpr uint16_t SM_SHOPBUY_ALL = 494;
constexpr uint16_t SM_SET_SHOPAUTOLIST = 495;
constexpr uint16_t SM_TRADE_SELL_LIST = 504;
constexpr uint16_t CM_SET_TRADE_FAVORITE = 508;
constexpr uint16_t SM_SET_TRADE_FAVORITE = 509;
constexpr uint16_t SM_TRADE_PRICE_INFO = 510;
constexpr uint16_t SM_TRADE_INDEX_LOG_LIST = 513;
constexpr uint16_t SM_TRADE_PRODUCT_ITEMINDEX = 514;
constexpr uint16_t CM_TRADE_FAVORITE_INFO = 515;
constexpr uint16_t SM_SILVER = 532;
constexpr uint16_t SM_TRADE_RECOMMENDATION_ITEMINDEX = 563;
constexpr uint16_t CM_USE_CS_COUPON = 851;
constexpr uint16_t SM_USE_CS_COUPON = 852;
constexpr uint16_t CM_CONTROL_CS_COUPON_PAGE = 853;
constexpr uint16_t SM_CONTROL_CS_COUPON_PAGE = 854;
constexpr uint16_t CM_RESTORE_CS_ITEM = 855;
constexpr uint16_t SM_RESTORE_CS_ITEM = 856;
constexpr uint16_t SM_PURCHASE_LIST = 1079;
constexpr uint16_t CM_PAYBACK_REQUEST = 1300;
constexpr uint16_t SM_TOTAL_PAYMENT = 1301;
} // namespace PROTOCOL

#pragma pack(push, 4)

// An item for sale. In lists of kinds, an entry sums up all sales of the same kind of item.
struct Trade_Item_New {
    uint32_t m_ProductID = 0;   // the number of the sale; in lists of kinds: the item
    uint32_t m_dwLimitTime = 0; // when the sale ends; in lists of kinds: how many sales there are
    uint32_t m_Price = 0;       // in diamonds; in lists of kinds: the lowest price
    int _i32TradeType = 0;      // a MarketTrade
    ItemInfo_New m_ItemInfo;
};

// What the player himself has put up for sale.
struct Trade_MyItem_New {
    uint32_t m_ProductID = 0;
    int m_iState = 0;           // a MarketSale
    uint32_t m_dwLimitTime = 0; // when the sale ends
    uint32_t m_Price = 0;       // what the buyer pays
    uint32_t m_ReceiveDia = 0;  // what the player gets of that, once somebody has bought it
    int m_Tax = 0;              // the part that the owner of the castle keeps, in percent
    int _i32TradeType = 0;      // a MarketTrade
    int _i32Padding = 0;
    ItemInfo_New m_ItemInfo;
};

// A sale that is over.
struct Trade_Sell_Item {
    uint32_t m_ProductID = 0;
    uint32_t m_ui32LogTime = 0;    // when the item was sold
    uint32_t m_Price = 0;          // what the buyer has paid, in diamonds
    uint32_t m_ui32SellReward = 0; // what the seller has got; 0 if the player has bought the item
    int _i32_Type = 0;             // 1: the player has sold the item, 0: he has bought it
    int _i32TradeType = 0;         // a MarketTrade
    ItemInfo_New m_ItemInfo;
};

// Experience that the player has lost, and can get back.
struct RestoreExp {
    int64_t iLossExp = 0;
    int iLossExpType = 0;    // a StatType2914K
    uint32_t iLimitTime = 0; // until when he can do so
    int iCashCost = 0;       // the price in diamonds; below, that in coins
    int iCoinCost = 0;
    uint32_t uUid = 0; // the number of this loss
    WireGap<4> gap28;
};

struct ItemShopBuy {
    static constexpr int MostAtOnce = 30; // kinds of goods in a message
    int iProductID = 0;                   // the goods: a row of the NPC shops' table
    int iProductCnt = 0;
};

struct ItemShopSell {
    static constexpr int MostAtOnce = 400; // stacks in a message
    int iItemIndex = 0;
    int iItemCnt = 0;
    uint64_t u64ItemUnique = 0;
};

// Goods of the cash shop that cost less for a while. CSIDX, here and below, is their row in the cash shop's table.
struct CashShopInfo {
    int CSIDX = 0;
    uint8_t byVar = 0; // by how many percent the price is lower
    WireGap<3> gap5;
    uint32_t uSaleEndTimestamp = 0;
};

struct CashShopInfo_Limit {
    int CSIDX = 0;
    uint8_t byVar = 0; // how often the player has bought these goods
    WireGap<3> gap5;
};

// Goods that the player has bought and not taken yet.
struct CashShopLocker {
    uint32_t uLockerUnique = 0; // the number of the entry
    int CSIDX = 0;
};

struct SP_Money : PacketRecord<PROTOCOL::SM_MONEY> {
    uint32_t uFieldUnique = 0; // whose defeat has brought the coins; 0: nobody's
    int64_t i64Money = 0;      // the coins that the player has now
};

struct SP_Ruby : PacketRecord<PROTOCOL::SM_RUBY> {
    int iRuby = 0; // the diamonds that he has now: only those that were bought; the others are in SP_Silver
};

struct CP_RequestShopAutoList
    : PacketRecord<PROTOCOL::CM_REQUEST_SHOP_AUTO_BUY_LIST, PROTOCOL::SM_REQUEST_SHOP_AUTO_BUY_LIST> {};

struct SP_RequestShopAutoList : PacketRecord<PROTOCOL::SM_REQUEST_SHOP_AUTO_BUY_LIST> {
    WireArray<int, ItemShopBuy::MostAtOnce> iProductID;  // as in ItemShopBuy
    WireArray<int, ItemShopBuy::MostAtOnce> iProductCnt; // how many of each to buy
};

// Clients never send this message.
struct CP_ShopBuy : PacketRecord<PROTOCOL::CM_SHOP_BUY, PROTOCOL::SM_SHOP_BUY> {
    int iNpcIndex = 0;
    uint32_t uNpcFieldUnique = 0;
    ::ItemShopBuy ItemShopBuy;
};

struct SP_ShopBuy : PacketRecord<PROTOCOL::SM_SHOP_BUY> {
    int iResult = 0; // result code
    ItemInfo_New ItemInfo;
};

struct CP_ShopSell : PacketRecord<PROTOCOL::CM_SHOP_SELL, PROTOCOL::SM_SHOP_SELL> {
    int iNpcIndex = 0;
    WireArray<::ItemShopSell, ::ItemShopSell::MostAtOnce> ItemShopSell; // the items to sell; unused entries stay 0
};

struct SP_ShopSell : PacketRecord<PROTOCOL::SM_SHOP_SELL> {
    int iResult = 0; // result code
};

struct CP_RestoreInfo : PacketRecord<PROTOCOL::CM_RESTOREINFO, PROTOCOL::SM_RESTOREINFO> {};

struct SP_RestoreInfo : PacketRecord<PROTOCOL::SM_RESTOREINFO> {
    int iFreeRestoreExpCnt = 0;   // how often the player can still get back experience for free today
    int i32AddFreeRestoreCnt = 0; // further free times, which the player was given
    int i32Padding = 0;
    static constexpr int MostOfEach = 5; // so many lost items, and so many losses of experience
    WireArray<RestoreItem, MostOfEach> restoreItem;
    WireArray<RestoreExp, MostOfEach> restoreExp;
};

struct CP_Restore : PacketRecord<PROTOCOL::CM_RESTORE, PROTOCOL::SM_RESTORE> {
    // Coins bring back this percentage of the lost experience, and diamonds all of it.
    static constexpr int PartForCoins = 80;
    template <typename Number>
    static constexpr Number ForCoins(Number lost) {
        return lost * PartForCoins / 100;
    }

    int iType = 0;              // a RestoreType_New
    uint64_t u64ItemUnique = 0; // the item's unique number; for lost experience: RestoreExp::uUid
    Bool8 bRuby;                // true: the player pays with diamonds
    WireGap<7> gap25;
};

struct SP_Restore : PacketRecord<PROTOCOL::SM_RESTORE> {
    int iResult = 0; // result code
    int iType = 0;   // as in the request
    WireGap<4> gap20;
    uint64_t u64ItemUnique = 0;
    int iFreeRestoreExpCnt = 0; // how many free times are left; below, further ones that the player was given
    int i32ResultAddRestoreCnt = 0;
};

struct CP_BuyCashShop : PacketRecord<PROTOCOL::CM_BUYCASHSHOP, PROTOCOL::SM_BUYCASHSHOP> {
    int iCSIDX = 0;   // the row of the cash shop's table
    int ShopType = 0; // always 0
    int iBuyCnt = 0;
    int iTypeNum = 0; // for goods that move the character to another server: that server
};

struct SP_BuyCashShop : PacketRecord<PROTOCOL::SM_BUYCASHSHOP> {
    int iResult = 0;  // result code
    int iMileage = 0; // what the player has now
    int iLocker = 0;  // clients ignore this value
    int iCSIDX = 0;   // as in the request
};

struct CP_CashShopLockerList : PacketRecord<PROTOCOL::CM_CASHSHOPLOCKER_LIST, PROTOCOL::SM_CASHSHOPLOCKER_LIST> {};

struct SP_CashShopLockerList : PacketRecord<PROTOCOL::SM_CASHSHOPLOCKER_LIST> {
    int iResult = 0; // result code
    WireArray<CashShopLocker, 100> cashShopLocker;
};

struct CP_CashShopLockerOut : PacketRecord<PROTOCOL::CM_CASHSHOPLOCKER_OUT, PROTOCOL::SM_CASHSHOPLOCKER_OUT> {
    int iType = 0;              // an ItemGainType
    uint32_t uLockerUnique = 0; // the locker entry
};

struct SP_CashShopLockerOut : PacketRecord<PROTOCOL::SM_CASHSHOPLOCKER_OUT> {
    int iResult = 0; // result code
};

struct CP_Trade_Process
    : PacketRecord<PROTOCOL::CM_TRADE_PROCESS, PROTOCOL::SM_TRADE_PROCESS, PROTOCOL::SM_TRADE_PRODUCT_LIST,
                   PROTOCOL::SM_TRADE_MY_PRODUCT_LIST, PROTOCOL::SM_TRADE_SELL_LIST, PROTOCOL::SM_TRADE_PRICE_INFO,
                   PROTOCOL::SM_TRADE_INDEX_LOG_LIST, PROTOCOL::SM_TRADE_PRODUCT_ITEMINDEX,
                   PROTOCOL::SM_TRADE_RECOMMENDATION_ITEMINDEX> {
    int m_iWorld = 0; // a ZoneTab
    int m_iType = 0;  // a MarketAction

    // --- What a list shows. Fields for which the player has chosen nothing are 0, and servers only look at those that
    // have a comment here. The older window's kinds and orders have other numbers, see the end of this record.
    WText<20> strSearch;         // a part of the item's name
    uint16_t m_wCategorie_1 = 0; // 0: items of all kinds
    uint16_t m_wCategorie_2 = 0; // the kind of item: an ItemDetailType + 1
    uint8_t m_byQuaility = 0;
    uint8_t m_byRank = 0; // a SearchingCondition_Class
    uint8_t m_byElementType = 0;
    uint8_t m_byElementEnchantMin = 0;
    uint8_t m_byElementEnchantMax = 0;
    uint8_t m_byEnchantMin = 0; // the lowest and the highest step of enhancement
    uint8_t m_byEnchantMax = 0;
    uint8_t m_bySoketCountMin = 0;
    uint8_t m_bySoketCountMax = 0;
    uint8_t m_byIdentity_1 = 0; // the class that must be able to wear the item, a PCJob
    uint8_t m_byIdentity_2 = 0;
    uint8_t m_byIdentity_3 = 0;
    uint8_t m_bySort = 0; // a MarketSort; when an item is put up for sale, see IsOlderSale
    WireGap<3> gap77;
    int m_iRequestPageNum = 0; // counted from 1

    // --- What is bought, sold or looked at
    uint32_t m_ProductID = 0; // the number of the sale
    int m_iItemIndex = 0;
    WireGap<4> gap92;
    uint64_t u64ItemUnique = 0; // the item that is put up for sale, with its count and price
    int m_itemCount = 0;
    uint32_t m_Price = 0;
    int _i32TradeType = 0; // a MarketTrade

    uint8_t m_byEmblemTypeCnt_1 = 0; // for a list: how many emblems of each shape the item must have at least
    uint8_t m_byEmblemTypeCnt_2 = 0;
    uint8_t m_byEmblemTypeCnt_3 = 0;
    uint8_t m_byEmblemTypeCnt_4 = 0;
    WText<8> strSpecialPass; // the password of a guarded sale

    // --- What the older window means
    // Whether it asks for a list of sales. It searches items of all kinds, and the newer one lists the sales of one.
    bool IsOlderSearch() const { return m_iItemIndex == 0; }
    int OlderKind() const { return m_wCategorie_2; } // an ItemDetailType, or a MarketKind
    SearchingCondition_Sort OlderSort() const { return SearchingCondition_Sort{m_bySort}; }
    // Whether it puts an item up for sale. That needs no order, so m_bySort is a MarketSeller then.
    bool IsOlderSale() const { return m_bySort == MarketSeller::OlderWindow; }
};

struct SP_Trade_Process : PacketRecord<PROTOCOL::SM_TRADE_PROCESS> {
    int m_iWorld = 0;                // as in the request
    int m_iType = 0;                 // a MarketAction
    int m_iResult = 0;               // result code
    uint32_t _ui32TradeLockTime = 0; // until when the player can't trade; 0: he can
    WText<21> _strTradeLockMsg;
    WireGap<2> gap70;

    bool IsAnswer() const;
};

struct SP_Trade_My_ProductList : PacketRecord<PROTOCOL::SM_TRADE_MY_PRODUCT_LIST> {
    uint32_t uUnused = 0;
    WireArray<Trade_MyItem_New, 30> m_MyItemList;
    static_assert(Limits::MarketSales <= decltype(m_MyItemList)::Count(), "sales would be missing in this list");
    int m_iWorld = 0;          // a ZoneTab, as in all lists below
    int _i32MaxTradeCount = 0; // how many items the player can have for sale
};

struct SP_Trade_ProductList : PacketRecord<PROTOCOL::SM_TRADE_PRODUCT_LIST> {
    int m_iWorld = 0;   // a ZoneTab; OtherMarketList is added for a list of kinds
    int m_iCurPage = 0; // here and in all lists below, counted from 1
    int m_iLastPage = 0;
    WireArray<Trade_Item_New, Limits::MarketPage> m_ProductList;
};

struct SP_Random : PacketRecord<PROTOCOL::SM_RANDOM> {
    int iGroup = 0;    // clients ignore this value
    int iCSID = 0;     // the goods of the cash shop to which the draw belongs, or a number of DrawWithoutGoods
    int iRedraw = 0;   // a SummonType
    int iReversal = 0; // 1: the show may begin in one of several ways; 0: always in the first one
    WireArray<int, 11> RandomIDX; // what was drawn

    static GachaType GetGachaType(int iCSIndex); // what can be drawn; iCSIndex: an iCSID
};

struct CP_CashShopInfo : PacketRecord<PROTOCOL::CM_CASHSHOPINFO, PROTOCOL::SM_CASHSHOPINFO> {};

struct SP_CashShopInfo : PacketRecord<PROTOCOL::SM_CASHSHOPINFO> {
    WireArray<CashShopInfo, 10> CashShopInfo_Sale;
    WireArray<::CashShopInfo_Limit, 64> CashShopInfo_Limit;
    int iMileage = 0; // the points that buying has brought
    Bool8 bLocker;    // there are goods that the player has bought and not taken yet; clients ignore this value
    WireGap<3> gap649;
};

struct CP_Increace_Inventory : PacketRecord<PROTOCOL::CM_INCREACEINVEN, PROTOCOL::SM_INCREACEINVEN> {
    enum Where { Bag, Storage };
    static constexpr int Most[]{400, Limits::StoragePlaces}; // how many places there can be, for each Where
    static constexpr int Bundle = 5; // places are sold in bundles of so many, but the last one has what is left
    // How many places the next bundle brings to whoever has `held` of them. So many are bought when iCount is 0.
    static constexpr int NextBundle(int where, int held) {
        const int left = Most[where] - held;
        return left < Bundle ? left : Bundle;
    }
    static constexpr int PriceOfOne[]{20, 20}; // in diamonds, for each Where
    // What it costs to have `wanted` places instead of `held`.
    static constexpr int PriceOf(int where, int held, int wanted) { return (wanted - held) * PriceOfOne[where]; }

    int iType = Bag; // a Where
    int iCount = 0;
};

struct SP_Increace_Inventory : PacketRecord<PROTOCOL::SM_INCREACEINVEN> {
    int iResult = 0;
    int iType = 0;     // as in the request
    int iInvenCnt = 0; // how many places there are now
};

struct CP_Coupon : PacketRecord<PROTOCOL::CM_COUPON, PROTOCOL::SM_COUPON> {
    static constexpr int Letters = 16; // of each code, without hyphens
    WText<Letters + 1> strCoupon;      // the code
    WireGap<2> gap46;
    int iType = 0; // always 1
};

struct SP_Coupon : PacketRecord<PROTOCOL::SM_COUPON> {
    int iResult = 0;
};

struct CP_Cash_Confirm : PacketRecord<PROTOCOL::CM_CASH_CONFIRM, PROTOCOL::SM_CASH_CONFIRM> {
    int CashShopID = 0; // the goods that the player wants to buy: their row in the cash shop's table
};

struct SP_Cash_Confirm : PacketRecord<PROTOCOL::SM_CASH_CONFIRM> {
    int Result = 0;
    WText<25> appTransactionId; // clients ignore this value
    WireGap<2> gap66;
};

struct SP_MILEAGE : PacketRecord<PROTOCOL::SM_MILEAGE> {
    int m_iMileage = 0; // the points that buying with diamonds has brought
};

struct CP_SHOPBUY_ALL : PacketRecord<PROTOCOL::CM_SHOPBUY_ALL, PROTOCOL::SM_SHOPBUY_ALL> {
    int iNpcIndex = 0; // the NPC; below, who it is in the field
    uint32_t npcFieldUnique = 0;
    WireArray<ItemShopBuy, ItemShopBuy::MostAtOnce> itemShopBuy; // the goods and their counts; unused entries are 0
};

struct CP_SET_SHOPAUTOLIST : PacketRecord<PROTOCOL::CM_SET_SHOPAUTOLIST, PROTOCOL::SM_SET_SHOPAUTOLIST> {
    uint32_t _i32TargetFieldunique = 0;                 // the NPC
    WireArray<int, ItemShopBuy::MostAtOnce> iProductID; // as in ItemShopBuy
    WireArray<int, ItemShopBuy::MostAtOnce> iProductCnt;
};

struct SP_SHOPBUY_ALL : PacketRecord<PROTOCOL::SM_SHOPBUY_ALL> {
    int iResult = 0; // result code
    WireArray<ItemInfo_New, ItemShopBuy::MostAtOnce> itemInfo;
    // For goods with a limit: how many of them the player has bought so far.
    WireArray<ItemShopBuy, ItemShopBuy::MostAtOnce> ItemShopBuyLimit;
};

struct SP_SET_SHOPAUTOLIST : PacketRecord<PROTOCOL::SM_SET_SHOPAUTOLIST> {
    int iResult = 0; // result code
};

struct SP_Silver : PacketRecord<PROTOCOL::SM_SILVER> {
    int iSilver = 0;     // how many the player has
    int iWeekSilver = 0; // how many he has earned this week
};

struct SP_Trade_Sell_List : PacketRecord<PROTOCOL::SM_TRADE_SELL_LIST> {
    int m_iWorld = 0;
    int m_iCurPage = 0;
    int m_iLastPage = 0;
    WireArray<Trade_Sell_Item, Limits::MarketPage> m_ProductList;
};

struct CP_SET_TRADE_FAVORITE : PacketRecord<PROTOCOL::CM_SET_TRADE_FAVORITE, PROTOCOL::SM_SET_TRADE_FAVORITE> {
    int _i32Zone = 0; // a ZoneTab
    int _i32Type = 0; // a MarketFavorite
    int _i32IntemIndex = 0;
};

struct SP_SET_TRADE_FAVORITE : PacketRecord<PROTOCOL::SM_SET_TRADE_FAVORITE> {
    int _i32Zone = 0;                         // a ZoneTab
    WireArray<int, 20> _i32TradeFavoriteList; // the items that are marked in this market
    static_assert(Limits::MarketFavorites <= decltype(_i32TradeFavoriteList)::Count(),
                  "items would be missing in this list");
};

// What one piece of the item costs, in diamonds.
struct SP_TRADE_PRICE_INFO : PacketRecord<PROTOCOL::SM_TRADE_PRICE_INFO> {
    int _i32ItemIndex = 0;
    int _i32Type = 0;         // the MarketAction for which the price was asked
    float _fAverageMonth = 0; // on average of the last month
    float _fLastPrice = 0;    // when it was sold last
    float _fLowPrice = 0;     // the lowest price at which it is for sale now
};

struct SP_Trade_Index_Log_List : PacketRecord<PROTOCOL::SM_TRADE_INDEX_LOG_LIST> {
    int m_iWorld = 0;
    int _i32ItemIndex = 0;
    int m_iCurPage = 0;
    int m_iLastPage = 0;
    int m_iPadding = 0;
    WireArray<Trade_Sell_Item, Limits::MarketPage> m_ProductList;
};

struct SP_TRADE_PRODUCT_ITEMINDEX : PacketRecord<PROTOCOL::SM_TRADE_PRODUCT_ITEMINDEX> {
    int m_iType = 0; // a MarketKindNews
    int m_iWorld = 0;
    WireGap<4> gap20;
    Trade_Item_New m_ProductList;
};

struct CP_TRADE_FAVORITE_INFO : PacketRecord<PROTOCOL::CM_TRADE_FAVORITE_INFO> {
    int _i32World = 0; // a ZoneTab
    int _i32FavoriteItemIndex = 0;
};

struct SP_TRADE_Recommandation_ItemIndex : PacketRecord<PROTOCOL::SM_TRADE_RECOMMENDATION_ITEMINDEX> {
    int m_iWorld = 0; // a ZoneTab; OtherMarketList is added for the newest items
    WireArray<Trade_Item_New, 2> m_ProductList;
};

struct CP_USE_CS_COUPON : PacketRecord<PROTOCOL::CM_USE_CS_COUPON, PROTOCOL::SM_USE_CS_COUPON> {
    int _i32Type = 0; // a ServiceCoupon
};

struct SP_USE_CS_COUPON : PacketRecord<PROTOCOL::SM_USE_CS_COUPON> {
    int _i32Result = 0;
    int _i32Type = 0; // as in the request
};

struct CP_CONTROL_CS_COUPON_PAGE
    : PacketRecord<PROTOCOL::CM_CONTROL_CS_COUPON_PAGE, PROTOCOL::SM_CONTROL_CS_COUPON_PAGE> {
    int _i32Page = 0;  // counted from 0; the answer also lists all pages before it
    int _i32DType = 0; // the ItemDetailType to list; below 0: all items
};

struct SP_CONTROL_CS_COUPON_PAGE : PacketRecord<PROTOCOL::SM_CONTROL_CS_COUPON_PAGE> {
    int _i32Result = 0;
    WireArray<ItemInfo_New, 50> _List_CSItem;
};

struct CP_RESTORE_CS_ITEM : PacketRecord<PROTOCOL::CM_RESTORE_CS_ITEM, PROTOCOL::SM_RESTORE_CS_ITEM> {
    int _i32Type = 0; // as in CP_USE_CS_COUPON
    uint64_t _ui64Unique = 0;
};

struct SP_RESTORE_CS_ITEM : PacketRecord<PROTOCOL::SM_RESTORE_CS_ITEM> {
    int _i32Result = 0;
};

struct CP_PAYBACK_REQUEST : PacketRecord<PROTOCOL::CM_PAYBACK_REQUEST> {};

// Clients ignore this message.
struct SP_TOTAL_PAYMENT : PacketRecord<PROTOCOL::SM_TOTAL_PAYMENT> {
    Bool32 bFirstPayment;
    int64_t i64TotalPayment = 0;
};

struct SP_PURCHASE_LIST : PacketRecord<PROTOCOL::SM_PURCHASE_LIST> {
    int _i32Padding = 0;
    WireArray<NpcShopInfo_Limit, 100> _stNPCShopLimitList; // as in SP_MyCharacterInfo_New
};

#pragma pack(pop)
