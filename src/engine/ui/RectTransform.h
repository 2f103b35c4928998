// The rectangle of an object of the interface: where it stands in the rectangle of its parent. Lengths are in units of
// the canvas, y upward.
//
// The anchors are two points of the parent's rectangle, in parts of its size. The pivot is the point of the own
// rectangle, in parts of its size, that is placed, turned and scaled. Everything follows a change at once, also the
// rectangles below, so that what is read is always true. The object's local position is the way from the parent's pivot
// to the own one: setting either sets both.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform : public Component {
public:
    // An object with a rectangle, for interfaces that code builds.
    static Ref<RectTransform> Create(std::string name, const Ref<SceneObject>& parent = nullptr);

    // --- Place: from the anchors to the pivot. Between two anchors it counts from where the pivot divides them.
    Vector2 AnchoredPosition() const { return anchored; }
    void SetAnchoredPosition(Vector2 position);
    Vector3 AnchoredPosition3D() const;
    void SetAnchoredPosition3D(const Vector3& position);

    // --- Size: what is added to the room between the anchors; the whole size when they are one point.
    Vector2 Size() const { return size; }
    void SetSize(Vector2 newSize);
    // The size as it measures in the end, and the rectangle as seen from the pivot.
    float Width() const { return measured.X; }
    float Height() const { return measured.Y; }
    Vector2 MeasuredSize() const { return measured; }
    Rect Area() const { return {-pivot.X * measured.X, -pivot.Y * measured.Y, measured.X, measured.Y}; }
    // Makes it measure that much, whatever the anchors.
    void SetWidth(float width) { SetMeasuredSize({width, measured.Y}); }
    void SetHeight(float height) { SetMeasuredSize({measured.X, height}); }
    void SetMeasuredSize(Vector2 newSize);

    // --- Offsets of the lower left and the upper right corner from their anchors.
    Vector2 OffsetMin() const { return anchored - Vector2{size.X * pivot.X, size.Y * pivot.Y}; }
    Vector2 OffsetMax() const { return anchored + Vector2{size.X * (1 - pivot.X), size.Y * (1 - pivot.Y)}; }
    void SetOffsetMin(Vector2 offset);
    void SetOffsetMax(Vector2 offset);

    Vector2 AnchorMin() const { return anchorMin; }
    Vector2 AnchorMax() const { return anchorMax; }
    void SetAnchors(Vector2 min, Vector2 max);
    void SetAnchor(Vector2 point) { SetAnchors(point, point); }
    Vector2 Pivot() const { return pivot; }
    void SetPivot(Vector2 newPivot);
    void SetPivotInPlace(Vector2 newPivot); // the rectangle stays where it is
    // Fills the parent.
    void Stretch();
    // Stretches with that much left free at each side; below 0 it hangs over.
    void Stretch(float left, float bottom, float right, float top);

    // --- On the screen, in its pixels from the lower left corner. The world of the interface is the screen.
    // Lower left, upper left, upper right, lower right.
    std::array<Vector3, 4> WorldCorners() const;
    Rect ScreenBox() const; // when it isn't turned
    // A point of the screen as seen from the pivot; none when the rectangle is scaled to nothing.
    std::optional<Vector2> ToLocalPoint(Vector2 screenPoint) const;
    bool Contains(Vector2 screenPoint) const;

    // Lays out itself and everything below at once, instead of at the end of the frame.
    void RebuildNow();

    RectTransform() : Component(Steps::None) {}
    ~RectTransform() override;

protected:
    void Attached() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    friend class SceneObject;
    friend class Canvas;
    friend class InterfaceTree;
    friend class LayoutGroup;
    friend class LayoutPass;
    friend class SizeFitter;
    // Computes size and local position from the parent's rectangle, then those of the children if the size changed.
    void Follow();
    void FollowLocalPosition(); // the object was moved: the anchored position follows
    void ChildrenChanged();     // a child came, went, was shown, hidden or moved among its siblings
    void FollowBelow();
    Vector2 AnchorPoint() const;
    Vector2 ParentSize() const;

    Vector2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    Vector2 anchored, size{100, 100}, measured{100, 100};
    bool hasCanvas = false, hasLayout = false, isMarked = false;
};
