// The window of a kind, for code that has news for it.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

// While it is open; none otherwise.
template <typename Window>
Ref<Window> Opened(enum_UICon kind) {
    return UIManager::instance->CheckUIActive(kind) ? UIManager::instance->Find<Window>(kind) : nullptr;
}
// The same, and everything around it is shown too.
template <typename Window>
Ref<Window> Visible(enum_UICon kind) {
    return UIManager::instance->IsUIConActive(kind) ? UIManager::instance->Find<Window>(kind) : nullptr;
}
// A part of a window, hidden or not; none while the window isn't loaded.
template <typename Part>
Ref<Part> PartOf(enum_UICon kind) {
    const Ref<UICon> window = UIManager::instance->Find<UICon>(kind);
    return window ? window->Object().template GetComponentInChildren<Part>(true) : nullptr;
}
