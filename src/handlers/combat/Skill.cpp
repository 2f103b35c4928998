// What skills did, and how they cool down.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/records/DeathNotes.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/combat/CombatPackets.h"
#include "handlers/combat/Shared.h"
#include "handlers/world/Shared.h"
#include "map/SimpleShaker.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Dangers.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Outcome = SKILL_ACTION_ERROR;

Outcome OutcomeOf(uint32_t result) {
    return static_cast<Outcome>(HitWord{result}.Outcome());
}
bool IsShown(Outcome outcome) {
    return outcome == Outcome::SKILL_ACTION_SUCCESS || outcome == Outcome::SKILL_ACTION_RIDE_HORSE;
}
bool Is(const Ref<Character>& character, CharacterType type) {
    return character && character->myType == type;
}

// Seconds and distances of one use.
struct Course {
    float Damage = 0, Animation = 0, Move = 0, Distance = 0;
    float UntilHit() const { return Damage + Move + Animation; }
};

Course Plan(const SkillInfo* info, const SkillInfo::Tier* tier, const Ref<Character>& caster,
            const Ref<Character>& target, int animation) {
    Course course;
    if (!info) return course;
    course.Damage = tier->SkillDamage_DelayTime;
    if (!caster || !target) return course;
    const SkillInfo::Tier& basic = info->Tiers[0];
    course.Animation = info->_ShotEff_Type != SKILL_EFFECT_TYPE2::NONE
                           ? caster->GetAnimTiming(animation, caster->GetNdirFromTile(target->finaltilexy), 0)
                           : basic.ShotEff.DelayTime;
    if (basic.ProjectileEff.Obj.empty()) return course;
    course.Distance = Vector3::Distance(caster->centerPos->Position(), target->centerPos->Position());
    course.Move = course.Distance / FlightSpeed;
    course.Animation += basic.ProjectileEff.DelayTime;
    return course;
}

// Players don't swing for what only strengthens.
void MoveCaster(const Ref<Character>& caster, const Ref<Character>& target, const SkillInfo* info) {
    constexpr int StillSwings = 1503;
    const SKILL_ANIMATION animation = info ? info->_SkillAnimation : SKILL_ANIMATION{};
    std::string sound;
    if (caster->myType == CharacterType::NPC) {
        sound = caster->GetAttSound(0, false);
    } else if (info) {
        const _TextData_SKillInfo_New* row = Skills().GetBasicSkillData(info->_Skill_Index, -1);
        if (row && row->IsBuffTypeSkill() && info->_Skill_Index != StillSwings) return;
    }
    caster->Skill({target->finaltilexy.X, target->finaltilexy.Y}, false, 0, true, sound, animation);
}

void NoteFight(const Ref<Character>& caster, const Ref<Character>& target, uint32_t damage) {
    const bool hitsOwn = target->myType == CharacterType::YOU;
    if (damage != 0 && Is(caster, CharacterType::PC) && hitsOwn) {
        if (UIManager::instance) UIManager::instance->CheckSaveModeCancel_ByPK();
        Game().m_LogoutLimit = LogoutHold;
        DeathNote::Suffer(caster->unique, damage);
    }
    if (damage != 0 && Is(caster, CharacterType::YOU) && target->myType == CharacterType::PC)
        Game().m_LogoutLimit = LogoutHold;
    if (hitsOwn && (Is(caster, CharacterType::PC) || Is(caster, CharacterType::NPC)))
        Game()._FieldObjectManage->SetAttackerList(caster->unique);
}

void ReleaseReserved(int skill) {
    GameMain& game = Game();
    game.playerControl->networkLock = false;
    if (game.i32_ToBeUsedAtkSID == skill) game.i32_ToBeUsedAtkSID = 0;
}

void ShowCoolDowns(const _TextData_SKillInfo_New& used) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetCool(&used);
    if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetCool();
}

constexpr float FromMilliseconds(int milliseconds) {
    return static_cast<float>(milliseconds) / 1000;
}
} // namespace

