// Which items a transcendence can take. Its main item turns into the new one; two others are given up for it. None of
// them may be worn, locked or part of a saved set of equipment.
#pragma once

class ItemLiveData_New;
class _TextData_TranscendenceItemInfo;

namespace Transcendence {
bool CanBeMain(const ItemLiveData_New& item, int mainItem);
// For a legendary one only the same item will do, for others any of their rank and part.
bool CanBeGiven(const ItemLiveData_New& item, int mainItem, int leastStep);
// The player has all that it takes, now.
bool CanMake(const _TextData_TranscendenceItemInfo& recipe);
} // namespace Transcendence
