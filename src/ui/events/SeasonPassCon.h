// The older panel of a season pass: plainer than the window, with a bar along its steps and without stamps.
#pragma once

#include "ui/events/UICon_SeasonPass.h"

class SeasonPassCon : public UICon_SeasonPass {
public:
    void Close() override; // lists stay as they are
    void CheckStepState(const SP_SEASONPASS_ALL_REWARD& rewards) override;

    Ref<Image> Img_StepProgress;

protected:
    void ShowLevel(const stSeasonPassSendInfo& info, const Levels& steps) override;
    void ShowPeriods(const _TextData_SeasonPass& pass) override;
    void ShowTaken(const ListItem_PassStep& step, int grade) override;
    int GradeOfSlot(const ListItem_PassStep& /*step*/, int slot) const override { return slot; }
};
