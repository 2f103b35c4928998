/*
 * Adjusts the damage of a blow in whole numbers. Sharpened and Ranked add what the fighter brings,
 * and Softened lets the victim evade or lessen it; each returns a new Blow and leaves its own as
 * it was. Softened also moves on the victim's Evasion sum, so it should run once for each blow.
 * The two functions at the end pick bonuses by how the hero's job attacks.
 */
#include "server/field/Blow.h"

#include "protocol/enums/Items.h"
#include "server/field/FightBook.h"
#include "server/field/Villains.h"
#include "server/growth/Bonuses.h"

namespace Server {

Blow Blow::Sharpened(const Bonuses& bonuses) const {
    Blow blow = *this;
    // The percentage comes first, so the critical bonus isn't multiplied: 200 with 15 percent and
    // 30 critical gives 230, then 260.
    blow.Damage += blow.Damage * static_cast<uint32_t>(bonuses.Of(Item_Option::ITO_ADD_FINAL_DAMAGE)) / 100;
    if (blow.IsCritical) blow.Damage += static_cast<uint32_t>(bonuses.Of(Item_Option::ITO_CRITICAL_DAMAGE));
    return blow;
}

Blow Blow::Ranked(const Hero& fighter) const {
    const auto percent = static_cast<uint32_t>(fighter.Of<FightBonus>().Percent);
    return {Damage + Damage * percent / 100, IsCritical};
}

namespace {
// Decides whether a blow is evaded. With 20 percent exactly every fifth blow is evaded, without any luck.
struct Evasion {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // less than one blow is lost by that
    int Sum = 0;
    bool Dodges(int percent) {
        // The remainder is carried over. At 30 percent the sums are 30, 60, 90 and 120: the fourth
        // blow is evaded and 20 stays.
        Sum += std::max(percent, 0);
        if (Sum < 100) return false;
        Sum -= 100;
        return true;
    }
};
} // namespace
Blow Blow::Softened(const Bonuses& ofVictim, Hero& victim, int evades) const {
    if (victim.Of<Evasion>().Dodges(evades)) return {};
    Blow blow = *this;
    const int less = ofVictim.Of(Item_Option::ITO_CRITICAL_DAMAGE_IGNORE);
    // Leaves at least 1: a critical blow of 50 against 80 loses only 49. Without the limit the
    // unsigned damage would wrap around.
    if (blow.IsCritical && less > 0) blow.Damage -= std::min(blow.Damage - 1, static_cast<uint32_t>(less));
    constexpr int MostPercent = 90; // nobody becomes invulnerable
    const int percent = std::clamp(ofVictim.Of(Item_Option::ITO_ADD_FINAL_DAMAGE_IGNORE), 0, MostPercent);
    blow.Damage -= blow.Damage * static_cast<uint32_t>(percent) / 100;
    // Works on the damage already lessened: 200 less 50 percent is 100, and 10 percent more makes
    // 110.
    blow.Damage += blow.Damage * static_cast<uint32_t>(victim.Of<Villainy>().MoreDamage()) / 100;
    return blow;
}

int AddedAttack(const Hero& hero, const World& world, const Bonuses& bonuses, Item_Option against) {
    constexpr std::array ofKind{Item_Option::ITO_MELEE_DAMAGE, Item_Option::ITO_RANGED_DAMAGE,
                                Item_Option::ITO_SORCERY_DAMAGE}; // in the order of Power
    return bonuses.Of(against) + bonuses.Of(ofKind[static_cast<size_t>(world.Jobs.at(hero.Job).Attacks)]);
}
int AddedToSkills(const Hero& hero, const World& world, const Bonuses& bonuses) {
    constexpr std::array ofKind{Item_Option::ITO_MELEE_SKILL_DAMAGE, Item_Option::ITO_RANGED_SKILL_DAMAGE,
                                Item_Option::ITO_SORCERY_SKILL_DAMAGE}; // in the order of Power
    return bonuses.Of(ofKind[static_cast<size_t>(world.Jobs.at(hero.Job).Attacks)]);
}

} // namespace Server
