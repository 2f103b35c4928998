// Which potions are drunk by themselves.
#include "Wanderer.h"

#include <gtest/gtest.h>

TEST(GameServer, WhoHasUsedUpHisPotionGoesOnWithTheStrongestOther) {
    constexpr int Usual = 2002, Strong = 2004;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("장보고"));
    player.Order(Wanderer::Level, 20);
    player.Give(Strong); // beside the small ones from the start
    CP_Posion_Regist choice;
    choice.iItemIndex = Usual; // he has none
    player.Send(choice);
    EXPECT_EQ(player.Await<SP_Posion_Regist>()->iPosionQuick[0], Usual);
    server.Pass(1000);
    EXPECT_EQ(player.Await<SP_Posion_Regist>()->iPosionQuick[0], Strong);
}

TEST(GameServer, WhoeverGetsAStrongerPotionDrinksItUnlessHeHasChosenTheWeakerOne) {
    constexpr int Small = 2001, Strong = 2004;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("장보고"));
    player.Order(Wanderer::Level, 20);
    player.Give(Strong);
    server.Pass(1000);
    EXPECT_EQ(player.Await<SP_Posion_Regist>()->iPosionQuick[0], Strong);

    CP_Posion_Regist choice;
    choice.iItemIndex = Small;
    player.Send(choice);
    player.Settle();
    server.Pass(3000);
    player.Settle();
    EXPECT_EQ(player.All<SP_Posion_Regist>().Last().iPosionQuick[0], Small);
}
