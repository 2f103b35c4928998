// Raids: who may enter, who has won, and how often.
#include "RaidFighter.h"

// `All` gathers what the player has been told since he came, so it is enough that the chief has
// appeared at some moment up to here, while he stands at the entrance and doesn't walk on.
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

    // Both players hold on to the server, so it has to stand before them: members are built in
    // this order and end in the reverse one.
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    RaidFighter first{server, "test1"}, second{server, "test2"};
};

TEST_F(RaidTest, WhoeverHasStruckTheBossWinsWithTheOthers) {
    constexpr int CoinsOfBoss = 1200; // at least
    first.GrowUp();
    second.Order(Wanderer::Level, 60);
    ASSERT_TRUE(first.Enters() && second.Enters());
    const uint32_t boss = second.Boss();
    // One blow makes her take part. Her coins are counted after it, so that the difference holds
    // just what the fall of the boss brings her.
    second.StrikeBoss(boss, 1);
    const int64_t coins = second.KnownCoins();
    ASSERT_TRUE(first.Fells(boss));
    EXPECT_GE(second.KnownCoins() - coins, CoinsOfBoss) << "as if she had won alone";
    server.Pass(SecondMs);
    // Settles first, so that news still under way is counted too. The list grows through the whole
    // test and isn't emptied by reading it.
    const auto results = [](Wanderer& player) {
        player.Settle();
        return player.All<SP_BOSS_RAID_CLEAR>();
    };
    EXPECT_TRUE(results(first).Empty()) << "he sees the boss fall first";
    // With the second before, six seconds have gone by since the boss fell.
    server.Pass(5 * SecondMs);
    ASSERT_EQ(results(first).Count(), 1);
    ASSERT_EQ(results(second).Count(), 1);
    const SP_BOSS_RAID_CLEAR best = results(first)[0], other = results(second)[0];
    EXPECT_TRUE(best._i32Type == best.IsWon && other._i32Type == other.IsWon);
    EXPECT_EQ(best._i32Rank, 1);
    // She has struck once and he has dealt the rest, which puts her second.
    EXPECT_EQ(other._i32Rank, 2);
    EXPECT_EQ(second.All<SP_BOSS_RAID_PROCESS>().Last().stRank[0].strName, "견우");

    // In the next fight she is alone against the boss, though the other player may still be in the old one.
    ASSERT_TRUE(second.Leaves() && second.Enters());
    // Her last news of the old fight ranked her second. A first rank here shows that his damage
    // there isn't carried into the new one.
    second.Settle();
    EXPECT_EQ(second.All<SP_BOSS_RAID_PROCESS>().Last().stMyRank._i32Rank, 1);
}

TEST_F(RaidTest, TheLastBlowCountsForTheLifeThatWasLeft) {
    first.GrowUp();
    ASSERT_TRUE(first.Enters());
    const uint32_t boss = first.Boss();
    // A click on a monster is answered with its life. Nobody has struck yet, so this is the whole
    // of it.
    CP_ClickNPC look;
    look.dwFieldUnique = boss;
    first.Send(look);
    const int whole = first.Await<SP_UpdateHP_MP_NPC>()->iCurHP;
    ASSERT_TRUE(first.Fells(boss));
    server.Pass(SecondMs);
    first.Settle();
    const int64_t dealt = first.All<SP_BOSS_RAID_PROCESS>().Last().i32TotalDamamge;
    EXPECT_GT(dealt, 0);
    // If 100 life is left and the last blow would take 300, it may add 100. Otherwise the sum
    // would come out above the whole life.
    EXPECT_LE(dealt, whole);
}

// The client closes the result's window when the player leaves the raid, and in the next fight that window would be in
// his way. So the result waits until he is outside.
TEST_F(RaidTest, WhoeverGoesAtOnceIsToldOutsideWhatItHasBrought) {
    constexpr int UntilTriumphIsOverMs = 5 * SecondMs;
    first.GrowUp();
    // It counts over the whole test, so the numbers below go 0, 1, 1, 2.
    const auto results = [&] { // how many results he has been told
        first.Settle();
        return first.All<SP_BOSS_RAID_CLEAR>().Count();
    };
    ASSERT_TRUE(first.Enters() && first.Fells(first.Boss()));
    EXPECT_EQ(results(), 0);
    ASSERT_TRUE(first.Leaves());
    server.Pass(MomentMs);
    EXPECT_EQ(results(), 1);

    // He enters the fox's raid straight from the won one, without leaving. The waiting result has
    // to survive that change, and also the time after which it would otherwise be told.
    ASSERT_TRUE(first.Enters() && first.Fells(first.Boss()));
    ASSERT_TRUE(first.Enters(RaidFighter::FoxRaid)) << "he fights on";
    server.Pass(UntilTriumphIsOverMs);
    EXPECT_EQ(results(), 1);
    ASSERT_TRUE(first.Leaves());
    server.Pass(MomentMs);
    EXPECT_EQ(results(), 2);
}

