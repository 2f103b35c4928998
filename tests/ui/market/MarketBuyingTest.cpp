// Buying in the market, one thing or many.
#include "ui/market/MarketFixture.h"

#include "ui/framework/InfinitScroll.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/market/ExchangeCon_MultiBuy.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"

namespace {
class MarketBuyingTest : public MarketFixture {};
} // namespace

TEST_F(MarketBuyingTest, BuysOneAfterTheOther) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    Trade_Item_New guarded = SaleOf(Potion, 4, 40);
    guarded._i32TradeType = MarketTrade::Guarded;
    AnswerSales({SaleOf(Potion, 1, 1000, 3), SaleOf(Potion, 2, 200), SaleOf(Potion, 3, 300), guarded});
    ExchangeCon_SaleList& sales = *market->_exchangeCon_Sale;
    sales.ClickMultyBuyCheck();
    ASSERT_EQ(sales.MultyBuyList->Count(), 3); // not the guarded one
    sales.ClickMultyBuy();
    ExchangeCon_MultiBuy& panel = *market->_exchangeCon_MultiBuy;
    EXPECT_EQ(panel.SumPrice, 1500u);
    Settle();
    panel.ClickBuy();
    for (const int result : List<int>{SUCCESS, ENUM_ALL_ERROR_TRADE_BUY_MONEY, SUCCESS}) {
        const uint32_t asked = Asked().m_ProductID;
        EXPECT_EQ(asked, panel.ResultProcessing_ReadyItemUnique);
        AnswerTrade(MarketAction::Buy, result);
        for (int i = 0; i < 4; ++i) App::RunFrame(0.1f);
    }
    EXPECT_EQ(panel.eBuy_State, enumBuy_State::End);
    EXPECT_EQ(panel.Text_RightButton->GetText(), GameMain::GetTranslationFile("SYSTEM.BASIC.BUY.SUCCESS"));
    panel.ClickBuy();
    EXPECT_FALSE(panel.Object().ActiveSelf());
}

TEST_F(MarketBuyingTest, BuysTenAtOnce) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    AnswerSales({SaleOf(Potion, 1, 10), SaleOf(Potion, 2, 10), SaleOf(Potion, 3, 10), SaleOf(Potion, 4, 10),
                 SaleOf(Potion, 5, 10), SaleOf(Potion, 6, 10), SaleOf(Potion, 7, 10), SaleOf(Potion, 8, 10),
                 SaleOf(Potion, 9, 10), SaleOf(Potion, 10, 10)});
    ExchangeCon_SaleList& sales = *market->_exchangeCon_Sale;
    sales.ClickMultyBuyCheck();
    ASSERT_EQ(sales.MultyBuyList->Count(), 10);
    sales.ClickMultyBuy();
    ExchangeCon_MultiBuy& panel = *market->_exchangeCon_MultiBuy;
    Settle();
    panel.ClickBuy();
    for (uint32_t sale = 1; sale <= 10; ++sale) {
        EXPECT_EQ(Asked().m_ProductID, sale);
        if (sale == 5)
            AnswerTrade(MarketAction::Sold, SUCCESS); // an own sale is over, and the market asks for the others
        AnswerTrade(MarketAction::Buy, SUCCESS);
        for (int i = 0; i < 4; ++i) App::RunFrame(0.1f);
        if (sale == 5) {
            EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
            AnswerOwnSales({});
            for (int i = 0; i < 2; ++i) App::RunFrame(0.1f);
        }
    }
    EXPECT_EQ(panel.eBuy_State, enumBuy_State::End);
}

TEST_F(MarketBuyingTest, StopsBuyingWhenTheServerIsSilent) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    AnswerSales({SaleOf(Potion, 1, 10), SaleOf(Potion, 2, 10), SaleOf(Potion, 3, 10)});
    market->_exchangeCon_Sale->ClickMultyBuyCheck();
    market->_exchangeCon_Sale->ClickMultyBuy();
    ExchangeCon_MultiBuy& panel = *market->_exchangeCon_MultiBuy;
    Settle();
    panel.ClickBuy();
    for (int i = 0; i < 36; ++i) App::RunFrame(1);
    EXPECT_EQ(panel.eBuy_State, enumBuy_State::End);
    EXPECT_TRUE(panel.Image_Button->TakesTouches);
    int bought = 0;
    for (const std::string& record : Sent())
        bought += record.size() == sizeof(CP_Trade_Process) &&
                  reinterpret_cast<const CP_Trade_Process&>(record[0]).m_iType == MarketAction::Buy;
    EXPECT_EQ(bought, 1);
}

// Nothing is bought while an item lies in the bag and in the storage at once.
TEST_F(MarketBuyingTest, EndsBuyingWhenNothingIsSent) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    AnswerSales({SaleOf(Potion, 1, 10), SaleOf(Potion, 2, 10)});
    market->_exchangeCon_Sale->ClickMultyBuyCheck();
    market->_exchangeCon_Sale->ClickMultyBuy();
    ExchangeCon_MultiBuy& panel = *market->_exchangeCon_MultiBuy;
    Settle();
    const auto item = Own(Potion, 0, 1);
    Game().warehouseItems_New.Set(item->unique, item);
    panel.ClickBuy();
    App::RunFrames(4);
    EXPECT_EQ(panel.eBuy_State, enumBuy_State::End);
    EXPECT_EQ(panel.Text_RightButton->GetText(), GameMain::GetTranslationFile("SYSTEM.BASIC.BUY.FAIL"));
}

TEST_F(MarketBuyingTest, DropsABoughtSaleThatIsOutOfView) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    SP_Trade_ProductList page;
    page.m_iCurPage = page.m_iLastPage = 1;
    for (uint32_t id = 1; id <= Limits::MarketPage; ++id) page.m_ProductList[id - 1] = SaleOf(Potion, id, 10);
    Arrives(page);
    const ExchangeCon_SaleList& list = *market->_exchangeCon_Sale;
    ASSERT_LT(list._infinitScroll->list_ListItem.Count(), Limits::MarketPage);
    Game().networkMain->PuchaseUnique = Limits::MarketPage;
    AnswerTrade(MarketAction::Buy, SUCCESS);
    EXPECT_EQ(list.Lst_ExchangeItem.Count(), Limits::MarketPage - 1);
}

// The player is asked about one sale; by the answer the details may show another.
TEST_F(MarketBuyingTest, BuysTheSaleThatWasAskedAbout) {
    Open();
    const auto show = [&](uint32_t id, int type) {
        Trade_Item_New record = SaleOf(WoodenSword, id, 100);
        record._i32TradeType = type;
        const auto sale = std::make_shared<ExchangeItemData_New>(record);
        market->OpenDetail(enum_UICon_Item_DetailOpenType::Exchange_Sale, sale->livedata, sale);
        App::RunFrames(4);
        Settle(0.1);
    };
    show(1, MarketTrade::WithAll);
    const auto& details = *manager->Find<UICon_Item_Detail>(Kind::UICon_Item_Detail)->_ItemDetailCon_Base();
    details._ExchangeInfoCon->ClickBuy();
    App::RunFrames(4);
    show(2, MarketTrade::WithAll);
    manager->Find<UICon>(Kind::UICon_Confirm_Win_Exchange)->RunAction("Click", 1);
    EXPECT_EQ(Asked().m_ProductID, 1u);

    Requests::EndAll(RequestEnd::Answered);
    show(3, MarketTrade::Guarded);
    details._ExchangeInfoCon->ConfirmTradePassResult(true, 3, "654321");
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::BuyGuarded);
    EXPECT_EQ(asked.strSpecialPass.Text(), "654321");
}
