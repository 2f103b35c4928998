// When dungeons open. The tables use Korean time. If the define "LocalTime" exists, hours are shown and compared in the
// time of the player's device.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"

namespace OpeningHours {
// Converts Korean time to that of the device. The result counts from midnight, and is below 0 or above 24 hours if it
// falls on another day.
TimeSpan GetDungeonLocalTime(int iHourTime, int iMinTime);
// Such as "10시 30분". Full hours are shown without minutes.
std::string GetStr_LocalDungeonStartTime(int iHours, int iMins);
// Such as "10시 ~ 22시 30분", or a text for the whole day. bLineChange: there is little room, so if the first time has
// minutes, the second one is written on a new line.
std::string GetStr_LocalDungeonTime(int iStartHours, int iStartMins, int iEndHours, int iEndMins, bool bLineChange);
// The days for a table's bits. 1 is Sunday.
List<int> Days(uint32_t bits);
std::string DaysText(const List<int>& days);    // such as "금 · 토 · 일"
std::string OpensOnText(const List<int>& days); // such as "개방 요일 : 금 · 토 · 일"
} // namespace OpeningHours
