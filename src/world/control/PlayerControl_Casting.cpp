// Casting from the bar: by a press, which tells the player why not, or automatically and without a word. Attack skills
// wait for the next blow; all others go to the server at once.
#include "world/control/PlayerControl.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "game/rules/AttackRules.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/TargetRules.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/control/EarlyPress.h"
#include "world/control/FieldPresses.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Always false.
bool Refuse(const char* key, bool bUserClick) {
    if (bUserClick) ToastWords(key);
    return false;
}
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

// Whom a skill is meant for, which may be who is chosen, or nobody yet.
Ref<Clickable> MeantByPress(const _TextData_SKillInfo_New& row, const Ref<Clickable>& chosen) {
    if (!TargetRules::Restores(row) || (chosen && TargetRules::PartyCheck(chosen->unique))) return chosen;
    // Whoever has chosen nobody to be healed, and hardly needs it himself, means who does.
    const Ref<Clickable> weakest = TargetRules::GetWeakened(row);
    const int64_t most = Game()._PlayData->_Stat._i64Hp;
    const bool isHurt = OwnCharacter()->currentHP * 4 < most * 3; // less than three quarters are left
    return weakest && !isHurt ? weakest : chosen;
}
// The same for one that casts itself. It would be wasted on who needs no healing, or has the buff.
bool IsWasted(const _TextData_SKillInfo_New& row) {
    if (TargetRules::Restores(row)) return !TargetRules::GetWeakened(row);
    return row.IsBuffTypeSkill() && OwnCharacter()->dicApplyBuff.Contains(row.iSkill_Index);
}
Ref<Clickable> MeantByItself(const _TextData_SKillInfo_New& row, const Ref<Clickable>& chosen) {
    if (TargetRules::Restores(row)) return TargetRules::GetWeakened(row);
    return row.IsBuffTypeSkill() ? Ref<Clickable>(OwnCharacter()) : chosen;
}

// For the next blow. What casts itself waits until none is reserved.
bool Reserve(const _TextData_SKillInfo_New& row, bool bUserClick) {
    int& reserved = Game().i32_ToBeUsedAtkSID;
    if (!bUserClick && reserved != 0) return false;
    reserved = row.iSkill_Index;
    if (bUserClick) Game().playerControl->AttackToggle_New(true);
    return true;
}

// A press that needs somebody to strike means the nearest one, unless a foe is chosen.
void ChooseFoeFor(PlayerControl& control, const _TextData_SKillInfo_New& row) {
    const bool needsSomebody = row.IsAttackTypeSkill() && !TargetRules::GetSkillTarget_New({}, row, false);
    const bool hasFoe = control.HasFoe() && control.targetclickable->myType != CharacterType::FIELDITEM;
    if (needsSomebody && !hasFoe) control.SelectNearest();
}

// Whether the server can be asked at once for a skill that is no attack.
bool CanBeCastNow(PlayerControl& control, const _TextData_SKillInfo_New& row, const Ref<Clickable>& target,
                  bool bUserClick) {
    if (OwnCharacter()->IsHorse()) return false;
    const bool waits =
        !bUserClick && LetsAttacksGoFirst(row) && (Game().i32_ToBeUsedAtkSID != 0 || IsAnyAttackSkillUseable());
    if (waits) return false;
    return control.CheckDistance(target, row.Skill_RangeTile) ||
           Refuse("SYSTEM.ERROR.SKILL.NO_TARGET_IN_RANGE", bUserClick);
}
} // namespace

bool PlayerControl::CastFromBar(int index, bool bUserClick) {
    GameMain& game = Game();
    if (IsLock() || IsStun() || index == 0 || (bUserClick && FieldPresses::AreResting())) return false;
    // Levels that items add count, too: a stronger cleansing finds more that it can take away.
    const _TextData_SKillInfo_New* row = HeldSkills::RaisedRow(index);
    const Ref<PC> own = game._FieldObjectManage->GetMyPC();
    if (!row || row->iSkill_Target == ToInt(SkillTarget::Passive) || !own) return false;
    if (!game.SkillCoolCheck(index)) {
        if (bUserClick && !EarlyPress::CastWhenReady(index)) EarlyPress::TellOfCoolDown(index);
        return false;
    }
    if (bUserClick) ChooseFoeFor(*this, *row);
    const Ref<Clickable> clicked = GetClickedTarget();
    if (clicked && !game.networkMain->CheckCanUseSkill(bUserClick, row->iSkill_Index, bUserClick, row->iSkill_Level))
        return false;
    if (!bUserClick && IsWasted(*row)) return false;
    const Ref<Clickable> meant = bUserClick ? MeantByPress(*row, clicked) : MeantByItself(*row, clicked);
    const Ref<Clickable> target = TargetRules::GetSkillTarget_New(meant, *row, bUserClick);
    if (!target) return Refuse("SYSTEM.ERROR.SKILL.NEED_TARGET", bUserClick);
    if (!AttackRules::IsOpponent(*target, AttackWay::Skill)) return false;
    if (row->IsAttackTypeSkill()) return Reserve(*row, bUserClick);
    if (!CanBeCastNow(*this, *row, target, bUserClick)) return false;
    game.networkMain->SendSkill(target, index, row->iSkill_Level);
    return true;
}
