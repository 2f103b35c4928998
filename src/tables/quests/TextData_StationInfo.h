// Stations: places that belong to clans, where players let their tablets grow. There is a row for each level of a
// station.
#pragma once

#include "engine/Containers.h"

class _TextData_StationInfo {
public:
    // Chances and rates are parts of Certain. The arrays have a value for each rank of tablets.
    static constexpr int OnePercent = 10'000'000, Certain = 100 * OnePercent;

    int iIndex = 0;
    int iGroupIdx = 0; // the station
    std::string strStationName;
    int iLevel = 0;
    int iExpToLevelUp = 0;   // the experience that the next level takes; 0: this is the last one
    int iAbilityRate = 0;    // the bonus to the stats of a tablet that grows there
    int iGrowthCostType = 0; // an enum_CoinType, as that of evolving: how growing there is paid
    Array<int, 6> iGrowthCost_Value;
    int iGrowthRate = 0;   // the chance that a tablet grows
    int iDiscountRate = 0; // the discount for members of the clan that owns it
    int iEvolution = 0;    // 1: tablets can also evolve there
    int iEvolutionCostType = 0;
    Array<int, 6> iEvolutionCost_Value, iEvolutionRate;
    int iChargeRate = 0, iMinContribution = 0; // not used
    int iResetStation = 0;                     // 1: tablets are only reset there
    std::string strStationIconName;

    // How all windows write its level and that bonus: "3", "Lv.3 나루 역참", "12%".
    std::string GradeText() const;
    std::string NameWithGrade() const;
    std::string AbilityText() const;
    bool LetsEvolve() const { return iEvolution == 1; }
    bool OnlyResets() const { return iResetStation == 1; }
    double GrowthChance() const { return 1.0 * iGrowthRate / Certain; }
    double EvolutionChance(int rank) const { // rank: its place in the arrays
        const int ofTable = iEvolutionRate.Has(rank) ? iEvolutionRate[rank] : 0;
        return 1.0 * ofTable / Certain;
    }
};

class TextData_StationInfo {
public:
    bool ReadTextData(std::string_view text);
    std::string NameOf(int station) const; // empty if there is no such station

    Dictionary<int, Dictionary<int, _TextData_StationInfo*>> m_dicTextData_StationInfo; // by station and level
    Dictionary<int, _TextData_StationInfo*> m_dicTextData_StationInfo_Each;             // by index
};
