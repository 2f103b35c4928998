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
    static int OfSinSu(int grade);
    static void Read(const TextData_Define& defines); // takes the prices that the table of defines has

    // --- These prices by grade: of eight stones from 0, of guardians from 1
    static constexpr const auto &Stones = Limits::OlderStonePrices, &Guardians = Limits::OlderGuardianPrices;
    static inline int EightStoneCombineCost_Normal = Stones[0], EightStoneCombineCost_Middle = Stones[1],
                      EightStoneCombineCost_High = Stones[2], EightStoneCombineCost_Rare = Stones[3],
                      EightStoneCombineCost_Hero = Stones[4], EightStoneCombineCost_Legend = Stones[5];
    static inline int SinSuCombineCost_Normal = Guardians[1], SinSuCombineCost_Middle = Guardians[2],
                      SinSuCombineCost_High = Guardians[3], SinSuCombineCost_Rare = Guardians[4],
                      SinSuCombineCost_Hero = Guardians[5], SinSuCombineCost_Legend = Guardians[6];
};
