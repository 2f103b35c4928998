// The prices of an NPC's store: what it takes for its goods, and what it pays for things of the player. The client
// shows them, and the server goes by them.
#pragma once

#include <algorithm>
#include <cstdint>

// One piece with the tax of the region, in percent. It is rounded down for each single piece, and only what costs coins
// is taxed.
constexpr int64_t TaxedPrice(int64_t price, int percent, bool costsCoins) {
    return costsCoins ? price + price * std::max(percent, 0) / 100 : price;
}

// Pieces of one thing that the player sells. ItemRules::SoldFor fills it in for the client, and Sell in
// server/shops/Stores.cpp for the server. If the price shall depend on more, such as the thing's enhancement, that
// becomes a field here.
struct SoldThings {
    int PriceOfOne = 0; // as Harvolen_ItemInfo has it
    int Count = 1;
};
constexpr int64_t PaidFor(const SoldThings& things) {
    return int64_t{things.PriceOfOne} * things.Count;
}
