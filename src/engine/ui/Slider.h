// Shows a value between two limits by a bar and a handle. The player changes it by dragging.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Control.h"
#include "engine/ui/Towards.h"

class RectTransform;

class Slider : public Control, public DragHandler {
public:
    float Value() const { return value; }
    // Brings the value between the limits, and raises the event if it changes.
    void SetValue(float newValue);
    void SetSilently(float newValue);
    Handlers<float> OnChanged;
    Handlers<float> OnReleased; // raised when the player lets go of it

    float Min() const { return min; }
    float Max() const { return max; }
    // These bring the value between the new limits, and raise the event if it changes. If Min is greater than Max,
    // values below Min become Min, and all others become Max.
    void SetMin(float newMin);
    void SetMax(float newMax);
    void SetRange(float newMin, float newMax);
    bool WholeNumbers() const { return wholeNumbers; }
    void SetWholeNumbers(bool on);
    // The place of the value between the limits, from 0 to 1.
    float NormalizedValue() const;
    void SetNormalizedValue(float part);

    Towards Direction = Towards::Right;
    // Gets longer with the value. Its parent is as long as it can get.
    Ref<RectTransform> Fill;
    // Moves with the value inside its parent.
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
    bool Become(float newValue); // false if it has that value already
    void ShowValue() const;
    void FollowPointer(const PointerData& pointer);

    float value = 0, min = 0, max = 1;
    bool wholeNumbers = false;
    Vector2 grabbed; // where the player has taken the handle, relative to its pivot
};
