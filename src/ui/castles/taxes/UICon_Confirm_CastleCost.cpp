#include "ui/castles/taxes/UICon_Confirm_CastleCost.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "requests/CastleOrders.h"
#include "ui/castles/siege/Control_InputDeclareCost.h"
#include "ui/castles/taxes/UICon_Confirm_CastleDistrbution.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/widgets/Slider_Animation.h"

using For = UICon_Confirm_CastleCost_CostType;

COMPONENT(UICon_Confirm_CastleCost, Component,
          FIELDS(Text_Title, Text_CurValue_Gold, Text_CurValue_Coin, _slider_Animation_Gold, _slider_Animation_Coin,
                 control_InputDeclareCost, _CastleDistrbution, rect_CastleCost, Button_Share),
          ACTIONS(ClickPlus_Gold, ClickMax_Gold, ClickPlus_Coin, ClickMax_Coin, ClickInputCost, OnClickCastleCost,
                  Close))

static constexpr int64_t MostAtOnce = 2'000'000'000; // of either money, in one request

void UICon_Confirm_CastleCost::Created() {
    control_InputDeclareCost->con_Confirm_CastleCost = this;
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
void UICon_Confirm_CastleCost::Open(int64_t castleCoin, int64_t castleGold, int members, For costType) {
    Object().SetActive(true);
    i64_CastleCoin = castleCoin;
    i32_CastleGold = castleGold;
    i32GuildMember = members;
    type = costType;
    Text_Title->SetText(Words(TitleFor(type)));
    const auto begin = [](Slider& slider, int64_t most) {
        slider.SetSilently(0);
        slider.SetRange(0, static_cast<float>(std::clamp<int64_t>(most, 0, MostAtOnce)));
    };
    begin(*_slider_Animation_Gold->slider, i32_CastleGold);
    begin(*_slider_Animation_Coin->slider, i64_CastleCoin);
    Event_SliderValueChanged_Gold(gold.Take(0));
    Event_SliderValueChanged_Coin(coin.Take(0));
}
void UICon_Confirm_CastleCost::Close() {
    control_InputDeclareCost->Close();
    ShowPart(_CastleDistrbution, false);
    Object().SetActive(false);
}

void UICon_Confirm_CastleCost::Event_SliderValueChanged_Gold(float Value) {
    iBuyGold = gold.At(Value, std::min(i32_CastleGold, MostAtOnce));
    Text_CurValue_Gold->SetText(Amount(iBuyGold));
    LightShare();
}
void UICon_Confirm_CastleCost::Event_SliderValueChanged_Coin(float Value) {
    iBuyCoin = coin.At(Value, std::min(i64_CastleCoin, MostAtOnce));
    Text_CurValue_Coin->SetText(Amount(iBuyCoin));
    LightShare();
}
void UICon_Confirm_CastleCost::LightShare() {
    SetLit(Button_Share, iBuyGold >= 1 || iBuyCoin >= 1); // else it says what is missing
}

// --- Presses

static bool TellIfMost(int64_t amount) {
    if (amount >= MostAtOnce) ToastWords("UI.CASTLE.COST.MSG.1");
    return amount >= MostAtOnce;
}
void UICon_Confirm_CastleCost::ClickPlus_Gold(int Num) {
    if (Num < 0 || !TellIfMost(iBuyGold)) _slider_Animation_Gold->AddValue(static_cast<float>(Num));
}
void UICon_Confirm_CastleCost::ClickPlus_Coin(int Num) {
    if (Num < 0 || !TellIfMost(iBuyCoin)) _slider_Animation_Coin->AddValue(static_cast<float>(Num));
}
void UICon_Confirm_CastleCost::ChooseMost(Control_InputDeclareCost_OpenType money, int64_t available) {
    if (available < 0) return;
    TellIfMost(available);
    InputCost_Value(money, std::min(available, MostAtOnce));
}
void UICon_Confirm_CastleCost::ClickMax_Gold() {
    ChooseMost(Control_InputDeclareCost_OpenType::Tax_Gold, i32_CastleGold);
}
void UICon_Confirm_CastleCost::ClickMax_Coin() {
    ChooseMost(Control_InputDeclareCost_OpenType::Tax_Coin, i64_CastleCoin);
}
void UICon_Confirm_CastleCost::ClickInputCost(int iType) {
    const Control_InputDeclareCost_OpenType money{iType};
    control_InputDeclareCost->Open(money, money == Control_InputDeclareCost_OpenType::Tax_Coin ? i64_CastleCoin
                                                                                               : i32_CastleGold);
}
void UICon_Confirm_CastleCost::InputCost_Value(Control_InputDeclareCost_OpenType money, int64_t cost) {
    if (money == Control_InputDeclareCost_OpenType::Tax_Coin) {
        _slider_Animation_Coin->SetValue(coin.Take(cost));
        Event_SliderValueChanged_Coin(_slider_Animation_Coin->slider->Value());
    } else {
        _slider_Animation_Gold->SetValue(gold.Take(cost));
        Event_SliderValueChanged_Gold(_slider_Animation_Gold->slider->Value());
    }
}

// What the question tells: one or both kinds of money, for one or for each.
static ShowType FormFor(bool hasGold, bool hasCoin, bool isShared) {
    using enum ShowType;
    if (!hasCoin) return isShared ? OnlyGold_Multi : OnlyGold_Single;
    if (!hasGold) return isShared ? OnlyCoin_Multi : OnlyCoin_Single;
    return isShared ? All_Multi : All_Single;
}
void UICon_Confirm_CastleCost::OnClickCastleCost() {
    const bool hasGold = iBuyGold >= 1, hasCoin = iBuyCoin >= 1, isShared = type == For::GuildMember;
    if (!hasGold && !hasCoin) return ToastWords("UI.CASTLE.COST.MSG.2");
    const auto shared = [&](int64_t amount) {
        const int64_t each = isShared && i32GuildMember > 0 ? amount / i32GuildMember : 0;
        return UICon_Confirm_CastleDistrbution::Money{.Whole = amount, .Each = each};
    };
    _CastleDistrbution->Confirm_Castle_Distribution(FormFor(hasGold, hasCoin, isShared),
                                                    {this, &UICon_Confirm_CastleCost::CastleCostProcess},
                                                    Text_Title->GetText(), shared(iBuyCoin), shared(iBuyGold));
}
void UICon_Confirm_CastleCost::CastleCostProcess() {
    using enum CastleOrders::Payee;
    const CastleOrders::Payee payee = type == For::GuildMember ? EachAlike : type == For::Guild ? Clan : Master;
    CastleOrders::PayTaxes(Game().curCastleIndex, payee, iBuyCoin, static_cast<int>(iBuyGold));
    Close();
}
