// Chances of divine natures, with a tab for each item that gives them. Its source is OptionProbabilities.cpp.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

struct OptionRoll;
enum class enum_SinsungType : int32_t;

class UICon_ConfirmWin_SinsungProb : public ProbabilityWindow {
public:
    using UICon::Open;
    void Open(enum_SinsungType type);     // for guardians or transforms
    void ClickSubTab(int index) override; // index: in items
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

private:
    struct Option {
        int Stat, Least, Most;
        int Part; // the chance in millionths
    };
    List<const OptionRoll*> items; // the item of each tab
    List<Option> options;
};
