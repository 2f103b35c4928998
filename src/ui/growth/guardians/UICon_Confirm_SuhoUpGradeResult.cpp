#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_SuhoUpGradeResult, UICon_Confirm_UpgradeResult, FIELDS(_SuhoIcon, Effect_GradeBg), ACTIONS())

void UICon_Confirm_SuhoUpGradeResult::SetConfirm_UpgradeResult(
    UpgradeType, int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
    Dele_Confirm_SuhoUpGradeResult_CallBack Dele_Processing,
    Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm) {
    constexpr int withoutGrade = 7, firstEffect = 2;
    HideEffects();
    ShowPart(_itemIcon, false);
    const auto guardian = Spirits::Guardians().Find(i32SuhoId);
    if (!guardian) return Close();
    for (int i = 0; i < Effect_GradeBg.Count(); ++i) ShowPart(Effect_GradeBg[i], guardian->Grade == i + firstEffect);
    _SuhoIcon->SetIcon(i32SuhoId);
    ShowName();
    _Dele_ClickCheck = std::move(Dele_ClickCheck);
    _Dele_Prcessing = std::move(Dele_Processing);
    _Dele_ClickConfirm_AfterClosing = std::move(Dele_ClickConfirm);
    _CurState = State::Ready;
    ShowWaiting(guardian->Grade == 0 ? withoutGrade : guardian->Grade);
}

void UICon_Confirm_SuhoUpGradeResult::ShowName() {
    if (const auto guardian = Spirits::Guardians().Find(_SuhoIcon->SinSuID)) {
        Text_ItemName->SetText(guardian->Name);
        Text_ItemName->SetColor(TextData_ItemInfo::GetColorWithRank(guardian->Grade));
    }
    Text_Confirm->SetText(GameMain::GetTranslationFile("UI.Confirm.UpgradeResult.Confirm"));
}

void UICon_Confirm_SuhoUpGradeResult::Attempt() {
    Text_ItemName->SetText("");
    Text_Confirm->SetText("");
    if (_Dele_ClickCheck) _Dele_ClickCheck();
}
void UICon_Confirm_SuhoUpGradeResult::Apply() {
    if (_Dele_Prcessing) _Dele_Prcessing();
    ShowName();
}
void UICon_Confirm_SuhoUpGradeResult::HasLeft() {
    if (_Dele_ClickConfirm_AfterClosing) _Dele_ClickConfirm_AfterClosing();
}
