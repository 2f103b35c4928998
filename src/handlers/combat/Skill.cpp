// Results of skills, and their cool-downs.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/News.h"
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
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Combat.h"
#include "requests/NetworkMain.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/CharacterTask.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/control/RedGround.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Outcome = SKILL_ACTION_ERROR;

Outcome OutcomeOf(uint32_t result) {
    return static_cast<Outcome>(HitWord{result}.Outcome());
}
// Riding counts as shown, though it means a miss: ReceiveSkill must get past its check for
// failures to reach MissRider.
bool IsShown(Outcome outcome) {
    return outcome == Outcome::SKILL_ACTION_SUCCESS || outcome == Outcome::SKILL_ACTION_RIDE_HORSE;
}

// The cast comes before the division, so fractions survive: 1500 becomes 1.5, not 1.
constexpr float FromMilliseconds(int milliseconds) {
    return static_cast<float>(milliseconds) / 1000;
}

// The timing of one use of a skill, in seconds, and the distance of its flight.
struct Course {
    float BeforeDamage = 0, Animation = 0, Move = 0, Distance = 0;
    // The parts follow one another: 0.2 before the damage, 0.5 of flight and 0.4 of animation make
    // the hit land after 1.1 seconds.
    float UntilHit() const { return BeforeDamage + Move + Animation; }
};

// One use of a skill, with the caster and the victim if they are in view.
struct SkillUse {
    // Only a reference: a SkillUse must not outlive the packet it was made from.
    const SP_Skill& Told;
    const int Index = static_cast<int>(Told.iSkillIndex), Level = Told.iSkillLv,
              Proficiency = Told._i32SkillProficiency;
    const uint32_t Who = Told.dwFieldUnique1, Target = Told.dwFieldUnique2;
    // Members are initialized in the order of their declaration, so Who and Target must stay above
    // this line. Either character may be null.
    const Ref<Character> Caster = FindCharacter(Who), Victim = FindCharacter(Target);
    // All zero until ReceiveSkill has filled it in from Plan, which needs the other members first.
    Course Way = {};

    bool Begins() const { return Told.Type == SP_Skill::Begins; }
    bool Hits() const { return Told.Type == SP_Skill::Hits || Told.Type == SP_Skill::HitsPlainly; }
    void ShowEffect() const {
        if (const Ref<SkillManage> effects = Game().SkillManage_)
            effects->SkillEff(Index, {.Level = Level,
                                      .Proficiency = Proficiency,
                                      .Type = Told.Type,
                                      .Who = Who,
                                      .Target = Target,
                                      .Flight = Way.Move,
                                      .Distance = Way.Distance});
    }
    // Needs a victim; the callers check that. The life bar is set without delay and even without a
    // shaker, while the reaction waits. `more` holds further damage numbers of the same hit.
    void Shake(float wait, SimpleShaker::Report report, uint32_t damage, const List<uint32_t>& more) const {
        Victim->SetNPCHp(HitWord{Told._result}.Life(), 0);
        if (Victim->shaker)
            Victim->shaker->ShakeMe(
                {.Wait = wait, .Tells = report, .Damage = damage, .TellsLife = true, .Attacker = Caster, .More = more});
    }
};

// If there is no description of the skill's effects, everything happens at once.
Course Plan(const SkillUse& use, const SkillInfo* info) {
    Course course;
    if (!info) return course;
    // Only this delay depends on level and proficiency; the other times below come from the first
    // tier.
    course.BeforeDamage = info->TierOf(use.Level, use.Proficiency).SkillDamage_DelayTime;
    // Without both characters there is neither a direction nor a distance, so only the delay
    // before the damage is known.
    if (!use.Caster || !use.Victim) return course;
    const SkillInfo::Tier& basic = info->Tiers[0];
    const int animation = HitWord{use.Told._result}.Animation();
    // With a shot effect type, the hit waits for the caster's move, timed for the direction in
    // which he faces the victim's tile. Otherwise the table's delay stands in for it.
    course.Animation =
        info->_ShotEff_Type != SKILL_EFFECT_TYPE2::NONE
            ? use.Caster->GetAnimTiming(animation, use.Caster->GetNdirFromTile(use.Victim->finaltilexy), 0)
            : basic.ShotEff.DelayTime;
    // Without a projectile nothing flies: Move and Distance stay 0, and the hit lands right after
    // the animation.
    if (basic.ProjectileEff.Obj.empty()) return course;
    course.Distance = Vector3::Distance(use.Caster->centerPos->Position(), use.Victim->centerPos->Position());
    course.Move = FlightTime(*use.Caster, *use.Victim);
    // The projectile's own delay is counted as animation, so that Move remains the pure flight
    // time that ShowEffect hands on.
    course.Animation += basic.ProjectileEff.DelayTime;
    return course;
}

