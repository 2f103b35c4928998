#include "ui/framework/widgets/GivesWay.h"

#include "engine/Containers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/WindowsInSight.h"
#include "engine/world/Shown.h"
#include "game/GameMain.h"
#include "map/MapManage.h"
#include "world/control/Fighting.h"
#include "world/control/PlayerControl.h"

COMPONENT(GivesWay, Component, FIELDS(ToAny, ToBosses, Group), ACTIONS())

namespace {
// The least part of the screen that a window covers; anything smaller is a menu beside the fight.
constexpr float Large = 0.09f;

constexpr int Pause = 4; // frames between two looks, since something moves in nearly every frame
int waiting = 0;         // frames until the next look
uint64_t seen = 0;       // the version of the interface at the last look

// Whether the player fights in a siege, where foes come from all sides.
bool IsBossFight() {
    return GameMain::Instance && Game().playerControl && IsOnCastleMap() && IsFightingOrHunting();
}

// What the tutorial shows in front of the windows: parts of an interface that are drawn by themselves.
std::vector<const SceneObject*> LiftedObjects() {
    std::vector<const SceneObject*> lifted;
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    for (size_t i = 0; i < nodes.size(); i = static_cast<size_t>(nodes[i].End))
        if (nodes[i].On != nodes[i].Top) lifted.push_back(nodes[i].Object);
    return lifted;
}
} // namespace

bool GivesWay::IsWindowOpen() {
    return WindowsInSight::Now().Largest() >= Large;
}

void GivesWay::Created() {
    group = GetComponent<CanvasGroup>();
    if (!group) group = Object().AddComponent<CanvasGroup>();
}
void GivesWay::Enabled() {
    Shown<GivesWay>::Add(this);
    LookSoon();
}
void GivesWay::Disabled() {
    Shown<GivesWay>::Remove(this);
}

void GivesWay::LateStep() {
    if (Shown<GivesWay>::All().front() != this) return; // the first one looks for all
    if (waiting > 0) --waiting;
    if (waiting > 0 || seen == InterfaceTree::LookVersion()) return;
    seen = InterfaceTree::LookVersion();
    waiting = Pause;
    Look();
}
void GivesWay::LookSoon() {
    waiting = 0;
}
void GivesWay::Look() {
    const WindowsInSight& windows = WindowsInSight::Now();
    const bool isBossFight = IsBossFight();
    const std::vector<const SceneObject*> lifted = LiftedObjects();
    std::vector<std::string_view> cutGroups;
    for (GivesWay* part : Shown<GivesWay>::All()) {
        part->isCut = part->HasToGo(windows, isBossFight);
        if (part->isCut && !part->Group.empty()) cutGroups.push_back(part->Group);
    }
    const auto lostItsMate = [&](const GivesWay& part) {
        return std::ranges::any_of(cutGroups, [&](std::string_view cut) { return part.Group.starts_with(cut); });
    };
    const auto isLifted = [&](const GivesWay& part) {
        return std::ranges::any_of(lifted, [&](const SceneObject* one) { return one->IsChildOf(part.Object()); });
    };
    // This changes the interface. So all that is asked about it comes before: each question after a change would have
    // to place everything anew.
    for (GivesWay* part : Shown<GivesWay>::All()) {
        const bool isWhole = !part->isCut && (part->StaysAlone || !lostItsMate(*part));
        part->Show(isWhole || isLifted(*part));
    }
}

// Whether this part itself has to go, and why: because of any window, of a boss, or of a window over it. The player's
// hand can keep it for a moment.
bool GivesWay::HasToGo(const WindowsInSight& windows, bool isBossFight) {
    const bool isOverFight = ToBosses && isBossFight, isCovered = windows.Covers(Object());
    hand.Note(*this, isOverFight, isCovered);
    if (ToAny && windows.Largest() >= Large) return true;
    if (isOverFight && !hand.KeepsOverFight(*this)) return true;
    return isCovered && !hand.KeepsBeside(*this, windows);
}

void GivesWay::Show(bool on) {
    if (isAway == !on) return;
    isAway = !on;
    group->SetAlpha(on ? 1 : 0);
    group->SetTakesTouches(on);
}
