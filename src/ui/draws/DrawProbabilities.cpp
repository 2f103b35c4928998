// Chances of what is drawn from the table of draws.
#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/draws/UICon_ConfirmWin_AlchemyProb.h"
#include "ui/draws/UICon_ConfirmWin_SynthesisProb.h"
#include "ui/draws/UICon_Confirm_GachaProb.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_Confirm_GachaProb, UICon, FIELDS(infinitScroll), ACTIONS())
COMPONENT(UICon_ConfirmWin_AlchemyProb, GradeProbabilityWindow, FIELDS(_Image_Type), ACTIONS(ClickSubType))
COMPONENT(UICon_ConfirmWin_SynthesisProb, GradeProbabilityWindow, FIELDS(), ACTIONS())

static constexpr int Grades = 6;

static const TextData_GachaRateInfo& Rates() {
    return TextDataHolder::GetTextData_GachaRateInfo();
}

// --- A draw

void UICon_Confirm_GachaProb::Open(int index) {
    const auto* group = Rates().m_dicMapping.Find(index);
    if (!group) return;
    UICon::Open();
    // The first that is shown decides of what kind all are; what its table lacks is left out.
    rows.Clear();
    kind = group->Last()->Kind();
    for (int i = group->Count() - 1; i >= 0; --i)
        if (OutcomeOf(kind, (*group)[i]->iGacha_RandomIDX)) rows.Add((*group)[i]);
    infinitScroll->ScrollListSet(rows.Count());
}
void UICon_Confirm_GachaProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    if (!line || !rows.Has(listArr)) return;
    const _TextData_GachaRateInfo& row = *rows[listArr];
    line->Set(InGradeColor(OutcomeOf(kind, row.iGacha_RandomIDX)->Grade, row.strGacha_Name),
              FormatNumber(static_cast<float>(row.iGacha_Percent) / 1'000'000 * 100, "F4") + "%");
}

// --- The goblin jar

static const TextData_Alchemy& Jar() {
    return TextDataHolder::GetTextData_Alchemy();
}
static std::string JarGrade(int grade) {
    static constexpr const char* Names[Grades]{"UI.ALCHEMY.GRADE.NORMAL",   "UI.ALCHEMY.GRADE.COMMON",
                                               "UI.ALCHEMY.GRADE.UNCOMMON", "UI.ALCHEMY.GRADE.RARE",
                                               "UI.ALCHEMY.GRADE.HERO",     "UI.ALCHEMY.GRADE.LEGEND"};
    return grade >= 1 && grade <= Grades ? Words(Names[grade - 1]) : "";
}

// What is bound stands in the table behind what isn't, in the same order.
static int FirstRange(bool isBound) {
    return isBound ? Jar().iLastNoneBoundTypeIndex + 1 : 1;
}

void UICon_ConfirmWin_AlchemyProb::Open(int iAlchemyDrawIndex, bool bBound) {
    if (!Jar().m_dicTextData_AlchemyDraw.Contains(iAlchemyDrawIndex)) return;
    UICon::Open();
    _bBound = bBound;
    const bool isOfBound = iAlchemyDrawIndex >= FirstRange(true);
    place = iAlchemyDrawIndex - FirstRange(isOfBound);
    unfolded = None;
    ClickSubType(bBound ? Bound : Traded);
    ShowRow();
}
const _TextData_Alchemy* UICon_ConfirmWin_AlchemyProb::Row() const {
    return Jar().m_dicTextData_AlchemyDraw.Get(FirstRange(_bBound) + place);
}
void UICon_ConfirmWin_AlchemyProb::SetSubTab() {
    List<std::string> names;
    for (const auto& [index, row] : Jar().m_dicTextData_AlchemyDraw)
        if (row->iBelonging != 1)
            names.Add(
                ReplaceAll(Words("UI.ALCHEMY.POINTS"), "#", Amount(row->iPointMin) + " ~ " + Amount(row->iPointMax)));
    ShowSubTabs(names);
}
// Pressed once more, a header folds up. Its ranges stand below it.
void UICon_ConfirmWin_AlchemyProb::ClickSubType(Header header) {
    unfolded = header == unfolded ? None : header;
    for (int i = 0; i < _Image_Type.Count(); ++i) {
        _Image_Type[i]->SetSprite(
            UIManager::instance->GetSprite(i == unfolded ? "Icon_Up" : "Icon_Down", AtlasType::BundleUIAtlas));
        _Image_Type[i]->Object().GetComponentInParent<Button>()->Object().SetSiblingIndex(i);
    }
    if (unfolded == None) return ShowSubTabs({});
    SetSubTab();
    for (int i = 0; i < _Text_SubTabList.Count(); ++i) SubTab(i)->SetSiblingIndex(unfolded + 1 + i);
    const Header ofShown = _bBound ? Bound : Traded;
    MarkSubTab(unfolded == ofShown ? place : -1);
}
void UICon_ConfirmWin_AlchemyProb::ClickSubTab(int index) {
    _bBound = unfolded == Bound;
    place = index;
    ShowRow();
}
void UICon_ConfirmWin_AlchemyProb::ShowRow() {
    MarkSubTab(place);
    List<Share> shares;
    if (const _TextData_Alchemy* row = Row())
        for (const auto& [grade, weight] : row->dic_ProbRank)
            if (weight != 0)
                shares.Add({grade, JarGrade(grade), static_cast<float>(weight) / static_cast<float>(row->iProbMax)});
    ShowGrades(shares);
    ClickRankTab(0);
}
void UICon_ConfirmWin_AlchemyProb::ClickRankTab(int iRankTabIndex) {
    MarkGrade(iRankTabIndex);
    const _TextData_Alchemy* row = Row();
    if (!row || !row->List_GachaRate.Has(iRankTabIndex)) return;
    const auto* group = Rates().m_dicMapping.Find(row->List_GachaRate[iRankTabIndex]);
    if (!group) return;
    rows = *group;
    infinitScroll->ScrollListSet(rows.Count());
}
void UICon_ConfirmWin_AlchemyProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    if (line && rows.Has(listArr))
        line->SetOutcome(GachaRateType::ITEM, rows[listArr]->iGacha_RandomIDX, rows[listArr]->iGacha_Percent, _bBound);
}

