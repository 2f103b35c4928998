// How much a day of an attendance brings: of the calendar, of the attendances whose rewards are claimed, and of the
// older one. The server pays it, and the older window shows it by itself.
#pragma once

#include <cstdint>

// What changes the rewards of all attendances belongs here. usual: the day's own money, or pieces of a thing
constexpr int64_t PayOfDay(int64_t usual) {
    return usual;
}
