#include "ui/tutorial/LiftedControl.h"

#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/VerticalLayout.h"

void LiftedControl::Lift(const Ref<SceneObject>& control, const Ref<SceneObject>& around) {
    List<Ref<LayoutGroup>> layouts;
    if (around)
        for (const Ref<LayoutGroup>& layout : {Ref<LayoutGroup>(around->GetComponent<HorizontalLayout>()),
                                               Ref<LayoutGroup>(around->GetComponent<VerticalLayout>()),
                                               Ref<LayoutGroup>(around->GetComponent<GridLayout>())})
            if (layout && layout->IsEnabled()) layouts.Add(layout);
    if (!control->GetComponent<Canvas>()) {
        canvas = control->AddComponent<Canvas>();
        canvas->SetSortingLayer("UIHighst");
        canvas->SetOverridesSorting(true);
    }
    restingLayout = layouts.Count() == 1 ? layouts[0] : nullptr;
    if (restingLayout) restingLayout->SetEnabled(false);
}

void LiftedControl::LetOnly(const Button& wanted, const SceneObject& row) {
    const SceneObject& meant = wanted.Object();
    for (const Ref<Button>& other : row.GetComponentsInChildren<Button>(true)) {
        SceneObject& object = other->Object();
        if (meant.IsChildOf(object) || object.IsChildOf(meant)) continue; // skips the wanted button, too
        Ref<CanvasGroup> group = object.GetComponent<CanvasGroup>();
        if (!group) group = object.AddComponent<CanvasGroup>();
        if (!group->BlocksTouches()) continue;
        group->SetBlocksTouches(false);
        passedBy.Add(group);
    }
}

void LiftedControl::Lower() {
    for (const Ref<CanvasGroup>& group : passedBy)
        if (group) group->SetBlocksTouches(true);
    passedBy.Clear();
    if (canvas) SceneObject::Destroy(Ref<Component>(canvas));
    if (restingLayout) restingLayout->SetEnabled(true);
    canvas = nullptr;
    restingLayout = nullptr;
}

Ref<SceneObject> LiftedControl::Control() const {
    return canvas ? Ref<SceneObject>(&canvas->Object()) : nullptr;
}
