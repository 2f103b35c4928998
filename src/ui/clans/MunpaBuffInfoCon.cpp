#include "ui/clans/MunpaBuffInfoCon.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/Control_Auction.h"
#include "ui/clans/Control_BangpaBuff_Use.h"
#include "ui/clans/Control_Buff_Auction.h"
#include "ui/clans/ListItem_Munpa_Buff.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ContentsPower.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/StatUnit.h"

COMPONENT(MunpaBuffInfoCon, Component,
          FIELDS(_Text_MunpaDia, _Text_MunpaCoin, Text_SubTab, _TabCheckObject, _NomalBuffList, _RaidBuffList,
                 control_Buy, Btn_Buy, Image_Btn_Buy, Text_DaysLeft, Text_Btn_Buy, Text_StatEffTitle, Text_Power,
                 Text_StatEfflist, Text_StatEffValuelist),
          ACTIONS(ClickTab, ClickRentBuff, ClickBuyDays, ClickAuction))

void MunpaBuffInfoCon::Open() {
    if (Object().ActiveSelf()) return;
    Object().SetActive(true);
    control_Buy->Close();
    UpdateMunpaMoney();
    ClickTab(Everywhere);
    Game().networkMain->BangPaBuff_Info(); // asks how long each buff still lasts
}
void MunpaBuffInfoCon::Close() {
    const MunpaBuffCon& auction = *UICon_Munpa::Window().MunpaBuffCon;
    auction._Control_Auction->Close();
    auction._Control_Buff_Auction->Close();
    Object().SetActive(false);
}

void MunpaBuffInfoCon::UpdateMunpaMoney() {
    _Text_MunpaDia->SetText(Amount(Game().munpa_Dia));
    _Text_MunpaCoin->SetText(Amount(Game().munpa_Coin));
    UICon_Munpa::Window().MunpaBuffCon->_Control_Auction->ShowMoney();
    if (!Object().ActiveSelf()) return;
    ShowTab();
    UpdateCurrentBuffInfo();
}

void MunpaBuffInfoCon::ClickTab(int i32Tab) {
    const int level = UICon_Munpa::Window().MunpaInfoCon->MyMunpaData.lv;
    const bool isOpen = i32Tab == Everywhere || level >= Limits::ClanLevelOfRaidBuffs;
    if (!isOpen) ToastWords("MunpaBuffInfoCon.ClickTab.92.64");
    _i32CurrentTab = isOpen ? i32Tab : Everywhere;
    iSelectedId = 0;
    ShowTab();
}
void MunpaBuffInfoCon::ShowTab() {
    ShowPart(_NomalBuffList, false);
    ShowPart(_RaidBuffList, false);
    UpdateContentsPower();
    ShowDaysLeft();
    ShowPart(Text_StatEffTitle, false);
    ShowPart(Btn_Buy, false);
    Text_StatEfflist->SetText("");
    Text_StatEffValuelist->SetText("");
    _RaidBuffList->Text_RemainTime->SetText("");
    PaintTabs(Text_SubTab, _TabCheckObject, _i32CurrentTab);
    if (_i32CurrentTab == Everywhere) return _NomalBuffList->Show();
    _RaidBuffList->Show();
    _RaidBuffList->SetTab(_i32CurrentTab);
}
void MunpaBuffInfoCon::ShowDaysLeft() {
    const auto buffs = TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo.Keys();
    for (int i = 0; i < Text_DaysLeft.Count() && buffs.Has(i); ++i) {
        const auto held = Game().dic_bangpaBuff.Get(buffs[i]);
        const int64_t left = held ? CountDown::SecondsUntil(held->EndsAt) : 0;
        Text_DaysLeft[i]->SetText(left > 0 ? DurationText(left) : Words("MunpaBuffInfoCon.NotBought"));
        TextColours::SetTextColor(left > 0 ? enum_TextColor::Green : enum_TextColor::Gray, Text_DaysLeft[i]);
    }
}
void MunpaBuffInfoCon::UpdateContentsPower() {
    ShowPart(Text_Power, true);
    ShowContentsPower(Text_Power, PowerOf::Raids);
}

