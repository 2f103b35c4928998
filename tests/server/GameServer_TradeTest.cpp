// Shops, the storage, the market, and coupons.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "protocol/Limits.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/PeopleActions.h"

#include <gtest/gtest.h>

TEST(GameServer, TradesWithThoseWhoStandAtTheStore) {
    constexpr int PotionRow = 1, HatRow = 11, Price = 12, Worth = 8; // the latter two are those of a potion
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
    const SP_SHOPBUY_ALL bought = buy(PotionRow, 3);
    ASSERT_EQ(bought.iResult, SUCCESS);
    const ItemInfo_New potions = bought.itemInfo[0];
    EXPECT_EQ(potions._ui32Count, 23);
    player.Settle();
    EXPECT_EQ(player.Coins(), money - 3 * Price);

    auto sell = [&](uint64_t unique, int count) {
        CP_ShopSell request;
        request.iNpcIndex = Herbalist;
        request.ItemShopSell[0] = {Potion, count, unique};
        player.Send(request);
        return player.Await<SP_ShopSell>().value_or(SP_ShopSell()).iResult;
    };
    EXPECT_NE(sell(potions.i64unique, 24), SUCCESS);
    EXPECT_NE(sell(player.Own.ItemLiveData[0].i64unique, 1), SUCCESS); // it is worn
    EXPECT_EQ(sell(potions.i64unique, 23), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.Coins(), money - 3 * Price + 23 * Worth);
    EXPECT_NE(sell(potions.i64unique, 1), SUCCESS);
}

TEST(GameServer, KeepsTheStorageOfAnAccount) {
    Server::StandIn server;
    ItemInfo_New potions;
    uint64_t kept = 0;
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("변학도"));
        EXPECT_EQ(player.Own.WherehoureCnt, 20);
        for (const ItemInfo_New& item : player.Own.ItemLiveData)
            if (item.iIndex == Potion) potions = item;
        auto store = [&](int count) {
            CP_STORAGE_TRADE_MANY request;
            request.itemStorageSlot[0] = {Potion, count, potions.i64unique};
            player.Send(request);
            return player.Await<SP_STORAGE_TRADE_MANY>().value_or(SP_STORAGE_TRADE_MANY());
        };
        EXPECT_NE(store(21).iResult, SUCCESS);
        EXPECT_NE(store(-1).iResult, SUCCESS);
        const ItemInfo_New stored = store(5).stStorageInfo[0];
        EXPECT_EQ(stored._ui32Count, 5);
        EXPECT_EQ(player.Await<SP_Item_Del>()->i32Count, 15);
        kept = stored.i64unique;

        // All or nothing.
        CP_STORAGE_TRADE_MANY all;
        all.itemStorageSlot[0] = {Potion, 15, potions.i64unique};
        all.itemStorageSlot[1] = {0, 1, player.Own.ItemLiveData[0].i64unique}; // is worn
        player.Send(all);
        EXPECT_NE(player.Await<SP_STORAGE_TRADE_MANY>()->iResult, SUCCESS);
        all.itemStorageSlot[1] = {};
        player.Send(all);
        const auto answer = player.Await<SP_STORAGE_TRADE_MANY>();
        EXPECT_EQ(answer->iResult, SUCCESS);
        EXPECT_EQ(answer->stStorageInfo[0]._ui32Count, 20);
    }
    // Another character finds it there.
    Wanderer other(server);
    ASSERT_TRUE(other.Play("이방"));
    EXPECT_EQ(other.Own.ItemWarehouseData[0].i64unique, kept);
    CP_STORAGE_TRADE_MANY back;
    back.iType = StorageMove::TakesOut;
    back.itemStorageSlot[0] = {Potion, 20, kept};
    other.Send(back);
    EXPECT_EQ(other.Await<SP_STORAGE_TRADE_MANY>()->iResult, SUCCESS);
    const auto carried = other.Await<SP_Item>();
    EXPECT_EQ(carried->item._ui32Count, 40);
    EXPECT_EQ(carried->iType, ItemNews::Counted + ItemNews::ToKeep) << "or the client might take it apart";
}

TEST(GameServer, LimitsOfTheCashShopEndWithTheirTime) {
    constexpr int OfDay = 2, OfWeek = 3, LimitReached = 379, Monday = 24 * 3600;
    Server::StandIn server(Server::Options{.Date = NewWeek + Monday - 90});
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
        EXPECT_EQ(confirm(goods), LimitReached);
    }
    server.Pass(180'000);
    EXPECT_EQ(confirm(OfDay), SUCCESS);
    EXPECT_EQ(confirm(OfWeek), LimitReached);
}

