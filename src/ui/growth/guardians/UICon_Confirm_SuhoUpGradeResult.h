// Stages an attempt to let a guardian grow. Who has started it asks the server.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/growth/UpgradeStage.h"

class SuhoIcon;

class UICon_Confirm_SuhoUpGradeResult : public UpgradeStage {
public:
    // Called at the first press, when the animation has come to the outcome, and after the window has closed. The first
    // has the outcome played by ResultProcessing, when it is known.
    void SetConfirm_UpgradeResult(int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_Processing,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm);

    Ref<::SuhoIcon> _SuhoIcon;
    List<Ref<SceneObject>> Effect_GradeBg; // of the grades from 2 to 5

protected:
    void SetItemName() override;
    void Ask() override;
    void Apply() override;
    void Left() override;

private:
    Dele_Confirm_SuhoUpGradeResult_CallBack _Dele_ClickCheck, _Dele_Prcessing, _Dele_ClickConfirm_AfterClosing;
};
