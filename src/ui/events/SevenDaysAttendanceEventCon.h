// The page of the attendance event that lasts seven days. It has nothing of its own.
#pragma once

#include "ui/events/AttendancePage.h"

class SevenDaysAttendanceEventCon : public AttendancePage {};
