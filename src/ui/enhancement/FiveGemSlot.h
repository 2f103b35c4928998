// A socket of an item, with the stone that is engraved in it.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;

class FiveGemSlot : public Component {
public:
    void Set_itemIcon_New(int index, bool boundType); // index: the stone's item; 0 for an empty socket

    Ref<ItemIcon_New> _itemIcon_New;
    Ref<Text> _Text_Name;
    Ref<SceneObject> _Obj_Check; // marks the socket that the player has chosen

    FiveGemSlot() : Component(Steps::None) {}
};
