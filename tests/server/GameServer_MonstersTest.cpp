// How monsters fight: charges that a player can step aside from, and bosses that stay where they are seen.
#include "Wanderer.h"

#include <gtest/gtest.h>

TEST(GameServer, WhoStepsAsideFromAChargeLeavesItOpen) {
    constexpr int Boar = 2015, Angry = 2016, Open = 10;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("장보고", PCJob::Archer) && player.GoTo(FirstMap, {118, 21}));
    const uint32_t boar = player.Nearest(Boar);
    ASSERT_TRUE(boar != 0 && player.WalkNear(boar));
    player.Strike(boar);
    const auto changes = [&] {
        player.Settle();
        return player.All<SP_NPC_CHANGE>().Count();
    };
    const auto dizzy = [&] {
        int count = 0;
        for (const auto& news : player.All<SP_DEBUFF>())
            count += news.uFieldUnique == boar && news.i32Debuff == Open && news.uRemainTime > 0;
        return count;
    };
    const auto damage = [&] { // of four blows that hit
        uint32_t sum = 0;
        for (int hits = 0, blows = 0; hits < 4 && blows < 7; blows++) {
            server.Pass(500);
            player.Strike(boar);
            const auto blow = player.Await<SP_Attack>();
            const uint32_t done =
                blow && blow->dwFieldUnique == player.Own.dwFieldUnique ? uint32_t{blow->_ui32Damage[0]} : 0;
            hits += done != 0;
            sum += done;
        }
        return sum;
    };
    const auto charges = [&](bool stays) {
        for (int waits = 0; changes() % 2 == 0 && waits < 60; waits++) server.Pass(200);
        EXPECT_EQ(player.All<SP_NPC_CHANGE>().Last()._NpcIndex, Angry);
        const Spot from = player.At;
        for (const Spot way : {Spot{0, 1}, Spot{1, 0}, Spot{0, -1}, Spot{-1, 0}})
            for (int steps = 0; steps < 3 && !stays && player.At.StepsTo(from) < 3; steps++)
                player.StepTo({player.At.X + way.X, player.At.Y + way.Y});
        for (int waits = 0; changes() % 2 == 1 && waits < 30; waits++) server.Pass(100);
        EXPECT_EQ(player.All<SP_NPC_CHANGE>().Last()._NpcIndex, Boar);
    };
    const uint32_t usual = damage();
    charges(false);
    EXPECT_EQ(dizzy(), 1);
    EXPECT_GT(damage(), usual * 3 / 2);
    player.Settle();
    const int before = player.Life();
    charges(true);
    EXPECT_EQ(dizzy(), 1) << "it has found him";
    EXPECT_EQ(player.SpotOf(boar).StepsTo(player.At), 1) << "beside him, not on him";
    EXPECT_LE(player.Life(), std::max(0, before - 30)) << "a third of his life";
}

