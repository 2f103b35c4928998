// Finds pale buttons that don't say why they can't be pressed.
#include "engine/ClassInfo.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "tools/play/Onlooker.h"
#include "tools/play/ReadingWatch.h"

namespace {
bool IsPaleButton(const InterfaceTree::Node& node) {
    const auto* look = dynamic_cast<const Image*>(node.Look);
    if (!look || !node.Touchable || node.Opacity * look->ShownColor().A < ReadingWatch::Faint) return false;
    const Ref<Control> button = node.Object->GetComponent<Control>();
    if (!button || button.As<InputField>()) return false;
    // SetUsable (ButtonLook.h) makes the picture pale, and takes the touches away from it.
    const bool isTinted = !look->TakesTouches && look->IsPale();
    return isTinted || (button->ShowsState && !button->Interactable());
}
// The middle of the button; empty if it is scrolled out of view.
std::optional<Vector2> WhereToPress(const InterfaceTree::Node& node) {
    const Vector2 middle = node.Rectangle->ScreenBox().Center();
    const auto& [left, bottom, right, top] = node.Clip;
    const bool isSeen = middle.X >= left && middle.X <= right && middle.Y >= bottom && middle.Y <= top;
    return isSeen ? std::optional(middle) : std::nullopt;
}
// Whether what a press would touch lies over the button: then it stands behind the button's own parts in the list.
bool IsCoveredBy(const Ref<SceneObject>& touched, const InterfaceTree::Node& button) {
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    return std::ranges::find(nodes, touched.Get(), &InterfaceTree::Node::Object) - nodes.begin() >= button.End;
}
// Whether a press shows a reason, or reaches the control on which the button lies.
bool Answers(const Ref<SceneObject>& touched) {
    const Ref<Control> pressed = touched->GetComponentInParent<Control>();
    return pressed && (pressed->HasWhyDead() || pressed->Interactable());
}
} // namespace

void ReadingWatch::TryButtons(Faults& wrong) const {
    for (const InterfaceTree::Node& node : InterfaceTree::Nodes()) {
        if (!IsPaleButton(node) || ReadingWatch::IsForMakers(*node.Object)) continue;
        const std::optional<Vector2> point = WhereToPress(node);
        if (!point) continue;
        const Ref<SceneObject> touched = Pointer::TopUnder(*point);
        if (touched && (IsCoveredBy(touched, node) || Answers(touched))) continue;
        wrong.insert("A pale button doesn't say why: " + NameForReaders(*node.Object));
    }
}
