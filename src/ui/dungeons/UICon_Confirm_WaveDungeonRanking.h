// Who held out longest against the waves.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_WaveDungeonRanking : public UICon {
public:
    void SetRanking(const SP_RANKING& rankingData);
};
