// The tag on the chosen item. It names what a second press does: put on, take off or use. There is only one tag, so it
// leaves its cell when another item is chosen.
#pragma once

#include "engine/Ref.h"

class ItemLiveData_New;
class SceneObject;

// Puts the tag on the cell of an item of the inventory.
void ShowFuntion_Inven(const Ref<SceneObject>& cell, uint64_t ui32uique);
void DropTag();         // nothing is chosen any more
void DropFrameAndTag(); // the same, and the cell that was chosen loses its frame
void ShowFuntion();     // writes the tag anew, since items or the choice have changed

// What one does with such an item: put it on, take it off or use it. Empty for other items.
std::string UseInWords(const ItemLiveData_New& item);
// The same, if a second press on the item does it now; otherwise empty.
std::string SecondPressOn(uint64_t unique);
