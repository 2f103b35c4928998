/*
 * Runs a window of drawn pieces that the player can keep or exchange, one by one or several at
 * once. RedrawListUpdate takes over the incoming list, and SetList filters it by grade and draws
 * the rows. The selection holds redraw ids, not row numbers, so it survives a new list. A bulk
 * confirmation sends one id at a time, and each successful OnBulkConfirmAck starts the next.
 * Derived classes supply the data and the texts of a piece.
 */
#include "ui/growth/synthesis/RedrawListCon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "net/NetworkMain.h"
#include "net/Requests.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/ListItem_Redraw.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"

COMPONENT(RedrawListCon, Component,
          FIELDS(list_Redraw, Text_SubTab, Img_SubTabSelect, Text_SelectAll, _Obj_NoneList, Img_Block),
          ACTIONS(Open, Close, ClickGradeTab, ClickSelectAll, ClickBulkConfirm))

static constexpr int Keep = 0, Change = 1;

void RedrawListCon::Open() {
    ShowPart(Ref<SceneObject>(&Object()), true);
    ShowPart(Img_Block, false);
    _selectedRedrawIds.clear();
    ClickGradeTab(0);
}
void RedrawListCon::Close() {
    ShowPart(Ref<SceneObject>(&Object()), false);
    _selectedRedrawIds.clear();
    RefreshSelectionUI();
}

// --- The list

void RedrawListCon::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> list, int) {
    m_RedrawInfos.Clear();
    std::set<int> selected;
    for (const STRUCT_REDRAWINFO& info : list) {
        // EndsAtGap decides how an id of 0 is read: as the end of the list, or as a hole to step
        // over.
        if (info.iIndex == 0 && EndsAtGap()) break;
        if (info.iIndex == 0 || PieceOf(info.iItemIndex).Name.empty()) continue; // an older window shows those
        m_RedrawInfos.Add(info);
        // Only ids that are still in the new list stay selected, so an entry that is gone can't be
        // sent by a bulk confirmation.
        if (_selectedRedrawIds.count(info.iIndex)) selected.insert(info.iIndex);
    }
    _selectedRedrawIds = std::move(selected);
    SetList();
    // The badge follows the whole list, not the grade that is being shown.
    ShowBadge(!m_RedrawInfos.Empty());
}
void RedrawListCon::SetList() {
    _List_RedrawData.Clear();
    for (const STRUCT_REDRAWINFO& info : m_RedrawInfos)
        if (_gradeFilter == -1 || info.iGrade == _gradeFilter) _List_RedrawData.Add(info);
    ShowRows(list_Redraw, _List_RedrawData.Count(), [this](int i, ListItem_Redraw& row) {
        row.Show(this, _List_RedrawData[i], _selectedRedrawIds.count(_List_RedrawData[i].iIndex) != 0);
    });
    ShowPart(_Obj_NoneList, _List_RedrawData.Empty());
    RefreshSelectionUI();
}
void RedrawListCon::ClickGradeTab(int tabNum) {
    // Ids hidden by the new filter would otherwise stay selected and be confirmed unseen.
    _selectedRedrawIds.clear();
    PaintTabs(Text_SubTab, Img_SubTabSelect, tabNum);
    // Tabs 1, 2 and 3 stand for grades 6, 5 and 4. Another number gives -1, which SetList takes as
    // no filter.
    _gradeFilter = tabNum >= 1 && tabNum <= 3 ? 7 - tabNum : -1;
    SetList();
}

// --- One by one

void RedrawListCon::Ask(int action, int redraw, int index) {
    const Piece piece = PieceOf(index);
    if (piece.Name.empty()) return;
    // The answer can come after the window is gone, so the callback tests this reference before
    // using it.
    Ref<RedrawListCon> self = this;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        [self, action, redraw](bool confirm, auto&&...) {
            if (confirm && self) Game().networkMain->SendRedraw(action, ToInt(self->Type()), redraw);
        },
        TextData_ItemInfo::GetItemHexColorCodes(piece.Grade) + piece.Name + "</color>" +
            (action == Keep ? ConfirmText() : ChangeText()),
        "", "");
}
void RedrawListCon::ClickConfirm(int SelectIndex, int SelectIconIndex) {
    Ask(Keep, SelectIndex, SelectIconIndex);
}
void RedrawListCon::ClickChange(int SelectIndex, int SelectIconIndex) {
    Ask(Change, SelectIndex, SelectIconIndex);
}
void RedrawListCon::RedrawItemView(int redrawIndex, int itemIndex, int value) {
    if (auto* info = m_RedrawInfos.Find([&](const STRUCT_REDRAWINFO& one) { return one.iIndex == redrawIndex; })) {
        info->iItemIndex = itemIndex;
        info->iDrawCount = info->iDrawCount + 1;
    }
    // The rows show copies made by SetList, so the entry changed above isn't visible until the
    // list is built again.
    if (Game().IsWorldServer()) SetList(); // elsewhere it comes anew once the draw was seen
    UIManager::instance->Confirm_Gacha(nullptr, Draw(), SummonType::Redraw, FakeType::No, GoodsType_Shop::None,
                                       {itemIndex}, 0, 0, value, 1, 1);
}

