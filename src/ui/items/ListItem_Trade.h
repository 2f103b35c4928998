// A row of the windows that exchange the options of an item.
#pragma once

#include "ui/items/OptionRow.h"

class ItemLiveData_New;

class ListItem_Trade : public OptionRow {
public:
    void Setting(int iStat, int iValue, const std::string& effName);
    void SetNone();                 // stays, and says that there is no option
    void SetText_item_HitRate();    // shows it again with the option that it had
    void Check_On_Off(bool bOnOff); // its lock

protected:
    bool ShowsEffects() const override;
};
