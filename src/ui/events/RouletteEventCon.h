// The page of the roulette.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class RouletteEventCon : public Component {
public:
    void UpdateTextRemainTryItem();
    void OnRecv_SP_ROULETTE_PROCESS(const SP_ROULETTE_PROCESS& result); // turns the wheel
};
