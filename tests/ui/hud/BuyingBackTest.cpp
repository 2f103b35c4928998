// Buying back what a death has cost: experience and things.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "game/News.h"
#include "game/records/SocialRecords.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "ui/HeldServerClock.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/death/ListItem_Restore_New.h"
#include "ui/hud/death/UICon_Restore.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/items/ListItem_Item_S.h"

namespace {
using Kind = enum_UICon;

// Puts losses straight into the game's records, opens the window that sells them back, and checks
// what it shows and which CP_Restore it sends. Lose has to come before OpenList, because the
// window reads the records when it receives its list. In the request, u64ItemUnique names the loss
// and bRuby tells diamonds from coins. Some tests let time pass or have a request refused, to see
// that the choice and the payment still belong together.
class BuyingBackTest : public ItemsFixture {
protected:
    void Lose(uint32_t id, int64_t exp, StatType2914K of = StatType2914K::Level) {
        // The same loss has two prices, 12 diamonds or 345 coins, so a test can tell from the
        // shown cost which payment is chosen.
        Game().dicRestoreExp.Add(
            id, std::make_shared<RestoreExpData>(RestoreExpData{.iLossExp = exp,
                                                                .iLossExpType = ToInt(of),
                                                                .iLimitTime = Game().GetTImestampNowRealTime() + 3700,
                                                                .iCashCost = 12,
                                                                .iCoinCost = 345}));
    }
    // Opens the window, which then shows what the server knows of the losses.
    Ref<UICon_Restore> OpenList() {
        // Earlier requests are dropped so that the one expected below must come from opening the
        // window.
        Sent().Clear();
        const auto window = Open<UICon_Restore>(Kind::UICon_Restore);
        ExpectSent<CP_RestoreInfo>();
        Requests::EndAll(RequestEnd::Answered);
        // No packet with losses arrives here. The window fills its rows from what Lose has stored.
        window->ReceiveRestoreList();
        return window;
    }
};
} // namespace

TEST_F(BuyingBackTest, TheMainScreenHasAButtonWhileSomethingCanBeBoughtBack) {
    const Ref<BaseScreenUI> screen = BringMainScreen();
    // Lose only writes the record, so the news has to be told before the button can follow.
    Lose(7, 100);
    News::Tell(Refresh::Losses);
    EXPECT_TRUE(Game().restore && IsShown(screen->Button_Restore));
    Game().dicRestoreExp.Clear();
    News::Tell(Refresh::Losses);
    EXPECT_FALSE(Game().restore || IsShown(screen->Button_Restore));
}

TEST_F(BuyingBackTest, TheButtonComesWithTheDeathWhateverWindowTellsOfIt) {
    const Ref<BaseScreenUI> screen = BringMainScreen();
    // A death that cost nothing comes first and must bring no button. The same packet with 100
    // then does.
    for (const int lost : {0, 100}) {
        SP_DeadInfos death;
        death.iLossExp = lost;
        Arrives(death);
        App::RunFrames(2);
        EXPECT_EQ(IsShown(screen->Button_Restore), lost != 0);
    }
    // The packet is empty, so nothing is left to buy back and the button goes.
    Arrives(SP_RestoreInfo()); // it has come back meanwhile
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(screen->Button_Restore));
}

