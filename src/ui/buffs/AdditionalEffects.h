// Lasting effects: everything that strengthens the player's character all the time, unlike a buff, which ends. They
// come from the clan, from collections and growth systems, and from passive or trained skills.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Combat.h"

struct BangpaBuffInfo;
struct BonusOfToday;
struct SkillData;

namespace AdditionalEffects {

List<enum_AddEffectType> Active(); // the kinds that the character has now, in the order of the buff window
bool IsAnyHeld();                  // whether the bar of buffs shows its dots, which stand for all lasting effects
bool HoldsNow(const BonusOfToday& bonus); // whether the present time is within the hours of this daily bonus
// False if the clan has switched the buff off, or if its time is over, of which the server doesn't tell.
bool IsClanBuffOn(const BangpaBuffInfo& buff);
bool ComesFrom(const SkillData& skill);
bool ComesFromAnySkill();

std::string Describe(enum_AddEffectType type); // the sum of such effects as a text, with one line for each stat
std::string DescribeEightStones();             // for the board that counts; only the older buff window uses it

} // namespace AdditionalEffects
