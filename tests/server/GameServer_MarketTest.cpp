// The market: players put things up, others buy them, and the proceeds wait.
#include "PlayerTest.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/MarketActions.h"

// Somebody who has a heap of stones to sell, and another player.
class SalesTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(seller.Play("홍길동") && other.Play("임꺽정"));
        // Both lots that the tests offer, 400 and 2 stones, come from this one heap of 402, so a
        // single unique number serves for both.
        stones = seller.Give(KnownItem::SureSkillStone, Many + Few);
    }
    // Only for actions that are answered with a plain result. Lists and prices come in messages of
    // their own, which the helpers below await.
    static int Ask(Wanderer& player, int action, uint32_t sale) {
        CP_Trade_Process request;
        request.m_iType = action;
        request.m_ProductID = sale;
        player.Send(request);
        return player.Await<SP_Trade_Process>()->m_iResult;
    }
    // The rows keep their places while sales are sold, and a row whose product number is 0 is
    // empty.
    auto OwnSales() {
        CP_Trade_Process request;
        request.m_iType = MarketAction::OwnSales;
        seller.Send(request);
        return seller.Await<SP_Trade_My_ProductList>()->m_MyItemList;
    }
    auto PricesOfSwords() { // that of the month, and the last one
        CP_Trade_Process request;
        request.m_iType = MarketAction::PriceForSale;
        request.m_iItemIndex = Sword;
        other.Send(request);
        const auto told = other.Await<SP_TRADE_PRICE_INFO>();
        return std::pair(float{told->_fAverageMonth}, float{told->_fLastPrice});
    }

    static constexpr int Many = 400, Few = 2;
    static constexpr uint32_t Cheap = 20, Dear = 9000; // nobody pays the second price
    // The server stands before the players because they are built with it: members are made in
    // this order and destroyed in reverse.
    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    // Only test1 is an operator, so it is the seller who can give himself goods and skip days.
    Wanderer seller{server, "test1"}, other{server, "test2"};
    uint64_t stones = 0; // the unique number of the heap
};

TEST_F(SalesTest, AreRefusedWhenTheyBreakTheMarketsTerms) {
    constexpr uint32_t TooCheap = 9, Fair = 100;
    const uint64_t potions = seller.HeldFromStart(Potion);
    EXPECT_NE(seller.Sell(potions, 5, TooCheap), SUCCESS);
    EXPECT_NE(seller.Sell(potions, 1000, Fair), SUCCESS) << "more than he has";
    // Item, count and price stay the same in both calls, so a refusal can only be due to the kind
    // of trade or the window.
    const auto sellOne = [&](int trade, uint8_t window) { // a MarketTrade and a MarketSeller
        CP_Trade_Process sale;
        sale.u64ItemUnique = potions;
        sale.m_itemCount = 1;
        sale.m_Price = Fair;
        sale._i32TradeType = trade;
        sale.m_bySort = window;
        seller.Send(sale);
        return int{seller.Await<SP_Trade_Process>()->m_iResult};
    };
    EXPECT_EQ(sellOne(MarketTrade::Guarded, MarketSeller::NewerWindow), ENUM_ALL_ERROR_TRADE_REG_ITEM_NOT_TRAD)
        << "only good things are sold to somebody";
    EXPECT_EQ(sellOne(MarketTrade::WithAll, MarketSeller::OlderWindow), ENUM_ALL_ERROR_TRADE_REG_NOT_COST)
        << "that window asks for a fee";
}

TEST_F(SalesTest, ArentFoundByWhoSearchesForAClassThatThereIsnt) {
    constexpr uint8_t AnyClass = 0, NoClass = 200;
    ASSERT_EQ(seller.Sell(stones, Few, Dear), SUCCESS);
    CP_Trade_Process search; // the older window searches for everything that is for sale
    search.m_iType = MarketAction::SalesOfItem;
    // The same sale is up during both searches. The first proves that it can be found at all, and
    // so gives the empty result of the second its meaning.
    for (const uint8_t wanted : {AnyClass, NoClass}) {
        search.m_byIdentity_1 = wanted;
        other.Send(search);
        const auto found = other.Await<SP_Trade_ProductList>();
        ASSERT_TRUE(found);
        EXPECT_EQ(found->m_ProductList[0].m_ProductID != 0, wanted == AnyClass);
    }
}

