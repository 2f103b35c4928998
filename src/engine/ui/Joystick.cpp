/*
 * Turns a pointer's place in the control's rectangle into a direction of length 1 at most, and
 * moves the handle to match. Pressing and dragging go through Follow to SetDirection; releasing
 * and disabling end in LetGo, which brings the stick back to the middle.
 */
#include "engine/ui/Joystick.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Joystick, Control, FIELDS(Handle, DeadZone), ACTIONS(LetGo))

void Joystick::SetDirection(Vector2 newDirection) {
    float length = newDirection.Length();
    if (length > 1) newDirection = newDirection / length;
    if (length < DeadZone) newDirection = {};
    direction = newDirection;
    if (!Handle) return;
    Vector2 room = Object().Rectangle()->MeasuredSize() / 2;
    Handle->SetAnchoredPosition({direction.X * room.X, direction.Y * room.Y});
}
void Joystick::LetGo() {
    SetDirection({});
}

void Joystick::OnPointerDown(PointerData& pointer) {
    Control::OnPointerDown(pointer);
    if (IsPressed()) Follow(pointer);
}
void Joystick::OnDrag(PointerData& pointer) {
    if (IsPressed()) Follow(pointer);
}
void Joystick::OnPointerUp(PointerData& pointer) {
    Control::OnPointerUp(pointer);
    LetGo();
}
void Joystick::Follow(const PointerData& pointer) {
    std::optional<Vector2> point = Object().Rectangle()->ToLocalPoint(pointer.Position);
    Rect area = Object().Rectangle()->Area();
    if (!point || area.Width <= 0 || area.Height <= 0) return;
    Vector2 from = *point - Vector2{area.X + area.Width / 2, area.Y + area.Height / 2};
    // Divided by half the size, the way to an edge counts as 1: in a width of 200, a point 50
    // right of the middle gives 0.5.
    SetDirection({from.X / (area.Width / 2), from.Y / (area.Height / 2)});
}
void Joystick::Disabled() {
    Control::Disabled();
    LetGo();
}
