#include "ui/tutorial/LiftedControl.h"

#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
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
    restingLayout = layouts.Count() == 1 ? layouts[0] : nullptr; // nothing has two layouts; if it had, both would go on
    if (!restingLayout) return;
    KeepRoom(restingLayout->Object());
    restingLayout->SetEnabled(false);
}

// A layout that is switched off asks for no room, so a panel around it would shrink to nothing.
void LiftedControl::KeepRoom(SceneObject& object) {
    const RectTransform& own = *object.Rectangle();
    const Vector2 needed{LayoutWish::Of(own, Axis::Across).Preferred, LayoutWish::Of(own, Axis::Down).Preferred};
    if (room) room->SetPreferred(usualRoom); // of the control that was lifted before
    room = object.GetComponent<LayoutElement>();
    if (!room) room = object.AddComponent<LayoutElement>();
    usualRoom = room->Preferred();
    room->SetPreferred(needed);
}

void LiftedControl::LetOnly(const Button& wanted, const SceneObject& row) {
    const SceneObject& meant = wanted.Object();
    for (const Ref<Button>& other : row.GetComponentsInChildren<Button>(true)) {
        SceneObject& object = other->Object();
        if (meant.IsChildOf(object) || object.IsChildOf(meant)) continue; // skips the wanted button, too
        Ref<CanvasGroup> group = object.GetComponent<CanvasGroup>();
        if (!group) group = object.AddComponent<CanvasGroup>();
        if (!group->TakesTouches()) continue;
        group->SetTakesTouches(false);
        passedBy.Add(group);
    }
}

void LiftedControl::Lower() {
    for (const Ref<CanvasGroup>& group : passedBy)
        if (group) group->SetTakesTouches(true);
    passedBy.Clear();
    if (canvas) SceneObject::Destroy(Ref<Component>(canvas));
    if (restingLayout) restingLayout->SetEnabled(true);
    if (room) room->SetPreferred(usualRoom);
    canvas = nullptr;
    restingLayout = nullptr;
    room = nullptr;
}

Ref<SceneObject> LiftedControl::Control() const {
    return canvas ? Ref<SceneObject>(&canvas->Object()) : nullptr;
}
