// Which items are picked up, by the player and by automatic hunting, and which are dismantled at once.
#include "ui/settings/SettingCon_Control.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/Hunting.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"

// Shows the page, then fills the groups of buttons from their settings. The groups read separate
// settings, so their order doesn't matter, but a group with a Set… of its own that isn't called
// here would keep showing whatever it showed before. The call for dismantling does more than show:
// without a subscription it also clears the stored choices.
void SettingCon_Control::SetDropItemGet() {
    ShowPart(SubCon[ItemsTab], true);
    SetWeightLimit();
    SetManualGet_GradeLimit();
    SetAutoBattleGet_ItemPriority();
    SetAutoBattleGet_EquipItem_GradeLimit();
    SetAutoBattleGet_Potion();
    SetAutoBattleGet_CraftingMaterial();
    SetAutoBattleGet_UpgradeMaterial();
    SetAutoBattleGet_ConsumItem();
    SetAutoBattleGet_EtcItem();
    SetAutoBattleGet_DogamItem();
    SetAutoBattleGet_AutoDecomposition();
    SetAutoBattleGet_AutoGetItemRangeLimit();
}

// --- What is only stored. New settings of this kind are rows of the layout, see SettingChoice.h

void SettingCon_Control::SetWeightLimit() {
    // The captions are worked out from the rule for the bag instead of being fixed in the layout.
    // Button i gets the percentage of FullestBag(i), so a button added to the list is captioned
    // without a change here, as long as the rule knows its number.
    for (int i = 0; i < Button_WeightLimit.Count(); ++i)
        Name(Button_WeightLimit[i], PercentText(ItemRules::FullestBag(static_cast<uint32_t>(i))));
    Show(Button_WeightLimit, Settings::DropItemGet_WeightLimit);
}
void SettingCon_Control::ClickWeightLimit(int setting) {
    // What is stored is the number of the choice, not its percentage. Changing the values of
    // ItemRules::FullestBag or the order of the buttons therefore changes what an already stored
    // choice means.
    Choose(Button_WeightLimit, Settings::DropItemGet_WeightLimit, setting);
}
void SettingCon_Control::SetManualGet_GradeLimit() {
    Show(Button_ManualGet_GradeLimit, Settings::DropItemGet_ManualGetGradeLimit);
}
void SettingCon_Control::ClickManualGet_GradeLimit(int setting) {
    Choose(Button_ManualGet_GradeLimit, Settings::DropItemGet_ManualGetGradeLimit, setting);
}
void SettingCon_Control::SetAutoBattleGet_ItemPriority() {
    Show(Button_AutoBattleGet_ItemPriority, Settings::DropItemGet_ItemPriority);
}
void SettingCon_Control::ClickAutoBattleGet_ItemPriority(int setting) {
    Choose(Button_AutoBattleGet_ItemPriority, Settings::DropItemGet_ItemPriority, setting);
}
// This limit has a setting of its own, apart from the one of SetManualGet_GradeLimit, so the two
// can differ and changing one leaves the other alone.
void SettingCon_Control::SetAutoBattleGet_EquipItem_GradeLimit() {
    Show(Button_AutoBattleGet_EquipItem_GradeLimit, Settings::DropItemGet_EquipItemGradeLimit);
}
void SettingCon_Control::ClickAutoBattleGet_EquipItem_GradeLimit(int setting) {
    Choose(Button_AutoBattleGet_EquipItem_GradeLimit, Settings::DropItemGet_EquipItemGradeLimit, setting);
}
void SettingCon_Control::SetAutoBattleGet_Potion() {
    Show(Button_AutoBattleGet_Potion, Settings::DropItemGet_Potion);
}
void SettingCon_Control::ClickAutoBattleGet_Potion(int setting) {
    Choose(Button_AutoBattleGet_Potion, Settings::DropItemGet_Potion, setting);
}
void SettingCon_Control::SetAutoBattleGet_CraftingMaterial() {
    Show(Button_AutoBattleGet_CraftingMaterial, Settings::DropItemGet_CraftingMaterial);
}
void SettingCon_Control::ClickAutoBattleGet_CraftingMaterial(int setting) {
    Choose(Button_AutoBattleGet_CraftingMaterial, Settings::DropItemGet_CraftingMaterial, setting);
}
void SettingCon_Control::SetAutoBattleGet_UpgradeMaterial() {
    Show(Button_AutoBattleGet_UpgradeMaterial, Settings::DropItemGet_UpgradeMaterial);
}
void SettingCon_Control::ClickAutoBattleGet_UpgradeMaterial(int setting) {
    Choose(Button_AutoBattleGet_UpgradeMaterial, Settings::DropItemGet_UpgradeMaterial, setting);
}
void SettingCon_Control::SetAutoBattleGet_ConsumItem() {
    Show(Button_AutoBattleGet_ConsumItem, Settings::DropItemGet_ConsumItem);
}
void SettingCon_Control::ClickAutoBattleGet_ConsumItem(int setting) {
    Choose(Button_AutoBattleGet_ConsumItem, Settings::DropItemGet_ConsumItem, setting);
}
void SettingCon_Control::SetAutoBattleGet_EtcItem() {
    Show(Button_AutoBattleGet_EtcItem, Settings::DropItemGet_EtcItem);
}
void SettingCon_Control::ClickAutoBattleGet_EtcItem(int setting) {
    Choose(Button_AutoBattleGet_EtcItem, Settings::DropItemGet_EtcItem, setting);
}
void SettingCon_Control::SetAutoBattleGet_DogamItem() {
    Show(Button_AutoBattleGet_DogamItem, Settings::DropItemGet_DogamItem);
}
void SettingCon_Control::ClickAutoBattleGet_DogamItem(int setting) {
    Choose(Button_AutoBattleGet_DogamItem, Settings::DropItemGet_DogamItem, setting);
}
void SettingCon_Control::SetAutoBattleGet_AutoGetItemRangeLimit() {
    // As with the weight limit, the caption follows from the button's number, here through
    // AutoRules::PickupRange. The texts are written anew at each call, before the stored choice is
    // shown.
    for (int i = 0; i < Button_AutoBattleGet_AutoGetItemRange.Count(); ++i)
        Name(Button_AutoBattleGet_AutoGetItemRange[i], MetresText(AutoRules::PickupRange(i), 0));
    Show(Button_AutoBattleGet_AutoGetItemRange, Settings::DropItemGet_AutoGetItemRangeLimit);
}
void SettingCon_Control::ClickAutoBattleGet_AutoGetItemRangeLimit(int setting) {
    Choose(Button_AutoBattleGet_AutoGetItemRange, Settings::DropItemGet_AutoGetItemRangeLimit, setting);
}

