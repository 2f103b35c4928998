// Hands out the income of a castle: to the clan's leader, to the clan, or to each of its members.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Castles.h"
#include "ui/castles/taxes/SliderAmount.h"

class Control_InputDeclareCost;
class Image;
class RectTransform;
class Slider_Animation;
class Text;
class UICon_Confirm_CastleDistrbution;

class UICon_Confirm_CastleCost : public Component {
public:
    // coin, gold: how much can be handed out; members: how many the clan has; type: who gets it
    void Open(int64_t coin, int64_t gold, int members, UICon_Confirm_CastleCost_CostType type);
    void Close();

    // --- Presses
    void ClickPlus_Gold(int Num);
    void ClickMax_Gold();
    void ClickPlus_Coin(int Num);
    void ClickMax_Coin();
    void ClickInputCost(int iType); // opens the pad for typing an amount; iType: a Control_InputDeclareCost_OpenType
    void InputCost_Value(Control_InputDeclareCost_OpenType type, int64_t cost); // chooses this amount
    void OnClickCastleCost();

    Ref<Text> Text_Title, Text_CurValue_Gold, Text_CurValue_Coin;
    Ref<Slider_Animation> _slider_Animation_Gold, _slider_Animation_Coin;
    Ref<Control_InputDeclareCost> control_InputDeclareCost;
    Ref<UICon_Confirm_CastleDistrbution> _CastleDistrbution;
    Ref<RectTransform> rect_CastleCost; // the dialog, which moves aside for the pad
    Ref<Image> Button_Share;

    UICon_Confirm_CastleCost() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Event_SliderValueChanged_Gold(float Value);
    void Event_SliderValueChanged_Coin(float Value);
    void CastleCostProcess();
    void LightShare();

    // What belongs to one of the two currencies. It refers to the fields of this window: a change of HandedOut changes
    // iBuyCoin or iBuyGold.
    struct Fund {
        int64_t Available; // how much there is
        int64_t& HandedOut;
        SliderAmount& Exact;
        Slider_Animation& Chooser;
        Text& Label;
    };
    Fund FundOf(Control_InputDeclareCost_OpenType money);
    void TakeValue(const Fund& fund, float value); // takes the amount from the slider's value
    static void Add(const Fund& fund, int more);
    void ChooseMost(Control_InputDeclareCost_OpenType money);

    SliderAmount gold, coin;
    int64_t i64_CastleCoin = 0, i32_CastleGold = 0; // how much there is
    int64_t iBuyCoin = 0, iBuyGold = 0;             // how much will be handed out
    int i32GuildMember = 0;
    UICon_Confirm_CastleCost_CostType type = UICon_Confirm_CastleCost_CostType::Master;
};
