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
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New = {{Sword, &item}, {Bow, &item}};
    SP_SET_TRADE_FAVORITE packet;
    packet._i32TradeFavoriteList[1] = Bow; // the first place stays empty, which is allowed
    packet._i32TradeFavoriteList[2] = Unknown;
    packet._i32TradeFavoriteList[3] = Sword;
    packet._i32Zone = ToInt(ZoneTab::World);
    Game().networkProcess->ReceiveSetTradeFavorite(packet);
    EXPECT_EQ(Game().worldtradeFavorite, (List<int>{Bow, Sword}));
    EXPECT_TRUE(Game().tradeFavorite.Empty()) << "the own server's market has others";
}

TEST_F(ShopsTest, SalesAreToldWithoutAWindow) {
    EXPECT_NO_THROW(Game().networkProcess->ReceiveTradeProcess({}));
}

TEST_F(ShopsTest, DrawsThatNothingShowsOpenNothing) {
    _TextData_CashShop zodiac, package;
    constexpr int Zodiac = 3, Package = 4, Unknown = 8, Ticket = SP_Random::FirstWithoutGoods + 4;
    constexpr int Chosen = 9, None = 0; // the goods by which the draw was bought
    zodiac.iCashShop_GoodsType = ToInt(GachaType::ZODIAC);
    package.iCashShop_GoodsType = ToInt(GachaType::SERVER);
    TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop = {{Zodiac, &zodiac}, {Package, &package}};
    struct Case {
        int Goods;
        bool IsShown, KeepsChoice;
    };
    for (const auto& [goods, isShown, keepsChoice] :
         {Case{Package, false, true}, {Unknown, false, true}, {Ticket, true, true}, {Zodiac, true, false}}) {
        SCOPED_TRACE(goods);
        Game().isaveSummonindex = Chosen;
        manager->_bGachaUIOpen = false;
        Game().networkProcess->RandomResult_Network(std::vector{1, 2}, 0, goods, 0);
        EXPECT_EQ(manager->_bGachaUIOpen, isShown);
        EXPECT_EQ(Game().isaveSummonindex, keepsChoice ? Chosen : None);
    }
}
