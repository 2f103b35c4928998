// What a second press on an item of the bag does, or on one that the player wears: put on, take off or use. The tag on
// the chosen item names it. There is only one tag, so it leaves its cell when another item is chosen.
#pragma once

#include "engine/Ref.h"

class ItemLiveData_New;
class SceneObject;
enum class enum_UICon_Item_DetailOpenType : int32_t;

// Whether a press uses the item: the second one does. chosen: the item that was pressed before. The bags and the
// windows of equipment ask this, the older ones too. The tutorial has its players press twice
// (Tutorial_Control::ShowItem).
bool PressUses(uint64_t pressed, uint64_t chosen);
// Uses the item if its details are open, as their first button does. False otherwise: then this press chooses it.
bool UseByPress(uint64_t unique, enum_UICon_Item_DetailOpenType openedAs);

// Puts the tag on the cell of an item of the inventory.
void ShowFuntion_Inven(const Ref<SceneObject>& cell, uint64_t ui32uique);
void DropTag();         // nothing is chosen any more
void DropFrameAndTag(); // the same, and the cell that was chosen loses its frame
void ShowFuntion();     // writes the tag anew, since items or the choice have changed

// What one does with such an item: put it on, take it off or use it. Empty for other items.
std::string UseInWords(const ItemLiveData_New& item);
// The same, if a second press on the item does it now; otherwise empty.
std::string SecondPressOn(uint64_t unique);
