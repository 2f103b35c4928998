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
#include "world/control/Dangers.h"
#include "world/control/Fighting.h"
#include "world/control/PlayerControl.h"

COMPONENT(GivesWay, Component, FIELDS(ToAny, ToBosses, Group), ACTIONS())

namespace {
// The least part of the screen that a window covers; anything smaller is a menu beside the fight.
constexpr float Large = 0.09f;

constexpr int Pause = 4; // frames between two looks, since something moves in nearly every frame
int waiting = 0;         // frames until the next look
uint64_t seen = 0;       // the version of the interface at the last look

bool IsGroundOfWindow(const std::string& sprite) {
    return sprite == "Panel_Window" || sprite == "Panel_Popup" || sprite == "Panel_Paper" || sprite == "BG_Window";
}

// Whether the player fights a boss, or in a siege, where foes come from all sides.
bool IsBossFight() {
    return GameMain::Instance && Game().playerControl &&
           (Dangers::Get().IsBossFight() || (IsOnCastleMap() && IsFightingOrHunting()));
}
} // namespace

bool GivesWay::IsWindowOpen() {
    static uint64_t known = 0; // the version of the interface for which isOpen was found out
    static bool isOpen = false;
    if (known != InterfaceTree::LookVersion()) {
        isOpen = WindowsInSight(IsGroundOfWindow).Largest() >= Large;
        known = InterfaceTree::LookVersion();
    }
    return isOpen;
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
    const WindowsInSight windows(IsGroundOfWindow);
    const bool isLarge = windows.Largest() >= Large;
    const bool isBossFight = IsBossFight();
    std::vector<std::string> cutGroups;
    for (GivesWay* part : Shown<GivesWay>::All()) {
        const bool isOverFight = part->ToBosses && isBossFight, isCovered = windows.Covers(part->Object());
        part->hand.Note(*part, isOverFight, isCovered);
        const bool goesToAny = part->ToAny && isLarge;
        const bool goesToBoss = isOverFight && !part->hand.KeepsOverFight(*part);
        const bool goesToWindow = isCovered && !part->hand.KeepsBeside(*part, windows);
        part->isCut = goesToAny || goesToBoss || goesToWindow;
        if (part->isCut && !part->Group.empty()) cutGroups.push_back(part->Group);
    }
    const auto lostItsMate = [&](const GivesWay& part) {
        return std::ranges::any_of(cutGroups, [&](const std::string& cut) { return part.Group.starts_with(cut); });
    };
    for (GivesWay* part : Shown<GivesWay>::All()) {
        const bool isWhole = !part->isCut && (part->StaysAlone || !lostItsMate(*part));
        part->Show(isWhole || part->IsLifted());
    }
}

void GivesWay::Show(bool on) {
    if (isAway == !on) return;
    isAway = !on;
    group->SetAlpha(on ? 1 : 0);
    group->SetTakesTouches(on);
}
// Whether the tutorial shows something of this part in front of the windows.
bool GivesWay::IsLifted() const {
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    // Only the topmost objects, which are drawn by themselves, such as what the tutorial lifts.
    for (size_t i = 0; i < nodes.size(); i = static_cast<size_t>(nodes[i].End))
        if (nodes[i].Object->IsChildOf(Object())) return true;
    return false;
}
