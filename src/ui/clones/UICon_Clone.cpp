/*
 * Runs the clone window, where a main tab picks the page and a sub tab picks the clone. Each
 * choice ends in ShowSubTab, which marks the tab and opens the page in view for that slot. The
 * settings page works on its own copy of the saved settings: presses change the copy and the
 * picture, and saving sends it to the server. Callbacks registered at program start redraw just
 * the part of the window whose data has changed. A locked sub tab leads to an offer to buy another
 * clone instead of a page.
 */
#include "ui/clones/UICon_Clone.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/SocialRecords.h"
#include "game/texts/Words.h"
#include "protocol/KnownNumbers.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/clones/Clones.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/items/PresetUI.h"

COMPONENT(Control_Clone_Setting, Component, FIELDS(_PresetUI, _PositionButton, _Button_Mode, _Button_ItemMain),
          ACTIONS(ClickCloneType, ClickCloneManner, ClickCloneItemRooting, ClickCloneSettingSave))
COMPONENT(CloneMainTab, Component, FIELDS(_TabNameText, _SelectedObejct), ACTIONS())
COMPONENT(CloneSubTab, Component, FIELDS(_SelectedObject, _LockCon, _TabNameText), ACTIONS(ClickTab))
COMPONENT(UICon_Clone, UICon, FIELDS(_MainTabs, _SubTabList, _Control_Clone_Info, _Control_Clone_Setting),
          ACTIONS(ClickMainTab))

static const bool windowFollowsClones =
    WindowKinds::RefreshesWith<UICon_Clone>(Refresh::Clones, enum_UICon::UICon_Clone, [](UICon_Clone& window) {
        if (window._Control_Clone_Info) window._Control_Clone_Info->CloneHPMPUpdata();
    });
// Like its neighbours, this variable exists for its initialiser, which registers the callback
// before any window is used.
static const bool windowCountsPotions = WindowKinds::RefreshesWith<UICon_Clone>(
    Refresh::Items, enum_UICon::UICon_Clone, [](UICon_Clone& window) { window._Control_Clone_Info->SetMainPotion(); });
static const bool windowListsCloneThings =
    WindowKinds::RefreshesWith<UICon_Clone>(Refresh::CloneThings, enum_UICon::UICon_Clone, [](UICon_Clone& window) {
        // A clone's name stands on its tab as well as on the page, so both are written again.
        window.SetSubTab();
        window._Control_Clone_Info->CloneNameSetting();
        window._Control_Clone_Info->SetCloneInventory();
    });
static const bool windowFollowsSettings =
    WindowKinds::RefreshesWith<UICon_Clone>(Refresh::CloneSettings, enum_UICon::UICon_Clone, [](UICon_Clone& window) {
        // This loads the saved settings anew, so changes that the player hasn't saved are dropped.
        window._Control_Clone_Setting->SubTabSetting();
    });

// --- The window

void UICon_Clone::Open() {
    UICon::Open();
    // The tabs must know their slots and locks before one is marked. A new tab has index 0, so
    // without this step all new tabs would look chosen for slot 0.
    SetSubTab();
    ShowMainTab(State);
}
void UICon_Clone::ClickMainTab(MainTab tab) {
    if (tab != _MainTabIndex) ShowMainTab(tab);
}
void UICon_Clone::ShowMainTab(MainTab tab) {
    // Set before ShowSubTab, which reads it to decide which page to open.
    _MainTabIndex = tab;
    for (int i = 0; i < _MainTabs.Count(); ++i) _MainTabs[i]->SetActive(i == tab, i);
    ShowPart(_Control_Clone_Info, tab == State);
    ShowPart(_Control_Clone_Setting, tab == Behaviour);
    // Changing the main tab goes back to the first clone. ClickSubTab would do nothing here if
    // slot 0 were already chosen, and the new page would stay unfilled.
    ShowSubTab(0);
}
void UICon_Clone::ClickSubTab(int SubtabIndex) {
    // Pressing the present tab again does nothing; on the settings page, opening it anew would
    // drop unsaved changes.
    if (SubtabIndex != _SubTabIndex) ShowSubTab(SubtabIndex);
}
void UICon_Clone::ShowSubTab(int SubtabIndex) {
    _SubTabIndex = SubtabIndex;
    for (const Ref<CloneSubTab>& tab : _SubTabList) tab->ActiveTab(SubtabIndex);
    // Just the page in view is opened; the other is filled when its main tab is chosen.
    if (_MainTabIndex == State)
        _Control_Clone_Info->Open(SubtabIndex);
    else
        _Control_Clone_Setting->Open(SubtabIndex);
}
void UICon_Clone::SetSubTab() {
    // The argument is the highest index that the loop below uses, not the number of tabs.
    UIManager::CheckAndCreateTab(_SubTabList, Slots - 1);
    for (int i = 0; i < Slots; ++i) {
        _SubTabList[i]->SetTabInfo(Clones::NameText(i), i);
        _SubTabList[i]->LockOnOff(!Clones::At(i));
    }
}

