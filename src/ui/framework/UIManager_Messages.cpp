// Messages that the player can switch off, and the answers to the questions before signing out.
#include "ui/framework/UIManager.h"

#include "game/Settings.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/login/LoadingUIManager.h"

// A message names its setting by the setting's word and first bit.
static bool IsWanted(SettingArray word, int firstBit) {
    const auto belongsTo = [=](const SettingField& setting) {
        return setting.Word == ToInt(word) && setting.First == firstBit;
    };
    // This setting is a choice of several bits.
    if (belongsTo(Settings::Alarm_HpDanger)) return Settings::Alarm_HpDanger.IsOn();
    // This setting is named the other way round: it is on for silence.
    if (belongsTo(Settings::ETC_HitAlarmSoundOff)) return !Settings::ETC_HitAlarmSoundOff.IsOn();
    constexpr int OneBit = 1; // all other settings are switches of a single bit
    return SettingField{ToInt(word), firstBit, OneBit}.IsOn();
}

void UIManager::AlramMessage(const std::string& message, SettingArray type, int _Alarm, bool bSound) {
    if (LoadingUIManager::IsLoadingProgressShown() || !IsWanted(type, _Alarm)) return;
    if (bSound)
        Game().PlayVoice_Alarm(message);
    else if (SimpleAlarmManager_)
        SimpleAlarmManager_->SetAllowedAlarm(message);
}

void UIManager::Logout_ConfirmRecive(bool confirm) {
    Log::Info("Logout_ConfirmRecive : {}", confirm ? "True" : "False");
    if (confirm) Game().networkMain->SendLogout(ReturnTo::Desktop);
}
void UIManager::GoCharSelect_ConfirmRecive(bool confirm) {
    Log::Info("GoCharSelect_ConfirmRecive : {}", confirm ? "True" : "False");
    if (confirm) Game().networkMain->SendLogout(ReturnTo::Characters);
}
