/*
 * Lets the player choose how many coins and diamonds to hand out, and orders the payment after a
 * last question. Both currencies share their code through Fund: slider changes and typed amounts
 * end in TakeValue, which sets the amount, its label and the look of the button. Open has to come
 * first, since it ties each Fund to its slider and label and notes who gets the money. A yes leads
 * to CastleCostProcess, which reads the amounts from the Funds and then closes the dialog.
 */
#include "ui/castles/taxes/UICon_Confirm_CastleCost.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "ui/castles/siege/Control_InputDeclareCost.h"
#include "ui/castles/taxes/UICon_Confirm_CastleDistrbution.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/framework/widgets/Slider_Animation.h"

using For = UICon_Confirm_CastleCost_CostType;
using CastleAction::MostAtOnce;

COMPONENT(UICon_Confirm_CastleCost, Component,
          FIELDS(Text_Title, Text_CurValue_Gold, Text_CurValue_Coin, _slider_Animation_Gold, _slider_Animation_Coin,
                 control_InputDeclareCost, _CastleDistrbution, rect_CastleCost, Button_Share),
          ACTIONS(ClickPlus_Gold, ClickMax_Gold, ClickPlus_Coin, ClickMax_Coin, ClickInputCost, OnClickCastleCost,
                  Close))

void UICon_Confirm_CastleCost::Created() {
    _slider_Animation_Gold->ChooseNumber(this, &UICon_Confirm_CastleCost::Event_SliderValueChanged_Gold);
    _slider_Animation_Coin->ChooseNumber(this, &UICon_Confirm_CastleCost::Event_SliderValueChanged_Coin);
}

static const char* TitleFor(For type) {
    switch (type) {
    case For::Master: return "UI.CASTLE.BANGPA.CAPTAIN.DIVIDE";
    case For::Guild: return "UI.CASTLE.BANGPA.MONEY.DIVIDE";
    case For::GuildMember: return "UI.CASTLE.BANGPA.EQUAL.DIVIDE";
    default: return "SYSTEM.BASIC.DIVIDE";
    }
}
void UICon_Confirm_CastleCost::Open(int64_t i64_CastleCoin, int64_t i32_CastleGold, int members, For costType) {
    UICon::ComeIntoView(Object());
    // Replacing the whole Fund also drops the chosen and the typed amount of the last opening.
    // Both are replaced before the loop below, because TakeValue calls LightShare, which reads
    // both amounts.
    gold = {.Currency = enum_CostType::TotalDia,
            .Available = i32_CastleGold,
            .Chooser = _slider_Animation_Gold,
            .Label = Text_CurValue_Gold};
    coin = {.Currency = enum_CostType::Coin,
            .Available = i64_CastleCoin,
            .Chooser = _slider_Animation_Coin,
            .Label = Text_CurValue_Coin};
    i32GuildMember = members;
    type = costType;
    Text_Title->SetText(Words(TitleFor(type)));
    // The slider is reset without telling its handler, so TakeValue is called by hand to bring
    // amount and label to 0. The clamp keeps the end of the range from falling below its start.
    for (Fund* fund : {&gold, &coin}) {
        fund->Chooser->slider->SetSilently(0);
        fund->Chooser->slider->SetRange(0, static_cast<float>(std::clamp<int64_t>(fund->Available, 0, MostAtOnce)));
        TakeValue(*fund, 0);
    }
}
// The pad and the last question belong to this dialog and mustn't outlast it.
void UICon_Confirm_CastleCost::Close() {
    control_InputDeclareCost->Close();
    ShowPart(_CastleDistrbution, false);
    UICon::GoOutOfView(Object());
}

// Every value but Tax_Coin means the diamonds, including a number from the layout that Money
// doesn't name.
auto UICon_Confirm_CastleCost::FundOf(Money money) -> Fund& {
    return money == Money::Tax_Coin ? coin : gold;
}
// The limit is applied to the whole number, since a float can round up. With 36,172,503 available,
// the slider's end is 36,172,504, and the minimum brings it back to 36,172,503.
void UICon_Confirm_CastleCost::TakeValue(Fund& fund, float value) {
    fund.HandedOut = fund.Exact.At(value, std::min(fund.Available, MostAtOnce));
    fund.Label->SetText(MoneyText(fund.HandedOut, fund.Currency));
    LightShare();
}
void UICon_Confirm_CastleCost::Event_SliderValueChanged_Gold(float Value) {
    TakeValue(FundOf(Money::Tax_Gold), Value);
}
void UICon_Confirm_CastleCost::Event_SliderValueChanged_Coin(float Value) {
    TakeValue(FundOf(Money::Tax_Coin), Value);
}
void UICon_Confirm_CastleCost::LightShare() {
    SetLit(Button_Share, iBuyGold() >= 1 || iBuyCoin() >= 1); // a press on the grey button says what is missing
}

