// What the shops of NPCs sell.
#pragma once

#include "engine/Containers.h"
#include "protocol/StoreTerms.h"

#include <algorithm>
#include <array>
#include <span>

struct NpcShopInfo_Limit;
enum class enum_CostType : int32_t;

class _TextData_NPCShopInfo_New {
public:
    std::string GetName() const; // how the lists of all stores name these goods, such as with a note of theirs
    int64_t GetNpcShop_PriceWithTax(int count = 1) const; // the price of so many pieces, with tax

    int iNPCShop_Index = 0;
    int iNPCShop_NpcIndex = 0, iNPCShop_NpcIndex2 = 0, iNPCShop_NpcIndex3 = 0; // up to three sellers; 0: none
    std::array<int, 3> Sellers() const { return {iNPCShop_NpcIndex, iNPCShop_NpcIndex2, iNPCShop_NpcIndex3}; }
    bool IsSoldBy(int npc) const { return IsOffered(npc, Sellers()); }
    int iNPCShop_ItemIndex = 0;
    bool bNPCShop_ItemBoundType = false;
    int iNPCShop_Type = 0; // the kind of shop; iItem_SellingType names the kind that buys an item
    // Some kinds of shops have a shopping list: goods that the player wants to buy automatically.
    static constexpr std::array KindsWithList{0, 2, 3};
    bool CanBeAlwaysWanted() const { return std::ranges::count(KindsWithList, iNPCShop_Type) > 0; }
    int iNPCShop_PriceType = 0; // enum_CoinType; only coins are taxed
    int iNPCShop_PriceIndex = 0, iNPCShop_Price = 0;
    bool HasLimit() const { return iCashShop_LimitType1 != 0 || iCashShop_LimitType2 != 0; }
    int iCashShop_LimitType1 = 0, iCashShop_LimitType2 = 0; // a BuyingLimit::Scope and a BuyingLimit::Period
    int iCashShop_LimitCnt = 0;                             // how many can be bought within that limit; 0: any number
};

class TextData_NPCShopInfo {
public:
    bool ReadTextData(std::string_view text);
    // The currency that an enum_CoinType stands for; Null for items, goods from the hunting grounds and the like.
    static enum_CostType GetCostType(int iNPCShop_CostType);
    const _TextData_NPCShopInfo_New* Find(int row) const { return m_dicTextData_NPCShopInfo_New.Get(row); }

    bool HasShop(int npc) const; // whether he sells anything

    // Takes over from the server how often the player has bought goods that have a limit.
    void SetPurchases(std::span<const NpcShopInfo_Limit> bought) const;

    Dictionary<int, _TextData_NPCShopInfo_New*> m_dicTextData_NPCShopInfo_New;
};
