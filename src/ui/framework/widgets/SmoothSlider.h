// Lets a gauge glide to its new value instead of jumping there. Beside a slider of 0..1: with=SmoothSlider.
#pragma once

#include "engine/Component.h"

class Slider;

class SmoothSlider : public Component {
public:
    void SetSlider(float value); // takes half a second, however far it is
    // The same for a gauge that may be null, hidden or without a SmoothSlider; those jump to the value.
    static void Glide(const Ref<::Slider>& gauge, float value);

    Ref<::Slider> Slider; // the one on the same object when left out

    SmoothSlider() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    Routine Move(float to);
    RunningRoutine corRoutine;
    float goal = 0;
};
