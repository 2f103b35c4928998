// Two questions in the window of the siege: how much the clan pays for declaring war, and whether it withdraws its
// declaration.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/CastleActions.h"
#include "ui/castles/taxes/SliderAmount.h"

class Button;
class Control_InputDeclareCost;
class Slider;
class Slider_Animation;
class Text;

class Confirm_Declare : public Component {
public:
    static constexpr int64_t MinValue = CastleAction::LeastPaid, MaxValue = CastleAction::MostAtOnce;

    void Setting();
    void ClickPlus(int Num);
    void ClickMax();
    void ClickInputCost();              // opens the pad for typing an amount
    void InputCost_Value(int64_t Cost); // chooses this amount
    void SiegeDeclare_Start();
    void Close();

    Ref<Text> Text_CurBangPaCost, Text_CurValue;
    Ref<Text> Text_Least; // says what the least amount is, and how much a withdrawal gives back
    Ref<Button> Button_Declare;
    Ref<Slider_Animation> _slider_Animation;
    Ref<Control_InputDeclareCost> control_InputDeclare;

    Confirm_Declare() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Event_SliderValueChanged(float Value);
    void GoodsCheck();
    bool TakeTyped(int64_t cost); // false if the clan hasn't so much; then a message says so

    Ref<Slider> _slider;
    SliderAmount amount;
    // The clan's money when the question was opened: the slider and "max" keep to it. Typed amounts are compared with
    // what the clan has by then.
    int64_t i32_BangPaCost = 0;
    int64_t iBuyDay = 0; // the amount that the player has chosen
};

class Confirm_DeclareCancel : public Component {
public:
    void Setting();
    void SiegeDeclare_Cancel();
    void Close();

    Confirm_DeclareCancel() : Component(Steps::None) {}
};
