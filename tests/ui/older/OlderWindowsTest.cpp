// Windows of the older root: the back key, making things, events and lost equipment.
#include "ui/older/OlderWindowsTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "game/records/Events.h"
#include "protocol/Events.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/enums/OlderWindows.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/events/RestoreEventUIContainer.h"
#include "ui/older/make/ItemMakeParts.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/older/shops/CashShopUIContainer.h"

TEST_F(OlderWindowsTest, TheBackKeyClosesWhatIsOpenBeforeItAsksToQuit) {
    Show(root->ExchangeUIContainer_).Open("");
    App::RunFrames(3, 0.1);
    Requests::EndAll(RequestEnd::Answered);
    OlderNotice("거래소");
    EXPECT_TRUE(IsShown(root->ConfirmManager_));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->ConfirmManager_));
    EXPECT_TRUE(IsShown(root->ExchangeUIContainer_));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->ExchangeUIContainer_));
    root->MenuClick();
    manager->EscapeController();
    EXPECT_FALSE(IsShown(root->TopRightUI_InnerMain) || IsShown(manager->ExitMessage));
    Pass(1);
    manager->EscapeController();
    EXPECT_TRUE(IsShown(manager->ExitMessage));
}

TEST_F(OlderWindowsTest, ThingsAreMadeFromOneStackOfEachMaterial) {
    Game().money = 1'000'000;
    constexpr int WoodenSword = 1011;
    Own(WoodenSword);
    Own(Hide, 0, 6);
    Own(Hide, 0, 6);
    Own(UpgradeStone, 0, 9);
    ItemMakeUIContainer& window = Show(root->ItemMakeUIContainer_);
    window.Open();
    App::RunFrames(2);
    ASSERT_TRUE(Press(&window.ListItem_MakeItem[0]->Object()));
    ASSERT_EQ(window.TargetItemIDX, Sword);
    EXPECT_TRUE(window.Button_Type1_MakeTry->TakesTouches);
    window.ClickMatCntControl(1);
    EXPECT_FALSE(window.Button_Type1_MakeTry->TakesTouches) << "the second stack doesn't count";
    window.ClickMatCntControl(200);
    EXPECT_EQ(window.MakeCnt, 100) << "it can fail";
    window.ClickMatCntControl(0);
    ASSERT_TRUE(Press(&window.Button_Type1_MakeTry->Object()));
    for (int i = 0; i < 35; ++i) App::RunFrame(0.1);
    const auto request = Sent<CP_Make_Item>();
    EXPECT_EQ(request.iCount, 1);

    SP_Make_Item result;
    result.iIndex = request.iIndex;
    result._i32SuccessCount = 1;
    result._i32FailCount = 2;
    Arrives(result);
    ItemMakeResultContainer& results = *window.ItemMakeResultContainer;
    results.ClickConfirm(); // shows the rest at once
    for (int i = 0; i < 20; ++i) App::RunFrame(0.1);
    EXPECT_EQ(results.Text_Suc->GetText() + "/" + results.Text_Fail->GetText(), "1/2");
    results.ClickConfirm();
    EXPECT_FALSE(IsShown(window.ItemMakeResultContainer));
}

TEST_F(OlderWindowsTest, EventsHaveTheirTabsAndBadges) {
    EventUIContainer& window = Show(root->EventUIContainer_);
    Game().list_Event_DiscountSales.Add(std::make_shared<EventData_1>());
    Game().firstPayment = 1;
    window.Open();
    EXPECT_EQ(Sent().Count(), 2) << "for the events and for the sales";
    window.GetEventListResult();
    EXPECT_EQ(window.EventTab, enum_EventTab::DiscountSales) << "the only one";
    EXPECT_TRUE(IsShown(window.DiscountSalesCon));

    Game().firstPayment = 0;
    window.GetEventListResult();
    EXPECT_EQ(window.EventTab, enum_EventTab::DiscountSales) << "the player reads it";
    window.GoTab(ToInt(enum_EventTab::FirstPayment), true);
    me->level = 60;
    Sent().Clear();
    ASSERT_TRUE(Press(window.FirstPaymentCon->Object().FindBelow("Button_GoShop")));
    Sent<CP_CashShopInfo>();
    EXPECT_EQ(Game().networkMain->iCashShopTab, OlderShopTab::Diamonds);

    Show(root->EventUIContainer_);
    window.GoTab(ToInt(enum_EventTab::Draw), true);
    EXPECT_FALSE(IsShown(root->EventUIContainer_)) << "the newer window has its page";
}

TEST_F(OlderWindowsTest, LostThingsComeBackForATicket) {
    RestoreEventUIContainer& window = Show(root->RestoreEventUIContainer_);
    window.Open(RestoreType::Cash);
    App::RunFrames(3, 0.1);
    EXPECT_EQ(Sent<CP_RestoreEvent_Process>().m_iType, ToInt(RestoreType::Cash));
    EXPECT_FALSE(IsShown(window.Button_Type1_Tab[1]));
    window.ClickPage(1);
    EXPECT_TRUE(Sent().Empty()) << "there is one page";
    SP_RestoreEvent_List list;
    list.m_iCurPage = 1;
    list.m_iLastPage = 3;
    for (int i : {0, 1}) list.ItemLiveData[i] = {.index = Sword, .qtx = 1, .reinforcement = 4, .u64ItemUnique = 77};
    Arrives(list);
    App::RunFrames(2);
    for (bool isRefused : {true, false}) {
        window.ClickPage(1);
        Pass(4);
        EXPECT_EQ(Sent<CP_RestoreEvent_Process>().m_iRequestPageNum, 2);
        if (isRefused) Arrives(SP_ERROR_MSG());
    }
    Arrives(list);
    EXPECT_FALSE(IsShown(window.ListItem_RestoreEvent_[1])) << "the same thing twice";
    ASSERT_TRUE(Press(&window.ListItem_RestoreEvent_[0]->Object()));
    EXPECT_EQ(window.Text_Detail_Title->GetText(), "+4 무쇠 환도");
    window.ClickRestore();
    Confirm();
    App::RunFrame(0.1);
    const auto request = Sent<CP_RestoreEvent_Process>();
    EXPECT_EQ(request.m_iRequestPageNum, KnownItem::ShopReturnTicket);
    EXPECT_EQ(request.u64ItemUnique, 77u);
}
