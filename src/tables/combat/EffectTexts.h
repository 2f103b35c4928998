// The effects of skills and buffs. Their tables give each effect as a kind and a formula for its value
// (protocol/Formulas.h), and here both become a text for the player.
#pragma once

#include "protocol/EffectUnits.h"

// The text for an effect. Its value replaces "%d" as a number, and "%f" as a percentage.
std::string EffectText(Skill_Option_Harvolen kind, double value);
// The same with the value that the effect had before, such as "피해 +66 → 76".
std::string EffectText(Skill_Option_Harvolen kind, double before, double value);
std::string EffectValueText(Skill_Option_Harvolen kind, double value); // the value alone: "66", "20%"
