// Hides and shows a target by turns while its own object is shown.
#pragma once

#include "engine/Component.h"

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
