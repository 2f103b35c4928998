// News of the market and of draws.
#include "ui/ScreenTest.h"

#include "protocol/Shops.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"

using ShopsTest = ScreenTest;

TEST_F(ShopsTest, FavouritesOfTheMarketAreKnownItems) {
    constexpr int Sword = 5, Bow = 6, Unknown = 7;
    _TextData_ItemInfo_New item;
    // One row serves both keys, because only the indexes are compared here; Unknown gets no row.
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New = {{Sword, &item}, {Bow, &item}};
    SP_SET_TRADE_FAVORITE packet;
    packet._i32TradeFavoriteList[1] = Bow; // the first place stays empty, which is allowed
    packet._i32TradeFavoriteList[2] = Unknown;
    packet._i32TradeFavoriteList[3] = Sword;
    packet._i32Zone = ToInt(ZoneTab::World);
    Game().networkProcess->ReceiveSetTradeFavorite(packet);
    // The places hold 0, 6, 7 and 5. The empty place and the 7 without a row drop out, and the
    // others keep their order, which leaves 6 and 5.
    EXPECT_EQ(Game().worldtradeFavorite, (List<int>{Bow, Sword}));
    EXPECT_TRUE(Game().tradeFavorite.Empty()) << "the own server's market has others";
}

TEST_F(ShopsTest, SalesAreToldWithoutAWindow) {
    EXPECT_NO_THROW(Game().networkProcess->ReceiveTradeProcess({}));
}

TEST_F(ShopsTest, OnlyWhatIsADrawIsShown) {
    _TextData_CashShop zodiac, package;
    constexpr int Zodiac = 3, Package = 4, Unknown = 8; // goods of the shop
    // Has no row in the shop's table: its number alone, four past First, makes it a draw.
    constexpr int Ticket = DrawWithoutGoods::First + 4;
    zodiac.iCashShop_GoodsType = ToInt(GachaType::ZODIAC);
    package.iCashShop_GoodsType = ToInt(GachaType::SERVER);
    TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop = {{Zodiac, &zodiac}, {Package, &package}};
    constexpr int Box = 9, None = 0; // the item that the last draw came from
    struct Case {
        int DrawnWith;
        bool IsShown;
        int BoxAfter;
    };
    for (const auto& [with, isShown, boxAfter] :
         {Case{Package, false, Box}, {Unknown, false, Box}, {Ticket, true, Box}, {Zodiac, true, None}}) {
        SCOPED_TRACE(with);
        // Set anew for each case, so that a window opened or a box cleared by one case can't
        // decide the next.
        Game().isaveSummonindex = Box;
        manager->_bGachaUIOpen = false;
        const std::vector drawn{1, 2};
        Game().networkProcess->RandomResult_Network(drawn, ToInt(SummonType::Summon), with, 0);
        EXPECT_EQ(manager->_bGachaUIOpen, isShown);
        // Goods of the zodiac type set the box to 0. The ticket opens the window as well but
        // leaves the 9 as it was.
        EXPECT_EQ(Game().isaveSummonindex, boxAfter);
    }
}
