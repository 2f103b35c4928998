// What the clan that holds the castle takes there, in per cent.
#pragma once

#include "engine/Component.h"

class InputField;
class Text;

class Confirm_Defence : public Component {
public:
    void Setting(int iTradeTax, int iRegionTax, int iTraningTax); // as they are
    void UpdateUI();                                              // a field was left
    void OnClick_DefenceCastleTariff();
    void Close();

    Ref<Text> Text_MaxTradeTax, Text_MaxRegionTax, Text_MaxTraningTax;
    Ref<InputField> input_TradeTax, input_RegionTax, input_TraningTax;

    Confirm_Defence() : Component(Steps::None) {}

private:
    int i32_TradeTax = 0, i32_RegionTax = 0, i32_TraningTax = 0;
    // As much as a request has room for.
    static constexpr int i32_MaxTradeTax = 15, i32_MaxRegionTax = 15, i32_MaxTraningTax = 15;
};
