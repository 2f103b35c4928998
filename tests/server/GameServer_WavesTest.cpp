// The dungeon where monsters come in waves.
#include "Wanderer.h"
#include "protocol/PackedNumber.h"

#include <gtest/gtest.h>

static constexpr int Waves = 10, MonstersOfWave = 3; // the dungeon

TEST(GameServer, EachWavePaysOnceAWeek) {
    constexpr int Pause = 10'100;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 19);
    const auto progress = [&] {
        player.Send(CP_Dungeon_Info());
        return int{player.Await<SP_Dungeon_Info>()->_i32WaveDungeonRewardProgress};
    };
    const auto potions = [&] {
        int count = 0;
        for (const auto& news : player.All<SP_Item>())
            if (news.item.iIndex == Potion) count = static_cast<int>(news.item._ui32Count);
        return count;
    };
    EXPECT_EQ(progress(), 0);
    int held = 0;
    for (int visit = 0; visit < 2; ++visit) {
        ASSERT_TRUE(player.EnterDungeon(Waves));
        EXPECT_EQ(player.Await<SP_WAVE_DUNGEON_READY>()->_dwTimestamp, 10u);
        if (visit == 0) {
            EXPECT_EQ(player.Nearest(Hare), 0u) << "they come with their wave";
        }
        server.Pass(Pause);
        for (int kills = 0; kills < MonstersOfWave; ++kills) ASSERT_TRUE(player.HuntHere(Hare));
        server.Pass(100 + visit * 60'000);
        EXPECT_EQ(progress(), 1);
        if (visit == 0) held = potions();
        player.Send(CP_Dungeon_Out());
        ASSERT_TRUE(player.EnterMap());
    }
    EXPECT_GT(held, 0);
    EXPECT_EQ(potions(), held) << "it was paid before";

    CP_RANKING ranking;
    ranking._iType = ToInt(enum_RankingType::WaveDungeon);
    player.Send(ranking);
    const auto score = static_cast<uint32_t>(player.Await<SP_RANKING>()->_myRank._i32score);
    constexpr PackedNumber Seconds{0, 16}, Won{16, 8}, Floor{24, 8};
    EXPECT_EQ(std::pair(Floor.In(score), Won.In(score)), std::pair(1, 1));
    EXPECT_LT(Seconds.In(score), 60) << "the faster visit counts";
}

TEST(GameServer, AWaveThatOutlastsItsTimeEndsTheVisit) {
    constexpr int Pause = 10'000, Time = 90'000;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 60);
    ASSERT_TRUE(player.EnterDungeon(Waves, 3));
    const auto waits = [&] {
        player.Settle();
        return player.All<SP_WAVE_DUNGEON_READY>().Count();
    };
    server.Pass(Pause + Time - 1000);
    EXPECT_EQ(waits(), 1);
    CP_WAVE_DUNGEON_CARD_SELECT card;
    card._i32Index = 1;
    player.Send(card);
    player.Settle();
    server.Pass(Time - 1000);
    EXPECT_EQ(waits(), 1) << "the cards have hidden the fight until he took one";
    server.Pass(2000);
    EXPECT_EQ(waits(), 2) << "to leave";
    server.Pass(31'000);
    EXPECT_TRUE(player.EnterMap());
    CP_RANKING ranking;
    ranking._iType = ToInt(enum_RankingType::WaveDungeon);
    player.Send(ranking);
    EXPECT_EQ(player.Await<SP_RANKING>()->_myRank._i32score, 0) << "no wave was won";
}

TEST(GameServer, ACardOfTheWavesHelpsUntilTheyEnd) {
    constexpr int Fire = 1, Ice = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 19);
    const auto attack = [&] {
        player.Settle();
        return int{player.All<SP_CharStat>()
                       .Last()
                       .balanceInfo._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER)]};
    };
    const auto takes = [&](int card) {
        CP_WAVE_DUNGEON_CARD_SELECT request;
        request._i32Index = card;
        player.Send(request);
        constexpr int Taken = 1;
        return player.Await<SP_WAVE_DUNGEON_CARD_SELECT>()->_i32Result == Taken;
    };
    const int before = attack();
    EXPECT_FALSE(takes(Fire)) << "only there";
    ASSERT_TRUE(player.EnterDungeon(Waves));
    EXPECT_TRUE(takes(Fire));
    const int first = attack();
    EXPECT_GT(first, before);
    EXPECT_FALSE(takes(Ice)) << "one is enough";
    const auto offers = [&] { return player.All<SP_WAVE_DUNGEON_CARD_INFO>().Count(); };
    EXPECT_EQ(offers(), 1);
    server.Pass(10'100);
    for (int kills = 0; kills < MonstersOfWave; ++kills) ASSERT_TRUE(player.HuntHere(Hare));
    server.Pass(100);
    player.Settle();
    EXPECT_EQ(offers(), 2) << "the next wave brings another";
    EXPECT_TRUE(takes(Fire));
    EXPECT_GT(attack(), first);
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(attack(), before);
}
