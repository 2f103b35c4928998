// How monsters fight: charges that a player can step aside from, and bosses that stay where they are seen.
#include "Quester.h"
#include "server/field/BossMove.h"

namespace {
// An archer before a great boar. The boar gets angry, and then charges to the place where he stands at that moment.
class BoarHunter : public Quester {
public:
    static constexpr int Angry = 2016; // what a great boar turns into

    explicit BoarHunter(Server::StandIn& server, PCJob job = PCJob::Archer) : Quester(server) {
        EXPECT_TRUE(Play("장보고", job));
    }
    bool MeetsIt() {
        constexpr Spot ItsPlace{118, 21};
        return GoTo(FirstMap, ItsPlace) && AttacksIt();
    }
    bool AttacksIt() { // where he is
        boar = Nearest(GreatBoar);
        if (boar == 0 || !WalkNear(boar)) return false;
        Strike(boar);
        return true;
    }
    bool IsItAngry() {
        const auto shapes = All<SP_NPC_CHANGE>();
        return !shapes.Empty() && shapes.Last()._NpcIndex == Angry;
    }
    // Waits until the boar is about to charge, and calls `meanwhile` again and again until then.
    void AwaitAnger(const std::function<void()>& meanwhile = [] {}) {
        constexpr int LongestMs = 20'000;
        const auto isAngry = [&] {
            if (!IsItAngry()) meanwhile();
            return IsItAngry();
        };
        EXPECT_TRUE(AwaitThat(isAngry, LongestMs));
    }
    auto TimesItWasOpen() { // to blows, after a charge that has hit nobody
        return std::ranges::count_if(All<SP_DEBUFF>(), [&](const SP_DEBUFF& news) {
            return news.uFieldUnique == boar && news.i32Debuff == Server::BossMove::Dizzy && news.uRemainTime > 0;
        });
    }
    void AwaitEndOfCharge() {
        constexpr int LongestMs = 6000;
        EXPECT_TRUE(AwaitThat([this] { return !IsItAngry(); }, LongestMs));
    }
    List<int> BlowsTaken() { // the damage of each that he has taken so far
        Settle();
        List<int> all;
        for (const auto& blow : All<SP_Attack>())
            if (blow.dwFieldUnique_Target == Own.dwFieldUnique) all.Add(static_cast<int>(blow._ui32Damage[0]));
        return all;
    }
    // The damage of the first charge that has hit him after so many blows; 0 when none has.
    int ChargeAfter(int blows) {
        constexpr int MostOfACommonBlow = 20; // damage; a charge does more
        const List<int> taken = BlowsTaken();
        for (int i = blows; i < taken.Count(); i++)
            if (taken[i] > MostOfACommonBlow) return taken[i];
        return 0;
    }
    // Goes so many steps away from here, in any direction where there is room.
    bool StepsAside(int steps) {
        const Spot from = At;
        constexpr int Tries = 3; // something may stand in the way
        for (const Spot way : {Spot{0, 1}, Spot{1, 0}, Spot{0, -1}, Spot{-1, 0}})
            for (int i = 0; i < Tries && At.StepsTo(from) < steps; i++) StepTo({At.X + way.X, At.Y + way.Y});
        return At.StepsTo(from) >= steps;
    }

    uint32_t boar = 0;
};
} // namespace

TEST(GameServer, WhoStepsAsideFromAChargeLeavesItOpen) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    BoarHunter player(server);
    ASSERT_TRUE(player.MeetsIt());
    const auto damage = [&] { // of some blows that hit
        constexpr int Hits = 4, MostBlows = 7, BlowMs = 500;
        uint32_t sum = 0;
        for (int hits = 0, blows = 0; hits < Hits && blows < MostBlows; blows++) {
            server.Pass(BlowMs);
            player.Strike(player.boar);
            const auto blow = player.Await<SP_Attack>();
            const bool isOwn = blow && blow->dwFieldUnique == player.Own.dwFieldUnique;
            const uint32_t done = isOwn ? uint32_t{blow->_ui32Damage[0]} : 0;
            hits += done != 0;
            sum += done;
        }
        return sum;
    };
    const uint32_t usual = damage();
    player.AwaitAnger();
    constexpr int Aside = 3;
    player.StepsAside(Aside);
    player.AwaitEndOfCharge();
    EXPECT_EQ(player.TimesItWasOpen(), 1);
    EXPECT_GT(damage(), usual * 3 / 2) << "while it is dizzy";
}

