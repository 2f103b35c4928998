#include "ui/older/guardians/SinSuConfirmation.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemRedraw.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/guardians/SinSuUIContainer.h"

COMPONENT(ListItem_SinSuRedraw, Component,
          FIELDS(m_SinSuIcon, m_Text_Having, m_Text_RemainTime, m_Image_BotBG, m_Image_Badge), ACTIONS(ClickListItem))
COMPONENT(SinsuInfinityScroll, InfiniteScrollBase, FIELDS(), ACTIONS())
COMPONENT(SinSuConfirmation, Component,
          FIELDS(m_SinsuInfinityScroll, m_Text_SinSuName, m_Text_SinSuEffText, m_Text_SinSuChangeCost,
                 m_Text_SinSuRemainTime, m_Text_SinSuRemainCount, m_SinSuIcon, m_Button_Confirm, m_Button_Change,
                 m_ConfirmContainer, m_Text_ConfirmSinSuInfo, m_Text_ConfirmSinSuCost, m_Image_Selected, m_CostCon,
                 m_Text_Choose),
          ACTIONS(ClickConfirm, ClickChange, ClickRedrawConfirmation))

namespace {
constexpr int Kind = ToInt(ConfirmType::Sinsu), Page = 48, MostChanges = Limits::Redraws;
constexpr int Day = 24 * 3600;

int64_t SecondsLeft(const STRUCT_REDRAWINFO& entry) {
    return int64_t{entry.iTimestamp} - Game().GetTImestampNowRealTime();
}
std::string ChangesLeftText(int changes) {
    return ReplaceAll(Words("UI.SINSU.REMAIN_COUNT"), "<COUNT>", ToText(changes));
}
const _TextData_ItemRedraw& CostsOf(const STRUCT_REDRAWINFO& entry) {
    return TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(Kind, entry.iItemIndex);
}
std::string RemainText(const STRUCT_REDRAWINFO& entry) {
    const int64_t left = SecondsLeft(entry);
    if (entry.iDrawCount >= MostChanges) return Words("UI.REDRAW.NOT_CHANGE");
    if (left < 0) return Words("UI.REDRAW_REMAIN_TIME.OVER");
    return ReplaceAll(Words("UI.REDRAW_REMAIN_TIME.DAY"), "<DAY>", ToText(left / Day));
}
// The price of the next change; empty when the guardian can't be changed any more.
std::optional<int> PriceOf(const STRUCT_REDRAWINFO& entry) {
    const _TextData_ItemRedraw& costs = CostsOf(entry);
    // the table gives this name to what can't be changed
    const bool isFixed = costs.strRedraw_Name == Words("SYSTEM.SINSU.CHECK_SINSU_NAME");
    const bool canChange = !isFixed && entry.iDrawCount < MostChanges && costs.iRedraw_ChangeCost.Has(entry.iDrawCount);
    return canChange ? std::optional(costs.iRedraw_ChangeCost[entry.iDrawCount]) : std::nullopt;
}
} // namespace

// --- A row

void ListItem_SinSuRedraw::ItemInit() {
    m_ID = 0;
    for (const Ref<SceneObject>& part : {m_Image_Badge, m_Image_BotBG}) ShowPart(part, false);
    ShowPart(m_Text_Having->Object().Parent(), false);
    ShowPart(m_Text_RemainTime, false);
    ShowPart(m_SinSuIcon, false);
}

void ListItem_SinSuRedraw::ItemSetting(const STRUCT_REDRAWINFO& entry) {
    m_ID = entry.iIndex;
    ShowPart(m_SinSuIcon, true);
    m_SinSuIcon->SetIcon(entry.iItemIndex);
    ShowPart(m_Image_BotBG, true);
    ShowPart(m_Image_Badge, entry.iNew == 1);
    // the whole box around the text
    ShowPart(m_Text_Having->Object().Parent(), Game().dicSinSu_HoldData.Contains(entry.iItemIndex));
    ShowPart(m_Text_RemainTime, true);
    m_Text_RemainTime->SetText(RemainText(entry));
}

