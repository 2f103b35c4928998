// The roulette of the event window: its bets, and how its wheel turns.
#include "ui/events/EventWindowFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "protocol/RouletteBeads.h"
#include "ui/events/RouletteBets.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/RouletteWheel.h"

namespace {
// Each test starts with the roulette page open, two free tries and 100 beads to bet with. The
// helpers press what a player would press, and the server's side is played by handing answers to
// Arrives.
class RouletteTest : public EventWindowFixture {
protected:
    static constexpr float WholeSpin = 12.5f; // seconds until a spin shows its outcome
    static constexpr int Slots = RouletteBeads::Places;
    static constexpr int Opposite = Slots / 2; // the slot across from slot 0; the needle's angle there is 0
    void SetUp() override {
        EventWindowFixture::SetUp();
        ListWith(2);
        Open();
        Press(Kind::Roulette);
        page = window->RouletteEventCon();
    }
    void ListWith(int tries) {
        list.m_RouletteEventData = Running<RouletteEvent>([tries](auto roulette) {
            roulette.Bead = Potion;
            roulette.Tries = tries;
            roulette.Beads = 100;
        });
    }
    bool PressGrade(int grade) { return Tap(ObjectOf(page->list_RouletteGradeBetButton[grade])); }
    bool Spin() { return Tap(ObjectOf(page->Button_Start)); }
    void SpinForTenBeads() {
        ASSERT_TRUE(PressGrade(1));
        // The sliders are filled in the order in which grades are pressed, so the first slider
        // belongs to grade 1 here. The packet counts by grade instead, which is why the 10 is
        // looked for at index 1.
        page->list_RouletteBettingSlider[0]->OnEdit("10");
        ASSERT_TRUE(Spin());
        EXPECT_EQ(uint32_t(Sent<CP_ROULETTE_PROCESS>().ui32BetCostArr[1]), 10u);
    }
    // The server's answer to a spin that brings so many beads.
    static SP_ROULETTE_PROCESS Drawn(int beads) {
        SP_ROULETTE_PROCESS answer;
        answer.i16SelectedRouletteNumber = Opposite;
        answer.i16FreeTryRemainCount = 1;
        answer.i32Balance = 30;
        answer.i32RewardCnt = beads;
        return answer;
    }
    // Whether the wheel has as many slots of each grade as the grade's chance promises.
    bool ShowsChances() const {
        std::array<int, 6> slots{};
        for (const auto& slot : page->list_RouletteSlot) ++slots.at(static_cast<size_t>(slot->Grade()));
        return slots == std::array{6, 5, 3, 2, 1, 1};
    }
    Ref<RouletteEventCon> page;
};
} // namespace

TEST_F(RouletteTest, ANewDayBringsNewTries) {
    ListWith(3);
    Arrives(list);
    EXPECT_EQ(page->remainTryCount, 2) << "the player goes on with what is shown";
    // A full day is added, so the date changes whatever hour the test starts at. The list that
    // arrives next is the same as before, so only the clock can explain the new number.
    Game().realTimeSinceGameStart = now + 24 * 3600;
    Arrives(list);
    EXPECT_EQ(page->remainTryCount, 3);
}

// Two grades can hold a bet at once, and together they can't exceed the 100 beads. With 70 on
// grade 0, the 50 typed for grade 2 is cut to 30.
TEST_F(RouletteTest, BetsShareTheBalance) {
    ASSERT_TRUE(PressGrade(0) && PressGrade(2));
    // The tap itself succeeds, as the button takes it. That a third grade is refused shows only in
    // the toast.
    ASSERT_TRUE(PressGrade(3));
    EXPECT_TRUE(HasToast("UI.Event.RouletteEvent.ErrorMsg.MaxBetCount"));
    const auto& sliders = page->list_RouletteBettingSlider;
    sliders[0]->OnEdit("70");
    sliders[1]->OnEdit("50");
    EXPECT_EQ(page->m_BetAmountByGrade, (List<int64_t>{70, 0, 30, 0, 0, 0}));
    // The slider's scale stays the whole balance, not the 30 that were left: 30 / 100 = 0.3.
    EXPECT_FLOAT_EQ(sliders[1]->_Slider->Value(), 0.3f);
    // The first press takes the bet on grade 2 back, and the second places it again without an
    // amount. A chosen grade with no stake keeps the spin from being sent. One more press below
    // removes it, and then the 70 on grade 0 can go out.
    ASSERT_TRUE(PressGrade(2) && PressGrade(2));
    ASSERT_TRUE(Spin());
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.Event.RouletteEvent.ErrorMsg.NeedBetCount"));
    ASSERT_TRUE(PressGrade(2));
    ASSERT_TRUE(Spin());
    EXPECT_EQ(uint32_t(Sent<CP_ROULETTE_PROCESS>().ui32BetCostArr[0]), 70u);
}

