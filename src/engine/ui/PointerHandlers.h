// What components implement to be pressed, dragged and scrolled. An event goes to the touched object: all its
// components that take the event get it; when it has none, the nearest object above with one.
//
// Points are in pixels from the lower left corner of the screen; RectTransform::ToLocalPoint finds them in a rectangle.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;

enum class PointerButton { Left, Right, Middle };

struct PointerData {
    int Id = 0; // a finger, or Input::Mouse
    PointerButton Button = PointerButton::Left;
    Vector2 PressPosition, Position;
    Vector2 Delta;             // since the last event
    Vector2 Scroll;            // of the wheel, in notches; up is positive
    Ref<SceneObject> Hit;      // what is under the pointer now
    Ref<SceneObject> Pressed;  // what was under it at the press
    Ref<SceneObject> Selected; // what the press selected
    Ref<SceneObject> Dragged;  // what gets the drag events
    int ClickCount = 0;        // 2 for the second of two quick presses
    float PressTime = 0;       // real time of the press
    bool IsDragging = false;
};

class PointerDownHandler {
public:
    virtual ~PointerDownHandler() = default;
    virtual void OnPointerDown(PointerData& pointer) = 0;
};
// Comes to whoever got the press, wherever the pointer is by then.
class PointerUpHandler {
public:
    virtual ~PointerUpHandler() = default;
    virtual void OnPointerUp(PointerData& pointer) = 0;
};
// A press and release on the same object without a drag between them.
class PointerClickHandler {
public:
    virtual ~PointerClickHandler() = default;
    virtual bool WantsClicks() const { return true; } // false leaves them to those above
    virtual void OnPointerClick(PointerData& pointer) = 0;
};
class BeginDragHandler {
public:
    virtual ~BeginDragHandler() = default;
    virtual void OnBeginDrag(PointerData& pointer) = 0;
};
// Only an object that takes drags can be dragged; it then gets begin and end, too.
class DragHandler {
public:
    virtual ~DragHandler() = default;
    virtual void OnDragPossible(PointerData& /*pointer*/) {} // a press that may become a drag
    virtual void OnDrag(PointerData& pointer) = 0;
};
class EndDragHandler {
public:
    virtual ~EndDragHandler() = default;
    virtual void OnEndDrag(PointerData& pointer) = 0;
};
// Something dragged was released over it.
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
// The pointer came over the object or something below it, and left it again. A finger leaves when it is lifted.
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
