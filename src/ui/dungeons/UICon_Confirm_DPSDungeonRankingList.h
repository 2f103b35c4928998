// Who did most damage.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_DPSDungeonRankingList : public UICon {
public:
    void SetRanking(const SP_RANKING& rankingData);
};
