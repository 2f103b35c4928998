/*
 * Holds the server's list of undecided pieces, shows the rows of one grade and turns clicks into
 * requests. RedrawListUpdate fills m_RedrawInfos, and SetList copies the entries of the chosen
 * grade into _List_RedrawData, on which the rows and the select-all label work. A decision on a
 * single piece goes through Ask to a question and then a request. A bulk keep works through
 * _bulkConfirmQueue instead, where each further request waits for OnBulkConfirmAck.
 */
#include "ui/draws/RedrawPanel.h"

#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/Waiting.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemRedraw.h"
#include "ui/draws/ListItem_Redraw.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/draws/RedrawWindows.h"
#include "ui/draws/ShownDraw.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(RedrawPanel, Component,
          FIELDS(list_Redraw, Text_SubTab, Img_SubTabSelect, Text_SelectAll, Button_KeepChosen, _Obj_NoneList,
                 Img_Block, Text_Nothing, Text_WhatComes),
          ACTIONS(Open, Close, ClickGradeTab, ClickSelectAll, ClickBulkConfirm))

void RedrawPanel::Open() {
    ShowPart(Ref<SceneObject>(&Object()), true);
    ShowPart(Img_Block, false);
    Text_Nothing->SetText(GameMain::GetTranslationFile("UI.Redraw.Nothing", "<REDRAW_NAME>", kind.Name()));
    Text_WhatComes->SetText(GameMain::GetTranslationFile("UI.Redraw.WhatComes", "<REDRAW_NAME>", kind.Name()));
    _selectedRedrawIds.clear();
    // Resets the filter and builds the rows from the entries already in m_RedrawInfos; no new list
    // is asked for here.
    ClickGradeTab(0);
}
void RedrawPanel::Close() {
    ShowPart(Ref<SceneObject>(&Object()), false);
    _selectedRedrawIds.clear();
    RefreshSelectionUI();
}

// --- The list

void RedrawPanel::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> list) {
    // The selection is rebuilt from the new list, so entries that are gone drop out of it: with 3,
    // 5 and 8 selected and a list that has only 3 and 8, {3, 8} remains. A running
    // _bulkConfirmQueue isn't touched.
    m_RedrawInfos.Clear();
    std::set<int> selected;
    for (const STRUCT_REDRAWINFO& info : list) {
        // Pieces that only an older window knows are left out.
        if (info.iIndex == 0 || !RedrawPiece::Of(Type(), info.iItemIndex)) continue;
        m_RedrawInfos.Add(info);
        if (_selectedRedrawIds.count(info.iIndex)) selected.insert(info.iIndex);
    }
    _selectedRedrawIds = std::move(selected);
    SetList();
    // Judged by all pieces and not by the chosen grade, so an empty tab doesn't clear the mark.
    Waiting::Set(kind.Pieces.Window, !m_RedrawInfos.Empty());
}
void RedrawPanel::SetList() {
    // These are copies, so a change to m_RedrawInfos reaches the rows only when this runs again.
    // RefreshSelectionUI comes last because it compares the selection with the new rows.
    _List_RedrawData.Clear();
    for (const STRUCT_REDRAWINFO& info : m_RedrawInfos)
        if (_gradeFilter == AllGrades || info.iGrade == _gradeFilter) _List_RedrawData.Add(info);
    ShowRows(list_Redraw, _List_RedrawData.Count(), [&](int i, ListItem_Redraw& row) {
        row.Show(this, _List_RedrawData[i], _selectedRedrawIds.count(_List_RedrawData[i].iIndex) != 0);
    });
    ShowPart(_Obj_NoneList, _List_RedrawData.Empty());
    RefreshSelectionUI();
}
void RedrawPanel::ClickGradeTab(int tabNum) {
    // Dropped with the tab, so that a bulk keep doesn't take in pieces chosen under another tab
    // and no longer shown.
    _selectedRedrawIds.clear();
    PaintTabs(Text_SubTab, Img_SubTabSelect, tabNum);
    // Tab 1 gives bestRank, tab 2 gives bestRank - 1, and so on down; tab 0 gives AllGrades, which
    // SetList takes as no filter.
    _gradeFilter = tabNum > 0 ? bestRank + 1 - tabNum : AllGrades;
    SetList();
}

// --- Keeping or redrawing a single piece

