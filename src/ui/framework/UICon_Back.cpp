// What the back key does inside a window. It goes back one step at a time, as if the player had pressed the button that
// leads back.
#include "engine/ui/Button.h"
#include "engine/ui/Pointer.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/KnownButtons.h"
#include "ui/framework/UICon.h"

bool UICon::DarkensWindow() const {
    return WinType == enum_WindowType::InnerCon && DarkensWhatLiesBelow(*this);
}

// The buttons of the window itself and of its inner parts that can be pressed now.
static List<Pointer::Target> ButtonsOf(const UICon& window) {
    List<Pointer::Target> buttons;
    for (const Pointer::Target& target : Pointer::Targets()) {
        const Ref<UICon> owner = target.Object->GetComponentInParent<UICon>();
        const bool isOwn = owner && (owner.Get() == &window || owner->WinType == enum_WindowType::InnerCon);
        if (isOwn && target.Object->IsChildOf(window.Object()) && target.Object->GetComponent<Button>())
            buttons.Add(target);
    }
    return buttons;
}
// Chooses the answer for the back key: a plain button before a golden one, then the lowest, then the leftmost.
static Ref<SceneObject> FirstAnswer(const List<Pointer::Target>& buttons) {
    const auto order = [](const Pointer::Target& button) {
        return std::tuple(KnownButtons::IsGolden(*button.Object), button.Point.Y, button.Point.X);
    };
    const Pointer::Target* first = nullptr;
    for (const Pointer::Target& button : buttons) {
        if (!KnownButtons::IsPlain(*button.Object) && !KnownButtons::IsGolden(*button.Object)) continue;
        if (!first || order(button) < order(*first)) first = &button;
    }
    return first ? first->Object : nullptr;
}

bool UICon::LeavePanel() {
    const List<Ref<UICon>> panels = Object().GetComponentsInChildren<UICon>();
    for (int i = panels.Count() - 1; i >= 0; --i) {
        if (panels[i].Get() == this || !panels[i]->DarkensWindow()) continue;
        if (!panels[i]->RunAction("EscapeClose")) panels[i]->Close();
        return true;
    }
    // Panels of other classes are left by their cross. If they have none but cover the window's own cross, the back key
    // gives the plain answer at their bottom.
    List<Pointer::Target> buttons = ButtonsOf(*this);
    const Ref<SceneObject> own = KnownButtons::CrossOf(*this);
    const Pointer::Target* cross = buttons.Find(
        [&](const Pointer::Target& button) { return button.Object != own && KnownButtons::IsCross(*button.Object); });
    const Ref<SceneObject> back = cross                                 ? cross->Object
                                  : KnownButtons::IsCrossCovered(*this) ? FirstAnswer(buttons)
                                                                        : nullptr;
    if (back) back->GetComponent<Button>()->Click();
    return back != nullptr;
}
