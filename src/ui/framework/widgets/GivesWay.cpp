#include "ui/framework/widgets/GivesWay.h"

#include "engine/Clock.h"
#include "engine/Containers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/RectTransform.h"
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
        part->NoteHand(isOverFight, isCovered);
        part->isCut = (part->ToAny && isLarge) || (isOverFight && !part->StaysOverFight()) ||
                      (isCovered && !part->StaysBeside(windows));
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

// A part that has to go stays for a moment while the player's hand is on it. If it disappeared below the mouse, his
// next press would hit the ground, which is the worst thing to happen in a boss fight.
void GivesWay::NoteHand(bool isOverFight, bool isCovered) {
    constexpr double Ring = 0.8, Shrinks = 0.3, Aims = 2; // seconds
    if (!isOverFight) aimedUntil = 0;
    const bool hasToGo = isOverFight || isCovered;
    if (!hasToGo || isAway) return; // a hidden part can't be pressed or pointed at
    const double now = Clock::ExactRealTime();
    if (isOverFight && aimedUntil == 0) aimedUntil = now + Aims;
    for (const Ref<Control>& control : Object().GetComponentsInChildren<Control>()) {
        if (control->IsPressed()) heldUntil = now + Ring;
        if (control->IsPointedAt()) grownUntil = now + Shrinks;
    }
}
bool GivesWay::StaysOverFight() const {
    if (isAway) return false;
    const double now = Clock::ExactRealTime();
    return now < heldUntil || (now < aimedUntil && Object().Rectangle()->Contains(Input::MousePosition()));
}
bool GivesWay::StaysBeside(const WindowsInSight& windows) const {
    constexpr float Grown = 0.012f; // of the screen's height
    if (isAway) return false;
    const double now = Clock::ExactRealTime();
    const auto isCoveredWhenSmall = [&] {
        return windows.Covers(Object(), WindowsInSight::Edge + Grown * Input::ScreenSize().Y);
    };
    return now < heldUntil || (now < grownUntil && !isCoveredWhenSmall());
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
