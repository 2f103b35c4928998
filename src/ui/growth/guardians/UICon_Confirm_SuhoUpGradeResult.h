// Stages the growth of a guardian, as the enhancement of items is staged; who starts it hears of each step.
#pragma once

#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"

class SuhoIcon;

class UICon_Confirm_SuhoUpGradeResult : public UICon_Confirm_UpgradeResult {
public:
    // Called at the first press, when the animation has come to the outcome, and after the window has closed. The first
    // has the outcome played by ResultProcessing, when it is known.
    void SetConfirm_UpgradeResult(UpgradeType upgradeType, int i32SuhoId,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_Processing,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm);

    Ref<::SuhoIcon> _SuhoIcon;
    List<Ref<SceneObject>> Effect_GradeBg; // of the grades from 2 to 5

protected:
    void Attempt() override;
    void Apply() override;
    void HasLeft() override;

private:
    void ShowName(); // and what the button does

    Dele_Confirm_SuhoUpGradeResult_CallBack _Dele_ClickCheck, _Dele_Prcessing, _Dele_ClickConfirm_AfterClosing;
};
