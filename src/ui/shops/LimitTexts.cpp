/*
 * Writes how much of a limit is used up, in the wording of each list that shows one. Scope and
 * period are looked up in two small tables, whose rows hold a separate key for each place with its
 * own wording, and the numbers all go through ShareBought so that they look alike. A scope or
 * period without a row is no error: its words are left out or replaced.
 */
#include "ui/shops/LimitTexts.h"

#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Shops.h"

// What all of them say of the numbers.
static std::string ShareBought(int bought, int most, OutOf form = OutOf::Wide) {
    // Wide puts spaces around the stroke, as in "2 / 3", and Tight leaves them out, as in "2/3".
    return OutOfText(bought, most, form);
}

namespace {
// What lists call a limit: by whose purchases it counts, and by when counting begins anew. To add a kind, add a row.
struct ScopeWords {
    int Scope;
    // Both are keys for Words: OfGoods serves the store and the cash shop, OfRecipe the making of
    // items.
    const char *OfGoods, *OfRecipe;
};
constexpr ScopeWords scopes[]{
    {BuyingLimit::PerAccount, "SYSTEM.BASIC.ID", "UI.MAKE.LIMIT.TYPE.ACCOUNT"},
    {BuyingLimit::PerServer, "SYSTEM.BASIC.SERVER", "UI.MAKE.LIMIT.TYPE.SERVER"},
    {BuyingLimit::PerCharacter, "SYSTEM.BASIC.CHARACTER", "UI.MAKE.LIMIT.TYPE.CHARACTER"},
};
struct PeriodWords {
    int Period;
    const char *InStore, *InCashShop;
};
constexpr PeriodWords periods[]{
    {BuyingLimit::Month, "UI.Achievement.Monthly", "SYSTEM.BASIC.MONTH"},
    {BuyingLimit::Week, "UI.Achievement.Week", "SYSTEM.BASIC.WEEK"},
    {BuyingLimit::Day, "UI.Achievement.Daily", "SYSTEM.BASIC.DAY"},
};
const ScopeWords* FindScope(int scope) { // null where there is no limit
    const auto* found = std::ranges::find(scopes, scope, &ScopeWords::Scope);
    return found == std::end(scopes) ? nullptr : found;
}
const PeriodWords* FindPeriod(int period) { // null for a limit that holds for ever
    const auto* found = std::ranges::find(periods, period, &PeriodWords::Period);
    return found == std::end(periods) ? nullptr : found;
}
} // namespace

std::string LimitTexts::InStore(const PurchaseLimit& limit) {
    std::string line;
    // Each part brings its own space behind it, so a missing scope or period leaves no gap.
    if (const ScopeWords* scope = FindScope(limit.Scope)) line += Words(scope->OfGoods) + " ";
    if (const PeriodWords* period = FindPeriod(limit.Period)) line += Words(period->InStore) + " ";
    line += Words("SYSTEM.BUY.LIMIT") + " : " + ShareBought(limit.Bought, limit.Most);
    // The line counts as fulfilled while something can still be bought: 2 of 3 passes, 3 of 3
    // turns red.
    return TextColours::NeedText(line, limit.Bought < limit.Most);
}
std::string LimitTexts::InCashShop(const PurchaseLimit& limit) {
    const ScopeWords* scope = FindScope(limit.Scope);
    const PeriodWords* period = FindPeriod(limit.Period);
    // Without a period the plain words for buying stand before the bracket. The space stays even
    // without a scope, so the line then begins with one.
    return (scope ? Words(scope->OfGoods) : "") + " " + Words(period ? period->InCashShop : "UI.STORE.Buy") + "(" +
           ShareBought(limit.Bought, limit.Most, OutOf::Tight) + ")";
}

std::string LimitTexts::InOlderStore(int bought, int most) {
    return ShareBought(bought, most, OutOf::Tight);
}
std::string LimitTexts::InExchange(int exchanged, int most) {
    return "[" + ShareBought(exchanged, most) + "]";
}
std::string LimitTexts::OfRecipe(int scope, int made, int most) {
    const ScopeWords* words = FindScope(scope);
    return (words ? Words(words->OfRecipe) : "") + " ( " + ShareBought(made, most) + " ) ";
}