TEST(GameServer, SellsForPlayersOnceTheyCanHearOfIt) {
    constexpr int Many = 500;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        CP_Trade_Process sale;
        sale.u64ItemUnique = player.Give(KnownItem::SureSkillStone, Many);
        sale.m_itemCount = Many;
        sale.m_Price = 20;
        player.Send(sale);
        ASSERT_EQ(player.Await<SP_Trade_Process>()->m_iResult, SUCCESS);
    }
    server.Pass(20'000); // by then somebody would have bought it
    for (const bool isTold : {false, true}) {
        Wanderer player(server);
        ASSERT_TRUE(player.ComeBack());
        server.Pass(2'000);
        player.Settle();
        const auto news = player.All<SP_Trade_Process>();
        EXPECT_EQ(news.Empty(), isTold);
        if (!isTold) {
            EXPECT_EQ(news.Last().m_iType, MarketAction::Sold);
        }
        constexpr int LocalSale = 3;
        int dots = 0;
        for (const auto& dot : player.All<SP_New_Sync>()) dots += dot.iType == LocalSale;
        EXPECT_EQ(dots, 1) << "as long as the money waits";
    }
}

TEST(GameServer, ThePriceOfTheMonthForgetsOlderSales) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer seller(server, "test1"), buyer(server, "test2");
    ASSERT_TRUE(seller.Play("홍길동") && buyer.Play("임꺽정"));
    const auto prices = [&] { // of the month, and the last one
        CP_Trade_Process request;
        request.m_iType = MarketAction::PriceForSale;
        request.m_iItemIndex = Sword;
        buyer.Send(request);
        const auto told = buyer.Await<SP_TRADE_PRICE_INFO>();
        return std::pair(float{told->_fAverageMonth}, float{told->_fLastPrice});
    };
    EXPECT_EQ(prices(), std::pair(0.f, 0.f));
    CP_Trade_Process sale;
    sale.u64ItemUnique = seller.Give(Sword);
    sale.m_itemCount = 1;
    sale.m_Price = 300;
    seller.Send(sale);
    ASSERT_EQ(seller.Await<SP_Trade_Process>()->m_iResult, SUCCESS);
    CP_Trade_Process request;
    request.m_iType = MarketAction::OwnSales;
    seller.Send(request);
    request.m_iType = MarketAction::Buy;
    request.m_ProductID = seller.Await<SP_Trade_My_ProductList>()->m_MyItemList[0].m_ProductID;
    buyer.Send(request);
    ASSERT_EQ(buyer.Await<SP_Trade_Process>()->m_iResult, SUCCESS);
    EXPECT_EQ(prices(), std::pair(300.f, 300.f));
    seller.Order(Wanderer::LaterOn, 31);
    ASSERT_TRUE(seller.Await<SP_Timestamp>());
    EXPECT_EQ(prices(), std::pair(0.f, 300.f));
}

