// Dungeons in which the damage that a player does is his score. Their source is ScoreTables.cpp.
#pragma once

#include "engine/Containers.h"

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
