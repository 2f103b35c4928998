/*
 * Compares one stat of an item at its present step with the same stat after an enhancement.
 * SetListItem looks up whether the item has the stat, computes both values from the tables for the
 * given quality, and colours the new one by the direction of the change. No live item is needed,
 * just its index and steps.
 */
#include "ui/enhancement/ListItem_UpgradeStat.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

COMPONENT(ListItem_UpgradeStat, Component, FIELDS(_Text_StatT, _Text_OldStat, _Text_NewStat, _Obj_Arrow), ACTIONS())

static const char* ColourOfChange(int steps) {
    // The colour follows the number of steps and not the two values, so a stat that stays equal
    // over a gained step still gets the colour of a rise.
    if (steps == 0) return "#FFFFFF";
    return steps > 0 ? TextColours::Risen : TextColours::Fallen;
}
void ListItem_UpgradeStat::SetListItem(int iItemIndex, int Key, int Upgrade, int iNewStep, int quality) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(iItemIndex);
    const List<int>* values = row ? row->dicItem_Stats.Find(Key) : nullptr;
    Object().SetActive(values != nullptr);
    if (!values) return;
    _Text_StatT->SetText(GameNames::StatName(Key));
    const auto at = [&](int step) { // computed like in the window with the item's details
        const auto stats = TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(iItemIndex, quality, step);
        const Item_GetStr_Diff* stat = stats.Find(Key);
        // A stat that is missing at this step counts as 0.
        return stat ? stat->GetValue() : 0;
    };
    const int highest = ItemLiveData_New::HighestStep(iItemIndex);
    const std::string unit = GameNames::StatUnit(Key);
    _Text_OldStat->SetText(StatAmount(at(Upgrade), unit));
    // The new step is kept within the table's range. If the highest step is 10, an item at 9 that
    // gains 3 shows the value of step 10, and one at 2 that loses 3 shows that of step 0.
    _Text_NewStat->SetText(TextColours::RichTextColor(
        ColourOfChange(iNewStep), StatAmount(at(std::clamp(Upgrade + iNewStep, 0, highest)), unit)));
    // At the highest step just the present value remains, whatever iNewStep is.
    ShowPart(_Obj_Arrow, Upgrade < highest);
    ShowPart(_Text_NewStat, Upgrade < highest);
}