TEST_F(SalesTest, AreOnlyFoundOnTheirOwnServer) {
    constexpr int AnotherServer = 21;
    Wanderer stranger(server, "test3");
    ASSERT_TRUE(stranger.SignIn());
    CP_ChannelSelect choice;
    choice.channelSelect = AnotherServer;
    stranger.Send(choice);
    // He has chosen another server, so he needs a character there before he can enter.
    ASSERT_TRUE(stranger.Await<SP_CharINFO>() && stranger.Enter(stranger.Create("장길산").iCharUnique));
    ASSERT_EQ(seller.Sell(stones, Few, Dear), SUCCESS);
    const auto offers = [](Wanderer& player) { // how many
        CP_Trade_Process request;
        request.m_iType = MarketAction::FindItem;
        request.m_iItemIndex = KnownItem::SureSkillStone;
        player.Send(request);
        // In this answer the number of offers is read from m_dwLimitTime.
        return uint32_t{player.Await<SP_TRADE_PRODUCT_ITEMINDEX>()->m_ProductList.m_dwLimitTime};
    };
    // Compared with each other and not with a fixed number, since others may offer such stones
    // too: if the stranger sees 3, the other has to see 4.
    EXPECT_EQ(offers(stranger) + 1, offers(other));
    const uint32_t sale = OwnSales()[0].m_ProductID;
    // He fails before the price matters. The other one gets as far as the money, which shows that
    // the sale itself is there.
    EXPECT_EQ(Ask(stranger, MarketAction::Buy, sale), ENUM_ALL_ERROR_FAILED);
    EXPECT_EQ(Ask(other, MarketAction::Buy, sale), ENUM_ALL_ERROR_TRADE_BUY_MONEY) << "he finds it, but it is dear";
}

TEST_F(SalesTest, CanBeTakenBackUntilTheyAreSoldAndThenPaid) {
    using MarketAction::TakeBack, MarketAction::Buy, MarketAction::Collect;
    // Of a price of 20 the market keeps 1.
    constexpr uint32_t Proceeds = 19; // the price without the market's share
    ASSERT_EQ(seller.Sell(stones, Many, Cheap), SUCCESS);
    ASSERT_EQ(seller.Sell(stones, Few, Dear), SUCCESS);
    const auto sales = OwnSales();
    EXPECT_EQ(sales[0].m_ItemInfo._ui32Count, uint32_t{Many});
    const uint32_t cheap = sales[0].m_ProductID, dear = sales[1].m_ProductID;
    EXPECT_EQ(Ask(seller, Buy, cheap), ENUM_ALL_ERROR_TRADE_BUY_MINE);
    // Others can't take a sale back, and the seller can't collect before somebody has bought it.
    EXPECT_NE(Ask(other, TakeBack, cheap), SUCCESS);
    EXPECT_NE(Ask(seller, Collect, cheap), SUCCESS) << "it isn't sold yet";
    constexpr int UntilCheapOnesAreSoldMs = 40'000;
    server.Pass(UntilCheapOnesAreSoldMs);
    // Nobody has asked for this message: the server sends it when the cheap lot is sold.
    EXPECT_EQ(seller.Await<SP_Trade_Process>()->m_iType, MarketAction::Sold);
    EXPECT_EQ(OwnSales()[0].m_ReceiveDia, Proceeds);
    // Once sold, the stones can't come back, or he would have both them and the money.
    EXPECT_NE(Ask(seller, TakeBack, cheap), SUCCESS);
    EXPECT_EQ(Ask(seller, Collect, cheap), SUCCESS);
    EXPECT_EQ(Ask(seller, TakeBack, dear), SUCCESS);
    // One sale was collected and the other taken back, so even the first row is empty.
    EXPECT_EQ(OwnSales()[0].m_ProductID, 0u);
}

