// What the handlers of items and growth reach often.
#pragma once

#include "game/GameMain.h"
#include "net/NetworkMain.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

class BadgeManager_New;
class TextData_ItemInfo;

// The window of that kind while it is open; none otherwise.
template <typename Window>
Ref<Window> Opened(enum_UICon kind) {
    return UIManager::instance->CheckUIActive(kind) ? UIManager::instance->Find<Window>(kind) : nullptr;
}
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

// Sends a request and locks the input until its answer.
template <typename Record>
void SendAndLock(const Record& packet, UILock reason) {
    Game().networkMain->SendPacket(packet);
    UIManager::instance->UILock_On(reason);
}
