// The queue of a character: what is put into it, how each kind of task starts, and what is done between them.
#include "engine/Random.h"
#include "engine/world/Animator.h"
#include "game/GameOption.h"
#include "protocol/Pauses.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "world/CharacterTask.h"
#include "world/FieldNews.h"
#include "world/FieldSounds.h"
#include "world/HudManage.h"
#include "world/Model.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/Sockets.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"

namespace {
// Null while the socket has no model; both callers check for that.
const Animator* BodyAnimator(const Character& character) {
    const Ref<Model>& model = character._ModelSocket->_Model;
    return model ? model->_Animator.Get() : nullptr;
}

// An effect at the feet that goes with the character.
void ShowAtFeet(Character& character, const std::string& name) {
    Game().GiveEffect(&character, name, character.bottomPos->Position());
}

// A player who is slowed down walks, and so does his mount. If he is faster than usual, the mount keeps its pace.
void SetRunTypes(const Character& character) {
    constexpr float Usual = 100; // percent
    const PC* player = dynamic_cast<const PC*>(&character);
    // Characters that aren't players count as 100 percent and run. A player at 80 walks, and so do
    // his mount and flag; at 100 all of them run; at 130 he runs, and the run type of mount and
    // flag isn't touched.
    const float speed = player ? player->_fMoveSpeedPer : Usual;
    const float type = speed < Usual ? ModelSocket::Walks : ModelSocket::Runs;
    character._ModelSocket->SetRunType(type);
    if (!player || !character.IsHorse() || speed > Usual) return;
    for (const Ref<ModelSocket>& socket : {character._HorseModelSocket, character._FlagModelSocket})
        if (socket) socket->SetRunType(type);
}
} // namespace

// --- Putting tasks into the queue

// If the last step isn't finished, the character jumps to its end. So it is never more than one step behind.
void Character::Move(const Int3& DestTile, const Int3& TargetTile, bool bFromServer) {
    StopHit();
    Count(counters.QMoveQueueCount);
    auto task = std::make_shared<TaskMove>(Object().Position(), DestTile, TargetTile);
    if (bFromServer) SetServerPosition(DestTile);
    // This copy keeps the task alive: CutShort takes it out of the queue and still reads its
    // destination afterwards. The new step is queued before that, so the calls made on arrival
    // already find it there.
    const std::shared_ptr<CharacterTask> underWay = taskQueue.Empty() ? nullptr : taskQueue.First();
    taskQueue.Add(task);
    if (!underWay || CutShort(*underWay)) OnNextTask();
}

// True means that the first task has been removed and the caller has to start the next one.
// Attacks, skills, pushes and delays aren't cut short; the step waits behind them.
bool Character::CutShort(const CharacterTask& underWay) {
    switch (underWay.taskType) {
    case TaskType::Ride:
        // StartRide has already changed the mount, so only the rest of the mounting animation is
        // lost.
        taskQueue.RemoveAt(0);
        ForSockets(*this, [](ModelSocket& socket) { socket.SetAnimation("HorseRun", 0.2f); });
        return true;
    case TaskType::Stiffness:
        fStiffenTime = 0;
        taskQueue.RemoveAt(0);
        return true;
    case TaskType::Move: {
        const auto& step = static_cast<const TaskMove&>(underWay);
        taskQueue.RemoveAt(0);
        // Balances the count that Move added when it queued this step.
        Count(counters.QMoveQueueCount, -1);
        curtilexy = step.moveDest;
        StanbyDelay();
        ForceMove(step.targetposition);
        // Both calls are made here because the step no longer gets to report its arrival through
        // Walk.
        OnAlmostArrived();
        OnArrived(false);
        return true;
    }
    default: return false;
    }
}

// A push goes before everything else: the queue is emptied, so that the push is its only task and
// starts at once. ClearTask leaves the counters alone, so they are reset here and their display is
// refreshed.
void Character::PushMove(const Int3& DestTile) {
    StopHit();
    auto task = std::make_shared<TaskPush>(DestTile);
    SetServerPosition(DestTile);
    if (!taskQueue.Empty()) {
        ClearTask();
        counters.QMoveQueueCount = counters.QAttackQueueCount = 0;
        NameEdit();
    }
    taskQueue.Add(task);
    OnNextTask();
}

