// The bar on the button for fights between players, which empties until it can be pressed again; CoolTimeCon writes the
// time on it. Other buttons that rest have CoolDown.h.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CoolDown.h"

class Slider;

class SimpleSlider_Cool : public Component {
public:
    Ref<Slider> Image_Cool;             // if the layout names none, the one on the same object
    bool _bObjOff_When_CoolOff = false; // the object is hidden at the end

    void ActiveSet(float _fCurrentCool, float _fMaxCool); // seconds left, and the whole length
    float GetSliderValue() const;                         // 0 while it isn't shown

protected:
    void Step() override;

private:
    void OnCoolOff();
    CoolDownClock cooling;
};
