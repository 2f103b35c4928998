#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "tables/ResultCodes.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/ExchangeCon_History.h"
#include "ui/market/ExchangeCon_Inven.h"
#include "ui/market/ExchangeCon_ItemList.h"
#include "ui/market/ExchangeCon_MultiBuy.h"
#include "ui/market/ExchangeCon_Recommand.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ExchangeCon_Search.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/market/ListItem_Exchange_IndexList.h"
#include "ui/market/ListItem_Exchange_Register.h"
#include "ui/market/UICon_Exchange.h"

namespace {
using Kind = enum_UICon;
using Category = SearchMainTab_New;

constexpr int Sword = 1011, BetterSword = 1012, BestSword = 1013, Potion = 2001;

class MarketTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        process = Game().networkProcess.get();
        me->level = 100;
        Game().bsystemmsg = true;
    }
    void Open() {
        manager->UIOpen(Kind::UICon_Exchange);
        App::RunFrames(4);
        market = manager->Find<UICon_Exchange>(Kind::UICon_Exchange);
        ASSERT_TRUE(market && manager->IsUIConActive(Kind::UICon_Exchange));
        Settle();
    }
    // Lets the cool-downs pass and forgets what was sent.
    void Settle(double seconds = 4) {
        for (int i = 0; i < 5; ++i) App::RunFrame(static_cast<float>(seconds / 5));
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
    }
    CP_Trade_Process Asked() {
        App::RunFrame(0.1f);
        return Sent<CP_Trade_Process>();
    }
    static Trade_Item_New KindOf(int item, uint32_t count, uint32_t price) {
        Trade_Item_New record;
        record.m_ProductID = static_cast<uint32_t>(item);
        record.m_dwLimitTime = count;
        record.m_Price = price;
        return record;
    }
    Trade_Item_New SaleOf(int item, uint32_t id, uint32_t price, int count = 1) const {
        Trade_Item_New record;
        record.m_ProductID = id;
        record.m_dwLimitTime = Game().GetTImestampNowRealTime() + 5000;
        record.m_Price = price;
        record.m_ItemInfo = ItemInfo_New(item, 0);
        record.m_ItemInfo._ui32Count = count;
        record.m_ItemInfo.i64unique = 9000 + id;
        return record;
    }
    void AnswerKinds(std::initializer_list<Trade_Item_New> kinds) {
        SP_Trade_ProductList answer;
        answer.m_iWorld = 10;
        answer.m_iCurPage = answer.m_iLastPage = 1;
        int place = 0;
        for (const Trade_Item_New& kind : kinds) answer.m_ProductList[place++] = kind;
        Arrives(answer);
    }
    void AnswerSales(std::initializer_list<Trade_Item_New> sales) {
        SP_Trade_ProductList answer;
        answer.m_iCurPage = answer.m_iLastPage = 1;
        int place = 0;
        for (const Trade_Item_New& sale : sales) answer.m_ProductList[place++] = sale;
        Arrives(answer);
    }
    void AnswerTrade(int type, int result) {
        SP_Trade_Process answer;
        answer.m_iType = type;
        answer.m_iResult = result;
        Arrives(answer);
    }
    // The answer to the question for the own sales; their order is kept.
    void AnswerOwnSales(std::initializer_list<Trade_MyItem_New> sales) {
        SP_Trade_My_ProductList answer;
        answer._i32MaxTradeCount = 10;
        int place = 0;
        for (const Trade_MyItem_New& sale : sales) answer.m_MyItemList[place++] = sale;
        Arrives(answer);
    }
    Trade_MyItem_New OwnSale(int item, uint32_t id, int state, uint32_t proceeds = 0) const {
        const Trade_Item_New shown = SaleOf(item, id, 500);
        return {id, state, shown.m_dwLimitTime, 500, proceeds, 5, 0, 0, shown.m_ItemInfo};
    }
    void OpenOwnSales() {
        Open();
        market->ClickMainTab(ToInt(ExchangeTab::MyExchange));
        EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
        Settle();
    }
    List<int> ListedKinds() const {
        List<int> kinds;
        for (const auto& entry : market->_exchangeCon_ItemList->ShowList) kinds.Add(entry->_iIndex);
        return kinds;
    }

    NetworkProcess* process = nullptr;
    Ref<UICon_Exchange> market;
};
} // namespace

