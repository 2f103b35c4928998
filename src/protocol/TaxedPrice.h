// The price of goods in the store of an NPC. The client shows it, and the server charges it.
#pragma once

#include <algorithm>
#include <cstdint>

// One piece with the tax of the region, in percent. It is rounded down for each single piece, and only what costs coins
// is taxed.
constexpr int64_t TaxedPrice(int64_t price, int percent, bool costsCoins) {
    return costsCoins ? price + price * std::max(percent, 0) / 100 : price;
}
