// Shows which part of something longer is in view, and lets the player change it.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Control.h"
#include "engine/ui/Towards.h"

class RectTransform;

class Scrollbar : public Control, public DragHandler {
public:
    static constexpr float Breadth = 7; // of the bars beside all lists

    float Value() const { return value; } // 0 at the start, 1 at the end
    void SetValue(float newValue);
    void SetSilently(float newValue);
    Handlers<float> OnChanged;

    void SetPartInView(float newPart); // how much of the whole is in view, 0 to 1

    Towards Direction = Towards::Right;
    Ref<RectTransform> Handle; // moves inside its parent, the track

    void OnPointerDown(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;

    explicit Scrollbar(Steps steps = Steps::None) : Control(steps) {}

protected:
    void Created() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    bool Become(float newValue); // false if it has that value already
    float HandleLength() const;  // as a part of the track's length
    void ShowValue() const;
    void FollowPointer(const PointerData& pointer);

    float value = 0, part = 0.2f;
    Vector2 grabbed; // where the player has taken the handle, relative to its middle
};
