// The page of an event that rewards coming for seven days.
#pragma once

#include "engine/Component.h"

class SevenDaysAttendanceEventCon : public Component {
public:
    void RewardResult(); // the chosen day's reward was given
};
