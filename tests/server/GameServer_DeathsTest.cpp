// Players who fall come back to life, and can also get back what their death has cost.
#include "Wanderer.h"

#include <gtest/gtest.h>

static constexpr int FallsWithinMs = 90'000; // a player who stands idle among wolves falls within this time

// A magician who has fallen among wolves.
class FallenTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(player.Play("심청", PCJob::Magician));
        ASSERT_TRUE(player.WarpTo(Wanderer::WolvesWarp));
        server.Pass(FallsWithinMs);
        ASSERT_TRUE(player.Await<SP_DeadInfos>()) << "the window that opens with the death needs it before";
        const auto death = player.Await<SP_Die>();
        ASSERT_TRUE(death && death->dwFieldUnique_die == player.Own.dwFieldUnique);
    }
    void Revive(int where) {
        CP_Resurrection revival;
        revival.iType = where;
        player.Send(revival);
        ASSERT_TRUE(player.Await<SP_Resurrection>());
    }

    Server::StandIn server;
    Wanderer player{server};
};

TEST_F(FallenTest, TheDeadDoNotWalk) {
    EXPECT_EQ(player.StepTo({player.At.X + 1, player.At.Y}), ENUM_ALL_ERROR_MOVE_TILE_MOVE_DIE_OR_WARP);
}

TEST_F(FallenTest, RevivalOnTheSpotIsPaidAndLeavesTimeToGetUp) {
    Revive(CP_Resurrection::OnTheSpot);
    ASSERT_TRUE(player.Await<SP_MyAppear>());
    player.Settle();
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby,
              player.All<SP_Ruby>().First().iRuby - player.All<SP_REVIVAL_PRICE>().Last().iDiamonds)
        << "as it was told with the death";
    EXPECT_GT(player.Life(), 0);
    const auto blows = [&] {
        player.Settle();
        return std::ranges::count_if(player.All<SP_Attack>(), [&](const SP_Attack& blow) {
            return blow.dwFieldUnique_Target == player.Own.dwFieldUnique;
        });
    };
    const auto before = blows();
    server.Pass(5000);
    EXPECT_EQ(blows(), before);
}

TEST_F(FallenTest, RevivalAtASafePlaceLeadsToTheVillage) {
    Revive(CP_Resurrection::AtSafePlace);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.At, (Spot{156, 44}));
    EXPECT_EQ(player.StepTo({157, 44}), SUCCESS) << "alive";
}

TEST(GameServer, GivesBackWhatADeathHasCost) {
    constexpr int Charm = 2814;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    ASSERT_EQ(player.Use(Charm, player.Give(Charm)), SUCCESS);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    ASSERT_TRUE(player.Hunt(Hare));
    ASSERT_TRUE(player.WarpTo(Wanderer::WolvesWarp));
    server.Pass(FallsWithinMs);
    auto death = player.Await<SP_DeadInfos>();
    ASSERT_TRUE(death);
    EXPECT_GT(death->iLossExp, 0);
    player.Settle();
    const int64_t left = player.All<SP_Exp>().Last().iCurExp;

    player.Send(CP_RestoreInfo());
    auto losses = player.Await<SP_RestoreInfo>();
    ASSERT_TRUE(losses);
    EXPECT_EQ(losses->restoreExp[0].iLossExp, death->iLossExp);
    CP_Restore wish;
    wish.u64ItemUnique = losses->restoreExp[0].uUid;
    wish.bRuby = true;
    for (int result : {SUCCESS, ENUM_ALL_ERROR_FAILED}) { // he gets it back only once
        player.Send(wish);
        auto answer = player.Await<SP_Restore>();
        ASSERT_TRUE(answer);
        EXPECT_EQ(answer->iResult, result);
        EXPECT_EQ(answer->iFreeRestoreExpCnt, 0) << "one a day costs nothing";
    }
    EXPECT_EQ(player.All<SP_Exp>().Last().iCurExp, left + death->iLossExp);

    // The charm gives him one more free return, besides the free one of each day.
    player.Send(CP_Resurrection());
    ASSERT_TRUE(player.EnterMap() && player.WarpTo(Wanderer::WolvesWarp));
    server.Pass(FallsWithinMs);
    player.Send(CP_RestoreInfo());
    losses = player.Await<SP_RestoreInfo>();
    ASSERT_EQ(losses->i32AddFreeRestoreCnt, 1);
    player.Settle();
    const auto payments = [&] { return player.All<SP_Ruby>().Count() + player.All<SP_Silver>().Count(); };
    const int before = payments();
    wish.u64ItemUnique = losses->restoreExp[0].uUid;
    player.Send(wish);
    const auto answer = player.Await<SP_Restore>();
    EXPECT_EQ(std::pair(int{answer->iResult}, int{answer->i32ResultAddRestoreCnt}), std::pair(int{SUCCESS}, 0));
    EXPECT_EQ(payments(), before);
}

TEST(GameServer, TakesAThingFromWhoeverFallsTwice) {
    constexpr int Item = 1;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    const auto falls = [&] {
        if (!player.WarpTo(Wanderer::WolvesWarp)) return 0;
        server.Pass(FallsWithinMs);
        const auto death = player.Await<SP_DeadInfos>();
        player.Send(CP_Resurrection());
        return death && player.EnterMap() ? int{death->restoreItem[0].ItemInfo.iIndex} : -1;
    };
    EXPECT_EQ(falls(), 0);
    EXPECT_EQ(falls(), Shoes);
    EXPECT_EQ(falls(), 0) << "what it wears stays";

    player.Send(CP_RestoreInfo());
    const RestoreItem lost = player.Await<SP_RestoreInfo>()->restoreItem[0];
    EXPECT_EQ(lost.ItemInfo.iIndex, Shoes);
    player.Settle();
    const int64_t money = player.Coins();
    CP_Restore wish;
    wish.iType = Item;
    wish.u64ItemUnique = lost.ItemInfo.i64unique;
    for (int result : {SUCCESS, ENUM_ALL_ERROR_FAILED}) { // he gets it back only once
        player.Send(wish);
        EXPECT_EQ(player.Await<SP_Restore>()->iResult, result);
    }
    EXPECT_EQ(player.All<SP_Item>().Last().item.i64unique, lost.ItemInfo.i64unique);
    EXPECT_EQ(player.Coins(), money - lost.CoinCost);
    EXPECT_TRUE(player.PutOn(lost.ItemInfo.i64unique));
}
