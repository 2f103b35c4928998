// In which units formulas (Formulas.h) give the effects of skills and buffs.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/Combat.h"

// Kinds of effects for which Skill_Option_Harvolen has no names.
namespace EffectKind {
constexpr Skill_Option_Harvolen MoreExperience{64}, MoreCoins{65}, DropChance{107};
// The formula gives the number of another skill, which may happen in addition.
constexpr Skill_Option_Harvolen AnotherSkill{95};
constexpr Skill_Option_Harvolen RaisesSkill{101};
constexpr Skill_Option_Harvolen HurtsOtherMonsters{109};
} // namespace EffectKind

// By what the value of a formula is divided. Kinds without a row are written as they are.
struct EffectUnit {
    Skill_Option_Harvolen Kind;
    double OfSkills, OfBuffs, OfBuffsBesides;
};
inline constexpr EffectUnit effectUnits[]{{Skill_Option_Harvolen::ATTACK_CONTINUOUS, 10000, 10000, 1},
                                          {EffectKind::HurtsOtherMonsters, 10000, 10000, 10000},
                                          {EffectKind::MoreExperience, 100, 100, 100},
                                          {EffectKind::MoreCoins, 100, 100, 100},
                                          {EffectKind::DropChance, 1, 100, 100},
                                          // No skill or buff has these so far.
                                          {Skill_Option_Harvolen{66}, 100, 100, 100},
                                          {Skill_Option_Harvolen{96}, 10000, 10000, 10000}};

// Whose effect it is. BuffBesides: of a buff that another skill may cause in addition (EffectKind::AnotherSkill).
enum class EffectOwner { Skill, Buff, BuffBesides };
// The value as texts show it (EffectText), and as the server counts what skills do.
constexpr double ShownValue(Skill_Option_Harvolen kind, double value, EffectOwner owner) {
    const auto* unit = std::ranges::find(effectUnits, kind, &EffectUnit::Kind);
    if (unit == std::end(effectUnits)) return value;
    switch (owner) {
    case EffectOwner::Skill: return value / unit->OfSkills;
    case EffectOwner::Buff: return value / unit->OfBuffs;
    case EffectOwner::BuffBesides: return value / unit->OfBuffsBesides;
    }
    return value;
}
