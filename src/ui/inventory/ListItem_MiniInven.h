// A row of UICon_MiniInven: an item that can be picked, or a material that the player doesn't have, with a note on its
// use.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;
class Text;
struct UseNote;

class ListItem_MiniInven : public ListItem {
public:
    // use: for equipment it can be empty; then its stats are shown.
    void SetListItem(const std::shared_ptr<ItemLiveData_New>& LiveData, const UseNote& use);
    void SetListItem(int iItemIndex, const UseNote& use); // an item that the player doesn't have
    void Check_On_Off(bool bOnOff);
    void ItemLockCheck(const ItemLiveData_New& LiveData); // a locked item is covered, with a lock on it
    bool Holds(uint64_t unique) const;
    void ClickListItem() override;

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _Text_ItemName, _Text_ItemStats;
    Ref<SceneObject> _Image_Blur, _Image_Selected;
    Ref<SceneObject> _Image_Lock; // only layouts that have it mark locked items

private:
    bool ShowItem(int index, bool isBound); // false, and the row is hidden, if the item table has no such item
    void SetStats(const List<std::string>& lines);
};
