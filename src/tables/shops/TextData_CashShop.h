// What the cash shop sells, in which store, and how far the player's purchases are.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

class ListItem_CashShop;

// Money that goods bring besides what they are.
struct GoodsValue {
    enum Kind { Diamonds = 1, Coins = 2, Silver = 4 };
    int iType = 0;
    int iValue = 0;
};

// Who may buy goods, with a value: players from that level or title on (below 0: up to it), or who has bought those
// goods before, the step below. StepUp keeps nobody from it.
struct GoodsCondition {
    enum { None = 0, Level = 1, Step = 2, Title = 4, StepUp = 5 };
};

class _TextData_CashShop {
public:
    int GetStorePrice() const { return iCashShop_Price_PlayStore; } // also where there is no store
    bool HasLimit() const;                                          // the shop counts how often it was bought

    int iCashShop_Index = 0;
    int iBoosting_Server = 0; // 1: only on a boosting server
    std::string strCashShop_Sprite;
    int iCashShop_Tab = 0; // 8: moves to another server
    int iCashShop_TabType = 0, iCashShop_SubTab = 0, iCashShop_Order = 0;
    std::string strCashShop_Name;
    int iCashShop_ExplainType = 0;
    std::string strCashShop_Explain;
    int iCashShop_PriceType = 0;                                               // GoodsType_Shop
    int iCashShop_GoodsType = 0;                                               // GachaType; 0 plain goods
    int iCashShop_LimitCondition_Type = 0, iCashShop_LimitCondition_Value = 0; // GoodsCondition
    int iCashShop_LimitCost_Type = 0; // 0 none, 1 account, 2 server, 3 character
    int iCashShop_LimitTime_Type = 0; // 0 none, 1 month, 2 week, 3 day
    int iCashShop_LimitCnt = 0;
    int iCashShop_Price_PlayStore = 0, iCashShop_Price_AppStore = 0, iCashShop_Price_PC = 0;
    int iCashShop_GainDia = 0, iCashShop_GainSilver = 0, iCashShop_GainCoin = 0, iCashShop_GainMileage = 0;
    std::string strCashShop_PlaySotreProducCode, strCashShop_AppSotreProducCode, strCashShop_OneSotreProducCode,
        strCashShop_WinProducCode;
    uint32_t uSaleEndTimestamp = 0;           // 0: no end
    Dictionary<int, int> dicCashShop_Product; // counts by item, draw or pass
    Dictionary<int, GoodsValue> dic_Goods;
    int iCashShop_StoreCheck = 0;        // a bit for each Store
    bool bCashShop_StorageCheck = false; // goes to the locker
    int uSellType = 0;                   // 0: not sold
    int iLabel = 0;
    uint32_t uSaleStartTimestamp = 0;
};

class TextData_CashShop {
public:
    using Row = _TextData_CashShop;

    bool ReadTextData(std::string_view text);
    void SetStore();
    bool StoreCheck(int storeCheck) const { return (storeCheck & static_cast<int>(Store)) != 0; }
    static std::string GetMainTabName(int id);
    static std::string GetMoneyImageStr() { return "Icon_Money_Won"; }
    enum TabKind { MainTab, Recommendation, TabBelow };
    bool GetTabCntCheck(int iTab, TabKind kind) const; // something is sold there now
    void Textdata_LimitSetting();                      // nothing has been bought, until the server tells it
    void Textdata_StepUpSetting();                     // finds the goods that lead on to others

    // --- The locker, where some goods wait until the player takes them out
    void SetStorageData(std::span<const CashShopLocker> locker);
    bool StorageData_Empty() const { return dic_StorageProduct.Count() == 0; }
    bool StorageData_Find(uint32_t _ui32Unique) const { return dic_StorageProduct.Contains(_ui32Unique); }
    Row* StorageData_Return(uint32_t _ui32Key) const;
    List<int> StorageDataList_Return() const;
    void StorageData_Delete(ItemGainType _i32Type, uint32_t _ui32Unique);

    Dictionary<int, Row*> m_dicTextData_CashShop;
    Dictionary<int, Row*> dic_SeasonPass;     // by pass
    Dictionary<int, std::string> dic_MainTab; // names of the main tabs
    List<std::string> _List_StrProducCode;    // by which this device's store knows the goods

    // --- What this device's store sells
    Dictionary<int, Row*> m_ServerMapping;               // moves to another server
    Dictionary<int, List<int>> dic_SubTabMapping;        // the tabs below each main tab
    Dictionary<int, List<Row*>> dic_SubTabList;          // goods by the tab below
    Dictionary<int, List<Row*>> dic_RecommandTabMapping; // goods by the tab of recommendations, where they stand, too

    // --- What the player has bought, and is buying
    Dictionary<int, int> dic_LimitItem;      // how often, of goods with a limit
    Dictionary<int, int> dic_StepUp_Product; // goods that lead on to others, and how often they must be bought: once
    Dictionary<uint32_t, int> dic_StorageProduct; // goods by place in the locker
    Row* _SaveLimit_CashShop = nullptr;           // what is being bought, its row and how many
    Ref<ListItem_CashShop> _SaveList_CashShop;
    int iCnt = 1;
    bool bRetryCheck = true; // the result of a draw offers another one
    ::Store Store = ::Store::None;

private:
    void File(int id, Row* goods);
    void ListInTabs(Row* goods);
};