TEST_F(MarketTest, OpensForThoseWhoMayTrade) {
    const auto opens = [&] {
        manager->UIOpen(Kind::UICon_Exchange);
        App::RunFrames(4);
        return manager->IsUIConActive(Kind::UICon_Exchange);
    };
    me->level = 99;
    EXPECT_FALSE(opens());
    me->level = 100;
    manager->iExchangeIndex = 7; // a quest that is still to be done
    EXPECT_FALSE(opens());
    manager->iExchangeIndex = 0;
    EXPECT_TRUE(opens());
}

TEST_F(MarketTest, FindsWhatIsForSale) {
    Open();
    market->ClickSearchMainTab(ToInt(Category::Weapon));
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::Kinds);
    EXPECT_EQ(asked.m_wCategorie_1, 1);
    EXPECT_EQ(asked.m_wCategorie_2, 5); // swords, the weapon of the own class
    AnswerKinds({KindOf(BetterSword, 2, 300)});
    ASSERT_TRUE(market->_exchangeCon_ItemList->Object().ActiveInHierarchy());
    List<int> kinds = ListedKinds();
    EXPECT_EQ(kinds[0], BetterSword); // what is for sale first, then by rank
    EXPECT_LT(kinds.IndexOf(BestSword), kinds.IndexOf(Sword));

    Settle();
    const auto row = market->_exchangeCon_ItemList->_infinitScroll->list_ListItem[0].As<ListItem_Exchange_IndexList>();
    row->ClickButon();
    EXPECT_EQ(Asked().m_iItemIndex, BetterSword);
    AnswerSales({SaleOf(BetterSword, 1, 300), SaleOf(BetterSword, 2, 400)});
    EXPECT_FALSE(market->_exchangeCon_ItemList->Object().ActiveInHierarchy());
    EXPECT_EQ(market->_exchangeCon_Sale->Lst_ExchangeItem.Count(), 2);

    Settle();
    market->ClickBeforeMode(); // back to the swords
    EXPECT_EQ(Asked().m_iType, MarketAction::Kinds);
    AnswerKinds({KindOf(Sword, 1, 100)}); // the better ones are sold out
    EXPECT_EQ(ListedKinds()[0], Sword);
    EXPECT_TRUE(market->_exchangeCon_ItemList->Object().ActiveInHierarchy());
    EXPECT_FALSE(market->_exchangeCon_Sale->Object().ActiveInHierarchy());
}

TEST_F(MarketTest, TheWholeRangeOfStepsHidesNothing) {
    Open();
    market->ClickSearchMainTab(ToInt(Category::Weapon));
    Settle();
    market->ClickSerchSetting();
    App::RunFrames(2);
    market->_exchangeCon_SarchSetting->ClickOK();
    EXPECT_EQ(int(Asked().m_byEnchantMin), 0);
}

TEST_F(MarketTest, LosesNoPageOfALongList) {
    constexpr int PageLength = 20;
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    SP_Trade_ProductList page;
    page.m_iCurPage = 1;
    page.m_iLastPage = 3;
    for (int i = 0; i < PageLength; i++) page.m_ProductList[i] = SaleOf(Potion, static_cast<uint32_t>(1 + i), 10);
    Arrives(page); // the second one waits for its turn
    const auto& list = *market->_exchangeCon_Sale;
    const auto row = list._infinitScroll->list_ListItem[0];
    row.As<ListItem_Exchange_Sale>()->ClickListItem(); // which asks for prices
    EXPECT_EQ(Asked().m_iType, MarketAction::PriceForDetails);
    SP_TRADE_PRICE_INFO prices;
    prices._i32Type = MarketAction::PriceForDetails;
    Arrives(prices);
    market->_exchangeCon_Sale->SetListItem(PageLength - 1, row, true, 0); // scrolled to the end
    for (int i = 0; i < 5; i++) App::RunFrame(1);
    EXPECT_EQ(int(Sent<CP_Trade_Process>().m_iRequestPageNum), 2);

    page.m_iCurPage = 2;
    for (Trade_Item_New& sale : page.m_ProductList) sale.m_ProductID += PageLength;
    Arrives(page);
    AnswerTrade(MarketAction::Sold, SUCCESS); // something of the player's is sold: again the page has to wait
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
    AnswerOwnSales({});
    App::RunFrames(4, 1);
    EXPECT_EQ(Asked().m_iRequestPageNum, 3);
    Arrives(SP_ERROR_MSG());
    list._infinitScroll->ScrollRect->SetVerticalPosition(0);
    App::RunFrames(4, 1);
    EXPECT_EQ(Asked().m_iRequestPageNum, 3) << "it never came";
}

