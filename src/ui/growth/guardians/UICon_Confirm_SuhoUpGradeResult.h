// Shows an attempt to raise a guardian by a star. The caller asks the server.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/growth/UpgradeStage.h"

class SuhoIcon;

class UICon_Confirm_SuhoUpGradeResult : public UpgradeStage {
public:
    // The functions are called at the first press, when the animation has come to the outcome, and after the window has
    // closed. The first one has to ask the server and then call ResultProcessing; the second one returns what the
    // player reads.
    void SetConfirm_UpgradeResult(int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
                                  Callback<OutcomeWords()> Dele_Processing,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm);

    Ref<::SuhoIcon> _SuhoIcon;
    List<Ref<SceneObject>> Effect_GradeBg; // one for each grade from 2 to 5

protected:
    void SetItemName() override;
    void Ask() override;
    OutcomeWords Apply() override;
    void Left() override;

private:
    Dele_Confirm_SuhoUpGradeResult_CallBack _Dele_ClickCheck, _Dele_ClickConfirm_AfterClosing;
    Callback<OutcomeWords()> _Dele_Prcessing;
};
