/*
 * Shows the monster groups of one season with their grades, progress and stats, from the season
 * table and the states kept in Game(). ClickMainTab must come first: it picks the season and
 * collects its sub tabs, to whose places ClickSubTab, ProgressOfSubTabs and SubTabsWithNews refer.
 * ClickSubTab then fills the list from which SetListItem draws the rows, and ClickMonsterIcon
 * opens the details of one group.
 */
#include "ui/books/Control_SeasonMonsterDogam.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Collections.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "ui/books/ListItem_MonsterCon.h"
#include "ui/books/SeasonMonsterInfoCon.h"
#include "ui/books/StatSums.h"
#include "ui/framework/UIManager.h"

COMPONENT(Control_SeasonMonsterDogam, Component,
          FIELDS(_SeasonInfoText, _AllStatText, _AllStatCon, _NoStats, _EndSeasonBlocker, _MonsterInfoCon), ACTIONS())

namespace {
using Row = _TextData_SeasonMonsterDogam;

constexpr int FirstGrade = 1;

const TextData_SeasonMonsterDogam& Table() {
    return TextDataHolder::GetTextData_SeasonMonsterDogam();
}
bool IsCurrent(int season) {
    return Game()._curSeason && Game()._curSeason->seasonNum == season;
}
SeasonInfo PeriodOf(int season) {
    for (const SeasonInfo& one : Table().m_List_seasonInfo)
        if (one.seasonNum == season) return one;
    return {};
}
// The present season also counts as over once its end has passed; the moment of endStamp itself
// still belongs to it.
bool IsRunning(int season) {
    return IsCurrent(season) && Game().GetTImestampNowRealTime() <= PeriodOf(season).endStamp;
}
} // namespace

// --- News

bool Control_SeasonMonsterDogam::HasBadge() {
    return !Game()._badgeGroups.Empty();
}
stSeasonMonsterCollection Control_SeasonMonsterDogam::StateOf(int group) {
    const auto& states = Game()._seasonMonsterCollections;
    return states.Has(group) ? states[group] : stSeasonMonsterCollection();
}
std::string Control_SeasonMonsterDogam::NameOf(int season) {
    return fmt::format("{} {}", Words("UI.MonsterDogamList.Season"), season);
}
void Control_SeasonMonsterDogam::SeasonMonsterUpdateRecieve(bool curRankup) {
    // Only a new grade can change the sums of stats, since they follow from the grades and not
    // from the kills. New counts alone just redraw the open details.
    if (curRankup && IsShown(Ref(this))) SetAllStat();
    if (IsShown(_MonsterInfoCon)) _MonsterInfoCon->SetMonsterInfo(Season(), _SelectGroupIndex);
}

// --- Its tabs

void Control_SeasonMonsterDogam::ClickMainTab(int tab) {
    _CurMainTab = tab;
    const int season = Season();
    FindSubTabs();
    const SeasonInfo period = PeriodOf(season);
    ShowPart(_EndSeasonBlocker, !IsRunning(season));
    SetAllStat();
    Object().SetActive(true);
    std::string name = NameOf(season);
    if (!IsFarOff(period.endStamp, period.startStamp)) // a season with an end that is far off never ends
        name = NamedText(name, PeriodText(period.startStamp, period.endStamp, true));
    _SeasonInfoText->SetText(name);
}

// Collects each sub tab number once, in the order in which the table first names it. The tabs go
// by the place in this list: if the rows have the numbers 4, 4 and 7, sub tab 7 has place 1.
void Control_SeasonMonsterDogam::FindSubTabs() {
    _SubtabListCache.Clear();
    for (const auto& [index, grade] : Table().m_dicTextData_SeasonMonsterDogam)
        if (grade->iSeasonNum == Season() && !_SubtabListCache.Contains(grade->iSubTab))
            _SubtabListCache.Add(grade->iSubTab);
}
List<float> Control_SeasonMonsterDogam::ProgressOfSubTabs() const {
    List<float> progress;
    for (int subTab : _SubtabListCache) {
        int all = 0, reached = 0;
        // The table has a row for each grade of a group, and a row is reached if the group's step
        // is at least its grade. Two groups of 5 grades at steps 2 and 5 give 7 of 10, so 70
        // percent. The count in all is at least 1, because the sub tab was itself taken from a row
        // of this season.
        for (const auto& [index, grade] : Table().m_dicTextData_SeasonMonsterDogam) {
            if (grade->iSeasonNum != Season() || grade->iSubTab != subTab) continue;
            ++all;
            if (IsCurrent(Season()) && StateOf(grade->iGroupIndex)._ui16Step >= grade->iGrade) ++reached;
        }
        progress.Add(static_cast<float>(reached) * 100 / static_cast<float>(all));
    }
    return progress;
}

