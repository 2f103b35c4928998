// A grid for any number of entries that fills its view with a fixed number of columns and rows, whatever the size of
// the view. A class derived from it fills the cells:
//
//     class Shelf : public ItemInfinityScroll {
//         void SetItemData(int cell, int entry, bool isShown) override { ... } // BaseItems[cell] shows that entry
//     };
//
// In a layout: `Shelf m_ViewSize=3,4 row=ListItem_Tea gap=5 pad=10`. InfiniteScrollBase says how it is filled.
#pragma once

#include "ui/older/InfiniteScrollBase.h"

class ItemInfinityScroll : public InfiniteScrollBase {
public:
    void Init() override;

    Vector2 m_ViewSize{1, 1}; // columns and rows

    ItemInfinityScroll() { ItemSizeState = ITEM_SIZE_STATE::CUSTOM_SIZE; }
};
