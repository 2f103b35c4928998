// A socket of an item with the stone in it.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;

class FiveGemSlot : public Component {
public:
    void Set_itemIcon_New(int index, bool boundType); // 0 for an empty one

    Ref<ItemIcon_New> _itemIcon_New;
    Ref<Text> _Text_Name;
    Ref<SceneObject> _Obj_Check; // it is the one that is worked on

    FiveGemSlot() : Component(Steps::None) {}
};
