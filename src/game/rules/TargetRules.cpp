/*
 * Turns the object that the player has selected into the one that a skill is used on. ChooseTarget
 * decides by the skill's kind of target: it keeps the selection, falls back to the player himself,
 * or searches the party. GetSkillTarget_New then drops items lying on the field. The searches in
 * the party share MembersInRange, which leaves out the player himself, so only the search for bad
 * effects adds him again.
 */
#include "game/rules/TargetRules.h"

#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/records/SocialRecords.h"
#include "game/texts/Words.h"
#include "protocol/KnownNumbers.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Things that aren't characters have no such states, so for them it's enough to be alive.
bool TargetRules::MayBeSought(const Clickable& object) {
    const auto* character = dynamic_cast<const Character*>(&object);
    return object.deadOrAlive == DeadOrAlive::ALIVE && (!character || character->StatesAgainstChoosing() == 0);
}

// The clicked object if it has this type. If it has another one and the player has clicked it himself, he is told.
static Ref<Clickable> OnlyOf(CharacterType type, const Ref<Clickable>& clicked, const char* refusal, bool bUserClick) {
    // With nothing selected this returns null without a message; the refusal is only for a
    // selection of the wrong type.
    if (!clicked || clicked->myType == type) return clicked;
    if (bUserClick) ToastWords(refusal);
    return {};
}

static Ref<Clickable> ChooseTarget(const Ref<Clickable>& clicked, const _TextData_SKillInfo_New& skill,
                                   bool bUserClick) {
    // Buffs go to the selected player, unless the setting keeps them for the player himself.
    const bool isForMyself = Settings::Buff_OnlyMyself.IsOn() && skill.IsBuffTypeSkill();
    // Cases that end in OwnCharacter() help the player himself if the selection doesn't fit. The
    // others give null, and the skill isn't used.
    switch (static_cast<SkillTarget>(skill.iSkill_Target)) {
    case SkillTarget::Anybody: return clicked && !isForMyself ? clicked : OwnCharacter();
    case SkillTarget::OnlyMyself: return OwnCharacter();
    case SkillTarget::PC_or_NPC:
        // This skill is refused for a target whose BuffCheck fails, even if the player has pressed
        // it himself, and he isn't told here.
        if (clicked && skill.iSkill_Index == KnownSkill::TakesBuffsAway && !clicked->BuffCheck()) return {};
        return clicked;
    case SkillTarget::Myself_or_PC:
        return clicked && clicked->myType == CharacterType::PC && !isForMyself ? clicked : OwnCharacter();
    case SkillTarget::Other_PC: return OnlyOf(CharacterType::PC, clicked, "UI.SKILL.USE.CANT.MONSTER", bUserClick);
    case SkillTarget::Other_NPC: return OnlyOf(CharacterType::NPC, clicked, "UI.SKILL.USE.CANT.USER", bUserClick);
    // The selection doesn't matter here: the member is searched for in the party, and without a
    // fitting one the result is null.
    case SkillTarget::Other_Party:
        return skill.iSkill_Index == KnownSkill::HealsParty ? TargetRules::GetPartyHealTarget(skill.Reach())
                                                            : TargetRules::GetPartyTarget(skill.Reach());
    case SkillTarget::Party:
        // Cleansing ignores the selection too, and the skill's level decides which bad effects
        // count.
        if (skill.iSkill_Index == KnownSkill::CleansParty)
            return TargetRules::GetDebuffClearTarget(skill.Reach(), skill.iSkill_Level);
        // Somebody outside the party is replaced by the player himself, so the skill isn't lost on
        // a stranger or a monster.
        return clicked && TargetRules::PartyCheck(clicked->unique) && !isForMyself ? clicked : OwnCharacter();
    default: return clicked;
    }
}

Ref<Clickable> TargetRules::GetSkillTarget_New(const Ref<Clickable>& clickableTarget,
                                               const _TextData_SKillInfo_New& skillinfo, bool bUserClick) {
    Ref<Clickable> target = ChooseTarget(clickableTarget, skillinfo, bUserClick);
    // Checked after the choice, because several cases pass the selection on whatever its type is.
    return target && target->myType == CharacterType::FIELDITEM ? Ref<Clickable>() : target;
}

bool TargetRules::PartyCheck(uint32_t fieldUnique) {
    return Game().CheckPartyFieldUnique(fieldUnique);
}

// The other party members who are in view, alive and in range.
static List<std::pair<std::shared_ptr<PartyMember>, Ref<Clickable>>> MembersInRange(int Range) {
    List<std::pair<std::shared_ptr<PartyMember>, Ref<Clickable>>> members;
    const Ref<Clickable> own = OwnCharacter();
    for (const auto& [number, member] : Game().dicPartyMember) {
        // Null for a member who isn't among the objects on the field, such as one on another map.
        const Ref<Clickable> character = Game()._FieldObjectManage->liveFieldDic.Get(member->uFieldUnique);
        // The party list can hold the player too; without this check he could be returned as his
        // own party member.
        if (!character || character == own || character->deadOrAlive != DeadOrAlive::ALIVE) continue;
        if (Game().playerControl->CheckDistance(character, Range)) members.Add({member, character});
    }
    return members;
}

Ref<Clickable> TargetRules::GetPartyHealTarget(int Range) {
    Ref<Clickable> weakest;
    // Life is a share from 0 to 1. With members at 1, 0.8, 0.5 and 0.5 the third is chosen: full
    // life is skipped, and so is a value equal to the lowest so far. If all have full life, the
    // result is null.
    float hp = 1; // only members with less than full life are healed
    for (const auto& [member, character] : MembersInRange(Range)) {
        if (member->HP >= hp) continue;
        hp = member->HP;
        weakest = character;
    }
    return weakest;
}

Ref<Clickable> TargetRules::GetPartyTarget(int Range) {
    const auto members = MembersInRange(Range);
    // The first in the order of the party list, not the nearest.
    return members.Empty() ? Ref<Clickable>() : members.First().second;
}

Ref<Clickable> TargetRules::GetDebuffClearTarget(int Range, int CleansLv) {
    const Ref<Clickable> own = OwnCharacter();
    // The player comes before all others, and the range isn't asked for him.
    if (own && own->DebuffCheck(CleansLv)) return own;
    for (const auto& [member, character] : MembersInRange(Range))
        if (character->DebuffCheck(CleansLv)) return character;
    return {};
}
