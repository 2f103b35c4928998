/*
 * Joins several tables into one view: a station's row gives the chance at a level, the evolution
 * table gives a grade its group of results, and the draw table lists the pieces of that group.
 * Open reads the first two once, sets up the tabs and the slider, and then calls SetList. A click
 * on a tab or a move of the slider changes _curSourceRank or _curGaegyeongLevel and leads to
 * SetList too, which works everything out again from these two values. SetListItem fills the lines
 * from the _curGachaList that SetList has stored.
 */
#include "ui/draws/UICon_ConfirmWin_MapaeProb.h"

#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"

COMPONENT(UICon_ConfirmWin_MapaeProb, UICon,
          FIELDS(_Slider_StationLv, _Text_SelectedLevel, _Text_SucResult, _Text_SucProb, _Text_FailProb, _InfinitScroll,
                 _Obj_RankTabs, _Obj_SelectedRankTabs, _Text_Ranks),
          ACTIONS(OnRankTabClicked, OnSliderChanged))

// All stations let tablets evolve with the same chances, so the rows of the first station are read.
static constexpr int Station = 1;

// The evolution table is keyed by tablet, so the grade of a row comes from the tablet table. The
// first row with a group other than 0 decides for its grade, which relies on all tablets of a
// grade sharing one group.
void UICon_ConfirmWin_MapaeProb::ReadTables() {
    _Dict_GaegyeongInfo = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.Get(Station);
    const auto& tablets = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each;
    for (const auto& [index, row] : TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeEvolutionInfo) {
        const auto* tablet = tablets.Get(index);
        if (!tablet)
            Log::Error("{}는 없는 마패 인덱스입니다", index);
        else if (_gachaRateGroups.Has(tablet->iMapae_Rank) && _gachaRateGroups[tablet->iMapae_Rank] == 0)
            _gachaRateGroups[tablet->iMapae_Rank] = row->iGrowUp_EvolveResult;
    }
}

void UICon_ConfirmWin_MapaeProb::Open(int curLevel, int curGrade) {
    UICon::Open();
    if (_Dict_GaegyeongInfo.Empty()) ReadTables();
    int least = std::numeric_limits<int>::max(), most = -1;
    for (const auto& [level, row] : _Dict_GaegyeongInfo) {
        least = std::min(least, level);
        most = std::max(most, level);
    }
    SetRankTab();
    Choose(curGrade);
    // The level is clamped to the same ends as the slider: with levels 1 to 10, a curLevel of 0
    // shows 1 and a curLevel of 12 shows 10.
    _Slider_StationLv->SetRange(static_cast<float>(least), static_cast<float>(most));
    ChooseLevel(std::min(std::max(curLevel, least), most));
    SetList();
}
void UICon_ConfirmWin_MapaeProb::SetRankTab() {
    for (int i = 0; i < _Text_Ranks.Count(); ++i) _Text_Ranks[i]->SetText(GetRankText(i + 1));
}
void UICon_ConfirmWin_MapaeProb::OnRankTabClicked(int rank) {
    Choose(rank);
    SetList();
}
void UICon_ConfirmWin_MapaeProb::Choose(int rank) {
    // Grades count from 1 and tabs from 0, so grade 3 lights tab 2.
    PaintTabs(_Obj_SelectedRankTabs, rank - 1);
    _curSourceRank = rank;
}
void UICon_ConfirmWin_MapaeProb::ChooseLevel(int level) {
    _curGaegyeongLevel = level;
    // Set silently because OnSliderChanged itself comes through here.
    _Slider_StationLv->SetSilently(static_cast<float>(level));
    WriteText(_Text_SelectedLevel, LevelText(level, LevelForm::Spaced));
}
void UICon_ConfirmWin_MapaeProb::OnSliderChanged() {
    const int before = _curGaegyeongLevel;
    // The slider gives a float, and 4.9 counts as level 4. The list is filled again only if the
    // whole level differs, so small moves within a level change nothing.
    ChooseLevel(TruncateToInt<int>(_Slider_StationLv->Value()));
    if (_curGaegyeongLevel != before) SetList();
}

std::string UICon_ConfirmWin_MapaeProb::GetRankText(int iRank) {
    using Grade = enum_ItemRank_Harvolen;
    const bool isKnown = iRank >= ToInt(Grade::Normal) && iRank <= bestRank;
    return InGradeColor(iRank, isKnown ? Words("UI.Suho.Grade." + EnumName(Grade{iRank})) : "");
}
// A tablet of the best grade can't evolve: the window then shows no chance and an empty list.
void UICon_ConfirmWin_MapaeProb::SetList() {
    const auto* station = _Dict_GaegyeongInfo.Get(_curGaegyeongLevel);
    const int group = _gachaRateGroups.Has(_curSourceRank) ? _gachaRateGroups[_curSourceRank] : 0;
    // iEvolutionRate counts from 0, so grade 3 reads place 2. A level without a row, a grade
    // without a group and a grade past the end of the rates all lead to the view without chances.
    const bool canEvolve = station && group != 0 && station->iEvolutionRate.Has(_curSourceRank - 1);
    const double _curSucProb = canEvolve ? station->EvolutionChance(_curSourceRank - 1) : 0;
    const int next = _curSourceRank + 1;
    WriteText(_Text_SucResult, canEvolve ? GetRankText(next) : NoneText);
    WriteText(_Text_SucProb, canEvolve ? InGradeColor(next, ChanceText(_curSucProb, {.All = true})) : NoneText);
    WriteText(_Text_FailProb, canEvolve ? ChanceText(1 - _curSucProb, {.All = true}) : NoneText);
    _curGachaList = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Get(group);
    // With an equal count the lines that exist are refilled; another count needs the list to be
    // set up again.
    if (_curGachaList.Count() == _InfinitScroll->GetDataCnt())
        _InfinitScroll->RefreshListItem(true);
    else
        _InfinitScroll->ScrollListSet(_curGachaList.Count());
}
void UICon_ConfirmWin_MapaeProb::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto line = listItem.As<Listitem_Probablity>();
    if (!line || !_curGachaList.Has(listArr)) return;
    line->ListArr = listArr;
    const _TextData_GachaRateInfo& outcome = *_curGachaList[listArr];
    // The pieces of the group are one grade above the chosen one, so all lines share that grade's
    // colour.
    const int grade = _curSourceRank + 1;
    // with two places, as the chances above the list
    const std::string chance = ChanceOfDraw(outcome.iGacha_Percent, {.All = true});
    line->Set(InGradeColor(grade, outcome.strGacha_Name), InGradeColor(grade, chance));
}
