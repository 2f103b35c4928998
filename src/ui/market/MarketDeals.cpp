#include "ui/market/MarketDeals.h"

#include "engine/TextTools.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/market/MarketAnswers.h"
#include "ui/market/MarketRules.h"

namespace {
struct UsualPrices {
    Dictionary<int, float> OfOne; // by item; 0 if nobody has ever sold one
};
const int dealsHearPrices = MarketAnswers::PriceTold.Add([](const SP_TRADE_PRICE_INFO& told) {
    OwnState<UsualPrices>().OfOne.Set(told._i32ItemIndex,
                                      MarketRules::FirstPrice(told._fAverageMonth, told._fLastPrice, told._fLowPrice));
});
} // namespace

void MarketDeals::Sell(const MarketDeal& sale, const Question& ask, const std::function<void()>& sell) {
    constexpr double FarBelow = 0.5;
    const double worth = double{OwnState<UsualPrices>().OfOne.Get(sale.Item)} * sale.Count;
    if (static_cast<double>(sale.Price) >= worth * FarBelow) return sell();
    const std::string question =
        ReplaceAll(Words("UI.EXCHANGE.FAR_BELOW"), "<WORTH>", Amount(static_cast<int64_t>(worth)));
    ask(ReplaceAll(question, "<TOTAL>", PriceLook::CostText(sale.Price)), sell);
}

void MarketDeals::Buy(const List<MarketDeal>& chosen, const Callback<void()>& buy) {
    int64_t price = 0;
    for (const MarketDeal& each : chosen) price += each.Price;
    Dialogs::Pay(price, enum_CostType::TotalDia, buy);
}
