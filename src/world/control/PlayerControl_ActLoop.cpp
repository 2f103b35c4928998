// One step after the other: each event (a touch, an arrival, the end of an attack, a delayed retry) looks again at what
// the player wants, walks one tile or acts, and waits for the next event.
#include "world/control/PlayerControl.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/ui/Joystick.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "game/rules/AttackRules.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/auto/AutoPlay.h"
#include "world/control/AStar.h"
#include "world/control/DevMarks.h"
#include "world/control/Gathering.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr float RetrySeconds = 0.5f, CoolDownRetrySeconds = 0.1f;

// Whether a state keeps it from walking, though not from fighting.
bool IsBound(const Character& character) {
    const auto& states = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill;
    for (const auto& [index, applied] : character.dicApplySpecialSkill)
        if (const _TextData_SpecialSkill* state = states.Get(index);
            state && RulesOf(state->_eSpecialSkill_Effect).Binds)
            return true;
    return false;
}
} // namespace

// --- Going on

void PlayerControl::SetDestTile(const Int3& tile) {
    ClearAllAction();
    SetFinalDest(tile);
    ContinueAct();
}

void PlayerControl::ContinueAct() {
    CancelDelayed("DelayedContinueAct");
    if (Game().networkMain->currentOrder != ProcessOrder::regen) {
        Log::Info("ContinueAct cancel : maploading");
        return ClearAllAction();
    }
    if (!CanAct()) return;
    if (FollowStick()) return;
    joystickclicked = false;
    if (HaveWeActTarget() != NoTarget) ActNext();
}

void PlayerControl::DelayedContinueAct() {
    ContinueAct();
}

void PlayerControl::DelayedContinueAct_Delay(float seconds) {
    After("DelayedContinueAct", seconds);
}

void PlayerControl::MyPCOnArrived_New(bool failed) {
    if (finaldest != Int3() && finaldest == requestedTile) SetFinalDest({});
    if (failed)
        DelayedContinueAct_Delay(RetrySeconds);
    else
        ContinueAct();
}

void PlayerControl::MyPCOnAttackFinished_New() {
    ContinueAct();
}

PlayerControl::TargetType PlayerControl::HaveWeActTarget() {
    switch (GetTargetType()) {
    case TileTarget: return TileTarget;
    case CharacterTarget: return IsAttackButtonPressed ? CharacterTarget : NoTarget;
    case ItemTarget: return IsPickUpButtonPressed ? ItemTarget : NoTarget;
    case LifeActionTarget: return IsLifeActionButtonPressed ? LifeActionTarget : NoTarget;
    default: return NoTarget;
    }
}

// A hunt that wanders looks around on the way, and one that has strayed too far after its target gives it up.
static void LookAround(PlayerControl& control) {
    const Ref<Clickable> target = control.GetClickedTarget();
    if (!target) {
        const bool wanders = !control._IsTile && control.GetTargetType() == PlayerControl::TileTarget;
        if (wanders) Game().autoPlay->FindTarget_New(false);
    } else if (!Game().AutoMoveDistanceControl(target->finaltilexy, target->myType, target->bodySize)) {
        control.ClearAllAction();
    }
}
void PlayerControl::ActNext() {
    if (CheckArrived_New()) {
        if (targetclickable) return Attack_new();
        return ClearAllAction();
    }
    if (requestedTile == Int3()) {
        Log::Error("RequestedTile is zero");
        return ClearAllAction();
    }
    if (MustWait()) return DelayedContinueAct_Delay(CoolDownRetrySeconds);

    const Int3 next = FindPath_New(requestedTile, GetCurrentDest(Dest::Reachable));
    if (next == Int3()) {
        Log::Info("Path finding failed");
        if (AutoPlay::IsOn()) Game().autoPlay->PathFailed();
        return;
    }
    WalkTo(next);
    if (AutoPlay::IsOn()) LookAround(*this);
}

bool PlayerControl::MustWait() {
    const PC& own = *OwnCharacter();
    return own.IsStiffen() || Game()._PlayData->_MoveCool > Clock::RealTime() || IsBound(own);
}

