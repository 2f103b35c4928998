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

    // The price of one joining, in coins; 0 for any other grade. grade: of a stone, or a SinSuClass.
    static int OfEightStones(int grade);
    static int OfSinSu(int grade);
    static void Read(const TextData_Define& defines); // takes the prices from the table of defines, where it has them

    static int EightStoneCombineCost_Normal, EightStoneCombineCost_Middle, EightStoneCombineCost_High,
        EightStoneCombineCost_Rare, EightStoneCombineCost_Hero, EightStoneCombineCost_Legend;
    static int SinSuCombineCost_Normal, SinSuCombineCost_Middle, SinSuCombineCost_High, SinSuCombineCost_Rare,
        SinSuCombineCost_Hero, SinSuCombineCost_Legend;
};
