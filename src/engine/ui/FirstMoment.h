// "with=FirstMoment" on a button, or on a row of them as the look `answers`: when they appear where the player has just
// pressed, the second press of a double press does nothing there. It was meant for what was there before, and he hasn't
// read yet what he would agree to. With Anywhere=true no press does anything at first, wherever the last one was; that
// goes for keys, too.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class FirstMoment : public Component {
public:
    static constexpr float Length = 0.6f, DoublePress = 0.4f; // seconds of real time: with Anywhere, and without
    static bool IsOn(const SceneObject& button);              // for all presses
    static bool IsSecondPress(const SceneObject& button);
    static inline Vector2 LastTap; // where the player has pressed before; Pointer notes it

    bool Anywhere = false;

    FirstMoment() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    float shownAt = 0;
};
