// Chances of the options of a fortune, with a tab for each type of option. Its source is OptionProbabilities.cpp.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

class _TextData_FortuneInfo;

class UICon_ConfirmWin_FortuneProb : public ProbabilityWindow {
public:
    using UICon::Open;
    void Open(int iFortuneIndex); // iFortuneIndex: the tab of the fortune window
    void ClickSubTab(int index) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

private:
    List<List<_TextData_FortuneInfo*>> types;
    int _iSubTabIndex = 0;
};
