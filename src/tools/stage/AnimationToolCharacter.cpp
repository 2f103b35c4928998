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

// Puts the rider onto the horse, so that both are drawn together.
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

// The movement in which the figure remains after this one. All that aren't named here end on their own and lead back to
// standing.
static TOOL_ANIMATION_TYPE LastsAs(TOOL_ANIMATION_TYPE begun) {
    const bool goesOn = begun == WALK || begun == RUN || begun == DIE || begun == H_WALK || begun == H_RUN;
    if (goesOn) return begun;
    return begun >= H_STAND ? H_STAND : STAND;
}
void AnimationToolCharacter::SetAnimation(TOOL_ANIMATION_TYPE AnimationType) {
    if (AnimationType == _CurrentAni || AnimationType == RIDE) return;
    const bool wasDead = _CurrentAni == DIE;
    _CurrentAni = LastsAs(AnimationType);
    float speed = 1;
    switch (AnimationType) {
    case STAND:
        _ModelSocket->SetRun(false);
        if (wasDead) _ModelSocket->SetAnimation("Stand");
        break;
    case IDLE1: PlayIdle(Model::FirstIdle); break;
    case IDLE2: PlayIdle(Model::SecondIdle); break;
    case IDLE3: PlayIdle(Model::ThirdIdle); break;
    case WALK:
    case RUN:
        speed = _MoveAnimationSpeed;
        _ModelSocket->SetRun(true);
        _ModelSocket->SetRunType(AnimationType == RUN ? ModelSocket::Runs : ModelSocket::Walks);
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
    case H_STAND: OnHorse({}); break;
    case H_IDLE1: OnHorse({.Idle = Model::FirstIdle, .Animation = "HorseIdle"}); break;
    case H_IDLE2: OnHorse({.Idle = Model::SecondIdle, .Animation = "HorseIdle"}); break;
    case H_IDLE3: OnHorse({.Idle = Model::ThirdIdle, .Animation = "HorseIdle"}); break;
    case H_WALK: OnHorse({.Run = ModelSocket::Walks}); break;
    case H_RUN: OnHorse({.Run = ModelSocket::Runs}); break;
    case H_HIT: OnHorse({.Animation = "HorseHit"}); break;
    case RIDE: break;
    }
    if (wasDead) _ModelSocket->SetAlive(true);
    _ModelSocket->SetAnimationSpeed(speed);
}

void AnimationToolCharacter::PlayIdle(float way) {
    _ModelSocket->SetIdleType(way);
    PlayOnce("Idle", MODEL_EFFECT_TYPE::IDLE);
}
void AnimationToolCharacter::PlayOnce(const char* animation, std::optional<MODEL_EFFECT_TYPE> effect) {
    _ModelSocket->SetRun(false);
    _ModelSocket->SetAnimation(animation);
    if (!effect) return;
    _ModelSocket->EffectOn(*effect);
    Component::Start(ModelEffectStop());
}

void AnimationToolCharacter::OnHorse(const Riding& movement) {
    for (const Ref<ModelSocket>& socket : {_ModelSocket, _HorseModelSocket, _FlagModelSocket}) {
        socket->SetRun(movement.Run.has_value());
        if (movement.Run) socket->SetRunType(*movement.Run);
        if (movement.Idle) socket->SetIdleType(*movement.Idle);
        if (movement.Animation) socket->SetAnimation(movement.Animation);
    }
}

Routine AnimationToolCharacter::ModelEffectStop() {
    co_await Seconds(1);
    _ModelSocket->EffectAllOff();
}
