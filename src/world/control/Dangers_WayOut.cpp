// How the own character leaves ground that is about to be hit, and goes to embers.
#include "engine/Clock.h"
#include "game/GameMain.h"
#include "map/StepsBetween.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Dangers.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

#include <queue>

static constexpr float Wait = 3; // seconds between two uses of StepAside

float Dangers::WayOut::ReadyIn() const {
    const float left = readyAt - Clock::GameTime();
    return left <= Wait ? std::max(left, 0.f) : 0; // game time may have begun anew
}
void Dangers::WayOut::Use(bool mustRest) {
    hasAnswered = true;
    if (mustRest) readyAt = Clock::GameTime() + Wait;
}
// After a single needless press the player can soon escape a blow that comes just then. Several in a row make him wait
// longer.
void Dangers::WayOut::Waste(bool mustRest) {
    constexpr float First = 1, Forgotten = 6;
    hasAnswered = false;
    if (!mustRest) return;
    const float now = Clock::GameTime();
    if (std::abs(now - lastWasted) > Forgotten) wasted = 0;
    lastWasted = now;
    ++wasted;
    const float pause = std::min(First * static_cast<float>(wasted), Wait);
    readyAt = now + std::max(ReadyIn(), pause);
}
void Dangers::WayOut::NoteBlow() {
    if (hasAnswered) readyAt = 0;
    hasAnswered = false;
}

void Dangers::LetGo() {
    isLeaving = staysOut = staysThere = false;
    sought.reset();
}
void Dangers::NotePress() {
    const bool keepsOut = IsStandingAside() && !dangers.Empty();
    LetGo();
    staysOut = keepsOut;
}
bool Dangers::IsInWay(const Int3& next) const {
    // Automatic hunting only keeps off ground that a boss has marked.
    const bool hunts = AutoPlay::IsOn() && !IsStandingAside() && !IsBossFight();
    return !hunts && !HasPlacesToGo() && IsMarked(next) && !IsThreatened();
}
void Dangers::StepAside() {
    if (isLeaving) return; // pressed twice
    const bool isThreatened = IsThreatened();
    if (isThreatened && ReadyIn() > 0) return;
    const bool mustRest = !HasPlacesToGo();
    if (!isThreatened) {
        wayOut.Waste(mustRest);
        return GoToEmber();
    }
    wayOut.Use(mustRest);
    sought.reset();
    isLeaving = true;
    Game().playerControl->ContinueAct();
}
bool Dangers::OffersEmber() const {
    const Ref<PC> own = OwnCharacter();
    return !embers.Empty() && own && own->deadOrAlive == DeadOrAlive::ALIVE && !IsThreatened();
}
void Dangers::GoToEmber() {
    if (!OffersEmber()) return;
    const Int3 from = Game().playerControl->GetValidMyPos();
    StayWhereLed(); // until all are out
    sought =
        std::ranges::min_element(embers, {}, [&](const Ember& ember) { return StepsBetween(ember.Tile, from); })->Tile;
    Game().playerControl->ContinueAct();
}
static const int letsGo = PlayerControl::Pressed.Add([] {
    if (GameMain::Instance && Game().playerControl) Dangers::Get().NotePress();
});

std::optional<Int3> Dangers::WayTo(const Int3& from, const std::function<bool(const Int3&)>& isMeant) const {
    constexpr int Farthest = 12;
    struct Way {
        Int3 First; // the first step on it
        int Steps = 0;
    };
    std::map<std::pair<int, int>, Way> ways;
    const auto wayTo = [&](const Int3& tile) { return ways.at({tile.X, tile.Y}); };
    const auto strays = [&](const Int3& tile) { // how far this tile is from where the fight began, squared
        const Int3 off = tile - fightBegan;
        return off.X * off.X + off.Y * off.Y;
    };
    std::optional<Int3> best;
    std::queue<Int3> open;
    ways[{from.X, from.Y}] = {from};
    for (open.push(from); !open.empty(); open.pop()) {
        const Int3 at = open.front();
        const Way way = wayTo(at);
        if (best && way.Steps > wayTo(*best).Steps) break;
        if (isMeant(at)) {
            if (!best || strays(at) < strays(*best)) best = at;
            continue;
        }
        for (const auto& [x, y] : {std::pair(1, 0), {0, 1}, {-1, 0}, {0, -1}, {1, 1}, {-1, 1}, {-1, -1}, {1, -1}}) {
            const Int3 next(at.X + x, at.Y + y);
            if (StepsBetween(next, from) > Farthest || !Game().IsTileAvailable(next)) continue;
            const bool isNew =
                ways.try_emplace({next.X, next.Y}, Way{at == from ? next : way.First, way.Steps + 1}).second;
            if (isNew) open.push(next);
        }
    }
    return best ? std::optional(wayTo(*best).First) : std::nullopt;
}

static constexpr float Pause = 0.1f; // until the next attempt

bool Dangers::LeadsToEmber() {
    PlayerControl& control = *Game().playerControl;
    const Int3 from = control.GetValidMyPos();
    const std::optional<Int3> next = WayTo(from, [&](const Int3& at) { return StepsBetween(at, *sought) <= 1; });
    if (!next) {
        sought.reset();
        return false;
    }
    // The ember goes out in a moment.
    if (*next == from || !control.StepTo(*next)) control.DelayedContinueAct_Delay(Pause);
    return true;
}
bool Dangers::CanFightFromHere() const {
    PlayerControl& control = *Game().playerControl;
    if (!control.CheckArrived_New()) return false;
    const int reserved = Game().i32_ToBeUsedAtkSID;
    const Ref<Clickable> foe = control.GetClickedTarget();
    const _TextData_SKillInfo_New* skill =
        reserved != 0 ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(reserved) : nullptr;
    return !skill || !foe || !LeadsInto(*skill, foe->finaltilexy);
}
bool Dangers::Leads() {
    if (sought && LeadsToEmber()) return true;
    PlayerControl& control = *Game().playerControl;
    const bool fights = control.HaveWeActTarget() > PlayerControl::TileTarget;
    const bool keepsOut = fights && (staysOut || staysThere); // without a fight he may walk anywhere
    if (!isLeaving && !keepsOut) return false;
    const Int3 from = control.GetValidMyPos();
    const std::optional<Int3> next = WayTo(from, [&](const Int3& at) { return !IsMarked(at); });
    if (!next) {
        isLeaving = false;
        return false;
    }
    const bool isOut = *next == from;
    if (isOut && fights && CanFightFromHere()) return false;
    if (isOut || !control.StepTo(*next)) control.DelayedContinueAct_Delay(Pause);
    return true;
}
