#include "ui/character/StatGains.h"

#include "engine/Numbers.h"
#include "game/rules/HeldSkills.h"
#include "protocol/Limits.h"
#include "protocol/StatFormulas.h"
#include "protocol/enums/GameState.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_StatWeight.h"

using Points = StatGains::Points;
using Parts16 = BALANCE_POWER_PARTS16;
using Parts32 = BALANCE_POWER_PARTS32;
using Parts64 = BALANCE_POWER_PARTS64;
using enum CHARACTER_STAT;

// The part of the character's values that comes from the base stats.
namespace {
int At(const Points& stats, CHARACTER_STAT stat) {
    return stats[ToInt(stat)];
}
int Weight(CHARACTER_STAT stat) { // in thousandths, as the formulas take it
    return RoundToInt<int>(1000 * TextDataHolder::GetTextData_StatWeight().GetStatWeight(ToInt(stat)));
}
int Brought(int (*formula)(int stat, int weight), CHARACTER_STAT stat, const Points& stats) {
    return formula(At(stats, stat), Weight(stat));
}

int Owed(Parts64 value, const Points& stats) {
    switch (value) {
    case Parts64::HP: return Brought(StatFormulas::Life, CON, stats);
    case Parts64::MP: return Brought(StatFormulas::Energy, WIS, stats);
    default: return 0;
    }
}
int Owed(Parts32 value, const Points& stats) {
    using namespace StatFormulas;
    switch (value) {
    case Parts32::MELEE_ATTACK_POWER: return Brought(Attack, STR, stats);
    case Parts32::RANGED_ATTACK_POWER: return Brought(Attack, DEX, stats);
    case Parts32::MAGIC_ATTACK_POWER: return Brought(Attack, INT, stats);
    case Parts32::MELEE_ATTACK_DEFENSE: return Brought(Defence, STR, stats);
    case Parts32::RANGED_ATTACK_DEFENSE: return Brought(Defence, DEX, stats);
    case Parts32::MAGIC_ATTACK_DEFENSE: return Brought(Defence, INT, stats);
    case Parts32::INCREASE_HP_RECOVERY: return MoreOfPotions(At(stats, CON));
    case Parts32::INCREASE_MP_RECOVERY: return MoreOfPotions(At(stats, WIS));
    case Parts32::INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE: return Brought(CriticalDamageIgnored, CHA, stats);
    case Parts32::INCREASE_WEIGHT: return CarriedWeight(At(stats, CON));
    case Parts32::CRITICAL_PER: return CriticalPercent(At(stats, DEX), Weight(DEX), At(stats, CHA), Weight(CHA));
    default: return 0;
    }
}
int Owed(Parts16 value, const Points& stats) {
    const bool isOfStates = value == Parts16::STATUS_RESISTE_PER || value == Parts16::STATUS_HIT_PER;
    return isOfStates ? StatFormulas::ChanceOfStates(At(stats, CHA)) : 0;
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
