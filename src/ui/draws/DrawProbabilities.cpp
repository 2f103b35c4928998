// Windows with the chances of draws and of syntheses, both from the table of draws.
#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "protocol/DrawChances.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/draws/UICon_ConfirmWin_SynthesisProb.h"
#include "ui/draws/UICon_Confirm_GachaProb.h"
#include "ui/framework/InfinitScroll.h"

COMPONENT(UICon_Confirm_GachaProb, UICon, FIELDS(infinitScroll), ACTIONS())
COMPONENT(UICon_ConfirmWin_SynthesisProb, GradeProbabilityWindow, FIELDS(), ACTIONS())

static const TextData_GachaRateInfo& Rates() {
    return TextDataHolder::GetTextData_GachaRateInfo();
}

// --- A draw

void UICon_Confirm_GachaProb::Open(int index) {
    // An index without a group leaves the window closed, as this check comes before UICon::Open.
    const auto* group = Rates().m_dicMapping.Find(index);
    if (!group) return;
    UICon::Open();
    // Backwards, as the table ends with the best piece. Rows whose piece is missing in its own table are left out.
    rows.Clear();
    for (int i = group->Count() - 1; i >= 0; --i)
        if (OutcomeOf((*group)[i]->Kind(), (*group)[i]->iGacha_RandomIDX)) rows.Add((*group)[i]);
    infinitScroll->ScrollListSet(rows.Count());
}
void UICon_Confirm_GachaProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    if (!line || !rows.Has(listArr)) return;
    const _TextData_GachaRateInfo& row = *rows[listArr];
    // The outcome is used without a check because Open kept only rows that have one. A new way of
    // filling rows has to keep that rule.
    line->Set(InGradeColor(OutcomeOf(row.Kind(), row.iGacha_RandomIDX)->Grade, row.strGacha_Name),
              ChanceOfDraw(row.iGacha_Percent));
}

// --- Syntheses

static GachaType JoinedIn(enum_UICon window) {
    switch (window) {
    case enum_UICon::UICon_Suho: return GachaType::SUHO;
    case enum_UICon::UICon_Transform: return GachaType::TRANSFORM;
    case enum_UICon::UICon_ZodiacStone: return GachaType::ZODIAC;
    case enum_UICon::UICon_Gem: return GachaType::GEM;
    default: return GachaType::Null;
    }
}
void UICon_ConfirmWin_SynthesisProb::Open(enum_UICon openUI) {
    // Windows that join nothing give Null, and then the window stays closed. joined must be set
    // before ClickSubTab, which picks the group with it.
    joined = JoinedIn(openUI);
    if (joined == GachaType::Null) return;
    UICon::Open();
    List<std::string> names;
    for (int grade = 1; grade <= bestRank; ++grade) names.Add(GameNames::GetGradeName(grade));
    ShowSubTabs(names);
    ClickSubTab(0);
}
// Gives 0 for a row whose piece isn't found. Real grades start at 1, so such a row can't be taken
// for one of them.
static int GradeOf(const _TextData_GachaRateInfo& row) {
    const std::optional<Outcome> outcome = OutcomeOf(row.Kind(), row.iGacha_RandomIDX);
    return outcome ? outcome->Grade : 0;
}
static float WeightOf(const List<_TextData_GachaRateInfo*>& outcomes) {
    float sum = 0;
    for (const _TextData_GachaRateInfo* row : outcomes) sum += static_cast<float>(row->iGacha_Percent);
    return sum;
}
// Splits the outcomes of joining one grade into the lowest and the highest result. The table's
// order matters, as the first row sets the low grade and the last row the high one. With weights
// 60 and 20 for grade 2 and 20 for grade 3, the sum is 100 and the shares are 0.8 and 0.2.
void UICon_ConfirmWin_SynthesisProb::ClickSubTab(int index) {
    MarkSubTab(index);
    lowRankData.Clear();
    highRankData.Clear();
    List<Share> shares;
    // Tabs count from 0 and grades from 1, so tab 0 stands for joining grade 1. The test for an
    // empty group protects the access to its first and last row below.
    if (const auto* group = Rates().m_dicMapping.Find(GroupOfJoining(joined, index + 1)); group && !group->Empty()) {
        const int low = GradeOf(*(*group)[0]), high = GradeOf(*group->Last());
        for (_TextData_GachaRateInfo* row : *group) {
            const int grade = GradeOf(*row);
            if (grade == low)
                lowRankData.Add(row);
            else if (grade == high)
                highRankData.Add(row);
        }
        // The sum covers the whole group. A row with a grade between low and high is in neither
        // list but still counts here, and the two shares then add up to less than 1.
        const float all = WeightOf(*group);
        const auto name = [](int grade) { return grade < 1 || grade > bestRank ? "" : GameNames::GetGradeName(grade); };
        shares.Add({low, name(low), WeightOf(lowRankData) / all});
        // If all rows have one grade, they are all in lowRankData, and a second share would just
        // repeat that grade with a weight of 0.
        if (high != low) shares.Add({high, name(high), WeightOf(highRankData) / all});
    }
    ShowGrades(shares);
    ClickRankTab(0);
}
void UICon_ConfirmWin_SynthesisProb::ClickRankTab(int iRankTabIndex) {
    MarkGrade(iRankTabIndex);
    rankTab = iRankTabIndex;
    // SetListItem reads the same Listed(), so rankTab has to be set before the scroll list asks
    // for its lines.
    infinitScroll->ScrollListSet(Listed().Count());
}
void UICon_ConfirmWin_SynthesisProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    const auto& rows = Listed();
    if (line && rows.Has(listArr))
        line->SetOutcome(rows[listArr]->Kind(), rows[listArr]->iGacha_RandomIDX, rows[listArr]->iGacha_Percent);
}
