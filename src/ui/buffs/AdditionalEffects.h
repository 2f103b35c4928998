// Lasting effects: everything that strengthens the player's character all the time, unlike a buff, which ends. They
// come from the clan, from collections and growth systems, and from passive or trained skills.
#pragma once

#include "protocol/enums/Combat.h"

struct BonusOfToday;
struct SkillData;

namespace AdditionalEffects {

bool IsActive(enum_AddEffectType type); // whether the buff window has a row for it
bool IsAnyHeld();                       // whether the bar of buffs shows its dots, which stand for all lasting effects
bool HoldsNow(const BonusOfToday& bonus); // whether the present time is within the hours of this daily bonus
bool IsClanBuffOn(int buff);              // false if the clan has switched the buff off
bool ComesFrom(const SkillData& skill);
bool ComesFromAnySkill();

// The sum of such effects as a text, with one line for each stat (AdditionalEffects_Stats.cpp,
// AdditionalEffects_Growth.cpp).
std::string Describe(enum_AddEffectType type);
std::string DescribeEightStones(); // for the board that counts; only the older buff window uses it

// --- Sums of stats
using Totals = Dictionary<int, int>; // by Item_Option
inline void Add(Totals& totals, int stat, int value) {
    totals.Ensure(stat) += value;
}
Totals GrowthTotals(enum_AddEffectType type); // for the types that belong to growth systems

} // namespace AdditionalEffects
