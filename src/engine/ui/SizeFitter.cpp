#include "engine/ui/SizeFitter.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(SizeFitter, Component, FIELDS(), ACTIONS(SetHeightFit))

void SizeFitter::SetFit(Fit width, Fit height) {
    fits = {width, height};
    LayoutPass::Mark(*Object().Rectangle());
}

void SizeFitter::Apply(int axis) const {
    Fit fit = fits[static_cast<size_t>(axis)];
    if (fit == Fit::None) return;
    RectTransform& own = *Object().Rectangle();
    LayoutWish wish = LayoutWish::Of(own, axis);
    float length = fit == Fit::Least ? wish.Least : wish.Preferred;
    if (axis == 0)
        own.SetWidth(length);
    else
        own.SetHeight(length);
}

void SizeFitter::Attached() {
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
    Object().Rectangle()->hasLayout = true;
}
void SizeFitter::Enabled() {
    LayoutPass::Mark(*Object().Rectangle());
}
void SizeFitter::CopiedFrom(const Component& original, const CopyMap&) {
    fits = static_cast<const SizeFitter&>(original).fits;
}

std::span<const NamedValue> MembersOf(SizeFitter::Fit) {
    using enum SizeFitter::Fit;
    static constexpr NamedValue names[] = {{"None", None}, {"Least", Least}, {"Preferred", Preferred}};
    return names;
}
