/*
 * Fills the cells of a scrolling list with entries that the page above it holds. The list itself
 * is told only their number: for each cell, SetItemData fetches the entry at that place from the
 * page. A press goes the other way, from the cell up to the page. An m_ID of 0 marks an empty
 * cell, and both choosing and marking rely on it.
 */
#include "ui/older/OlderRedrawList.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/older/OlderRedrawPage.h"

COMPONENT(OlderRedrawRow, Component, FIELDS(m_Text_Having, m_Text_RemainTime, m_Image_BotBG, m_Image_Badge),
          ACTIONS(ClickListItem))
COMPONENT(OlderRedrawList, InfiniteScrollBase, FIELDS(), ACTIONS())

// --- A cell

void OlderRedrawRow::ItemInit() {
    m_ID = 0;
    for (const Ref<SceneObject>& part : {m_Image_Badge, m_Image_BotBG}) ShowPart(part, false);
    ShowWithBox(m_Text_Having, false);
    ShowPart(m_Text_RemainTime, false);
    ShowIcon(0);
}
void OlderRedrawRow::ItemSetting(const STRUCT_REDRAWINFO& entry) {
    m_ID = entry.iIndex;
    ShowIcon(entry.iItemIndex);
    ShowPart(m_Image_BotBG, true);
    ShowPart(m_Image_Badge, entry.iNew == 1);
    ShowWithBox(m_Text_Having, IsHeld(entry.iItemIndex));
    ShowPart(m_Text_RemainTime, true);
    m_Text_RemainTime->SetText(OlderRedraws::DaysText(entry));
}
void OlderRedrawRow::ClickListItem() {
    if (const auto page = Object().GetComponentInParent<OlderRedrawPage>()) page->ListRedrawItemClick(*this);
}

// --- The list

OlderRedrawPage& OlderRedrawList::Page() const {
    // The result is dereferenced unchecked, so the list must lie beneath an OlderRedrawPage.
    return *Object().GetComponentInParent<OlderRedrawPage>();
}

void OlderRedrawList::ScrollInit() {
    Init();
    DataUpdate(0);
    SetLine(1);
}
void OlderRedrawList::DataUpdate(int _redrawCount) {
    ElementCount = _redrawCount;
    ComputeDataCount();
    SetData();
}
void OlderRedrawList::ComputeDataCount() {
    // With 4 columns and 5 rows there are at least 20 cells, however few entries have come.
    MinItemCount = ColCount * RowCount(); // empty cells have a frame, too
    InfiniteScrollBase::ComputeDataCount();
}

Ref<OlderRedrawRow> OlderRedrawList::listItems(int _ItemIndex) const {
    return BaseItems[_ItemIndex]->GetComponent<OlderRedrawRow>();
}
void OlderRedrawList::SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) {
    InfiniteScrollBase::SetItemData(_ItemIndex, _ElementIndex, _Active);
    // Places past the known entries give null, so their cells are emptied: with 3 entries, place 3
    // gets ItemInit.
    if (const STRUCT_REDRAWINFO* entry = OlderRedraws::At(Page().m_RedrawIndexInfos, _ElementIndex))
        listItems(_ItemIndex)->ItemSetting(*entry);
    else
        listItems(_ItemIndex)->ItemInit();
}
void OlderRedrawList::CurrentSelectItem(int _ItemIndex, bool _Select) {
    const int entry = listItems(_ItemIndex)->m_ID;
    // Chosen() is 0 while nothing is chosen, and so is the m_ID of an empty cell. Without the
    // first check an empty cell would get the mark.
    if (entry != 0 && entry == Page().Chosen()) Page().Mark(_Select ? &BaseItems[_ItemIndex]->Object() : nullptr);
}

Ref<OlderRedrawRow> OlderRedrawList::GetItem(int entry) const {
    // A matching m_ID isn't enough, since a hidden cell can still carry the number of an entry.
    for (int i = 0; i < BaseItems.Count(); ++i)
        if (const auto row = listItems(i); row->m_ID == entry && IsShown(row)) return row;
    return nullptr;
}
