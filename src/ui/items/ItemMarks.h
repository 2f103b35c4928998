// The marks on an item's icon that say something about the item wherever it lies, such as that it is damaged. The icons
// of all windows contain them, those of the older ones too, so a new mark is a part here and in content/layout/items/.
#pragma once

#include "engine/Component.h"

class Image;
class ItemLiveData_New;
class _TextData_ItemInfo_New;

class ItemMarks : public Component {
public:
    // Shows those that fit. item: null for what is no item, which has none. owned: null for an item that nobody owns.
    void Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned);

    Ref<Image> _Image_Damage;

    ItemMarks() : Component(Steps::None) {}
};
