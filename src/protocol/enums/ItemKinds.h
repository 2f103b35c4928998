// Numbers that the tables of items and buffs use for kinds of items.
#pragma once

#include "protocol/KnownNumbers.h"
#include "protocol/enums/Items.h"

#include <cstdint>

// _TextData_ItemInfo_New::iItem_BaseType, which tells what lies in stacks. Lower numbers are equipment. Some items that
// are Consumable here are ETC as an enum_Item_EquipType.
enum class ItemBaseType : int32_t { Consumable = 3, Miscellaneous = 4 };
constexpr bool LiesInStacks(int baseType) {
    return baseType == static_cast<int>(ItemBaseType::Consumable) ||
           baseType == static_cast<int>(ItemBaseType::Miscellaneous);
}

// Food and charms, also those that players make: all that gives its user a buff for a while.
constexpr bool GivesBuff(ItemDetailType kind) {
    using enum ItemDetailType;
    return kind == Food || kind == STATGAINER || kind == Food_Make || kind == STATGAINER_Make;
}

// Groups of equipment. ClassOfItem (protocol/GearKinds.h) tells in which one a kind is.
enum class ItemClassType : int32_t { Armour = 0, Weapon = 3, Accessory = 4, Tool = 5, Other = 99 };

// What the player may do with an item: bits of _TextData_ItemInfo_New::iItem_DealType.
namespace ItemDeal {
enum : uint32_t { Sell = 1, Trade = 2, Store = 4, Delete = 8, TradeInWorld = 16 };
} // namespace ItemDeal

// Stats of items that Item_Option doesn't list: what using the item gives. They have the numbers of the older item
// tables.
namespace OtherStat {
enum : int32_t { Blessing = 151, Coins = 206, Tendency = 209 }; // Blessing: points of the blessing of Dangun
} // namespace OtherStat

// Groups of stones that enhance equipment: _TextData_ItemInfo_New::iSpecialIndex. Each group has its own chances.
namespace EnchantGroup {
enum : int32_t {
    Usual = 1,
    Strong = 2, // may raise the equipment by two steps
    High = 3,   // for steps above the tenth
    Bare = 5,   // no charm protects from its failures; BareToo only has other chances
    Resets = 6, // a failure takes all steps away
    Lowers = 7,
    BareToo = 8
};
// Whether charms can protect equipment from failures of this group's stones. If not, the windows offer none.
constexpr bool AllowsCharms(int group) {
    return group != Bare && group != BareToo && group != Resets && group != Lowers;
}
} // namespace EnchantGroup
// Whether charms protect equipment that is enhanced with this stone; group: its EnchantGroup. A FeastStone is of the
// usual group, by which windows offer charms, so they refuse them with a message once the player wants one.
constexpr bool CharmsServe(int stone, int group) {
    return stone != KnownItem::FeastStone && EnchantGroup::AllowsCharms(group);
}

// Groups of stones that draw the options of equipment anew: also iSpecialIndex. With "Keeping" stones, the player can
// lock some of the options, which then stay as they are.
namespace OptionStone {
enum : int32_t {
    Plain = 1,
    Keeping = 2,
    HighPlain = 3, // this one and the next are for equipment of high ranks
    HighKeeping = 4,
    HeroPlain = 5, // this one and the next are only for heroic equipment
    HeroKeeping = 6,
    ForAny = 7
};
constexpr int FirstHighRank = static_cast<int>(enum_ItemRank_Harvolen::Hero);
constexpr bool Serves(int group, int rank) {
    if (group == Plain || group == Keeping) return rank < FirstHighRank;
    if (group == HighPlain || group == HighKeeping) return rank >= FirstHighRank;
    if (group == HeroPlain || group == HeroKeeping) return rank == FirstHighRank;
    return true;
}
constexpr bool Keeps(int group) { // whether the player can lock options
    return group == Keeping || group == HighKeeping || group == HeroKeeping;
}
} // namespace OptionStone

// The buffs of a subscription, by their number in the table. Both take found items apart automatically, and WithStorage
// also opens the storage from anywhere.
enum class SubscriptionBuff : int32_t { WithStorage = 331, Plain = 332 };

constexpr bool IsSuccessionStone(int item) { // whether the item moves emblems from one piece of equipment to another
    return item >= KnownItem::FirstSuccessionStone && item <= KnownItem::LastSuccessionStone;
}

// Kinds of rewards in the tables of the monster book and of rankings.
namespace TableReward {
enum : int32_t { Gold = 1, Coins = 2, Item = 3, Stat = 4, Silver = 5 };
} // namespace TableReward
