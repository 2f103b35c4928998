// Dungeons that are fought in waves. Their source is ScoreTables.cpp.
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
