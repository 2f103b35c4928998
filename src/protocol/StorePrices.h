// The prices of an NPC's store: what it takes for its goods, and what it pays for things of the player. The client
// shows them, and the server goes by them.
#pragma once

#include <algorithm>
#include <cstdint>

// Pieces of the same goods that the player buys. GetNpcShop_PriceWithTax in tables/quests/TextData_NPCShopInfo.cpp
// fills it in for the client, and BillFor in server/shops/Stores.cpp for the server; everything else asks these two.
struct BoughtThings {
    int64_t PriceOfOne = 0; // as Harvolen_NPCShopInfo has it
    int Count = 1;
    int TaxPercent = 0;     // of the region
    bool CostCoins = false; // only these are taxed
};
// What the store takes for all of them. The tax is rounded down for each single piece. Whatever changes the price, such
// as a discount for many, belongs here.
constexpr int64_t TaxedPrice(const BoughtThings& things) {
    const int64_t price = things.PriceOfOne;
    const int64_t tax = things.CostCoins ? price * std::max(things.TaxPercent, 0) / 100 : 0;
    return (price + tax) * things.Count;
}

// What the store pays for pieces of one thing that the player sells. priceOfOne: as Harvolen_ItemInfo has it. Whatever
// changes that belongs here. ItemRules::SoldFor asks it for the client, and Sell in server/shops/Stores.cpp for the
// server; everything else asks these two.
constexpr int64_t PaidFor(int priceOfOne, int count) {
    return int64_t{priceOfOne} * count;
}
