// The bingo of the event window.
#include "ui/events/EventWindowFixture.h"

#include "protocol/enums/EventActions.h"
#include "ui/events/BingoEventCon.h"

namespace {
// Plays the bingo page against a made-up event list. SetUp fills the list before it opens the
// window and presses the bingo tab, so each test starts with the page in view. The tests then tap
// or click, check the claim that went out, and feed back the answer. Answers mark cells and
// rewards, while Tell brings the counts that the reset and receive buttons depend on.
class BingoTest : public EventWindowFixture {
protected:
    static constexpr int ChoiceTicket = 3992, Cell = 7, Line = 3;
    void SetUp() override {
        EventWindowFixture::SetUp();
        EventInfo_3& event = list.m_NewYearBingoInfo;
        event = Listed<BingoEvent>([](auto bingo) { bingo.MostResets = 1; });
        event.uEUnique = 30;
        event.uStartTime = now - 10;
        event.uEndTime = now + 10'000;
        // Cells, lines and totals give one, two and three potions, so the three kinds of reward
        // can be told apart by their amounts.
        for (EventInfo_2& cell : list.m_NewYearBingoCellInfo) cell = Potions(1);
        for (EventInfo_2& line : list.m_NewYearBingoLineInfo) line = Potions(2);
        for (int i = 0; i < BingoBoard::Lines; ++i) list.m_NewYearBingoCumuInfo[i] = Potions(3, i + 1);
        Own(ChoiceTicket);
        Open();
        Press(Kind::NewYearBingo);
        page = window->bingoEventCon();
        ASSERT_TRUE(IsShown(page));
    }
    void ExpectClaim(int claim, int place) {
        EventWindowFixture::ExpectClaim(claim, place, list.m_NewYearBingoInfo.uEUnique);
    }
    bool IsMarked(int cell) const { return IsShown(page->list_Bingo_Cell[cell]->Go_AttainCheck); }
    Ref<BingoEventCon> page;
};
} // namespace

TEST_F(BingoTest, ATicketMarksTheChosenCell) {
    // Only the choice ticket is owned and no bingo has been told yet, so neither of the other two
    // buttons may react.
    EXPECT_FALSE(page->btn_Random->TakesTouches || page->btn_Reset->TakesTouches);
    ASSERT_TRUE(Tap(ObjectOf(page->btn_Choice)));
    ASSERT_TRUE(Tap(ObjectOf(page->list_Bingo_Cell[Cell])));
    EXPECT_TRUE(Sent().Empty()) << "it asks before the ticket is spent";
    ASSERT_TRUE(IsShown(page->Confirm_BingoDetail));
    page->Confirm_BingoDetail->Accept();
    ExpectClaim(EventClaim::BingoChoice, Cell);
    EXPECT_FALSE(IsShown(page->image_Block));
    // Both answers come in before any time passes, so the line's answer must not undo the marking
    // of the cell.
    Answer(EventAnswer::BingoChoice, Cell);
    Answer(EventAnswer::BingoLineReward, Line);
    Pass(0.6f);
    EXPECT_TRUE(IsMarked(Cell));
    EXPECT_TRUE(IsShown(page->list_Bingo_Reward_Line[Line]->Go_AttainCheck));
    ASSERT_TRUE(Tap(ObjectOf(page->list_Bingo_Cell[Cell + 1])));
    EXPECT_TRUE(Sent().Empty()) << "without a ticket a press only shows what the cell holds";
}

TEST_F(BingoTest, ANewBoardKeepsWhatAllLinesHaveGiven) {
    Answer(EventAnswer::BingoChoice, Cell);
    Pass(0.6f);
    ASSERT_TRUE(IsMarked(Cell));
    Tell(EventNumber::Bingos, 1);
    Tell(EventNumber::BingosOnBoard, 3);
    EXPECT_TRUE(page->btn_Reset->TakesTouches);
    const auto& rewards = page->list_Bingo_Accumulate_Reward;
    // One bingo is enough for the first total reward but not for the second.
    EXPECT_TRUE(rewards[0]->btn_Receive->TakesTouches && !rewards[1]->btn_Receive->TakesTouches);
    rewards[0]->ClickReceive();
    ExpectClaim(EventClaim::BingoCumReward, 0);
    Answer(EventAnswer::BingoCumReward, 0);
    page->ClickResetConfirm(true);
    ExpectClaim(EventClaim::BingoReset, 0);
    Answer(EventAnswer::BingoReset);
    Tell(EventNumber::BingoResets, 1);
    // Three bingos made the reset button usable before. They are told again so that only the
    // used-up reset can keep it shut: MostResets is 1, and one reset has been told.
    Tell(EventNumber::BingosOnBoard, 3);
    EXPECT_FALSE(IsMarked(Cell) || page->btn_Reset->TakesTouches);
    EXPECT_TRUE(IsShown(rewards[0]->image_Block)) << "what was received stays so";
}

TEST_F(BingoTest, ItsTabGoesWithIt) {
    list.m_NewYearBingoInfo = {};
    // The emptied event arrives while the window is open, so the tab has to vanish without the
    // window being opened again.
    Arrives(list);
    EXPECT_FALSE(IsTabShown(Kind::NewYearBingo));
}
