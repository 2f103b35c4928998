// The training cave of the older windows.
#include "ui/ScreenTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "protocol/Growth.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TrainingCaveTable.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/dungeons/DungeonUIContainer.h"
#include "ui/older/dungeons/TrainingCaveUI.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/PC.h"

namespace {
// Plays the server for the page that lists the floors and for the panel shown inside the cave.
// Packets are fed in through Arrives, and the tests read the texts, buttons and requests that
// follow. The table, the older windows and the reward dialog are set up anew for each test.
class TrainingCaveTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        ShowToasts();
        Game().realTimeSinceGameStart = 1'000'000;
        auto& table = TextDataHolder::GetTextData_TraningCaveInfo();
        // Emptied first, because the table holds plain pointers into the rows of a fixture, and
        // those of an earlier test are gone.
        table = {};
        for (int i = 0; i < 3; ++i) {
            _TextData_TraningCaveInfo& row = rows[i];
            row.iCave_Index = 100 + i;
            // Row 0 with index 100 is floor 3, and row 2 with index 102 is floor 1.
            row.iFloor = 3 - i; // the rows of the table may stand in any order
            row.iCost = 500;
            // The same monster twice still counts as two, which gives the total in (0/2).
            row.iMonster = {2001, 2001};
            table.m_dicTraningCaveFloor.Add(row.iFloor, {&row});
            table.m_dicTextData_TraningCaveInfo.Set(row.iCave_Index, &row);
        }
        const auto older = SceneObject::Create("Older");
        const auto root = Game().PlayUIManager_ = older->AddComponent<PlayUIManager>();
        root->MainUIContainer_ = older->AddComponent<MainUIContainer>();
        root->DungeonUIContainer_ = older->AddComponent<DungeonUIContainer>();
        inside = root->MainUIContainer_->trainingCaveUI = Templates::Make<TrainingCaveUI>("TrainingCaveUI", canvas);
        page = root->DungeonUIContainer_->traningCaveCon = Templates::Make<TrainingCaveCon>("TrainingCaveCon", canvas);
        reward = root->ConfirmManager_RewardItem_ =
            Templates::Make<ConfirmManager_RewardItem>("ConfirmManager_RewardItem", canvas);
        info = page->CaveList->CaveInfo;
        Game().dangun = 1000;
        // Takes the page's request for its state out of the way. Ending the requests then keeps it
        // from blocking the first press of a test.
        Sent<CP_SURYUN_INFO>();
        Requests::EndAll(RequestEnd::Answered);
    }
    // Delivers the cave's state as the server would: the highest open floor, the tries left and
    // the floor to go on with, 0 for none. Two frames then let the page catch up before a test
    // looks at it.
    void Tell(int floor, int tries, int relay) {
        SP_SURYUN_INFO state;
        state.iCurrentFloor = floor;
        state.iTryCount = tries;
        state.iRelayFloor = relay;
        Arrives(state);
        App::RunFrames(2);
    }
    // The player enters the deepest floor, and its panel opens.
    SP_SURYUN_TRY EnterDeepest() {
        // The state comes first, with all three floors open, and then the answer to entering. The
        // end lies 65 seconds ahead, and the panel is switched on only after the answer has
        // arrived. The answer is returned so that a test can change its type and count and send it
        // again.
        constexpr int Deepest = 3;
        Tell(Deepest, 3, 0);
        SP_SURYUN_TRY answer;
        answer.iType = CaveNews::Entered;
        answer.iFloor = Deepest;
        answer.dwEndTimestamp = Game().GetTImestampNowRealTime() + 65;
        Arrives(answer);
        inside->Object().SetActive(true);
        return answer;
    }
    // Finds the list's row by floor, not by position. Rows without data are passed over, and a
    // floor that isn't listed gives null, so callers check before they tap.
    Ref<ListItem_TrainingCave> Floor(int floor) {
        for (const auto& row : page->CaveList->Object().GetComponentsInChildren<ListItem_TrainingCave>())
            if (row->GetData() && row->GetData()->iFloor == floor) return row;
        return nullptr;
    }

    // The table points into this array, so it has to live as long as the test. The first element
    // is the deepest floor.
    std::array<_TextData_TraningCaveInfo, 3> rows;
    Ref<TrainingCaveCon> page;
    Ref<TrainingCaveInfo> info;
    Ref<TrainingCaveUI> inside;
    Ref<ConfirmManager_RewardItem> reward;
};
} // namespace

TEST_F(TrainingCaveTest, OnlyWhatIsOpenCanBeTried) {
    EXPECT_FALSE(IsShown(page->Contents));
    constexpr int FirstFloor = 1, HighestOpen = 2;
    struct Case {
        int Chosen = HighestOpen;
        int Tries = 3, Gold = 1000;
        int LeftOn = 0;               // the floor on which he can go on; 0 for none
        const char* WhyNot = nullptr; // the reason that a press shows
        int Action = CaveAction::Enter;
    };
    // Each case changes just what it names from a try of floor 2 with 3 tries and 1000 gold. With
    // 499 gold, one is missing from the cost of 500. Going on with the floor he left works with
    // neither tries nor gold, but while that floor waits, another one is refused.
    for (const Case& now :
         {Case{},
          {.Chosen = FirstFloor},
          {.Chosen = HighestOpen + 1, .WhyNot = "UI.TRAINING_DUNGEON.FLOOR_BEFORE"},
          {.Tries = 0, .WhyNot = "UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"},
          {.Gold = 499, .WhyNot = "UI.TRAINING_DUNGEON.NO_BLESSING"},
          {.Chosen = FirstFloor, .Tries = 0, .Gold = 0, .LeftOn = FirstFloor, .Action = CaveAction::TakeUpAgain},
          {.LeftOn = FirstFloor, .WhyNot = "UI.TRAINING_DUNGEON.OTHER_FLOOR"}}) {
        SCOPED_TRACE(fmt::format("{} {} {} {}", now.Tries, now.LeftOn, now.Gold, now.Chosen));
        // Set before the state arrives, so that the page works out its answer from both together.
        Game().dangun = now.Gold;
        Tell(HighestOpen, now.Tries, now.LeftOn);
        const auto row = Floor(now.Chosen);
        ASSERT_TRUE(row);
        ASSERT_TRUE(Tap(&row->BackImage->Object()));
        ASSERT_TRUE(Tap(&info->ButtonImage->Object()));
        if (now.WhyNot) {
            EXPECT_TRUE(IsTold(Words(now.WhyNot)));
            // A refused press has to show its reason, and there is no request to read or to end.
            continue;
        }
        const auto sent = Sent<CP_SURYUN_TRY>();
        EXPECT_EQ(int{sent.iType}, now.Action);
        EXPECT_EQ(int{sent.iFloor}, now.Chosen);
        // An open request would block the press of the next case.
        Requests::EndAll(RequestEnd::Answered);
    }
}

