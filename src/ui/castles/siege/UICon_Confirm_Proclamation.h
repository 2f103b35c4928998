// Declares war on a castle. The clan buys as many declarations as it wants; the clans with the most declarations can
// attack.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Slider;
class Slider_Animation;
class Text;

class UICon_Confirm_Proclamation : public UICon {
public:
    using UICon::Open;
    void Open(int iCastleIndex, int iCurrentCount); // iCurrentCount: how many declarations the clan can still buy

    void GoodsCheck(); // shows what the chosen ones cost, and whether the clan can pay it

    // --- Presses
    void Event_SliderValueChanged(float Value);
    void ClickPlus(int Num);
    void ClickMax();
    void Buff_Buy_Try(); // asks about the whole price, and declares war if the player agrees

    Ref<Text> _Text_ProclamationType, _Text_CurProclamationValue;
    Ref<Text> _Text_HoldProclamationType, _Text_HoldCurProclamationValue;
    Ref<Image> _Image_ProclamationType, _Image_HoldProclamationType, image_Icon;
    Ref<Text> Text_Title, Text_Name, Text_CurValue, Text_EachCost, Text_RemainProclamationCount;
    Ref<Slider_Animation> _slider_Animation;
    Ref<Image> Button_BuyTry;

protected:
    void Created() override;

private:
    int64_t Price() const; // the price of one declaration

    Ref<Slider> _slider;
    int _iCastleIndex = 0, _iCurrentCount = 0;
    int iFindValue = 0;            // the most declarations that the clan can afford and may buy
    int _i32ProclamationCount = 1; // how many the player has chosen
};
