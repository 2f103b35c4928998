/*
 * Lists what each grade of gem set gives for one page of gems, and marks the rows that the page
 * has reached. Opening passes through the base class and then clicks the tab of the wanted page.
 * That leads to the callback set in Init, which looks up the page's sets in the table, asks
 * UICon_Gem for the reached grade and fills one row for each set.
 */
#include "ui/stones/UICon_ConfirmWin_GemAllSet.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "ui/framework/UIManager.h"
#include "ui/stones/GemTexts.h"
#include "ui/stones/UICon_Gem.h"

COMPONENT(ListItem_GemAllSet, Component, FIELDS(Text_SetName, Text_Effect), ACTIONS())
COMPONENT(UICon_ConfirmWin_GemAllSet, UIConBase_Tab, FIELDS(GemAllSets), ACTIONS())
OPTIONAL(UICon_ConfirmWin_GemAllSet, MainTabContent) // the window has no main tabs

void ListItem_GemAllSet::Init(const _TextData_GemSet& gemSetInfo, bool enabled) {
    for (const Ref<Text>& label : {Text_SetName, Text_Effect})
        TextColours::PaintReached(label, enabled, TextColours::EffectsOf::Gems);
    Text_SetName->SetText(Words("UI.Gem.GradeSet." + std::to_string(gemSetInfo.iMinRank)));
    std::string effects;
    for (const auto& option : gemSetInfo.SetOptions) effects += GemTexts::Line(option.iStat, option.iValue) + "\n";
    Text_Effect->SetText(effects);
}

void UICon_ConfirmWin_GemAllSet::Init() {
    SubTabDatas pages;
    // The words count from 1 and the tabs from 0, so tab 0 bears the words of page 1.
    for (int page = 1; page <= Limits::GemPages; ++page)
        pages.Add(std::make_shared<SubTabData>(Words("UI.Gem.EquipPage." + std::to_string(page))));
    SetSubTab([this](int page) { OnSubtab(page); }, pages);
}
void UICon_ConfirmWin_GemAllSet::Open(int curPageIdx) {
    UIConBase_Tab::Open();
    OnSubTabClick(curPageIdx);
}
void UICon_ConfirmWin_GemAllSet::OnSubtab(int subtabIdx) {
    const auto& sets = TextDataHolder::GetTextData_GemSetInfo().pageRankCache;
    if (!sets.Has(subtabIdx)) return;
    const int reached = UICon_Gem::GetEquipPageSet(subtabIdx);
    int rows = 0;
    // Grades begin at 1, and one without a set gets no row, so rows are counted apart from grades.
    // If only grades 3 and 5 have sets, these fill rows 0 and 1; with grade 4 reached, row 0 is
    // enabled and row 1 is not.
    for (int grade = 1; grade < sets[subtabIdx].Count(); ++grade)
        if (const _TextData_GemSet* set = sets[subtabIdx][grade]) {
            UIManager::CheckAndCreateTab(GemAllSets, rows);
            GemAllSets[rows++]->Init(*set, reached >= grade);
        }
    UIManager::ActiveTab(GemAllSets, rows);
}
