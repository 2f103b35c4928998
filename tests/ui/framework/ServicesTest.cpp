// What every window asks for: texts of times, sums and currencies, gauges, a flash, and the cover over locked input.
#include "net/ConnectedTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/FadeInOutManager.h"

namespace {
class ServicesTest : public ConnectedTest {
protected:
    // Reads the instance at each call, so no reference to it is kept between tests.
    UIManager& Windows() { return *UIManager::instance; }
};
} // namespace

TEST_F(ServicesTest, TextsAreMarkedUp) {
    // In Talk, | breaks the line, ^ closes the colour, and a letter between two slashes opens one.
    // In Chat the mark stands between @ signs, and a lone slash stays as it is. A type that is
    // neither gets its text back unchanged.
    const std::tuple<const char*, int, const char*> cases[] = {
        {"가|나^", TextColours::Talk, "가\n나</color>"},
        {"가|나^", TextColours::Chat + 1, "가|나^"}, // of neither type
        {"/힘/a^", TextColours::Talk, "<color=#FF3C37>a</color>"},
        {"/힘", TextColours::Talk, "<color=#ffffff>힘"}, // half of a mark, while the text is being typed out
        {"@명@a^/", TextColours::Chat, "<color=#FFF019>a</color>/"}};
    for (const auto& [text, type, expected] : cases) EXPECT_EQ(TextColours::StringFormat(text, type), expected) << text;
}

TEST_F(ServicesTest, ALineThatIsALittleTooLongBreaksInTheMiddle) {
    Ref<Text> label = RectTransform::Create("label")->Object().AddComponent<Text>();
    // Makes the label as wide as the given part of its text. The text must be set first, because
    // the preferred width depends on it. With 0.7 the text needs about 1.4 lines, so two are
    // enough; with 0.4 it needs 2.5 and is left alone.
    auto broken = [&](const std::string& text, float part) {
        label->SetText(text);
        label->Rectangle().SetSize({label->PreferredWidth() * part, 40});
        TextColours::SetTwoLineText(text, label);
        return label->GetText();
    };
    EXPECT_EQ(broken("가나 다라 마바", 0.7f), "가나 다라\n마바");
    // Of these 8 characters the spaces are at 3 and 5, each one away from the middle at 4. In the
    // line before they are at 2 and 5, so the second was nearer.
    EXPECT_EQ(broken("가나다 라 마바", 0.7f), "가나다\n라 마바"); // of two equally near spaces the first
    // Without a space there is nowhere to break, so the text stays as it is.
    EXPECT_EQ(broken("가나다라마바사", 0.7f), "가나다라마바사");
    EXPECT_EQ(broken("가나 다라 마바", 0.4f), "가나 다라 마바");
}

TEST_F(ServicesTest, Times) {
    // A duration shows at most two neighbouring units and leaves out those that are 0: a day and
    // 30 minutes is just "1일", as the hours are 0 and the minutes come too late. The clock shows
    // hours from 3600 seconds on and lets them run past 24. The last form is a clock below one
    // day, then whole days rounded down, so 50 hours give D-2. Negative times count as 0.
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
        EXPECT_EQ(ClockText(one.Seconds), one.Clock);
        EXPECT_EQ(DaysUntilText(one.Seconds), one.DaysUntil);
    }
    // 3725 seconds are 1 hour, 2 minutes and 5 seconds. Hours that are 0 are left out unless the
    // second argument asks for them.
    EXPECT_EQ(WideClockText(3725) + "|" + WideClockText(65) + "|" + WideClockText(65, true),
              "01 : 02 : 05|01 : 05|00 : 01 : 05");
    const DateTime moment(2026, 6, 5, 9, 30, 15);
    EXPECT_EQ(DateText(moment) + "|" + DateTimeText(moment), "2026-06-05|2026-06-05 09:30");
    // Compared with DateText and not with fixed dates, so the result doesn't hang on the time zone
    // of the machine.
    EXPECT_EQ(PeriodText(1'700'000'000, 1'700'086'400), DateText(1'700'000'000) + " ~ " + DateText(1'700'086'400));
}

