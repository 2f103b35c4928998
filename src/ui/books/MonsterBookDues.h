// Finds out where the monster book needs red dots: where the player can hand in items or take rewards.
#pragma once

#include "engine/Containers.h"

#include <set>

class _TextData_MonsterDogamInfo;

namespace MonsterBookDues {
std::set<int> HeldThings(); // the items in the bag that could be handed in
bool IsDue(const _TextData_MonsterDogamInfo& monster, const std::set<int>& held);
// A group gives a reward of its own once the rewards of all its monsters have been taken.
bool IsGroupDue(const List<_TextData_MonsterDogamInfo*>& monsters, bool isTaken);
} // namespace MonsterBookDues
