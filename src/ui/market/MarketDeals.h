// What the player buys on the markets. Both windows come by here once he has decided.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"

struct MarketDeal {
    int Item = 0, Count = 1;
    int64_t Price = 0; // for all of them together, in diamonds
};

namespace MarketDeals {
// chosen: all that he buys with one press
void Buy(const List<MarketDeal>& chosen, const Callback<void()>& buy);
} // namespace MarketDeals
