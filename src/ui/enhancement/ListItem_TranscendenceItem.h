// A recipe in the transcendence window, shown as the item that it makes.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class Text;
class _TextData_TranscendenceItemInfo;

class ListItem_TranscendenceItem : public ListItem {
public:
    void SetData(const _TextData_TranscendenceItemInfo& recipe);
    void ClickListItem() override;
    void ClickInfo(); // opens the item's details

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name;
    Ref<SceneObject> _Image_Filter; // covers items that the player can't make now
};
