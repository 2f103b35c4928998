// What joining eight stones and divine beasts takes, and what it costs by grade.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/GrowthLimits.h"

class TextData_Define;

class DEFINE_COST {
public:
    static constexpr int Joined = Limits::JoinedPieces;
    static constexpr int MostAtATime = 40; // in one request; more wait until its results were seen

    static int EightStoneCombineCost_Normal, EightStoneCombineCost_Middle, EightStoneCombineCost_High,
        EightStoneCombineCost_Rare, EightStoneCombineCost_Hero, EightStoneCombineCost_Legend;
    static int SinSuCombineCost_Normal, SinSuCombineCost_Middle, SinSuCombineCost_High, SinSuCombineCost_Rare,
        SinSuCombineCost_Hero, SinSuCombineCost_Legend;

    static void Read(const TextData_Define& defines); // where it has others
};
