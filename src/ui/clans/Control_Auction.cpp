#include "ui/clans/Control_Auction.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/GuildAuction_Data.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"

COMPONENT(ListItem_Munpa_BuffDetail, ListItem,
          FIELDS(Image_Icon, Text_Name, Text_Stat, Text_BangPaName, Text_BangPaBid, PossessionCon,
                 Text_AuctionEnterReward, go_CoinCoin_1, go_GoldCoin_1, Text_RemainTime, Text_BidTitle, Text_BidCoin,
                 Text_BidButton),
          ACTIONS(ClickAution))
COMPONENT(Control_Auction, UICon,
          FIELDS(Text_Diamond, Text_Coin, Text_None, Text_Terms, Text_Tab, Obj_TabSelected, listItem_Munpa_Buffs,
                 Obj_None),
          ACTIONS(ClickTab, Close))

void Control_Auction::Setting() {
    UICon::Open();
    ShowMoney();
    ClickTab(0);
    Game().networkMain->BangPa_BidList_Request();
}
namespace {
struct AuctionTab {
    GuildBuff_BuyType Type;
    MunpaBuff_ListType Week;
    const char* Nothing; // the text key that an empty tab shows
};
constexpr AuctionTab auctionTabs[]{
    {GuildBuff_BuyType::Coin, MunpaBuff_ListType::Week, "Control_Auction.None.Week"},
    {GuildBuff_BuyType::Coin, MunpaBuff_ListType::LastWeek, "Control_Auction.None.LastWeek"},
    {GuildBuff_BuyType::Gold, MunpaBuff_ListType::Week, "Control_Auction.None.Bought"},
};
List<int> BoughtBuffs() {
    List<int> buffs;
    for (const auto& [index, buff] : TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo)
        if (const auto held = Game().dic_bangpaBuff.Get(index); held && CountDown::SecondsUntil(held->EndsAt) > 0)
            buffs.Add(index);
    return buffs;
}
List<int> AuctionedBuffs(MunpaBuff_ListType of) {
    const TextData_BangpaBuffInfo& table = TextDataHolder::GetTextData_BangpaBuffInfo();
    const auto& week = of == MunpaBuff_ListType::LastWeek ? table.m_dicLastWeekBuffData : table.m_dicWeekBuffData;
    List<int> buffs;
    for (const auto& [index, row] : TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo)
        if (Game().dic_bangpaBuff_Coin.Contains(index) && week.Contains(index)) buffs.Add(index);
    return buffs;
}
} // namespace

void Control_Auction::ClickTab(int tab) {
    shownTab = tab;
    PaintTabs(Text_Tab, Obj_TabSelected, tab);
    const AuctionTab& shown = auctionTabs[tab];
    const bool areBought = shown.Type == GuildBuff_BuyType::Gold;
    const List<int> buffs = areBought ? BoughtBuffs() : AuctionedBuffs(shown.Week);
    ShowRows(listItem_Munpa_Buffs, buffs.Count(),
             [&](int i, ListItem_Munpa_BuffDetail& row) { row.Setting(buffs[i], shown.Type, shown.Week); });
    ShowPart(Text_Terms, !areBought);
    ShowPart(Obj_None, buffs.Empty());
    Text_None->SetText(Words(shown.Nothing));
}

void Control_Auction::ShowBids() {
    if (IsShown(Ref(this))) ClickTab(shownTab);
}
void Control_Auction::ShowMoney() {
    Text_Diamond->SetText(Amount(Game().munpa_Dia));
    Text_Coin->SetText(Amount(Game().munpa_Coin));
}

void ListItem_Munpa_BuffDetail::Setting(int index, GuildBuff_BuyType type, MunpaBuff_ListType list) {
    buff = index;
    const bool isBought = type == GuildBuff_BuyType::Gold;
    isOpen = !isBought && list == MunpaBuff_ListType::Week;
    ShowPart(go_CoinCoin_1, isOpen);
    ShowPart(go_GoldCoin_1, isBought);
    if (isBought)
        ShowBought();
    else
        ShowAuctioned(list);
}
void ListItem_Munpa_BuffDetail::ShowAuctioned(MunpaBuff_ListType week) {
    if (isOpen) ShowBid();
    const auto* row = TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo.Get(buff);
    const auto held = Game().dic_bangpaBuff_Coin.Get(buff);
    if (!row || !held) return;
    // The winners stand in the tab of the last week. While that tab is empty, the tab of this week shows them.
    const bool tellsWinner = week == MunpaBuff_ListType::LastWeek ||
                             TextDataHolder::GetTextData_BangpaBuffInfo().m_dicLastWeekBuffData.Empty();
    ShowPart(PossessionCon, tellsWinner && !held->strBangpaName.empty() && held->ui32BangpaBid > 0);
    constexpr float BesideTheBid = 620, Alone = 1180;
    PossessionCon->Rectangle()->SetAnchoredPosition({isOpen ? BesideTheBid : Alone, 0});
    Text_BangPaName->SetText(PlayerText(held->strBangpaName));
    Text_BangPaBid->SetText(Amount(held->ui32BangpaBid));
    const bool hasWon = held->iRank == 1;
    ShowPart(Text_AuctionEnterReward, held->iBuffUse > 0 && !hasWon);
    Image_Icon->SetSprite(UIManager::instance->GetSprite(row->strIcon, AtlasType::BundleIconAtlas));
    Text_Name->SetText(row->strName);
    Text_Stat->SetText(row->strDetail);
}
void ListItem_Munpa_BuffDetail::ShowBid() {
    const GuildAuction_Data& auction = *UICon_Munpa::Window().MunpaBuffCon->_GuildAuction_Data;
    const int64_t* own = auction.dic_BidBuffList.Find(buff);
    Text_BidTitle->SetText(Words(own ? "UI.MUNPA.AUCTION.OWN_BID" : "UI.MUNPA.AUCTION.LEAST_BID"));
    Text_BidCoin->SetText(Amount(own ? *own : int64_t{auction.ui32_AuctionCoin_Min}));
    Text_BidButton->SetText(Words(own ? "UI.MUNPA.AUCTION.SEE_BID" : "UI.MUNPA.AUCTION.BID"));
}
void ListItem_Munpa_BuffDetail::ShowBought() {
    ShowPart(PossessionCon, false);
    ShowPart(Text_AuctionEnterReward, false);
    const auto* row = TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo.Get(buff);
    const auto held = Game().dic_bangpaBuff.Get(buff);
    if (!row || !held) return;
    Image_Icon->SetSprite(UIManager::instance->GetSprite(row->strIcon, AtlasType::BundleIconAtlas));
    Text_Name->SetText(row->strName);
    Text_Stat->SetText(row->strDetail);
    Text_RemainTime->SetText(DurationText(CountDown::SecondsUntil(held->EndsAt)));
}
void ListItem_Munpa_BuffDetail::ClickAution() {
    if (isOpen) UICon_Munpa::Window().MunpaBuffCon->_GuildAuction_Data->Select_Buff_Index(buff);
}
