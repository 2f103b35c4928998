/*
 * Closes open lists when the player presses elsewhere, opens another list or uses the back key.
 * Hang attaches the component to a list and stores how to close it. The component itself only
 * decides when, and leaves the closing to that function.
 */
#include "ui/framework/widgets/DropDown.h"

#include "engine/Guard.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"

COMPONENT(DropDown, Component, FIELDS(), ACTIONS())

static std::vector<Ref<DropDown>> dropDowns;

void DropDown::Hang(SceneObject& list, const Ref<SceneObject>& arrow, std::function<void()> close) {
    // A list that is hung again keeps its component and its one entry in dropDowns; only the
    // opener and the closing function are replaced.
    Ref<DropDown> hanging = list.GetComponent<DropDown>();
    if (!hanging) {
        hanging = list.AddComponent<DropDown>();
        std::erase_if(dropDowns, [](const Ref<DropDown>& known) { return !known; });
        dropDowns.push_back(hanging);
    }
    const Ref<Button> button = arrow ? arrow->GetComponentInParent<Button>() : nullptr;
    hanging->opener = button ? &button->Object() : nullptr;
    hanging->close = std::move(close);
}

void DropDown::CloseAll(const SceneObject& opened) {
    // Goes through a copy, as a closing function may hang another list and so change dropDowns.
    for (const Ref<DropDown>& hanging : std::vector(dropDowns))
        if (hanging && hanging->IsActiveAndEnabled() && &hanging->Object() != &opened)
            Guarded("closing a list", hanging->close);
}

// Closes one list for each call; false means that none was open.
bool DropDown::CloseByBackKey() {
    for (const Ref<DropDown>& hanging : std::vector(dropDowns))
        if (hanging && hanging->IsActiveAndEnabled()) {
            Guarded("closing a list", hanging->close);
            return true;
        }
    return false;
}

void DropDown::Step() {
    const auto contains = [](const Ref<SceneObject>& object, Vector2 point) {
        return object && object->Rectangle() && object->Rectangle()->Contains(point);
    };
    // The opener is spared so that its press is left to the button itself. Returning at the first
    // press outside closes the list just once, even if several fingers land together.
    for (const Touch& touch : Input::Presses())
        if (touch.Phase == TouchPhase::Began && !contains(&Object(), touch.Position) &&
            !contains(opener, touch.Position))
            return close();
}
