#include "ui/framework/FrontWindow.h"

#include "engine/SceneObject.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

// What is drawn later lies in front: the places among brothers and sisters, from the root down.
static std::vector<int> PlaceInDrawing(const SceneObject& object) {
    std::vector<int> place;
    for (Ref<SceneObject> at = object.Parent(); at; at = at->Parent()) place.push_back(at->SiblingIndex());
    std::ranges::reverse(place);
    place.push_back(object.SiblingIndex());
    return place;
}

Ref<UICon> FrontWindow() {
    Ref<UICon> front;
    std::vector<int> place;
    if (!UIManager::instance) return front;
    for (const Ref<UICon>& window : UIManager::instance->list_EscapeUICon) {
        if (!window || !window->Object().ActiveInHierarchy()) continue;
        const std::vector<int> its = PlaceInDrawing(window->Object());
        if (front && its <= place) continue;
        front = window;
        place = its;
    }
    return front;
}
