// How stats are written: alone, with an addition, and compared with others.
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"

#include "EngineTest.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/GameNames.h"
#include "protocol/enums/ItemKinds.h"

namespace {
// Builds stats from plain numbers and compares the finished lines, colour tags included, with the
// expected text. SetUp imports a small Korean sheet, so the names and units of the stats tested
// most are fixed here. The texts are shared by the whole program, which is why they are reset
// before and after each test. The tests go from one stat to lists, then to comparisons of two
// lists, and last to the switches that change the look.
class StatTextTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Localization::Reset();
        Localization::Sources()[0].Import("Key,Korean\n"
                                          "Data.Item.ItemOption.ADD_HP,체력 #\n"
                                          "Data.Item.ItemOption.ADD_ATTACK_SPEED,공격속도 #%\n"
                                          "TextData_ItemInfo.GetStatName.1035.33,\"가호 획득 \"\n");
    }
    void TearDown() override {
        Localization::Reset();
        EngineTest::TearDown();
    }
    static constexpr int hp = ToInt(Item_Option::ITO_ADD_HP), mp = ToInt(Item_Option::ITO_ADD_MP);
    static constexpr int speed = ToInt(Item_Option::ITO_ADD_ATTACK_SPEED);
    static constexpr int hpRecovery = ToInt(Item_Option::ITO_ADD_HP_NATURAL_RECOVERY);
    static constexpr int mpRecovery = ToInt(Item_Option::ITO_ADD_MP_RECOVERY);
    using Stats = StatFuntion::Stats;
    static Stats Of(std::initializer_list<std::array<int, 3>> stats) {
        Stats made;
        // The key is given twice, as the key of the entry and inside the stat, because the stat
        // has to know by itself what it is.
        for (auto [key, value, added] : stats) made.Add(key, {key, value, added});
        return made;
    }
};
} // namespace

TEST_F(StatTextTest, LinesHaveTheSignAndTheUnitOfTheStat) {
    // Zero and more get a plus with a space on each side, while a negative number brings its own
    // sign. INT_MIN is there because its sign can't be turned within an int. An addition stands
    // before the unit: 5 and 2 give "5 + 2%", with the tags around the addition.
    const struct {
        Item_GetStr_Diff Stat;
        const char *Value = "", *Line = "";
    } cases[] = {
        {{hp, 3, 0}, "3", "체력 + 3"},
        {{hp, -3, 0}, "-3", "체력 -3"},
        {{hp, 0, 0}, "0", "체력 + 0"},
        {{speed, 1234, 0}, "1234%", "공격속도 + 1234%"},
        {{hp, INT_MIN, 0}, "-2147483648", "체력 -2147483648"},
        {{speed, 5, 2},
         "5<size=20><color=#00FBFF> + 2</color></size>%",
         "공격속도 + 5<size=20><color=#00FBFF> + 2</color></size>%"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(c.Stat.GetValue_Str(), c.Value);
        EXPECT_EQ(StatString().GetStr_Diff(c.Stat), c.Line);
        // With false the name and the plus are left out, and only the value remains.
        EXPECT_EQ(StatString().GetStr_Diff(c.Stat, false), c.Value);
    }
    EXPECT_EQ(StatString().GetStr_Diff(Item_GetStr_Diff(hp, 3, 0).SetPositiveSign(true)), "체력 +3");
    EXPECT_EQ(StatString()
                  .Set_FormatType(enum_GetStr_Diff_Type::Basic_Info_Explain)
                  .GetStr_Diff(Item_GetStr_Diff(speed, 3, 0)),
              "공격속도 : 3%");
    // The name is the text of the stat without its "#%".
    EXPECT_EQ(GameNames::StatName(speed), "공격속도");
    EXPECT_EQ(StatGainText(speed, 3), "공격속도 + 3%");
    EXPECT_EQ(StatGainText(0, 3), "");
    // This name ends with a space in the sheet, yet only one space stands before the plus.
    EXPECT_EQ(StatGainText(OtherStat::Blessing, 100), "가호 획득 + 100");
}

TEST_F(StatTextTest, SinglesLeaveOutZeroAndKnowPercentages) {
    const Stats stats = Of({{hp, 10, 0}, {speed, 5, 0}, {hpRecovery, 0, 0}});
    EXPECT_EQ(StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, stats),
              (List<std::string>{"체력 + 10", "공격속도 + 5%"}));
    // As a change, the whole value counts as gained, so 10 is followed by a rise of 10.
    EXPECT_EQ(StatFuntion::MakeStr_Item_Info_Single(StatFuntion::AsChange, stats)[0],
              "체력 + 10 <size=20><color=#5AFF32>(▲10)</color></size>");
    // The keyed form keeps the recovery of 0 that the list leaves out.
    EXPECT_EQ(StatFuntion::MakeStr_Item_Info_Single_Dic(stats).Count(), 3);
}

TEST_F(StatTextTest, ComparisonsPutChangedStatsFirst) {
    // Speed falls from 5 to 3, HP stays at 10, MP is new with 1, and HP recovery of 4 is lost. The
    // lines come in just this order, so a stat that both sides have goes before one that only one
    // side has.
    const Stats before = Of({{hp, 10, 0}, {hpRecovery, 4, 0}, {speed, 5, 0}, {mpRecovery, 0, 0}});
    const Stats after = Of({{mp, 1, 0}, {speed, 3, 0}, {hp, 10, 0}, {mpRecovery, 0, 0}});
    List<std::string> lines = StatFuntion::MakeStr_Item_Info_Compare(before, after);
    ASSERT_EQ(lines.Count(), 4); // a stat that is 0 on both sides is left out
    EXPECT_EQ(lines[0], "<color=#FFFFFF>공격속도 + 3%</color> <size=20><color=#FF0000>(▼2%)</color></size>");
    EXPECT_EQ(lines[1], "<color=#FFFFFF>체력 + 10</color>"); // a stat that stays the same has nothing after it
    // The sheet above has no names for these two stats, so only their marks are checked.
    EXPECT_TRUE(Contains(lines[2], "▲1"));
    EXPECT_TRUE(Contains(lines[3], "▼4"));
    // Five different keys occur on the two sides together, and the one with 0 on both is kept
    // here.
    EXPECT_EQ(StatFuntion::MakeStr_Item_Info_Compare_Dic(before, after).Count(), 5);
    EXPECT_TRUE(StatFuntion::MakeStr_Item_Info_Compare({}, {}).Empty());
}

TEST_F(StatTextTest, ZeroPartsAndColoursLookAsTheyAreAskedTo) {
    EXPECT_EQ(Item_GetStr_Diff(hp, 0, 0).SetZeroToChar(true).GetValue_Str(), "-");
    // The addition is summed into the value, so 5 and 2 become a plain 7 without tags.
    EXPECT_EQ(Item_GetStr_Diff(hp, 5, 2).SetAddValueTo_Nomal(true).GetValue_Str(), "7");
    EXPECT_TRUE(Item_GetStr_Diff(speed, 5, 0).IsNeedPerkey());
    EXPECT_EQ(StatString().SetNeedPer(false).GetStr_Diff(Item_GetStr_Diff(speed, 5, 0), false), "5");
    // The colour is for values above zero: 3 is painted green, while -3 comes back without tags.
    const auto painted = [](int value) {
        return Item_GetStr_Diff(hp, value, 0).SetColor_ValueUp(enum_TextColor::Green).GetValue_Str();
    };
    EXPECT_EQ(painted(3), TextColours::RichTextColor(enum_TextColor::Green, "3"));
    EXPECT_EQ(painted(-3), "-3");
}
