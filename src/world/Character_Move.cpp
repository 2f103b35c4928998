// What the running task does in each frame, mainly steps; the sound and the speed of walking, and directions.
#include "engine/Audio.h"
#include "game/GameOption.h"
#include "map/SoundEffectPool.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "world/CharacterTask.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/Sockets.h"

void Character::Step() {
    if (IsHorse()) bodyTr->SetPosition(_ModelSocket->GetModelPosition());
    Process();
}

// While a character is frozen, or may not do its first task, all its timers stand still, too.
void Character::Process() {
    if (taskQueue.Empty()) return;
    std::shared_ptr<CharacterTask> task = taskQueue.First();
    if (HasDebuff(e_StateModifiers::Freeze) || (task->taskType == TaskType::Move && StatesAgainstSteps() != 0) ||
        (task->taskType == TaskType::Attack && StatesAgainstBlows() != 0))
        return;
    float passed = Clock::FrameTime();
    switch (task->taskType) {
    case TaskType::AttackDelay: {
        float& left = static_cast<TaskAttackDelay&>(*task).fAttackDelay;
        left -= passed;
        if (left <= 0) EndTimedTask();
        break;
    }
    case TaskType::Stiffness:
        fStiffenTime -= passed;
        if (fStiffenTime <= 0) EndTimedTask();
        break;
    case TaskType::Ride: {
        auto& ride = static_cast<TaskRide&>(*task);
        const _TextData_MapaeInfo* mount =
            TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(ride._RidedHordeIndex);
        const float busy = mount ? static_cast<float>(mount->iRide_DelayTime) / 1000 : 1;
        ride.fRideTime -= passed;
        if (ride.fRideTime <= 0)
            EndTimedTask();
        else if (ride.fRideTime <= TaskRide::MountingTime - busy)
            StandByQuietly(); // free before the animation ends
        break;
    }
    case TaskType::Push: Slide(static_cast<TaskPush&>(*task)); break;
    case TaskType::Move: Walk(static_cast<TaskMove&>(*task)); break;
    default: break;
    }
}

void Character::EndTimedTask() {
    StandByQuietly();
    taskQueue.RemoveAt(0);
    OnArrived(false);
    OnNextTask();
}

void Character::Slide(TaskPush& task) {
    Vector3 here = Object().Position().OnGround(), target = task.targetposition;
    constexpr float Speed = 7; // multiplied by the remaining way, each second
    float step = Vector3::Distance(here, target) * Speed * Clock::FrameTime();
    Vector3 next = Vector3::MoveTowards(here, target, step);
    float left = Vector3::Distance(next, target);
    if (left < GetFinDist()) {
        curtilexy = task.moveDest;
        taskQueue.RemoveAt(0);
        StanbyDelay();
        OnArrived(false);
        OnNextTask();
        ForceMove(target);
        return;
    }
    TellWhenNear(task, left);
    ForceMove(next);
}

void Character::Walk(TaskMove& task) {
    if (fStiffenTime > 0) { // an NPC that is hit on its way staggers within its step, see NPC::Stiffness
        fStiffenTime -= Clock::FrameTime();
        return;
    }
    if (IsHorse())
        RideOn(task);
    else
        RunOn(task);
    if (myType == CharacterType::YOU) FieldNews::OwnCharacterMoved.Fire();
}
void Character::RideOn(TaskMove& task) {
    task.MoveTime += Clock::FrameTime();
    if (task.MoveTime >= task.MoveEndTime) {
        ForceMove(task.targetposition); // first, since the arc of the next step begins here
        EndStep(task);
        return;
    }
    const Vector3 at = OnRidingArc(task.StartPosition, task.targetposition, _ModelSocket->Object().Forward(),
                                   Clamp01(task.MoveTime / task.MoveEndTime));
    ForceMove(at);
    TellWhenNear(task, Vector3::Distance(at, task.targetposition));
}
void Character::RunOn(TaskMove& task) {
    const GameOption& option = *Game().gameOption;
    const float passed = option.b_MoveTest_FixedUpdateDelta ? Clock::FixedStep : Clock::FrameTime();
    const Vector3 target = task.targetposition;
    const Vector3 next =
        Vector3::MoveTowards(Object().Position().OnGround(), target, GetMovementSpeed() * option.TileSize * passed);
    const float left = Vector3::Distance(next, target);
    if (left < GetFinDist()) {
        const bool hasEnded = EndStep(task);
        ForceMove(hasEnded ? target : next);
    } else {
        TellWhenNear(task, left);
        ForceMove(next);
    }
}
void Character::TellWhenNear(TaskTravel& task, float left) {
    if (left >= GetAlmostDist()) return;
    const bool isNews = task.CheckAlmostArrived();
    if (isNews) OnAlmostArrived();
}

// A character with another task stops at once. A player without one slows down softly.
static void EndRun(Character& character) {
    PC* player = dynamic_cast<PC*>(&character);
    if (player) player->MoveEffectPool();
    if (!character.taskQueue.Empty()) {
        character.DelayStop();
        return Log::Info("Move Sound Stop");
    }
    if (player) return character.Start(character._DelayStopCoutine, character.DelayStopCoutine());
    ForSockets(character, [](ModelSocket& socket) { socket.SetRunType(ModelSocket::Walks); });
    character.DelayStop();
}
bool Character::EndStep(TaskMove& task) {
    // The next step of another character may still be on its way from the server. So its run ends one frame late, and
    // can go on without a stop.
    if (task._IsMoveDelay && taskQueue.Count() == 1 && myType != CharacterType::YOU) {
        task._IsMoveDelay = false;
        return false;
    }
    curtilexy = task.moveDest;
    taskQueue.RemoveAt(0);
    Count(counters.QMoveQueueCount, -1);
    StanbyDelay();
    if (taskQueue.Empty() || taskQueue.First()->taskType != TaskType::Move) EndRun(*this);
    // Unlike after other tasks, the next one begins first: the player's control answers an arrival with another step,
    // and that would cut short a step that still waits, so that the character jumps.
    OnNextTask();
    OnArrived(false);
    return true;
}

