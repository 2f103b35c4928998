// The inventory.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_Item_S;
enum class enum_UICon_Item_DetailOpenType : int32_t;

class UICon_Inven : public UICon {
public:
    void SetRectTransform(enum_UICon_Item_DetailOpenType type); // lays itself out for who opened it
    void UpdateRemote();                                        // the button of the remote storage
    virtual void UpdateInventory(bool IsScrollUpdate, bool IsUpdateByClickTap);
    virtual void SetAddInvenBtn(int invenCnt); // after the number of places has changed
    // Shows what came out of items that were taken apart.
    void ScrapResult(const List<int>& AddItemIndex, const List<bool>& AddItemBoundType, const List<int>& AddItemCount);
    void DeSelect(); // no item is chosen any more

    uint64_t Selected_ItemID = 0; // the chosen item; 0 none
    List<Ref<ListItem_Item_S>> list_itemList;
};
