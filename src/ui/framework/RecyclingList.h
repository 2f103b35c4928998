// The base of the lists with a scroll view. A few row objects show any number of entries: when the player scrolls, the
// rows that leave the view move to the other end, and the window fills them with the next entries. In the hierarchy the
// rows are in the order of their entries.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class ListItem;
class RectTransform;
class ScrollView;
class UICon;

class RecyclingList : public Component {
public:
    // --- Values from the layout
    Ref<::UICon> UICon; // the window whose SetListItem fills the rows
    Ref<ScrollView> ScrollRect;
    Ref<RectTransform> Content, ViewPort;
    int Type = 0;                   // passed to SetListItem, so that a window with several lists can tell them apart
    float fPadTop = 0, fPadBot = 0; // space before the first and after the last line
    float fSpacing = 15;            // space between lines, and between the rows of a line
    float fOverlap = 0;             // how far a line may overlap the empty upper part of the next one
    float AddExpandLine = 0;        // how many lines outside of the view are filled, too
    // Whether the rows of a line fill the width of the view, or its height if the list scrolls sideways.
    bool RowsFill = false;
    bool LinesFill = false;            // whether the lines grow to fill the view if there are few
    List<Ref<ListItem>> list_ListItem; // the row objects, in the order in which they were created

    int GetDataCnt() const { return DataCnt; }
    void ScrollListSet(int dataCnt);        // shows that many new entries, from the top or the left end
    void ChangeDataCnt(int dataCnt);        // entries were added or removed: updates the rows, but doesn't scroll
    void RefreshListItem(bool CheckAvtive); // updates the rows; with true, only those that are visible
    // Updates the rows, or begins at the top or the left end if the number has changed.
    void RefreshListItem(int dataCount, bool CheckAvtive);
    void RefreshListItem(int) = delete; // a number alone would be taken for CheckAvtive
    // For developers: whether the layout of the list is sound. If not, a warning in the log says why.
    bool CheckBase() const;
    // Called by the scroll view when it moves: moves and fills the rows.
    void InfinitScrollOnValueChanged();

protected:
    explicit RecyclingList(bool across) : Component(Steps::None), isAcross(across) {}
    virtual int Cells() const = 0; // the number of rows in a line

    bool HideWithoutCells();                // true if a line has no room for a row: then the list is empty
    void Prepare();                         // measures the rows when the list is first filled
    void SetCount(int dataCnt, bool isNew); // sets the size of the content; isNew: whether to begin at the first entry
    void LayRows(int line);                 // fills all rows, beginning with that line
    void Refresh(bool onlyShown);           // fills the rows with the same entries again
    bool IsPrepared() const { return Length() > 0; }
    int full_line() const { return (DataCnt + Cells() - 1) / std::max(Cells(), 1); } // that the entries need
    // The size of a line in the direction of scrolling.
    float Length() const { return isAcross ? itemSize.X : itemSize.Y; }
    float Pitch() const { return Length() + fSpacing - fOverlap; } // the distance from one line to the next
    float ViewLength() const;
    float OffsetRange() const; // how far the content can be scrolled
    float Offset() const;      // how far the content is scrolled
    void MoveContentTo(float offset);

    const bool isAcross;
    Vector2 itemSize;  // 0 until the rows are measured
    int DataCnt = 0;   // the number of entries
    int firstLine = 0; // the first line for which there are rows now

private:
    // Whether the list has to fit another view. Its size follows the screen's, and is unknown until it is first shown.
    bool HasOtherView() const;
    // Adapts the rows, the lines and the length of the content to the view and to the number of entries. True if the
    // rows must be laid out again.
    bool Fit();
    bool FitRows();   // the part for the rows; true if they must be laid out again
    void ShareLine(); // sets the size of the rows if RowsFill
    bool MakeRows();  // creates the rows that the view needs; true if some were missing
    bool ShareView(); // sets the size of the lines if LinesFill; true if it has changed
    void MoveRows(int line);
    void ShowBar();
    void TellEnd();
    // Entries take the rows in turn, and begin again with the first one after the last.
    const Ref<ListItem>& RowOf(int entry) const { return list_ListItem[entry % list_ListItem.Count()]; }
    void Show(int entry);
    void Place(int entry);
    void Fill(int entry, bool bData);
    // The size along a line, not in the direction of scrolling.
    float Across(Vector2 size) const { return isAcross ? size.Y : size.X; }
    int PoolLines() const { return list_ListItem.Count() / std::max(Cells(), 1); }
    int LastFirstLine() const { return std::max(full_line() - PoolLines(), 0); }
    // Lists that scroll sideways have the same space at their ends as at their sides.
    float BeforeLines() const { return fPadTop + (isAcross ? fSpacing : 0); }
    float BehindLines() const { return fPadBot + (isAcross ? fSpacing : 0); }

    Vector2 fittedView;    // the size of the view for which the rows were made
    int fittedCells = 0;   // the number of rows in a line for which they were made
    float leastLength = 0; // the size of a line before LinesFill has enlarged it
    float lastOffset = 0;
    bool isPulledOn = false; // whether the player is pulling the list to its end or beyond it
};
