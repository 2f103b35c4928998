// Fights with all bosses that live somewhere, in gear of their level. Whoever leaves the ground that a boss is about to
// hit wins. So does automatic hunting, which stands still and drinks; only the bosses of an area where nobody can drink
// are too strong for it. No blow fells anybody who is unhurt.
#include "BossFights.h"
#include "protocol/PackedDetails.h"
#include "server/field/BossMove.h"

#include <gtest/gtest.h>

namespace {
struct Lair {
    int Boss = 0, Level = 0, Map = 0;
    Spot At;
};
// One for each boss, by level.
List<Lair> Lairs() {
    List<Lair> lairs;
    for (const auto& [index, map] : TheWorld().Maps)
        for (const Server::Place& place : map.Places) {
            const Server::NpcKind& npc = TheWorld().Npcs.at(place.Npc);
            const bool isKnown = lairs.Find([&](const Lair& one) { return one.Boss == npc.Index; }) != nullptr;
            if (npc.IsBoss && npc.ComesByItself() && !isKnown) lairs.Add({npc.Index, npc.Level, index, place.At});
        }
    std::ranges::sort(lairs, {}, &Lair::Level);
    return lairs;
}
List<Lair> LairsOfLevel(int level) {
    List<Lair> lairs = Lairs();
    lairs.RemoveAll([&](const Lair& lair) { return lair.Level != level; });
    return lairs;
}
Spot Before(const Lair& lair) {
    Spot at{lair.At.X + 3, lair.At.Y};
    while (!TheWorld().Maps.at(lair.Map).IsWalkable(at)) at.X--;
    return at;
}
// `way`: see Fighter::Prepare.
Fighter::Outcome FightFor(const Lair& lair, int job, Manner manner, int way = 0) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    player.Prepare(lair.Level, way);
    EXPECT_TRUE(player.GoTo(lair.Map, Before(lair)));
    const Fighter::Outcome fight = player.Fight(lair.Boss, lair.At, manner);
    TellFight(lair.Level, TheWorld().Npcs.at(lair.Boss).Name, job, manner, fight);
    return fight;
}
} // namespace

TEST(GameServer, BossesFallToWhoeverWalksOffStruckGroundAndToAutomaticHunting) {
    ClassesInTurn classes;
    for (const Lair& lair : Lairs()) {
        const int job = classes.Next();
        EXPECT_TRUE(FightFor(lair, job, StepsAside).IsWon) << lair.Boss;
        const bool canDrink = TheWorld().Maps.at(lair.Map).ReasonAgainstPotions == SUCCESS;
        if (canDrink) {
            EXPECT_TRUE(FightFor(lair, job, StandsStill).IsWon) << lair.Boss;
        }
    }
}

TEST(GameServer, NoBossFellsABeginnerWithItsFirstBlow) {
    constexpr int LongestMs = 20'000;
    for (const Lair& lair : Lairs()) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        Wanderer player(server);
        ASSERT_TRUE(player.Play("초심자") && player.GoTo(lair.Map, Before(lair)));
        const auto blow = [&]() -> std::optional<SP_Attack> {
            for (const SP_Attack& one : player.All<SP_Attack>())
                if (one.dwFieldUnique_Target == player.Own.dwFieldUnique && one._ui32Damage[0] != 0) return one;
            return std::nullopt;
        };
        ASSERT_TRUE(player.AwaitThat([&] { return blow().has_value(); }, LongestMs)) << lair.Boss;
        EXPECT_GT(HitDetail::LifePercent.In(blow()->_result), 0) << lair.Boss;
    }
}

TEST(GameServer, WhoWalksAwayFromABossIsOutInTime) {
    constexpr int SeesMs = 1000, EndsBlowMs = 500, StepMs = 300; // until he has seen it, can walk, and takes a step
    for (const auto& [index, npc] : TheWorld().Npcs)
        for (const Server::BossMove& move : MovesOf(TheWorld(), npc)) {
            // Whoever stands beside the boss is one step nearer to the edge than the middle is.
            const int steps = move.Ground.Reach + (move.Ground.IsAtTarget ? 1 : 0);
            EXPECT_GE(move.WarningMs, SeesMs + EndsBlowMs + StepMs * steps) << move.Skill;
        }
}

// The other skill does the same for all monsters but bosses.
TEST(GameServer, TheWayOfDuelsFellsBossesSooner) {
    constexpr int Level = 60, Sooner = 90; // Sooner: the time that it takes at most, in percent of the other way's
    std::map<int, int> seconds;            // of all fights, by way
    for (const Lair& lair : LairsOfLevel(Level))
        for (const PCJob job : {PCJob::SwordsMan, PCJob::Archer, PCJob::Doctor})
            for (const int way : {WayOfDuels, WayOfCrowds})
                seconds[way] += FightFor(lair, ToInt(job), StepsAside, way).Seconds;
    EXPECT_LT(seconds[WayOfDuels] * 100, seconds[WayOfCrowds] * Sooner);
}
