// When dungeons open. The tables tell hours of Korean time; where the define "LocalTime" is set, they are shown and
// compared in the device's.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"

namespace OpeningHours {
// Since midnight of the device's day: below 0 or above a day where the hours fall on another one.
TimeSpan ToLocal(int hour, int minute);
// "10시 30분"; the minutes only when there are some.
std::string TimeText(int hour, int minute);
// "10시 ~ 22시 30분", or that it is the whole day. One that begins with minutes is long, and may take a second line.
std::string SpanText(int startHour, int startMinute, int endHour, int endMinute, bool breaksLine);
// The days of a table's bits, from 1 for Sunday.
List<int> Days(uint32_t bits);
std::string DaysText(const List<int>& days); // "금 · 토 · 일"
} // namespace OpeningHours
