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
