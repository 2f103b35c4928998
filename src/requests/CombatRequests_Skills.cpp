// Whether the own character can use a skill now, so that the player learns the reason at once, and the request for it.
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

bool CombatRequests::CheckCanUseSkill(bool NeedMsg, int skillindex, bool bUserClick, int SkillLevel) {
    GameMain& game = Game();
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const _TextData_SKillInfo_New* row = skills.GetBasicSkillData(skillindex, SkillLevel);
    if (!row) row = HeldSkills::RaisedRow(skillindex);
    if (!row) return false;
    const Ref<Clickable> target =
        TargetRules::GetSkillTarget_New(game.playerControl->GetClickedTarget(), *row, bUserClick);
    if (!target) return false;
    PC& own = *game._FieldObjectManage->GetMyPC();

    // A refused attack skill must not stay reserved.
    const auto refuse = [&](bool show, const char* key) {
        SkillUseFaild(skillindex);
        if (show) GameScreen::Toast(GameMain::GetTranslationFile(key));
        return false;
    };
    if (AttackRules::HasOutgrown(*target)) {
        refuse(bUserClick, "SYSTEM.CANT.USE.BASIC.TRANINGWOOD");
        own.OnAttackTryFailed(fmt::format(
            "AttackTryFailed : GameMain.instance._FieldObjectManage.GetMyPC().WhyNotAttack() {}", own.WhyNotAttack()));
        return false;
    }
    if (!row->CheckJob(own.Job())) return refuse(NeedMsg, "SYSTEM.MUGONG.ERROR.MSG.2");
    const bool endsMode =
        TextData_SKillInfo::IsFighterOrGunnerModeSkill(skillindex) && own.dicApplyBuff.Contains(row->BuffInfo_Index);
    if (!endsMode && own.currentMP < row->NeedMP()) return refuse(NeedMsg, "SYSTEM.ERROR.SKILL.NEED_MANA");
    if (game.playerControl->IsStun()) return refuse(NeedMsg, "SYSTEM.MUGONG.ERROR.MSG.4");
    if (!game.CheckInvenWeight(0) || !game.CheckInvenCnt()) return refuse(NeedMsg, "SYSTEM.RETRY.REDUCE.WEIGHT");

    const char* refusal = AttackRules::WhyNot(*target, *row);
    if (refusal == AttackRules::SafeGround) { // it stays reserved for a place where it can be used
        if (NeedMsg) ToastWords(refusal);
        return false;
    }
    if (refusal) return refuse(NeedMsg, refusal);
    if (const int reason = own.WhyNotUseSkill(); reason != 0) {
        Log::Info("PC CanNot Use Skill{}", reason);
        return refuse(NeedMsg, "SYSTEM.MUGONG.ERROR.MSG.4");
    }
    return true;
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