TEST_F(RouletteTest, TheWheelTurnsToTheDrawnSlot) {
    using enum eProcessState;
    ASSERT_EQ(page->list_RouletteSlot.Count(), Slots);
    EXPECT_TRUE(ShowsChances());
    ASSERT_TRUE(PressGrade(0));
    page->list_RouletteBettingSlider[0]->OnEdit("70");
    // The refusal comes first, because the accepted spin leaves the wheel turning for the checks
    // below. It also shows that a refused spin keeps its bet: the second round sends the same 70
    // without any new input.
    for (const bool isRefused : {true, false}) {
        ASSERT_TRUE(Spin());
        EXPECT_EQ(uint32_t(Sent<CP_ROULETTE_PROCESS>().ui32BetCostArr[0]), 70u);
        window->Close();
        EXPECT_TRUE(IsShown(window)) << "not while the wheel may turn";
        SP_ROULETTE_PROCESS answer = Drawn(0);
        // Any result but 0 is a refusal, so true becomes 1 and puts the page back to Idle.
        answer.i32Result = isRefused;
        Arrives(answer);
        EXPECT_EQ(page->m_eProcessState, isRefused ? Idle : SlotSelectAnimation);
    }
    // After 10.5 seconds the needle has come to rest, but the outcome isn't shown yet. DeltaAngle
    // is needed because a needle slightly to the other side reads as almost 360 degrees, not as
    // almost 0.
    Pass(WholeSpin - 2);
    EXPECT_NEAR(std::abs(DeltaAngle(page->_needle->Arrow->Object().LocalRotation().EulerAngles().Z, 0)), 0, 0.1)
        << "it points at the drawn slot";
    Pass(2);
    EXPECT_EQ(page->m_eProcessState, Idle);
    EXPECT_TRUE(HasToast("UI.Event.RouletteEvent.BettingFail"));
    EXPECT_TRUE(ShowsChances()) << "whatever the spin had";
    // The text follows the balance in the answer, which here is also what remains of 100 after a
    // stake of 70.
    EXPECT_EQ(page->Text_RemainBetItem->GetText(), "30");
}

// The page stays in Anim_Result as long as the reward popup is open. Closing the popup is what
// brings it back to Idle, so this must work however the popup is closed.
TEST_F(RouletteTest, AWinIsShownUntilItIsClosed) {
    using enum eProcessState;
    SpinForTenBeads();
    Arrives(Drawn(20));
    Pass(WholeSpin);
    EXPECT_EQ(page->m_eProcessState, Anim_Result);
    const auto popup = manager->Find<UICon>(enum_UICon::UICon_Confirm_Reward);
    ASSERT_TRUE(popup && IsShown(popup));
    popup->Close(); // the back key closes it in this way
    Pass(0.2f);
    EXPECT_EQ(page->m_eProcessState, Idle);
}

TEST_F(RouletteTest, ASpinWithoutAnAnswerHoldsNobodyForLong) {
    SpinForTenBeads();
    // Right after a spin the window refuses to close, as TheWheelTurnsToTheDrawnSlot shows.
    // Without an answer that hold has ended by 11 seconds.
    Pass(11);
    window->Close();
    EXPECT_FALSE(IsShown(window));
}

