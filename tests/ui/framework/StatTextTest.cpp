// How stats are written: alone, with an addition, and compared with others.
#include "game/texts/StatFuntion.h"

#include "EngineTest.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "ui/framework/UIManager.h"

namespace {
// Checks the texts that StatFuntion and Item_GetStr_Diff make from stat values, down to signs,
// arrows and colour tags. SetUp loads a tiny table of names in place of the game's, so the
// expected lines don't hang on real translations. The tests build their stats with Of and compare
// whole lines where a name is loaded.
class StatTextTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        UIManager::instance = SceneObject::Create("UIManager")->AddComponent<UIManager>();
        Localization::Reset();
        // Just two names are loaded. The other stats used below have none here, so tests check
        // those by count or by the arrow in their line.
        Localization::Sources()[0].Import("Key,Korean\n"
                                          "Data.Item.ItemOption.ADD_HP,체력 #\n"
                                          "Data.Item.ItemOption.ADD_ATTACK_SPEED,공격속도 #%\n");
    }
    void TearDown() override {
        Localization::Reset();
        EngineTest::TearDown();
    }
    static constexpr int hp = ToInt(Item_Option::ITO_ADD_HP), mp = ToInt(Item_Option::ITO_ADD_MP);
    static constexpr int speed = ToInt(Item_Option::ITO_ADD_ATTACK_SPEED);
    static constexpr int hpRecovery = ToInt(Item_Option::ITO_ADD_HP_NATURAL_RECOVERY);
    static constexpr int mpRecovery = ToInt(Item_Option::ITO_ADD_MP_RECOVERY);
    StatFuntion texts;
    using Stats = StatFuntion::Stats;
    // Each entry is key, value and added part; the key is stored in the stat as well as used to
    // find it.
    static Stats Of(std::initializer_list<std::array<int, 3>> stats) {
        Stats made;
        for (auto [key, value, added] : stats) made.Add(key, {key, value, added});
        return made;
    }
};
} // namespace

// An arrow takes the place of the sign, so -3 becomes ▼3 and not ▼-3. Zero gets neither, and turns
// into a dash when asked to. INT_MIN is among the cases because its positive counterpart doesn't
// fit into an int.
TEST_F(StatTextTest, ValuesShowSignsArrowsAndAddedParts) {
    const struct {
        int Value = 0;
        bool Sign = false, Arrow = false, ZeroToChar = false;
        const char* Text = "";
    } cases[] = {
        {.Value = 3, .Text = "3"},
        {.Value = 3, .Sign = true, .Text = "+3"},
        {.Value = 3, .Sign = true, .Arrow = true, .Text = "▲3"},
        {.Value = -3, .Text = "-3"},
        {.Value = -3, .Sign = true, .Arrow = true, .ZeroToChar = true, .Text = "▼3"},
        {.Value = 0, .Sign = true, .Arrow = true, .Text = "0"},
        {.Value = 0, .Sign = true, .Arrow = true, .ZeroToChar = true, .Text = "-"},
        {.Value = INT_MIN, .Text = "-2147483648"},
    };
    for (const auto& c : cases) {
        Item_GetStr_Diff stat(hp, c.Value, 0);
        stat.SetPositiveSign(c.Sign).SetArrowSign(c.Arrow).SetZeroToChar(c.ZeroToChar);
        EXPECT_EQ(stat.GetValue_Str(), c.Text);
    }
    EXPECT_EQ(Item_GetStr_Diff(hp, 5, 2).GetValue_Str(), "5<size=20><color=#00FBFF> + 2</color></size>");
    // Adds both parts into one number, 5 + 2, without the small coloured addition.
    EXPECT_EQ(Item_GetStr_Diff(hp, 5, 2).SetAddValueTo_Nomal(true).GetValue_Str(), "7");
}

TEST_F(StatTextTest, SinglesLeaveOutZeroAndKnowPercentages) {
    Stats stats = Of({{hp, 10, 0}, {speed, 5, 0}, {hpRecovery, 0, 0}});
    EXPECT_EQ(texts.MakeStr_Item_Info_Single(StatFuntion::Plain, stats),
              (List<std::string>{"체력 + 10", "공격속도 + 5%"}));
    EXPECT_EQ(texts.MakeStr_Item_Info_Single(StatFuntion::AsChange, stats)[0],
              "체력 + 10 <size=20><color=#5AFF32>(<color=#5AFF32>▲10</color>)</color></size>");
    // The version with keys keeps the stat that is 0, so it has three entries where the plain list
    // has two.
    EXPECT_EQ(texts.MakeStr_Item_Info_Single_Dic(stats).Count(), 3);
}

TEST_F(StatTextTest, ComparisonsPutChangedStatsFirst) {
    // Speed falls from 5 to 3 and gives ▼2, while hp stays at 10. Only the second set has mp,
    // counted from 0 as ▲1; only the first has hpRecovery, counted down to 0 as ▼4. Those found in
    // one set alone follow the shared ones.
    Stats before = Of({{hp, 10, 0}, {hpRecovery, 4, 0}, {speed, 5, 0}, {mpRecovery, 0, 0}});
    Stats after = Of({{mp, 1, 0}, {speed, 3, 0}, {hp, 10, 0}, {mpRecovery, 0, 0}});
    List<std::string> lines = texts.MakeStr_Item_Info_Compare(before, after);
    ASSERT_EQ(lines.Count(), 4); // a stat that is 0 on both sides is left out
    EXPECT_EQ(lines[0], "<color=#FFFFFF>공격속도 + 3%</color> <size=20><color=#FF0000>(▼2%)</color></size>");
    EXPECT_EQ(lines[1], "<color=#FFFFFF>체력 + 10</color>"); // a stat that stays the same has nothing after it
    EXPECT_TRUE(Contains(lines[2], "▲1"));
    EXPECT_TRUE(Contains(lines[3], "▼4"));
    // Here the stat that is 0 on both sides counts too: five different keys in the two sets
    // together.
    EXPECT_EQ(texts.MakeStr_Item_Info_Compare_Dic(before, after).Count(), 5);
    EXPECT_TRUE(texts.MakeStr_Item_Info_Compare({}, {}).Empty());
}
