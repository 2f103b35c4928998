/*
 * Keeps an opacity and two permissions for a part of the tree, and combines them with those of the
 * groups above. The three questions share EachAbove, which climbs the tree anew at each call, so
 * no combined result is stored that could become outdated.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/InterfaceTree.h"

COMPONENT(CanvasGroup, Component, FIELDS(Interactable, IsOfField), ACTIONS(SetAlpha))

void CanvasGroup::SetAlpha(float newAlpha) {
    // Clamped before the comparison, so that 1.5 on a group that is at 1 changes nothing.
    newAlpha = Clamp01(newAlpha);
    if (alpha == newAlpha) return;
    alpha = newAlpha;
    InterfaceTree::PlaceChanged();
}
void CanvasGroup::SetTakesTouches(bool on) {
    if (takesTouches == on) return;
    takesTouches = on;
    InterfaceTree::PlaceChanged();
}

void CanvasGroup::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& from = static_cast<const CanvasGroup&>(original);
    alpha = from.alpha;
    takesTouches = from.takesTouches;
}

namespace {
// Calls a function for each group on the object and above it.
template <typename Visit>
void EachAbove(const SceneObject& object, Visit visit) {
    for (Ref<CanvasGroup> group = object.GetComponentInParent<CanvasGroup>(); group;) {
        // A disabled group has no effect itself, but those above it still count.
        if (group->IsEnabled()) visit(*group);
        // Continues from the parent, as a search from the same object would find this group again.
        Ref<SceneObject> parent = group->Object().Parent();
        group = parent ? parent->GetComponentInParent<CanvasGroup>() : nullptr;
    }
}
} // namespace

float CanvasGroup::OpacityOf(const SceneObject& object) {
    float opacity = 1;
    // Two groups at 0.5, one inside the other, give 0.25; without a group the result is 1.
    EachAbove(object, [&](const CanvasGroup& group) { opacity *= group.alpha; });
    return opacity;
}
bool CanvasGroup::AllowsUse(const SceneObject& object) {
    bool allows = true;
    EachAbove(object, [&](const CanvasGroup& group) { allows = allows && group.Interactable; });
    return allows;
}
bool CanvasGroup::AllowsTouches(const SceneObject& object) {
    bool allows = true;
    EachAbove(object, [&](const CanvasGroup& group) { allows = allows && group.takesTouches; });
    return allows;
}
