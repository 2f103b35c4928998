// Finds an older window that is open, for code that has news for it: as Opened does it with the newer ones
// (ui/framework/OpenWindows.h).
//
//     if (const auto bag = OpenedOlder(&PlayUIManager::InvenUIContainer_)) bag->ItemUpdate();
#pragma once

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "ui/older/PlayUIManager.h"

// Null while the window is closed.
template <typename Window>
Ref<Window> OpenedOlder(Ref<Window> PlayUIManager::*window) {
    const Ref<PlayUIManager> root = GameMain::Instance ? Game().PlayUIManager_ : nullptr;
    return root && IsShown((*root).*window) ? (*root).*window : nullptr;
}
