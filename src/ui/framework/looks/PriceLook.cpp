/*
 * Turns amounts into texts and writes them on labels, coloured by whether the need is met. A label
 * is filled in one of two ways. Either it follows the player's goods: a lambda is handed to
 * ShowFollowing or ShowFollowingNeed together with the Refresh that concerns it, and reads the
 * amounts anew whenever it runs. Or it is written once, after StopFollowing has ended what an
 * earlier call began. WriteNeed sets text and colour for both ways of showing a need, and the
 * functions that return a string touch no label.
 */
#include "ui/framework/looks/PriceLook.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/UIManager.h"

static bool CanPay(int64_t price, enum_CostType currency) {
    return UIManager::instance->GetValueOfPriceType(currency) >= price;
}
static Refresh NewsOf(enum_CostType currency) {
    // Money with an item index changes with the bag, other money with the counters. A label
    // registered for the wrong one would keep an old amount.
    const bool liesInBag = UIManager::instance->GetPriceTypeItemindex(currency) != 0; // such as merits
    return liesInBag ? Refresh::Items : Refresh::Coins;
}
static bool WriteNeed(const Ref<Text>& label, const std::string& text, bool hasEnough) {
    // The answer doesn't depend on the label, so a window without one can still ask whether there
    // is enough.
    if (!label) return hasEnough;
    label->SetText(text);
    TextColours::PaintNeed(label, hasEnough);
    return hasEnough;
}

std::string PriceLook::CostText(int64_t price, enum_CostType currency) {
    return MoneyText(price, currency);
}
std::string PriceLook::HeldText(int64_t held, enum_CostType currency) {
    return MoneyText(held, currency);
}
void PriceLook::ShowHeld(const Ref<Text>& label, enum_CostType currency) {
    // The lambda keeps the currency and not the amount, so that each run reads what the player has
    // then.
    ShowFollowing(label, NewsOf(currency),
                  [currency] { return HeldText(UIManager::instance->GetValueOfPriceType(currency), currency); });
}
std::string PriceLook::PieceText(const NumberValue& price) {
    return FormatNumber(price, DEFINE::NumberFormat);
}
std::string PriceLook::PieceTextInRow(double price) {
    // 0.5 becomes "0.500" here, while 1 and above are written as PieceText does.
    return price < 1 ? FormatNumber(price, "N3") : PieceText(price);
}

bool PriceLook::ShowPrice(const Ref<Text>& label, const std::string& price, bool canPay) {
    // A label may still follow an earlier price, which would later overwrite this text.
    StopFollowing(label);
    return WriteNeed(label, price, canPay);
}
bool PriceLook::ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency, bool canPay) {
    return ShowPrice(label, CostText(price, currency), canPay);
}
bool PriceLook::ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency) {
    // The lambda outlives this call, so it captures copies. It checks the price again at each run,
    // which keeps the colour in step with the player's money.
    return ShowFollowingNeed(label, NewsOf(currency), [label, price, currency] {
        return WriteNeed(label, CostText(price, currency), CanPay(price, currency));
    });
}

std::string PriceLook::HeldOfNeeded(int64_t held, int64_t needed, const std::string& pattern) {
    // {0} takes what is held and {1} what is needed, whatever their order in the pattern: 3 and 5
    // give "3 / 5" by the default one.
    return FormatText(pattern, PiecesInText(held), PiecesInText(needed));
}
std::string PriceLook::HeldOfNeeded(int64_t held, int64_t needed, enum_CostType currency) {
    return OutOfText(HeldText(held, currency), CostText(needed, currency));
}
bool PriceLook::ShowPointsNeeded(const Ref<Text>& label, int64_t needed, int64_t held) {
    // The parameters here are needed, then held, but HeldOfNeeded takes them the other way round.
    // Both are int64_t, so the compiler wouldn't notice a swap.
    return ShowPrice(label, HeldOfNeeded(held, needed), held >= needed);
}
// Every "3 / 5" of an item is written here, on labels and within texts.
static std::pair<std::string, bool> ItemsHeldOfNeeded(int64_t needed, int item, std::optional<int64_t> counted,
                                                      const std::string& pattern) {
    // This tests whether a count was given, not its value: a given 0 stays 0 and doesn't fall back
    // to the bag.
    const int64_t held = counted ? *counted : Game().CountToSpend(item);
    return {PriceLook::HeldOfNeeded(held, needed, pattern), held >= needed};
}
bool PriceLook::ShowItemsNeeded(const Ref<Text>& label, int64_t needed, int item, std::optional<int64_t> counted,
                                const std::string& pattern) {
    // Copies everything, `counted` too. A given count therefore stays fixed at each run, and
    // without one the bag is counted again.
    return ShowFollowingNeed(label, Refresh::Items, [=] {
        const auto [text, hasEnough] = ItemsHeldOfNeeded(needed, item, counted, pattern);
        return WriteNeed(label, text, hasEnough);
    });
}
std::string PriceLook::ItemsNeededText(int64_t needed, int item, std::optional<int64_t> counted,
                                       const std::string& pattern) {
    const auto [text, hasEnough] = ItemsHeldOfNeeded(needed, item, counted, pattern);
    return PriceText(text, hasEnough);
}
std::string PriceLook::PaidDiamondsHeld() {
    return ReplaceAll(Words("UI.BASIC.ONLY_PAID"), "<PAID>", HeldText(Game().rubies, enum_CostType::Gold));
}
std::string PriceLook::BothDiamonds(enum_CostType currency) {
    const GameMain& game = Game();
    // Silver is the free kind and Gold the bought one, so each branch names the other: with 500
    // rubies, asking for Silver shows 500 as Gold.
    if (currency == enum_CostType::Silver && game.rubies != 0)
        return ReplaceAll(Words("UI.BASIC.BESIDE_PAID"), "<PAID>", HeldText(game.rubies, enum_CostType::Gold));
    if (currency == enum_CostType::Gold && game.freeDia != 0)
        return ReplaceAll(Words("UI.BASIC.BESIDE_FREE"), "<FREE>", HeldText(game.freeDia, enum_CostType::Silver));
    return "";
}
std::string PriceLook::PriceText(int64_t price, enum_CostType currency) {
    // A text can't follow the money: its colour holds for the moment at which it is made.
    return PriceText(CostText(price, currency), CanPay(price, currency));
}
std::string PriceLook::PriceText(const std::string& price, bool canPay) {
    return TextColours::NeedText(price, canPay);
}
void PriceLook::ShowUsualPrice(const Ref<Text>& label, int64_t price, enum_CostType currency) {
    ShowPart(label, price != 0);
    if (label && price != 0) label->SetText("<s>" + CostText(price, currency) + "</s>");
}
void PriceLook::ShowSale(const Ref<Text>& label, const Ref<Text>& usualLabel, int64_t price, int64_t usual,
                         enum_CostType currency, bool isReduced) {
    StopFollowing(label);
    // Red means reduced here, not too expensive, so the colour is set directly and the player's
    // money isn't looked at.
    label->SetColor(isReduced ? Color::Red : Color::White);
    label->SetText(CostText(price, currency));
    // 0 hides the second label when there is no reduction. Reduced from 1000 to 700, the label
    // shows 700 in red and the other 1000 crossed out.
    ShowUsualPrice(usualLabel, isReduced ? usual : 0, currency);
}
std::string PriceLook::ReductionText(int percent) {
    return "-" + std::to_string(percent);
}
