// The row for the alarm when the player is hit, in the older settings: whether it sounds, and after how many seconds it
// may sound again.
#pragma once

#include "engine/Component.h"

class Image;
class Slider;
class Text;

class ListItem_Setting_HitAlarm : public Component {
public:
    void SetOption_Sound();            // shows the switch. The stored field says the opposite: 1 means off
    void SetHitAlarmSlider();          // shows the seconds
    void Click_Hit_Sound();            // turns the switch
    void HitAlarm_SliderUpdateOrEnd(); // the player has moved the slider

    Ref<Slider> Slider_Term;
    Ref<Text> Text_Term, Text_Hit_Sound;
    Ref<Image> Button_Type1_Hit_Sound;
    uint32_t uPer = 0; // the shown time, in seconds

    ListItem_Setting_HitAlarm() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    void ShowTerm();
};