TEST_F(BuyingBackTest, LossesAreBoughtBackForWhatThePlayerChooses) {
    Game().money = 1000;
    Lose(7, 1234);
    Lose(8, 50, StatType2914K::Min); // his agility
    const auto window = OpenList();
    const auto& rows = window->list_RestoreEXP;
    // Six characters include the bracket, which makes sure that the number ends after 1,234.
    EXPECT_EQ(rows[0]->Text_Name->GetText().substr(0, 6), "1,234(");
    EXPECT_EQ(rows[0]->Text_Cost->GetText(), "12");
    // 3700 seconds are one hour, one minute and 40 seconds, and the seconds are left out.
    EXPECT_EQ(rows[0]->Text_Time->GetText(), "1시간 1분 남음");
    EXPECT_EQ(rows[1]->Text_TypeName->GetText(), "민첩");
    // Two losses fill two rows, and the spare third one is hidden.
    EXPECT_FALSE(rows[2]->Object().ActiveSelf());

    EXPECT_TRUE(Tap(&window->Toggle_Goods->Object())); // with coins he gets less of it back
    EXPECT_FALSE(window->Toggle_Silver->IsOn());
    // Coins give back 80%: 1234 * 0.8 = 987.2, shown as 987.
    EXPECT_EQ(rows[0]->Text_Name->GetText().substr(0, 4), "987(");
    EXPECT_EQ(rows[0]->Text_Cost->GetText(), "345");
    EXPECT_TRUE(Tap(&rows[1]->Object()));
    EXPECT_TRUE(Tap(&window->Button_Restore->Object()));
    App::RunFrames(Arrived);
    // The second row is chosen now, and 80% of its 50 is 40.
    EXPECT_EQ(SceneObject::Find("Text_Note")->GetComponent<Text>()->GetText(), "복구되는 경험치: 40 (잃은 양의 80%)");
    EXPECT_TRUE(Tap(SceneObject::Find("Button_Confirm")));
    auto wish = Sent<CP_Restore>();
    // The field takes the number of the loss also when it is experience and not an item.
    EXPECT_EQ(wish.u64ItemUnique, 8u);
    EXPECT_FALSE(wish.bRuby);
}

TEST_F(BuyingBackTest, BothKindsOfDiamondsPay) {
    ShowToasts();
    // 5 free and 6 bought diamonds make 11, one short of the price of 12. The message must count
    // both kinds and not ask for bought ones alone.
    Game().freeDia = 5;
    Game().rubies = 6;
    Lose(7, 100);
    const auto window = OpenList();
    window->ClickRestore();
    App::RunFrames(Arrived);
    Tap(SceneObject::Find("Button_Confirm")); // only tells why it does nothing
    EXPECT_TRUE(IsTold("(11 / 12)"));
    EXPECT_FALSE(IsTold("유료 다이아"));
}

TEST_F(BuyingBackTest, FreeRestoresAskNoPrice) {
    Game().freeRestoreExpCnt = 1;
    Lose(7, 100, StatType2914K::Min);
    const auto window = OpenList();
    // Without a price there is nothing to choose between, so the switch to coins is hidden.
    EXPECT_FALSE(window->Toggle_Goods->Object().ActiveSelf());
    EXPECT_EQ(window->list_RestoreEXP[0]->Text_Cost->GetText(), "무료 복구");
    EXPECT_TRUE(Tap(&window->Button_Restore->Object()));
    const auto question = Shown<UICon_ConfirmWin_Type1>(Kind::UICon_Confirm_Type1);
    // The question names the stat and the full 100, since a free restore takes nothing off.
    EXPECT_TRUE(question->Text_Content1->GetText().ends_with("\n민첩 : 100")) << question->Text_Content1->GetText();
    EXPECT_TRUE(Tap(SceneObject::Find("RightBtn")));
    EXPECT_TRUE(Sent<CP_Restore>().bRuby);
}

TEST_F(BuyingBackTest, ItemsCostWhatIsShownAlsoAfterARefusedFreeRestore) {
    Game().freeRestoreExpCnt = 1;
    Game().money = 1000;
    Game().inventoryCnt = 10;
    Lose(7, 100);
    const auto item = Own(WoodenSword);
    // The sword leaves the bag, but the loss below keeps its record in LiveData, as if a death had
    // taken it.
    Game().inventoryItems_New.Remove(item->unique);
    Game().dicRestoreItem.Add(item->unique, std::make_shared<RestoreItemData>(
                                                RestoreItemData{.iLimitTime = Game().GetTImestampNowRealTime() + 3700,
                                                                .iCoinCost = 345,
                                                                .iCashCost = 12,
                                                                .LiveData = item}));
    const auto window = OpenList();
    window->ClickTabBtn(RestoreType_New::ITEM);
    EXPECT_EQ(window->list_RestoreITEM[0]->Text_Cost->GetText(), "12");
    EXPECT_TRUE(Tap(&window->Toggle_Goods->Object()));
    EXPECT_EQ(window->list_RestoreITEM[0]->Text_Cost->GetText(), "345");
    window->ClickTabBtn(RestoreType_New::EXP);
    // This answers the question with yes directly, without opening it.
    window->Restore_ConfirmRecive(true);
    EXPECT_TRUE(Sent<CP_Restore>().bRuby) << "what is free is requested as if it were paid with diamonds";
    // The refused free request was sent as if paid with diamonds. That must not stick: the player
    // chose coins for the item, and coins have to be used.
    Requests::EndAll(RequestEnd::Refused);
    window->ClickTabBtn(RestoreType_New::ITEM);
    window->ClickRestore();
    App::RunFrames(6);
    // Without this the free request could be taken for the one of the item.
    Sent().Clear();
    ASSERT_TRUE(Tap(SceneObject::Find("Button_Confirm")));
    EXPECT_FALSE(Sent<CP_Restore>().bRuby);
}

