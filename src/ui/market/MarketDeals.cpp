#include "ui/market/MarketDeals.h"

#include "engine/TextTools.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Shops.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/market/MarketAnswers.h"
#include "ui/market/MarketRules.h"

namespace {
struct UsualPrices {
    std::map<std::pair<ZoneTab, int>, float> OfOne; // by market and item; 0 if nobody has ever sold one
    std::map<int, ZoneTab> Asked;                   // by item: where the server was asked for its price last
};
const int dealsHearPrices = MarketAnswers::PriceTold.Add([](const SP_TRADE_PRICE_INFO& told) {
    auto& usual = OwnState<UsualPrices>();
    usual.OfOne[{usual.Asked[told._i32ItemIndex], told._i32ItemIndex}] =
        MarketRules::FirstPrice(told._fAverageMonth, told._fLastPrice, told._fLowPrice);
});
} // namespace

void MarketDeals::NotePriceQuestion(ZoneTab market, int item) {
    OwnState<UsualPrices>().Asked[item] = market;
}
void MarketDeals::Sell(ZoneTab market, const MarketDeal& sale, const Question& ask, const std::function<void()>& sell) {
    constexpr double FarBelow = 0.5;
    const double worth = double{OwnState<UsualPrices>().OfOne[{market, sale.Item}]} * sale.Count;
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
