// The settings window. Each tab is a panel of its own; changes go to the server when the window closes.
#pragma once

#include "ui/framework/UICon.h"

class SettingCon_Account;
class SettingCon_Alarm;
class SettingCon_Control;
class SettingCon_Environment;
class SettingCon_Test;
class Text;

class UICon_Setting : public UICon {
public:
    void Open() override;
    enum Page { ControlPage, AlarmPage, EnvironmentPage, AccountPage, DeveloperPage };
    void ClickMainTab(int tab); // a Page; higher numbers mean the last one, too
    void Close() override;

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Img_MainTabSelected;
    Ref<SettingCon_Control> SettingCon_Control_;
    Ref<SettingCon_Alarm> SettingCon_Alarm_;
    Ref<SettingCon_Environment> SettingCon_Environment_;
    Ref<SettingCon_Account> SettingCon_Account_;
    Ref<SettingCon_Test> SettingCon_Test_;
};
