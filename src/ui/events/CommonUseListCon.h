// The page of events that are just told of.
#pragma once

#include "engine/Component.h"

class CommonUseListCon : public Component {
public:
    void RewardResult();
};
