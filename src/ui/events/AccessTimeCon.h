// The page of rewards for playing long enough.
#pragma once

#include "engine/Component.h"

class AccessTimeCon : public Component {
public:
    void Open();         // anew
    void RewardResult(); // the chosen step's reward was given
};
