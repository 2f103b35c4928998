// The rows of the window in which things are made: a recipe, one of its materials, and what came out.
#pragma once

#include "ui/framework/ListItem.h"

class Button;
class Image;
class ItemIcon_New;
class Text;

class ListItem_MakeItem : public ListItem {
public:
    void ClickItem(); // chooses this recipe
    void ClickListItem() override { ClickItem(); }

    Ref<ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name;
    Ref<Text> Text_Level;     // from which it can be made
    Ref<Image> _Image_Filter; // over what can't be made now
};

// A press opens a small panel that leads to where the material comes from.
class ListItem_MakeMaterial : public ListItem_MakeItem {
public:
    void ClickListItem() override;
    void ClickTempMaterial();       // another material that will do
    void ClickSelectArrow();        // closes the panel
    void ClickNonSelectArrow();     // opens it, and closes those of the other rows
    void ClickUtillIcon(int index); // opens that window
    void ClickMakeIcon();           // goes to its own recipe

    int Slot = 0;
    Ref<Text> Text_Material_Name;
    Ref<Button> Btn_TempMaterial;
    Ref<SceneObject> _Obj_UtillCon, _Image_Arrow_NonSelect;
    Ref<Text> Text_Sources, Text_Market;
    Ref<Image> _Image_ExchageIcon, _Image_MakeIcon;
    bool _bIsOnUtill = false; // the panel is open

private:
    void ShowPanel(bool isOpen);
    void ShowMarket();
};

class ListItem_MakeResult : public ListItem_MakeItem {
public:
    Ref<Text> Text_Result, Text_Count;
    Ref<Text> Text_More; // beside the result: the quality, and who can't use it yet
};
