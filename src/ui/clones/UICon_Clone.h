// The own clones, which hunt by themselves: how each is doing and what it has gathered, and how it shall behave.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class PresetUI;
class RectTransform;
class Text;
class UICon_Clone;
struct CloneSetting;

// One of the roles that a clone can have.
class PositionButton : public Component {
public:
    void SetPosition(int iPos, bool bSelect); // its place in the row, from 0; a CloneRole counts from 1

    Ref<Image> _Image_Select, _Image_Position;
    Ref<Text> _Text_Position;

    PositionButton() : Component(Steps::None) {}
};

class Control_Clone_Info : public UICon {
public:
    static constexpr int Places = Limits::CloneThings;

    using UICon::Open;
    void Open(int iSlotIndex);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- Showing anew
    void CloneInfoUpdate();
    void CloneNameSetting();
    void CloneHPMPUpdata();
    void SetCloneInventory();
    void CloneInvenItemInsert();
    void SetCloneExpCoin();
    void SetMainPotion();

    // --- Requests
    void SetCloneController();              // asks for the list anew; the answer shows it
    void ClickCheckInventory(int i32Index); // asks for what that clone has gathered; no button does
    void ClickSummonBtn();
    void ClickCancelBtn();
    void ClickAllGetBtn();
    void ClickNameChange();
    void ConfirmNameChange(const std::string& input);

    Ref<Text> _Text_CloneName, _Text_SummonCoolTime, _Text_SummonTime, _Text_HP, _Text_MP;
    Ref<Image> _Image_HP, _Image_MP, _Image_HPPotion, _Image_MPPotion;
    Ref<SceneObject> _HPPotinEmpty, _MPPotinEmpty;
    Ref<Text> _Text_HPPotionCnt, _Text_MPPotionCnt, _Text_InvenCnt, _Text_Exp, _Text_Coin;
    Ref<PresetUI> _PresetUI;
    List<Ref<PositionButton>> _PositionButton;
    Ref<InfinitScroll> _InfinitScroll;
    Ref<Image> _Button_Summon, _Button_Cancel, _Button_AllGet;
    int _iSlotIndex = 0; // the shown clone, from 0, as in the other windows' tabs
    RunningRoutine _SummonTimeCo;

private:
    Routine SummonTime(uint32_t until);
    void ShowTaken(); // how much they have gathered
};

class Control_Clone_Setting : public Component {
public:
    void Open(int SubTabIndex);
    void SubTabSetting(); // what the server knows
    void ClickClonePreset(int iIndex);
    void ClickCloneType(int iIndex);
    void ClickCloneManner(int iIndex);
    void ClickCloneItemRooting(int iIndex);
    void ClickCloneSettingSave();

    Ref<PresetUI> _PresetUI;
    List<Ref<PositionButton>> _PositionButton;
    List<Ref<Image>> _Button_Mode, _Button_ItemMain; // two each
    std::shared_ptr<CloneSetting> _CloneSetting;     // as it is being changed
    int _iSubIndex = 0;

private:
    void ModeTypeImageSet(int iIndex);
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
    static constexpr int Slots = 5;

    void Open() override;
    enum MainTab { State, Behaviour };
    void ClickMainTab(MainTab tab);
    void ClickSubTab(int SubtabIndex);
    void SetSubTab();

    List<Ref<CloneMainTab>> _MainTabs;
    List<Ref<CloneSubTab>> _SubTabList;
    Ref<::Control_Clone_Info> _Control_Clone_Info;
    Ref<::Control_Clone_Setting> _Control_Clone_Setting;
    int _MainTabIndex = 0, _SubTabIndex = 0;
};

// One clone in the small window beside the field.
class QuickCloneButton : public Component {
public:
    void SetListItem(int iIndex); // below 0 it is hidden
    void CloneQuickHPUpdate();
    void ClickCloneQuickSummon();

    Ref<Image> _Image_ClonePosition, _Image_CloneSummon, _Image_HP;
    Ref<Text> _Text_Name, _Text_PresetNumber, _Text_HP, _Text_Time, _Text_State;
    int _iCloneIndex = -1;
    RunningRoutine _SummonTimeCo;

private:
    Routine SummonTime(uint32_t until);
    void ShowState();
};

class UICon_QuickClone : public UICon {
public:
    void Open() override;
    void QuickMenuSetting();
    void QuickAllHPUpdate();
    void ClickCloneUIOpen();

    List<Ref<QuickCloneButton>> _QuickCloneButtons;
    Ref<RectTransform> _RectTr;
    Ref<Text> _Text_InvenCnt;
};
