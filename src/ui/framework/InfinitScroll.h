// The list of most windows. In a layout: `InfinitScroll_Mail flex=1 row=ListItem_Mail Type=0 gap=8 columns=1`.
//
//     InfinitScroll_Mail->ScrollListSet(mails.Count());     opened, or other data
//     InfinitScroll_Mail->RefreshListItem(false);           the same entries, changed
//     int line = InfinitScroll_Mail->SaveLine();            filled anew, but at the same place:
//     InfinitScroll_Mail->ScrollListSet(mails.Count());
//     InfinitScroll_Mail->SetLine(line);
#pragma once

#include "ui/framework/RecyclingList.h"

class InfinitScroll : public RecyclingList {
public:
    int ColumnCnt = 1; // rows side by side; windows may change it before they fill the list

    // --- Filling
    void ScrollListSet(int dataCnt);                       // so many other entries, from the top
    void RefillInPlace(int dataCnt);                       // the same, but the view stays where it is
    void ChangeDataCnt(int dataCnt);                       // more or fewer of the same: stays, too, and refreshes
    void RefreshListItem(bool CheckAvtive);                // with true only rows that are shown
    void RefreshListItem(int dataCount, bool CheckAvtive); // goes to the top when the number changed

    // --- Place
    int SaveLine();          // how many lines lie above the view; SetLine then returns to the very same place
    void SetLine(int iLine); // to where so many lie above it
    void ResetLine();
    // Brings an entry, from 1, to the middle; false when there are fewer.
    bool Go_ScrollView_Align_For_WantDataCount(int i32DataCount);
    void ViewPortHitCheck(const Ref<ListItem>& listitem); // scrolls until the row is in view
    // Moves the upper left corner of the view, so that something else finds room there; 0 keeps it.
    void SetViewPortSize(int width, int height);

    InfinitScroll() : RecyclingList(false) {}

protected:
    int Cells() const override { return ColumnCnt; }

private:
    bool HasColumns(); // without any it shows nothing
    void FillAnew(int dataCnt, float position);

    float fSaveContentY = 0; // by SaveLine, for the next SetLine; 0: it goes by the number of lines
};
