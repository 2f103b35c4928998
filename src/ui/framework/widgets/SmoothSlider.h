// Moves a slider of 0 to 1 to a new value in half a second for the whole way.
#pragma once

#include "engine/Component.h"

class Slider;

class SmoothSlider : public Component {
public:
    Ref<Slider> slider; // the one on the same object when left out

    void SetSlider(float value);

    SmoothSlider() : Component(Steps::None) {}

private:
    Routine Move(float from, float to);
    RunningRoutine corRoutine;
    float fTime = 0;
};
