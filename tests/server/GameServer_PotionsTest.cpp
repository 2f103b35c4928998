// Potions: what they heal, and which ones are drunk automatically.
#include "OtherTable.h"
#include "PlayerTest.h"

static constexpr int StrongPotion = 2004, LevelOfPotion = 20; // the level from which on it can be drunk

TEST_F(PlayerTest, OnlyAPotionOfHisLevelComesToTheButton) {
    // A refused choice is answered too, and then names the potion that is still on the button. So
    // the refusal shows in the potion and not in an error.
    const auto chosenAt = [this](int level) {
        player.Order(Wanderer::Level, level);
        CP_Posion_Regist choice;
        choice.iItemIndex = StrongPotion;
        player.Send(choice);
        return player.Await<SP_Posion_Regist>()->iPosionQuick[0];
    };
    // Level 19 has to come before level 20: once the strong potion is on the button, a refusal
    // would no longer show.
    EXPECT_EQ(chosenAt(LevelOfPotion - 1), Potion);
    EXPECT_EQ(chosenAt(LevelOfPotion), StrongPotion);
}

TEST_F(PlayerTest, APotionHealsAndThenNeedsItsTime) {
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    player.Settle();
    int full = player.KnownLife(); // the highest life so far, as a new level heals him
    constexpr int MostBlows = 50;
    // The loop ends at the first loss of life. With 100 at first and 120 after a new level, full
    // rises to 120 and the fight goes on; a blow that leaves 110 ends it. The limit keeps the test
    // from running on if no boar ever hits him.
    for (int blows = 0; blows < MostBlows && player.KnownLife() >= full; blows++) {
        full = player.KnownLife();
        const uint32_t boar = player.Nearest(Boar);
        // Without a boar in sight, or if he can't get near it, the round only lets time pass, and
        // the next one looks again.
        if (boar != 0 && player.WalkNear(boar)) player.Strike(boar);
        server.Pass(2 * SecondMs);
        player.Settle();
    }
    const int hurt = player.KnownLife();
    ASSERT_LT(hurt, full);
    EXPECT_EQ(player.Use(Potion), SUCCESS);
    EXPECT_GT(player.Await<SP_UpdateMyHP_MP_PC>()->iCurHP, hurt);
    // No time has passed since the first potion, so this one must be refused. After the full 3000
    // ms below the next one works.
    EXPECT_EQ(player.Use(Potion), ENUM_ALL_ERROR_ITEM_USE_COOL_TIME);
    constexpr int PauseMs = 3000; // of potions
    server.Pass(PauseMs);
    EXPECT_EQ(player.Use(Potion), SUCCESS);
}

TEST(GameServer, ThingsWaitForThoseOfTheirGroupOnly) {
    constexpr int Apart = 2008, Alone = 2004, Group = 33; // Group: the column "reuseGroup"
    // One potion gets a group of its own and the other the group 0. Cells are texts, so the
    // numbers are compared and written as such.
    const OtherTable content("ItemInfo", [](List<std::string>& cells) {
        if (cells[0] == std::to_string(Apart)) cells[Group] = "9";
        if (cells[0] == std::to_string(Alone)) cells[Group] = "0";
    });
    Server::StandIn server(Server::Options{.Content = content.Path(), .Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const uint64_t large = player.Give(LargePotion);
    for (const int item : {Apart, Alone}) {
        // He gets two, so that the second use fails because of the waiting time and not because
        // nothing is left.
        const uint64_t given = player.Give(item, 2);
        EXPECT_EQ(player.Use(item, given), SUCCESS);
        EXPECT_EQ(player.Use(item, given), ENUM_ALL_ERROR_ITEM_USE_COOL_TIME);
    }
    // The clock stands still throughout. Potion works although Apart and Alone were just used, so
    // their waiting doesn't reach it. LargePotion is then refused, although it wasn't used itself,
    // because it shares the group of Potion.
    EXPECT_EQ(player.Use(Potion), SUCCESS);
    EXPECT_EQ(player.Use(LargePotion, large), ENUM_ALL_ERROR_ITEM_USE_COOL_TIME);
}

TEST_F(PlayerTest, WhatAPackageHoldsIsBoundAsItsDetailsSay) {
    constexpr int Package = 2081;
    ASSERT_EQ(player.Use(Package, player.Give(Package)), SUCCESS);
    // The news of what the package held has to arrive first, as the check looks at the last item
    // told.
    player.Settle();
    EXPECT_NE(player.All<SP_Item>().Last().item._i32BoundType, 0);
}
