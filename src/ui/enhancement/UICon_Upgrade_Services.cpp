// What the panels of the enhancement window share: the button that starts an attempt, the text below the panel, and the
// check boxes.
#include "ui/enhancement/UICon_Upgrade.h"

#include "engine/Preferences.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/OptionTrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

// A choice that the device remembers, and the check mark that shows it.
struct UICon_Upgrade::KeptChoice {
    bool& IsOn;
    const Ref<SceneObject>& Mark;
    const char* SavedAs;
    void Set(bool isOn) const {
        IsOn = isOn;
        ShowPart(Mark, isOn);
    }
    void Choose(bool isOn) const {
        Preferences().SetInt(SavedAs, isOn);
        Set(isOn);
    }
    void Restore() const { Set(Preferences().GetInt(SavedAs) == 1); }
};
auto UICon_Upgrade::SkipChoice() -> KeptChoice {
    return {skipsShow, EffSkip_CheckMark, "UICon_Upgrade_EffSkip"};
}
auto UICon_Upgrade::StageChoice() -> KeptChoice {
    return {isStaged, EffStage_CheckMark, "UICon_Upgrade_EffStage"};
}
auto UICon_Upgrade::FailChoice() -> KeptChoice {
    return {sparesFailed, _UpgradeFailExcept_CheckMark, "UICon_Upgrade_EffFail"};
}

namespace {
bool CanHaveOptions(int item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    return row && OptionTrade::CanDraw(*row);
}
} // namespace

// --- The button that starts an attempt

void UICon_Upgrade::SetButtonLook(const Ref<Image>& button, Look look) {
    if (!button) return;
    button->TakesTouches = look != Look::Dead;
    SetLit(button, look == Look::Lit);
}

void UICon_Upgrade::ButtonToUnabel(ButtonState state) {
    if (state == Busy) {
        SetButtonLook(_Image_UpgradeBtn, Look::Dead);
        SetButtonLook(_Image_To_OptionTradeTapBtn, Look::Dead);
        return ShowPart(BlockPanel, true);
    }
    SetButtonLook(_Image_UpgradeBtn, state == Ready ? Look::Lit : Look::Pale);
    ShowPart(BlockPanel, false);
    const auto target = IsShown(UpgradeCon) ? UpgradeCon->Target() : nullptr;
    const bool leadsToOptions = target && inventap != Unranked && CanHaveOptions(target->index);
    SetButtonLook(_Image_To_OptionTradeTapBtn, leadsToOptions ? Look::Lit : Look::Pale);
    if (target && target->bDamage) SetButtonLook(_Image_UpgradeBtn, Look::Dead);
}

void UICon_Upgrade::ClickOptionTradeButton() {
    const auto& target = UpgradeCon->Target();
    if (!target) return ToastWords("UI.UpgradeCon.OptionTrade.Confirm");
    if (inventap == Unranked || !CanHaveOptions(target->index))
        return TextDataHolder::GetTextData_ErrorMsg().UseMsg(ENUM_ALL_ERROR_STATCHANGE_RESULT_IMPOSSIBLE);
    UIManager::instance->ConfirmWin_OptionTrade();
}

// --- The text below the panel

void UICon_Upgrade::SetExplainText(const std::string& Msg) {
    ShowPart(_Text_Explain, !Msg.empty());
    WriteText(_Text_Explain, Msg);
}

// --- Check boxes

// "Without animation" and "on a full screen" exclude each other.
void UICon_Upgrade::SetEffectSkip(bool bIsOn) {
    SkipChoice().Choose(bIsOn);
    if (bIsOn) StageChoice().Choose(false);
}
void UICon_Upgrade::SetEffectSkip_From_PlayerPrefs() {
    SkipChoice().Restore();
}
void UICon_Upgrade::SetEffectSkip_Funtion_OnOff(bool isThere) {
    ShowPart(EffSkipCon, isThere);
}
void UICon_Upgrade::SuspendEffectSkip() {
    SkipChoice().Set(false); // the device still remembers what the player has chosen
}

void UICon_Upgrade::SetStaged(bool isOn) {
    StageChoice().Choose(isOn);
    if (isOn) SkipChoice().Choose(false);
}
void UICon_Upgrade::SetStaged_From_PlayerPrefs() {
    StageChoice().Restore();
}
void UICon_Upgrade::SetStaged_Funtion_OnOff(bool isThere) {
    ShowPart(EffStageCon, isThere);
}

void UICon_Upgrade::SetEffectFail(bool bIsOn) {
    FailChoice().Choose(bIsOn);
}
void UICon_Upgrade::SetEffectFail_From_PlayerPrefs() {
    FailChoice().Restore();
}
void UICon_Upgrade::SetEffectFail_Funtion_OnOff(bool isThere) {
    ShowPart(EffFailCon, isThere);
}

// --- Protection

void UICon_Upgrade::CheckUseProtectItem(int result) {
    if (!_UpgradeConBase) return;
    _UpgradeConBase->SwitchProtection(result == SUCCESS);
    if (result == SUCCESS) _UpgradeConBase->UpdateUi(); // the risk is lower now
}
void UICon_Upgrade::CheckItemProtectBlockBySpecialIndex() {
    if (!_UpgradeConBase) return;
    const bool isOffered = _UpgradeConBase->AllowsCharms();
    if (!isOffered) _UpgradeConBase->DropProtection();
    ShowPart(_ItemProtectCon, isOffered);
}
