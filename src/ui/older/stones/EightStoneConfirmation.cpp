#include "ui/older/stones/EightStoneConfirmation.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/stones/EightStoneIcon.h"

COMPONENT(ListItem_ESRedraw, OlderRedrawRow,
          FIELDS(m_EightStoneIcon, m_Text_Having, m_Text_RemainTime, m_Image_BotBG, m_Image_Badge),
          ACTIONS(ClickListItem))
COMPONENT(EightStoneInfinityScroll, OlderRedrawList, FIELDS(), ACTIONS())
COMPONENT(EightStoneConfirmation, Component,
          FIELDS(m_EightStoneInfinityScroll, m_Text_None, m_Choose, m_Chosen, m_Text_Detail_Name, m_Text_Detail_Effect,
                 m_Text_ESChangeCost, m_Text_ESRemainTime, m_Text_ESRemainCount, m_Text_ConfirmESInfo,
                 m_Text_ConfirmESChangeCost, m_Detail_EightStoneIcon, m_Right_EightStoneIcon, m_Button_Confirm,
                 m_Button_Change, m_ConfirmContainer),
          ACTIONS(CloseConfirmInfo, ClickConfirm, ClickChange, ClickRedrawConfirmation))

// Stones still use the number that now belongs to tablets.
static constexpr ConfirmType EightStones = ConfirmType::Mapae;

// --- A stone that can be changed for another

void ListItem_ESRedraw::ClickListItem() {
    Object().GetComponentInParent<EightStoneConfirmation>()->ListRedrawItemClick(*this);
}
void ListItem_ESRedraw::ItemInit() {
    m_ID = 0;
    for (const Ref<SceneObject>& part : {m_Image_Badge, m_Image_BotBG}) ShowPart(part, false);
    ShowPart(m_Text_Having, false);
    ShowPart(m_Text_RemainTime, false);
    m_EightStoneIcon->InitIcon();
    ShowPart(m_EightStoneIcon, false); // so that an empty place shows one frame, not two
}
void ListItem_ESRedraw::ItemSetting(const STRUCT_REDRAWINFO& entry) {
    m_ID = entry.iIndex;
    ShowPart(m_EightStoneIcon, true);
    m_EightStoneIcon->SetRedrawIcon(entry.iItemIndex);
    ShowPart(m_Image_BotBG, true);
    ShowPart(m_Image_Badge, entry.iNew == 1);
    ShowPart(m_Text_Having, Game().dicEightStone_HoldData.Contains(entry.iItemIndex));
    ShowPart(m_Text_RemainTime, true);
    m_Text_RemainTime->SetText(OlderRedraws::DaysText(entry));
}

// --- The list of these stones

EightStoneConfirmation& EightStoneInfinityScroll::Owner() const {
    return *Object().GetComponentInParent<EightStoneConfirmation>();
}
const OlderRedraws::Entries& EightStoneInfinityScroll::Entries() const {
    return Owner().m_RedrawIndexInfos;
}
int EightStoneInfinityScroll::Chosen() const {
    return Owner().m_SelectedESID;
}
void EightStoneInfinityScroll::Mark(const Ref<SceneObject>& cell) {
    Owner().MarkRedraw(cell);
}

// --- The page

EightStoneUIContainer& EightStoneConfirmation::Window() const {
    return *Object().GetComponentInParent<EightStoneUIContainer>();
}
const _TextData_EightStoneInfo* EightStoneConfirmation::ChosenRow() const {
    const STRUCT_REDRAWINFO* chosen = m_RedrawIndexInfos.Find(m_SelectedESID);
    return chosen ? EightStoneRow(chosen->iItemIndex) : nullptr;
}
void EightStoneConfirmation::MarkRedraw(const Ref<SceneObject>& cell) {
    Window().Mark(cell, false);
}

void EightStoneConfirmation::EmptyConfirmInfo() {
    m_SelectedESID = 0;
    ShowPart(m_Chosen, false);
    ShowPart(m_Choose, true);
    m_Text_Detail_Effect->SetText("");
    ShowPart(m_Detail_EightStoneIcon, false);
    ShowPart(m_Right_EightStoneIcon, false);
    m_Text_ESChangeCost->SetText("0");
    m_Text_ESRemainCount->SetText(Words("EightStoneUIContainer.ConfirmationTab.1219.37"));
    m_Text_ESRemainTime->SetText(Words("EightStoneUIContainer.ConfirmationTab.1220.36"));
    m_Button_Confirm->SetInteractable(false);
    m_Button_Change->SetInteractable(false);
}
void EightStoneConfirmation::CloseConfirmInfo() {
    MarkRedraw(nullptr);
    EmptyConfirmInfo();
}
void EightStoneConfirmation::ConfirmationTab() {
    if (const auto badges = OlderBadges()) badges->ChoicesSeen(OlderDot::Stones);
    ShowPart(Window().m_ConfirmBadge, false);
    m_RedrawIndexInfos.Clear();
    m_NotStones.Clear();
    CloseConfirmInfo();
    m_Text_Detail_Name->SetText("");
    ShowPart(m_Text_None, true);
    m_EightStoneInfinityScroll->ScrollInit();
    Game().networkMain->SendRedrawList(ToInt(EightStones));
}

