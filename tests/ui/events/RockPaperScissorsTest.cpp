// Rock, paper, scissors in the event window: its stakes, its throws and what a win brings.
#include "ui/events/EventWindowFixture.h"

#include "protocol/PackedDetails.h"
#include "ui/events/BettingEventCon.h"

namespace {
class RockPaperScissorsTest : public EventWindowFixture {
protected:
    using Outcome = BettingEventCon_STATE;
    // The player starts with 60 points, and one match leaves him 10, too few for a second.
    static constexpr int Price = 50, PointsLeft = 10, LeastLevel = 5, Rock = 1; // Price: of a match, in points
    static constexpr float WholeThrow = 4.5f; // seconds until a throw shows its outcome
    void SetUp() override {
        EventWindowFixture::SetUp();
        list._RockPaperScissorsUserInfo =
            Running<MatchEvent>([](auto match) { match.iCurChallenge_myPoint = Price + PointsLeft; });
        // The price and the least level share one number, each packed into its own part of it.
        list._RockPaperScissorsUserInfo.dwProgressInfo =
            MatchDetail::Price.Of(Price) | MatchDetail::LeastLevel.Of(LeastLevel);
        for (EventInfo_4& step : list._RockPaperScissorsRewardList)
            step = {.i32RewardIndex = Potion, .i32RewardValue = 1};
        me->level = LeastLevel;
        Open();
        Press(Kind::RockPaperScissors);
        page = window->RockPaperScissorsEventCon();
    }
    void ExpectDecision(int decision) { EXPECT_EQ(int(Sent<CP_ROCK_PAPER_SCISSORS>().i32UserDecision), decision); }
    // How the match stands after a decision of the player.
    struct Match {
        // The defaults describe a match that has begun and has no throw yet, so the reply to Begin
        // can be left empty.
        bool IsPlayed = true, IsLost = false;
        Outcome OfThrow = Outcome::DRAW;
        int Wins = 0;
    };
    static void Reply(int decision, const Match& match) {
        SP_ROCK_PAPER_SCISSORS answer;
        answer.i16UserDecision = static_cast<int16_t>(decision);
        answer.i16GameResult = static_cast<int16_t>(ToInt(match.OfThrow));
        answer.i8WinningStreak = static_cast<int8_t>(match.Wins);
        answer.i8ProgressState = match.IsPlayed;
        answer.i32RefreshFlag = match.IsLost;
        // The points are the same in each reply, because the price is paid once at the beginning:
        // 60 - 50 = 10.
        answer.i32RemainPoint = PointsLeft;
        Arrives(answer);
    }
    // Ends with rock chosen but not sent. The choice goes out with the press on btn_Play in
    // Throw().
    void BeginWithRock() {
        ASSERT_TRUE(Tap(ObjectOf(page->objEventFrame_Info->GameStartButton_first)));
        ExpectDecision(MatchDecision::Begin);
        Reply(MatchDecision::Begin, {});
        ASSERT_TRUE(Tap(ObjectOf(page->objEventFrame_Select->BtnSelect[Rock])));
    }
    void Throw(Outcome outcome, int wins) {
        ASSERT_TRUE(Tap(ObjectOf(page->objEventFrame_Select->btn_Play)));
        ExpectDecision(Rock);
        // The reply comes at once, but the page shows the outcome only after WholeThrow, so tests
        // pass that time before they check it.
        Reply(Rock, {.IsLost = outcome == Outcome::DEFEAT, .OfThrow = outcome, .Wins = wins});
    }
    // Whether the reward for so many wins is marked. The reward for no win is a consolation.
    bool IsSure(int wins) const { return IsShown(page->objEventFrame_Select->listItem_WingSocre[wins]->CheckBoxImg); }
    Ref<BettingEventCon> page;
};
} // namespace

