// What fights bring: loot that lies there, experience for the next level, and points to spend.
#include "MakeHero.h"
#include "NothingForTrying.h"
#include "PlayerTest.h"
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/OperatorOrders.h"
#include "server/Hero.h"
#include "server/Player.h"

#include <ctime>

// A player hunts on a server, and the news that follow are checked: deaths, experience, coins,
// levels and loot, then what becomes of them when he picks things up, opens his mail or spends
// points. Hunting starts with a warp to the field. Where a test needs loot or a level, it hunts in
// a loop until that news has come, and lets time pass between the hunts so that there is prey
// again.
TEST_F(PlayerTest, KillsBringExperienceCoinsAndLoot) {
    constexpr int MostLife = ToInt(BALANCE_POWER_PARTS64::HP);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    ASSERT_TRUE(player.Hunt(Hare));
    EXPECT_EQ(player.All<SP_Die>().Last().dwFieldUnique_kill, player.Own.dwFieldUnique);
    EXPECT_GT(player.All<SP_Exp>().Last().iCurExp, 0);
    EXPECT_GT(player.KnownCoins(), player.Own.money);
    constexpr int EarnedCoins = 5; // a mission that counts earned coins
    // Own still holds the money he had before the hunt, so the difference is what he has earned,
    // and the mission has to count just that.
    EXPECT_EQ(player.MissionCount(EarnedCoins), player.KnownCoins() - player.Own.money);

    // He hunts on until something lies on the ground and he has reached a new level.
    while (player.All<SP_FieldItem_Create>().Empty() || player.All<SP_LevelUp>().Empty()) {
        server.Pass(Wanderer::RestMs);
        ASSERT_TRUE(player.Hunt(Hare));
    }
    EXPECT_EQ(player.All<SP_LevelUp>().Last().iLevel, 2);
    EXPECT_GT(player.All<SP_CharStat>().Last().balanceInfo._i64PartsArray[MostLife],
              player.Own.balanceInfo._i64PartsArray[MostLife]);
}

TEST_F(PlayerTest, LootIsPickedUpOnce) {
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    while (player.All<SP_FieldItem_Create>().Empty()) {
        ASSERT_TRUE(player.Hunt(Hare));
        server.Pass(Wanderer::RestMs);
    }
    const SP_FieldItem_Create loot = player.All<SP_FieldItem_Create>().First();
    player.PickUp(loot.uFieldUnique);
    const auto picked = player.Await<SP_FieldItem_Pickup>();
    ASSERT_TRUE(picked);
    EXPECT_EQ(picked->iResult, SUCCESS);
    // What went into the bag has to be the thing that lay there, and the next check wants it gone
    // from the ground.
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, loot.itemIndex);
    EXPECT_EQ(player.All<SP_FieldItem_DisAppear>().Last().uFieldUnique, loot.uFieldUnique);
    // The same number is sent again, as an impatient client might do. It must bring an error and
    // no second item.
    player.PickUp(loot.uFieldUnique);
    EXPECT_EQ(player.Await<SP_FieldItem_Pickup>()->iResult, ENUM_ALL_ERROR_PICKUP_ITEM_FIELD_UNIQUE);
}

// What didn't fit into his bag comes by letter. Found things have a quality from 1, the best, to 5, and those from
// stores have 0.
TEST(GameServer, EquipmentFoundInTheFieldHasAQualityAlsoByLetter) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    {
        // The hero and his letter are written to the folder first, and this object is gone before
        // the server reads them. Anything it reports fails the test.
        Server::Accounts accounts(TheWorld(), options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
        const auto now = static_cast<uint32_t>(std::time(nullptr));
        // The origin is what tells this sword from one out of a store, which would have quality 0.
        const Server::Gift found = Server::Gift::Things(BetterSword, 1, Server::Origin::Found);
        Server::PutMail(*MakeHero(accounts, "test1"), "", "", {found}, now, accounts.NumberForItem());
        accounts.Save();
    }
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    ASSERT_EQ(player.TakeAllMail(), SUCCESS);
    player.Settle();
    const auto isSword = [](const SP_Item& news) { return news.item.iIndex == BetterSword; };
    const auto all = player.All<SP_Item>();
    const auto sword = std::ranges::find_if(all, isSword);
    ASSERT_TRUE(sword != all.end());
    // The quality is packed into the identity together with other details, so it has to be
    // extracted before it is compared.
    EXPECT_GT(ItemDetail::Quality.In(sword->item._ui32Identity), 0);
}

TEST_F(PlayerTest, WhatExceedsALevelCountsForTheNext) {
    constexpr int MoreExp = 1'000'000; // in percent, so that one hare brings more than a level
    player.Order(ToInt(TesterOrder::Exp), MoreExp);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    ASSERT_TRUE(player.Hunt(Hare));
    ASSERT_FALSE(player.All<SP_LevelUp>().Empty());
    // Counted before the wait, so that the check below only passes if the server sends the
    // remaining experience afterwards, on its own.
    const auto told = player.All<SP_Exp>().Count();
    constexpr int UntilGaugeBeginsAnewMs = 3000; // on the client's screen
    server.Pass(UntilGaugeBeginsAnewMs);
    player.Settle();
    ASSERT_GT(player.All<SP_Exp>().Count(), told);
    EXPECT_GT(player.All<SP_Exp>().Last().iCurExp, 0);
}

TEST_F(PlayerTest, PointsAreSpentOnceTheyAreEarned) {
    constexpr int OfLevel = Server::Hero::PointsPerLevel;
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    // He has gained no level yet, so the very request that succeeds below has to fail here.
    EXPECT_EQ(player.SpendOnStrength(OfLevel).iResult, ENUM_ALL_ERROR_CHAR_STAT_UP_SET);
    while (player.All<SP_LevelUp>().Empty()) {
        ASSERT_TRUE(player.Hunt(Boar));
        server.Pass(2 * Wanderer::RestMs); // boars take longer to come back
    }
    const SP_CharStatUp grown = player.SpendOnStrength(OfLevel);
    EXPECT_EQ(grown.iResult, SUCCESS);
    // Each point spent raises strength by one.
    EXPECT_EQ(grown.balanceInfo._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::STR)], Server::Hero::BaseStat + OfLevel);
}
