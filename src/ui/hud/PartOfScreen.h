// Finds a part of the main screen that BaseScreenUI has no field for; null while there is no main screen.
#pragma once

#include "engine/SceneObject.h"
#include "ui/hud/BaseScreenUI.h"

template <typename Part>
Ref<Part> PartOfScreen() {
    static Ref<Part> known; // remembered, since the search goes through thousands of objects
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return nullptr;
    if (!known || !known->Object().IsChildOf(screen->Object()))
        known = screen->Object().template GetComponentInChildren<Part>(true);
    return known;
}