void MunpaBuffInfoCon::Choose(int index) {
    const TextData_MunpaSpecialBuffInfo& buffs = TextDataHolder::GetTextData_MunpaNormalBuffInfo();
    const int level = _RaidBuffList->HeldLevel(index);
    const auto* buff = buffs.Find(index, std::min(level, buffs.MaxLevel));
    const auto [name, unit] = NameAndUnit(buff ? buff->iMunpaBuff_Effect : 0);
    const bool isHeld = level > 0; // only a buff that the clan has can be rented for longer
    Text_StatEfflist->SetText(isHeld ? name : Words("UI.MUNPA_RAID_BUFF.BUY_FIRST"));
    Text_StatEffValuelist->SetText(isHeld && buff ? SignedAmount(buff->iMunpaBuff_Var) + unit : "");
    iSelectedId = index;
    ShowRent(index);
    _RaidBuffList->SetRemainTime(index);
    _RaidBuffList->RentalButtonUpdate(isHeld);
    ShowPart(Btn_Buy, isHeld);
    _RaidBuffList->_InfinitScroll->RefreshListItem(true); // marks the row of the chosen buff
}
void MunpaBuffInfoCon::UpdateCurrentBuffInfo() {
    ShowDaysLeft();
    if (!_RaidBuffList->Object().ActiveInHierarchy()) return;
    _RaidBuffList->SetTab(_i32CurrentTab);
    if (iSelectedId != 0) Choose(iSelectedId);
}
void MunpaBuffInfoCon::Raised(const _TextData_MunpaSpecialBuffInfo& buff) {
    if (buff.iTab == buff.Normal) {
        _NomalBuffList->_i32UpgradeID = buff.iMunpaBuff_Index;
        NormalBuffUpgrade();
    } else if (buff.iTab == buff.OfRaids) {
        _RaidBuffList->_i32UpgradeID = buff.iMunpaBuff_Index;
        RaidBuffUpgrade();
    }
}
void MunpaBuffInfoCon::NormalBuffUpgrade() {
    UpdateMunpaMoney();
    _NomalBuffList->UpgradeResult();
}
void MunpaBuffInfoCon::RaidBuffUpgrade() {
    UpdateMunpaMoney();
    _RaidBuffList->UpgradeResult();
    Choose(_RaidBuffList->_i32UpgradeID);
}

// --- Renting and buying

void MunpaBuffInfoCon::ShowRent(int index) {
    const auto held = Game().dicMunpaBuff.Get(index);
    const auto* buff =
        TextDataHolder::GetTextData_MunpaNormalBuffInfo().Find(index, held ? std::max(held->i32BuffLevel, 1) : 1);
    if (!buff) return;
    ShowPart(Text_StatEffTitle, true);
    ShowPart(Text_Power, false);
    Text_StatEffTitle->SetText(buff->strMunpaBuff_Name);
    Image_Btn_Buy->SetSprite(
        UIManager::instance->GetSprite(fmt::format("Goods_0{}", buff->iRentCostType), AtlasType::BundleIconAtlas));
    const enum_CostType currency = ClanCurrency(buff->iRentCostType);
    PriceLook::ShowPrice(Text_Btn_Buy, buff->iRentCostValue, currency, HeldByClan(currency));
}
void MunpaBuffInfoCon::ClickRentBuff() {
    // A second press would take the treasury's money twice.
    if (Requests::IsAwaited(CP_BANGPA_BUFF::ProtocolId)) return;
    Requests::Ask(*this, [this] { Game().networkMain->MunpaBuffRent(iSelectedId); });
}
void MunpaBuffInfoCon::ClickBuyDays(int index) {
    control_Buy->Open(index);
}
void MunpaBuffInfoCon::ClickAuction() {
    UICon_Munpa::Window().MunpaBuffCon->_Control_Auction->Setting();
}