TEST_F(TrainingCaveTest, TheOpenPageFollowsTheDayAndTheBlessing) {
    constexpr int Open = 2;
    Game().PlayUIManager_->MainUIContainer_ = nullptr; // this one has no labels for money
    // Differs from the 3 tries told to the page next. News of coins leaves those 3 in force, while
    // news of the day brings up the error about the count.
    Game().icurrent_Count = 0;
    Tell(Open, 3, 0);
    Game().dangun = 0;
    News::Tell(Refresh::Coins);
    EXPECT_EQ(info->Text_WhyNot->GetText(), Words("UI.TRAINING_DUNGEON.NO_BLESSING"));
    Game().dangun = 1000;
    News::Tell(Refresh::Coins);
    EXPECT_EQ(info->Text_WhyNot->GetText(), "") << "of the tries it knows what the server has told this page";
    News::Tell(Refresh::Today);
    EXPECT_EQ(info->Text_WhyNot->GetText(), Words("UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"));
}

TEST_F(TrainingCaveTest, ThePanelCountsMonstersAndTime) {
    // what an earlier visit has left
    Game().icur_TargetCount = Game().imax_TargetCount = 30;
    // Old values that entering must replace: with them the panel would show 900 seconds and a
    // total of 30, not 65 seconds and 2.
    Game().utower_EndTimeStamp = Game().GetTImestampNowRealTime() + 900;
    EnterDeepest();
    EXPECT_EQ(inside->TrainingTimeText->GetText(), "남은 시간 : 1분 5초");
    // 65 less 10 leaves 55 seconds; under a minute the text drops its minutes and is red.
    Clock::Advance(10);
    App::RunFrames(2);
    EXPECT_EQ(inside->TrainingText->GetText(), "등장하는 모든 몬스터 처치\n(0/2)");
    EXPECT_EQ(inside->TrainingTimeText->GetText(), "남은 시간 : 55초");
    EXPECT_EQ(inside->TrainingTimeText->GetColor(), Color::Red);
}

TEST_F(TrainingCaveTest, TheLastMonsterClearsTheFloor) {
    SP_SURYUN_TRY answer = EnterDeepest();
    answer.iType = CaveNews::Fights;
    // The result carries the number of monsters beaten so far: 1 of the row's 2 here, and 2 once
    // the floor is cleared.
    answer.iResult = 1;
    Arrives(answer);
    App::RunFrames(1);
    EXPECT_TRUE(inside->TrainingText->GetText().ends_with("(1/2)"));
    EXPECT_FALSE(IsShown(inside->ClearObject));
    answer.iType = CaveNews::Cleared;
    answer.iResult = 2;
    Arrives(answer);
    EXPECT_TRUE(IsShown(inside->ClearObject));
    EXPECT_TRUE(IsShown(inside->RetryButton));
    EXPECT_FALSE(IsShown(inside->NextButton)); // there is no fourth floor
    EXPECT_TRUE(IsShown(reward));
    EXPECT_EQ(reward->Text_ConfirmTitle->GetText(), "수련 동굴 지하3층 보상 아이템");
    SP_INFINITYTOWER_RESULT won;
    won.iRewardEXP = 70;
    // The experience comes in a packet of its own, after the dialog has opened, and has to fill
    // the dialog that is already there.
    Arrives(won);
    EXPECT_EQ(reward->Text_Exp->GetText(), ExpText(70)) << "not what the table has for the first victory";
    // Closes the dialog, or the last check would find it still open from the first victory.
    reward->ClickConfirm();

    inside->Object().SetActive(false);
    // The same cleared answer, given straight to a panel that is switched off, must not open the
    // reward again.
    inside->SetTrainingTry(answer);
    EXPECT_FALSE(IsShown(reward)) << "the newer screen tells of it";
}

TEST_F(TrainingCaveTest, TheNextFloorIsOfferedAtAnyLevel) {
    SP_SURYUN_TRY answer = EnterDeepest();
    answer.iType = CaveNews::Cleared;
    // Entering has put the panel on floor 3, which has none after it. Moved to floor 2 it has a
    // next one, although the answer still names 3.
    inside->SetFloor(2);
    inside->Object().SetActive(true);
    // One level above the player's own, so the button shows that the recommended level doesn't
    // hold the offer back.
    rows[0].iRecommendedlevel = me->level + 1; // that of the deepest floor, which comes next
    Arrives(answer);
    EXPECT_TRUE(IsShown(inside->NextButton));
}
