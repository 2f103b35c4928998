/*
 * Shows the taxes and income of a castle and starts the payout of that income. Opening the window
 * makes the panel ask the server and blank its labels. TakeIncome passes the answer on to be
 * noted, and the refresh for taxes then writes the noted amounts into the labels. The payout
 * buttons hand the same amounts to the confirmation window.
 */
#include "ui/castles/taxes/UICon_Tax.h"

#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "ui/castles/taxes/UICon_Confirm_CastleCost.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"

using For = UICon_Confirm_CastleCost_CostType;

COMPONENT(TaxCon, Component,
          FIELDS(_Text_TraningTax, _Text_TradingTax, _Text_LocalTax, _Text_BangPaBuffTax, _Text_UsableGold,
                 _Text_UsableMoney, _Text_DefenceRewardGold, _Text_DefenceRewardMoney, _Button_Master, _Button_Guild,
                 _Button_GuildMembers),
          ACTIONS())
COMPONENT(UICon_Tax, UICon, FIELDS(UICon_Confirm_Castle, _TaxCon),
          ACTIONS(OnClickMaster, OnClickGuild, OnClickGuildMember, Close))
OPTIONAL(UICon_Tax, _TaxCon) // without its panel the window closes at once

static bool refreshes = WindowKinds::RefreshesWith<UICon_Tax>(Refresh::Tax, enum_UICon::UICon_Tax,
                                                              [](UICon_Tax& window) { window.TaxUpdate(); });
// Registered while the program starts. After an order that changes the taxes or pays income out,
// an open window asks again, because its noted amounts are then out of date. Other castle orders
// are ignored.
static const int taxesFollowOrders = CastleOrders::Done.Add([](int action, int) {
    using namespace CastleAction;
    if (action != SetTaxes && action != PayToOne && action != PayToMembers) return;
    if (const auto taxes = Visible<UICon_Tax>(enum_UICon::UICon_Tax)) taxes->TaxConRequest();
});

void UICon_Tax::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_Tax)) return;
    UICon::Open();
    // A confirmation left from the last visit would still hold the amounts of that time.
    UICon_Confirm_Castle->Close();
    // The other methods use _TaxCon without a check, so a window that lacks it must not stay open.
    if (!_TaxCon) return Close();
    _TaxCon->Open();
}
void UICon_Tax::TaxConRequest() {
    _TaxCon->Open();
}
void UICon_Tax::TakeIncome(const SP_Castle_Tax_UI& answer) {
    if (const auto taxes = Visible<UICon_Tax>(enum_UICon::UICon_Tax)) taxes->Castle_TaxUI_Update(answer);
}
void UICon_Tax::Castle_TaxUI_Update(const SP_Castle_Tax_UI& answer) {
    // The number of members is kept here and not in the panel, because only Share needs it.
    i32_GuildMember = answer._i32GuildMembers;
    _TaxCon->Castle_TaxUI_Update(answer);
}
void UICon_Tax::TaxUpdate() {
    _TaxCon->TaxUpdate();
}

void UICon_Tax::OnClickMaster() {
    Share(For::Master);
}
void UICon_Tax::OnClickGuild() {
    Share(For::Guild);
}
void UICon_Tax::OnClickGuildMember() {
    Share(For::GuildMember);
}
void UICon_Tax::Share(For type) {
    // Both amounts have the same type, so the compiler wouldn't notice if they were swapped: Open
    // takes the coins first, then the gold. They are 0 until the first answer has come.
    const int64_t l_TotalGold = _TaxCon->_i64UsableGoldTax, l_TotalCoin = _TaxCon->_i64UsableMoneyTax;
    UICon_Confirm_Castle->Open(l_TotalCoin, l_TotalGold, i32_GuildMember, type);
}

// --- The panel

void TaxCon::Open() {
    // Only the labels are blanked while the answer is awaited; the amounts noted earlier stay
    // until Castle_TaxUI_Update replaces them.
    Game().networkMain->Castle_Tax_UI();
    for (const auto& label : {_Text_TraningTax, _Text_TradingTax, _Text_LocalTax, _Text_BangPaBuffTax, _Text_UsableGold,
                              _Text_UsableMoney, _Text_DefenceRewardGold, _Text_DefenceRewardMoney})
        WriteText(label, NoneText);
    Object().SetActive(true);
}
void TaxCon::Castle_TaxUI_Update(const SP_Castle_Tax_UI& answer) {
    _i64UsableGoldTax = answer._i32UsableGoldTax;
    _i64UsableMoneyTax = answer._i32UsableMoneyTax;
    _i64DefenceRewardGold = answer._i64DefenceRewardGold;
    _i64DefenceRewardMoney = answer._i64DefenceRewardMoney;
    // Without an owner there is nobody who could hand the income out, so the buttons disappear.
    for (const auto& button : {_Button_Master, _Button_Guild, _Button_GuildMembers})
        ShowPart(button, answer._i32Owner != 0);
}
// The rates come from GameMain, the amounts from the last answer, so this must run after both have
// been noted.
void TaxCon::TaxUpdate() {
    const GameMain& game = Game();
    _Text_TraningTax->SetText(TaxText(game.itax_Tranning));
    _Text_TradingTax->SetText(TaxText(game.itax_NpcShop));
    _Text_LocalTax->SetText(TaxText(game.itax_Local));
    _Text_DefenceRewardGold->SetText(MoneyText(_i64DefenceRewardGold, enum_CostType::Gold));
    _Text_DefenceRewardMoney->SetText(MoneyText(_i64DefenceRewardMoney, enum_CostType::Coin));
    // The income of a castle is only shown to the clan that owns it.
    const bool isOthers = game.ui32_ownerGuildUnique != 0 && !IsOwnClan(game.ui32_ownerGuildUnique);
    // An owner of 0 doesn't count as another clan, so the amounts of a castle without an owner are
    // shown.
    _Text_UsableGold->SetText(isOthers ? NoneText : MoneyText(_i64UsableGoldTax, enum_CostType::Gold));
    _Text_UsableMoney->SetText(isOthers ? NoneText : MoneyText(_i64UsableMoneyTax, enum_CostType::Coin));
}
