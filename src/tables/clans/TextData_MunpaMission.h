// The table of the clans' missions. The same class also keeps which of them the player's clan has this week, as the
// server tells it.
#pragma once

#include "engine/Containers.h"

struct MunpaMission_Data;
struct MunpaMissionInfo;

class _TextData_MunpaMission {
public:
    int _i32Index = 0; // also the number of the mission's quest
    // Not used: the levels of members for whom the server chooses the missions, and those missions.
    int _i32MinLv = 0, _i32MaxLv = 0;
    Array<int, 5> _i32MissionList;
};

class TextData_MunpaMission {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_MunpaMission*> dic_TextData_Mission; // by _i32Index; not used

    // --- The missions that the player's clan has this week, which don't come from the table
    // Takes them over from the server, also into Game().dicQuest_Munpa_New, which has only the accepted ones.
    void Set_MissionData(std::span<const MunpaMissionInfo> bangpaMissionInfos);
    static bool MissionEmpty_Check(int _i32FindKey);      // true when the quest exists, not when it is missing
    MissionState Get_MissionState(int _i32FindKey) const; // Lock for a mission that the clan doesn't have
    Dictionary<int, std::shared_ptr<MunpaMission_Data>> dic_Week_MissionData; // by the number of their quests
};
