// Times as the windows write them. Whoever shows one chooses a form here and puts its own words around it:
//
//     Text_Time->SetText(DurationText(left) + Words("SYSTEM.TIME.LEFT"));     "2일 3시간 남음"
//
// Lengths are in seconds; one that is over counts as none. Moments are those of the server, shown in the device's time.
#pragma once

#include "engine/DateTime.h"
#include "engine/Numbers.h"

// Any number of seconds, without its fraction.
class WholeSeconds {
public:
    template <typename T>
    requires std::is_arithmetic_v<T> WholeSeconds(T seconds)
        : Count(std::max<int64_t>(TruncateToInt<int64_t>(static_cast<double>(seconds)), 0)) {}
    int64_t Count;
};

// In its two largest units: "2일 3시간", "11시간 59분", "49분 10초", "10초".
std::string DurationText(WholeSeconds length);
// On a clock: "04:05", and from an hour on "01:04:05". Some always show the hours: "00:04:05".
std::string ClockText(WholeSeconds length, bool withHours = false);
std::string WideClockText(WholeSeconds length, bool withHours = false); // "04 : 05"
// A text of the game with its places filled in: "<HH><MM>:<SS>" is a clock, others are single numbers, as in "<MM>분
// <SS>초". The largest unit that it names takes in all above it, so an hour and a quarter are 75분.
std::string TimeIn(std::string text, WholeSeconds length);
// Until a day: "D-3", and within the last one a clock.
std::string DaysUntilText(WholeSeconds length);
// Seconds as cool-downs show them: whole ones, and tenths within the last.
std::string CoolSeconds(float seconds);
// What is left of an item's life, for the corner of a cell: "45초", "2분 5초", "3시간". Empty for a day and more, which
// is also what an end that has passed leaves.
std::string RestOfLife(uint32_t seconds);

std::string DateText(const DateTime& day);        // "2026-06-15"
std::string DateTimeText(const DateTime& moment); // "2026-06-15 09:30"
std::string DateText(uint32_t stamp);
std::string DateTimeText(uint32_t stamp);
// By a pattern of the texts, such as "MM월 dd일 dddd", with the days and halves of the day in the player's language.
std::string WrittenDate(const DateTime& moment, const std::string& pattern);
// "2026-06-15 ~ 2026-06-20"; with the hours where they count. What goes on for years runs always.
std::string PeriodText(uint32_t start, uint32_t end, bool withHours = false);
bool IsFarOff(uint32_t end, uint32_t from); // years away, or there is no end

// Lengths in their largest unit alone, for labels that are looked at from time to time: "3시간", "3시간 남음". Without
// days, as in the second, the hours go on past 23.
class TimeTexts {
public:
    static std::string GetTimeStr_Remain(uint32_t uTime, bool bUseDays);
    static std::string GetTimeStr_Remain_WithStr(uint32_t uTime);
};