TEST_F(MarketTest, TheFrameStaysWithTheSaleThatIsLookedAt) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    AnswerSales({SaleOf(Potion, 1, 10), SaleOf(Potion, 2, 20)});
    ExchangeCon_SaleList& list = *market->_exchangeCon_Sale;
    const auto row = list._infinitScroll->list_ListItem[0];
    const auto isFramed = [&](int shown) {
        Ref<SceneObject>& frame = manager->Image_Select_ListItem; // of a pool that isn't here
        if (!frame) frame = SceneObject::Create("Frame");
        list.SetListItem(shown, row, true, 0);
        return manager->CheckParent_Select_ListItem(&row->Object());
    };
    row->ClickListItem();
    App::RunFrames(4);
    EXPECT_TRUE(isFramed(0));
    EXPECT_FALSE(isFramed(1));
    EXPECT_TRUE(isFramed(0)) << "scrolled back";
    manager->UIClose(Kind::UICon_Item_Detail);
    EXPECT_FALSE(isFramed(0));
}

TEST_F(MarketTest, ListsAllKindsAgainAfterASearch) {
    Open();
    market->ClickSearchMainTab(ToInt(Category::Weapon));
    Settle();
    AnswerKinds({KindOf(BetterSword, 2, 300)});
    const InfinitScroll& rows = *market->_exchangeCon_ItemList->_infinitScroll;
    const int all = rows.GetDataCnt();
    ASSERT_GT(all, 1);
    market->Serch_Item_Index(Sword);
    SP_TRADE_PRODUCT_ITEMINDEX found;
    found.m_ProductList = KindOf(Sword, 1, 100);
    Arrives(found);
    EXPECT_EQ(rows.GetDataCnt(), 1);
    Settle();
    AnswerKinds({KindOf(BetterSword, 2, 300)}); // late
    EXPECT_EQ(rows.GetDataCnt(), 1);
    market->ClickSearchMainTab(ToInt(Category::Weapon));
    Settle();
    AnswerKinds({KindOf(BetterSword, 2, 300)});
    EXPECT_EQ(rows.GetDataCnt(), all);

    market->CurPage = 3; // scrolled down
    market->ClickSpecialTradeList();
    EXPECT_EQ(Asked().m_iRequestPageNum, 1);

    market->ClickMainTab(ToInt(ExchangeTab::History));
    Settle();
    market->Serch_Item_Index(Sword); // from an item's details
    Arrives(found);
    EXPECT_EQ(rows.GetDataCnt(), 1);
    EXPECT_TRUE(rows.Object().ActiveInHierarchy());
}

TEST_F(MarketTest, TellsThePastOfWhatNobodySells) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    AnswerSales({});
    market->_exchangeCon_Sale->ClickChangeShomode();
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::LogOfItem);
    EXPECT_EQ(asked.m_iItemIndex, Potion);
}

TEST_F(MarketTest, KeepsFavoritesOfEachMarket) {
    Game().tradeFavorite = {Potion};
    Open();
    const auto& list = *market->_exchangeCon_ItemList_Favorite;
    ASSERT_EQ(list.Lst_IndexExchangeItem, List<int>{Potion});
    const auto row = list._infinitScroll->list_ListItem[0].As<ListItem_Exchange_IndexList>();
    EXPECT_FALSE(row->_Button_Saleslist->Interactable());
    SP_TRADE_PRODUCT_ITEMINDEX info;
    info.m_iType = 1;
    info.m_ProductList = KindOf(Potion, 3, 20);
    Arrives(info);
    EXPECT_TRUE(row->_Button_Saleslist->Interactable());

    row->ClickFavoriteStar();
    EXPECT_EQ(Sent<CP_SET_TRADE_FAVORITE>()._i32Type, MarketFavorite::Remove);
    Arrives(SP_SET_TRADE_FAVORITE());
    EXPECT_TRUE(list.Lst_IndexExchangeItem.Empty());

    Game().tradeFavorite = List<int>::Sized(20, Sword);
    Settle();
    row->ClickFavorite(Potion);
    App::RunFrame(0.1f);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("UI.EXCHANGE.BOOKMARK.MAX"));
}

