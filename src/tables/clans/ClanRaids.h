// Raids of clans, their dungeons, and the dungeons of castles.
#pragma once

#include "engine/Containers.h"

// A raid: its boss, who may call him, and what that costs.
class _TextData_BangpaRaid {
public:
    int i32BossIndex = 0, i32MapIndex = 0;
    std::string strBossName, strBossIcon, strBossBackIcon;
    // Who may call the boss: 0 all members, 1 members with a rank, 2 the master and the vice master, 3 the master.
    int i32SummonClass = 0;
    int i32MaxJoinCnt = 0, i32RecommendMyungho = 0, i32UnLockLv = 0;
    uint32_t ui32LimitTime = 0;
    std::string strTargetExpain;
    int i32ConsumeCoin = 0, i32ConsumeGold = 0;
    uint32_t ui32ExitTime = 0;
    Dictionary<int, int> dic_RewardItem; // how many of each item
    int i32MinContribution = 0, i32DropIndex = 0;
    std::string strTitle, strTarget;
    int i32TargetVal = 0;
};
class TextData_BangpaRaid {
public:
    bool ReadTextData(std::string_view text);
    bool RaidMapCheck(int _i32MapIndex) const;
    const _TextData_BangpaRaid* Return_RaidInfo(int _i32DungeonIndex) const;

    Dictionary<int, _TextData_BangpaRaid*> dic_BangpaRaidInfo; // by the boss, whose number is also that of the dungeon
};

// A raid at one of its difficulties.
class _TextData_MunpaRaid {
public:
    int iIndex = 0, iMapIndex = 0, iLevel = 0;
    std::string strDungeon_BossName, strDungeon_ImageName;
    int iSpawnRank = 0; // the level that the clan needs
    int iSpawnType = 0; // the lowest rank that may call the boss, a MunpaMemberClass; Member: everybody may
    int iSpawnTime = 0;
    std::string strExplain;
    int iCost_Diamond = 0, iCost_Money = 0, iExitTime = 0, iNeedContribution = 0;
    int iDungeonIdx = 0; // a dungeon of TextData_MunpaDungeon
    List<int> iRewardItem, iRewardItemValue;
    List<bool> bRewardItemBoundType;                          // always false
    int iFloor = 0, iDungeon_MapID = 0;                       // not used; always 0
    int iRemainCnt = 0, iCurrentState = 0, iCurrentPoint = 0; // what the server has told last
};
class TextData_MunpaRaid {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, Dictionary<int, _TextData_MunpaRaid*>> m_dicTextData_MunpaRaidInfo; // by raid and difficulty
    // For each raid, the row of its first difficulty.
    Dictionary<int, _TextData_MunpaRaid*> m_dicTextData_MunpaRaidInfo_Each;
};

// A dungeon that a clan opens for its members.
class _TextData_MunpaDungeon {
public:
    int iIndex = 0, iDungeonMapIdx = 0;
    std::string strDungeonName;
    int iTimeLimit = 0;
    int iSpawnType = 0; // the lowest rank that may open it, as for a raid
    int iMinContribution = 0, iRewardIdx = 0;
    int iState = 0;
    std::string strDungeon_ImageName;
};
class TextData_MunpaDungeon {
public:
    bool ReadTextData(std::string_view text);

    // The second dictionary finds a dungeon by its map.
    Dictionary<int, _TextData_MunpaDungeon*> m_dicTextData_MunpaDungeon, m_dicTextData_DungeonMap;
};

class _TextData_CastleDungeonInfo {
public:
    int iCastleDungeon_Index = 0, iCastleDungeon_Floor = 0, iCastleDungeon_MapIndex = 0;
    std::string strCastleDungeon_MapImage;
    int iCastleDungeon_LimitLevel = 0, iCastleDungeon_Time = 0, iCastleDungeon_DropList = 0;
};
class TextData_CastleDungeonInfo {
public:
    bool ReadTextData(std::string_view text);

    // By dungeon and floor.
    Dictionary<int, Dictionary<int, _TextData_CastleDungeonInfo*>> m_dicTextData_CastleDungeonInfo;
};
