// Fights with the bosses of raids, each step of which asks for something else.
#include "BossFights.h"
#include "RaidFighter.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/TesterOrders.h"
#include "server/Table.h"
#include "tables/dungeons/RaidPower.h"

namespace {
struct StepOfRaid {
    int Raid = 0, Floor = 1;
    int GrownTo = 0; // the level to which its boss has grown; 0 when it is as usual
};
const Server::Table::Row& RowOf(const StepOfRaid& step) {
    return *TheWorld().ClientTable("BossRaidInfo").Find({{"index", step.Raid}, {"floor", step.Floor}});
}

// The battle power that the window of the raid advises for that step, by what the player was told.
int AdvisedFor(const StepOfRaid& step, Fighter& player) {
    int grownTo = 0;
    const SP_BOSS_RAID_STEPS news = player.All<SP_BOSS_RAID_STEPS>().Last();
    for (const stRaidStep& told : news.stSteps)
        if (told.i32Raid == step.Raid && told.i32Floor == step.Floor) grownTo = told.i16GrownTo;
    const Server::Table::Row& row = RowOf(step);
    const int level = LevelOfRaidBoss(grownTo, row.Int("level"), TheWorld().Npcs.at(row.Int("boss")).Level);
    std::vector<std::pair<int, int>> grounds;
    for (const Server::Table::Row& ground : TheWorld().ClientTable("SpecialDungeonInfo").Rows())
        grounds.emplace_back(ground.Int("level"), ground.Int("recommendedPower"));
    return PowerOnStep(PowerForGrounds(level, grounds), row.Int("hp"), RowOf({.Raid = step.Raid}).Int("hp"));
}

void EnhanceGear(Fighter& player) {
    constexpr int Steps = 5;
    player.Order(ToInt(TesterOrder::Steps), Steps);
    player.Settle();
    const BalanceInfo grown = player.All<SP_CharStat>().Last().balanceInfo;
    player.Strength = grown._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::BATTLE_POINT)];
}
// Fights a step of a raid, with two companions and in the gear of the level that the step asks for.
Fighter::Outcome RaidFor(const StepOfRaid& step, int job, Manner manner) {
    constexpr int EnhancedFrom = 4; // the first step that is fought in enhanced gear
    constexpr double Almost = 1.04; // the power of classes differs by as much
    constexpr int UntilCompanionsComeMs = 2000;
    const Server::Table::Row& row = RowOf(step);
    const int level = std::max(row.Int("level"), step.GrownTo);
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    player.Prepare(LevelOfFighters(level));
    if (step.Floor >= EnhancedFrom) EnhanceGear(player);
    EXPECT_LE(player.Strength, AdvisedFor(step, player) * Almost)
        << step.Raid << ", " << step.Floor << ": less has to be enough";
    player.Order(Wanderer::Money, 1'000'000);
    EXPECT_TRUE(player.EnterRaid(step.Raid, step.Floor));
    server.Pass(UntilCompanionsComeMs);
    const Spot home = TheWorld().Maps.at(row.Int("map")).Places[0].At;
    const Fighter::Outcome fight = player.Fight(row.Int("boss"), home, manner);
    TellFight(level, fmt::format("{} step {}", row.Text("name"), step.Floor), job, manner, fight);
    return fight;
}
} // namespace

