#include "ui/framework/CountingButtons.h"

#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "net/Requests.h"
#include "ui/framework/widgets/Slider_Animation.h"

COMPONENT(CountingButtons, Component, FIELDS(), ACTIONS())

namespace {
bool ShowsNumber(const SceneObject& object) {
    if (object.GetComponent<Slider>() || object.GetComponent<Slider_Animation>()) return true;
    const Ref<Text> label = object.GetComponent<Text>();
    return label && label->PlainText().find_first_of("0123456789") != std::string::npos;
}
// A plus without a number beside it does something else, such as opening a window.
bool IsBesideItsNumber(const SceneObject& button) {
    const Ref<SceneObject> row = button.Parent();
    for (int i = 0; row && i < row->ChildCount(); ++i)
        if (row->Child(i)->ActiveSelf() && ShowsNumber(*row->Child(i))) return true;
    return false;
}
bool IsSign(const Ref<Image>& picture) {
    return picture && (picture->SpriteName() == "Icon_Plus" || picture->SpriteName() == "Icon_Minus");
}
// Whether the button's picture or its caption is a plus or minus sign, or a sign stands beside the caption. Other texts
// on a button don't make it one that counts: the "+5" on a stone is its step.
bool Counts(const SceneObject& button) {
    if (IsSign(button.GetComponent<Image>())) return IsBesideItsNumber(button);
    const Ref<SceneObject> label = button.FindChild("Text"); // what text= makes in a layout
    const Ref<Text> caption = label ? label->GetComponent<Text>() : nullptr;
    if (!caption) return false;
    if (std::ranges::any_of(button.GetComponentsInChildren<Image>(), IsSign)) return true;
    const std::string& words = caption->PlainText();
    return !words.empty() && (words[0] == '+' || words[0] == '-') &&
           words.find_first_not_of("0123456789,", 1) == std::string::npos;
}
} // namespace

void CountingButtons::Step() {
    constexpr float Patience = 0.4f, Slow = 0.12f, Fast = 0.03f, Growth = 1.5f; // seconds
    const List<Touch>& presses = Input::Presses();
    const bool isHeld =
        presses.Count() == 1 && presses[0].Phase != TouchPhase::Ended && presses[0].Phase != TouchPhase::Canceled;
    if (!isHeld) {
        held = nullptr;
        return;
    }
    const float now = Clock::RealTime();
    if (presses[0].Phase == TouchPhase::Began) {
        const Ref<SceneObject> pressed = Pointer::Selected();
        held = pressed && Counts(*pressed) ? pressed->GetComponent<Button>() : nullptr;
        since = now;
        next = now + Patience;
    }
    if (!held || now < next || Requests::IsLocked()) return;
    // Stops if something covers the button, or if the finger has left it.
    const Ref<SceneObject> under = Pointer::TopUnder(presses[0].Position);
    if (!held->IsUsable() || !under || !under->IsChildOf(held->Object())) {
        held = nullptr;
        return;
    }
    Pointer::CancelTap(presses[0].Finger);
    held->Click();
    next = now + (now - since < Growth ? Slow : Fast);
}