int RedrawPanel::PriceOf(int redrawIndex, int piece) {
    // The kind and the piece choose the prices, and the entry's number of draws chooses one of
    // them. A missing entry gives 0.
    const STRUCT_REDRAWINFO* entry = EntryOf(redrawIndex);
    const auto& prices = TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(ToInt(Type()), piece);
    return entry ? prices.PriceAfter(entry->iDrawCount) : 0;
}
// The price, and how much the player has.
static std::string PriceNote(int price) {
    return GameMain::GetTranslationFile(
        "UI.Redraw.Price", {"<COST>", "<HELD>"},
        {PriceLook::PriceText(price, enum_CostType::Gold), PriceLook::HeldText(Game().rubies, enum_CostType::Gold)});
}
// An unknown piece gets no question. After a yes both actions go through Dialogs::Pay, keeping
// with a price of 0, and then to the request. The piece serves only the question and the price;
// the request names the entry by redrawIndex alone.
void RedrawPanel::Ask(int action, int redrawIndex, int piece) {
    const auto drawn = RedrawPiece::Of(Type(), piece);
    if (!drawn) return;
    const int price = action == RedrawAnswer::Keep ? 0 : PriceOf(redrawIndex, piece);
    const auto send = [this, action, redrawIndex] {
        Game().networkMain->SendRedraw(action, ToInt(Type()), redrawIndex);
    };
    const auto answer = [this, price, send] { Dialogs::Pay(price, enum_CostType::Gold, {this, send}); };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(answer)},
                                          {.Content = InGradeColor(drawn->Grade, drawn->Name) +
                                                      (action == RedrawAnswer::Keep ? kind.Confirm() : kind.Change()),
                                           .Notes = action == RedrawAnswer::Keep ? "" : PriceNote(price)});
}
void RedrawPanel::ClickConfirm(int redrawIndex, int piece) {
    Ask(RedrawAnswer::Keep, redrawIndex, piece);
}
void RedrawPanel::ClickChange(int redrawIndex, int piece) {
    Ask(RedrawAnswer::Change, redrawIndex, piece);
}
void RedrawPanel::RedrawItemView(int redrawIndex, int itemIndex) {
    // The entry keeps its number but gets the new piece and one more draw: a count of 2 becomes 3,
    // and PriceOf then reads PriceAfter(3). If the entry is gone, the drawn piece is still shown
    // below.
    if (STRUCT_REDRAWINFO* entry = EntryOf(redrawIndex)) {
        entry->iItemIndex = itemIndex;
        entry->iDrawCount = entry->iDrawCount + 1;
    }
    if (Game().IsWorldServer()) SetList(); // on other servers the whole list comes again after the draw
    // Closed holds only the kind and not the panel, so asking for the new list doesn't depend on
    // the panel still being there.
    UIManager::instance->Confirm_Gacha({.enGacha_Type = kind.Pieces.Drawn,
                                        ._SummonType = SummonType::Redraw,
                                        .iReusltList = {itemIndex},
                                        .Closed = [drawn = kind.Pieces.Drawn] { RedrawWindows::AskForList(drawn); }});
}

// The pointer leads into m_RedrawInfos, so don't keep it across RedrawListUpdate, which clears
// that list.
STRUCT_REDRAWINFO* RedrawPanel::EntryOf(int redrawIndex) {
    return m_RedrawInfos.Find([&](const STRUCT_REDRAWINFO& entry) { return entry.iIndex == redrawIndex; });
}
int RedrawPanel::PieceIndexOf(int redrawIndex) {
    const STRUCT_REDRAWINFO* entry = EntryOf(redrawIndex);
    return entry ? entry->iItemIndex : 0;
}

bool RedrawPanel::Has(int piece) const {
    return std::ranges::any_of(m_RedrawInfos,
                               [piece](const STRUCT_REDRAWINFO& info) { return info.iItemIndex == piece; });
}

// --- Keeping several pieces at once

