/*
 * Shows the clan's money, its buffs and the rent of a chosen raid buff, and passes the player's
 * presses on to the server or to other panels. Opening the page or pressing a tab leads through
 * ClickTab to ShowTab, which redraws the tab's list, the buffs sold by days and the chosen buff.
 * The current tab and iSelectedId are the state that these steps share: a change of tab drops the
 * choice, and Choose sets it. News about buffs comes in through UpdateCurrentBuffInfo and
 * RaidBuffUpgrade, which redraw only a visible page.
 */
#include "ui/clans/MunpaBuffInfoCon.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/Control_Auction.h"
#include "ui/clans/Control_BangpaBuff_Use.h"
#include "ui/clans/Control_Buff_Auction.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"

COMPONENT(ListItem_BuffOfDays, ListItem, FIELDS(Text_Name, Text_DaysLeft), ACTIONS(ClickBuy))
COMPONENT(MunpaBuffInfoCon, Component,
          FIELDS(_Text_MunpaDia, _Text_MunpaCoin, Text_SubTab, _TabCheckObject, _NomalBuffList, _RaidBuffList,
                 control_Buy, Btn_Buy, Image_Btn_Buy, List_BuffOfDays, Text_Btn_Buy, Text_StatEffTitle, Text_Power,
                 Text_StatEfflist, Text_StatEffValuelist),
          ACTIONS(ClickTab, ClickRentBuff, ClickAuction))

void MunpaBuffInfoCon::Open() {
    // A page that is already open keeps its tab and its chosen buff, and the server isn't asked
    // again.
    if (Object().ActiveSelf()) return;
    Object().SetActive(true);
    control_Buy->Close();
    UpdateMunpaMoney();
    ClickTab(Everywhere);
    Game().networkMain->BangPaBuff_Info(); // asks how long each buff still lasts
}
void MunpaBuffInfoCon::Close() {
    // The auction's panels belong to another component, so hiding this page's object wouldn't
    // close them.
    const MunpaBuffCon& auction = *UICon_Munpa::Window().MunpaBuffCon;
    auction._Control_Auction->Close();
    auction._Control_Buff_Auction->Close();
    Object().SetActive(false);
}

void MunpaBuffInfoCon::UpdateMunpaMoney() {
    ShowHeldByClan(_Text_MunpaDia, enum_CostType::Gold);
    ShowHeldByClan(_Text_MunpaCoin, enum_CostType::Coin);
}
void MunpaBuffInfoCon::UpdateCurrentBuffInfo() {
    // A hidden page needs no redraw, since Open builds the tab anew.
    if (Object().ActiveSelf()) ShowTab();
}
void MunpaBuffInfoCon::RaidBuffUpgrade(int _i32UpgradeID) {
    // The choice moves to the raised buff only while the raid tab is shown. On the other tab it
    // stays as it was.
    if (_i32CurrentTab == OfRaids) iSelectedId = _i32UpgradeID;
    UpdateCurrentBuffInfo();
}

void MunpaBuffInfoCon::ClickTab(int i32Tab) {
    // The first tab is open to every clan. If the clan's level is too low for raid buffs, a toast
    // appears and the page goes to the first tab, so the choice is dropped in that case too.
    const bool isOpen = i32Tab == Everywhere || Game().munpa_Level >= Limits::ClanLevelOfRaidBuffs;
    if (!isOpen) ToastWords("MunpaBuffInfoCon.ClickTab.92.64");
    _i32CurrentTab = isOpen ? i32Tab : Everywhere;
    iSelectedId = 0;
    ShowTab();
}
void MunpaBuffInfoCon::ShowTab() {
    PaintTabs(Text_SubTab, _TabCheckObject, _i32CurrentTab);
    ShowPart(_NomalBuffList, _i32CurrentTab == Everywhere);
    ShowPart(_RaidBuffList, _i32CurrentTab == OfRaids);
    if (_i32CurrentTab == OfRaids)
        _RaidBuffList->SetList();
    else
        _NomalBuffList->SetList();
    ShowDaysLeft();
    ShowChosen();
}
void MunpaBuffInfoCon::ShowDaysLeft() {
    const auto buffs = TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo.Values();
    // Row i shows the buff at place i of the table, whether the clan has it or not.
    ShowRows(List_BuffOfDays, buffs.Count(), [&](int i, ListItem_BuffOfDays& row) { row.Set(*buffs[i]); });
}
void ListItem_BuffOfDays::Set(const _TextData_BangpaBuffInfo& row) {
    // A buff that the clan doesn't have counts as 0 seconds, so it looks like one that has run
    // out: gray, with the words for not bought. One that ends in 90 seconds is green and counts
    // down from 90.
    const auto held = Game().dicMunpaBuff.Get(row.iIndex);
    const int64_t left = held ? CountDown::SecondsUntil(held->EndsAt) : 0;
    // ClickBuy passes this key on, so it must belong to the buff that the row shows.
    DataKey = row.iIndex;
    Text_Name->SetText(row.strName);
    CountDown::Write(Text_DaysLeft, left,
                     left > 0 ? TimeLeftText(left, TimeForm::InWords) : Words("MunpaBuffInfoCon.NotBought"));
    TextColours::SetTextColor(left > 0 ? enum_TextColor::Green : enum_TextColor::Gray, Text_DaysLeft);
}
void ListItem_BuffOfDays::ClickBuy() {
    UICon_Munpa::Window().MunpaBuffInfoCon->ClickBuyDays(DataKey);
}

