/*
 * Keeps a register of the lists that have been hung, and closes those that are active and enabled.
 * Hanging a list again only replaces its opener and its callback. Each open list watches for
 * presses in its own Step, while CloseAll and CloseByBackKey go through the register.
 */
#include "ui/framework/widgets/HangingList.h"

#include "engine/Guard.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"

COMPONENT(HangingList, Component, FIELDS(), ACTIONS())

static std::vector<Ref<HangingList>> hangingLists;

void HangingList::Hang(SceneObject& list, const Ref<SceneObject>& arrow, std::function<void()> close) {
    Ref<HangingList> hanging = list.GetComponent<HangingList>();
    if (!hanging) {
        hanging = list.AddComponent<HangingList>();
        // A list that is gone leaves a null reference behind; these are dropped whenever a new
        // list joins.
        std::erase_if(hangingLists, [](const Ref<HangingList>& known) { return !known; });
        hangingLists.push_back(hanging);
    }
    const Ref<Button> button = arrow ? arrow->GetComponentInParent<Button>() : nullptr;
    hanging->opener = button ? &button->Object() : nullptr;
    hanging->close = std::move(close);
}

void HangingList::CloseAll(const SceneObject& opened) {
    // Goes through a copy, since a callback may hang another list and so change the register.
    for (const Ref<HangingList>& hanging : std::vector(hangingLists))
        if (hanging && hanging->IsActiveAndEnabled() && &hanging->Object() != &opened)
            Guarded("closing a list", hanging->close);
}

bool HangingList::CloseByBackKey() {
    for (const Ref<HangingList>& hanging : std::vector(hangingLists))
        if (hanging && hanging->IsActiveAndEnabled()) {
            Guarded("closing a list", hanging->close);
            return true;
        }
    return false;
}

void HangingList::Step() {
    const auto contains = [](const Ref<SceneObject>& object, Vector2 point) {
        return object && object->Rectangle() && object->Rectangle()->Contains(point);
    };
    // A press on the opener doesn't count: its button would otherwise find the list already
    // closed.
    for (const Touch& touch : Input::Presses())
        if (touch.Phase == TouchPhase::Began && !contains(&Object(), touch.Position) &&
            !contains(opener, touch.Position))
            return close();
}
