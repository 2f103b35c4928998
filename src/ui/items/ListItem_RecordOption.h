// A row of the record book's options.
#pragma once

#include "ui/items/OptionRow.h"

class ListItem_RecordOption : public OptionRow {
public:
    // optionIndex is the option's row in the table. Stat 0 with value 0 is no option and hides the row.
    void Setting(int iStat, int iValue, const std::string& effName, uint32_t optionIndex);
    void ClickListItem() override; // chooses this row, while one of the drawn options can be

    Ref<SceneObject> selectEff; // marks the chosen row
    uint32_t iOptionIndex = 0;

protected:
    bool ShowsEffects() const override;
};
