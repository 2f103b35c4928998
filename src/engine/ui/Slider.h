// A value between two limits, shown by a bar and a handle and set by dragging.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Control.h"
#include "engine/ui/Towards.h"

class RectTransform;

class Slider : public Control, public DragHandler {
public:
    float Value() const { return value; }
    // Clamps; raises the event when the value changes, also from code.
    void SetValue(float newValue);
    void SetSilently(float newValue);
    Handlers<float> OnChanged;
    Handlers<float> OnReleased; // the player lets go of it

    float Min() const { return min; }
    float Max() const { return max; }
    // The value is clamped anew, and its change told. When the limits cross, the lower one holds for what lies below it
    // and the upper one for everything else.
    void SetMin(float newMin);
    void SetMax(float newMax);
    void SetRange(float newMin, float newMax);
    bool WholeNumbers() const { return wholeNumbers; }
    void SetWholeNumbers(bool on);
    // Where the value stands between the limits, 0..1.
    float NormalizedValue() const;
    void SetNormalizedValue(float part);

    Towards Direction = Towards::Right;
    // Grows with the value; its parent is the room it has.
    Ref<RectTransform> Fill;
    // Moves with the value; its parent is the room it has.
    Ref<RectTransform> Handle;

    void OnPointerDown(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;

    explicit Slider(Steps steps = Steps::None) : Control(steps) {}

protected:
    void Created() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    float Allowed(float wanted) const;
    void Change(float newValue, bool tell);
    void ShowValue() const;
    void FollowPointer(const PointerData& pointer);

    float value = 0, min = 0, max = 1;
    bool wholeNumbers = false;
    Vector2 grabbed; // where the handle was taken, from its pivot
};
