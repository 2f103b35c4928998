// The buffs that a clan buys for its members.
#include "ui/clans/ClanFixture.h"

#include "engine/ui/ShowPart.h"
#include "ui/clans/Control_Auction.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/MunpaBuffInfoCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/hud/dialogs/CostDialogs.h"

class ClanBuffsTest : public ClanFixture {};

TEST_F(ClanBuffsTest, BuffsAddUpAndCost) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    Game().munpa_Coin = 200'000;
    Game().dicMunpaBuff.Set(1, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{1, 1, 1, 0}));
    Game().dicMunpaBuff.Set(11, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{11, 2, 2, 0}));
    Game().dicMunpaBuff.Set(2, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{2, 1, 1, 0}));
    Game()._Dic_MunpaBuffActive.Set(2, 0); // isn't in force
    window.ClickMainTab(4);
    MunpaNormalBuffList& list = *window.MunpaBuffInfoCon->_NomalBuffList;
    EXPECT_EQ(list.Text_BuffValList->GetText(), "+62\n"); // 12 and 50 of the same stat

    list.BuffUpgrade(1);
    App::RunFrames(5);
    const auto price = manager->Find<UICon_ConfirmWin_Cost>(enum_UICon::UICon_Confirm_Cost);
    ASSERT_TRUE(price && price->Object().ActiveInHierarchy());
    EXPECT_NE(price->Text_Cost->GetText(), "0");
    price->Click_RightBtn();
    ASSERT_FALSE(Sent().Empty());
    EXPECT_EQ(int{reinterpret_cast<const CP_MUNPA_BUFF_UPGRADE&>(Sent()[Sent().Count() - 1][0])._i32BuffIndex}, 1);
    SP_MUNPA_BUFF_UPGRADE raised;
    raised._i32BuffIndex = 1;
    raised._i32BuffLevel = 2;
    Arrives(raised);
    EXPECT_EQ(Game().dicMunpaBuff[1]->i32BuffLevel, 2);

    Sent().Clear();
    for (int press = 0; press < 2; ++press) window.MunpaBuffInfoCon->ClickRentBuff();
    EXPECT_EQ(Sent().Count(), 1) << "the treasury pays once";

    // A clan of level 2 has no buffs of raids yet.
    window.MunpaBuffInfoCon->ClickTab(1);
    EXPECT_TRUE(IsShown(window.MunpaBuffInfoCon->_NomalBuffList));

    MunpaBuffInfoCon& page = *window.MunpaBuffInfoCon;
    const MunpaRaidBuffList& ofRaids = *page._RaidBuffList;
    window.MunpaInfoCon->MyMunpaData.lv = 8;
    Game().dicMunpaBuff[11]->EndsAt = Game().GetTImestampNowRealTime() + 100'000;
    Clock::Advance(9'000); // since the server has told
    page.ClickTab(1);
    EXPECT_TRUE(ofRaids._BuffTimeText->GetText().ends_with("1일 1시간")) << ofRaids._BuffTimeText->GetText();
    page.Choose(11);
    EXPECT_TRUE(ofRaids.Text_RemainTime->GetText().ends_with("1일 1시간"));
    page.ClickTab(1);
    EXPECT_EQ(ofRaids.Text_RemainTime->GetText(), "") << "of a choice that is gone";
}

TEST_F(ClanBuffsTest, BoughtBuffsAreSeenUntilTheyEnd) {
    constexpr int Day = 24 * 3600, Training = 31, LastAuction = 1, Bought = 2;
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(4);
    SP_Munpa_Buff_Appear buffs;
    buffs.BangPaBuffInfo[0].iIndex = Training;
    buffs.BangPaBuffInfo[0].ui32_BuffTime = Game().GetTImestampNowRealTime() + 2 * Day;
    Arrives(buffs);
    MunpaBuffInfoCon& page = *window.MunpaBuffInfoCon;
    const auto given = [&] {
        page.ClickTab(0);
        return page._NomalBuffList->Text_BuffValList->GetText();
    };
    EXPECT_EQ(given(), "+10%\n");
    EXPECT_EQ(page.Text_DaysLeft[0]->GetText(), "2일");

    SP_BANGPA_AUCTION_BUFF_APPEAR auction;
    auction._stWeekCoinBuffList[0]._i32BuffIndex = 1;
    auction._stLastWeekCoinBangpaList[0]._i32BuffIndex = 1;
    auction._stLastWeekCoinBangpaList[0]._i32IsActive = 1;
    auction._stLastWeekCoinBangpaList[0]._i32Rank = 2;
    auction._stLastWeekCoinBangpaList[0]._strBangpaName = "청룡문";
    auction._stLastWeekCoinBangpaList[0]._ui32BangpaBid = 72'000'000;
    Arrives(auction);
    EXPECT_EQ(given(), "+10%\n+30\n") << "for taking part";
    page.ClickAuction();
    Control_Auction& list = *window.MunpaBuffCon->_Control_Auction;
    const ListItem_Munpa_BuffDetail& row = *list.listItem_Munpa_Buffs[0];
    EXPECT_FALSE(IsShown(row.PossessionCon)) << "nobody has won this one yet";
    list.ClickTab(LastAuction);
    EXPECT_TRUE(IsShown(row.PossessionCon));
    EXPECT_EQ(row.Text_BangPaName->GetText(), "청룡문");
    list.ClickTab(Bought);
    EXPECT_EQ(row.Text_RemainTime->GetText(), "2일");
    Clock::Advance(2 * Day);
    list.ClickTab(Bought);
    EXPECT_TRUE(IsShown(list.Obj_None));
    EXPECT_EQ(given(), "+30\n");
}
