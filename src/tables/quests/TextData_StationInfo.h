// Stations, where clans let their tablets grow, with a row for each of their levels.
#pragma once

#include "engine/Containers.h"

class _TextData_StationInfo {
public:
    int iIndex = 0;
    int iGroupIdx = 0; // the station
    std::string strStationName;
    // Chances and rates: 10,000,000 is one percent. Arrays have a value for each grade of tablets.
    int iLevel = 0, iExpToLevelUp = 0;
    int iAbilityRate = 0; // what it adds to the stats of a tablet that grows there
    int iGrowthCostType = 0;
    Array<int, 6> iGrowthCost_Value;
    int iGrowthRate = 0;   // the chance that a tablet grows
    int iDiscountRate = 0; // for the clan that owns it
    int iEvolution = 0;    // 1: tablets can evolve there, too
    int iEvolutionCostType = 0;
    Array<int, 6> iEvolutionCost_Value, iEvolutionRate;
    int iChargeRate = 0, iMinContribution = 0;
    int iResetStation = 0; // 1: tablets begin anew there, and nothing else
    std::string strStationIconName;
};

class TextData_StationInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, Dictionary<int, _TextData_StationInfo*>> m_dicTextData_StationInfo; // by station and level
    Dictionary<int, _TextData_StationInfo*> m_dicTextData_StationInfo_Each;             // by index
};
