// Buying in the market, a single sale or many at once.
#include "ui/market/MarketFixture.h"

#include "game/News.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/market/ExchangeCon_MultiBuy.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"

namespace {
// Buys through the market window as a player would: the sales arrive as a made-up server answer, a
// click sends a request, and another answer, or time without one, moves the purchase on.
// ChooseAllOf leads from a list of sales to the panel that buys many. The tests call Settle before
// they buy, so that the records sent afterwards belong to the purchase. The last test buys from
// the details of a single item instead.
class MarketBuyingTest : public MarketFixture {
protected:
    // Opens the panel with all of these sales that can be bought at once.
    ExchangeCon_MultiBuy& ChooseAllOf(const std::vector<Trade_Item_New>& sales) {
        OpenPotions(sales);
        // The check fills MultyBuyList, and its count is read before the next click opens the
        // panel. The sales must fit into one answer record, since AnswerSales copies them without
        // checking the length.
        market->_exchangeCon_Sale->ClickMultyBuyCheck();
        chosen = market->_exchangeCon_Sale->MultyBuyList.Count();
        market->_exchangeCon_Sale->ClickMultyBuy();
        return *market->_exchangeCon_MultiBuy;
    }
    int chosen = 0;
};
} // namespace

TEST_F(MarketBuyingTest, PricesShowWhatThePlayerCanPayNow) {
    Game().freeDia = 0;
    OpenPotions({SaleOf(Potion, 1, 500)});
    const auto row = market->_exchangeCon_Sale->_infinitScroll->list_ListItem[0].As<ListItem_Exchange_Sale>();
    const std::string tooMuch = row->Text_TotalDia->GetText();
    // 500 is exactly the price, so having just enough already has to change the text. Setting the
    // field doesn't redraw the row; the news after it does.
    Game().freeDia = 500;
    News::Tell(Refresh::Coins);
    EXPECT_NE(row->Text_TotalDia->GetText(), tooMuch);
}

TEST_F(MarketBuyingTest, BuysOneAfterTheOther) {
    Trade_Item_New guarded = SaleOf(Potion, 4, 40);
    guarded._i32TradeType = MarketTrade::Guarded;
    ExchangeCon_MultiBuy& panel =
        ChooseAllOf({SaleOf(Potion, 1, 1000, 3), SaleOf(Potion, 2, 200), SaleOf(Potion, 3, 300), guarded});
    ASSERT_EQ(chosen, 3) << "not the guarded one";
    // A price is for the whole pile: 1000 + 200 + 300 = 1500, though the first sale has 3 pieces.
    // The guarded one would make it 1540.
    EXPECT_EQ(panel.SumPrice, 1500u);
    Settle();
    panel.ClickBuy();
    // The refusal in the middle must neither keep the third sale from being asked for nor turn the
    // final text into a failure.
    for (const int result : List<int>{SUCCESS, ENUM_ALL_ERROR_TRADE_BUY_MONEY, SUCCESS}) {
        const uint32_t asked = Asked().m_ProductID;
        EXPECT_EQ(asked, panel.ResultProcessing_ReadyItemUnique);
        AnswerTrade(MarketAction::Buy, result);
        App::RunFrames(4, 0.1f);
    }
    EXPECT_EQ(panel.eBuy_State, enumBuy_State::End);
    EXPECT_EQ(panel.Text_RightButton->GetText(), GameMain::GetTranslationFile("SYSTEM.BASIC.BUY.SUCCESS"));
    // At the end the same button closes the panel instead of buying again.
    panel.ClickBuy();
    EXPECT_FALSE(panel.Object().ActiveSelf());
}