void Character::Stiffness() {
    // Only the living stagger. During an attack, a skill, a ride or another stagger the hit adds
    // nothing; during a step or a push the stagger waits for its turn.
    if (deadOrAlive != DeadOrAlive::ALIVE) return;
    if (taskQueue.Empty()) {
        taskQueue.Add(std::make_shared<StiffnessTask>());
        OnNextTask();
        return;
    }
    switch (taskQueue.First()->taskType) {
    case TaskType::Stiffness:
    case TaskType::Attack:
    case TaskType::UseSkill:
    case TaskType::Ride: return;
    default: taskQueue.Add(std::make_shared<StiffnessTask>());
    }
}

void Character::Attack(const std::shared_ptr<TaskAttack>& attack) {
    StopHit();
    EnqueueAttack(attack);
}

void Character::Skill(const std::shared_ptr<TaskSkill>& skill) {
    StopHit();
    EnqueueAttack(skill);
}

// Attacks and skills share this path. They wait for the task under way, except for a stagger,
// which they end at once.
void Character::EnqueueAttack(const std::shared_ptr<CharacterTask>& task) {
    // The counters are only for display, so an error in them must not stop the attack.
    Guarded("NameEdit", [&] { Count(counters.QAttackQueueCount); });
    bool wasEmpty = taskQueue.Empty();
    taskQueue.Add(task);
    if (wasEmpty)
        OnNextTask();
    else if (taskQueue.First()->taskType == TaskType::Stiffness) {
        // Without this reset, Walk would take the rest of the time for a stagger within the next
        // step and hold the character still.
        fStiffenTime = 0;
        taskQueue.RemoveAt(0);
        OnNextTask();
    }
}

void Character::AttackDelay(float Delay) {
    // The delay is accepted only while an attack is the first task. It goes to the end of the
    // queue, so with another attack already waiting, it comes after that one, too.
    if (taskQueue.Empty() || taskQueue.First()->taskType != TaskType::Attack) return;
    taskQueue.Add(std::make_shared<TaskAttackDelay>(Delay));
}

void Character::SetServerPosition(const Int3& DestTile) {
    // Listeners hear only of real changes: the same tile sent twice fires the event once.
    if (finaltilexy == DestTile) return;
    finaltilexy = DestTile;
    FieldNews::SentOn.Fire(*this);
}

// Empties the queue. A change of look or of the mount still takes effect, but without its animation.
void Character::ClearTask() {
    fStiffenTime = 0; // the next step doesn't wait for a stagger that is over
    while (!taskQueue.Empty()) {
        // The copy keeps the task valid while its change is carried out.
        std::shared_ptr<CharacterTask> head = taskQueue.First();
        if (head->taskType == TaskType::Transform) {
            if (PC* player = dynamic_cast<PC*>(this))
                player->TransformProcess(*static_cast<const TaskTrans&>(*head)._transformInfo);
        } else if (head->taskType == TaskType::Ride) {
            SetCurMovementStep(MovementStep::StandBy);
            if (deadOrAlive == DeadOrAlive::ALIVE) {
                const auto& ride = static_cast<const TaskRide&>(*head);
                ShowAtFeet(*this, ride._HorseIndex ? "EFF_Horse_Ride_02" : "EFF_Horse_Ride_GetOff_02");
                SetRide(ride._HorseIndex, ride._SkinIndex);
            }
        }
        // Asked again because the calls above might have changed the queue, and RemoveAt(0) needs
        // an entry.
        if (!taskQueue.Empty()) taskQueue.RemoveAt(0);
    }
}

// Drops staggers from the front up to the first other task: stagger, stagger, step becomes step.
// It doesn't start what is left; the caller does.
void Character::StiffnessSkip() {
    while (!taskQueue.Empty() && taskQueue.First()->taskType == TaskType::Stiffness) taskQueue.RemoveAt(0);
}

// Puts the character on the given tile, whatever it was doing. The queue is emptied before the
// jump, so that no old step carries on from the new place. Both curtilexy and finaltilexy get the
// tile, and OnNextTask comes last to start what the arrival may have queued, or to rest.
void Character::MoveFail(const Int3& DestTile) {
    if (deadOrAlive != DeadOrAlive::ALIVE) return;
    StopHit();
    DelayStop();
    Log::Info("Move Sound Stop");
    Pose(*this, "Stand");
    ClearTask();
    SetServerPosition(DestTile);
    curtilexy = DestTile;
    StanbyDelay();
    ForceMove(CelltoWorld(DestTile));
    OnAlmostArrived();
    OnArrived(true);
    OnNextTask();
}

