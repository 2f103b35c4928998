// The season passes: steps with rewards of several grades, and missions that lead up.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class Control_PassMissionList;

class UICon_SeasonPass : public UICon {
public:
    // --- What the server says
    void SetPassInfo(const stSeasonPassSendInfo& info);
    void SetStepRewardInfo(int passIndex, int step, int rewardGrade); // that reward was given; steps count from 1
    void CheckStepState(const SP_SEASONPASS_ALL_REWARD& rewards);     // all that could be given was

    Ref<Control_PassMissionList> _control_Missions;
};
