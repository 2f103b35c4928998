// Requests of the regions, on the regions' boards and in the window of quests.
#include "ui/items/ItemsFixture.h"

#include "QuestNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "map/PlainMap.h"
#include "protocol/Quests.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/quests/ListItem_Request.h"
#include "ui/quests/RegionQuestCon.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/quests/UICon_Request.h"

namespace {
// The requests of the project. Region 0 is open to everybody, region 1 from level 6 on, and region 2 from level 9 on.
class RequestBoardTest : public ItemsFixture {
protected:
    using enum QuestNumbers::Request;
    static constexpr int Map = 101;

    // Each test starts with an empty main quest and 1000 coins, enough for the 20 that a way costs
    // and the 500 that another offer costs. Tests about prices set their own sum.
    void SetUp() override {
        ItemsFixture::SetUp();
        GameMain& game = Game();
        game.mainQuest = std::make_shared<QuestData_Main>();
        StandOnMap(Map, 16);
        game.money = 1000;
        ShowToasts();
        me->_Job = JOB_TYPE::SWORDMAN;
    }
    // The order matters, because Hold compares with >=: a later state includes the flags of the
    // earlier ones.
    enum State { Offered, Running, Done, Paid };
    // Puts a request straight into the game's data, as if the server had told of it. The region
    // comes from the table, so the index must have a row there. No window is told, so a test that
    // checks what is displayed has to refresh the window afterwards.
    static void Hold(int index, State state, int progress = 0) {
        const int region = TextDataHolder::GetTextData_Request().Find(index)->_i32Local;
        // The three flags grow with the state: Offered gives false, false, false, Done gives true,
        // true, false, and Paid sets them all.
        Game().dic_RegistRequestData.Set(
            index, std::make_shared<RequestData>(
                       RequestData{region, index, progress, state >= Running, state >= Done, state == Paid}));
    }
    void OpenWindow() {
        window = Open<UICon_Request>(enum_UICon::UICon_Request);
        ASSERT_TRUE(window && manager->IsUIConActive(enum_UICon::UICon_Request));
        // What the opening itself has sent must not count as the result of a later click, so the
        // messages are dropped and pending requests end as answered.
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
    }
    // The number is the index of a request for accepting, rewards, ways and declining, but the
    // region for a list or another offer. Pending requests end here too, so that the next click of
    // the test starts with none open.
    void ExpectSent(enum_RequestProcess type, int number) {
        const auto sent = Sent<CP_Request_Process>();
        EXPECT_EQ(sent._i32Type, ToInt(type));
        EXPECT_EQ(sent._i32QIDX, number);
        Requests::EndAll(RequestEnd::Answered);
    }
    Ref<UICon_Request> window;
};
using enum enum_RequestProcess;
} // namespace

TEST_F(RequestBoardTest, ListsWhatARegionOffers) {
    OpenWindow();
    Hold(HareRequest, Offered);
    Hold(TuskRequest, Running, QuestNumbers::NotCountedYet);
    Hold(WolfRequest, Done);
    Hold(BanditRequest, Paid);
    window->OnChange_QuestList(0);
    // Held as offered, running, done and paid, they are listed by what the player can do: done
    // first, then running, then offered, and paid last.
    EXPECT_EQ(window->_List_ListItem, (List<int>{WolfRequest, TuskRequest, HareRequest, BanditRequest}));
    EXPECT_EQ(window->_ObjArr_MainTap.Count(), 4);
    EXPECT_TRUE(window->_ObjArr_MainTap[0]->ActiveSelf());
    EXPECT_FALSE(window->_ObjArr_MainTap[1]->ActiveSelf()) << "the rank is too low";
    EXPECT_TRUE(window->_ObjArr_MainTap_Badge[0]->ActiveSelf());
    // Nothing was chosen before, so the first row is chosen, and the button has the text for a
    // request that is done.
    EXPECT_EQ(window->_i32SeletedItem, WolfRequest);
    EXPECT_EQ(window->_Text_Confirm->GetText(), GameMain::GetTranslationFile("UI.REQUEST.PROGRESS.3"));
    // The running and the done request make 2. The paid one adds nothing here.
    EXPECT_EQ(window->Text_Currunt_RequestState->GetText(), "진행한 의뢰 : 2 / 6") << "the server counts what is paid";

    const Ref<ListItem> second = window->_infinitScroll->list_ListItem[1];
    second->ClickListItem();
    EXPECT_EQ(window->_i32SeletedItem, TuskRequest);
    // Progress that isn't counted yet is displayed as 0, not as the raw value that Hold was given.
    EXPECT_EQ(window->_Text_ReQuest_Goal->GetText(), "멧돼지 엄니 모으기 ( 0 / 6 )");
    EXPECT_TRUE(window->ItemIcon_Reward[0]->Object().ActiveInHierarchy());
    // Filling the list again would choose the wolves in the first row if the earlier choice were
    // lost.
    window->OnChange_QuestList(0);
    EXPECT_EQ(window->_i32SeletedItem, TuskRequest) << "stays chosen";

    constexpr int LastRegion = 3, ItsLevel = 20;
    EXPECT_FALSE(window->GetTab_OnOff(false).Get(LastRegion));
    // Only the title changes between the two checks, so it alone opens the last region.
    me->myunghoindex = TitlesOfLevels::At(ItsLevel);
    EXPECT_TRUE(window->GetTab_OnOff(false).Get(LastRegion)) << "the title of that level is enough";
}

