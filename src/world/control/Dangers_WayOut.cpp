// How the own character leaves ground that is about to be hit, and goes to embers.
#include "game/GameMain.h"
#include "map/StepsBetween.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Dangers.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

#include <set>

// --- Orders

void Dangers::StepAside() {
    if (aside == Aside::Always) return; // pressed twice
    const bool isThreatened = IsThreatened();
    // Only a press on threatened ground is ignored during the pause. Elsewhere a press still leads
    // on to the embers.
    if (isThreatened && pause.Left() > 0) return;
    // While there are places to go, presses cost no pause, as the player may need several of them.
    const bool mustRest = !HasPlacesToGo();
    if (!isThreatened) {
        if (mustRest) pause.BeginAfterNeedlessPress();
        return SeekEmber();
    }
    if (mustRest) pause.BeginAfterEscape();
    // LeadAway looks at the sought ember first, so it has to be forgotten or it would come before
    // the escape.
    sought.reset();
    aside = Aside::Always;
    Game().playerControl->ContinueAct();
}

bool Dangers::OffersEmber() const {
    const Ref<PC> own = OwnCharacter();
    // The test for an empty list also protects SeekEmber, which dereferences the nearest ember.
    return !embers.Empty() && own && own->deadOrAlive == DeadOrAlive::ALIVE && !IsThreatened();
}
void Dangers::SeekEmber() {
    if (!OffersEmber()) return;
    const Int3 from = Game().playerControl->GetValidMyPos();
    // Clears sought as well, so it has to come before the new ember is chosen. Of embers 5 and 3
    // steps away the second is taken; if equal, the first in the list.
    StayWhereLed(); // until all are out
    sought =
        std::ranges::min_element(embers, {}, [&](const Ember& ember) { return StepsBetween(ember.Tile, from); })->Tile;
    Game().playerControl->ContinueAct();
}

void Dangers::StayWhereLed() {
    sought.reset();
    if (!AutoPlay::IsOn() && HasPlacesToGo()) staysWhereLed = true;
}

void Dangers::LetGo() {
    aside = Aside::No;
    staysWhereLed = false;
    sought.reset();
}
void Dangers::NotePress() {
    // Read before LetGo, which clears it. While a danger lasts, a press turns the order to step
    // aside into the weaker one that holds only in fights, so the player can walk where he likes.
    const bool staysAside = IsStandingAside() && !dangers.Empty();
    LetGo();
    if (staysAside) aside = Aside::InFights;
}
// Registered while the program starts, when there may be no game yet; hence the test inside.
static const int notesPresses = PlayerControl::Pressed.Add([] {
    if (GameMain::Instance && Game().playerControl) Dangers::Get().NotePress();
});

// --- Steps

bool Dangers::KeepsFrom(const Int3& tile) const {
    // Somebody who already stands on marked ground must be able to cross it to get out, and places
    // to go can lie within it.
    if (!IsMarked(tile) || IsThreatened() || HasPlacesToGo()) return false;
    // Automatic hunting only keeps off ground that a boss has marked.
    return !AutoPlay::IsOn() || IsStandingAside() || IsBossFight();
}

