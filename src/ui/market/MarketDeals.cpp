#include "ui/market/MarketDeals.h"

#include "engine/TextTools.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"

void MarketDeals::Sell(const MarketDeal& sale, const std::function<void()>& sell, const Warning& warning) {
    constexpr double FarBelow = 0.5;
    const double worth = double{warning.UsualPrice} * sale.Count;
    if (!warning.Ask || static_cast<double>(sale.Price) >= worth * FarBelow) return sell();
    const std::string question = ReplaceAll(Words("UI.EXCHANGE.FAR_BELOW"), "<WORTH>",
                                            MoneyText(static_cast<int64_t>(worth), enum_CostType::TotalDia));
    warning.Ask(ReplaceAll(question, "<TOTAL>", PriceLook::CostText(sale.Price, enum_CostType::TotalDia)), sell);
}

void MarketDeals::Buy(const List<MarketDeal>& chosen, const Callback<void()>& buy) {
    int64_t price = 0;
    for (const MarketDeal& each : chosen) price += each.Price;
    Dialogs::Pay(price, enum_CostType::TotalDia, buy);
}
