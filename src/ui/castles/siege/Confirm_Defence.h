// Sets the taxes of a castle, in percent. Only the clan that owns the castle can do this.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/CastleActions.h"

class InputField;
class Text;

class Confirm_Defence : public Component {
public:
    void Setting(int iTradeTax, int iRegionTax, int iTraningTax); // opens with the present taxes
    void UpdateUI();                                              // called when the player leaves a field
    void OnClick_DefenceCastleTariff();
    void Close();

    Ref<Text> Text_MaxTradeTax, Text_MaxRegionTax, Text_MaxTraningTax;
    Ref<InputField> input_TradeTax, input_RegionTax, input_TraningTax;

    Confirm_Defence() : Component(Steps::None) {}

private:
    int i32_TradeTax = 0, i32_RegionTax = 0, i32_TraningTax = 0;
    static constexpr int i32_MaxTradeTax = CastleTax::Most, i32_MaxRegionTax = CastleTax::Most,
                         i32_MaxTraningTax = CastleTax::Most;
};
