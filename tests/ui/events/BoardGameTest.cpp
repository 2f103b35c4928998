// The board game of the event window.
#include "ui/events/EventWindowFixture.h"

#include "engine/ui/RectTransform.h"
#include "game/records/EventRecords.h"
#include "protocol/YutBoard.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "ui/events/YutnoriManager.h"
#include "ui/events/YutnoriMovement.h"
#include "ui/events/YutnoriPosSetting.h"
#include "ui/events/YutnoriRewardCon.h"
#include "ui/events/YutnoriUIManager.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// Tests the board page piece by piece: the way the piece takes, the reward at each station, one
// whole end of a lap, and the spreading of the station markers. Begin has to run before a test
// touches the window's page, because it fills the event record and then opens the window. The lap
// test acts as the server too: it checks each claim, tells the new numbers and then answers. The
// spreading test needs no event and builds its board from a layout of its own.
class BoardGameTest : public EventWindowFixture {
protected:
    void Begin(int station) {
        list.stPlayYutEvent = {._ui32StartTime = now - 1000,
                               ._ui32EndTime = now + 1000,
                               ._i32Progress = station,
                               ._i32SelectReward = -1, // no reward is chosen
                               ._i32BasicChallenge = 5,
                               ._i32AddChallenge = 1};
        Open();
        Press(Kind::Yutnori);
    }
};
} // namespace

// The stations have the numbers that YutnoriMovement.h shows.
TEST_F(BoardGameTest, ThePieceTakesTheWayOfItsThrow) {
    using namespace YutBoard;
    // The station given here doesn't matter for the cases, since each one sets its own start and
    // end.
    Begin(1);
    YutnoriMovement& movement = *window->yutnoriManager()->_YutnoriMovement;
    const struct {
        int From, To, Throw;
        List<int> Way;
    } cases[] = {
        {Start, 3, Two, {2, 3}},                        // forward on the ring
        {FirstCorner, Middle, Three, {21, 22, Middle}}, // from a corner across the board
        {SecondCorner, 27, Two, {26, 27}},
        {5, 7, Two, {FirstCorner, 7}}, // past a corner
        {Middle, 29, Two, {28, 29}},   // from the middle to the end
        {21, FirstCorner, StepBack, {FirstCorner}},
        {18, Start, Five, {19, 20, Start}}, // to the end, where the piece stops
        {27, Start, Five, {Middle, 28, 29, Start}},
        {22, 25, Three, {Middle, 24, 25}},
        {24, 17, Three, {25, ThirdCorner, 17}}, // back to the ring
        {FirstCorner, 8, Two, {8}},             // no throw leads there
        {5, 40, Two, {}},                       // there is no station 40
        {0, 5, Two, {}},
    };
    for (const auto& each : cases) {
        // FindPath gets only the throw. It takes the old station from iCurProgress and the new one
        // from the event record, so both must be set before the call.
        movement.iCurProgress = each.From;
        Game().YutnoriEventData_->_i32Progress = each.To;
        // All cases share one movement, so the markers of the case before must go, or they would
        // be counted into this way.
        movement._Arr.Clear();
        movement.FindPath(each.Throw);
        List<int> way;
        // Stations count from 1 but _PathList counts from 0. The marker at index 1 is station 2,
        // so a move from Start to 3 reads {2, 3}.
        for (const auto& marker : movement._Arr) way.Add(movement._PathList.IndexOf(marker) + 1);
        EXPECT_EQ(way, each.Way) << each.From << " to " << each.To;
    }
}

TEST_F(BoardGameTest, EachStationShowsItsOwnReward) {
    Begin(20);
    const YutnoriUIManager& shown = *window->yutnoriManager()->_YutnoriUIManager;
    // The five basic throws and the one added throw from Begin are shown as one sum, 6.
    EXPECT_EQ(shown.Text_BasicChallenge->GetText(), "남은 횟수 6회");
    const auto& rewards = TextDataHolder::GetTextData_YutnoriEventInfo().m_dicTextData_YutnoriEventInfo;
    // The table is keyed by station, while the list on the page starts at 0: station 1 is compared
    // with entry 0, station 6 with entry 5.
    for (int station = 1; station <= 6; ++station) // the next ones give money
        EXPECT_EQ(shown.listItem_Yutnoris[station - 1]->itemIcon_New->index, rewards[station]->iReward_itemIndex)
            << station;
}

