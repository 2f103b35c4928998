#include "ui/older/synthesis/DefineCost.h"

#include "tables/TextData_Define.h"

#include <span>

namespace {
struct JoiningPrice {
    const char* Key; // its name in the table of defines
    int& Coins;
};
using Cost = DEFINE_COST;
// Both by grade.
constexpr JoiningPrice stonePrices[] = {{"EightStoneCombineCost_Normal", Cost::EightStoneCombineCost_Normal},
                                        {"EightStoneCombineCost_Middle", Cost::EightStoneCombineCost_Middle},
                                        {"EightStoneCombineCost_High", Cost::EightStoneCombineCost_High},
                                        {"EightStoneCombineCost_Rare", Cost::EightStoneCombineCost_Rare},
                                        {"EightStoneCombineCost_Hero", Cost::EightStoneCombineCost_Hero},
                                        {"EightStoneCombineCost_Legend", Cost::EightStoneCombineCost_Legend}};
constexpr JoiningPrice guardianPrices[] = {{"SinSuCombineCost_Normal", Cost::SinSuCombineCost_Normal},
                                           {"SinSuCombineCost_Middle", Cost::SinSuCombineCost_Middle},
                                           {"SinSuCombineCost_High", Cost::SinSuCombineCost_High},
                                           {"SinSuCombineCost_Rare", Cost::SinSuCombineCost_Rare},
                                           {"SinSuCombineCost_Hero", Cost::SinSuCombineCost_Hero},
                                           {"SinSuCombineCost_Legend", Cost::SinSuCombineCost_Legend}};

int PriceAt(std::span<const JoiningPrice> prices, int grade) {
    std::vector<int> coins;
    for (const JoiningPrice& price : prices) coins.push_back(price.Coins);
    return Limits::PriceOfJoining(coins, grade);
}
} // namespace

int DEFINE_COST::OfEightStones(int grade) {
    return PriceAt(stonePrices, grade);
}
int DEFINE_COST::OfSinSu(int grade) {
    return PriceAt(guardianPrices, grade);
}
void DEFINE_COST::Read(const TextData_Define& defines) {
    for (const auto prices :
         {std::span<const JoiningPrice>(stonePrices), std::span<const JoiningPrice>(guardianPrices)})
        for (const JoiningPrice& price : prices) price.Coins = defines.Number(price.Key, price.Coins);
}
