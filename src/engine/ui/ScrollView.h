// Shows a part of content that is larger than the view. The player moves the content by dragging, flicking or the
// wheel.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/PointerHandlers.h"

class RectTransform;
class Scrollbar;

class ScrollView : public Component,
                   public BeginDragHandler,
                   public DragHandler,
                   public EndDragHandler,
                   public ScrollHandler {
public:
    Ref<RectTransform> Content;
    Ref<RectTransform> Viewport; // the parent of the content, which cuts off everything outside of it
    bool Horizontal = true, Vertical = true;
    bool IsElastic = true; // can be pulled beyond its ends, and springs back
    bool Inertia = true;   // goes on moving for a moment after a flick
    static constexpr float UsualWheelStep = 60;
    float WheelStep = UsualWheelStep;          // units for one step of the wheel
    Ref<Scrollbar> HorizontalBar, VerticalBar; // hidden while everything is in view

    // --- Position: 0 at the left or bottom end, 1 at the right or top end. It is always calculated from the place and
    // size of the content. Setting it moves the content at once.
    Vector2 NormalizedPosition() const { return {HorizontalPosition(), VerticalPosition()}; }
    float HorizontalPosition() const { return Position(Axis::Across); }
    float VerticalPosition() const { return Position(Axis::Down); }
    void SetHorizontalPosition(float position) { SetPosition(Axis::Across, position); }
    void SetVerticalPosition(float position) { SetPosition(Axis::Down, position); }
    Vector2 Velocity() const { return velocity; } // units a second
    void SetVelocity(Vector2 newVelocity) { velocity = newVelocity; }
    void StopMovement() { velocity = {}; }
    // Moves the content, but not beyond its ends.
    void MoveBy(Vector2 way);
    // Moves the content when something was added to it. If the player is dragging it, the same part stays under the
    // finger.
    void ShiftContent(Vector2 by);

    // Called in each frame in which the content or its size has changed, with the normalized position.
    Handlers<Vector2> OnChanged;

    void OnDragPossible(PointerData& pointer) override;
    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;
    void OnScroll(PointerData& pointer) override;
    bool IsDragged() const { return drag.has_value(); }

    explicit ScrollView(Steps steps = Steps::EveryFrame) : Component(steps) {}

protected:
    void Attached() override;
    void LateStep() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

    RectTransform& View() const;
    Vector2 ViewSize() const;
    // If the content were moved by `shift`: how far it would have to go back so as not to be beyond its ends.
    Vector2 Overhang(Vector2 shift) const;

private:
    // The content's area, relative to the lower left corner of the view.
    Rect ContentBox() const;
    float HiddenLength(const Rect& content, Axis axis) const; // how much longer the content is than the view
    float Position(Axis axis) const;
    void SetPosition(Axis axis, float position);
    void PlaceContent(Vector2 anchored); // moves it only in the directions in which the view scrolls
    void Glide(float seconds);
    // `given` is the value that this view has last given to the bar. If it has another one, the player has moved it.
    void TakeFromBar(const Ref<Scrollbar>& bar, Axis axis, std::optional<float> given);
    void ShowInBar(const Ref<Scrollbar>& bar, Axis axis, std::optional<float>& given) const;

    Vector2 velocity;
    Vector2 lastPlace; // of the content, in the last frame
    // Where the finger and the content were when the drag began.
    struct Drag {
        Vector2 Finger, Content;
    };
    std::optional<Drag> drag;
    struct Told {
        Rect Content;
        Vector2 View;
        bool operator==(const Told&) const = default;
    } told;
    std::optional<float> givenHorizontalBar, givenVerticalBar;
};
