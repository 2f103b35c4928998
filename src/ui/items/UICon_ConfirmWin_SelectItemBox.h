// Lets the player choose one thing out of a box.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_Item_S;

class UICon_ConfirmWin_SelectItemBox : public UICon {
public:
    void Set(uint64_t unique, int boxIndex, int count);
    void ResultProcess(int iResult, int iSelectItemIndex, bool bBoundType, int iItemCount);
    void Click_ListItem(const Ref<ListItem_Item_S>& cell);
};
