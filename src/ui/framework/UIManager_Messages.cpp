// Messages that the player can switch off, and the answers to the questions before signing out.
#include "ui/framework/UIManager.h"

#include "game/Settings.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/login/LoadingUIManager.h"

// A message that arrives while loading progress is shown, or while its setting is off, is dropped
// and not kept for later. With bSound it goes to PlayVoice_Alarm instead of the alarm manager,
// never to both.
void UIManager::AlramMessage(const std::string& message, const SettingField& _Alarm, bool bSound) {
    if (LoadingUIManager::IsLoadingProgressShown() || !_Alarm.IsOn()) return;
    if (bSound) return Game().PlayVoice_Alarm(message);
    if (SimpleAlarmManager_) SimpleAlarmManager_->SetAllowedAlarm(message);
}

// A refusal is only logged. The two answers differ in the ReturnTo they send along.
void UIManager::Logout_ConfirmRecive(bool confirm) {
    Log::Info("Logout_ConfirmRecive : {}", confirm ? "True" : "False");
    if (confirm) Game().networkMain->SendLogout(ReturnTo::Desktop);
}
void UIManager::GoCharSelect_ConfirmRecive(bool confirm) {
    Log::Info("GoCharSelect_ConfirmRecive : {}", confirm ? "True" : "False");
    if (confirm) Game().networkMain->SendLogout(ReturnTo::Characters);
}
