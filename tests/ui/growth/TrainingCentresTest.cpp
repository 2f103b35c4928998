// How players use training centres, and the clans that own them.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/InputField.h"
#include "game/News.h"
#include "game/records/ClanRecords.h"
#include "protocol/CentreStats.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/HeldServerClock.h"
#include "ui/growth/training/BSUI_TrainingInfo.h"
#include "ui/growth/training/Control_Training_Auction.h"
#include "ui/growth/training/Control_Training_Manage.h"
#include "ui/growth/training/ManageCon_Level.h"
#include "ui/growth/training/ManageCon_Storage.h"
#include "ui/growth/training/ManageCon_Use.h"
#include "ui/growth/training/TrainingCentres.h"
#include "ui/growth/training/UICon_Training_Enter.h"
#include "ui/growth/training/UICon_Training_List.h"
#include "ui/hud/dialogs/CostDialogs.h"

namespace {
// Plays both sides of the talk about training centres: a test clicks as the player, takes the
// request that leaves, and hands in the server's answer itself. OpenList and Enter do these steps
// for the list and for one centre, and OwnCentreTest goes on from Enter to the panel for managing.
// The player starts as master of clan 7, and some tests lower that rank while a window is open.
// Sent with a packet's type takes that packet out, so a later check that nothing was sent sees
// only what came after it.
constexpr int InCoins = 2, InGold = 3; // two centres of the table: one takes coins, the other gold

class TrainingCentresTest : public ItemsFixture {
protected:
    // UInt32Detail2 has to be packed by the same rules that the windows unpack it with. By other
    // rules, FreeHours or Points would come out as different numbers.
    static constexpr auto Rules = CentreStats::NewerRules({4, 4, 4, 4}); // as the table Define says

    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
        me->munpaInfo = std::make_shared<MunpaInfo>();
        me->munpaInfo->MunpaUnique = 7;
        me->munpaInfo->iClass = ToInt(MunpaMemberClass::Master);
        // The table is shared through TextDataHolder, so the list of centres is emptied here,
        // whatever was loaded into it before.
        Table().m_dicData_TrainingCenterList.Clear();
    }
    void TearDown() override {
        Table() = {};
        ItemsFixture::TearDown();
    }
    static TextData_TrainingCenter& Table() { return TextDataHolder::GetTextData_TrainingCenter(); }

    // The server's details about a centre that belongs to some clan.
    static SP_Training_Detail Detail(int centre, int grade, uint32_t more = 0) {
        SP_Training_Detail detail;
        detail.Int32TID = centre;
        // The grade and the flags share one number and are joined by OR. So more may only hold
        // bits of other fields, such as Auction or IsOwn; bits of a second grade would mix with
        // the first.
        detail.UInt32Detail1 = CentreDetail::Grade.Of(grade) | CentreDetail::IsOwned.Of(1) | more;
        detail.Int32BangpaMarkID._i32SymbolIndex = 1;
        detail.StringOwnerBangpaName = "백호단";
        return detail;
    }
    static void Tell(const SP_Training_Detail& detail) { Arrives(detail); }

    Ref<UICon_Training_List> OpenList() {
        manager->UIOpen(enum_UICon::UICon_Training_List);
        App::RunFrames(5);
        Sent<CP_Training_List>();
        SP_Training_List list;
        for (int i = 0; i < 3; ++i) {
            list._stTrainingCenterInfo[i].Int32TID = i + 1;
            // i % 2 gives the centres 1, 2 and 3 the grades 0, 1 and 0. That makes InCoins, which
            // is 2, the only one of the higher grade.
            list._stTrainingCenterInfo[i].UInt32Detail = CentreDetail::Grade.Of(i % 2) | CentreDetail::IsOwned.Of(1);
        }
        Arrives(list);
        App::RunFrames(2);
        return manager->Find<UICon_Training_List>(enum_UICon::UICon_Training_List);
    }
    Ref<UICon_Training_Enter> Enter(const SP_Training_Detail& detail) {
        // The window is opened for the same number that the answer carries, so the details told
        // below are about the centre that it has asked for.
        manager->UIOpen(enum_UICon::UICon_Training_Enter, detail.Int32TID);
        App::RunFrames(5);
        Sent<CP_Training_Detail>();
        Tell(detail);
        App::RunFrames(2);
        return manager->Find<UICon_Training_Enter>(enum_UICon::UICon_Training_Enter);
    }
    // Answers the dialog that asks for an amount.
    void Type(int64_t amount) {
        // The dialog comes up some frames after the click that asks for it. ASSERT_TRUE returns
        // from the function it stands in, so this helper has to be void.
        App::RunFrames(5);
        const auto dialog = manager->Find<UICon_ConfirmWin_CostInput>(enum_UICon::UICon_Confirm_CostInput);
        ASSERT_TRUE(dialog);
        dialog->InputField_Input->SetText(ToText(amount));
        dialog->Click_RightBtn();
    }

