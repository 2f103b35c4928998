// Two skills exclude each other: one does more damage to bosses, the other to all other monsters. The player chooses by
// raising one of them.
#pragma once

#include "engine/Standard.h"

namespace SkillWays {
bool IsOne(int skill);
int First();  // the first of the two skills that the player has learned; 0 if he has neither
int Chosen(); // the skill that the player has chosen; 0 while he hasn't
// A mark behind the name: that he has chosen this skill, or, while he hasn't chosen, that he can. Empty for all others.
std::string MarkOf(int skill);
} // namespace SkillWays
