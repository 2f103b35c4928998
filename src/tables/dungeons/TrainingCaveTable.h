// The floors of the tower as the older windows read them, which call it a training cave.
#pragma once

#include "engine/Containers.h"

class _TextData_TraningCaveInfo {
public:
    int iCave_Index = 0, iFloor = 0; // both are the floor
    int iCost = 0;                   // the points of blessing that entering costs
    int iRecommendedlevel = 0;
    int iLimitTime = 0;                  // seconds
    List<int> iMonster;                  // 0: none
    List<int> iRewardItem, iRewardCount; // for the first victory, as the experience is
    int iRewardEXP = 0;
};
class TextData_TraningCaveInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_TraningCaveInfo*> m_dicTextData_TraningCaveInfo; // by floor
    Dictionary<int, List<_TextData_TraningCaveInfo*>> m_dicTraningCaveFloor;   // the same; each list has one row
};