void ListItem_SinSuRedraw::ClickListItem() {
    ShowPart(m_Image_Badge, false);
    if (const auto window = Object().GetComponentInParent<SinSuConfirmation>()) window->ListRedrawItemClick(*this);
}

// --- The list

SinSuConfirmation& SinsuInfinityScroll::Owner() const {
    return *Object().GetComponentInParent<SinSuConfirmation>();
}

void SinsuInfinityScroll::ScrollInit() {
    Init();
    m_ViewCount = Page;
    m_RedrawCount = 0;
    m_Init = false;
    for (const Ref<RectTransform>& slot : BaseItems) slot->GetComponent<ListItem_SinSuRedraw>()->ItemInit();
}

void SinsuInfinityScroll::DataUpdate(int _redrawCount) {
    m_RedrawCount = ElementCount = _redrawCount;
    MinItemCount = std::max(_redrawCount, ColCount * RowCount);
    ComputeDataCount();
    const bool hasLines = m_Init;
    m_Init = true;
    if (hasLines)
        SetData();
    else
        SetLine(1);
}

void SinsuInfinityScroll::SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) {
    InfiniteScrollBase::SetItemData(_ItemIndex, _ElementIndex, _Active);
    ListItem_SinSuRedraw& row = *BaseItems[_ItemIndex]->GetComponent<ListItem_SinSuRedraw>();
    if (_ElementIndex < 0 || _ElementIndex >= m_RedrawCount) return row.ItemInit();
    if (const STRUCT_REDRAWINFO* entry = Owner().EntryAt(_ElementIndex)) row.ItemSetting(*entry);
    Owner().ShowMark();
    if (_ElementIndex < m_ViewCount || m_ViewCount >= m_RedrawCount) return;
    Game().networkMain->SendRedrawList(Kind, m_ViewCount);
    m_ViewCount = std::min(m_ViewCount + Page, m_RedrawCount);
}

Ref<ListItem_SinSuRedraw> SinsuInfinityScroll::GetItem(int _iIndex) const {
    for (const Ref<RectTransform>& slot : BaseItems)
        if (const auto row = slot->GetComponent<ListItem_SinSuRedraw>(); row->m_ID == _iIndex && IsShown(row))
            return row;
    return nullptr;
}

// --- The tab

void SinSuConfirmation::Open() {
    Object().SetActive(true);
    Forget();
    m_SelectedSinSuID = 0;
    ShowPart(m_ConfirmContainer, false);
    m_Text_SinSuName->SetText("");
    m_Text_SinSuEffText->SetText("");
    ShowPart(m_SinSuIcon, false);
    m_Text_SinSuRemainCount->SetText("");
    m_Text_SinSuRemainTime->SetText("");
    ShowPart(m_CostCon, false);
    ShowPart(m_Text_Choose, true);
    SetOlderButton(m_Button_Confirm, false);
    SetOlderUnless(m_Button_Change, "UI.SINSU.CHOOSE");
    m_SinsuInfinityScroll->ScrollInit();
    ShowMark();
    Game().networkMain->SendRedrawList(Kind);
}
void SinSuConfirmation::Close() {
    m_SelectedSinSuID = 0;
    Object().SetActive(false);
}

const STRUCT_REDRAWINFO* SinSuConfirmation::EntryAt(int place) const {
    const List<int> entries = m_RedrawIndexInfos.Keys();
    return entries.Has(place) ? m_RedrawIndexInfos.Find(entries[place]) : nullptr;
}

void SinSuConfirmation::RedrawListUpdate(const List<STRUCT_REDRAWINFO>& _reDrawList, int _count) {
    for (const STRUCT_REDRAWINFO& entry : _reDrawList) {
        if (entry.iIndex == 0) continue;
        if (STRUCT_REDRAWINFO* known = m_RedrawIndexInfos.Find(entry.iIndex)) {
            known->iItemIndex = entry.iItemIndex;
            known->iDrawCount = entry.iDrawCount;
        } else {
            m_RedrawIndexInfos.Add(entry.iIndex, entry);
        }
    }
    m_SinsuInfinityScroll->DataUpdate(_count);
}

