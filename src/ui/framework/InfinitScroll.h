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
    // Sets the number of entries. With _IsScroolUpdate all rows are filled anew, and _IsUpOrDown goes to the top;
    // without, the rows in view are only refreshed.
    void ScrollListSet(int dataCnt, bool _IsScroolUpdate = true, bool _IsUpOrDown = true);
    void ChangeDataCnt(int dataCnt);                       // stays where it is
    void RefreshListItem(bool CheckAvtive);                // with true only rows that are shown
    void RefreshListItem(int dataCount, bool CheckAvtive); // goes to the top when the number changed

    // --- Place
    int SaveLine();          // how many lines lie above the view; SetLine then returns to the very same place
    void SetLine(int iLine); // to where so many lie above it
    void ResetLine();
    // Brings an entry, from 1, to the middle; false when there are fewer.
    bool Go_ScrollView_Align_For_WantDataCount(int i32DataCount);
    void ViewPortHitCheck(const Ref<ListItem>& listitem); // scrolls until the row is in view
    // Moves the upper left corner of the view, so that something else finds room there; 0 keeps it unless bZero.
    void SetViewPortSize(int width, int height, bool bZero);

    InfinitScroll() : RecyclingList(false) {}

protected:
    int Cells() const override { return ColumnCnt; }

private:
    float fSaveContentY = 0; // by SaveLine, for the next SetLine; 0: it goes by the number of lines
};
