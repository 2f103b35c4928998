// Each kind of money: its name, its icon, and how much of it the player has.
#pragma once

#include "engine/Ref.h"

#include <optional>

class ItemIcon_New;
struct Sprite;
enum class enum_CoinType : int32_t;
enum class enum_CostType : int32_t;

class Prices {
public:
    // --- Money. In enum_CostType 1 stands for free diamonds and 2 for bought ones. Columns of shops and events have an
    // enum_CoinType, where it is the other way round: TextData_NPCShopInfo::GetCostType turns one into the other.
    // The item that this money is in the bag; 0 for money with a counter.
    int GetPriceTypeItemindex(enum_CostType coinType);
    int64_t GetValueOfPriceType(enum_CostType coinType); // how much of it the player can pay with
    // Whether the player can pay this to enter a dungeon; false for money that no dungeon takes.
    bool CheckCost(enum_CostType type, int cost);
    bool IsCoinType(int index); // index: an item; true if it stands for money
    std::string GetName_Goods(enum_CostType type);
    // "보유 엽전": the words in front of what the player has, where a price is asked.
    std::string GetName_Held(enum_CostType type);
    std::string GetCostIconStr(enum_CostType type);
    std::shared_ptr<Sprite> GetSprite_Goods(enum_CostType type);

    // --- What events and shops give and take: money, or the item iIndex
    // How much of it the player can pay with; none for what nobody can, such as real money.
    std::optional<int64_t> GetValue_Goods(enum_CoinType type, int iIndex);
    std::string GetName_Goods(enum_CoinType type, int iIndex);
    std::string GetCostIconStr(enum_CoinType type, int iIndex);
    std::shared_ptr<Sprite> GetSprite_Goods(enum_CoinType type, int iIndex);
    void SetCoinItemIcon(const Ref<ItemIcon_New>& icon, enum_CoinType e_CoinType, int iIndex, bool bBoundType,
                         int64_t i64Value);
};
