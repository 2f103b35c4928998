/*
 * Words how a clan's money is divided. ForEach works out one member's share and lets Sum write it;
 * an empty text means that there is nothing to tell, and callers can rely on that.
 */
#include "ui/castles/taxes/ShareTexts.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanPayments.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/UIManager.h"

int ShareTexts::Members() {
    return Game().dicMunpaMemberData.Count();
}
// Amounts of 0 or less are left out, and the separator only comes before a second amount, so 0
// diamonds and 500 coins give the coins alone.
std::string ShareTexts::Sum(int64_t coins, int64_t diamonds) {
    std::string sum;
    for (const auto& [amount, currency] :
         {std::pair(diamonds, enum_CostType::TotalDia), std::pair(coins, enum_CostType::Coin)})
        if (amount > 0)
            sum += (sum.empty() ? "" : BetweenFacts) +
                   MoneyText(UIManager::instance->GetName_Goods(currency), MoneyText(amount, currency));
    return sum;
}
// Also empty if both shares come to 0.
std::string ShareTexts::ForEach(int64_t coins, int64_t diamonds) {
    const int members = Members();
    const ClanShare share = ClanShare::Equal(members);
    const std::string each = members > 0 ? Sum(share.Of(coins), share.Of(diamonds)) : "";
    return each.empty() ? "" : ReplaceAll(Words("UI.MUNPA_DISTRIBUTION.EACH"), "<SUM>", each);
}
std::string ShareTexts::AboutRest(int members) {
    return members > 0 ? ReplaceAll(Words("UI.MUNPA_DISTRIBUTION.REST"), "<COUNT>", PeopleText(members)) : "";
}
