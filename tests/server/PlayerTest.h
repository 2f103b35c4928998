// What most tests of the server begin with: somebody is in the game already when a fixture's own SetUp runs. When he
// can't get in, the test ends there.
#pragma once

#include "Wanderer.h"

#include <gtest/gtest.h>

#include <stdexcept>

// One player, who may also give an operator's orders. `date` is when his world begins.
template <typename Player>
class PlayerTestOf : public testing::Test {
protected:
    explicit PlayerTestOf(PCJob job = PCJob::SwordsMan, int date = Server::Options::Present)
        : server(Server::Options{.Operators = {"test1"}, .Date = date}) {
        if (!player.Play("홍길동", job)) throw std::runtime_error("the player can't get into the game");
    }

    Server::StandIn server;
    Player player{server};
};
using PlayerTest = PlayerTestOf<Wanderer>;

// The same with an archer.
class ArcherTest : public PlayerTest {
protected:
    ArcherTest() : PlayerTest(PCJob::Archer) {}
};

// The same at the beginning of a week.
class NewWeekTest : public PlayerTest {
protected:
    NewWeekTest() : PlayerTest(PCJob::SwordsMan, NewWeek) {}
};

// Two players, who may both give an operator's orders.
class TwoPlayersTest : public testing::Test {
protected:
    TwoPlayersTest() {
        if (!one.Play("홍길동") || !two.Play("임꺽정")) throw std::runtime_error("a player can't get into the game");
    }

    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer one{server, "test1"}, two{server, "test2"};
};

// The master of a new and rich clan, and a member of it. Usually both may give an operator's orders.
template <typename Player>
class ClanTestOf : public testing::Test {
protected:
    explicit ClanTestOf(int date = Server::Options::Present,
                        decltype(Server::Options::Operators) operators = {"test1", "test2"})
        : server(Server::Options{.Operators = std::move(operators), .Date = date}) {
        if (!master.Play("홍길동") || !member.Play("임꺽정"))
            throw std::runtime_error("a player can't get into the game");
        clan = master.FoundClan();
        if (clan == 0 || member.Join(clan) != SUCCESS) throw std::runtime_error("there is no clan with a member");
    }

    Server::StandIn server;
    Player master{server, "test1"}, member{server, "test2"};
    uint32_t clan = 0; // its number
};
using ClanTest = ClanTestOf<Wanderer>;
