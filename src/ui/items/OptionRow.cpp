/*
 * Fills the stat, value, lock and effect of an option row; derived rows decide through
 * ShowsEffects when effects appear.
 */
#include "ui/items/OptionRow.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "tables/items/TextData_ItemInfo.h"

COMPONENT(OptionRow, ListItem, FIELDS(Text_Stat, Text_StatValue), ACTIONS())

bool OptionRow::ShowOption(int iStat, int iValue, const std::string& effName) {
    // Only two zeros mean no option: stat 5 with value 0 is still shown.
    bool isOption = iStat != 0 || iValue != 0;
    Object().SetActive(isOption);
    if (!isOption) return false;
    ShowPart(Text_Stat, true);
    ShowPart(Text_StatValue, true);
    // A derived row may have hidden the lock, as ListItem_Trade::SetNone does.
    ShowPart(_Obj_LockCon, true);
    Set_OptionListEff(effName);
    TextData_ItemInfo::GetStatData(iStat, iValue, Text_Stat, Text_StatValue);
    TextColours::SetTextColor(TextColours::OfOption(effName, TextColours::OptionsIn::Rows), Text_StatValue);
    return true;
}

void OptionRow::Set_OptionListEff(const std::string& effName) {
    if (ShowsEffects()) effects.Show(Object(), effName);
}