TEST(GameServer, SellsWhatPlayersPutUp) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer seller(server, "test1"), other(server, "test2");
    ASSERT_TRUE(seller.Play("홍길동") && other.Play("임꺽정"));
    const auto ask = [](Wanderer& player, int type, uint32_t sale) {
        CP_Trade_Process request;
        request.m_iType = type;
        request.m_ProductID = sale;
        player.Send(request);
        return player.Await<SP_Trade_Process>()->m_iResult;
    };
    const auto own = [](Wanderer& player) {
        CP_Trade_Process request;
        request.m_iType = MarketAction::OwnSales;
        player.Send(request);
        return player.Await<SP_Trade_My_ProductList>()->m_MyItemList;
    };
    using MarketAction::TakeBack, MarketAction::Buy, MarketAction::Collect;
    CP_Trade_Process putUp;
    putUp.u64ItemUnique = seller.HeldFromStart(Potion);
    const auto tryToPutUp = [&](int count, uint32_t price) {
        putUp.m_itemCount = count;
        putUp.m_Price = price;
        seller.Send(putUp);
        return seller.Await<SP_Trade_Process>()->m_iResult;
    };
    EXPECT_NE(tryToPutUp(5, 9), SUCCESS);
    EXPECT_NE(tryToPutUp(1000, 100), SUCCESS);
    putUp._i32TradeType = MarketTrade::Guarded;
    EXPECT_EQ(tryToPutUp(1, 100), ENUM_ALL_ERROR_TRADE_REG_WORLD_RANK) << "only good things are sold to somebody";
    putUp._i32TradeType = MarketTrade::WithAll;
    putUp.m_bySort = 1;
    EXPECT_EQ(tryToPutUp(1, 100), ENUM_ALL_ERROR_TRADE_REG_NOT_COST) << "the older window asks for a fee";
    putUp.m_bySort = 0;
    constexpr int Many = 400;
    putUp.u64ItemUnique = seller.Give(KnownItem::SureSkillStone, Many + 2);
    ASSERT_EQ(tryToPutUp(Many, 20), SUCCESS);
    ASSERT_EQ(tryToPutUp(2, 9000), SUCCESS); // too much for anybody
    const auto sales = own(seller);
    EXPECT_EQ(sales[0].m_ItemInfo._ui32Count, uint32_t{Many});
    const uint32_t cheap = sales[0].m_ProductID, dear = sales[1].m_ProductID;
    EXPECT_EQ(ask(seller, Buy, cheap), ENUM_ALL_ERROR_TRADE_BUY_MINE);
    EXPECT_NE(ask(other, TakeBack, cheap), SUCCESS);
    EXPECT_NE(ask(seller, Collect, cheap), SUCCESS);
    server.Pass(40'000);
    EXPECT_EQ(seller.Await<SP_Trade_Process>()->m_iType, MarketAction::Sold);
    EXPECT_EQ(own(seller)[0].m_ReceiveDia, 19u);
    EXPECT_NE(ask(seller, TakeBack, cheap), SUCCESS);
    EXPECT_EQ(ask(seller, Collect, cheap), SUCCESS);
    EXPECT_EQ(ask(seller, TakeBack, dear), SUCCESS);
    EXPECT_EQ(own(seller)[0].m_ProductID, 0u);
}

TEST(GameServer, WhatOnlyTheMarketHasIsOfUse) {
    constexpr int Box = 2803, Voucher = 2807, Pill = 2815, Coins = 5000, Helps = 10;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Order(Wanderer::Money, 1);
    player.Settle();
    const int64_t before = player.Coins();
    EXPECT_EQ(player.Use(Voucher, player.Give(Voucher)), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.Coins(), before + Coins);

    const uint64_t box = player.Give(Box);
    player.Settle();
    const int things = player.All<SP_Item>().Count();
    EXPECT_EQ(player.Use(Box, box), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.All<SP_Item>().Count(), things + 1);

    const uint64_t pills = player.Give(Pill, Helps + 1);
    for (int i = 0; i < Helps; ++i) EXPECT_EQ(player.Use(Pill, pills), SUCCESS);
    EXPECT_NE(player.Use(Pill, pills), SUCCESS);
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

TEST(GameServer, GivesForACouponOnce) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    const auto use = [](Wanderer& player, const char* code) {
        CP_Coupon request;
        request.strCoupon = code;
        request.iType = 1;
        player.Send(request);
        return player.Await<SP_Coupon>()->iResult;
    };
    constexpr int Item = 5;
    {
        Server::StandIn server(options);
        Wanderer player(server), other(server, "test2");
        ASSERT_TRUE(player.Play("홍길동") && other.Play("임꺽정"));
        EXPECT_EQ(use(player, "DALNAE"), ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK);
        EXPECT_EQ(use(player, ""), ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK);
        EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), SUCCESS);
        EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), ENUM_ALL_ERROR_COUPON_USE_CHECK);
        EXPECT_EQ(use(other, "DALNAEWELCOMEALL"), SUCCESS) << "once for each character";
    }
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), ENUM_ALL_ERROR_COUPON_USE_CHECK);
    player.Send(CP_Mail_List());
    const Mail mail = player.Await<SP_Mail_List>()->m_MailList[0];
    EXPECT_EQ(mail.m_byType[0], Item);
    EXPECT_EQ(mail.m_dwVar1[0], Potion);
    EXPECT_EQ(mail.m_dwVar2[0], 20u);
    CP_Mail take;
    take.m_iType = MailTaking::One;
    take.m_NoteUnique = mail.m_MailUnique;
    player.Send(take);
    EXPECT_EQ(player.Await<SP_Mail>()->m_iResult, SUCCESS);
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