TEST_F(MarketTest, RecommendsThingsBelowTheFavorites) {
    Open();
    const ExchangeCon_Recommand& list = *market->_exchangeCon_Recommand;
    EXPECT_TRUE(IsShown(list.On_EmptyObj)) << "nothing has come";
    SP_TRADE_Recommandation_ItemIndex news;
    news.m_ProductList[0] = KindOf(BestSword, 3, 20);
    Arrives(news);
    constexpr int Newest = 10;
    news.m_iWorld = Newest;
    news.m_ProductList[0] = KindOf(Potion, 1, 30);
    Arrives(news);
    EXPECT_FALSE(IsShown(list.On_EmptyObj) || IsShown(list.List_ListItem[1]));
    const auto& row = list.List_ListItem[0];
    EXPECT_FALSE(IsShown(row->Image_Favorite) || IsShown(row->Text_Price));
    EXPECT_EQ(market->_exchangeCon_Recent_Regist->List_ListItem[0]->Text_Price->GetText(), "30");

    row->ClickFavorite();
    EXPECT_EQ(Sent<CP_SET_TRADE_FAVORITE>()._i32IntemIndex, BestSword);
    SP_SET_TRADE_FAVORITE favorites;
    favorites._i32TradeFavoriteList[0] = BestSword;
    Arrives(favorites);
    EXPECT_TRUE(IsShown(row->Image_Favorite));
    Settle();
    row->Click_FocusOn();
    EXPECT_EQ(Asked().m_iItemIndex, BestSword);
}

TEST_F(MarketTest, BuysOneAfterTheOther) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    Trade_Item_New guarded = SaleOf(Potion, 4, 40);
    guarded._i32TradeType = 1;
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

