/*
 * Fills the stage of an attempt to upgrade one guardian and passes its steps on to the caller's
 * functions. SetConfirm_UpgradeResult stores three functions and starts the waiting state; Ask,
 * Apply and Left then each call one of them, if it is set. The icon also serves as the memory of
 * which guardian is shown, since SetItemName reads it from there.
 */
#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"

COMPONENT(UICon_Confirm_SuhoUpGradeResult, UpgradeStage, FIELDS(_SuhoIcon, Effect_GradeBg), ACTIONS())

void UICon_Confirm_SuhoUpGradeResult::SetConfirm_UpgradeResult(
    int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck, Callback<OutcomeWords()> Dele_Processing,
    Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm) {
    Clear();
    const auto guardian = Spirits::Guardians().Find(i32SuhoId);
    // An unknown guardian closes the window before the new functions are stored.
    if (!guardian) return Close();
    UIManager::instance->GradeEffectOn(guardian->Grade, Effect_GradeBg);
    _SuhoIcon->SetIcon(i32SuhoId);
    // The icon has to be set first, because SetItemName asks it for the guardian.
    SetItemName();
    _Dele_ClickCheck = std::move(Dele_ClickCheck);
    _Dele_Prcessing = std::move(Dele_Processing);
    _Dele_ClickConfirm_AfterClosing = std::move(Dele_ClickConfirm);
    ShowWaiting(UpgradeType::SinSu, guardian->ShownGrade());
}
void UICon_Confirm_SuhoUpGradeResult::SetItemName() {
    if (const auto guardian = Spirits::Guardians().Find(_SuhoIcon->Guardian())) guardian->ShowName(Text_ItemName);
}

void UICon_Confirm_SuhoUpGradeResult::Ask() {
    Text_ItemName->SetText("");
    if (_Dele_ClickCheck) _Dele_ClickCheck();
}
OutcomeWords UICon_Confirm_SuhoUpGradeResult::Apply() {
    // Without a function the outcome has empty words.
    return _Dele_Prcessing ? _Dele_Prcessing() : OutcomeWords();
}
void UICon_Confirm_SuhoUpGradeResult::Left() {
    if (_Dele_ClickConfirm_AfterClosing) _Dele_ClickConfirm_AfterClosing();
}
