// An item of a deal: something to buy or sell at an NPC's store, or to put into or take out of the storage. Nothing
// moves before the player confirms the whole deal.
#pragma once

#include "engine/Containers.h"

#include <cstdint>

struct DealItem {
    uint64_t Unique = 0; // the player's own item; 0 for goods of a store
    int Index = 0;       // the item's row in the item table
    int Goods = 0;       // the row in the shop table for goods of a store; 0 for the player's own item
    int ObjArray = 0;    // its place in the deal
    int Cnt = 0;
    bool BoundType = false;       // whether the item is bound to the player, which its picture shows
    bool bInven_Occupied = false; // it comes into the bag, where it may need places; false for what leaves it

    static constexpr int Most = 20; // items in a deal
};

int WeightOf(const List<DealItem>& deals);  // what they weigh in the bag
int PlacesFor(const List<DealItem>& deals); // how many places of the bag they will take beside what it holds
// The price of the goods among them, and what a store pays for the player's own items.
int64_t CostOf(const List<DealItem>& deals);
