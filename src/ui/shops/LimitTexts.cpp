#include "ui/shops/LimitTexts.h"

#include "engine/Numbers.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Shops.h"

// What all of them say of the numbers.
static std::string ShareBought(int bought, int most, const char* between) {
    return ToText(bought) + between + ToText(most);
}

static std::string NameOfPeriod(int period) {
    switch (period) {
    case BuyingLimit::Month: return Words("UI.Achievement.Monthly");
    case BuyingLimit::Week: return Words("UI.Achievement.Week");
    case BuyingLimit::Day: return Words("UI.Achievement.Daily");
    default: return "";
    }
}
std::string LimitTexts::InStore(const PurchaseLimit& limit) {
    std::string line;
    for (const std::string& word :
         {GameNames::LimitScope(limit.Scope), NameOfPeriod(limit.Period), Words("SYSTEM.BUY.LIMIT")})
        if (!word.empty()) line += word + " ";
    line += ": " + ShareBought(limit.Bought, limit.Most, " / ");
    return TextColours::NeedText(line, limit.Bought < limit.Most);
}

static std::string BuyingWithin(int period) {
    switch (period) {
    case BuyingLimit::Month: return Words("SYSTEM.BASIC.MONTH");
    case BuyingLimit::Week: return Words("SYSTEM.BASIC.WEEK");
    case BuyingLimit::Day: return Words("SYSTEM.BASIC.DAY");
    default: return Words("UI.STORE.Buy");
    }
}
std::string LimitTexts::InCashShop(const PurchaseLimit& limit) {
    return GameNames::LimitScope(limit.Scope) + " " + BuyingWithin(limit.Period) + "(" +
           ShareBought(limit.Bought, limit.Most, "/") + ")";
}

std::string LimitTexts::InOlderStore(int bought, int most) {
    return ShareBought(bought, most, "/");
}
std::string LimitTexts::InExchange(int exchanged, int most) {
    return "[" + ShareBought(exchanged, most, " / ") + "]";
}
std::string LimitTexts::OfRecipe(const std::string& scope, int made, int most) {
    return scope + " ( " + ShareBought(made, most, " / ") + " ) ";
}
