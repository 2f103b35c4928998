/*
 * Puts children one after another along one axis, and fits each by itself on the other. Wish tells
 * an outer layout what they need together, and PlaceAlong shares out the room by the same sums.
 * Both take each child's lengths from WishOf, so measuring and placing agree.
 */
#include "engine/ui/LineLayout.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/VerticalLayout.h"

COMPONENT(LineLayout, LayoutGroup, FIELDS(), ACTIONS(SetSpacing))
COMPONENT(HorizontalLayout, LineLayout, FIELDS(), ACTIONS())
COMPONENT(VerticalLayout, LineLayout, FIELDS(), ACTIONS())

void LineLayout::SetSpacing(float spacing) {
    settings.Spacing = spacing;
    Changed();
}
void LineLayout::SetControlsSize(bool width, bool height) {
    settings.Controls = {width, height};
    Changed();
}
void LineLayout::SetExpands(bool width, bool height) {
    settings.Expands = {width, height};
    Changed();
}
void LineLayout::CopiedFrom(const Component& original, const CopyMap& copies) {
    // Padding and alignment are private to the base class, so it has to copy them.
    LayoutGroup::CopiedFrom(original, copies);
    settings = static_cast<const LineLayout&>(original).settings;
}

LayoutWish LineLayout::WishOf(const RectTransform& child, Axis axis) const {
    LayoutWish wish;
    // If the layout doesn't control the size, the child's present length is both least and
    // preferred, so it can't shrink.
    if (settings.Controls.Of(axis))
        wish = LayoutWish::Of(child, axis);
    else
        wish.Least = wish.Preferred = Along(child.MeasuredSize(), axis);
    if (settings.Expands.Of(axis)) wish.Flexible = std::max(wish.Flexible, 1.f);
    return wish;
}

LayoutWish LineLayout::Wish(Axis axis) const {
    LayoutWish total;
    std::vector<RectTransform*> children = PlacedChildren();
    for (const RectTransform* child : children) {
        LayoutWish wish = WishOf(*child, axis);
        if (axis == along) {
            total.Least += wish.Least;
            total.Preferred += wish.Preferred;
            total.Flexible += wish.Flexible;
        } else {
            total.Least = std::max(total.Least, wish.Least);
            total.Preferred = std::max(total.Preferred, wish.Preferred);
            total.Flexible = std::max(total.Flexible, wish.Flexible);
        }
    }
    float around = PaddingAround(axis);
    // Three children with a spacing of 10 add 20. Without the test for an empty list, the unsigned
    // size() - 1 would wrap around to a huge number.
    if (axis == along && !children.empty()) around += settings.Spacing * static_cast<float>(children.size() - 1);
    total.Least += around;
    total.Preferred += around;
    return total;
}

void LineLayout::Place(Axis axis) {
    if (axis == along)
        PlaceAlong();
    else
        PlaceBeside(axis);
}

void LineLayout::PlaceBeside(Axis axis) {
    const float room = Room(axis);
    for (RectTransform* child : PlacedChildren()) {
        LayoutWish wish = WishOf(*child, axis);
        // A flexible child gets exactly the room. Any other is cut to the room, but not below its
        // least: preferred 80 and least 30 give 50 in a room of 50, and 30 in a room of 20.
        float length = wish.Flexible > 0 ? room : std::min(wish.Preferred, std::max(room, wish.Least));
        if (settings.Controls.Of(axis))
            PutAt(*child, axis, StartOf(axis, length), length);
        else
            PutAt(*child, axis, StartOf(axis, wish.Preferred));
    }
}

void LineLayout::PlaceAlong() {
    const LayoutWish total = Wish(along);
    // For the children alone, without the padding around them.
    const float room = Room(along), around = PaddingAround(along);
    // With least 100, preferred 200 and room 150, left is -50 and shrink becomes 0.5. With room
    // 300, left is 100, and a total Flexible of 2 makes each 50.
    const float least = total.Least - around, preferred = total.Preferred - around, left = room - preferred;
    // If there is too little room, each child shrinks towards its least length. Room that is left over goes to the
    // children that are flexible.
    const float shrink = left < 0 && preferred > least ? std::min(1.f, -left / (preferred - least)) : 0.f;
    const float each = left > 0 && total.Flexible > 0 ? left / total.Flexible : 0.f;
    const bool fillsRoom = each > 0;
    // Flexible children use up the room, so there is nothing to align. Otherwise the start depends
    // on the length after shrinking, which is never below least.
    float at = fillsRoom ? PaddingBefore(along) : StartOf(along, std::min(preferred, std::max(room, least)));
    for (RectTransform* child : PlacedChildren()) {
        LayoutWish wish = WishOf(*child, along);
        float length = Lerp(wish.Preferred, wish.Least, shrink) + each * wish.Flexible;
        if (settings.Controls.Of(along)) {
            PutAt(*child, along, at, length);
        } else {
            // The child keeps its size. The alignment decides where it is in the room that it gets.
            float size = Along(child->MeasuredSize(), along);
            PutAt(*child, along, at + (length - size) * AlignmentPart(along));
        }
        // Goes on by the length given to the child, even if the child itself is smaller, so the
        // next one doesn't move into its share.
        at += length + settings.Spacing;
    }
}
