// The signs that every icon puts on an item, the older icons too. Another one is a part of its layout, and a line in
// Show.
#pragma once

#include "engine/Component.h"

class ItemLiveData_New;
class _TextData_ItemInfo_New;

class ItemSigns : public Component {
public:
    // item: null hides all signs. owned: null unless the player has it.
    void Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned);

    Ref<SceneObject> _Image_Damage; // covers damaged equipment

    ItemSigns() : Component(Steps::None) {}
};
