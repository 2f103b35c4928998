// The prices of an NPC's store: what it takes for its goods, and what it pays for things of the player. The client
// shows them, and the server goes by them.
#pragma once

#include "protocol/ItemQuality.h"

#include <algorithm>
#include <cstdint>

// Pieces of the same goods that the player buys. GetNpcShop_PriceWithTax in tables/quests/TextData_NPCShopInfo.cpp
// fills it in for the client, and BillFor in server/shops/Stores.cpp for the server; everything else asks these two.
struct BoughtThings {
    int64_t PriceOfOne = 0; // as Harvolen_NPCShopInfo has it
    int Count = 1;
    int TaxPercent = 0;     // of the region
    bool CostCoins = false; // only these are taxed
    int Bought = 0;         // how many he has bought before, in the period of their limit; 0 without one
    uint32_t Clock = 0;     // the server's
};
// What the store takes for all of them. The tax is rounded down for each single piece. Whatever changes the price, such
// as a discount for many or a higher price for each further one, belongs here.
constexpr int64_t TaxedPrice(const BoughtThings& things) {
    const int64_t price = things.PriceOfOne;
    const int64_t tax = things.CostCoins ? price * std::max(things.TaxPercent, 0) / 100 : 0;
    return (price + tax) * things.Count;
}

// Pieces of one thing that the player sells. ItemRules::SoldFor fills it in for the client, and Sell in
// server/shops/Stores.cpp for the server.
struct SoldThings {
    int PriceOfOne = 0; // as Harvolen_ItemInfo has it
    int Count = 1;
    WorkedItem Work;    // its enhancement, its quality, and whether it is damaged
    uint32_t Clock = 0; // the server's
};
// What the store pays for all of them. Whatever changes that, such as more for enhanced equipment, belongs here.
constexpr int64_t PaidFor(const SoldThings& things) {
    return int64_t{things.PriceOfOne} * things.Count;
}