TEST(GameServer, AChargeFindsWhoStaysWhereHeIs) {
    constexpr int Harm = 30; // less than a third of his life
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    BoarHunter player(server);
    ASSERT_TRUE(player.MeetsIt());
    player.Settle();
    const int before = player.KnownLife();
    player.AwaitAnger();
    player.AwaitEndOfCharge();
    EXPECT_EQ(player.TimesItWasOpen(), 0);
    EXPECT_EQ(player.KnownSpotOf(player.boar).StepsTo(player.At), 1) << "beside him, not on him";
    EXPECT_LE(player.KnownLife(), std::max(0, before - Harm));
}

// The news of a death names the blow that has killed, by which clients choose what they show.
TEST(GameServer, APlainBlowKillsAsOneThoughAMoveHasHitBefore) {
    constexpr int Bound = 8, RenewMs = 1000; // Bound: a state in which the boar charges at nobody
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    BoarHunter player(server);
    ASSERT_TRUE(player.MeetsIt());
    const auto deaths = [&] {
        player.Settle();
        List<SP_Die> own;
        for (const SP_Die& news : player.All<SP_Die>())
            if (news.dwFieldUnique_die == player.Own.dwFieldUnique) own.Add(news);
        return own;
    };
    player.AwaitAnger();
    player.AwaitEndOfCharge();
    ASSERT_TRUE(deaths().Empty());
    for (int waits = 0; waits < 200 && deaths().Empty(); waits++) {
        player.Order(Wanderer::Buff, Bound);
        server.Pass(RenewMs);
    }
    ASSERT_EQ(deaths().Count(), 1);
    EXPECT_EQ(deaths()[0].dwFieldUnique_kill, player.boar);
    EXPECT_EQ(deaths()[0]._ui32AttackType, SP_Die::ByBlow);
}

// The damage of a charge to a player who stands at its end. He may have stepped aside before, but too early.
static int DamageOfACharge(BoarHunter& player, bool triesToStepAside, const std::function<void()>& heal) {
    constexpr int Aside = 2, MostSteps = 6;
    player.AwaitAnger(heal);
    const Spot from = player.At;
    if (triesToStepAside) {
        EXPECT_TRUE(player.StepsAside(Aside));
    }
    for (int steps = 0; steps < MostSteps && player.At != from; steps++) player.StepTo(player.At.StepCloserTo(from));
    const int before = player.BlowsTaken().Count();
    player.AwaitEndOfCharge();
    return player.ChargeAfter(before);
}

TEST(GameServer, OnlyWhoNeverStepsOutOfABlowIsHitHarderTheNextTime) {
    constexpr int Level = 8, AtLeast = 30; // AtLeast: damage
    for (const bool tries : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        BoarHunter player(server);
        player.Order(Wanderer::Level, Level);
        ASSERT_TRUE(player.MeetsIt());
        const uint64_t potions = player.Give(LargePotion, 100);
        const auto drink = [&] { player.Use(LargePotion, potions); };
        const int first = DamageOfACharge(player, tries, drink), second = DamageOfACharge(player, tries, drink);
        EXPECT_GT(first, AtLeast);
        EXPECT_NEAR(second, tries ? first : first * 3 / 2, 2);
    }
}

// Falls to the boar, to which his quest leads him, and returns the damage of its first charge.
static int FallToTheBoar(Server::StandIn& server, BoarHunter& player, int quest) {
    constexpr int LooksAroundMs = 12'000, LongestMs = 60'000;
    EXPECT_TRUE(player.IsLedTo(quest));
    const int before = player.BlowsTaken().Count();
    server.Pass(LooksAroundMs);
    EXPECT_EQ(player.BlowsTaken().Count(), before) << "he may look around first";
    EXPECT_TRUE(player.AttacksIt());
    const int deaths = player.All<SP_DeadInfos>().Count();
    EXPECT_TRUE(player.AwaitThat([&] { return player.All<SP_DeadInfos>().Count() > deaths; }, LongestMs));
    EXPECT_FALSE(std::string(player.All<SP_DeadInfos>().Last().strKillMsg).empty()) << "it says what would have helped";
    EXPECT_TRUE(player.RiseInVillage());
    return player.ChargeAfter(before);
}

TEST(GameServer, WhoFallsToAChargeIsWaryOfItTheNextTime) {
    constexpr int Quest = 5; // of the story; it leads to the boar
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    BoarHunter player(server, PCJob::SwordsMan);
    ASSERT_TRUE(player.Begins(Quest));
    const int first = FallToTheBoar(server, player, Quest), second = FallToTheBoar(server, player, Quest);
    constexpr int AtLeast = 50; // damage
    EXPECT_GT(first, AtLeast);
    EXPECT_NEAR(second, first / 2, 1);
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
