/*
 * Keeps a number within limits, shows it as a place along a track, and turns pointer positions
 * back into numbers. Setters go through Become, which limits the value, moves the bar and handle,
 * and reports whether anything changed, so OnChanged fires only for real changes. A drag goes the
 * other way: a position in the track becomes a part from 0 to 1, then a value.
 */
#include "engine/ui/Slider.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Slider, Control, FIELDS(Direction, Fill, Handle),
          ACTIONS(SetValue, SetSilently, SetMin, SetMax, SetWholeNumbers, SetNormalizedValue))
OPTIONAL(Slider, Handle) // gauges have no handle

float Slider::Allowed(float wanted) const {
    // The first test is also true for NaN, which becomes the minimum.
    float inside = !(wanted >= min) ? min : wanted > max ? max : wanted;
    // Halves go to the even neighbour: 2.5 becomes 2, and 3.5 becomes 4.
    return wholeNumbers ? RoundHalfEven(inside) : inside;
}

bool Slider::Become(float newValue) {
    newValue = Allowed(newValue);
    if (value == newValue) return false;
    value = newValue;
    ShowValue();
    return true;
}
void Slider::SetValue(float newValue) {
    if (Become(newValue)) OnChanged.Fire(value);
}
void Slider::SetSilently(float newValue) {
    Become(newValue);
}
void Slider::SetMin(float newMin) {
    SetRange(newMin, max);
}
void Slider::SetMax(float newMax) {
    SetRange(min, newMax);
}
void Slider::SetRange(float newMin, float newMax) {
    if (min == newMin && max == newMax) return;
    min = newMin;
    max = newMax;
    SetValue(value); // brings it between the new limits
    // Needed even if the value stayed the same, since its place depends on the limits: 5 is at 0.5
    // between 0 and 10, but at 0.25 between 0 and 20.
    ShowValue();
}
void Slider::SetWholeNumbers(bool on) {
    wholeNumbers = on;
    SetValue(value);
}

float Slider::NormalizedValue() const {
    // Equal limits would divide by zero, so the value then counts as being at the start.
    return max == min ? 0 : Clamp01((value - min) / (max - min));
}
void Slider::SetNormalizedValue(float part) {
    SetValue(Lerp(min, max, Clamp01(part)));
}

void Slider::ShowValue() const {
    float part = NormalizedValue();
    auto anchor = [&](const Ref<RectTransform>& rectangle, float from, float to) {
        if (!rectangle) return;
        const Vector2 low = rectangle->AnchorMin(), high = rectangle->AnchorMax();
        // Backwards, the span is mirrored and its ends change places, so that first stays the
        // smaller one: a fill from 0 to 0.3 becomes 0.7 to 1.
        const float first = IsBackwards(Direction) ? 1 - to : from, last = IsBackwards(Direction) ? 1 - from : to;
        if (IsSideways(Direction))
            rectangle->SetAnchors({first, low.Y}, {last, high.Y});
        else
            rectangle->SetAnchors({low.X, first}, {high.X, last});
    };
    anchor(Fill, 0, part);
    anchor(Handle, part, part);
}

// If the player takes the handle, the same point of it stays under the finger. If the player presses elsewhere, the
// handle moves there.
void Slider::FollowPointer(const PointerData& pointer) {
    const Ref<RectTransform>& moved = Handle ? Handle : Fill;
    RectTransform* room = moved && moved->Object().Parent() ? moved->Object().Parent()->Rectangle() : nullptr;
    if (!room) room = Object().Rectangle();
    if (std::optional<float> part = PartAlong(*room, Direction, pointer.Position - grabbed)) SetNormalizedValue(*part);
}

void Slider::OnPointerDown(PointerData& pointer) {
    Control::OnPointerDown(pointer);
    if (!IsPressed()) return;
    // An offset left from an earlier press would shift the handle away from the finger.
    grabbed = {};
    if (Handle && Handle->Contains(pointer.Position))
        grabbed = pointer.Position - Handle->Object().Position().XY();
    else
        FollowPointer(pointer);
}
void Slider::OnPointerUp(PointerData& pointer) {
    // Read before the base class handles the release, which may end the press.
    const bool isHeld = IsPressed();
    Control::OnPointerUp(pointer);
    if (isHeld) OnReleased.Fire(value);
}
void Slider::OnDrag(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left && IsUsable()) FollowPointer(pointer);
}

void Slider::Created() {
    value = Allowed(value);
    ShowValue();
}
void Slider::CopiedFrom(const Component& original, const CopyMap& copies) {
    Control::CopiedFrom(original, copies);
    const auto& from = static_cast<const Slider&>(original);
    // Copied straight into the fields, so no handler is called for the copy.
    value = from.value;
    min = from.min;
    max = from.max;
    wholeNumbers = from.wholeNumbers;
    OnChanged.CopyBound(from.OnChanged, copies);
    OnReleased.CopyBound(from.OnReleased, copies);
}
