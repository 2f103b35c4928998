// The names and effects of a FightGrade, which a player has by how he fights others.
#pragma once

#include "engine/Math.h"
#include "engine/Standard.h"
#include "protocol/FightRanks.h"

namespace PkGrades {
constexpr bool IsMurderer(int grade) { // the worst grade: maps mark him, and no warp takes him elsewhere
    return grade >= FightGrade::Murderer;
}
std::string HyulgaekGrade(int grade);
std::string InColour(int grade); // the name, in the colour of the grade
Color ColourOf(int grade);
std::string Effect(int grade);             // the effect of the grade; empty for ordinary players
std::string GetBasePkGradeICon(int grade); // the sprite for the effect; empty if there is none
std::string FightTimeLeft(); // " (45초 남음)": how long a fight with players still forbids many actions
} // namespace PkGrades
