// Ranking of the forsaken land.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ForsakenLandRanking : public UICon {
public:
    int iUnionDungeonRankingType = 0;
};
