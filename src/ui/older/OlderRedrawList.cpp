#include "ui/older/OlderRedrawList.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"

COMPONENT(OlderRedrawRow, Component, FIELDS(), ACTIONS())
COMPONENT(OlderRedrawList, InfiniteScrollBase, FIELDS(), ACTIONS())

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
    MinItemCount = ColCount * RowCount(); // empty cells have a frame, too
    InfiniteScrollBase::ComputeDataCount();
}

Ref<OlderRedrawRow> OlderRedrawList::listItems(int _ItemIndex) const {
    return BaseItems[_ItemIndex]->GetComponent<OlderRedrawRow>();
}
void OlderRedrawList::SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) {
    InfiniteScrollBase::SetItemData(_ItemIndex, _ElementIndex, _Active);
    if (const STRUCT_REDRAWINFO* entry = OlderRedraws::At(Entries(), _ElementIndex))
        listItems(_ItemIndex)->ItemSetting(*entry);
    else
        listItems(_ItemIndex)->ItemInit();
}
void OlderRedrawList::CurrentSelectItem(int _ItemIndex, bool _Select) {
    const int entry = listItems(_ItemIndex)->m_ID;
    if (entry != 0 && entry == Chosen()) Mark(_Select ? &BaseItems[_ItemIndex]->Object() : nullptr);
}

Ref<OlderRedrawRow> OlderRedrawList::GetItem(int entry) const {
    for (int i = 0; i < BaseItems.Count(); ++i)
        if (const auto row = listItems(i); row->m_ID == entry && IsShown(row)) return row;
    return nullptr;
}
