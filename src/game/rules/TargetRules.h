// Chooses the target of a skill. Which targets may be attacked is decided in AttackRules.h.
#pragma once

#include "engine/Ref.h"

class Clickable;
class _TextData_SKillInfo_New;

namespace TargetRules {
// Whether somebody or something may be chosen without a press of the player on it: by the hunt, and by the key for the
// next target.
bool MayBeSought(const Clickable& object);

// The target of a skill; null if the skill can't be used. With bUserClick the player has pressed the skill himself, so
// he is told if it can't be used on the selected target.
Ref<Clickable> GetSkillTarget_New(const Ref<Clickable>& clickableTarget, const _TextData_SKillInfo_New& skillinfo,
                                  bool bUserClick);

// --- Whom skills help
bool PartyCheck(uint32_t fieldUnique);        // whether he is in the player's party: CheckPartyFieldUnique
Ref<Clickable> GetPartyHealTarget(int Range); // the party member who has lost the largest part of his life
Ref<Clickable> GetPartyTarget(int Range);     // any other party member in range
// The player or a party member with a bad effect that a cleansing skill of this level removes.
Ref<Clickable> GetDebuffClearTarget(int Range, int CleansLv);
} // namespace TargetRules
