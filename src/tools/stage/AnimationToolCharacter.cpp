/*
 * Plays the chosen movement on a figure and, if it rides, on its horse and flag at the same time.
 * Each of the three has its own socket, made in Created, and the other methods need these sockets.
 * SetHorse and Initialize exchange the models and call Seat to join rider and horse; SetAnimation
 * then looks up the movement in a table and applies it to all sockets. _CurrentAni holds the
 * lasting state, which decides whether a request is a repetition and whether the figure has to
 * rise from the dead.
 */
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

namespace {
// One row of the table below. An empty Animation, Effect or Idle leaves that part untouched, but
// an empty Pace stops walking and running.
struct Movement {
    const char* Animation = nullptr; // none: the figure stands, or moves at its pace
    std::optional<MODEL_EFFECT_TYPE> Effect;
    std::optional<float> Idle; // one of the model's ways to stand idly
    std::optional<float> Pace; // ModelSocket::Walks or Runs
    bool Lasts = false;        // goes on until the next movement; the others lead back to standing
};
// SetAnimation looks types up with at(), which throws for a missing one, so a new type needs a row
// here. The rows for standing name no animation: the end of the pace is enough to bring the figure
// to rest.
const std::map<TOOL_ANIMATION_TYPE, Movement> Movements{
    {STAND, {.Lasts = true}},
    {IDLE1, {.Animation = "Idle", .Effect = MODEL_EFFECT_TYPE::IDLE, .Idle = Model::FirstIdle}},
    {IDLE2, {.Animation = "Idle", .Effect = MODEL_EFFECT_TYPE::IDLE, .Idle = Model::SecondIdle}},
    {IDLE3, {.Animation = "Idle", .Effect = MODEL_EFFECT_TYPE::IDLE, .Idle = Model::ThirdIdle}},
    {WALK, {.Pace = ModelSocket::Walks, .Lasts = true}},
    {RUN, {.Pace = ModelSocket::Runs, .Lasts = true}},
    {ATTACK1, {.Animation = "Attack1", .Effect = MODEL_EFFECT_TYPE::ATTACK1}},
    {ATTACK2, {.Animation = "Attack2", .Effect = MODEL_EFFECT_TYPE::ATTACK2}},
    {SKILL1, {.Animation = "Skill1", .Effect = MODEL_EFFECT_TYPE::SKILL1}},
    {SKILL2, {.Animation = "Skill2", .Effect = MODEL_EFFECT_TYPE::SKILL2}},
    {HIT, {.Animation = "Hit"}},
    {DIE, {.Animation = "Die", .Lasts = true}},
    // On a horse.
    {H_STAND, {.Lasts = true}},
    {H_IDLE1, {.Animation = "HorseIdle", .Idle = Model::FirstIdle}},
    {H_IDLE2, {.Animation = "HorseIdle", .Idle = Model::SecondIdle}},
    {H_IDLE3, {.Animation = "HorseIdle", .Idle = Model::ThirdIdle}},
    {H_WALK, {.Pace = ModelSocket::Walks, .Lasts = true}},
    {H_RUN, {.Pace = ModelSocket::Runs, .Lasts = true}},
    {H_HIT, {.Animation = "HorseHit"}},
};
} // namespace

void AnimationToolCharacter::Created() {
    _CurrentAni = STAND;
    _ModelSocket = SceneObject::Create("Model", &Object())->AddComponent<ModelSocket>();
    _HorseModelSocket = SceneObject::Create("Horse", &Object())->AddComponent<ModelSocket>();
    _FlagModelSocket = SceneObject::Create("Flag", &Object())->AddComponent<ModelSocket>();
}

void AnimationToolCharacter::Initialize(const Ref<Model>& CharacterModel) {
    _ModelSocket->SetToolModel(CharacterModel);
    // A new figure takes the place of the old one on the horse and must be joined to it again.
    // _CurrentAni then keeps its mounted state.
    if (_HorseModelSocket->_Model) return Seat();
    _CurrentAni = STAND;
}

// Puts the rider onto the horse, so that both are drawn together.
void AnimationToolCharacter::Seat() {
    // Without a horse, the null Mount and SetRide(false) separate the rider again, so the same
    // method serves for getting on and off.
    const Ref<Model>& horse = _HorseModelSocket->_Model;
    if (_ModelSocket->_Model)
        if (const Ref<Figure> rider = _ModelSocket->_Model->GetComponent<Figure>())
            rider->Mount = horse ? horse->GetComponent<Figure>() : nullptr;
    _ModelSocket->SetRide(static_cast<bool>(horse));
    if (horse) _ModelSocket->SetAnimation("HorseStart");
}

void AnimationToolCharacter::SetHorse(const Ref<Model>& Horse, const Ref<Model>& Flag) {
    // Ends a walk or run on the old footing, in step with _CurrentAni, which goes back to
    // standing. Both models must be in their sockets before Seat, since it reads the horse from
    // there.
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

void AnimationToolCharacter::SetAnimation(TOOL_ANIMATION_TYPE AnimationType) {
    // RIDE has no row in the table; SetHorse does that work. A single action is never stored in
    // _CurrentAni, so a second ATTACK1 passes this test and starts again, while a second WALK is
    // ignored.
    if (AnimationType == _CurrentAni || AnimationType == RIDE) return;
    const Movement& movement = Movements.at(AnimationType);
    const bool rides = static_cast<bool>(_HorseModelSocket->_Model);
    // Both must be worked out before the next line overwrites _CurrentAni.
    const bool wasDead = _CurrentAni == DIE, dies = AnimationType == DIE;
    // After ATTACK1 during a walk this is STAND, so a later WALK counts as new and starts again.
    // On a horse, a single action leads to H_STAND.
    _CurrentAni = movement.Lasts ? AnimationType : rides ? H_STAND : STAND;
    for (const Ref<ModelSocket>& socket : {_ModelSocket, _HorseModelSocket, _FlagModelSocket}) {
        socket->SetRun(movement.Pace.has_value());
        if (movement.Pace) socket->SetRunType(*movement.Pace);
        if (movement.Idle) socket->SetIdleType(*movement.Idle);
        if (movement.Animation) socket->SetAnimation(movement.Animation);
    }
    // A figure that lies dead doesn't stand up, or begin to run, by itself.
    if (wasDead && !movement.Animation) _ModelSocket->SetAnimation(movement.Pace ? "Run" : "Stand");
    // The early return excludes DIE after DIE, so just one of the two is true here. The socket
    // hears of life and death only when it changes.
    if (wasDead || dies) _ModelSocket->SetAlive(!dies);
    if (movement.Effect) {
        _ModelSocket->EffectOn(*movement.Effect);
        Component::Start(ModelEffectStop());
    }
    // The figure's own speed applies only to walking and running on foot. With 1.3, WALK plays at
    // 1.3, while a following HIT and any movement on a horse play at 1.
    _ModelSocket->SetAnimationSpeed(movement.Pace && !rides ? _MoveAnimationSpeed : 1);
}

Routine AnimationToolCharacter::ModelEffectStop() {
    // The effect is ended by time, not by the end of the animation.
    co_await Seconds(1);
    _ModelSocket->EffectAllOff();
}