void Character::OnAttackFailed(const std::string& Msg) {
    Log::Info(Msg);
    Game().playerControl->DelayedContinueAct_Delay(0.5f);
}

void Character::OnAttackTryFailed(const std::string& Msg) {
    OnAttackFailed(Msg);
}

// --- Starting the first task

void Character::OnNextTask() {
    // Undoes the speed that a step has given to the animations; StartMove sets it anew.
    SetAnimationSpeed(1);
    if (taskQueue.Empty()) return Rest();
    StopIdling();
    std::shared_ptr<CharacterTask> task = taskQueue.First();
    switch (task->taskType) {
    case TaskType::Move: return StartMove(static_cast<TaskMove&>(*task));
    case TaskType::Push: return StartPush();
    case TaskType::Stiffness: return StartStiffness();
    case TaskType::Attack: return StartAttack(static_cast<const TaskAttack&>(*task));
    case TaskType::UseSkill: return StartSkill(static_cast<const TaskSkill&>(*task));
    case TaskType::Ride: return StartRide(static_cast<TaskRide&>(*task));
    case TaskType::BuffAppear:
        static_cast<CharChangeTask_BuffAppear&>(*task).OnTaskStart();
        // Removed by itself and not by its position, so the right task goes even if its start has
        // changed the queue.
        taskQueue.Remove(task);
        return OnNextTask();
    case TaskType::Transform:
        SetCurMovementStep(MovementStep::StandBy);
        if (PC* player = dynamic_cast<PC*>(this))
            player->TransformProcess(*static_cast<const TaskTrans&>(*task)._transformInfo);
        else
            Log::Error("{} can't be transformed", Object().Name());
        taskQueue.Remove(task);
        return OnNextTask();
    case TaskType::AttackDelay: {
        auto& rest = static_cast<TaskAttackDelay&>(*task);
        SetCurMovementStep(MovementStep::Acting);
        // The time runs from here, not from when the delay was queued: one of 0.8 seconds that
        // waited for an attack still lasts its full 0.8.
        rest.fAttackDelay = rest._Delay;
        return;
    }
    // No task is of these kinds. There is no default, so that the compiler names a new kind that isn't started here.
    case TaskType::none:
    case TaskType::Run:
    case TaskType::Die:
    case TaskType::Revive:
    case TaskType::GetOnHorse:
    case TaskType::GetOffHorse: return;
    }
}

void Character::Rest() {
    StanbyDelay();
    // A rider whose body is in, or going to, the standing or running animation is left to it; from
    // any other one he is put into the standing one directly.
    const Animator* body = IsHorse() ? BodyAnimator(*this) : nullptr;
    if (body && !body->IsInOrGoingTo("HorseStand") && !body->IsInOrGoingTo("HorseRun"))
        _ModelSocket->SetAnimationPlayed("HorseStand", 0);
    // Rest may be called many times in a row. A countdown to idling that already runs isn't begun
    // again, or it might never end.
    if (!IdleRoutine.IsRunning() && Object().ActiveInHierarchy()) Start(IdleRoutine, Idle());
}

