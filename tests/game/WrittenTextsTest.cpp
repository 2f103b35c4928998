// How marks in texts become colours and lines, and how times and amounts are written.
#include "net/ConnectedTest.h"

#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"

using WrittenTextsTest = ConnectedTest;

// Each mark is replaced by itself, without a look at whether it has a partner: in the first case
// "^" closes a colour that was never opened. The type of the text decides which marks count, so
// the single "/" at the end of the chat text stays.
TEST_F(WrittenTextsTest, TextsAreMarkedUp) {
    const std::tuple<const char*, int, const char*> cases[] = {
        {"가|나^", TextColours::Talk, "가\n나</color>"},
        {"가|나^", TextColours::Chat + 1, "가|나^"}, // this type of text has no marks
        {"/힘/a^", TextColours::Talk, "<color=#FF3C37>a</color>"},
        {"/힘", TextColours::Talk, "<color=#ffffff>힘"}, // half of a mark, as while the text is typed out
        {"@명@a^/", TextColours::Chat, "<color=#FFF019>a</color>/"}};
    for (const auto& [text, type, expected] : cases) EXPECT_EQ(TextColours::StringFormat(text, type), expected) << text;
}

TEST_F(WrittenTextsTest, TimesNameTheirTwoLargestUnits) {
    // A negative length reads as zero. A day and half an hour is only "1일", as the next unit is
    // hours, of which there are none, and minutes would be a third step down. The clock doesn't
    // turn hours into days, so 50 hours stay "50:00:00". DDay shows that same clock below one day
    // and whole days from then on: 50 / 24 gives "D-2".
    const struct {
        int64_t Seconds;
        const char *Duration, *Clock, *DaysUntil;
    } lengths[] = {{-5, "0초", "00:00", "00:00"},
                   {59, "59초", "00:59", "00:59"},
                   {125, "2분 5초", "02:05", "02:05"},
                   {3600, "1시간", "01:00:00", "01:00:00"},
                   {11 * 3600 + 59 * 60 + 58, "11시간 59분", "11:59:58", "11:59:58"},
                   {86400 + 1800, "1일", "24:30:00", "D-1"},
                   {50 * 3600, "2일 2시간", "50:00:00", "D-2"}};
    for (const auto& one : lengths) {
        EXPECT_EQ(DurationText(one.Seconds), one.Duration);
        EXPECT_EQ(TimeLeftText(one.Seconds, TimeForm::Clock), one.Clock);
        EXPECT_EQ(TimeLeftText(one.Seconds, TimeForm::DDay), one.DaysUntil);
    }
    // 3725 seconds are 1 hour, 2 minutes and 5 seconds. Below an hour the wide clock leaves the
    // hours out, unless the form asks for them.
    EXPECT_EQ(TimeLeftText(3725, TimeForm::WideClock), "01 : 02 : 05");
    EXPECT_EQ(TimeLeftText(65, TimeForm::WideClock), "01 : 05");
    EXPECT_EQ(TimeLeftText(65, TimeForm::WideClockWithHours), "00 : 01 : 05");
    // The two numbers change their meaning with the length: minutes and seconds for 65 seconds,
    // but hours and minutes for 61 hours and 65 seconds, where the last 5 seconds are dropped.
    EXPECT_EQ(GuardianBackText(65).Time, "01 : 05");
    EXPECT_EQ(GuardianBackText(61 * 3600 + 65).Time, "61 : 01") << "hours and minutes";
}

TEST_F(WrittenTextsTest, DatesBeginWithTheYear) {
    const DateTime moment(2026, 6, 5, 9, 30, 15);
    EXPECT_EQ(DateText(moment), "2026-06-05");
    EXPECT_EQ(DateTimeText(moment), "2026-06-05 09:30");
    // 9:30:15 and 11 hours make 20:30:15, which the clock of half a day shows as 20 - 12 = 8.
    EXPECT_EQ(TimeOfDayWithSeconds(moment.AddHours(11)), "20:30:15");
    EXPECT_EQ(HalfDayClock(moment.AddHours(11)), "08:30:15");
    // Both ends are written by DateText here too, so the expectation holds in whatever time zone
    // the test runs.
    EXPECT_EQ(PeriodText(1'700'000'000, 1'700'086'400), DateText(1'700'000'000) + " ~ " + DateText(1'700'086'400));
}

