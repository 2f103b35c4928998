// The missions of the clan, in its window.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

// Tells of one before it is accepted.
class Control_MissionInfo : public UICon {};

class MunpaMissionCon : public UICon {
public:
    void MissionInfo_Receive(const SP_MUNPA_MISSION_LIST& missions);
    void ClickReward_Receive(int _i32Index); // was taken
    void MissionReward_ErrorMsg(int _i32Result);

    Ref<Control_MissionInfo> missionInfoCon;
};
