// Counting, cutting and filling texts, Korean ones above all.
#include "engine/TextTools.h"

#include <gtest/gtest.h>

// Measures, cuts, compares, splits and fills UTF-8 texts. Lengths and positions count UTF-16
// units, not bytes or characters, so cuts have to avoid the middle of a surrogate pair. Broken
// bytes are replaced and broken patterns returned unchanged, so bad input never ends in a failure.
TEST(TextTools, CountsAndCutsInUnits) {
    std::string text = "가a😀나";
    EXPECT_EQ(Utf16Length(text), 5);
    // The emoji takes units 2 and 3, so a cut after three would split it; it is left out whole.
    // For the same reason the part from 3 on begins behind it.
    EXPECT_EQ(CutText(text, 3), "가a");
    EXPECT_EQ(CutText(text, 4), "가a😀");
    EXPECT_EQ(SubText(text, 3), "나");
    EXPECT_EQ(SubText(text, 1, 1), "a");
    EXPECT_EQ(ToUtf8(ToUtf16(text)), text);
}

TEST(TextTools, BadInputIsReplacedAndNeverFails) {
    // Each broken sequence becomes one replacement character: the lone FF, the encoded surrogate
    // and the unfinished E0 80. The literal is split since the b would otherwise be read as
    // another hex digit of the escape.
    EXPECT_EQ(ToUtf16("a\xFF\xED\xA0\x80"
                      "b\xE0\x80"),
              u"a\uFFFD\uFFFDb\uFFFD");
    EXPECT_EQ(ToUtf8(std::u16string{0xD800, u'a', 0xDC00}), "\uFFFDa\uFFFD");
    EXPECT_EQ(Utf16Length("\xF0\x9F"), 1);
    EXPECT_EQ(ToUpper("\xC3"), "\uFFFD");
}

TEST(TextTools, NamesCompareWithoutCase) {
    EXPECT_TRUE(EqualsIgnoreCase("Name가É", "NAME가é"));
    EXPECT_FALSE(EqualsIgnoreCase("abc", "abcd"));
    EXPECT_TRUE(ContainsIgnoreCase("Skill_Cool", "l_c"));
    EXPECT_TRUE(IsFoundBy("Skill", "") && IsFoundBy("Skill", "KI"));
    EXPECT_FALSE(IsFoundBy("", "a"));
    EXPECT_LT(CompareIgnoreCase("a", "B"), 0);
}

TEST(TextTools, SplitsLiterally) {
    EXPECT_EQ(Split("a||b|", "|"), (List<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(Split("/57/120", "/", EmptyParts::Drop), (List<std::string>{"57", "120"}));
    EXPECT_EQ(Split("", "/"), (List<std::string>{""}));
    // A carriage return with a line feed is one break and each lone one is its own, hence the
    // empty line. The break at the end adds no further line.
    EXPECT_EQ(SplitLines("a\r\nb\r\rc\n"), (List<std::string>{"a", "b", "", "c"}));
    EXPECT_EQ(Join({"a", "", "b"}, "/"), "a//b");
    // The search goes from the left and on behind each match: the first two letters become b, and
    // the third stays.
    EXPECT_EQ(ReplaceAll("aaa", "aa", "b"), "ba");
    EXPECT_EQ(ReplaceAll("a", "", "b"), "a");
    EXPECT_EQ(Trim(" \r\na b\t"), "a b");
}

static const DateTime date(2024, 3, 5, 15, 4, 9);
static const TimeSpan span(3, 2, 7, 0);

TEST(TextTools, FillsPatterns) {
    // Doubled braces stand for one plain brace, so "{{{2}}}" is the value in braces.
    EXPECT_EQ(FormatText("{1}/{0:#,##0} {{{2}}}", 1234, "가", true), "가/1,234 {True}");
    EXPECT_EQ(FormatText("{0:D2}:{1:00}", 5, 7), "05:07");
    // The width fills with spaces on the left if it is positive, and on the right if it is
    // negative.
    EXPECT_EQ(FormatText("[{0,4}|{0,-4}]", 12), "[  12|12  ]");
}

TEST(TextTools, WritesDatesAndSpansAsThePatternSays) {
    EXPECT_EQ(FormatText("{0:yyyy-M-d HH:mm}", date), "2024-3-5 15:04");
    // A backslash keeps the next character as it is, so it isn't taken for a part of the date.
    EXPECT_EQ(FormatText("( ~ {0:yyyy\\년 M\\월d\\일} 까지)", date), "( ~ 2024년 3월5일 까지)");
    EXPECT_EQ(FormatText("{0:yyyy-MM-dd tt hh:mm:ss}", date), "2024-03-05 오후 03:04:09");
    // In a span, d counts whole days and hh the hours left over: 3 days, 2 hours and 7 minutes
    // give 3 and 02.
    EXPECT_EQ(FormatText("{0:d\\일hh\\시} 남음", span), "3일02시 남음");
    EXPECT_EQ(FormatText("{0:d.hh:mm:ss}|{0:hh\\:mm}|{0}", span), "3.02:07:00|02:07|3.02:07:00");
    EXPECT_EQ(FormatDate(date, "MM월 dd일 dddd tt"), "03월 05일 화요일 오후");
    EXPECT_EQ(FormatDate(date, "dddd tt", DateWords::Japanese), "火曜日 午後");
}

TEST(TextTools, ABrokenPatternStaysAsItIs) {
    // One bad placeholder is enough to give back the whole pattern, be it a lone brace, a missing
    // value such as {1} with just one given, or an open quote.
    for (const char* bad : {"{0", "0}", "{}", "{1}", "{-1}", "{a}", "{0,x}", "{0:'x}"})
        EXPECT_EQ(FormatText(bad, date), bad);
    EXPECT_EQ(FormatText("{0:yyyy}", span), "{0:yyyy}") << "a span has no year";
}
