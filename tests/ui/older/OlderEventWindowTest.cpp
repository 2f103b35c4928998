// The older window of events: its tabs, and where they lead.
#include "ui/older/OlderWindowsTest.h"

#include "game/News.h"
#include "game/records/EventRecords.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "protocol/Shops.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Shops.h"
#include "tables/shops/PackageTables.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/events/EventContainer_CA.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/shops/CashShopUIContainer.h"

// The tests put event records straight into the game's state and then walk through the tabs and
// pages of the older event window. Open asks the server for the lists. GetEventListResult then
// lays out the tabs, and the tests call it themselves in place of an answer. Buttons on the pages
// send requests, and the answers change the same records the pages are drawn from.
class OlderEventWindowTest : public OlderWindowsTest {};

TEST_F(OlderEventWindowTest, ATabStaysWhileItIsReadAndLeadsToOtherWindows) {
    EventUIContainer& window = Show(root->EventUIContainer_);
    Game().list_Event_DiscountSales.Add(std::make_shared<EventData_1>());
    Game().firstPayment = 1; // he has bought something already
    window.Open();
    EXPECT_EQ(Sent().Count(), 2) << "for the events and for the sales";
    // The first result picks a tab by itself. As the first payment is already made, only the sales
    // are left to choose.
    window.GetEventListResult();
    EXPECT_EQ(window.EventTab, enum_EventTab::DiscountSales) << "the only one";
    EXPECT_TRUE(IsShown(window.DiscountSalesCon));

    // Now the first payment has a tab again, but a second result must not pull the player away
    // from the tab he is on.
    Game().firstPayment = 0;
    window.GetEventListResult();
    EXPECT_EQ(window.EventTab, enum_EventTab::DiscountSales) << "the player reads it";
    window.GoTab(ToInt(enum_EventTab::FirstPayment), true);
    me->level = 60; // enough for the shop
    Sent().Clear();
    ASSERT_TRUE(Press(window.FirstPaymentCon->Object().FindBelow("Button_GoShop")));
    Sent<CP_CashShopInfo>();
    // The button asks for the shop's contents and also notes which tab the shop is to open with.
    EXPECT_EQ(Game().networkMain->iCashShopTab, OlderShopTab::Diamonds);

    // The window is shown anew, so that its being hidden afterwards can only come from GoTab.
    Show(root->EventUIContainer_);
    window.GoTab(ToInt(enum_EventTab::Draw), true);
    EXPECT_FALSE(IsShown(root->EventUIContainer_)) << "the newer window has its page";
}

TEST_F(OlderEventWindowTest, GiftsForComingBackAreTakenWhereTheyStand) {
    EventUIContainer& window = Show(root->EventUIContainer_);
    const auto event = std::make_shared<EventData_1>();
    // This is a view of the event and not a copy: what is written through it reaches the record,
    // and what the answer changes there can be read back through it.
    const AttendanceEvent days{*event};
    // Each day has a bit. Here the first day is reached and not yet taken, so there is something
    // to take.
    days.Reached = 0b1;
    Game().dic_Event.Set(enum_EventData::NewOrReturnMemberAttend, event);
    Game().dic_event_NewAttend.Set(0, std::make_shared<EventData_2>(EventData_2{{.iVar1 = Sword, .iVar2 = 1}}));
    EventContainer_CA& page = *window.m_CAContainer;
    page.Object().SetActive(true);
    page.SetComebackeMemberAttend();
    EXPECT_TRUE(IsShown(page.m_GoReward));
    Sent().Clear();
    page.TakeReward();
    // Requests count the days from 1, while the bits and the gifts begin at 0. The first day is
    // therefore order 1, key 0 and bit 0.
    EXPECT_EQ(int{Sent<CP_Event>().iRewardOrder}, 1);
    SP_Event answer;
    answer.iType = EventAnswer::Return;
    Arrives(answer);
    // Taken has caught up with Reached, so the button goes away and the dialog shows the gift.
    EXPECT_EQ(days.Taken, 0b1u);
    EXPECT_FALSE(IsShown(page.m_GoReward));
    EXPECT_TRUE(IsShown(root->ConfirmManager_RewardItem2_));
}

// The passes add up to 1, 3 and 4 seconds. The content appears while the lock is still there, and
// the lock goes last, so the checks between the passes fix the order of the steps.
TEST_F(OlderEventWindowTest, TheLockSpringsOpenForWhoeverTakesPart) {
    EventContainer_CA& page = *Show(root->EventUIContainer_).m_CAContainer;
    Game().dic_Event.Set(enum_EventData::NewOrReturnMemberAttend, std::make_shared<EventData_1>());
    page.Object().SetActive(true);
    page.SetComebackeMemberAttend();
    EXPECT_TRUE(IsShown(page.m_LockObject));
    page.RegistEvent();
    SP_Event answer;
    answer.iType = EventAnswer::TakePart;
    Arrives(answer);
    Pass(1); // the light begins after half a second
    EXPECT_FALSE(IsShown(page.m_Content)) << "the light doesn't cover it yet";
    Pass(2);
    EXPECT_TRUE(IsShown(page.m_Content));
    EXPECT_TRUE(IsShown(page.m_LockObject));
    Pass(1);
    EXPECT_FALSE(IsShown(page.m_LockObject));
}

