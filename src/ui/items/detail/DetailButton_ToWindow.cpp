/*
 * Carries out a press that leads from the details to another window: first the checks, then Go,
 * then the details close.
 */
#include "ui/items/detail/DetailButton_ToWindow.h"

#include "ui/framework/UICon.h"

void DetailButton_ToWindow::Click() {
    UIManager& manager = *UIManager::instance;
    // IsActive(true) comes last, so the button gives its own reason only if clicks and the server
    // allow the window.
    if (!manager.AllowsUIClick(true) || IsRefusedByWorldServer() || !IsActive(true)) return;
    Go();
    CloseDetails();
}
void DetailButton_ToWindow::Go() {
    UIManager& manager = *UIManager::instance;
    if (const auto loaded = manager.Find<UICon>(window))
        loaded->Open();
    else
        manager.UIOpen(window);
}

bool IsRefusedByWorldServer() {
    if (!Game().IsWorldServer()) return false;
    UIManager::instance->WorldBlockedAlarm();
    return true;
}
void CloseDetails() {
    UIManager::instance->UIClose(enum_UICon::UICon_Item_Detail);
}
bool IsLocked(const std::shared_ptr<ItemLiveData_New>& item, bool tells) {
    return tells ? item->TellIfLocked() : item->IsLocked();
}
