/*
 * Edits a table of page numbers, one for each row and tab, and sends it whole. Open asks the
 * server for the present choices and shows the window; ShowChoices then copies them to presetDatas
 * and fills the lists. ClickMainTab selects the column that the lists show and change. Until
 * presetDatas exists, tabs can be switched, but nothing is shown from it, changed or sent.
 */
#include "ui/hud/dialogs/UICon_Confirm_FortunePreset.h"

#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/EquipAndFortunePresetTab.h"

COMPONENT(UICon_Confirm_FortunePreset, UICon, FIELDS(_MainTab, _DropDown_FortunePreset),
          ACTIONS(ClickMainTab, Click_PresetApplyButton))

void UICon_Confirm_FortunePreset::Created() {
    for (int row = 0; row < _DropDown_FortunePreset.Count(); ++row)
        _DropDown_FortunePreset[row]->OnChanged.Add([this, row](int value) { OnDropDownValueChanged(row, value); });
}
void UICon_Confirm_FortunePreset::MakeTabs() {
    // Starts at the tabs that exist already, so opening the window again adds neither tabs nor
    // handlers.
    for (int tab = _MainTab.Count(); tab < Tabs; ++tab) {
        UIManager::CheckAndCreateTab(_MainTab, tab);
        Handlers<>& press = _MainTab[tab]->Object().GetComponentInChildren<Button>(true)->OnClick;
        press.Clear(); // the copy would open the first tab
        press.Add([this, tab] { ClickMainTab(tab); });
    }
    for (int tab = 0; tab < Tabs; ++tab) _MainTab[tab]->_TabNameText->SetText(PresetName(tab));
}
void UICon_Confirm_FortunePreset::Open() {
    MakeTabs();
    Game().networkMain->SendFortunePresetInfo();
    UICon::Open();
}

void UICon_Confirm_FortunePreset::ShowChoices() {
    if (!presetDatas) presetDatas = Game().equipAndFortunePresetData; // changes from an earlier visit are kept
    SetMainTabActive();
    SetDropDownCon();
    // Must come after SetDropDownCon: SetData looks up the entries in _presetIndexMapping.
    ClickMainTab(0);
}

void UICon_Confirm_FortunePreset::SetMainTabActive() {
    for (int tab = 0; tab < Tabs; ++tab) ShowPart(_MainTab[tab], tab < Game()._PlayData->_iPresetCount);
}

void UICon_Confirm_FortunePreset::SetDropDownCon() {
    // Entries and page numbers differ when the player lacks a page in between. With pages 0, 2 and
    // 3, entry 1 stands for page 2.
    _presetIndexMapping = Game().List_FortunePreset;
    List<std::string> names;
    for (const int page : _presetIndexMapping)
        names.Add(GameMain::GetAutoTranslate("UICon_Confirm_FortunePreset.SetDropDownCon.69.57") + PresetText(page));
    for (const Ref<Dropdown>& choice : _DropDown_FortunePreset) {
        choice->SetOptions(names);
        choice->SetInteractable(!names.Empty());
    }
}

void UICon_Confirm_FortunePreset::ClickMainTab(int tab) {
    for (int i = 0; i < _MainTab.Count(); ++i) _MainTab[i]->SetActive(i == tab);
    mainTabNum = tab;
    if (presetDatas) SetData();
}
void UICon_Confirm_FortunePreset::SetData() {
    for (int row = 0; row < _DropDown_FortunePreset.Count() && row < Rows; ++row) {
        // The reverse lookup: with pages 0, 2 and 3, a stored 3 selects entry 2.
        const int entry = _presetIndexMapping.IndexOf((*presetDatas)[PlaceOf(row)]);
        _DropDown_FortunePreset[row]->SetSilently(std::max(entry, 0)); // without a choice, the first page is shown
    }
}
void UICon_Confirm_FortunePreset::OnDropDownValueChanged(int index, int value) {
    // Stores the page number, not the entry. If Tabs were 4, row 2 of tab 1 would be at place 2 *
    // 4 + 1 = 9.
    if (presetDatas && index < Rows && _presetIndexMapping.Has(value))
        (*presetDatas)[PlaceOf(index)] = _presetIndexMapping[value];
}

void UICon_Confirm_FortunePreset::Click_PresetApplyButton() {
    if (presetDatas) Game().networkMain->SendFortunePresetApply({presetDatas->begin(), presetDatas->end()});
}
