// Fights with the bosses of raids, each step of which asks for something else.
#include "BossFights.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/TesterOrders.h"
#include "server/Table.h"
#include "tables/dungeons/RaidPower.h"

// The battle power that the window of a raid advises for one of its steps.
static int AdvisedFor(const Server::Table::Row& step, Fighter& player) {
    const Server::Table& raids = TheWorld().ClientTable("BossRaidInfo");
    int level = std::max(step.Int("level"), TheWorld().Npcs.at(step.Int("boss")).Level);
    const SP_BOSS_RAID_STEPS news = player.All<SP_BOSS_RAID_STEPS>().Last();
    for (const stRaidStep& told : news.stSteps)
        if (told.i32Raid == step.Int("index") && told.i32Floor == step.Int("floor") && told.i16GrownTo != 0)
            level = told.i16GrownTo;
    std::pair nearest(0, 0);
    for (const Server::Table::Row& ground : TheWorld().ClientTable("SpecialDungeonInfo").Rows())
        if (const int power = ground.Int("recommendedPower"); power > 0 && ground.Int("level") <= level)
            nearest = std::max(nearest, {ground.Int("level"), power});
    return PowerOnStep(nearest.second, step.Int("hp"),
                       raids.Find({{"index", step.Int("index")}, {"floor", 1}})->Int("hp"));
}
// Fights a step of a raid, with two companions and in the gear of the level that the step asks for. From the fourth
// step on the gear is enhanced.
static Fighter::Outcome RaidFor(int raid, int floor, int job, bool stepsAside, int grownTo = 0) {
    constexpr int Enhanced = 4, Steps = 5; // from which step of the raid on, and how far
    const Server::Table::Row& row = *TheWorld().ClientTable("BossRaidInfo").Find({{"index", raid}, {"floor", floor}});
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server, job);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    const int level = std::max(row.Int("level"), grownTo);
    player.Prepare(LevelOfFighters(level));
    constexpr double Almost = 1.04; // the power of classes differs by as much
    constexpr int UntilCompanionsComeMs = 2000;
    if (floor >= Enhanced) {
        player.Order(ToInt(TesterOrder::Steps), Steps);
        player.Settle();
        const BalanceInfo grown = player.All<SP_CharStat>().Last().balanceInfo;
        player.Strength = grown._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::BATTLE_POINT)];
    }
    EXPECT_LE(player.Strength, AdvisedFor(row, player) * Almost) << raid << ", " << floor << ": less has to be enough";
    player.Order(Wanderer::Money, 1'000'000);
    EXPECT_TRUE(player.EnterRaid(raid, floor));
    server.Pass(UntilCompanionsComeMs);
    for (const PartyMemberInfo& each : player.Companions()) player.Company[each.charunique] = 100;
    const Spot home = TheWorld().Maps.at(row.Int("map")).Places[0].At;
    const Fighter::Outcome fight = player.Fight(row.Int("boss"), home, stepsAside);
    TellFight(level, fmt::format("{} step {}", row.Text("name"), floor), job, stepsAside, fight);
    return fight;
}

// What a player has learnt on one step doesn't help him on the next, which asks for something else.
TEST(GameServer, EachStepOfARaidAsksForSomethingElse) {
    constexpr int Grown = 40; // from this level on each step has a rule
    List<int> before;
    for (const Server::Table::Row& step : TheWorld().OwnTable("raidsteps").Rows()) {
        const int raid = step.Int("raid"), floor = step.Int("floor");
        const List<int> rules = step.Ints("rules");
        const auto isOld = [&](int rule) { return floor > 1 && before.Contains(rule); };
        EXPECT_TRUE(std::ranges::none_of(rules, isOld)) << raid << ", " << floor;
        const int level =
            TheWorld().ClientTable("BossRaidInfo").Find({{"index", raid}, {"floor", floor}})->Int("level");
        if (level >= Grown) {
            constexpr int Free = 0; // a place without a rule
            EXPECT_FALSE(rules.Contains(Free)) << raid << ", " << floor;
        }
        before = rules;
    }
}

// An archer who has come to the boss of a raid, and stands beside it.
class RaidArcherTest : public testing::Test {
protected:
    bool Meets(int raid, int kind, int level) {
        EXPECT_TRUE(player.Play("장보고", PCJob::Archer));
        player.Prepare(level);
        player.Order(Wanderer::Money, 1'000'000);
        if (!player.EnterRaid(raid, 1)) return false;
        player.Settle();
        boss = kind;
        return player.WalkNear(player.Nearest(boss));
    }
    void Strike() { player.Strike(player.Nearest(boss)); }

    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    Fighter player{server, ToInt(PCJob::Archer)};
    int boss = 0;
};

// The ghost looks around, and then hits everybody who moves.
class LookingGhostTest : public RaidArcherTest {
protected:
    void SetUp() override {
        constexpr int Ghost = 2027, Looks = 4023, Raid = 3, Level = 53; // the boss, and the skill with which it looks
        constexpr int LookMs = 200, MostLooks = 100;
        ASSERT_TRUE(Meets(Raid, Ghost, Level));
        Strike();
        const auto looks = [&] {
            return std::ranges::any_of(player.All<SP_Skill>(),
                                       [](const SP_Skill& news) { return news.iSkillIndex == Looks; });
        };
        for (int tries = 0; tries < MostLooks && !looks(); tries++) {
            server.Pass(LookMs);
            player.Settle();
        }
        ASSERT_TRUE(looks());
        constexpr int GraceMs = 2000; // steps that were under way at that moment aren't punished
        server.Pass(GraceMs);
        player.Settle();
    }
    int LifeSoonAfterwards() {
        server.Pass(4 * MomentMs);
        player.Settle();
        return player.Life();
    }
};

