// Awakenings: of the character, node by node; of guardians and transforms, step by step; and their panel on the main
// screen.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "game/records/Growth.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "ui/ScreenTest.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/widgets/TextArr.h"
#include "ui/growth/awakening/AwakeningIcons.h"
#include "ui/growth/awakening/BaseScreenCon_Awake.h"
#include "ui/growth/awakening/Control_Awakening_Awake.h"
#include "ui/growth/awakening/Control_Awakening_Awake_IconCtrl.h"
#include "ui/growth/awakening/Control_Awakening_StatList_Of_Page.h"
#include "ui/growth/awakening/UICon_Awakening.h"
#include "ui/growth/guardians/AwakenRows.h"
#include "ui/growth/guardians/UICon_Confirm_Awaken.h"

namespace {
constexpr int Orb = 5010, NodesOfPage = 20, NodesOfCluster = 5;

class AwakeningTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().bsystemmsg = true;
        CountDown::ServerNow = [] { return 1000u; };
    }
    void TearDown() override {
        CountDown::ServerNow = [] { return Game().GetTImestampNowRealTime(); };
        ItemsFixture::TearDown();
    }
    static void OpenNodes(int count) {
        for (int i = 1; i <= count; ++i) Game().Dic_AwakeningData.Set(i, 1);
    }
    Ref<UICon_Awakening> OpenWindow() {
        manager->UIOpen(UICon_Awakening::Kind);
        App::RunFrames(5);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
        return manager->Find<UICon_Awakening>(UICon_Awakening::Kind);
    }
    static void Answer(int result, int node) {
        SP_TryAwake answer;
        answer._i32Result = result;
        answer._i32Awakening_NodeIndex = node;
        Arrives(answer);
    }
};
} // namespace

TEST_F(AwakeningTest, ThePlayerChoosesWhatANodeIsPaidWithAndTheLastOneOfAPageBursts) {
    constexpr int Stone = 3102;
    OpenNodes(NodesOfPage - 1);
    Own(Orb, 0, 99);
    Own(Stone, 0, 99);
    Control_Awakening_Awake& panel = *OpenWindow()->control_Awakening_Awake;
    Control_Awakening_StatList_Of_Page& stats = *panel._Control_Awakening_StatList_Of_Page;
    EXPECT_EQ(stats.NeedItem(), Orb);
    stats.OnClick_SelectItem();
    stats.OnClick_ItemList(1);
    EXPECT_EQ(stats._Text_AwakePercent->GetText(), "100%");
    panel.Click_TryAwake();
    EXPECT_EQ(Sent<CP_TryAwake>()._i32SelectedItemIndex, Stone);
    Answer(SUCCESS, NodesOfPage);
    panel.Click_ButtonNextProgress();
    const auto& burst = panel._control_Awakening_Awake_IconCtrl->_GObj_TreeComplete_Shot[0];
    EXPECT_FALSE(burst->ActiveInHierarchy());
    Pass(2.8);
    EXPECT_TRUE(burst->ActiveInHierarchy());
}

