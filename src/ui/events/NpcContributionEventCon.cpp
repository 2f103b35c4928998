/*
 * Shows the scores of a contribution event in three tabs: goals with their rewards, a ranking of
 * players and a ranking of clans. The data comes from Game(), CommonHunt and the tables. Choosing
 * a tab draws it from the start, while Renew draws the current one again and keeps the scroll
 * position. Both rankings go through ShowRanking, which turns the sent list into Places and gives
 * the scroll list its count; SetListItem then fills single rows from Places. After a reward,
 * RewardResult draws the lists again and a delayed routine renews the badges.
 */
#include "ui/events/NpcContributionEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/DateTime.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "ui/events/CommonHunt.h"
#include "ui/events/EventPages.h"
#include "ui/events/NpcContributionRows.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(NpcContributionEventCon, UICon,
          FIELDS(Text_NpcContributionEvent_Time, Images_NpcContributionEvent_View, Obj_MainTab_Badges,
                 Obj_MainTab_Pages, Text_Contribution_TotalScore, ScrollRect_Contribution_TotalScore_ScrollView,
                 ListItem_MemberContribution_TotalRewards, ListItem_ServerContribution_TotalRewards,
                 ListItem_MunpaContribution_TotalRewards, InfinitScroll_MemberRankCon, InfinitScroll_MunpaRankCon,
                 Text_MemberRankList_Null, Text_MunpaRankList_Null, Obj_Description, Text_NpcContribution_Dec),
          ACTIONS(Click_MainTab, Click_Description, CloseDescription))

using Goal = NPCContributionType;
using Tab = NPCContribution_MainTabType;

namespace {
// Leaves out entries with a score of 0, but takes the rank from the place in the sent list. If the
// second of three entries has no score, the other two keep ranks 1 and 3.
List<ContributionRankData> PlacesOf(const List<stHuntEventClient>& ranking) {
    List<ContributionRankData> places;
    for (int i = 0; i < ranking.Count(); ++i) {
        const auto& [reward, score] = ranking[i];
        if (score.i64Score == 0) continue;
        places.Add({.iRank = i + 1,
                    .strName = score.wcName,
                    .uiUnique = score.dwID,
                    .iTotalScore = score.i64Score,
                    .iContributionIndex = reward.i32RewardIndex,
                    .iRewardIndex = reward.i32RewardItem,
                    .iRewardCount = reward.i32RewardValue,
                    .bIsRewardState = reward.i32RewardState == HuntReward::Claimed});
    }
    return places;
}
} // namespace

// --- Opening

void NpcContributionEventCon::Open() {
    const auto* event = TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType.Get(
        _TextData_EventInfo::NPCContributionEvent);
    // The record is just checked and not read. Without it, Open ends before it shows the page.
    if (!event) return Log::Error("EventInfo 231 not found");
    ShowTimes();
    CloseDescription();
    Object().SetActive(true); // before the tabs: a hidden object has no size, which the lists need for scrolling
    Click_MainTab(ToInt(Tab::TotalReward));
}
void NpcContributionEventCon::Renew() {
    ShowTimes();
    // The false keeps a ranking from jumping back to its top while the player reads it.
    if (Tab{iCurMainTab_Index} != Tab::TotalReward)
        return ShowRanking(
            RankingOf(Tab{iCurMainTab_Index} == Tab::MunpaRanking ? Goal::Munpa_Ranking : Goal::Member_Ranking), false);
    // Click_MainTab scrolls each list of goals to one of its ends, so the positions are saved
    // before the call and put back after it.
    List<float> scrolled;
    const auto& goals = ScrollRect_Contribution_TotalScore_ScrollView;
    for (const Ref<ScrollView>& list : goals) scrolled.Add(list->VerticalPosition());
    Click_MainTab(iCurMainTab_Index);
    for (int i = 0; i < goals.Count(); ++i) goals[i]->SetVerticalPosition(scrolled[i]);
}
void NpcContributionEventCon::ShowTimes() {
    // SetListItem passes this flag to each row of a ranking, so Open and Renew call ShowTimes
    // before they draw any list.
    bIsRankRewardTime_Valid = CommonHunt::IsRankRewardTime_Vaild();
    SetTexts();
    SetBadges();
}
void NpcContributionEventCon::SetTexts() {
    // Three moments make two periods: the hunt lasts from start to huntEnd, and the time to
    // collect the ranking rewards from huntEnd to end.
    const auto [start, huntEnd, end] = CommonHunt::PeriodOfHunt();
    // The hunt is over from huntEnd itself on: if that is 1000, it still runs at 999 and is over
    // at 1000.
    const bool isOver = huntEnd <= GameMain::GetTimestamp(DateTime::UtcNow());
    const std::string over = isOver ? " (" + Words("UI.Event.NpcContributionEventCon.Over") + ")" : "";
    Text_NpcContributionEvent_Time->SetText(
        Words("YutnoriManager.Open.63.34") + EventPages::Period(start, huntEnd) + over + "\n" +
        Words("UI.Event.NpcContributionEventCon.RankingReward.GetTime") + EventPages::Period(huntEnd, end));
    Text_NpcContribution_Dec->SetText(
        isOver ? GameMain::GetTranslationFile("UI.Event.NpcContributionEventCon.Over.Description", "<TIME>",
                                              DateTimeText(end))
               : Words("UI.Event.NpcContributionEventCon.Description"));
    const std::string empty = Words("TextData.GuildArmory.ContributionListNull");
    Text_MemberRankList_Null->SetText(Words("UI.Event.NpcContributionEventCon.MemberRanking.Title") + empty);
    Text_MunpaRankList_Null->SetText(Words("UI.Event.NpcContributionEventCon.MunpaRanking.Title") + empty);
}
void NpcContributionEventCon::SetBadges() {
    // The order must be that of the badges in the layout. The loop runs over the layout's list, so
    // there may be fewer than three badges but not more, because this array has three entries.
    const std::array isOn{CommonHunt::IsNpcContribution_TotalScore_BadgeValid(),
                          CommonHunt::IsNpcContribution_MemberRanking_BadgeValid(),
                          CommonHunt::IsNpcContribution_MunpaRanking_BadgeValid()};
    for (int i = 0; i < Obj_MainTab_Badges.Count(); ++i) ShowPart(Obj_MainTab_Badges[i], isOn[static_cast<size_t>(i)]);
}

