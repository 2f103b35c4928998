// The games among the events: their presses, what they ask the server, and how they show its answers.
#include "ui/events/EventWindowFixture.h"

#include "engine/DateTime.h"
#include "engine/ui/Slider.h"
#include "game/records/Events.h"
#include "tables/events/EventPageTables.h"
#include "tables/events/EventTables.h"
#include "ui/events/BettingEventCon.h"
#include "ui/events/BingoEventCon.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/events/NpcContributionRows.h"
#include "ui/events/NpcSummonEventCon.h"
#include "ui/events/RouletteBets.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/RouletteWheel.h"
#include "ui/events/YutnoriManager.h"
#include "ui/events/YutnoriMovement.h"
#include "ui/events/YutnoriRewardCon.h"
#include "ui/events/YutnoriUIManager.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"

// Plays the event games through the open window: server data arrives, buttons are pressed, the
// request is checked, an answer is fed in, and time passes until the page shows the outcome. The
// fixtures below fill the event list before they open the window and keep the page or its answer
// packet for the tests. A request has to be checked before its answer is given, and results are
// looked for only after the animation had time to end. ObjectOf turns a widget reference into the
// scene object that Tap works on.
class EventGamesTest : public EventWindowTest {
protected:
    template <typename Part>
    static Ref<SceneObject> ObjectOf(const Ref<Part>& part) {
        return &part->Object();
    }
};

// --- The bingo

namespace {
class BingoEventTest : public EventGamesTest {
protected:
    static constexpr int ChoiceTicket = 3992, Cell = 7, Line = 3;
    void SetUp() override {
        EventGamesTest::SetUp();
        EventInfo_3& event = list.m_NewYearBingoInfo;
        event = Listed<BingoEvent>([](auto bingo) { bingo.MostResets = 1; });
        // The assignment above replaces the whole record, so the number and the times have to be
        // set after it.
        event.uEUnique = 30;
        event.uStartTime = now - 10;
        event.uEndTime = now + 10'000;
        for (EventInfo_2& cell : list.m_NewYearBingoCellInfo) cell = Potions(1);
        for (EventInfo_2& line : list.m_NewYearBingoLineInfo) line = Potions(2);
        // Reward i asks for i + 1 lines in total, so a single line opens rewards[0] and leaves
        // rewards[1] closed.
        for (int i = 0; i < 12; ++i) list.m_NewYearBingoCumuInfo[i] = Potions(3, i + 1);
        Own(ChoiceTicket);
        Open();
        Press(Kind::NewYearBingo);
        page = window->bingoEventCon();
        ASSERT_TRUE(IsShown(page));
    }
    void ExpectClaim(Type type, int place) {
        // The two-argument form hides the one of the base class, so the call must name that class.
        EventGamesTest::ExpectClaim(type, place, list.m_NewYearBingoInfo.uEUnique);
    }
    bool IsMarked(int cell) const { return IsShown(page->list_Bingo_Cell[cell]->Go_AttainCheck); }
    Ref<BingoEventCon> page;
};
} // namespace

TEST_F(BingoEventTest, ATicketMarksTheChosenCell) {
    // The player owns just the ticket for choosing, and the new board has no finished line that
    // would permit a reset.
    EXPECT_FALSE(page->btn_Random->TakesTouches || page->btn_Reset->TakesTouches);
    ASSERT_TRUE(Tap(ObjectOf(page->btn_Choice)));
    ASSERT_TRUE(Tap(ObjectOf(page->list_Bingo_Cell[Cell])));
    EXPECT_TRUE(Sent().Empty()) << "it asks before the ticket is spent";
    ASSERT_TRUE(IsShown(page->Confirm_BingoDetail));
    page->Confirm_BingoDetail->Accept();
    ExpectClaim(Type::BingoChoice, Cell);
    EXPECT_FALSE(IsShown(page->image_Block));
    Answer(Type::BingoChoice, Cell);
    Answer(Type::BingoLineReward, Line);
    Pass(0.6f);
    EXPECT_TRUE(IsMarked(Cell));
    EXPECT_TRUE(IsShown(page->list_Bingo_Reward_Line[Line]->Go_AttainCheck));
    ASSERT_TRUE(Tap(ObjectOf(page->list_Bingo_Cell[Cell + 1])));
    EXPECT_TRUE(Sent().Empty()) << "without a ticket a press only shows what the cell holds";
}

