#include "ui/framework/looks/PriceLook.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/UIManager.h"

std::string PriceLook::SumText(int64_t sum, enum_CostType) {
    return Amount(sum);
}

bool PriceLook::ShowPrice(const Ref<Text>& label, const std::string& price, bool canPay) {
    if (!label) return canPay;
    label->SetText(price);
    TextColours::SetTextColor(canPay ? enum_TextColor::White : enum_TextColor::Red, label);
    return canPay;
}
bool PriceLook::ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency) {
    return ShowPrice(label, price, currency, UIManager::instance->GetValueOfPriceType(currency));
}
bool PriceLook::ShowPrice(const Ref<Text>& label, int64_t price, enum_CostType currency, int64_t held) {
    return ShowPrice(label, SumText(price, currency), held >= price);
}
static std::string Held(int64_t needed, int64_t held) {
    return Amount(held) + " / " + Amount(needed);
}
bool PriceLook::ShowMaterial(const Ref<Text>& label, int64_t needed, int64_t held) {
    return ShowPrice(label, Held(needed, held), held >= needed);
}
std::string PriceLook::MaterialText(int64_t needed, int64_t held) {
    return PriceText(Held(needed, held), held >= needed);
}
std::string PriceLook::PaidDiamondsHeld() {
    const std::string paid = Words("UI.BASIC.CURGOLD") + " " + Amount(Game().rubies);
    return Game().freeDia == 0 ? paid
                               : paid + ReplaceAll(Words("UI.BASIC.BESIDE_FREE"), "<FREE>", Amount(Game().freeDia));
}
std::string PriceLook::BothDiamonds(enum_CostType currency) {
    const GameMain& game = Game();
    if (currency == enum_CostType::Silver && game.rubies != 0)
        return ReplaceAll(Words("UI.BASIC.BESIDE_PAID"), "<PAID>", Amount(game.rubies));
    if (currency == enum_CostType::Gold && game.freeDia != 0)
        return Trim(ReplaceAll(Words("UI.BASIC.BESIDE_FREE"), "<FREE>", Amount(game.freeDia)));
    return "";
}
std::string PriceLook::PriceText(int64_t price, enum_CostType currency) {
    return PriceText(SumText(price, currency), UIManager::instance->GetValueOfPriceType(currency) >= price);
}
std::string PriceLook::PriceText(const std::string& price, bool canPay) {
    return canPay ? price : TextColours::RichTextColor(enum_TextColor::Red, price);
}
void PriceLook::ShowUsualPrice(const Ref<Text>& label, int64_t price, enum_CostType currency) {
    ShowPart(label, price != 0);
    if (label && price != 0) label->SetText("<s>" + SumText(price, currency) + "</s>");
}