void NpcContributionEventCon::Click_Description() {
    ShowPart(Obj_Description, true);
}
void NpcContributionEventCon::CloseDescription() {
    ShowPart(Obj_Description, false);
}

void NpcContributionEventCon::Click_MainTab(int iTabIndex) {
    iCurMainTab_Index = iTabIndex;
    // The tab's number is the index in both lists of the layout and also a value of Tab, so the
    // layout has to keep the order of the enum.
    for (int i = 0; i < Images_NpcContributionEvent_View.Count(); ++i)
        PaintTab(Images_NpcContributionEvent_View[i]->Object().GetComponentInChildren<Text>(), i == iTabIndex);
    for (int i = 0; i < Obj_MainTab_Pages.Count(); ++i) ShowPart(Obj_MainTab_Pages[i], i == iTabIndex);
    switch (Tab{iTabIndex}) {
    case Tab::TotalReward:
        // The three lists of goals share one page, so they are filled together.
        for (const Goal kind : {Goal::Member_Total, Goal::Server_Total, Goal::Munpa_Total})
            SetContribution_TotalReward(kind);
        break;
    case Tab::MemberRanking: SetContribution_MemberRanking(); break;
    case Tab::MunpaRanking: SetContribution_MunpaRanking(); break;
    }
}

// --- Goals, with the highest one on top

List<Ref<ListItem_NpcContribution_TotalReward>>* NpcContributionEventCon::GetTargetList(int typeIndex) {
    switch (Goal{typeIndex}) {
    case Goal::Member_Total: return &ListItem_MemberContribution_TotalRewards;
    case Goal::Server_Total: return &ListItem_ServerContribution_TotalRewards;
    case Goal::Munpa_Total: return &ListItem_MunpaContribution_TotalRewards;
    default: return nullptr;
    }
}
void NpcContributionEventCon::SetContribution_TotalReward(NPCContributionType kind) {
    // With 6 goals reached, the list still opens at its lower end; with 7, it opens at the top.
    constexpr int RowsInView = 6;
    const int place = ToInt(kind); // in the lists of labels and scroll views
    const int64_t score = CommonHunt::GoalsOf(kind)->Score;
    Text_Contribution_TotalScore[place]->SetText(ScoreText(score, "ListItem_DPSReward.Set_RewardData.16.55"));
    auto goals =
        TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfoMapping.Get(place);
    // Reversing puts the table's last goal into row 0, and Number turns the count around again: of
    // 10 goals, row 0 has number 10 and row 9 has number 1.
    goals.Reverse();
    int reached = 0;
    ShowRows(*GetTargetList(place), goals.Count(), [&](int i, ListItem_NpcContribution_TotalReward& row) {
        const _TextData_ContributionEventInfo& goal = *goals[i];
        const stEventReward* reward = CommonHunt::OwnReward(kind, goal.iContribution_Index);
        // A goal without an own reward record hides its row and doesn't count as reached.
        row.Object().SetActive(reward != nullptr);
        if (!reward) return;
        row.Set_RewardData({.Index = goal.iContribution_Index,
                            .Number = goals.Count() - i,
                            .iMaxScore = goal.iContribution_Score,
                            .Rewards = {{reward->i32RewardItem, reward->i32RewardValue}},
                            .IsClaimed = reward->i32RewardState == HuntReward::Claimed},
                           score);
        reached += row.bIsRewardCompleted;
    });
    // Showing and hiding rows changes the height of the list. The layout is rebuilt first, because
    // the scroll position is a share of that height.
    GetComponent<RectTransform>()->RebuildNow();
    // Scrolls to the lower end, where the first goals are, until the player has reached more than fit there.
    ScrollRect_Contribution_TotalScore_ScrollView[place]->SetVerticalPosition(reached <= RowsInView ? 0 : 1);
}

