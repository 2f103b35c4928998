#include "ui/hud/screen/UnderMouse.h"

#include "engine/SceneObject.h"
#include "engine/ui/Dropdown.h"
#include "engine/world/Animation.h"
#include "ui/framework/widgets/MouseOverFeedback.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/quests/QuestTapCon.h"

// The part that grows under the mouse. Of a shortcut it is the whole slot with its numbers, of a drop-down list only
// the arrow.
static Ref<SceneObject> GrowingPart(const Ref<Control>& control) {
    if (const Ref<QuickSlotBtn> slot = control->Object().GetComponentInParent<QuickSlotBtn>()) return &slot->Object();
    const Ref<SceneObject> arrow = control.As<Dropdown>() ? control->Object().FindChild("Arrow") : nullptr;
    return arrow ? arrow : Ref<SceneObject>(&control->Object());
}

void UnderMouse::SetMouseOverFeedbackObjs() {
    MouseOverFeedbackObjs.Clear();
    RecurAddFeedbackObjs(Screen().Object());
    MouseOverFeedbackObjs.RemoveAll(
        [this](const Ref<SceneObject>& object) { return ExplicitMouseOverObjs.Contains(object); });
}
void UnderMouse::RecurAddFeedbackObjs(const SceneObject& node) {
    const auto isOf = [](const SceneObject& object, const auto& part) { return part && &part->Object() == &object; };
    for (int i = 0; i < node.ChildCount(); ++i) {
        const Ref<SceneObject> child = node.Child(i);
        if (!child->ActiveSelf() && child != Screen().MenuCon) continue;
        // The list of quests doesn't take part: its rows are lists of their own.
        if (isOf(*child, Screen().questTapCon)) continue;
        const Ref<Control> control = child->GetComponent<Control>();
        if (!control || !control->IsEnabled()) {
            RecurAddFeedbackObjs(*child);
            continue;
        }
        MouseOverFeedbackObjs.Add(GrowingPart(control));
    }
}

// Buttons come and go, so the list of growing parts is made anew whenever the mouse comes to a control.
void UnderMouse::PointAt(Control& control, bool on) {
    const Ref<SceneObject> grows = GrowingPart(&control);
    Ref<MouseOverFeedback> feedback = grows->GetComponent<MouseOverFeedback>();
    if (!on) {
        if (feedback) feedback->Point(false);
        return;
    }
    if (!control.Object().IsChildOf(Screen().Object())) return;
    SetMouseOverFeedbackObjs();
    // An animation sets the size of its part, so such a part doesn't grow.
    if (!MouseOverFeedbackObjs.Contains(grows) || grows->GetComponent<Animation>()) return;
    if (!feedback) {
        feedback = grows->AddComponent<MouseOverFeedback>();
        feedback->Init(&control);
    }
    feedback->Point(true);
}
static const int pointsAtControls = Control::Pointed.Add([](Control& control, bool on) {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->PointAt(control, on);
});
