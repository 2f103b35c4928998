// The list of what can be drawn again before the player accepts it. Each entry is kept or changed by itself; several
// can be kept together. A derived panel says what its pieces are.
#pragma once

#include "engine/Containers.h"
#include "protocol/Growth.h"
#include "ui/draws/RedrawPanel.h"

#include <deque>

class ListItem_Redraw;
class Text;
enum class AtlasType : int32_t;
enum class ConfirmType : int32_t;
enum class GachaType : int32_t;

class RedrawListCon : public RedrawPanel {
public:
    struct Piece {
        std::string Name, Icon;
        int Grade = 0;
        AtlasType Atlas{};
        bool IsHeld = false;
        List<std::pair<int, int>> Stats;
    };
    virtual ConfirmType Type() const = 0;
    virtual Piece PieceOf(int index) const = 0;

    void Open();
    void Close();
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> list, int count) override;
    void RedrawItemView(int redrawIndex, int itemIndex, int value) override;

    void ClickGradeTab(int tabNum); // 0 all, 1 to 3 the best grades
    void ClickConfirm(int SelectIndex, int SelectIconIndex);
    void ClickChange(int SelectIndex, int SelectIconIndex);
    // --- Several at once: one request after the other, until one is refused
    void OnItemSelectionChanged(int redrawIndex, bool isSelected);
    void ClickSelectAll();
    void ClickBulkConfirm();
    void OnBulkConfirmAck(int redrawIndex, bool success) override;
    int PieceIndexOf(int redrawIndex) const override;

    List<Ref<ListItem_Redraw>> list_Redraw; // the first is copied for more
    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> Img_SubTabSelect;
    Ref<Text> Text_SelectAll;
    Ref<SceneObject> _Obj_NoneList, Img_Block;

protected:
    virtual GachaType Draw() const = 0;
    virtual std::string BulkName() const = 0;
    virtual std::string ConfirmText() const = 0; // behind the piece's name
    virtual std::string ChangeText() const = 0;
    virtual void ShowBadge(bool on) = 0;
    virtual bool EndsAtGap() const { return false; } // an empty entry ends the server's list

private:
    void SetList();
    void RefreshSelectionUI();
    void Ask(int action, int redraw, int piece);
    void StartBulkConfirmSend(const List<int>& ids);
    void SendNextBulkConfirm();
    bool IsAllSelected() const;

    List<STRUCT_REDRAWINFO> m_RedrawInfos, _List_RedrawData; // all, and those of the chosen grade
    int _gradeFilter = -1;
    std::set<int> _selectedRedrawIds;
    std::deque<int> _bulkConfirmQueue;
    bool _isBulkConfirmSending = false;
};