// Chances come in hundredths of a percent, so 1250 is 12.50%. Odds come in ten-thousandths and are
// cut, not rounded: 12999 is 1.2999 and shows as 1.29, so a player is never promised more than he
// gets.
TEST_F(RouletteTest, GradesShowTheirChancesAndOdds) {
    const auto button = Templates::Make<RouletteEventBetGradeButton>("RouletteEventBetGradeButton", canvas);
    const struct {
        int Chance, Odds;
        const char *ChanceText, *OddsText;
    } grades[] = {
        {1250, 23456, "12.50%", "x 2.34"}, {10000, 12999, "100.00%", "x 1.29"}, {0, 15000, "0.00%", "x 1.50"}};
    for (const auto& each : grades) {
        button->Init(0, each.Chance, each.Odds);
        EXPECT_EQ(button->_Text_Prob->GetText(), each.ChanceText);
        EXPECT_EQ(button->_Text_Odds->GetText(), each.OddsText);
    }
}

TEST_F(RouletteTest, TheWheelShowsItsBeadsWithoutTheButtons) {
    UIManager::instance->dicSprite.Clear(); // the buttons have found the same pictures
    const auto slot = Templates::Make<RouletteEventSlot>("RouletteEventSlot", canvas);
    slot->SetSlotGrade(3);
    EXPECT_TRUE(slot->Image_WheelSlots->HasSprite());
}

TEST_F(RouletteTest, StakesStayWithinWhatIsHeld) {
    const auto slider = Templates::Make<RouletteBettingSlider>("RouletteBettingSlider", canvas);
    const struct {
        int64_t Most;
        const char* Typed;
        int64_t Stake;
    } stakes[] = {
        {100, "-5", 0},
        {100, "500", 100},
        {100, "99999999999999999999", 100}, // longer than any number of the game
        {100, "1,0", 10},
        {100, "29", 29},
        {100, "열", 29}, // not a number, so the amount stays as it was
        {0, "7", 1},     // the slider always has at least one step
        {3'000'000'000, "2999999999", 2'147'483'647},
    };
    // One slider serves all rows, so their order matters: the row that isn't a number expects the
    // 29 of the row before it. This also shows that setting the limits again keeps the amount. The
    // last row stops at the largest signed number of 32 bits, although 3,000,000,000 are held.
    for (const auto& each : stakes) {
        slider->SetSlider_MinMax(0, each.Most);
        slider->OnEdit(each.Typed);
        EXPECT_EQ(slider->GetCurrentBetAmount(), each.Stake) << each.Typed;
    }
}

// Here grades run from 1 to 6, while the slots of RouletteEventSlot count from 0. A number outside
// that range hides the picture instead of leaving an old one, since the same slot is used for each
// row.
TEST_F(RouletteTest, TheOtherSlotsCountTheirGradesFromOne) {
    const auto slot = Templates::Make<RouletteEventWheelSlot>("RouletteEventWheelSlot", canvas);
    const struct {
        int Grade;
        const char* Bead; // empty: none is shown
    } grades[] = {{1, "Img_Bead_D"}, {6, "Img_Bead_R"}, {0, ""}, {7, ""}, {-1, ""}};
    for (const auto& each : grades) {
        slot->SetSlotGrade(each.Grade);
        EXPECT_EQ(IsShown(slot->Image_WheelSlots) ? slot->Image_WheelSlots->SpriteName() : "", each.Bead) << each.Grade;
    }
}

// After ClearData the slider has no tie to the page: typing 50 changes neither the page's stake of
// 70 nor the slider's own amount, which stays 0.
TEST_F(RouletteTest, AClearedSliderTellsNobody) {
    ASSERT_TRUE(PressGrade(0));
    RouletteBettingSlider& slider = *page->list_RouletteBettingSlider[0];
    slider.OnEdit("70");
    slider.ClearData();
    slider.OnEdit("50");
    EXPECT_EQ(page->m_BetAmountByGrade[0], 70);
    EXPECT_EQ(slider.GetCurrentBetAmount(), 0);
}
