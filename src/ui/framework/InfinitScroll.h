// The list of most windows: any number of entries on a few row objects. The scroll view on the same object moves the
// content; whenever the view comes near the end of the filled rows, those that went out of sight are moved there and
// the window fills them anew through its SetListItem. In the content rows stand in order, the top one first.
//
//     InfinitScroll_Mail->ScrollListSet(mails.Count(), true, true);     opened, or other data
//     InfinitScroll_Mail->RefreshListItem(false);                       the same entries, changed
//     int line = InfinitScroll_Mail->SaveLine();                        filled anew, but at the same place:
//     InfinitScroll_Mail->ScrollListSet(mails.Count(), true, true);
//     InfinitScroll_Mail->SetLine(line);
//
// A layout names the class of the rows: `InfinitScroll_Mail flex=1 row=ListItem_Mail Type=0 columns=1 gap=8`.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class ListItem;
class RectTransform;
class ScrollView;
class UICon;

class InfinitScroll : public Component {
public:
    // --- What the layout says
    Ref<::UICon> UICon; // fills the rows
    Ref<ScrollView> ScrollRect;
    Ref<RectTransform> Content, ViewPort;
    int Type = 0;      // passed back to the window, which tells its lists apart by it
    int ColumnCnt = 1; // rows side by side; windows may change it before they fill the list
    float fPadTop = 0, fPadBot = 0, fSpacing = 15;
    float AddExpandLine = 0; // lines beyond the view that are kept filled
    bool RowsFillWidth = false;
    List<Ref<ListItem>> list_ListItem; // the row objects, in an order that never changes

    // --- Filling
    // Sets the number of entries. With _IsScroolUpdate all rows are filled anew, and _IsUpOrDown goes to the top;
    // without, the rows in view are only refreshed.
    void ScrollListSet(int dataCnt, bool _IsScroolUpdate, bool _IsUpOrDown);
    void ChangeDataCnt(int dataCnt);                       // stays where it is
    void RefreshListItem(bool CheckAvtive);                // with true only rows that are shown
    void RefreshListItem(int dataCount, bool CheckAvtive); // goes to the top when the number changed
    int GetDataCnt() const { return DataCnt; }

    // --- Place
    int SaveLine(); // the line at the top, from 1; SetLine then returns to the very same place
    void SetLine(int iLine);
    void ResetLine();
    // Brings an entry, from 1, to the middle; false when there are fewer.
    bool Go_ScrollView_Align_For_WantDataCount(int i32DataCount, bool bCheckOverDataCount = false);
    void ViewPortHitCheck(const Ref<ListItem>& listitem); // scrolls until the row is in view
    // Moves the upper left corner of the view, so that something else finds room there; 0 keeps it unless bZero.
    void SetViewPortSize(int width, int height, bool bZero);

    // Bound to the scroll view: moves rows to where the view has come.
    void InfinitScrollOnValueChanged();
    // Tells developers of lists that can't work well.
    void CheckBase();

    InfinitScroll() : Component(Steps::None) {}

private:
    void Init();
    bool Fit();
    void LayRows(int firstLine);
    void MoveRows(int firstLine);
    int RowAt(int place) const { return (topRow + place) % list_ListItem.Count(); }
    void Place(int row, int entry);
    void Fill(int row, int entry, bool bData);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData);
    int PoolLines() const { return list_ListItem.Count() / std::max(ColumnCnt, 1); }
    int LastFirstLine() const { return std::max(full_line - PoolLines(), 0); }
    float Pitch() const { return fListItemHeight + fSpacing; }
    float OffsetRange() const; // how far the content can move up
    void MoveContentTo(float offset);

    int DataCnt = 0, full_line = 0;
    float fListItemWidth = 0, fListItemHeight = 0; // 0 until the rows are measured
    Vector2 fittedView;
    int fittedColumns = 0;
    int firstLine = 0; // the line that the top rows hold
    int topRow = 0;    // which of list_ListItem is the first of them
    float fSaveContentY = 0;
};
