/*
 * Lists clan buffs in three tabs: this week's auction, last week's auction and the buffs the clan
 * holds. Setting draws what is already known and then asks the server for the bids; ShowBids draws
 * the present tab again from newer data. All tabs fill the same rows, through ShowAuctioned or
 * ShowBought, and each row remembers its buff and whether it can still be bid on. A click on an
 * open one leads to the auction's own popup.
 */
#include "ui/clans/Control_Auction.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/BuffRecords.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/GuildAuction_Data.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/TablePictures.h"

COMPONENT(ListItem_Munpa_BuffDetail, ListItem,
          FIELDS(Image_Icon, Text_Name, Text_Stat, Text_BangPaName, Text_BangPaBid, PossessionCon,
                 Text_AuctionEnterReward, go_CoinCoin_1, go_GoldCoin_1, Text_RemainTime, Text_BidTitle, Text_BidCoin,
                 Text_BidButton),
          ACTIONS(ClickAution))
COMPONENT(Control_Auction, UICon,
          FIELDS(Text_Diamond, Text_Coin, Text_None, Text_Terms, Text_Tab, Obj_TabSelected, listItem_Munpa_Buffs,
                 Obj_None),
          ACTIONS(ClickTab, Close))

// --- The window

void Control_Auction::Setting() {
    UICon::Open();
    ShowMoney();
    ClickTab(MunpaBuff_ListType::Week);
    Game().networkMain->BangPa_BidList_Request();
}
void Control_Auction::ClickTab(MunpaBuff_ListType tab) {
    using enum MunpaBuff_ListType;
    shownTab = tab;
    // The tab's number serves as the index of its label and frame, so the lists set in the layout
    // must follow the order of the enum.
    PaintTabs(Text_Tab, Obj_TabSelected, ToInt(tab));
    ShowPart(Text_Terms, tab != Bought);
    switch (tab) {
    case Week: Text_None->SetText(Words("Control_Auction.None.Week")); return ListAuctioned(tab);
    case LastWeek: Text_None->SetText(Words("Control_Auction.None.LastWeek")); return ListAuctioned(tab);
    case Bought: Text_None->SetText(Words("Control_Auction.None.Bought")); return ListBought();
    }
}
void Control_Auction::ListAuctioned(MunpaBuff_ListType auction) {
    const ClanState& told = Game();
    const auto& offered = auction == MunpaBuff_ListType::LastWeek ? told.m_dicLastWeekBuffData : told.m_dicWeekBuffData;
    List<int> buffs;
    // Going through the table rather than the server's data keeps the rows in table order and
    // leaves out buffs that have no table row.
    for (const auto& [index, row] : TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo)
        if (offered.Contains(index)) buffs.Add(index);
    ShowRows(listItem_Munpa_Buffs, buffs.Count(),
             [&](int i, ListItem_Munpa_BuffDetail& row) { row.ShowAuctioned(buffs[i], auction); });
    ShowPart(Obj_None, buffs.Empty());
}
void Control_Auction::ListBought() {
    List<int> buffs;
    for (const auto& [index, row] : TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo)
        if (const auto held = Game().dicMunpaBuff.Get(index); held && CountDown::SecondsUntil(held->EndsAt) > 0)
            buffs.Add(index);
    ShowRows(listItem_Munpa_Buffs, buffs.Count(),
             [&](int i, ListItem_Munpa_BuffDetail& row) { row.ShowBought(buffs[i]); });
    ShowPart(Obj_None, buffs.Empty());
}

void Control_Auction::ShowBids() {
    // A hidden window needs no redraw, because Setting fills it when it opens. The present tab is
    // kept, so new bids don't throw the player back to the first one.
    if (IsShown(Ref(this))) ClickTab(shownTab);
}
void Control_Auction::ShowMoney() {
    ShowHeldByClan(Text_Diamond, enum_CostType::Gold);
    ShowHeldByClan(Text_Coin, enum_CostType::Coin);
}

// --- A buff

