// Rankings of players.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class UICon_Ranking : public UICon {
public:
    void SetRanking(const SP_RANKING& answer);
};