// The server has refused the skill. The own character tries again a little later.
void NoteFailure(const SkillUse& use) {
    Log::Info("SP_Skill Return 되야 하는경우! {} {} {} {}", uint32_t{use.Told._result}, use.Index, use.Who, use.Target);
    if (IsOwn(use.Caster)) use.Caster->OnAttackFailed(GameMain::GetAutoTranslate("NetworkProcess.ReceiveSkill.693.64"));
}

// The skill has missed: the server says so by telling that the victim rides.
void MissRider(const SkillUse& use) {
    constexpr float Afterwards = 0.1f;
    // HitsPlainly is left out here, unlike in SkillUse::Hits. A message that only begins the skill
    // shows no miss either.
    if (use.Told.Type != SP_Skill::Hits || !use.Victim) return;
    use.Shake(use.Way.UntilHit() + Afterwards, SimpleShaker::ReportMiss, 0, {});
    use.ShowEffect();
}

// Players make no attack move for a skill that only helps; one of these goes with a blow.
void MoveCaster(const Ref<Character>& caster, const Ref<Character>& target, const SkillInfo* info) {
    const auto swing = std::make_shared<TaskSkill>();
    if (info) swing->_SkillAnimation = info->_SkillAnimation;
    // Monsters always make their move and bring their own sound. The check for helping skills
    // concerns the others, and needs the description to know the skill.
    if (caster->myType == CharacterType::NPC) {
        swing->_str_Sound = caster->GetAttSound(0, false);
    } else if (info) {
        const _TextData_SKillInfo_New* row = Skills().GetBasicSkillData(info->_Skill_Index);
        if (row && row->IsBuffTypeSkill() && info->_Skill_Index != KnownSkill::BuffWithBlow) return;
    }
    // The swing aims at the tile where the target's walk ends, not at where it is drawn now.
    swing->atkDest = {target->finaltilexy.X, target->finaltilexy.Y};
    swing->_bAttackSound = true;
    caster->Skill(swing);
}

void NoteFight(const Ref<Character>& caster, const Ref<Character>& target, uint32_t damage) {
    // Holds in both directions, whether the own character strikes or is struck. Fights among
    // others don't count, and neither does a hit without damage.
    const bool arePlayers = (IsOwn(caster) && IsPlayer(target)) || (IsPlayer(caster) && IsOwn(target));
    if (damage != 0 && arePlayers) HoldInDungeon();
    // Runs for 0 damage, too: the attacker is then still listed. Both type checks are false for
    // null, so the caster is only dereferenced when he is known.
    if (IsOwn(target) && (IsPlayer(caster) || IsNPC(caster))) NoteAttacker(*caster, damage);
}

// Shows the caster's move at the beginning of the skill, and the ground that a monster will hit.
void ShowBeginning(const SkillUse& use, const _TextData_SKillInfo_New& row, const SkillInfo* info) {
    MoveCaster(use.Caster, use.Victim, info);
    // Comes with the beginning, before the hit, so that the ground is marked in time. Skills of
    // players mark nothing.
    if (use.Caster->myType == CharacterType::NPC) RedGround::Get().Expect(use.Caster, *use.Victim, row);
}