// --- The chosen raid buff

void MunpaBuffInfoCon::Choose(int index) {
    iSelectedId = index;
    ShowChosen();
    _RaidBuffList->_InfinitScroll->RefreshListItem(true); // marks the row of the chosen buff
}
// While no buff is chosen, the power that all raid buffs give stands in its place.
void MunpaBuffInfoCon::ShowChosen() {
    const TextData_MunpaSpecialBuffInfo& buffs = TextDataHolder::GetTextData_MunpaNormalBuffInfo();
    const int level = _RaidBuffList->HeldLevel(iSelectedId);
    const bool isHeld = level > 0; // only a buff that the clan has can be rented for longer
    // Level 0 becomes 1 here, so a buff that the clan doesn't have still shows its name and the
    // rent of its first level. A held level passes unchanged, because HeldLevel already keeps it
    // within MaxLevel.
    const auto* buff = buffs.Find(iSelectedId, std::clamp(level, 1, buffs.MaxLevel));
    ShowPart(Text_Power, !buff);
    ShowContentsPower(Text_Power, PowerOf::Raids);
    ShowPart(Text_StatEffTitle, buff);
    ShowPart(Btn_Buy, buff);
    RentalButtonUpdate(isHeld);
    _RaidBuffList->SetRemainTime(iSelectedId);
    // Both columns are emptied before the early return; otherwise the stats of the buff chosen
    // before would stay under the power of all raid buffs.
    Text_StatEfflist->SetText("");
    Text_StatEffValuelist->SetText("");
    if (!buff) return;
    Text_StatEffTitle->SetText(buff->strMunpaBuff_Name);
    const auto [name, unit] = NameAndUnit(buff->iMunpaBuff_Effect);
    Text_StatEfflist->SetText(isHeld ? name : Words("UI.MUNPA_RAID_BUFF.BUY_FIRST"));
    // Without the buff, the left column asks the player to buy it first and the column of values
    // stays empty.
    if (isHeld) Text_StatEffValuelist->SetText(StatInColumn(buff->iMunpaBuff_Var, unit));
    const enum_CostType currency = ClanCurrency(buff->iRentCostType);
    Image_Btn_Buy->SetSprite(UIManager::instance->GetSprite_Goods(currency));
    ShowClanPrice(Text_Btn_Buy, buff->Rent(), currency);
}

// --- Renting and buying

void MunpaBuffInfoCon::RentalButtonUpdate(bool IsRentalButton) {
    const Ref<Image> button = Btn_Buy->GetComponent<Image>();
    // Two things must hold: the clan has the buff, and the player has the right to rent. If both
    // fail, the reason given is that the buff must be bought first; the one about leaders appears
    // only for a buff that the clan has.
    SetUsable(button, IsRentalButton && UICon_Munpa::May(ClanRight::RentBuffs));
    SetWhyDead(button, Words(IsRentalButton ? "UI.MUNPA.LEADERS_ONLY" : "UI.MUNPA_RAID_BUFF.BUY_FIRST"));
}
void MunpaBuffInfoCon::ClickRentBuff() {
    // Only the buff's number is sent. There is no check for 0 here, as ShowChosen hides the button
    // while no buff is found for the choice.
    Game().networkMain->MunpaBuffRent(iSelectedId);
}
void MunpaBuffInfoCon::ClickBuyDays(int index) {
    control_Buy->Open(index);
}
void MunpaBuffInfoCon::ClickAuction() {
    UICon_Munpa::Window().MunpaBuffCon->_Control_Auction->Setting();
}
