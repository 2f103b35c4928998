#include "ui/older/synthesis/DefineCost.h"

#include "tables/TextData_Define.h"

#include <utility>

int DEFINE_COST::EightStoneCombineCost_Normal = 3000, DEFINE_COST::EightStoneCombineCost_Middle = 9000,
    DEFINE_COST::EightStoneCombineCost_High = 18000, DEFINE_COST::EightStoneCombineCost_Rare = 36000,
    DEFINE_COST::EightStoneCombineCost_Hero = 78000, DEFINE_COST::EightStoneCombineCost_Legend = 156000;
int DEFINE_COST::SinSuCombineCost_Normal = 3000, DEFINE_COST::SinSuCombineCost_Middle = 9000,
    DEFINE_COST::SinSuCombineCost_High = 18000, DEFINE_COST::SinSuCombineCost_Rare = 36000,
    DEFINE_COST::SinSuCombineCost_Hero = 78000, DEFINE_COST::SinSuCombineCost_Legend = 156000;

void DEFINE_COST::Read(const TextData_Define& defines) {
    const std::pair<const char*, int&> costs[]{
        {"EightStoneCombineCost_Normal", EightStoneCombineCost_Normal},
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
        {"SinSuCombineCost_Legend", SinSuCombineCost_Legend},
    };
    for (const auto& [key, cost] : costs) cost = defines.Number(key, cost);
}
