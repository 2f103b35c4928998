// The older market: finding and buying what others sell, and the player's own sales.
#include "ui/older/OlderWindowsTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/OlderWindows.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/market/ExchangeDetailUIContainer.h"
#include "ui/older/market/ExchangeInvenContainer.h"
#include "ui/older/market/ExchangeRows.h"
#include "ui/older/market/ExchangeUIContainer.h"

namespace {
// Checks the market window from both sides: searching and buying what others offer, and handling
// the player's own sales. The test plays the server: it ends the open requests, lets a page or an
// answer arrive, and then looks at rows and packets. Searches have to keep a distance from each
// other, so tests let time pass before they expect the next one. Other actions are looked for
// after a single frame, once a question, where there is one, has been confirmed.
class OlderMarketTest : public OlderWindowsTest {
protected:
    // The server sends the first of three pages: three potions for 2 diamonds, and a sword for 700.
    static SP_Trade_ProductList Page() {
        SP_Trade_ProductList page;
        page.m_iCurPage = 1;
        // More pages follow, so that asking for the next one is possible.
        page.m_iLastPage = 3;
        // The sales end an hour from now, so none of them runs out during a test.
        const uint32_t end = Game().GetTImestampNowRealTime() + 3600;
        page.m_ProductList[0] = {.m_ProductID = 11, .m_dwLimitTime = end, .m_Price = 2, .m_ItemInfo = Thing(Potion, 3)};
        page.m_ProductList[1] = {
            .m_ProductID = OfferedSword, .m_dwLimitTime = end, .m_Price = 700, .m_ItemInfo = Thing(Sword, 1, 3)};
        return page;
    }
    ExchangeUIContainer& OpenWithPage() {
        ExchangeUIContainer& market = Show(root->ExchangeUIContainer_);
        market.Open("검");
        App::RunFrames(3, 0.1);
        // Opening has sent requests of its own. They are ended and cleared before the page
        // arrives, so that they neither hold up the next request nor get mistaken for it.
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
        Arrives(Page());
        App::RunFrames(2);
        return market;
    }
    static constexpr uint32_t OfferedSword = 12;
};
} // namespace

TEST_F(OlderMarketTest, ASearchLooksAmongThingsOfAllKinds) {
    ExchangeUIContainer& market = Show(root->ExchangeUIContainer_);
    market.Open("검");
    App::RunFrames(3, 0.1);
    ASSERT_EQ(Sent().Count(), 2) << "the tax and the first page";
    // The tax was asked for first, so the search is the second packet.
    const auto search = SentAt<CP_Trade_Process>(1);
    Sent().Clear();
    EXPECT_EQ(search.m_iType, MarketAction::SalesOfItem);
    EXPECT_EQ(search.strSearch, "검");
    market.ClickSearchMainTab(ToInt(SearchMainTab::All));
    App::RunFrames(3, 0.1);
    EXPECT_TRUE(Sent().Empty()) << "it is shown already";
    for (const SearchMainTab category : {SearchMainTab::Armor, SearchMainTab::Weapon}) {
        const auto& label = market.Text_SearchTab[ToInt(category)];
        const std::string name = label->GetText();
        market.ClickSearchMainTab(ToInt(category));
        // A press on a main category just unfolds it. The label would change with a chosen kind,
        // so it must stay as it is here.
        EXPECT_EQ(label->GetText(), name) << "no kind is chosen yet";
    }
    Pass(6); // until the next search is allowed
    Requests::EndAll(RequestEnd::Answered);
    market.SearchInputBg->SetText("탕약");
    market.ItemSearch();
    App::RunFrame(0.1);
    EXPECT_EQ(Sent<CP_Trade_Process>().strSearch, "탕약");
    // The category pressed last was that of weapons, but a search by name goes back to the first
    // tab, so the weapons don't narrow it down.
    EXPECT_TRUE(IsShown(market.Image_Active[0]));
}