TEST_F(RequestBoardTest, ARequestThatRunsOpensItsRegionWhateverTheRank) {
    OpenWindow();
    Hold(HareRequest, Offered);
    Hold(FoxRequest, Running);
    window->OnChange_QuestList(0);
    // Nothing has raised the player's rank. The running request in region 1 is what opens the tab.
    EXPECT_TRUE(window->_ObjArr_MainTap[1]->ActiveSelf());
    window->_ObjArr_MainTap[1]->GetComponent<Button>()->Click();
    // A click on a tab asks the server for the list of that region, so the number is 1, the
    // region, and not a request.
    ExpectSent(REQUEST_MSG_REQUESTLIST, 1);
    Game().dic_RegistRequestData.Remove(FoxRequest);
    // Region 1 is asked for, but without its running request it is closed, and the window falls
    // back to region 0.
    window->OnChange_QuestList(1);
    EXPECT_EQ(window->_i32Last_MainTab, 0) << "the region is closed again";
}

TEST_F(RequestBoardTest, RequestsAreKeptUntilANewListComes) {
    Hold(HareRequest, Running);
    OpenWindow();
    // The click only asks for a list. Emptying the data already here would lose the running
    // request until the server answers.
    window->ClickMainTabForRequest(0);
    EXPECT_TRUE(Game().dic_RegistRequestData.Contains(HareRequest));
}

// The same button accepts an offer, claims a reward or takes the player to the place, depending on
// the state at the moment of the click. Declining has a button of its own.
TEST_F(RequestBoardTest, OneButtonForEachState) {
    OpenWindow();
    Hold(HareRequest, Offered);
    window->OnChange_QuestList(0);
    window->ClickConfirm();
    ExpectSent(REQUEST_MSG_ACCEPT, HareRequest);
    Game().request_ClearCount = 6; // as many as a player can do in a day
    // With 6 of 6 done the button goes away. The click below is made directly, to check that the
    // method refuses by itself as well and sends nothing.
    window->UpdateDetailInfo();
    EXPECT_FALSE(window->_Obj_Confirm->Object().ActiveSelf());
    window->ClickConfirm();
    EXPECT_TRUE(HasToast("UI.REQUEST.Refresh.ERROR.MSG.4"));
    EXPECT_TRUE(Sent().Empty());

    // The count for the day is still 6 here: the limit stops new requests, but not the reward of
    // one that is done, nor the way to a running one.
    Hold(HareRequest, Done);
    window->ClickConfirm();
    ExpectSent(REQUEST_MSG_REWARD, HareRequest);

    Hold(HareRequest, Running);
    Game().money = 19; // a coin less than the way costs
    window->ClickConfirm();
    EXPECT_TRUE(IsTold(Words("SYSTEM.ERROR.NeedMoney") + " (엽전 19 / 20)"));
    // Exactly the price is enough. Nothing is paid unasked: the message goes out once the player
    // has agreed to the cost.
    Game().money = 20;
    window->ClickConfirm();
    Agree(enum_UICon::UICon_Confirm_Cost);
    ExpectSent(REQUEST_MSG_WARP, HareRequest);

    window->ClickCancle();
    Agree();
    ExpectSent(REQUEST_MSG_DECLINE, HareRequest);
}

