// Gates of a castle that the player has seen shut. They bar the way until they fall, also while they are out of view.
#pragma once

#include "engine/Math.h"

#include <unordered_set>

class NPC;

namespace ShutGates {
void Keep(const NPC& gate); // called when a gate goes out of view
void SeeAgain(const Int3& tile);
void Fall(int gate); // all of that kind, by the NPC table
void Forget();       // another map
void Bar(std::unordered_set<Int3>& tiles);
} // namespace ShutGates
