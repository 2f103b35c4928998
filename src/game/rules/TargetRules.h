// Whom skills are used on, and whom blows and skills spare.
#pragma once

#include "engine/Ref.h"

#include <string>

class Clickable;
class _TextData_SKillInfo_New;

namespace TargetRules {
// --- Whom a skill is used on; none when it can't be used
// The player who has pressed it is told when it isn't for what he has selected.
Ref<Clickable> GetSkillTarget_New(const Ref<Clickable>& clickableTarget, const _TextData_SKillInfo_New& skillinfo,
                                  bool bUserClick);
bool PartyCheck(uint32_t fieldUnique);
Ref<Clickable> GetPartyHealTarget(int Range); // who has lost most of his life
Ref<Clickable> GetPartyTarget(int Range);
Ref<Clickable> GetDebuffClearTarget(int Range, int CleansLv);

// --- Who is spared
// Of the NPCs skills hit none of the own side, and none that isn't there to be fought.
bool IsAllowed(const Ref<Clickable>& target);
// Why neither blows nor attack skills can hit another player, as the key of the message; empty when they can.
std::string WhyNotFight(const Clickable& player);
// Attack skills on the own clan, outside the places where players fight.
bool SparesOwnClan(const Clickable& target);
} // namespace TargetRules
