// Good new stones wait here until the player keeps them. Before that he can change each of them a few times.
#include "ui/older/stones/EightStoneUIContainer.h"

#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemRedraw.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/stones/EightStoneRows.h"
#include "ui/stones/EightStoneIcon.h"

namespace {
constexpr int EightStones = ToInt(ConfirmType::Mapae); // stones still use the number that now belongs to tablets
constexpr int MostChanges = Limits::Redraws;
} // namespace

std::optional<int> EightStoneUIContainer::ChangeCost(const STRUCT_REDRAWINFO& record) {
    const int changes = record.iDrawCount;
    const auto& costs = TextDataHolder::GetTextData_ItemRedraw()
                            .GetTextDataItemRedraw(EightStones, record.iItemIndex)
                            .iRedraw_ChangeCost;
    if (changes == MostChanges || !costs.Has(changes) || costs[changes] < 0) return std::nullopt;
    return costs[changes];
}

void EightStoneUIContainer::EmptyConfirmInfo() {
    m_SelectedESID = m_SelectedESIconID = 0;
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
void EightStoneUIContainer::ConfirmationTab() {
    const Ref<BadgeManager>& badges = Game().PlayUIManager_->BadgeManager_;
    if (badges) badges->list_Badge_EightStoneRedrawID.Clear();
    ShowPart(m_ConfirmBadge, false);
    m_RedrawIndexInfos.Clear();
    m_RedrawInfos.Clear();
    m_NotStones.Clear();
    EmptyConfirmInfo();
    m_Text_Detail_Name->SetText("");
    ShowPart(m_Text_None, true);
    m_EightStoneInfinityScroll->ScrollInit(this);
    Mark(nullptr);
    MarkPlace(nullptr);
    Game().networkMain->SendRedrawList(EightStones);
}

void EightStoneUIContainer::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) {
    const int before = m_RedrawIndexInfos.Count() + m_NotStones.Count();
    for (const STRUCT_REDRAWINFO& record : _reDrawList) {
        if (record.iIndex == 0) continue;
        if (!RowOf(record.iItemIndex)) {
            if (!m_NotStones.Contains(record.iIndex)) m_NotStones.Add(record.iIndex);
            continue;
        }
        if (STRUCT_REDRAWINFO* known = m_RedrawIndexInfos.Find(record.iIndex)) {
            known->iItemIndex = record.iItemIndex;
            known->iDrawCount = record.iDrawCount;
        } else
            m_RedrawIndexInfos.Add(record.iIndex, record);
    }
    // The list also contains other things than stones, so their number is known only when all pages have come.
    const int known = m_RedrawIndexInfos.Count() + m_NotStones.Count();
    if (known > before && known < _count) Game().networkMain->SendRedrawList(EightStones, known);
    m_RedrawInfos = m_RedrawIndexInfos.Values();
    const int stones = m_RedrawInfos.Count();
    ShowPart(m_Text_None, stones == 0);
    if (m_EightStoneInfinityScroll->m_Init)
        m_EightStoneInfinityScroll->DataUpdate(stones);
    else
        m_EightStoneInfinityScroll->ScrollSetting(stones);
}

static std::string TimeLeft(const TimeSpan& span) {
    if (span.Ticks() < 0) return Words("EightStoneUIContainer.ListRedrawItemClick.1321.40");
    return Words("EightStoneUIContainer.ListRedrawItemClick.1305.36") + DurationText(span.TotalSeconds());
}

