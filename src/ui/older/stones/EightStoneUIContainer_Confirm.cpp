// Good new stones wait here until the player keeps them. Before that he can change each of them a few times.
#include "ui/older/stones/EightStoneUIContainer.h"

#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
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
#include "ui/older/stones/EightStoneRows.h"
#include "ui/stones/EightStoneIcon.h"

// Stones still use the number that now belongs to tablets.
static constexpr ConfirmType EightStones = ConfirmType::Mapae;

// m_SelectedESID is the number of an entry in the list, not of a stone; the entry's iItemIndex
// leads to the stone's row. Null if nothing is chosen or the entry is gone.
const _TextData_EightStoneInfo* EightStoneUIContainer::ChosenRow() const {
    const STRUCT_REDRAWINFO* chosen = m_RedrawIndexInfos.Find(m_SelectedESID);
    return chosen ? RowOf(chosen->iItemIndex) : nullptr;
}
void EightStoneUIContainer::MarkRedraw(const Ref<SceneObject>& cell) {
    Mark(cell, false);
}

// Also the state while the list is on its way: without a chosen entry both buttons have to be
// dead.
void EightStoneUIContainer::EmptyConfirmInfo() {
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
void EightStoneUIContainer::ConfirmationTab() {
    const Ref<BadgeManager>& badges = Game().PlayUIManager_->BadgeManager_;
    if (badges) badges->list_Badge_EightStoneRedrawID.Clear();
    ShowPart(m_ConfirmBadge, false);
    // Both collections must be empty before the list is asked for, because RedrawListUpdate() adds
    // to them and asks for the next page by their joint count.
    m_RedrawIndexInfos.Clear();
    m_NotStones.Clear();
    EmptyConfirmInfo();
    m_Text_Detail_Name->SetText("");
    ShowPart(m_Text_None, true);
    Mark(nullptr);
    MarkPlace(nullptr);
    m_EightStoneInfinityScroll->ScrollInit();
    Game().networkMain->SendRedrawList(ToInt(EightStones));
}

void EightStoneUIContainer::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count) {
    // Entries that aren't stones count too. If _count is 50 and the first page brings 15 stones
    // and 5 others, the next request starts at 20.
    const auto countKnown = [this] { return m_RedrawIndexInfos.Count() + m_NotStones.Count(); };
    const int before = countKnown();
    // An index of 0 is passed over for things that aren't stones. The others are remembered by
    // their index, so that one that comes twice is counted once.
    for (const STRUCT_REDRAWINFO& entry : _reDrawList) {
        if (RowOf(entry.iItemIndex))
            OlderRedraws::Take(m_RedrawIndexInfos, entry);
        else if (entry.iIndex != 0 && !m_NotStones.Contains(entry.iIndex))
            m_NotStones.Add(entry.iIndex);
    }
    // The list also contains other things than stones, so their number is known only when all pages have come.
    const int known = countKnown();
    // A page that brings nothing new ends the asking, even if fewer than _count are known;
    // otherwise the same request could go out again and again.
    if (known > before && known < _count) Game().networkMain->SendRedrawList(ToInt(EightStones), known);
    ShowPart(m_Text_None, m_RedrawIndexInfos.Empty());
    m_EightStoneInfinityScroll->DataUpdate(m_RedrawIndexInfos.Count());
}

static std::string TimeLeft(int64_t seconds) {
    // Zero still shows a duration; below zero there is none to show.
    if (seconds < 0) return Words("EightStoneUIContainer.ListRedrawItemClick.1321.40");
    return Words("EightStoneUIContainer.ListRedrawItemClick.1305.36") + DurationText(seconds);
}

