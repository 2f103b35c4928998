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
OPTIONAL(Control, Target) // by default the picture on the same object

void (*Control::PressedDead)(const std::string& why) = nullptr;

void Control::SetInteractable(bool on) {
    if (interactable == on) return;
    interactable = on;
    if (!on) pressed = false;
    StateChanged();
    if (ShowsState) SetWordsPale(Object(), this, !on);
}
void Control::SetWordsPale(const SceneObject& place, const Ref<Control>& own, bool on) {
    for (const Ref<Text>& label : place.GetComponentsInChildren<Text>(true))
        if (label->Object().GetComponentInParent<Control>() == own)
            label->SetStateTint(on ? Graphic::StateTint::DeadWords : Graphic::StateTint::None);
}

bool Control::IsUsable() const {
    return interactable && !IsDeadForAReason() && IsActiveAndEnabled() && CanvasGroup::AllowsUse(Object());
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
bool Control::IsDeadForAReason() const {
    if (whyDead.empty()) return false;
    const Ref<Graphic> look = GetComponent<Graphic>();
    return !interactable || (look && !look->TakesTouches);
}
void Control::TellWhyDead() const {
    if (IsActiveAndEnabled() && PressedDead) PressedDead(whyDead);
}

void Control::StateChanged() const {
    if (!ShowsState) return;
    using enum Graphic::StateTint;
    const Graphic::StateTint tint = !interactable ? Dead : pressed ? Pressed : pointedAt && LightsUp ? Lit : None;
    if (const Ref<Graphic> shown = Look()) shown->SetStateTint(tint);
    for (const Ref<Graphic>& look : covered)
        if (look) look->SetStateTint(pointedAt && interactable ? tint : None);
}
Ref<Graphic> Control::Look() const {
    return Target ? Target : GetComponent<Graphic>();
}

static float AreaOf(const Graphic& look) {
    const Rect box = look.Rectangle().ScreenBox();
    return box.Width * box.Height;
}
// Returns only the largest pictures. A small one, such as a white stone on a plate, would become a blank spot if it lit
// up.
static List<Ref<Graphic>> LargestOf(const List<Ref<Graphic>>& pictures) {
    constexpr float Alike = 0.75f;
    float largest = 0;
    for (const Ref<Graphic>& look : pictures) largest = std::max(largest, AreaOf(*look));
    List<Ref<Graphic>> found;
    for (const Ref<Graphic>& look : pictures)
        if (AreaOf(*look) >= largest * Alike) found.Add(look);
    return found;
}

static bool IsSeen(const Ref<Graphic>& look) {
    constexpr float Least = 0.05f;
    return look && look->Alpha() > Least;
}
// Whether the picture shows the state of something already.
static bool HasOwnTint(const Graphic& look) {
    return look.IsPale() || look.HasStateTint();
}
// Whether the picture belongs to another control, which doesn't contain this one.
static bool IsOfOther(const Graphic& look, const Control& control) {
    const Ref<Control> user = look.Object().GetComponentInParent<Control>();
    return user && user.Get() != &control && !control.Object().IsChildOf(user->Object());
}

// Many controls are invisible, and lie over pictures of about their size or around them. This finds these pictures or,
// if there are none, the texts.
List<Ref<Graphic>> Control::FindCovered() const {
    constexpr float Alike = 2; // a picture may be up to twice as large as the control, or half as large
    const Ref<SceneObject> parent = Object().Parent();
    if (!parent || IsSeen(Look())) return {};
    const Rect own = Object().Rectangle()->ScreenBox();
    const float size = own.Width * own.Height;
    List<Ref<Graphic>> pictures, words;
    for (const Ref<Graphic>& look : parent->GetComponentsInChildren<Graphic>()) {
        if (!IsSeen(look) || HasOwnTint(*look) || IsOfOther(*look, *this)) continue;
        const bool isBelow = own.Contains(look->Rectangle().ScreenBox().Center());
        if (!isBelow || AreaOf(*look) > size * Alike) continue;
        if (dynamic_cast<const Text*>(look.Get()))
            words.Add(look);
        else if (AreaOf(*look) > size / Alike)
            pictures.Add(look);
    }
    return pictures.Empty() ? words : LargestOf(pictures);
}

void Control::OnPointerDown(PointerData& pointer) {
    if (pointer.Button != PointerButton::Left || !IsUsable()) return;
    pressed = true;
    StateChanged();
}
void Control::OnPointerUp(PointerData&) {
    if (!pressed) return;
    pressed = false;
    StateChanged();
}
void Control::OnPointerEnter(PointerData& pointer) {
    // A control that covers much of the screen is only a background, which doesn't light up.
    constexpr float Largest = 0.1f;
    const auto corners = Object().Rectangle()->WorldCorners();
    const Vector2 size = (corners[2] - corners[0]).XY(), screen = Input::ScreenSize();
    const bool isGround = std::abs(size.X * size.Y) > Largest * screen.X * screen.Y;
    SetPointedAt(pointer.Id == Input::Mouse && !isGround && IsUsable());
}
void Control::OnPointerExit(PointerData&) {
    SetPointedAt(false);
}
void Control::SetPointedAt(bool on) {
    if (pointedAt == on) return;
    pointedAt = on;
    if (on && LightsUp && ShowsState) covered = FindCovered();
    StateChanged();
    if (!on) covered.Clear();
    Pointed.Fire(*this, on);
}
