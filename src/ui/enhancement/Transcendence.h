// Which items the player can use for a transcendence. The main item turns into a new item, and two other items are used
// up. None of them may be worn, locked or part of a saved set of equipment.
#pragma once

class ItemLiveData_New;
class _TextData_TranscendenceItemInfo;

namespace Transcendence {
// mainItem: the index of the main item in the table of items; leastStep: the step that the other items need.
bool CanBeMain(const ItemLiveData_New& item, int mainItem);
// Whether the item can be used up for that main item, see CanBeGivenFor.
bool CanBeGiven(const ItemLiveData_New& item, int mainItem, int leastStep);
// Whether the player has all items, the material and the money for the recipe now.
bool Makeable(const _TextData_TranscendenceItemInfo& recipe);
} // namespace Transcendence
