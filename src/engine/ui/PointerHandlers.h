// The interfaces of components that can be pressed, dragged or scrolled. An event goes to all components of the touched
// object that have a handler for it. If there is none, it goes to the nearest object above that has one.
//
// Points are in pixels from the lower left corner of the screen. RectTransform::ToLocalPoint converts them.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/draw/KeyCode.h"

class SceneObject;

struct PointerData {
    int Id = 0; // number of a finger, or Input::Mouse
    PointerButton Button = PointerButton::Left;
    Vector2 PressPosition, Position;
    Vector2 Delta;            // movement since the last event
    Vector2 Scroll;           // steps of the wheel; up and right are positive
    Ref<SceneObject> Hit;     // the object under the pointer now
    Ref<SceneObject> Pressed; // the object that was under it when the press began
    Ref<SceneObject> Dragged; // the object that gets the drag events; OnDragPossible may clear it, to have none
    int ClickCount = 0;       // 2 for the second of two quick presses
    float PressTime = 0;      // Clock::RealTime when the press began
};

class PointerDownHandler {
public:
    virtual ~PointerDownHandler() = default;
    virtual void OnPointerDown(PointerData& pointer) = 0;
};
// Sent to the object that got the press, even if the pointer is somewhere else by now.
class PointerUpHandler {
public:
    virtual ~PointerUpHandler() = default;
    virtual void OnPointerUp(PointerData& pointer) = 0;
};
// Sent when a press and its release happen on the same object without a drag between them.
class PointerClickHandler {
public:
    virtual ~PointerClickHandler() = default;
    virtual bool WantsClicks() const { return true; } // if false, the click goes to an object above it in the tree
    virtual void OnPointerClick(PointerData& pointer) = 0;
};
class BeginDragHandler {
public:
    virtual ~BeginDragHandler() = default;
    virtual void OnBeginDrag(PointerData& pointer) = 0;
};
// An object can only be dragged if it has this handler. Then it also gets the events for the beginning and the end.
class DragHandler {
public:
    virtual ~DragHandler() = default;
    virtual void OnDragPossible(PointerData& /*pointer*/) {} // a press has begun that may become a drag
    virtual void OnDrag(PointerData& pointer) = 0;
};
class EndDragHandler {
public:
    virtual ~EndDragHandler() = default;
    virtual void OnEndDrag(PointerData& pointer) = 0;
};
// Sent when the player drags something onto the object and releases it there.
class DropHandler {
public:
    virtual ~DropHandler() = default;
    virtual void OnDrop(PointerData& pointer) = 0;
};
class ScrollHandler {
public:
    virtual ~ScrollHandler() = default;
    virtual void OnScroll(PointerData& pointer) = 0;
};
// Sent when the pointer comes over the object or something inside it, and when it leaves. A finger leaves when it is
// lifted.
class PointerEnterHandler {
public:
    virtual ~PointerEnterHandler() = default;
    virtual void OnPointerEnter(PointerData& pointer) = 0;
};
class PointerExitHandler {
public:
    virtual ~PointerExitHandler() = default;
    virtual void OnPointerExit(PointerData& pointer) = 0;
};
