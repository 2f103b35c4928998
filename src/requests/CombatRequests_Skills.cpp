// Checks whether the own character can use a skill now, so that the player is told at once why not, and sends the
// request. Whoever only wants to know asks WhyNotUseSkill, which says and changes nothing.
#include "requests/CombatRequests.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/AttackRules.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/RideRules.h"
#include "game/rules/TargetRules.h"
#include "game/texts/Words.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Tries the table's row for this level first, then the row that HeldSkills has for a raised skill.
// Null means that neither knows the skill, which WhyNotUseSkill reports as UnknownSkill.
static const _TextData_SKillInfo_New* RowToUse(int skill, int level) {
    const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, level);
    return row ? row : HeldSkills::RaisedRow(skill);
}
// Starts from the target that the player has clicked and lets the skill's row decide. With tells
// false the search is silent, as WhyNotUseSkill needs; CheckCanUseSkill repeats it with true just
// for the message.
static Ref<Clickable> TargetOfUse(const _TextData_SKillInfo_New& row, bool tells) {
    return TargetRules::GetSkillTarget_New(Game().playerControl->GetClickedTarget(), row, tells);
}

SkillRefusal CombatRequests::WhyNotUseSkill(int skillindex, int SkillLevel, const Ref<Clickable>& meant) {
    using enum SkillRefusal::Reason;
    // The first reason found wins, so the order of the checks decides what the player reads: when
    // stunned with a full bag, he hears of the stun. The row must come first, since the search for
    // a target depends on it.
    GameMain& game = Game();
    const _TextData_SKillInfo_New* row = RowToUse(skillindex, SkillLevel);
    if (!row) return {UnknownSkill};
    const Ref<Clickable> target = meant ? meant : TargetOfUse(*row, false);
    if (!target) return {NoTarget};
    if (AttackRules::HasOutgrown(*target)) return {OutgrownDummy, "SYSTEM.CANT.USE.BASIC.TRANINGWOOD"};
    const PC& own = *OwnCharacter();
    if (!row->CheckJob(own.Job())) return {Other, "SYSTEM.MUGONG.ERROR.MSG.2"};
    if (!row->HasEnergy()) return {Other, "SYSTEM.ERROR.SKILL.NEED_MANA"};
    if (game.playerControl->IsStun()) return {Other, "SYSTEM.MUGONG.ERROR.MSG.4"};
    if (!game.IsLightEnoughToFight() || !game.HasFreePlace()) return {FullBag, "SYSTEM.RETRY.REDUCE.WEIGHT"};
    // MayPass separates a refusal that can end by itself from a lasting one. It becomes
    // SafeGround, for which CheckCanUseSkill keeps a reserved skill.
    if (const AttackRefusal refusal = AttackRules::WhyNot(*target, *row); refusal.Text)
        return {refusal.MayPass ? SafeGround : Other, refusal.Text};
    if (own.StatesAgainstSkills() != 0) return {States, "SYSTEM.MUGONG.ERROR.MSG.4"};
    return {};
}

bool CombatRequests::CheckCanUseSkill(int skillindex, int SkillLevel, bool bUserClick, const Ref<Clickable>& meant) {
    using enum SkillRefusal::Reason;
    const SkillRefusal refusal = WhyNotUseSkill(skillindex, SkillLevel, meant);
    if (!refusal) return true;
    if (refusal.Why == OutgrownDummy) OwnCharacter()->OnAttackTryFailed("AttackTryFailed : the dummy is for beginners");
    if (refusal.Why == States) Log::Info("PC CanNot Use Skill{}", OwnCharacter()->StatesAgainstSkills());
    // A reserved skill is used as soon as there is another target, or the player comes to another place.
    const bool staysReserved = refusal.Why == NoTarget || refusal.Why == SafeGround;
    if (!staysReserved) SkillUseFaild(skillindex);

    // The row can't be null here: NoTarget is only returned after the same lookup has found one.
    // The target found is dropped.
    if (refusal.Why == NoTarget && bUserClick) TargetOfUse(*RowToUse(skillindex, SkillLevel), true); // says why not
    if (refusal.Why == FullBag) Game().TellIfTooFullToFight(); // the next message says what to do about it
    // Only the message about the dummy depends on a click. A reserved skill that fails on a full
    // bag still tells the player, while one tried on an outgrown dummy stays silent.
    const bool NeedMsg = bUserClick || refusal.Why != OutgrownDummy;
    if (refusal.Text && NeedMsg) ToastWords(refusal.Text);
    return false;
}

void CombatRequests::SkillUseFaild(int TryedIndex) {
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(TryedIndex);
    // 0 means that no skill is reserved. If the skill is unknown or isn't an attack, the
    // reservation stays.
    if (row && row->IsAttackTypeSkill()) Game().i32_ToBeUsedAtkSID = 0;
}

bool CombatRequests::SendSkill(const Ref<Clickable>& target, int skillindex, int skillLevel) {
    // Passes false for the click, so a missing target or an outgrown dummy gives no message here.
    // skillLevel serves only this check and isn't put into the packet.
    if (!CheckCanUseSkill(skillindex, skillLevel, false, target)) return false;
    // A refusal because of the mount comes after the check and doesn't call SkillUseFaild, so a
    // reserved skill outlasts it.
    if (MustGetOffToFight()) {
        ToastWords("NetworkProcess.SendSkill.50.60");
        return false;
    }
    CP_Skill packet;
    packet.iSkillIndex = static_cast<uint32_t>(skillindex);
    packet.dwFieldUnique = target->unique;
    Log::Info("CM_SKILL : {} / {} / {} / {} / {}", skillindex, target->unique, target->finaltilexy.X,
              target->finaltilexy.Y, Clock::GameTime());
    Game().networkMain->SendPacket(packet);
    return true;
}
