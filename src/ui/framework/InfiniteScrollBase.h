// A list that is dragged by itself: any number of entries on a few row objects, in lines of one or more cells, down or
// across. It slides on after a flick, springs back from beyond its ends and can come to rest on whole lines. New
// lists take an InfinitScroll.
//
// A subclass knows the data: its ComputeDataCount writes ElementCount and calls the base, its SetItemData fills a row.
// The owner then calls Init once, ComputeDataCount whenever the number changes, and SetLine(1) or SetData to fill the
// rows.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"

class InfiniteScrollBar;
class RectTransform;

class InfiniteScrollBase : public Component, public BeginDragHandler, public DragHandler, public EndDragHandler {
public:
    // --- What the layout says
    SCROLL_TYPE ScrollType = SCROLL_TYPE::VERTICAL;
    Ref<RectTransform> ViewTransform, ContentsTransform;
    Ref<SceneObject> OriginObject; // copied as the first row when OriginItem is not set
    Ref<RectTransform> OriginItem; // what every row is a copy of; stays hidden
    Ref<InfiniteScrollBar> ScrollBar;
    bool AutoFixing = false;             // comes to rest on whole lines
    int MinItemCount = 0;                // so many slots are shown at least, those without data as empty rows
    float BoxPadding = 10, Padding = 10; // around all cells, and between them
    int ColCount = 1;                    // cells of one line
    ITEM_SIZE_STATE ItemSizeState = ITEM_SIZE_STATE::FIXED_SIZE;
    float ScrollTop = 0;          // the offset at the start
    float CorrectionTime = 0.35f; // seconds of gliding back into place

    // --- Building and counting
    virtual void Init();             // makes the rows, when that is due
    virtual void ComputeDataCount(); // what follows from ElementCount
    // The view has another size: the rows are made anew.
    void Resize();
    int ElementCount = 0; // entries; the owner writes it
    int ItemCount = 0;    // slots: the entries, and empty ones up to MinItemCount
    int RowCount = 0;     // lines of row objects
    List<Ref<RectTransform>> BaseItems;

    // --- Showing
    void SetLine(int _Line);       // the line at the top, from 1
    void SetData();                // fills the rows where they are
    void SetScrollPos(float _Pos); // 0 start, 1 end
    // Takes the list out of the player's hands, and gives it back.
    void Controll(bool _bControll);

    // Fills a row object with an entry; -1 is an empty slot. Must also show or hide it.
    virtual void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active);
    // The selection mark: false takes it off a row that is about to be filled, true may put it on the filled one.
    virtual void CurrentSelectItem(int /*_ItemIndex*/, bool /*_Select*/) {}
    virtual void MoveContents();

    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;

    SCROLL_STATE State() const { return state; }

protected:
    void Step() override;
    void FixedStep() override;

    float Speed = 0;                  // units a frame
    int MaxLine = 0, CurrentLine = 0; // the last line that can be at the top, and the one that is
    float Scrollbottom = 0;           // the offset at the end

private:
    bool IsVertical() const { return ScrollType == SCROLL_TYPE::VERTICAL; }
    float Along(Vector2 v) const { return IsVertical() ? v.Y : v.X; }
    float Across(Vector2 v) const { return IsVertical() ? v.X : v.Y; }
    float Offset() const; // of the content: grows upward, or falls to the left
    void SetOffset(float offset);
    // The same as a distance from the start, whatever the direction.
    float Distance(float offset) const { return IsVertical() ? offset : -offset; }
    bool IsBeyondEnds() const;
    void FitTemplate();
    void PlaceRow(int row, int line, int cross);
    void FillRow(int row, int slot);
    void ViewUpdate();            // lets the rows follow the content
    void UpdateData(bool _bDown); // by one line
    void SetSpeed(float speed);
    void DragTo(const PointerData& pointer);
    void CheckStop();           // once it is slow enough, it rests or glides back into place
    float NearestLine() const;  // the offset of it
    void Correct(float target); // glides to that offset
    void LetBarFollow();

    SCROLL_STATE state = SCROLL_STATE::SCROLL_STOP;
    bool bInit = true;        // the rows have to be made
    Vector2 builtFor;         // the view that they were made for
    Vector2 pitch;            // from one cell to the next
    int CurrentItemIndex = 0; // the first cell of the top line in BaseItems
    float prevDragPosition = 0;
    bool bDrage = false; // the finger has moved since the last step
    // Gliding back into place: the seconds since it began, and the offsets.
    float time = 0, CorrectionStartPos = 0, CorrectionEndPos = 0;
};
