// The missions of clans, and which ones the player's clan has this week.
#pragma once

#include "engine/Containers.h"

struct MunpaMission_Data;
struct MunpaMissionInfo;

class _TextData_MunpaMission {
public:
    int _i32Index = 0; // also the number of the mission's quest
    int _i32MinLv = 0, _i32MaxLv = 0;
    Array<int, 5> _i32MissionList;
};

class TextData_MunpaMission {
public:
    bool ReadTextData(std::string_view text);
    void Set_MissionData(std::span<const MunpaMissionInfo> bangpaMissionInfos);
    static bool MissionEmpty_Check(int _i32FindKey); // true when the quest exists, in spite of the function's name
    MissionState Get_MissionState(int _i32FindKey) const;

    Dictionary<int, _TextData_MunpaMission*> dic_TextData_Mission;
    Dictionary<int, std::shared_ptr<MunpaMission_Data>> dic_Week_MissionData;
};