TEST_F(WrittenTextsTest, AmountsShowTheirSignAndUnit) {
    // PercentText takes a number that is already in percent, so 0.666 becomes "0.67%", while
    // ChanceText takes a part of one, so 0.125 becomes "12.5%". Halves are rounded up: 2.5 gives
    // "3". 0.29 * 100 is slightly below 29 in binary, so plain cutting would show 28%. IsCutOff
    // does cut: 12.3456 gives "12.34%", not 12.35%. Chances too small for the usual digits get
    // more of them, as 0.002% does.
    const std::pair<std::string, const char*> cases[] = {
        {Amount(-1234567), "-1,234,567"},
        {Amount(2.5), "3"},
        {Amount(uint64_t{3'000'000'000}), "3,000,000,000"},
        {SignedAmount(1200), "+1,200"},
        {SignedAmount(-5), "-5"},
        {SignedAmount(0), "0"},
        {ArrowAmount(1200), "▲1,200"},
        {ArrowAmount(-5), "▼5"},
        {ArrowAmount(0), "-"},
        {StatAmount(1200), "+ 1,200"},
        {StatAmount(-5, "%"), "- 5%"},
        {StatAmount(0), "+ 0"},
        {StatInColumn(1200, "%"), "+1,200%"},
        {StatNumber(1200, StatDigits::Plain), "1200"},
        {StatRange(2, 5, "%"), "+ 2% ~ 5%"},
        {CountText("처치", 2, 1200), "처치 (2/1,200)"},
        {PlusText(10), "+10"},
        {WidePlusText(10), "+ 10"},
        {LevelText(20), "Lv.20"},
        {LevelText(3, LevelForm::TwoDigits), "Lv.03"},
        {NamedText("가격", Amount(5000)), "가격 : 5,000"},
        {MoneyText("엽전", MoneyText(5000, enum_CostType::Coin)), "엽전 5,000"},
        {PlacesOfReward(1, 3), "1 - 3"},
        {PlacesOfReward(4, 4), "4"},
        {FromToText("1", "5"), "1 ~ 5"},
        {FromToText("", "5"), "~ 5"},
        {MetresText(1234.56), "1,234.6m"},
        {MetresText(8, 0), "8m"},
        {PercentText(70), "70%"},
        {PercentText(0.666), "0.67%"},
        {PercentText(12.5), "12.5%"},
        {ChanceText(0.125), "12.5%"},
        {ChanceText(0.125, {.All = true}), "12.50%"},
        {ChanceText(0.123456, {.IsCutOff = true}), "12.34%"},
        {ChanceText(0.29, WholePercent), "29%"},
        {ChanceText(0.005, WholePercent), "0.5%"}, // what is possible never reads "0%"
        {ChanceText(0.00002), "0.002%"},
        {ChanceText(0), "0%"},
        {ChanceInText("<PERCENT>%입니다.", "<PERCENT>", 0.9), "90%입니다."},
        {ExpPartText(0.1234567, {.Most = 4, .All = true}), "12.3457%"},
        {ProgressText(0.2), "20.00%"},
        {LifePartText(0.455f), "46%"},
        {WeightText(0.875f), "87.5%"},
        {WeightText(0.875f, WeightIn::OlderWindow), "87.50%"},
    };
    for (const auto& [written, expected] : cases) EXPECT_EQ(written, expected);
}

// The limit is the number of names shown. ListWithRest counts what it leaves out, 3 - 1 = 2, and
// adds nothing when all names fit.
TEST_F(WrittenTextsTest, LongListsEndEarly) {
    const List<std::string> names{"가", "나", "다"};
    EXPECT_EQ(ListText(names), "가, 나, 다");
    EXPECT_EQ(ListText(names, 2), "가, 나 …");
    EXPECT_EQ(ListWithRest(names, 3), "가, 나, 다");
    EXPECT_EQ(ListWithRest(names, 1), "가 외 2가지");
}