TEST_F(ServicesTest, Amounts) {
    // 2.5 is rounded up to 3. Three billion doesn't fit into a signed 32-bit number, so it shows
    // that large sums aren't cut.
    EXPECT_EQ(Amount(-1234567) + "|" + Amount(2.5) + "|" + Amount(uint64_t{3'000'000'000}),
              "-1,234,567|3|3,000,000,000");
    // Zero is the special case of these forms: no sign here, a dash with arrows, and a plus in
    // stats.
    EXPECT_EQ(SignedAmount(1200) + "|" + SignedAmount(-5) + "|" + SignedAmount(0), "+1,200|-5|0");
    EXPECT_EQ(ArrowAmount(1200) + "|" + ArrowAmount(-5) + "|" + ArrowAmount(0), "▲1,200|▼5|-");
    EXPECT_EQ(StatAmount(1200) + "|" + StatAmount(-5, "%") + "|" + StatAmount(0) + "|" + StatRange(2, 5, "%"),
              "+ 1,200|- 5%|+ 0|+ 2% ~ 5%");
    EXPECT_EQ(CountText("처치", 2, 1200) + "|" + LevelText(20) + "|" + NamedText("가격", Amount(5000)),
              "처치 (2/1,200)|Lv.20|가격 : 5,000");
    // The number is already a percentage and not a share of 1. It is rounded to two decimals, and
    // zeros at the end are dropped.
    EXPECT_EQ(PercentText(70) + "|" + PercentText(0.666) + "|" + PercentText(12.5), "70%|0.67%|12.5%");
}

TEST_F(ServicesTest, EachCurrencyHasOneName) {
    // Name is the text itself, while Held and SameTexts are keys into the table of words. All keys
    // of SameTexts must read the same as the name.
    const struct {
        enum_CostType Kind;
        const char *Name, *Held;
        std::vector<const char*> SameTexts;
    } currencies[] = {
        {enum_CostType::Coin, "엽전", "UI.BASIC.CURCOIN", {"UI.ALL_GOODS_TYPE.Coin", "UI.Mail.Goods.Bronze"}},
        {enum_CostType::Silver,
         "무료 다이아",
         "UI.BASIC.CURSILVER",
         {"UI.ALL_GOODS_TYPE.FreeDia", "UI.Mail.Goods.Silver"}},
        {enum_CostType::Gold, "유료 다이아", "UI.BASIC.CURGOLD", {"UI.ALL_GOODS_TYPE.Dia", "UI.Mail.Goods.Gold"}}};
    for (const auto& one : currencies) {
        EXPECT_EQ(Windows().GetName_Goods(one.Kind), one.Name);
        EXPECT_EQ(Windows().GetName_Held(one.Kind), Words(one.Held));
        for (const char* key : one.SameTexts) EXPECT_EQ(Words(key), one.Name) << key;
    }
    EXPECT_EQ(Windows().GetName_Held(enum_CostType::TotalDia), "보유 다이아");
}

TEST_F(ServicesTest, CurrenciesAreCountersOrItems) {
    // This currency is held as items. Two stacks of two billion have to be added up to four
    // billion, which is more than a 32-bit int holds, and the third item must not be counted.
    constexpr int Token = ToInt(CoinItemIndex::Heughyeolgong), SomethingElse = 1;
    uint64_t unique = 0;
    for (int index : {Token, Token, SomethingElse}) {
        auto item = std::make_shared<ItemLiveData_New>();
        item->index = index;
        item->qtx = 2'000'000'000;
        Game().inventoryItems_New.Set(++unique, item);
    }
    Game().money = 3'000'000'000;
    EXPECT_EQ(Windows().GetValueOfPriceType(enum_CostType::Heughyeolgong), 4'000'000'000);
    // The largest int as a cost, against three billion coins: the comparison must not squeeze the
    // money into an int.
    EXPECT_TRUE(Windows().CheckCost(enum_CostType::Coin, 2'147'483'647));
    // Refused even at a cost of 0, so this kind can't be used to pay at all.
    EXPECT_FALSE(Windows().CheckCost(enum_CostType::PetEXP, 0));
    // The table is shared, so its list is kept and put back at the end. The checks between are
    // EXPECTs, which don't leave the test early. With {7, 8} the second event coin is 8, and the
    // third has no entry, which gives 0.
    List<int>& eventCoins = TextDataHolder::GetTextData_Define().List_EventCost_Value;
    List<int> kept = std::exchange(eventCoins, {7, 8});
    EXPECT_EQ(Windows().GetPriceTypeItemindex(enum_CostType::EventCoin_2), 8);
    EXPECT_EQ(Windows().GetPriceTypeItemindex(enum_CostType::EventCoin_3), 0); // none runs
    eventCoins = kept;
    // The index is filled up with zeros to five digits.
    EXPECT_EQ(Windows().GetCostIconStr(enum_CoinType::Item, 77), "ITEM00077");
}

TEST_F(ServicesTest, TheNewerGaugeTakesThePlaceOfTheOlder) {
    std::string ran;
    auto gauge = RectTransform::Create("gauge")->Object().AddComponent<Slider>();
    Windows().StartAutoQuestGuage(1, gauge, [&] { ran += "a"; });
    // Half of the first gauge's second, so it is still running when the next one starts.
    App::RunFrame(0.5);
    Windows().StartAutoQuestGuage(1, gauge, [&] { ran += "b"; });
    // Waits until no gauge is running, so "c" has to come after "b". "a" is missing because its
    // gauge was replaced before it was full.
    Windows().Start(Windows().AutuQuestCoroutineCheck([&] { ran += "c"; }));
    App::RunFrames(90);
    EXPECT_EQ(ran, "bc");
    EXPECT_FALSE(gauge->Object().ActiveSelf());
    Windows().StartAutoQuestGuage(1, gauge, [&] { ran += "d"; });
    // Closing drops the callback too, so "d" isn't added however many frames follow.
    Windows().CloseAutoQuestGuage(&gauge->Object());
    App::RunFrames(90);
    EXPECT_EQ(ran, "bc");
    Windows().StartAutoQuestGuage(1, gauge, [&] { ran += "e"; });
    App::RunFrame(0.1);
    // Switching the object off stops its coroutines halfway, so the gauge can't report its own
    // end. The check below must still see that none is running, and "e" stays out.
    Windows().Object().SetActive(false); // as at a logout
    App::RunFrame(0.1);
    Windows().Object().SetActive(true);
    Windows().Start(Windows().AutuQuestCoroutineCheck([&] { ran += "f"; }));
    App::RunFrames(10);
    EXPECT_EQ(ran, "bcf") << "a gauge that was cut off holds nothing up";
}

TEST_F(ServicesTest, AFlashUncoversTheScreenOnce) {
    auto fade = SceneObject::Create("fade")->AddComponent<FadeInOutManager>();
    fade->Canvas_UICover_Screen = SceneObject::Create("cover", &fade->Object());
    fade->FadeInOutImage = RectTransform::Create("image", fade->Canvas_UICover_Screen)->Object().AddComponent<Image>();
    App::RunFrame(0.1);
    std::string calls;
    fade->StartFadeIn(1, Color::White, [&] { calls += "done"; });
    // The first flash is still running, so this one is dropped and its callback isn't called.
    fade->StartFadeIn(1, Color::White, [&] { calls += "never"; });
    App::RunFrames(3);
    EXPECT_TRUE(fade->Canvas_UICover_Screen->ActiveSelf());
    App::RunFrames(200);
    EXPECT_EQ(calls, "done");
    EXPECT_FALSE(fade->Canvas_UICover_Screen->ActiveSelf());
}

TEST_F(ServicesTest, ACoverLiesOverTheScreenWhileTheInputIsLocked) {
    const SceneObject& cover = UIManager::instance->UILoadingControler_->Object();
    InputLock lock(UILock::Gem, *UIManager::instance);
    EXPECT_TRUE(cover.ActiveSelf());
    // The lock shows the cover for as long as it is held, and releasing it hides the cover at
    // once, without a frame between.
    lock.Release();
    EXPECT_FALSE(cover.ActiveSelf());
}
