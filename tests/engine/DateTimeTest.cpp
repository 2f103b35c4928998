// Dates and spans of time.
#include "engine/DateTime.h"
#include "engine/Clock.h"

#include <gtest/gtest.h>

TEST(DateTime, CountsLikeACalendar) {
    DateTime date = DateTime::FromUnixSeconds(1709651049);
    EXPECT_EQ(date, DateTime(2024, 3, 5, 15, 4, 9));
    EXPECT_EQ(date.UnixSeconds(), 1709651049);
    EXPECT_EQ(date.DayOfWeek(), 2);
    EXPECT_EQ(date.Date(), DateTime(2024, 3, 5));
    EXPECT_EQ(DateTime(2024, 2, 28).AddDays(2), DateTime(2024, 3, 1));
    EXPECT_EQ(DateTime(2024, 13, 32), DateTime(2025, 2, 1));
    EXPECT_EQ((DateTime(2024, 3, 1) - DateTime(2024, 2, 28, 22)).Hours(), 2);
    EXPECT_EQ(DateTime(), DateTime(1, 1, 1));
    EXPECT_EQ(DateTime() - TimeSpan(1, 0, 0), DateTime());
    EXPECT_EQ(DateTime(9999, 12, 31).AddDays(9).Year(), 9999);
    EXPECT_EQ(ParseDate(ToText(date)), date);
    EXPECT_FALSE(ParseDate("2024-02-30 00:00:00"));
    EXPECT_FALSE(ParseDate("soon"));

    Clock::UseManual(1709651049, 9 * 3600);
    EXPECT_EQ(DateTime::Now(), date.AddHours(9));
    EXPECT_EQ(DateTime::UtcNow(), date);
}
