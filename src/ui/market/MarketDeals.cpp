/*
 * Adds up the chosen deals and opens one payment dialog for the sum.
 */
#include "ui/market/MarketDeals.h"

#include "protocol/enums/Hud.h"
#include "ui/framework/dialogs/Dialogs.h"

void MarketDeals::Buy(const List<MarketDeal>& chosen, const Callback<void()>& buy) {
    int64_t price = 0;
    // Price already covers all Count pieces, so it isn't multiplied.
    for (const MarketDeal& each : chosen) price += each.Price;
    Dialogs::Pay(price, enum_CostType::TotalDia, buy);
}
