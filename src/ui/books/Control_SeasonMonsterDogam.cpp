#include "ui/books/Control_SeasonMonsterDogam.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/Growth.h"
#include "game/texts/TimeTexts.h"
#include "protocol/Collections.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "ui/books/ListItem_MonsterCon.h"
#include "ui/books/SeasonMonsterInfoCon.h"
#include "ui/books/StatSums.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "world/FieldNews.h"
#include "world/control/Fighting.h"

COMPONENT(Control_SeasonMonsterDogam, Component,
          FIELDS(_SeasonInfoText, _AllStatText, _AllStatCon, _NoStats, _EndSeasonBlocker, _MonsterInfoCon), ACTIONS())

// When a character enters the game, it must not see the news of one that played before.
static const int seasonBegins = FieldNews::OwnCharacterCame.Add([](uint32_t) {
    Control_SeasonMonsterDogam::_rankupGroups.Clear();
    Control_SeasonMonsterDogam::_badgeGroups.Clear();
});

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
bool IsRunning(int season) {
    return IsCurrent(season) && Game().GetTImestampNowRealTime() <= PeriodOf(season).endStamp;
}
// The groups whose grade is higher than before. If the season is another one, all groups begin at 0.
List<int> RisenGroups(const List<stSeasonMonsterCollection>& before, const List<stSeasonMonsterCollection>& now) {
    List<int> risen;
    for (int group = 0; group < before.Count(); ++group) {
        const int season = before[group]._ui16Season;
        if (season == now[group]._ui16Season && now[group]._ui16Step > before[group]._ui16Step &&
            Table().GetSeasonMonsterDogam(season, group, FirstGrade))
            risen.Add(group);
    }
    return risen;
}
void AddOnce(List<int>& list, int number) {
    if (!list.Contains(number)) list.Add(number);
}

void TellReward(const Row& grade) {
    UIManager& windows = *UIManager::instance;
    // A dialog would interrupt a fight, so there is only a short message; the red dot on the book remains.
    if (IsFightingOrHunting())
        return GameScreen::Toast(
            GameMain::GetTranslationFile("UI.SeasonMonsterDogamList.Regist.Risen", "<NAME>", grade.strMonsterName),
            true);
    if (grade.iRewardType == TableReward::Stat)
        windows.Confirm_Win_StatReward({enum_StatRewardType::SeasonMonsterDogam, grade.iIndex});
    if (grade.iRewardType == TableReward::Item)
        windows.ConfirmWin_Reward(GameMain::GetTranslationFile("UI.SeasonMonsterDogamList.Regist.Success"),
                                  GameMain::GetTranslationFile("UI.SeasonMonsterDogamList.Regist.Success.Content"),
                                  nullptr, RewardThings::Of(grade.list_iRewardData, grade.list_iRewardValue, true));
}
} // namespace

// --- News

void Control_SeasonMonsterDogam::ReceiveSeasonPacket(const SP_SEASON_MONSTER_COLLECTION& data) {
    GameMain& game = Game();
    game._curSeason = std::make_shared<SeasonInfo>(SeasonInfo{data._i32Season, data._dwStartTime, data._dwEndTime});
    List<stSeasonMonsterCollection>& now = game._seasonMonsterCollections;
    const List<stSeasonMonsterCollection> before = now;
    now = {data._stSeasonMonsterCollection.begin(), data._stSeasonMonsterCollection.end()};
    const List<int> risen = RisenGroups(before, now);
    for (int group : risen) {
        AddOnce(_rankupGroups, group);
        AddOnce(_badgeGroups, group);
    }
    const Row* grade = nullptr; // the new grade of the last group; the message names only this one
    if (!risen.Empty())
        grade = Table().GetSeasonMonsterDogam(data._i32Season, risen.Last(), now[risen.Last()]._ui16Step);
    if (grade) TellReward(*grade);
    if (const auto book = Visible<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC))
        book->SeasonMonsterUpdateRecieve(grade != nullptr);
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
}
bool Control_SeasonMonsterDogam::HasBadge() {
    return !_badgeGroups.Empty();
}
stSeasonMonsterCollection Control_SeasonMonsterDogam::StateOf(int group) {
    const auto& states = Game()._seasonMonsterCollections;
    return states.Has(group) ? states[group] : stSeasonMonsterCollection();
}
void Control_SeasonMonsterDogam::SeasonMonsterUpdateRecieve(bool curRankup) {
    if (curRankup) {
        RefreshSeasonBadge();
        if (IsShown(Ref(this))) {
            SetAllStat();
            SubtabNameSet();
            Book().InfinitScroll->RefreshListItem(true); // refills the list, since it may show one of these groups
        }
    }
    if (IsShown(_MonsterInfoCon)) _MonsterInfoCon->SetMonsterInfo(Season(), _SelectGroupIndex);
}

// --- Its tabs

UICon_Book_NPC& Control_SeasonMonsterDogam::Book() const {
    return *Object().GetComponentInParent<UICon_Book_NPC>();
}

