/*
 * Switches between the pages of the settings window and puts the settings into effect when it
 * closes. Opening starts on the control page; a click on a tab hides all panels and then opens the
 * chosen one. Closing first updates automatic play, the saving mode and the hit alarm, then sends
 * the settings to the server.
 */
#include "ui/settings/UICon_Setting.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "requests/NetworkMain.h"
#include "requests/OpenSettings.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/settings/SettingCon_Account.h"
#include "ui/settings/SettingCon_Alarm.h"
#include "ui/settings/SettingCon_Control.h"
#include "ui/settings/SettingCon_Environment.h"
#include "ui/settings/SettingCon_Test.h"
#include "world/auto/AutoManager.h"

COMPONENT(UICon_Setting, UICon,
          FIELDS(Text_MainTab, Img_MainTabSelected, SettingCon_Control_, SettingCon_Alarm_, SettingCon_Environment_,
                 SettingCon_Account_, SettingCon_Test_),
          ACTIONS(ClickMainTab))

void UICon_Setting::Open() {
    UICon::Open();
    ShowWithBox(Text_MainTab[DeveloperPage], Game().gameOption->OnViewDebug);
    ClickMainTab(ControlPage);
    OpenSettings::SaveOf(*this);
}

void UICon_Setting::ClickMainTab(int tab) {
    // A number above the last page counts as the developer page. A negative one matches no case
    // below, so no panel opens.
    tab = std::min(tab, int{DeveloperPage});
    PaintTabs(Text_MainTab, Img_MainTabSelected, tab);
    ShowPart(SettingCon_Control_, false);
    ShowPart(SettingCon_Alarm_, false);
    ShowPart(SettingCon_Environment_, false); // hiding this panel sends the settings to the server
    ShowPart(SettingCon_Account_, false);
    ShowPart(SettingCon_Test_, false);
    // The panels are of different classes, so the lambda is generic. It activates a panel before
    // calling its Open.
    auto open = [](auto& panel) {
        panel.Object().SetActive(true);
        panel.Open();
    };
    switch (tab) {
    case ControlPage: return open(*SettingCon_Control_);
    case AlarmPage: return open(*SettingCon_Alarm_);
    case EnvironmentPage: return open(*SettingCon_Environment_);
    case AccountPage: return open(*SettingCon_Account_);
    case DeveloperPage: return open(*SettingCon_Test_);
    default: return;
    }
}

// What shows settings hears of them when the server has answered (Refresh::Settings).
void UICon_Setting::Close() {
    UIManager& windows = *UIManager::instance;
    Game().AutoManager_->SetAutoPlay();
    windows.SetAutoSaveMode();
    windows.SetHitAlarm();
    // Empty settings are not sent, and the window itself closes last.
    if (!Game().uSettings.Empty()) Game().networkMain->SaveSetting();
    UICon::Close();
}
