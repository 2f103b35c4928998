#include "engine/ui/Control.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(Control, Component, FIELDS(Target, ShowsState, LightsUp), ACTIONS(SetInteractable))
OPTIONAL(Control, Target) // its own picture when it names none

void (*Control::PressedDead)(const std::string& why) = nullptr;
const Color Control::DeadTint{0.62f, 0.6f, 0.58f, 0.5f};

void Control::SetInteractable(bool on) {
    if (interactable == on) return;
    interactable = on;
    if (!on) pressed = false;
    StateChanged();
    if (!ShowsState) return;
    // Its words go pale with it, but stay readable.
    for (const Ref<Text>& label : Object().GetComponentsInChildren<Text>(true))
        if (label->Object().GetComponentInParent<Control>().Get() == this)
            label->SetStateTint(on ? Color::White : Color{0.85f, 0.85f, 0.85f, 0.65f});
}

bool Control::IsUsable() const {
    return interactable && IsActiveAndEnabled() && CanvasGroup::AllowsUse(Object());
}

void Control::Attached() {
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
}
void Control::Disabled() {
    pressed = false;
    SetPointedAt(false);
    StateChanged();
}
void Control::CopiedFrom(const Component& original, const CopyMap&) {
    interactable = static_cast<const Control&>(original).interactable;
    whyDead = static_cast<const Control&>(original).whyDead;
}

void Control::SetWhyDead(const std::string& why) {
    whyDead = why;
    if (const Ref<Graphic> look = GetComponent<Graphic>()) look->TellsWhyDead = !why.empty();
}
bool Control::HasReason() const {
    if (whyDead.empty()) return false;
    const Ref<Graphic> look = GetComponent<Graphic>();
    return !interactable || (look && !look->TakesTouches);
}
bool Control::TellWhyDead() const {
    if (!HasReason()) return false;
    if (IsActiveAndEnabled() && PressedDead) PressedDead(whyDead);
    return true;
}

void Control::StateChanged() const {
    if (!ShowsState) return;
    Ref<Graphic> shown = Target ? Target : GetComponent<Graphic>();
    if (!shown) return;
    static constexpr Color Pressed{0.75f, 0.75f, 0.75f}, Lit{1.16f, 1.16f, 1.16f};
    shown->SetStateTint(!interactable ? DeadTint : pressed ? Pressed : pointedAt && LightsUp ? Lit : Color::White);
}

void Control::OnPointerDown(PointerData& pointer) {
    if (pointer.Button != PointerButton::Left || !IsUsable() || HasReason()) return;
    pressed = true;
    StateChanged();
}
void Control::OnPointerUp(PointerData&) {
    if (!pressed) return;
    pressed = false;
    StateChanged();
}
void Control::OnPointerEnter(PointerData& pointer) {
    // What takes up much of the screen is a ground to press on.
    constexpr float Largest = 0.1f;
    const auto corners = Object().Rectangle()->WorldCorners();
    const Vector2 size = (corners[2] - corners[0]).XY(), screen = Input::ScreenSize();
    const bool isGround = std::abs(size.X * size.Y) > Largest * screen.X * screen.Y;
    SetPointedAt(pointer.Id == Input::Mouse && !isGround && IsUsable() && !HasReason());
}
void Control::OnPointerExit(PointerData&) {
    SetPointedAt(false);
}
void Control::SetPointedAt(bool on) {
    if (pointedAt == on) return;
    pointedAt = on;
    StateChanged();
    Pointed.Fire(*this, on);
}
