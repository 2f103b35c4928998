// Skills that the own character can learn: where to learn them, and which one to suggest.
#pragma once

#include "engine/Containers.h"

enum class SkillLack;

namespace Learnable {
SkillLack LackFor(int skill);  // what he lacks for it beside the price and the book, see protocol/SkillTerms.h
int WayTo(int skill);          // the warp to the teacher, or to the shop that sells the book; 0 if there is no way
bool IsWithinReach(int skill); // whether the character could learn it and pay for it now
// The cheapest skill within his reach, except for those in `except`; 0 if there is none. Outside of villages always 0,
// because the teacher is too far away.
int Cheapest(const List<int>& except);
} // namespace Learnable
