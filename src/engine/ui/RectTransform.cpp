/*
 * Derives a rectangle's measured size and local position from its parent's rectangle. The setters
 * store anchors, pivot, size or anchored position and then call Follow, which calculates both
 * results and goes on to the children if the measured size has changed. FollowLocalPosition goes
 * the other way, from a local position to the anchored one. Parents and children reach each
 * other's rectangle through the plain pointer in SceneObject, which Attached sets and the
 * destructor clears.
 */
#include "engine/ui/RectTransform.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/LayoutPass.h"

COMPONENT(RectTransform, Component, FIELDS(),
          ACTIONS(SetAnchoredPosition, SetMeasuredSize, SetWidth, SetHeight, SetOffsetMin, SetOffsetMax, SetAnchor,
                  SetPivot, Stretch, RebuildNow))

namespace {
Vector2 Times(Vector2 a, Vector2 b) {
    return {a.X * b.X, a.Y * b.Y};
}
} // namespace

Ref<RectTransform> RectTransform::Create(std::string name, const Ref<SceneObject>& parent) {
    return SceneObject::Create(std::move(name), parent)->AddComponent<RectTransform>();
}

RectTransform::~RectTransform() {
    Object().rectangle = nullptr;
}

void RectTransform::Attached() {
    SceneObject& object = Object();
    object.rectangle = this;
    anchored = object.LocalPosition().XY();
    Follow();
    // Follow stops before the children if the measured size is still the same, but they have only
    // now got a parent rectangle to be placed in.
    FollowBelow();
    object.ChildrenChanged();
}

// The measured size is copied with the values it comes from, because Follow isn't called here.
// isMarked is not taken over.
void RectTransform::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& from = static_cast<const RectTransform&>(original);
    anchorMin = from.anchorMin;
    anchorMax = from.anchorMax;
    pivot = from.pivot;
    anchored = from.anchored;
    size = from.size;
    measured = from.measured;
    hasCanvas = from.hasCanvas;
    hasLayout = from.hasLayout;
}

// Zero without a parent rectangle, so that the measured size is then just `size`, even if the
// anchors are apart.
Vector2 RectTransform::ParentSize() const {
    const SceneObject* parent = Object().parent;
    return parent && parent->rectangle ? parent->rectangle->measured : Vector2();
}

// The point from which the anchored position is measured, relative to the parent's pivot.
Vector2 RectTransform::AnchorPoint() const {
    const SceneObject* parent = Object().parent;
    if (!parent || !parent->rectangle) return {};
    // With anchors at 0 and 1, a pivot of 0.25 and a parent 200 wide with its pivot at 0.5, this
    // is 0.25, and the point lies at 200 * (0.25 - 0.5) = -50.
    Vector2 between = anchorMin + Times(anchorMax - anchorMin, pivot);
    return Times(parent->rectangle->measured, between - parent->rectangle->pivot);
}

void RectTransform::Follow() {
    if (Ref<Canvas> canvas = Canvas::At(Object()); canvas && canvas->FillsScreen()) return canvas->FitScreen();
    Vector2 before = measured;
    measured = size + Times(ParentSize(), anchorMax - anchorMin);
    Vector2 place = AnchorPoint() + anchored;
    Object().localPosition = {place.X, place.Y, Object().localPosition.Z};
    InterfaceTree::PlaceChanged();
    // The children depend on this rectangle's size and pivot, not on its place, so a mere move
    // ends here.
    if (measured == before) return;
    LayoutPass::Mark(*this);
    FollowBelow();
}

void RectTransform::FollowBelow() {
    for (SceneObject* child : Object().children)
        if (child->rectangle) child->rectangle->Follow();
}

void RectTransform::FollowLocalPosition() {
    anchored = Object().localPosition.XY() - AnchorPoint();
}

void RectTransform::ChildrenChanged() {
    InterfaceTree::Changed();
    LayoutPass::Mark(*this);
}