TEST_F(LookingGhostTest, HitsWhoWalksOnce) {
    const int before = player.Life();
    player.StepTo({player.At.X + 1, player.At.Y});
    const int left = LifeSoonAfterwards();
    EXPECT_LT(left, before);
    player.StepTo({player.At.X - 1, player.At.Y});
    EXPECT_GE(LifeSoonAfterwards(), left) << "he has time to stop";
}

TEST_F(LookingGhostTest, LeavesWhoStrikesAlone) {
    const int before = player.Life();
    Strike();
    EXPECT_GE(LifeSoonAfterwards(), before);
}

TEST_F(RaidArcherTest, EmbersLieOnOpenGroundNearby) {
    constexpr int IronEater = 2094, Ember = 3064, Raid = 8, Level = 43; // the boss, and what it drops
    constexpr int Embers = 3, Near = 8;                                 // Near: tiles
    constexpr int LookMs = 200, MostLooks = 100;
    ASSERT_TRUE(Meets(Raid, IronEater, Level));
    Strike();
    List<Spot> embers;
    for (int looks = 0; looks < MostLooks && embers.Empty(); looks++) {
        server.Pass(LookMs);
        player.Settle();
        for (const SP_NPCAppear& news : player.All<SP_NPCAppear>())
            if (news._NpcIndex == Ember) embers.Add(Spot::Of(news._position));
    }
    EXPECT_EQ(embers.Count(), Embers);
    const Server::MapKind& map = TheWorld().Maps.at(player.Map);
    for (const Spot& at : embers) {
        EXPECT_LE(at.StepsTo(player.At), Near);
        for (const Spot& beside : {Spot{1, 0}, {0, 1}, {-1, 0}, {0, -1}})
            EXPECT_TRUE(map.IsWalkable({at.X + beside.X, at.Y + beside.Y})) << at.X << ", " << at.Y;
    }
}

TEST(GameServer, LaterStepsOfRaidsAreWonOnlyByWhoStepsAside) {
    constexpr int Ghost = 3, Dragon = 5, IronEater = 8; // raids
    constexpr int MostLain = 40;                        // of the time that companions may lie on the ground, in percent
    ClassesInTurn classes;
    int lost = 0;
    for (const int raid : {Ghost, Dragon, IronEater})
        for (const int step : {1, 3, 6}) {
            const int job = classes.Next();
            EXPECT_FALSE(RaidFor(raid, step, job, StandsStill).IsWon);
            const Fighter::Outcome fight = RaidFor(raid, step, job, StepsAside);
            EXPECT_LE(fight.PercentLain, MostLain);
            lost += !fight.IsWon && !RaidFor(raid, step, job, StepsAside).IsWon;
        }
    EXPECT_LE(lost, 1);
}

// For these raids, too, the power that the window advises is enough. Steps below the level of the first ground are
// fought in any gear.
TEST(GameServer, TheOtherRaidsAreWonWithWhatTheyAdvise) {
    constexpr int Goblin = 1, Fox = 2, King = 4, Drought = 6, Haetae = 7;
    const struct { int Raid, Step; } cases[] = {{Goblin, 3}, {Fox, 2}, {King, 1}, {Drought, 1}, {Haetae, 1}};
    ClassesInTurn classes;
    int lost = 0;
    for (const auto& each : cases) {
        const int job = classes.Next();
        lost += !InTwoTries([&](bool stepsAside) { return RaidFor(each.Raid, each.Step, job, stepsAside); }).IsWon;
    }
    EXPECT_LE(lost, 1);
}

// Its shield only breaks when it charges into a stone. A player who waits beside a stone isn't hit.
TEST(GameServer, TheIronEaterIsBeatenBesideTheStones) {
    constexpr int IronEater = 8, Shielded = 2, Grown = 42;
    const auto fight = [](bool stepsAside) {
        return RaidFor(IronEater, Shielded, ToInt(PCJob::Monk), stepsAside, Grown);
    };
    const Fighter::Outcome still = fight(StandsStill);
    EXPECT_FALSE(still.IsWon);
    EXPECT_EQ(still.Lesson, "돌진은 돌 해태로 막게!");
    EXPECT_TRUE(InTwoTries(fight).IsWon);
}

// The goblin king lives on a ground 30 levels lower, but also has his turn among the raids of level 100, as the ghost
// has at level 70.
TEST(GameServer, RaidsThatHaveGrownAreStillWonOnlyByWhoStepsAside) {
    constexpr int King = 4, Ghost = 3, Least = 100; // King, Ghost: raids; Least: seconds
    const struct { int Raid, Step, Level; } cases[] = {{King, 3, 100}, {King, 7, 100}, {Ghost, 1, 70}};
    ClassesInTurn classes(PCJob::Monk);
    int lost = 0;
    for (const auto& each : cases) {
        const int job = classes.Next();
        const auto fight = [&](bool stepsAside) { return RaidFor(each.Raid, each.Step, job, stepsAside, each.Level); };
        EXPECT_FALSE(fight(StandsStill).IsWon);
        const Fighter::Outcome outcome = InTwoTries(fight);
        lost += !outcome.IsWon;
        EXPECT_GE(outcome.Seconds, Least);
    }
    EXPECT_LE(lost, 1);
}

// Each step advises a power and has a rule of its own. A player who has the power and knows the rule wins.
TEST(GameServer, TheDragonsSecondStepIsWonByWhoKnowsItsRule) {
    constexpr int Dragon = 5, Shielded = 2;
    const auto fight = [](bool stepsAside) { return RaidFor(Dragon, Shielded, ToInt(PCJob::Doctor), stepsAside); };
    EXPECT_FALSE(fight(StandsStill).IsWon);
    EXPECT_TRUE(InTwoTries(fight).IsWon);
}
