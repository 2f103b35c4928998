// Raids: their steps, who has won, and what each is worth.
#include "RaidFighter.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/TesterOrders.h"

TEST_F(PlayerTest, TheBossOfARaidIsSeenFromTheEntrance) {
    constexpr int Cave = 407;
    constexpr Spot AtItsEntrance{62, 44};
    ASSERT_TRUE(player.GoTo(Cave, AtItsEntrance));
    player.Settle();
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_NPCAppear>(),
                                    [](const SP_NPCAppear& npc) { return npc._NpcIndex == GoblinChief; }));
}

// Two players, who may enter a raid together.
class RaidTest : public testing::Test {
protected:
    void SetUp() override { ASSERT_TRUE(first.Play("견우") && second.Play("직녀", PCJob::Archer)); }

    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    RaidFighter first{server, "test1"}, second{server, "test2"};
};

TEST_F(RaidTest, WhoeverHasStruckTheBossWinsWithTheOthers) {
    first.GrowUp();
    second.Order(Wanderer::Level, 60);
    ASSERT_TRUE(first.Enters() && second.Enters());
    const uint32_t boss = second.Boss();
    second.StrikeBoss(boss, 1);
    ASSERT_TRUE(first.Fells(boss));
    server.Pass(SecondMs);
    const auto results = [](Wanderer& player) {
        player.Settle();
        return player.All<SP_BOSS_RAID_CLEAR>();
    };
    EXPECT_TRUE(results(first).Empty()) << "he sees the boss fall first";
    server.Pass(5 * SecondMs);
    ASSERT_EQ(results(first).Count(), 1);
    ASSERT_EQ(results(second).Count(), 1);
    const SP_BOSS_RAID_CLEAR best = results(first)[0], other = results(second)[0];
    EXPECT_TRUE(best._i32Type == best.IsWon && other._i32Type == other.IsWon);
    EXPECT_EQ(best._i32Rank, 1);
    EXPECT_EQ(other._i32Rank, 2);
    EXPECT_EQ(second.All<SP_BOSS_RAID_PROCESS>().Last().stRank[0].strName, "견우");

    // In the next fight she is alone against the boss, though the other player may still be in the old one.
    ASSERT_TRUE(second.Leaves() && second.Enters());
    second.Settle();
    EXPECT_EQ(second.All<SP_BOSS_RAID_PROCESS>().Last().stMyRank._i32Rank, 1);
}

TEST_F(RaidTest, TheLastBlowCountsForTheLifeThatWasLeft) {
    first.GrowUp();
    ASSERT_TRUE(first.Enters());
    const uint32_t boss = first.Boss();
    CP_ClickNPC look;
    look.dwFieldUnique = boss;
    first.Send(look);
    const int whole = first.Await<SP_UpdateHP_MP_NPC>()->iCurHP;
    ASSERT_TRUE(first.Fells(boss));
    server.Pass(SecondMs);
    first.Settle();
    const int64_t dealt = first.All<SP_BOSS_RAID_PROCESS>().Last().i32TotalDamamge;
    EXPECT_GT(dealt, 0);
    EXPECT_LE(dealt, whole);
}

// The client closes the result's window when the player leaves the raid, and in the next fight that window would be in
// his way. So the result waits until he is outside.
TEST_F(RaidTest, WhoeverGoesAtOnceIsToldOutsideWhatItHasBrought) {
    constexpr int UntilTriumphIsOverMs = 5 * SecondMs;
    first.GrowUp();
    const auto results = [&] { // how many results he has been told
        first.Settle();
        return first.All<SP_BOSS_RAID_CLEAR>().Count();
    };
    ASSERT_TRUE(first.Enters() && first.Fells(first.Boss()));
    EXPECT_EQ(results(), 0);
    ASSERT_TRUE(first.Leaves());
    server.Pass(MomentMs);
    EXPECT_EQ(results(), 1);

    ASSERT_TRUE(first.Enters() && first.Fells(first.Boss()));
    ASSERT_TRUE(first.Enters(RaidFighter::FoxRaid)) << "he fights on";
    server.Pass(UntilTriumphIsOverMs);
    EXPECT_EQ(results(), 1);
    ASSERT_TRUE(first.Leaves());
    server.Pass(MomentMs);
    EXPECT_EQ(results(), 2);
}

