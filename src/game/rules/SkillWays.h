// Two skills exclude each other: one hurts bosses more, the other all other monsters. The first point chooses.
#pragma once

#include "engine/Standard.h"

namespace SkillWays {
bool IsOne(int skill);
int First();                   // of those that are learned; 0 without any
int Chosen();                  // 0 while none is
std::string MarkOf(int skill); // behind the name of the chosen one; else nothing
} // namespace SkillWays
