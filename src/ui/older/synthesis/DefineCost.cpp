#include "ui/older/synthesis/DefineCost.h"

#include "tables/TextData_Define.h"

#include <utility>

static constexpr const auto& Usual = Limits::OlderJoiningPrices;

int DEFINE_COST::EightStoneCombineCost_Normal = Usual[0], DEFINE_COST::EightStoneCombineCost_Middle = Usual[1],
    DEFINE_COST::EightStoneCombineCost_High = Usual[2], DEFINE_COST::EightStoneCombineCost_Rare = Usual[3],
    DEFINE_COST::EightStoneCombineCost_Hero = Usual[4], DEFINE_COST::EightStoneCombineCost_Legend = Usual[5];
int DEFINE_COST::SinSuCombineCost_Normal = Usual[0], DEFINE_COST::SinSuCombineCost_Middle = Usual[1],
    DEFINE_COST::SinSuCombineCost_High = Usual[2], DEFINE_COST::SinSuCombineCost_Rare = Usual[3],
    DEFINE_COST::SinSuCombineCost_Hero = Usual[4], DEFINE_COST::SinSuCombineCost_Legend = Usual[5];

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
