#include "engine/ui/CanvasGroup.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/InterfaceTree.h"

COMPONENT(CanvasGroup, Component, FIELDS(Interactable, IsOfField), ACTIONS(SetAlpha))

void CanvasGroup::SetAlpha(float newAlpha) {
    newAlpha = Clamp01(newAlpha);
    if (alpha == newAlpha) return;
    alpha = newAlpha;
    InterfaceTree::PlaceChanged();
}
void CanvasGroup::SetBlocksTouches(bool on) {
    if (blocksTouches == on) return;
    blocksTouches = on;
    InterfaceTree::PlaceChanged();
}

void CanvasGroup::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& from = static_cast<const CanvasGroup&>(original);
    alpha = from.alpha;
    blocksTouches = from.blocksTouches;
}

namespace {
// Calls the test for each group on the object and above it, until the test returns false.
template <typename Test>
bool AllAbove(const SceneObject& object, Test test) {
    for (Ref<CanvasGroup> group = object.GetComponentInParent<CanvasGroup>(); group;) {
        if (group->IsEnabled() && !test(*group)) return false;
        Ref<SceneObject> parent = group->Object().Parent();
        group = parent ? parent->GetComponentInParent<CanvasGroup>() : nullptr;
    }
    return true;
}
} // namespace

float CanvasGroup::OpacityOf(const SceneObject& object) {
    float opacity = 1;
    AllAbove(object, [&](const CanvasGroup& group) {
        opacity *= group.alpha;
        return true;
    });
    return opacity;
}
bool CanvasGroup::AllowsUse(const SceneObject& object) {
    return AllAbove(object, [](const CanvasGroup& group) { return group.Interactable; });
}
bool CanvasGroup::AllowsTouches(const SceneObject& object) {
    return AllAbove(object, [](const CanvasGroup& group) { return group.blocksTouches; });
}