TEST_F(OlderMarketTest, TheLabelsNameTheConditionsOfTheList) {
    constexpr int Cheapest = 1;
    ExchangeUIContainer& market = OpenWithPage();
    const std::string before = market.Text_Sort->GetText();
    market.OptionOpen();
    market.Dropdown_Sort->SetValue(Cheapest);
    // A changed choice in the options is a draft until OptionApply. The label describes the list
    // on the screen, which is still the old one.
    EXPECT_EQ(market.Text_Sort->GetText(), before) << "the list hasn't changed yet";
    market.OptionApply();
    EXPECT_NE(market.Text_Sort->GetText(), before);
    Pass(4); // each search has to wait a while after the last one
    EXPECT_EQ(Sent<CP_Trade_Process>().m_bySort, Cheapest);
}

TEST_F(OlderMarketTest, TheNextPageIsOfTheSameSearch) {
    constexpr int Cheapest = 1;
    ExchangeUIContainer& market = OpenWithPage();
    market.SearchInputBg->SetText("탕약"); // but he doesn't search for it
    market.OptionOpen();
    market.Dropdown_Sort->SetValue(Cheapest); // nor does he apply that
    // Turning the page has to use the conditions the list was made with, not those in the fields.
    // From page 1 it asks for page 2 of the first search, in the order 0.
    market.ClickPage(1);
    Pass(4); // each search has to wait a while after the last one
    const auto asked = Sent<CP_Trade_Process>();
    EXPECT_EQ(asked.m_iRequestPageNum, 2);
    EXPECT_EQ(asked.strSearch, "검");
    EXPECT_EQ(asked.m_bySort, 0);
}

TEST_F(OlderMarketTest, ARefusedPageCanBeAskedForAgain) {
    ExchangeUIContainer& market = OpenWithPage();
    const auto askForNextPage = [&] {
        market.ClickPage(1);
        Pass(4); // each search has to wait a while after the last one
        EXPECT_EQ(Sent<CP_Trade_Process>().m_iRequestPageNum, 2);
    };
    askForNextPage();
    // The refusal has to end the waiting for page 2. Otherwise the window would take the second
    // press for one already under way and send nothing.
    Arrives(SP_ERROR_MSG());
    askForNextPage();
}

TEST_F(OlderMarketTest, WhatOthersSellIsBoughtForBothKindsOfDiamonds) {
    ExchangeUIContainer& market = OpenWithPage();
    const auto& rows = market.ListItem_Exchange_Search;
    // Three potions for 2 diamonds: 2 / 3 is 0.667 for each, rounded to three digits.
    EXPECT_EQ(rows[0]->Text_EachDia->GetText(), "(개당 : 0.667)");
    EXPECT_EQ(rows[1]->Text_Name->GetText(), "+3 무쇠 환도");
    ASSERT_TRUE(Press(&rows[0]->Object()));
    EXPECT_EQ(market.ExchangeDetailUIContainer->Text_EachDia->GetText(), "(개당판매금액 : 0.667)");
    ASSERT_TRUE(Press(&rows[1]->Object()));
    EXPECT_EQ(market.ExchangeDetailUIContainer->Text_TotalDia->GetText(), "700");
    // Both kinds are added up against the price of 700: 300 + 300 is too little, 300 + 400 is just
    // enough.
    Game().rubies = 300;
    for (const auto& [free, isTooLittle] : {std::pair(300, true), {400, false}}) {
        SP_Silver silver;
        silver.iSilver = free;
        Arrives(silver);
        // The first row costs 2 and can be paid in both rounds, so its colour serves as the normal
        // one to compare with.
        EXPECT_EQ(rows[1]->Text_TotalDia->GetColor() != rows[0]->Text_TotalDia->GetColor(), isTooLittle) << free;
    }
    ASSERT_TRUE(Press(SceneObject::Find("Button_Exchange")));
    Confirm();
    App::RunFrame(0.1);
    const auto bought = Sent<CP_Trade_Process>();
    EXPECT_EQ(bought.m_iType, MarketAction::Buy);
    EXPECT_EQ(bought.m_ProductID, OfferedSword);

    SP_Trade_Process done;
    // The answer here says what was done but not to which product, so the window has to know which
    // one it asked for and remove that row.
    done.m_iType = MarketAction::Buy;
    Arrives(done);
    EXPECT_FALSE(IsShown(rows[1]));
    EXPECT_FALSE(IsShown(market.ExchangeDetailUIContainer));
}

