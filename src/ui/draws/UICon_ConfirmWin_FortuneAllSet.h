// Lists all sets of a fortune, with a tab for each kind of set. Sets that the player's confirmed steps have reached are
// lit. Its source is OptionProbabilities.cpp.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

class _TextData_FortuneDestinyInfo;

class Listitem_FortuneAllSet : public Component {
public:
    void Set(const _TextData_FortuneDestinyInfo& row);
    void SetTextColor(bool bActive);

    Ref<Text> Text_SetName, Text_Effect;

    Listitem_FortuneAllSet() : Component(Steps::None) {}
};

class UICon_ConfirmWin_FortuneAllSet : public ProbabilityWindow {
public:
    using UICon::Open;
    void Open(int iFortuneIndex);
    void ClickSubTab(int index) override;

    List<Ref<Listitem_FortuneAllSet>> _ListItem_FortuneAllSet;

private:
    List<int> kinds; // the kind of set for each tab
    int _iFortuneIndex = 0;
};
