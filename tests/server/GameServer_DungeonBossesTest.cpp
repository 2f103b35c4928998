// Fights with the bosses at the end of party dungeons, and with the lords of the tower.
#include "BossFights.h"
#include "MakeHero.h"
#include "TemporaryFolder.h"
#include "server/dungeons/Tower.h"

#include <gtest/gtest.h>

// He fights alone on the last step of a party dungeon.
static Fighter::Outcome PartyBossFor(int level, int job, Manner manner) {
    constexpr int Bandits = 1, LastStep = 3; // a party dungeon, and its hardest step
    constexpr int FallBefore = 5;            // so many bandits must fall before their boss comes
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Fighter player(server);
    EXPECT_TRUE(player.Play("장보고", PCJob{job}));
    player.Prepare(level);
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = Bandits;
    party.i32PartyDungeonDifficulty = LastStep;
    player.Order(Wanderer::Item, PartyTicket, LastStep);
    player.Send(party);
    EXPECT_TRUE(player.EnterMap());
    constexpr int UntilOthersComeMs = 60'000; // when all bandits in view have fallen
    for (int kills = 0; kills < FallBefore; kills++) {
        player.AwaitThat([&] { return player.Nearest(Bandit) != 0; }, UntilOthersComeMs);
        if (const Fighter::Outcome one = player.Fight(Bandit, player.At, manner); !one.IsWon) return one;
    }
    server.Pass(SecondMs); // the boss comes to him
    player.Settle();
    const Fighter::Outcome fight = player.Fight(BanditChief, player.At, manner);
    TellFight(level, "party dungeon", job, manner, fight);
    return fight;
}

TEST(GameServer, TheLastStepOfAPartyDungeonIsWonByWhoStepsAside) {
    constexpr int Level = 40;
    EXPECT_TRUE(PartyBossFor(Level, static_cast<int>(PCJob::Archer), StepsAside).IsWon);
}

// Saves a character that has climbed the tower up to that floor.
static void KeepClimber(const std::string& file, int job, int floor) {
    Server::Accounts accounts(TheWorld(), file, [](const std::string& line) { ADD_FAILURE() << line; });
    MakeHero(accounts, "test1", PCJob{job})->Of<Server::Places::Climb>().Floor = floor;
    accounts.Save();
}

// Each fifth floor of the tower has a lord. Nobody can drink potions there.
static Fighter::Outcome FloorFor(int floor, int job, Manner manner) {
    const Server::DungeonKind& place = TheWorld().Dungeons.at({Server::DungeonKind::Tower, 1, floor});
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    options.Accounts = folder.Path() + "/accounts";
    KeepClimber(options.Accounts, job, floor);
    Server::StandIn server(options);
    Fighter player(server);
    EXPECT_TRUE(player.ComeBack());
    player.Prepare(place.Level);
    CP_INFINITYTOWER_ENTER request;
    request.i32SelectFloor = floor;
    player.Send(request);
    EXPECT_TRUE(player.EnterMap());
    const int prey = place.Met(TheWorld().Npcs.at(WildDog)).Index,
              lord = place.Met(TheWorld().Npcs.at(BanditChief)).Index;
    for (int kills = 1; kills < place.Kills; kills++)
        if (const Fighter::Outcome one = player.Fight(prey, player.At, manner); !one.IsWon) return one;
    server.Pass(SecondMs); // the lord comes by himself
    player.Settle();
    const Fighter::Outcome fight = player.Fight(lord, player.At, manner);
    server.Pass(SecondMs);
    player.Settle();
    EXPECT_EQ(player.All<SP_INFINITYTOWER_RESULT>().Count(), fight.IsWon) << floor;
    TellFight(place.Level, fmt::format("floor {}", floor), job, manner, fight);
    return fight;
}

TEST(GameServer, LordsOfTheTowerFallToWhoStepsAside) {
    ClassesInTurn classes;
    for (const int floor : {25, 55, 85}) EXPECT_TRUE(FloorFor(floor, classes.Next(), StepsAside).IsWon) << floor;
}