void SinSuConfirmation::ShowMark() {
    const auto row = m_SelectedSinSuID != 0 ? m_SinsuInfinityScroll->GetItem(m_SelectedSinSuID) : nullptr;
    MoveMark(m_Image_Selected, row ? &row->Object() : nullptr, &Object());
}

void SinSuConfirmation::ListRedrawItemClick(ListItem_SinSuRedraw& row) {
    STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(row.m_ID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    if (!spirit) return;
    m_SelectedSinSuID = row.m_ID;
    entry->iNew = 0;
    m_SinsuInfinityScroll->SetData();
    ShowMark();
    m_Text_SinSuName->SetText(SinSuUIContainer::NameOf(*spirit));
    m_Text_SinSuEffText->SetText(SinSuUIContainer::EffectsOf(*spirit));
    ShowPart(m_SinSuIcon, true);
    m_SinSuIcon->SetIcon(entry->iItemIndex);
    ShowPart(m_CostCon, true);
    ShowPart(m_Text_Choose, false);

    const std::optional<int> price = PriceOf(*entry);
    m_Text_SinSuChangeCost->SetText(price ? PriceLook::SumText(*price) : Words("SYSTEM.IMPOSSIBILITY"));
    const int64_t left = SecondsLeft(*entry);
    m_Text_SinSuRemainTime->SetText(left < 0 ? Words("UI.SINSU.REMAIN_TIME_OVER")
                                             : Words("UI.SINSU.REMAIN_TIME") + DurationText(left));
    m_Text_SinSuRemainCount->SetText(ChangesLeftText(std::max(MostChanges - int{entry->iDrawCount}, 0)));
    SetOlderUnless(m_Button_Change, WhyNoChange(price, left));
    SetOlderButton(m_Button_Confirm, true);
}

void SinSuConfirmation::RedrawItemView(int _iRedrawIndex, int _iItemIndex) {
    STRUCT_REDRAWINFO* changed = m_RedrawIndexInfos.Find(_iRedrawIndex);
    if (!changed) return;
    changed->iItemIndex = _iItemIndex;
    changed->iDrawCount = changed->iDrawCount + 1;
    const int place = m_RedrawIndexInfos.Keys().IndexOf(_iRedrawIndex);
    m_SinsuInfinityScroll->SetLine(place / m_SinsuInfinityScroll->ColCount + 1);
    if (const auto row = m_SinsuInfinityScroll->GetItem(_iRedrawIndex)) ListRedrawItemClick(*row);
}

// --- Keeping or changing a guardian

void SinSuConfirmation::ClickConfirm() {
    const STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(m_SelectedSinSuID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    if (!spirit) return;
    OlderQuestion(SinSuUIContainer::NameOf(*spirit) + Words("UI.Sinsu.Redraw.MSG.1") + "\n\n" +
                      Words("UI.Sinsu.Redraw.MSG.2"),
                  [chosen = m_SelectedSinSuID](bool confirm) {
                      if (confirm) Game().networkMain->SendRedraw(RedrawAnswer::Keep, Kind, chosen);
                  });
}

void SinSuConfirmation::ClickChange() {
    const STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(m_SelectedSinSuID);
    const auto spirit = entry ? Spirits::Guardians().Find(entry->iItemIndex) : std::nullopt;
    const std::optional<int> price = entry ? PriceOf(*entry) : std::nullopt;
    if (!spirit || !price) return;
    ShowPart(m_ConfirmContainer, true);
    m_Text_ConfirmSinSuCost->SetText(PriceLook::SumText(*price));
    m_Text_ConfirmSinSuInfo->SetText(SinSuUIContainer::NameOf(*spirit) + Words("UI.Sinsu.Redraw.MSG.3") + "\n\n" +
                                     spirit->Name + Words("UI.Sinsu.Redraw.MSG.4"));
}
void SinSuConfirmation::ClickRedrawConfirmation(bool select) {
    if (select) Game().networkMain->SendRedraw(RedrawAnswer::Change, Kind, m_SelectedSinSuID);
    ShowPart(m_ConfirmContainer, false);
}
