// The buffs that a clan buys for its members.
#include "ui/clans/ClanFixture.h"

#include "ChangedForNow.h"
#include "engine/ui/ShowPart.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "tables/combat/TextData_AddEffectInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/clans/Control_Auction.h"
#include "ui/clans/Control_Buff_Auction.h"
#include "ui/clans/GuildAuction_Data.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/MunpaBuffInfoCon.h"
#include "ui/hud/dialogs/CostDialogs.h"

namespace {
constexpr int NormalTab = MunpaBuffInfoCon::Everywhere, OfRaidsTab = MunpaBuffInfoCon::OfRaids;
constexpr int IronFists = 1, RockBody = 2, BladeOfRaids = 11;

class ClanBuffsTest : public ClanFixture {
protected:
    // Writes the record straight into the game's data, with no message from the server. EndsAt
    // keeps its default, so a test that needs an end sets it on the record afterwards.
    static void Hold(int buff, int level) {
        Game().dicMunpaBuff.Set(
            buff, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{.iIndex = buff, .i32BuffLevel = level}));
    }
};
} // namespace

TEST_F(ClanBuffsTest, BuffsInForceAddUp) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    Hold(IronFists, 1);
    Hold(RockBody, 1);
    Hold(BladeOfRaids, 2);
    // The fists and the blade get no entry here and still count, so 0 means off but a missing
    // entry means on: 12 + 50 = 62, without the share of RockBody.
    Game()._Dic_MunpaBuffActive.Set(RockBody, 0); // this buff is switched off
    window.ClickMainTab(UICon_Munpa::Buffs);
    EXPECT_EQ(window.MunpaBuffInfoCon->_NomalBuffList->Text_BuffValList->GetText(), "+62\n")
        << "12 of the fists and 50 of the blade";
}

TEST_F(ClanBuffsTest, RentedBuffsAreListedUntilTheyEnd) {
    constexpr int Left = 60;
    SP_Munpa_Buff_Appear buffs;
    buffs.BangPaBuffInfo[0].iIndex = BladeOfRaids;
    buffs.BangPaBuffInfo[0].i32BuffLevel = 2;
    buffs.BangPaBuffInfo[0].ui32_BuffTime = Game().GetTImestampNowRealTime() + Left;
    buffs.iBuffActive[0] = 1;
    Arrives(buffs);
    // An empty row is enough to have the clan's buffs listed. It is declared before listed, which
    // holds its address, and so outlives it.
    _TextData_AddEffectInfo ofClans;
    const ChangedForNow listed(TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo,
                               {{ToInt(enum_AddEffectType::MunpaBuff), &ofClans}});
    // The first pass has 60 seconds left and counts one buff. Then the clock moves on by just
    // those 60, so the second pass meets the very second of the end, when the buff no longer
    // counts.
    for (const bool works : {true, false}) {
        EXPECT_EQ(AdditionalEffects::Active().Count(), works ? 1 : 0);
        EXPECT_EQ(AdditionalEffects::IsAnyHeld(), works);
        Clock::Advance(Left);
    }
}

TEST_F(ClanBuffsTest, TheTreasuryPaysOnceForEach) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    Game().munpa_Coin = 200'000;
    Hold(IronFists, 1);
    window.ClickMainTab(UICon_Munpa::Buffs);
    window.MunpaBuffInfoCon->_NomalBuffList->BuffUpgrade(IronFists);
    App::RunFrames(5);
    const auto price = manager->Find<UICon_ConfirmWin_Cost>(enum_UICon::UICon_Confirm_Cost);
    ASSERT_TRUE(price && price->Object().ActiveInHierarchy());
    EXPECT_NE(price->Text_Cost->GetText(), "0");
    price->Click_RightBtn();
    ASSERT_FALSE(Sent().Empty());
    // Looks at the last request, so that any sent while the window opened do not matter. The
    // braces make a copy, as EXPECT_EQ takes its arguments by reference.
    EXPECT_EQ(int{SentAt<CP_MUNPA_BUFF_UPGRADE>(Sent().Count() - 1)._i32BuffIndex}, IronFists);
    SP_MUNPA_BUFF_UPGRADE raised;
    raised._i32BuffIndex = IronFists;
    raised._i32BuffLevel = 2;
    Arrives(raised);
    EXPECT_EQ(Game().dicMunpaBuff[IronFists]->i32BuffLevel, 2);

    Sent().Clear();
    // The second press comes while the first request has no answer yet, and must not send another.
    // The list was cleared above so that the count starts from nothing.
    for (int press = 0; press < 2; ++press) window.MunpaBuffInfoCon->ClickRentBuff();
    EXPECT_EQ(Sent().Count(), 1);
}

