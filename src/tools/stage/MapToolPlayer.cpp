/*
 * Moves the tool's figure by tasks: it stands (NONE), walks one tile (MOVE) or changes between
 * foot and horse (RIDE). _TaskCoroutine holds the one routine that belongs to the task, either
 * idling or a step. At the end of a step OnNextTask decides what follows: a waiting change of
 * mount first, then the next tile from the tool, or else idling. ChangeTask clears up after the
 * old task, so tasks should be changed only through it.
 */
#include "tools/stage/MapToolPlayer.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/world/ParticleSystem.h"
#include "map/NamedEffect.h"
#include "protocol/enums/Tools.h"
#include "protocol/enums/World.h"
#include "tools/stage/MapToolManager.h"
#include "world/Character.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

COMPONENT(MapToolPlayer, Component, FIELDS(), ACTIONS())

namespace {
constexpr float DiagonalLength = 1.4142135f;

bool IsDiagonal(const Int3& step) {
    return step.X != 0 && step.Y != 0;
}
// The seconds for a straight step of one tile.
float TimeOfStep(bool rides, bool runs) {
    constexpr float Walk = 0.4f, Run = 0.25f, Trot = 0.18f, Gallop = 0.13f;
    if (rides) return runs ? Gallop : Trot;
    return runs ? Run : Walk;
}
} // namespace

// The dust hangs on the figure, so it turns with it and stays behind its back. It is off until
// ChangeTask begins a MOVE.
static Ref<SceneObject> MakeDust(const char* name, const Ref<SceneObject>& figure, float behind) {
    const Ref<SceneObject> dust = SceneObject::Create(name, figure);
    dust->SetActive(false);
    dust->SetLocalPosition({0, 0, -behind});
    NamedEffect::Apply(name, *dust->AddComponent<ParticleSystem>());
    return dust;
}

Ref<MapToolPlayer> MapToolPlayer::Make(const Ref<MapToolManager>& tool) {
    const Ref<SceneObject> body = SceneObject::Create("MapToolPlayer", tool->Stage);
    const auto player = body->AddComponent<MapToolPlayer>();
    player->tool = tool;
    player->_ModelSocket = SceneObject::Create("Rider", body)->AddComponent<ModelSocket>();
    player->_HorseModelSocket = SceneObject::Create("Horse", body)->AddComponent<ModelSocket>();
    player->_Moveeffect = MakeDust("EFF_PC_Move_Dust", &player->_ModelSocket->Object(), 0.5f);
    player->_HorseMoveEffect = MakeDust("EFF_Horse_Move_Dust", &player->_ModelSocket->Object(), 1);
    return player;
}

void MapToolPlayer::Initialize(const Ref<Model>& model, MODEL_TYPE type) {
    _CanRide = type == MODEL_TYPE::PC;
    _bHorse = false; // a new figure begins on foot
    SetHorse();
    _MoveAnimationSpeed = ToolStage::PaceOf(type);
    _ModelSocket->SetToolModel(model);
    _ModelSocket->SetRunType(tool->RunType());
}

// The old routine must stop first, or a running step would go on moving the figure away from its
// new tile. The idle effect is switched off here because ChangeTask returns at once if the figure
// was standing already.
void MapToolPlayer::SetPosisiton(const Int3& Position) {
    if (!tool->CheckTileAccessible(Position)) return;
    Stop(_TaskCoroutine);
    _TaskCoroutine = nullptr;
    _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
    _TaskQueue.Clear();
    SetHorse(); // it needn't wait for the end of a step any more
    _CurrentTile = Position;
    Object().SetPosition(tool->ComputePosition(tool->GetCelltoWorld(Position)));
    ChangeTask(TASK_TYPE::NONE);
    Start(_TaskCoroutine, IdleCoroutine());
}

bool MapToolPlayer::IsMove() const {
    return _CurrentTask == TASK_TYPE::NONE;
}

// The time is chosen when the step begins, so a switch between walking and running changes the
// pace only from the next step on.
void MapToolPlayer::PlayerMove(const Int3& dest) {
    ChangeTask(TASK_TYPE::MOVE);
    Start(_TaskCoroutine, MoveCoroutine(dest, TimeOfStep(_bHorse, tool->IsRunning())));
}

// _bHorse changes at once, but the horse appears or goes only when OnNextTask runs. Two presses
// during a step cancel each other: _bHorse is back at its old value, and SetHorse then finds
// nothing to do.
void MapToolPlayer::ToolRide() {
    if (!_CanRide && !_bHorse) return;
    _bHorse = !_bHorse;
    _TaskQueue.Add(TASK_TYPE::RIDE);
    if (_CurrentTask == TASK_TYPE::NONE) OnNextTask();
}

void MapToolPlayer::SetRunType(float type) {
    _ModelSocket->SetRunType(type);
    _HorseModelSocket->SetRunType(type);
}

