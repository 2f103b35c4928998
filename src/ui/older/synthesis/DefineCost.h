// What joining eight stones and divine beasts costs, by grade.
#pragma once

#include "engine/Standard.h"

class TextData_Define;

class DEFINE_COST {
public:
    static int EightStoneCombineCost_Normal, EightStoneCombineCost_Middle, EightStoneCombineCost_High,
        EightStoneCombineCost_Rare, EightStoneCombineCost_Hero, EightStoneCombineCost_Legend;
    static int SinSuCombineCost_Normal, SinSuCombineCost_Middle, SinSuCombineCost_High, SinSuCombineCost_Rare,
        SinSuCombineCost_Hero, SinSuCombineCost_Legend;

    static void Read(const TextData_Define& defines); // those of the stones can be set
};
