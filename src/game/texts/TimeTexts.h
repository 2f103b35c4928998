// Times as the windows write them. A window chooses one of these forms and adds its own words:
//
//     Text_Time->SetText(TimeLeftText(left, TimeForm::InWordsLeft));     "2일 3시간 남음"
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
std::string WideClockText(WholeSeconds length);       // "04 : 05": the limit of a daily dungeon

// --- How much time is left
// All windows ask TimeLeftText. Whoever wants another form changes its line there, for all windows that have it, or
// gives one window another form. Neither reaches how long something takes, nor how long ago it was.
enum class TimeForm {
    // In words. Most windows have the first one, or the second where no caption says that the time is left.
    InWords,         // "2일 3시간", "2시간 5분", "5분 10초", "10초"
    InWordsLeft,     // "2시간 5분 남음"
    LargestUnit,     // "2일", "3시간", "5분"
    HoursAtMost,     // "51시간": the same without days
    HoursAtMostLeft, // "51시간 남음"
    // Like a clock
    Clock,              // "04:05", "01:04:05" from one hour on
    ClockWithHours,     // "00:04:05"
    WideClock,          // "04 : 05", "01 : 04 : 05"
    WideClockWithHours, // "00 : 04 : 05"
    WideHours,          // "01 : 04": hours and minutes
    DDay,               // "D-3" for three days, and a clock within the last day
    DDayInMessage,      // "D-3", "D-0": a message doesn't run down
    // In units that stay the same until the end
    HoursAndMinutes,   // "1시간 30분", "0시간 5분"
    MinutesAndSeconds, // "10분 5초", "0분 5초"
    SecondsOnly,       // "5초"
    MinutesOnly,       // "45분"
    DaysLeft,          // "3일 남음", "0일 남음"
    TwoDigitMinutes,   // "02분 5초"
    TwoDigitUnits,     // "02분05초"
    // A number alone, for texts that name the unit, and for covers and buttons
    InMinutes, // "65"
    InSeconds, // "5"
    InTenths,  // "0.7"
    CoolDown,  // "12", and tenths in the last second: "0.7"
    // With its caption
    UntilBattle // "점령전 시작까지 2일 3시간": until clans fight for a castle, also "2일 0시간"
};
std::string TimeLeftText(double left, TimeForm form);
// The same where a text has a place for it: "이동까지 <TIME>" gets it in words. Other texts have their own form:
// "<MM>분 <SS>초", and "<HH><MM>:<SS>" for a clock. Their largest unit includes all larger ones: an hour and a quarter
// is 75분. Whoever wants these in words, too, writes <TIME> into the text.
std::string TimeLeftText(double left, std::string text);

// In how many seconds a fallen boss is back, in all windows that tell it. Each has its own words, by where they stand.
enum class BossBack {
    BelowName, // in the panel of a boss area: "출현까지\n3시간"
    OnMap,     // on the map of that area: "3시간 뒤 출현"
    InSiege,   // beasts at the castle of servers: "출현까지 04:05"
    InContest  // the boss of the clans of all servers
};
std::string BossBackText(int64_t left, BossBack stands);
// The same for who keeps the castle of a clan, with a label of its own for the units: "04 : 05" and "분 : 초", or hours
// and minutes from one hour on. A time in words needs no units beside it.
struct TimeWithUnits {
    std::string Time, Units;
};
TimeWithUnits GuardianBackText(int64_t left);

// --- How long ago something was. The moments are server time.
// When somebody has left: "3시간 전". lately: the key of the text for the first hour
std::string LeftAgoText(uint32_t logout, const char* lately);
// The same to the second: "51시간 5분 10초 전".
std::string AgoText(uint32_t moment);
// The same in the clan's list of members: "(3일전)", with words of its own for the first hour and from two weeks on.
std::string MemberLeftAgoText(uint32_t logout);
// When a character was last played, for the choice of characters: whole days, "3일 전", and a word for the first one.
std::string LastPlayedText(uint32_t moment);
uint32_t SecondsPassed(uint32_t stamp); // since then; 0 if the server's clock is ahead

// --- Moments
std::string TimeOfDayText(const DateTime& moment); // "20:30"
std::string TimeOfDayText(uint32_t stamp);
std::string TimeOfDayWithSeconds(const DateTime& moment); // "20:30:05"
std::string HalfDayClock(const DateTime& moment);         // "08:30:05", below a date that says "AM" or "PM"
std::string TimeOfDayInWords(const DateTime& moment);     // "20시 30분", "20시": for opening hours
std::string DayBeginsText();                              // "05시": when daily limits begin anew, for <RESET_TIME>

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