void PlayerControl::WalkTo(const Int3& tile) {
    Game().networkMain->SendMove(tile);
    OwnCharacter()->Move(tile, tile, false);
    DevMarks::Get().ShowMoveTarget(tile);
}

// --- How far it is

bool PlayerControl::CheckArrived_New() {
    switch (HaveWeActTarget()) {
    case NoTarget: return true;
    case TileTarget: return GetCurrentDest(Dest::Reachable) == requestedTile;
    default: return StepsBetween(requestedTile, GetCurrentDest(Dest::Real)) <= GetDistanceForAction() + GetGoalSize();
    }
}

Int3 PlayerControl::GetCurrentDest(Dest which) {
    if (alterdest != Int3() && which == Dest::Reachable) return alterdest;
    if (finaldest != Int3()) return finaldest;
    if (targetclickable) return targetclickable->finaltilexy;
    Log::Info("fatal error.");
    return {};
}

Int3 PlayerControl::GetValidMyPos() {
    if (requestedTile != Int3()) return requestedTile;
    Log::Info("Fatal error : RequestedTile is zero.");
    return OwnCharacter()->finaltilexy;
}

int PlayerControl::GetGoalSize() {
    return targetclickable ? targetclickable->bodySize : 0;
}

int PlayerControl::GetDistanceForAction() {
    if (!targetclickable) return 0;
    return targetclickable->myType == CharacterType::FIELDITEM ? Limits::PickUpReach
                                                               : Game().GetToBeUsedAtkSkillRange();
}

bool PlayerControl::CheckDistance(const Ref<Clickable>& target, int distance) {
    return StepsBetween(OwnCharacter()->finaltilexy, target->finaltilexy) <= distance + target->bodySize;
}

// --- The way. It is searched anew for each step, since a target moves.

Int3 PlayerControl::FindPath_New(const Int3& from, const Int3& dest) {
    ClearAstarPath();
    if (!AstarProcess(from, dest, GetDistanceForAction())) return {};
    PC& own = *OwnCharacter();
    const Int3 next = own.WorldToCell(path.Last()); // the path is kept in reverse order
    const Int3 end = own.WorldToCell(path.First());
    if (end == Int3()) return next;
    const TargetType target = GetTargetType();
    if (target == NoTarget || target == TileTarget) {
        // It can't be reached, so the walk ends nearby.
        if (end != GetCurrentDest(Dest::Reachable)) SetAlterDest(end);
        return next;
    }
    const bool endsInReach =
        StepsBetween(GetCurrentDest(Dest::Reachable), end) <= GetDistanceForAction() + GetGoalSize();
    return endsInReach ? next : Int3();
}

bool PlayerControl::AstarProcess(const Int3& from, const Int3& dest, int distance) {
    if (from == dest || from == Int3()) {
        Log::Error(from == dest ? "Same location pathfind requested" : "Current Location is initialized");
        return false;
    }
    constexpr bool OrNearby = true; // when it can't be reached
    constexpr double LongMilliseconds = 10;
    const double start = Clock::ExactRealTime();
    std::optional<List<Vector3>> found = astar->Algorithm(from, dest, OrNearby, distance);
    const double milliseconds = (Clock::ExactRealTime() - start) * 1000;
    if (milliseconds > LongMilliseconds) Log::Info("AstarProcess ({}) : {:.0f}ms", astar->idebugCoung, milliseconds);
    if (!found) return false;
    path = std::move(*found);
    DevMarks::Get().ShowPath(path);
    if (!path.Empty() && OwnCharacter()->WorldToCell(path.Last()) == from) path.RemoveAt(path.Count() - 1);
    return !path.Empty();
}

void PlayerControl::ClearAstarPath() {
    path.Clear();
}

// --- Acting at the target