// --- Dismantling

static constexpr const char* NeedsSubscription = "UI.Setting.Acquire.Error.Auto.Decomposition";

// Brings the dismantling choices into line with the subscription before showing them, so a
// subscription that has run out takes effect here at the latest when the page is opened. With one,
// the stored switch is handed to the choices.
void SettingCon_Control::SetAutoBattleGet_AutoDecomposition() {
    AutoDecompData& choices = *Game().autoDecompData;
    if (choices.HasSubscriptionBuff())
        choices.SetActive(Settings::DropItemGet_AutoDecompActive.IsOn());
    else
        choices.ChooseNothing();
    // The light follows Active, not the setting, so it shows the state after the branch above.
    // Reading the setting here could show a switch that the choices don't have.
    Light(Button_AutoBattleGet_AutoDecompositionItem, choices.Active ? OnButton : OffButton);
}

// Switching on has two conditions, switching off has none. Without a subscription, switching off
// still ends in ChooseNothing, through the Set… called at the end.
void SettingCon_Control::ClickAutoBattleGet_AutoDecomposition(int setting) {
    AutoDecompData& choices = *Game().autoDecompData;
    const bool isWanted = setting == OnButton;
    // The subscription is checked first, so a player who lacks it is told about that even if he
    // has chosen no kind or rank either. The switch is also turned off and saved in this case.
    if (isWanted && !choices.HasSubscriptionBuff()) {
        ToastWords(NeedsSubscription);
        choices.SetActive(false);
        return choices.Save();
    }
    // Both a kind and a rank must be chosen. With a kind but no rank, HasKind() && HasRank() is
    // false, so the press is refused with a message, and neither the switch nor the light changes.
    if (isWanted && !(choices.HasKind() && choices.HasRank()))
        return ToastWords("UI.Setting.Acquire.Error.Auto.Decomposition.NeedSetting");
    choices.SetActive(isWanted);
    // This goes through the subscription check once more and hands the stored setting to SetActive
    // again, so the new state must already have been set by the line above.
    SetAutoBattleGet_AutoDecomposition();
}

void SettingCon_Control::OpenAutoDecompositionUI() {
    // A press that arrives while the settings window isn't active is dropped without a message,
    // before the subscription is looked at.
    if (!UIManager::instance->CheckUIActive(enum_UICon::UICon_Setting)) return;
    if (Game().autoDecompData->HasSubscriptionBuff())
        UIManager::instance->UIOpen(enum_UICon::UICon_Confirm_AutoDecomposition);
    else
        ToastWords(NeedsSubscription);
}
