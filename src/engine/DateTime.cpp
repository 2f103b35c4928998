/*
 * Counts dates in ticks from the first day of the year 1, and turns them into calendar parts, into
 * texts and back. New ticks pass through FromTicks, which holds them within the years 1 to 9999,
 * so the divisions elsewhere never meet a negative date. The calendar comes from std::chrono,
 * whose days begin in 1970, hence the shift by DaysTo1970. FormatDate and FormatSpan share
 * WritePattern, which walks through the pattern and hands each run of letters to them. ParseDate
 * checks its result by writing it again with ToText.
 */
#include "engine/DateTime.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"

#include <chrono>

namespace {
constexpr int64_t TicksPerDay = 86400 * TimeSpan::TicksPerSecond;
constexpr int64_t DaysTo1970 = 719162;                // from the earliest date on
constexpr int64_t EndOfDates = 3652059 * TicksPerDay; // ticks up to the end of the year 9999

// The division drops the time of day. Tick 0 gives day -719162, which chrono reads as 1 January of
// the year 1.
std::chrono::sys_days DayOf(int64_t ticks) {
    return std::chrono::sys_days(std::chrono::days(ticks / TicksPerDay - DaysTo1970));
}

// Writes a text by its pattern. Each run of one letter goes to `letters`, which returns false for a letter that it
// doesn't know.
template <typename Letters>
std::optional<std::string> WritePattern(std::string_view pattern, Letters letters) {
    std::string text;
    for (size_t at = 0; at < pattern.size();) {
        char c = pattern[at];
        if (c == '\\' && at + 1 < pattern.size()) {
            text += pattern[at + 1];
            at += 2;
        } else if (c == '\'' || c == '"') {
            size_t end = pattern.find(c, at + 1);
            if (end == std::string_view::npos) return {};
            text += pattern.substr(at + 1, end - at - 1);
            at = end + 1;
        } else if (std::isalpha(static_cast<unsigned char>(c))) {
            // A run that reaches the end of the pattern finds npos, which the minimum turns into
            // the pattern's size. In "yyyy-MM" the runs are 4 and 2 long.
            size_t end = std::min(pattern.find_first_not_of(c, at), pattern.size());
            if (!letters(text, c, static_cast<int>(end - at))) return {};
            at = end;
        } else {
            text += c;
            ++at;
        }
    }
    return text;
}

int HourOnClock(int hour) { // 12, then 1 to 11, twice a day
    return hour % 12 == 0 ? 12 : hour % 12;
}

// The length is only a minimum: 5 with length 2 gives "05", but 2024 with length 1 stays "2024".
void AppendNumber(std::string& text, int value, int length) {
    text += fmt::format("{:0{}}", value, length);
}
// Cuts the seven digits of a second's ticks and doesn't round: 9,999,999 ticks with length 3 give
// "999". More than seven letters still give seven digits.
void AppendFraction(std::string& text, int64_t ticks, int length) {
    text += fmt::format("{:07}", std::abs(ticks) % TimeSpan::TicksPerSecond).substr(0, length);
}
} // namespace

TimeSpan TimeSpan::FromSeconds(double seconds) {
    return TimeSpan(TruncateToInt<int64_t>(RoundHalfEven(seconds * TicksPerSecond)));
}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second) {
    namespace chrono = std::chrono;
    // Months outside of 1 to 12 carry over into the year, as smaller parts do into larger ones.
    constexpr int MostYears = 10'000, MostMonths = 12 * MostYears;
    // Counts months from the year 0: month 14 of 2024 is 2024 * 12 + 13 = 24301, which is February
    // 2025. The clamps keep the count small enough for chrono's years.
    int64_t months = int64_t(std::clamp(year, 0, MostYears)) * 12 + std::clamp(month, -MostMonths, MostMonths) - 1;
    chrono::year_month_day start(chrono::year(0), chrono::January, chrono::day(1));
    start += chrono::months(std::clamp<int64_t>(months, 0, MostMonths));
    // The day is added as a plain count, so that 32 January runs on into February. One is taken
    // off since `start` is already the first of the month.
    int64_t days = chrono::sys_days(start).time_since_epoch().count() + day - 1 + DaysTo1970;
    *this = FromTicks(days * TicksPerDay + TimeSpan(hour, minute, second).Ticks());
}
DateTime DateTime::FromTicks(int64_t ticks) {
    DateTime date;
    date.ticks = std::clamp<int64_t>(ticks, 0, EndOfDates - 1);
    return date;
}
// The ticks of the span, or of one that passes all dates. Those of a longer one would overflow when they are added.
static int64_t TicksToAdd(TimeSpan span) {
    // Even the latest date plus EndOfDates is about 6.3e18, which still fits into 64 bits, and
    // FromTicks then cuts it back.
    return std::clamp(span.Ticks(), -EndOfDates, EndOfDates);
}
DateTime DateTime::operator+(TimeSpan span) const {
    return FromTicks(ticks + TicksToAdd(span));
}
DateTime DateTime::FromUnixSeconds(double seconds) {
    return DateTime(1970, 1, 1) + TimeSpan::FromSeconds(seconds);
}
double DateTime::UnixSeconds() const {
    return (*this - DateTime(1970, 1, 1)).TotalSeconds();
}
DateTime DateTime::Now() {
    // The offset goes into the ticks themselves, so UnixSeconds of such a date includes it too.
    return FromUnixSeconds(Clock::UtcSeconds() + Clock::LocalOffsetSeconds());
}
DateTime DateTime::UtcNow() {
    return FromUnixSeconds(Clock::UtcSeconds());
}
int DateTime::DayOfWeek() const {
    return static_cast<int>(std::chrono::weekday(DayOf(ticks)).c_encoding());
}
TimeSpan DateTime::TimeOfDay() const {
    return TimeSpan(ticks % TicksPerDay);
}
DateTime::Calendar DateTime::Parts() const {
    std::chrono::year_month_day day(DayOf(ticks));
    return {int(day.year()), static_cast<int>(unsigned(day.month())), static_cast<int>(unsigned(day.day()))};
}

