// Stations, where clans let their tablets grow, with a row for each of their levels.
#pragma once

#include "engine/Containers.h"

class _TextData_StationInfo {
public:
    int iIndex = 0;
    int iGroupIdx = 0; // the station
    std::string strStationName;
    int iLevel = 0, iExpToLevelUp = 0, iAbilityRate = 0;
    int iGrowthCostType = 0;
    Array<int, 6> iGrowthCost_Value;
    int iGrowthRate = 0, iDiscountRate = 0;
    int iEvolution = 0, iEvolutionCostType = 0;
    Array<int, 6> iEvolutionCost_Value, iEvolutionRate;
    int iChargeRate = 0, iMinContribution = 0;
    int iResetStation = 0; // whether growing or evolving is paid for
    std::string strStationIconName;
};

class TextData_StationInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, Dictionary<int, _TextData_StationInfo*>> m_dicTextData_StationInfo; // by station and level
    Dictionary<int, _TextData_StationInfo*> m_dicTextData_StationInfo_Each;             // by index
};
