// The input lock: while the answer to a request is awaited, its reason is held by the player control, and a cover lies
// over the screen.
#include "ui/framework/UIManager.h"

#include "game/GameMain.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "world/control/PlayerControl.h"

static constexpr uint16_t Requests = 0; // all reasons hold the cover as one

void UIManager::UILock_On(UILock uilock) {
    if (!UILoadingControler_) return;
    Game().playerControl->UILockSet.insert(uilock);
    UILock_Lock(Requests);
}

void UIManager::UILock_Off(UILock uilock) {
    std::set<UILock>& reasons = Game().playerControl->UILockSet;
    reasons.erase(uilock);
    if (reasons.empty()) UILock_Unlock(Requests);
}

void UIManager::UILock_Off() {
    Game().playerControl->UILockSet.clear();
    UILock_Unlock(Requests);
}

void UIManager::UILock_AllOff() {
    _UILockList.Clear();
    UILock_Unlock(Requests);
}

void UIManager::UILock_Lock(uint16_t Packet) {
    if (!_UILockList.Contains(Packet)) _UILockList.Add(Packet);
    if (!UILoadingControler_) return;
    UILoadingControler_->Object().SetActive(true);
    UILoadingControler_->UIStartLoading();
}

void UIManager::UILock_Unlock(uint16_t Packet) {
    _UILockList.Remove(Packet);
    if (!_UILockList.Empty() || !UILoadingControler_) return;
    UILoadingControler_->UIEndLoading();
    UILoadingControler_->Object().SetActive(false);
}

bool UIManager::CheckUILock(UILock uilock) {
    return Game().playerControl->UILockSet.contains(uilock);
}

void UIManager::LockDebug() {
    Log::Error("락 디버깅");
    for (UILock reason : Game().playerControl->UILockSet) Log::Error(EnumName(reason));
    Log::Error("락 디버깅 끝");
}