// Some skills make the player's next blow push its target back, if it comes soon enough.
void NotePush(const _TextData_SKillInfo_New& row) {
    GameMain& game = Game();
    // If several effects push, the last one sets the time. An effect time of 1500 lets the push
    // last until 1.5 seconds from now.
    for (const SkillEffect& effect : row.SkillEffectList)
        if (effect._EffectType == Skill_Option_Harvolen::PUSH && effect._EffectTime > 0)
            game.networkMain->TimeStampKnockback =
                static_cast<double>(game.GetTImestampNowRealTime()) + FromMilliseconds(effect._EffectTime);
}

// The last step of a hit. A missing victim is ordinary if the caster is in view, since it's merely
// out of range; if both are missing, it's logged as an error.
void StrikeIfItHurts(const SkillUse& use, const _TextData_SKillInfo_New& row) {
    if (!use.Victim && use.Caster) return Log::Info("skill out of range & unkown target : {}", use.Target);
    if (!use.Victim) return Log::Error("skill unkown who and target : {}", use.Who);
    // A dead victim neither shakes nor has its life bar set, and the fight isn't noted.
    if (!use.Hits() || !row.IsAttackTypeSkill() || use.Victim->deadOrAlive != DeadOrAlive::ALIVE) return;
    const uint32_t damage = use.Told.uDamage;
    // A hit without damage shows no reaction, but NoteFight below still gets to know of it.
    if (damage != 0)
        use.Shake(use.Way.UntilHit(),
                  ShowsNumbers(use.Who, use.Victim) ? SimpleShaker::ReportNumber : SimpleShaker::ReportNothing, damage,
                  {use.Told._ui32Damage.begin(), use.Told._ui32Damage.end()});
    NoteFight(use.Caster, use.Victim, damage);
}

// The character can act again. That also follows from the skills of others, which have the same message: at worst it
// asks too early, and is refused. But the skill that the player has reserved only goes when it was his own.
void ReleaseReserved(const SkillUse& use) {
    GameMain& game = Game();
    game.playerControl->AttackAnswered();
    // A reservation for another skill is kept, so an answer to one skill can't drop the next.
    if (IsOwn(use.Caster) && game.i32_ToBeUsedAtkSID == use.Index) game.i32_ToBeUsedAtkSID = 0;
}
} // namespace

// Handles both the beginning and the hit of a skill, told apart by the packet's type. The order
// matters: the release comes first, then the exits for a refusal and an unknown row, then the
// timing that all later steps read, and last the cool-down, the damage and the effect.
void CombatPackets::ReceiveSkill(const SP_Skill& packet) {
    GameMain& game = Game();
    SkillUse use{packet};
    const Outcome outcome = OutcomeOf(packet._result);
    // Before the check for failure, since a refused skill must free the character as well.
    ReleaseReserved(use);
    // Compares the whole result, not just the outcome packed in it; the handling goes on
    // afterwards as for any other result.
    if (packet._result == SP_Skill::IsLearnt) ToastWords("SYSTEM.MUGONG.ERROR.MSG.6");
    if (!IsShown(outcome)) return NoteFailure(use);
    const _TextData_SKillInfo_New* row = Skills().GetBasicSkillData(use.Index, use.Level);
    if (!row)
        return Log::Error("unkown SkillIdx(sid) :{} / {} / {} / {}", use.Index, int{packet.Type}, use.Who, use.Target);

    const std::shared_ptr<SkillInfo> info =
        game.SkillManage_ ? game.SkillManage_->GetSkillInfo(use.Index, use.Level) : nullptr;
    // Must come before MissRider, StrikeIfItHurts and ShowEffect, which take their times from it.
    // Without a description they all get zeros.
    use.Way = Plan(use, info.get());
    OfferOfflinePlay(use.Caster, use.Victim);
    if (use.Begins() && use.Caster && use.Victim) ShowBeginning(use, *row, info.get());
    // Leaves before the cool-down, so a skill that missed a rider starts none here. The caster's
    // move has already been shown above.
    if (outcome == Outcome::SKILL_ACTION_RIDE_HORSE) return MissRider(use);

    // Only the beginning starts the cool-down; doing it again at the hit would push the end back.
    if (use.Begins() && IsOwn(use.Caster)) {
        SkillCool(use.Index);
        NotePush(*row);
        // A skill on oneself doesn't count as a fight for auto play, so its time runs on.
        if (use.Who != use.Target && game.autoPlay) game.autoPlay->_Tooktime = 0;
    }
    if (use.Hits()) game._FieldObjectManage->ApplyBuffReleaseCheck(use.Target); // before the new ones come
    StrikeIfItHurts(use, *row);
    // These skills keep their effect back until the extra damage comes. The flight is stored with
    // it, because the SkillUse is gone by then.
    if (TextData_SKillInfo::IsFighterModeSpecial(use.Index))
        _List_skillDelayCahsing.Add({.cashingSid = use.Index,
                                     .cashingSlv = use.Level,
                                     .cashingProficiency = use.Proficiency,
                                     .cashingType = packet.Type,
                                     .cashingWho = use.Who,
                                     .cashingTarget = use.Target,
                                     .cashingMoveT = use.Way.Move,
                                     .cashingFlyDistance = use.Way.Distance});
    else if (packet._i32TargetType == 0)
        use.ShowEffect();
    // After SkillCool, so that listeners find the new end times.
    if (IsOwn(use.Caster)) News::Tell(Refresh::CoolDowns);
}

