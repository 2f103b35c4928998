/*
 * Runs automatic hunting as a single coroutine that drives PlayerControl. Each round keeps the
 * present target or has FindTarget_New choose one and presses the matching toggle, or walks to a
 * random free tile when nothing is found; then WaitforNextAct holds the loop until the act is
 * over. The loop goes on while autoPlaytoggle is true, and autoRoutine holds it so that it can be
 * ended from outside. Targets without a path go into failedFieldDic, which the target choice
 * consults.
 */
#include "world/auto/AutoPlay.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/RideRules.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "requests/NetworkMain.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(AutoPlay, Component, FIELDS(), ACTIONS())

namespace {
constexpr float LongestAct = 180; // seconds without a confirmed attack

PlayerControl& Control() {
    return *Game().playerControl;
}
} // namespace

bool AutoPlay::IsOn() {
    return GameMain::Instance && Game().autoPlay && Game().autoPlay->autoPlaytoggle;
}

void AutoPlay::StartAutoPlay() {
    StopCo();
    // Restarts the patience of WaitforNextAct; otherwise a target selected long ago could be
    // dropped in its first pass.
    Control().selectedAt = Clock::GameTime();
    // Has to be set before Start, since the loop tests it before its first round.
    autoPlaytoggle = true;
    isLeavingTold = false;
    Start(autoRoutine, AutoPlayLoop_New());
}

bool AutoPlay::StopAutoPlay() {
    failedFieldDic.Clear();
    if (!autoRoutine && !autoPlaytoggle) return false;
    StopCo();
    autoPlaytoggle = false;
    Control().ClearAllAction();
    PlayerControl::ButtonsChanged.Fire();
    return true;
}

// The hunt counts as on all the while, or its button would go out.
void AutoPlay::BeginAgain() {
    failedFieldDic.Clear();
    StopCo();
    Control().ClearAllAction();
    StartAutoPlay();
}

void AutoPlay::StopCo() {
    Stop(autoRoutine);
    autoRoutine = nullptr;
}

Routine AutoPlay::AutoPlayLoop_New() {
    while (autoPlaytoggle) {
        Control()._IsTile = false;
        const PlayerControl::TargetType target = Control().GetTargetType();
        const bool hasPrey = target != PlayerControl::NoTarget && target != PlayerControl::TileTarget;
        if (hasPrey || FindTarget_New(true)) {
            ToggleAct();
        } else {
            const bool wanders = RandomMove();
            if (!wanders) {
                // The continue skips both waits below, so without this pause the loop would spin
                // without yielding.
                co_await Seconds(1);
                continue;
            }
        }
        co_await WaitforNextAct();
        co_await NextFrame(); // even if there was nothing to wait for
        if (Control().GetTargetType() != PlayerControl::NoTarget) continue;
        co_await Seconds(0.1f);
        Control().ClearAllAction();
    }
}

Routine AutoPlay::WaitforNextAct() {
    _Tooktime = 0;
    for (float before = Clock::GameTime();;) {
        // The player may select somebody who can't be hunted, to look at him or to heal him. After a while the hunt
        // goes on.
        constexpr float Patience = 5;
        const Ref<Clickable> target = Control().GetClickedTarget();
        // Only a target on which attacks would be refused is dropped, and not while the
        // confirmation window is open.
        if (target && Clock::GameTime() - Control().selectedAt > Patience && IsSpared(*target) &&
            !GameScreen::IsOpen(enum_UICon::UICon_Confirm_CharSelect))
            Control().ClearAllAction();
        const PlayerControl::TargetType act = Control().HaveWeActTarget();
        // Having no target isn't enough: while CanAct is false the wait goes on, up to LongestAct.
        if (act == PlayerControl::NoTarget && Control().CanAct()) co_return;
        // Summed in slices instead of measured from a start time, so that resetting _Tooktime from
        // outside extends a long fight.
        _Tooktime += Clock::GameTime() - before;
        before = Clock::GameTime();
        if (_Tooktime > LongestAct) {
            const char* why = Control().WhyNotAct();
            Log::Error("Autoplay waitforNextAct took Too Long : target[{}] Act [{}]", static_cast<int>(act),
                       why ? why : "-");
            Control().ClearAllAction();
            co_return;
        }
        co_await Seconds(0.01f);
    }
}

