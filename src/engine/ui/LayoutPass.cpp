#include "engine/ui/LayoutPass.h"

#include "engine/Guard.h"
#include "engine/SceneObject.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/SizeFitter.h"

namespace {
std::vector<Ref<RectTransform>> marked;
bool running = false;

LayoutGroup* GroupOf(const RectTransform& rectangle) {
    Ref<LayoutGroup> group = rectangle.GetComponent<LayoutGroup>();
    return group && group->IsEnabled() ? group.Get() : nullptr;
}
SizeFitter* FitterOf(const RectTransform& rectangle) {
    Ref<SizeFitter> fitter = rectangle.GetComponent<SizeFitter>();
    return fitter && fitter->IsEnabled() ? fitter.Get() : nullptr;
}
} // namespace

void LayoutPass::Mark(RectTransform& rectangle) {
    // While layouts run, they only change what is below them, and they come to that anyway.
    if (running) return;
    const auto around = [](const RectTransform& inner) -> RectTransform* {
        const SceneObject* parent = inner.Object().parent;
        return parent ? parent->rectangle : nullptr;
    };
    // Each layout depends on those inside it, so the outermost one runs, and all of them with it.
    RectTransform* top = nullptr;
    RectTransform* at = rectangle.hasLayout ? &rectangle : around(rectangle);
    for (; at && at->hasLayout; at = around(*at)) top = at;
    if (!top || top->isMarked) return;
    top->isMarked = true;
    marked.emplace_back(top);
}

void LayoutPass::Run() {
    for (const Ref<RectTransform>& rectangle : std::exchange(marked, {})) {
        if (!rectangle) continue;
        rectangle->isMarked = false;
        // Hidden ones are left out, since they are marked again when they are shown.
        if (rectangle->Object().ActiveInHierarchy()) Rebuild(*rectangle);
    }
}

void LayoutPass::Rebuild(RectTransform& rectangle) {
    bool outer = std::exchange(running, true);
    Guarded("layout", [&] {
        Apply(rectangle, Axis::Across);
        Apply(rectangle, Axis::Down);
    });
    running = outer;
}

void LayoutPass::Apply(RectTransform& rectangle, Axis axis) {
    if (rectangle.hasLayout) {
        if (SizeFitter* fitter = FitterOf(rectangle)) fitter->Apply(axis);
        if (LayoutGroup* group = GroupOf(rectangle)) group->Place(axis);
    }
    for (SceneObject* child : rectangle.Object().children)
        if (child->rectangle && child->activeSelf) Apply(*child->rectangle, axis);
}
