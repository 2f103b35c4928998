// Fights with the bosses of hunting grounds and of the story.
#include "BossFights.h"
#include "server/Table.h"
#include "server/field/BossMove.h"

#include <gtest/gtest.h>

namespace {
// A boss of a hunting ground or of the story, and where it lives.
struct Ground {
    int Boss = 0, Level = 0, Map = 0;
    Spot At;
};
List<Ground> Grounds() { // by level
    constexpr int Tiger = 2014, TigersValley = 405, FoxesDen = 490;
    std::map<int, int> maps{{GreatBoar, FirstMap}, // the bosses of the story, and the maps where they are met
                            {BanditChief, FirstMap},
                            {GoblinChief, FoxPass},
                            {Tiger, TigersValley},
                            {FoxOfThousandYears, FoxesDen}};
    for (const auto& [level, ground] : HuntingGrounds()) maps[LairOn(*ground).Npc] = ground->Index;
    List<Ground> grounds;
    for (const auto& [boss, map] : maps)
        for (const Server::Place& place : TheWorld().Maps.at(map).Places)
            if (place.Npc == boss) grounds.Add({boss, TheWorld().Npcs.at(boss).Level, map, place.At});
    std::ranges::sort(grounds, {}, &Ground::Level);
    return grounds;
}
List<Ground> GroundsOfLevel(int level) {
    List<Ground> grounds = Grounds();
    grounds.RemoveAll([&](const Ground& ground) { return ground.Level != level; });
    return grounds;
}
} // namespace

// The power that a ground's window recommends has to be enough, so nobody who is tried there has more.
static void ExpectNoMoreThanRecommended(int power, const Ground& ground) {
    constexpr int Grown = 20;       // windows recommend a power for grounds from this level on
    constexpr double Almost = 1.03; // the power of classes differs by as much
    if (ground.Level < Grown) return;
    for (const Server::Table::Row& row : TheWorld().ClientTable("SpecialDungeonInfo").Rows())
        if (const int recommended = row.Int("recommendedPower"); row.Int("map") == ground.Map && recommended > 0) {
            EXPECT_LE(power, recommended * Almost) << "at level " << ground.Level;
        }
}
// Fights the boss of the ground in the gear of its level. `way`: see Fighter::Prepare.
static Fighter::Outcome FightFor(const Ground& ground, int job, Manner manner, int way = 0) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    player.Prepare(LevelOfFighters(ground.Level), way);
    ExpectNoMoreThanRecommended(player.Strength, ground);
    Spot at{ground.At.X + 3, ground.At.Y};
    while (!TheWorld().Maps.at(ground.Map).IsWalkable(at)) at.X--;
    EXPECT_TRUE(player.GoTo(ground.Map, at)) << at.X << ", " << at.Y;
    const Fighter::Outcome fight = player.Fight(ground.Boss, ground.At, manner);
    if (!fight.IsWon) {
        EXPECT_FALSE(player.SeesBossRecover()) << "who has fallen may rise on the spot and go on";
    }
    TellFight(ground.Level, TheWorld().Npcs.at(ground.Boss).Name, job, manner, fight);
    return fight;
}

TEST(GameServer, BossesLoseOnlyToWhoStepsAside) {
    constexpr int LifeToSpare = 30; // of the player's life, in percent
    ClassesInTurn classes;
    int lost = 0;
    for (const Ground& ground : Grounds()) {
        const int job = classes.Next();
        EXPECT_FALSE(FightFor(ground, job, StandsStill).IsWon);
        const auto fight = InTwoTries([&] { return FightFor(ground, job, StepsAside); });
        lost += !fight.IsWon || fight.PercentLeft < LifeToSpare;
    }
    EXPECT_LE(lost, 1) << "one in a hundred has bad luck";
}

TEST(GameServer, NoTwoBossesOfGroundsFightAlike) {
    // The boss with these moves; a move is what it does, its skill, how often it comes, and how many come with it.
    std::map<std::set<std::array<int, 4>>, int> known;
    for (const Ground& ground : Grounds()) {
        std::set<std::array<int, 4>> moves;
        for (const Server::BossMove& move : MovesOf(TheWorld(), TheWorld().Npcs.at(ground.Boss)))
            moves.insert({move.Does, move.Skill, move.Times, move.Comers});
        const auto [like, isNew] = known.try_emplace(moves, ground.Boss);
        if (!isNew) {
            EXPECT_TRUE(like->second == ground.Boss)
                << TheWorld().Npcs.at(ground.Boss).Name << " and " << TheWorld().Npcs.at(like->second).Name;
        }
    }
}

TEST(GameServer, WhoWalksAwayFromABossIsOutInTime) {
    constexpr int SeesMs = 1000, EndsBlowMs = 500, StepMs = 300; // until he has seen it, can walk, and takes a step
    constexpr int Scratch = 10; // percent of a life; moves of common monsters take less, and needn't be escaped
    for (const Server::BossMove& move : AnnouncedMoves()) {
        if (move.PercentOfLife < Scratch) continue;
        // Whoever stands beside the boss is one step nearer to the edge than the middle is.
        const int steps = move.Ground.IsThere() ? move.Ground.Hit().Reach + (move.Ground.IsAtTarget() ? 1 : 0) : 0;
        EXPECT_GE(move.WarningMs, SeesMs + EndsBlowMs + StepMs * steps) << move.Skill;
    }
}

TEST(GameServer, ABossTakesAThirdOfALifeAtOnceAtMost) {
    constexpr int Third = 34; // percent
    for (const Server::BossMove& move : AnnouncedMoves()) EXPECT_LE(move.PercentOfLife, Third) << move.Skill;
}

TEST(GameServer, EachClassFellsABossInItsTime) {
    constexpr int Level = 60, Least = 100, Most = 300; // Least, Most: seconds
    int lost = 0;
    for (const Ground& ground : GroundsOfLevel(Level))
        for (const auto& [job, kind] : TheWorld().Jobs) {
            const auto fight = InTwoTries([&, job = job] { return FightFor(ground, job, StepsAside); });
            lost += !fight.IsWon;
            if (fight.IsWon) {
                EXPECT_TRUE(fight.Seconds > Least && fight.Seconds < Most) << fight.Seconds;
            }
        }
    EXPECT_LE(lost, 1);
}

// The other way is made for fights with many monsters. What it brings is measured by scripts/drive/two-ways.drive.
TEST(GameServer, TheWayOfDuelsFellsBossesSooner) {
    constexpr int Level = 60, Sooner = 90; // Sooner: the time that it takes at most, in percent of the other way's
    std::map<int, int> seconds;            // of all fights, by way
    for (const Ground& ground : GroundsOfLevel(Level))
        for (const PCJob job : {PCJob::SwordsMan, PCJob::Archer, PCJob::Doctor})
            for (const int way : {WayOfDuels, WayOfCrowds})
                seconds[way] += FightFor(ground, ToInt(job), StepsAside, way).Seconds;
    EXPECT_LT(seconds[WayOfDuels] * 100, seconds[WayOfCrowds] * Sooner);
}
