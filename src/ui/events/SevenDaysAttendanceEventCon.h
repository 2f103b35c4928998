// The page of the attendance event that lasts seven days. Only the words before its period are its own.
#pragma once

#include "ui/events/AttendancePage.h"

class SevenDaysAttendanceEventCon : public AttendancePage {
protected:
    const char* PeriodKey() const override { return "SevenDaysAttendanceEventCon.Open.61.33"; }
};
