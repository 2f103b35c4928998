// The items that the character has found during the power-saving mode: one square for each kind with its count, and one
// for each piece of equipment.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/ui/PointerHandlers.h"

class ItemIcon_New;
class SaveModeCon;

class ListItem_SaveModeItem : public Component, public PointerClickHandler {
public:
    Ref<ItemIcon_New> _ItemIcon;
    const Ref<SaveModeCon>& _Owner(); // the screen with this square; can be null

    void OnPointerClick(PointerData& pointer) override; // shows the item's name

    ListItem_SaveModeItem() : Component(Steps::None) {}

private:
    Ref<SaveModeCon> _owner;
};

class SaveModeItems : public Component {
public:
    void GetItem(int index, bool boundType);
    Ref<SceneObject> CreateListItem(); // makes another square
    void HideItems();

    Ref<SceneObject> GridLayoutGroup_Item;
    Ref<ListItem_SaveModeItem> Template; // what new squares are copies of; null: the first one
    List<Ref<ListItem_SaveModeItem>> list_ListItem_SaveModeItem;
    int getItemCnt = 0; // how many squares are in use
};

// The panel of the older screen. It begins without any squares.
class Panel_BG_SaveMode : public SaveModeItems {
public:
    void SaveModeStart() { HideItems(); }
};
