#include "ui/framework/looks/PriceLook.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/UIManager.h"

namespace {
struct ShownPrice {
    Ref<Text> Label;
    std::string Reads;
    int64_t Price = 0;
    enum_CostType Currency{};
    bool CanPay = false;
};
List<ShownPrice> shownPrices; // the prices on the screen that the player pays himself
struct ShownNeed {
    Ref<Text> Label;
    std::string Reads;
    int64_t Needed = 0;
    int Item = 0;
};
List<ShownNeed> shownNeeds; // how many he needs of things in his bag
} // namespace

static bool IsHeld(int64_t price, enum_CostType currency) {
    return UIManager::instance->GetValueOfPriceType(currency) >= price;
}
static void PaintPrice(const Ref<Text>& label, bool canPay) {
    TextColours::PaintNeed(label, canPay);
}

std::string PriceLook::CostText(int64_t price) {
    return Amount(price);
}
std::string PriceLook::HeldText(int64_t held) {
    return Amount(held);
}
void PriceLook::ShowHeld(const Ref<Text>& label, enum_CostType currency) {
    ShowFollowing(label, Refresh::Coins,
                  [currency] { return HeldText(UIManager::instance->GetValueOfPriceType(currency)); });
}
std::string PriceLook::PieceText(const NumberValue& price) {
    return FormatNumber(price, DEFINE::NumberFormat);
}
std::string PriceLook::PieceTextInRow(const NumberValue& price, bool isBelowOne) {
    return isBelowOne ? FormatNumber(price, "N3") : PieceText(price);
}

bool PriceLook::ShowPrice(const Ref<Text>& label, const std::string& price, bool canPay) {
    if (!label) return canPay;
    label->SetText(price);
    PaintPrice(label, canPay);
    return canPay;
}
bool PriceLook::ShowPrice(const Ref<Text>& label, int64_t price, bool canPay) {
    return ShowPrice(label, CostText(price), canPay);
}
bool PriceLook::ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency) {
    const std::string reads = CostText(price);
    const bool canPay = IsHeld(price, currency);
    shownPrices.RemoveAll([&](const ShownPrice& one) { return !one.Label || one.Label == label; });
    if (label) shownPrices.Add({label, reads, price, currency, canPay});
    return ShowPrice(label, reads, canPay);
}
List<Ref<Text>> PriceLook::TakeChanged() {
    List<Ref<Text>> changed;
    for (ShownPrice& one : shownPrices) {
        if (!one.Label || one.Label->GetText() != one.Reads || IsHeld(one.Price, one.Currency) == one.CanPay) continue;
        one.CanPay = !one.CanPay;
        PaintPrice(one.Label, one.CanPay);
        changed.Add(one.Label);
    }
    return changed;
}
static std::string Held(int64_t needed, int64_t held) {
    return Amount(held) + " / " + Amount(needed);
}
bool PriceLook::ShowMaterial(const Ref<Text>& label, int64_t needed, int64_t held) {
    return ShowPrice(label, Held(needed, held), held >= needed);
}
bool PriceLook::ShowItemsNeeded(const Ref<Text>& label, int64_t needed, int item) {
    const int64_t held = Game().CountToSpend(item);
    shownNeeds.RemoveAll([&](const ShownNeed& one) { return !one.Label || one.Label == label; });
    if (label) shownNeeds.Add({label, Held(needed, held), needed, item});
    return ShowMaterial(label, needed, held);
}
static const bool itemsNeededFollowBag = News::Hears(Refresh::Items, [] {
    for (ShownNeed& one : shownNeeds) {
        if (!one.Label || one.Label->GetText() != one.Reads) continue;
        const int64_t held = Game().CountToSpend(one.Item);
        one.Reads = Held(one.Needed, held);
        PriceLook::ShowMaterial(one.Label, one.Needed, held);
    }
});
std::string PriceLook::MaterialText(int64_t needed, int64_t held) {
    return PriceText(Held(needed, held), held >= needed);
}
std::string PriceLook::PaidDiamondsHeld() {
    return ReplaceAll(Words("UI.BASIC.ONLY_PAID"), "<PAID>", HeldText(Game().rubies));
}
std::string PriceLook::BothDiamonds(enum_CostType currency) {
    const GameMain& game = Game();
    if (currency == enum_CostType::Silver && game.rubies != 0)
        return ReplaceAll(Words("UI.BASIC.BESIDE_PAID"), "<PAID>", HeldText(game.rubies));
    if (currency == enum_CostType::Gold && game.freeDia != 0)
        return ReplaceAll(Words("UI.BASIC.BESIDE_FREE"), "<FREE>", HeldText(game.freeDia));
    return "";
}
std::string PriceLook::PriceText(int64_t price, enum_CostType currency) {
    return PriceText(price, IsHeld(price, currency));
}
std::string PriceLook::PriceText(int64_t price, bool canPay) {
    return PriceText(CostText(price), canPay);
}
std::string PriceLook::PriceText(const std::string& price, bool canPay) {
    return TextColours::NeedText(price, canPay);
}
void PriceLook::ShowUsualPrice(const Ref<Text>& label, int64_t price) {
    ShowPart(label, price != 0);
    if (label && price != 0) label->SetText("<s>" + CostText(price) + "</s>");
}
void PriceLook::ShowSale(const Ref<Text>& label, const Ref<Text>& usualLabel, int64_t price, int64_t usual,
                         bool isReduced) {
    label->SetColor(isReduced ? Color::Red : Color::White);
    label->SetText(CostText(price));
    ShowUsualPrice(usualLabel, isReduced ? usual : 0);
}
std::string PriceLook::ReductionText(int percent) {
    return "-" + std::to_string(percent);
}
