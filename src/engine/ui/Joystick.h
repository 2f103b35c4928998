// A stick on the screen that the player pushes with a thumb.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class RectTransform;

class Joystick : public Control, public DragHandler {
public:
    // Each from -1 to 1, with right and up positive. 0 while the stick isn't held.
    float Horizontal() const { return direction.X; }
    float Vertical() const { return direction.Y; }
    Vector2 Direction() const { return direction; }
    // Moves the stick by keys instead of a touch.
    void SetDirection(Vector2 newDirection);
    void LetGo();

    Ref<RectTransform> Handle; // moves inside the joystick's rectangle
    float DeadZone = 0;        // part of the way to the edge; a shorter push counts as none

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
