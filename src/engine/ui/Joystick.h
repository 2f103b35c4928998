// A stick on the screen that is pushed with the thumb.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class RectTransform;

class Joystick : public Control, public DragHandler {
public:
    // -1..1 each, up and right positive; 0 while it isn't held.
    float Horizontal() const { return direction.X; }
    float Vertical() const { return direction.Y; }
    Vector2 Direction() const { return direction; }
    // For keys that stand for the stick.
    void SetDirection(Vector2 newDirection);
    void LetGo();

    Ref<RectTransform> Handle; // moves inside the own rectangle
    float DeadZone = 0;        // a push shorter than this counts as none

    void OnPointerDown(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;

    explicit Joystick(Steps steps = Steps::None) : Control(steps) {}

protected:
    void Disabled() override;

private:
    void Follow(const PointerData& pointer);

    Vector2 direction;
};
