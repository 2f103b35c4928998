/*
 * Hides all rows, then fills one for each step of awakening that the tables hold for the chosen
 * spirit.
 */
#include "ui/growth/guardians/UICon_Confirm_AwakenOption_List.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "tables/growth/TextData_AwakeningInfo.h"
#include "ui/growth/guardians/AwakenRows.h"

COMPONENT(UICon_Confirm_AwakenOption_List, UICon, FIELDS(_List_OptionList), ACTIONS())

void UICon_Confirm_AwakenOption_List::Open(int iType, int iIndex) {
    UICon::Open();
    for (const auto& row : _List_OptionList) ShowPart(row, false);
    const List<int> steps = TextData_AwakeningInfo::GroupsOf(iType, iIndex);
    // Steps count from 1 and rows from 0, so row 0 shows step 1; the shorter list ends the loop.
    for (int i = 0; i < std::min(steps.Count(), _List_OptionList.Count()); ++i)
        _List_OptionList[i]->SetListItem(iType, iIndex, i + 1, steps[i]);
}
