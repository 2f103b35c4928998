#include "ui/older/synthesis/DefineCost.h"

#include "tables/TextData_Define.h"

int DEFINE_COST::EightStoneCombineCost_Normal = 3000, DEFINE_COST::EightStoneCombineCost_Middle = 9000,
    DEFINE_COST::EightStoneCombineCost_High = 18000, DEFINE_COST::EightStoneCombineCost_Rare = 36000,
    DEFINE_COST::EightStoneCombineCost_Hero = 78000, DEFINE_COST::EightStoneCombineCost_Legend = 156000;
int DEFINE_COST::SinSuCombineCost_Normal = 3000, DEFINE_COST::SinSuCombineCost_Middle = 9000,
    DEFINE_COST::SinSuCombineCost_High = 18000, DEFINE_COST::SinSuCombineCost_Rare = 36000,
    DEFINE_COST::SinSuCombineCost_Hero = 78000, DEFINE_COST::SinSuCombineCost_Legend = 156000;

void DEFINE_COST::Read(const TextData_Define& defines) {
    struct Grade {
        const char* Name;
        int &OfStones, &OfGuardians;
    };
    for (const Grade& grade : {Grade{"Normal", EightStoneCombineCost_Normal, SinSuCombineCost_Normal},
                               {"Middle", EightStoneCombineCost_Middle, SinSuCombineCost_Middle},
                               {"High", EightStoneCombineCost_High, SinSuCombineCost_High},
                               {"Rare", EightStoneCombineCost_Rare, SinSuCombineCost_Rare},
                               {"Hero", EightStoneCombineCost_Hero, SinSuCombineCost_Hero},
                               {"Legend", EightStoneCombineCost_Legend, SinSuCombineCost_Legend}}) {
        grade.OfStones = defines.Number(std::string("EightStoneCombineCost_") + grade.Name, grade.OfStones);
        grade.OfGuardians = defines.Number(std::string("SinSuCombineCost_") + grade.Name, grade.OfGuardians);
    }
}
