#include "ui/items/OptionRow.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"

COMPONENT(OptionRow, ListItem, FIELDS(Text_Stat, Text_StatValue), ACTIONS())

std::string OptionRow::StatLine(int stat, int value) {
    return TextData_ItemInfo::GetItem_Stat(stat, ToText(value), true, true, true);
}

bool OptionRow::ShowOption(int iStat, int iValue, const std::string& effName) {
    bool isOption = iStat != 0 || iValue != 0;
    Object().SetActive(isOption);
    if (!isOption) return false;
    ShowPart(Text_Stat, true);
    ShowPart(Text_StatValue, true);
    ShowPart(_Obj_LockCon, true);
    Set_OptionListEff(effName);
    const List<std::string> parts = Split(StatLine(iStat, iValue), ":");
    bool hasValue = parts.Count() > 1;
    Text_Stat->SetText(parts[0]);
    Text_StatValue->SetText(hasValue ? StatAmount(iValue, Contains(parts[1], "%") ? "%" : "") : "");
    if (hasValue) TextColours::SetTextColor(enum_TextColor::Yellow, Text_StatValue);
    return true;
}

void OptionRow::Set_OptionListEff(const std::string& effName) {
    if (ShowsEffects()) effects.Show(Object(), effName);
}
