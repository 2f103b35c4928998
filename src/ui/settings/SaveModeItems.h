// What was gained while the screen is dark: one square for each kind with how often it came, and one for each piece of
// equipment.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/ui/PointerHandlers.h"

class ItemIcon_New;
class SaveModeCon;

class ListItem_SaveModeItem : public Component, public PointerClickHandler {
public:
    Ref<ItemIcon_New> _ItemIcon;
    const Ref<SaveModeCon>& _Owner(); // the screen on which it lies; may be missing

    void OnPointerClick(PointerData& pointer) override; // names the item

    ListItem_SaveModeItem() : Component(Steps::None) {}

private:
    Ref<SaveModeCon> _owner;
};

class SaveModeItems : public Component {
public:
    void GetItem(int index, bool boundType);
    Ref<SceneObject> CreateListItem(); // a further square, as the first one
    void HideItems();

    Ref<SceneObject> GridLayoutGroup_Item;
    List<Ref<ListItem_SaveModeItem>> list_ListItem_SaveModeItem;
    int getItemCnt = 0; // those in use
};
