// Potions: what they heal, and which ones are drunk automatically.
#include "Wanderer.h"

#include <gtest/gtest.h>

TEST(GameServer, WhoHasUsedUpHisPotionGoesOnWithTheStrongestOther) {
    constexpr int Usual = 2002, Strong = 2004;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("장보고"));
    player.Order(Wanderer::Level, 20);
    player.Give(Strong); // he also has small potions from the start
    CP_Posion_Regist choice;
    choice.iItemIndex = Usual; // he has none of these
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

TEST(GameServer, APotionHealsAndThenNeedsItsTime) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정") && player.WarpTo(Wanderer::FieldWarp));
    player.Settle();
    int full = player.Life(); // the highest life so far, as a new level heals him
    for (int i = 0; i < 50 && player.Life() >= full; i++) {
        full = player.Life();
        const uint32_t boar = player.Nearest(Boar);
        if (boar != 0 && player.WalkNear(boar)) player.Strike(boar);
        server.Pass(2000);
        player.Settle();
    }
    const int hurt = player.Life();
    ASSERT_LT(hurt, full);
    EXPECT_EQ(player.Use(Potion), SUCCESS);
    EXPECT_GT(player.Await<SP_UpdateMyHP_MP_PC>()->iCurHP, hurt);
    EXPECT_EQ(player.Use(Potion), ENUM_ALL_ERROR_ITEM_USE_COOL_TIME);
    server.Pass(3000); // then potions have cooled down
    EXPECT_EQ(player.Use(Potion), SUCCESS);
}
