// A row of the older list of what is stored: an item, its name and its price. Items that can't be stored are covered.
#pragma once

#include "engine/Component.h"

class ItemIcon;
class Text;

class WarehouseListItem : public Component {
public:
    void ItemInit(); // empties the row
    // objArrayNum: the row's place in the list; keyUnique: what it shows of the storage; invenType: with the icon alone
    void SetListItem(int objArrayNum, uint64_t keyUnique, bool invenType);

    Ref<::ItemIcon> ItemIcon;
    Ref<SceneObject> ActiveCon; // holds what only a filled row has
    Ref<SceneObject> Image_InActive;
    Ref<Text> Text_Name, Text_Coin;
    uint64_t KeyUnique = 0; // 0: the row is empty
    int ObjArray = 0;

    WarehouseListItem() : Component(Steps::None) {}
};
