// The inventory.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Inven : public UICon {
public:
    void UpdateRemote(); // the button of the remote storage
    virtual void UpdateInventory(bool IsScrollUpdate, bool IsUpdateByClickTap);
    virtual void SetAddInvenBtn(int invenCnt); // after the number of places has changed
    // Shows what came out of items that were taken apart.
    void ScrapResult(const List<int>& AddItemIndex, const List<bool>& AddItemBoundType, const List<int>& AddItemCount);
};