TEST_F(RaidTest, WhoeverWinsTwoWithoutAPauseIsToldOfBoth) {
    first.GrowUp();
    for (const int step : {1, 2}) {
        ASSERT_TRUE(first.Enters(RaidFighter::GoblinRaid, step));
        ASSERT_TRUE(first.Fells(first.Boss()));
    }
    server.Pass(5 * SecondMs);
    first.Settle();
    const List<SP_BOSS_RAID_CLEAR> told = first.All<SP_BOSS_RAID_CLEAR>();
    ASSERT_EQ(told.Count(), 2);
    EXPECT_TRUE(told[0]._i32Floor == 1 && told[1]._i32Floor == 2);
}

// The bosses of raids grow with the level of each ground.
TEST_F(RaidTest, APartyMeetsThereAlsoWhenItHasGrownMeanwhile) {
    constexpr int LastLevelOfAGround = 59;
    ASSERT_TRUE(first.TakeAlong(second));
    for (RaidFighter* player : {&first, &second}) player->Order(Wanderer::Level, LastLevelOfAGround);
    ASSERT_TRUE(first.Enters(RaidFighter::GhostRaid));
    for (RaidFighter* player : {&first, &second}) player->Order(Wanderer::Level, LastLevelOfAGround + 1);
    ASSERT_TRUE(second.Enters(RaidFighter::GhostRaid));
    EXPECT_EQ(first.Boss(), second.Boss());
}

// A player who joins a fight that others have begun has only the time that is left of it.
TEST(GameServer, ARaidLastsSinceSomebodyHasHurtItsBossUnlessAllHaveLeft) {
    constexpr int Before = 60;           // seconds
    constexpr int Level = 35, Blows = 5; // of the first player, who only begins the fight
    for (const bool stays : {true, false}) {
        Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
        RaidFighter first(server, "test1"), late(server, "test2");
        ASSERT_TRUE(first.Play("견우") && late.Play("직녀"));
        first.Order(Wanderer::Level, Level);
        late.GrowUp();
        ASSERT_TRUE(first.Enters());
        first.StrikeBoss(first.Boss(), Blows, SecondMs);
        if (!stays) {
            ASSERT_TRUE(first.Leaves());
        }
        server.Pass(Before * 1000);
        first.Settle();
        ASSERT_TRUE(late.Enters());
        const uint32_t boss = late.Boss();
        late.StrikeBoss(boss, Wanderer::MostBlows, SecondMs);
        ASSERT_TRUE(late.IsKnownDead(boss));
        server.Pass(SecondMs);
        late.Settle();
        const int seconds = late.All<SP_BOSS_RAID_STEPS>().Last().stSteps[0].i32OwnSeconds;
        if (stays) {
            EXPECT_GE(seconds, Before / 2) << "the fight goes on";
        } else {
            EXPECT_LT(seconds, Before / 2) << "another fight has begun";
        }
    }
}

// --- Steps

// A player who can win the first step of a raid with some effort.
class RaidStepsTest : public RaidFighterTest {
protected:
    void SetUp() override {
        constexpr int Level = 25, Enhanced = 10; // Enhanced: to this step, all that he wears
        player.Order(Wanderer::Level, Level);
        player.Order(ToInt(TesterOrder::Steps), Enhanced);
    }
    // The steps of the first raid, by their numbers, as the server tells them now.
    std::map<int, stRaidStep> Steps() {
        player.Send(CP_BOSS_RAID_INFO());
        player.Settle();
        std::map<int, stRaidStep> steps;
        const SP_BOSS_RAID_STEPS last = player.All<SP_BOSS_RAID_STEPS>().Last();
        for (const stRaidStep& step : last.stSteps)
            if (step.i32Raid == RaidFighter::GoblinRaid) steps[step.i32Floor] = step;
        return steps;
    }
    enum Leaving { AfterAWhile, WithTheLastBlow };
    void Win(Leaving leaving = AfterAWhile) {
        ASSERT_TRUE(player.Enters());
        const uint32_t boss = player.Boss();
        constexpr int MostBlows = 500;
        for (int blows = 0; blows < MostBlows && !player.IsKnownDead(boss); ++blows) {
            if (player.KnownLife() == 0) player.StandUp();
            player.WalkNear(boss);
            player.Strike(boss);
            player.Settle();
            if (player.IsKnownDead(boss) && leaving == WithTheLastBlow) break;
            server.Pass(1000);
            player.Settle();
        }
        if (leaving == AfterAWhile) server.Pass(SecondMs);
        ASSERT_TRUE(player.Leaves());
    }
};

