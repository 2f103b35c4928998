// A list of some older windows that handles dragging itself, without a ScrollView. It shows any number of entries with
// a few rows. It slides on after a quick drag, springs back from beyond its ends and can stop at whole lines. A new
// list that needn't do that is an InfinitScroll.
//
// The subclass knows the data: it sets ElementCount, and its SetItemData fills a row. It calls Init once,
// ComputeDataCount when ElementCount has changed, and then SetLine(1) or SetData to fill the rows.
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
    // --- Values from the layout
    SCROLL_TYPE ScrollType = SCROLL_TYPE::VERTICAL;
    Ref<RectTransform> ViewTransform, ContentsTransform;
    Ref<SceneObject> OriginObject; // copied to make OriginItem if that isn't set
    Ref<RectTransform> OriginItem; // the hidden template of all rows
    Ref<InfiniteScrollBar> ScrollBar;
    bool AutoFixing = false;             // whether the list stops only at whole lines
    int MinItemCount = 0;                // if there are fewer entries, empty rows are shown up to this number
    float BoxPadding = 10, Padding = 10; // space at the edges of the list; space between cells
    int ColCount = 1;                    // cells in a line
    ITEM_SIZE_STATE ItemSizeState = ITEM_SIZE_STATE::FIXED_SIZE;
    float ScrollTop = 0;          // how far the list is scrolled when it is at its start
    float CorrectionTime = 0.35f; // seconds in which the list glides back to its ends or to a line

    // --- Creating rows and counting entries
    virtual void Init();             // creates the rows if they are missing or the view has changed
    virtual void ComputeDataCount(); // fits the scroll bar to the number of entries
    // Creates the rows again, as the size of the view has changed.
    void Resize();
    int ElementCount = 0; // the number of entries
    // The number of cells with an entry or an empty row.
    int ItemCount() const { return std::max(ElementCount, MinItemCount); }
    int RowCount() const { return BaseItems.Count() / ColCount; } // how many lines of rows exist
    List<Ref<RectTransform>> BaseItems;                           // the rows

    // --- Showing entries
    void SetLine(int _Line);       // scrolls to that line; lines count from 1
    void SetData();                // fills all rows without scrolling
    void SetScrollPos(float _Pos); // 0 is the start, 1 the end
    // With true, the player can't drag the list, as the scroll bar moves it.
    void Controll(bool _bControll);

    // Fills a row, and shows or hides it. _ElementIndex -1: the row is empty.
    virtual void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active);
    // Marks the selected entry. Called with false before a row is filled, to remove the mark, and then with true.
    virtual void CurrentSelectItem(int /*_ItemIndex*/, bool /*_Select*/) {}
    virtual void MoveContents();

    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;

    SCROLL_STATE State() const { return state; }

protected:
    void Step() override;
    void FixedStep() override;

private:
    bool IsVertical() const { return ScrollType == SCROLL_TYPE::VERTICAL; }
    float Along(Vector2 v) const { return IsVertical() ? v.Y : v.X; }
    float Across(Vector2 v) const { return IsVertical() ? v.X : v.Y; }
    // How far the content has come at that place, or the finger. Both go up, or left, to scroll towards the end.
    float Onwards(Vector2 place) const { return IsVertical() ? place.Y : -place.X; }
    float Scrolled() const; // how far the list is scrolled
    void ScrollTo(float distance);
    int Lines() const { return (ItemCount() + ColCount - 1) / ColCount; }
    float Length() const;       // of all lines with the space at both ends
    float Scrollbottom() const; // how far the list is scrolled when it is at its end
    bool IsBeyondEnds() const;
    int MaxLine() const { return std::max(Lines() - RowCount(), 0); } // then the last rows show the last line
    int LineHere() const;                                             // the line that is at the top of the view
    void FitTemplate();
    // Where the cells of a line begin in BaseItems. They stay there while other lines move.
    int CurrentItemIndex(int line) const { return line % RowCount() * ColCount; }
    void PlaceRow(int row, int line, int cross);
    void FillRow(int row, int slot);
    void FillLine(int line);
    void ViewUpdate();            // moves the rows to where the content is now
    void UpdateData(bool _bDown); // moves one line of rows
    void SetSpeed(float speed);
    void DragTo(const PointerData& pointer);
    void CheckStop();           // if the list is slow enough, stops it or starts gliding back
    float NearestLine() const;  // how far the list is scrolled when it stands at the nearest whole line
    void Correct(float target); // starts gliding there
    void GlideOn();
    void FollowFinger();
    void LetBarFollow();

    SCROLL_STATE state = SCROLL_STATE::SCROLL_STOP;
    std::optional<Vector2> builtFor; // the size of the view for which the rows exist; empty: they must be created
    Vector2 pitch{1, 1};             // the distance from one cell to the next
    int CurrentLine = 0;             // the first line that has rows now
    float Speed = 0;                 // how far the list scrolls in a frame
    float prevDragPosition = 0;
    struct Glide {
        float CorrectionStartPos = 0, CorrectionEndPos = 0; // how far the list is scrolled then
        float Seconds = 0;                                  // since its start
    };
    Glide glide; // of SCROLL_CORRECTION
};