    // As a member it exists before SetUp and until after TearDown, so the clock is held for all
    // that a test does.
    HeldServerClock clock{1000};
};
} // namespace

TEST_F(TrainingCentresTest, TheListLeadsToACentre) {
    const auto window = OpenList();
    EXPECT_EQ(window->ListItem_TrainingCenter[0]->DataKey, InCoins) << "the best one first";
    EXPECT_EQ(window->ListItem_TrainingCenter[1]->DataKey, 1);
    ASSERT_TRUE(Tap(&window->ListItem_TrainingCenter[0]->Object()));
    EXPECT_EQ(Sent<CP_Training_Detail>().Int32TID, InCoins);
    // The list told only number, grade and flags of each centre. The owner's name comes with the
    // details, so the panel can show it only after this answer.
    Tell(Detail(InCoins, 1));
    EXPECT_EQ(window->Control_Training_Detail->Centre->Text_TrainingCenter_OwnerBangPa_Name->GetText(), "백호단");
}

TEST_F(TrainingCentresTest, AMasterBidsNoLessThanBeforeAndNoMoreThanTwiceThat) {
    const auto window = OpenList();
    window->ClickDetail(InCoins);
    Sent<CP_Training_Detail>();
    Tell(Detail(InCoins, 1, CentreDetail::Auction.Of(1)));
    Control_Training_Detail& detail = *window->Control_Training_Detail;
    detail.ClickAuctionInfo();
    EXPECT_EQ(Sent<CP_Training_Auction>().Int32TID, InCoins);

    SP_Training_Auction told;
    told.Int32TID = InCoins;
    // With 100 as the bid before, 100 to 200 would be allowed, but the clan has only 150 coins.
    // What can really be bid is 100 to 150.
    told.Int64PreviousAuctionWinningBid = 100;
    told.Int64HoldBangPaCoin = 150; // the clan's coins
    told.UInt32RemainSec = 3600;
    Arrives(told);
    Control_Training_Auction& auction = *detail.Control_Training_Auction;
    EXPECT_EQ(auction.Text_BidTime->GetText(), "입찰 마감까지 1시간");
    const auto bid = [&](int64_t amount) {
        auction.ClickBid(Control_Training_Auction::Nothing);
        Type(amount);
    };
    // Each amount breaks one limit by one: 99 is below the bid before, 201 is above twice that,
    // and 151 is more than the clan has. 201 is also more than the clan has, yet it gets the
    // message about the limit, so that check has to come before the one of the coins.
    for (const auto& [amount, refusal] : {std::pair{99, "UI.TRANING.AUCTION.MSG.8"},
                                          {201, "UI.TRANING.AUCTION.MSG.9"},
                                          {151, "UI.TRANING.AUCTION.MSG.10"}}) {
        bid(amount);
        EXPECT_TRUE(HasToast(refusal)) << amount;
        EXPECT_TRUE(Sent().Empty()) << amount;
        Requests::EndAll(RequestEnd::Answered);
    }
    // Both ends of the range count as allowed: the same bid as before, and all the coins of the
    // clan.
    for (const int amount : {100, 150}) {
        bid(amount);
        EXPECT_EQ(Sent<CP_Training>().Int64BuyCost, amount);
        // The bid that was sent still waits for its answer. It is ended here so that it can't hold
        // back the next one.
        Requests::EndAll(RequestEnd::Answered);
    }
    // The rank changes while the panel is open, so ClickBid has to look at it anew. It then closes
    // the panel instead of asking for an amount.
    me->munpaInfo->iClass = ToInt(MunpaMemberClass::ViceMaster);
    auction.ClickBid(Control_Training_Auction::Nothing);
    EXPECT_FALSE(auction.Object().ActiveSelf()) << "only masters bid";
}

