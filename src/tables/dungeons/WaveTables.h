// Dungeons that are fought in waves, and other rankings with rewards.
#pragma once

#include "engine/Containers.h"

class _TextData_WaveCardInfo {
public:
    int iIndex = 0, iWaveIndex = 0; // the card, and the first wave for which the server offers it
    std::string strCardName, strCardText;
    int iRank = 0; // as items have ranks
    std::string strDetailImage;
    // The stats that the card raises, and by how much. Its text names the first value; the server counts all of them
    // (AddCards in server/growth/Bonuses.cpp). The "kind" before each stat is always 1 and means nothing.
    List<std::pair<int, int>> dic_CardInfo;
};
class TextData_WaveCardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_WaveCardInfo*> m_dicTextData_WaveCardInfo;
};

class _TextData_WaveDungeonInfo {
public:
    int iIndex = 0;
    int iBoosting_Server = 0;                           // 1: for boosting servers, 0: for the others
    int iDungeon_Index = 0, iStair = 0, iWaveIndex = 0; // iStair is the floor, iWaveIndex the wave on that floor
    int iPlayTime = 0;                                  // seconds
    int iReadyTime = 0, iWaveNpc = 0;                   // not used: the seconds before the wave, and its monster
    int iReward_Index = 0, iReward_Value = 0;           // the item for winning the wave, and how many of it
};
class TextData_WaveDungeonInfo {
public:
    bool ReadTextData(std::string_view text);
    // The waves of that floor on this server, in the order of the table. Boosting servers have their own.
    List<const _TextData_WaveDungeonInfo*> WavesOf(int dungeon, int floor) const;

    Dictionary<int, _TextData_WaveDungeonInfo*> m_dicTextData_WaveDungeonInfo;
};

class _TextData_WaveRankRewardInfo {
public:
    int iIndex = 0, iDungeon_Index = 0;
    int iRankStart = 0, iRankEnd = 0;        // the best and the worst rank that get the reward
    List<std::pair<int, int>> rewardDicList; // items and counts
};
class TextData_WaveRankRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_WaveRankRewardInfo*> m_dicTextData_WaveDungeonReward;
};

struct stRankReward {
    int _iType = 0;                 // a TableReward; 0: none
    int _iReward = 0, _iAmount = 0; // the item or stat, and how much
    bool _bBoundType = false;       // always false: the table has no column for it
};
class _TextData_RankRewardInfo {
public:
    int _iIndex = 0;
    int _iType = 0;                     // an enum_RankingType
    int _iRankStart = 0, _iRankEnd = 0; // the best and the worst rank that get the rewards
    Array<stRankReward, 10> _Rewards;
};
class TextData_RankRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_RankRewardInfo*> m_dicTextData_RankRewardInfo;
    Dictionary<int, List<_TextData_RankRewardInfo*>> m_dicMapping_RankRewardInfo; // by type
};

class _TextData_WorldHuntingInfo {
public:
    int iIndex = 0, iDungeon_Index = 0;
    int iRefill_Type = 0, iRefill_Value = 0; // the currency that is earned there; nothing uses the value
    int iDaily_Limit = 0;                    // how much of that currency a player can earn in a day; 0: no limit
    List<int> List_RewardICon;               // the items that can be won there
};
class TextData_WorldHuntingInfo {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_WorldHuntingInfo* GetDungeonData(int iDungeonIndex) const;
    const _TextData_WorldHuntingInfo* LimitedGround(int dungeon) const; // null if it has no daily limit
    const _TextData_WorldHuntingInfo* GroundHere() const;               // the same for that of which the server tells

    Dictionary<int, _TextData_WorldHuntingInfo*> m_dicTextData_WorldHunt;
};

// Dungeons in which the damage that a player does is his score.
class _TextData_DPSDungeonInfo {
public:
    int iIndex = 0;
    int iNPC_Index = 0;      // the monster that players strike
    int iEntrance_Count = 0; // how often each player can enter
    int iPlayTime = 0;       // seconds
    // Not used: the tile of the monster, how many players can be there at once, the seconds before and after the fight,
    // and a score.
    int iSpawnX = 0, iSpawnY = 0, iEntrance_People = 0, iReadyTime = 0, iExitTime = 0, iBonusScore = 0;
};
class TextData_DPSDungeonInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_DPSDungeonInfo*> m_dicTextData_DPSDungeonInfo;
};
class _TextData_DPSDungeonRewardInfo {
public:
    int iIndex = 0;
    int iBoosting_Server = 0; // 1: only on a boosting server
    int iDungeon_Index = 0;
    int iType = 0; // a DamageReward
    // The ranks from the start to the end, or the score, that earn the reward.
    int iRankStart = 0, iRankEnd = 0, iScore = 0;
    List<std::pair<int, int>> rewardDicList; // items and counts
};
class TextData_DPSDungeonRewardInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_DPSDungeonRewardInfo*> m_dicTextData_DPSDungeonReward;
};