// What a player has learnt on one step doesn't help him on the next, which asks for something else.
TEST(GameServer, EachStepOfARaidAsksForSomethingElse) {
    constexpr int Grown = 40; // from this level on each step has a rule
    List<int> before;
    for (const Server::Table::Row& step : TheWorld().OwnTable("raidsteps").Rows()) {
        const int raid = step.Int("raid"), floor = step.Int("floor");
        const List<int> rules = step.Ints("rules");
        const auto isOld = [&](int rule) { return floor > 1 && before.Contains(rule); };
        EXPECT_TRUE(std::ranges::none_of(rules, isOld)) << raid << ", " << floor;
        if (RowOf({raid, floor}).Int("level") >= Grown) {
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
    Fighter player{server};
    int boss = 0;
};

// The ghost looks around, and then hits everybody who moves.
class LookingGhostTest : public RaidArcherTest {
protected:
    void SetUp() override {
        constexpr int Ghost = 2027, Looks = 4023, Level = 53; // the boss, and the skill with which it looks
        constexpr int LongestMs = 20'000;
        ASSERT_TRUE(Meets(RaidFighter::GhostRaid, Ghost, Level));
        Strike();
        const auto looks = [&] {
            return std::ranges::any_of(player.All<SP_Skill>(),
                                       [](const SP_Skill& news) { return news.iSkillIndex == Looks; });
        };
        ASSERT_TRUE(player.AwaitThat(looks, LongestMs));
        constexpr int GraceMs = 2000; // steps that were under way at that moment aren't punished
        server.Pass(GraceMs);
        player.Settle();
    }
    int LifeSoonAfterwards() {
        server.Pass(4 * MomentMs);
        player.Settle();
        return player.KnownLife();
    }
};

TEST_F(LookingGhostTest, HitsWhoWalksOnce) {
    const int before = player.KnownLife();
    player.StepTo({player.At.X + 1, player.At.Y});
    const int left = LifeSoonAfterwards();
    EXPECT_LT(left, before);
    player.StepTo({player.At.X - 1, player.At.Y});
    EXPECT_GE(LifeSoonAfterwards(), left) << "he has time to stop";
}

TEST_F(LookingGhostTest, LeavesWhoStrikesAlone) {
    const int before = player.KnownLife();
    Strike();
    EXPECT_GE(LifeSoonAfterwards(), before);
}

TEST_F(RaidArcherTest, EmbersLieOnOpenGroundNearby) {
    constexpr int IronEater = 2094, Ember = 3064, Level = 43; // the boss, and what it drops
    constexpr int Embers = 3, Near = 8;                       // Near: tiles
    constexpr int LongestMs = 20'000;
    ASSERT_TRUE(Meets(RaidFighter::IronRaid, IronEater, Level));
    Strike();
    const auto embers = [&] {
        List<Spot> all;
        for (const SP_NPCAppear& news : player.All<SP_NPCAppear>())
            if (news._NpcIndex == Ember) all.Add(Spot::Of(news._position));
        return all;
    };
    EXPECT_TRUE(player.AwaitThat([&] { return !embers().Empty(); }, LongestMs));
    EXPECT_EQ(embers().Count(), Embers);
    const Server::MapKind& map = TheWorld().Maps.at(player.Map);
    for (const Spot& at : embers()) {
        EXPECT_LE(at.StepsTo(player.At), Near);
        for (const Spot& beside : {Spot{1, 0}, {0, 1}, {-1, 0}, {0, -1}})
            EXPECT_TRUE(map.IsWalkable({at.X + beside.X, at.Y + beside.Y})) << at.X << ", " << at.Y;
    }
}

TEST(GameServer, LaterStepsOfRaidsAreWonOnlyByWhoStepsAside) {
    constexpr int MostLain = 40; // of the time that companions may lie on the ground, in percent
    ClassesInTurn classes;
    int lost = 0;
    for (const int raid : {RaidFighter::GhostRaid, RaidFighter::DragonRaid, RaidFighter::IronRaid})
        for (const int floor : {1, 3, 6}) {
            const StepOfRaid step{raid, floor};
            const int job = classes.Next();
            EXPECT_FALSE(RaidFor(step, job, StandsStill).IsWon);
            const Fighter::Outcome fight = RaidFor(step, job, StepsAside);
            EXPECT_LE(fight.PercentLain, MostLain);
            const bool isWon = fight.IsWon || RaidFor(step, job, StepsAside).IsWon; // the second time
            lost += !isWon;
        }
    EXPECT_LE(lost, 1);
}

// For these raids, too, the power that the window advises is enough. Steps below the level of the first ground are
// fought in any gear.
TEST(GameServer, TheOtherRaidsAreWonWithWhatTheyAdvise) {
    using Raids = RaidFighter;
    ClassesInTurn classes;
    int lost = 0;
    for (const StepOfRaid& step : {StepOfRaid{Raids::GoblinRaid, 3},
                                   {Raids::FoxRaid, 2},
                                   {Raids::KingRaid, 1},
                                   {Raids::DroughtRaid, 1},
                                   {Raids::HaetaeRaid, 1}}) {
        const int job = classes.Next();
        lost += !InTwoTries([&] { return RaidFor(step, job, StepsAside); }).IsWon;
    }
    EXPECT_LE(lost, 1);
}

// Its shield only breaks when it charges into a stone. A player who waits beside a stone isn't hit.
TEST(GameServer, TheIronEaterIsBeatenBesideTheStones) {
    constexpr int Shielded = 2, Grown = 42;
    const auto fight = [](Manner manner) {
        return RaidFor({RaidFighter::IronRaid, Shielded, Grown}, ToInt(PCJob::Monk), manner);
    };
    const Fighter::Outcome still = fight(StandsStill);
    EXPECT_FALSE(still.IsWon);
    EXPECT_EQ(still.Lesson, "돌진은 돌 해태로 막게!");
    EXPECT_TRUE(InTwoTries([&] { return fight(StepsAside); }).IsWon);
}

// The goblin king lives on a ground 30 levels lower, but also has his turn among the raids of level 100, as the ghost
// has at level 70.
TEST(GameServer, RaidsThatHaveGrownAreStillWonOnlyByWhoStepsAside) {
    using Raids = RaidFighter;
    constexpr int Least = 100; // seconds
    ClassesInTurn classes(PCJob::Doctor);
    int lost = 0;
    for (const StepOfRaid& step :
         {StepOfRaid{Raids::KingRaid, 3, 100}, {Raids::KingRaid, 7, 100}, {Raids::GhostRaid, 1, 70}}) {
        const int job = classes.Next();
        const auto fight = [&](Manner manner) { return RaidFor(step, job, manner); };
        EXPECT_FALSE(fight(StandsStill).IsWon);
        const Fighter::Outcome outcome = InTwoTries([&] { return fight(StepsAside); });
        lost += !outcome.IsWon;
        EXPECT_GE(outcome.Seconds, Least);
    }
    EXPECT_LE(lost, 1);
}

// Each step advises a power and has a rule of its own. A player who has the power and knows the rule wins.
TEST(GameServer, TheDragonsSecondStepIsWonByWhoKnowsItsRule) {
    constexpr int Shielded = 2;
    const auto fight = [](Manner manner) {
        return RaidFor({RaidFighter::DragonRaid, Shielded}, ToInt(PCJob::Doctor), manner);
    };
    EXPECT_FALSE(fight(StandsStill).IsWon);
    EXPECT_TRUE(InTwoTries([&] { return fight(StepsAside); }).IsWon);
}