TEST_F(TrainingCentresTest, HoursAreFreeThenPaidAndEndAtThreeDays) {
    SP_Training_Detail detail = Detail(InCoins, 1);
    detail.UInt32Cost = 1000;
    detail.UInt32UseRemainSec = 5400;
    detail.UInt32Detail2 = CentreStats{.FreeHours = 6}.Pack(Rules);
    const auto window = Enter(detail);
    EXPECT_EQ(window->Text_TrainingCenter_RemainInuseTime->GetText(), "1시간 30분");
    window->ClickTimeControl(UICon_Training_Enter::MostTime);
    // Three days are 72 hours, and 5400 seconds, or 1.5 hours, are already in use. 70 whole hours
    // still fit, as 71 would make 72.5.
    EXPECT_EQ(window->UInt32_AddTime, 70u);
    window->ClickTimeControl(UICon_Training_Enter::NoTime);
    for (int hour = 0; hour < 4; ++hour) window->ClickTimeControl(UICon_Training_Enter::HourMore);
    EXPECT_EQ(window->Text_TrainingCenter_UseCost->GetText(), "-");
    EXPECT_EQ(window->Text_TrainingCenter_FreeTimeExplain->GetText(), "남은 무료 시간 2/6");
    for (int hour = 0; hour < 4; ++hour) window->ClickTimeControl(UICon_Training_Enter::HourMore);
    EXPECT_EQ(window->Text_TrainingCenter_FreeTimeExplain->GetText(), "남은 무료 시간 0/6");
    // Eight hours are chosen now, six free and two paid at 1000 each, so the fee is 2000 and one
    // coin is missing. Money set this way tells no window, so an hour less and an hour more make
    // it draw the fee again.
    Game().money = 1999;
    window->ClickTimeControl(UICon_Training_Enter::HourLess);
    window->ClickTimeControl(UICon_Training_Enter::HourMore);
    EXPECT_EQ(window->Text_TrainingCenter_UseCost->GetText(), "2,000");
    EXPECT_EQ(window->Text_TrainingCenter_UseCost->GetColor(), Color::Red);

    Game().money = 5000;
    window->ClickEnter();
    Agree(enum_UICon::UICon_Confirm_Cost);
    const auto request = Sent<CP_Training>();
    EXPECT_EQ(request.Int32Type, TrainingAction::Use);
    // The request counts free and paid hours together; the split into 6 and 2 is not part of this
    // number.
    EXPECT_EQ(request.Int32BuyTime, 8);
}

TEST_F(TrainingCentresTest, TheFeeFollowsTheMoneyAndFreeHoursTheDay) {
    SP_Training_Detail detail = Detail(InCoins, 1);
    detail.UInt32Cost = 1000;
    const auto window = Enter(detail);
    Game().money = 999;
    window->ClickTimeControl(UICon_Training_Enter::HourMore);
    const Ref<Text>& fee = window->Text_TrainingCenter_UseCost;
    EXPECT_EQ(fee->GetColor(), Color::Red);
    // Exactly the fee is enough. The news alone has to turn the colour back, without another click
    // on the hours.
    Game().money = 1000;
    News::Tell(Refresh::Coins);
    EXPECT_FALSE(fee->GetColor() == Color::Red);
    News::Tell(Refresh::Missions); // all of them begin anew with a day
    EXPECT_EQ(Sent<CP_Training_Detail>().Int32TID, InCoins);
    // The new day's answer brings six free hours. The one hour chosen before stays chosen but now
    // costs nothing.
    detail.UInt32Detail2 = CentreStats{.FreeHours = 6}.Pack(Rules);
    Tell(detail);
    EXPECT_EQ(window->UInt32_AddTime, 1u) << "he has chosen it before";
    EXPECT_EQ(fee->GetText(), "-");
}

