/*
 * Decides whether the own character leaves marked ground, goes to an ember or acts as usual. The
 * orders are kept in untilStruck, untilAllOut and sought, which the player's presses set or
 * weaken. LeadAway turns them into one step at a time and returns false when the usual act may go
 * on. Dangers supplies the facts about ground and embers, and calls NoteOwnWay before and
 * GoOnWhenDone after it drops finished dangers, so that orders end together with their reason.
 */
#include "world/control/EscapeOrders.h"

#include "game/GameMain.h"
#include "map/StepsBetween.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Dangers.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

#include <functional>
#include <set>

EscapeOrders& EscapeOrders::Get() {
    // There is one set of orders, and it lives in Dangers.
    return Dangers::Get().escape;
}

// --- What the player orders

void EscapeOrders::StepAside() {
    if (untilStruck == Off::Always) return; // pressed twice
    const bool isThreatened = Dangers::Get().IsThreatened();
    // The pause holds back only a second escape. Out of danger the press is still taken, as a wish
    // to go to an ember.
    if (isThreatened && pause.Left() > 0) return;
    const bool mustRest = !Dangers::Get().HavePlacesToGo();
    if (!isThreatened) {
        // A press without need starts a pause too, unless there are places to go.
        if (mustRest) pause.BeginAfterNeedlessPress();
        return SeekEmber();
    }
    if (mustRest) pause.BeginAfterEscape();
    // An ember would otherwise come first in LeadAway, and the character would stay in danger.
    sought.reset();
    untilStruck = Off::Always;
    Game().playerControl->ContinueAct();
}

bool EscapeOrders::OffersEmber() const {
    const Ref<PC> own = OwnCharacter();
    const Dangers& dangers = Dangers::Get();
    // SeekEmber relies on the list not being empty when it takes the nearest one.
    return !dangers.Embers().Empty() && own && own->deadOrAlive == DeadOrAlive::ALIVE && !dangers.IsThreatened();
}
void EscapeOrders::SeekEmber() {
    if (!OffersEmber()) return;
    const Int3 from = Game().playerControl->GetValidMyPos();
    // This has to come first, since it clears sought.
    StayWhereLed(); // until all are out
    const auto stepsTo = [&](const Dangers::Ember& ember) { return StepsBetween(ember.Tile, from); };
    sought = std::ranges::min_element(Dangers::Get().Embers(), {}, stepsTo)->Tile;
    Game().playerControl->ContinueAct();
}

void EscapeOrders::StayWhereLed() {
    sought.reset();
    // Only InFights, so the player can still walk over marked ground by himself; in automatic
    // hunting this order isn't given.
    if (!AutoPlay::IsOn() && Dangers::Get().HavePlacesToGo()) untilAllOut = Off::InFights;
}

void EscapeOrders::LetGo() {
    untilStruck = untilAllOut = Off::No;
    sought.reset();
}
void EscapeOrders::NotePress() {
    // Has to be asked before LetGo clears the orders. After a press during a danger, Always
    // becomes InFights: the new wish is followed, but fights are still led from outside.
    const bool staysAside = AwaitsBlow() && Dangers::Get().AreExpected();
    LetGo();
    if (staysAside) untilStruck = Off::InFights;
}
// Runs at the start of the program, so the function must cope with a game that doesn't exist yet.
static const int notesPresses = PlayerControl::Pressed.Add([] {
    if (GameMain::Instance && Game().playerControl) EscapeOrders::Get().NotePress();
});

// --- Steps

bool EscapeOrders::KeepsFrom(const Int3& tile) const {
    const Dangers& dangers = Dangers::Get();
    // Whoever is on marked ground already isn't held back, or he couldn't walk out across other
    // marked tiles.
    if (!dangers.IsMarked(tile) || dangers.IsThreatened() || dangers.HavePlacesToGo()) return false;
    // Automatic hunting only keeps off ground that a boss has marked.
    return !AutoPlay::IsOn() || dangers.IsBossFight();
}

// The first step of the shortest way to a tile for which isMeant is true; `from` itself if it is one. None if there is
// no such tile nearby. Of several tiles that are equally near, the way leads to the one nearest to where the fight
// began.
static std::optional<Int3> FirstStepTo(const Int3& from, const std::function<bool(const Int3&)>& isMeant) {
    const Int3 fightBegan = Dangers::Get().WhereFightBegan();
    constexpr int Farthest = 12;
    constexpr std::pair<int, int> Sides[]{{1, 0}, {0, 1}, {-1, 0}, {0, -1}, {1, 1}, {-1, 1}, {-1, -1}, {1, -1}};
    struct Place {
        Int3 Tile, FirstStep;
        int Steps = 0;
    };
    // Tiles are added at the end while the loop reads from the front, so they come in order of
    // their steps.
    std::vector<Place> reached{{from, from}}; // the nearest first
    std::set<std::pair<int, int>> known{{from.X, from.Y}};
    std::optional<Place> best;
    for (size_t i = 0; i < reached.size(); ++i) {
        // Copied, since adding to the list can move its elements and would leave a reference
        // dangling.
        const Place at = reached[i];
        // All places as near as the best one have been compared by now; the rest are farther.
        if (best && at.Steps > best->Steps) break;
        if (isMeant(at.Tile)) {
            // Of two places 3 steps away, with squared distances 4 and 9 from where the fight
            // began, the first wins. On a tie the one found earlier stays.
            if (!best || SquaredDistance(at.Tile, fightBegan) < SquaredDistance(best->Tile, fightBegan)) best = at;
            continue;
        }
        for (const auto& [x, y] : Sides) {
            const Int3 next(at.Tile.X + x, at.Tile.Y + y);
            // Keeps the search within a square or so of limited size around the start, even on
            // open ground.
            if (StepsBetween(next, from) > Farthest || !Game().IsTileAvailable(next)) continue;
            const bool isNew = known.insert({next.X, next.Y}).second;
            // Only neighbours of the start become a first step; tiles farther on inherit it, so
            // the way needn't be traced back.
            if (isNew) reached.push_back({next, at.Steps == 0 ? next : at.FirstStep, at.Steps + 1});
        }
    }
    return best ? std::optional(best->FirstStep) : std::nullopt;
}

