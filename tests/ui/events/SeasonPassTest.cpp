// The window of season passes: which passes it shows, which rewards can be claimed, and its lists.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "game/state/Waiting.h"
#include "protocol/Events.h"
#include "protocol/Shops.h"
#include "tables/events/EventTables.h"
#include "ui/events/Control_PassMissionList.h"
#include "ui/events/SeasonPassCon.h"
#include "ui/events/UICon_SeasonPass.h"

namespace {
constexpr int Blossom = 1, Growth = 2; // passes: the first has two grades, the second only one

// Both sides of the talk are played here: Tell and Give bring the server's packets, Sent shows
// what the window asked for, and State reads the outcome from the widgets themselves.
class SeasonPassTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        now = Game().GetTImestampNowRealTime();
        ShowToasts();
        // The periods are laid around the present moment, so the tests don't depend on the dates
        // in the table. A test that needs a pass to be over moves its end afterwards, but before
        // it opens the window.
        for (const auto& [category, pass] : Passes()) {
            pass->_ui32StartTimeStamp = now - 100;
            pass->_ui32EndTimeStamp = now + 100;
        }
    }
    static Dictionary<int, _TextData_SeasonPass*>& Passes() {
        return TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass;
    }
    void Open() {
        window = WindowFixture::Open<UICon_SeasonPass>(enum_UICon::UICon_SeasonPass);
        // This asks only that the window exists. A window that closed itself while opening passes
        // here, which the test of running passes relies on.
        ASSERT_TRUE(window);
    }
    enum Bought { FirstGrade, BothGrades };
    // Each bit of taken stands for a step, the lowest for step 1, so 0b010 means that only step 2
    // has been claimed. The mask covers the first grade; the second has nothing claimed.
    static stSeasonPassSendInfo Info(int level, int exp, Bought bought, uint32_t taken = 0) {
        stSeasonPassSendInfo info;
        info._i32Level = level;
        info._i32Exp = exp;
        info._bGradeActive[0] = true;
        info._bGradeActive[1] = bought == BothGrades;
        info._bReward[0] = taken;
        return info;
    }
    void Tell(const stSeasonPassSendInfo& info) {
        SP_SEASONPASS_INFO answer;
        answer._passInfo = info;
        Arrives(answer);
        App::RunFrames(2);
    }
    bool TapText(const char* caption) {
        // The caption is a child of the button, so the tap goes to the label's parent. The result
        // is false if nothing bears that caption.
        for (const Ref<Text>& label : window->Object().GetComponentsInChildren<Text>(false))
            if (label->GetText() == caption) return Tap(label->Object().Parent());
        return false;
    }
    // The state of a reward: "open", "taken" or "locked", or "-" for a hidden slot.
    std::string State(int step, int slot) const {
        // Steps count from 1 as in the packets, while the list counts from 0.
        const SeasonPassStepReward& reward = *window->List_PassSteps[step - 1]->List_Rewards[slot];
        if (!reward.Object().ActiveSelf()) return "-";
        // The cover of a claimed reward is looked at before the lock, so a slot that showed both
        // would count as taken.
        return IsShown(reward.Obj_Completed) ? "taken" : IsShown(reward.Obj_Lock) ? "locked" : "open";
    }
    // The states of the rewards of the first steps.
    std::string States(int slot, int steps) const {
        std::string states = State(1, slot);
        for (int step = 2; step <= steps; ++step) states += " " + State(step, slot);
        return states;
    }
    // The server has given a reward, whose cover appears after a moment.
    template <typename Answer>
    static void Give(const Answer& answer) {
        Arrives(answer);
        Pass(0.8);
    }

    uint32_t now = 0;
    Ref<UICon_SeasonPass> window;
};
} // namespace

TEST_F(SeasonPassTest, RunsFromItsStartToItsEndIfItHasOne) {
    constexpr int64_t FarAway = 0x7fffffff; // leads to a time that no signed number of 32 bits can hold
    // Start and End are distances from now, except that an End of 0 is passed on as 0 and means no
    // end. A pass whose start is exactly now doesn't run yet.
    const struct {
        int64_t Start, End;
        bool Runs;
    } cases[]{{-1, 0, true}, {0, 0, false}, {-1, 1, true}, {-1, FarAway, true}, {-9, -1, false}, {1, 9, false}};
    for (const auto& [start, end, runs] : cases)
        EXPECT_EQ(UICon_SeasonPass::SetPeriod({.Start = static_cast<uint32_t>(now + start),
                                               .End = end == 0 ? 0 : static_cast<uint32_t>(now + end)}),
                  runs)
            << start << " " << end;
}

