/*
 * Answers what the clan holds and puts it on labels, prices and the paying window. ShowHeldByClan,
 * ShowClanPrice and AskForClanMoney take the amount from HeldByClan, so they agree on it.
 */
#include "ui/framework/looks/ClanMoney.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

enum_CostType ClanCurrency(int goodsType) {
    return goodsType == 0 ? enum_CostType::Coin : enum_CostType::Gold;
}
int64_t HeldByClan(enum_CostType currency) {
    // Only Coin reads the coins; any other currency, Silver included, counts as the clan's
    // diamonds, and HeldByClanText chooses its words by the same test.
    return currency == enum_CostType::Coin ? Game().munpa_Coin : Game().munpa_Dia;
}
std::string HeldByClanText(enum_CostType currency) {
    return Words(currency == enum_CostType::Coin ? "UI.Confirm.CostInput.Bangpa.Money"
                                                 : "UI.Confirm.CostInput.Bangpa.Gold");
}
void ShowHeldByClan(const Ref<Text>& label, enum_CostType currency) {
    ShowFollowing(label, Refresh::ClanCoins,
                  [currency] { return PriceLook::HeldText(HeldByClan(currency), currency); });
}
bool ShowClanPrice(const Ref<Text>& label, int64_t price, enum_CostType currency) {
    // The result is passed in because ShowPrice without it compares with the player's own money.
    // The colour is that of the moment of the call.
    return PriceLook::ShowPrice(label, price, currency, HeldByClan(currency) >= price);
}
void AskForClanMoney(const std::string& what, int64_t price, enum_CostType currency, const std::string& question,
                     Delegate_ConfirmReceive_Cost answer) {
    UIManager::instance->ConfirmWin_Cost({.Label = what,
                                          .Cost = price,
                                          .HeldLabel = HeldByClanText(currency),
                                          .Held = HeldByClan(currency),
                                          .Currency = currency},
                                         std::move(answer), question);
}
