// Chances of divine natures, by the item that gives them. See OptionProbabilities.cpp.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

struct OptionRoll;
enum class enum_SinsungType : int32_t;

class UICon_ConfirmWin_SinsungProb : public ProbabilityWindow {
public:
    using UICon::Open;
    void Open(enum_SinsungType type);
    void ClickSubTab(int index) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

private:
    struct Option {
        int Stat, Least, Most, Part;
    };
    List<const OptionRoll*> items; // of the sub tabs
    List<Option> options;
};
