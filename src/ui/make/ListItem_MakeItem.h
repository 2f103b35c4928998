// Rows of the window UICon_Make and its result: a recipe, a material of the chosen recipe, and an item that was made.
#pragma once

#include "engine/Math.h"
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
    Ref<Text> Text_Name;      // of a material how many there are: its name is in Text_Material_Name
    Ref<Text> Text_Level;     // the level from which the player can make it
    Ref<Image> _Image_Filter; // covers a recipe that can't be made now, or a material that is missing
};

// A material of the chosen recipe. A press opens a small panel, which leads to where the player can get it.
class ListItem_MakeMaterial : public ListItem_MakeItem {
public:
    void ClickListItem() override;
    void ClickTempMaterial();       // lets the player choose another material that also fits
    void ClickSelectArrow();        // closes the panel
    void ClickNonSelectArrow();     // opens the panel, and closes those of the other rows
    void ClickUtillIcon(int index); // opens the window with that number, such as the market
    void ClickMakeIcon();           // shows the recipe that makes the material

    int Slot = 0; // the place of the material in the recipe, from 0
    Ref<Text> Text_Material_Name;
    Ref<Button> Btn_TempMaterial;
    Ref<SceneObject> _Obj_UtillCon, _Image_Arrow_NonSelect;
    Ref<Text> Text_Sources, Text_Market;
    Ref<Image> _Image_ExchageIcon, _Image_MakeIcon;
    bool _bIsOnUtill = false; // true while the panel is open

protected:
    void Created() override;

private:
    void ShowPanel(bool isOpen);
    void ShowMarket();
    struct {
        Vector2 Min, Max;
        float Font = 0;
    } usualName; // how the name stands while the panel is closed
};

class ListItem_MakeResult : public ListItem_MakeItem {
public:
    Ref<Text> Text_Result, Text_Count;
    Ref<Text> Text_More; // a note beside the result: the quality, or the level that the item needs
};