TEST_F(ClanBuffsTest, BuffsOfRaidsComeWithTheClansLevelAndEnd) {
    UICon_Munpa& window = OpenAs(Rank::Master); // a clan of level 2
    Hold(BladeOfRaids, 2);
    window.ClickMainTab(UICon_Munpa::Buffs);
    MunpaBuffInfoCon& page = *window.MunpaBuffInfoCon;
    page.ClickTab(OfRaidsTab);
    // At level 2 the tab of raids does not open, and the page stays with the normal list.
    EXPECT_TRUE(IsShown(page._NomalBuffList)) << "it has none yet";

    const MunpaRaidBuffList& ofRaids = *page._RaidBuffList;
    Game().munpa_Level = 8;
    Game().dicMunpaBuff[BladeOfRaids]->EndsAt = Game().GetTImestampNowRealTime() + 100'000;
    // Leaves 100,000 - 9,000 = 91,000 seconds: a day of 86,400, an hour of 3,600 and 1,000 seconds
    // that are not written. Without this step the text would say 3 hours, so the check proves that
    // the click reckons with the present time.
    Clock::Advance(9'000); // the time since the server has told of the buffs
    page.ClickTab(OfRaidsTab);
    EXPECT_TRUE(ofRaids._BuffTimeText->GetText().ends_with("1일 1시간")) << ofRaids._BuffTimeText->GetText();
    page.Choose(BladeOfRaids);
    EXPECT_TRUE(ofRaids.Text_RemainTime->GetText().ends_with("1일 1시간"));
    page.ClickTab(OfRaidsTab);
    EXPECT_EQ(ofRaids.Text_RemainTime->GetText(), "") << "of a choice that is gone";
}

TEST_F(ClanBuffsTest, BoughtBuffsAreSeenUntilTheyEnd) {
    constexpr int Day = 24 * 3600, Training = 31;
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(UICon_Munpa::Buffs);
    SP_Munpa_Buff_Appear buffs;
    buffs.BangPaBuffInfo[0].iIndex = Training;
    buffs.BangPaBuffInfo[0].ui32_BuffTime = Game().GetTImestampNowRealTime() + 2 * Day;
    Arrives(buffs);
    MunpaBuffInfoCon& page = *window.MunpaBuffInfoCon;
    // Clicks the tab before each reading, so that a change since the last one shows in the text.
    const auto given = [&] {
        page.ClickTab(NormalTab);
        return page._NomalBuffList->Text_BuffValList->GetText();
    };
    EXPECT_EQ(given(), "+10%\n");
    EXPECT_EQ(page.List_BuffOfDays[0]->Text_DaysLeft->GetText(), "2일");

    SP_BANGPA_AUCTION_BUFF_APPEAR auction;
    auction._stWeekCoinBuffList[0]._i32BuffIndex = 1;
    auto& lastWeek = auction._stLastWeekCoinBangpaList[0];
    lastWeek._i32BuffIndex = 1;
    lastWeek._i32IsActive = 1;
    lastWeek._i32Rank = 2;
    lastWeek._strBangpaName = "청룡문";
    lastWeek._ui32BangpaBid = 72'000'000;
    Arrives(auction);
    EXPECT_EQ(given(), "+10%\n+30\n") << "for taking part";
    page.ClickAuction();
    Control_Auction& list = *window.MunpaBuffCon->_Control_Auction;
    // The same first row serves the lists of this week, of last week and of bought buffs, so the
    // reference is kept while each tab changes what it shows.
    const ListItem_Munpa_BuffDetail& row = *list.listItem_Munpa_Buffs[0];
    EXPECT_FALSE(IsShown(row.PossessionCon)) << "nobody has won this one yet";
    list.ClickTab(MunpaBuff_ListType::LastWeek);
    EXPECT_TRUE(IsShown(row.PossessionCon));
    EXPECT_EQ(row.Text_BangPaName->GetText(), "청룡문");
    list.ClickTab(MunpaBuff_ListType::Bought);
    EXPECT_EQ(row.Text_RemainTime->GetText(), "2일");
    // Takes the training to the second of its end. The list is clicked again to be filled anew,
    // and just the +30 of the auction is left in the sum.
    Clock::Advance(2 * Day);
    list.ClickTab(MunpaBuff_ListType::Bought);
    EXPECT_TRUE(IsShown(list.Obj_None));
    EXPECT_EQ(given(), "+30\n");
    _TextData_AddEffectInfo ofClans;
    const ChangedForNow listed(TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo,
                               {{ToInt(enum_AddEffectType::MunpaBuff), &ofClans}});
    EXPECT_EQ(AdditionalEffects::Active().Count(), 1) << "what was won is listed, too";
    // An empty message takes the auction's buff away. The training is over by now, so the clan has
    // no buff left to show.
    Arrives(SP_BANGPA_AUCTION_BUFF_APPEAR());
    EXPECT_EQ(window.iCurTab, UICon_Munpa::Information) << "the page closes with the last one that was won";
    window.ClickMainTab(UICon_Munpa::Buffs);
    EXPECT_EQ(given(), "");
}

TEST_F(ClanBuffsTest, TheButtonToBidFollowsTheClansCoins) {
    constexpr int Buff = 1;
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(UICon_Munpa::Buffs);
    window.MunpaBuffInfoCon->ClickAuction();
    window.MunpaBuffCon->_GuildAuction_Data->Select_Buff_Index(Buff);
    SP_BANGPA_BUFF_BIDLIST_INFO told;
    // Opens the lot, allows the bid and leaves an hour, so that the purse is what decides below.
    told.st_BidListInfo._i32LockState = ToInt(AuctionState::UnLock);
    told.st_BidListInfo._i32BidUsable = ToInt(BuffBuy_State::Bid);
    told.st_BidListInfo._ui32RemainTime = 3600;
    Arrives(told);
    const Control_Buff_Auction& panel = *window.MunpaBuffCon->_Control_Buff_Auction;
    ASSERT_TRUE(panel.Object().ActiveInHierarchy());
    // The last round goes back to an empty purse, to show that the button also turns pale again.
    // Having exactly the minimum is enough for a bid.
    for (const bool isEnough : {false, true, false}) {
        SP_Munpa_Storage purse;
        purse.uMunpaCoin = isEnough ? window.MunpaBuffCon->_GuildAuction_Data->ui32_AuctionCoin_Min : 0;
        Arrives(purse);
        EXPECT_EQ(panel.Image_Bid->IsPale(), !isEnough);
    }
}

TEST_F(ClanBuffsTest, TheClanBidsForNoMoreBuffsOfACurrencyThanItCanHave) {
    constexpr int Lot = 1, Coins = 0, Diamonds = 1;
    UICon_Munpa& window = OpenAs(Rank::Master);
    GuildAuction_Data& auction = *window.MunpaBuffCon->_GuildAuction_Data;
    auction.Select_Buff_Index(Lot);
    // The purse holds just the minimum, so that a refusal comes from the number of buffs and not
    // from a lack of coins.
    Game().munpa_Coin = auction.ui32_AuctionCoin_Min;
    // The table stores the addresses of these rows, so they are declared before bought and outlive
    // it.
    std::array<_TextData_BangpaBuffInfo, MostBuffsOfCurrency> rows;
    Dictionary<int, _TextData_BangpaBuffInfo*> table;
    for (int buff = 0; buff < std::ssize(rows); ++buff) {
        table.Add(buff, &rows.at(static_cast<size_t>(buff)));
        Game().dicMunpaBuff.Set(buff, std::make_shared<BangpaBuffInfo>(BangpaBuffInfo{
                                          .iIndex = buff, .EndsAt = Game().GetTImestampNowRealTime() + 60}));
    }
    const ChangedForNow bought(TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo, std::move(table));
    EXPECT_FALSE(auction.CanBid());
    // One buff now belongs to another currency, so the coins are one short of their limit and a
    // bid is possible.
    rows[0].iGoodsTypes = Diamonds;
    EXPECT_TRUE(auction.CanBid());
    rows[0].iGoodsTypes = Coins;
    // The first row counts for coins again, which would fill the limit, but an end at second 1 is
    // long past.
    Game().dicMunpaBuff[0]->EndsAt = 1;
    EXPECT_TRUE(auction.CanBid()) << "its time is over";
}