TEST(GameServer, OnlyWhoNeverStepsOutOfABlowIsHitHarderTheNextTime) {
    constexpr int Boar = 2015, Soup = 2002, Level = 8;
    for (const bool tries : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        Wanderer player(server, "test1");
        ASSERT_TRUE(player.Play("장보고", PCJob::Archer));
        player.Order(Wanderer::Level, Level);
        ASSERT_TRUE(player.GoTo(FirstMap, {118, 21}));
        const uint32_t boar = player.Nearest(Boar);
        ASSERT_TRUE(boar != 0 && player.WalkNear(boar));
        player.Strike(boar);
        const uint64_t soup = player.Give(Soup, 100);
        const auto isAngry = [&] {
            player.Settle();
            return player.All<SP_NPC_CHANGE>().Count() % 2 == 1;
        };
        const auto towards = [&](Spot to) {
            const auto sign = [](int way) { return (way > 0) - (way < 0); };
            player.StepTo({player.At.X + sign(to.X - player.At.X), player.At.Y + sign(to.Y - player.At.Y)});
        };
        const auto charge = [&] { // what it takes
            for (int waits = 0; !isAngry() && waits < 100; waits++) {
                player.Use(Soup, soup);
                server.Pass(200);
            }
            const Spot from = player.At;
            for (const Spot way : {Spot{0, 3}, Spot{3, 0}, Spot{0, -3}, Spot{-3, 0}})
                for (int steps = 0; steps < 3 && tries && player.At.StepsTo(from) < 2; steps++)
                    towards({from.X + way.X, from.Y + way.Y});
            EXPECT_EQ(player.At.StepsTo(from) >= 2, tries);
            for (int steps = 0; steps < 6 && !(player.At == from); steps++) towards(from); // too early
            const int before = player.All<SP_Attack>().Count();
            for (int waits = 0; isAngry() && waits < 60; waits++) server.Pass(100);
            int most = 0;
            const auto blows = player.All<SP_Attack>();
            for (int i = before; i < blows.Count(); i++)
                if (blows[i].dwFieldUnique == boar) most = std::max(most, static_cast<int>(blows[i]._ui32Damage[0]));
            return most;
        };
        const int first = charge(), second = charge();
        EXPECT_GT(first, 30);
        EXPECT_NEAR(second, tries ? first : first * 3 / 2, 2);
    }
}

TEST(GameServer, WhoFallsToAChargeIsWaryOfItTheNextTime) {
    using QuestAction::Accept, QuestAction::Move;
    constexpr int Quest = 5, Boar = 2015, Blow = 20;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("장보고"));
    const auto ask = [&](int type) { return int{player.AskAboutQuest(type, Quest).iResult}; };
    player.Order(Wanderer::Story, Quest);
    ASSERT_EQ(ask(Accept), SUCCESS);
    const auto fall = [&] { // returns what the first charge took
        EXPECT_TRUE(ask(Move) == SUCCESS && player.EnterMap());
        const auto blows = [&] {
            player.Settle();
            List<int> all;
            for (const auto& blow : player.All<SP_Attack>())
                if (blow.dwFieldUnique_Target == player.Own.dwFieldUnique)
                    all.Add(static_cast<int>(blow._ui32Damage[0]));
            return all;
        };
        const int before = blows().Count();
        server.Pass(12'000);
        EXPECT_EQ(blows().Count(), before) << "he may look around first";
        const uint32_t boar = player.Nearest(Boar);
        EXPECT_TRUE(player.WalkNear(boar));
        player.Strike(boar);
        const int deaths = player.All<SP_DeadInfos>().Count();
        for (int waits = 0; waits < 300 && player.All<SP_DeadInfos>().Count() == deaths; waits++) {
            server.Pass(200);
            player.Settle();
        }
        EXPECT_FALSE(std::string(player.All<SP_DeadInfos>().Last().strKillMsg).empty()) << "what would have helped";
        player.Send(CP_Resurrection());
        EXPECT_TRUE(player.EnterMap());
        for (const List<int> all = blows(); const int blow : std::span(all).subspan(static_cast<size_t>(before)))
            if (blow > Blow) return blow;
        return 0;
    };
    const int first = fall(), second = fall();
    EXPECT_GT(first, 50);
    EXPECT_NEAR(second, first / 2, 1);
}

TEST(GameServer, ABossStepsAsideWhenItHidesItsVictim) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("장보고"));
    player.GrowUp();
    ASSERT_TRUE(player.GoTo(FoxPass, {24, 63}));
    const uint32_t boss = player.Nearest(GoblinChief);
    ASSERT_NE(boss, 0u);
    const Spot before = player.SpotOf(boss);
    ASSERT_TRUE(player.GoTo(FoxPass, {before.X + 1, before.Y + 1}));
    const auto hides = [&] {
        player.Settle();
        const int x = player.At.X - player.SpotOf(boss).X, y = player.At.Y - player.SpotOf(boss).Y;
        return x >= 0 && y >= 0 && std::abs(x - y) <= 1;
    };
    for (int waits = 0; hides() && waits < 60; waits++) server.Pass(200); // it looks round every few seconds
    EXPECT_FALSE(hides());
}
