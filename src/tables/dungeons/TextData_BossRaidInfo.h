// The raids on bosses, and what their rankings bring.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"

class _TextData_BossRaidInfo {
public:
    std::string DungeonUseDow() const; // the days on which it opens

    int iindex = 0, iDungeon_Floor = 0, iType = 0, iMapIndex = 0;
    int iBoss_Index = 0, iBoss_Type = 0; // the former is an NPC
    std::string strBoss_Name, strBoss_Image;
    int iHPWeight = 0; // its life beside that on other floors

    // --- When it opens, and when the boss comes: hours and minutes
    List<int> listDungeon_dow; // from 1 for Sunday
    int iDungeon_StartH = 0, iDungeon_StartM = 0, iDungeon_EndH = 0, iDungeon_EndM = 0;
    int iBoss_SpwanTimeH = 0, iBoss_SpwanTimeM = 0;

    // --- Who can come, and what it costs
    int iDungeon_LimitLevel = 0, iDungeon_LimitLevelMax = 0; // from this to that level
    int iDungeon_LimitIndex = 0, iDungeon_MaxCount = 0;      // the client doesn't ask for these
    int iEntrance_CostType = 0, iEntrance_Cost = 0;

    // --- Its course
    int iBoss_SpwanX = 0, iBoss_SpwanY = 0;                   // the tile of the boss
    int iBoss_WarpX = 0, iBoss_WarpY = 0;                     // that to which players come
    int iExitMapIndex = 0, iExitWarpX = 0, iExitWarpY = 0;    // and where they go from there
    int iBoss_LimitTime = 0, iDungeon_ExitTime = 0;           // seconds for the fight, and until they have to leave
    int iDungeon_MainDropListID = 0, iDungeon_DropListID = 0; // what the window shows first, and all that drops
    int iDungeon_Difficulty = 0;                              // 0: has no choice of them
    int iCameraAction = 0;                                    // shown at the start
};
class TextData_BossRaidInfo {
public:
    using Row = _TextData_BossRaidInfo;

    bool ReadTextData(std::string_view text);
    List<Row*> GetAllDungeonInfo() const;
    const Row* GetDungeonInfoByDifficulty(int dungeonIdx, int difficulty) const;
    bool GetDungeonDifficultyChange(int iDungeonIndex) const;
    static std::string GetStr_LocalDungeonStartTime(int iHours, int iMins);
    static std::string GetStr_LocalDungeonTime(int iStartHours, int iStartMins, int iEndHours, int iEndMins);

    Dictionary<int, Row*> m_dic_BossRaidDungeon_LastFloor;                    // by dungeon
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_BossRaidDungeonInfo; // by dungeon and floor
    List<int> m_ListTextData_DifficultyIndex;                                 // dungeons with a choice of difficulties
};

struct BossRaidRewardData {
    int rewardType = 0, rewardItem = 0, rewardValue = 0;
};
class _TextData_BossRaidRewardInfo {
public:
    int iIndex = 0;
    int iBoosting_Server = 0;         // 1: only on a boosting server
    int iBoss_Index = 0, iFloor = 0;  // the raid, by its index, and its floor
    int iRankStart = 0, iRankEnd = 0; // the worst place that gets this, and the best
    List<BossRaidRewardData> rewardList;
};
class TextData_BossRaidRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_BossRaidRewardInfo*> m_dicTextData_BossRaidReward;
};
