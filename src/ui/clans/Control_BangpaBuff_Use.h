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
    void Open(int index);
    void ClickPlus(int Num);
    void ClickMax();
    void Buff_Buy_Try();

    Ref<Image> image_Icon, Image_Price;
    Ref<Text> Text_Name, Text_Expain, Text_CurValue, Text_Price;
    Ref<Slider_Animation> _slider_Animation;
    Ref<Button> Button_BuyTry;

protected:
    void Created() override;

private:
    void Event_SliderValueChanged(float Value);
    void GoodsCheck();
    int64_t Price() const;

    const _TextData_BangpaBuffInfo* buff = nullptr;
    int iBuyDay = 1, iFindValue = 0; // how many days are chosen, and how many are possible
};
