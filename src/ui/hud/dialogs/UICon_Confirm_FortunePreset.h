// Which page of fortunes goes with which preset of equipment. The choices of all three presets travel together.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Dropdown;
class EquipAndFortunePresetTab;

class UICon_Confirm_FortunePreset : public UICon {
public:
    static constexpr int Tabs = 3, Rows = 8;
    using Choices = Array<int, Tabs * Rows>; // by row, then tab; the page, below 0 for none

    void Open() override;
    // With what the server says: these in this order.
    void SetMainTabActive();
    void SetDropDownCon();
    void ClickMainTab(int tab);

    void SetData(const Choices& datas);
    void OnDropDownValueChanged(int index, int value);
    void Click_PresetApplyButton();

    List<Ref<EquipAndFortunePresetTab>> _MainTab;
    List<Ref<Dropdown>> _DropDown_FortunePreset; // one a row
    int mainTabNum = 0;
    Choices presetDatas;           // as the player has changed them
    bool bInit = true;             // it hasn't been opened yet
    bool hasChoices = false;       // taken from what the server said
    List<int> _presetIndexMapping; // the page of each option

private:
    int PlaceOf(int row) const { return row * Tabs + mainTabNum; } // of its choice, in the tab that is open
};
