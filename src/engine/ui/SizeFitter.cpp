/*
 * Sets a rectangle's width and height to the least or preferred length that its content wishes
 * for. Changing a fit or enabling the component only marks the rectangle for the layout pass;
 * Apply sets the length, one axis at a time.
 */
#include "engine/ui/SizeFitter.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(SizeFitter, Component, FIELDS(), ACTIONS(SetWidthFit, SetHeightFit))

void SizeFitter::SetFit(Fit newWidth, Fit newHeight) {
    width = newWidth;
    height = newHeight;
    LayoutPass::Mark(*Object().Rectangle());
}

void SizeFitter::Apply(Axis axis) const {
    const Fit fit = axis == Axis::Across ? width : height;
    // An axis without a fit keeps the length it has.
    if (fit == Fit::None) return;
    RectTransform& own = *Object().Rectangle();
    LayoutWish wish = LayoutWish::Of(own, axis);
    float length = fit == Fit::Least ? wish.Least : wish.Preferred;
    if (axis == Axis::Across)
        own.SetWidth(length);
    else
        own.SetHeight(length);
}

void SizeFitter::Attached() {
    // The other methods dereference the rectangle without a test, so it has to exist from here on.
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
    Object().Rectangle()->hasLayout = true;
}
void SizeFitter::Enabled() {
    LayoutPass::Mark(*Object().Rectangle());
}
void SizeFitter::CopiedFrom(const Component& original, const CopyMap&) {
    width = static_cast<const SizeFitter&>(original).width;
    height = static_cast<const SizeFitter&>(original).height;
}

EnumMembers MembersOf(SizeFitter::Fit) {
    using enum SizeFitter::Fit;
    static constexpr EnumMember names[] = {{None, "None"}, {Least, "Least"}, {Preferred, "Preferred"}};
    return names;
}
