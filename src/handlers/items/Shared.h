// What the handlers of items and growth reach often.
#pragma once

#include "ui/framework/UIManager.h"

class BadgeManager_New;
class TextData_ItemInfo;

// The window of that kind while it is open; none otherwise.
template <typename Window>
Ref<Window> Opened(enum_UICon kind) {
    return UIManager::instance->CheckUIActive(kind) ? UIManager::instance->Find<Window>(kind) : nullptr;
}
const TextData_ItemInfo& Items();
Ref<BadgeManager_New> Badges(); // none outside the field
