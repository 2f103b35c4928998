// Chances of a synthesis, with a tab for each grade of the materials. The result can have two grades; a tab for each
// lists the possible pieces. Its source is DrawProbabilities.cpp.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

class _TextData_GachaRateInfo;
enum class GachaType : int32_t;
enum class enum_UICon : int32_t;

class UICon_ConfirmWin_SynthesisProb : public GradeProbabilityWindow {
public:
    using UICon::Open;
    void Open(enum_UICon openUI); // openUI: the window with the synthesis
    void ClickSubTab(int index) override;
    void ClickRankTab(int iRankTabIndex) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

private:
    GachaType joined{};                                       // what the window joins
    List<_TextData_GachaRateInfo*> lowRankData, highRankData; // the pieces of each grade that the result can have
    int rankTab = 0;                                          // 0 for the lower grade, 1 for the higher one
    const List<_TextData_GachaRateInfo*>& Listed() const { return rankTab == 0 ? lowRankData : highRankData; }
};
