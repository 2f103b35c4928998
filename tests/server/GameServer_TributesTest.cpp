// A player stays on his map for a week. His clan's gift for a station doesn't win it, and he offers tributes each day.
#include "Wanderer.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthActions.h"

#include <gtest/gtest.h>

class WeekAtHomeTest : public testing::Test {
protected:
    void SetUp() override {
        constexpr int UntilGuestsComeMs = 2 * MinuteMs + 1000; // until guests come to his clan
        ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
        server.Pass(UntilGuestsComeMs);
    }
    void GoOnToTheNextDay() {
        player.SkipDays(1);
        player.Settle();
        server.Pass(SecondMs);
    }

    static constexpr int Days = 7;
    Server::StandIn server{Server::Options{.Operators = {"test1"}, .Date = NewWeek}};
    Wanderer player{server};
};

TEST_F(WeekAtHomeTest, AGiftInVainComesBackToTheClan) {
    constexpr int64_t Given = 10'000'000; // more than the clan earns in a week
    player.Send(CP_Munpa_Info());
    const int64_t before = player.Await<SP_Munpa_Info>()->uMunpaCoin;
    CP_STATION_OBLATION gift;
    gift._i32StationIndex = 1;
    gift._i64Cost = Given;
    player.Send(gift);
    ASSERT_EQ(player.Await<SP_STATION_OBLATION>()->_i32Result, SUCCESS);
    for (int day = 0; day < Days; ++day) GoOnToTheNextDay();
    player.Settle();
    const int64_t after = player.All<SP_Munpa_Storage>().Last().uMunpaCoin;
    EXPECT_GE(after, before);
    EXPECT_LT(after, before + Given) << "it comes back once";
}

TEST_F(WeekAtHomeTest, TributesAreNewEachDay) {
    constexpr int Tribute = 1, EachDay = 20;
    CP_RELIC_HUNNAP offering;
    offering.iMaterialIndex[0] = Tribute;
    offering.iMaterialCount[0] = EachDay;
    for (int day = 0; day < Days; ++day) {
        player.Send(offering);
        EXPECT_EQ(player.Await<SP_RELIC_HUNNAP>()->iResult, SUCCESS) << "on day " << day;
        GoOnToTheNextDay();
    }
    player.Settle();
    int left = 0;
    for (const auto& news : player.All<SP_HUNNAP>())
        if (news.iHunnapIndex == Tribute) left = news.iHunnapCount;
    EXPECT_EQ(left, EachDay) << "the client knows it, too";
}

// Clients take apart found items at once, so this one must be marked as one to keep.
TEST_F(WeekAtHomeTest, WhatAttendanceBringsIsToKeep) {
    for (int day = 0; day < Days; ++day) {
        player.Send(CP_Attend());
        ASSERT_EQ(player.Await<SP_Attend>()->m_iResult, SUCCESS);
        GoOnToTheNextDay();
    }
    player.Settle();
    bool isKept = false;
    for (const auto& news : player.All<SP_Item>())
        if (news.item.iIndex == KnownItem::EnhancingStone) isKept = news.iType >= ItemNews::ToKeep;
    EXPECT_TRUE(isKept) << "on the fourth day";
}