TEST_F(MarketTest, BuysTenAtOnce) {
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

TEST_F(MarketTest, StopsBuyingWhenTheServerIsSilent) {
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
TEST_F(MarketTest, EndsBuyingWhenNothingIsSent) {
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

TEST_F(MarketTest, DropsABoughtSaleThatIsOutOfView) {
    Open();
    market->ClickItemIndexResult(Potion);
    Settle();
    SP_Trade_ProductList page;
    page.m_iCurPage = page.m_iLastPage = 1;
    for (uint32_t id = 1; id <= 20; ++id) page.m_ProductList[id - 1] = SaleOf(Potion, id, 10);
    Arrives(page);
    const ExchangeCon_SaleList& list = *market->_exchangeCon_Sale;
    ASSERT_LT(list._infinitScroll->list_ListItem.Count(), 20);
    Game().networkMain->PuchaseUnique = 20;
    AnswerTrade(MarketAction::Buy, SUCCESS);
    EXPECT_EQ(list.Lst_ExchangeItem.Count(), 19);
}

// The player is asked about one sale; by the answer the details may show another.
TEST_F(MarketTest, BuysTheSaleThatWasAskedAbout) {
    Open();
    const auto show = [&](uint32_t id, int type) {
        Trade_Item_New record = SaleOf(Sword, id, 100);
        record._i32TradeType = type;
        const auto sale = std::make_shared<ExchangeItemData_New>(record);
        market->OpenDetail(enum_UICon_Item_DetailOpenType::Exchange_Sale, sale->livedata, sale);
        App::RunFrames(4);
        Settle(0.1);
    };
    show(1, 0);
    const auto& details = *manager->Find<UICon_Item_Detail>(Kind::UICon_Item_Detail)->_ItemDetailCon_Base();
    details._ExchangeInfoCon->ClickBuy();
    App::RunFrames(4);
    show(2, 0);
    manager->Find<UICon>(Kind::UICon_Confirm_Win_Exchange)->RunAction("Click", 1);
    EXPECT_EQ(Asked().m_ProductID, 1u);

    Requests::EndAll(RequestEnd::Answered);
    show(3, 1);
    details._ExchangeInfoCon->ConfirmTradePassResult(true, 3, "654321");
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::BuyGuarded);
    EXPECT_EQ(asked.strSpecialPass.Text(), "654321");
}

TEST_F(MarketTest, AsksForOlderTradesAtTheEndOfAPage) {
    Open();
    market->ClickMainTab(ToInt(ExchangeTab::History));
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnTrades);
    SP_Trade_Sell_List page;
    page.m_iCurPage = 1;
    page.m_iLastPage = 2;
    for (int i = 0; i < 20; ++i) {
        page.m_ProductList[i].m_ProductID = static_cast<uint32_t>(i + 1);
        page.m_ProductList[i].m_ItemInfo = ItemInfo_New(Potion, 0);
    }
    Requests::EndAll(RequestEnd::Answered);
    Arrives(page);
    ExchangeCon_History& history = *market->_exchangeCon_History;
    EXPECT_EQ(history.Lst_trade_Sell_Items.Count(), 20);
    Sent().Clear();
    const Ref<ListItem> row = history._infinitScroll->list_ListItem[0];
    history.SetListItem(18, row, true, 0);
    EXPECT_TRUE(Sent().Empty());
    history.SetListItem(19, row, true, 0);
    history.SetListItem(19, row, true, 0);
    EXPECT_EQ(Asked().m_iRequestPageNum, 2);
    Arrives(SP_ERROR_MSG());
    history._infinitScroll->ScrollRect->SetVerticalPosition(0);
    App::RunFrames(2);
    EXPECT_EQ(Asked().m_iRequestPageNum, 2) << "it never came";
}

TEST_F(MarketTest, FindsItemsByName) {
    Open();
    ExchangeCon_Search& search = *market->_exchangeCon_Search;
    search.Open();
    search.OnValueChange("무쇠 환");
    EXPECT_EQ(search.Lst_ItemIndex, List<int>{BetterSword});
    search._infinitScroll->list_ListItem[0]->ClickListItem();
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::FindItem);
    EXPECT_EQ(asked.m_iItemIndex, BetterSword);
    EXPECT_FALSE(search.Object().ActiveSelf());
}

TEST_F(MarketTest, PutsUpAnItemOfTheBag) {
    const auto potions = Own(Potion, 0, 7);
    potions->unique = 0x1'0000'0005; // longer than 32 bits
    Game().inventoryItems_New.Clear();
    Game().inventoryItems_New.Add(potions->unique, potions);
    OpenOwnSales();
    AnswerOwnSales({});
    ExchangeCon_Register& own = *market->_exchangeCon_Register;
    ASSERT_TRUE(Tap(&own._Inven->list_itemList[0]->Object()));
    App::RunFrames(4);
    const auto dialog = manager->Find<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment);
    ASSERT_TRUE(dialog && dialog->Object().ActiveSelf());
    EXPECT_EQ(dialog->_iCurPrice, 10);
    dialog->SetMarketPrice(0, 0, 0); // nobody has sold one
    dialog->ClickType(ToInt(ClickMode::Count));
    dialog->ClickNum(2);
    EXPECT_EQ(dialog->_iCurPrice, 0) << "two presses don't give it away";
    dialog->ClickType(ToInt(ClickMode::Price));
    dialog->ClickPlus(10);
    EXPECT_EQ(dialog->_iCurPrice, 10);
    dialog->ClickNum(5); // takes the place of what stood there
    dialog->ClickNum(0);
    EXPECT_EQ(dialog->_iCurPrice, 50);
    dialog->ClickPlus(2'000'000'000);
    EXPECT_EQ(dialog->_iCurPrice, 2'000'000'000);
    dialog->ClickZero();
    dialog->ClickNum(9);
    dialog->ClickType(ToInt(ClickMode::Count));
    dialog->ClickNum(9);
    EXPECT_EQ(dialog->_iCurCount, 7); // all that there are
    dialog->ClickReadyRegist(true);
    EXPECT_TRUE(HasToast("UI.EXCHANGE.ERROR.MSG.14")); // too cheap
    dialog->ClickType(ToInt(ClickMode::Price));
    dialog->ClickNum(2);
    dialog->ClickNum(1);
    EXPECT_EQ(dialog->Text_CurPrice_PerUnit->GetText(), "3");
    Settle();
    dialog->ClickReadyRegist(true);
    dialog->EscapeClose();
    ASSERT_TRUE(dialog->Object().ActiveSelf()) << "only the question is closed";
    dialog->ClickReadyRegist(true);
    dialog->ClickRegistConfirm(true);
    EXPECT_FALSE(dialog->Object().ActiveSelf());
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::Register);
    EXPECT_EQ(asked.u64ItemUnique, potions->unique);
    EXPECT_EQ(asked.m_itemCount, 7);
    EXPECT_EQ(asked.m_Price, 21u);
}

