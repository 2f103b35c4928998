// The missions of the day, week and month, in the windows of missions and of quests.
#pragma once

#include "ui/framework/UICon.h"

class MissionCon_Mission : public UICon {
public:
    void On_Mission_Reward(bool bResult, int iMissionIndex, int iValue); // the answer to a claim
};
