// What strengthens the player for good, beside buffs that run out: the clan, collections, growth systems, and skills
// that are always on or trained.
#pragma once

#include "protocol/enums/Combat.h"

struct BonusOfToday;
struct SkillData;

namespace AdditionalEffects {

bool IsActive(enum_AddEffectType type);   // the buff window has a row for it
bool IsAnyHeld();                         // the buff bar has its dots
bool HoldsNow(const BonusOfToday& bonus); // a bonus of today, within its hours
bool IsClanBuffOn(int buff);              // unless the clan has switched it off
bool ComesFrom(const SkillData& skill);
bool ComesFromAnySkill();

// What it gives as a whole, a line for each stat (AdditionalEffects_Stats.cpp, AdditionalEffects_Growth.cpp).
std::string Describe(enum_AddEffectType type);
std::string DescribeEightStones(); // of the page in use; only the older list tells of them

// --- For those that sum up
using Totals = Dictionary<int, int>; // by Item_Option
inline void Add(Totals& totals, int stat, int value) {
    totals.Ensure(stat) += value;
}
Totals GrowthTotals(enum_AddEffectType type); // of the growth systems

} // namespace AdditionalEffects