TEST_F(BingoEventTest, ANewBoardKeepsWhatAllLinesHaveGiven) {
    Answer(Type::BingoChoice, Cell);
    Pass(0.6f);
    ASSERT_TRUE(IsMarked(Cell));
    // The two counts differ on purpose. The rewards for lines follow the total of 1, so rewards[1]
    // stays closed although three lines are told for this board.
    Tell(EventNumber::Bingos, 1);
    Tell(EventNumber::BingosOnBoard, 3);
    EXPECT_TRUE(page->btn_Reset->TakesTouches);
    const auto& rewards = page->list_Bingo_Accumulate_Reward;
    EXPECT_TRUE(rewards[0]->btn_Receive->TakesTouches && !rewards[1]->btn_Receive->TakesTouches);
    rewards[0]->ClickReceive();
    ExpectClaim(Type::BingoCumReward, 0);
    Answer(Type::BingoCumReward, 0);
    page->ClickResetConfirm(true);
    ExpectClaim(Type::BingoReset, 0);
    Answer(Type::BingoReset);
    // The three lines are told again so that an empty board cannot be what keeps the button off.
    // One reset is used and MostResets is 1, so the limit alone has to do it.
    Tell(EventNumber::BingoResets, 1);
    Tell(EventNumber::BingosOnBoard, 3);
    EXPECT_FALSE(IsMarked(Cell) || page->btn_Reset->TakesTouches);
    EXPECT_TRUE(IsShown(rewards[0]->image_Block)) << "what was received stays so";
}

TEST_F(BingoEventTest, ItsTabGoesWithIt) {
    list.m_NewYearBingoInfo = {};
    Arrives(list);
    EXPECT_FALSE(IsTabShown(Kind::NewYearBingo));
}

// --- Rock, paper, scissors

namespace {
class RockPaperScissorsTest : public EventGamesTest {
protected:
    using Outcome = BettingEventCon_STATE;
    static constexpr int Price = 50, LeastLevel = 5, Rock = 1;
    static constexpr float WholeThrow = 4.5f; // seconds until its outcome is told
    void SetUp() override {
        EventGamesTest::SetUp();
        // The points cover one match and no second: 60 less the price of 50 leaves 10, the number
        // BeginWithRock later reports as the remainder.
        list._RockPaperScissorsUserInfo = Running<MatchEvent>([](auto match) { match.Points = Price + 10; });
        // Two numbers share this field, the price in the upper 16 bits and the least level in the
        // lower: 50 << 16 | 5 is 3,276,805. It is set after the record was assigned, which would
        // otherwise overwrite it.
        list._RockPaperScissorsUserInfo.dwProgressInfo = Price << 16 | LeastLevel;
        for (EventInfo_4& step : list._RockPaperScissorsRewardList)
            step = {.i32RewardIndex = Potion, .i32RewardValue = 1};
        me->level = LeastLevel;
        Open();
        Press(Kind::RockPaperScissors);
        page = window->RockPaperScissorsEventCon();
    }
    void ExpectDecision(int decision) { EXPECT_EQ(int(Sent<CP_ROCK_PAPER_SCISSORS>().i32UserDecision), decision); }
    // Fills in only what differs between answers. The progress state, the remaining points and the
    // refresh flag keep their values from the reply before, so a caller that needs others must set
    // them first.
    void Reply(int decision, Outcome outcome = Outcome::DRAW, int wins = 0) {
        answer.i16UserDecision = static_cast<int16_t>(decision);
        answer.i16GameResult = static_cast<int16_t>(ToInt(outcome));
        answer.i8WinningStreak = static_cast<int8_t>(wins);
        Arrives(answer);
    }
    // Leaves the match begun and rock selected, but not yet thrown. The selection alone sends
    // nothing; Throw presses the play button and checks that the number of rock goes out.
    void BeginWithRock() {
        ASSERT_TRUE(Tap(ObjectOf(page->objEventFrame_Info->GameStartButton_first)));
        ExpectDecision(MatchDecision::Begin);
        answer.i8ProgressState = true;
        answer.i32RemainPoint = 10;
        Reply(MatchDecision::Begin);
        ASSERT_TRUE(Tap(ObjectOf(page->objEventFrame_Select->BtnSelect[Rock])));
    }
    // Returns as soon as the answer has arrived, while the throw is still being shown. A caller
    // has to let WholeThrow pass before it looks at the outcome or throws again.
    void Throw(Outcome outcome, int wins) {
        ASSERT_TRUE(Tap(ObjectOf(page->objEventFrame_Select->btn_Play)));
        ExpectDecision(Rock);
        answer.i32RefreshFlag = outcome == Outcome::DEFEAT;
        Reply(Rock, outcome, wins);
    }
    // Whether the reward for so many wins is marked; that for none is a consolation.
    bool IsSure(int wins) const { return IsShown(page->objEventFrame_Select->listItem_WingSocre[wins]->CheckBoxImg); }
    Ref<BettingEventCon> page;
    SP_ROCK_PAPER_SCISSORS answer;
};
} // namespace