TEST_F(MarketTest, ASaleBeginsWithTheLowestPrice) {
    Own(Potion, 0, 7);
    OpenOwnSales();
    AnswerOwnSales({});
    ASSERT_TRUE(Tap(&market->_exchangeCon_Register->_Inven->list_itemList[0]->Object()));
    App::RunFrames(4);
    const auto dialog = manager->Find<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment);
    dialog->SetMarketPrice(600, 500, 470);
    EXPECT_EQ(dialog->_iCurPrice, 470);
    dialog->ClickType(ToInt(ClickMode::Count));
    dialog->ClickMax();
    EXPECT_EQ(dialog->_iCurPrice, 7 * 470);

    const auto isOffered = [&](int tens) { // each at a price of so many tens
        dialog->ClickType(ToInt(ClickMode::Price));
        dialog->ClickZero();
        dialog->ClickNum(7 * tens);
        dialog->ClickNum(0);
        dialog->ClickReadyRegist(true);
        return IsShown(dialog->_control_Confirm);
    };
    EXPECT_FALSE(isOffered(1)) << "it asks first, so far below the others";
    EXPECT_TRUE(isOffered(40));
}

TEST_F(MarketTest, AGuardedSaleSaysWhatItStillNeeds) {
    Row(Sword).iItem_ItemRank = 5;
    Own(Sword, 0, 1);
    OpenOwnSales();
    AnswerOwnSales({});
    ASSERT_TRUE(Tap(&market->_exchangeCon_Register->_Inven->list_itemList[0]->Object()));
    App::RunFrames(4);
    const auto dialog = manager->Find<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment);
    ASSERT_TRUE(dialog && dialog->Object().ActiveSelf());
    Settle(); // the question for its price is answered
    const char *const password = "UI.EXCHANGE.SPECIAL_PASS_HINT", *const amounts = "UI.EXCHANGE.ERROR.MSG.13";
    dialog->_Special_Check->Set(true);
    ASSERT_TRUE(Tap(&dialog->Image_Button->Object()));
    EXPECT_TRUE(HasToast(password));
    EXPECT_FALSE(HasToast(amounts));
    dialog->ClickType(ToInt(ClickMode::Password));
    for (int digit = 0; digit < 6; ++digit) dialog->ClickNum(digit);
    dialog->ClickType(ToInt(ClickMode::Price));
    dialog->ClickZero();
    ASSERT_TRUE(Tap(&dialog->Image_Button->Object()));
    EXPECT_TRUE(HasToast(amounts));
}

TEST_F(MarketTest, RefusesWhatCantBeSold) {
    struct Case {
        const char* Text;
        std::function<void(ItemLiveData_New& item)> Change;
        int Places = 10;
    };
    const std::vector<Case> cases{
        {"UI.EXCHANGE.ERROR.MSG.4", [](ItemLiveData_New& item) { item.itemLock = ItemLock::Lock; }},
        {"UI.EXCHANGE.ERROR.MSG.5", [](ItemLiveData_New& item) { item.boundType = true; }},
        {"UI.EXCHANGE.ERROR.MSG.7", [](ItemLiveData_New&) {}, 0}};
    OpenOwnSales();
    for (const Case& test : cases) {
        const auto item = Own(Potion, 0, 3);
        test.Change(*item);
        ExchangeCon_Register& own = *market->_exchangeCon_Register;
        own._iMaxTradeCount = test.Places;
        own.UpdateItem();
        const auto cell = own._Inven->list_itemList[0];
        cell->itemIcon->SetItemIcon(item, enum_ItemIcon_Type::Equip);
        own.ClickListItem(cell);
        App::RunFrames(4);
        EXPECT_TRUE(HasToast(test.Text)) << test.Text;
        EXPECT_FALSE(manager->CheckUIActive(Kind::UICon_Confirm_Enrollment)) << test.Text;
    }
}

