// Who holds castles.
#pragma once

#include "ui/framework/UICon.h"

class UICon_CastleRanking : public UICon {
public:
    void RefreshRanking();
};
