// Gives the animator on its object the number "Rank", by which that one chooses what it plays.
#pragma once

#include "engine/Component.h"

class SetClassAniController : public Component {
public:
    int Rank = 0;

protected:
    void Started() override;
};
