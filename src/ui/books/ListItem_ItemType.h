// An entry of the item book. It shows the wanted item, bright if it is registered.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class ListItem_ItemTypeInfo;
class Text;
class _TextData_ItemDogam;

class ListItem_ItemType : public ListItem {
public:
    // iGrade: the rank of the item; bActive: it is registered
    void ItemTypeSetting(const _TextData_ItemDogam& entry, int iGrade, bool bActive);
    void BadgeState(bool bActive);
    void ClickItem(); // shows the entry in the panel beside the list

    Ref<ItemIcon_New> itemIcon_New;
    List<Ref<SceneObject>> Image_GradeBg; // one for each rank, from 1
    Ref<Text> Text_Name;
    Ref<Image> _Image_NameBg;
    Ref<Image> Go_Filter, Go_NonCompleted, Go_Completed; // a dark cover, and the frames for open and registered entries
    Ref<SceneObject> Go_Badge;
    Ref<ListItem_ItemTypeInfo> listItem_ItemTypeInfo; // the panel beside the list; the window sets it

    int iItemDogam_Index = 0;
    bool bOpenCheck = false; // whether the entry is registered

private:
    void Receive_Name(int iGrade, const std::string& strName);
};
