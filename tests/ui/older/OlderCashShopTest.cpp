// The older cash shop: it has the same goods as the newer one, their limits, and the locker where bought goods wait.
#include "ui/older/OlderScreenTest.h"

#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderBadge.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/shops/ServerChangeUIContainer.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/ListItem_CashShop.h"
#include "ui/shops/UICon_CashShop.h"

namespace {
// Takes the older shop through its purchases, its locker and its moves between servers. A purchase
// has fixed steps: a click on a row asks for confirmation, the answer opens a dialog, confirming
// that sends the order, and the order's answer updates the shop. Tests that count requests first
// end those still awaited and clear what opening has sent.
class OlderCashShopTest : public OlderScreenTest {
protected:
    static constexpr int DayPouch = 1;

    void SetUp() override {
        OlderScreenTest::SetUp();
        // Room, rubies and level are ample, so that a purchase isn't stopped by something a test
        // isn't about.
        Game().inventoryLimitWeight = 10'000;
        Game().inventoryCnt = 100;
        Game().rubies = 500;
        ShowToasts();
        OwnCharacter()->level = 50;
        _TextData_CashShop& pouch = *TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop[DayPouch];
        // A known price for the sale: half of 60 is the 30 that the row must show.
        pouch.iCashShop_Price_PlayStore = 60;
    }
    // Answers the request for the shop's data at once and lets some frames pass before taking the
    // window. PouchRow needs the shop that is set here.
    void OpenShop(const SP_CashShopInfo& told = {}) {
        root->GetCashShopInfo(OlderShopTab::Packages);
        Arrives(told);
        App::RunFrames(4);
        shop = root->CashShopUIContainer_;
        ASSERT_TRUE(IsShown(shop));
    }
    // The server tells that one pouch was bought today, and that it costs half of its price.
    static SP_CashShopInfo OnSale() {
        SP_CashShopInfo told;
        told.CashShopInfo_Limit[0].CSIDX = DayPouch;
        told.CashShopInfo_Limit[0].byVar = 1;
        // In the sale byVar is the percentage taken off; in the limit above it is the number
        // already bought.
        told.CashShopInfo_Sale[0] = {.CSIDX = DayPouch, .byVar = 50};
        return told;
    }
    // Looks only at visible rows, as a hidden one may still hold an old index. It throws instead
    // of returning an empty row, which would fail less clearly later.
    auto PouchRow() const {
        for (const auto& row : shop->ListItem_Goods)
            if (IsShown(row) && row->Index == DayPouch) return row;
        throw std::runtime_error("no row");
    }

    Ref<CashShopUIContainer> shop;
};
} // namespace

TEST_F(OlderCashShopTest, GoodsTellTheirLimitAndTheirSale) {
    OpenShop(OnSale());
    EXPECT_FALSE(CashShopWindow()) << "the newer shop isn't needed for that";
    EXPECT_NE(PouchRow()->Text_LimitCnt->GetText().find("(1/3)"), std::string::npos);
    EXPECT_EQ(PouchRow()->Text_Sale->GetText() + " " + PouchRow()->Text_Price->GetText(), "-50 30");
}

TEST_F(OlderCashShopTest, TheCardsOfTheClonesDontLieOverIt) {
    // The cards have to be open first, since it is the shop's opening that must put them away.
    const auto cards = Open<UICon>(enum_UICon::UICon_QuickClone);
    ASSERT_TRUE(IsShown(cards));
    OpenShop();
    EXPECT_FALSE(IsShown(cards));
}

TEST_F(OlderCashShopTest, MovingToAnotherServerIsOfferedOnceThereIsOne) {
    OpenShop();
    // The tab is there from the start but hidden; the answer to the awaited request decides
    // whether it shows.
    const Ref<SceneObject>& servers = shop->Button_Tab.Last();
    EXPECT_TRUE(Requests::IsAwaited(CP_Request_StoreInfo::ProtocolId));
    EXPECT_FALSE(IsShown(servers));
    SP_Reply_StoreInfo another;
    another.iReplyStoreInfo = 1;
    Arrives(another);
    EXPECT_TRUE(IsShown(servers));
}

