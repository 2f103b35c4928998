// The alarms of the settings: those within the game, and messages on the device while the game isn't running.
#pragma once

#include "ui/settings/SettingPanel.h"

// Each alarm has a list of buttons, a Set method that shows the stored value on them, and a Click
// method that stores a new one. A new alarm needs all three, and its Set method must be called by
// GameAlarm or PushAlarm, or its row won't be refreshed when the tab opens.
class SettingCon_Alarm : public SettingPanel {
public:
    // These numbers are indexes into SubCon and what ClickSubTab receives, so their order must
    // match the layout.
    enum SubTabs { GameTab, DeviceTab };
    void Open() { ClickSubTab(GameTab); }
    void ClickSubTab(int tab);
    void GameAlarm();
    void PushAlarm();

    // These write no new choice themselves, so they can be called at any opening.
    void SetMailAlarm() { Show(Button_MailAlarm, Settings::Alarm_Mail); }
    void SetExchangeAlarm() { Show(Button_ExchangeAlarm, Settings::Alarm_Exchange); }
    void SetFriendAlarm() { Show(Button_FriendAlarm, Settings::Alarm_Friend); }
    void SetMunpaMemberAlarm() { Show(Button_MunpaMemberAlarm, Settings::Alarm_MunpaMember); }
    void SetAlertAlarm() { Show(Button_AlertAlarm, Settings::Alarm_Alert); }
    void SetHitAlarm(); // UIManager plays this alarm
    void SetHpDangerAlarm() { Show(Button_HpDangerAlarm, Settings::Alarm_HpDanger); }
    void SetPushAlarm() { Show(Button_PushAlarm, Settings::Alarm_Push); }
    void SetNightPushAlarm() { Show(Button_NightPushAlarm, Settings::Alarm_NightPush); }

    // `setting` is the value that the pressed button stands for.
    void ClickMailAlarm(int setting) { Choose(Button_MailAlarm, Settings::Alarm_Mail, setting); }
    void ClickExchangeAlarm(int setting) { Choose(Button_ExchangeAlarm, Settings::Alarm_Exchange, setting); }
    void ClickFriendAlarm(int setting) { Choose(Button_FriendAlarm, Settings::Alarm_Friend, setting); }
    void ClickMunpaMemberAlarm(int setting) { Choose(Button_MunpaMemberAlarm, Settings::Alarm_MunpaMember, setting); }
    void ClickAlertAlarm(int setting) { Choose(Button_AlertAlarm, Settings::Alarm_Alert, setting); }
    void ClickHitAlarm(int setting);
    void ClickHpDangerAlarm(int setting) { Choose(Button_HpDangerAlarm, Settings::Alarm_HpDanger, setting); }
    void ClickPushAlarm(int setting) { Choose(Button_PushAlarm, Settings::Alarm_Push, setting); }
    void ClickNightPushAlarm(int setting) { Choose(Button_NightPushAlarm, Settings::Alarm_NightPush, setting); }

    List<Ref<Text>> Text_SubTab;
    // SubCon needs a pane for both tabs, as GameAlarm and PushAlarm index it without a check.
    List<Ref<SceneObject>> SubTabSelected, SubTab, SubCon;
    Buttons Button_MailAlarm, Button_ExchangeAlarm, Button_FriendAlarm, Button_MunpaMemberAlarm, Button_AlertAlarm,
        Button_HitAlarm, Button_HpDangerAlarm, Button_PushAlarm, Button_NightPushAlarm;
};