void CombatPackets::ReceiveSkill(const SP_Skill& packet) {
    const uint32_t result = packet._result, caster = packet.dwFieldUnique1;
    const int skill = static_cast<int>(packet.iSkillIndex);
    List<uint32_t> more;
    for (uint32_t damage : packet._ui32Damage) more.Add(damage);
    ApplySkill(result, skill, packet.Type, caster, packet.dwFieldUnique2, packet.iSkillLv, packet._i32SkillProficiency,
               packet.uDamage, more, packet._i32TargetType);
    ReleaseReserved(skill);
    if (IsShown(OutcomeOf(result))) return;
    if (const Ref<Character> own = FindCharacter(caster); Is(own, CharacterType::YOU))
        own->OnAttackFailed(GameMain::GetAutoTranslate("NetworkProcess.ReceiveSkill.693.64"));
}

void CombatPackets::ApplySkill(uint32_t _result, int sid, int type, uint32_t who, uint32_t target, int slv,
                               int Proficiency, uint32_t uDamage, const List<uint32_t>& uDamages, int targetType) {
    constexpr uint32_t NotKnown = 17;
    GameMain& game = Game();
    const Ref<Character> caster = FindCharacter(who), victim = FindCharacter(target);
    const Outcome outcome = OutcomeOf(_result);
    const int hp = HitWord{_result}.Life(), animation = HitWord{_result}.Animation();
    ReleaseReserved(sid);
    if (_result == NotKnown) ToastWords("SYSTEM.MUGONG.ERROR.MSG.6");
    if (!IsShown(outcome)) {
        Log::Info("SP_Skill Return 되야 하는경우! {} {} {} {}", _result, sid, who, target);
        if (Is(caster, CharacterType::YOU)) caster->OnAttackFailed("OnAttackFailed : Skill 스킬 실패");
        return;
    }
    const _TextData_SKillInfo_New* row = Skills().GetBasicSkillData(sid, slv);
    if (!row) return Log::Error("unkown SkillIdx(sid) :{} / {} / {} / {}", sid, type, who, target);

    const Ref<SkillManage> effects = game.SkillManage_;
    const std::shared_ptr<SkillInfo> info = effects ? effects->GetSkillInfo(sid, slv) : nullptr;
    const Course course = Plan(info.get(), info ? &info->TierOf(slv, Proficiency) : nullptr, caster, victim, animation);
    if (caster && victim) {
        if (victim->myType == CharacterType::NPC && caster->myType == CharacterType::YOU && MainScreen())
            MainScreen()->OffLineModeOnOff(victim);
        if (type == SP_Skill::Begins) MoveCaster(caster, victim, info.get());
        if (type == SP_Skill::Begins && caster->myType == CharacterType::NPC)
            Dangers::Get().Expect(caster, victim, *row);
    }
    const auto showEffect = [&] {
        if (effects) effects->SkillEff(sid, slv, Proficiency, type, who, target, 0, course.Move, course.Distance);
    };
    const auto shake = [&](float wait, int report, uint32_t damage, const List<uint32_t>& more) {
        victim->SetNPCHp(hp, 0);
        if (victim->shaker) victim->shaker->ShakeMe(wait, "", report, damage, target, hp, who, false, more, 0.1f);
    };
    if (outcome == Outcome::SKILL_ACTION_RIDE_HORSE) {
        if (type != SP_Skill::Hits || !victim) return;
        shake(course.UntilHit() + 0.1f, SimpleShaker::ReportMiss, 0, {});
        return showEffect();
    }

    if (type == SP_Skill::Begins && Is(caster, CharacterType::YOU)) {
        SkillCool(CharacterType::YOU, 0, sid, target);
        for (const SkillEffect& effect : row->SkillEffectList)
            if (effect._EffectType == ToInt(Skill_Option_Harvolen::PUSH) && effect._EffectTime > 0)
                game.networkMain->TimeStampKnockback =
                    static_cast<double>(game.GetTImestampNowRealTime()) + FromMilliseconds(effect._EffectTime);
        if (who != target && game.autoPlay) game.autoPlay->_Tooktime = 0;
    }
    if (!victim) {
        if (caster)
            Log::Info("skill out of range & unkown target : {}", target);
        else
            Log::Error("skill unkown who and target : {}", who);
    } else if ((type == SP_Skill::Hits || type == SP_Skill::HitsPlainly) && victim->deadOrAlive == DeadOrAlive::ALIVE &&
               row->IsAttackTypeSkill()) {
        if (uDamage != 0) {
            const bool isOwnFight = victim->myType == CharacterType::YOU || Is(caster, CharacterType::YOU) ||
                                    game._List_CloneUnique.Contains(who);
            shake(course.UntilHit(), isOwnFight ? SimpleShaker::ReportNumber : SimpleShaker::ReportNothing, uDamage,
                  uDamages);
        }
        NoteFight(caster, victim, uDamage);
    }
    if (type == SP_Skill::Hits) game._FieldObjectManage->ApplyBuffReleaseCheck();
    if (TextData_SKillInfo::IsFighterModeSpecial(sid))
        _List_skillDelayCahsing.Add({sid, slv, Proficiency, type, who, target, course.Move, course.Distance});
    else if (targetType == 0)
        showEffect();
    if (Is(caster, CharacterType::YOU)) ShowCoolDowns(*row);
}

