// The player's clones, which hunt by themselves: the state of each clone, what they have gathered, and how each shall
// behave.
#pragma once

#include "protocol/Limits.h"
#include "ui/clones/Control_Clone_Info.h"

struct CloneSetting;

class Control_Clone_Setting : public Component {
public:
    void Open(int SubTabIndex);
    void SubTabSetting(); // shows the settings that the server has saved
    void ClickClonePreset(int iIndex);
    void ClickCloneType(int iIndex);        // iIndex: a CloneRole
    void ClickCloneManner(int iIndex);      // iIndex 1: the clone doesn't attack monsters that others fight
    void ClickCloneItemRooting(int iIndex); // iIndex 1: the clone picks up items
    void ClickCloneSettingSave();

    Ref<PresetUI> _PresetUI;
    List<Ref<PositionButton>> _PositionButton;
    List<Ref<Image>> _Button_Mode, _Button_ItemMain; // two buttons each: one pair for the manner, one for picking up
    std::shared_ptr<CloneSetting> _CloneSetting;     // the settings with the player's changes, until he saves them
    int _iSubIndex = 0;
};

class CloneMainTab : public Component {
public:
    void SetActive(bool IsActive, int iIndex);

    Ref<Text> _TabNameText;
    Ref<SceneObject> _SelectedObejct;

    CloneMainTab() : Component(Steps::None) {}
};

class CloneSubTab : public Component {
public:
    void SetTabInfo(const std::string& TabName, int TabIndex);
    void ActiveTab(int TabIndex);
    void ClickTab(); // chooses the clone; if the tab is locked, offers to buy another clone
    void ConfirmCloneSubTab(bool bConfirm);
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
    void ClickSubTab(int SubtabIndex);
    void SetSubTab();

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
