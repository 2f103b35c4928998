// Numbers from texts, as texts, and where they don't fit.
#include "engine/Numbers.h"

#include <gtest/gtest.h>

// Checks how numbers are cut, rounded, shifted, parsed and written, above all at the edges of
// their types. Conversions between numbers give a defined result for each input here, while
// parsing gives none when the text doesn't fit as a whole. Writing depends on the width of the
// value, since a float and a double of nearly the same size have different shortest forms.
TEST(Numbers, TruncatingIsDefinedForEveryValue) {
    constexpr double infinity = std::numeric_limits<double>::infinity();
    EXPECT_EQ(TruncateToInt<int>(-2.9), -2);
    EXPECT_EQ(TruncateToInt<int>(3e9), 2147483647);
    EXPECT_EQ(TruncateToInt<int>(-3e9), -2147483648);
    EXPECT_EQ(TruncateToInt<int>(std::nan("")), -2147483648);
    // Infinity isn't held at the upper end as 3e9 is, but gives the lowest int, like NaN.
    EXPECT_EQ(TruncateToInt<int>(infinity), -2147483648);
    EXPECT_EQ(TruncateToInt<uint32_t>(4294967295.0), 4294967295u);
    EXPECT_EQ(TruncateToInt<uint32_t>(-1), 0u);
    EXPECT_EQ(TruncateToInt<int64_t>(9.3e18), std::numeric_limits<int64_t>::max());
    EXPECT_EQ(TruncateToInt<uint8_t>(255.9), 255);
}

TEST(Numbers, HalvesAreRoundedToTheEvenNeighbour) {
    EXPECT_EQ(RoundToInt(2.5), 2);
    EXPECT_EQ(RoundToInt(3.5), 4);
}

TEST(Numbers, ShiftsCountWithinTheWidth) {
    // The count is taken modulo the 32 bits of an int: 33 becomes 1, so 1 turns into 2. With 64
    // bits, 33 stays 33.
    EXPECT_EQ(ShiftLeft(1, 33), 2);
    EXPECT_EQ(ShiftRight(-8, 1), -4);
    EXPECT_EQ(ShiftLeft(uint64_t(1), 33), uint64_t(1) << 33);
}

TEST(Numbers, CellsParseWithinTheirWidth) {
    EXPECT_EQ(ParseNumber<int>(" \t+12 \r"), 12);
    EXPECT_EQ(ParseNumber<int>("-2147483648"), std::numeric_limits<int>::min());
    EXPECT_EQ(ParseNumber<int64_t>("9223372036854775807"), std::numeric_limits<int64_t>::max());
    for (const char* bad : {"", " ", "2147483648", "1.5", "1,000", "+-1", "0x10", "1 2", "12;", "-"})
        EXPECT_FALSE(ParseNumber<int>(bad)) << bad;
    EXPECT_FALSE(ParseNumber<uint32_t>("-1"));
    // The sign alone is no reason to refuse: -0 is 0 and fits, while -1 above has no unsigned
    // value.
    EXPECT_EQ(ParseNumber<uint32_t>("-0"), 0u);
    EXPECT_FALSE(ParseNumber<uint8_t>("256"));
    EXPECT_EQ(ParseNumber<float>(" 0.85"), 0.85f);
    for (const char* bad : {"nan", "inf", "1e99", "", "1.2.3"}) EXPECT_FALSE(ParseNumber<float>(bad)) << bad;
}

TEST(Numbers, AreWrittenAsTheirFormatSays) {
    // In these patterns a 0 forces a digit and a # drops it when it isn't needed, so 0 becomes "0"
    // with "#,##0" but nothing with "#,###". A percent sign multiplies by 100, as 0.256 gives
    // 25.6%. Halves go away from zero here: 1234.5 with N0 gives 1,235, unlike RoundToInt.
    struct {
        NumberValue Value;
        const char* Format;
        const char* Expected;
    } cases[] = {
        {1234567, "#,##0", "1,234,567"},
        {-1234, "#,##0", "-1,234"},
        {std::numeric_limits<int64_t>::min(), "#,##0", "-9,223,372,036,854,775,808"},
        {0, "#,##0", "0"},
        {0, "#,###", ""},
        {999.5, "#,##0", "1,000"},
        {1234.5, "#,##0.###", "1,234.5"},
        {0.12345f, "#,##0.###", "0.123"},
        {1234.5678f, "#,##.###", "1,234.568"},
        {7, "00", "07"},
        {0, "##", ""},
        {0.5, "0.##", "0.5"},
        {0.256, "0.0%", "25.6%"},
        {1234.5, "N0", "1,235"},
        {0.0504f, "N3", "0.050"},
        {1234567.891, "N2", "1,234,567.89"},
        {10.45, "f1", "10.5"},
        {-0.001, "F2", "0.00"},
        {99.999f, "F2", "100.00"},
        {2.5, "P", "250.00%"},
        {0.00012f, "P4", "0.0120%"},
        {0.87f, "P0", "87%"},
        {7, "D3", "007"},
        {-7, "D2", "-07"},
        {123456, "D5", "123456"},
        {7, "no digits", "7"},
    };
    for (const auto& [value, format, expected] : cases) EXPECT_EQ(FormatNumber(value, format), expected) << format;
}

TEST(Numbers, ShortestFormTellsTheWidthApart) {
    EXPECT_EQ(ToText(0.1f), "0.1");
    // Widened to a double, 0.1f shows its error within 15 significant digits.
    EXPECT_EQ(ToText(double(0.1f)), "0.100000001490116");
    EXPECT_EQ(ToText(1500 / 1000.f), "1.5");
    EXPECT_EQ(ToText(30000 / 1000.f), "30");
    // Floats of this size lie 8 apart, and 123456792 is the one nearest to 123456789.
    EXPECT_EQ(ToText(123456789.f), "123456792");
    EXPECT_EQ(ToText(-0.0001f), "-0.0001");
    EXPECT_EQ(ToText(0.0), "0");
    EXPECT_EQ(ToText(uint8_t(200)), "200");
    EXPECT_EQ(ToText(true), "True");
}
