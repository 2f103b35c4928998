/*
 * Looks up the price of joining pieces of a grade, for eight stones and for guardians. Read()
 * overwrites the shared prices with those of the table; both lookups take them anew at each call,
 * so prices read later count at once.
 */
#include "ui/older/synthesis/DefineCost.h"

#include "tables/TextData_Define.h"

int DEFINE_COST::OfEightStones(int grade) {
    const int prices[]{EightStoneCombineCost_Normal, EightStoneCombineCost_Middle, EightStoneCombineCost_High,
                       EightStoneCombineCost_Rare,   EightStoneCombineCost_Hero,   EightStoneCombineCost_Legend};
    return Limits::PriceOfJoining(prices, grade);
}
int DEFINE_COST::OfSinSu(int grade) {
    constexpr int Normal = 1;
    const int prices[]{SinSuCombineCost_Normal, SinSuCombineCost_Middle, SinSuCombineCost_High,
                       SinSuCombineCost_Rare,   SinSuCombineCost_Hero,   SinSuCombineCost_Legend};
    // Guardians start at grade 1, so grade 1 reads the first price and grade 6 the last; grade 0
    // becomes -1 and costs 0.
    return Limits::PriceOfJoining(prices, grade - Normal);
}
void DEFINE_COST::Read(const TextData_Define& defines) {
    const std::pair<const char*, int&> prices[]{{"EightStoneCombineCost_Normal", EightStoneCombineCost_Normal},
                                                {"EightStoneCombineCost_Middle", EightStoneCombineCost_Middle},
                                                {"EightStoneCombineCost_High", EightStoneCombineCost_High},
                                                {"EightStoneCombineCost_Rare", EightStoneCombineCost_Rare},
                                                {"EightStoneCombineCost_Hero", EightStoneCombineCost_Hero},
                                                {"EightStoneCombineCost_Legend", EightStoneCombineCost_Legend},
                                                {"SinSuCombineCost_Normal", SinSuCombineCost_Normal},
                                                {"SinSuCombineCost_Middle", SinSuCombineCost_Middle},
                                                {"SinSuCombineCost_High", SinSuCombineCost_High},
                                                {"SinSuCombineCost_Rare", SinSuCombineCost_Rare},
                                                {"SinSuCombineCost_Hero", SinSuCombineCost_Hero},
                                                {"SinSuCombineCost_Legend", SinSuCombineCost_Legend}};
    // The present price is also the fallback, so a define that is missing leaves it as it was.
    // coins refers to the static member itself, so the assignment changes that.
    for (const auto& [key, coins] : prices) coins = defines.Number(key, coins);
}
