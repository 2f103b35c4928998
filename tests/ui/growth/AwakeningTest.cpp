// The awakening of the character: a tree whose nodes are opened one by one, and its pages.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "tables/ResultCodes.h"
#include "ui/HeldServerClock.h"
#include "ui/framework/widgets/TextArr.h"
#include "ui/growth/awakening/AwakeningIcons.h"
#include "ui/growth/awakening/Control_Awakening_Awake.h"
#include "ui/growth/awakening/Control_Awakening_Awake_IconCtrl.h"
#include "ui/growth/awakening/Control_Awakening_StatList_Of_Page.h"
#include "ui/growth/awakening/UICon_Awakening.h"

namespace {
// Plays through tries at opening nodes: the game's data is filled, the window opened, a try sent,
// the server's answer fed in, and the panel read after its animation. Nodes are numbered on across
// pages, so 1 to 5 are the first cluster, 20 ends the first page and 40 the second. The tests
// place the player just before such an end, since clusters and pages change there. An answer shows
// its outcome only when the player presses on.
constexpr int Orb = 5010, NodesOfPage = 20, NodesOfCluster = 5;

class AwakeningTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
    }
    // Writes nodes 1 to count straight into the game's data, so the next one to try is count + 1.
    // An open window is not told of it.
    static void OpenNodes(int count) {
        for (int i = 1; i <= count; ++i) Game().Dic_AwakeningData.Set(i, 1);
    }
    Ref<UICon_Awakening> OpenWindow() {
        manager->UIOpen(enum_UICon::UICon_Awakening);
        App::RunFrames(5);
        // Ends what the opening itself has asked for and forgets those packets, so that Sent()
        // holds only what the test causes and nothing keeps waiting for an answer.
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
        return manager->Find<UICon_Awakening>(enum_UICon::UICon_Awakening);
    }
    static void Answer(int result, int node) {
        SP_TryAwake answer;
        answer._i32Result = result;
        answer._i32Awakening_NodeIndex = node;
        Arrives(answer);
    }

    HeldServerClock clock{1000};
};
} // namespace

TEST_F(AwakeningTest, ThePlayerChoosesWhatANodeIsPaidWith) {
    constexpr int Stone = 3102, Second = 1; // Stone is the second item that can pay, counted from 0
    OpenNodes(NodesOfPage - 1);
    OwnSome(Orb, 99);
    Control_Awakening_Awake& panel = *OpenWindow()->control_Awakening_Awake;
    Control_Awakening_StatList_Of_Page& stats = *panel._Control_Awakening_StatList_Of_Page;
    // Before the player chooses, the first item that can pay is taken.
    EXPECT_EQ(stats.NeedItem(), Orb);
    EXPECT_EQ(stats._Button_Awake->SpriteName(), "UI_Btn2");
    stats.OnClick_SelectItem();
    stats.OnClick_ItemList(Second);
    EXPECT_EQ(stats._Button_Awake->SpriteName(), "UI_Btn1") << "the player lacks what he has chosen";
    OwnSome(Stone, 99);
    // Chosen once more now that the bag has it, so that the chance and the button are worked out
    // anew.
    stats.OnClick_ItemList(Second);
    EXPECT_EQ(stats._Text_AwakePercent->GetText(), "100%");
    panel.Click_TryAwake();
    EXPECT_EQ(Sent<CP_TryAwake>()._i32SelectedItemIndex, Stone);
}

TEST_F(AwakeningTest, TheButtonForATryFollowsTheBag) {
    OpenNodes(NodesOfPage - 1);
    const auto window = OpenWindow();
    const Ref<Image>& button = window->control_Awakening_Awake->_Control_Awakening_StatList_Of_Page->_Button_Awake;
    EXPECT_EQ(button->SpriteName(), "UI_Btn1");
    OwnSome(Orb, 99);
    // The window stays open and nothing in it is pressed, so this news has to change the button.
    News::Tell(Refresh::Items);
    EXPECT_EQ(button->SpriteName(), "UI_Btn2");
}

TEST_F(AwakeningTest, TheLastNodeOfAPageBursts) {
    OpenNodes(NodesOfPage - 1);
    OwnSome(Orb, 99);
    Control_Awakening_Awake& panel = *OpenWindow()->control_Awakening_Awake;
    panel.Click_TryAwake();
    Sent<CP_TryAwake>();
    Answer(SUCCESS, NodesOfPage);
    // The answer alone doesn't start the animation; this press does.
    panel.Click_ButtonNextProgress();
    const auto& burst = panel._control_Awakening_Awake_IconCtrl->_GObj_TreeComplete_Shot[0];
    // The burst belongs to the end of the animation: it must not be there right after the press,
    // but has to be after 2.8 seconds.
    EXPECT_FALSE(burst->ActiveInHierarchy());
    Pass(2.8);
    EXPECT_TRUE(burst->ActiveInHierarchy());
}