TEST_F(OlderCashShopTest, SellsMovesToTheServersThatThereAre) {
    // servers, and the goods for them
    constexpr int WithRoom = 12, Full = 21, Closed = 22, ToTheFirst = 802, ToTheSecond = 803, ToTheClosed = 804;
    OpenShop();
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    shop->CashShopTab(OlderShopTab::Servers);
    ExpectSent<CP_ServerMoveInfo>();
    SP_ServerMoveInfo servers;
    // One number holds both the server and its free places, joined with |. The full server simply
    // has no places added.
    servers.dwServerInfo[0] = servers.Server.Of(WithRoom) | servers.FreePlaces.Of(2);
    servers.dwServerInfo[1] = servers.Server.Of(Full);
    servers.dwServerInfo[2] = servers.Server.Of(Closed) | servers.FreePlaces.Of(2);
    const ServerChangeUIContainer& panel = *shop->ServerChangeUI;
    // Sends the list again each time, because the test changes its flags in between, then chooses
    // the goods. The sprite of the next button tells whether he can go on.
    const auto mayGo = [&](int goods) {
        Arrives(servers);
        for (const auto& row : shop->ListItem_Goods)
            if (IsShown(row) && row->Index == goods) row->ClickListItem();
        return IsShown(shop->ServerChangeUI) && panel.NextButton->SpriteName() == "Button_00";
    };
    EXPECT_FALSE(mayGo(ToTheSecond)) << "it has no room";
    // This server has two free places, just like the first, so it is refused for another reason
    // than room.
    EXPECT_FALSE(mayGo(ToTheClosed));
    // Goods for servers he can't go to are still listed; the refusal comes when they are chosen.
    EXPECT_EQ(std::ranges::count_if(shop->ListItem_Goods, [](const auto& row) { return IsShown(row); }), 3);
    servers.dwServerMoveFlag = 1;
    EXPECT_FALSE(mayGo(ToTheFirst)) << "his money keeps him";
    // With 2 the money no longer bars the first server, so the next refusal is due to the mail
    // alone. Once the mail is gone he may go, though this flag is still set.
    servers.dwServerMoveFlag = 2; // only from the other one
    servers.dwMoveFlag = SP_ServerMoveInfo::HasMail;
    EXPECT_FALSE(mayGo(ToTheFirst));
    servers.dwMoveFlag = 0;
    EXPECT_TRUE(mayGo(ToTheFirst));
    Sent().Clear();
    shop->ServerChangeUI->NextButtonClick();
    shop->ServerChangeUI->CautionAgreeButtonClick();
    EXPECT_EQ(Sent<CP_Cash_Confirm>().CashShopID, ToTheFirst);
    Arrives(SP_Cash_Confirm());
    root->ConfirmManager2_->RunAction("ClickConfirm");
    EXPECT_EQ(Sent<CP_BuyCashShop>().iCSIDX, ToTheFirst);
}

TEST_F(OlderCashShopTest, WhatIsBoughtCountsForItsLimitAndWaitsInTheLocker) {
    OpenShop(OnSale());
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    PouchRow()->ClickListItem();
    EXPECT_EQ(Sent<CP_Cash_Confirm>().CashShopID, DayPouch);
    Arrives(SP_Cash_Confirm());
    ASSERT_TRUE(root->ConfirmManager2_->Object().ActiveSelf());
    root->ConfirmManager2_->RunAction("ClickConfirm");
    EXPECT_EQ(Sent<CP_BuyCashShop>().iCSIDX, DayPouch);
    SP_BuyCashShop done;
    done.iCSIDX = DayPouch;
    Arrives(done);
    // One was bought before and one now. The client counts the new one itself, as no new shop data
    // has arrived.
    EXPECT_NE(PouchRow()->Text_LimitCnt->GetText().find("(2/3)"), std::string::npos);
    EXPECT_TRUE(IsShown(shop->Locker));
}

TEST_F(OlderCashShopTest, DrawsAreSoldHereToo) {
    constexpr int Draws = 103;
    Game().rubies = 100'000;
    OpenShop();
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    // The tab comes from the table, so the test follows the goods if they are moved.
    shop->CashShopTab(TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop[Draws]->iCashShop_Tab);
    const auto* row = shop->ListItem_Goods.Find([](const auto& each) { return each->Index == Draws; });
    ASSERT_TRUE(row);
    (*row)->ClickListItem();
    Arrives(SP_Cash_Confirm());
    // Removes the request for confirmation, leaving the order as what is read next.
    Sent().Clear();
    root->ConfirmManager2_->RunAction("ClickConfirm");
    EXPECT_EQ(Sent<CP_BuyCashShop>().iCSIDX, Draws);
    for (int draw = 0; draw < 2; ++draw) Arrives(SP_BuyCashShop()); // the window with the results asks for the next one
    EXPECT_FALSE(CashShopWindow()) << "the newer shop isn't needed for that";
}

TEST_F(OlderCashShopTest, ADotTellsOfWhatWaitsInTheLocker) {
    OpenShop();
    SP_CashShopLockerList locker;
    locker.cashShopLocker[0].uLockerUnique = 9;
    locker.cashShopLocker[0].CSIDX = DayPouch;
    // The list alone lights the dot; the locker hasn't been opened yet.
    Arrives(locker);
    EXPECT_TRUE(root->BadgeManager_->IsLit(OlderDot::Locker));
    shop->ClickLockerOpen();
    // Ends what opening the locker has asked for, so that taking everything out can send its own
    // request.
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    shop->Locker->AllItemGain();
    Sent<CP_CashShopLockerOut>();
    Arrives(SP_CashShopLockerOut());
    EXPECT_FALSE(root->BadgeManager_->IsLit(OlderDot::Locker));
}

TEST_F(OlderCashShopTest, ALateAnswerIsForWhatWasTakenInTheOtherLocker) {
    OpenShop();
    SP_CashShopLockerList locker;
    locker.cashShopLocker[0] = {9, DayPouch};
    locker.cashShopLocker[1] = {10, DayPouch};
    Arrives(locker);
    shop->ClickLockerOpen();
    shop->Locker->ItemGain(9);
    // Eleven seconds go by without an answer, and then the shop is closed as well.
    App::RunFrames(11, 1);
    shop->Close();
    // The answer doesn't say what was taken, so the client must still remember the 9 from the
    // click. Of the two things in the locker, 10 is left.
    Arrives(SP_CashShopLockerOut());
    EXPECT_EQ(TextDataHolder::GetTextData_CashShop().StorageDataList_Return(), (List<int>{10}));
}
