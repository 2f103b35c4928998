#include "ui/character/StatGains.h"

#include "engine/Numbers.h"
#include "game/rules/HeldSkills.h"
#include "protocol/Limits.h"
#include "protocol/enums/GameState.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"

using Points = StatGains::Points;
using Parts16 = BALANCE_POWER_PARTS16;
using Parts32 = BALANCE_POWER_PARTS32;
using Parts64 = BALANCE_POWER_PARTS64;
using enum CHARACTER_STAT;

// The part of the character's values that comes from the base stats.
namespace {
float At(const Points& stats, CHARACTER_STAT stat) {
    return static_cast<float>(stats[ToInt(stat)]);
}
float Weight(CHARACTER_STAT stat) {
    return TextDataHolder::GetTextData_StatWeight().GetStatWeight(ToInt(stat));
}
int Whole(float value) {
    return TruncateToInt<int>(value);
}

int Most(float ofPoint, CHARACTER_STAT stat, const Points& stats) { // the highest life or energy
    return Whole(ofPoint * At(stats, stat) + Weight(stat) * At(stats, stat));
}
int Attack(CHARACTER_STAT stat, const Points& stats) {
    return Whole((1.5f + Weight(stat)) * At(stats, stat) * 0.5f);
}
int Defence(CHARACTER_STAT stat, const Points& stats) {
    return Whole((0.5f + Weight(stat)) * At(stats, stat) * 0.5f);
}
int ChanceOfCritical(const Points& stats) {
    constexpr int Highest = 70;
    return std::min(Highest, Whole(0.01f * At(stats, DEX) * Weight(DEX) + 0.005f * At(stats, CHA) * Weight(CHA)));
}

int Owed(Parts64 value, const Points& stats) {
    switch (value) {
    case Parts64::HP: return Most(8, CON, stats);
    case Parts64::MP: return Most(5, WIS, stats);
    default: return 0;
    }
}
int Owed(Parts32 value, const Points& stats) {
    switch (value) {
    case Parts32::MELEE_ATTACK_POWER: return Attack(STR, stats);
    case Parts32::RANGED_ATTACK_POWER: return Attack(DEX, stats);
    case Parts32::MAGIC_ATTACK_POWER: return Attack(INT, stats);
    case Parts32::MELEE_ATTACK_DEFENSE: return Defence(STR, stats);
    case Parts32::RANGED_ATTACK_DEFENSE: return Defence(DEX, stats);
    case Parts32::MAGIC_ATTACK_DEFENSE: return Defence(INT, stats);
    case Parts32::INCREASE_HP_RECOVERY: return Whole(0.5f * At(stats, CON));
    case Parts32::INCREASE_MP_RECOVERY: return Whole(0.5f * At(stats, WIS));
    case Parts32::INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE: return Whole(0.3f * At(stats, CHA) + 5 * Weight(CHA));
    case Parts32::INCREASE_WEIGHT: return Whole(0.25f * At(stats, CON));
    case Parts32::CRITICAL_PER: return ChanceOfCritical(stats);
    default: return 0;
    }
}
int Owed(Parts16 value, const Points& stats) {
    const bool isOfStates = value == Parts16::STATUS_RESISTE_PER || value == Parts16::STATUS_HIT_PER;
    return isOfStates ? Whole(0.025f * At(stats, CHA)) : 0;
}
} // namespace

Points StatGains::After() const {
    Points sums = Before;
    for (int stat = 0; stat < sums.Count(); ++stat) sums[stat] += Added[stat];
    return sums;
}
int StatGains::Of(Parts64 value) const {
    return Owed(value, After()) - Owed(value, Before);
}
int StatGains::Of(Parts32 value) const {
    const int gain = Owed(value, After()) - Owed(value, Before), charm = Added[ToInt(CHA)];
    if (value == Parts32::INCREASE_HP_RECOVERY) return gain + HeldSkills::MoreOfPotions(KnownSkill::MoreLife, charm);
    if (value == Parts32::INCREASE_MP_RECOVERY) return gain + HeldSkills::MoreOfPotions(KnownSkill::MoreEnergy, charm);
    return gain;
}
int StatGains::Of(Parts16 value) const {
    return Owed(value, After()) - Owed(value, Before);
}
