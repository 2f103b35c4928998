// Single actions that lead to the goal of a quest: finding people and monsters nearby, going there, talking and
// fighting.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class NPC;
class _TextData_QuestInfo_New;

namespace QuestSteps {
// The distances, in tiles, at which something changes while a player comes nearer to the foes of a quest.
constexpr int PlaceIsNear = 14; // from here on the place of a single foe is near, though he may not be in view yet
constexpr int FoeIsNear = 12;   // and from here on the foe himself
constexpr int AtPlace = 10;     // who is farther from his monsters goes to their place first
constexpr int SeenByFoe = 9;    // a foe notices who is this near
constexpr int InReach = 6;      // who is farther from a foe goes nearer before he attacks, unless the way is free

int TilesTo(const Int3& tile); // from the player's character
// the nearest living one in view of these kinds, which are indices of the NPC table; null when there is none
Ref<NPC> NearestOf(const List<int>& kinds);
// The nearest place where the quest's monsters are, if it isn't too far. The quest must lead to the present map.
std::optional<Int3> NearestGround(const _TextData_QuestInfo_New& quest);

// Walks there, and calls `arrived` at the end, or as soon as isFarEnough is true on the way. While an open window hides
// the way, the character stands still. False if no way leads there.
bool GoTo(const Int3& tile, std::function<void()> arrived, std::function<bool()> isFarEnough);
void TalkTo(const Ref<NPC>& person);  // walks to the person first
void Fight(const Ref<NPC>& foe);      // walks to the foe first
bool IsFoughtAlready(const NPC& foe); // he has struck the player, or is his target
} // namespace QuestSteps
