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