TEST_F(RockPaperScissorsTest, AMatchAsksForALevelAndPoints) {
    const auto& info = *page->objEventFrame_Info;
    EXPECT_EQ(info.textStartGame_first->GetText(), "시작 (50포인트)");
    me->level = LeastLevel - 1;
    ASSERT_TRUE(Tap(ObjectOf(info.GameStartButton_first)));
    EXPECT_TRUE(Sent().Empty());
    me->level = LeastLevel;
    BeginWithRock();
    EXPECT_EQ(page->textMyPoint->GetText(), "10");
}

TEST_F(RockPaperScissorsTest, AWinRaisesTheRewardOnceItWasShown) {
    BeginWithRock();
    Throw(Outcome::WIN, 1);
    EXPECT_TRUE(Locks().contains(UILock::RockPaperScissors)) << "until the throw has been shown";
    Pass(WholeThrow);
    EXPECT_FALSE(Locks().contains(UILock::RockPaperScissors));
    EXPECT_EQ(page->objEventFrame_Game->text_Talk->GetText(), "이겼습니다!");
    EXPECT_TRUE(IsSure(0) && IsSure(1));
    EXPECT_FALSE(IsSure(2));
}

TEST_F(RockPaperScissorsTest, ALostThrowLeavesTheConsolation) {
    const auto& info = *page->objEventFrame_Info;
    const auto& choice = *page->objEventFrame_Select;
    BeginWithRock();
    // A win comes first so that the defeat has a marked reward to take away; otherwise IsSure(1)
    // would be false in any case.
    Throw(Outcome::WIN, 1);
    Pass(WholeThrow);
    Throw(Outcome::DEFEAT, 0);
    Pass(WholeThrow);
    // After a defeat the match cannot go on: neither the play button nor the start button reacts,
    // and ending the match is the way to the consolation.
    EXPECT_FALSE(choice.btn_Play->Interactable());
    EXPECT_FALSE(IsSure(1));
    ASSERT_TRUE(Tap(ObjectOf(choice.btn_Pre)));
    EXPECT_EQ(info.textEndGame->GetText(), "위로 보상 받기");
    EXPECT_FALSE(info.GameStartButton->Interactable());
    ASSERT_TRUE(Tap(ObjectOf(info.GameEndButton)));
    ExpectDecision(MatchDecision::End);
    answer.i8ProgressState = false;
    Reply(MatchDecision::End);
    EXPECT_TRUE(IsShown(info.objNormalFrame));
    // The reply that ended the match still carried 10 remaining points, and a new one costs 50.
    info.GameStartButton_first->Click();
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.Event.RockPaperScissors.OpenSelect.Failure"))
        << "too few points are left";
}

TEST_F(RockPaperScissorsTest, AThrowThatNobodySeesToItsEndLocksNothing) {
    BeginWithRock();
    Throw(Outcome::WIN, 1);
    // A tenth of a second is far from the 4.5 a throw takes, so the lock is still held when the
    // page is hidden. Hiding has to release it, or input would stay locked with no page left to
    // finish the throw.
    App::RunFrame(0.1);
    EXPECT_FALSE(Locks().empty());
    ShowPart(page, false);
    EXPECT_TRUE(Locks().empty());
}

// --- The roulette