void RectTransform::SetAnchoredPosition(Vector2 position) {
    if (anchored == position) return;
    anchored = position;
    Follow();
}
Vector3 RectTransform::AnchoredPosition3D() const {
    return {anchored.X, anchored.Y, Object().localPosition.Z};
}
void RectTransform::SetAnchoredPosition3D(const Vector3& position) {
    // Follow keeps the z it finds, so z is set first. The tree is told here because
    // SetAnchoredPosition does nothing if x and y stay the same.
    if (std::exchange(Object().localPosition.Z, position.Z) != position.Z) InterfaceTree::Moved(Object());
    SetAnchoredPosition(position.XY());
}

void RectTransform::SetSizeOverAnchors(Vector2 newSize) {
    if (size == newSize) return;
    size = newSize;
    Follow();
}
void RectTransform::SetMeasuredSize(Vector2 newSize) {
    // Takes off what Follow will add: for a width of 250 between anchors 0 and 1 of a parent 300
    // wide, `size` becomes -50.
    SetSizeOverAnchors(newSize - Times(ParentSize(), anchorMax - anchorMin));
}

void RectTransform::SetOffsetMin(Vector2 offset) {
    // Read before `size` changes, since it is calculated from it. With size 100, pivot 0.5 and
    // anchored 0 it is 50; an offset of -70 then gives size 120 and anchored -10, and the upper
    // end stays at 50.
    Vector2 end = OffsetMax();
    size = end - offset;
    anchored = offset + Times(size, pivot);
    Follow();
}
void RectTransform::SetOffsetMax(Vector2 offset) {
    Vector2 start = OffsetMin();
    size = offset - start;
    anchored = start + Times(size, pivot);
    Follow();
}

void RectTransform::SetAnchors(Vector2 min, Vector2 max) {
    if (anchorMin == min && anchorMax == max) return;
    anchorMin = min;
    anchorMax = max;
    Follow();
}

void RectTransform::SetPivot(Vector2 newPivot) {
    if (pivot == newPivot) return;
    pivot = newPivot;
    Follow();
    // The measured size doesn't depend on the pivot, so Follow won't reach the children, though
    // their places are measured from it.
    FollowBelow();
}
void RectTransform::SetPivotInPlace(Vector2 newPivot) {
    // The way to the new pivot in the rectangle's own units, which must be scaled and turned to be
    // added to the local position. From pivot 0.5 to 0 at width 100 and scale 2, it is -50, then
    // -100. The place is calculated before SetPivot, which moves the rectangle.
    Vector2 shift = Times(measured, newPivot - pivot);
    Vector3 turned = Object().localRotation * Vector3(shift).Scaled(Object().localScale);
    Vector3 place = Object().localPosition + turned;
    SetPivot(newPivot);
    Object().SetLocalPosition(place);
}

void RectTransform::Stretch(const Margins& free) {
    anchorMin = {0, 0};
    anchorMax = {1, 1};
    // Margins of 10 at the left and 30 at the right give a size of -40, and with pivot 0.5 an
    // anchored position of 10 - 20 = -10.
    size = {-free.Left - free.Right, -free.Bottom - free.Top};
    anchored = Vector2{free.Left, free.Bottom} + Times(size, pivot);
    Follow();
}

std::array<Vector3, 4> RectTransform::WorldCorners() const {
    Rect area = Area();
    float right = area.X + area.Width, top = area.Y + area.Height;
    const SceneObject& object = Object();
    return {object.ToWorld({area.X, area.Y}), object.ToWorld({area.X, top}), object.ToWorld({right, top}),
            object.ToWorld({right, area.Y})};
}

Rect RectTransform::ScreenBox() const {
    const auto corners = WorldCorners();
    return {corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y};
}

std::optional<Vector2> RectTransform::ToLocalPoint(Vector2 screenPoint) const {
    return Placement::Of(Object()).Back(screenPoint);
}
bool RectTransform::Contains(Vector2 screenPoint) const {
    // Tests in the rectangle's own space, so it also works for a turned one, unlike ScreenBox.
    std::optional<Vector2> point = ToLocalPoint(screenPoint);
    return point && Area().Contains(*point);
}

void RectTransform::RebuildNow() {
    LayoutPass::Rebuild(*this);
}