TEST_F(AwakeningTest, ATryOpensTheNextNodeAndThePlayerPressesOnToSeeIt) {
    // Four nodes are open, yet the title says 5/5, because it counts the node that is to be tried.
    OpenNodes(NodesOfCluster - 1);
    Own(Orb);
    const auto window = OpenWindow();
    Control_Awakening_Awake& panel = *window->control_Awakening_Awake;
    const Control_Awakening_StatList_Of_Page& stats = *panel._Control_Awakening_StatList_Of_Page;
    const auto& clusters = panel._control_Awakening_Awake_IconCtrl->list_GyeongMaekIcons;
    EXPECT_EQ(stats._Text_CurruntPageName->GetText(), "뿌리  5/5");
    EXPECT_EQ(stats._Text_AwakePercent->GetText(), "60%");
    panel.Click_TryAwake();
    EXPECT_EQ(Sent<CP_TryAwake>()._i32TryPage, 1);

    const Ref<SceneObject> node = panel._control_Awakening_Awake_IconCtrl->NodeIcon(NodesOfCluster);
    // Puts up both effects of a success, so that the failure below has something to replace.
    panel.Active_Whepone_Sucess1(node, true);
    panel.Active_Whepone_Sucess2(node, true);
    // The node stays closed after this, so the title must still say 5/5 when the animation is
    // over.
    Answer(ENUM_ALL_ERROR_AWAKE_RATE_FAIL, NodesOfCluster);
    panel.Click_TryAwake();
    // Another try and a change of the tab both have to wait until the player has pressed on.
    window->OnClickMainTab(2);
    EXPECT_TRUE(Sent().Empty()) << "the player hasn't seen the outcome yet";
    EXPECT_EQ(window->_i32ClickMainTab, 1);
    ASSERT_TRUE(Tap(&panel.ButtonNextProgress->Object()));
    EXPECT_TRUE(IsShown(panel._Rect_EffectCon_Whepone_Success1[0]));
    EXPECT_FALSE(IsShown(panel._Rect_EffectCon_Whepone_Success2[0])) << "that of a failure takes its place";
    Pass(1);
    EXPECT_FALSE(panel.bCheckIsAnim());
    EXPECT_EQ(stats._Text_CurruntPageName->GetText(), "뿌리  5/5");

    Answer(SUCCESS, NodesOfCluster); // with this node the cluster is complete
    panel.Click_ButtonNextProgress();
    // The cluster is still opening at 1.2 seconds. By 2.7 it is open, the next one is selected,
    // and the title goes on to node 6, the first of the second cluster.
    Pass(1.2f);
    EXPECT_EQ(clusters[0]->_e_OpenState, e_OpenState::OpenAnim);
    Pass(1.5f);
    EXPECT_FALSE(panel.bCheckIsAnim());
    EXPECT_EQ(clusters[0]->_e_OpenState, e_OpenState::Opend);
    EXPECT_EQ(clusters[1]->_e_OpenState, e_OpenState::Selected);
    EXPECT_TRUE(panel._Rect_EffectCon_Tree->Object().IsChildOf(clusters[1]->Object())) << "the ring goes on to it";
    EXPECT_EQ(stats._Text_CurruntPageName->GetText(), "줄기  1/5");
}

TEST_F(AwakeningTest, APageWaitsForTheOneBeforeItAndEndsWithItsLastNode) {
    const auto window = OpenWindow();
    Control_Awakening_Awake& panel = *window->control_Awakening_Awake;
    // No node of the first page is open, so the second page is blocked and a try sends nothing.
    window->OnClickSubTab(2);
    EXPECT_TRUE(panel._GObj_Block->ActiveSelf());
    panel.Click_TryAwake();
    EXPECT_TRUE(Sent().Empty());

    OpenNodes(2 * NodesOfPage);
    // Choosing the page again makes the panel read the new data. All 40 nodes are open, so no next
    // one is left to give a chance for.
    window->OnClickSubTab(2);
    EXPECT_FALSE(panel._GObj_Block->ActiveSelf());
    EXPECT_EQ(panel._Control_Awakening_StatList_Of_Page->_Text_AwakePercent->GetText(), "-");
    EXPECT_TRUE(panel._control_Awakening_Awake_IconCtrl->_GObj_TreeComplete_Loop[0]->ActiveSelf());
    panel.Click_TryAwake();
    EXPECT_TRUE(Sent().Empty());
    // For its first stat, the last node has an explanation instead of a line.
    const auto& nodes =
        panel._Control_Awakening_StatList_Of_Page->_List_ListItem_Awakeing_StatDataSet[3]->_List_ListItem_EachNodeStat;
    // Index 4 is the fifth node of the fourth cluster, which makes it the last of its page.
    EXPECT_TRUE(nodes[4]->_RectParent_SpeicalSkill_Help->ActiveSelf());
    int lines = 0;
    for (const auto& line : nodes[4]->_List_TextArr) lines += line->Object().ActiveSelf();
    // The explanation stands for the first stat, so only the other two have lines.
    EXPECT_EQ(lines, 2);
}
