// Dates with a time of day, and spans of time, both counted in ticks of 100 ns. A date doesn't know its time zone: the
// caller adds the offset of the zone that it wants to show.
#pragma once

#include "engine/Standard.h"

class TimeSpan {
public:
    static constexpr int64_t TicksPerSecond = 10'000'000;

    constexpr TimeSpan() = default;
    constexpr explicit TimeSpan(int64_t ticks) : ticks(ticks) {}
    constexpr TimeSpan(int hours, int minutes, int seconds) : TimeSpan(0, hours, minutes, seconds) {}
    constexpr TimeSpan(int days, int hours, int minutes, int seconds)
        : ticks((((int64_t(days) * 24 + hours) * 60 + minutes) * 60 + seconds) * TicksPerSecond) {}
    static TimeSpan FromSeconds(double seconds);

    // The parts as a clock shows them: 26 hours are 1 day and 2 hours. In a negative span all parts are negative.
    int Days() const { return static_cast<int>(ticks / TicksPerSecond / 86400); }
    int Hours() const { return static_cast<int>(ticks / TicksPerSecond / 3600 % 24); }
    int Minutes() const { return static_cast<int>(ticks / TicksPerSecond / 60 % 60); }
    int Seconds() const { return static_cast<int>(ticks / TicksPerSecond % 60); }
    // The whole span in one unit: for 26 hours, TotalHours is 26.
    double TotalHours() const { return TotalSeconds() / 3600; }
    double TotalSeconds() const { return static_cast<double>(ticks) / TicksPerSecond; }
    int64_t Ticks() const { return ticks; }
    TimeSpan Duration() const { return TimeSpan(ticks < 0 ? -ticks : ticks); } // the same span without its sign

    TimeSpan operator+(TimeSpan other) const { return TimeSpan(ticks + other.ticks); }
    TimeSpan operator-(TimeSpan other) const { return TimeSpan(ticks - other.ticks); }
    TimeSpan operator-() const { return TimeSpan(-ticks); }
    auto operator<=>(const TimeSpan& other) const = default;

private:
    int64_t ticks = 0;
};

class DateTime {
public:
    // The earliest date, 0001-01-01 00:00:00.
    constexpr DateTime() = default;
    // Parts that are too large carry over: 32 January is 1 February.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    static DateTime FromTicks(int64_t ticks);
    // Converts from and to seconds since 1970, without any offset for a time zone.
    static DateTime FromUnixSeconds(double seconds);
    double UnixSeconds() const;
    // The date of the device's clock, in local time and in UTC.
    static DateTime Now();
    static DateTime UtcNow();

    int Year() const { return Parts().Year; }
    int Month() const { return Parts().Month; }
    int Day() const { return Parts().Day; }
    int Hour() const { return TimeOfDay().Hours(); }
    int Minute() const { return TimeOfDay().Minutes(); }
    int Second() const { return TimeOfDay().Seconds(); }
    int DayOfWeek() const;                                                   // 0 is Sunday, 6 is Saturday
    DateTime Date() const { return FromTicks(ticks - TimeOfDay().Ticks()); } // the beginning of the day
    TimeSpan TimeOfDay() const;
    int64_t Ticks() const { return ticks; }

    // Results beyond the years 1 to 9999 become the earliest or latest date.
    DateTime operator+(TimeSpan span) const;
    TimeSpan operator-(DateTime other) const { return TimeSpan(ticks - other.ticks); }
    DateTime AddSeconds(double seconds) const { return *this + TimeSpan::FromSeconds(seconds); }
    DateTime AddHours(double hours) const { return AddSeconds(hours * 3600); }
    DateTime AddDays(double days) const { return AddSeconds(days * 86400); }
    auto operator<=>(const DateTime& other) const = default;

private:
    struct Calendar {
        int Year, Month, Day;
    };
    Calendar Parts() const;

    int64_t ticks = 0;
};

// The words that a language uses in dates.
struct DateWords {
    std::array<std::string_view, 7> Days;      // beginning with Sunday
    std::array<std::string_view, 7> ShortDays; // beginning with Sunday
    std::string_view Morning, Afternoon;
    static const DateWords Korean, Japanese;
};

// Writes a date by a pattern: yyyy yy for the year, MM M the month, dd d the day, dddd ddd the weekday, HH H the hour
// of 24, hh h the hour of 12, mm m the minute, ss s the second, fff the fraction of the second, and tt for morning or
// afternoon. A "\" takes the next character as it is, and quotes take a whole text. Other characters stay as they are.
// Returns nothing when a quote stays open.
std::optional<std::string> FormatDate(const DateTime& date, std::string_view pattern,
                                      const DateWords& words = DateWords::Korean);
// Writes a span without its sign: d or more of them for the days, hh h the hours, mm m the minutes, ss s the seconds,
// fff the fraction of the second; "\" and quotes as above. Returns nothing for any other letter.
std::optional<std::string> FormatSpan(const TimeSpan& span, std::string_view pattern);

// Writes a date like "2024-01-05 15:04:05", which ParseDate reads, and a span like "1.02:03:04" or "02:03:04".
std::string ToText(const DateTime& date);
std::string ToText(const TimeSpan& span);
std::optional<DateTime> ParseDate(std::string_view text);
