#include "ui/framework/widgets/GivesWay.h"

#include "engine/Containers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/world/Shown.h"

COMPONENT(GivesWay, Component, FIELDS(ToAny, Group), ACTIONS())

namespace {
constexpr float Large = 0.09f; // a part of the screen; smaller ones are menus beside the fight

bool IsGroundOfWindow(const std::string& sprite) {
    return sprite == "Panel_Window" || sprite == "Panel_Popup" || sprite == "Panel_Paper" || sprite == "BG_Window";
}
} // namespace

bool GivesWay::IsWindowOpen() {
    return WindowsInSight(IsGroundOfWindow).Largest() >= Large;
}

void GivesWay::Created() {
    group = GetComponent<CanvasGroup>();
    if (!group) group = Object().AddComponent<CanvasGroup>();
}
void GivesWay::Enabled() {
    Shown<GivesWay>::Add(this);
}
void GivesWay::Disabled() {
    Shown<GivesWay>::Remove(this);
}

void GivesWay::LateStep() {
    if (Shown<GivesWay>::All().front() != this || seen == InterfaceTree::LookVersion()) return;
    seen = InterfaceTree::LookVersion();
    Look();
}
void GivesWay::Look() {
    const WindowsInSight windows(IsGroundOfWindow);
    const bool isLarge = windows.Largest() >= Large;
    std::vector<std::string> cutGroups;
    for (GivesWay* part : Shown<GivesWay>::All()) {
        part->isCut = (part->ToAny && isLarge) || windows.Cut(part->Object());
        if (part->isCut && !part->Group.empty()) cutGroups.push_back(part->Group);
    }
    const auto lostItsMate = [&](const GivesWay& part) {
        return std::ranges::any_of(cutGroups, [&](const std::string& cut) { return part.Group.starts_with(cut); });
    };
    for (GivesWay* part : Shown<GivesWay>::All())
        part->Show((!part->isCut && (part->StaysAlone || !lostItsMate(*part))) || part->IsLifted());
}

void GivesWay::Show(bool on) {
    if (isAway == !on) return;
    isAway = !on;
    group->SetAlpha(on ? 1 : 0);
    group->SetBlocksTouches(on);
}
// A tutorial shows something of it in front of the windows.
bool GivesWay::IsLifted() const {
    for (const Ref<Canvas>& canvas : Object().GetComponentsInChildren<Canvas>())
        if (canvas->IsDrawnByItself()) return true;
    return false;
}
