// What a player's standing among those who fight players is called, and what it brings. Protectors come first, then
// most people with 3, and killers last.
#pragma once

#include "engine/Math.h"
#include "engine/Standard.h"

namespace PkGrades {
constexpr int Murderer = 7; // the worst grade
std::string HyulgaekGrade(int grade);
std::string InColour(int grade); // the same, in the colour of the standing
Color ColourOf(int grade);
std::string Effect(int grade);             // empty for most people
std::string GetBasePkGradeICon(int grade); // the sprite for that effect; empty without one
std::string FightTimeLeft();               // of a fight that keeps the player from much: " (45초 남음)"
} // namespace PkGrades
