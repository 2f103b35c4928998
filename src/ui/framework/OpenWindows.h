// Finds a window that is open, for code that has news for it.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

// The window if it is open, even if something around it is hidden. Null otherwise.
template <typename Window>
Ref<Window> Opened(enum_UICon kind) {
    return UIManager::instance->CheckUIActive(kind) ? UIManager::instance->Find<Window>(kind) : nullptr;
}
// The window if the player can see it. Null otherwise.
template <typename Window>
Ref<Window> Visible(enum_UICon kind) {
    return UIManager::instance->IsUIConActive(kind) ? UIManager::instance->Find<Window>(kind) : nullptr;
}
// A part of a window, even if it is hidden. Null if the window isn't loaded.
template <typename Part>
Ref<Part> PartOf(enum_UICon kind) {
    const Ref<UICon> window = UIManager::instance->Find<UICon>(kind);
    return window ? window->Object().template GetComponentInChildren<Part>(true) : nullptr;
}
