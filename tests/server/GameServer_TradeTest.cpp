// Shops: who sells what, for how much, and how often.
#include "OtherTable.h"
#include "PlayerTest.h"
#include "protocol/ServiceCoupons.h"
#include "server/Days.h"
#include "server/shops/BuyingLimits.h"

// A customer, who has to stand before a store.
class BeforeAStoreTest : public PlayerTest {
protected:
    // Buys from one row of a store's list. Without any answer the result is -1, so that a test
    // fails on its comparison instead of reading an empty optional.
    SP_SHOPBUY_ALL Buy(int npc, int row, int count = 1) {
        CP_SHOPBUY_ALL request;
        request.iNpcIndex = npc;
        request.itemShopBuy[0] = {row, count};
        player.Send(request);
        return player.Await<SP_SHOPBUY_ALL>().value_or(SP_SHOPBUY_ALL{.iResult = -1});
    }
    // The item, the count and the unique number go out together. As in Buy, -1 stands for no
    // answer.
    int Sell(int item, uint64_t unique, int count) { // to the herbalist
        CP_ShopSell request;
        request.iNpcIndex = Herbalist;
        request.ItemShopSell[0] = {item, count, unique};
        player.Send(request);
        return player.Await<SP_ShopSell>().value_or(SP_ShopSell{.iResult = -1}).iResult;
    }
    // Reads the waiting news first, since KnownCoins would otherwise miss the latest change.
    int64_t Coins() {
        player.Settle();
        return player.KnownCoins();
    }
};

