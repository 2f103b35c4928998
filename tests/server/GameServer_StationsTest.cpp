// Stations of clans, which belong to the clan that gives most.
#include "Wanderer.h"
#include "protocol/enums/Network.h"

#include <gtest/gtest.h>

TEST(GameServer, StationsPayWhoTheyAreSharedWith) {
    constexpr int AtFirst = 500; // diamonds
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const uint32_t clan = player.FoundClan();
    player.Settle();
    const int64_t before = player.Coins();
    player.Send(CP_STATION_DISTRIBUTION());
    const auto share = player.Await<SP_STATION_DISTRIBUTION>();
    ASSERT_TRUE(share && share->_i32Diamond > 0);
    EXPECT_EQ(player.Coins(), before + share->_i64Yepjeon);
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby, AtFirst + share->_i32Diamond);

    Wanderer next(server, "test2");
    ASSERT_TRUE(next.Play("임꺽정"));
    ASSERT_EQ(next.Join(clan), SUCCESS);
    ASSERT_EQ(player.HandClanTo(next), SUCCESS);
    next.Send(CP_STATION_DISTRIBUTION());
    EXPECT_NE(next.Await<SP_STATION_DISTRIBUTION>()->_i32Result, SUCCESS) << "it was shared out before";
}

TEST(GameServer, StationsTakeGiftsUntilShortlyBeforeTheirSeasonEnds) {
    // Hours before the end, when gifts aren't taken any more.
    constexpr int Late = CP_STATION_OBLATION::HoursWithoutGifts - 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    const auto give = [&] {
        CP_STATION_OBLATION gift;
        gift._i32StationIndex = 1;
        gift._i64Cost = 100'000;
        player.Send(gift);
        return int{player.Await<SP_STATION_OBLATION>()->_i32Result};
    };
    const auto end = [&] {
        player.Send(CP_STATION_INFO());
        return uint32_t{player.Await<SP_STATION_INFO>()->dwEndDate};
    };
    const uint32_t first = end();
    EXPECT_EQ(give(), SUCCESS);
    const int minutes = (static_cast<int>(first) - NewWeek) / 60 - 60 * Late;
    player.SkipHours(0, minutes);
    EXPECT_NE(give(), SUCCESS);
    EXPECT_EQ(end(), first);
    player.SkipHours(Late);
    EXPECT_EQ(give(), SUCCESS) << "for the next season";
    EXPECT_GT(end(), first);
}

TEST(GameServer, AStationGoesToWhoGivesMost) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    server.Pass(SecondMs);
    const auto give = [&](int station, int amount) {
        CP_STATION_OBLATION gift;
        gift._i32StationIndex = station;
        gift._i32CostType = ToInt(PayType::Diamond);
        gift._i64Cost = amount;
        player.Send(gift);
        return int{player.Await<SP_STATION_OBLATION>()->_i32Result};
    };
    ASSERT_EQ(give(1, 10'000), SUCCESS); // the gift is worth 15,000 points, more than any other clan has
    ASSERT_EQ(give(2, 1'000), SUCCESS);
    player.SkipDays(7);
    player.Settle();
    server.Pass(SecondMs);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia / 1'000, 14u) << "the other gift came back";
    player.Send(CP_STATION_LIST());
    const auto stations = player.Await<SP_STATION_LIST>()->_stStationInfoList;
    EXPECT_EQ(stations[0]._wMunpaName.Text(), "달빛문");
    EXPECT_NE(stations[1]._wMunpaName.Text(), "달빛문");
}