TEST_F(RaidStepsTest, OpenOneAfterAnother) {
    EXPECT_TRUE(Steps()[1].i32IsOpen && !Steps()[2].i32IsOpen);
    CP_ENTER_BOSS_RAID second;
    second.i32BossIndex = RaidFighter::GoblinRaid;
    second.i32Floor = 2;
    Wanderer beginner(server, "test2"); // an operator may enter any step, but this player isn't one
    ASSERT_TRUE(beginner.Play("직녀"));
    beginner.Send(second);
    EXPECT_EQ(beginner.Await<SP_ENTER_BOSS_RAID>()->i32Result, ENUM_ALL_ERROR_INFINITYTOWER_BEFORE_FLOOR);
    Win(WithTheLastBlow);
    std::map<int, stRaidStep> steps = Steps();
    EXPECT_GT(steps[1].i32OwnSeconds, 0) << "whoever goes with the last blow has won";
    EXPECT_TRUE(steps[2].i32IsOpen && !steps[3].i32IsOpen);
    player.GrowUp();
    constexpr int Last = 7;
    EXPECT_TRUE(Steps()[Last].i32IsOpen) << "nobody has to win what he has outgrown";
}

// The level to which the boss of a raid has grown for the player, as he was told; 0 when it is as usual.
static int GrownLevelOf(int raid, Wanderer& player) {
    player.Settle();
    const SP_BOSS_RAID_STEPS news = player.All<SP_BOSS_RAID_STEPS>().Last();
    const auto first = std::ranges::find(news.stSteps, raid, [](const auto& step) { return int{step.i32Raid}; });
    return first->i16GrownTo;
}

// Three raids take turns for each level. Their bosses are as strong as the ground of that level.
TEST_F(RaidStepsTest, TellHowFarTheirBossHasGrown) {
    using Raids = RaidFighter;
    const struct {
        int Level, Raid, GrownTo;
    } cases[] = {{49, Raids::FoxRaid, 0},     {69, Raids::GhostRaid, 60}, {70, Raids::GhostRaid, 70},
                 {70, Raids::KingRaid, 0},    {100, Raids::FoxRaid, 100}, {100, Raids::KingRaid, 100},
                 {100, Raids::DragonRaid, 0}, {100, Raids::GoblinRaid, 0}};
    for (const auto& [level, raid, grownTo] : cases) {
        player.Order(Wanderer::Level, level);
        EXPECT_EQ(GrownLevelOf(raid, player), grownTo) << "raid " << raid << " at level " << level;
    }
}

TEST_F(RaidTest, APartyHearsHowStrongTheBossesAreThatItMeets) {
    constexpr int High = 100, Lower = 80;
    const auto levelOfKing = [&] { return GrownLevelOf(RaidFighter::KingRaid, first); };
    first.Order(Wanderer::Level, High);
    second.Order(Wanderer::Level, Lower);
    EXPECT_EQ(levelOfKing(), High);
    ASSERT_TRUE(first.TakeAlong(second));
    EXPECT_NE(levelOfKing(), High) << "though he hasn't asked";
    ASSERT_EQ(second.AskParty(PartyAction::Leave), SUCCESS);
    EXPECT_EQ(levelOfKing(), High);
    ASSERT_EQ(first.AskParty(PartyAction::Invite, "직녀"), SUCCESS);
    ASSERT_EQ(second.AskParty(PartyAction::AcceptInvitation, "견우"), SUCCESS);
    EXPECT_NE(levelOfKing(), High);
    second.Order(Wanderer::Level, High);
    second.Settle();
    EXPECT_EQ(levelOfKing(), High) << "she has caught up";
}

TEST_F(RaidStepsTest, CanBeWonThreeTimesADay) {
    player.GrowUp();
    for (const int left : {2, 1, 0}) {
        Win();
        EXPECT_EQ(int{player.All<SP_BOSS_RAID_INFO>().Last().i32RemainEnterCount}, left) << "told by itself";
    }
    CP_ENTER_BOSS_RAID again;
    again.i32BossIndex = RaidFighter::GoblinRaid;
    again.i32Floor = RaidFighter::FirstStep;
    player.Send(again);
    EXPECT_EQ(player.Await<SP_ENTER_BOSS_RAID>()->i32Result, ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT);
}

