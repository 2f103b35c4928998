// A list that scrolls sideways, in columns of rows. In a layout: `infinitScroll height=200 row=ListItem_Card`.
#pragma once

#include "ui/framework/RecyclingList.h"

class InfinitScroll_Horizontal : public RecyclingList {
public:
    int RowCount = 1; // rows below each other in a column

    void ScrollListSet(int dataCnt); // shows that many new entries, from the start

    InfinitScroll_Horizontal() : RecyclingList(true) {}

protected:
    int Cells() const override { return std::max(RowCount, 1); }
};
