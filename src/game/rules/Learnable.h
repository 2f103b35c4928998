// Skills that the own character can learn: where to learn them, and which one to suggest.
#pragma once

#include "engine/Containers.h"

namespace Learnable {
int WayTo(int skill);          // the warp to the teacher, or to the shop that sells the book; 0 if there is no way
bool IsWithinReach(int skill); // whether the character could learn it and pay for it now
// The cheapest skill within his reach, except for those in `except`; 0 if there is none. Outside of villages always 0,
// because the teacher is too far away.
int Cheapest(const List<int>& except);
} // namespace Learnable
