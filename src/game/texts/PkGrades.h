// The grades of players by how they fight other players: their names and effects. Grades 0 to 2 are protectors, 3 is an
// ordinary player, 4 to 7 are killers.
#pragma once

#include "engine/Math.h"
#include "engine/Standard.h"

namespace PkGrades {
constexpr int Murderer = 7; // the worst grade; our server gives it to nobody (FightBook::Grade)
std::string HyulgaekGrade(int grade);
std::string InColour(int grade); // the name, in the colour of the grade
Color ColourOf(int grade);
std::string Effect(int grade);             // the effect of the grade; empty for ordinary players
std::string GetBasePkGradeICon(int grade); // the sprite for the effect; empty if there is none
std::string FightTimeLeft(); // " (45초 남음)": how long a fight with players still forbids many actions
} // namespace PkGrades
