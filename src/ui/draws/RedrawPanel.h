// The list of drawn pieces that wait for the player's decision. He keeps each piece or draws it again; several can be
// kept together. The windows of tablets, guardians, zodiac stones and transforms have one such list each.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Growth.h"
#include "ui/draws/RedrawKinds.h"

#include <deque>
#include <span>

class ListItem_Redraw;
class Image;
class Text;

// redrawIndex always means an entry of the server's list, by its number there; the numbers may have gaps.
class RedrawPanel : public Component {
public:
    void Open();
    void Close();
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> list); // the server has sent its list
    void RedrawItemView(int redrawIndex, int itemIndex); // shows the piece that has replaced the one in that entry
    int PieceIndexOf(int redrawIndex);                   // the piece in that entry; 0 when the entry is gone
    int PriceOf(int redrawIndex, int piece);             // what drawing it again costs, in diamonds
    bool Has(int piece) const;                           // whether the list contains that piece
    const List<STRUCT_REDRAWINFO>& Entries() const { return m_RedrawInfos; }
    STRUCT_REDRAWINFO* EntryOf(int redrawIndex); // null when the entry is gone
    ConfirmType Type() const { return kind.Pieces.Asked; }

    void ClickGradeTab(int tabNum); // tabNum: 0 for all grades, then from the best grade down
    // Ask whether to keep a piece, or to draw it again. SelectIndex: its redrawIndex; SelectIconIndex: the piece.
    void ClickConfirm(int SelectIndex, int SelectIconIndex);
    void ClickChange(int SelectIndex, int SelectIconIndex);
    // --- Keeping several pieces: one request after the other, until the server refuses one
    void OnItemSelectionChanged(int redrawIndex, bool isSelected);
    void ClickSelectAll();
    void ClickBulkConfirm();
    void OnBulkConfirmAck(bool success); // called when the server has kept a piece, or has refused that

    List<Ref<ListItem_Redraw>> list_Redraw; // the first row is copied when more are needed
    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> Img_SubTabSelect;
    Ref<Image> Button_KeepChosen;
    Ref<Text> Text_SelectAll;
    Ref<Text> Text_Nothing, Text_WhatComes; // shown while the list is empty
    Ref<SceneObject> _Obj_NoneList, Img_Block;

protected:
    struct Kind {
        const RedrawKind& Pieces;
        std::string (*Name)(); // the name for all pieces of the kind
        // The questions before keeping and redrawing, which follow the piece's name.
        std::string (*Confirm)(), (*Change)();
    };
    explicit RedrawPanel(const Kind& kind) : kind(kind) {}

private:
    void SetList();
    void RefreshSelectionUI();
    void Ask(int action, int redrawIndex, int piece); // action: a value of RedrawAnswer
    void StartBulkConfirmSend(const List<int>& ids);
    void SendNextBulkConfirm();
    void EndBulkConfirm();
    bool IsAllSelected() const;

    const Kind kind;
    List<STRUCT_REDRAWINFO> m_RedrawInfos, _List_RedrawData; // all pieces, and those of the chosen grade
    static constexpr int AllGrades = -1;
    int _gradeFilter = AllGrades;
    std::set<int> _selectedRedrawIds;
    std::deque<int> _bulkConfirmQueue; // the entries that are still to be kept; empty when none are kept together
};

// --- One for each kind. Only their data and texts differ

class MapaeRedrawCon : public RedrawPanel {
public:
    MapaeRedrawCon();
};
// For zodiac stones.
class Control_EightStone_Redraw : public RedrawPanel {
public:
    Control_EightStone_Redraw();
};
class Control_SuhoRedraw : public RedrawPanel {
public:
    Control_SuhoRedraw();
};
class Control_TransformRedraw : public RedrawPanel {
public:
    Control_TransformRedraw();
};