TEST_F(SeasonPassTest, HasATabForEachPassThatRuns) {
    Passes()[Blossom]->_ui32EndTimeStamp = now - 1;
    // A dot is waiting for the pass that the window opens with. Showing the page counts as having
    // seen it, so both the badge and the stored mark go away.
    Waiting::Set(enum_UICon::UICon_SeasonPass, Growth, true);
    Open();
    // With Blossom over, Growth moves up to the first tab, so a tab's place says nothing about the
    // number of its pass.
    EXPECT_EQ(window->Text_MainTabs[0]->GetText(), "성장 패스");
    EXPECT_FALSE(IsShown(window->Obj_MainTabs[1]) || IsShown(window->Obj_MainTabBadge[0]));
    EXPECT_FALSE(Waiting::Has(enum_UICon::UICon_SeasonPass, Growth));
    EXPECT_EQ(Sent<CP_SEASONPASS_INFO>().i32SeasonPassIndex, Growth);

    window->Close();
    Passes()[Growth]->_ui32EndTimeStamp = now - 1;
    Open();
    EXPECT_FALSE(IsShown(window)) << "nothing runs";
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.NotEventPeriod"));
}

TEST_F(SeasonPassTest, APassThatHasRisenGetsItsDotAtOnce) {
    Open();
    EXPECT_FALSE(IsShown(window->Obj_MainTabBadge[1]));
    SP_SEASONPASS_NOTICE notice;
    notice._i32SeasonPassIndex = Growth;
    Arrives(notice);
    EXPECT_TRUE(IsShown(window->Obj_MainTabBadge[1]));
    // Looking at the tab is enough to remove the dot; no reward has to be claimed.
    window->ClickMainTab(1);
    EXPECT_FALSE(IsShown(window->Obj_MainTabBadge[1]));
}

TEST_F(SeasonPassTest, ADotEndsWithTheLastReward) {
    Open();
    // At level 2 with one grade there are two open rewards, at steps 1 and 2. The dot must outlast
    // the first and end with the second.
    Tell(Info(2, 0, FirstGrade));
    SP_SEASONPASS_NOTICE notice;
    notice._i32SeasonPassIndex = Blossom;
    Arrives(notice);
    // Opening has already asked for the pass. That request is dropped, so that the one found at
    // the end must come from the last reward.
    Sent().Clear();
    SP_SEASONPASS_REWARD given;
    given._i32SeasonPassIndex = Blossom;
    given._i32Level = 1;
    Give(given);
    EXPECT_TRUE(IsShown(window->Obj_MainTabBadge[0])) << "one is left";
    given._i32Level = 2;
    Give(given);
    EXPECT_FALSE(IsShown(window->Obj_MainTabBadge[0]));
    EXPECT_EQ(Sent<CP_SEASONPASS_INFO>().i32SeasonPassIndex, Blossom) << "the page shows whatever is new";
}

TEST_F(SeasonPassTest, StepsOpenWithTheirGradeAndLevel) {
    Open();
    // Level 3 opens steps 1 to 3, of which the mask marks step 2 as taken, and step 4 stays
    // locked. The second grade wasn't bought, so even its first step is locked. The bar is half
    // full: 80 / 160.
    Tell(Info(3, 80, FirstGrade, 0b010));
    EXPECT_EQ(window->Text_PassLevel->GetText() + "|" + window->Text_PassExp->GetText(), "3단계|80 / 160");
    EXPECT_FLOAT_EQ(window->Img_PassExp->FillAmount(), 0.5f);
    EXPECT_EQ(States(0, 4), "open taken open locked");
    EXPECT_EQ(State(1, 1), "locked");
    EXPECT_EQ(window->List_PassItems[0]->Text_BtnCondition->GetText(), "구매하기");
    EXPECT_EQ(window->List_PassItems[0]->_cashShopIdx, Passes()[window->iPassIdx]->_iCashShopId[1])
        << "the missing grade";

    Tell(Info(20, 5, BothGrades)); // the pass has reached its last level
    // On the last level the 5 points that came are not shown. The text and the bar are full
    // instead, as there is no further level to fill.
    EXPECT_EQ(window->Text_PassExp->GetText(), "480 / 480");
    EXPECT_FLOAT_EQ(window->Img_PassExp->FillAmount(), 1);
    EXPECT_EQ(State(20, 1), "open");
    EXPECT_EQ(window->List_PassItems[0]->Text_BtnCondition->GetText(), "구매 완료");
    EXPECT_FALSE(window->List_PassItems[0]->Img_Btn->TakesTouches);
}

