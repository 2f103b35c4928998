// Moves a slider to a new value within half a second.
#pragma once

#include "engine/Component.h"

class Slider;

class SmoothSlider : public Component {
public:
    Ref<::Slider> Slider; // the one on the same object when left out

    void SetSlider(float value); // 0..1

    SmoothSlider() : Component(Steps::None) {}

private:
    Routine Move(float from, float to);
    RunningRoutine corRoutine;
};
