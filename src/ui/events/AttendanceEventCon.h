// The page of the attendance event of a fortnight. Its source is AttendancePage.cpp.
#pragma once

#include "ui/events/AttendancePage.h"

class AttendanceEventCon : public AttendancePage {
public:
    void OpenCashShop(int cashId);
};
