// Messages that the player can switch off, and the answers to the questions before signing out.
#include "ui/framework/UIManager.h"

#include "game/Settings.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/login/LoadingUIManager.h"

static bool IsWanted(SettingArray word, int firstBit) {
    const auto is = [=](const SettingField& setting) {
        return setting.Word == ToInt(word) && setting.First == firstBit;
    };
    if (is(Settings::Alarm_HpDanger)) return Settings::Alarm_HpDanger.IsOn(); // has several bits
    const bool isOn = SettingField{ToInt(word), firstBit, 1}.IsOn();
    return is(Settings::ETC_HitAlarmSoundOff) ? !isOn : isOn; // that one switches off
}

void UIManager::AlramMessage(const std::string& message, SettingArray type, int _Alarm, bool bSound) {
    if (LoadingUIManager::IsLoadingProgressShown() || !IsWanted(type, _Alarm)) return;
    if (bSound)
        Game().PlayVoice_Alarm(message);
    else if (SimpleAlarmManager_)
        SimpleAlarmManager_->SetAllowedAlarm(message);
}

void UIManager::Logout_ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) {
    Log::Info("Logout_ConfirmRecive : {}", confirm ? "True" : "False");
    if (confirm) Game().networkMain->SendLogout(ReturnTo::Desktop);
}
void UIManager::GoCharSelect_ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) {
    Log::Info("GoCharSelect_ConfirmRecive : {}", confirm ? "True" : "False");
    if (confirm) Game().networkMain->SendLogout(ReturnTo::Characters);
}
