// Several donations to the clan at once.
#pragma once

#include "tables/TextData_Define.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class Slider_Animation;
class Text;

class Control_Donation_Multy : public UICon {
public:
    using UICon::Open;
    void Open(int i32DonateType); // any gift but MuchGold (Control_Donation::Gift)
    void ClickPlus(int Num);      // Num: how many donations more
    void ClickMax();
    void Buff_Buy_Try(); // donates, in spite of its name; asks first

    Ref<Text> _Text_DonationType, _Text_CurDonationValue, _Text_HoldDonationType, _Text_HoldCurDonationValue;
    Ref<Image> _Image_DonationType, _Image_HoldDonationType, image_Icon;
    Ref<Text> Text_Name, Text_CurValue, Text_RemainDonationCount;
    Ref<Slider_Animation> _slider_Animation;
    Ref<Button> Button_BuyTry;

protected:
    void Created() override;

private:
    void Event_SliderValueChanged(float Value);
    void GoodsCheck(); // shows the price, and whether the player can pay it
    int64_t PriceOf(int count) const;
    int64_t Price() const { return PriceOf(_i32DonationCount); }

    ::_SMunpaDonation _SMunpaDonation{}; // the kind of donation that the player gives
    // How many donations the player has chosen, and the most that he can choose.
    int _i32DonationCount = 1, iFindValue = 0;
};
