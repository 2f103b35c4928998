// How monsters fight: blows that bosses announce, and bosses that stay where they are seen.
#include "PlayerTest.h"

// An archer before the chief of the bandits, who announces some of his blows.
class AnnouncedBlowTest : public ArcherTest {
protected:
    void SetUp() override {
        constexpr int Level = 20;
        player.Order(Wanderer::Level, Level);
        ASSERT_TRUE(player.GoTo(FirstMap, Camp));
        chief = player.Nearest(BanditChief);
        ASSERT_TRUE(chief != 0 && player.WalkNear(chief)); // some of his blows hit the ground around himself
        player.Strike(chief);
    }
    auto Announced() { // how many blows he has announced so far
        return std::ranges::count(player.All<SP_Skill>(), chief, &SP_Skill::dwFieldUnique1);
    }
    // Waits for the next one and then until it has come. Returns the hardest blow that the player has taken since.
    uint32_t TakesNext(const std::function<void()>& meanwhile) {
        constexpr int LongestMs = 20'000, UntilItHasComeMs = 3500;
        const auto before = Announced();
        EXPECT_TRUE(player.AwaitThat([&] { return Announced() > before; }, LongestMs));
        const int taken = player.All<SP_Attack>().Count();
        meanwhile();
        server.Pass(UntilItHasComeMs);
        player.Settle();
        const auto blows = player.All<SP_Attack>();
        uint32_t hardest = 0;
        for (int i = taken; i < blows.Count(); i++)
            if (blows[i].dwFieldUnique_Target == player.Own.dwFieldUnique)
                hardest = std::max<uint32_t>(hardest, blows[i]._ui32Damage[0]);
        return hardest;
    }

    static constexpr Spot Camp{26, 69}, Outside{33, 69};
    uint32_t chief = 0;
};

TEST_F(AnnouncedBlowTest, HitsOnlyWhoStaysOnItsGround) {
    const auto hard = static_cast<uint32_t>(player.KnownLife() / 8); // plain blows are weaker
    EXPECT_GT(TakesNext([] {}), hard) << "he stays";
    EXPECT_LT(TakesNext([this] { player.GoTo(FirstMap, Outside); }), hard);
}

TEST_F(PlayerTest, ABossStepsAsideWhenItHidesItsVictim) {
    player.GrowUp();
    constexpr Spot InSightOfIt{24, 63};
    ASSERT_TRUE(player.GoTo(FoxPass, InSightOfIt));
    const uint32_t boss = player.Nearest(GoblinChief);
    ASSERT_NE(boss, 0u);
    const Spot before = player.KnownSpotOf(boss);
    ASSERT_TRUE(player.GoTo(FoxPass, {before.X + 1, before.Y + 1}));
    // The screen shows the ground from a corner of the tiles. So a player is hidden behind the boss when he stands
    // equally far from it in +x and in +y.
    const auto hides = [&] {
        const int x = player.At.X - player.KnownSpotOf(boss).X, y = player.At.Y - player.KnownSpotOf(boss).Y;
        return x >= 0 && y >= 0 && std::abs(x - y) <= 1;
    };
    constexpr int LongestMs = 12'000; // the boss looks round every few seconds
    EXPECT_TRUE(player.AwaitThat([&] { return !hides(); }, LongestMs));
}

// A hunter has wounded a fox so much that she has taken another shape. That has woken a stone in her cave.
class EnragedFoxTest : public testing::Test {
protected:
    void SetUp() override {
        constexpr int Enraged = 2013, Stone = 3051, MostBlows = 200;
        constexpr Spot BesideHer{93, 43};
        ASSERT_TRUE(hunter.Play("포수"));
        hunter.Order(Wanderer::Level, 100);
        ASSERT_TRUE(hunter.GoTo(Cave, BesideHer));
        fox = hunter.Nearest(FoxOfThousandYears);
        const uint32_t stone = hunter.Nearest(Stone);
        ASSERT_TRUE(fox != 0 && stone != 0);
        const auto hasChanged = [&] { return ShapeOf(fox) != 0; };
        ASSERT_TRUE(hunter.StrikesUntil(fox, hasChanged, MostBlows));
        ASSERT_EQ(ShapeOf(fox), Enraged);
        server.Pass(2 * MomentMs);
        hunter.Settle();
        ASSERT_EQ(ShapeOf(stone), Awake);
        placeOfStone = hunter.KnownSpotOf(stone);
    }
    int ShapeOf(uint32_t id) { // the kind that somebody has turned into; 0 for who hasn't changed
        int kind = 0;
        for (const auto& news : hunter.All<SP_NPC_CHANGE>())
            if (news.dwFieldUnique == id) kind = news._NpcIndex;
        return kind;
    }

    static constexpr int Cave = 415, Awake = 3052; // Awake: the stone that has woken
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer hunter{server};
    uint32_t fox = 0;
    Spot placeOfStone;
};

TEST_F(EnragedFoxTest, TheStoneBarsAllTilesAroundIt) {
    std::set<std::pair<int, int>> barred;
    for (const auto& news : hunter.All<SP_TempBlock>())
        if (const Spot tile = Spot::Of(news._poition); tile.StepsTo(placeOfStone) <= 1) barred.insert({tile.X, tile.Y});
    EXPECT_EQ(barred.size(), 8u);
}

TEST_F(EnragedFoxTest, WhoComesLaterFindsTheWayBarredUntilSheHasFallen) {
    constexpr int MiddleOfTheCave = 40;
    const int inwards = placeOfStone.Y > MiddleOfTheCave ? -1 : 1;
    const Spot into{placeOfStone.X, placeOfStone.Y + inwards};
    Wanderer late(server, "test2");
    ASSERT_TRUE(late.Play("늦둥이") && late.GoTo(Cave, {into.X, into.Y + inwards}));
    EXPECT_NE(late.Nearest(Awake), 0u);
    EXPECT_EQ(late.StepTo(into), ENUM_ALL_ERROR_MOVE_TILE_MOVE_TIELE_UNIT);
    ASSERT_TRUE(hunter.Fells(fox));
    server.Pass(2 * MomentMs);
    EXPECT_EQ(late.StepTo(into), SUCCESS);
}
