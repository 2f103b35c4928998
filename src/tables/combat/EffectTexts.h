// The effects of skills and buffs. Their tables give each effect as a kind and a formula for its value
// (protocol/Formulas.h), and here both become a text for the player.
#pragma once

#include "engine/Standard.h"

enum class Skill_Option_Harvolen : int32_t;

// Kinds of effects for which Skill_Option_Harvolen has no names.
namespace EffectKind {
constexpr Skill_Option_Harvolen MoreExperience{64}, MoreCoins{65}, DropChance{107};
// The formula gives the number of another skill, which may happen in addition.
constexpr Skill_Option_Harvolen AnotherSkill{95};
constexpr Skill_Option_Harvolen RaisesSkill{101};
// Two skills have these effects, and a player can raise only one of the two (game/rules/SkillWays.h).
constexpr Skill_Option_Harvolen HurtsBosses{108}, HurtsOtherMonsters{109};
} // namespace EffectKind

// Whose effect it is. BuffBesides: of a buff that another skill may cause in addition (EffectKind::AnotherSkill).
enum class EffectOwner { Skill, Buff, BuffBesides };
// The value as EffectText needs it. The formulas of some kinds give hundredths or ten-thousandths of it, and a few of
// them only in one of the tables.
double ShownValue(Skill_Option_Harvolen kind, double value, EffectOwner owner);

// The text for an effect. Its value replaces "%d" as a number, and "%f" as a percentage.
std::string EffectText(Skill_Option_Harvolen kind, double value);
// The same with the value that the effect had before, such as "피해 +66 → 76".
std::string EffectText(Skill_Option_Harvolen kind, double before, double value);
std::string EffectValueText(Skill_Option_Harvolen kind, double value); // the value alone: "66", "20%"