TEST_F(RaidTest, HarderStepsHaveStrongerMonstersOfTheirOwn) {
    constexpr int HarderStep = 5, Blows = 5;
    const auto lostByBlows = [&](RaidFighter& player, int step) { // how much life the boss has lost after some blows
        player.Order(Wanderer::Level, 60);
        if (!player.Enters(RaidFighter::GoblinRaid, step)) return 0;
        const uint32_t boss = player.Nearest(GoblinChief);
        CP_ClickNPC look;
        look.dwFieldUnique = boss;
        player.Send(look);
        const int whole = player.Await<SP_UpdateHP_MP_NPC>()->iCurHP;
        player.StrikeBoss(boss, Blows);
        int left = whole;
        for (const auto& news : player.All<SP_UpdateHP_MP_NPC>())
            if (news.uFieldUnique == boss) left = news.iCurHP;
        return whole - left;
    };
    const int lostOnFirst = lostByBlows(first, RaidFighter::FirstStep), lostOnHarder = lostByBlows(second, HarderStep);
    EXPECT_GT(lostOnFirst, 0);
    EXPECT_LT(lostOnHarder, lostOnFirst / 2) << "though the first step is on the same map";
}

TEST_F(RaidFighterTest, ABossOfAHarderStepKeepsItsLifeInAnotherShape) {
    constexpr int Harder = 5, RedWithRage = 2017, MostBlows = 30;
    player.Order(Wanderer::Level, 50);
    ASSERT_TRUE(player.Enters(RaidFighter::GoblinRaid, Harder));
    const uint32_t boss = player.Nearest(GoblinChief);
    const auto hasChanged = [&] {
        return std::ranges::any_of(player.All<SP_NPC_CHANGE>(),
                                   [](const SP_NPC_CHANGE& news) { return news._NpcIndex == RedWithRage; });
    };
    ASSERT_TRUE(player.StrikesUntil(boss, hasChanged, MostBlows));
    player.Strike(boss);
    server.Pass(Wanderer::BlowMs);
    player.Settle();
    List<int> told;
    for (const auto& news : player.All<SP_UpdateHP_MP_NPC>())
        if (news.uFieldUnique == boss) told.Add(news.iCurHP);
    EXPECT_GT(told.Count(), 1);
    EXPECT_TRUE(std::ranges::is_sorted(told, std::greater())) << "it seems to be healed";
}

// --- The raid of the day, which pays twice as much

class RaidOfTheDayTest : public RaidFighterTest {
protected:
    SP_BOSS_RAID_RULES Told() {
        player.Settle();
        return player.All<SP_BOSS_RAID_RULES>().Last();
    }
};

TEST_F(RaidOfTheDayTest, StaysSoForWhoGrowsUntilHeLeavesIt) {
    constexpr int Beginner = 12, Grown = 60;
    player.Order(Wanderer::Level, Beginner);
    const int raid = Told().i32Today;
    ASSERT_NE(raid, 0);
    ASSERT_TRUE(player.Enters(raid));
    player.Order(Wanderer::Level, Grown);
    EXPECT_EQ(Told().i32Today, raid);
    ASSERT_TRUE(player.Leaves());
    EXPECT_NE(Told().i32Today, raid);
}

// The victory may lift the player to a level that has another raid of the day.
TEST_F(RaidOfTheDayTest, TellsOutsideThatItHasPaidTwice) {
    constexpr int Beginner = 12;
    player.Order(Wanderer::Level, Beginner);
    const int raid = Told().i32Today;
    ASSERT_TRUE(player.Enters(raid));
    player.GrowUp();
    ASSERT_TRUE(player.Fells(player.Boss()) && player.Leaves());
    server.Pass(MomentMs);
    EXPECT_NE(Told().i32Today, raid);
    const List<SP_BOSS_RAID_PAY> pay = player.All<SP_BOSS_RAID_PAY>();
    ASSERT_EQ(pay.Count(), 1);
    EXPECT_TRUE(pay[0].i32IsDoubled);
}

TEST_F(RaidOfTheDayTest, IsToldADayBefore) {
    player.GrowUp();
    const SP_BOSS_RAID_RULES told = Told();
    EXPECT_TRUE(told.i32Today != 0 && told.i32Tomorrow != 0 && told.i32Today != told.i32Tomorrow);
}

TEST_F(RaidOfTheDayTest, ChangesForEverybody) {
    const struct {
        int Level, DaysBetween; // DaysBetween: so many days lie at least between two days with the same raid
    } cases[] = {{20, 1}, {45, 2}, {60, 2}, {100, 2}};
    for (const auto& [level, daysBetween] : cases) {
        player.Order(Wanderer::Level, level);
        List<int> lastOnes;
        for (int day = 0; day < 7; ++day) {
            player.SkipDays(1);
            server.Pass(SecondMs);
            const int today = Told().i32Today;
            EXPECT_FALSE(lastOnes.Contains(today)) << "at level " << level;
            lastOnes.Add(today);
            if (lastOnes.Count() > daysBetween) lastOnes.RemoveAt(0);
        }
    }
}