// The refusals come in turn: too far away, a row that this merchant doesn't sell, a negative
// count, and 999 * 12 = 11'988 coins, which he doesn't have. Then three potions cost 36. The
// balance is compared with the money he came with, so it also shows that no refused purchase has
// cost anything.
TEST_F(BeforeAStoreTest, SellsWhatItHasToWhoCanPay) {
    constexpr int PotionRow = 1, HatRow = 11, Price = 12, Bought = 3;
    EXPECT_EQ(Buy(Herbalist, PotionRow).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_NPC_ERROR) << "from afar";
    ASSERT_TRUE(player.WarpTo(Wanderer::HerbalistWarp));
    EXPECT_EQ(Buy(Herbalist, HatRow).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR);
    // A negative count would make a negative price, and so pay the customer.
    EXPECT_EQ(Buy(Herbalist, PotionRow, -1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR);
    EXPECT_EQ(Buy(Herbalist, PotionRow, 999).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_MONEY_ERROR);
    const SP_SHOPBUY_ALL bought = Buy(Herbalist, PotionRow, Bought);
    ASSERT_EQ(bought.iResult, SUCCESS);
    // The answer tells how many he holds now, not how many he has bought.
    EXPECT_EQ(bought.itemInfo[0]._ui32Count, PotionsAtFirst + Bought);
    EXPECT_EQ(Coins(), player.Own.money - Bought * Price);
}

// One potion more than he has is refused as a whole, and nothing is taken. After he has sold all
// of them for 8 coins each, the same unique number must be worth nothing.
TEST_F(BeforeAStoreTest, TakesWhatThePlayerHasAndDoesntWear) {
    constexpr int Worth = 8; // what the store pays for a potion
    const uint64_t potions = player.HeldFromStart(Potion);
    ASSERT_TRUE(player.WarpTo(Wanderer::HerbalistWarp));
    EXPECT_NE(Sell(Potion, potions, PotionsAtFirst + 1), SUCCESS);
    EXPECT_NE(Sell(WoodenSword, player.HeldFromStart(WoodenSword), 1), SUCCESS) << "it is worn";
    EXPECT_EQ(Sell(Potion, potions, PotionsAtFirst), SUCCESS);
    EXPECT_EQ(Coins(), player.Own.money + PotionsAtFirst * Worth);
    EXPECT_NE(Sell(Potion, potions, 1), SUCCESS);
}

// This merchant takes pelts instead of coins, 8 for a stone. Of 17 pelts, three stones would need
// 24 and are refused, though he could pay for two. Two take 16 and leave one, which is too little
// for another stone.
TEST_F(BeforeAStoreTest, SomeMerchantsTakeThings) {
    constexpr int Furrier = 3032, NearHim = 8, Pelt = 3003, StoneRow = 1042, Price = 8;
    player.Give(Pelt, 2 * Price + 1);
    ASSERT_TRUE(player.WarpTo(NearHim));
    EXPECT_EQ(Buy(Furrier, StoneRow, 3).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_MONEY_ERROR);
    ASSERT_EQ(Buy(Furrier, StoneRow, 2).iResult, SUCCESS);
    player.Settle();
    // The last news about the pelts tells how many are left: 17 - 16 = 1.
    EXPECT_EQ(player.All<SP_Item_Del>().Last().i32Count, 1);
    EXPECT_EQ(Buy(Furrier, StoneRow, 1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_MONEY_ERROR);
}

// Three a day are allowed. Four at once are refused, two are sold, two more would make four, and a
// single one still fits. The refused purchases must not use up any of the limit.
TEST_F(BeforeAStoreTest, SellsOnlySoManyOfSomeGoodsADay) {
    constexpr int ScrollRow = 952, MostADay = 3;
    // Enough money that a refusal can only come from the limit.
    player.Order(Wanderer::Money, 100'000);
    ASSERT_TRUE(player.WarpTo(Wanderer::HerbalistWarp));
    EXPECT_EQ(Buy(Herbalist, ScrollRow, MostADay + 1).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR);
    EXPECT_EQ(Buy(Herbalist, ScrollRow, MostADay - 1).iResult, SUCCESS);
    EXPECT_EQ(Buy(Herbalist, ScrollRow, 2).iResult, ENUM_ALL_ERROR_ITEM_SHOPBUY_PRODUCT_ERROR);
    EXPECT_EQ(Buy(Herbalist, ScrollRow).iResult, SUCCESS);
}

// A bound type other than 0 in the answer marks the goods as bound to their buyer.
TEST_F(BeforeAStoreTest, SomeGoodsStayWithWhoBuysThem) {
    constexpr int PlaceRow = 1028;
    player.Order(Wanderer::Money, 100'000);
    ASSERT_TRUE(player.WarpTo(Wanderer::HerbalistWarp));
    const SP_SHOPBUY_ALL bought = Buy(Herbalist, PlaceRow);
    ASSERT_EQ(bought.iResult, SUCCESS);
    EXPECT_NE(bought.itemInfo[0]._i32BoundType, 0);
}

TEST(GameServer, LimitsOfTheCashShopEndWithTheirTime) {
    constexpr int OfDay = 2, OfWeek = 3;              // goods that can be bought a few times a day, or a week
    constexpr int Day = 24 * 3600, UntilNextDay = 90; // seconds
    // Begins 90 seconds before the first day of the week is over. The 180 seconds that pass later
    // end 90 seconds into the second day, which is still in the same week: the daily limit has
    // begun anew, the weekly one hasn't.
    Server::StandIn server(Server::Options{.Date = NewWeek + Day - UntilNextDay});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    // Only asks whether the goods could be bought, so the limits can be checked without another
    // purchase.
    const auto confirm = [&](int goods) {
        CP_Cash_Confirm request;
        request.CashShopID = goods;
        player.Send(request);
        return int(player.Await<SP_Cash_Confirm>()->Result);
    };
    for (int goods : {OfDay, OfWeek}) {
        ASSERT_EQ(player.Buy(goods), SUCCESS);
        EXPECT_EQ(confirm(goods), ENUM_ALL_ERROR_CASH_CONFIRM_COUNT_CHECK);
    }
    server.Pass(2 * UntilNextDay * 1000);
    EXPECT_EQ(confirm(OfDay), SUCCESS);
    EXPECT_EQ(confirm(OfWeek), ENUM_ALL_ERROR_CASH_CONFIRM_COUNT_CHECK);
}

// Clients don't list the others, but can ask for them.
TEST(GameServer, SellsGoodsOfTheCashShopOnlyInTheirTime) {
    constexpr int Over = 1, ToCome = 2, OnSale = 3; // goods
    constexpr int End = 28, Start = 54;             // columns
    // Changes two rows of the table: one offer ended a second before the world begins, the other
    // starts an hour after. The third keeps its row and shows that the shop sells at all. The
    // table has to be made before the server, which is given its path.
    const OtherTable content("CashStoreInfo", [](List<std::string>& cells) {
        if (cells[0] == std::to_string(Over)) cells[End] = std::to_string(NewWeek - 1);
        if (cells[0] == std::to_string(ToCome)) cells[Start] = std::to_string(NewWeek + 3600);
    });
    Server::StandIn server(Server::Options{.Content = content.Path(), .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    EXPECT_NE(player.Buy(Over), SUCCESS);
    EXPECT_NE(player.Buy(ToCome), SUCCESS);
    EXPECT_EQ(player.Buy(OnSale), SUCCESS);
}

// Whatever a table limits, in the cash shop, in a store or among the recipes.
TEST(BuyingLimits, BeginAnewWithTheirPeriod) {
    constexpr uint32_t Noon = 1781751600; // of the 18th of June, a Thursday
    constexpr int Goods = 1;
    // For each period, the last day that still belongs to that of the purchase. From Thursday the
    // 18th, the day ends with the 18th itself (0), the week with Sunday the 21st (3) and the month
    // with the 30th (12).
    const struct {
        BuyingLimit::Period Lasts;
        uint32_t LastDay; // on which the purchase still counts
    } cases[] = {{BuyingLimit::Day, 0}, {BuyingLimit::Week, 3}, {BuyingLimit::Month, 12}};
    for (const auto& [lasts, lastDay] : cases) {
        const Server::TimesLimit limit{.Most = 5, .Lasts = lasts};
        Server::BoughtGoods bought;
        bought.Count(limit.PeriodAt(Noon), Goods, 2);
        // The purchase must still count on the last day and be gone one day later, so both sides
        // of the border are checked: for a week, Sunday still gives 2 and Monday 0.
        EXPECT_EQ(bought.TimesIn(limit.PeriodAt(Noon + lastDay * Server::Days::Day), Goods), 2) << lasts;
        EXPECT_EQ(bought.TimesIn(limit.PeriodAt(Noon + (lastDay + 1) * Server::Days::Day), Goods), 0) << lasts;
    }
}

// Each thing is asked for before and after its condition is met. The second step needs the
// purchase of the first, and the last one needs level 30.
TEST_F(PlayerTest, SomeCashGoodsAreOnlyForThoseWhoAreReady) {
    constexpr int FirstStep = 3, SecondStep = 4, From30 = 6, Level = 30;
    EXPECT_NE(player.Buy(SecondStep), SUCCESS);
    ASSERT_EQ(player.Buy(FirstStep), SUCCESS);
    EXPECT_EQ(player.Buy(SecondStep), SUCCESS);
    EXPECT_NE(player.Buy(From30), SUCCESS);
    player.Order(Wanderer::Level, Level);
    EXPECT_EQ(player.Buy(From30), SUCCESS);
}

TEST(GameServer, HealersRememberTheirPriceForTheDay) {
    constexpr int Healer = 3007, Group = 1, Uses = 4;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    {
        // The inner block ends this player's life before he comes back. The count that is read
        // afterwards must therefore come from what the server keeps, and not from the old client.
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동") && player.WarpTo(Wanderer::HerbalistWarp));
        // Enough to pay for all four healings, even if the price rises.
        player.Order(Wanderer::Money, 1000);
        CP_FUNCTIONAL_NPC heal;
        heal._uiNpcIndex = Healer;
        for (int i = 0; i < Uses; i++) {
            player.Send(heal);
            EXPECT_EQ(player.Await<SP_FUNCTIONAL_NPC>()->_uiResult, 0u);
        }
    }
    Wanderer again(server);
    ASSERT_TRUE(again.ComeBack());
    again.Send(CP_FUNCTIONAL_COUNT_REFRESH());
    // The counts are kept by group of healers. All four uses must be there, although the new
    // client has never asked for healing.
    EXPECT_EQ(again.Await<SP_FUNCTIONAL_COUNT>()->_uiRecoveryCnt[Group], static_cast<uint32_t>(Uses));
}

// The list is asked for three times: it is empty before the coupon is used, filled afterwards, and
// empty again once one thing has been restored. A coupon thus gives back a single thing.
TEST_F(PlayerTest, WhatWasLostIsOnlyListedForACoupon) {
    constexpr int Coupon = 3573, OfAllKinds = -1, Level = 50; // the coupon is for jewels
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
    use._i32Type = ServiceCoupon::Jewels;
    player.Send(use);
    // The coupon must have been accepted, since the next call of list relies on an entry in the
    // first place.
    ASSERT_EQ(int{player.Await<SP_USE_CS_COUPON>()->_i32Result}, SUCCESS);
    CP_RESTORE_CS_ITEM choice;
    choice._i32Type = ServiceCoupon::Jewels;
    // The list tells the unique number as a signed value, while the request takes an unsigned one.
    choice._ui64Unique = static_cast<uint64_t>(list()._List_CSItem[0].i64unique);
    player.Send(choice);
    EXPECT_EQ(int{player.Await<SP_RESTORE_CS_ITEM>()->_i32Result}, SUCCESS);
    EXPECT_EQ(int{list()._i32Result}, ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_NULL) << "it is used up";
}

// Its last page used to promise another one, which never came.
TEST_F(PlayerTest, ALongListOfLostThingsEnds) {
    constexpr int Coupon = 3571, OfAllKinds = -1, Level = 100;
    player.Order(Wanderer::Level, Level);
    player.Give(Coupon);
    CP_USE_CS_COUPON use;
    use._i32Type = ServiceCoupon::Weapons;
    player.Send(use);
    ASSERT_EQ(int{player.Await<SP_USE_CS_COUPON>()->_i32Result}, SUCCESS);
    CP_CONTROL_CS_COUPON_PAGE request;
    request._i32DType = OfAllKinds;
    SP_CONTROL_CS_COUPON_PAGE page;
    constexpr int MostPages = 20;
    // Turns the pages until one doesn't answer SUCCESS. The default page has to hold SUCCESS for
    // the loop to begin. MostPages keeps a list without an end from running forever; the check
    // below then fails, as the last result isn't that of an end.
    for (int i = 0; i < MostPages && page._i32Result == SUCCESS; ++i) {
        request._i32Page = i;
        player.Send(request);
        page = player.Await<SP_CONTROL_CS_COUPON_PAGE>().value();
    }
    EXPECT_EQ(int{page._i32Result}, ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_END);
    // The end is told along with the last things, not by an empty page after them.
    EXPECT_NE(page._List_CSItem[0].iIndex, 0) << "the last page holds something";
}
