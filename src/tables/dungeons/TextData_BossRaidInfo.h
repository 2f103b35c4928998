// The raids on bosses, and what their rankings bring.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"

class _TextData_BossRaidInfo {
public:
    std::string DungeonUseDow() const; // the days on which it opens

    int iindex = 0, iDungeon_Floor = 0, iType = 0, iMapIndex = 0, iBoss_Index = 0;
    std::string strBoss_Name, strBoss_Image;
    int iBoss_Type = 0, iEntrance_CostType = 0, iEntrance_Cost = 0, iDungeon_MainDropListID = 0,
        iDungeon_DropListID = 0;
    int iDungeon_StartH = 0, iDungeon_StartM = 0, iDungeon_EndH = 0, iDungeon_EndM = 0;
    int iBoss_SpwanX = 0, iBoss_SpwanY = 0, iBoss_SpwanTimeH = 0, iBoss_SpwanTimeM = 0;
    List<int> listDungeon_dow; // from 1 for Sunday
    int iBoss_LimitTime = 0, iDungeon_LimitLevel = 0, iDungeon_LimitLevelMax = 0, iDungeon_LimitIndex = 0,
        iDungeon_MaxCount = 0, iDungeon_ExitTime = 0;
    int iBoss_WarpX = 0, iBoss_WarpY = 0, iHPWeight = 0;
    int iExitMapIndex = 0, iExitWarpX = 0, iExitWarpY = 0;
    int iDungeon_Difficulty = 0; // 0: has no choice of them
    int iCameraAction = 0;       // shown at the start
};
class TextData_BossRaidInfo {
public:
    using Row = _TextData_BossRaidInfo;

    bool ReadTextData(std::string_view text);
    List<Row*> GetAllDungeonInfo() const;
    const Row* GetDungeonInfoByDifficulty(int dungeonIdx, int difficulty) const;
    bool GetDungeonDifficultyChange(int iDungeonIndex) const;
    static std::string GetStr_LocalDungeonStartTime(int iHours, int iMins);
    static std::string GetStr_LocalDungeonTime(int iStartHours, int iStartMins, int iEndHours, int iEndMins,
                                               bool bLineChange);

    Dictionary<int, Row*> m_dic_BossRaidDungeon_LastFloor;
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_BossRaidDungeonInfo; // by dungeon and floor
    List<int> m_ListTextData_DifficultyIndex;                                 // dungeons with a choice of difficulties
};

struct BossRaidRewardData {
    int rewardType = 0, rewardItem = 0, rewardValue = 0;
};
class _TextData_BossRaidRewardInfo {
public:
    int iIndex = 0, iBoosting_Server = 0, iBoss_Index = 0, iFloor = 0, iRankStart = 0, iRankEnd = 0;
    List<BossRaidRewardData> rewardList;
};
class TextData_BossRaidRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_BossRaidRewardInfo*> m_dicTextData_BossRaidReward;
};
