// The list that most windows use. In a layout: `InfinitScroll_Mail flex=1 row=ListItem_Mail Type=0 gap=8 columns=1`.
//
//     InfinitScroll_Mail->ScrollListSet(mails.Count());     shows other entries, from the top
//     InfinitScroll_Mail->RefillInPlace(mails.Count());     shows other entries, but doesn't scroll
//     InfinitScroll_Mail->RefreshListItem(false);           updates the same entries
//
// SaveLine and SetLine keep the position, too: around a function that fills the list from the top.
#pragma once

#include "ui/framework/RecyclingList.h"

class InfinitScroll : public RecyclingList {
public:
    int ColumnCnt = 1; // rows beside each other; windows may change it before they fill the list

    // --- Filling, besides the functions of the base
    void RefillInPlace(int dataCnt); // shows that many new entries, but doesn't scroll

    // --- Scrolling
    int SaveLine();          // the number of lines above the view; SetLine then scrolls to exactly this position
    void SetLine(int iLine); // scrolls until iLine lines are above the view
    void ResetLine();
    // Scrolls until the entry is in the middle. Entries count from 1; false if there are fewer.
    bool Go_ScrollView_Align_For_WantDataCount(int i32DataCount);
    void ViewPortHitCheck(const Ref<ListItem>& listitem); // scrolls until the whole row is visible
    // Moves the left edge of the view to `width` and its upper edge to `height`, to make room there. With 0, an edge
    // doesn't move.
    void SetViewPortSize(int width, int height);

    InfinitScroll() : RecyclingList(false) {}

protected:
    int Cells() const override { return ColumnCnt; }

private:
    std::optional<float> fSaveContentY; // the exact position from SaveLine, for the next SetLine
};
