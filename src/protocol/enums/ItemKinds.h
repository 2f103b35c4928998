// Kinds that the tables of items and buffs have as numbers.
#pragma once

#include <cstdint>

// _TextData_ItemInfo_New::iItem_BaseType; below these it is equipment.
enum class ItemBaseType : int32_t { Consumable = 3, Miscellaneous = 4 };
constexpr bool LiesInStacks(int baseType) {
    return baseType == static_cast<int>(ItemBaseType::Consumable) ||
           baseType == static_cast<int>(ItemBaseType::Miscellaneous);
}

// Equipment, as TextData_ItemInfo::GetItemClassType tells it apart.
enum class ItemClassType : int32_t { Armour = 0, Weapon = 3, Accessory = 4, Tool = 5, Other = 99 };

// What may be done with an item: bits of _TextData_ItemInfo_New::iItem_DealType.
namespace ItemDeal {
enum : uint32_t { Sell = 1, Trade = 2, Store = 4, Delete = 8, TradeInWorld = 16 };
} // namespace ItemDeal

// Stones that enhance equipment, by _TextData_ItemInfo_New::iSpecialIndex. Each group has chances of its own.
namespace EnchantGroup {
enum : int32_t {
    Usual = 1,
    Strong = 2, // may raise by two steps
    High = 3,   // for the steps from the tenth on
    Bare = 5,
    Resets = 6, // a failure costs all steps
    Lowers = 7,
    BareToo = 8
};
constexpr bool IsUnprotected(int group) { // no charm helps against a failure
    return group == Bare || group == Resets || group == BareToo;
}
} // namespace EnchantGroup

// Stones that draw the options of equipment anew, likewise. Those that keep lines let the player lock some of them.
namespace OptionStone {
enum : int32_t {
    Plain = 1,
    Keeping = 2,
    HighPlain = 3, // for high ranks, as the next
    HighKeeping = 4,
    HeroPlain = 5, // for heroic equipment alone, as the next
    HeroKeeping = 6,
    ForAny = 7
};
constexpr int FirstHighRank = 5; // of equipment; heroic
constexpr bool Serves(int group, int rank) {
    if (group == Plain || group == Keeping) return rank < FirstHighRank;
    if (group == HighPlain || group == HighKeeping) return rank >= FirstHighRank;
    if (group == HeroPlain || group == HeroKeeping) return rank == FirstHighRank;
    return true;
}
constexpr bool Keeps(int group) {
    return group == Keeping || group == HighKeeping;
}
} // namespace OptionStone

// Buffs of a subscription, by their real index. Either has loot dismantled by itself; one also opens the storage from
// anywhere.
enum class SubscriptionBuff : int32_t { WithStorage = 331, Plain = 332 };

// _TextData_ItemInfo_New::iItem_DetailType: kinds for which ItemDetailType has no names.
constexpr int SoulFireMaterial = 116, RelicMaterial = 117, CloneCharms = 130;

// Single items that windows treat in a way of their own.
constexpr int FeastStone = 3906; // an event's, for enhancing: charms don't help it
constexpr int TranscendenceStone = 31101;
constexpr bool IsSuccessionStone(int item) { // moves emblems from one piece of equipment to another
    return item >= 31061 && item <= 31068;
}

// What the tables of the monster book and of rankings give.
namespace TableReward {
enum : int32_t { Gold = 1, Coins = 2, Item = 3, Stat = 4, Silver = 5 };
} // namespace TableReward
