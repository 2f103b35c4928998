// Casting from the bar: by a press, which tells the player why not, or automatically and without a word. Attack skills
// wait for the next blow; all others go to the server at once.
#include "world/control/PlayerControl.h"

#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/AttackRules.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/RideRules.h"
#include "game/rules/TargetRules.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/field/FieldObjectManage.h"

namespace {
bool LetsAttacksGoFirst(const _TextData_SKillInfo_New& row) {
    return std::any_of(row.SkillEffectList.begin(), row.SkillEffectList.end(),
                       [](const SkillEffect& effect) { return effect._EffectType == EffectKind::RaisesSkill; });
}
bool IsAnyAttackSkillUseable() {
    for (const auto& [place, skill] : AutoManager::AutoSkills()) {
        const _TextData_SKillInfo_New* row = HeldSkills::RaisedRow(skill);
        if (row && row->_SkillDetailType == SkillType_New::Attack && Game().SkillCoolCheck(skill)) return true;
    }
    return false;
}

// The skill's row, with the levels that items add: a stronger cleansing can remove more. Null while nothing can be
// cast.
const _TextData_SKillInfo_New* RowToCast(const PlayerControl& control, int index) {
    if (control.IsLock() || index == 0 || !OwnCharacter()) return nullptr;
    const _TextData_SKillInfo_New* row = HeldSkills::RaisedRow(index);
    return row && row->iSkill_Target != ToInt(SkillTarget::Passive) ? row : nullptr;
}
} // namespace

bool PlayerControl::CanUseNow(int skill) {
    constexpr int LowestLevel = 1;
    return !CombatRequests::WhyNotUseSkill(skill, LowestLevel);
}

bool PlayerControl::CastReserved() {
    int& reserved = Game().i32_ToBeUsedAtkSID;
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetMyBasicSkillData(reserved);
    if (!row || !CanUseNow(reserved)) {
        reserved = 0;
        return false;
    }
    const Ref<Clickable> target = TargetRules::GetSkillTarget_New(targetclickable, *row, false);
    Game().networkMain->SendSkill(target, reserved, TextData_SKillInfo::FirstLevel);
    return true;
}

bool PlayerControl::CastFromBar(int index) {
    GameMain& game = Game();
    const _TextData_SKillInfo_New* row = RowToCast(*this, index);
    if (!row) return false;
    if (IsStun()) { // it has no target then, which is no help to him
        ToastWords("SYSTEM.MUGONG.ERROR.MSG.4");
        return false;
    }
    if (!game.SkillCoolCheck(index)) {
        ToastWords("UI.QUICK.SLOT.ERROR.MSG.3");
        return false;
    }
    const Ref<Clickable> clicked = GetClickedTarget();
    // While nothing is selected, this is only checked when the skill is really used: before, its target isn't known.
    if (clicked && !game.networkMain->CheckCanUseSkill(row->iSkill_Index, row->iSkill_Level, true)) return false;
    const Ref<Clickable> target = TargetRules::GetSkillTarget_New(clicked, *row, true);
    if (!target) {
        ToastWords("SYSTEM.ERROR.SKILL.NEED_TARGET");
        return false;
    }
    if (!AttackRules::IsOpponent(*target, AttackWay::Skill)) return false;
    if (row->IsAttackTypeSkill()) {
        game.i32_ToBeUsedAtkSID = row->iSkill_Index;
        AttackToggle_New(true);
        return true;
    }
    if (MustGetOffToFight()) return false;
    if (!CheckDistance(target, row->Reach())) {
        ToastWords("SYSTEM.ERROR.SKILL.NO_TARGET_IN_RANGE");
        return false;
    }
    game.networkMain->SendSkill(target, index, row->iSkill_Level);
    return true;
}

bool PlayerControl::CastByItself(int index) {
    GameMain& game = Game();
    const _TextData_SKillInfo_New* row = RowToCast(*this, index);
    if (!row) return false;
    const PC& own = *OwnCharacter();
    const bool isBuff = row->IsBuffTypeSkill();
    if (isBuff && own.dicApplyBuff.Contains(row->BuffInfo_Index)) return false; // he has it already
    const Ref<Clickable> meant = isBuff ? Ref<Clickable>(OwnCharacter()) : GetClickedTarget();
    const Ref<Clickable> target = TargetRules::GetSkillTarget_New(meant, *row, false);
    if (!target || CombatRequests::WhyNotUseSkill(row->iSkill_Index, row->iSkill_Level, target)) return false;
    if (!AttackRules::IsOpponent(*target, AttackWay::Skill)) return false;
    const bool isAnyReserved = game.i32_ToBeUsedAtkSID != 0;
    if (row->IsAttackTypeSkill()) {
        if (isAnyReserved) return false;
        game.i32_ToBeUsedAtkSID = row->iSkill_Index;
        return true;
    }
    const bool waits = LetsAttacksGoFirst(*row) && (isAnyReserved || IsAnyAttackSkillUseable());
    if (waits || MustGetOffToFight() || !CheckDistance(target, row->Reach())) return false;
    game.networkMain->SendSkill(target, index, row->iSkill_Level);
    return true;
}
