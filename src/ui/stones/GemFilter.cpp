/*
 * Decides which gems a page lists and keeps the sub tabs for it. Choose records the tab as a type
 * and a number, then calls the page's function, which is expected to fetch the list through Gems;
 * that in turn asks Passes about each gem. The tab numbers carry the meaning: GradeTab and
 * ColorTab turn a gem's table row into the tab it belongs to, and both filtering and the dots for
 * new gems rely on them.
 */
#include "ui/stones/GemFilter.h"

#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/items/TextData_Gem.h"
#include "ui/books/UICon_Confirm_StatFilter.h"
#include "ui/framework/UIManager.h"
#include "ui/stones/UICon_Gem.h"

// The tabs: one for all, the grades from the best down, the colours, and one where the player ticks stats.
static constexpr int Grades = Limits::BestGem, Colors = Limits::GemColors;
// Each block starts where the one before ends. With 5 grades and 4 colours, grades would take tabs
// 1 to 5, colours 6 to 9, and the stats tab would be 10.
static constexpr int FirstGrade = GemFilter::AllTab + 1, FirstColor = FirstGrade + Grades,
                     StatsTab = FirstColor + Colors;

GemFilter::GemFilter() {
    const auto add = [this](const std::string& name) { subtabDatas.Add(std::make_shared<SubTabData>(name)); };
    // The tabs must be added in the order of the constants above, since their index is all that
    // tells them apart.
    add(GameMain::GetAutoTranslate("UICon_Gem.GetSubtabData.137.40"));
    for (int grade = Grades; grade >= 1; --grade) add(Words("UI.Gem.Grade." + std::to_string(grade)));
    for (int color = 1; color <= Colors; ++color) add(Words("UI.Gem.Color." + std::to_string(color)));
    add(GameMain::GetAutoTranslate("UICon_Gem.GetSubtabData.159.40"));
    dropdowns = {
        DropdownInfo::Large(GameMain::GetAutoTranslate("UICon_Gem.GetSubtabData.147.40"), FirstGrade, FirstColor - 1),
        DropdownInfo::Large(GameMain::GetAutoTranslate("UICon_Gem.GetSubtabData.157.40"), FirstColor, StatsTab - 1)};
}
int GemFilter::GradeTab(const _TextData_Gem& row) {
    // The best grade lands on FirstGrade and grade 1 on FirstColor - 1, matching the descending
    // loop in the constructor.
    return FirstGrade + Grades - row.iRank;
}
int GemFilter::ColorTab(int color) {
    return FirstColor + color;
}

void GemFilter::Choose(int subTab, const Ref<UICon_Gem>& window, const char* question, std::function<void()> changed) {
    if (subTab >= StatsTab) {
        // Must run before the settings are built, as they take statDatas.
        window->RefreshFilterStatDatas();
        StatFilterSettingInfo settings(window->statDatas,
                                       {window.Get(),
                                        [this, window, changed] {
                                            // Only confirming switches the type. curSubtabNum
                                            // stays untouched, so that cancelling can click the
                                            // former tab again. Both functions hold `this`, so the
                                            // filter must outlive the dialog.
                                            curSubtabType = SubtabType::Option;
                                            changed();
                                            window->MoveScrollToTop();
                                            return true;
                                        }},
                                       {window.Get(), [this, window] { window->OnSubTabClick(curSubtabNum); }},
                                       GameMain::GetAutoTranslate(question));
        return UIManager::instance->Confirm_StatFilter(settings);
    }
    window->MoveScrollToTop();
    curSubtabNum = subTab;
    // The stats tab has already returned above, so whatever is not below FirstColor is a colour.
    curSubtabType = subTab == AllTab ? SubtabType::All : subTab < FirstColor ? SubtabType::Grade : SubtabType::Color;
    changed();
}

bool GemFilter::Passes(const GemData& gem, const UICon_Gem& window) const {
    // The gem must have its textData; Gems checks that before it calls this.
    switch (curSubtabType) {
    case SubtabType::Grade: return GradeTab(*gem.textData) == curSubtabNum;
    case SubtabType::Color: return ColorTab(gem.textData->iType - 1) == curSubtabNum;
    case SubtabType::Option: return window.IsValidStatData(gem);
    default: return true;
    }
}
List<GemRef> GemFilter::Gems(const UICon_Gem& window, bool alsoEquipped) const {
    std::vector<GemRef> found;
    for (const auto& [unique, gem] : Game().dic_gemData)
        if (gem->textData && (alsoEquipped || !gem->IsEquipped()) && Passes(*gem, window)) found.push_back(gem);
    // The negated grade puts higher grades first, then the lower iIndex: (-5, 12) comes before
    // (-4, 3). Equal gems keep the order of dic_gemData.
    std::stable_sort(found.begin(), found.end(), [](const GemRef& a, const GemRef& b) {
        return std::pair(-a->textData->iRank, a->textData->iIndex) <
               std::pair(-b->textData->iRank, b->textData->iIndex);
    });
    return {found.begin(), found.end()};
}

bool GemFilter::MarkNew() {
    for (const auto& tab : subtabDatas) tab->activeBadge = false;
    for (const auto& [unique, gem] : Game().dic_gemData)
        if (gem->textData && gem->ActiveBadge())
            for (int tab : {AllTab, GradeTab(*gem->textData), ColorTab(gem->textData->iType - 1)})
                if (subtabDatas.Has(tab)) subtabDatas[tab]->activeBadge = true;
    return subtabDatas[AllTab]->activeBadge;
}
