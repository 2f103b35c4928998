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

    // --- These prices; "Normal" is grade 0 of eight stones, but grade 1 of guardians
    // What one of them is where Harvolen_Define lacks it; that has all of them.
    static constexpr std::array Usual{3000, 9000, 18'000, 36'000, 78'000, 156'000};
    static inline int EightStoneCombineCost_Normal = Usual[0], EightStoneCombineCost_Middle = Usual[1],
                      EightStoneCombineCost_High = Usual[2], EightStoneCombineCost_Rare = Usual[3],
                      EightStoneCombineCost_Hero = Usual[4], EightStoneCombineCost_Legend = Usual[5];
    static inline int SinSuCombineCost_Normal = Usual[0], SinSuCombineCost_Middle = Usual[1],
                      SinSuCombineCost_High = Usual[2], SinSuCombineCost_Rare = Usual[3],
                      SinSuCombineCost_Hero = Usual[4], SinSuCombineCost_Legend = Usual[5];
};
