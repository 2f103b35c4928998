// How much a day of an attendance brings: of the calendar, of the attendances whose rewards are claimed, and of the
// older one. The server pays it, and the older window shows it by itself.
#pragma once

#include <cstdint>

// If it shall depend on more, such as the day of the week, that becomes a field here.
struct AttendedDay {
    int64_t Usual = 0; // what the day has by itself: money, or pieces of a thing
    int Day = 1;       // which day it is, or how many days in a row
};
// What changes the rewards of all attendances, such as twice as much on each seventh day, belongs here.
constexpr int64_t PayOfDay(const AttendedDay& day) {
    return day.Usual;
}
