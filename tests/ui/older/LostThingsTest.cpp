// The older windows in which players get back what they have lost.
#include "ui/older/OlderWindowsTest.h"

#include "engine/ui/Text.h"
#include "game/records/SocialRecords.h"
#include "protocol/Events.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Login.h"
#include "protocol/enums/OlderWindows.h"
#include "ui/HeldServerClock.h"
#include "ui/older/death/ListItem_Restore.h"
#include "ui/older/death/RestoreUIContainer.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/events/RestoreEventUIContainer.h"

// Opens the two windows for lost things and follows a restoration up to its request or the end of
// its time. The one for experience reads records that must be in Game() before it opens, while the
// other asks the server for its pages and shows what arrives.
class LostThingsTest : public OlderWindowsTest {};

TEST_F(LostThingsTest, ExperienceComesBackForNothingAsOftenAsWasBoughtUntilItsTimeIsOver) {
    Game().chargeFreeRestoreExpCnt = 2;
    Game().dicRestoreExp.Add(7, std::make_shared<RestoreExpData>(RestoreExpData{
                                    .iLossExp = 100, .iLimitTime = Game().GetTImestampNowRealTime() + 3700}));
    RestoreUIContainer& window = Show(root->RestoreUIContainer_);
    window.Open();
    EXPECT_EQ(window.Text_Restore->GetText(), "무료복구(2)");
    window.ListItemClick(window.ListItem_Restore[0]);
    // Holds the server's time at the entry's limit. Pass then lets the window notice it and drop
    // the chosen key, 7, back to 0.
    HeldServerClock later(Game().GetTImestampNowRealTime() + 3700);
    Pass(2);
    EXPECT_EQ(window.ClickedKey, 0u) << "it can't come back any more";
}

TEST_F(LostThingsTest, LostThingsComeBackForATicket) {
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
    // Both places carry the unique number 77, so one of them must not become a row.
    for (int i : {0, 1}) list.ItemLiveData[i] = {.index = Sword, .qtx = 1, .reinforcement = 4, .u64ItemUnique = 77};
    Arrives(list);
    App::RunFrames(2);
    // Page 1 is shown, so one step asks for page 2. After a refusal the same step must ask for 2
    // again, not 3: the page moves on with the list, not with the click.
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
    EXPECT_EQ(request.m_iRequestPageNum, KnownItem::ShopReturnTicket); // the field has the ticket here
    EXPECT_EQ(request.u64ItemUnique, 77u);
}
