// Sets the taxes that a castle takes from the next period on: one in gold, which players know as diamonds, and at the
// castle of this server another one in coins.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Slider;
class Slider_Animation;
class Text;
enum class enum_CostType : int32_t;

class UICon_Confirm_Tariff : public UICon {
public:
    using UICon::Open;
    void Open(int iCastleIndex);

    // --- Presses
    void ChangeType(int iType); // chooses the tax: Gold or Coin of enum_CostType
    void Event_SliderValueChanged(float Value);
    void ClickPlus(int Num);
    void ClickMax();
    void Buff_Buy_Try(); // sends the chosen tax, and closes the window

    List<Ref<SceneObject>> _BuyTab;
    Ref<Text> _Text_Title, _Text_TariffValue, Text_CurValue;
    List<Ref<Text>> _Text_Type;
    Ref<Image> _Image_TariffType;
    Ref<Slider_Animation> _slider_Animation;

protected:
    void Created() override;

private:
    Ref<Slider> _slider;
    enum_CostType _iTariffType{};
    int _iCastleIndex = 0;
    int _i32TariffCount = 0; // the chosen tax in percent
};
