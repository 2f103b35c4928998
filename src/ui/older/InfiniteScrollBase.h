// A list of some older windows that handles dragging itself, without a ScrollView. It shows any number of entries with
// a few cells. It slides on after a quick drag, springs back from beyond its ends and can stop at whole lines. A new
// list that needn't do that is an InfinitScroll.
//
// The subclass knows the data: it sets ElementCount, and its SetItemData fills a cell. It calls Init once,
// ComputeDataCount when ElementCount has changed, and then SetLine(1) or SetData to fill the cells.
//
// A line has ColCount cells. The cells of lines that leave the view are used again at its other end.
//
// How it moves (InfiniteScrollBase_Moves.cpp) follows its state: the content goes with the finger (SCROLL_DRAG) and
// slides on when that lets go (SCROLL_SLIDE). Once it is slow it glides (SCROLL_CORRECTION) to where it may rest
// (SCROLL_STOP). While the bar moves it, it does nothing by itself (SCROLL_CONTROL).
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
    // --- What each layout of a list gives it
    Ref<RectTransform> ViewTransform, ContentsTransform;
    Ref<SceneObject> OriginObject; // copied to make OriginItem if that isn't set
    Ref<RectTransform> OriginItem; // the hidden template of all cells
    Ref<InfiniteScrollBar> ScrollBar;
    int ColCount = 1;                    // cells in a line
    float BoxPadding = 10, Padding = 10; // space at the edges of the list; space between cells

    // --- What a layout can change by these names, such as AutoFixing=true. So far only the first two are ever changed:
    // all lists go down, and their cells fill the breadth of the view
    bool AutoFixing = false; // whether the list stops only at whole lines
    int MinItemCount = 0;    // if there are fewer entries, empty cells are shown up to this number
    SCROLL_TYPE ScrollType = SCROLL_TYPE::VERTICAL;
    // How a cell gets its part of that breadth: alone (FIXED_SIZE), with its length (RATIO_SIZE) or with all that is in
    // it (SCALING_SIZE); or it stays as it is (CUSTOM_SIZE).
    ITEM_SIZE_STATE ItemSizeState = ITEM_SIZE_STATE::FIXED_SIZE;
    float CorrectionTime = 0.35f; // seconds in which the list glides to where it rests
    float ScrollTop = 0;          // how far the list is scrolled when it is at its start

    // --- Creating cells and counting entries
    virtual void Init();             // creates the cells if they are missing or the view has changed
    virtual void ComputeDataCount(); // fits the scroll bar to the number of entries
    // Creates the cells again, as the size of the view has changed.
    void Resize();
    int ElementCount = 0;                                                  // the number of entries
    int ItemCount() const { return std::max(ElementCount, MinItemCount); } // the same with the empty cells
    List<Ref<RectTransform>> BaseItems;                                    // the cells, line by line
    int RowCount() const { return BaseItems.Count() / ColCount; }          // how many lines have cells

    // --- Showing entries
    void SetLine(int _Line);       // scrolls to that line; lines count from 1
    void SetData();                // fills all cells without scrolling
    void SetScrollPos(float _Pos); // 0 is the start, 1 the end
    // With true, the player can't drag the list, as the scroll bar moves it.
    void Controll(bool _bControll);

    // Fills a cell, and shows or hides it. _ItemIndex: its place in BaseItems. _ElementIndex -1: the cell is empty.
    virtual void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active);
    // Marks the selected entry. Called with false before a cell is filled, to remove the mark, and then with true.
    virtual void CurrentSelectItem(int /*_ItemIndex*/, bool /*_Select*/) {}
    virtual void MoveContents();

    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;

    SCROLL_STATE State() const { return state; }
    bool IsVertical() const { return ScrollType == SCROLL_TYPE::VERTICAL; }

protected:
    void Step() override;
    void LateStep() override;
    void FixedStep() override;

private:
    // --- Its measures
    float Along(Vector2 v) const { return IsVertical() ? v.Y : v.X; }
    float Across(Vector2 v) const { return IsVertical() ? v.X : v.Y; }
    // How far the content has come at that place, or the finger. Both go up, or left, to scroll towards the end.
    float Onwards(Vector2 place) const { return IsVertical() ? place.Y : -place.X; }
    float Scrolled() const; // how far the list is scrolled
    void ScrollTo(float distance);
    int Lines() const { return (ItemCount() + ColCount - 1) / ColCount; }
    float Length() const;       // of all lines with the space at both ends
    float Scrollbottom() const; // how far the list is scrolled when it is at its end
    int MaxLine() const { return std::max(Lines() - RowCount(), 0); } // then the last cells show the last line
    int LineHere() const;                                             // the line that is at the top of the view

    // --- Its cells
    void RemoveCells();
    void FitTemplate(); // as ItemSizeState says
    // Where the cells of a line begin in BaseItems. They stay there while other lines move.
    int CurrentItemIndex(int line) const { return line % RowCount() * ColCount; }
    void PlaceCell(int cell, int line, int cross); // cross: its place in the line
    void FillCell(int cell, int slot);             // slot: the entry, or an empty place behind them
    void FillLine(int line);
    void ViewUpdate();            // moves the cells to where the content is now
    void UpdateData(bool _bDown); // moves those of the top line to the bottom, or the other way round

    // --- How it moves
    bool IsBeyondEnds() const;
    void DragTo(const PointerData& pointer);
    void SetSpeed(float speed);
    void FollowFinger();
    void CheckStop();           // if the list is slow enough, lets it glide to its RestingPlace
    float RestingPlace() const; // the nearest one, as how far the list is scrolled there
    void GlideOn();
    void LetBarFollow();

    SCROLL_STATE state = SCROLL_STATE::SCROLL_STOP;
    std::optional<Vector2> builtFor; // the size of the view for which the cells exist; empty: they must be created
    Vector2 pitch{1, 1};             // the distance from one cell to the next
    int CurrentLine = 0;             // the first line that has cells now; from 0, unlike in SetLine
    float Speed = 0;                 // how far the list scrolls in a frame
    float prevDragPosition = 0;
    struct Glide {
        float CorrectionStartPos = 0, CorrectionEndPos = 0; // how far the list is scrolled then
        float Seconds = 0;                                  // since its start
    };
    Glide glide; // of SCROLL_CORRECTION
};