bool RedrawPanel::IsAllSelected() const {
    // all_of is true for an empty list, so without the first test an empty tab would offer to
    // cancel the selection.
    return !_List_RedrawData.Empty() &&
           std::all_of(_List_RedrawData.begin(), _List_RedrawData.end(),
                       [this](const STRUCT_REDRAWINFO& info) { return _selectedRedrawIds.count(info.iIndex) != 0; });
}
void RedrawPanel::RefreshSelectionUI() {
    WriteText(Text_SelectAll, Words(IsAllSelected() ? "UI.Redraw.EntireSelect.Cancle" : "UI.Redraw.EntireSelect"));
    SetUsable(Button_KeepChosen, !_selectedRedrawIds.empty());
}
void RedrawPanel::OnItemSelectionChanged(int redrawIndex, bool isSelected) {
    if (isSelected)
        _selectedRedrawIds.insert(redrawIndex);
    else
        _selectedRedrawIds.erase(redrawIndex);
    RefreshSelectionUI();
}
void RedrawPanel::ClickSelectAll() {
    // Decided once before the loop, since each change to the selection can alter IsAllSelected.
    // With two of three rows selected, a click selects all three, and the next click clears them.
    const bool select = !IsAllSelected();
    for (const STRUCT_REDRAWINFO& info : _List_RedrawData) OnItemSelectionChanged(info.iIndex, select);
    SetList();
}
void RedrawPanel::ClickBulkConfirm() {
    if (_selectedRedrawIds.empty()) return;
    // The question and the requests after it use this copy, so they agree even if a new list
    // changes the selection meanwhile. The ids are in ascending order, as std::set holds them.
    const List<int> ids(_selectedRedrawIds.begin(), _selectedRedrawIds.end());
    UIManager::instance->ConfirmWin_EntireRegist(
        {this, OnYes([this, ids] { StartBulkConfirmSend(ids); })}, ids, Type(),
        GameMain::GetTranslationFile("UI.REDRAW.WARNING.1", "<REDRAW_NAME>", kind.Name()));
}
void RedrawPanel::StartBulkConfirmSend(const List<int>& ids) {
    _bulkConfirmQueue.assign(ids.begin(), ids.end());
    SendNextBulkConfirm();
    _selectedRedrawIds.clear();
    SetList();
}
void RedrawPanel::SendNextBulkConfirm() {
    // Img_Block stays up while entries remain, and the call that finds the queue empty hides it.
    // The entry being asked for stays at the front until its answer arrives.
    ShowPart(Img_Block, !_bulkConfirmQueue.empty());
    if (_bulkConfirmQueue.empty()) return;
    Requests::Ask(
        *this, [this] { Game().networkMain->SendRedraw(RedrawAnswer::Keep, ToInt(Type()), _bulkConfirmQueue.front()); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) EndBulkConfirm(); // OnBulkConfirmAck may never hear of it
        });
}
// Moves the queue on by one. With 4, 7 and 9 queued, a success removes 4 and asks for 7; a refusal
// of 7 then drops both 7 and 9.
void RedrawPanel::OnBulkConfirmAck(bool success) {
    if (_bulkConfirmQueue.empty()) return; // the player has kept a single piece
    if (!success) return EndBulkConfirm();
    _bulkConfirmQueue.pop_front();
    SendNextBulkConfirm();
}
// The remaining pieces stay in the list, and the player can go on at once.
void RedrawPanel::EndBulkConfirm() {
    _bulkConfirmQueue.clear();
    ShowPart(Img_Block, false);
}

COMPONENT(MapaeRedrawCon, RedrawPanel, FIELDS(), ACTIONS())
COMPONENT(Control_EightStone_Redraw, RedrawPanel, FIELDS(), ACTIONS())
COMPONENT(Control_SuhoRedraw, RedrawPanel, FIELDS(), ACTIONS())
COMPONENT(Control_TransformRedraw, RedrawPanel, FIELDS(), ACTIONS())

MapaeRedrawCon::MapaeRedrawCon()
    : RedrawPanel({.Pieces = RedrawKinds::Tablets,
                   .Name = [] { return Words("UI.Redraw.Name.Mapae"); },
                   .Confirm =
                       [] {
                           return Words("MapaeRedrawCon.ClickConfirm.138.15") + "\n\n" +
                                  Words("MapaeRedrawCon.ClickConfirm.139.20");
                       },
                   .Change =
                       [] {
                           return Words("MapaeRedrawCon.ClickChange.167.139") + "\n\n" +
                                  TextColours::WarningText(Words("MapaeRedrawCon.ClickChange.169.13"));
                       }}) {}

// Kind holds Pieces by reference, which stays valid because the RedrawKinds constants live as long
// as the program.
Control_EightStone_Redraw::Control_EightStone_Redraw()
    : RedrawPanel({.Pieces = RedrawKinds::ZodiacStones,
                   .Name = [] { return Words("UI.Redraw.Name.ZodiacStone"); },
                   .Confirm = [] { return Words("Control_EightStone_Redraw.ClickConfirm.107.15"); },
                   .Change =
                       [] {
                           return Words("UI.EightStone.Redraw.MSG.3") + "\n\n" +
                                  TextColours::WarningText(Words("UI.EightStone.Redraw.MSG.4"));
                       }}) {}

Control_SuhoRedraw::Control_SuhoRedraw()
    : RedrawPanel({.Pieces = RedrawKinds::Guardians,
                   .Name = [] { return Words("UI.MAIN.ICON.PET"); },
                   .Confirm = [] { return Words("UI.SUHO.COMFIRM") + "\n\n" + Words("UI.SUHO.CANT.REDRAW.CONFIRM"); },
                   .Change =
                       [] {
                           // The price isn't part of this text; Ask adds it separately as the
                           // question's notes.
                           return Words("UI.SUHO.REDRAW.CONFIRM") + "\n\n" +
                                  TextColours::WarningText(Words("UI.SUHO.REDRAW.SAME.GRADE"));
                       }}) {}

Control_TransformRedraw::Control_TransformRedraw()
    : RedrawPanel(
          {.Pieces = RedrawKinds::Transforms,
           .Name = [] { return Words("UI.Transform.Title"); },
           .Confirm = [] { return Words("UI.Transform.Redraw.MSG.1") + "\n\n" + Words("UI.Transform.Redraw.MSG.2"); },
           .Change =
               [] {
                   return Words("UI.Transform.Redraw.MSG.3") + "\n" +
                          TextColours::WarningText(Words("UI.Transform.Redraw.MSG.4"));
               }}) {}