void EightStoneUIContainer::ListRedrawItemClick(const ListItem_ESRedraw& row) {
    STRUCT_REDRAWINFO* entry = m_RedrawIndexInfos.Find(row.m_ID);
    const _TextData_EightStoneInfo* stone = entry ? RowOf(entry->iItemIndex) : nullptr;
    if (!stone) return;
    entry->iNew = 0;
    m_SelectedESID = row.m_ID;
    // The choice and the cleared mark of a new entry are set before this, so that the rows are
    // filled with the new state.
    m_EightStoneInfinityScroll->SetData();
    ShowPart(m_Chosen, true);
    ShowPart(m_Choose, false);
    m_Text_Detail_Name->SetText(stone->strES_Name);
    m_Text_Detail_Name->SetColor(TextData_ItemInfo::GetItemColor(stone->iES_Grade));
    for (const auto& icon : {m_Detail_EightStoneIcon, m_Right_EightStoneIcon}) {
        ShowPart(icon, true);
        icon->SetIcon(stone->iES_Index);
    }
    m_Text_Detail_Effect->SetText(StatsOf(*stone));
    m_Button_Confirm->SetInteractable(true);
    ShowChange(*entry);
}
// The price for another stone, and how long it can be had.
void EightStoneUIContainer::ShowChange(const STRUCT_REDRAWINFO& entry) {
    // Without a price, words take its place instead of a 0.
    const std::optional<int> price = OlderRedraws::PriceOf(EightStones, entry);
    m_Text_ESChangeCost->SetText(price ? PriceLook::SumText(*price)
                                       : Words("EightStoneUIContainer.ListRedrawItemClick.1298.40"));
    m_Text_ESRemainTime->SetText(TimeLeft(OlderRedraws::SecondsLeft(entry)));
    m_Text_ESRemainCount->SetText(Words("EightStoneUIContainer.ListRedrawItemClick.1324.37") +
                                  std::to_string(OlderRedraws::ChangesLeft(entry)) +
                                  Words("EightStoneUIContainer.ListRedrawItemClick.1324.115"));
    // Null means that a change is possible; otherwise it is the key of the words that give the
    // reason.
    const char* whyNot = OlderRedraws::WhyNoChange(EightStones, entry);
    m_Button_Change->SetInteractable(!whyNot);
    if (whyNot) m_Button_Change->SetWhyDead(Words(whyNot));
}

static std::string Named(const _TextData_EightStoneInfo& stone) {
    // The tags close in reverse order. GetItemHexColorCodes() has to supply the opening colour
    // tag, since only its end is added here.
    return "<size=34>" + TextData_ItemInfo::GetItemHexColorCodes(stone.iES_Grade) + stone.strES_Name +
           "</color></size>";
}
void EightStoneUIContainer::ClickConfirm() {
    const auto* stone = ChosenRow();
    if (!stone) return;
    // Nothing is sent yet; the answer goes to ConfirmCheck().
    OlderQuestion(Named(*stone) + Words("EightStoneUIContainer.ClickConfirm.1350.15") +
                      Words("EightStoneUIContainer.ClickConfirm.1351.20"),
                  {this, &EightStoneUIContainer::ConfirmCheck});
}
void EightStoneUIContainer::ConfirmCheck(bool result) {
    // Reads the choice when the answer comes, not when the question was asked.
    if (result) Game().networkMain->SendRedraw(RedrawAnswer::Keep, ToInt(EightStones), m_SelectedESID);
}

void EightStoneUIContainer::ClickChange() {
    const auto* stone = ChosenRow();
    // The entry is read with [] only after ChosenRow() has found it. A price also proves that
    // there is a stone, so the one test below covers both.
    const std::optional<int> price =
        stone ? OlderRedraws::PriceOf(EightStones, m_RedrawIndexInfos[m_SelectedESID]) : std::nullopt;
    if (!price) return;
    ShowPart(m_ConfirmContainer, true);
    m_Text_ConfirmESChangeCost->SetText(PriceLook::SumText(*price));
    m_Text_ConfirmESInfo->SetText(Named(*stone) + "<size=28>  " + Words("EightStoneUIContainer.ClickChange.1377.13") +
                                  "</size><size=26><color=#ff0000>" +
                                  Words("EightStoneUIContainer.ClickChange.1380.13") + "</color></size>");
}
// Closes the panel for both answers. The entry itself is changed in RedrawItemView(), not here.
void EightStoneUIContainer::ClickRedrawConfirmation(bool select) {
    if (select) Game().networkMain->SendRedraw(RedrawAnswer::Change, ToInt(EightStones), m_SelectedESID);
    ShowPart(m_ConfirmContainer, false);
}

void EightStoneUIContainer::RedrawItemView(int _iRedrawIndex, int _iItemIndex) {
    const std::optional<int> place = OlderRedraws::Change(m_RedrawIndexInfos, _iRedrawIndex, _iItemIndex);
    if (!place) return;
    EightStoneInfinityScroll& list = *m_EightStoneInfinityScroll;
    list.SetLine(*place / list.ColCount + 1);
    // Treated like a click, so the details show the new stone with its price and the changes left.
    if (const auto row = list.GetItem(_iRedrawIndex)) ListRedrawItemClick(*row);
}
