// The page of the attendance event that lasts seven days. Its source is AttendancePage.cpp.
#pragma once

#include "ui/events/AttendancePage.h"

class SevenDaysAttendanceEventCon : public AttendancePage {
public:
    void Open() override;
    void RewardResult(); // called when the server has given the claimed reward

    Ref<SceneObject> _Image_Lock; // shown until the player has reached the first day

protected:
    enum_EventData Kind() const override;
};
