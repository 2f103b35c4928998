// The missions of a season pass.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class Control_PassMissionList : public Component {
public:
    void SetMissionInfo(const SP_SEASONPASS_QUEST_INFO& missions);
};