namespace {
class RouletteEventTest : public EventGamesTest {
protected:
    static constexpr float WholeSpin = 12.5f; // seconds until its outcome is told
    void SetUp() override {
        EventGamesTest::SetUp();
        ListWith(2);
        Open();
        Press(Kind::Roulette);
        page = window->RouletteEventCon();
        // These numbers suit a lost stake of 70: one of the two tries is used and 30 of the 100
        // beads remain. The reward count is left unset, so a test that wants a win must set it.
        answer.i16SelectedRouletteNumber = 9;
        answer.i16FreeTryRemainCount = 1;
        answer.i32Balance = 30;
    }
    void ListWith(int tries) {
        // Changes just the list kept by the test. The page learns of it when the window opens or
        // when the list arrives again.
        list.m_RouletteEventData = Running<RouletteEvent>([tries](auto roulette) {
            roulette.Bead = Potion;
            roulette.Tries = tries;
            roulette.Beads = 100;
        });
    }
    // A press toggles the grade: the first adds a bet on it, the next takes the bet away.
    bool PressGrade(int grade) { return Tap(ObjectOf(page->list_RouletteGradeBetButton[grade])); }
    bool Spin() { return Tap(ObjectOf(page->Button_Start)); }
    void SpinForTenBeads() {
        ASSERT_TRUE(PressGrade(1));
        // Sliders are handed out in the order in which grades are chosen, so the first one belongs
        // to grade 1 here. The request is indexed by grade instead, hence [1] below.
        page->list_RouletteBettingSlider[0]->OnEdit("10");
        ASSERT_TRUE(Spin());
        EXPECT_EQ(uint32_t(Sent<CP_ROULETTE_PROCESS>().ui32BetCostArr[1]), 10u);
    }
    // Whether the wheel has as many slots of each grade as its chance says.
    bool ShowsChances() const {
        // The six counts add up to the 18 slots of the wheel. A grade outside 0 to 5 makes at()
        // throw instead of writing past the array.
        std::array<int, 6> slots{};
        for (const auto& slot : page->list_RouletteSlot) ++slots.at(static_cast<size_t>(slot->Grade()));
        return slots == std::array{6, 5, 3, 2, 1, 1};
    }
    Ref<RouletteEventCon> page;
    SP_ROULETTE_PROCESS answer;
};
} // namespace

TEST_F(RouletteEventTest, ANewDayBringsNewTries) {
    // On the same day a list that says 3 must not give back the try count the page already shows.
    // Only once the game's time has moved on by 24 hours is the 3 taken over.
    ListWith(3);
    Arrives(list);
    EXPECT_EQ(page->remainTryCount, 2) << "the player goes on with what is shown";
    Game().realTimeSinceGameStart = now + 24 * 3600;
    Arrives(list);
    EXPECT_EQ(page->remainTryCount, 3);
}

TEST_F(RouletteEventTest, BetsShareTheBalance) {
    ASSERT_TRUE(PressGrade(0) && PressGrade(2));
    ASSERT_TRUE(PressGrade(3));
    EXPECT_TRUE(HasToast("UI.Event.RouletteEvent.ErrorMsg.MaxBetCount"));
    const auto& sliders = page->list_RouletteBettingSlider;
    sliders[0]->OnEdit("70");
    sliders[1]->OnEdit("50");
    // The first bet takes 70 of the 100 beads, so the 50 typed for the second is cut to the
    // remaining 30. Its slider stands at 0.3 because it measures against the whole balance, not
    // against what is left.
    EXPECT_EQ(page->m_BetAmountByGrade, (List<int64_t>{70, 0, 30, 0, 0, 0}));
    EXPECT_FLOAT_EQ(sliders[1]->_Slider->Value(), 0.3f);
    // The first press removes the bet on grade 2 and the second adds it again without a stake,
    // which blocks the spin. One more press removes it, and the 70 on grade 0 can go out alone.
    ASSERT_TRUE(PressGrade(2) && PressGrade(2));
    ASSERT_TRUE(Spin());
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.Event.RouletteEvent.ErrorMsg.NeedBetCount"));
    ASSERT_TRUE(PressGrade(2));
    ASSERT_TRUE(Spin());
    EXPECT_EQ(uint32_t(Sent<CP_ROULETTE_PROCESS>().ui32BetCostArr[0]), 70u);
}

TEST_F(RouletteEventTest, TheWheelTurnsToTheDrawnSlot) {
    using enum eProcessState;
    ASSERT_EQ(page->list_RouletteSlot.Count(), 18);
    EXPECT_TRUE(ShowsChances());
    ASSERT_TRUE(PressGrade(0));
    page->list_RouletteBettingSlider[0]->OnEdit("70");
    // The refused spin comes first and must return the page to Idle with the bet intact, since the
    // second round sends the same 70 without typing it again.
    for (const bool isRefused : {true, false}) {
        ASSERT_TRUE(Spin());
        EXPECT_EQ(uint32_t(Sent<CP_ROULETTE_PROCESS>().ui32BetCostArr[0]), 70u);
        window->Close();
        EXPECT_TRUE(IsShown(window)) << "not while the wheel may turn";
        answer.i32Result = isRefused;
        Arrives(answer);
        EXPECT_EQ(page->m_eProcessState, isRefused ? Idle : SlotSelectAnimation);
    }
    Pass(WholeSpin - 2);
    // Two seconds before the outcome is told the arrow is already at rest. The difference is taken
    // as an angle, so that 359.95 degrees counts as close to 0.
    EXPECT_NEAR(std::abs(DeltaAngle(page->_needle->Arrow->Object().LocalRotation().EulerAngles().Z, 0)), 0, 0.1);
    Pass(2);
    EXPECT_EQ(page->m_eProcessState, Idle);
    EXPECT_TRUE(HasToast("UI.Event.RouletteEvent.BettingFail"));
    EXPECT_TRUE(ShowsChances()) << "whatever the spin had";
    EXPECT_EQ(page->Text_RemainBetItem->GetText(), "30");
}

