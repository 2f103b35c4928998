// The endless tower and the forsaken land. For the older windows the tower has a table of its own: TrainingCaveTable.h.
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
