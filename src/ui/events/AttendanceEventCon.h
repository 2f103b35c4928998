// The page of an event that rewards coming.
#pragma once

#include "engine/Component.h"

class AttendanceEventCon : public Component {
public:
    void RewardResult(); // the chosen day's reward was given
};