// One request at a time; a refusal ends it, and only what was paid out leaves the list.
TEST_F(MarketTest, CollectsAllProceeds) {
    OpenOwnSales();
    AnswerOwnSales(
        {OwnSale(Potion, 1, 1, 95), OwnSale(Sword, 2, 0), OwnSale(Potion, 3, 1, 190), OwnSale(Potion, 4, 1, 5)});
    ExchangeCon_Register& own = *market->_exchangeCon_Register;
    EXPECT_EQ(own.Text_RewardValue->GetText(), "290");
    ASSERT_TRUE(Tap(&own.Image_RewardValue->Object()));
    EXPECT_EQ(Asked().m_ProductID, 1u);
    AnswerTrade(MarketAction::Collect, SUCCESS);
    App::RunFrames(3);
    EXPECT_EQ(Asked().m_ProductID, 3u);
    EXPECT_EQ(own.LstExchangeMyItem.Count(), 3);
    AnswerTrade(MarketAction::Collect, ENUM_ALL_ERROR_TRADE_REWARD_NOT_COM);
    App::RunFrames(3);
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales); // and not the last one
    EXPECT_FALSE(own.GetRewarding.IsRunning());
    EXPECT_EQ(own.LstExchangeMyItem.Count(), 3);
}

// The row that it has left doesn't bring it back.
TEST_F(MarketTest, ShowsASaleOnceWhenItEnds) {
    OpenOwnSales();
    Trade_MyItem_New ending = OwnSale(Potion, 2, 0);
    ending.m_dwLimitTime = Game().GetTImestampNowRealTime() + 3;
    AnswerOwnSales({OwnSale(Sword, 1, 0), ending});
    AnswerOwnSales({ending});
    for (int i = 0; i < 6; ++i) App::RunFrame(1);
    const auto& rows = market->_exchangeCon_Register->_infinitScroll->list_ListItem;
    EXPECT_EQ(rows[0].As<ListItem_Exchange_Register>()->_TextRemainTime->GetText(),
              GameMain::GetTranslationFile("UI.EXCHANGE.SELL.TIMEOVER"));
    EXPECT_FALSE(rows[1]->Object().ActiveSelf());
}

TEST_F(MarketTest, PutsUpAgainWhatHasEnded) {
    OpenOwnSales();
    Trade_MyItem_New guarded = OwnSale(Sword, 3, 2);
    guarded._i32TradeType = 1;
    AnswerOwnSales({OwnSale(Sword, 1, 0), OwnSale(Sword, 2, 2), guarded});
    ExchangeCon_Register& own = *market->_exchangeCon_Register;
    own.ClickGetReBuy();
    for (uint32_t id : {2u, 3u}) {
        const auto asked = Asked();
        EXPECT_EQ(asked.m_iType, MarketAction::TakeBack);
        EXPECT_EQ(asked.m_ProductID, id);
        const auto item = std::make_shared<ItemLiveData_New>(OwnSale(Sword, id, 2).m_ItemInfo);
        Game().inventoryItems_New.Add(item->unique, item);
        AnswerTrade(MarketAction::TakeBack, SUCCESS);
        App::RunFrames(2);
    }
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
    AnswerOwnSales({OwnSale(Sword, 1, 0)});
    for (int i = 0; i < 3; ++i) App::RunFrame(0.1f);
    const auto again = Asked();
    EXPECT_EQ(again.m_iType, MarketAction::Register);
    EXPECT_EQ(again.u64ItemUnique, 9002u);
    EXPECT_EQ(again.m_Price, 500u);
    AnswerTrade(MarketAction::Register, SUCCESS);
    for (int i = 0; i < 3; ++i) App::RunFrame(0.1f);
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.EXCHANGE_REGIST.AUTO_REBUY_ERROR_SPECIAL_TRADE"));
    EXPECT_FALSE(own.GetReBuy.IsRunning());
}