TEST_F(RequestBoardTest, AnotherOfferHasItsPrice) {
    OpenWindow();
    window->OnChange_QuestList(0);
    EXPECT_EQ(window->_Text_Reflash_Cost->GetText(), "500");
    // One coin below the price is refused, with both sums in the message, and the exact price
    // passes.
    Game().money = 499;
    EXPECT_FALSE(window->CheckReflesh(true, 0));
    EXPECT_TRUE(IsTold(Words("SYSTEM.ERROR.NeedMoney") + " (엽전 499 / 500)"));
    Game().money = 500;
    EXPECT_TRUE(window->CheckReflesh(true, 0));
    // The money still suffices, so it is the closed region that makes the check fail.
    EXPECT_FALSE(window->CheckReflesh(true, 1)) << "a region that is not open";
    // The limit is lowered to 2, so that two running requests reach it. The player still has 500
    // coins, so the refusal can't come from the price.
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("Request_MaxData", "2");
    Hold(HareRequest, Running);
    Hold(TuskRequest, Running);
    EXPECT_FALSE(window->CheckReflesh(true, 0));
    EXPECT_TRUE(HasToast("UI.REQUEST.Refresh.ERROR.MSG.3"));
    // Without the running requests the limit is out of the way, and the click gets as far as
    // asking for the cost.
    Game().dic_RegistRequestData.Clear();
    window->ClickReflesh();
    Agree(enum_UICon::UICon_Confirm_Cost);
    ExpectSent(REQUEST_MSG_REFLESH, 0);
    // While some of the wait remains, a click only brings a toast, and the button turns pale when
    // the list is filled again.
    Game().request_RefleshRemain = 5;
    window->ClickReflesh();
    EXPECT_TRUE(HasToast("UI.REQUEST.Refresh.ERROR.MSG.1"));
    window->OnChange_QuestList(0);
    EXPECT_TRUE(window->_Button_Reflash->GetComponent<Image>()->IsPale());
    Game().request_RefleshRemain = 0;
    // The first entry is the price of another offer. With no wait left and a price of 0, the
    // button has its full colour again.
    TextDataHolder::GetTextData_Define().List_CostType_RequestCostValue[0] = 0;
    window->OnChange_QuestList(0);
    EXPECT_FALSE(window->_Button_Reflash->GetComponent<Image>()->IsPale()) << "it is free";
}

TEST_F(RequestBoardTest, TheQuestWindowFollowsRequestsAndClaimsTheirRewards) {
    const Ref<UICon_Quest> quests = Open<UICon_Quest>(enum_UICon::UICon_Quest);
    ASSERT_TRUE(quests);
    quests->ClickMainTab(UICon_Quest::RequestTab);
    // The panel belongs to the quest window, which the reference in quests keeps alive for the
    // whole test.
    RegionQuestCon& panel = *quests->_RequestCon;
    // Both requests held below are in region 0, so the second tab can only be open because of
    // level 6. The board itself goes by the title instead.
    me->level = 6;
    Hold(HareRequest, Done);
    Hold(WolfRequest, Running);
    panel.OnChange_QuestList(0);
    EXPECT_TRUE(panel._ObjArr_MainTap[1]->ActiveSelf()) << "the level opens regions here";
    EXPECT_EQ(panel.Text_Currunt_RequestState->GetText(), "진행한 의뢰 : 2 / 6") << "until the done one is paid";
    // The done request comes first here too, so the running one is in row 1.
    panel._infinitScroll->list_ListItem[1]->ClickListItem();
    EXPECT_EQ(panel._i32SeletedItem, WolfRequest);
    EXPECT_EQ(panel._Text_ReQuest_Goal->GetText(), "잿빛 늑대 ( 0 / 8 )");
    EXPECT_TRUE(panel._infinitScroll->list_ListItem[1].As<ListItem_Request>()->_Image_Selected->ActiveSelf());
    Hold(WolfRequest, Running, 5);
    // Hold has replaced the data without telling the panel. This call brings the new progress, 5
    // of 8, into the text.
    panel.OnValueChange(WolfRequest);
    EXPECT_EQ(panel._Text_ReQuest_Goal->GetText(), "잿빛 늑대 ( 5 / 8 )");

    panel.ClickRemainButton(); // the table asks 500 coins for this
    App::RunFrames(Arrived);
    // Cleared just before agreeing, so that the message checked next is the one that the agreement
    // sends.
    Sent().Clear();
    Agree(enum_UICon::UICon_Confirm_Cost);
    ExpectSent(REQUEST_MSG_REFLESH, 0);

    // One request that is done and not yet paid is enough for this button to appear. It claims
    // through a message of its own, with the kind set to requests.
    ASSERT_TRUE(quests->_Image_Get_All_Reward->Object().ActiveInHierarchy()) << "the hares are hunted";
    quests->_Image_Get_All_Reward->GetComponent<Button>()->Click();
    EXPECT_EQ(int(Sent<CP_ALL_PROCESS_REWARD>()._i32RewardProcessType), ClaimAll::Requests);
}
