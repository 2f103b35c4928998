// Lets a gauge glide to its new value instead of jumping there. In a layout, beside a slider from 0 to 1:
// with=SmoothSlider.
#pragma once

#include "engine/Component.h"

class Slider;

class SmoothSlider : public Component {
public:
    void SetSlider(float value); // always takes half a second
    // The same for a gauge that may be null, hidden or without a SmoothSlider; those jump to the value.
    static void Glide(const Ref<::Slider>& gauge, float value);

    Ref<::Slider> Slider; // if the layout names none, the one on the same object

    SmoothSlider() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    Routine Move(float to);
    RunningRoutine corRoutine;
    float goal = 0;
};