TEST_F(RockPaperScissorsTest, AMatchAsksForALevelAndPoints) {
    const auto& info = *page->objEventFrame_Info;
    EXPECT_EQ(info.textStartGame_first->GetText(), "시작 (50포인트)");
    // One level below the least, with points enough for the match: the level alone must keep the
    // request back.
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
    // The outcome is known to the client already, but the lock keeps the player from acting until
    // he has seen it.
    EXPECT_TRUE(Locks().contains(UILock::RockPaperScissors)) << "until the throw has been shown";
    Pass(WholeThrow);
    EXPECT_FALSE(Locks().contains(UILock::RockPaperScissors));
    EXPECT_EQ(page->objEventFrame_Game->text_Talk->GetText(), "이겼습니다!");
    // A win adds its reward to the consolation at place 0; the place for two wins stays unmarked.
    EXPECT_TRUE(IsSure(0) && IsSure(1));
    EXPECT_FALSE(IsSure(2));
}

TEST_F(RockPaperScissorsTest, ALostThrowLeavesTheConsolation) {
    const auto& info = *page->objEventFrame_Info;
    const auto& choice = *page->objEventFrame_Select;
    BeginWithRock();
    Throw(Outcome::WIN, 1);
    Pass(WholeThrow);
    // After one win the streak falls back to 0, so the mark for that win has to go.
    Throw(Outcome::DEFEAT, 0);
    Pass(WholeThrow);
    EXPECT_FALSE(choice.btn_Play->Interactable());
    EXPECT_FALSE(IsSure(1));
    ASSERT_TRUE(Tap(ObjectOf(choice.btn_Pre)));
    EXPECT_EQ(info.textEndGame->GetText(), "패배 보상 받기");
    // A lost match can't be continued, so ending it is the one way on, and that brings the
    // consolation.
    EXPECT_FALSE(info.GameStartButton->Interactable());
    ASSERT_TRUE(Tap(ObjectOf(info.GameEndButton)));
    ExpectDecision(MatchDecision::End);
    Reply(MatchDecision::End, {.IsPlayed = false, .IsLost = true});
    EXPECT_TRUE(IsShown(info.objNormalFrame));
    // Click() is called directly, so the press reaches the check of the points: 10 are left and a
    // match costs 50.
    info.GameStartButton_first->Click();
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.Event.RockPaperScissors.OpenSelect.Failure"))
        << "too few points are left";
}

TEST_F(RockPaperScissorsTest, AThrowThatNobodySeesToItsEndLocksNothing) {
    BeginWithRock();
    Throw(Outcome::WIN, 1);
    // A short frame starts the throw without finishing it, far from the 4.5 seconds it needs.
    App::RunFrame(0.1);
    EXPECT_FALSE(Locks().empty());
    // Hiding the page stops the throw, so the lock has to be released here and can't wait for the
    // end.
    ShowPart(page, false);
    EXPECT_TRUE(Locks().empty());
}

TEST_F(RockPaperScissorsTest, AnotherLayoutLeadsThroughTheFramesItself) {
    const auto isIn = [this](const auto& frame) { return IsShown(frame) && page->curFrame.Get() == frame.Get(); };
    // Without a match there is nothing to open, so the page must still be at its first frame after
    // the wait.
    page->OnClick_OpenGame();
    Pass(0.6f);
    EXPECT_TRUE(isIn(page->objEventFrame_Info)) << "no hand is being chosen";
    BeginWithRock();
    page->OnClick_OpenGame();
    // The change of frames takes time: right after the call the choice is still on view, and the
    // game follows within 0.6 seconds.
    EXPECT_TRUE(isIn(page->objEventFrame_Select));
    Pass(0.6f);
    EXPECT_TRUE(isIn(page->objEventFrame_Game));
    // A draw leads back to the choice for another throw, while a win leads to the first frame,
    // where the player can go on or end.
    page->GameResult(ToInt(Outcome::DRAW));
    EXPECT_TRUE(isIn(page->objEventFrame_Select) && !IsShown(page->objEventFrame_Game));
    page->GameResult(ToInt(Outcome::WIN));
    EXPECT_TRUE(isIn(page->objEventFrame_Info));
}
