// The windows of the own clones.
#pragma once

#include "ui/framework/UICon.h"

class Control_Clone_Info : public UICon {
public:
    void SetCloneController(); // asks for the list anew
    void CloneInfoUpdate();
    void CloneNameSetting();
    void CloneHPMPUpdata();
    void SetCloneInventory();
    void CloneInvenItemInsert();
    void SetCloneExpCoin();
    void ClickCheckInventory(int slot); // asks for what that clone has gathered

    int _iSlotIndex = 0;
};

class Control_Clone_Setting : public Component {
public:
    void SubTabSetting();
};

class UICon_Clone : public UICon {
public:
    void SetSubTab();

    Ref<Control_Clone_Info> _Control_Clone_Info;
    Ref<Control_Clone_Setting> _Control_Clone_Setting;
};

// The small one beside the field.
class UICon_QuickClone : public UICon {
public:
    void QuickMenuSetting();
    void QuickAllHPUpdate();
};