// The table already adds the stats of all lower grades, so only the present grade of each group counts.
static Dictionary<int, int> StatsOfSeason() {
    Dictionary<int, int> sums;
    const auto& states = Game()._seasonMonsterCollections;
    for (int group = 0; group < states.Count(); ++group) {
        const stSeasonMonsterCollection& state = states[group];
        if (state._ui16Step == 0) continue;
        const Row* grade = Table().GetSeasonMonsterDogam(state._ui16Season, group, state._ui16Step);
        if (!grade) {
            Log::Error("{}, {}, {}", uint16_t{state._ui16Season}, group, uint16_t{state._ui16Step});
            continue;
        }
        if (grade->iRewardType != TableReward::Stat) continue;
        // The two lists belong together by place: a stat number in the one, its amount in the
        // other. A stat number of 0 is an empty entry and is skipped.
        for (int i = 0; i < grade->list_iRewardData.Count(); ++i)
            if (const int stat = grade->list_iRewardData[i]) sums.Ensure(stat) += grade->list_iRewardValue[i];
    }
    return sums;
}
void Control_SeasonMonsterDogam::SetAllStat() {
    ShowStatSums(IsRunning(Season()) ? StatsOfSeason() : Dictionary<int, int>(), _AllStatText, _NoStats);
}

// --- The list

int Control_SeasonMonsterDogam::ClickSubTab(int subtab) {
    _CurMonsterList.Clear();
    UIManager::instance->Select_DogamItem(nullptr);
    ShowPart(_MonsterInfoCon, false);
    ShowPart(_AllStatCon, true);
    // The row of the first grade stands for its whole group, so a group gets into the list once
    // and not once per grade.
    for (const auto& [index, grade] : Table().m_dicTextData_SeasonMonsterDogam)
        if (grade->iSeasonNum == Season() && _SubtabListCache.IndexOf(grade->iSubTab) == subtab &&
            grade->iGrade == FirstGrade)
            _CurMonsterList.Add(grade);
    return _CurMonsterList.Count();
}
int Control_SeasonMonsterDogam::SetListItem(int listArr, const Ref<ListItem_MonsterCon>& row) {
    if (!_CurMonsterList.Has(listArr)) return 0;
    const Row& first = *_CurMonsterList[listArr];
    // States are looked up by group alone, so they are used only if the present season is shown;
    // in other seasons the rows show grade 0.
    const int group = first.iGroupIndex, grade = IsCurrent(Season()) ? StateOf(group)._ui16Step : 0;
    row->ListArr = listArr;
    row->DataKey = group;
    row->SetMonster(first, {.Grade = grade,
                            .IsComplete = Table().IsHighest(Season(), group, grade),
                            .HasJustRisen = Game()._rankupGroups.Contains(group),
                            .HasBadge = Game()._badgeGroups.Contains(group)});
    Game()._rankupGroups.Remove(group); // the effect plays only once
    row->ShowChosen(IsShown(_MonsterInfoCon) && group == _SelectGroupIndex);
    return first.iNpcIndex;
}
void Control_SeasonMonsterDogam::ClickMonsterIcon(const Ref<ListItem_MonsterCon>& row) {
    _SelectGroupIndex = row->DataKey;
    // Opening the group uses up its badge. The news goes out only if there was one, so a second
    // click on the row doesn't repeat it.
    if (Game()._badgeGroups.Remove(_SelectGroupIndex)) {
        row->SetBadge(false);
        News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
    }
    ShowPart(_AllStatCon, false);
    UIManager::instance->Select_DogamItem(&row->Object());
    ShowPart(_MonsterInfoCon, true);
    _MonsterInfoCon->SetMonsterInfo(Season(), _SelectGroupIndex);
}

List<int> Control_SeasonMonsterDogam::SubTabsWithNews() const {
    List<int> places;
    if (!IsCurrent(Season())) return places;
    // Goes over groups, so the place of a sub tab is repeated if several of its groups have a
    // badge.
    for (int group : Game()._badgeGroups)
        if (const Row* first = Table().GetSeasonMonsterDogam(Season(), group, FirstGrade))
            places.Add(_SubtabListCache.IndexOf(first->iSubTab));
    return places;
}