void Character::StartMove(TaskMove& task) {
    StopSkillMove();
    // The soft stop of the previous run would otherwise end a moment later and switch off the run
    // and the sound of this step.
    Stop(_DelayStopCoutine);
    _DelayStopCoutine = nullptr;

    const std::string run = PoseOf(*this, "Run");
    // A character that is just coming to a stand runs on.
    const Animator* body = BodyAnimator(*this);
    if (body && body->Current().Is(run) && body->Next().Is(PoseOf(*this, "Stand")))
        ForSockets(*this, [&](ModelSocket& socket) { socket.SetAnimationPlayed(run, 0); });
    SetRunTypes(*this);
    ForSockets(*this, [](ModelSocket& socket) { socket.SetRun(true); });

    const float speed = GetMovementSpeed();
    OnMove(curtilexy, speed);
    counters.LastMoveSpeedLiveSpeed = liveSpeed;
    counters.LastMoveMentSpeed = speed;
    // Taken anew, since the character may have moved between the queuing of this step and its
    // start.
    task.StartPosition = Object().Position().OnGround();
    const float fMoveDelta = Vector3::Distance(task.StartPosition, task.targetposition);
    task.MoveTime = 0;
    // With a tile size of 2, a speed of 4 tiles a second and a way of 2 units, the step takes 2 /
    // (4 * 2) = 0.25 seconds. At speed 0 the time is 0 and not a division by zero; a mounted step
    // then ends in its first frame.
    task.MoveEndTime = speed > 0 ? fMoveDelta / (speed * Game().gameOption->TileSize) : 0;
    // Has to come after MoveEndTime, which a mount uses as the length of its turn.
    LookAlong(task);

    if (Equipable()) MoveSound(myType);
    constexpr float PlayersRun = 3.25f, OthersRun = 1.8f; // tiles a second; slower characters walk
    if (speed < (Equipable() ? PlayersRun : OthersRun))
        SetWalkAnimationSpeed();
    else
        SetMoveAnimationSpeed();
    SetCurMovementStep(MovementStep::Moving);
}

// A mount takes the whole step for its turn.
void Character::LookAlong(const TaskMove& task) {
    // The direction is the difference of tiles, from (10, 5) to (11, 6) it is (1, 1). So curtilexy
    // must already be the tile of the last finished step; EndStep and CutShort set it before the
    // next one starts.
    const Int3 step = task.moveDest - curtilexy;
    if (IsHorse())
        ForSockets(*this, [&](ModelSocket& socket) { socket.MoveDirection(step, task.MoveEndTime); });
    else
        _ModelSocket->MoveDirection(step, 0.1f);
}

// Needs no time or speed of its own: Slide works out each frame's way from the distance that is
// left.
void Character::StartPush() {
    StopSkillMove();
    SetCurMovementStep(MovementStep::Pushing);
}

void Character::StartAttack(const TaskAttack& attack) {
    // An attack routine that is still running ends first, so that the effects and sounds of two
    // attacks don't mix.
    StopAttackCoroutine();
    LookAt(CelltoWorld(attack.AtkDest()));
    SetCurMovementStep(MovementStep::Acting);
    Start(_AttackRoutine, AttackCo({.Animation = attack.AnimNum(),
                                    .ModelEffect = attack.ModelEffect(),
                                    .ShotEffect = attack.ShotEffect(),
                                    .Effect = attack.AttackEffect(),
                                    .Timing = attack.AttackTiming(),
                                    .Sound = attack._bAttackSound ? attack.Str_Sound() : ""}));
}

void Character::StartSkill(const TaskSkill& skill) {
    StopAttackCoroutine();
    // A skill on the character's own tile gives no direction to look in, so it keeps the one it
    // has.
    if (skill.AtkDest() != finaltilexy) LookAt(CelltoWorld(skill.AtkDest()));
    SetCurMovementStep(MovementStep::Acting);
    Start(_AttackRoutine, AttackCo({.Animation = skill.AnimNum(),
                                    .ModelEffect = skill.ModelEffect(),
                                    .Timing = skill.AttackTiming(),
                                    .Sound = skill._bAttackSound ? skill.Str_Sound() : ""}));
}

// If another task waits already, the character doesn't stagger, or it would fall behind what the server tells of it.
void Character::StartStiffness() {
    SetCurMovementStep(MovementStep::Stiffen);
    // A count of 1 is the stagger itself, and it is shown. With a step behind it, the stagger is
    // dropped and the step begins at once.
    if (taskQueue.Count() < 2) return ShowStiffness();
    StiffnessSkip();
    OnNextTask();
}

void Character::ShowStiffness() {
    // Milliseconds become seconds: 300 would give 0.3. Process counts this down and ends the task
    // at 0.
    fStiffenTime = StaggerMs / 1000.f;
    if (Game()._HudManage) Game()._HudManage->SetStiffness(topPos->Position() + Vector3(0.7f, -0.5f, 0));
    if (deadOrAlive == DeadOrAlive::ALIVE) Pose(*this, "Hit", 0.1f);
}

