// A part of the main screen that none of its fields names; none before there is one.
#pragma once

#include "engine/SceneObject.h"
#include "ui/hud/BaseScreenUI.h"

template <typename Part>
Ref<Part> PartOfScreen() {
    static Ref<Part> known; // to find it takes a look at thousands of others
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return nullptr;
    if (!known || !known->Object().IsChildOf(screen->Object()))
        known = screen->Object().template GetComponentInChildren<Part>(true);
    return known;
}