TEST_F(SalesTest, EndUnsoldWhenBuyersSpendLongerOnOthers) {
    constexpr int DearSword = 1551; // three of these cost more than buyers spend in a day, and a sale lasts a day
    constexpr uint32_t Price = 800;
    std::array<uint64_t, 3> swords{};
    for (uint64_t& sword : swords) sword = seller.Give(DearSword);
    for (const uint64_t sword : swords) ASSERT_EQ(seller.Sell(sword, 1, Price), SUCCESS);
    // Longer than a sale lasts, so by then each is either sold or ended.
    seller.SkipDays(2);
    ASSERT_TRUE(seller.Await<SP_Timestamp>());
    server.Pass(2 * SecondMs);
    const auto sales = OwnSales();
    // At 800 each, two swords cost 1600 and three 2400. The second still fits into what buyers
    // spend, the third doesn't.
    EXPECT_EQ(sales[1].m_iState, MarketSale::Sold);
    EXPECT_EQ(sales[2].m_iState, MarketSale::Ended);
}

TEST(GameServer, SellsForPlayersOnceTheyCanHearOfIt) {
    constexpr int Many = 500, Cheap = 20, UntilSoldMs = 20'000;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        ASSERT_EQ(player.Sell(player.Give(KnownItem::SureSkillStone, Many), Many, Cheap), SUCCESS);
    }
    server.Pass(UntilSoldMs); // if he were there
    // He comes twice. The sale is announced on the first visit and must not be announced again on
    // the second.
    for (const bool isTold : {false, true}) {
        Wanderer player(server);
        ASSERT_TRUE(player.ComeBack());
        server.Pass(2 * SecondMs);
        player.Settle();
        const auto news = player.All<SP_Trade_Process>();
        EXPECT_EQ(news.Empty(), isTold);
        if (!isTold) {
            EXPECT_EQ(news.Last().m_iType, MarketAction::Sold);
        }
        int dots = 0;
        for (const auto& dot : player.All<SP_New_Sync>()) dots += dot.iType == ToInt(BadgeNews::LocalSale);
        // The badge, unlike the news, has to come on both visits, exactly once each, because he
        // never collects the money.
        EXPECT_EQ(dots, 1) << "as long as the money waits";
    }
}

TEST_F(SalesTest, AreDatedToWhenTheyWereSoldWhileTheSellerWasAway) {
    constexpr uint32_t Price = 100, Apart = 60;
    for (int count = 0; count < 2; ++count) ASSERT_EQ(seller.Sell(seller.Give(Sword), 1, Price), SUCCESS);
    const auto sales = OwnSales();
    const uint32_t first = sales[0].m_ProductID, second = sales[1].m_ProductID;
    ASSERT_TRUE(seller.SignOut());
    // Bought in the reverse order of their listing, so that sorting by time and sorting by listing
    // give different results.
    for (const uint32_t sale : {second, first}) {
        ASSERT_EQ(Ask(other, MarketAction::Buy, sale), SUCCESS);
        server.Pass(Apart * SecondMs);
    }
    ASSERT_TRUE(seller.EnterAgain());
    server.Pass(2 * SecondMs);
    CP_Trade_Process request;
    request.m_iType = MarketAction::OwnTrades;
    seller.Send(request);
    const auto trades = seller.Await<SP_Trade_Sell_List>()->m_ProductList;
    EXPECT_EQ(trades[0].m_ProductID, first) << "the newest stands first";
    EXPECT_EQ(trades[1].m_ProductID, second);
    // The seller hears of both sales at once when he returns. A gap of 60 seconds shows that they
    // are dated to the purchase and not to his return.
    EXPECT_GE(trades[0].m_ui32LogTime, trades[1].m_ui32LogTime + Apart);
}

