// The goods of the cash shop, and what the player has bought there.
#pragma once

#include "engine/Containers.h"
#include "protocol/CashSale.h"
#include "protocol/Forward.h"

// Currency that comes with the goods.
struct GoodsValue {
    enum Kind { Diamonds = 1, Coins = 2, Silver = 4 };
    int iType = 0;  // a Kind
    int iValue = 0; // how much of it
};

class _TextData_CashShop {
public:
    // The price in money; without an app store it is the same.
    int GetStorePrice() const { return iCashShop_Price_PlayStore; }
    bool HasLimit() const;           // whether the server counts how often the player buys it
    CashSaleTimes SaleTimes() const; // from when until when it is sold
    bool IsSoldNow() const;          // on this server, and at this hour
    // Whether its tabs are shown. They don't wait for the start of passes, and of goods without an end.
    bool HoldsItsTabs() const;
    // Whether its products are items, and not those of a draw, a pass or the like.
    bool HoldsItems() const { return iCashShop_GoodsType == 0; }
    List<GoodsValue> dic_Goods() const; // the diamonds, silver and coins that come with the goods

    int iCashShop_Index = 0;
    int iBoosting_Server = 0;       // 1: only on a boosting server
    std::string strCashShop_Sprite; // as the table has it; ask Sprite
    std::string Sprite() const;     // "0" there: that of the item that it contains
    int iCashShop_Tab = 0;          // the main tab
    int iCashShop_TabType = 0;      // the tab of recommendations that shows it, too; 0: none
    int iCashShop_SubTab = 0;       // the tab below; all goods with this number are listed together
    int iCashShop_Order = 0;        // lower ones come first
    std::string strCashShop_Name;
    int iCashShop_ExplainType = 0; // 1: it has an explanation, and a button that shows what is inside
    std::string strCashShop_Explain;
    int iCashShop_PriceType = 0;                                               // GoodsType_Shop
    int iCashShop_GoodsType = 0;                                               // a GachaType; ask HoldsItems
    int iCashShop_LimitCondition_Type = 0, iCashShop_LimitCondition_Value = 0; // a GoodsCondition and its value
    int iCashShop_LimitCost_Type = 0, iCashShop_LimitTime_Type = 0; // a BuyingLimit::Scope and a BuyingLimit::Period
    int iCashShop_LimitCnt = 0;                                     // how often it can be bought in that period
    int iCashShop_Price_PlayStore = 0;                              // see GetStorePrice
    // What comes with the goods: diamonds, silver, coins and mileage.
    int iCashShop_GainDia = 0, iCashShop_GainSilver = 0, iCashShop_GainCoin = 0, iCashShop_GainMileage = 0;
    uint32_t uSaleEndTimestamp = 0;           // server time; 0: no end; ask SaleTimes
    Dictionary<int, int> dicCashShop_Product; // how many of each item, draw or pass the goods contain
    int iCashShop_StoreCheck = 0;             // where it's sold, one bit for each Store
    bool bCashShop_StorageCheck = false;      // bought goods wait in the locker
    int uSellType = 0;                        // 0: not sold
    int iLabel = 0;
    uint32_t uSaleStartTimestamp = 0;

    // --- For app stores, which this client doesn't know: other prices, and the names of the goods there ("0": none)
    int iCashShop_Price_AppStore = 0, iCashShop_Price_PC = 0;
    std::string strCashShop_PlaySotreProducCode, strCashShop_AppSotreProducCode, strCashShop_OneSotreProducCode,
        strCashShop_WinProducCode;
};

struct SaleData {
    uint8_t byVar = 0; // by how many percent the goods cost less
    uint32_t uSaleEndTimestamp = 0;
};

class TextData_CashShop {
public:
    using Row = _TextData_CashShop;

    bool ReadTextData(std::string_view text);
    void SetStore(); // chooses Store
    bool StoreCheck(int storeCheck) const { return (storeCheck & static_cast<int>(Store)) != 0; }
    static std::string GetMoneyImageStr() { return "Icon_Money_Won"; } // the sign of real money
    enum TabKind { MainTab, Recommendation, TabBelow };
    bool GetTabCntCheck(int iTab, TabKind kind) const; // whether the tab is shown, see HoldsItsTabs
    // Keeps what the server tells: the sales, and how often the player has bought limited goods.
    void SetInfo(const SP_CashShopInfo& told);
    void BuyCashCount_Limit(int goods, int count); // the player has bought so many more, which counts for their limit
    // How many the player may still buy before he reaches the limit; none for goods without one.
    std::optional<int> LeftOf(const Row& goods) const;
    const SaleData* SaleOf(const Row& goods) const; // null if there is no sale now

    // --- The locker, where some goods wait until the player takes them out
    void SetStorageData(std::span<const CashShopLocker> lockers);
    bool StorageData_Empty() const { return dic_StorageProduct.Count() == 0; }
    bool StorageData_Find(uint32_t _ui32Unique) const { return dic_StorageProduct.Contains(_ui32Unique); }
    // The places of the locker are numbers from the server.
    Row* StorageData_Return(uint32_t _ui32Key) const; // the goods at that place; null if it is empty
    List<int> StorageDataList_Return() const;         // all places that hold something
    // Empties that place, or the whole locker if _i32Type is All.
    void StorageData_Delete(ItemGainType _i32Type, uint32_t _ui32Unique);

    Dictionary<int, Row*> m_dicTextData_CashShop;
    Dictionary<int, Row*> dic_SeasonPass; // by pass: the goods that sell it

    // --- Goods that are sold here
    ::Store Store = ::Store::None;                // None has a bit of its own: what is sold without an app store
    Dictionary<int, Row*> m_ServerMapping;        // those that move a character to another server
    Dictionary<int, List<int>> dic_SubTabMapping; // the tabs below each main tab
    Dictionary<int, List<Row*>> dic_SubTabList;   // goods by the tab below the main tab
    // Goods by tab of recommendations; they are also in dic_SubTabList.
    Dictionary<int, List<Row*>> dic_RecommandTabMapping;

    Dictionary<int, SaleData> dicCashShopInfo_Sale; // what the server has told last; ask SaleOf

    // --- What the player has bought
    Dictionary<int, int> dic_LimitItem;           // how often the player has bought each of the goods that have a limit
    Dictionary<int, int> dic_StepUp_Product;      // the goods that lead on to others, each with 1
    Dictionary<uint32_t, int> dic_StorageProduct; // the goods at each place of the locker

    // --- What no window of this client shows. On the main tabs stand the texts "UI.Cashstore.MainTap_", from which
    // these names come as well.
    static std::string GetMainTabName(int id); // empty for all but the first four
    Dictionary<int, std::string> dic_MainTab;  // these names
    List<std::string> _List_StrProducCode;     // the names of all goods in an app store

private:
    void Textdata_LimitSetting();  // sets all purchases to 0, until the server sends them
    void Textdata_StepUpSetting(); // fills dic_StepUp_Product
    void File(int id, Row* goods);
    void ListInTabs(Row* goods);
};
