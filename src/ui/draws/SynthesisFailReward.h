// How many failed syntheses are left until one succeeds for certain.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SynthesisFailReward : public Component {
public:
    void SetBonusInfo(const List<int>& fullCount, const List<int>& currentFailCount, int type);
};
