// Operations of the main screen that are not written yet; a written one takes the place of its entry here.
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/dialogs/SimpleAlarmManager.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BaseScreenUI::ClickAutoQuest() {
    NotBuilt("BaseScreenUI::ClickAutoQuest");
}
[[gnu::weak]] void BaseScreenUI::StopAutoQuest() {
    NotBuilt("BaseScreenUI::StopAutoQuest");
}
[[gnu::weak]] void QuickSlotUIContainer::RegistResult(const SP_QuickSlot&) {
    NotBuilt("QuickSlotUIContainer::RegistResult");
}
[[gnu::weak]] void SimpleAlarmManager::SetAlarm(const std::string&, bool, float, bool, bool) {
    NotBuilt("SimpleAlarmManager::SetAlarm");
}
[[gnu::weak]] void SimpleAlarmManager::SetAlarm(bool, const std::string&, bool, float, bool, bool) {
    NotBuilt("SimpleAlarmManager::SetAlarm");
}
[[gnu::weak]] void SimpleAlarmManager::BigAlarmOff() {
    NotBuilt("SimpleAlarmManager::BigAlarmOff");
}
