// A pet walks after its owner, and stands beside the foe that he fights.
#include "engine/Clock.h"
#include "game/GameOption.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/ModelSocket.h"
#include "world/NPC.h"
#include "world/Pet.h"
#include "world/field/FieldObjectManage.h"

void Pet::Move(const Int3& DestTile, float _speed) {
    _TargetID = 0;
    // A pet walking from tile 5 to 6 still has 5 as curTilexy. Sent back to 5, it would have two
    // equal tiles and rest halfway; with curTilexy set to 6 it walks.
    const bool turnsBack = curTilexy != targetTilexy && curTilexy == DestTile;
    if (turnsBack) curTilexy = targetTilexy; // else it would seem to be there already
    targetTilexy = DestTile;
    targetPos = CelltoWorld(DestTile);
    _ModelSocket->LookAt(targetPos);
    fSpeed = _speed;
    // An order that moves it nowhere, or that it is too close to follow, doesn't interrupt its
    // idling.
    if (NeedMove() && CanMove_Attention()) StopIdling();
}

void Pet::Set_Attantion(const Ref<SceneObject>& Obj) {
    _Obj_Attaintion = bUseAttantion ? Obj : nullptr;
}

Ref<Clickable> Pet::GetTarget() {
    // The foe is kept as an id and looked up anew on each call, so one who has left the field is
    // noticed. Once he is gone, dead or not to be fought, the id becomes 0 and later calls end
    // here.
    if (_TargetID == 0) return nullptr;
    Ref<Clickable> target = Game()._FieldObjectManage->liveFieldDic.Get(_TargetID);
    if (target && target->deadOrAlive != DeadOrAlive::DEAD) {
        if (target->Equipable()) return target;
        Ref<NPC> npc = target.As<NPC>();
        if (npc && npc->Row() && npc->Row()->IsFightAbleTarget()) return target;
    }
    _TargetID = 0;
    return nullptr;
}

void Pet::Step() {
    Process_Copy();
}

void Pet::Process_Copy() {
    if (DiesWithOwner() && _e_State == Pet_enum_State::Die) return;
    if (curTilexy == targetTilexy)
        Rest();
    else
        Walk();
}

void Pet::Rest() {
    _ModelSocket->SetRun(false);
    Stand();
}

void Pet::Stand() {
    if (!GetTarget()) return SetAnimationSpeedIdle();
    SetAnimationSpeed(1);
    _e_State = Pet_enum_State::Attack;
}

void Pet::Walk() {
    const bool isHeldUp = bProcess_Copy_CheckAttantion && !CanMove_Attention(); // it is too close to whom it follows
    // Worked out even if the pet is held up, so its speed keeps being adjusted while it stands.
    const Vector3 next = NextPlace();
    if (IsAtGoal(next)) {
        // The walk counts as finished although a pet that is held up stays where it is; otherwise
        // it would push into whom it follows.
        curTilexy = targetTilexy;
        if (!isHeldUp) ForceMove(targetPos);
        return Rest();
    }
    if (isHeldUp) {
        const bool runsInPlace = GetTarget() != nullptr; // in a fight it doesn't calm down
        _ModelSocket->SetRun(runsInPlace);
        // This also takes it out of the state Move, which raises the distance CanMove_Attention
        // asks for.
        return Stand();
    }
    ForceMove(next);
    _e_State = Pet_enum_State::Move;
    _ModelSocket->SetRun(true);
}

static Vector3 AtHeightOf(Vector3 place, const Vector3& other) {
    place.Y = other.Y;
    return place;
}

bool Pet::IsAtGoal(const Vector3& place) const {
    // Height is left out, because ComputePosition may put the pet higher or lower than targetPos.
    return (targetPos - AtHeightOf(place, targetPos)).Length() <= GetFinDist();
}

bool Pet::NeedMove() {
    return !IsAtGoal(Object().Position());
}

// The pet speeds up gradually, and slows down over the last unit.
Vector3 Pet::NextPlace() {
    Vector3 from = AtHeightOf(Object().Position(), targetPos), way = targetPos - from;
    float distance = way.Length();
    // From a standstill full speed takes two thirds of a second. Within the last unit the distance
    // itself is the share: at 0.4 it goes at 0.4 of fSpeed, and never below 0.1, so that it does
    // arrive.
    _MoveSpeed = distance > 1 ? std::min(_MoveSpeed + 1.5f * Clock::FrameTime(), 1.f) : std::max(distance, 0.1f);
    SetAnimationSpeed(std::max(_MoveSpeed * fSpeed * 0.25f, 0.7f));
    float step = _MoveSpeed * fSpeed * Clock::FrameTime();
    // A step that would go past the goal ends on it. This also covers distance 0, which must not
    // be divided by.
    return step >= distance ? targetPos : from + way * (step / distance);
}

bool Pet::CanMove_Attention() {
    if (!_Obj_Attaintion) return true;
    const GameOption& option = *Game().gameOption;
    float times = option.finDistance_Pet_WithTarget;
    // One that stands needs more room to set off than one that walks needs to go on, so it doesn't
    // start and stop at the border. With GetFinDist 0.5, factor 2 and extra 1, it stops at 1.0 and
    // sets off beyond 1.5.
    if (_e_State != Pet_enum_State::Move) times += option.finDistance_Pet_WithTarget_Moving;
    return Vector3::Distance(_Obj_Attaintion->Position(), Object().Position()) > GetFinDist() * times;
}

float Pet::GetFinDist() const {
    return GameMain::Instance ? Game().gameOption->finDistance_Pet : 0;
}

void Pet::ForceMove(const Vector3& pos) {
    Object().SetPosition(ComputePosition(pos));
}

void Pet::ComputeCurrentHeight() {
    // Placing it again where it is runs ComputePosition anew for that spot.
    ForceMove(Object().Position());
}

Vector3 Pet::CelltoWorld_Center() {
    return CelltoWorld(CurObjTilexy());
}

Int3 Pet::CurObjTilexy() {
    return WorldToCell(Object().Position());
}
