// What skills and buffs do stands in their tables as a kind and a formula for its value. Both are shown in the same
// words.
#pragma once

#include "engine/Standard.h"

// Tokens are separated by "|": numbers, + - * / ( ), and a < b, which shifts a to the left by b bits. A token that is
// none of these counts as 1. A formula that doesn't add up gives 0 and is logged.
double EvaluateFormula(std::string_view formula);

// The numbers of Skill_Option_Harvolen end at 63. These are the kinds after them that rules and texts ask for.
namespace EffectKind {
enum : int {
    MoreExperience = 64,
    MoreCoins = 65,
    AnotherSkill = 95, // the formula gives a skill, which may happen besides
    RaisesSkill = 101,
    DropChance = 107,
    HurtsBosses = 108, // of these two skills a player raises only one
    HurtsOtherMonsters = 109
};
} // namespace EffectKind

// Formulas give some kinds in hundredths or ten-thousandths. This is the value for the words below.
double ShownValue(int effectType, double value);

// The words for one effect, with its value as a number where they have "%d" and as a percentage where they have "%f".
std::string EffectText(int effectType, double value);