// Waits a moment if the character is there already, or can't walk now.
static void StepOrWait(PlayerControl& control, const Int3& from, const Int3& next) {
    constexpr float Moment = 0.1f;
    const bool steps = next != from && control.StepTo(next);
    // Without this delayed call nothing here would make the character try again after a failed
    // step.
    if (!steps) control.DelayedContinueAct_Delay(Moment);
}

bool EscapeOrders::StepToEmber() {
    PlayerControl& control = *Game().playerControl;
    const Int3 from = control.GetValidMyPos();
    // Reads sought without a test, so it may be called only while an ember is sought.
    const std::optional<Int3> next = FirstStepTo(from, [&](const Int3& at) { return StepsBetween(at, *sought) <= 1; });
    if (next)
        StepOrWait(control, from, *next); // beside it he waits until it has gone out
    else
        sought.reset();
    return next.has_value();
}

bool EscapeOrders::CanFightFromHere() const {
    PlayerControl& control = *Game().playerControl;
    // Between two tiles the character isn't ready to fight yet, and LeadAway goes on leading it.
    if (!control.CheckArrived_New()) return false;
    const int reserved = Game().i32_ToBeUsedAtkSID;
    const Ref<Clickable> foe = control.GetClickedTarget();
    const _TextData_SKillInfo_New* skill =
        reserved != 0 ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(reserved) : nullptr;
    // A skill that rushes at a foe near marked ground would undo the escape, so the character
    // waits with it.
    return !skill || !foe || !Dangers::Get().LeadsInto(*skill, foe->finaltilexy);
}

bool EscapeOrders::KeepsOffMarked(bool fights) const {
    // The stricter of both orders holds, which needs the values of Off to rise from No over
    // InFights to Always. With No and InFights, marked ground is avoided only in fights.
    const Off keepsOff = std::max(untilStruck, untilAllOut);
    return keepsOff == Off::Always || (keepsOff == Off::InFights && fights);
}
bool EscapeOrders::LeadAway() {
    // If the ember can't be reached, sought is empty again and the rest decides in the same call.
    if (sought && StepToEmber()) return true;
    PlayerControl& control = *Game().playerControl;
    const PlayerControl::TargetType wanted = control.HaveWeActTarget();
    const bool fights = wanted != PlayerControl::NoTarget && wanted != PlayerControl::TileTarget;
    if (!KeepsOffMarked(fights)) return false;
    const Int3 from = control.GetValidMyPos();
    const std::optional<Int3> next = FirstStepTo(from, [](const Int3& at) { return !Dangers::Get().IsMarked(at); });
    if (!next) { // there is no way out
        // The order is dropped so that the character isn't held by an escape that can't succeed.
        // InFights stays, as a later fight may find a way.
        if (untilStruck == Off::Always) untilStruck = Off::No;
        return false;
    }
    const bool isOut = *next == from;
    // Being out isn't enough to fight; if CanFightFromHere says no, the character waits here and
    // is asked again.
    if (isOut && fights && CanFightFromHere()) return false;
    StepOrWait(control, from, *next);
    return true;
}

// --- Each frame

void EscapeOrders::NoteOwnWay(const Dangers& dangers) {
    const bool isThreatened = dangers.IsThreatened();
    // Compares with the last frame, so both are true only in the frame of the change.
    // wasThreatened must be updated after this.
    const bool hasComeIn = isThreatened && !wasThreatened, hasGoneOut = !isThreatened && wasThreatened;
    wasThreatened = isThreatened;
    // Walking in during a fight order shows that the player wants to be there, so it ends. Always
    // isn't touched.
    if (hasComeIn && untilStruck == Off::InFights) untilStruck = Off::No;
    // Going out while a blow is still expected counts as an order to stay out in fights. If the
    // threat ended because no danger is left, nothing is set.
    if (hasGoneOut && untilStruck == Off::No && dangers.AreExpected() && !AutoPlay::IsOn()) untilStruck = Off::InFights;
}

void EscapeOrders::GoOnWhenDone(const Dangers& dangers) {
    // All three are worked out before anything changes, because the lines below clear what they
    // read.
    const bool isSafe = AwaitsBlow() && !dangers.AreExpected();
    const bool areAllOut = untilAllOut != Off::No && !dangers.HavePlacesToGo();
    // The ember is known by its tile, and it is out once the list no longer has that tile.
    const bool isEmberOut =
        sought && std::ranges::find(dangers.Embers(), *sought, &Dangers::Ember::Tile) == dangers.Embers().end();
    if (areAllOut) untilAllOut = Off::No; // another danger may still be there
    if (isEmberOut) sought.reset();
    if (isSafe) LetGo();
    // Called once, after the orders are up to date, so that the next act already follows the new
    // ones.
    if (isSafe || areAllOut || isEmberOut) Game().playerControl->ContinueAct();
}