TEST_F(BoardGameTest, ALapIsPlayedForTheChosenReward) {
    constexpr uint32_t SecondReward = 102; // the second reward of the first lap; a claim names it instead of the event
    Begin(20);
    const auto page = window->yutnoriManager();
    const YutnoriUIManager& shown = *page->_YutnoriUIManager;
    // Begin leaves the reward unchosen with -1, so the throw is refused with a toast and no claim
    // goes out.
    page->OnClickPlay();
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.YUTNORI.NONE_SELECT_REWARD_ERROR"));

    // The player chooses another reward.
    ASSERT_TRUE(Tap(shown._RewardChangeBtn));
    const YutnoriRewardCon& rewards = *page->_YutnoriRewardCoun;
    ASSERT_EQ(rewards.list_EventReward.Count(), 4);
    // Child 1 is the second row, so the claim below has place 1 and the number 102.
    rewards.Content->Child(1)->GetComponent<Button>()->Click();
    page->_YutnoriRewardCoun->ConfirmRewardSelect(true);
    ExpectClaim(EventClaim::YutnoriRewarSelect, 1, SecondReward);
    Answer(EventAnswer::YutnoriRewarSelect, 1);
    EXPECT_FALSE(IsShown(page->_YutnoriRewardCoun));
    EXPECT_TRUE(IsShown(shown._Player) && IsShown(shown.RewardIcon));

    // The player makes the last throw of the lap.
    page->OnClickPlay();
    ExpectClaim(EventClaim::YutnoriProcess, 0, SecondReward);
    // The new numbers are told before the throw is answered, because the piece sets off with the
    // answer and needs its goal by then. From station 20 to station 1 is the last step of the lap.
    Tell(EventNumber::BoardStation, 1);
    Tell(EventNumber::BoardThrows, 4);
    Tell(EventNumber::BoardLaps, 1);
    Answer(EventAnswer::YutnoriPlay, 0);
    EXPECT_TRUE(page->MovingCheck());
    page->OnClickPlay();
    EXPECT_TRUE(Sent().Empty()) << "the piece still moves";
    // At most 50 steps of 0.1 seconds are waited, so a piece that never stops fails the next check
    // after 5 seconds instead of hanging the test.
    for (int i = 0; i < 50 && page->MovingCheck(); ++i) Pass(0.1f);
    EXPECT_FALSE(page->MovingCheck());
    EXPECT_TRUE(IsShown(shown.Yutnori_Completed));
    const YutnoriMovement& movement = *page->_YutnoriMovement;
    // A finished lap ends on the first marker, which is station 1.
    EXPECT_EQ(movement._C->Object().Position(), movement._PathList[0]->Object().Position());
    // The sign for the finished lap goes away by itself, and the piece is hidden with it until a
    // reward is chosen for the next lap.
    Pass(2.1);
    EXPECT_FALSE(IsShown(shown.Yutnori_Completed) || IsShown(shown._Player));
    // One lap is done, so the page counts the second as the current one.
    EXPECT_EQ(shown.Text_ClearCount->GetText(), "2바퀴째");
}

TEST_F(BoardGameTest, StationsSpreadOverTheirRoom) {
    // Each "x2" makes two markers of that name, so the cases below can use index 0 and 1.
    Templates::SetLayout("Board", "YutnoriPosSetting\n  rect_Parent anchor=topleft size=1000,1160\n"
                                  "  Big_Top_Left anchor=topleft at=0,0\n  Small_Top x2\n  Small_Bottom x2\n"
                                  "  Small_Right x2\n  Small_Left x2\n  Small_BottomLeft x2\n"
                                  "  Small_BottomRight x2\n  Small_TopLeft x2\n  Small_TopRight x2\n");
    const auto board = Templates::Make<YutnoriPosSetting>("Board", canvas);
    // The corner is moved off the origin before Setting runs, so a Setting that ignored it would
    // miss the expected places. The upper row, for one, has to keep the corner's height of -60.
    board->Big_Top_Left->SetAnchoredPosition({-50, -60});
    board->Setting();
    const struct {
        const char* Name;
        Ref<RectTransform> Marker;
        float X, Y;
    } cases[] = {
        {"middle", board->Big_Middle, 180, -435},
        {"corner", board->Big_Bottom_Right, 412, -835},
        {"top", board->Small_Top[1], 161.09f, -60},
        {"bottom", board->Small_Bottom[1], 161.09f, -805},
        {"right", board->Small_Right[0], 420, -210.91f},
        {"across, below", board->Small_BottomRight[1], 240, -536.67f},
        {"across, above", board->Small_TopLeft[0], 60, -184.17f},
    };
    for (const auto& each : cases) {
        // The expected numbers are rounded to two places, such as 161.09, hence the tolerance.
        EXPECT_NEAR(each.Marker->AnchoredPosition().X, each.X, 0.01f) << each.Name;
        EXPECT_NEAR(each.Marker->AnchoredPosition().Y, each.Y, 0.01f) << each.Name;
    }
}
