// How many eight stones or guardians are joined into one, and what that costs by grade.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/GrowthLimits.h"

class TextData_Define;

class DEFINE_COST {
public:
    static constexpr int Joined = Limits::JoinedPieces;
    // the most materials in one request; the others follow once the player has seen its results
    static constexpr int MostAtATime = 40;

    // The price of one joining, in coins; 0 for any other grade.
    static int OfEightStones(int grade);
    static int OfSinSu(int sinSuClass);               // a SinSuClass
    static void Read(const TextData_Define& defines); // takes the prices of stones that the table of defines has

    // --- Eight stones, by grade, from 0
    static constexpr const auto& Usual = Limits::OlderStonePrices;
    static inline int EightStoneCombineCost_Normal = Usual[0], EightStoneCombineCost_Middle = Usual[1],
                      EightStoneCombineCost_High = Usual[2], EightStoneCombineCost_Rare = Usual[3],
                      EightStoneCombineCost_Hero = Usual[4], EightStoneCombineCost_Legend = Usual[5];
    // --- Guardians, by SinSuClass, which begins with grade 1. They cost the same in both generations of windows.
    static constexpr const auto& ByGrade = Limits::JoiningPrices;
    static constexpr int SinSuCombineCost_Normal = ByGrade[1], SinSuCombineCost_Middle = ByGrade[2],
                         SinSuCombineCost_High = ByGrade[3], SinSuCombineCost_Rare = ByGrade[4],
                         SinSuCombineCost_Hero = ByGrade[5], SinSuCombineCost_Legend = ByGrade[6];
};