TEST_F(SeasonPassTest, ShowsAsManyStepsAsItsTableHas) {
    constexpr int Added = 21;
    auto& steps = TextDataHolder::GetTextData_SeasonPass_RewardInfo();
    // The row is copied, so giving it a new level leaves step 20 as it was.
    _TextData_SeasonPass_Reward last = *steps.dic_SeasonPassRewardInfo[Blossom][Added - 1];
    last._i32LV = Added;
    steps.AddKey(Blossom, Added, &last);
    Open();
    // 1u << 20 less one has its lowest 20 bits set: steps 1 to 20 are taken, and only the added
    // step 21 can still be open.
    Tell(Info(Added, 0, FirstGrade, (1u << (Added - 1)) - 1));
    EXPECT_TRUE(window->List_PassSteps.Has(Added - 1) && State(Added, 0) == "open");
    // The table belongs to the static TextDataHolder and not to this window, so the added step is
    // taken out again. ListsRewardsAndMissions expects exactly twenty.
    steps.dic_SeasonPassRewardInfo[Blossom].Remove(Added);
}

TEST_F(SeasonPassTest, RewardsAreTakenOneByOneOrAllAtOnce) {
    Open();
    Sent<CP_SEASONPASS_INFO>();
    Tell(Info(3, 80, FirstGrade, 0b010));
    const auto slot = [&](int step) { return window->List_PassSteps[step - 1]->List_Rewards[0]; };
    EXPECT_TRUE(Tap(&slot(3)->Img_Btn->Object()));
    const auto request = Sent<CP_SEASONPASS_REWARD>();
    // The request counts levels from 1 but grades from 0.
    EXPECT_EQ(std::tuple(int(request._i32SeasonPassIndex), int(request._i32Level), int(request._i32Grade)),
              std::tuple(Blossom, 3, 0));
    SP_SEASONPASS_REWARD given;
    // The answer names its pass, and step 3 of the shown page must not be marked for a reward of
    // another one.
    given._i32SeasonPassIndex = Growth; // a pass on another tab
    given._i32Level = 3;
    Give(given);
    EXPECT_EQ(State(3, 0), "open");
    given._i32SeasonPassIndex = Blossom;
    Give(given);
    EXPECT_EQ(State(3, 0), "taken");

    ASSERT_TRUE(TapText("모두 받기"));
    EXPECT_EQ(Sent<CP_SEASONPASS_ALL_REWARD>()._i32SeasonPassIndex, Blossom);
    SP_SEASONPASS_ALL_REWARD all;
    all._i32SeasonPassIndex = Blossom;
    // This mask replaces the one from before: its three bits cover steps 1 to 3, so step 1, which
    // was still open, becomes taken.
    all._bReward[0] = 0b111;
    Give(all);
    EXPECT_EQ(State(1, 0), "taken");
}

TEST_F(SeasonPassTest, OneGradeAloneStandsInTheLastSlot) {
    Open();
    // Blossom is shown with both grades first, so the second tab has to hide slots and rows that
    // were in use a moment ago.
    Tell(Info(3, 0, BothGrades));
    Sent().Clear();
    window->ClickMainTab(1);
    Tell(Info(2, 0, FirstGrade, 0b1));
    // Growth's single grade has index 0 in the packets but is drawn in slot 1. An answer for that
    // grade must find its way to slot 1 too, as the end of this test checks.
    EXPECT_EQ(State(1, 0), "-");
    EXPECT_EQ(States(1, 3), "taken open locked");
    EXPECT_FALSE(IsShown(window->List_PassSteps[10])) << "has ten steps only";
    EXPECT_FALSE(IsShown(window->List_PassItems[1]) || IsShown(window->List_PassRewardItems[1]));
    SP_SEASONPASS_REWARD given;
    given._i32SeasonPassIndex = Growth;
    given._i32Level = 2;
    Give(given);
    EXPECT_EQ(State(2, 1), "taken");
}

