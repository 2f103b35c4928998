// Hides its object fTime seconds after it was shown, such as an effect that is over by then.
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

void Restart(const Ref<SceneObject>& effect); // plays the effect from its beginning