void MapToolPlayer::OnNextTask() {
    if (!_TaskQueue.Empty()) {
        // One call of SetHorse settles all waiting presses, as _bHorse already holds their result.
        _TaskQueue.Clear();
        // Going through RIDE ends the idling or the step properly. A direct change from NONE to
        // NONE would do nothing, and the old idle routine would not be stopped before the new one
        // starts.
        ChangeTask(TASK_TYPE::RIDE);
        SetHorse();
    } else if (_CurrentTask == TASK_TYPE::MOVE) {
        if (const std::optional<Int3> next = tool->InputProcess()) return PlayerMove(*next);
    }
    ChangeTask(TASK_TYPE::NONE);
    Start(_TaskCoroutine, IdleCoroutine());
}

void MapToolPlayer::ChangeTask(TASK_TYPE Task) {
    // Between two steps of a way the task stays MOVE, so running animation and dust go on without
    // a break.
    if (Task == _CurrentTask) return;
    if (_CurrentTask == TASK_TYPE::MOVE) {
        _ModelSocket->SetRun(false);
        _HorseModelSocket->SetRun(false);
        SetAnimationSpeed(1);
        // Both are switched off, since _bHorse may have changed during the step and no longer
        // tells which one was on.
        for (const Ref<SceneObject>& dust : {_HorseMoveEffect, _Moveeffect}) dust->SetActive(false);
    } else if (_CurrentTask == TASK_TYPE::NONE && _TaskCoroutine) {
        Stop(_TaskCoroutine);
        _TaskCoroutine = nullptr;
        _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
    }
    _CurrentTask = Task;
    if (Task != TASK_TYPE::MOVE) return;
    SetAnimationSpeed(_MoveAnimationSpeed);
    (_bHorse ? _HorseMoveEffect : _Moveeffect)->SetActive(true);
}

void MapToolPlayer::SetAnimationSpeed(float fspeed) {
    _ModelSocket->SetAnimationSpeed(fspeed);
    _HorseModelSocket->SetAnimationSpeed(fspeed);
}

// Compares the wish in _bHorse with the model that is really there, so it can be called at any
// time and acts only on a difference.
void MapToolPlayer::SetHorse() {
    const bool isShown = static_cast<bool>(_HorseModelSocket->_Model);
    if (isShown == _bHorse) return;
    _ModelSocket->SetRide(_bHorse);
    _HorseModelSocket->SetToolModel(_bHorse ? ToolStage::MakeModel(MODEL_TYPE::HORSE, "Horse") : nullptr);
    if (!_bHorse) return;
    _ModelSocket->SetAnimation("HorseStart");
    _HorseModelSocket->SetAnimation("HorseStart");
    // Steps on foot turn only the rider's socket, so a new horse has to take over the rider's
    // direction.
    _HorseModelSocket->Object().SetRotation(_ModelSocket->Object().Rotation());
    _HorseModelSocket->SetRunType(tool->RunType());
}

// Walks straight. A mount takes the time of a straight step for its turn, and goes in an arc.
Routine MapToolPlayer::MoveCoroutine(Int3 MovePosition, float MoveTime) {
    constexpr float TurnOnFoot = 0.1f;
    // Kept for the whole step, because ToolRide can change _bHorse in the middle of it.
    const bool rides = _bHorse;
    const Int3 step = MovePosition - _CurrentTile;
    const Vector3 start = tool->GetCelltoWorld(_CurrentTile), end = tool->GetCelltoWorld(MovePosition);
    _CurrentTile = MovePosition;
    for (const Ref<ModelSocket>& socket : {_ModelSocket, _HorseModelSocket}) {
        if (!rides && socket == _HorseModelSocket) continue;
        socket->SetRun(true);
        socket->MoveDirection(step, rides ? MoveTime : TurnOnFoot);
    }
    // A running step of 0.25 seconds takes about 0.35 diagonally.
    if (IsDiagonal(step)) MoveTime *= DiagonalLength; // the way is longer, but not the turn
    // The speed is read anew in each frame, so a second press of the horse's button hurries the
    // rest of a step that has already begun.
    for (float time = 0; time < MoveTime; time += Clock::FrameTime() * TaskPlaySpeed()) {
        const float part = time / MoveTime;
        const Vector3 place = rides ? Character::OnRidingArc(start, end, _ModelSocket->Object().Forward(), part)
                                    : Vector3::Lerp(start, end, part);
        Object().SetPosition(tool->ComputePosition(place));
        co_await NextFrame();
    }
    // The loop ends without having drawn the last part, so the figure is put exactly on the tile
    // here.
    Object().SetPosition(tool->ComputePosition(end));
    _TaskCoroutine = nullptr;
    OnNextTask();
}

// Never ends by itself; whoever stops it must also switch off the idle effect, as it may be on at
// that moment. One round takes 5 to 10 seconds: a wait of 2 to 7, then 3 with the effect.
Routine MapToolPlayer::IdleCoroutine() {
    while (true) {
        co_await Seconds(Random::Range(2.f, 7.f));
        if (_bHorse) _HorseModelSocket->SetAnimation("HorseIdle", 0.1f);
        _ModelSocket->SetAnimation(_bHorse ? "HorseIdle" : "Idle", 0.1f);
        _ModelSocket->EffectOn(MODEL_EFFECT_TYPE::IDLE);
        co_await Seconds(3);
        _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
    }
}
