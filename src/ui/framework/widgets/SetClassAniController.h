// Shows the frame of a grade: gives the animator on the same object its "Rank".
#pragma once

#include "engine/Component.h"

class SetClassAniController : public Component {
public:
    int Rank = 0;

    SetClassAniController() : Component(Steps::None) {}

protected:
    void Enabled() override;
};

// Turns its object about the vertical axis, 100 degrees a second.
class Rotate : public Component {
protected:
    void Step() override;
};
