// A row of the older list of what is stored.
#pragma once

#include "engine/Component.h"

class ItemIcon;
class Text;

class WarehouseListItem : public Component {
public:
    void ItemInit();                                                       // empties it
    void SetListItem(int objArrayNum, uint64_t keyUnique, bool invenType); // invenType: without name and price

    Ref<::ItemIcon> ItemIcon;
    Ref<SceneObject> ActiveCon;      // shown with an item
    Ref<SceneObject> Image_InActive; // covers what can't be stored
    Ref<Text> Text_Name, Text_Coin;
    uint64_t KeyUnique = 0; // 0 empty
    int ObjArray = 0;       // its place in the list

    WarehouseListItem() : Component(Steps::None) {}
};
