// The formulas in the tables of skills and buffs (Harvolen_SkillInfo, Harvolen_BuffInfo), which tell how strong each
// effect is. The server counts by them, and the client's texts name what they come to.
#pragma once

#include "engine/Standard.h"

// Calculates a formula. Its parts are separated by "|": numbers, + - * / ( ), and a < b, which shifts a to the left by
// b bits. Any other part counts as 1, as a factor that changes nothing. A wrong formula gives 0 and is logged.
double EvaluateFormula(std::string_view formula);
