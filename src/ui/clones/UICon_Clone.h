// The own clones, which hunt by themselves: how each is doing and what it has gathered, and how it shall behave.
#pragma once

#include "protocol/Limits.h"
#include "ui/clones/Control_Clone_Info.h"

struct CloneSetting;

class Control_Clone_Setting : public Component {
public:
    void Open(int SubTabIndex);
    void SubTabSetting(); // what the server knows
    void ClickClonePreset(int iIndex);
    void ClickCloneType(int iIndex);        // a CloneRole
    void ClickCloneManner(int iIndex);      // 1: it leaves others what they fight
    void ClickCloneItemRooting(int iIndex); // 1: it picks things up
    void ClickCloneSettingSave();

    Ref<PresetUI> _PresetUI;
    List<Ref<PositionButton>> _PositionButton;
    List<Ref<Image>> _Button_Mode, _Button_ItemMain; // two each, for the manner and for what it picks up
    std::shared_ptr<CloneSetting> _CloneSetting;     // as it is being changed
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
    void ClickTab(); // one that isn't open yet is offered for sale
    void ConfirmCloneSubTab(bool bConfirm);
    void LockOnOff(bool bOnOff);

    Ref<SceneObject> _SelectedObject, _LockCon;
    Ref<Text> _TabNameText;
    int _TabIndex = 0;

    CloneSubTab() : Component(Steps::None) {}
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
    void ShowMainTab(MainTab tab); // also the present one
    void ShowSubTab(int SubtabIndex);
};
