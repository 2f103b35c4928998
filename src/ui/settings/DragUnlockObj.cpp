/*
 * Lets the player drag a handle to leave the power-saving mode. The start of a drag notes where
 * the pointer went down; each move then derives size and opacity from the distance to that point,
 * while the handle follows sideways with a lag. The end puts everything back and leaves the mode
 * if the distance was enough. Place and size at creation are the state to which each drag returns.
 */
#include "ui/settings/DragUnlockObj.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/UIManager.h"

COMPONENT(DragUnlockObj, Component, FIELDS(unlockDistance, fmaxSize, smoothTime, Img_Toggle), ACTIONS())

// Moves towards the goal like a damped spring, without going beyond it.
static float Follow(float from, float to, float& velocity, float smoothTime, float seconds) {
    const float stiffness = 2 / std::max(smoothTime, 0.0001f), way = from - to;
    const float pull = (velocity + stiffness * way) * seconds, fall = std::exp(-stiffness * seconds);
    velocity = (velocity - stiffness * pull) * fall;
    const float at = to + (way + pull) * fall;
    // Once the result lies on the other side of the goal, it stops there and loses its speed.
    if ((at > to) == (from > to)) return at;
    velocity = 0;
    return to;
}

void DragUnlockObj::Created() {
    if (!Img_Toggle) Img_Toggle = GetComponent<Image>();
    startSize = Object().LocalScale();
    startPos = Object().LocalPosition();
}

float DragUnlockObj::PartOfWay(const PointerData& pointer) const {
    const float unit = Canvas::Of(Object())->ScaleFactor();
    // The scale turns layout units into pixels: 145 units at scale 2 are 290 pixels, so a pointer
    // 145 pixels away gives 0.5.
    return Vector2::Distance(startDragPosition, pointer.Position) / (unlockDistance * unit);
}

void DragUnlockObj::OnBeginDrag(PointerData& pointer) {
    Log::Info("드래그 시작~");
    startDragPosition = pointer.PressPosition;
    velocity = 0; // the speed of the last drag would make the handle jump
    Img_Toggle->SetAlpha(1);
}
void DragUnlockObj::OnDrag(PointerData& pointer) {
    const Vector3 place = Object().LocalPosition();
    RectTransform* room = Object().Parent()->Rectangle();
    // The pointer is converted to the parent's space, in which the local position is measured. If
    // that fails, the handle waits where it is.
    if (const std::optional<Vector2> point = room->ToLocalPoint(pointer.Position))
        Object().SetLocalPosition({Follow(place.X, point->X, velocity, smoothTime, Clock::FrameTime()), place.Y});
    const float part = PartOfWay(pointer);
    // Counted from the starting size, not the present one, so that growth doesn't add up from
    // frame to frame.
    Object().SetLocalScale(Vector3::One * std::min(fmaxSize, startSize.X + part));
    Img_Toggle->SetAlpha(std::max(0.f, 1 - part));
}
void DragUnlockObj::OnEndDrag(PointerData& pointer) {
    Log::Info("드래그 종료~");
    Object().SetLocalScale(startSize);
    Object().SetLocalPosition(startPos);
    Img_Toggle->SetAlpha(1);
    if (PartOfWay(pointer) >= 1) UIManager::instance->SetSaveMode(false);
}
