// Telling the open windows what has changed, and messages that the player can switch off.
#include "ui/framework/UIManager.h"

#include "game/News.h"
#include "game/Settings.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UICon.h"
#include "ui/hud/BadgeManager_New.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"

void UIManager::UpdateSkill(bool NeedReSetList) {
    News::Tell(NeedReSetList ? Refresh::SkillList : Refresh::Skills);
}
void UIManager::Update_Tax() {
    News::Tell(Refresh::Tax);
}

Ref<BadgeManager_New> UIManager::BadgeManager() {
    return BaseScreenUI_ ? BaseScreenUI_->BadgeManager : nullptr;
}

void UIManager::AlramMessage(const std::string& message, SettingArray type, int _Alarm, bool bSound) {
    if (LoadingUIManager::IsLoadingProgressShown()) return;
    uint32_t word = Game().uSettings[ToInt(type)];
    bool allowed;
    if (type == SettingArray::SettingBit_Alarm && _Alarm == Settings::Alarm_HpDanger.First)
        allowed = GameMain::GetOut_InBits(word, 3, 6) != 0;
    else {
        allowed = GameMain::GetOut_InBits(word, 1, _Alarm) == 1;
        if (type == SettingArray::SettingBit_ETC && _Alarm == Settings::ETC_HitAlarmSoundOff.First) allowed = !allowed;
    }
    if (!allowed) return;
    if (bSound)
        Game().PlayVoice_Alarm(message);
    else if (SimpleAlarmManager_)
        SimpleAlarmManager_->SetAlarm(false, message, true, 3, true, false);
}

void UIManager::Logout_ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) {
    Log::Info("Logout_ConfirmRecive : {}", confirm ? "True" : "False");
    if (confirm) Game().networkMain->SendLogout(ReturnTo::Desktop);
}
void UIManager::GoCharSelect_ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) {
    Log::Info("GoCharSelect_ConfirmRecive : {}", confirm ? "True" : "False");
    if (confirm) Game().networkMain->SendLogout(ReturnTo::Characters);
}

bool UIManager::DungeonCheck() {
    return !Game().bCurDungeon;
}