TEST_F(OlderMarketTest, OwnSalesOfferWhatCanBeDoneAboutThem) {
    ExchangeUIContainer& market = Show(root->ExchangeUIContainer_);
    market.Open("");
    market.ClickMainTab(ToInt(ExchangeTab::MyExchange));
    App::RunFrames(3, 0.1);
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    SP_Trade_My_ProductList own;
    own._i32MaxTradeCount = 10;
    const uint32_t now = Game().GetTImestampNowRealTime();
    // The state also serves as the place in the list and is added to the product's number, so each
    // row can be found by its state below.
    for (int state : {MarketSale::OnSale, MarketSale::Sold, MarketSale::Ended})
        own.m_MyItemList[state] = {.m_ProductID = 21u + static_cast<uint32_t>(state),
                                   .m_iState = state,
                                   .m_dwLimitTime = now + 60,
                                   .m_Price = 500,
                                   .m_ReceiveDia = 475,
                                   .m_Tax = 5,
                                   .m_ItemInfo = Thing(Potion, 5)};
    Arrives(own);
    App::RunFrames(2);
    EXPECT_EQ(market.Text_MyExchangeCount->GetText(), "판매등록 : 3 / 10");
    // Checks the offer on the button before pressing it, since the same button does something else
    // in each state.
    const auto press = [&](int state, const char* offer) {
        const auto& row = *market.ListItem_Exchange_MyRegist[state];
        EXPECT_EQ(row.Text_BtnMyRegist->GetText(), offer);
        EXPECT_TRUE(Press(&row.Button_Type1_MyRegist->Object())) << offer;
    };
    const auto expectSent = [&](int action) {
        App::RunFrame(0.1);
        EXPECT_EQ(Sent<CP_Trade_Process>().m_iType, action);
    };
    press(MarketSale::OnSale, "판매취소");
    Confirm();
    // A sale that still runs and one that has ended are both taken back by the same action. They
    // differ in the question, which is asked just for the running one.
    expectSent(MarketAction::TakeBack);
    press(MarketSale::Sold, "판매대금 회수");
    Confirm();
    expectSent(MarketAction::Collect);
    press(MarketSale::Ended, "아이템 회수"); // the item comes back without a question
    expectSent(MarketAction::TakeBack);
}

TEST_F(OlderMarketTest, ThingsOfTheBagArePutUpForSale) {
    ExchangeUIContainer& market = Show(root->ExchangeUIContainer_);
    const auto sword = Own(Sword, 2);
    market.Open("");
    market.ClickMainTab(ToInt(ExchangeTab::MyExchange));
    App::RunFrames(3, 0.1);
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    // An empty list is an answer, too: the page of own sales has heard from the server before
    // something is put up.
    Arrives(SP_Trade_My_ProductList()); // the player sells nothing yet
    App::RunFrames(2);
    ASSERT_TRUE(Press(&market.ExchangeInvenContainer->InvenListItem[0]->Object()));
    EXPECT_EQ(market.ExchangeDetailUIContainer->Text_Exchange->GetText(), "판매등록");
    // The answer to the question about the sale is given directly, so nothing has to be typed in.
    // The packet must name the very sword that was pressed in the bag.
    market.ExchangeDetailUIContainer->ExchangeRegist_ConfirmRecive(true, 1, 300);
    App::RunFrame(0.1);
    EXPECT_EQ(Sent<CP_Trade_Process>().u64ItemUnique, sword->unique);
}

TEST_F(OlderMarketTest, ASaleInANewerListEndsByItself) {
    const auto row = Templates::Make<ListItem_Exchange_Purchase>("ListItem_Exchange_Purchase", canvas);
    ExchangeItemData sale;
    sale.ItemID = Sword;
    sale.m_ProductID = OfferedSword;
    ASSERT_TRUE(row->Show(sale));
    // Two seconds before its end the sale is still on and the row keeps its product.
    row->SetTime(Game().GetTImestampNowRealTime() + 2);
    EXPECT_EQ(row->ProductID, OfferedSword);
    // An end that equals the present moment already counts as over. The row then gives up its
    // product and hides, without waiting for a message from the server.
    row->SetTime(Game().GetTImestampNowRealTime());
    EXPECT_EQ(row->ProductID, 0u);
    EXPECT_FALSE(IsShown(row));
}
