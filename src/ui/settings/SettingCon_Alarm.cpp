/*
 * Shows the panes of the alarm page and keeps their buttons in step with the stored settings.
 * Opening a tab hides all panes, shows one and reads its settings again, so a value changed
 * elsewhere appears at the latest then. The alarm of being hit has its methods here, because
 * UIManager must follow it too.
 */
#include "ui/settings/SettingCon_Alarm.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"

COMPONENT(SettingCon_Alarm, Component,
          FIELDS(Text_SubTab, SubTabSelected, SubTab, SubCon, Button_MailAlarm, Button_ExchangeAlarm,
                 Button_FriendAlarm, Button_MunpaMemberAlarm, Button_AlertAlarm, Button_HitAlarm, Button_HpDangerAlarm,
                 Button_PushAlarm, Button_NightPushAlarm),
          ACTIONS(ClickSubTab, ClickMailAlarm, ClickExchangeAlarm, ClickFriendAlarm, ClickMunpaMemberAlarm,
                  ClickAlertAlarm, ClickHitAlarm, ClickHpDangerAlarm, ClickPushAlarm, ClickNightPushAlarm))

void SettingCon_Alarm::ClickSubTab(int tab) {
    // Hiding all panes first means that a number without a tab leaves none open.
    for (const Ref<SceneObject>& pane : SubCon) ShowPart(pane, false);
    if (tab == GameTab) GameAlarm();
    if (tab == DeviceTab) PushAlarm();
    PaintTabs(Text_SubTab, SubTabSelected, tab);
}

void SettingCon_Alarm::GameAlarm() {
    ShowPart(SubCon[GameTab], true);
    SetMailAlarm();
    SetExchangeAlarm();
    SetFriendAlarm();
    SetMunpaMemberAlarm();
    SetAlertAlarm();
    SetHitAlarm();
    SetHpDangerAlarm();
}
void SettingCon_Alarm::PushAlarm() {
    ShowPart(SubCon[DeviceTab], true);
    SetPushAlarm();
    SetNightPushAlarm();
}

void SettingCon_Alarm::SetHitAlarm() {
    Show(Button_HitAlarm, Settings::Alarm_Hit);
    // Also reached whenever the game's tab opens, not just after a click.
    UIManager::instance->SetHitAlarm();
}
void SettingCon_Alarm::ClickHitAlarm(int setting) {
    // Must be stored first, because SetHitAlarm takes the value from the setting.
    Settings::Alarm_Hit.Write(static_cast<uint32_t>(setting));
    SetHitAlarm();
}