TEST_F(SeasonPassTest, ListsRewardsAndMissions) {
    Open();
    Tell(Info(1, 0, FirstGrade));
    ASSERT_TRUE(TapText("전체 보상 보기"));
    const auto& rewards = window->_control_Rewards->List_PassRewards;
    EXPECT_TRUE(IsShown(rewards[19]) && !IsShown(rewards[20]));
    // The step's number 1 takes one byte, so substr(1) leaves just the word after it.
    EXPECT_EQ(rewards[0]->Text_RewardStep->GetText().substr(1), "단계");
    window->_control_Rewards->Close();

    SP_SEASONPASS_QUEST_INFO missions;
    // With nothing for the first tab the window stays closed and a toast appears, although the
    // second tab would have a mission.
    missions._questInfo[0]._i32QuestIndex = 5; // a mission of the second tab
    ASSERT_TRUE(TapText("패스 임무"));
    Arrives(missions);
    EXPECT_FALSE(IsShown(window->_control_Missions));
    EXPECT_TRUE(HasToast("Control_PassMissionList.SetMissionInfo.59.60"));
    missions._questInfo[1]._i32QuestIndex = 1;
    // Progress is cut to what the mission asks for, so 120 of 100 reads as 100/100.
    missions._questInfo[1]._i32Value = 120; // the mission asks for 100
    missions._questInfo[1]._bClear = true;
    ASSERT_TRUE(TapText("패스 임무"));
    Arrives(missions);
    ASSERT_TRUE(IsShown(window->_control_Missions));
    // The tabs share their rows. After the change of tab this reference shows mission 5, which
    // isn't cleared yet, instead of mission 1.
    const ListItem_PassMission& first = *window->_control_Missions->List_Missions[0];
    EXPECT_EQ(first.Text_MissionExplain->GetText(), "몬스터 처치 (100/100)");
    EXPECT_EQ(first.Text_Point->GetText(), "20pt");
    EXPECT_EQ(first.Text_MissionState->GetText(), "완료");
    EXPECT_FALSE(IsShown(window->_control_Missions->List_Missions[1]));
    window->_control_Missions->ClickMainTab(1);
    EXPECT_EQ(first.Text_MissionState->GetText(), "진행중");
    missions._questInfo[0]._bClear = true;
    // An open window is refreshed in place and keeps its tab. The same packet after Close opens
    // nothing, because only a press of the button asks for the window.
    Arrives(missions);
    EXPECT_EQ(first.Text_MissionState->GetText(), "완료") << "news come while he reads this tab";
    window->_control_Missions->Close();
    Arrives(missions);
    EXPECT_FALSE(IsShown(window->_control_Missions)) << "he hasn't asked for them";
}

TEST_F(SeasonPassTest, ThePlainerPanelTakesAtOnce) {
    Templates::SetLayout("SeasonPassCon", "SeasonPassCon\n  List_PassSteps x5\n  List_PassItems x2\n"
                                          "  List_PassRewardItems x2\n  Text_RowNames x2\n  Obj_MainTabs x2\n"
                                          "  Obj_MainTabSelected x2\n  Text_MainTabs x2\n  Obj_MainTabBadge x2\n");
    const auto panel = Templates::Make<SeasonPassCon>("SeasonPassCon", canvas);
    // State and States read from window, so pointing it at the panel lets them serve here as well.
    window = panel;
    panel->Open();
    panel->SetPassInfo(Info(2, 80, FirstGrade));
    EXPECT_FLOAT_EQ(panel->Img_PassExp->FillAmount(), 0.5f) << "of what the next level needs";
    // The bar divides by one less than the number of steps, so level 2 of 20 gives 2 / 19.
    EXPECT_NEAR(panel->Img_StepProgress->FillAmount(), 2 / 19.f, 0.001f) << "the pass has 20 steps";
    EXPECT_EQ(panel->Text_PassLevel->GetText(), "2레벨");
    // No time passes between this call and the check, unlike in Give, where the cover needs a
    // moment to appear.
    panel->SetStepRewardInfo(Blossom, 1, 0);
    EXPECT_EQ(States(0, 3), "taken open locked") << "without waiting for a stamp";
}
