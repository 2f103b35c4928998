// The page of an event that rewards coming. Its source is AttendancePage.cpp.
#pragma once

#include "ui/events/AttendancePage.h"

class AttendanceEventCon : public AttendancePage {
public:
    void Open() override;
    void RewardResult(); // the chosen day's reward was given
    void OpenCashShop(int cashId);

    Ref<SceneObject> _Image_Lock; // until the first day is reached

protected:
    enum_EventData Kind() const override;
    const Rewards& Days() const override;
};
