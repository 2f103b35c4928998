// An older row for something that a clone has.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class ListItem_CloneInventory : public Component {
public:
    void SetImageItem(int i32Cnt, int i32Index); // without any, or for an unknown item, the row is empty

    Ref<Image> _imgItem;
    Ref<Text> _txtItemCount, _txtItemIndex;

    ListItem_CloneInventory() : Component(Steps::None) {}
};
