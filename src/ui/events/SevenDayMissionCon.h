// The page of missions for seven days.
#pragma once

#include "engine/Component.h"

class SevenDayMissionCon : public Component {
public:
    void RewardResult();
    void AchieveRewardResult();
};