// --- Syntheses

void UICon_ConfirmWin_SynthesisProb::Open(enum_UICon openUI) {
    using Kind = enum_UICon;
    struct Source {
        Kind Window;
        GachaRateType Type;
        int Group; // of the rate table; those of the grades follow it
    };
    static constexpr Source Sources[]{{Kind::UICon_Suho, GachaRateType::PET, 100},
                                      {Kind::UICon_Transform, GachaRateType::TRANSFORM, 200},
                                      {Kind::UICon_ZodiacStone, GachaRateType::EIGHTSTONE, 300},
                                      {Kind::UICon_Gem, GachaRateType::GEM, 400}};
    const auto* source =
        std::find_if(std::begin(Sources), std::end(Sources), [&](const Source& one) { return one.Window == openUI; });
    if (source == std::end(Sources)) return;
    kind = source->Type;
    firstGroup = source->Group;
    UICon::Open();
    List<std::string> names;
    for (int grade = 1; grade <= Grades; ++grade) names.Add(GameNames::GetGradeName(grade));
    ShowSubTabs(names);
    ClickSubTab(0);
}
int UICon_ConfirmWin_SynthesisProb::GradeOf(const _TextData_GachaRateInfo& row) const {
    const std::optional<Outcome> outcome = OutcomeOf(kind, row.iGacha_RandomIDX);
    return outcome ? outcome->Grade : 0;
}
static float WeightOf(const List<_TextData_GachaRateInfo*>& outcomes) {
    float sum = 0;
    for (const _TextData_GachaRateInfo* row : outcomes) sum += static_cast<float>(row->iGacha_Percent);
    return sum;
}
void UICon_ConfirmWin_SynthesisProb::ClickSubTab(int index) {
    MarkSubTab(index);
    lowRankData.Clear();
    highRankData.Clear();
    List<Share> shares;
    if (const auto* group = Rates().m_dicMapping.Find(firstGroup + index + 1); group && !group->Empty()) {
        const int low = GradeOf(*(*group)[0]), high = GradeOf(*group->Last());
        for (_TextData_GachaRateInfo* row : *group) {
            const int grade = GradeOf(*row);
            if (grade == low)
                lowRankData.Add(row);
            else if (grade == high)
                highRankData.Add(row);
        }
        const float all = WeightOf(*group);
        const auto name = [](int grade) { return grade < 1 || grade > Grades ? "" : GameNames::GetGradeName(grade); };
        shares.Add({low, name(low), WeightOf(lowRankData) / all});
        if (high != low) shares.Add({high, name(high), WeightOf(highRankData) / all});
    }
    ShowGrades(shares);
    ClickRankTab(0);
}
void UICon_ConfirmWin_SynthesisProb::ClickRankTab(int iRankTabIndex) {
    MarkGrade(iRankTabIndex);
    rankTab = iRankTabIndex;
    infinitScroll->ScrollListSet((rankTab == 0 ? lowRankData : highRankData).Count());
}
void UICon_ConfirmWin_SynthesisProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    const List<_TextData_GachaRateInfo*>& rows = rankTab == 0 ? lowRankData : highRankData;
    if (line && rows.Has(listArr))
        line->SetOutcome(kind, rows[listArr]->iGacha_RandomIDX, rows[listArr]->iGacha_Percent);
}