TEST_F(OlderEventWindowTest, GoalsForPaymentsHaveTabsAndDots) {
    EventUIContainer& window = Show(root->EventUIContainer_);
    GameMain& game = Game();
    // This keeps the tab of the first payment away, so that the list starts out empty.
    game.firstPayment = 1;
    // Lays the tabs out anew and writes down the names of those shown, in their order. A star
    // marks a tab with a dot, and a blank ends each name, the last one too.
    const auto tabs = [&window] {
        window.GetEventListResult();
        std::string shown;
        for (const auto& tab : window.Button_Tab)
            if (IsShown(tab)) shown += tab->NameText->GetText() + (IsShown(tab->Image_Badge_EventTab) ? "* " : " ");
        return shown;
    };
    EXPECT_EQ(tabs(), "");
    // All three places share this one record, so a single change below reaches three tabs at once.
    const auto goal = std::make_shared<EventData_3>();
    goal->uStartTime = 1;
    goal->iVar3 = 5;
    game.dic_Event_Charge.Set(1, goal);
    game.dic_Event_Mission.Set(1, goal);
    game.event_GoalMileage = goal;
    EXPECT_EQ(tabs(), "충전 보상 마일리지 오늘의 임무 ");
    // The goal asks for 5 in iVar3. Once iVar4 gets there too, a reward can be taken and each tab
    // gets its dot.
    goal->iVar4 = 5;
    EXPECT_EQ(tabs(), "충전 보상* 마일리지* 오늘의 임무* ");
}

TEST_F(OlderEventWindowTest, AGrowingPackageFollowsTheLevel) {
    // The reference leads into the loaded table itself, so the level set below is the one the
    // window reads.
    auto& packages = TextDataHolder::GetTextData_GrowPackage().m_mapping_GrowPackage;
    const int package = packages.Keys()[0];
    const auto event = std::make_shared<EventData_1>();
    // The event's number is also the package's key in the table, and that is how the window finds
    // its steps.
    event->uEUnique = static_cast<uint32_t>(package);
    event->uEndTime = Game().GetTImestampNowRealTime() + 1000;
    const PackageEvent bought{*event};
    bought.IsBought = 1;
    Game().dic_EventGrowPackage.Set(event->uEUnique, event);
    // The first step asks for one level more than the player has, so a single level up decides
    // whether its reward can be taken.
    packages[package][0]->iGrowPackage_CheckLv = me->level + 1;
    EventUIContainer& window = Show(root->EventUIContainer_);
    window.Open();
    window.GetEventListResult();
    // The growing package stands on the page of the welcome package.
    window.GoTab(ToInt(enum_EventTab::WelcomePackage), false);
    const ListItem_WelcomePackage& step = *window.WelcomePackageCon->ListItem_WelcomePackage_[0];
    EXPECT_FALSE(IsShown(step.Button_Type1_Reward));
    ++me->level;
    // The level was raised by hand, so the news has to be told as well. It makes the open page
    // look at its steps again.
    News::Tell(Refresh::Level);
    EXPECT_TRUE(IsShown(step.Button_Type1_Reward));
}

TEST_F(OlderEventWindowTest, ASaleEnds) {
    const auto row = Templates::Make<ListItem_Event_DiscountSales>("ListItem_Event_DiscountSales", canvas);
    const struct {
        int Left;
        const char* Text;
    } cases[] = {{90000, "할인 종료까지 1일 1시간"}, {3600, "할인 종료까지 1시간"}, {59, "할인 종료까지 59초"}};
    // Units that are zero are left out: 90000 seconds are 86400 + 3600, one day and one hour, and
    // 3600 are just one hour. Seconds appear when less than a minute is left.
    for (const auto& each : cases) {
        row->SetTime(Game().GetTImestampNowRealTime() + static_cast<uint32_t>(each.Left));
        EXPECT_EQ(row->Text_RemainT->GetText(), each.Text);
    }
    // Times are unsigned, so a bare subtraction would turn 5 seconds ago into more than a hundred
    // years to come. The row must hide instead.
    row->SetTime(Game().GetTImestampNowRealTime() - 5);
    EXPECT_FALSE(IsShown(row)) << "long over";
}
