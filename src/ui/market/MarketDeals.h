// What the player buys and sells on the markets. Both windows come by here once he has decided, so a rule for whatever
// is dealt there, such as one more question, belongs here.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"

enum class ZoneTab : int32_t;

struct MarketDeal {
    int Item = 0, Count = 1;
    int64_t Price = 0; // for all of them together, in diamonds
};

namespace MarketDeals {
// How a window asks the player once more. `yes` goes on.
using Question = std::function<void(const std::string& question, const std::function<void()>& yes)>;

// Asks once more before he gives something away far below its usual price, as the server has told it last. So a window
// asks the server for that price (MarketAction::PriceForSale) when the player begins to choose his own.
void Sell(ZoneTab market, const MarketDeal& sale, const Question& ask, const std::function<void()>& sell);
void NotePriceQuestion(ZoneTab market, int item); // for MarketRequest: the answer doesn't say where the price holds
// chosen: all that he buys with one press
void Buy(const List<MarketDeal>& chosen, const Callback<void()>& buy);
} // namespace MarketDeals
