// Somebody comes to a hunting ground for a while. He wants to be fought by hand, and each time it's somebody else.
#include "BossFights.h"
#include "PlayerTest.h"
#include "server/Table.h"

#include <gtest/gtest.h>

// Fights all who come together, one after the other, and returns the last outcome.
static Fighter::Outcome Meet(const Server::Table::Row& who, const Server::MapKind& ground, int job, Manner manner) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    const Server::Place& quiet = QuietPlaceOn(ground);
    const Spot at = quiet.At;
    const int level = TheWorld().Npcs.at(quiet.Npc).Level;
    const int npc = who.Int("npc");
    player.Prepare(LevelOfFighters(level));
    EXPECT_TRUE(player.GoTo(ground.Index, at));
    player.Order(OperatorOrder::CallMonsters, npc);
    player.Settle();
    server.Pass(2 * MomentMs);
    Fighter::Outcome fight;
    int seconds = 0;
    for (int i = 0; i < who.Int("count"); i++) {
        fight = player.Fight(npc, at, manner);
        seconds += fight.Seconds;
        if (!fight.IsWon) break;
    }
    fight.Seconds = seconds;
    TellFight(level, who.Text("name"), job, manner, fight);
    return fight;
}

TEST(GameServer, VisitorsOfAGroundLoseToWhoStepsAsideAndLeaveWhoStandsStill) {
    constexpr int Longest = 240; // seconds
    ClassesInTurn classes;
    // fights: each visitor on each ground; lucky: those that he hasn't left, though the player stood still
    int fights = 0, lucky = 0, lost = 0, slow = 0;
    for (const Server::Table::Row& who : TheWorld().OwnTable("encounters").Rows())
        for (const auto& [level, ground] : HuntingGrounds()) { // those who come to beginners are milder
            if (!who.Ints("maps").Contains(ground->Index)) continue;
            const int job = classes.Next();
            const Fighter::Outcome still = Meet(who, *ground, job, StandsStill),
                                   aside = Meet(who, *ground, job, StepsAside);
            fights++;
            if (!still.FoeHasGone) lucky++;
            if (!aside.IsWon) lost++;
            if (aside.Seconds > Longest) slow++;
            EXPECT_EQ(aside.StepsWhileBound, 0) << "nobody is bound where a blow has been announced";
        }
    // Luck decides a few of them.
    EXPECT_LE(lucky, fights / 40) << "who stands still loses nothing but the visitor";
    EXPECT_LE(lost, fights / 20);
    EXPECT_LE(slow, fights / 80);
}

// Skills that stop a visitor's move are as good an answer as stepping aside: his hits in a row begin anew.
TEST_F(ArcherTest, StopsAVisitorWithSkillsSoThatHeStays) {
    constexpr int Gatherer = 2099; // gathers strength, strikes the ground three times, and gathers again
    constexpr int UntilGone = 3;   // hits in a row
    constexpr Spot OnTheRoad{114, 57}, Aside{114, 60};
    constexpr int CoolMs = 3600; // until the skill can be used again
    const Server::Table::Row* gathers = TheWorld().OwnTable("bossmoves").Find({{"npc", Gatherer}}); // his first move
    ASSERT_TRUE(gathers);
    const int arrowsToStopHim = gathers->Int("stoppers");
    enum Answer { StaysThere, GoesAway, Shoots };
    const struct {
        const char* Move;
        Answer Does;
        int LeftAfter; // hits until he leaves, once this move has come
    } steps[] = {
        {"gathers strength", StaysThere, UntilGone - 1},
        {"strikes the ground", GoesAway, UntilGone},
        {"strikes again", GoesAway, UntilGone},
        {"strikes for the last time", StaysThere, UntilGone - 1},
        {"gathers strength again, the only move that skills can stop", Shoots, UntilGone},
    };

    ASSERT_TRUE(player.GoTo(FirstMap, OnTheRoad));
    player.Order(OperatorOrder::CallMonsters, Gatherer);
    player.Settle();
    server.Pass(2 * MomentMs);
    const uint32_t visitor = player.Nearest(Gatherer);
    ASSERT_NE(visitor, 0u);
    player.Strike(visitor);
    const auto leftWithNextMove = [&] { // waits for his next move: with it he says how many hits are left
        constexpr int LongestMs = 20'000;
        const auto told = [&] { return player.All<SP_HITS_UNTIL_GONE>(); };
        const int known = told().Count();
        const bool hasSaid = player.AwaitThat([&] { return told().Count() > known; }, LongestMs);
        return hasSaid ? int{told().Last().iLeft} : -1;
    };
    const auto goTo = [&](Spot place) {
        while (player.At != place && player.StepTo(player.At.StepCloserTo(place)) == SUCCESS) {
        }
        return player.At == place;
    };
    const auto shoot = [&] {
        for (int arrow = 0; arrow < arrowsToStopHim; ++arrow) {
            if (arrow > 0) server.Pass(CoolMs);
            player.Cast(ArrowsSkill, visitor);
        }
        player.Settle();
    };
    ASSERT_EQ(leftWithNextMove(), UntilGone);
    for (const auto& [move, does, leftAfter] : steps) {
        if (does == GoesAway) {
            ASSERT_TRUE(goTo(player.At == Aside ? OnTheRoad : Aside)) << move;
        }
        if (does == Shoots) shoot();
        EXPECT_EQ(leftWithNextMove(), leftAfter) << move;
    }
}

TEST_F(PlayerTest, SomebodyElseComesEachTimeToWhoHuntsForAWhile) {
    // Soonest, Later: kills until somebody comes; Thief is his kind
    constexpr int Soonest = 15, Later = 32, Thief = 2086;
    constexpr int WaitsMs = 601'000; // how long a visitor waits for the player, and a little more
    player.Order(Wanderer::Level, 30);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    std::set<int> visitors;
    for (const Server::Table::Row& row : TheWorld().OwnTable("encounters").Rows()) visitors.insert(row.Int("npc"));
    const auto come = [&] { // all who have come so far
        server.Pass(2 * MomentMs);
        player.Settle();
        List<int> all;
        for (const SP_Chat_System& news : player.All<SP_Chat_System>())
            if (visitors.contains(static_cast<int>(news.uIndex))) all.Add(static_cast<int>(news.uIndex));
        return all;
    };
    for (int kills = 1; kills < Soonest; kills++) ASSERT_TRUE(player.Hunt(Hare)) << kills;
    EXPECT_TRUE(come().Empty());
    ASSERT_TRUE(player.Hunt(Hare));
    EXPECT_EQ(come(), List<int>{Thief});
    server.Pass(WaitsMs);
    for (int kills = 0; kills < Later && come().Count() < 2; kills++) ASSERT_TRUE(player.Hunt(Hare)) << kills;
    const List<int> both = come();
    ASSERT_EQ(both.Count(), 2);
    EXPECT_NE(both[1], Thief);
}
