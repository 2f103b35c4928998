// The raids on bosses, and the rewards of their rankings.
#pragma once

#include "engine/Containers.h"
#include "protocol/EntryTerms.h"

enum class enum_CostType : int32_t;

class _TextData_BossRaidInfo {
public:
    std::string DungeonUseDow() const; // a text with the weekdays on which the raid opens
    DungeonHours OpenHours() const { return {iDungeon_StartH, iDungeon_StartM, iDungeon_EndH, iDungeon_EndM}; }

    int iindex = 0, iDungeon_Floor = 0, iMapIndex = 0; // the raid, its floor from 1, and the map
    int iType = 0;       // the kind of raid; the server tells for each kind which floors the player can enter
    int iBoss_Index = 0; // the number of the NPC
    int iBoss_Type = 0;  // not used
    std::string strBoss_Name, strBoss_Image;
    int iHPWeight = 0; // the boss's life, in relation to other floors

    // --- When it opens, and when the boss comes: hours and minutes
    List<int> listDungeon_dow; // weekdays; 1 is Sunday
    int iDungeon_StartH = 0, iDungeon_StartM = 0, iDungeon_EndH = 0, iDungeon_EndM = 0;
    int iBoss_SpwanTimeH = 0, iBoss_SpwanTimeM = 0;

    // --- Who can enter, and what it costs
    int iDungeon_LimitLevel = 0, iDungeon_LimitLevelMax = 0; // the lowest and the highest level
    int iDungeon_LimitIndex = 0, iDungeon_MaxCount = 0;      // not used by the client
    enum_CostType iEntrance_CostType{};                      // the money in which entering is paid
    int iEntrance_Cost = 0;

    // --- During the raid
    int iDungeon_MainDropListID = 0, iDungeon_DropListID = 0; // the drops that the window shows first, and all drops
    int iDungeon_Difficulty = 0;                              // 0: players can't choose a difficulty
    int iCameraAction = 0;                                    // the move of the camera at the start
    // Only the server uses these: the tile on which the boss appears, the one on which players arrive, where they go
    // when they leave, the seconds for the fight, and the seconds after it until they must leave.
    int iBoss_SpwanX = 0, iBoss_SpwanY = 0, iBoss_WarpX = 0, iBoss_WarpY = 0;
    int iExitMapIndex = 0, iExitWarpX = 0, iExitWarpY = 0;
    int iBoss_LimitTime = 0, iDungeon_ExitTime = 0;
};
class TextData_BossRaidInfo {
public:
    using Row = _TextData_BossRaidInfo;

    bool ReadTextData(std::string_view text);
    const Row* Find(int raid, int floor) const; // null if there is none
    const Row* FirstFloorOf(int raid) const { return Find(raid, 1); }
    List<Row*> GetAllDungeonInfo() const;                                        // all floors of all raids
    const Row* GetDungeonInfoByDifficulty(int dungeonIdx, int difficulty) const; // null if there is none
    bool GetDungeonDifficultyChange(int iDungeonIndex) const; // whether players can choose the raid's difficulty

    Dictionary<int, Row*> m_dic_BossRaidDungeon_LastFloor;                    // by dungeon
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_BossRaidDungeonInfo; // by dungeon and floor
    List<int> m_ListTextData_DifficultyIndex; // dungeons whose difficulty players can choose
};

struct BossRaidRewardData {
    int rewardType = 0;                  // an enum_CoinType
    int rewardItem = 0, rewardValue = 0; // the item and its count; for money, rewardItem is the amount
    bool IsItem() const;
};
class _TextData_BossRaidRewardInfo {
public:
    int iIndex = 0;
    int iBoosting_Server = 0;         // 1: only for boosting servers
    int iBoss_Index = 0, iFloor = 0;  // the number of the raid, in spite of the name, and its floor
    int iRankStart = 0, iRankEnd = 0; // the worst and the best rank that get these rewards, in this order
    bool IsFor(int rank) const { return iRankEnd <= rank && rank <= iRankStart; }
    List<BossRaidRewardData> rewardList;
};
class TextData_BossRaidRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_BossRaidRewardInfo*> m_dicTextData_BossRaidReward;
};