// The second step is won while the result of the first still waits, so there has to be room for
// two, and they are told in the order of the fights.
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

TEST_F(RaidFighterTest, EachFloorOfARaidHasItsLevel) {
    constexpr int SecondFloor = 2, LevelOfSecond = 12;
    // Sends the request itself, because the test needs the reason of a refusal. Money is given
    // before both tries, so that just the level differs: 11 is refused, 12 gets in.
    const auto enter = [&](int level) {
        player.Order(Wanderer::Level, level);
        player.Order(Wanderer::Money, 10'000);
        CP_ENTER_BOSS_RAID request;
        request.i32BossIndex = RaidFighter::GoblinRaid;
        request.i32Floor = SecondFloor;
        player.Send(request);
        return int{player.Await<SP_ENTER_BOSS_RAID>()->i32Result};
    };
    EXPECT_EQ(enter(LevelOfSecond - 1), ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL);
    EXPECT_EQ(enter(LevelOfSecond), SUCCESS) << "nobody has to win the first one before";
}

TEST_F(RaidFighterTest, RaidsCanBeWonThreeTimesADay) {
    player.GrowUp();
    // What is left after the first, second and third win. He leaves with no pause after the last
    // blow, and the win has to count all the same.
    for (const int left : {2, 1, 0}) {
        ASSERT_TRUE(player.Enters() && player.Fells(player.Boss()));
        ASSERT_TRUE(player.Leaves()) << "who goes with the last blow has won";
        player.Settle();
        EXPECT_EQ(int{player.All<SP_BOSS_RAID_INFO>().Last().i32RemainEnterCount}, left) << "told by itself";
    }
    // The fourth try is sent by hand, to read why it is refused.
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
        // Stays whole if no blow is told. News of other monsters is passed over, and the latest
        // about the boss counts.
        int left = whole;
        for (const auto& news : player.All<SP_UpdateHP_MP_NPC>())
            if (news.uFieldUnique == boss) left = news.iCurHP;
        return whole - left;
    };
    // The first player is still in his fight when the second begins hers. If 1000 is lost on the
    // first step, less than 500 may be lost on the harder one.
    const int lostOnFirst = lostByBlows(first, RaidFighter::FirstStep), lostOnHarder = lostByBlows(second, HarderStep);
    EXPECT_GT(lostOnFirst, 0);
    EXPECT_LT(lostOnHarder, lostOnFirst / 2) << "though the first step is on the same map";
}

TEST_F(RaidFighterTest, ABossOfAHarderStepKeepsItsLifeInAnotherShape) {
    constexpr int Harder = 3, Enraged = 2013, MostBlows = 300; // Enraged: once half of her life is gone
    player.Order(Wanderer::Level, 110);
    ASSERT_TRUE(player.Enters(RaidFighter::FoxRaid, Harder));
    // The number of the boss is noted before she changes. The blows and the news below go by it,
    // in her new shape as well.
    const uint32_t boss = player.Nearest(FoxOfThousandYears);
    const auto hasChanged = [&] {
        return std::ranges::any_of(player.All<SP_NPC_CHANGE>(),
                                   [](const SP_NPC_CHANGE& news) { return news._NpcIndex == Enraged; });
    };
    ASSERT_TRUE(player.StrikesUntil(boss, hasChanged, MostBlows));
    // One more blow after the change, so that her life is also told in the new shape.
    player.Strike(boss);
    server.Pass(Wanderer::BlowMs);
    player.Settle();
    List<int> told;
    for (const auto& news : player.All<SP_UpdateHP_MP_NPC>())
        if (news.uFieldUnique == boss) told.Add(news.iCurHP);
    // A list with a single value is sorted in any case and would prove nothing. With more, 900,
    // 700, 450 passes, while 900, 450, 900 fails.
    EXPECT_GT(told.Count(), 1);
    EXPECT_TRUE(std::ranges::is_sorted(told, std::greater())) << "it seems to be healed";
}
