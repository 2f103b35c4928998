// Chooses the target of a skill. Which targets may be attacked is decided in AttackRules.h.
#pragma once

#include "engine/Ref.h"

class Clickable;
class _TextData_SKillInfo_New;

namespace TargetRules {
// --- The target of a skill; null if the skill can't be used
// With bUserClick the player has pressed the skill himself, so he is told if it can't be used on the selected target.
Ref<Clickable> GetSkillTarget_New(const Ref<Clickable>& clickableTarget, const _TextData_SKillInfo_New& skillinfo,
                                  bool bUserClick);
bool PartyCheck(uint32_t fieldUnique);
Ref<Clickable> GetPartyHealTarget(int Range);        // the party member who has lost the largest part of his life
bool Restores(const _TextData_SKillInfo_New& skill); // whether the skill gives back life or energy
constexpr float NeedsHelpBelow = 0.75f;              // the part of his life or energy that somebody has left
// For automatic skills: the player or party member who has lost the largest part of what the skill gives back; null
// while nobody needs it.
Ref<Clickable> GetWeakened(const _TextData_SKillInfo_New& skill);
Ref<Clickable> GetPartyTarget(int Range);
Ref<Clickable> GetDebuffClearTarget(int Range, int CleansLv);
} // namespace TargetRules