void EightStoneUIContainer::ListRedrawItemClick(const Ref<ListItem_ESRedraw>& row) {
    STRUCT_REDRAWINFO* record = row->m_IconID != 0 ? m_RedrawIndexInfos.Find(row->m_ID) : nullptr;
    const auto* stone = record ? RowOf(row->m_IconID) : nullptr;
    if (!stone) return;
    ShowPart(m_Chosen, true);
    ShowPart(m_Choose, false);
    m_SelectedESIconID = row->m_IconID;
    m_SelectedESID = row->m_ID;
    record->iNew = 0;
    row->BadgeOff();
    row->ShowTime(*record); // the list may show an older state than the details
    m_EightStoneInfinityScroll->SelectItem(row);
    Mark(&row->Object(), false);
    m_Text_Detail_Name->SetText(stone->strES_Name);
    m_Text_Detail_Name->SetColor(TextData_ItemInfo::GetItemColor(stone->iES_Grade));
    for (const auto& icon : {m_Detail_EightStoneIcon, m_Right_EightStoneIcon}) {
        ShowPart(icon, true);
        icon->SetIcon(stone->iES_Index);
    }
    m_Text_Detail_Effect->SetText(StatsOf(*stone));
    m_Button_Confirm->SetInteractable(true);
    ShowChange(*record);
}
// The price for another stone, and how long it can be had.
void EightStoneUIContainer::ShowChange(const STRUCT_REDRAWINFO& record) {
    const std::optional<int> cost = ChangeCost(record);
    m_Text_ESChangeCost->SetText(cost ? PriceLook::SumText(*cost)
                                      : Words("EightStoneUIContainer.ListRedrawItemClick.1298.40"));
    const int64_t left = int64_t{record.iTimestamp} - Game().GetTImestampNowRealTime();
    m_Text_ESRemainTime->SetText(TimeLeft(TimeSpan::FromSeconds(static_cast<double>(left))));
    m_Text_ESRemainCount->SetText(Words("EightStoneUIContainer.ListRedrawItemClick.1324.37") +
                                  std::to_string(MostChanges - record.iDrawCount) +
                                  Words("EightStoneUIContainer.ListRedrawItemClick.1324.115"));
    const char* whyNot = WhyNoChange(cost, left);
    m_Button_Change->SetInteractable(!whyNot);
    if (whyNot) m_Button_Change->SetWhyDead(Words(whyNot));
}

static std::string Named(const _TextData_EightStoneInfo& stone) {
    return "<size=34>" + TextData_ItemInfo::GetItemHexColorCodes(stone.iES_Grade) + stone.strES_Name +
           "</color></size>";
}
void EightStoneUIContainer::ClickConfirm() {
    const auto* stone = RowOf(m_SelectedESIconID);
    if (!stone) return;
    OlderQuestion(Named(*stone) + Words("EightStoneUIContainer.ClickConfirm.1350.15") +
                      Words("EightStoneUIContainer.ClickConfirm.1351.20"),
                  {this, &EightStoneUIContainer::ConfirmCheck});
}
void EightStoneUIContainer::ConfirmCheck(bool result) {
    if (result) Game().networkMain->SendRedraw(RedrawAnswer::Keep, EightStones, m_SelectedESID);
}

void EightStoneUIContainer::ClickChange() {
    const auto* stone = RowOf(m_SelectedESIconID);
    const STRUCT_REDRAWINFO* record = m_RedrawIndexInfos.Find(m_SelectedESID);
    const std::optional<int> cost = record ? ChangeCost(*record) : std::nullopt;
    if (!stone || !cost) return;
    ShowPart(m_ConfirmContainer, true);
    m_Text_ConfirmESChangeCost->SetText(PriceLook::SumText(*cost));
    m_Text_ConfirmESInfo->SetText(Named(*stone) + "<size=28>  " + Words("EightStoneUIContainer.ClickChange.1377.13") +
                                  "</size><size=26><color=#ff0000>" +
                                  Words("EightStoneUIContainer.ClickChange.1380.13") + "</color></size>");
}
void EightStoneUIContainer::ClickRedrawConfirmation(bool select) {
    if (select) Game().networkMain->SendRedraw(RedrawAnswer::Change, EightStones, m_SelectedESID);
    ShowPart(m_ConfirmContainer, false);
}

void EightStoneUIContainer::RedrawItemView(int _iRedrawIndex, int _iItemIndex) {
    STRUCT_REDRAWINFO* record = m_RedrawIndexInfos.Find(_iRedrawIndex);
    if (!record) return;
    record->iItemIndex = _iItemIndex;
    ++record->iDrawCount;
    m_RedrawInfos = m_RedrawIndexInfos.Values();
    const int place = m_RedrawIndexInfos.Keys().IndexOf(_iRedrawIndex);
    EightStoneInfinityScroll& list = *m_EightStoneInfinityScroll;
    list.SetLine(place / list.ColCount);
    if (const auto row = list.GetItem(_iRedrawIndex)) ListRedrawItemClick(row);
}
