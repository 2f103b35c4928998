#include "world/auto/AutoPlay.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/RideRules.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "requests/NetworkMain.h"
#include "world/FieldItem.h"
#include "world/PC.h"
#include "world/control/Journey.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(AutoPlay, Component, FIELDS(), ACTIONS())

namespace {
constexpr float LongestAct = 180; // seconds without a confirmed attack
constexpr float GettingOff = 1;   // seconds until it stands beside its mount

PlayerControl& Control() {
    return *Game().playerControl;
}
} // namespace

bool AutoPlay::IsOn() {
    return GameMain::Instance && Game().autoPlay && Game().autoPlay->autoPlaytoggle;
}

void AutoPlay::StartAutoPlay() {
    StopCo();
    HoldOn(Control().GetClickedTarget());
    Control().selectedAt = Clock::GameTime();
    autoPlaytoggle = true;
    hasHunted = isLeavingTold = false;
    quest = 0;
    places.SetPrey({});
    Start(autoRoutine, AutoPlayLoop_New());
}

bool AutoPlay::StopAutoPlay() {
    const bool hunted = End();
    if (hunted) PlayerControl::ButtonsChanged.Fire();
    return hunted;
}

void AutoPlay::BeginAgain() {
    End();
    StartAutoPlay();
}

bool AutoPlay::End() {
    failedFieldDic.Clear();
    heldFoe = 0;
    if (!autoRoutine && !autoPlaytoggle) return false;
    StopCo();
    autoPlaytoggle = false;
    Control().ClearAllAction();
    return true;
}

void AutoPlay::Rest(float seconds) {
    if (autoPlaytoggle && Clock::GameTime() >= restsUntil) Control().ClearAllAction();
    restsUntil = Clock::GameTime() + seconds;
}

void AutoPlay::StopCo() {
    Stop(autoRoutine);
    autoRoutine = nullptr;
}

Routine AutoPlay::AutoPlayLoop_New() {
    while (autoPlaytoggle) {
        if (Clock::GameTime() < restsUntil) {
            co_await Seconds(0.1f);
            continue;
        }
        Control()._IsTile = false;
        if (PassesBy(Control().GetClickedTarget()))
            Control().ClearAllAction(); // the player may have selected it himself
        const PlayerControl::TargetType target = Control().GetTargetType();
        const bool hasPrey = target != PlayerControl::NoTarget && target != PlayerControl::TileTarget;
        if (hasPrey || FindTarget_New(true)) {
            ToggleAct();
        } else {
            SeekStory();
            const bool wanders = RandomMove();
            if (!wanders) {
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
        if (target && Clock::GameTime() - Control().selectedAt > Patience && IsSpared(*target) &&
            !GameScreen::IsOpen(enum_UICon::UICon_Confirm_CharSelect))
            Control().ClearAllAction();
        const PlayerControl::TargetType act = Control().HaveWeActTarget();
        if (act == PlayerControl::NoTarget && Control().CanAct()) co_return;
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
        if (!MustGetOffToFight()) return Control().AttackToggle_New(true);
        PlayerControl::GetOffToFight("AutoPlay.ToggleAct.161.68");
        return Rest(GettingOff);
    case PlayerControl::ItemTarget: return Control().ItemPickUpToggle(true);
    default: // hunting goes on without it
        Log::Error("Fatal error ");
        Control().ClearAllAction();
    }
}

bool AutoPlay::FindTarget_New(bool ClearAction) {
    if (ClearAction) Control().ClearAllAction();
    return AppointNextTarget(nullptr, false);
}

static List<Int3> FreeTilesAround(const Int3& center, int distance) {
    List<Int3> free;
    for (int x = center.X - distance; x < center.X + distance; ++x)
        for (int y = center.Y - distance; y < center.Y + distance; ++y)
            if (Game().IsTileAvailable({x, y})) free.Add({x, y});
    return free;
}
// With a distance of 0 the character only returns to its spot.
static List<Int3> TilesToWanderTo(const Int3& center, int distance, const Int3& own) {
    if (distance > 0) return FreeTilesAround(center, distance);
    return center != own && Game().IsTileAvailable(center) ? List<Int3>{center} : List<Int3>();
}
bool AutoPlay::RandomMove() {
    Control().ClearAllAction();
    const std::optional<int> limit = Game().AutoMoveControl();
    const bool isLimited = limit.has_value();
    randomMoveDis = limit.value_or(UsualDistance);
    if (const std::optional<Int3> leg = NextLeg(isLimited)) {
        Control().SetDestTile(*leg);
        return true;
    }

    const Int3 own = OwnCharacter()->finaltilexy;
    const List<Int3> free = TilesToWanderTo(isLimited ? Game().vecSavePos : own, randomMoveDis, own);
    if (free.Empty()) {
        Log::Info("RandomMove failed : there is no available tile");
        return false;
    }
    Control().SetDestTile(free[Random::Range(0, free.Count())]);
    return true;
}

std::optional<Int3> AutoPlay::NextLeg(bool isLimited) {
    if (isLimited) return std::nullopt;
    if (quest == 0)
        if (const std::optional<Int3> leg = places.WayToUnseen()) return leg;
    return places.WayBack(quest != 0 && !IsOnGround(OwnCharacter()->finaltilexy));
}

// --- Targets that can't be reached, for a while

void AutoPlay::PathFailed() {
    if (const Ref<Clickable> target = Control().GetClickedTarget())
        failedFieldDic.Set(target->unique, {target, Clock::GameTime()});
    else // it wandered on, and somebody has stepped onto the tile
        Log::Info("PathFailed : Fatal error");
    Control().ClearAllAction();
}

void AutoPlay::RemovePathFailed(uint32_t unique) {
    failedFieldDic.Remove(unique);
}

Ref<Clickable> AutoPlay::FindItem(int reach) const {
    const Int3 from = Control().GetValidMyPos();
    const uint32_t own = OwnCharacter()->unique;
    Ref<Clickable> best;
    std::pair<int, int64_t> order; // the rarest first, then the nearest
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        if (!object || object->deadOrAlive != DeadOrAlive::ALIVE || object->myType != CharacterType::FIELDITEM ||
            (object->ownerUnique != 0 && object->ownerUnique != own))
            continue;
        const int64_t distance = SquaredDistance(object->finaltilexy, from);
        const std::pair its{-RarityOf(*object), distance};
        if ((best && its >= order) || distance > int64_t{reach} * reach) continue;
        best = object;
        order = its;
    }
    return best;
}
bool AutoPlay::AppointItem() {
    constexpr int WholeView = 1000;
    const Ref<Clickable> item = FindItem(WholeView);
    if (item) Control().SetClickedTarget_New(item);
    return item != nullptr;
}
