// What the handlers of items and growth reach often.
#pragma once

#include "game/GameMain.h"
#include "handlers/Refusals.h"
#include "requests/NetworkMain.h"
#include "ui/framework/OpenWindows.h"

class BadgeManager_New;
class TextData_ItemInfo;

constexpr int CharacterPlace = 14009; // the item that opens a further place for a character

// A part of a window, hidden or not; none while the window isn't loaded.
template <typename Part>
Ref<Part> PartOf(enum_UICon kind) {
    const Ref<UICon> window = UIManager::instance->Find<UICon>(kind);
    return window ? window->Object().template GetComponentInChildren<Part>(true) : nullptr;
}
const TextData_ItemInfo& Items();
Ref<BadgeManager_New> Badges(); // none outside the field
// A list out of a record.
template <typename T, int N>
std::vector<T> ListOf(const Array<T, N>& array) {
    return {array.begin(), array.end()};
}
void TellInChat(const std::string& text); // as a line of the system
