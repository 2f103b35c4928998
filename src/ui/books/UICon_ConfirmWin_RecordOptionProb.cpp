/*
 * Lists the options of one group with their chances. Open looks the group up in the tables and
 * sets the length of the list, and SetListItem then writes one option into a row by its place.
 */
#include "ui/books/UICon_ConfirmWin_RecordOptionProb.h"

#include "engine/ClassInfo.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordBook.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/framework/InfinitScroll.h"

COMPONENT(UICon_ConfirmWin_RecordOptionProb, UICon, FIELDS(infinitScroll), ACTIONS())

void UICon_ConfirmWin_RecordOptionProb::Open(int groupIndex) {
    UICon::Open();
    const auto* group =
        TextDataHolder::GetTextData_RecordOptionInfo().m_dicTextData_RecordOption_For_OptionGroup.Find(groupIndex);
    if (!group) return;
    // Copies the pointers, not the table rows they point to. This comes before ScrollListSet, so
    // that rows filled from then on use the new group.
    options = *group;
    infinitScroll->ScrollListSet(options.Count());
}
void UICon_ConfirmWin_RecordOptionProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    if (!line || !options.Has(listArr)) return;
    const _TextData_RecordOption& option = *options[listArr];
    line->Set(option.iAbilityType, option.iAbilityValue, option.iPercent, option.strEffName);
}