void Character::ForceMove(const Vector3& pos) {
    Object().SetPosition(ComputePosition(pos));
}

float Character::GetMovementSpeed() {
    return liveSpeed;
}

float Character::GetFinDist() {
    return GameMain::Instance ? Game().gameOption->finDistance : 0;
}

float Character::GetAlmostDist() {
    return GameMain::Instance ? Game().gameOption->almostArrivedDistance : 0;
}

// --- The end of a run, and its sound

void Character::DelayStop() {
    ForSockets(*this, [](ModelSocket& socket) { socket.SetRun(false); });
    _AudioSource->Stop();
}

Routine Character::DelayStopCoutine() {
    constexpr float length = 0.07f;
    for (float elapsed = 0;;) {
        float type = 1 - Clamp01(elapsed / length);
        ForRidingSockets(*this, [&](ModelSocket& socket) { socket.SetRunType(type); });
        if (elapsed >= length) break;
        co_await NextFrame();
        elapsed += Clock::FrameTime();
    }
    ForRidingSockets(*this, [](ModelSocket& socket) { socket.SetRun(false); });
    _AudioSource->Stop();
    _DelayStopCoutine = nullptr;
}

void Character::MoveSound(CharacterType characterType) {
    float volume = GetVolumeByCharacterType(characterType);
    if (volume > 0) PlayMovementSound(IsHorse() ? "Sound_Riding_Run" : "Sound_PC_Run", volume);
}

float Character::GetVolumeByCharacterType(CharacterType characterType) {
    return Game().GetVolumeByCharacterType(characterType, SoundFrom::Field);
}

void Character::PlayMovementSound(const std::string& soundName, float volume) {
    std::shared_ptr<AudioClip> clip = Game().Return_AudioClip(soundName);
    if (!clip) return;
    _AudioSource->Volume = volume;
    if (_AudioSource->IsPlaying()) return;
    _AudioSource->Clip = clip;
    _AudioSource->Loop = true;
    if (!IsActionProhibited()) _AudioSource->Play();
}

// Steps are silent while the animations of enhancing or drawing play, since these have sounds of their own.
bool Character::IsActionProhibited() {
    return SoundEffectPool::Performing() != SoundEffectPool::Performance::None;
}

void Character::SetWalkAnimationSpeed() {
    SetAnimationSpeed(liveSpeed);
}

void Character::SetMoveAnimationSpeed() {
    SetAnimationSpeed(liveSpeed);
}

void Character::SetAnimationSpeed(float fspeed) {
    Origin_Animation_Speed_Parametor = fspeed;
    ForSockets(*this, [&](ModelSocket& socket) { socket.SetAnimationSpeed(fspeed * Animation_Speed_Parameter); });
}

// --- Directions: 0 is up, the others follow counterclockwise.

int Character::DirectionTo8(const Vector2& dir, int sliceCount) {
    if (dir == Vector2()) return -1;
    Vector2 way = dir.Normalized();
    float length = way.Length();
    float angle =
        length < 1e-7f ? 0 : std::acos(std::clamp(way.Y / length, -1.f, 1.f)) * 180 / std::numbers::pi_v<float>;
    if (way.X > 0) angle = -angle;
    float slice = 360 / static_cast<float>(sliceCount), turned = slice * 0.5f + angle;
    if (turned < 0) turned += 360;
    return static_cast<int>(std::floor(turned / slice));
}

int Character::GetNdirFromTile(const Int3& endTile) {
    return GetNdirFromTile(curtilexy, endTile);
}

// Directions are those of the screen, which sees the ground turned by 45 degrees: the tile step (1, 1) goes up.
int Character::GetNdirFromTile(const Int3& startTile, const Int3& endTile) {
    Vector2 way = (CelltoWorld(endTile) - CelltoWorld(startTile)).XZ();
    return DirectionTo8({way.X - way.Y, way.X + way.Y}, 8);
}

Int3 Character::GetNextTileofDir(const Int3& pos, int ndir) {
    if (ndir < 0 || ndir >= static_cast<int>(std::size(DirAmountX))) {
        Log::Error("The direction {} is out of range", ndir);
        ndir = 0;
    }
    return {pos.X + DirAmountX[ndir], pos.Y + DirAmountY[ndir]};
}

float Character::AngleWeight(const Vector3& Look, const Vector3& Right, const Vector3& Direction) {
    return Vector3::Dot(Look, Direction) < 0 ? 1 : std::abs(Vector3::Dot(Look, Right));
}

// It doesn't turn on the spot: the more it has to turn, the wider its curve.
Vector3 Character::OnRidingArc(const Vector3& StartPosition, const Vector3& EndPosition, const Vector3& look,
                               float part) {
    const Vector3 DirectionVec3 = (EndPosition - StartPosition).OnGround().Normalized(),
                  RightVec3{DirectionVec3.Z, 0, -DirectionVec3.X};
    const Vector3 CenterPosition = StartPosition + look * AngleWeight(look, RightVec3, DirectionVec3);
    return Vector3::Lerp(Vector3::Lerp(StartPosition, CenterPosition, part), EndPosition, part);
}

void Character::ForceDirection(int dir) {
    ForSockets(*this, [&](ModelSocket& socket) { socket.SetDirection(static_cast<uint32_t>(dir)); });
}

void Character::LookAt(const Vector3& Position) {
    ForSockets(*this, [&](ModelSocket& socket) { socket.LookAt(Position); });
}