TEST_F(RouletteEventTest, AWinIsShownUntilItIsClosed) {
    using enum eProcessState;
    SpinForTenBeads();
    answer.i32RewardCnt = 20;
    Arrives(answer);
    Pass(WholeSpin);
    // Time alone does not end this state; the popup has to be closed before the page becomes idle
    // again.
    EXPECT_EQ(page->m_eProcessState, Anim_Result);
    const auto popup = manager->Find<UICon>(enum_UICon::UICon_Confirm_Reward);
    ASSERT_TRUE(popup && IsShown(popup));
    popup->Close(); // as the back key does
    Pass(0.2f);
    EXPECT_EQ(page->m_eProcessState, Idle);
}

TEST_F(RouletteEventTest, ASpinWithoutAnAnswerHoldsNobodyForLong) {
    SpinForTenBeads();
    // While an answer is awaited the window refuses to close, as the test of the drawn slot shows.
    // After 11 seconds the page must have given up waiting, or a lost answer would trap the
    // player.
    Pass(11);
    window->Close();
    EXPECT_FALSE(IsShown(window));
}

TEST_F(EventGamesTest, WhatBetsAreMadeWith) {
    const auto button = Templates::Make<RouletteEventBetGradeButton>("RouletteEventBetGradeButton", canvas);
    // Both numbers count in ten-thousandths, and the odds are cut, not rounded: 23456 is 2.3456
    // and shows as 2.34, and 12999 shows as 1.29.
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
    const auto slider = Templates::Make<RouletteBettingSlider>("RouletteBettingSlider", canvas);
    // One slider serves all rows, so each starts from the stake the row before has left; the row
    // with a word expects the same 10 as its predecessor. Input is held between zero and the
    // maximum, a comma is skipped, and the last stake stops at the largest signed 32-bit number
    // although the maximum is higher.
    const struct {
        int64_t Most;
        const char* Typed;
        int64_t Stake;
    } stakes[] = {{100, "-5", 0},  {100, "500", 100}, {100, "1,0", 10},
                  {100, "열", 10}, {0, "7", 1},       {3'000'000'000, "2999999999", 2'147'483'647}};
    for (const auto& each : stakes) {
        slider->SetSlider_MinMax(0, each.Most);
        slider->OnEdit(each.Typed);
        EXPECT_EQ(slider->GetCurrentBetAmount(), each.Stake) << each.Typed;
    }
}

// --- Summoned NPCs

