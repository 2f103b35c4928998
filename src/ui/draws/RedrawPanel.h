// The list of what was drawn and can be drawn again before the player accepts it. Each entry is kept or changed by
// itself; several can be kept together. The windows of tablets, guardians, zodiac stones and transforms hold one each:
// see RedrawPanels.h.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Growth.h"

#include <deque>
#include <span>

class ListItem_Redraw;
class Image;
class Text;
enum class ConfirmType : int32_t;
enum class GachaType : int32_t;
enum class enum_UICon : int32_t;

class RedrawPanel : public Component {
public:
    void Open();
    void Close();
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> list);
    void RedrawItemView(int redrawIndex, int itemIndex); // the new result
    int PieceIndexOf(int redrawIndex) const;             // what an entry is; 0 when it is gone
    bool Has(int piece) const;                           // it waits there
    ConfirmType Type() const { return kind.Type; }

    void ClickGradeTab(int tabNum); // 0 all, 1 to 3 the best grades
    void ClickConfirm(int SelectIndex, int SelectIconIndex);
    void ClickChange(int SelectIndex, int SelectIconIndex);
    // --- Several at once: one request after the other, until one is refused
    void OnItemSelectionChanged(int redrawIndex, bool isSelected);
    void ClickSelectAll();
    void ClickBulkConfirm();
    void OnBulkConfirmAck(bool success);

    List<Ref<ListItem_Redraw>> list_Redraw; // the first is copied for more
    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> Img_SubTabSelect;
    Ref<Image> Button_KeepChosen;
    Ref<Text> Text_SelectAll;
    Ref<Text> Text_Nothing, Text_WhatComes; // in place of an empty list
    Ref<SceneObject> _Obj_NoneList, _Obj_Explanation, Img_Block, Obj_Grades;
    Ref<SceneObject> Obj_Choice; // what is done with several, when there are any

protected:
    struct Kind {
        ConfirmType Type;
        GachaType Draw;
        enum_UICon Window;
        std::string (*Name)();                 // of all such pieces
        std::string (*Confirm)(), (*Change)(); // what is asked, behind the piece's name
        bool EndsAtGap = false;                // an empty entry ends the server's list
    };
    explicit RedrawPanel(const Kind& kind) : kind(kind) {}

private:
    void SetList();
    void RefreshSelectionUI();
    void Ask(int action, int redraw, int piece);
    void StartBulkConfirmSend(const List<int>& ids);
    void SendNextBulkConfirm();
    bool IsAllSelected() const;

    const Kind kind;
    List<STRUCT_REDRAWINFO> m_RedrawInfos, _List_RedrawData; // all, and those of the chosen grade
    static constexpr int AllGrades = -1;
    int _gradeFilter = AllGrades;
    std::set<int> _selectedRedrawIds;
    std::deque<int> _bulkConfirmQueue;
    bool _isBulkConfirmSending = false;
};
