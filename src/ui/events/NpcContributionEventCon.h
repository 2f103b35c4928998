// The page of the hunt that players, clans and servers join in.
#pragma once

#include "engine/Component.h"

class NpcContributionEventCon : public Component {
public:
    void Open();
    void RewardResult(int i32Result); // the reward that was given
};