int RedrawListCon::PieceIndexOf(int redrawIndex) const {
    for (const STRUCT_REDRAWINFO& info : m_RedrawInfos)
        if (info.iIndex == redrawIndex) return info.iItemIndex;
    return 0;
}

// --- Several at once

bool RedrawListCon::IsAllSelected() const {
    // all_of is true for an empty range, so an empty list is ruled out first; the button would
    // offer to cancel a selection that doesn't exist.
    return !_List_RedrawData.Empty() &&
           std::all_of(_List_RedrawData.begin(), _List_RedrawData.end(),
                       [this](const STRUCT_REDRAWINFO& info) { return _selectedRedrawIds.count(info.iIndex) != 0; });
}
void RedrawListCon::RefreshSelectionUI() {
    WriteText(Text_SelectAll, GameMain::GetTranslationFile(IsAllSelected() ? "UI.Redraw.EntireSelect.Cancle"
                                                                           : "UI.Redraw.EntireSelect"));
}
void RedrawListCon::OnItemSelectionChanged(int redrawIndex, bool isSelected) {
    if (isSelected)
        _selectedRedrawIds.insert(redrawIndex);
    else
        _selectedRedrawIds.erase(redrawIndex);
    RefreshSelectionUI();
}
void RedrawListCon::ClickSelectAll() {
    // Decided once before the loop, because each change alters the answer. With 2 of 5 selected, a
    // press selects all five, and the next one clears them.
    const bool select = !IsAllSelected();
    for (const STRUCT_REDRAWINFO& info : _List_RedrawData) OnItemSelectionChanged(info.iIndex, select);
    SetList();
}
void RedrawListCon::ClickBulkConfirm() {
    if (_selectedRedrawIds.empty()) return;
    // The ids are copied now, so the question and the sending cover the same entries even if the
    // selection changes meanwhile.
    const List<int> ids(_selectedRedrawIds.begin(), _selectedRedrawIds.end());
    Ref<RedrawListCon> self = this;
    UIManager::instance->ConfirmWin_EntireRegist(
        enum_BtnType::TwoBtn,
        [self, ids](bool confirm, auto&&...) {
            if (confirm && self) self->StartBulkConfirmSend(ids);
        },
        ids, Type(), GameMain::GetTranslationFile("UI.REDRAW.WARNING.1", "<REDRAW_NAME>", BulkName()), "", "");
}
void RedrawListCon::StartBulkConfirmSend(const List<int>& ids) {
    _bulkConfirmQueue.assign(ids.begin(), ids.end());
    // Must be set before the first request, because OnBulkConfirmAck ignores every result while
    // this is false, a failure included.
    _isBulkConfirmSending = true;
    ShowPart(Img_Block, true);
    SendNextBulkConfirm();
    _selectedRedrawIds.clear();
    SetList();
}
void RedrawListCon::SendNextBulkConfirm() {
    // The id stays at the front while its request is out; only a successful answer removes it.
    if (!_bulkConfirmQueue.empty())
        return Requests::Ask(
            *this, [this] { Game().networkMain->SendRedraw(Keep, ToInt(Type()), _bulkConfirmQueue.front()); },
            [this](RequestEnd how) {
                // A request without an answer counts as a refusal: the queue is emptied, which
                // also lifts the block.
                if (how != RequestEnd::Answered) OnBulkConfirmAck(0, false);
            });
    ShowPart(Img_Block, false);
    _isBulkConfirmSending = false;
}
void RedrawListCon::OnBulkConfirmAck(int, bool success) {
    // Outside a bulk run the queue is empty, and pop_front must not be called on it.
    if (!_isBulkConfirmSending) return;
    // The rest stays as it is after a refusal; the player can go on at once.
    if (success)
        _bulkConfirmQueue.pop_front();
    else
        _bulkConfirmQueue.clear();
    // Three ids take three requests; the fourth call finds the queue empty and ends the run.
    SendNextBulkConfirm();
}
