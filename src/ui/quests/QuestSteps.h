// What ways to the goals of quests are made of: who and what is near, and how the own character goes there, talks and
// fights.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class NPC;
class _TextData_QuestInfo_New;

namespace QuestSteps {
int TilesTo(const Int3& tile);              // from the own character
Ref<NPC> NearestOf(const List<int>& kinds); // of those in view, by their indices in the NPC table; alive
// Where the quest is hunted for, if that is near. It must lead to this map.
std::optional<Int3> NearestGround(const _TextData_QuestInfo_New& quest);

// As Journey::To, but he stands still while a window hides where he walks.
bool GoTo(const Int3& tile, std::function<void()> arrived, std::function<bool()> isFarEnough);
void TalkTo(const Ref<NPC>& person); // goes there first
void Fight(const Ref<NPC>& foe);     // the same
bool IsFoughtAlready(const NPC& foe);
} // namespace QuestSteps
