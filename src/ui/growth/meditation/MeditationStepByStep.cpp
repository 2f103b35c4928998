/*
 * Lists the steps of one meditation tab with the stats of each. Open collects the table indexes of
 * the steps and gives their count to the scroll list; SetListItem then fills a row from the index
 * at its place. The info panel is hidden meanwhile, and Close brings it back.
 */
#include "ui/growth/meditation/MeditationStepByStep.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/MeditationTables.h"
#include "ui/books/StatSums.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/meditation/MeditationRows.h"
#include "ui/growth/meditation/UICon_Meditation.h"

COMPONENT(MeditationStepByStep, UICon, FIELDS(_InfinitScroll, _Text_TabDetail), ACTIONS())

void MeditationStepByStep::Open(int iTab) {
    UICon::Open();
    ShowPart(_InfoCon, false);
    const TextData_MeditationInfo& table = TextDataHolder::GetTextData_MeditationInfo();
    // Close also shows the info panel again, which was hidden just above.
    if (!table.m_dicTextData_MeditationTabInfo.Contains(iTab)) return Close();
    _iStep = Game().Dic_MeditationStep.Get(iTab);
    _List_Index.Clear();
    // Step 0 is left out, as it is no step to reach.
    for (const auto& [index, step] : table.m_dicTextData_MeditationInfo)
        if (step->iTab == iTab && step->iStep != 0) _List_Index.Add(index);
    _Text_TabDetail->SetText(ReplaceAll(Words("UI.MEDITATION.TAB_NAME") + " " + Words("UI.MEDITATION.DETAIL_DATA"),
                                        "<TAB_NAME>", table.GetTabName(iTab)));
    _InfinitScroll->ScrollListSet(_List_Index.Count());
    _InfinitScroll->SetLine(_iStep);
}

void MeditationStepByStep::Close() {
    ShowPart(_InfoCon, true);
    UICon::Close();
}

void MeditationStepByStep::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_MeditationStat> line = listItem.As<ListItem_MeditationStat>();
    if (!line) return;
    // listArr is a place in _List_Index, not a table index, so the lookup takes two stages.
    const _TextData_MeditationInfo& step =
        *TextDataHolder::GetTextData_MeditationInfo().m_dicTextData_MeditationInfo[_List_Index[listArr]];
    Dictionary<int, int> stats;
    UICon_Meditation::AddStats(step, stats);
    // At step 5 of the player, rows 1 to 5 count as reached and row 6 doesn't.
    line->SetListItem(UICon_Meditation::StepTitle(step), StatSumLines(stats), _iStep >= step.iStep);
}
