// A kind of item, as the client's table has it (read in World_Content.cpp).
#pragma once

#include "engine/Containers.h"
#include "protocol/ClassMask.h"
#include "server/growth/JobKind.h"

enum class ItemDetailType : int32_t;

namespace Server {

// So many items of one kind, for example as a reward.
struct ItemCount {
    int Item = 0, Count = 0;
};

struct ItemKind {
    int Index = 0;
    std::string Name;
    bool IsWorn = false;               // equipment
    bool IsUsed = false;               // something that its owner can use, such as a potion
    int Place = 0, Kind = 0, Rank = 0; // ItemEquipPos_New, ItemDetailType, enum_ItemRank_Harvolen
    int Jobs = 0;                      // a bit for each class, see IsFor
    int Level = 0;                     // the least one that it takes
    int MostInStack = 1;               // 1 for what doesn't stack
    int ReuseMs = 0;                   // the pause until it can be used again, with all others of its ReuseGroup
    int ReuseGroup = 0;                // the items that wait together; 0: it waits alone
    int Weight = 0;
    // What this means depends on Kind: see the functions below, and for what can be used also UseOf in Using.cpp.
    int Special = 0;
    int Price = 0;                  // what a store pays for it
    int Seconds = 0;                // how long the item lasts; 0: for ever
    uint32_t Born = 0;              // up to three options that it always has, eight bits for each
    int Group = 0;                  // of a group only what was used last works (LastingItems.cpp); 0 none
    int MainPotionFrom = 0;         // the level from which it can lie in the slot for potions, beside the bar
    uint32_t Deals = 0;             // what may be done with it: bits of ItemDeal
    bool ComesApart = false;        // whether it can be taken apart
    std::map<int, List<int>> Stats; // by Item_Option: the value at each enhancement
    int Stat(int option, int step = 0) const;

    bool Allows(uint32_t deal) const { return (Deals & deal) != 0; } // deal: one of ItemDeal
    bool IsFor(int job) const { return HasClass(Jobs, job); }
    bool Is(ItemDetailType kind) const { return Kind == static_cast<int>(kind); }
    bool IsWeapon() const;
    // --- By Special; 0 for things of other kinds
    int Teaches() const;      // the skill that a book teaches
    int Buff() const;         // the buff that eating it brings
    int Stones() const;       // the EnchantGroup of a stone that enhances equipment, or takes steps away
    int OptionStones() const; // the OptionStone group of one that exchanges options
    int RingStones() const;   // the group of one that works rings, and enhances equipment without a rank
    int Contents() const;     // the number under which the tables list what is in a package, or what it draws
    int MoneyWorth() const;   // how much a voucher is exchanged for, in its own kind of money
};

} // namespace Server
