// Checks whether the own character can use a skill now, so that the player is told at once why not, and sends the
// request.
#include "requests/CombatRequests.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/AttackRules.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/TargetRules.h"
#include "game/texts/Words.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Why the own character can't use the skill on this target: the key of a text, or null when it can.
static const char* WhyNot(PC& own, int skill, const _TextData_SKillInfo_New& row, const Clickable& target) {
    GameMain& game = Game();
    if (!row.CheckJob(own.Job())) return "SYSTEM.MUGONG.ERROR.MSG.2";
    const bool endsMode =
        TextData_SKillInfo::IsFighterOrGunnerModeSkill(skill) && own.dicApplyBuff.Contains(row.BuffInfo_Index);
    if (!endsMode && own.currentMP < row.NeedMP()) return "SYSTEM.ERROR.SKILL.NEED_MANA";
    if (game.playerControl->IsStun()) return "SYSTEM.MUGONG.ERROR.MSG.4";
    if (!game.CheckInvenWeight(0) || !game.CheckInvenCnt()) return "SYSTEM.RETRY.REDUCE.WEIGHT";
    if (const char* refusal = AttackRules::WhyNot(target, row)) return refusal;
    if (const int reason = own.StatesAgainstSkills(); reason != 0) {
        Log::Info("PC CanNot Use Skill{}", reason);
        return "SYSTEM.MUGONG.ERROR.MSG.4";
    }
    return nullptr;
}

bool CombatRequests::CheckCanUseSkill(bool NeedMsg, int skillindex, bool bUserClick, int SkillLevel) {
    const _TextData_SKillInfo_New* row =
        TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skillindex, SkillLevel);
    if (!row) row = HeldSkills::RaisedRow(skillindex);
    if (!row) return false;
    const Ref<Clickable> target =
        TargetRules::GetSkillTarget_New(Game().playerControl->GetClickedTarget(), *row, bUserClick);
    if (!target) return false;
    PC& own = *Game()._FieldObjectManage->GetMyPC();

    if (AttackRules::HasOutgrown(*target)) {
        SkillUseFaild(skillindex);
        if (bUserClick) ToastWords("SYSTEM.CANT.USE.BASIC.TRANINGWOOD");
        own.OnAttackTryFailed(fmt::format("AttackTryFailed : held by the states {}", own.StatesAgainstBlows()));
        return false;
    }
    const char* refusal = WhyNot(own, skillindex, *row, *target);
    if (!refusal) return true;
    // On safe ground the skill stays reserved, and is used as soon as the player comes to another place.
    if (refusal != AttackRules::SafeGround) SkillUseFaild(skillindex);
    if (NeedMsg) ToastWords(refusal);
    return false;
}

void CombatRequests::SkillUseFaild(int TryedIndex) {
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(TryedIndex);
    if (row && row->IsAttackTypeSkill()) Game().i32_ToBeUsedAtkSID = 0;
}

bool CombatRequests::SendSkill(const Ref<Clickable>& target, int skillindex, int skillLevel) {
    if (!CheckCanUseSkill(true, skillindex, false, skillLevel)) return false;
    if (Game()._FieldObjectManage->GetMyPC()->IsHorse()) {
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
