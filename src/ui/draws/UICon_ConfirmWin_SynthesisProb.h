// Chances of a synthesis. The result has one of two grades; each lists what it can be. See DrawProbabilities.cpp.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

class _TextData_GachaRateInfo;
enum class GachaRateType : int32_t;
enum class enum_UICon : int32_t;

class UICon_ConfirmWin_SynthesisProb : public GradeProbabilityWindow {
public:
    using UICon::Open;
    void Open(enum_UICon openUI); // the window whose synthesis it is
    void ClickSubTab(int index) override;
    void ClickRankTab(int iRankTabIndex) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

private:
    int GradeOf(const _TextData_GachaRateInfo& row) const;

    GachaRateType kind{};
    int firstGroup = 0;
    List<_TextData_GachaRateInfo*> lowRankData, highRankData;
    int rankTab = 0;
};