TEST_F(EventGamesTest, TheTimetableBeginsAtFive) {
    TextData_NpcSummonEventInfo& table = TextDataHolder::GetTextData_NpcSummonEventInfo();
    const std::string rest = "\t2001\t-\tMonster_Hare\t2001\t1\n";
    // Rows 1 and 4 share nine in the evening and so share a tab, and the fifth, whose time has no
    // slash, gets none. That leaves three tabs from five rows.
    EXPECT_TRUE(
        table.ReadTextData("1\t21/0" + rest + "2\t12/0" + rest + "3\t2/0" + rest + "4\t21/0" + rest + "5\t9" + rest));
    // The day runs from five to five, so 02:00 comes last and at 1:00 it is still ahead. At 21:20
    // the summons of 21:00 is current, at 21:31 it is over. At 3:00 everything is over and the
    // last tab stays chosen; at 5:00 a new day starts with nothing over.
    const struct {
        int Hour, Minute, Chosen, Over;
    } cases[] = {{21, 20, 1, 1}, {21, 31, 2, 2}, {1, 0, 2, 2}, {3, 0, 2, 3}, {5, 0, 0, 0}};
    Open();
    const DateTime midnight = GameMain::GetDateTime_ByLocal(now).Date();
    const auto shift = static_cast<uint32_t>((GameMain::GetDateTime_ByLocal(now) - midnight).TotalSeconds());
    for (const auto& each : cases) {
        // Taking shift off leads back to local midnight, and the wanted time is added: 21:20 is
        // 76,800 seconds later. The running clock is subtracted because it goes on between the
        // cases and would make each one late.
        Game().realTimeSinceGameStart = now - shift + static_cast<uint32_t>(each.Hour * 3600 + each.Minute * 60) -
                                        static_cast<uint32_t>(Clock::RealTime());
        window->npcSummonEventCon()->Open();
        App::RunFrames(2);
        const NpcSummonEventCon& page = *window->npcSummonEventCon();
        const std::string when = fmt::format("{}:{}", each.Hour, each.Minute);
        ASSERT_EQ(page.List_TimeTabs.Count(), 3);
        EXPECT_EQ(page.List_TimeTabs[0]->GetText() + " " + page.List_TimeTabs[1]->GetText() + " " +
                      page.List_TimeTabs[2]->GetText(),
                  "12:00 21:00 02:00");
        for (int i = 0; i < 3; ++i)
            EXPECT_EQ(page.List_TimeTabs[i]->GetColor() == page.AfterTimeTabColor, i < each.Over) << when << " " << i;
        EXPECT_EQ(page.TimeTabSelect->Object().Position(),
                  page.List_TimeTabs[each.Chosen]->Object().Parent()->Position())
            << when;
    }
    Press(Kind::NpcSummon);
    const auto page = window->npcSummonEventCon();
    // The last case left the tab of 12:00 chosen, which has a single row, so this press must
    // replace the list with rows 1 and 4.
    ASSERT_TRUE(Tap(page->List_TimeTabs[1]->Object().Parent()));
    const auto& npcs = page->List_NpcSummonEventItems;
    EXPECT_TRUE(npcs.Count() == 2 && IsShown(npcs[1]));
    EXPECT_EQ(npcs[1]->_summonInfo->iIndex, 4);
}

// --- The board game

namespace {
class BoardGameTest : public EventGamesTest {
protected:
    void Begin(int station) {
        // The event runs from 1000 seconds ago to 1000 seconds ahead. The basic and the added
        // throws count together, so the page shows 5 + 1 = 6 left.
        list.stPlayYutEvent = {._ui32StartTime = now - 1000,
                               ._ui32EndTime = now + 1000,
                               ._i32Progress = station,
                               ._i32SelectReward = -1, // none is chosen
                               ._i32BasicChallenge = 5,
                               ._i32AddChallenge = 1};
        Open();
        Press(Kind::Yutnori);
    }
};
} // namespace

TEST_F(BoardGameTest, ThePieceTakesTheWayOfItsThrow) {
    Begin(1);
    YutnoriMovement& movement = *window->yutnoriManager()->_YutnoriMovement;
    // Throws count from 0, so throw 1 goes two stations (1 to 3) and throw 2 three (18 over 19 and
    // 20 to 1), while 5 goes one back, from 21 to 6. From the corners 6, 11 and 23 the way takes
    // the short cut and leaves out the start. A target that does not fit the throw, such as 8 from
    // 6, or a station off the board gives no way.
    const struct {
        int From, To, Throw;
        List<int> Way;
    } cases[] = {
        {1, 3, 1, {1, 2, 3}},
        {6, 23, 2, {21, 22, 23}},
        {11, 27, 1, {26, 27}},
        {23, 29, 1, {28, 29}},
        {6, 8, 1, {}},
        {21, 6, 5, {6}},
        {18, 1, 2, {18, 19, 20, 1}},
        {27, 1, 4, {27, 28, 29, 1}},
        {24, 1, 4, {1}},
        {24, 17, 2, {24, 25, 16, 17}},
        {27, 23, 0, {27, 23}},
        {15, 1, 3, {}},
        {5, 40, 1, {}},
        {0, 5, 1, {}},
    };
    for (const auto& each : cases) {
        movement.iCurProgress = each.From;
        // The target is read from the game's record and not worked out from the throw, so both
        // ends must be set before FindPath is called.
        Game().YutnoriEventData_->_i32Progress = each.To;
        movement.FindPath(each.Throw);
        List<int> way;
        // Stations are numbered from 1 but the list from 0, hence the + 1. Empty ways follow
        // filled ones in the table, so FindPath must also drop the way of the call before.
        for (const auto& marker : movement._Arr) way.Add(movement._PathList.IndexOf(marker) + 1);
        EXPECT_EQ(way, each.Way) << each.From << " to " << each.To;
    }
}

