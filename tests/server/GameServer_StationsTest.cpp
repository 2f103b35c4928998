// Stations of clans, which belong to the clan that gives most.
#include "PlayerTest.h"
#include "protocol/enums/Clans.h"

TEST_F(PlayerTest, StationsPayAClanOnceAlsoWhenItGetsAnotherMaster) {
    const uint32_t clan = player.FoundClan();
    player.Settle();
    const int64_t before = player.KnownCoins();
    player.Send(CP_STATION_DISTRIBUTION());
    const auto share = player.Await<SP_STATION_DISTRIBUTION>();
    ASSERT_TRUE(share && share->_i32Diamond > 0);
    EXPECT_EQ(player.KnownCoins(), before + share->_i64Yepjeon);
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby, DiamondsAtFirst + share->_i32Diamond);

    Wanderer next(server, "test2");
    ASSERT_TRUE(next.Play("임꺽정"));
    ASSERT_EQ(next.Join(clan), SUCCESS);
    ASSERT_EQ(player.HandClanTo(next), SUCCESS);
    next.Send(CP_STATION_DISTRIBUTION());
    EXPECT_NE(next.Await<SP_STATION_DISTRIBUTION>()->_i32Result, SUCCESS) << "it was shared out before";
}

// The master of a clan, who gives for stations.
class StationTest : public NewWeekTest {
protected:
    void SetUp() override { ASSERT_NE(player.FoundClan(), 0u); }
    int Give(int station, int amount, PayType type) { // the result code
        CP_STATION_OBLATION gift;
        gift._i32StationIndex = station;
        gift._i32CostType = ToInt(type);
        gift._i64Cost = amount;
        player.Send(gift);
        return int{player.Await<SP_STATION_OBLATION>()->_i32Result};
    }
};

TEST_F(StationTest, TakesGiftsUntilShortlyBeforeTheSeasonEnds) {
    // Hours before the end, when gifts aren't taken any more.
    constexpr int Late = CP_STATION_OBLATION::HoursWithoutGifts - 1;
    const auto give = [&] { return Give(1, 100'000, PayType::Coin); };
    const auto end = [&] {
        player.Send(CP_STATION_INFO());
        return uint32_t{player.Await<SP_STATION_INFO>()->dwEndDate};
    };
    const uint32_t first = end();
    EXPECT_EQ(give(), SUCCESS);
    const int minutesLeft = (static_cast<int>(first) - NewWeek) / 60;
    player.SkipHours(0, minutesLeft - 60 * Late);
    EXPECT_NE(give(), SUCCESS);
    EXPECT_EQ(end(), first);
    player.SkipHours(Late);
    EXPECT_EQ(give(), SUCCESS) << "for the next season";
    EXPECT_GT(end(), first);
}

TEST_F(StationTest, GoesToWhoGivesMostAndTheOthersGetTheirGiftsBack) {
    // In diamonds: what a rich clan has, a gift that is worth more than those of all other clans, and one that isn't.
    constexpr int All = 24'000, Most = 10'000, TooLittle = 1'000;
    server.Pass(SecondMs);
    ASSERT_EQ(Give(1, Most, PayType::Diamond), SUCCESS);
    ASSERT_EQ(Give(2, TooLittle, PayType::Diamond), SUCCESS);
    player.Send(CP_STATION_LIST());
    player.SkipDays(7);
    player.Settle();
    server.Pass(SecondMs);
    player.Settle();
    const auto left = static_cast<int>(player.All<SP_Munpa_Storage>().Last().uMunpaDia);
    EXPECT_EQ(left / 1'000, (All - Most) / 1'000) << "beside a little that the clan has earned";
    const auto stations = player.All<SP_STATION_LIST>().Last()._stStationInfoList; // told anew, since clients keep it
    EXPECT_EQ(stations[0]._wMunpaName.Text(), "달빛문");
    EXPECT_NE(stations[1]._wMunpaName.Text(), "달빛문");
}
