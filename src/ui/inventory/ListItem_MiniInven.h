// Something that can be picked, or a material that is missing, with a word on what it does for the window that asks.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class ItemLiveData_New;
class Text;

class ListItem_MiniInven : public ListItem {
public:
    void SetListItem(const std::shared_ptr<ItemLiveData_New>& LiveData);
    void SetListItem(int iItemIndex); // the player has none; an unknown one hides the row
    void Check_On_Off(bool bOnOff);
    bool Holds(uint64_t unique) const;
    void ClickListItem() override;

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _Text_ItemName, _Text_ItemStats;
    Ref<SceneObject> _Image_Blur, _Image_Lock, _Image_Selected;

private:
    bool ShowItem(int index, bool isBound, int held);
    void SetStats(const std::string& stats);
};
