// The page for who is new, or has come back.
#pragma once

#include "engine/Component.h"

class NewOrReturnMemberAttendCon : public Component {
public:
    void RewardResult(); // the chosen day's reward was given
};
