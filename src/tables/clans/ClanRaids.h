// Raids of clans, their dungeons, and the dungeons of castles.
#pragma once

#include "engine/Containers.h"
#include "protocol/ClanPayments.h"

// A raid while it runs: its boss, its goal, and how long the players stay afterwards. What counts for calling the boss
// at a certain difficulty stands in TextData_MunpaRaid, by the same number.
class _TextData_BangpaRaid {
public:
    int i32BossIndex = 0, i32MapIndex = 0;
    std::string strBossName;
    std::string strTargetExpain;         // what has to be done, as a sentence
    std::string strTitle, strTarget;     // the same in short, for the list of quests
    int i32TargetVal = 0;                // the amount that reaches the goal
    uint32_t ui32ExitTime = 0;           // seconds until the players must leave
    Dictionary<int, int> dic_RewardItem; // how many of each item; only counts where TextData_MunpaRaid has no row
    int i32DropIndex = 0;                // its list in TextData_DropListInfo

    // --- Before it is called: who may do that, for what price, and how many seconds the boss stays
    int i32SummonClass = 0; // 0: everybody, 1: from an elder on, 2: the master and his deputy, 3: the master
    int i32ConsumeCoin = 0, i32ConsumeGold = 0;
    uint32_t ui32LimitTime = 0;

    // Not used.
    std::string strBossIcon, strBossBackIcon;
    int i32MaxJoinCnt = 0, i32RecommendMyungho = 0, i32UnLockLv = 0, i32MinContribution = 0;
};
class TextData_BangpaRaid {
public:
    bool ReadTextData(std::string_view text);
    bool RaidMapCheck(int _i32MapIndex) const;                               // whether a raid takes place on that map
    const _TextData_BangpaRaid* Return_RaidInfo(int _i32DungeonIndex) const; // null for an unknown one
    bool ClassCheck(int _i32BossIndex) const; // whether the player's rank in his clan allows him to call that boss

    Dictionary<int, _TextData_BangpaRaid*> dic_BangpaRaidInfo; // by the boss, whose number is also that of the dungeon
};

// The same raids as they are called, with a row for each difficulty.
class _TextData_MunpaRaid {
public:
    int iIndex = 0, iMapIndex = 0;
    int iLevel = 0; // the difficulty, from 1
    std::string strDungeon_BossName, strDungeon_ImageName;
    int iSpawnRank = 0; // the level that the clan needs
    int iSpawnType = 0; // the lowest rank that may call the boss, a MunpaMemberClass; Member: everybody may
    int iSpawnTime = 0; // how many minutes the boss stays
    std::string strExplain;
    int iCost_Diamond = 0, iCost_Money = 0; // what calling the boss costs: diamonds and coins
    int64_t Diamonds() const { return ClanPrice(iCost_Diamond); }
    int64_t Coins() const { return ClanPrice(iCost_Money); }
    int iExitTime = 0;                       // not used: the seconds until the players must leave
    int iNeedContribution = 0;               // the least contribution that earns the rewards
    int iDungeonIdx = 0;                     // a dungeon of TextData_MunpaDungeon
    List<int> iRewardItem, iRewardItemValue; // four items, and how many of each; 0: none
    List<bool> bRewardItemBoundType;         // always false
    int iFloor = 0, iDungeon_MapID = 0;      // not used; always 0
};
class TextData_MunpaRaid {
public:
    static constexpr int CallsADay = 3; // how often a clan can call a boss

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
    int iTimeLimit = 0;               // not used
    int iSpawnType = 0;               // the lowest rank that may open it, as for a raid
    int iMinContribution = 0;         // the least contribution of members who enter
    int iRewardIdx = 0;               // its list in TextData_DropListInfo
    std::string strDungeon_ImageName; // not in the table: always empty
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
    int iCastleDungeon_Time = 0; // how many seconds it stays open
    // Not used: the windows take these from TextData_SpecialDungeonInfo.
    std::string strCastleDungeon_MapImage;
    int iCastleDungeon_LimitLevel = 0, iCastleDungeon_DropList = 0;
};
class TextData_CastleDungeonInfo {
public:
    bool ReadTextData(std::string_view text);

    // By dungeon and floor.
    Dictionary<int, Dictionary<int, _TextData_CastleDungeonInfo*>> m_dicTextData_CastleDungeonInfo;
};
