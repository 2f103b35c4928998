// The marks on an item's icon that say something about the item wherever it lies, such as that it is damaged. The icons
// of all windows contain them, those of the older ones too, so a new mark is a part here and in content/layout/items/.
#pragma once

#include "engine/Component.h"

class Image;
class ItemLiveData_New;
class _TextData_ItemInfo_New;
enum class CornerOf;

// The number in the corner of an item's icon, with its colour: "+3" for the step of equipment, "12" for how many there
// are of anything else. The icons of all windows write it. The first is for what the player owns, and knows the whole
// stack; the second for rewards, offers and a part of a stack. item: null for what is no item.
std::string NumberInCorner(const _TextData_ItemInfo_New& item, const ItemLiveData_New& owned, CornerOf icon);
std::string NumberInCorner(const _TextData_ItemInfo_New* item, int64_t stepOrCount, CornerOf icon);

class ItemMarks : public Component {
public:
    // Shows those that fit. item: null for what is no item, which has none. owned: null for an item that nobody owns.
    void Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned);
    // The "+" on equipment that is better than what the player wears. Only the bag and the list of what he chooses from
    // it call this, after Show, which hides the mark.
    void ShowIfBetter(const ItemLiveData_New& owned);

    Ref<Image> _Image_Damage, _Image_Better;

    ItemMarks() : Component(Steps::None) {}
};