TEST_F(AwakeningTest, ATryOpensTheNextNodeAndThePlayerPressesOnToSeeIt) {
    OpenNodes(NodesOfCluster - 1);
    Own(Orb, 0, 1);
    const auto window = OpenWindow();
    Control_Awakening_Awake& panel = *window->control_Awakening_Awake;
    const Control_Awakening_StatList_Of_Page& stats = *panel._Control_Awakening_StatList_Of_Page;
    const auto& clusters = panel._control_Awakening_Awake_IconCtrl->list_GyeongMaekIcons;
    EXPECT_EQ(stats._Text_CurruntPageName->GetText(), "뿌리  5/5");
    EXPECT_EQ(stats._Text_AwakePercent->GetText(), "60%");
    panel.Click_TryAwake();
    EXPECT_EQ(Sent<CP_TryAwake>()._i32TryPage, 1);

    Answer(ENUM_ALL_ERROR_AWAKE_RATE_FAIL, NodesOfCluster);
    panel.Click_TryAwake();
    window->OnClickMainTab(2);
    EXPECT_TRUE(Sent().Empty()) << "the player hasn't seen the outcome yet";
    EXPECT_EQ(window->_i32ClickMainTab, 1);
    ASSERT_TRUE(Tap(&panel.ButtonNextProgress->Object()));
    Pass(1);
    EXPECT_FALSE(panel.bCheckIsAnim());
    EXPECT_EQ(stats._Text_CurruntPageName->GetText(), "뿌리  5/5");

    Answer(SUCCESS, NodesOfCluster); // this one completes the cluster
    panel.Click_ButtonNextProgress();
    Pass(1.2f);
    EXPECT_EQ(clusters[0]->_e_OpenState, e_OpenState::OpenAnim);
    Pass(1.5f);
    EXPECT_FALSE(panel.bCheckIsAnim());
    EXPECT_EQ(clusters[0]->_e_OpenState, e_OpenState::Opend);
    EXPECT_EQ(clusters[1]->_e_OpenState, e_OpenState::Selected);
    EXPECT_EQ(stats._Text_CurruntPageName->GetText(), "줄기  1/5");
}

TEST_F(AwakeningTest, APageWaitsForTheOneBeforeItAndEndsWithItsLastNode) {
    const auto window = OpenWindow();
    Control_Awakening_Awake& panel = *window->control_Awakening_Awake;
    window->OnClickSubTab(2);
    EXPECT_TRUE(panel._GObj_Block->ActiveSelf());
    panel.Click_TryAwake();
    EXPECT_TRUE(Sent().Empty());

    OpenNodes(2 * NodesOfPage);
    window->OnClickSubTab(2);
    EXPECT_FALSE(panel._GObj_Block->ActiveSelf());
    EXPECT_EQ(panel._Control_Awakening_StatList_Of_Page->_Text_AwakePercent->GetText(), "-");
    EXPECT_TRUE(panel._control_Awakening_Awake_IconCtrl->_GObj_TreeComplete_Loop[0]->ActiveSelf());
    panel.Click_TryAwake();
    EXPECT_TRUE(Sent().Empty());
    // The last node's first stat has an explanation in place of its line.
    const auto& nodes =
        panel._Control_Awakening_StatList_Of_Page->_List_ListItem_Awakeing_StatDataSet[3]->_List_ListItem_EachNodeStat;
    EXPECT_TRUE(nodes[4]->_RectParent_SpeicalSkill_Help->ActiveSelf());
    int lines = 0;
    for (const auto& line : nodes[4]->_List_TextArr) lines += line->Object().ActiveSelf();
    EXPECT_EQ(lines, 2);
}

TEST_F(AwakeningTest, AGuardianIsAwakenedOnceItsEffectHasRun) {
    constexpr int Guardian = 101;
    const auto held = std::make_shared<SinSuData>();
    held->iSinSu_Index = Guardian;
    Game().dicSinSu_HoldData.Set(Guardian, held);
    Game()._iAwakenPoint = 2;
    manager->Confirm_AwakenUICon(SpiritKind::Guardian, Guardian);
    App::RunFrames(5);
    const auto question = manager->Find<UICon_Confirm_Awaken>(enum_UICon::UICon_Confirm_Awaken);
    EXPECT_EQ(question->_List_AwakenStat[0]->_Text_OldStat->GetText(), "+ 0");
    EXPECT_TRUE(question->_List_AwakenStat[0]->_Obj_Arrow->ActiveSelf());
    ASSERT_TRUE(Tap(&question->_Button_AwakeStart->Object()));
    question->ClickAwakenStart();
    EXPECT_TRUE(Sent().Empty());
    Pass(2.7f);
    EXPECT_EQ(Sent<CP_AWAKENING_TRY>().i32Index, Guardian);

    SP_AWAKENING_TRY answer;
    answer.i32Type = SpiritKind::Guardian;
    answer.i32Index = Guardian;
    answer.i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(answer);
    question->ClickAwakenStart();
    Pass(2.7f);
    Sent<CP_AWAKENING_TRY>(); // a failure doesn't lock the question
    answer.i32Result = SUCCESS;
    answer.i32Step = 3;
    Arrives(answer);
    EXPECT_EQ(question->_List_AwakenStat[0]->_Text_OldStat->GetText(), "+ 3");
    EXPECT_FALSE(question->_List_AwakenStat[0]->_Obj_Arrow->ActiveSelf()) << "that was the last step";
    EXPECT_FALSE(question->_Button_AwakeStart->TakesTouches);
}

