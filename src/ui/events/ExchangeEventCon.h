// The page where things of an event are exchanged.
#pragma once

#include "engine/Component.h"

class ExchangeEventCon : public Component {
public:
    void UpdateUI();
    void RewardResult(int goodsCnt); // how many things are left
};