// For who fights with skills only and can use none now. That may come from a full bag, so he is told of it.
static void WaitForSkill(PlayerControl& control) {
    Game().TellIfTooFullToFight();
    control.DelayedContinueAct_Delay(RetrySeconds);
}
// Strikes with the reserved skill, or plainly if that can't be cast after all.
void PlayerControl::StrikeWithReserved(const Ref<Clickable>& target) {
    if (AttackRules::SparesOwnClan(*target)) return ToastWords("UI.PlayerControl.ERROR.MSG.3");
    if (CastReserved()) return;
    if (!AttackRules::StrikesPlainly()) return WaitForSkill(*this);
    Game().networkMain->Attack(target);
}
// The skill comes instead of the next blow. It may have another reach than the blow, so everything is looked at again:
// he may have to walk first.
static void ReserveAndGoOn(PlayerControl& control, int skill) {
    Game().i32_ToBeUsedAtkSID = skill;
    Log::Info("스킬예약 - {}", skill);
    control.AttackToggle_New(true);
    Log::Info("스킬예약 실행");
}
void PlayerControl::Attack_new() {
    GameMain& game = Game();
    if (game.bInvisibleMode) return;
    const Ref<Clickable> target = targetclickable;
    if (const Ref<NPC> npc = target.As<NPC>()) {
        if (!AttackRules::IsOpponent(*npc, AttackWay::Blow)) return Log::Info("try to attack not attackable NPC");
        if (_NpcInfo() && _NpcInfo()->bIsLifeNPCType()) return Gathering::Get().RefuseLifeAction();
    }
    if (IsOnSafeTile()) return ToastWords("SYSTEM.PK.SAFETILE");

    // Picking up an item needs no skill, so a reserved one waits for the next foe.
    if (target->myType == CharacterType::FIELDITEM) return game.networkMain->Attack(target);
    if (game.i32_ToBeUsedAtkSID != 0) return StrikeWithReserved(target);
    const int skill = game.AutoManager_ ? game.AutoManager_->SkillCheck() : 0;
    if (skill == 0) {
        if (AttackRules::StrikesPlainly()) return game.networkMain->Attack(target);
        return WaitForSkill(*this);
    }
    if (TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill)) ReserveAndGoOn(*this, skill);
}

// --- The stick. It wins over whatever else there is to do.

bool PlayerControl::FollowStick() {
    const bool isSteered = !OwnCharacter()->IsStiffen() && GetJoyInput_New();
    if (isSteered) {
        joystickclicked = true;
        _IsTile = false;
    }
    return isSteered;
}

bool PlayerControl::GetJoyInput_New() {
    Vector2 way = keyInput;
    if (way == Vector2() && joystick) {
        const auto pushed = [](float value) { return std::abs(value) < 0.5f ? 0 : value; };
        way = {pushed(joystick->Horizontal()), pushed(joystick->Vertical())};
    }
    const int direction = Character::DirectionTo8(way, 8);
    return direction != -1 && Game()._PlayData->_MoveCool < Clock::RealTime() && !IsBound(*OwnCharacter()) &&
           ProcessJoyInput_New(direction);
}

bool PlayerControl::ProcessJoyInput_New(int direction) {
    if (finaldest != Int3()) SetFinalDest({});
    const Int3 pos = GetValidMyPos(), next = Character::GetNextTileofDir({pos.X, pos.Y}, direction);
    if (next == Int3() || requestedTile == Int3()) {
        Log::Error("Fatal Error : ProcessJoyInput_New");
        return false;
    }
    Game().TellIfCourtIsClosed(next);
    Int3 final;
    if (!GetFinalJoyTarget(direction, pos, next, final)) return true; // held against a wall
    SetFinalDest(final);
    Game().vecSavePos = final;
    WalkTo(final);
    return true;
}

// Leads around a tile that is taken: along the wall for a diagonal step, past it for a straight one.
bool PlayerControl::GetFinalJoyTarget(int direction, const Int3& pos, const Int3& next, Int3& final) {
    const int dx = next.X - pos.X, dy = next.Y - pos.Y;
    const bool isDiagonal = direction % 2 == 0;
    const std::array along{next, Int3(next.X, pos.Y), Int3(pos.X, next.Y)};
    const std::array past{next, Int3(next.X + dy, next.Y - dx), Int3(next.X - dy, next.Y + dx)};
    for (const Int3& tile : isDiagonal ? along : past)
        if (Game().IsTileAvailable(tile)) {
            final = tile;
            return true;
        }
    return false;
}
