// Dates with a time of day, and spans of time, both in steps of 100 ns. A date carries no zone: the caller adds the
// offset that it wants to show.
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

    // The parts of a clock face: 26 hours are 1 day and 2 hours. All are negative for a negative span.
    int Days() const { return static_cast<int>(ticks / TicksPerSecond / 86400); }
    int Hours() const { return static_cast<int>(ticks / TicksPerSecond / 3600 % 24); }
    int Minutes() const { return static_cast<int>(ticks / TicksPerSecond / 60 % 60); }
    int Seconds() const { return static_cast<int>(ticks / TicksPerSecond % 60); }
    // The whole span in one unit: 26 hours are 26 total hours.
    double TotalDays() const { return TotalSeconds() / 86400; }
    double TotalHours() const { return TotalSeconds() / 3600; }
    double TotalMinutes() const { return TotalSeconds() / 60; }
    double TotalSeconds() const { return static_cast<double>(ticks) / TicksPerSecond; }
    int64_t Ticks() const { return ticks; }
    TimeSpan Duration() const { return TimeSpan(ticks < 0 ? -ticks : ticks); }

    TimeSpan operator+(TimeSpan other) const { return TimeSpan(ticks + other.ticks); }
    TimeSpan operator-(TimeSpan other) const { return TimeSpan(ticks - other.ticks); }
    TimeSpan operator-() const { return TimeSpan(-ticks); }
    auto operator<=>(const TimeSpan& other) const = default;

private:
    int64_t ticks = 0;
};

class DateTime {
public:
    // 0001-01-01 00:00:00, the earliest.
    constexpr DateTime() = default;
    // Parts out of their range carry over: day 32 of January is 1 February.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    static DateTime FromTicks(int64_t ticks);
    // The seconds since 1970 of that same wall time, with no offset.
    static DateTime FromUnixSeconds(double seconds);
    double UnixSeconds() const;
    // The device's clock.
    static DateTime Now();
    static DateTime UtcNow();

    int Year() const { return Parts().Year; }
    int Month() const { return Parts().Month; }
    int Day() const { return Parts().Day; }
    int Hour() const { return TimeOfDay().Hours(); }
    int Minute() const { return TimeOfDay().Minutes(); }
    int Second() const { return TimeOfDay().Seconds(); }
    int DayOfWeek() const; // 0 Sunday to 6 Saturday
    DateTime Date() const { return FromTicks(ticks - TimeOfDay().Ticks()); }
    TimeSpan TimeOfDay() const;
    int64_t Ticks() const { return ticks; }

    // Sums beyond the years 1 to 9999 stop at the end.
    DateTime operator+(TimeSpan span) const { return FromTicks(ticks + span.Ticks()); }
    DateTime operator-(TimeSpan span) const { return FromTicks(ticks - span.Ticks()); }
    TimeSpan operator-(DateTime other) const { return TimeSpan(ticks - other.ticks); }
    DateTime AddSeconds(double seconds) const { return *this + TimeSpan::FromSeconds(seconds); }
    DateTime AddMinutes(double minutes) const { return AddSeconds(minutes * 60); }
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

// The words of a language for dates.
struct DateWords {
    std::array<std::string_view, 7> Days;      // from Sunday
    std::array<std::string_view, 7> ShortDays; // the same
    std::string_view Morning, Afternoon;
    static const DateWords Korean, Chinese;
};

// Writes a date by a pattern: yyyy yy, MM M, dd d, dddd ddd for the weekday, HH H, hh h for 12 hours,
// mm m, ss s, fff, tt for the half of the day. "\" takes the next character as it stands, quotes a whole text; other
// characters stand for themselves. None when a quote stays open.
std::optional<std::string> FormatDate(const DateTime& date, std::string_view pattern,
                                      const DateWords& words = DateWords::Korean);
// Writes a span without its sign: d.. days, hh h, mm m, ss s, fff, "\" and quotes as above. Other letters don't fit a
// span and give none.
std::optional<std::string> FormatSpan(const TimeSpan& span, std::string_view pattern);

// "2024-01-05 15:04:05", which ParseDate reads back. Spans read "1.02:03:04", without the days below one.
std::string ToText(const DateTime& date);
std::string ToText(const TimeSpan& span);
std::optional<DateTime> ParseDate(std::string_view text);