void CloneMainTab::SetActive(bool IsActive, int iIndex) {
    // The key for the text is built from the tab's place, so place 0 uses UI.CLONE.MAIN_TAB_0.
    _TabNameText->SetText(Words("UI.CLONE.MAIN_TAB_" + std::to_string(iIndex)));
    PaintTab(_TabNameText, IsActive);
    ShowPart(_SelectedObejct, IsActive);
}

void CloneSubTab::SetTabInfo(const std::string& TabName, int TabIndex) {
    _TabNameText->SetText(TabName);
    _TabIndex = TabIndex;
}
void CloneSubTab::LockOnOff(bool bOnOff) {
    isLocked = bOnOff;
    ShowPart(_LockCon, bOnOff);
}
void CloneSubTab::ActiveTab(int TabIndex) {
    bool isOwn = TabIndex == _TabIndex;
    PaintTab(_TabNameText, isOwn);
    // A locked tab never shows the mark, even when its slot is the chosen one; its text is still
    // painted as chosen.
    ShowPart(_SelectedObject, isOwn && !isLocked);
}
void CloneSubTab::ClickTab() {
    if (!isLocked) {
        // The tab holds no reference to its window, so it looks the window up at each press.
        if (auto window = UIManager::instance->Find<UICon_Clone>(enum_UICon::UICon_Clone))
            window->ClickSubTab(_TabIndex);
        return;
    }
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(KnownItem::CloneCharm);
    // The offer takes its name, picture and item number from this entry, so without it there is no
    // offer.
    if (!item) return;
    UIManager::instance->ConfirmWin_CostUserType(
        UserCost::CostType,
        {.Label = GameMain::GetTranslationFile("UI.CONFIRM_COST_USER_TYPE.COST", "<ITEM_NAME>", item->NameInText()),
         .Cost = 1,
         .Item = item->iItem_Index,
         .Picture = item->strItem_Sprite,
         .Explanation = Words("UI.CLONE.SLOT_ADD")},
        {this, &CloneSubTab::ConfirmCloneSubTab});
}
void CloneSubTab::ConfirmCloneSubTab(bool bConfirm) {
    // The request carries no slot, so it is the same whichever locked tab was pressed.
    if (bConfirm) Game().networkMain->GetCloneAdd();
}

// --- How the clones behave

void Control_Clone_Setting::Open(int SubTabIndex) {
    _iSubIndex = SubTabIndex;
    // PresetUI counts from 0 and the settings from 1, so choosing place 2 stores preset 3.
    _PresetUI->Chosen = [this](int preset) { ClickClonePreset(preset + 1); };
    SubTabSetting();
}
// Marks one of two buttons: the second for 1, the first for any other value. The marked button can't be pressed.
static void ShowChoice(const List<Ref<Image>>& buttons, int chosen) {
    const int held = chosen == 1 ? 1 : 0;
    for (int i = 0; i < buttons.Count(); ++i) {
        const bool holds = i == held;
        SetChosen(buttons[i], holds);
        buttons[i]->TakesTouches = !holds;
    }
}
void Control_Clone_Setting::SubTabSetting() {
    // Always a new object: the player's changes then can't reach the saved record that other
    // windows read. A clone without saved settings starts from the defaults of CloneSetting.
    _CloneSetting = std::make_shared<CloneSetting>();
    if (const std::shared_ptr<CloneSetting> saved = Game()._Dic_CloneSetting.Get(_iSubIndex))
        _CloneSetting->DataCopy(*saved);
    _PresetUI->SetPreset(_CloneSetting->Preset());
    PositionButton::ModeTypeImageSet(_PositionButton, _CloneSetting->i32CloneType);
    ShowChoice(_Button_Mode, _CloneSetting->i32Setting1);
    ShowChoice(_Button_ItemMain, _CloneSetting->i32Setting2);
}
void Control_Clone_Setting::ClickClonePreset(int iIndex) {
    // With 3 presets, 3 is accepted and 4 brings the message, leaving the copy unchanged.
    if (iIndex > Game()._PlayData->_iPresetCount) return ToastWords("UI.CLONE.PRESET_CHANGE_ERROR");
    _CloneSetting->i32PresetNumber = iIndex;
    _PresetUI->SetPreset(iIndex - 1);
}
void Control_Clone_Setting::ClickCloneType(int iIndex) {
    // Changes just the copy; the server learns of it when the player saves.
    _CloneSetting->i32CloneType = iIndex;
    PositionButton::ModeTypeImageSet(_PositionButton, iIndex);
}
void Control_Clone_Setting::ClickCloneManner(int iIndex) {
    _CloneSetting->i32Setting1 = iIndex;
    ShowChoice(_Button_Mode, iIndex);
}
void Control_Clone_Setting::ClickCloneItemRooting(int iIndex) {
    _CloneSetting->i32Setting2 = iIndex;
    ShowChoice(_Button_ItemMain, iIndex);
}
void Control_Clone_Setting::ClickCloneSettingSave() {
    const std::shared_ptr<CloneInfo> clone = Clones::At(_iSubIndex);
    // While the clone hunts, nothing is sent and the player's changes stay in the copy, so he can
    // save them later.
    if (clone && Clones::IsHunting(*clone)) return ToastWords("UI.CLONE.SETTING_SAVE_ERROR");
    Game().networkMain->GetCloneSetting(_iSubIndex, *_CloneSetting);
}
