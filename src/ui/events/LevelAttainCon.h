// The page of rewards for levels.
#pragma once

#include "engine/Component.h"

class LevelAttainCon : public Component {
public:
    void RewardResult(); // the chosen step's reward was given
};