TEST_F(BuyingBackTest, ExpiredLossesLeaveTheList) {
    Lose(7, 100);
    // The limit is exactly now, and a loss counts as expired from that moment on.
    Game().dicRestoreExp[7]->iLimitTime = Game().GetTImestampNowRealTime();
    const auto window = OpenList();
    // Going to the other tab and back makes the window build its list again.
    window->ClickTabBtn(RestoreType_New::ITEM);
    window->ClickTabBtn(RestoreType_New::EXP);
    EXPECT_FALSE(window->list_RestoreEXP[0]->Object().ActiveSelf());
    EXPECT_TRUE(window->_Obj_NoneList->ActiveSelf());
    EXPECT_FALSE(window->Button_Restore->Interactable());
    App::RunFrames(2);
    EXPECT_EQ(window->Text_ExpCnt->GetText(), "경험치 0 / 5");
}

TEST_F(BuyingBackTest, WhatRunsOutIsNoLongerChosenAndNothingElseIsPaidInItsPlace) {
    // The clock stands still until the test moves it, so the limits are met to the second.
    HeldServerClock clock(Game().GetTImestampNowRealTime());
    Game().freeDia = 100;
    // Loss 7 ends after 10 seconds and loss 9 after 20, while loss 8 keeps its 3700 and outlasts
    // the test.
    for (const uint32_t id : {7u, 8u, 9u}) Lose(id, 100);
    Game().dicRestoreExp[7]->iLimitTime = clock.Now + 10;
    Game().dicRestoreExp[9]->iLimitTime = clock.Now + 20;
    const auto window = OpenList();
    // The third row is loss 9. When 7 runs out the rows move up, so the choice has to follow the
    // key and not the row.
    window->list_RestoreEXP[2]->ClickRestoreItem();
    clock.Now += 10;
    Pass(2);
    EXPECT_EQ(window->Text_ExpCnt->GetText(), "경험치 2 / 5");
    EXPECT_TRUE(window->ClickedKey == 9u) << "he has chosen it";
    window->ClickRestore();
    App::RunFrames(Arrived);
    // Now loss 9 runs out while its question is still open. The choice falls back to 8, but a yes
    // to the old question must not buy that one.
    clock.Now += 10;
    Pass(2);
    EXPECT_TRUE(window->ClickedKey == 8u);
    Sent().Clear();
    EXPECT_TRUE(Tap(SceneObject::Find("Button_Confirm")));
    EXPECT_TRUE(Sent().Empty()) << "he was asked about another one";
}

TEST_F(BuyingBackTest, WhatIsBoughtBackIsWornAgainWhereverThatWasDone) {
    BringMainScreen();
    const auto sword = Own(WoodenSword);
    Sent().Clear();
    SP_Restore answer;
    answer.iType = ToInt(RestoreType_New::ITEM);
    answer.u64ItemUnique = sword->unique;
    // Only the main screen is open, so the wish to wear the sword again can't depend on the
    // restore window.
    Arrives(answer);
    EXPECT_EQ(Sent<CP_Equip>().u64ItemUnique, sword->unique);
}
