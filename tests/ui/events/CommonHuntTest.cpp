// The hunt that all players share, in the event window: its goals and its places.
#include "ui/events/EventWindowFixture.h"

#include "engine/DateTime.h"
#include "game/records/EventRecords.h"
#include "tables/events/EventTables.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/events/NpcContributionRows.h"
#include "ui/framework/InfinitScroll.h"

using CommonHuntTest = EventWindowFixture;

// A potion for the goal or the place of that number.
static stEventReward HuntRewardOf(int number, int state = HuntReward::Open) {
    return {number, Potion, 1, state};
}
// The highest goal stands first.
template <typename Row>
static Ref<Row> RowOfGoal(const List<Ref<Row>>& rows, int goal) {
    return rows[rows.Count() - goal];
}

TEST_F(CommonHuntTest, BarsFillFromOneGoalToTheNext) {
    const struct {
        int Number;
        int64_t Score;
        int Goal;
        int Part; // how much of the way from the last goal to this one is done, in percent
    } cases[] = {
        {1, 250, 1000, 25},  {2, 5'000'000'000, 2000, 100}, {3, 1999, 3000, 0},
        {3, 2500, 3000, 50}, {3, 3000, 3000, 100},          {9, 3, 5, 0}, // there are fewer points than goals
    };
    for (const auto& each : cases)
        EXPECT_EQ((HuntGoal{.Number = each.Number, .iMaxScore = each.Goal}.Progress(each.Score)), each.Part)
            << each.Number << " " << each.Score;
}

// Goals have numbers by which they are claimed. The server's begin at 101, but its bars fill like those of the player.
TEST_F(CommonHuntTest, BarsOfTheServerFillFromItsOwnFirstGoal) {
    constexpr int Goals = 8, First = 101;
    list._ContributionEventData = Running();
    list._i64ServerScore = 250'000; // its goals are 100,000 apart
    for (int i = 0; i < Goals; ++i) list._HuntServerReward[i] = HuntRewardOf(First + i);
    Open();
    Press(Kind::NpcContribution);
    const auto& rows = window->NpcContributionEventCon()->ListItem_ServerContribution_TotalRewards;
    ASSERT_EQ(rows.Count(), Goals);
    const auto filled = [&](int goal) { return RowOfGoal(rows, goal)->Image_Prograss_bar->FillAmount(); };
    EXPECT_FLOAT_EQ(filled(2), 1);
    EXPECT_FLOAT_EQ(filled(3), 0.5f);
    EXPECT_FLOAT_EQ(filled(4), 0);
}

TEST_F(CommonHuntTest, GoalsOfTheHuntAreClaimed) {
    list._ContributionEventData = Running();
    list._i64CharScore = 1000;
    for (int i = 0; i < 8; ++i) list._HuntUserReward[i] = HuntRewardOf(i + 1);
    list._HuntUserReward[0] = HuntRewardOf(1, HuntReward::Claimed);
    Open();
    Press(Kind::NpcContribution);
    const auto page = window->NpcContributionEventCon();
    const auto& goals = page->ListItem_MemberContribution_TotalRewards;
    ASSERT_EQ(goals.Count(), 8);
    const auto rowOf = [&](int goal) { return RowOfGoal(goals, goal); };
    EXPECT_EQ(rowOf(8)->Text_GoalScore->GetText(), "4,000점");
    rowOf(3)->ClickListItem(); // this goal isn't reached
    rowOf(1)->ClickListItem(); // this reward was claimed
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("UI.Event.NpcContributionEventCon.GetRewardState"));
    ASSERT_TRUE(Tap(ObjectOf(rowOf(2))));
    ExpectClaim(EventClaim::NPCContributionEvent, 2, list._ContributionEventData.uEUnique);
    Answer(EventAnswer::NPCContributionEvent, 2);
    EXPECT_TRUE(IsShown(rowOf(2)->Img_Complete[0]));

    list._i64CharScore = 1500; // the hunt goes on while the player looks
    Arrives(list);
    EXPECT_TRUE(rowOf(3)->bIsRewardCompleted);
}

// The player is third, after a hunter who has no score.
static SP_EVENT_HUNT_RANK RankingOfHunt(int reward) {
    SP_EVENT_HUNT_RANK ranking;
    const std::pair<const char*, int> hunters[] = {{"일등", 100}, {"이등", 0}, {"홍길동", 98}};
    for (int i = 0; const auto& [name, score] : hunters) {
        auto& place = ranking.stCharRankList[i++];
        place.stReward = HuntRewardOf(reward);
        place.stScore.dwID = static_cast<uint32_t>(i);
        place.stScore.i64Score = score;
        place.stScore.wcName = name;
    }
    return ranking;
}

TEST_F(CommonHuntTest, PlacesOfTheHuntAreClaimedAfterIt) {
    constexpr int Shared = 302; // several places have this reward
    auto& event = *TextDataHolder::GetTextData_EventInfo()
                       .m_dicTextData_EventInfoByType[_TextData_EventInfo::NPCContributionEvent];
    const uint32_t deviceNow = GameMain::GetTimestamp(DateTime::UtcNow()); // its clock counts for the hunt
    event.uiEnd_Time = deviceNow + 1000; // the end of the whole event; the hunt itself ends at uiEnd_Time2
    list._ContributionEventData = Running();
    Open();
    const auto page = window->NpcContributionEventCon();
    Arrives(RankingOfHunt(Shared));
    const auto own = [&] {
        for (const auto& row : page->InfinitScroll_MemberRankCon->list_ListItem)
            if (row.As<ListItem_NpcContribution_Rank>()->bIsMine_Valid) return row.As<ListItem_NpcContribution_Rank>();
        return Ref<ListItem_NpcContribution_Rank>();
    };
    const auto pressOwnPlace = [&](uint32_t huntEnds) {
        event.uiEnd_Time2 = huntEnds;
        ShowPart(page, false);
        page->Open();
        page->Click_MainTab(ToInt(NPCContribution_MainTabType::MemberRanking));
        App::RunFrames(3);
        ASSERT_EQ(page->List_MemberRankData.Count(), 2);
        ASSERT_TRUE(own());
        EXPECT_EQ(own()->Text_NpcContribution_Rank->GetText(), "3") << "places without a score count";
        own()->ClickListItem();
    };
    ASSERT_NO_FATAL_FAILURE(pressOwnPlace(deviceNow + 500));
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("UI.Event.NpcContributionEventCon.RankingReward.Get.NotTime"));

    ASSERT_NO_FATAL_FAILURE(pressOwnPlace(deviceNow - 10));
    ExpectClaim(EventClaim::NPCContributionEvent, Shared, list._ContributionEventData.uEUnique);
    Answer(EventAnswer::NPCContributionEvent, Shared);
    EXPECT_TRUE(IsShown(own()->Obj_Complete));
    EXPECT_EQ(int(Game()._List_Event_NpnContibution_UserHuntRank[0].stReward.i32RewardState), HuntReward::Open);

    page->Click_MainTab(ToInt(NPCContribution_MainTabType::MunpaRanking));
    EXPECT_EQ(page->Text_MunpaRankList_Null->GetText(), "문파 순위 기여 기록이 없습니다.");
    EXPECT_TRUE(IsShown(page->Text_MunpaRankList_Null));
}
