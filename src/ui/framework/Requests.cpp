/*
 * Sends only if there is a connection and the reason isn't locked, then sets that lock, provided
 * that a UIManager exists.
 */
#include "ui/framework/Requests.h"

#include "game/GameMain.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"

bool Requests::Send(const SIOCPPacket& packet, size_t size, UILock reason) {
    Ref<UIManager> manager = UIManager::instance;
    if (!Game().networkMain || (manager && manager->CheckUILock(reason))) return false;
    Game().networkMain->SendPacket(packet, size);
    if (manager) manager->UILock_On(reason);
    return true;
}
