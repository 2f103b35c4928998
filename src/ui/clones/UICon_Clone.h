// The player's clones, which hunt by themselves: the state of each clone, what they have gathered, and how each shall
// behave.
#pragma once

#include "protocol/Limits.h"
#include "ui/clones/Control_Clone_Info.h"

struct CloneSetting;

class Control_Clone_Setting : public Component {
public:
    void Open(int SubTabIndex);             // SubTabIndex: the clone, from 0
    void SubTabSetting();                   // shows the settings that the server has saved
    void ClickClonePreset(int iIndex);      // iIndex: the player's preset whose equipment the clone uses, from 1
    void ClickCloneType(int iIndex);        // iIndex: a CloneRole
    void ClickCloneManner(int iIndex);      // iIndex 1: the clone doesn't attack monsters that others fight
    void ClickCloneItemRooting(int iIndex); // iIndex 1: the clone picks up items
    void ClickCloneSettingSave();

    Ref<PresetUI> _PresetUI;
    List<Ref<PositionButton>> _PositionButton;
    List<Ref<Image>> _Button_Mode, _Button_ItemMain; // two buttons each: one pair for the manner, one for picking up
    std::shared_ptr<CloneSetting> _CloneSetting;     // the settings with the player's changes, until he saves them
    int _iSubIndex = 0;                              // the shown clone, from 0
};

class CloneMainTab : public Component {
public:
    void SetActive(bool IsActive, int iIndex); // iIndex: the tab's place, a UICon_Clone::MainTab

    Ref<Text> _TabNameText;
    Ref<SceneObject> _SelectedObejct;

    CloneMainTab() : Component(Steps::None) {}
};

// The tab of one clone.
class CloneSubTab : public Component {
public:
    void SetTabInfo(const std::string& TabName, int TabIndex); // TabIndex: the clone, from 0
    void ActiveTab(int TabIndex);                              // looks chosen if that is its clone
    void ClickTab();                        // chooses the clone; if the tab is locked, offers to buy another clone
    void ConfirmCloneSubTab(bool bConfirm); // buys another clone if the player agrees
    void LockOnOff(bool bOnOff);

    Ref<SceneObject> _SelectedObject, _LockCon;
    Ref<Text> _TabNameText;
    int _TabIndex = 0;

    CloneSubTab() : Component(Steps::None) {}

private:
    bool isLocked = false; // the player doesn't have this clone yet
};

class UICon_Clone : public UICon {
public:
    static constexpr int Slots = Limits::Clones;

    void Open() override;
    enum MainTab { State, Behaviour };
    void ClickMainTab(MainTab tab);
    void ClickSubTab(int SubtabIndex); // SubtabIndex: the clone, from 0
    void SetSubTab();                  // names the tabs of the clones, and locks those that the player doesn't have

    List<Ref<CloneMainTab>> _MainTabs;
    List<Ref<CloneSubTab>> _SubTabList;
    Ref<::Control_Clone_Info> _Control_Clone_Info;
    Ref<::Control_Clone_Setting> _Control_Clone_Setting;
    MainTab _MainTabIndex = State;
    int _SubTabIndex = 0; // the chosen clone, from 0

private:
    void ShowMainTab(MainTab tab); // shows the tab even if it is the present one
    void ShowSubTab(int SubtabIndex);
};
