// Shops: who sells what, for how much, and how often.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "protocol/Limits.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/PeopleActions.h"

#include <gtest/gtest.h>

TEST(GameServer, TradesWithThoseWhoStandAtTheStore) {
    // Price, Worth: what a potion costs, and what the store pays for it
    constexpr int PotionRow = 1, HatRow = 11, Price = 12, Worth = 8;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허생"));
    const int64_t money = player.Own.money;
    auto buy = [&](int goods, int count) {
        CP_SHOPBUY_ALL request;
        request.iNpcIndex = Herbalist;
        request.itemShopBuy[0] = {goods, count};
        player.Send(request);
        return player.Await<SP_SHOPBUY_ALL>().value_or(SP_SHOPBUY_ALL());
    };
    EXPECT_EQ(buy(PotionRow, 1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_NPC_ERROR);
    ASSERT_TRUE(player.WarpTo(Wanderer::HerbalistWarp));
    EXPECT_EQ(buy(HatRow, 1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR);
    EXPECT_EQ(buy(PotionRow, -1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR);
    EXPECT_EQ(buy(PotionRow, 999).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_MONEY_ERROR);
    constexpr int Bought = 3, All = 20 + Bought; // he has twenty potions from the start
    const SP_SHOPBUY_ALL bought = buy(PotionRow, Bought);
    ASSERT_EQ(bought.iResult, SUCCESS);
    const ItemInfo_New potions = bought.itemInfo[0];
    EXPECT_EQ(potions._ui32Count, All);
    player.Settle();
    EXPECT_EQ(player.Coins(), money - Bought * Price);

    auto sell = [&](uint64_t unique, int count) {
        CP_ShopSell request;
        request.iNpcIndex = Herbalist;
        request.ItemShopSell[0] = {Potion, count, unique};
        player.Send(request);
        return player.Await<SP_ShopSell>().value_or(SP_ShopSell()).iResult;
    };
    EXPECT_NE(sell(potions.i64unique, All + 1), SUCCESS);
    EXPECT_NE(sell(player.HeldFromStart(WoodenSword), 1), SUCCESS) << "it is worn";
    EXPECT_EQ(sell(potions.i64unique, All), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.Coins(), money - Bought * Price + All * Worth);
    EXPECT_NE(sell(potions.i64unique, 1), SUCCESS);
}

TEST(GameServer, LimitsOfTheCashShopEndWithTheirTime) {
    constexpr int OfDay = 2, OfWeek = 3; // goods that can be bought a few times a day, or a week
    constexpr int Day = 24 * 3600;
    Server::StandIn server(Server::Options{.Date = NewWeek + Day - 90});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto confirm = [&](int goods) {
        CP_Cash_Confirm request;
        request.CashShopID = goods;
        player.Send(request);
        return int(player.Await<SP_Cash_Confirm>()->Result);
    };
    for (int goods : {OfDay, OfWeek}) {
        CP_BuyCashShop purchase;
        purchase.iCSIDX = goods;
        purchase.iBuyCnt = 1;
        player.Send(purchase);
        ASSERT_EQ(player.Await<SP_BuyCashShop>()->iResult, SUCCESS);
        EXPECT_EQ(confirm(goods), ENUM_ALL_ERROR_CASH_CONFIRM_COUNT_CHECK);
    }
    server.Pass(180'000); // into the next day
    EXPECT_EQ(confirm(OfDay), SUCCESS);
    EXPECT_EQ(confirm(OfWeek), ENUM_ALL_ERROR_CASH_CONFIRM_COUNT_CHECK);
}

TEST(GameServer, SomeMerchantsTakeThings) {
    constexpr int Furrier = 3032, NearHim = 8, Pelt = 3003, StoneRow = 1042, Price = 8;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허생"));
    player.Give(Pelt, 2 * Price + 1);
    ASSERT_TRUE(player.WarpTo(NearHim));
    const auto buy = [&](int count) {
        CP_SHOPBUY_ALL request;
        request.iNpcIndex = Furrier;
        request.itemShopBuy[0] = {StoneRow, count};
        player.Send(request);
        return int{player.Await<SP_SHOPBUY_ALL>().value_or(SP_SHOPBUY_ALL()).iResult};
    };
    EXPECT_EQ(buy(3), ENUM_ALL_ERROR_ITEM_SHOPBUY_MONEY_ERROR);
    ASSERT_EQ(buy(2), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.All<SP_Item_Del>().Last().i32Count, 1);
    EXPECT_EQ(buy(1), ENUM_ALL_ERROR_ITEM_SHOPBUY_MONEY_ERROR);
}

TEST(GameServer, SomeGoodsStayWithWhoBuysThem) {
    constexpr int PlaceRow = 1028;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허생"));
    player.Order(Wanderer::Money, 100'000);
    ASSERT_TRUE(player.WarpTo(Wanderer::HerbalistWarp));
    CP_SHOPBUY_ALL request;
    request.iNpcIndex = Herbalist;
    request.itemShopBuy[0] = {PlaceRow, 1};
    player.Send(request);
    const auto answer = player.Await<SP_SHOPBUY_ALL>();
    ASSERT_TRUE(answer && answer->iResult == SUCCESS);
    EXPECT_NE(answer->itemInfo[0]._i32BoundType, 0);
}

TEST(GameServer, HealersRememberTheirPriceForTheDay) {
    constexpr int Healer = 3007, Group = 1, Uses = 4;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    uint32_t hero = 0;
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동") && player.WarpTo(Wanderer::HerbalistWarp));
        hero = player.Own.dwCharacterUnique;
        player.Order(Wanderer::Money, 1000);
        CP_FUNCTIONAL_NPC heal;
        heal._uiNpcIndex = Healer;
        for (int i = 0; i < Uses; i++) {
            player.Send(heal);
            EXPECT_EQ(player.Await<SP_FUNCTIONAL_NPC>()->_uiResult, 0u);
        }
    }
    Wanderer again(server);
    ASSERT_TRUE(again.SignIn() && again.ChooseServer() && again.Enter(hero));
    again.Send(CP_FUNCTIONAL_COUNT_REFRESH());
    EXPECT_EQ(again.Await<SP_FUNCTIONAL_COUNT>()->_uiRecoveryCnt[Group], static_cast<uint32_t>(Uses));
}

TEST(GameServer, WhatWasLostIsOnlyListedForACoupon) {
    constexpr int Coupon = 3573, Jewels = 2, OfAllKinds = -1, Level = 50;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허생"));
    player.Order(Wanderer::Level, Level);
    player.Give(Coupon);
    const auto list = [&] {
        CP_CONTROL_CS_COUPON_PAGE request;
        request._i32DType = OfAllKinds;
        player.Send(request);
        return player.Await<SP_CONTROL_CS_COUPON_PAGE>().value();
    };
    EXPECT_EQ(int{list()._i32Result}, ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_NULL);
    CP_USE_CS_COUPON use;
    use._i32Type = Jewels;
    player.Send(use);
    ASSERT_EQ(int{player.Await<SP_USE_CS_COUPON>()->_i32Result}, SUCCESS);
    CP_RESTORE_CS_ITEM choice;
    choice._i32Type = Jewels;
    choice._ui64Unique = static_cast<uint64_t>(list()._List_CSItem[0].i64unique);
    player.Send(choice);
    EXPECT_EQ(int{player.Await<SP_RESTORE_CS_ITEM>()->_i32Result}, SUCCESS);
    EXPECT_EQ(int{list()._i32Result}, ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_NULL) << "it is used up";
}