TEST_F(AwakeningTest, AnAwakeningCanBeChosenWhileItHasTimeAndNoneHasJustBegun) {
    const auto panel = Templates::Make<BaseScreenCon_Awake>("BaseScreenCon_Awake", canvas);
    panel->Object().SetActive(false);
    Game().Dic_Awakening_RemainTime.Set(1, {300, 125, 0});
    Game().Dic_Awakening_RemainTime.Set(2, {300, 0, 0});
    struct Case {
        int Button;
        uint32_t CoolUntil;
        bool IsSent;
        float Cover;
    };
    for (const Case& one : {Case{0, 0, true, 1}, Case{1, 0, true, 0}, Case{1, 1015, false, 0.25f}, Case{2, 0, false, 1},
                            Case{3, 0, false, 1}}) {
        Game().fRealTimeStamp_AwakeCool = one.CoolUntil;
        panel->ClickIcon();
        panel->OnClick(one.Button);
        EXPECT_EQ(!Sent().Empty(), one.IsSent) << one.Button << " " << one.CoolUntil;
        const Ref<Image>& cover = panel->_Image_Cool[one.Button];
        EXPECT_FLOAT_EQ(cover->Object().ActiveSelf() ? cover->FillAmount() : 0, one.Cover);
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
        panel->ClickIcon();
    }
    Game().fRealTimeStamp_AwakeCool = 0;
}

TEST_F(AwakeningTest, WhoSignsInDuringAnAwakeningSeesItsTimeRun) {
    constexpr int Job = 1, Me = 70;
    Game()._FieldObjectManage->liveFieldDic.Set(Me, me);
    me->myType = CharacterType::YOU;
    Game().Dic_Awakening_RemainTime.Clear();
    SP_AwakeTimeUpdate time;
    time._i32Job = Job;
    time._i32RemainTime = 100;
    time._i32Origin_Total_UseableTime = 300;
    Arrives(time);
    str_AwakeRemainTime& told = Game().Dic_Awakening_RemainTime.Ensure(Job);
    EXPECT_EQ(told._fStartRemainUse, 0u);
    SP_AWAKE_APPEAR look;
    look._dwOwnerFieldunique = Me;
    look._dwDetail2 = 1;
    look._dwDetail4 = PersonDetail::Awakening.Of(Job);
    Arrives(look);
    const uint32_t now = Game().GetTImestampNowRealTime();
    EXPECT_NEAR(told._fStartRemainUse, now, 2);
    told._fStartRemainUse = now - 50;
    Arrives(time); // with the next map
    EXPECT_NEAR(told.GetRealEndTimeStamp(), now + 100, 2);
}

TEST_F(ScreenTest, AwakeningsOpenFromTheMainScreen) {
    const Ref<SceneObject> button = SceneObject::Find("Button_QuickAwake");
    ASSERT_TRUE(button);
    ASSERT_TRUE(Tap(button));
    EXPECT_TRUE(screen->_baseScreenCon_Awake->Object().ActiveSelf());
    screen->ConditionUIOff();
    EXPECT_FALSE(screen->_baseScreenCon_Awake->Object().ActiveSelf());
}
