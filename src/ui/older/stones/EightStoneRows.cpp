#include "ui/older/stones/EightStoneRows.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "ui/older/OlderWindows.h"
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
    BadgeOff();
    StoneWindow().ListRedrawItemClick(this);
}
void ListItem_ESRedraw::ItemInit() {
    m_ID = m_IconID = 0;
    ShowPart(m_Image_Badge, false);
    ShowPart(m_Text_Having, false);
    ShowPart(m_Text_RemainTime, false);
    ShowPart(m_Image_BotBG, false);
    m_EightStoneIcon->InitIcon();
    ShowPart(m_EightStoneIcon, false); // so that an empty place shows one frame, not two
}
void ListItem_ESRedraw::ItemReIcon() {
    if (m_ID != 0 && m_IconID != 0) m_EightStoneIcon->SetReIcon();
}
void ListItem_ESRedraw::BadgeOff() {
    ShowPart(m_Image_Badge, false);
}
void ListItem_ESRedraw::ItemSetting(int _ID, int _IconID, int _iNew) {
    const bool isShown = m_ID == _ID && m_IconID == _IconID;
    m_ID = _ID;
    m_IconID = _IconID;
    ShowPart(m_EightStoneIcon, true);
    m_EightStoneIcon->SetRedrawIcon(_IconID);
    if (isShown) return;
    ShowPart(m_Image_BotBG, true);
    ShowPart(m_Image_Badge, _iNew == 1);
    ShowPart(m_Text_Having, Game().dicEightStone_HoldData.Contains(_IconID));
    ShowPart(m_Text_RemainTime, true);
    if (const STRUCT_REDRAWINFO* record = StoneWindow().m_RedrawIndexInfos.Find(_ID)) ShowTime(*record);
}
void ListItem_ESRedraw::ShowTime(const STRUCT_REDRAWINFO& record) {
    constexpr int64_t Day = 24 * 60 * 60;
    const int64_t left = int64_t{record.iTimestamp} - Game().GetTImestampNowRealTime();
    if (record.iDrawCount == Limits::Redraws)
        m_Text_RemainTime->SetText(GameMain::GetTranslationFile("UI.REDRAW.NOT_CHANGE"));
    else if (left < 0)
        m_Text_RemainTime->SetText(GameMain::GetTranslationFile("UI.REDRAW_REMAIN_TIME.OVER"));
    else
        m_Text_RemainTime->SetText(
            ReplaceAll(GameMain::GetTranslationFile("UI.REDRAW.DAYS_COUNT"), "<COUNT>", std::to_string(left / Day)));
}

// --- The list of these stones

void EightStoneInfinityScroll::ScrollInit(const Ref<EightStoneUIContainer>& owner) {
    if (BaseItems.Empty()) {
        m_EightStoneUI = owner;
        Init();
    } else {
        m_SelectItemUnique = 0;
        MoveMark(m_EightStoneUI->Image_Selected, nullptr, &m_EightStoneUI->Object());
        for (const auto& row : listItems) row->ItemReIcon();
    }
    m_Init = false;
}
void EightStoneInfinityScroll::Init() {
    InfiniteScrollBase::Init();
    listItems.Clear();
    for (const Ref<RectTransform>& item : BaseItems) {
        const auto row = item->GetComponent<ListItem_ESRedraw>();
        row->ItemInit();
        row->Object().SetActive(true);
        listItems.Add(row);
    }
}

void EightStoneInfinityScroll::SetCounts(int count) {
    ElementCount = count;
    MinItemCount = std::max(count, ColCount * RowCount);
}
void EightStoneInfinityScroll::ScrollSetting(int count) {
    SetCounts(count);
    m_SelectItemUnique = 0;
    ComputeDataCount();
    SetLine(1);
    m_Init = true;
}
void EightStoneInfinityScroll::DataUpdate(int count) {
    SetCounts(count);
    ComputeDataCount();
    SetData();
}

void EightStoneInfinityScroll::SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) {
    InfiniteScrollBase::SetItemData(_ItemIndex, _ElementIndex, _Active);
    if (!listItems.Has(_ItemIndex)) return;
    ListItem_ESRedraw& row = *listItems[_ItemIndex];
    if (_ElementIndex == -1 || _ElementIndex >= ItemCount) return row.ItemInit();
    const auto& known = m_EightStoneUI->m_RedrawInfos;
    if (known.Has(_ElementIndex)) {
        const STRUCT_REDRAWINFO& record = known[_ElementIndex];
        row.ItemSetting(record.iIndex, record.iItemIndex, record.iNew);
    }
    if (m_SelectItemUnique != 0) {
        const auto chosen = GetItem(m_SelectItemUnique);
        MoveMark(m_EightStoneUI->Image_Selected, chosen ? &chosen->Object() : nullptr, &m_EightStoneUI->Object());
    }
}

Ref<ListItem_ESRedraw> EightStoneInfinityScroll::GetItem(int unique) const {
    for (const auto& row : listItems)
        if (row->m_ID == unique) return row;
    return nullptr;
}
void EightStoneInfinityScroll::SelectItem(const Ref<ListItem_ESRedraw>& row) {
    m_SelectItemUnique = row->m_ID;
    SetData();
}
