// What the handlers of items and growth reach often.
#pragma once

#include "game/GameMain.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"

class BadgeManager_New;
class TextData_ItemInfo;

// The window of that kind while it is open; none otherwise.
template <typename Window>
Ref<Window> Opened(enum_UICon kind) {
    return UIManager::instance->CheckUIActive(kind) ? UIManager::instance->Find<Window>(kind) : nullptr;
}
const TextData_ItemInfo& Items();
Ref<BadgeManager_New> Badges();           // none outside the field
void TellInChat(const std::string& text); // as a line of the system

// Sends a request and locks the input until its answer.
template <typename Record>
void SendAndLock(const Record& packet, UILock reason) {
    Game().networkMain->SendPacket(packet);
    UIManager::instance->UILock_On(reason);
}