// --- Rankings

auto NpcContributionEventCon::RankingOf(NPCContributionType kind) -> Ranking {
    if (kind == Goal::Munpa_Ranking)
        return {Game()._List_Event_NpnContibution_MunpaHuntRank, List_MunpaRankData, InfinitScroll_MunpaRankCon,
                Text_MunpaRankList_Null};
    return {Game()._List_Event_NpnContibution_UserHuntRank, List_MemberRankData, InfinitScroll_MemberRankCon,
            Text_MemberRankList_Null};
}
void NpcContributionEventCon::SetContribution_MemberRanking() {
    ShowRanking(RankingOf(Goal::Member_Ranking), true);
}
void NpcContributionEventCon::SetContribution_MunpaRanking() {
    ShowRanking(RankingOf(Goal::Munpa_Ranking), true);
}
void NpcContributionEventCon::ShowRanking(const Ranking& ranking, bool fromTop) {
    // Has to come before the scroll list gets its count, because the rows are filled from Places.
    ranking.Places = PlacesOf(ranking.Sent);
    const int count = ranking.Places.Count();
    // Shown before its count is set, since a hidden list has no size to lay out rows in.
    ShowPart(ranking.Scroll, count > 0);
    if (fromTop)
        ranking.Scroll->ScrollListSet(count);
    else
        ranking.Scroll->ChangeDataCnt(count);
    ShowPart(ranking.WhenEmpty, count == 0);
}
void NpcContributionEventCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_NpcContribution_Rank>();
    // A clan row passes both casts, so this second one tells which ranking the row belongs to.
    const bool isClan{listItem.As<ListItem_NpcContribution_MunpaRank>()};
    const auto& places = RankingOf(isClan ? Goal::Munpa_Ranking : Goal::Member_Ranking).Places;
    // An index beyond Places, for example after the ranking became shorter, leaves the row as it
    // is.
    if (!row || !places.Has(listArr)) return;
    const ContributionRankData& data = places[listArr];
    row->ListArr = listArr;
    // The own clan is found by its number, the own player by name.
    row->SetData(data, isClan ? IsOwnClan(data.uiUnique) : IsOwnName(data.strName), bIsRankRewardTime_Valid);
}

// --- The server has given a reward

void NpcContributionEventCon::RewardResult(int i32Result) {
    CloseDescription();
    // Here i32Result is the index of a contribution reward, and the table gives its kind. If the
    // table has no such row, or the player has no such reward, nothing is drawn again.
    const auto* row =
        TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfo.Get(i32Result);
    if (!row) return;
    const Goal kind{row->iContribution_Type};
    if (!CommonHunt::OwnReward(kind, i32Result)) return;
    // A kind with goals draws the current tab anew. The others are rankings, whose list is renewed
    // without scrolling to the top.
    if (CommonHunt::GoalsOf(kind))
        Click_MainTab(iCurMainTab_Index);
    else
        ShowRanking(RankingOf(kind), false);
    // Ends a routine that still waits, so two rewards within a second lead to one sound and one
    // renewal, a second after the later one.
    Stop(badges);
    Start(badges, RefreshBadges());
}
Routine NpcContributionEventCon::RefreshBadges() {
    co_await Seconds(1);
    Game().SoundEffect("Sound_UI_stamp");
    // Renews the dots on the tabs of this page; the news below is for the badges outside it.
    SetBadges();
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
}
