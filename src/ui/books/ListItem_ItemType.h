// An entry of the item book: the item that it asks for, lit once it is registered.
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
    void ItemTypeSetting(const _TextData_ItemDogam& entry, int iGrade, bool bActive); // its item's rank; registered
    void BadgeState(bool bActive);
    void ClickItem(); // shows it in the panel beside the list

    Ref<ItemIcon_New> itemIcon_New;
    List<Ref<SceneObject>> Image_GradeBg; // by grade, from 1
    Ref<Text> Text_Name;
    Ref<Image> _Image_NameBg;
    Ref<Image> Go_Filter, Go_NonCompleted, Go_Completed; // cover and frames
    Ref<SceneObject> Go_Badge;
    Ref<ListItem_ItemTypeInfo> listItem_ItemTypeInfo; // that panel; the window sets it

    int iItemDogam_Index = 0;
    bool bOpenCheck = false; // it is registered

private:
    void Receive_Name(int iGrade, const std::string& strName);
};
