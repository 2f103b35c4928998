// A list that scrolls sideways, in columns of rows. In a layout: `infinitScroll height=200 row=ListItem_Card`.
#pragma once

#include "ui/framework/RecyclingList.h"

class InfinitScroll_Horizontal : public RecyclingList {
public:
    int RowCount = 1; // rows below each other in a column

    InfinitScroll_Horizontal() : RecyclingList(true) {}

protected:
    int Cells() const override { return std::max(RowCount, 1); }
};
