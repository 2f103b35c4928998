// The three ways to attack, and what a character's stats (Hero_Stats.cpp) and its battle power (Hero_Power.cpp) share.
#pragma once

#include "protocol/enums/Items.h"
#include "server/Hero.h"

namespace Server {

class Bonuses;

// What raises a kind of attack, and the defence against it. The kinds stand in the order of Power.
struct PowerStats {
    Item_Option AttackOption, DefenceOption; // bonuses
    Effect AttackEffect, DefenceEffect;      // buffs
};
inline constexpr PowerStats powers[]{
    {Item_Option::ITO_MELEE_ATTACK, Item_Option::ITO_MELEE_DEF, Effect::MeleeAttack, Effect::MeleeDefence},
    {Item_Option::ITO_RANGED_ATTACK, Item_Option::ITO_RANGED_DEF, Effect::RangedAttack, Effect::RangedDefence},
    {Item_Option::ITO_SORCERY_ATTACK, Item_Option::ITO_SORCERY_DEF, Effect::MagicAttack, Effect::MagicDefence},
};

size_t AttackKindOf(const World& world, int job);         // how this class attacks, as a place in `powers`
HeroStats OwnStats(const Hero& hero, const World& world); // from level, spent points and learned skills alone
void AddBonuses(HeroStats& stats, const Bonuses& bonuses, size_t attackKind);

} // namespace Server
