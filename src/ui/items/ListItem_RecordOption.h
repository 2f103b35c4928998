// A row of the record book's options.
#pragma once

#include "ui/items/OptionRow.h"

class ListItem_RecordOption : public OptionRow {
public:
    void Setting(int iStat, int iValue, const std::string& effName, uint32_t optionIndex);
    using ListItem::ClickListItem;
    void ClickListItem(int iIndex); // chooses it, while a choice is open

    Ref<SceneObject> selectEff;
    uint32_t iOptionIndex = 0;

protected:
    bool ShowsEffects() const override;
};
