// Whom skills are used on. Whom they may attack stands in AttackRules.h.
#pragma once

#include "engine/Ref.h"

class Clickable;
class _TextData_SKillInfo_New;

namespace TargetRules {
// --- Whom a skill is used on; none when it can't be used
// The player who has pressed it is told when it isn't for what he has selected.
Ref<Clickable> GetSkillTarget_New(const Ref<Clickable>& clickableTarget, const _TextData_SKillInfo_New& skillinfo,
                                  bool bUserClick);
bool PartyCheck(uint32_t fieldUnique);
Ref<Clickable> GetPartyHealTarget(int Range);        // who has lost most of his life
bool Restores(const _TextData_SKillInfo_New& skill); // life or energy
// For who casts by itself: who has lost most of what the skill restores; none while everybody has enough.
Ref<Clickable> GetWeakened(const _TextData_SKillInfo_New& skill);
Ref<Clickable> GetPartyTarget(int Range);
Ref<Clickable> GetDebuffClearTarget(int Range, int CleansLv);
} // namespace TargetRules