void AutoPlay::ToggleAct() {
    switch (Control().GetTargetType()) {
    case PlayerControl::CharacterTarget:
        if (MustGetOffToFight()) return ToastWords("AutoPlay.ToggleAct.161.68");
        return Control().AttackToggle_New(true);
    case PlayerControl::ItemTarget: return Control().ItemPickUpToggle(true);
    default: // hunting goes on without it
        Log::Error("Fatal error ");
        Control().ClearAllAction();
    }
}

bool AutoPlay::FindTarget_New(bool ClearAction) {
    if (ClearAction) Control().ClearAllAction();
    // No previous target and no stick press: this takes the NextToHunt branch, which skips targets
    // that failed lately.
    return AppointNextTarget(nullptr, false);
}

static List<Int3> FreeTilesAround(const Int3& center, int distance) {
    List<Int3> free;
    // The upper bounds are excluded: distance 7 around X 20 covers 13 to 26, so 14 by 14 tiles are
    // tested.
    for (int x = center.X - distance; x < center.X + distance; ++x)
        for (int y = center.Y - distance; y < center.Y + distance; ++y)
            if (Game().IsTileAvailable({x, y})) free.Add({x, y});
    return free;
}
// With a distance of 0 the character only returns to its spot.
static List<Int3> TilesToWanderTo(const Int3& center, int distance, const Int3& own) {
    if (distance > 0) return FreeTilesAround(center, distance);
    // Already standing on the spot gives an empty list, so RandomMove reports false and the loop
    // rests for a second.
    return center != own && Game().IsTileAvailable(center) ? List<Int3>{center} : List<Int3>();
}
bool AutoPlay::RandomMove() {
    Control().ClearAllAction();
    const std::optional<int> limit = Game().AutoMoveControl();
    const bool isLimited = limit.has_value();
    randomMoveDis = limit.value_or(UsualDistance);
    const Int3 own = OwnCharacter()->finaltilexy;
    // With a limit the area stays around vecSavePos; without one it is drawn around the character,
    // so the hunt drifts from stroll to stroll.
    const List<Int3> free = TilesToWanderTo(isLimited ? Game().vecSavePos : own, randomMoveDis, own);
    if (free.Empty()) {
        Log::Info("RandomMove failed : there is no available tile");
        return false;
    }
    Control().SetDestTile(free[Random::Range(0, free.Count())]);
    return true;
}

// --- Targets that can't be reached, for a while

void AutoPlay::PathFailed() {
    // The target has to be read before ClearAllAction below gives it up. The stored time makes
    // WasOutOfReach hold for 3 seconds.
    if (const Ref<Clickable> target = Control().GetClickedTarget())
        failedFieldDic.Set(target->unique, {target, Clock::GameTime()});
    else // it wandered on, and somebody has stepped onto the tile
        Log::Info("PathFailed : Fatal error");
    Control().ClearAllAction();
}

void AutoPlay::RemovePathFailed(uint32_t unique) {
    failedFieldDic.Remove(unique);
}

bool AutoPlay::AppointItem() {
    const Int3 from = Control().GetValidMyPos();
    const uint32_t own = OwnCharacter()->unique;
    Ref<Clickable> nearest;
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const bool liesThere = object && object->deadOrAlive == DeadOrAlive::ALIVE &&
                               object->myType == CharacterType::FIELDITEM &&
                               (object->ownerUnique == 0 || object->ownerUnique == own);
        // The strict comparison keeps the first of equally near items. Neither failedFieldDic nor
        // the room in the bag is considered here.
        if (liesThere &&
            (!nearest || SquaredDistance(object->finaltilexy, from) < SquaredDistance(nearest->finaltilexy, from)))
            nearest = object;
    }
    if (nearest) Control().SetClickedTarget_New(nearest);
    return nearest != nullptr;
}
