// Hides its object a while after it was shown.
#pragma once

#include "engine/Component.h"

class TimeOff : public Component {
public:
    float fTime = 1;

    TimeOff() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine HideLater();
};

// Hides and shows a target by turns while its own object is shown.
class TimeOnOff : public Component {
public:
    Ref<SceneObject> Target;
    float fTime = 0.5f;

    TimeOnOff() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Blink();
};