void ListItem_Munpa_BuffDetail::ShowAuctioned(int index, MunpaBuff_ListType auction) {
    buff = index;
    // Only this week's auction takes bids. ClickAution relies on this flag, so each way of filling
    // a row has to set it.
    isOpen = auction == MunpaBuff_ListType::Week;
    ShowPart(go_CoinCoin_1, isOpen);
    ShowPart(go_GoldCoin_1, false);
    Describe(GuildBuff_BuyType::Coin);
    if (isOpen) ShowBid();
    const auto state = Game().dic_bangpaBuff_Coin.Get(buff);
    if (!state) return;
    // The winners stand in the tab of the last week. While that tab is empty, the tab of this week shows them.
    const bool tellsWinner = !isOpen || Game().m_dicLastWeekBuffData.Empty();
    constexpr float BesideTheBid = 620, Alone = 1180;
    // The winner's box makes room for the bid while the auction is open, and moves to 1180 once
    // there is no bid beside it.
    PossessionCon->Rectangle()->SetAnchoredPosition({isOpen ? BesideTheBid : Alone, 0});
    // A buff that nobody has bid on comes with an empty name or a bid of 0, and then there is no
    // winner to show.
    ShowPart(PossessionCon, tellsWinner && !state->strBangpaName.empty() && state->ui32BangpaBid > 0);
    Text_BangPaName->SetText(ClanText(state->strBangpaName));
    Text_BangPaBid->SetText(MoneyText(state->ui32BangpaBid, enum_CostType::Coin));
    const bool hasWon = state->iRank == 1;
    // The reward for taking part is for clans that didn't win, so rank 1 hides it even if iBuffUse
    // is above 0.
    ShowPart(Text_AuctionEnterReward, state->iBuffUse > 0 && !hasWon);
}
void ListItem_Munpa_BuffDetail::ShowBid() {
    const GuildAuction_Data& auction = *UICon_Munpa::Window().MunpaBuffCon->_GuildAuction_Data;
    // Null means that the clan has no bid on this buff. With an own bid of 500 and a minimum of
    // 100 the row shows 500 and offers to look at the bid; without one it shows 100 and offers to
    // bid.
    const int64_t* own = auction.dic_BidBuffList.Find(buff);
    Text_BidTitle->SetText(Words(own ? "UI.MUNPA.AUCTION.OWN_BID" : "UI.MUNPA.AUCTION.LEAST_BID"));
    Text_BidCoin->SetText(MoneyText(own ? *own : int64_t{auction.ui32_AuctionCoin_Min}, enum_CostType::Coin));
    Text_BidButton->SetText(Words(own ? "UI.MUNPA.AUCTION.SEE_BID" : "UI.MUNPA.AUCTION.BID"));
}
void ListItem_Munpa_BuffDetail::ShowBought(int index) {
    buff = index;
    isOpen = false;
    // The row may have shown an auction before, so everything that ShowAuctioned can turn on is
    // set again here.
    ShowPart(go_CoinCoin_1, false);
    ShowPart(go_GoldCoin_1, true);
    ShowPart(PossessionCon, false);
    ShowPart(Text_AuctionEnterReward, false);
    Describe(GuildBuff_BuyType::Gold);
    const auto held = Game().dicMunpaBuff.Get(buff);
    if (!held) return;
    const int64_t left = CountDown::SecondsUntil(held->EndsAt);
    CountDown::Write(Text_RemainTime, left, TimeLeftText(left, TimeForm::InWords));
}
// Reads `buff`, so that must be set first. The same number can stand for different rows in the two
// tables, and the type tells which table is meant.
void ListItem_Munpa_BuffDetail::Describe(GuildBuff_BuyType type) {
    // A generic lambda, because the rows of the two tables are different types: one builds its
    // detail text in Detail(), the other has it ready in strDetail.
    const auto show = [this](const auto& row, const std::string& detail) {
        DrawBuffIcon(Image_Icon, BuffPicture{row.strIcon, AtlasType::BundleIconAtlas});
        Text_Name->SetText(row.strName);
        Text_Stat->SetText(detail);
    };
    if (type == GuildBuff_BuyType::Coin) {
        if (const auto* row = TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo.Get(buff))
            show(*row, row->Detail());
    } else if (const auto* row = TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo.Get(buff)) {
        show(*row, row->strDetail);
    }
}
void ListItem_Munpa_BuffDetail::ClickAution() {
    // Rows of last week and bought buffs ignore the click, since both clear isOpen.
    if (isOpen) UICon_Munpa::Window().MunpaBuffCon->_GuildAuction_Data->Select_Buff_Index(buff);
}
