// The alarm of being hit in the older settings, which read the settings words in their own way: 1 is off there.
#pragma once

#include "engine/Component.h"

class Image;
class Slider;
class Text;

class ListItem_Setting_HitAlarm : public Component {
public:
    void SetOption_Sound();
    void SetHitAlarmSlider();
    void Click_Hit_Sound();
    void HitAlarm_SliderUpdateOrEnd();

    Ref<Slider> Slider_Term;
    Ref<Text> Text_Term, Text_Hit_Sound;
    Ref<Image> Button_Type1_Hit_Sound;
    uint32_t uPer = 0; // what the slider says: seconds above the shortest time, which is 5

    ListItem_Setting_HitAlarm() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    void ShowTerm();
};
