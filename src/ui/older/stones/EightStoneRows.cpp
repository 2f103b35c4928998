#include "ui/older/stones/EightStoneRows.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/older/OlderRedraws.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/stones/EightStoneIcon.h"

COMPONENT(ListItem_ESHold, Component, FIELDS(EightStoneIcon, Text_Cnt, Image_Badge), ACTIONS(ClickListItem))
COMPONENT(ListItem_ESRegist, Component, FIELDS(Image_Loc, EightStoneIcon, ItemCover), ACTIONS(ClickListItem))
COMPONENT(ListItem_ESCombine, Component, FIELDS(Button_ES, EightStoneIcon, Text_Cnt), ACTIONS(ClickListItem))
COMPONENT(ListItem_ESRedraw, Component,
          FIELDS(m_EightStoneIcon, m_Text_Having, m_Text_RemainTime, m_Image_BotBG, m_Image_Badge),
          ACTIONS(ClickListItem))
COMPONENT(EightStoneInfinityScroll, InfiniteScrollBase, FIELDS(), ACTIONS())

static EightStoneUIContainer& StoneWindow() {
    return *Game().PlayUIManager_->EightStoneUIContainer_;
}

void ListItem_ESHold::ClickListItem() {
    StoneWindow().HoldListItemClick(this);
}
void ListItem_ESRegist::ClickListItem() {
    StoneWindow().RegistListItemClick(this);
}
void ListItem_ESCombine::ClickListItem() {
    if (ID != 0 && Game().dicEightStone_HoldData.Contains(ID) && IsShown(Button_ES) && CombineCnt > 0)
        StoneWindow().CombineListItemClick(this);
}

// --- A stone that can be changed for another

void ListItem_ESRedraw::ClickListItem() {
    StoneWindow().ListRedrawItemClick(*this);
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

void EightStoneInfinityScroll::ScrollInit() {
    Init();
    DataUpdate(0);
    SetLine(1);
}
void EightStoneInfinityScroll::DataUpdate(int count) {
    ElementCount = count;
    ComputeDataCount();
    SetData();
}
void EightStoneInfinityScroll::ComputeDataCount() {
    MinItemCount = ColCount * RowCount(); // empty cells have a frame, too
    InfiniteScrollBase::ComputeDataCount();
}

Ref<ListItem_ESRedraw> EightStoneInfinityScroll::listItems(int _ItemIndex) const {
    return BaseItems[_ItemIndex]->GetComponent<ListItem_ESRedraw>();
}
void EightStoneInfinityScroll::SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) {
    InfiniteScrollBase::SetItemData(_ItemIndex, _ElementIndex, _Active);
    ListItem_ESRedraw& row = *listItems(_ItemIndex);
    if (const STRUCT_REDRAWINFO* entry = OlderRedraws::At(StoneWindow().m_RedrawIndexInfos, _ElementIndex))
        row.ItemSetting(*entry);
    else
        row.ItemInit();
}
void EightStoneInfinityScroll::CurrentSelectItem(int _ItemIndex, bool _Select) {
    const int entry = listItems(_ItemIndex)->m_ID;
    if (entry != 0 && entry == StoneWindow().m_SelectedESID)
        StoneWindow().MarkRedraw(_Select ? &BaseItems[_ItemIndex]->Object() : nullptr);
}

Ref<ListItem_ESRedraw> EightStoneInfinityScroll::GetItem(int entry) const {
    for (int i = 0; i < BaseItems.Count(); ++i)
        if (const auto row = listItems(i); row->m_ID == entry) return row;
    return nullptr;
}
