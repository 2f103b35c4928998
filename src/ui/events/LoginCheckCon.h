// The page of the daily calendar.
#pragma once

#include "engine/Component.h"

class LoginCheckCon : public Component {
public:
    void RewardResult();
};
