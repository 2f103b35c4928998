// Rankings: the rivals that the server invents, and players among them.
#include "server/Ranks.h"
#include "PlayerTest.h"
#include "server/Days.h"

TEST(Ranks, RivalsHuntThroughTheDay) {
    using Server::Days::Day, Server::Days::Hour;
    constexpr uint32_t Morning = 20'600 * Day;
    constexpr int People = 12, Most = 900;
    std::vector<int> before(People, 0);
    for (uint32_t hours = 0; hours <= 24; ++hours) {
        const List<Server::Rival> all = Server::RivalsSince(Morning, Day, Morning + hours * Hour, People, Most);
        ASSERT_EQ(all.Count(), People);
        EXPECT_TRUE(std::ranges::is_sorted(all, std::greater(), &Server::Rival::Kills));
        for (const Server::Rival& one : all) {
            int& kills = before[static_cast<size_t>(one.Person)];
            EXPECT_GE(one.Kills, kills) << "nobody loses what he has";
            kills = one.Kills;
        }
        EXPECT_LT(all[0].Kills, hours == 0 ? 20 : Most + 20) << "in reach";
    }
}

// Each place of a ranking brings a reward, so no two players can have the same one.
TEST_F(TwoPlayersTest, StandBehindEachOtherInRankings) {
    constexpr int LowerThanInvented = 20; // the level of one player; the other one has just begun
    one.Order(Wanderer::Level, LowerThanInvented);
    one.Settle();
    const auto placeOf = [](Wanderer& player) {
        CP_RANKING request;
        request._iType = ToInt(enum_RankingType::Level);
        player.Send(request);
        return int{player.Await<SP_RANKING>()->_myRank.i32rank};
    };
    EXPECT_EQ(placeOf(two), placeOf(one) + 1);
}