// A centre of the player's clan. It has 500 coins in it, and everything that its next grade takes.
class OwnCentreTest : public TrainingCentresTest {
protected:
    Control_Training_Manage& Manage() {
        SP_Training_Detail detail = Detail(InCoins, 3, CentreDetail::IsOwn.Of(1));
        detail.UInt32Cost = 40'000;
        detail.Int64Money = 500;
        constexpr uint32_t Day = 24 * 3600;
        // This makes 14,515,200 seconds, which the panel shows as 100.00%. Together with the two
        // points it lets the button for the next grade take touches.
        detail.UInt32Exp = 6 * 28 * Day;
        detail.UInt32Detail2 = CentreStats{.Points = 2}.Pack(Rules);
        const auto window = Enter(detail);
        window->ClickManage();
        return *window->Control_Training_Manage;
    }
};

TEST_F(OwnCentreTest, TheMasterOfItsClanManagesIt) {
    Control_Training_Manage& panel = Manage();
    panel.ManageCon_Use->ClickCostChange();
    Type(29'999);
    EXPECT_TRUE(HasToast("UI.MANAGE.CON.MSG.4"));
    panel.ManageCon_Use->ClickCostChange();
    Type(30'000);
    EXPECT_EQ(Sent<CP_Training_Setting>().Int64Value, 30'000);
    Requests::EndAll(RequestEnd::Answered);

    // The picture that marks a chosen tab lies inside the tab, so the tap goes to its parent. Tab
    // 1 holds the level and tab 2 the storage.
    ASSERT_TRUE(Tap(panel.Img_selected[1]->Parent()));
    EXPECT_TRUE(panel.ManageCon_Level->Button_GradeUp->TakesTouches);
    EXPECT_EQ(panel.ManageCon_Level->Text_Training_Exp->GetText(), "EXP 100.00%");
    ASSERT_TRUE(Tap(panel.Img_selected[2]->Parent()));
    panel.ManageCon_Storage->ClickTakeOut();
    // One coin more than the 500 in the centre sends nothing, while all 500 can be taken out
    // below.
    Type(501);
    EXPECT_TRUE(Sent().Empty());
    panel.ManageCon_Storage->ClickTakeOut_To_BangPaMaster();
    Type(500);
    EXPECT_EQ(Sent<CP_Training_Setting>().Int32Type, ToInt(CentreSetting::ToMaster));
}

TEST_F(OwnCentreTest, OthersOfTheClanLookOn) {
    Control_Training_Manage& panel = Manage();
    me->munpaInfo->iClass = ToInt(MunpaMemberClass::ViceMaster);
    // The panel was drawn for a master, so each tab is clicked to draw it for the lower rank. The
    // centre still has all that its next grade takes, so only the rank can turn that button off.
    for (int tab = 0; tab < 3; ++tab) panel.ClickTab(tab);
    EXPECT_FALSE(panel.ManageCon_Use->Button_CostChange->ActiveSelf());
    EXPECT_FALSE(panel.ManageCon_Level->Button_GradeUp->TakesTouches);
    EXPECT_FALSE(panel.ManageCon_Storage->Button_Keep->TakesTouches);
    // Called directly, past any button, so the handler itself has to refuse.
    panel.ManageCon_Storage->ClickAutoDefence();
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(TrainingCentresTest, ARefusalLeavesEverythingAsItWas) {
    const auto list = OpenList();
    list->ClickDetail(InCoins);
    Tell(Detail(InCoins, 1));
    list->ClickDetail(1);
    // Centre 1 was asked for while the details of InCoins were shown. After the refusal the told
    // centre has to be InCoins again, or the panel would act for a centre it doesn't show.
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_EQ(TrainingCentres::Told().Int32_Training_Index, InCoins) << "its panel still stands";
    list->Close();
    Sent().Clear();

    // It differs from the centre entered below. Otherwise the check after the refusal couldn't
    // tell a place that was kept from one that was overwritten.
    Game().trainingMapIndex = InGold; // he trains in that centre
    SP_Training_Detail detail = Detail(InCoins, 1);
    detail.UInt32Cost = 1000;
    const auto window = Enter(detail);
    window->ClickTimeControl(UICon_Training_Enter::HourMore);
    window->ClickEnter();
    Agree(enum_UICon::UICon_Confirm_Cost);
    Sent<CP_Training>();
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_EQ(Game().trainingMapIndex, InGold);
    window->Close();

    manager->UIOpen(enum_UICon::UICon_Training_Enter, InCoins);
    App::RunFrames(5);
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_FALSE(window->Object().ActiveSelf()) << "there is nothing to show";
}
