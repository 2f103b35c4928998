// What skills and buffs do stands in their tables as a kind and a formula for its value. Both are shown in the same
// words.
#pragma once

#include "engine/Standard.h"

enum class Skill_Option_Harvolen : int32_t;

// Tokens are separated by "|": numbers, + - * / ( ), and a < b, which shifts a to the left by b bits. A token that is
// none of these counts as 1. A formula that doesn't add up gives 0 and is logged.
double EvaluateFormula(std::string_view formula);

// Kinds of effects that have no name among the others.
namespace EffectKind {
constexpr Skill_Option_Harvolen MoreExperience{64}, MoreCoins{65}, DropChance{107};
constexpr Skill_Option_Harvolen AnotherSkill{95}; // the formula gives a skill, which may happen besides
constexpr Skill_Option_Harvolen RaisesSkill{101};
constexpr Skill_Option_Harvolen HurtsBosses{108}, HurtsOtherMonsters{109}; // a player raises only one of these skills
} // namespace EffectKind

// Formulas give some kinds in hundredths or ten-thousandths. This is the value for the words below.
double ShownValue(Skill_Option_Harvolen kind, double value);

// The words for one effect, with its value as a number where they have "%d" and as a percentage where they have "%f".
std::string EffectText(Skill_Option_Harvolen kind, double value);
