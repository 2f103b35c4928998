/*
 * Works out the lengths that an object would like, and gives layouts the shared tools for placing
 * children. LayoutPass calls Place for one axis after the other; a derived layout can then take
 * its children from PlacedChildren, their lengths from LayoutWish::Of, and set them with PutAt. A
 * new padding or alignment, and switching on or off, only marks the rectangle, so several changes
 * cost one run.
 */
#include "engine/ui/LayoutGroup.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(LayoutGroup, Component, FIELDS(), ACTIONS(SetAlignment))

LayoutWish LayoutWish::Of(const RectTransform& rectangle, Axis axis) {
    LayoutWish wish;
    const SceneObject& object = rectangle.Object();
    // A layout speaks for the children below it and goes before a graphic, which is asked only if
    // no enabled layout is there.
    if (Ref<LayoutGroup> group = object.GetComponent<LayoutGroup>(); group && group->IsEnabled()) {
        wish = group->Wish(axis);
    } else if (Ref<Graphic> look = object.GetComponent<Graphic>(); look && look->IsEnabled()) {
        float preferred = axis == Axis::Across ? look->PreferredWidth() : look->PreferredHeight();
        if (preferred > 0) wish.Preferred = preferred;
    }
    if (Ref<LayoutElement> element = object.GetComponent<LayoutElement>(); element && element->IsEnabled()) {
        auto take = [&](Vector2 given, float& wanted) {
            if (const float value = Along(given, axis); value >= 0) wanted = value;
        };
        take(element->Least(), wish.Least);
        take(element->Preferred(), wish.Preferred);
        take(element->Flexible(), wish.Flexible);
    }
    // A Least of 80 with a Preferred of 50 makes both 80, since LineLayout shrinks children from
    // Preferred down to Least.
    wish.Preferred = std::max(wish.Preferred, wish.Least);
    return wish;
}

void LayoutGroup::Attached() {
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
    // LayoutPass::Mark climbs only through rectangles with this flag, and LayoutPass::Apply looks
    // for a layout only on them.
    Rectangle().hasLayout = true;
}
void LayoutGroup::Enabled() {
    Changed();
}
void LayoutGroup::Disabled() {
    Changed();
}
void LayoutGroup::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& from = static_cast<const LayoutGroup&>(original);
    padding = from.padding;
    alignment = from.alignment;
}

void LayoutGroup::Changed() const {
    LayoutPass::Mark(Rectangle());
}
RectTransform& LayoutGroup::Rectangle() const {
    return *Object().Rectangle();
}

void LayoutGroup::SetPadding(const Margins& newPadding) {
    padding = newPadding;
    Changed();
}
void LayoutGroup::SetAlignment(TextAnchor newAlignment) {
    alignment = newAlignment;
    Changed();
}

std::vector<RectTransform*> LayoutGroup::PlacedChildren() const {
    std::vector<RectTransform*> placed;
    for (int i = 0; i < Object().ChildCount(); ++i) {
        SceneObject& child = *Object().Child(i);
        if (!child.ActiveSelf() || !child.Rectangle()) continue;
        Ref<LayoutElement> element = child.GetComponent<LayoutElement>();
        if (!element || !element->IsEnabled() || !element->IgnoresLayout()) placed.push_back(child.Rectangle());
    }
    return placed;
}

void LayoutGroup::PutAt(RectTransform& child, Axis axis, float from) {
    PutAt(child, axis, from, Along(child.MeasuredSize(), axis));
}
void LayoutGroup::PutAt(RectTransform& child, Axis axis, float from, float length) {
    // Anchored at the upper left corner, so that the children keep their places when the rectangle grows.
    child.SetAnchors({0, 1}, {0, 1});
    Vector2 size = child.MeasuredSize(), place = child.AnchoredPosition();
    Vector3 scale = child.Object().LocalScale();
    if (axis == Axis::Across) {
        size.X = length;
        // The position is that of the pivot, so the length before it is added: from 10, length
        // 100, pivot 0.5 and scale 1 give 60.
        place.X = from + length * child.Pivot().X * scale.X;
    } else {
        size.Y = length;
        // Negative because y points up while the distance counts downwards: from 10, length 40,
        // pivot 0.5 and scale 1 give -30.
        place.Y = -from - length * (1 - child.Pivot().Y) * scale.Y;
    }
    child.SetMeasuredSize(size);
    child.SetAnchoredPosition(place);
}

float LayoutGroup::PaddingBefore(Axis axis) const {
    return axis == Axis::Across ? padding.Left : padding.Top;
}
float LayoutGroup::PaddingAround(Axis axis) const {
    return axis == Axis::Across ? padding.Left + padding.Right : padding.Top + padding.Bottom;
}
float LayoutGroup::Room(Axis axis) const {
    return Along(Rectangle().MeasuredSize(), axis) - PaddingAround(axis);
}
float LayoutGroup::StartOf(Axis axis, float needed) const {
    // In a length of 200 with a padding of 10 at both ends, 100 needed and an alignment part of
    // 0.5 give 10 + (180 - 100) * 0.5 = 50. If more is needed than there is room, the start moves
    // back before the padding, unless the part is 0.
    return PaddingBefore(axis) + (Room(axis) - needed) * AlignmentPart(axis);
}
float LayoutGroup::AlignmentPart(Axis axis) const {
    return Along(PartsOf(alignment), axis);
}
