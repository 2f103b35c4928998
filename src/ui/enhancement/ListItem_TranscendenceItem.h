// A recipe of the transcendence window, by the item that it makes.
#pragma once

#include "ui/framework/ListItem.h"

class ItemIcon_New;
class Text;
class _TextData_TranscendenceItemInfo;

class ListItem_TranscendenceItem : public ListItem {
public:
    void SetData(const _TextData_TranscendenceItemInfo& recipe);
    void ClickListItem() override;
    void ClickInfo(); // the item's details

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name;
    Ref<SceneObject> _Image_Filter; // covers what can't be made now
};
