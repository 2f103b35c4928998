// A row of the record book with one of its options.
#pragma once

#include "ui/items/OptionRow.h"

class ListItem_RecordOption : public OptionRow {
public:
    // optionIndex is the option's row in the table. If iStat and iValue are 0, there is no option, and the row is
    // hidden.
    void Setting(int iStat, int iValue, const std::string& effName, uint32_t optionIndex);
    void ClickListItem() override; // chooses this row, if the player may choose one of the drawn options now

    Ref<SceneObject> selectEff; // marks the chosen row
    uint32_t iOptionIndex = 0;

protected:
    bool ShowsEffects() const override;
};
