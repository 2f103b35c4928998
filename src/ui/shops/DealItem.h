// Something that is about to change hands: in the store of an NPC or in the storage. Nothing moves before the player
// confirms the whole deal.
#pragma once

#include <cstdint>

struct DealItem {
    uint64_t Unique = 0; // the owned item; 0 for goods
    int Index = 0;       // the item's row in the item table; of goods their row in the shop
    int ObjArray = 0;    // its place in the deal
    int Cnt = 0;
    bool BoundType = false;       // to the player, as its picture tells
    bool bInven_Occupied = false; // needs a place of its own in the inventory

    static constexpr int Most = 20;       // in one deal
    static constexpr int MostSold = 400;  // stacks that a request to sell holds
    static constexpr int Weightless = 58; // a kind of item (iItem_DetailType) that doesn't count in the bag
};