void Character::StartRide(TaskRide& task) {
    SetCurMovementStep(MovementStep::StandBy);
    if (deadOrAlive != DeadOrAlive::ALIVE) return;
    // Read before SetRide overwrites it; the sound at the end depends on the comparison.
    const bool before = _HorseIndex, wanted = task._HorseIndex;
    SetRide(wanted, task._SkinIndex);
    const TextData_MapaeInfo& mounts = TextDataHolder::GetTextData_MapaeInfo();
    // Comes after SetRide, which may have chosen another model name. The effect is shown only if
    // the index of the task is in the table, too.
    const _TextData_MapaeInfo* mount = mounts.m_dicTextData_MapaeInfo_For_ModelName.Get(horseModelName);
    if (mount && mounts.m_dicTextData_MapaeInfo_Each.Contains(task._RidedHordeIndex))
        ShowAtFeet(*this, wanted ? mount->strRideEffName : mount->strGetOffEffName);
    if (IsHorse()) {
        // The task stays first while Process counts this time down. Process may also set the
        // character free before the end, by the mount's own delay.
        task.fRideTime = TaskRide::MountingTime;
        SetCurMovementStep(MovementStep::Acting);
        // Drawn once for all sockets, so that rider and mount start in the same way.
        auto start = static_cast<float>(Random::Range(0, 2));
        ForSockets(*this, [&](ModelSocket& socket) {
            socket.SetStartType(start);
            socket.SetAnimationPlayed("HorseStart", 0.28f);
        });
        PlaySoundOf(*this, "Sound_Riding_Start");
        return;
    }
    // Getting off takes no time, so the task is removed here and the next one started at once. The
    // sound follows only if the character really was mounted before.
    if (!taskQueue.Empty()) taskQueue.RemoveAt(0);
    OnNextTask();
    if (wanted != before) PlaySoundOf(*this, "Sound_Riding_GetOff");
}

// --- Standing idly

static constexpr float UsualIdleTime = 1.5f; // seconds
// How long it moves while it stands idly; none if its description says that it never does, like a gate.
static std::optional<float> IdleTimeOf(const Character& who) {
    const auto* player = dynamic_cast<const PC*>(&who);
    const auto* npc = dynamic_cast<const NPC*>(&who);
    // Without a known description the usual time applies; with one, the character's own _fIdleTime
    // does.
    const bool isPlayerKnown = player && player->pcInfo, isNpcKnown = npc && npc->npcInfo;
    if (!isPlayerKnown && !isNpcKnown) return UsualIdleTime;
    const bool idles = isPlayerKnown ? player->pcInfo->IsIdleing : npc->npcInfo->IsIdleing;
    return idles ? std::optional(who._fIdleTime) : std::nullopt;
}

Routine Character::Idle() {
    co_await Seconds(Random::Range(2.5f, 4.f));
    const std::optional<float> length = IdleTimeOf(*this);
    // Checked after the wait, since the character may have died or begun to act in the meantime.
    if (deadOrAlive != DeadOrAlive::ALIVE || IsAtWork() || !length) {
        IdleRoutine = nullptr;
        co_return;
    }
    OnIdle();
    IsIdle = true;
    SetRandomIdle();
    _ModelSocket->EffectOn(MODEL_EFFECT_TYPE::IDLE);
    Pose(*this, "Idle", 0.1f);
    co_await Seconds(*length);
    IsIdle = false;
    // Must be cleared before OnNextTask: with an empty queue that leads to Rest, which starts the
    // next countdown only if no idle routine is running. In this way idling repeats while nothing
    // else happens.
    IdleRoutine = nullptr;
    _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
    OnNextTask();
}

void Character::SetRandomIdle() {
    // One type for all, so that rider and mount idle alike.
    const float type = ModelSocket::RandomIdleType();
    ForRidingSockets(*this, [&](ModelSocket& socket) { socket.SetIdleType(type); });
}

void Character::DelayIdle() {
    Pose(*this, "Idle", 0.1f);
}

void Character::DelayNextTask() {
    Start(StandByAndGoOn());
}
Routine Character::StandByAndGoOn() {
    // The queue is read only after this frame, so tasks added in the meantime are seen, too.
    co_await NextFrame();
    SetCurMovementStep(MovementStep::StandBy);
    OnNextTask();
}
