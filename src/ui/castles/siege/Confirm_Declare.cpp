/*
 * Lets the player choose what the clan pays for declaring war on a castle, and take a declaration
 * back. Setting fits the slider to the clan's money. Amounts from the slider, the typing pad and
 * "max" reach Event_SliderValueChanged, which stores them in iBuyDay and lets GoodsCheck switch
 * the button. SiegeDeclare_Start sends what is stored there, so Setting has to run first in each
 * round, and Created before it, because it fetches the slider.
 */
#include "ui/castles/siege/Confirm_Declare.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/CastleOrders.h"
#include "ui/castles/siege/Control_InputDeclareCost.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/framework/widgets/Slider_Animation.h"

COMPONENT(Confirm_Declare, Component,
          FIELDS(Text_CurBangPaCost, Text_CurValue, Text_Least, Button_Declare, _slider_Animation,
                 control_InputDeclare),
          ACTIONS(ClickPlus, ClickMax, ClickInputCost, SiegeDeclare_Start, Close))
COMPONENT(Confirm_DeclareCancel, Component, FIELDS(), ACTIONS(SiegeDeclare_Cancel, Close))

void Confirm_Declare::Created() {
    _slider = _slider_Animation->slider;
    _slider_Animation->ChooseNumber(this, &Confirm_Declare::Event_SliderValueChanged);
}
void Confirm_Declare::Setting() {
    Object().SetActive(true);
    // The typing pad may have moved the left edge through MakeRoom, so each opening puts it back.
    Object().Rectangle()->SetOffsetMin({0, 0});
    i32_BangPaCost = HeldByClan(enum_CostType::Coin);
    // If the clan has no more than the least amount, the slider can't be moved.
    const int64_t held = std::max<int64_t>(i32_BangPaCost, 0);
    // With MinValue or less the range shrinks to a single point. A clan that holds exactly
    // MinValue can still declare war, as GoodsCheck asks for no more than that.
    const bool isPoor = held <= MinValue;
    const float least = amount.Take(isPoor ? held : MinValue);
    _slider->SetRange(least, isPoor ? least : static_cast<float>(std::min(held, MaxValue)));
    _slider->SetSilently(least);
    // The slider was set silently, so the handler is called by hand; otherwise iBuyDay and the
    // texts would stay as they were last time.
    Event_SliderValueChanged(least);
    Text_Least->SetText(
        ReplaceAll(Words("UI.SIEGE.DECLARE.LEAST"), "<COINS>", MoneyText(MinValue, enum_CostType::Coin)));
}
void Confirm_Declare::Event_SliderValueChanged(float Value) {
    iBuyDay = amount.At(Value, MaxValue);
    Text_CurValue->SetText(MoneyText(iBuyDay, enum_CostType::Coin));
    GoodsCheck();
}
void Confirm_Declare::GoodsCheck() {
    const bool isEnough = iBuyDay >= MinValue;
    Button_Declare->SetInteractable(isEnough);
    // The look of the clan's money depends on whether the chosen amount reaches MinValue, the same
    // test that switches the button.
    PriceLook::ShowPrice(Text_CurBangPaCost, PriceLook::HeldText(HeldByClan(enum_CostType::Coin), enum_CostType::Coin),
                         isEnough);
}

void Confirm_Declare::ClickPlus(int Num) {
    _slider_Animation->AddValue(static_cast<float>(Num));
}
void Confirm_Declare::ClickMax() {
    if (i32_BangPaCost >= 0) InputCost_Value(std::min(i32_BangPaCost, MaxValue));
}
void Confirm_Declare::ClickInputCost() {
    control_InputDeclare->Open({.Currency = enum_CostType::Coin,
                                .CastCost_MINVALUE = MinValue,
                                ._iTypeMaxPrice = HeldByClan(enum_CostType::Coin),
                                .TooLittle = "UI.PROCLAMATION.MIN.GOODS",
                                .Take = [this](int64_t amount) { return TakeTyped(amount); },
                                .MakeRoom =
                                    [this](float left) {
                                        Object().Rectangle()->SetOffsetMin({left, 0});
                                    }});
}
bool Confirm_Declare::TakeTyped(int64_t cost) {
    // This compares with the clan's present money alone; the least amount goes to the pad in
    // CastCost_MINVALUE.
    const bool isThere = cost <= HeldByClan(enum_CostType::Coin);
    if (isThere)
        InputCost_Value(cost);
    else
        GameScreen::Toast(ClanShortageText(enum_CostType::Coin, cost));
    return isThere;
}
void Confirm_Declare::InputCost_Value(int64_t Cost) {
    _slider_Animation->SetValue(amount.Take(Cost));
    // The handler reads the slider, so SetValue must come first. Calling it here updates iBuyDay
    // even if the slider's value stays the same.
    Event_SliderValueChanged(_slider->Value());
}

void Confirm_Declare::SiegeDeclare_Start() {
    // The amount isn't checked again here: GoodsCheck has switched the button off below MinValue.
    CastleOrders::Declare(Game().curCastleIndex, iBuyDay);
    if (const Ref<UISoundManager> sounds = UIManager::instance->uISoundManager)
        sounds->Start_ArraySound(SoundType::공성_선포_1, SoundType::공성_선포_2, 0.15f);
}
void Confirm_Declare::Close() {
    control_InputDeclare->Close();
    Object().SetActive(false);
}

// --- Taking it back

void Confirm_DeclareCancel::Setting() {
    Object().SetActive(true);
}
void Confirm_DeclareCancel::SiegeDeclare_Cancel() {
    // The castle is read at the press, so curCastleIndex must still be the one for which the
    // question was opened.
    CastleOrders::Withdraw(Game().curCastleIndex);
    UISoundManager::Play(SoundType::공성_선포취소);
}
void Confirm_DeclareCancel::Close() {
    Object().SetActive(false);
}
