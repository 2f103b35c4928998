// The endless tower and the forsaken land.
#pragma once

#include "tables/dungeons/ClearReward.h"

class _TextData_NPCInfo_New;

class _TextData_InfinityTower {
public:
    List<ClearReward> FirstRewards() const { // for who wins the floor for the first time
        return ClearReward::All(strFirstRewardID, strFirstRewardCount, strFirstRewardBoundType);
    }
    List<ClearReward> AgainRewards() const {
        return ClearReward::All(strAgainRewardID, strAgainRewardCount, strAgainRewardBoundType);
    }

    List<const _TextData_NPCInfo_New*> Monsters() const; // as far as the table of NPCs has them
    bool HasBoss() const;

    int i32Floor = 0, i32MapID = 0;
    int i32RecommnedMyungHo = 0; // the level that the floor needs, in spite of its name
    // FirstRewards and AgainRewards read these.
    List<std::string> strFirstRewardID, strFirstRewardCount, strAgainRewardID, strAgainRewardCount;
    Array<bool, 4> strFirstRewardBoundType, strAgainRewardBoundType;
    List<std::string> strNPCID;                         // Monsters reads these
    int64_t i64FirstClearEXP = 0, i64AgainClearEXP = 0; // the experience for the first victory, and for later ones
};
class TextData_InfinityTower {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_InfinityTower*> dic_InfinityTower; // by floor
};

// The floors of the tower, as the older window of the training cave reads them.
class _TextData_TraningCaveInfo {
public:
    int iCave_Index = 0, iFloor = 0; // both are the floor
    int iCost = 0;                   // the points of blessing that entering costs
    int iRecommendedlevel = 0;
    int iLimitTime = 0;                  // seconds
    Array<int, 12> iMonster;             // 0: no further one
    List<int> iRewardItem, iRewardCount; // for the first victory, as the experience is
    int iRewardEXP = 0;
};
class TextData_TraningCaveInfo {
public:
    Dictionary<int, _TextData_TraningCaveInfo*> m_dicTextData_TraningCaveInfo; // by floor
    Dictionary<int, List<_TextData_TraningCaveInfo*>> m_dicTraningCaveFloor;   // the same; each list has one row
};

class _TextData_ForsakenLandInfo {
public:
    int iIndex = 0, iMapInfo = 0;
    int iStair = 0; // the floor, from 0
    // The player's score that opens the floor. The first floor is always open: its score is only the first goal.
    int iOpenScore = 0;
    // Not used: the score for defeating a monster, an elite, a boss or another player, and for falling.
    int iNormalScore = 0, iEliteScore = 0, iBossScore = 0, iPKScore = 0, iDieScore = 0;
};
class TextData_ForsakenLandInfo {
public:
    bool ReadTextData(std::string_view text);

    int GetOpenFloorMaxValue(int iCurFloorValue) const; // the score that opens a floor

    Dictionary<int, _TextData_ForsakenLandInfo*> m_dicTextData_ForsakenLandInfo; // by floor
};
