// Hands out the income of a castle: to the clan's leader, to the clan, or to each of its members.
#pragma once

#include "engine/Component.h"
#include "ui/castles/taxes/SliderAmount.h"

class Control_InputDeclareCost;
class Image;
class RectTransform;
class Slider_Animation;
class Text;
class UICon_Confirm_CastleDistrbution;
enum class enum_CostType : int32_t;

// Who gets the taxes that are paid out: the master, the clan or its members.
enum class UICon_Confirm_CastleCost_CostType : int32_t { Master = 1, Guild = 2, GuildMember = 3 };

class UICon_Confirm_CastleCost : public Component {
public:
    enum class Money : int32_t { Tax_Coin = 1, Tax_Gold = 2 }; // what is called gold here, players know as diamonds

    // The coins and the diamonds that can be handed out, how many members the clan has, and who gets it.
    void Open(int64_t i64_CastleCoin, int64_t i32_CastleGold, int members, UICon_Confirm_CastleCost_CostType costType);
    void Close();

    // --- Presses
    void ClickPlus_Gold(int Num);
    void ClickMax_Gold();
    void ClickPlus_Coin(int Num);
    void ClickMax_Coin();
    void ClickInputCost(int iType); // opens the pad for typing an amount; iType: Money, by its number in the layout
    void InputCost_Value(Money money, int64_t cost); // chooses this amount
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

    struct Fund { // one of the two currencies
        enum_CostType Currency{};
        int64_t Available = 0; // how much there is
        int64_t HandedOut = 0; // how much will be handed out
        SliderAmount Exact;
        Ref<Slider_Animation> Chooser;
        Ref<Text> Label;
    };
    Fund& FundOf(Money money);
    void TakeValue(Fund& fund, float value); // takes the amount from the slider's value
    static void Add(const Fund& fund, int more);
    void ChooseMost(Money money);

    int64_t iBuyGold() const { return gold.HandedOut; }
    int64_t iBuyCoin() const { return coin.HandedOut; }

    Fund gold, coin;
    int i32GuildMember = 0;
    UICon_Confirm_CastleCost_CostType type = UICon_Confirm_CastleCost_CostType::Master;
};