// --- Presses

static bool TellIfMost(int64_t amount) {
    if (amount >= MostAtOnce) ToastWords("UI.CASTLE.COST.MSG.1");
    return amount >= MostAtOnce;
}
// A negative step is let through even at the limit, or the player couldn't get down from it with
// the buttons.
void UICon_Confirm_CastleCost::Add(const Fund& fund, int more) {
    if (more < 0 || !TellIfMost(fund.HandedOut)) fund.Chooser->AddValue(static_cast<float>(more));
}
void UICon_Confirm_CastleCost::ClickPlus_Gold(int Num) {
    Add(FundOf(Money::Tax_Gold), Num);
}
void UICon_Confirm_CastleCost::ClickPlus_Coin(int Num) {
    Add(FundOf(Money::Tax_Coin), Num);
}
// Here the message doesn't stop anything: if more than MostAtOnce is available, the player is told
// so and still gets the limit. The amount goes the way of a typed one, so that it stays exact to
// the last coin.
void UICon_Confirm_CastleCost::ChooseMost(Money money) {
    const int64_t available = FundOf(money).Available;
    if (available < 0) return;
    TellIfMost(available);
    InputCost_Value(money, std::min(available, MostAtOnce));
}
void UICon_Confirm_CastleCost::ClickMax_Gold() {
    ChooseMost(Money::Tax_Gold);
}
void UICon_Confirm_CastleCost::ClickMax_Coin() {
    ChooseMost(Money::Tax_Coin);
}
void UICon_Confirm_CastleCost::ClickInputCost(int iType) {
    constexpr int64_t LeastTyped = 10; // less than that is only typed when no more is left
    const Money openType{iType};
    const int64_t iTypeMaxPrice = FundOf(openType).Available;
    // The least that can be typed follows what is left: with 500 left it is 10, with 4 it is 4,
    // and with 0 it is 0.
    control_InputDeclareCost->Open(
        {.Currency = FundOf(openType).Currency,
         .CastCost_MINVALUE = std::clamp<int64_t>(iTypeMaxPrice, 0, LeastTyped),
         ._iTypeMaxPrice = iTypeMaxPrice,
         .TooLittle = "UI.DISTRIBUTION.MIN.GOODS",
         .Take =
             [this, openType](int64_t amount) {
                 InputCost_Value(openType, amount);
                 return true;
             },
         .MakeRoom =
             [this](float left) {
                 rect_CastleCost->SetAnchoredPosition({left, rect_CastleCost->AnchoredPosition().Y});
             }});
}
// Take notes the exact amount before the slider moves, so a handler called by the move already
// finds it. TakeValue is still called here: 36,172,500 and 36,172,501 are the same float, so going
// from one to the other changes the amount but not the slider. It is given the slider's own value,
// which counts if it differs from the typed one.
void UICon_Confirm_CastleCost::InputCost_Value(Money money, int64_t cost) {
    Fund& fund = FundOf(money);
    fund.Chooser->SetValue(fund.Exact.Take(cost));
    TakeValue(fund, fund.Chooser->slider->Value());
}

void UICon_Confirm_CastleCost::OnClickCastleCost() {
    const bool isShared = type == For::GuildMember;
    if (iBuyGold() < 1 && iBuyCoin() < 1) return ToastWords("UI.CASTLE.COST.MSG.2");
    // The number of members is only passed on if each of them gets a share; without it the
    // question shows no shares.
    _CastleDistrbution->Confirm_Castle_Distribution({this, OnYes([this] { CastleCostProcess(); })},
                                                    Text_Title->GetText(), iBuyCoin(), iBuyGold(),
                                                    isShared ? std::optional(i32GuildMember) : std::nullopt);
}
static CastleOrders::Payee PayeeOf(For type) {
    switch (type) {
    case For::GuildMember: return CastleOrders::Payee::EachAlike;
    case For::Guild: return CastleOrders::Payee::Clan;
    default: return CastleOrders::Payee::Master;
    }
}
// The castle is the one that is current at the moment of the yes, as Open isn't told any.
void UICon_Confirm_CastleCost::CastleCostProcess() {
    CastleOrders::PayTaxes(Game().curCastleIndex, PayeeOf(type), iBuyCoin(), static_cast<int>(iBuyGold()));
    Close();
}
