// Hides its object a while after it was shown; effects end so.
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

void Restart(const Ref<SceneObject>& effect); // it plays from its start
