// Here the player chooses which pages of fortunes are used with which preset of equipment. There is a tab for each
// preset of equipment. The choices of all tabs are sent together.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"
#include "ui/framework/UICon.h"

class Dropdown;
class EquipAndFortunePresetTab;

class UICon_Confirm_FortunePreset : public UICon {
public:
    static constexpr int Tabs = Limits::Presets, Rows = Limits::FortuneTabs;
    // The number of a page for each row and tab, from 0; below 0 for no page.
    using Choices = Array<int, Tabs * Rows>;
    // The place of one of them. Rows and tabs count from 0.
    static constexpr int PlaceOf(int row, int tab) { return row * Tabs + tab; }

    void Open() override;
    void ShowChoices(); // called when the server has sent the present choices
    void ClickMainTab(int tab);
    void OnDropDownValueChanged(int index, int value);
    void Click_PresetApplyButton();

    List<Ref<EquipAndFortunePresetTab>> _MainTab;
    List<Ref<Dropdown>> _DropDown_FortunePreset; // one list in each row
    int mainTabNum = 0;
    // The choices, with the changes that the player hasn't applied yet. None before the server has sent them: applying
    // others would overwrite them.
    std::optional<Choices> presetDatas;

protected:
    void Created() override;

private:
    void MakeTabs();         // one for each preset of equipment
    void SetMainTabActive(); // shows the tabs of the presets that the player has opened
    void SetDropDownCon();   // fills the lists with the pages that the player owns
    void SetData();          // shows the choices of the open tab
    int PlaceOf(int row) const { return PlaceOf(row, mainTabNum); } // for the open tab

    List<int> _presetIndexMapping; // the number of the page behind each entry of the lists
};
