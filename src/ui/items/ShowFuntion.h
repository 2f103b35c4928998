// The tag on the chosen item. It names what a second press does: put on, take off or use. There is only one tag, so it
// leaves its cell when another item is chosen.
#pragma once

#include "engine/Ref.h"

class SceneObject;

// Puts the tag on the cell of an item of the inventory.
void ShowFuntion_Inven(const Ref<SceneObject>& cell, uint64_t ui32uique);
void DropTag();     // nothing is chosen any more
void ShowFuntion(); // writes the tag anew, since items or the choice have changed

// What a second press on the item does, in the player's words; empty if it does nothing.
std::string SecondPressOn(uint64_t unique);
