// What the player may do with a thing of his: sell, store, trade or delete it, or take it apart. The client offers only
// that in all windows, and the server refuses the rest. Some things stay with him whatever he wants, see WhatKeeps;
// both look for that first, since they tell him so.
#pragma once

#include "protocol/Stated.h"
#include "protocol/enums/ItemKinds.h"

// Why a thing stays with its owner: then he can't sell, store, give or delete it, take it apart or use it up. The
// client asks ItemLiveData_New::WhyKept, which has the words for it, and the server Hero::WhatKeeps; or both ask
// IsSpare.
enum class KeptBy { Nothing, Lock, Wearing };
struct KeptThing {
    Stated<bool> IsLocked;
    Stated<bool> IsWorn; // in any of his sets of equipment
};
constexpr KeptBy WhatKeeps(const KeptThing& thing) {
    if (thing.IsLocked) return KeptBy::Lock;
    return thing.IsWorn ? KeptBy::Wearing : KeptBy::Nothing;
}

// Whether a thing can pay for something, be handed in or be used up as a material, wherever that is; what may be worn
// has to be spare as well. All windows ask ItemLiveData_New::MayBeSpent, and the server FreeStacks in
// server/items/Bag.cpp.
constexpr bool MayBeSpent(bool isLocked) {
    return !isLocked;
}

// What the rest depends on. AsDealt fills it in: ItemLiveData_New has it for the client, OwnedItem for the server.
struct DealtThing {
    uint32_t Deals = 0;      // what may be done with things of its kind: bits of ItemDeal
    bool ComesApart = false; // whether they can be taken apart: KindComesApart
    bool IsBound = false;    // its owner can't pass it on
};
// deal: one of ItemDeal
constexpr bool MayDeal(const DealtThing& thing, uint32_t deal) {
    const bool staysWithOwner = deal == ItemDeal::Store || deal == ItemDeal::Delete;
    return (thing.Deals & deal) != 0 && (staysWithOwner || !thing.IsBound);
}
constexpr bool MayTakeApart(const DealtThing& thing) {
    return thing.ComesApart && !thing.IsBound;
}

// isMarked: the column "scraps" of Harvolen_ItemInfo
constexpr bool KindComesApart(bool isMarked, bool isEquipment, ItemDetailType kind, enum_ItemRank_Harvolen rank) {
    const bool isSpared = isEquipment ? rank == enum_ItemRank_Harvolen::Cash : kind == ItemDetailType::RelicMaterial;
    return isMarked && !isSpared;
}
