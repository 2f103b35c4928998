// A row of UICon_MiniInven: an item that can be picked, or a material that the player doesn't have, with a note on its
// use.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;
class Text;
class _TextData_ItemInfo_New;

class ListItem_MiniInven : public ListItem {
public:
    void SetListItem(const std::shared_ptr<ItemLiveData_New>& LiveData);
    // An item that the player doesn't have; hides the row if the item table has no such item.
    void SetListItem(int iItemIndex);
    void Check_On_Off(bool bOnOff);
    bool Holds(uint64_t unique) const;
    void ClickListItem() override;

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _Text_ItemName, _Text_ItemStats;
    Ref<SceneObject> _Image_Blur, _Image_Lock, _Image_Selected;

private:
    // The item's row of the table; null if there is none, and then this row of the list is hidden.
    const _TextData_ItemInfo_New* ShowItem(int index, bool isBound);
    void SetStats(const List<std::string>& lines);
};
