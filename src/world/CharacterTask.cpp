/*
 * Works out what queued tasks need when they are made or started: the ground point where a step or
 * push ends, and the tile, timing, sound, animation and effects of a blow. An attack prefers its
 * table row and falls back to the values stored in the task, while a skill takes animation and
 * body effect from one enum value.
 */
#include "world/CharacterTask.h"

#include "game/GameMain.h"
#include "game/GameOption.h"
#include "protocol/PackedDetails.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "world/Character.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The height is dropped so that directions and distances between tiles are purely horizontal.
Vector3 GroundOf(const Int3& tile) {
    Vector3 center = Game().CelltoWorld(tile);
    return {center.X, 0, center.Z};
}
} // namespace

TaskMove::TaskMove(const Vector3& CurrentPos, const Int3& dest, const Int3& targetpos) : TaskTravel(TaskType::Move) {
    moveDest = dest;
    // Equal tiles end here too.
    if (targetpos == Int3() || targetpos == dest) {
        targetposition = GroundOf(dest);
        return;
    }
    // One tile's length from here towards the target.
    Vector3 from(CurrentPos.X, 0, CurrentPos.Z);
    // From (0, 0, 0) towards (30, 0, 40) with a TileSize of 10, the direction is (0.6, 0, 0.8) and
    // the point (6, 0, 8). It needn't be the centre of `dest`, which moveDest still names.
    targetposition = from + (GroundOf(targetpos) - from).Normalized() * Game().gameOption->TileSize;
}

TaskPush::TaskPush(const Int3& dest) : TaskTravel(TaskType::Push) {
    moveDest = dest;
    targetposition = GroundOf(dest);
}

Int3 TaskAttack::AtkDest() const {
    Ref<Clickable> target = Game()._FieldObjectManage->liveFieldDic.Get(_Target);
    return target ? Int3(target->finaltilexy.X, target->finaltilexy.Y) : atkDest;
}

bool TaskAttack::IsSecond() const {
    return _AttackInfo && AttackRow::IsSecond(_AttackInfo->_iAttack_Index);
}

std::string TaskAttack::AnimNum() const {
    return IsSecond() ? "Attack2" : "Attack1";
}

MODEL_EFFECT_TYPE TaskAttack::ModelEffect() const {
    return IsSecond() ? MODEL_EFFECT_TYPE::ATTACK2 : MODEL_EFFECT_TYPE::ATTACK1;
}

std::string TaskAttack::AttackEffect() const {
    // A row marked as a shot gives nothing here; ShotEffect doesn't look at that mark.
    return _AttackInfo && !_AttackInfo->_bAttack_Shot ? _AttackInfo->_strAttack_EffectName : "";
}

std::string TaskAttack::ShotEffect() const {
    return _AttackInfo ? _AttackInfo->_strAttack_ShotEffect : "";
}

float TaskAttack::AttackTiming() const {
    return _AttackInfo ? _AttackInfo->_strAttack_EffectDelay : attackTiming;
}

std::string TaskAttack::Str_Sound() const {
    if (!_AttackInfo) return _str_Sound;
    return critical ? _AttackInfo->_strAttack_CriSoundName : _AttackInfo->_strAttack_SoundName;
}

static std::pair<const char*, MODEL_EFFECT_TYPE> AnimationAndEffect(SKILL_ANIMATION of) {
    switch (of) {
    case SKILL_ANIMATION::SKILL2: return {"Skill2", MODEL_EFFECT_TYPE::SKILL2};
    case SKILL_ANIMATION::ATTACK1: return {"Attack1", MODEL_EFFECT_TYPE::ATTACK1};
    case SKILL_ANIMATION::ATTACK2: return {"Attack2", MODEL_EFFECT_TYPE::ATTACK2};
    // Any value not listed plays as the first skill, so animation and effect still match.
    default: return {"Skill1", MODEL_EFFECT_TYPE::SKILL1};
    }
}
std::string TaskSkill::AnimNum() const {
    return AnimationAndEffect(_SkillAnimation).first;
}
MODEL_EFFECT_TYPE TaskSkill::ModelEffect() const {
    return AnimationAndEffect(_SkillAnimation).second;
}

void CharChangeTask_BuffAppear::OnTaskStart() {
    const Ref<Character> character = Game()._FieldObjectManage->liveFieldDic.Get(unique).As<Character>();
    // The buff may have ended while the task waited in the queue.
    if (character && character->dicApplyBuff.Contains(i32BuffTextDataindex)) character->DebuffAnimProcess();
}
