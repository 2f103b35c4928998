#include "ui/hud/dialogs/UICon_Confirm_FortunePreset.h"

#include "engine/Numbers.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ShowPart.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/fortune/UICon_Fortune.h"
#include "ui/hud/PartOfScreen.h"
#include "ui/hud/dialogs/EquipAndFortunePresetTab.h"
#include "ui/items/PresetUI.h"

COMPONENT(UICon_Confirm_FortunePreset, UICon, FIELDS(_MainTab, _DropDown_FortunePreset),
          ACTIONS(ClickMainTab, Click_PresetApplyButton))

void UICon_Confirm_FortunePreset::Open() {
    if (bInit)
        for (int i = 0; i < _DropDown_FortunePreset.Count(); ++i)
            _DropDown_FortunePreset[i]->OnChanged.Add([this, i](int value) { OnDropDownValueChanged(i, value); });
    bInit = false;
    Game().networkMain->SendFortunePresetInfo();
    UICon::Open();
}

void UICon_Confirm_FortunePreset::ShowChoices() {
    SetMainTabActive();
    SetDropDownCon();
    ClickMainTab(0);
}

// The tab of the third preset of equipment is hidden until the player has opened that preset.
void UICon_Confirm_FortunePreset::SetMainTabActive() {
    constexpr int last = Tabs - 1;
    const Ref<PresetUI> presets = PartOfScreen<PresetUI>();
    const bool isOpen = presets && presets->_Buttons.Has(last) && !presets->_Buttons[last]->GetLock();
    if (_MainTab.Has(last)) ShowPart(_MainTab[last], isOpen);
}

// If the page can't be chosen, the list shows the first page.
static void ChoosePage(Dropdown& choice, const List<int>& offered, int page) {
    choice.SetValue(std::max(offered.IndexOf(page), 0));
}

void UICon_Confirm_FortunePreset::SetDropDownCon() {
    constexpr int NoPage = -1;
    const Ref<UICon_Fortune> fortune = UIManager::instance->Find<UICon_Fortune>(enum_UICon::UICon_Fortune);
    if (!fortune) return;
    const auto& pages = fortune->_ListItem_FortunePreset;
    List<int> before;
    for (const Ref<Dropdown>& choice : _DropDown_FortunePreset)
        before.Add(_presetIndexMapping.Has(choice->Value()) ? _presetIndexMapping[choice->Value()] : NoPage);
    _presetIndexMapping.Clear();
    List<std::string> names;
    for (int page = 0; page < pages.Count(); ++page) {
        if (pages[page]->GetLock()) continue;
        names.Add(GameMain::GetAutoTranslate("UICon_Confirm_FortunePreset.SetDropDownCon.69.57") + ToText(page + 1));
        _presetIndexMapping.Add(page);
    }
    for (int i = 0; i < _DropDown_FortunePreset.Count(); ++i) {
        Dropdown& choice = *_DropDown_FortunePreset[i];
        choice.SetOptions(names);
        choice.SetInteractable(!names.Empty());
        ChoosePage(choice, _presetIndexMapping, before[i]);
    }
    if (!hasChoices) presetDatas = Game().equipAndFortunePresetData;
    hasChoices = true;
}

void UICon_Confirm_FortunePreset::ClickMainTab(int tab) {
    for (int i = 0; i < _MainTab.Count(); ++i) _MainTab[i]->SetActive(i == tab);
    mainTabNum = tab;
    SetData(presetDatas);
}
void UICon_Confirm_FortunePreset::SetData(const Choices& datas) {
    // A copy: each list that changes calls OnDropDownValueChanged, which writes into presetDatas.
    const Choices shown = datas;
    for (int row = 0; row < _DropDown_FortunePreset.Count() && row < Rows; ++row)
        ChoosePage(*_DropDown_FortunePreset[row], _presetIndexMapping, shown[PlaceOf(row)]);
}
void UICon_Confirm_FortunePreset::OnDropDownValueChanged(int index, int value) {
    if (index < 0 || index >= _DropDown_FortunePreset.Count() || index >= Rows) return;
    if (_presetIndexMapping.Has(value)) presetDatas[PlaceOf(index)] = _presetIndexMapping[value];
}

void UICon_Confirm_FortunePreset::Click_PresetApplyButton() {
    if (!hasChoices) return; // Before the server has sent the present choices, sending these would overwrite them.
    List<int> preset;
    for (int page : presetDatas) preset.Add(page);
    Game().networkMain->SendFortunePresetApply(preset);
}
