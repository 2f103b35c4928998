// "with=FirstMoment" on a button, or on a row of them as the look `answers`: just after they have appeared a press does
// nothing, as it was meant for something else. That goes for the mouse, for fingers and for keys.
#pragma once

#include "engine/Component.h"

class FirstMoment : public Component {
public:
    static constexpr float Length = 0.6f; // seconds of real time
    static bool IsOn(const SceneObject& button);

    FirstMoment() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    float shownAt = 0;
};
