// A plainer panel for a season pass, for layouts: a bar leads along its steps, and what is taken gets no stamp. The
// server's answers reach only the window.
#pragma once

#include "ui/events/UICon_SeasonPass.h"

class SeasonPassCon : public UICon_SeasonPass {
public:
    void Close() override; // leaves its lists open

    Ref<Image> Img_StepProgress; // the bar

protected:
    void ShowLevel(const stSeasonPassSendInfo& info, const Levels& steps) override;
    void ShowPeriods(const _TextData_SeasonPass& pass) override;
    void ShowTaken(SeasonPassStepReward& reward) override;
};