TEST_F(BoardGameTest, ALapIsPlayedForTheChosenReward) {
    constexpr uint32_t SecondReward = 102; // of the first lap, in the table
    Begin(20);
    const auto page = window->yutnoriManager();
    const YutnoriUIManager& shown = *page->_YutnoriUIManager;
    EXPECT_EQ(shown.Text_BasicChallenge->GetText(), "남은 횟수 6회");
    for (int i = 0; i < 6; ++i) // each station has its own reward
        EXPECT_EQ(shown.listItem_Yutnoris[i]->itemIcon_New->index, (List<int>{3911, 2002, 3951, 2011, 3911, 3911})[i]);
    page->OnClickPlay();
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.YUTNORI.NONE_SELECT_REWARD_ERROR"));

    ASSERT_TRUE(Tap(shown._RewardChangeBtn));
    const YutnoriRewardCon& rewards = *page->_YutnoriRewardCoun;
    ASSERT_EQ(rewards.list_EventReward.Count(), 4);
    rewards.Content->Child(1)->GetComponent<Button>()->Click();
    page->_YutnoriRewardCoun->ConfirmRewardSelect(true);
    ExpectClaim(Type::YutnoriRewarSelect, 1, SecondReward);
    Answer(Type::YutnoriRewarSelect, 1);
    EXPECT_FALSE(IsShown(page->_YutnoriRewardCoun));
    EXPECT_TRUE(IsShown(shown._Player) && IsShown(shown.RewardIcon));

    page->OnClickPlay();
    ExpectClaim(Type::YutnoriProcess, 0, SecondReward);
    // The new station is told before the answer that starts the move, because the way is searched
    // up to the station in the record. From 20, throw 0 is one step to station 1 and completes the
    // lap.
    Tell(EventNumber::BoardStation, 1);
    Tell(EventNumber::BoardThrows, 4);
    Tell(EventNumber::BoardLaps, 1);
    Answer(Type::YutnoriPlay, 0);
    EXPECT_TRUE(YutnoriManager::MovingCheck());
    page->OnClickPlay();
    EXPECT_TRUE(Sent().Empty());
    // Waits at most about five seconds, so a piece that never arrives fails the next check instead
    // of hanging the test.
    for (int i = 0; i < 50 && YutnoriManager::MovingCheck(); ++i) Pass(0.1f);
    EXPECT_FALSE(YutnoriManager::MovingCheck());
    EXPECT_TRUE(IsShown(shown.Yutnori_Completed));
    const YutnoriMovement& movement = *page->_YutnoriMovement;
    EXPECT_EQ(movement._C->Object().Position(), movement._PathList[0]->Object().Position());
    Pass(2.1);
    EXPECT_FALSE(IsShown(shown.Yutnori_Completed) || IsShown(shown._Player));
    // One lap is finished, so the page speaks of the second.
    EXPECT_EQ(shown.Text_ClearCount->GetText(), "2바퀴째");
}

// --- The common hunt