// Sets up to three end times: the skill's own, one for all skills, and one for skills of the same
// type. Does nothing if the skill isn't held, has no row or is passive.
void CombatPackets::SkillCool(int sid) {
    GameMain& game = Game();
    const std::shared_ptr<SkillData> held = game.holdSkill.Get(sid);
    if (!held) return;
    // The row without added levels: HeldSkills::CoolDownsOf subtracts what items save.
    const _TextData_SKillInfo_New* row = HeldSkills::Row(sid);
    if (!row || row->_SkillBaseType == SkillBaseType::Passive) return;
    const float now = Clock::RealTime();
    held->fEndTime_OwnCool = now + FromMilliseconds(row->PauseMs());
    if (row->IsAwakening()) game.Dic_AwakenSkillCoolTime.Set(row->iSkill_Index, held->fEndTime_OwnCool);
    // The used skill is among them, so it gets the shared waits besides its own.
    for (const auto& [other, data] : game.holdSkill) {
        const _TextData_SKillInfo_New* first = Skills().GetBasicSkillData(other);
        if (!first || first->iSkill_Target == ToInt(SkillTarget::Passive)) continue;
        // If the used skill doesn't make all wait, the end is set to now, which also ends such a
        // wait from an earlier skill.
        data->fEndTime_WholeCool = now + (row->MakesAllWait() ? SkillData::WholeCool : 0);
        // With a type cool-down of 2000, held skills of the same type wait until 2 seconds from
        // now; those of other types keep the end they had.
        if (first->Skill_CoolType == row->Skill_CoolType)
            data->fEndTime_TypeCool = now + FromMilliseconds(row->Skill_Type_CoolTime);
    }
}

// If the server tells 8000 and items save 2000, the stored end is 10 seconds away; subtracting the
// saving later gives the 8 seconds again.
void CombatPackets::ReceiveSkillCoolTime(const SP_SKILL_COOL_TIME& packet) {
    GameMain& game = Game();
    const int skill = packet._i32SKillidx;
    const std::shared_ptr<SkillData> held = game.holdSkill.Get(skill);
    if (!held) return Log::Error("SM_SKILL_COOL_TIME : {}", skill);
    // HeldSkills::CoolDownsOf subtracts what items save, so it's added here.
    held->fEndTime_OwnCool =
        Clock::RealTime() + FromMilliseconds(packet._i32CoolTime + HeldSkills::SavedCoolTime(skill));
    game.Dic_AwakenSkillCoolTime.Set(skill, held->fEndTime_OwnCool);
    News::Tell(Refresh::CoolDowns);
}

static const Receives<&CombatPackets::ReceiveSkill, &CombatPackets::ReceiveSkillCoolTime> skillMessages;
