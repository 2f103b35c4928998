#include "engine/ui/LayoutGroup.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(LayoutGroup, Component, FIELDS(), ACTIONS(SetPadding, SetAlignment))

LayoutWish LayoutWish::Of(const RectTransform& rectangle, int axis) {
    LayoutWish wish;
    const SceneObject& object = rectangle.Object();
    if (Ref<LayoutGroup> group = object.GetComponent<LayoutGroup>(); group && group->IsEnabled()) {
        wish = group->Wish(axis);
    } else if (Ref<Graphic> look = object.GetComponent<Graphic>(); look && look->IsEnabled()) {
        float preferred = axis == 0 ? look->PreferredWidth() : look->PreferredHeight();
        if (preferred > 0) wish.Preferred = preferred;
    }
    if (Ref<LayoutElement> element = object.GetComponent<LayoutElement>(); element && element->IsEnabled()) {
        auto take = [&](Vector2 given, float& wanted) {
            float value = axis == 0 ? given.X : given.Y;
            if (value >= 0) wanted = value;
        };
        take(element->Least(), wish.Least);
        take(element->Preferred(), wish.Preferred);
        take(element->Flexible(), wish.Flexible);
    }
    wish.Preferred = std::max(wish.Preferred, wish.Least);
    return wish;
}

void LayoutGroup::Attached() {
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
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

void LayoutGroup::SetPadding(const Edges& edges) {
    padding = edges;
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

void LayoutGroup::PutAt(RectTransform& child, int axis, float from) {
    PutAt(child, axis, from, axis == 0 ? child.Width() : child.Height());
}
void LayoutGroup::PutAt(RectTransform& child, int axis, float from, float length) {
    // From the upper left corner, so that the children stay when the rectangle grows.
    child.SetAnchors({0, 1}, {0, 1});
    Vector2 size = child.Size(), place = child.AnchoredPosition();
    Vector3 scale = child.Object().LocalScale();
    if (axis == 0) {
        size.X = length;
        place.X = from + length * child.Pivot().X * scale.X;
    } else {
        size.Y = length;
        place.Y = -from - length * (1 - child.Pivot().Y) * scale.Y;
    }
    child.SetSize(size);
    child.SetAnchoredPosition(place);
}

float LayoutGroup::AlignmentPart(int axis) const {
    int place = static_cast<int>(alignment);
    return static_cast<float>(axis == 0 ? place % 3 : place / 3) / 2;
}
float LayoutGroup::StartOf(int axis, float needed) const {
    const RectTransform& own = Rectangle();
    float room = axis == 0 ? own.Width() - padding.Left - padding.Right : own.Height() - padding.Top - padding.Bottom;
    return (axis == 0 ? padding.Left : padding.Top) + (room - needed) * AlignmentPart(axis);
}