void EightStoneConfirmation::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) {
    const auto countKnown = [this] { return m_RedrawIndexInfos.Count() + m_NotStones.Count(); };
    const int before = countKnown();
    for (const STRUCT_REDRAWINFO& entry : _reDrawList) {
        if (EightStoneRow(entry.iItemIndex))
            OlderRedraws::Take(m_RedrawIndexInfos, entry);
        else if (entry.iIndex != 0 && !m_NotStones.Contains(entry.iIndex))
            m_NotStones.Add(entry.iIndex);
    }
    // The list also contains other things than stones, so their number is known only when all pages have come.
    const int known = countKnown();
    if (known > before && known < _count) Game().networkMain->SendRedrawList(ToInt(EightStones), known);
    ShowPart(m_Text_None, m_RedrawIndexInfos.Empty());
    m_EightStoneInfinityScroll->DataUpdate(m_RedrawIndexInfos.Count());
}

static std::string TimeLeft(int64_t seconds) {
    if (seconds < 0) return Words("EightStoneUIContainer.ListRedrawItemClick.1321.40");
    return Words("EightStoneUIContainer.ListRedrawItemClick.1305.36") + DurationText(seconds);
}

void EightStoneConfirmation::ListRedrawItemClick(const OlderRedrawRow& row) {
    STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(row.m_ID);
    const _TextData_EightStoneInfo* stone = entry ? EightStoneRow(entry->iItemIndex) : nullptr;
    if (!stone) return;
    entry->iNew = 0;
    m_SelectedESID = row.m_ID;
    m_EightStoneInfinityScroll->SetData();
    ShowPart(m_Chosen, true);
    ShowPart(m_Choose, false);
    m_Text_Detail_Name->SetText(stone->strES_Name);
    m_Text_Detail_Name->SetColor(TextData_ItemInfo::GetItemColor(stone->iES_Grade));
    for (const auto& icon : {m_Detail_EightStoneIcon, m_Right_EightStoneIcon}) {
        ShowPart(icon, true);
        icon->SetIcon(stone->iES_Index);
    }
    m_Text_Detail_Effect->SetText(EightStoneUIContainer::StatsOf(*stone));
    m_Button_Confirm->SetInteractable(true);
    ShowChange(*entry);
}
// The price for another stone, and how long it can be had.
void EightStoneConfirmation::ShowChange(const STRUCT_REDRAWINFO& entry) {
    const std::optional<int> price = OlderRedraws::PriceOf(EightStones, entry);
    m_Text_ESChangeCost->SetText(price ? PriceLook::CostText(*price)
                                       : Words("EightStoneUIContainer.ListRedrawItemClick.1298.40"));
    m_Text_ESRemainTime->SetText(TimeLeft(OlderRedraws::SecondsLeft(entry)));
    m_Text_ESRemainCount->SetText(Words("EightStoneUIContainer.ListRedrawItemClick.1324.37") +
                                  TimesLeftText(OlderRedraws::ChangesLeft(entry)) +
                                  Words("EightStoneUIContainer.ListRedrawItemClick.1324.115"));
    const std::string whyNot = OlderRedraws::WhyNoChange(EightStones, entry);
    m_Button_Change->SetInteractable(whyNot.empty());
    if (!whyNot.empty()) m_Button_Change->SetWhyDead(whyNot);
}

static std::string Named(const _TextData_EightStoneInfo& stone) {
    return "<size=34>" + TextData_ItemInfo::GetItemHexColorCodes(stone.iES_Grade) + stone.strES_Name +
           "</color></size>";
}
void EightStoneConfirmation::ClickConfirm() {
    const auto* stone = ChosenRow();
    if (!stone) return;
    OlderQuestion(Named(*stone) + Words("EightStoneUIContainer.ClickConfirm.1350.15") +
                      Words("EightStoneUIContainer.ClickConfirm.1351.20"),
                  {this, &EightStoneConfirmation::ConfirmCheck});
}
void EightStoneConfirmation::ConfirmCheck(bool result) {
    if (result) Game().networkMain->SendRedraw(RedrawAnswer::Keep, ToInt(EightStones), m_SelectedESID);
}

void EightStoneConfirmation::ClickChange() {
    const auto* stone = ChosenRow();
    const std::optional<int> price =
        stone ? OlderRedraws::PriceOf(EightStones, m_RedrawIndexInfos[m_SelectedESID]) : std::nullopt;
    if (!price) return;
    ShowPart(m_ConfirmContainer, true);
    m_Text_ConfirmESChangeCost->SetText(PriceLook::CostText(*price));
    m_Text_ConfirmESInfo->SetText(
        Named(*stone) + "<size=28>  " + Words("EightStoneUIContainer.ClickChange.1377.13") + "</size><size=26>" +
        TextColours::WarningText(Words("EightStoneUIContainer.ClickChange.1380.13")) + "</size>");
}
void EightStoneConfirmation::ClickRedrawConfirmation(bool select) {
    if (select) OlderRedraws::Buy(EightStones, m_RedrawIndexInfos, m_SelectedESID);
    ShowPart(m_ConfirmContainer, false);
}

void EightStoneConfirmation::RedrawItemView(int _iRedrawIndex, int _iItemIndex) {
    const std::optional<int> place = OlderRedraws::Change(m_RedrawIndexInfos, _iRedrawIndex, _iItemIndex);
    if (!place) return;
    EightStoneInfinityScroll& list = *m_EightStoneInfinityScroll;
    list.SetLine(*place / list.ColCount + 1);
    if (const auto row = list.GetItem(_iRedrawIndex)) ListRedrawItemClick(*row);
}
