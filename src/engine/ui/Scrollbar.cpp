/*
 * Keeps a value and the part in view, both from 0 to 1, and shows them through the anchors of the
 * handle. A press or drag is turned into a value by FollowPointer and goes through SetValue, which
 * fires OnChanged; SetSilently makes the same change without it.
 */
#include "engine/ui/Scrollbar.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Scrollbar, Control, FIELDS(Direction, Handle), ACTIONS(SetValue, SetSilently, SetPartInView))

bool Scrollbar::Become(float newValue) {
    // Limited before the comparison, so that pulling on beyond an end fires nothing.
    newValue = Clamp01(newValue);
    if (value == newValue) return false;
    value = newValue;
    ShowValue();
    return true;
}
void Scrollbar::SetValue(float newValue) {
    if (Become(newValue)) OnChanged.Fire(value);
}
void Scrollbar::SetSilently(float newValue) {
    Become(newValue);
}
void Scrollbar::SetPartInView(float newPart) {
    newPart = Clamp01(newPart);
    if (part == newPart) return;
    part = newPart;
    ShowValue();
}

// Even for the longest list, the handle stays large enough to be seen and taken.
float Scrollbar::HandleLength() const {
    constexpr float Least = 0.06f;
    return std::max(part, Least);
}

void Scrollbar::ShowValue() const {
    if (!Handle) return;
    // The handle's free way is what its length leaves: with value 0.5 and length 0.2, it goes from
    // 0.4 to 0.6.
    float from = value * (1 - HandleLength()), to = from + HandleLength();
    // Mirrors the handle, so 0.2 to 0.4 becomes 0.6 to 0.8. The pair holds both results before
    // either variable is overwritten.
    if (IsBackwards(Direction)) std::tie(from, to) = std::pair(1 - to, 1 - from);
    if (IsSideways(Direction))
        Handle->SetAnchors({from, 0}, {to, 1});
    else
        Handle->SetAnchors({0, from}, {1, to});
}

void Scrollbar::FollowPointer(const PointerData& pointer) {
    Ref<SceneObject> track = Handle ? Handle->Object().Parent() : nullptr;
    // With everything in view the handle has no way to go, and the division below would be by 0.
    if (!track || !track->Rectangle() || part >= 1) return;
    // The reverse of ShowValue, for the middle of the handle.
    if (std::optional<float> at = PartAlong(*track->Rectangle(), Direction, pointer.Position - grabbed))
        SetValue((*at - HandleLength() / 2) / (1 - HandleLength()));
}

void Scrollbar::OnPointerDown(PointerData& pointer) {
    Control::OnPointerDown(pointer);
    if (!IsPressed() || !Handle) return;
    std::array<Vector3, 4> corners = Handle->WorldCorners();
    grabbed = {};
    // Keeps the pointer's distance from the handle's middle, so that the handle doesn't jump when
    // taken. A press beside it brings its middle to the pointer.
    if (Handle->Contains(pointer.Position))
        grabbed = pointer.Position - ((corners[0] + corners[2]) / 2).XY();
    else
        FollowPointer(pointer);
}
void Scrollbar::OnDrag(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left && IsUsable()) FollowPointer(pointer);
}

void Scrollbar::Created() {
    ShowValue();
}
void Scrollbar::CopiedFrom(const Component& original, const CopyMap& copies) {
    Control::CopiedFrom(original, copies);
    const auto& from = static_cast<const Scrollbar&>(original);
    value = from.value;
    part = from.part;
    OnChanged.CopyBound(from.OnChanged, copies);
}