TEST_F(EventGamesTest, GoalsOfTheHuntAreClaimed) {
    constexpr int OfServer = 100, OfClan = 200; // their goals are numbered from there on
    // The way is measured from the goal before, found from the index: the third goal of 3000
    // follows one of 2000, so 2500 gives 500 / 1000 = 0.5 and 1999 gives 0. Indexes 103 and 201
    // count as the third and first goal of their own series. Scores past the goal stop at 1.
    const struct {
        int Index;
        int64_t Score;
        int Goal;
        float Part; // of the way from the goal before
    } cases[] = {
        {1, 250, 1000, 0.25f},
        {2, 5'000'000'000, 2000, 1},
        {3, 1999, 3000, 0},
        {3, 2500, 3000, 0.5f},
        {3, 3000, 3000, 1},
        {9, 3, 5, 0}, // fewer points than goals
        {OfServer + 3, 2500, 3000, 0.5f},
        {OfClan + 1, 250, 1000, 0.25f},
    };
    for (const auto& each : cases)
        EXPECT_FLOAT_EQ(ListItem_NpcContribution_TotalReward::Progress(each.Index, each.Score, each.Goal), each.Part)
            << each.Index << " " << each.Score;

    list._ContributionEventData = Running();
    list._i64CharScore = 1000;
    for (int i = 0; i < 8; ++i) list._HuntUserReward[i] = {i + 1, Potion, 1, i == 0}; // the first is claimed
    Open();
    Press(Kind::NpcContribution);
    const auto page = window->NpcContributionEventCon();
    const auto& goals = page->ListItem_MemberContribution_TotalRewards;
    ASSERT_EQ(goals.Count(), 8);
    // With eight rows, goal 8 is goals[0] and goal 1 is goals[7].
    const auto rowOf = [&](int goal) { return goals[goals.Count() - goal]; }; // the highest comes first
    EXPECT_EQ(rowOf(8)->Text_GoalScore->GetText(), "4,000점");
    rowOf(3)->ClickListItem(); // not reached
    rowOf(1)->ClickListItem(); // claimed
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.Event.NpcContributionEventCon.GetRewardState"));
    ASSERT_TRUE(Tap(ObjectOf(rowOf(2))));
    ExpectClaim(Type::NPCContributionEvent, 2, list._ContributionEventData.uEUnique);
    Answer(Type::NPCContributionEvent, 2);
    EXPECT_TRUE(IsShown(rowOf(2)->Img_Complete[0]));
}

// The player is third, behind one who has no score.
static SP_EVENT_HUNT_RANK RankingOfHunt(int reward) {
    SP_EVENT_HUNT_RANK ranking;
    const std::pair<const char*, int> hunters[] = {{"일등", 100}, {"이등", 0}, {"홍길동", 98}};
    for (int i = 0; const auto& [name, score] : hunters) {
        auto& place = ranking.stCharRankList[i++];
        place.stReward = {reward, Potion, 1, 0};
        // The counter was already raised when the place was picked, so the numbers run from 1 to 3
        // and none is zero.
        place.stScore.dwID = static_cast<uint32_t>(i);
        place.stScore.i64Score = score;
        place.stScore.wcName = name;
    }
    return ranking;
}

TEST_F(EventGamesTest, PlacesOfTheHuntAreClaimedAfterIt) {
    constexpr int Shared = 302; // the reward of several places
    auto& event =
        *TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType[_TextData_EventInfo::NpcContribution];
    const uint32_t now = GameMain::GetTimestamp(DateTime::UtcNow());
    event.uiEnd_Time = now + 1000; // of the whole event; the hunt itself ends at uiEnd_Time2
    list._ContributionEventData = Running();
    Open();
    const auto page = window->NpcContributionEventCon();
    Arrives(RankingOfHunt(Shared));
    // Looks the row up afresh at each call, since reopening the page may fill the list with other
    // rows. The result is null when no row is marked as the player's.
    const auto own = [&] {
        for (const auto& row : page->InfinitScroll_MemberRankCon->list_ListItem)
            if (row.As<ListItem_NpcContribution_Rank>()->bIsMine_Valid) return row.As<ListItem_NpcContribution_Rank>();
        return Ref<ListItem_NpcContribution_Rank>();
    };
    const auto pressOwnPlace = [&](uint32_t huntEnds) {
        event.uiEnd_Time2 = huntEnds;
        // Hiding and reopening makes the page work with the changed end of the hunt, and the
        // frames give the list time to fill. Two rows remain of three places because the one
        // without a score is left out, yet the player keeps rank 3. A failed ASSERT leaves only
        // this lambda, so the callers check for fatal failures themselves.
        ShowPart(page, false);
        page->Open();
        page->Click_MainTab(ToInt(NPCContribution_MainTabType::MemberRanking));
        App::RunFrames(3);
        ASSERT_EQ(page->List_MemberRankData.Count(), 2);
        ASSERT_TRUE(own());
        EXPECT_EQ(own()->Text_NpcContribution_Rank->GetText(), "3") << "places without a score count";
        own()->ClickListItem();
    };
    ASSERT_NO_FATAL_FAILURE(pressOwnPlace(now + 500));
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.Event.NpcContributionEventCon.RankingReward.Get.NotTime"));

    // The hunt ended ten seconds ago and the whole event lasts another 1000, so the reward can be
    // claimed. The request names the reward, 302, and not the place.
    ASSERT_NO_FATAL_FAILURE(pressOwnPlace(now - 10));
    ExpectClaim(Type::NPCContributionEvent, Shared, list._ContributionEventData.uEUnique);
    Answer(Type::NPCContributionEvent, Shared);
    EXPECT_TRUE(IsShown(own()->Obj_Complete));
    // The first place has the same reward number, so marking by number alone would wrongly mark it
    // too.
    EXPECT_EQ(int(Game()._List_Event_NpnContibution_UserHuntRank[0].stReward.i32RewardState), 0);

    page->Click_MainTab(ToInt(NPCContribution_MainTabType::MunpaRanking));
    EXPECT_EQ(page->Text_MunpaRankList_Null->GetText(), "문파 순위 기여 기록이 없습니다.");
    EXPECT_TRUE(IsShown(page->Text_MunpaRankList_Null));
}
