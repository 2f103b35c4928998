// Times as the windows write them. A window chooses one of these forms and adds its own words:
//
//     Text_Time->SetText(TimeLeftText(left));     "2일 3시간 남음"
//
// Lengths are in seconds; a negative length counts as 0. Time stamps are server time, and are shown in local time.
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

// --- How long something takes
// The two largest units: "2일 3시간", "11시간 59분", "49분 10초", "10초".
std::string DurationText(WholeSeconds length);
std::string MinutesText(WholeSeconds length);         // "90분": in minutes only
std::string HoursAndMinutesText(WholeSeconds length); // "01:05" for an hour and five minutes

// --- How much time is left. Most windows write it in words: by TimeLeftText, or by DurationText where a caption says
// that it is left. The others have one of the forms below, which are for this alone: a change here reaches all windows
// with that form, but no length and no "3시간 전".
std::string TimeLeftText(WholeSeconds length); // "2일 3시간 남음"
// Like a clock: "04:05", or "01:04:05" from one hour on. withHours: "00:04:05".
std::string ClockText(WholeSeconds length, bool withHours = false);
std::string WideClockText(WholeSeconds length, bool withHours = false); // "04 : 05", also for the limit of a dungeon
// The largest unit only: "3시간", "3시간 남음". The functions without days count hours past 23.
class TimeTexts {
public:
    static std::string GetTimeStr_Remain(uint32_t uTime, bool bUseDays);
    static std::string GetTimeStr_Remain_WithStr(uint32_t uTime);
};
// Fills the places of a text, such as "<MM>분 <SS>초"; "<HH><MM>:<SS>" gives a clock. The largest unit in the text
// includes all larger ones: an hour and a quarter is 75분.
std::string TimeIn(std::string text, WholeSeconds length);
std::string MinutesAndSecondsText(WholeSeconds length); // "02분 5초": how long a code can be typed
std::string MinutesInText(WholeSeconds length);         // "90": for the text that names the unit
// "D-3" for three days. Within the last day a clock, or "D-0" in a message, which doesn't run down.
enum class LastDay { Clock, InDays };
std::string DaysUntilText(WholeSeconds length, LastDay lastDay = LastDay::Clock);
// "5": the seconds of a short wait that runs down, for texts with a place or a unit for it: "5초 후 나갑니다"
std::string SecondsInText(WholeSeconds left);
// In how many seconds a fallen boss is back, in all windows that tell it. Each has its own words, by where they stand.
enum class BossBack {
    BelowName, // in the panel of a boss area: "출현까지\n3시간"
    OnMap,     // on the map of that area: "3시간 뒤 출현"
    InSiege,   // beasts at the castle of servers: "출현까지 04:05"
    InContest  // the boss of the clans of all servers
};
std::string BossBackText(int64_t left, BossBack stands);
// The same for who keeps the castle of a clan, with a label of its own for the units: "04 : 05" and "분 : 초", or hours
// and minutes from one hour on.
struct TimeWithUnits {
    std::string Time, Units;
};
TimeWithUnits GuardianBackText(int64_t left);
// Until clans fight for a castle, in the newer windows: "점령전 시작까지 2일 3시간". The texts name both units, so that
// the smaller one is there, too, when it is 0.
std::string UntilBattleText(WholeSeconds left);
// For cool-downs: whole seconds, and tenths in the last second.
std::string CoolSeconds(float seconds);
// For the corner of an item's cell: "45초", "2분 5초", "3시간". Empty from one day on.
std::string RestOfLife(uint32_t seconds);

// --- How long ago something was. The moments are server time.
// When somebody has left: "3시간 전". lately: the key of the text for the first hour
std::string LeftAgoText(uint32_t logout, const char* lately);
// The same also in the first hour, and with months and years: "5분 전", "1개월 3일 전".
std::string AgoText(uint32_t moment);
// The same in the clan's list of members: "(3일전)", with words of its own for the first hour and from two weeks on.
std::string MemberLeftAgoText(uint32_t logout);
// When a character was last played, for the choice of characters: whole days, "3일 전", and a word for the first one.
std::string LastPlayedText(uint32_t moment);
uint32_t SecondsPassed(uint32_t stamp); // since then; 0 if the server's clock is ahead

// --- Moments
std::string TimeOfDayText(const DateTime& moment);        // "20:30"
std::string TimeOfDayWithSeconds(const DateTime& moment); // "20:30:05"
std::string HalfDayClock(const DateTime& moment);         // "08:30:05", below a date that says "AM" or "PM"
std::string TimeOfDayInWords(int hour, int minute);       // "20시 30분", "20시": for opening hours
std::string HourOfDayText(int hour);                      // "05시": when a day begins

std::string DateText(const DateTime& day);            // "2026-06-15"
std::string DateTimeText(const DateTime& moment);     // "2026-06-15 09:30"
std::string DateInList(int year, int month, int day); // "2026/06/15": of past battles
std::string DateText(uint32_t stamp);
std::string UntilText(uint32_t stamp); // "~ 2026-06-15": the last day on which something is held, made or counted
std::string DateTimeText(uint32_t stamp);
// pattern: such as "MM월 dd일 dddd". Names of days and "AM" or "PM" are in the player's language.
std::string WrittenDate(const DateTime& moment, const std::string& pattern);
// "2026-06-15 ~ 2026-06-20"; withHours adds the time of day. A period that goes on for years is written as "always".
std::string PeriodText(uint32_t start, uint32_t end, bool withHours = false);
bool IsFarOff(uint32_t end, uint32_t from); // the end is years away, or there is none
