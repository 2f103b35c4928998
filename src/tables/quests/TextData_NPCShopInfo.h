// What the shops of NPCs sell.
#pragma once

#include "engine/Containers.h"

#include <algorithm>
#include <array>
#include <span>

struct NpcShopInfo_Limit;
enum class enum_CostType : int32_t;

class _TextData_NPCShopInfo_New {
public:
    int64_t GetNpcShop_PriceWithTax() const; // what the player pays for each

    int iNPCShop_Index = 0;
    int iNPCShop_NpcIndex = 0, iNPCShop_NpcIndex2 = 0, iNPCShop_NpcIndex3 = 0; // who sells it; 0 nobody
    std::array<int, 3> Sellers() const { return {iNPCShop_NpcIndex, iNPCShop_NpcIndex2, iNPCShop_NpcIndex3}; }
    bool IsSoldBy(int npc) const { return std::ranges::count(Sellers(), npc) > 0; }
    int iNPCShop_ItemIndex = 0;
    bool bNPCShop_ItemBoundType = false;
    int iNPCShop_Type = 0; // the kind of store, by which things name the one that buys them (iItem_SellingType)
    // Only some kinds of stores let the player write down what he always wants to have.
    bool CanBeAlwaysWanted() const { return iNPCShop_Type == 0 || iNPCShop_Type == 2 || iNPCShop_Type == 3; }
    int iNPCShop_PriceType = 0; // enum_CoinType; only coins are taxed
    int iNPCShop_PriceIndex = 0, iNPCShop_Price = 0;
    bool HasLimit() const { return iCashShop_LimitType1 != 0 || iCashShop_LimitType2 != 0; }
    int iCashShop_LimitType1 = 0, iCashShop_LimitType2 = 0; // for whom it counts, and for how long
    int iCashShop_LimitCnt = 0;                             // how many one player may buy; 0 any number
};

class TextData_NPCShopInfo {
public:
    bool ReadTextData(std::string_view text);
    // The currency of a price type; Null for things, and for goods of the hunt.
    static enum_CostType GetCostType(int iNPCShop_CostType);
    const _TextData_NPCShopInfo_New* Find(int row) const { return m_dicTextData_NPCShopInfo_New.Get(row); }

    // Counts anew what the player has bought of the goods that have a limit.
    void SetPurchases(std::span<const NpcShopInfo_Limit> bought) const;

    Dictionary<int, _TextData_NPCShopInfo_New*> m_dicTextData_NPCShopInfo_New;
};