void CombatPackets::SkillCool(CharacterType cType, int sType, int sid, uint32_t) {
    constexpr int WithoutPause = 2; // skills of this kind don't hold up the others
    GameMain& game = Game();
    const std::shared_ptr<SkillData> held = game.holdSkill.Get(sid);
    if (cType != CharacterType::YOU || sType != SP_Skill::Begins || !held) return;
    const _TextData_SKillInfo_New* row = HeldSkills::Row(sid); // whoever asks takes off what items save
    if (!row || row->_SkillBaseType == SkillBaseType::Passive) return;
    const float now = Clock::RealTime();
    held->fEndTime_OwnCool = now + FromMilliseconds(row->Skill_Own_CoolTime);
    if (row->Skill_AwakeningSkill == 1) game.Dic_AwakenSkillCoolTime.Set(row->iSkill_Index, held->fEndTime_OwnCool);
    for (const auto& [other, data] : game.holdSkill) {
        const _TextData_SKillInfo_New* first = Skills().GetBasicSkillData(other, -1);
        if (!first || first->iSkill_Target == 0) continue;
        data->fEndTime_WholeCool = now + (row->Skill_CoolType == WithoutPause ? 0 : 1);
        if (first->Skill_CoolType == row->Skill_CoolType)
            data->fEndTime_TypeCool = now + FromMilliseconds(row->Skill_Type_CoolTime);
    }
    if (!UIManager::instance) return;
    if (const auto window = UIManager::instance->Find<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New))
        window->UpdateCool();
}

void CombatPackets::ReceiveSkillCoolTime(const SP_SKILL_COOL_TIME& packet) {
    GameMain& game = Game();
    const int skill = packet._i32SKillidx;
    const std::shared_ptr<SkillData> held = game.holdSkill.Get(skill);
    if (!held) return Log::Error("SM_SKILL_COOL_TIME : {}", skill);
    // Whoever asks whether the skill is ready takes what items save off again.
    held->fEndTime_OwnCool =
        Clock::RealTime() + FromMilliseconds(packet._i32CoolTime + HeldSkills::SavedCoolTime(skill));
    if (const Ref<BaseScreenUI> screen = MainScreen(); screen && screen->QuickSlotUIContainer_)
        screen->QuickSlotUIContainer_->SetCool();
    if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetCool();
    game.Dic_AwakenSkillCoolTime.Set(skill, held->fEndTime_OwnCool);
}

static const Receives<&CombatPackets::ReceiveSkill, &CombatPackets::ReceiveSkillCoolTime> skillMessages;
