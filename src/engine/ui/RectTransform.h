// The rectangle of an object in the interface, which is placed in the rectangle of its parent. Lengths are in units of
// the canvas, and y points up.
//
// The anchors are two points of the parent's rectangle, in parts of its size: 0.5, 0.5 is the middle. The pivot is a
// point of this rectangle, also in parts of its size. The rectangle is placed by its pivot, and is turned and scaled
// around it. A change takes effect at once, also for the rectangles below. The object's local position is the distance
// from the parent's pivot to this one, and changes together with the anchored position.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform : public Component {
public:
    // Creates an object with a rectangle.
    static Ref<RectTransform> Create(std::string name, const Ref<SceneObject>& parent = nullptr);

    // --- Position: the distance from the anchors to the pivot. If the anchors are two points, it is measured from a
    // point between them, which divides their distance as the pivot divides the rectangle.
    Vector2 AnchoredPosition() const { return anchored; }
    void SetAnchoredPosition(Vector2 position);
    Vector3 AnchoredPosition3D() const;
    void SetAnchoredPosition3D(const Vector3& position);

    // --- Size, whatever the anchors are, and the rectangle as seen from the pivot
    float Width() const { return measured.X; }
    float Height() const { return measured.Y; }
    Vector2 MeasuredSize() const { return measured; }
    Rect Area() const { return {-pivot.X * measured.X, -pivot.Y * measured.Y, measured.X, measured.Y}; }
    void SetWidth(float width) { SetMeasuredSize({width, measured.Y}); }
    void SetHeight(float height) { SetMeasuredSize({measured.X, height}); }
    void SetMeasuredSize(Vector2 newSize);
    // How much larger the rectangle is than the area between the anchors. This stays the same when the parent gets
    // another size. If the anchors are one point, it is the whole size.
    Vector2 SizeOverAnchors() const { return size; }
    void SetSizeOverAnchors(Vector2 newSize);

    // --- Distances of the lower left and the upper right corner from their anchors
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
    void SetPivotInPlace(Vector2 newPivot); // without moving the rectangle
    // Makes the rectangle fill its parent, except for these distances from its sides.
    void Stretch(const Margins& free = {});

    // --- On the screen, in pixels from its lower left corner. For the interface, the world is the screen.
    // The order is lower left, upper left, upper right, lower right.
    std::array<Vector3, 4> WorldCorners() const;
    Rect ScreenBox() const; // only right if the rectangle isn't turned
    // Converts a point of the screen to one relative to the pivot. Nothing if the rectangle is scaled to 0.
    std::optional<Vector2> ToLocalPoint(Vector2 screenPoint) const;
    bool Contains(Vector2 screenPoint) const;

    // Lays out the rectangle and everything below it now, not only at the end of the frame.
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
    // Calculates size and local position from the parent's rectangle. If the size changes, the children follow.
    void Follow();
    void FollowLocalPosition(); // for when the object was moved: calculates the anchored position from its new place
    void ChildrenChanged();     // a child was added, removed, shown, hidden or moved among its siblings
    void FollowBelow();
    Vector2 AnchorPoint() const;
    Vector2 ParentSize() const;

    Vector2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    Vector2 anchored, size{100, 100}, measured{100, 100};
    bool hasCanvas = false, hasLayout = false, isMarked = false;
};
