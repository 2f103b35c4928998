// How windows write when dungeons open: by the player's clock, while the tables have the hours of Korea.
#pragma once

#include "engine/Containers.h"

struct DungeonHours;

namespace OpeningHours {
// Such as "10시 ~ 22시 30분". bLineChange: there is little room, so if the first time has minutes, the second one is
// written on a new line.
std::string GetStr_LocalDungeonTime(const DungeonHours& hours, bool bLineChange = false);
std::string GetStr_LocalDungeonStartTime(int iHours, int iMins); // a single time, such as "10시 30분" or "10시"
// The days for a table's bits. 1 is Sunday.
List<int> Days(uint32_t bits);
bool IsEveryDay(const List<int>& days);
// "일금토요일", or "매일"; "일/금/토/" in the older list of dungeons.
enum class DaysIn { Windows, OlderList };
std::string DaysText(const List<int>& days, DaysIn place = DaysIn::Windows);
std::string OpensOnText(const List<int>& days); // such as "개방 요일 : 일 금 토"
} // namespace OpeningHours