// Of several tiles that are equally near, the way leads to the one nearest to where the fight began.
std::optional<Int3> Dangers::FirstStepTo(const Int3& from, const std::function<bool(const Int3&)>& isMeant) const {
    // A search in rings around `from`. The result is `from` itself if that tile is meant, and
    // nothing if no such tile can be reached within this distance.
    constexpr int Farthest = 12;
    constexpr std::pair<int, int> Sides[]{{1, 0}, {0, 1}, {-1, 0}, {0, -1}, {1, 1}, {-1, 1}, {-1, -1}, {1, -1}};
    struct Place {
        Int3 Tile, FirstStep;
        int Steps = 0;
    };
    std::vector<Place> reached{{from, from}}; // the nearest first
    std::set<std::pair<int, int>> known{{from.X, from.Y}};
    std::optional<Place> best;
    for (size_t i = 0; i < reached.size(); ++i) {
        // A copy, because push_back below can move the elements of the list.
        const Place at = reached[i];
        // If the best place is 3 steps away, the others with 3 steps are still compared; the first
        // with 4 ends the search.
        if (best && at.Steps > best->Steps) break;
        if (isMeant(at.Tile)) {
            if (!best || SquaredDistance(at.Tile, fightBegan) < SquaredDistance(best->Tile, fightBegan)) best = at;
            continue;
        }
        for (const auto& [x, y] : Sides) {
            const Int3 next(at.Tile.X + x, at.Tile.Y + y);
            // The limit counts from the start, not along the way, so detours are allowed but the
            // search stays finite.
            if (StepsBetween(next, from) > Farthest || !Game().IsTileAvailable(next)) continue;
            const bool isNew = known.insert({next.X, next.Y}).second;
            // The first step is handed on: a way over (1, 0) to (2, 1) keeps (1, 0), and only that
            // one is walked now.
            if (isNew) reached.push_back({next, at.Steps == 0 ? next : at.FirstStep, at.Steps + 1});
        }
    }
    return best ? std::optional(best->FirstStep) : std::nullopt;
}

// Waits a moment if the character is there already, or can't walk now.
static void StepOrWait(PlayerControl& control, const Int3& from, const Int3& next) {
    constexpr float Moment = 0.1f;
    const bool steps = next != from && control.StepTo(next);
    if (!steps) control.DelayedContinueAct_Delay(Moment);
}

bool Dangers::StepToEmber() {
    PlayerControl& control = *Game().playerControl;
    const Int3 from = control.GetValidMyPos();
    // Being beside the ember is enough. If no way leads there, it is given up and LeadAway goes on
    // with the marked ground. Needs sought to be set.
    const std::optional<Int3> next = FirstStepTo(from, [&](const Int3& at) { return StepsBetween(at, *sought) <= 1; });
    if (next)
        StepOrWait(control, from, *next); // beside it he waits until it has gone out
    else
        sought.reset();
    return next.has_value();
}

bool Dangers::CanFightFromHere() const {
    PlayerControl& control = *Game().playerControl;
    if (!control.CheckArrived_New()) return false;
    const int reserved = Game().i32_ToBeUsedAtkSID;
    const Ref<Clickable> foe = control.GetClickedTarget();
    const _TextData_SKillInfo_New* skill =
        reserved != 0 ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(reserved) : nullptr;
    // Without a reserved skill or a foe there is no rush that could carry the character back onto
    // marked ground.
    return !skill || !foe || !LeadsInto(*skill, foe->finaltilexy);
}

bool Dangers::KeepsOffMarked(bool fights) const {
    // Always holds even for a walk to a tile; the other two only while the character has something
    // to fight or to use as its target.
    return aside == Aside::Always || (fights && (aside == Aside::InFights || staysWhereLed));
}
bool Dangers::LeadAway() {
    if (sought && StepToEmber()) return true;
    PlayerControl& control = *Game().playerControl;
    const PlayerControl::TargetType wanted = control.HaveWeActTarget();
    const bool fights = wanted != PlayerControl::NoTarget && wanted != PlayerControl::TileTarget;
    if (!KeepsOffMarked(fights)) return false;
    const Int3 from = control.GetValidMyPos();
    const std::optional<Int3> next = FirstStepTo(from, [&](const Int3& at) { return !IsMarked(at); });
    if (!next) { // there is no way out
        // Without this the order would go on holding although it can't be carried out. Returning
        // false lets the usual act go on.
        if (aside == Aside::Always) aside = Aside::No;
        return false;
    }
    const bool isOut = *next == from;
    // Outside marked ground the character may act on a foe from here. With nothing to act on it
    // waits, as StepOrWait does when the next tile is its own.
    if (isOut && fights && CanFightFromHere()) return false;
    StepOrWait(control, from, *next);
    return true;
}