TEST_F(SalesTest, ThePriceOfTheMonthForgetsOlderSales) {
    constexpr int Month = 31;
    constexpr uint32_t Price = 300;
    EXPECT_EQ(PricesOfSwords(), std::pair(0.f, 0.f));
    ASSERT_EQ(seller.Sell(seller.Give(Sword), 1, Price), SUCCESS);
    ASSERT_EQ(Ask(other, MarketAction::Buy, OwnSales()[0].m_ProductID), SUCCESS);
    EXPECT_EQ(PricesOfSwords(), std::pair(float{Price}, float{Price}));
    seller.SkipDays(Month);
    ASSERT_TRUE(seller.Await<SP_Timestamp>());
    // After 31 days the sale no longer counts for the month, whose price falls back to 0, but the
    // last price stays at 300.
    EXPECT_EQ(PricesOfSwords(), std::pair(0.f, float{Price}));
}

TEST_F(SalesTest, EachCountsOnceInThePriceOfTheMonth) {
    constexpr uint32_t First = 100, Second = 300;
    ASSERT_EQ(seller.Sell(seller.Give(Sword), 1, First), SUCCESS);
    ASSERT_EQ(Ask(other, MarketAction::Buy, OwnSales()[0].m_ProductID), SUCCESS);
    // A trade stands in the log of the buyer and in that of the seller, which is how it could be
    // counted twice.
    server.Pass(2 * SecondMs); // both have it in their logs now
    seller.Settle();
    ASSERT_EQ(seller.Sell(seller.Give(Sword), 1, Second), SUCCESS);
    // The first sale hasn't been collected and still holds row 0, so the new one is in row 1.
    ASSERT_EQ(Ask(other, MarketAction::Buy, OwnSales()[1].m_ProductID), SUCCESS);
    // The mean of 100 and 300 is 200. If the first sale counted twice, it would be about 167.
    EXPECT_EQ(PricesOfSwords().first, float{First + Second} / 2);
}

// Things that players only get from the market.
using GoodsOfTheMarketTest = PlayerTest;

TEST_F(GoodsOfTheMarketTest, AVoucherBringsCoins) {
    constexpr int Voucher = 2807, Coins = 5000;
    player.Order(Wanderer::Money, 1);
    player.Settle();
    // Read after settling, so that the ordered coin is already in it. Otherwise the difference
    // would be 5001.
    const int64_t before = player.KnownCoins();
    EXPECT_EQ(player.Use(Voucher, player.Give(Voucher)), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.KnownCoins(), before + Coins);
}

TEST_F(GoodsOfTheMarketTest, ABoxHasAThingInIt) {
    constexpr int Box = 2803;
    const uint64_t box = player.Give(Box);
    player.Settle();
    // The box itself was news of an item, too. Counting after it has arrived leaves just the thing
    // from inside as the one more.
    const int things = player.All<SP_Item>().Count();
    EXPECT_EQ(player.Use(Box, box), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.All<SP_Item>().Count(), things + 1);
}

TEST_F(GoodsOfTheMarketTest, ABoxOnlyOpensWithRoomForWhateverIsInIt) {
    constexpr int Tries = 20;
    const uint64_t boxes = player.Give(KnownItem::LuckyPouch, Tries);
    player.FillBag(); // but some things that may come out would find room in a stack that he has
    for (int i = 0; i < Tries; ++i)
        EXPECT_EQ(player.Use(KnownItem::LuckyPouch, boxes), ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR);
    // A single free place is enough for whatever comes out.
    player.ThrowAway(player.Got(Sword));
    // There were 20 boxes and 20 refusals. If a refusal used one up, none would be left to open
    // now.
    EXPECT_EQ(player.Use(KnownItem::LuckyPouch, boxes), SUCCESS);
}

TEST_F(GoodsOfTheMarketTest, APillHelpsSoManyTimes) {
    constexpr int Pill = 2815, Helps = 10;
    // One pill more than may help, so the last refusal is due to the limit and not to an empty
    // stack.
    const uint64_t pills = player.Give(Pill, Helps + 1);
    for (int i = 0; i < Helps; ++i) EXPECT_EQ(player.Use(Pill, pills), SUCCESS);
    EXPECT_NE(player.Use(Pill, pills), SUCCESS);
}