void Control_SeasonMonsterDogam::ClickMainTab(int tab) {
    _CurMainTab = tab;
    const int season = Season();
    FindSubTabs();
    SubtabNameSet();
    const SeasonInfo period = PeriodOf(season);
    ShowPart(_EndSeasonBlocker, !IsRunning(season));
    SetAllStat();
    Object().SetActive(true);
    std::string name = fmt::format("{} {}", GameMain::GetTranslationFile("UI.MonsterDogamList.Season"), season);
    if (!IsFarOff(period.endStamp, period.startStamp)) // a season with an end that is far off never ends
        name += " : " + PeriodText(period.startStamp, period.endStamp, true);
    _SeasonInfoText->SetText(name);
    RefreshSeasonBadge();
}

void Control_SeasonMonsterDogam::FindSubTabs() {
    _SubtabListCache.Clear();
    for (const auto& [index, grade] : Table().m_dicTextData_SeasonMonsterDogam)
        if (grade->iSeasonNum == Season()) AddOnce(_SubtabListCache, grade->iSubTab);
}
// Writes beside the name of each sub tab how many grades are reached.
void Control_SeasonMonsterDogam::SubtabNameSet() {
    List<float> progress;
    for (int subTab : _SubtabListCache) {
        int all = 0, reached = 0;
        for (const auto& [index, grade] : Table().m_dicTextData_SeasonMonsterDogam) {
            if (grade->iSeasonNum != Season() || grade->iSubTab != subTab) continue;
            ++all;
            if (IsCurrent(Season()) && StateOf(grade->iGroupIndex)._ui16Step >= grade->iGrade) ++reached;
        }
        progress.Add(static_cast<float>(reached) * 100 / static_cast<float>(all));
    }
    Book().SeasonTabNameSet(Season(), _SubtabListCache, progress);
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
        for (int i = 0; i < grade->list_iRewardData.Count(); ++i)
            if (const int stat = grade->list_iRewardData[i]) sums.Ensure(stat) += grade->list_iRewardValue[i];
    }
    return sums;
}
void Control_SeasonMonsterDogam::SetAllStat() {
    ShowStatSums(IsRunning(Season()) ? StatsOfSeason() : Dictionary<int, int>(), _AllStatText, _NoStats);
}

// --- The list

void Control_SeasonMonsterDogam::ClickSubTab(int subtab) {
    _CurMonsterList.Clear();
    UIManager::instance->Select_DogamItem(nullptr);
    ShowPart(_MonsterInfoCon, false);
    ShowPart(_AllStatCon, true);
    for (const auto& [index, grade] : Table().m_dicTextData_SeasonMonsterDogam)
        if (grade->iSeasonNum == Season() && _SubtabListCache.IndexOf(grade->iSubTab) == subtab &&
            grade->iGrade == FirstGrade)
            _CurMonsterList.Add(grade);
    Book().InfinitScroll->ScrollListSet(_CurMonsterList.Count());
}
void Control_SeasonMonsterDogam::SetListItem(int listArr, const Ref<ListItem_MonsterCon>& row) {
    if (!_CurMonsterList.Has(listArr)) return;
    const Row& first = *_CurMonsterList[listArr];
    const int group = first.iGroupIndex, grade = IsCurrent(Season()) ? StateOf(group)._ui16Step : 0;
    row->ListArr = listArr;
    row->DataKey = group;
    row->SetMonster(first, {.Grade = grade,
                            .IsComplete = Table().IsHighest(Season(), group, grade),
                            .HasJustRisen = _rankupGroups.Contains(group),
                            .HasBadge = _badgeGroups.Contains(group)});
    _rankupGroups.Remove(group); // the effect plays only once
    row->ShowHuntTarget(Book().IsHuntTarget(first.iNpcIndex));
    row->ShowChosen(IsShown(_MonsterInfoCon) && group == _SelectGroupIndex);
}
void Control_SeasonMonsterDogam::ClickMonsterIcon(const Ref<ListItem_MonsterCon>& row) {
    _SelectGroupIndex = row->DataKey;
    if (_badgeGroups.Remove(_SelectGroupIndex)) {
        row->SetBadge(false);
        RefreshSeasonBadge();
        News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
    }
    ShowPart(_AllStatCon, false);
    UIManager::instance->Select_DogamItem(&row->Object());
    ShowPart(_MonsterInfoCon, true);
    _MonsterInfoCon->SetMonsterInfo(Season(), _SelectGroupIndex);
}

void Control_SeasonMonsterDogam::RefreshSeasonBadge() {
    UICon_Book_NPC& book = Book();
    const int tabInBook = book._CurSeasonMaintabIdx;
    if (book.MainTab_Badge.Has(tabInBook)) ShowPart(book.MainTab_Badge[tabInBook], HasBadge());
    const bool showsCurrent = _SeasonList.Has(_CurMainTab) && IsCurrent(Season()) && IsShown(Ref(this));
    if (!showsCurrent) return;
    List<int> newsAt; // sub tabs with news
    for (int group : _badgeGroups)
        if (const Row* first = Table().GetSeasonMonsterDogam(Season(), group, FirstGrade))
            newsAt.Add(_SubtabListCache.IndexOf(first->iSubTab));
    for (int i = 0; i < book.SubTab_Badge.Count(); ++i) ShowPart(book.SubTab_Badge[i], newsAt.Contains(i));
}
