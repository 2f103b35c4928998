// Buys a buff for the clan for some days. It can last at most a month.
#pragma once

#include "ui/framework/UICon.h"

class Button;
class Image;
class Slider_Animation;
class Text;
class _TextData_BangpaBuffInfo;

class Control_BangpaBuff_Use : public UICon {
public:
    using UICon::Open;
    void Open(int index);    // index: the buff
    void ClickPlus(int Num); // Num: how many days more
    void ClickMax();
    void Buff_Buy_Try(); // asks whether the clan shall pay
    void GoodsCheck();   // shows the price, and whether the clan can pay it

    Ref<Image> image_Icon, Image_Price;
    Ref<Text> Text_Name, Text_Expain, Text_CurValue, Text_Price;
    Ref<Slider_Animation> _slider_Animation;
    Ref<Button> Button_BuyTry;

protected:
    void Created() override;

private:
    void Event_SliderValueChanged(float Value);
    int64_t Price() const; // for the chosen days

    const _TextData_BangpaBuffInfo* buff = nullptr;
    int iBuyDay = 1;    // how many days are chosen
    int iFindValue = 0; // how many days the clan can still buy
};
