// What the monster book waits for, and so has dots for: things that can be handed in, and rewards that can be taken.
#pragma once

#include "engine/Containers.h"

#include <set>

class _TextData_MonsterDogamInfo;

namespace MonsterBookDues {
std::set<int> HeldThings(); // items of the bag that the book may want
bool IsDue(const _TextData_MonsterDogamInfo& monster, const std::set<int>& held);
// A group's own reward waits once those of all its monsters were taken.
bool IsGroupDue(const List<_TextData_MonsterDogamInfo*>& monsters, bool isTaken);
} // namespace MonsterBookDues
