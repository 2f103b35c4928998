#include "ui/settings/UICon_Setting.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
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

enum { ControlPage, AlarmPage, EnvironmentPage, AccountPage }; // one more page is for developers

void UICon_Setting::Open() {
    UICon::Open();
    Text_MainTab.Last()->Object().Parent()->SetActive(Game().gameOption->OnViewDebug); // the tab for developers
    ClickMainTab(ControlPage);
}

void UICon_Setting::ClickMainTab(int tab) {
    const int last = Text_MainTab.Count() - 1;
    tab = std::min(tab, last);
    PaintTabs(Text_MainTab, Img_MainTabSelected, tab);
    ShowPart(SettingCon_Control_, false);
    ShowPart(SettingCon_Alarm_, false);
    ShowPart(SettingCon_Environment_, false); // hiding this panel sends the settings to the server
    ShowPart(SettingCon_Account_, false);
    ShowPart(SettingCon_Test_, false);
    auto open = [](auto& panel) {
        panel.Object().SetActive(true);
        panel.Open();
    };
    if (tab == last)
        open(*SettingCon_Test_);
    else if (tab == ControlPage)
        open(*SettingCon_Control_);
    else if (tab == AlarmPage)
        open(*SettingCon_Alarm_);
    else if (tab == EnvironmentPage)
        open(*SettingCon_Environment_);
    else if (tab == AccountPage)
        open(*SettingCon_Account_);
}

// Parts of the game keep copies of some settings, so they read them anew.
void UICon_Setting::Close() {
    UIManager& windows = *UIManager::instance;
    BaseScreenUI& screen = *windows.BaseScreenUI_;
    Game().AutoManager_->SetAutoPlay();
    windows.SetAutoSaveMode();
    windows.SetHitAlarm();
    screen.InitAutoBattleRangeUI();
    screen.ShowPotionAuto();
    if (!Game().uSettings.Empty()) Game().networkMain->SaveSetting();
    UICon::Close();
}
