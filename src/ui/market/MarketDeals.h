// What the player buys and sells on the markets. Both windows come by here once he has decided, so a rule for whatever
// is dealt there, such as one more question, belongs here.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"

struct MarketDeal {
    int Item = 0, Count = 1;
    int64_t Price = 0; // for all of them together, in diamonds
};

namespace MarketDeals {
// How the newer window warns the player who gives something away far below its usual price.
struct Warning {
    float UsualPrice = 0; // of one piece; 0: not known
    std::function<void(const std::string& question, const std::function<void()>& yes)> Ask; // `yes` goes on
};

void Sell(const MarketDeal& sale, const std::function<void()>& sell, const Warning& warning = {});
// chosen: all that he buys with one press
void Buy(const List<MarketDeal>& chosen, const Callback<void()>& buy);
} // namespace MarketDeals