TEST_F(MarketBuyingTest, BuysTenAtOnce) {
    // During this purchase a sale of the player's ends, and the market asks for his other sales.
    constexpr uint32_t Sales = 10, WhileAnOwnOneEnds = 5;
    std::vector<Trade_Item_New> sales;
    for (uint32_t sale = 1; sale <= Sales; ++sale) sales.push_back(SaleOf(Potion, sale, 10));
    ExchangeCon_MultiBuy& panel = ChooseAllOf(sales);
    ASSERT_EQ(chosen, int{Sales});
    Settle();
    panel.ClickBuy();
    for (uint32_t sale = 1; sale <= Sales; ++sale) {
        EXPECT_EQ(Asked().m_ProductID, sale);
        // Sold arrives while the purchase of sale 5 is still open. The panel must not take it for
        // its own answer, and must go on with sale 6 after the list of own sales has been
        // answered.
        if (sale == WhileAnOwnOneEnds) AnswerTrade(MarketAction::Sold, SUCCESS);
        AnswerTrade(MarketAction::Buy, SUCCESS);
        App::RunFrames(4, 0.1f);
        if (sale == WhileAnOwnOneEnds) {
            EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
            AnswerOwnSales({});
            App::RunFrames(2, 0.1f);
        }
    }
    EXPECT_EQ(panel.eBuy_State, enumBuy_State::End);
}

TEST_F(MarketBuyingTest, StopsBuyingWhenTheServerIsSilent) {
    ExchangeCon_MultiBuy& panel = ChooseAllOf({SaleOf(Potion, 1, 10), SaleOf(Potion, 2, 10), SaleOf(Potion, 3, 10)});
    Settle();
    panel.ClickBuy();
    // No answer comes for 36 seconds, so the panel has to give up by itself.
    App::RunFrames(36, 1);
    EXPECT_EQ(panel.eBuy_State, enumBuy_State::End);
    EXPECT_TRUE(panel.Image_Button->TakesTouches);
    int bought = 0;
    // Sent holds records of several types. The size is compared first, so a record of another
    // length isn't read as a CP_Trade_Process.
    for (const std::string& record : Sent())
        bought += record.size() == sizeof(CP_Trade_Process) &&
                  reinterpret_cast<const CP_Trade_Process&>(record[0]).m_iType == MarketAction::Buy;
    EXPECT_EQ(bought, 1);
}

// While an item is both in the bag and in the storage, no request to buy is sent.
TEST_F(MarketBuyingTest, EndsBuyingWhenNothingIsSent) {
    ExchangeCon_MultiBuy& panel = ChooseAllOf({SaleOf(Potion, 1, 10), SaleOf(Potion, 2, 10)});
    Settle();
    const auto item = Own(Potion);
    // The same item now stands in both places under the same unique number.
    Game().warehouseItems_New.Set(item->unique, item);
    panel.ClickBuy();
    App::RunFrames(4);
    EXPECT_EQ(panel.eBuy_State, enumBuy_State::End);
    EXPECT_EQ(panel.Text_RightButton->GetText(), GameMain::GetTranslationFile("SYSTEM.BASIC.BUY.FAIL"));
}

TEST_F(MarketBuyingTest, DropsABoughtSaleThatIsOutOfView) {
    std::vector<Trade_Item_New> page;
    for (uint32_t id = 1; id <= Limits::MarketPage; ++id) page.push_back(SaleOf(Potion, id, 10));
    OpenPotions(page);
    const ExchangeCon_SaleList& list = *market->_exchangeCon_Sale;
    // The last sale must have no row of its own, or the test wouldn't cover a sale out of view.
    ASSERT_LT(list._infinitScroll->list_ListItem.Count(), Limits::MarketPage);
    // The answer carries only a type and a result, so the bought sale is known from this field. No
    // request was sent here that could have set it.
    Game().networkMain->PuchaseUnique = Limits::MarketPage;
    AnswerTrade(MarketAction::Buy, SUCCESS);
    EXPECT_EQ(list.Lst_ExchangeItem.Count(), Limits::MarketPage - 1);
}

// The player buys the sale that he was asked about, even when the details show another one by then.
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
    // The details change to sale 2 while the question about sale 1 is open; the confirmation must
    // still buy sale 1.
    show(2, MarketTrade::WithAll);
    manager->Find<UICon>(Kind::UICon_Confirm_Win_Exchange)->RunAction("Click", 1);
    EXPECT_EQ(Asked().m_ProductID, 1u);

    // Ends the purchase of sale 1, so that the next request doesn't have to wait for it.
    Requests::EndAll(RequestEnd::Answered);
    show(3, MarketTrade::Guarded);
    details._ExchangeInfoCon->ConfirmTradePassResult(true, 3, "654321");
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::BuyGuarded);
    EXPECT_EQ(asked.strSpecialPass.Text(), "654321");
}
