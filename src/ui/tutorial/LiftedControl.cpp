/*
 * Raises one control above a dimmed screen without moving it in the scene. Lift gives it a canvas
 * of its own, a HeldStill against drags, and a parent whose layout rests while a LayoutElement
 * asks for the same room. LetOnly may follow, to make the neighbouring buttons let touches
 * through. Meanwhile the caller polls IsOutOfReach and HasLeftView to learn whether the control
 * can still be used. What was added or changed is remembered in the fields, and Lower undoes it
 * from there.
 */
#include "ui/tutorial/LiftedControl.h"

#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/DrawOver.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/Input.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/VerticalLayout.h"
#include "net/Requests.h"
#include "ui/framework/UICon.h"
#include "ui/login/LoadingUIManager.h"

namespace {
// Keeps drags and the wheel over a control from what is around it. A press whose finger slips stays a press, unless the
// control itself can be dragged.
class HeldStill : public Component, public DragHandler, public ScrollHandler {
public:
    void OnDragPossible(PointerData& pointer) override {
        // HeldStill handles drags itself, so it has to leave itself out. Disabled parts don't
        // count either.
        const auto takesDrags = [this](const Ref<Component>& part) {
            return part.Get() != this && part->IsActiveAndEnabled() && dynamic_cast<DragHandler*>(part.Get());
        };
        // With no drag target left, a slipping finger can't turn the press into a drag. On a
        // slider, for example, another part takes drags, and the target stays.
        if (pointer.Dragged.Get() == &Object() && std::ranges::none_of(Object().Components(), takesDrags))
            pointer.Dragged = nullptr;
    }
    // Empty on purpose: having a handler here is what keeps the event from going on to the list
    // around the control.
    void OnDrag(PointerData&) override {}
    void OnScroll(PointerData&) override {}
    HeldStill() : Component(Steps::None) {}
};
} // namespace
COMPONENT(HeldStill, Component, FIELDS(), ACTIONS())

void LiftedControl::Lift(const Ref<SceneObject>& control, const Ref<SceneObject>& around,
                         const Ref<SceneObject>& cover) {
    lifted = control;
    // The patience of IsOutOfReach counts from the moment of lifting.
    reachedAt = Clock::GameTime();
    List<Ref<LayoutGroup>> layouts;
    if (around)
        for (const Ref<LayoutGroup>& layout : {Ref<LayoutGroup>(around->GetComponent<HorizontalLayout>()),
                                               Ref<LayoutGroup>(around->GetComponent<VerticalLayout>()),
                                               Ref<LayoutGroup>(around->GetComponent<GridLayout>())})
            if (layout && layout->IsEnabled()) layouts.Add(layout);
    // A control with a canvas of its own keeps it unchanged. The field isn't set then, so Lower
    // destroys only a canvas that was added here.
    if (!control->GetComponent<Canvas>()) {
        canvas = control->AddComponent<Canvas>();
        const Ref<UICon> dialog = control->GetComponentInParent<UICon>(); // some lock their own buttons meanwhile
        // The dialog is tried only if drawing over the cover fails.
        if (!DrawOver(canvas, cover) && dialog) DrawOver(canvas, &dialog->Object());
    }
    holding = control->AddComponent<HeldStill>();
    // The search begins at the parent, so a control that is itself a scroll view isn't taken for
    // the list around it.
    list = control->Parent() ? control->Parent()->GetComponentInParent<ScrollView>() : nullptr;
    // Stopped before the check below, so that a list still gliding doesn't carry the control away
    // afterwards.
    if (list) list->StopMovement();
    if (HasLeftView()) list = nullptr;
    restingLayout = layouts.Count() == 1 ? layouts[0] : nullptr; // nothing has two layouts; if it had, both would go on
    if (!restingLayout) return;
    // The room must be measured while the layout is still on.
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
    // An element that was there already is reused, so its own wish is remembered for Lower to
    // restore.
    usualRoom = room->Preferred();
    room->SetPreferred(needed);
}

void LiftedControl::LetOnly(const Button& wanted, const SceneObject& row) {
    const SceneObject& meant = wanted.Object();
    for (const Ref<Button>& other : row.GetComponentsInChildren<Button>(true)) {
        SceneObject& object = other->Object();
        // A CanvasGroup also acts on everything inside its object, so a button around the wanted
        // one must not be switched off.
        if (meant.IsChildOf(object) || object.IsChildOf(meant)) continue; // skips the wanted button, too
        Ref<CanvasGroup> group = object.GetComponent<CanvasGroup>();
        if (!group) group = object.AddComponent<CanvasGroup>();
        // A group that already lets touches through isn't recorded; otherwise Lower would switch
        // it on.
        if (!group->TakesTouches()) continue;
        group->SetTakesTouches(false);
        passedBy.Add(group);
    }
}

// The control or its neighbours may have been destroyed meanwhile, so each part is checked before
// it is touched.
void LiftedControl::Lower() {
    for (const Ref<CanvasGroup>& group : passedBy)
        if (group) group->SetTakesTouches(true);
    passedBy.Clear();
    if (canvas) SceneObject::Destroy(Ref<Component>(canvas));
    if (holding) SceneObject::Destroy(holding);
    if (restingLayout) restingLayout->SetEnabled(true);
    if (room) room->SetPreferred(usualRoom);
    lifted = nullptr;
    list = nullptr;
    canvas = nullptr;
    restingLayout = nullptr;
    room = nullptr;
}

bool LiftedControl::CanBePressed(const Ref<::Control>& taker) const {
    if (!lifted || !lifted->ActiveInHierarchy()) return false;
    if (taker && !taker->IsUsable()) return false;
    const Vector2 screen = Input::ScreenSize();
    const Vector2 middle = lifted->Rectangle()->ScreenBox().Center();
    // The middle decides: a control that is partly off the screen still counts while its centre is
    // on it.
    if (!Rect{0, 0, screen.X, screen.Y}.Contains(middle)) return false;
    if (taker && Pointer::Reaches(taker->Object())) return true; // which saves the search for all that can be pressed
    return std::ranges::any_of(Pointer::Targets(), [&](const Pointer::Target& target) {
        // With a taker, the touch must land on exactly that object. Without one, anything inside
        // the lifted control will do.
        return taker ? target.Object.Get() == &taker->Object() : target.Object->IsChildOf(*lifted);
    });
}
// Lift sets the list to null if the control was out of view from the start, and the answer is then
// false until the next Lift.
bool LiftedControl::HasLeftView() const {
    return list && list->Viewport && !list->Viewport->Contains(lifted->Rectangle()->ScreenBox().Center());
}
bool LiftedControl::IsOutOfReach(const Ref<::Control>& taker) {
    constexpr float Patience = 1;
    const bool isScreenTaken = Requests::IsLocked() || LoadingUIManager::IsLoadingScreenPlaying() ||
                               LoadingUIManager::HidesGame(); // for a while
    // Each call that finds the control usable, or the whole screen busy, starts the second anew.
    // Last reached at 10.0, it is not yet out of reach at 10.8, but it is at 11.2. The time
    // between two calls counts as well, so long gaps between them would use up the patience.
    if (isScreenTaken || CanBePressed(taker)) reachedAt = Clock::GameTime();
    return Clock::GameTime() - reachedAt > Patience;
}
