/*
 * Turns awakening stats into row text, with names and units looked up by stat index. The comparing
 * row sends its right half through ShowNew both when it is filled and when it is emptied, so the
 * new value and the arrow appear and vanish together. The other row gathers the stats of a step
 * into one label.
 */
#include "ui/growth/guardians/AwakenRows.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_AwakeningInfo.h"

COMPONENT(ListItem_AwakenStat, Component, FIELDS(_Text_StatT, _Text_OldStat, _Text_NewStat, _Obj_Arrow), ACTIONS())
COMPONENT(ListItem_AwakenOptionList, Component, FIELDS(_Text_Title, _Text_Stat), ACTIONS())

void ListItem_AwakenStat::ResetListItem() {
    for (const Ref<Text>& label : {_Text_StatT, _Text_OldStat}) label->SetText("");
    ShowNew("");
    Object().SetActive(false);
}
void ListItem_AwakenStat::ShowNew(const std::string& text) {
    _Text_NewStat->SetText(text.empty() ? "" : TextColours::RichTextColor(TextColours::Risen, text));
    ShowPart(_Text_NewStat, !text.empty());
    ShowPart(_Obj_Arrow, !text.empty());
}
void ListItem_AwakenStat::SetListItem(int iStatIndex, int iOldValue, int iNewValue) {
    Object().SetActive(true);
    const auto [name, unit] = NameAndUnit(iStatIndex);
    _Text_StatT->SetText(name);
    _Text_OldStat->SetText(StatAmount(iOldValue, unit));
    // An old value of 120 with a new one of 150 shows both and the arrow; with a new one of 0 it
    // shows 120 alone.
    ShowNew(iNewValue < 1 ? "" : StatAmount(iNewValue, unit));
}

void ListItem_AwakenOptionList::SetListItem(int iType, int iIndex, int iStep, int iGroup) {
    const TextData_AwakeningInfo& table = TextDataHolder::GetTextData_AwakeningInfo();
    // The group decides only whether the row is visible. Title and stats are filled in either way,
    // and are looked up by iType, iIndex and iStep.
    Object().SetActive(table.m_dicTextData_AwakeningGroupInfo.Contains(iGroup));
    _Text_Title->SetText(
        GameMain::GetTranslationFile("UI.AWAKEN.OPTION_LIST.STAT_TITLE", "<LEVEL>", AwakeningText(iStep)));
    List<std::string> lines;
    for (const auto& [stat, value] : table.GetAwakenStat(iType, iIndex, iStep)) {
        const auto [name, unit] = NameAndUnit(stat);
        lines.Add(StatLine(name, StatAmount(value, unit)));
    }
    _Text_Stat->SetText(Join(lines, "\n"));
}