const DateWords DateWords::Korean{{"일요일", "월요일", "화요일", "수요일", "목요일", "금요일", "토요일"},
                                  {"일", "월", "화", "수", "목", "금", "토"},
                                  "오전",
                                  "오후"};
const DateWords DateWords::Japanese{{"日曜日", "月曜日", "火曜日", "水曜日", "木曜日", "金曜日", "土曜日"},
                                    {"日", "月", "火", "水", "木", "金", "土"},
                                    "午前",
                                    "午後"};

std::optional<std::string> FormatDate(const DateTime& date, std::string_view pattern, const DateWords& words) {
    return WritePattern(pattern, [&](std::string& text, char letter, int length) {
        switch (letter) {
        // For 2005, yy gives "05", y gives "5" and yyyy the whole year.
        case 'y': AppendNumber(text, length <= 2 ? date.Year() % 100 : date.Year(), length); break;
        case 'M': AppendNumber(text, date.Month(), std::min(length, 2)); break;
        case 'd':
            if (length > 2)
                text += (length == 3 ? words.ShortDays : words.Days)[date.DayOfWeek()];
            else
                AppendNumber(text, date.Day(), length);
            break;
        case 'H': AppendNumber(text, date.Hour(), std::min(length, 2)); break;
        case 'h': AppendNumber(text, HourOnClock(date.Hour()), std::min(length, 2)); break;
        case 'm': AppendNumber(text, date.Minute(), std::min(length, 2)); break;
        case 's': AppendNumber(text, date.Second(), std::min(length, 2)); break;
        case 'f': AppendFraction(text, date.Ticks(), length); break;
        case 't': text += date.Hour() < 12 ? words.Morning : words.Afternoon; break;
        // An unknown letter goes back into the text as often as it stood there, so only an open
        // quote makes FormatDate return nothing.
        default: text.append(length, letter);
        }
        return true;
    });
}

std::optional<std::string> FormatSpan(const TimeSpan& span, std::string_view pattern) {
    return WritePattern(pattern, [&, positive = span.Duration()](std::string& text, char letter, int length) {
        switch (letter) {
        case 'd': AppendNumber(text, positive.Days(), length); return true;
        // Hours stay below 24 here, so hh alone shows 26 hours as "02"; the day is lost unless the
        // pattern has a d.
        case 'h': AppendNumber(text, positive.Hours(), std::min(length, 2)); return true;
        case 'm': AppendNumber(text, positive.Minutes(), std::min(length, 2)); return true;
        case 's': AppendNumber(text, positive.Seconds(), std::min(length, 2)); return true;
        case 'f': AppendFraction(text, positive.Ticks(), length); return true;
        }
        return false;
    });
}

std::string ToText(const DateTime& date) {
    return *FormatDate(date, "yyyy-MM-dd HH:mm:ss");
}
std::string ToText(const TimeSpan& span) {
    // The days of the signed span are zero only below a full day: minus 26 hours give
    // "-1.02:00:00".
    return (span < TimeSpan() ? "-" : "") + *FormatSpan(span, span.Days() ? "d.hh:mm:ss" : "hh:mm:ss");
}
std::optional<DateTime> ParseDate(std::string_view text) {
    constexpr std::string_view Marks = "-- ::"; // the character that follows each part except the last
    std::array<int, 6> parts{};
    size_t from = 0;
    for (size_t part = 0; part < parts.size(); ++part) {
        size_t end = part == Marks.size() ? text.size() : text.find(Marks[part], from);
        if (end == std::string_view::npos) return {};
        std::optional<int> value = ParseNumber<int>(text.substr(from, end - from));
        if (!value || *value < 0) return {};
        parts[part] = *value;
        from = end + 1;
    }
    if (parts[0] < 1 || parts[0] > 9999) return {};
    // The text must come back exactly, so "2024-1-5 1:2:3" is rejected too, for want of its zeros.
    DateTime date(parts[0], parts[1], parts[2], parts[3], parts[4], parts[5]);
    // A date such as 30 February has carried over, so it reads differently now and is rejected.
    return ToText(date) == text ? std::optional(date) : std::nullopt;
}
