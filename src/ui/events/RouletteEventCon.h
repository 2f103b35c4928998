// The page of the roulette.
#pragma once

#include "engine/Component.h"
#include "game/enums/Events.h"
#include "protocol/Forward.h"

class RouletteEventCon : public Component {
public:
    void Open();
    std::string GetExplain();
    void UpdateTextRemainTryItem();
    void OnRecv_SP_ROULETTE_PROCESS(const SP_ROULETTE_PROCESS& result); // turns the wheel

    eProcessState m_eProcessState = eProcessState::Idle; // the window stays until it is idle again
};
