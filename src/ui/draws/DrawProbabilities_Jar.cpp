// Window with the chances of the goblin jar. They depend on the points of the materials, and on whether one is bound.
#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Alchemy.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/draws/UICon_ConfirmWin_AlchemyProb.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_ConfirmWin_AlchemyProb, GradeProbabilityWindow, FIELDS(_Image_Type), ACTIONS(ClickSubType))

static const TextData_Alchemy& Jar() {
    return TextDataHolder::GetTextData_Alchemy();
}
static std::string JarGrade(int grade) {
    using Grade = enum_ItemRank_Harvolen;
    // The range is checked before the cast, so that a number outside the enum never reaches
    // EnumName. Such a grade gets an empty name.
    const bool isKnown = grade >= ToInt(Grade::Normal) && grade <= bestRank;
    return isKnown ? Words("UI.ALCHEMY.GRADE." + ToUpper(EnumName(Grade{grade}))) : "";
}

void UICon_ConfirmWin_AlchemyProb::Open(int iAlchemyDrawIndex, bool bBound) {
    const _TextData_Alchemy* first = Jar().m_dicTextData_AlchemyDraw.Get(iAlchemyDrawIndex);
    if (!first) return;
    UICon::Open();
    _bBound = bBound;
    // Unfold and ShowRow read _bBound and place, so both are set first. The maximum keeps place
    // from being negative if the row isn't found among the ranges.
    place = std::max(0, Jar().RowsOf(bBound).IndexOf(first));
    Unfold(bBound ? Bound : Traded);
    ShowRow();
}
// Looks the row up anew from _bBound and place on each call. The pointer leads to a row of the
// table, not into the local list, so it stays valid after the return.
const _TextData_Alchemy* UICon_ConfirmWin_AlchemyProb::Row() const {
    const auto ranges = Jar().RowsOf(_bBound);
    return ranges.Has(place) ? ranges[place] : nullptr;
}
void UICon_ConfirmWin_AlchemyProb::SetSubTab() {
    List<std::string> names;
    for (const _TextData_Alchemy* row : Jar().RowsOf(unfolded == Bound))
        names.Add(ReplaceAll(Words("UI.ALCHEMY.POINTS"), "#",
                             FromToText(ScoreText(row->iPointMin), ScoreText(row->iPointMax))));
    ShowSubTabs(names);
}
void UICon_ConfirmWin_AlchemyProb::ClickSubType(Header header) {
    // A click on the open header closes it. The chances shown stay, since neither _bBound nor
    // place changes here.
    Unfold(header == unfolded ? None : header);
}
// The ranges of points stand below the open header.
void UICon_ConfirmWin_AlchemyProb::Unfold(Header header) {
    unfolded = header;
    for (int i = 0; i < _Image_Type.Count(); ++i) {
        TurnFoldArrow(&_Image_Type[i]->Object(), i == unfolded);
        // The headers first go to the places 0, 1 and so on, whatever stood between them before.
        // The tabs are then put in behind the open one: with header 0 open and three ranges, they
        // take the places 1, 2 and 3, and header 1 moves to 4.
        _Image_Type[i]->Object().GetComponentInParent<Button>()->Object().SetSiblingIndex(i);
    }
    if (unfolded == None) return ShowSubTabs({});
    SetSubTab();
    for (int i = 0; i < _Text_SubTabList.Count(); ++i) SubTab(i)->SetSiblingIndex(unfolded + 1 + i);
    const Header ofShown = _bBound ? Bound : Traded;
    // The player can open one header while the chances still belong to a range of the other. No
    // tab is marked then, as place counts within the list that isn't unfolded.
    MarkSubTab(unfolded == ofShown ? place : -1);
}
void UICon_ConfirmWin_AlchemyProb::ClickSubTab(int index) {
    // Only a click on a range makes the unfolded list the shown one. Both values must be set
    // before ShowRow, which finds its row by them.
    _bBound = unfolded == Bound;
    place = index;
    ShowRow();
}
void UICon_ConfirmWin_AlchemyProb::ShowRow() {
    MarkSubTab(place);
    List<Share> shares;
    // A weight is turned into a share of iProbMax, so 2500 of 10000 gives 0.25. Grades with a
    // weight of 0 get no tab, which keeps the tab numbers equal to the places in List_GachaRate.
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
    // Like the tabs, List_GachaRate leaves out the grades without a chance.
    if (!row || !row->List_GachaRate.Has(iRankTabIndex)) return;
    const auto* group =
        TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(row->List_GachaRate[iRankTabIndex]);
    if (!group) return;
    rows = *group;
    infinitScroll->ScrollListSet(rows.Count());
}
// The outcomes are always looked up as items, whatever kind the row names, and _bBound goes along
// from the chosen range.
void UICon_ConfirmWin_AlchemyProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    if (line && rows.Has(listArr))
        line->SetOutcome(GachaRateType::ITEM, rows[listArr]->iGacha_RandomIDX, rows[listArr]->iGacha_Percent, _bBound);
}
