// The missions of clans. Those of this week come from the server.
#pragma once

#include "engine/Containers.h"

struct MunpaMission_Data;

class TextData_MunpaMission {
public:
    Dictionary<int, std::shared_ptr<MunpaMission_Data>> dic_Week_MissionData;
};
