// A window onto content that is larger than itself. Dragging, flicking and the wheel move the content.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "engine/NamedValue.h"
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
    Ref<RectTransform> Viewport; // the content's parent
    bool Horizontal = true, Vertical = true;
    enum class Movement {
        Free,
        Elastic, // can be pulled past its ends and springs back
        Clamped,
    };
    Movement MovementType = Movement::Elastic;
    float Elasticity = 0.1f; // seconds that springing back takes, roughly
    bool Inertia = true;
    float Deceleration = 0.135f;               // part of the speed that is left after a second
    float WheelStep = 60;                      // units a notch
    Ref<Scrollbar> HorizontalBar, VerticalBar; // hidden while all of it is in view

    // --- Position: 0 at the left or bottom end, 1 at the right or top one. It always follows from the content's place
    // and size. Setting it moves the content at once.
    Vector2 NormalizedPosition() const { return {HorizontalPosition(), VerticalPosition()}; }
    float HorizontalPosition() const { return Position(Axis::Across); }
    float VerticalPosition() const { return Position(Axis::Down); }
    void SetHorizontalPosition(float position) { SetPosition(Axis::Across, position); }
    void SetVerticalPosition(float position) { SetPosition(Axis::Down, position); }
    Vector2 Velocity() const { return velocity; } // units a second
    void SetVelocity(Vector2 newVelocity) { velocity = newVelocity; }
    void StopMovement() { velocity = {}; }
    // As far as its ends let it.
    void MoveBy(Vector2 way);
    // Makes room for new content: whoever drags it holds the same place of it as before.
    void ShiftContent(Vector2 by);

    // With the normalized position, in every frame in which the content or its size has changed.
    Handlers<Vector2> OnChanged;

    void OnDragPossible(PointerData& pointer) override;
    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;
    void OnScroll(PointerData& pointer) override;
    bool IsDragged() const { return isDragged; }

    explicit ScrollView(Steps steps = Steps::EveryFrame) : Component(steps) {}

protected:
    void Attached() override;
    void LateStep() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
    // Every movement of the content goes through here.
    virtual void PlaceContent(Vector2 anchored);

    RectTransform& View() const;
    Vector2 ViewSize() const;
    // What must be added to the content's place, once it has moved by `shift`, to bring it back within its ends.
    Vector2 Overhang(Vector2 shift) const;

private:
    // The lower left corner of the content as seen from that of the view, and its size there.
    Rect ContentBox() const;
    float HiddenLength(const Rect& content, Axis axis) const; // by which it is longer than the view
    float Position(Axis axis) const;
    void SetPosition(Axis axis, float position);
    void Glide(float seconds);
    void FollowBars();
    void FollowBar(Scrollbar& bar, Axis axis, float length, std::optional<float>& given);

    Vector2 velocity, dragStart, contentStart, lastPlace;
    bool isDragged = false;
    struct Told {
        Rect Content;
        Vector2 View;
        bool operator==(const Told&) const = default;
    } told;
    std::optional<float> givenHorizontalBar, givenVerticalBar; // the values that they were set to
};

std::span<const NamedValue> MembersOf(ScrollView::Movement);
