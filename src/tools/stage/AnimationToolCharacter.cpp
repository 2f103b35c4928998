#include "tools/stage/AnimationToolCharacter.h"

#include "art/field/Figure.h"
#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "protocol/enums/Tools.h"
#include "protocol/enums/World.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

COMPONENT(AnimationToolCharacter, Component, FIELDS(), ACTIONS())

using enum TOOL_ANIMATION_TYPE;

void AnimationToolCharacter::Created() {
    _CurrentAni = STAND;
    _ModelSocket = SceneObject::Create("Model", &Object())->AddComponent<ModelSocket>();
    _HorseModelSocket = SceneObject::Create("Horse", &Object())->AddComponent<ModelSocket>();
    _FlagModelSocket = SceneObject::Create("Flag", &Object())->AddComponent<ModelSocket>();
}

void AnimationToolCharacter::Initialize(const Ref<Model>& CharacterModel) {
    _ModelSocket->SetToolModel(CharacterModel);
    if (_HorseModelSocket->_Model) return Seat();
    _CurrentAni = STAND;
}

// The mount is drawn with its rider.
void AnimationToolCharacter::Seat() {
    const Ref<Model>& horse = _HorseModelSocket->_Model;
    if (_ModelSocket->_Model)
        if (const Ref<Figure> rider = _ModelSocket->_Model->GetComponent<Figure>())
            rider->Mount = horse ? horse->GetComponent<Figure>() : nullptr;
    _ModelSocket->SetRide(static_cast<bool>(horse));
    if (horse) _ModelSocket->SetAnimation("HorseStart");
}

void AnimationToolCharacter::SetHorse(const Ref<Model>& Horse, const Ref<Model>& Flag) {
    _ModelSocket->SetRun(false);
    _CurrentAni = Horse ? H_STAND : STAND;
    _HorseModelSocket->SetToolModel(Horse);
    _FlagModelSocket->SetToolModel(Flag);
    Seat();
    if (!Horse) return;
    _HorseModelSocket->SetStartType(static_cast<float>(Random::Range(0, 2)));
    _HorseModelSocket->SetAnimation("HorseStart");
    if (Flag) _FlagModelSocket->SetAnimation("HorseStart");
}

// What goes on after a movement that was begun: those that end by themselves lead back to standing.
static TOOL_ANIMATION_TYPE LastsAs(TOOL_ANIMATION_TYPE begun) {
    const bool goesOn = begun == WALK || begun == RUN || begun == DIE || begun == H_WALK || begun == H_RUN;
    if (goesOn) return begun;
    return begun >= H_STAND ? H_STAND : STAND;
}
void AnimationToolCharacter::SetAnimation(TOOL_ANIMATION_TYPE AnimationType) {
    if (AnimationType == _CurrentAni || AnimationType == RIDE) return;
    const bool wasDead = _CurrentAni == DIE;
    _CurrentAni = LastsAs(AnimationType);
    switch (AnimationType) {
    case STAND:
        _ModelSocket->SetRun(false);
        if (wasDead) _ModelSocket->SetAnimation("Stand");
        break;
    case IDLE1:
    case IDLE2:
    case IDLE3:
        _ModelSocket->SetIdleType(AnimationType == IDLE1 ? 0 : AnimationType == IDLE2 ? 0.5f : 1);
        PlayOnce("Idle", MODEL_EFFECT_TYPE::IDLE);
        break;
    case WALK:
    case RUN:
        _ModelSocket->SetRun(true);
        _ModelSocket->SetRunType(AnimationType == RUN ? 1 : 0);
        if (wasDead) _ModelSocket->SetAnimation("Run");
        break;
    case ATTACK1: PlayOnce("Attack1", MODEL_EFFECT_TYPE::ATTACK1); break;
    case ATTACK2: PlayOnce("Attack2", MODEL_EFFECT_TYPE::ATTACK2); break;
    case SKILL1: PlayOnce("Skill1", MODEL_EFFECT_TYPE::SKILL1); break;
    case SKILL2: PlayOnce("Skill2", MODEL_EFFECT_TYPE::SKILL2); break;
    case HIT: PlayOnce("Hit", std::nullopt); break;
    case DIE:
        _ModelSocket->SetAnimation("Die");
        _ModelSocket->SetAlive(false);
        break;
    case H_STAND: OnHorse(false, std::nullopt, nullptr); break;
    case H_IDLE1: OnHorse(false, 0, "HorseIdle"); break;
    case H_IDLE2: OnHorse(false, 0.5f, "HorseIdle"); break;
    case H_IDLE3: OnHorse(false, 1, "HorseIdle"); break;
    case H_WALK: OnHorse(true, 0, nullptr); break;
    case H_RUN: OnHorse(true, 1, nullptr); break;
    case H_HIT: OnHorse(false, std::nullopt, "HorseHit"); break;
    case RIDE: break;
    }
    if (wasDead) _ModelSocket->SetAlive(true);
    _ModelSocket->SetAnimationSpeed(AnimationType == WALK || AnimationType == RUN ? _MoveAnimationSpeed : 1);
}

void AnimationToolCharacter::PlayOnce(const char* animation, std::optional<MODEL_EFFECT_TYPE> effect) {
    _ModelSocket->SetRun(false);
    _ModelSocket->SetAnimation(animation);
    if (!effect) return;
    _ModelSocket->EffectOn(*effect);
    Component::Start(ModelEffectStop());
}

void AnimationToolCharacter::OnHorse(bool runs, std::optional<float> way, const char* animation) {
    for (const Ref<ModelSocket>& socket : {_ModelSocket, _HorseModelSocket, _FlagModelSocket}) {
        socket->SetRun(runs);
        if (way && runs) socket->SetRunType(*way);
        if (way && !runs) socket->SetIdleType(*way);
        if (animation) socket->SetAnimation(animation);
    }
}

Routine AnimationToolCharacter::ModelEffectStop() {
    co_await Seconds(1);
    _ModelSocket->EffectAllOff();
}
