// A row with one option of an item, in the windows where options are exchanged.
#pragma once

#include "ui/items/OptionRow.h"

class ItemLiveData_New;

class ListItem_Trade : public OptionRow {
public:
    void Setting(int iStat, int iValue, const std::string& effName);
    void SetNone();                 // the row stays, and says that there is no option
    void SetText_item_HitRate();    // shows the row, whatever it says
    void Check_On_Off(bool bOnOff); // shows whether the option is locked

protected:
    bool ShowsEffects() const override;
};
