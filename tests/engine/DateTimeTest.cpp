// Dates and spans of time.
#include "engine/DateTime.h"
#include "engine/Clock.h"

#include <gtest/gtest.h>

// Checks one moment, given both as Unix seconds and as a calendar date, against conversion,
// arithmetic, text and the clock. The two constants must name the same second in UTC, since the
// tests turn each into the other.
static constexpr int64_t AfternoonInUnixSeconds = 1709651049;
static const DateTime afternoon(2024, 3, 5, 15, 4, 9);

TEST(DateTime, CountsLikeACalendar) {
    constexpr int Tuesday = 2;
    EXPECT_EQ(DateTime::FromUnixSeconds(AfternoonInUnixSeconds), afternoon);
    EXPECT_EQ(afternoon.UnixSeconds(), AfternoonInUnixSeconds);
    EXPECT_EQ(afternoon.DayOfWeek(), Tuesday);
    EXPECT_EQ(afternoon.Date(), DateTime(2024, 3, 5));
    // 2024 is a leap year, so 29 February lies between.
    EXPECT_EQ(DateTime(2024, 2, 28).AddDays(2), DateTime(2024, 3, 1));
    // Month 13 is January 2025, and its day 32 is 1 February.
    EXPECT_EQ(DateTime(2024, 13, 32), DateTime(2025, 2, 1));
    // The span is 26 hours. Hours gives what is left after the full day.
    EXPECT_EQ((DateTime(2024, 3, 1) - DateTime(2024, 2, 28, 22)).Hours(), 2);
}

TEST(DateTime, StaysBetweenItsFirstAndItsLastYear) {
    EXPECT_EQ(DateTime(), DateTime(1, 1, 1));
    EXPECT_EQ(DateTime() + -TimeSpan(1, 0, 0), DateTime());
    EXPECT_EQ(DateTime(9999, 12, 31).AddDays(9).Year(), 9999);
    // About 317,000 years: the result stops at the limit instead of overflowing.
    EXPECT_EQ(afternoon.AddSeconds(1e13).Year(), 9999);
    EXPECT_EQ(afternoon.AddSeconds(-1e13), DateTime());
}

TEST(DateTime, IsOnlyReadFromATextIfThereIsSuchADay) {
    EXPECT_EQ(ParseDate(ToText(afternoon)), afternoon);
    EXPECT_FALSE(ParseDate("2024-02-30 00:00:00"));
    EXPECT_FALSE(ParseDate("soon"));
}

TEST(DateTime, NowIsTheTimeOfThePlace) {
    constexpr int HoursAhead = 9, SecondsOfHour = 3600;
    // Nine hours ahead, the local time is 00:04:09 on the next day.
    Clock::UseManual(AfternoonInUnixSeconds, HoursAhead * SecondsOfHour);
    EXPECT_EQ(DateTime::Now(), afternoon.AddHours(HoursAhead));
    EXPECT_EQ(DateTime::UtcNow(), afternoon);
}
