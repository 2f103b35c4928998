// The market: finding what is for sale, favourites, and past trades.
#include "ui/market/MarketFixture.h"

#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "protocol/Login.h"
#include "protocol/enums/Shops.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/market/ExchangeCon_FavoriteList.h"
#include "ui/market/ExchangeCon_History.h"
#include "ui/market/ExchangeCon_Recommand.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ExchangeCon_Search.h"
#include "ui/market/ListItem_Exchange_IndexList.h"
#include "ui/market/MarketTexts.h"
#include "ui/market/UICon_Confirm_TradePass.h"

namespace {
using Category = SearchMainTab_New;

// Plays the server for the market window: a test clicks, reads the request with Asked, and hands
// in a record as the answer, after which the lists are checked. The order of answers matters,
// because several tests deliver one late, after the player has moved on to another list. Settle
// between two steps lets time pass, forgets what was sent and ends open requests, so that the next
// Asked sees the next step's request. ChooseWeapons and Find bring the list of kinds into its two
// usual states, a whole category and a single found item.
class MarketTest : public MarketFixture {
protected:
    void ChooseWeapons() {
        market->ClickSearchMainTab(ToInt(Category::Weapon));
        Settle();
        AnswerKinds({KindOf(Sword, 2, 300)});
    }
    // Answers at once, while the search is still what the player waits for. A test of a late
    // answer has to call Serch_Item_Index and AnswerFound itself.
    void Find(int item) {
        market->Serch_Item_Index(item);
        AnswerFound(KindOf(item, 1, 100));
    }
    // How many rows the list of kinds has, also of kinds that nobody sells.
    int Rows() const { return market->_exchangeCon_ItemList->_infinitScroll->GetDataCnt(); }
};
} // namespace

TEST_F(MarketTest, OpensForThoseWhoMayTrade) {
    // Nothing closes the window between the calls, so the one call that succeeds has to come last.
    const auto opens = [&] {
        manager->UIOpen(Kind::UICon_Exchange);
        App::RunFrames(4);
        return manager->IsUIConActive(Kind::UICon_Exchange);
    };
    // Level 99 is refused and level 100 is enough. The second refusal, at level 100, is therefore
    // due to the quest alone.
    me->level = 99;
    EXPECT_FALSE(opens());
    me->level = 100;
    const Ref<BaseScreenUI> screen = BringMainScreen();
    App::RunFrames(2);
    const Ref<SceneObject> entry = screen->Object().FindBelow("Menu_Exchange");
    screen->dic_UiObjs.Set(entry, 7); // a quest that the player must do first
    EXPECT_FALSE(opens());
    screen->dic_UiObjs.Remove(entry);
    EXPECT_TRUE(opens());
}

TEST_F(MarketTest, ClosesBeforeTheServerDoes) {
    // The window has to be open first, or the check at the end would hold without the notice.
    Open();
    SP_Server_ErrorNotice notice;
    notice.dwBitMsgType = SP_Server_ErrorNotice::ClosesMarket;
    notice.ServerMsg = "서버가 30초 뒤에 종료됩니다.";
    Arrives(notice);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Exchange));
}

TEST_F(MarketTest, FindsWhatIsForSale) {
    Open();
    // Index 1 of the selected emblems has to arrive as the second emblem count of the request,
    // even though it was set before any category was chosen.
    Game().networkMain->EmblemSlotSelected[1] = 2;
    market->ClickSearchMainTab(ToInt(Category::Weapon));
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::Kinds);
    EXPECT_EQ(asked.m_wCategorie_1, ToInt(Category::Weapon));
    constexpr int Swords = static_cast<int>(ItemDetailType::SWORD) + 1; // the weapon of the own class, counted from 1
    EXPECT_EQ(asked.m_wCategorie_2, Swords);
    EXPECT_EQ(asked.m_byEmblemTypeCnt_2, 2);
    // Only Sword is in the answer, yet the list also holds BetterSword and WoodenSword, because
    // kinds that nobody sells are listed too.
    AnswerKinds({KindOf(Sword, 2, 300)});
    ASSERT_TRUE(market->_exchangeCon_ItemList->Object().ActiveInHierarchy());
    List<int> kinds = ListedKinds();
    EXPECT_EQ(kinds[0], Sword); // what is for sale stands first, then the higher ranks
    EXPECT_LT(kinds.IndexOf(BetterSword), kinds.IndexOf(WoodenSword));

    Settle();
    const auto row = market->_exchangeCon_ItemList->_infinitScroll->list_ListItem[0].As<ListItem_Exchange_IndexList>();
    row->ClickButon();
    EXPECT_EQ(Asked().m_iItemIndex, Sword);
    AnswerSales({SaleOf(Sword, 1, 300), SaleOf(Sword, 2, 400)});
    EXPECT_FALSE(market->_exchangeCon_ItemList->Object().ActiveInHierarchy());
    EXPECT_EQ(market->_exchangeCon_Sale->Lst_ExchangeItem.Count(), 2);

    Settle();
    market->ClickBeforeMode(); // goes back to the swords
    EXPECT_EQ(Asked().m_iType, MarketAction::Kinds);
    // WoodenSword stood behind BetterSword before. It can only come first if the new answer
    // replaces the earlier one, in which Sword was for sale.
    AnswerKinds({KindOf(WoodenSword, 1, 100)}); // the better swords are sold out
    EXPECT_EQ(ListedKinds()[0], WoodenSword);
    EXPECT_TRUE(market->_exchangeCon_ItemList->Object().ActiveInHierarchy());
    EXPECT_FALSE(market->_exchangeCon_Sale->Object().ActiveInHierarchy());
}

TEST_F(MarketTest, APressThatClosesACategoryAsksAgain) {
    Open();
    for (const char* press : {"opens", "closes"}) {
        // Drops the request of the press before, so that each press has to send its own.
        Settle();
        market->ClickSearchMainTab(ToInt(Category::Weapon));
        EXPECT_EQ(Asked().m_iType, MarketAction::Kinds) << press;
    }
}

TEST_F(MarketTest, TheWholeRangeOfStepsHidesNothing) {
    Open();
    market->ClickSearchMainTab(ToInt(Category::Weapon));
    Settle();
    market->ClickSerchSetting();
    App::RunFrames(2);
    // OK is pressed with the range left as it was. A least step of 1 would leave out items without
    // any step, so 0 has to be asked for.
    market->_exchangeCon_SarchSetting->ClickOK();
    EXPECT_EQ(int(Asked().m_byEnchantMin), 0);
}

TEST_F(MarketTest, LosesNoPageOfALongList) {
    constexpr int PageLength = Limits::MarketPage;
    AskForPotions();
    SP_Trade_ProductList page;
    page.m_iCurPage = 1;
    page.m_iLastPage = 3;
    for (int i = 0; i < PageLength; i++) page.m_ProductList[i] = SaleOf(Potion, static_cast<uint32_t>(1 + i), 10);
    Arrives(page); // the request for the second page has to wait
    const auto& list = *market->_exchangeCon_Sale;
    const auto row = list._infinitScroll->list_ListItem[0];
    // The price request takes the turn of the one for page 2, which must be sent later and not be
    // forgotten.
    row.As<ListItem_Exchange_Sale>()->ClickListItem(); // this asks for prices
    EXPECT_EQ(Asked().m_iType, MarketAction::PriceForDetails);
    SP_TRADE_PRICE_INFO prices;
    prices._i32Type = MarketAction::PriceForDetails;
    Arrives(prices);
    for (int i = 0; i < 5; i++) App::RunFrame(1);
    EXPECT_EQ(int(Sent<CP_Trade_Process>().m_iRequestPageNum), 2);

    page.m_iCurPage = 2;
    // Moves the ids past those of the first page: the first sale, 1, becomes 1 + PageLength. No
    // sale of page 2 repeats one that is already listed.
    for (Trade_Item_New& sale : page.m_ProductList) sale.m_ProductID += PageLength;
    Arrives(page);
    // Something of the player's was sold, so the request for the page has to wait again.
    AnswerTrade(MarketAction::Sold, SUCCESS);
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
    AnswerOwnSales({});
    App::RunFrames(4, 1);
    EXPECT_EQ(Asked().m_iRequestPageNum, 3);
    // The error ends the request without bringing page 3. Scrolling to the end afterwards has to
    // ask for page 3 again, not for page 4 and not for nothing.
    Arrives(SP_ERROR_MSG());
    list._infinitScroll->ScrollRect->SetVerticalPosition(0);
    App::RunFrames(4, 1);
    EXPECT_EQ(Asked().m_iRequestPageNum, 3) << "it never came";
}

TEST_F(MarketTest, TheFrameStaysWithTheSaleThatIsLookedAt) {
    OpenPotions({SaleOf(Potion, 1, 10), SaleOf(Potion, 2, 20)});
    ExchangeCon_SaleList& list = *market->_exchangeCon_Sale;
    const auto row = list._infinitScroll->list_ListItem[0];
    const auto isFramed = [&](int shown) {
        // The frame comes from a pool, which this test doesn't have.
        Ref<SceneObject>& frame = manager->Image_Select_ListItem;
        if (!frame) frame = SceneObject::Create("Frame");
        // Fills the same row with another index, as scrolling does when it reuses rows. The frame
        // must follow the sale and not the row, so it goes away with index 1 and returns with
        // index 0.
        list.SetListItem(shown, row, true, 0);
        return manager->CheckParent_Select_ListItem(&row->Object());
    };
    row->ClickListItem();
    App::RunFrames(4);
    EXPECT_TRUE(isFramed(0));
    EXPECT_FALSE(isFramed(1));
    EXPECT_TRUE(isFramed(0)) << "scrolled back";
    // Closing the details ends the looking, so the same sale loses its frame.
    manager->UIClose(Kind::UICon_Item_Detail);
    EXPECT_FALSE(isFramed(0));
}

TEST_F(MarketTest, ComparesWithTheWornItemByQualityToo) {
    struct Case {
        int Step, Quality; // of the sword for sale
        const char *Value, *Change;
    };
    // The sword gives 17, and 2 more with its first step. Of the 17, quality 1 leaves all, 3 nine tenths and 5 eight
    // tenths.
    constexpr int WornStep = 1, WornQuality = 3;
    const auto worn = Own(Sword, WornStep);
    // Quality has to count: the first three cases have the step of the worn sword, and by steps
    // alone they would all show no change.
    worn->_iQuelity = WornQuality;
    Wear(worn, ItemEquipPos_New::ITEM_POS_WEAPON);
    // The worn sword gives 17 × 0.9 + 2 = 17.3, shown as 17. For sale, quality 5 gives 13.6 + 2 =
    // 15.6, shown as 16 and so 1 less; quality 1 gives 17 + 2 = 19, 2 more. Without a step,
    // quality 1 gives 17, the same as the worn one.
    const Case cases[] = {{1, 5, "16", "▼1"}, {1, 3, "17", "(-)"}, {1, 1, "19", "▲2"}, {0, 1, "17", "(-)"}};
    for (const Case& sale : cases) {
        const std::string text = MarketTexts::Effect(Row(Sword), sale.Step, sale.Quality);
        EXPECT_TRUE(Contains(text, sale.Value) && Contains(text, sale.Change)) << text;
    }
}

TEST_F(MarketTest, ListsAllKindsAgainAfterASearch) {
    Open();
    ChooseWeapons();
    const int all = Rows();
    // With a single kind in the category, the comparison at the end couldn't tell the whole list
    // from the found item.
    ASSERT_GT(all, 1);
    Find(WoodenSword);
    EXPECT_EQ(Rows(), 1);
    Settle();
    ChooseWeapons();
    EXPECT_EQ(Rows(), all);
}

TEST_F(MarketTest, ALateListLeavesWhatWasFound) {
    Open();
    ChooseWeapons();
    Find(WoodenSword);
    Settle();
    // This is the answer for the category, arriving after the search was answered. If the list
    // took it, all weapons would be back and Rows would be more than 1.
    AnswerKinds({KindOf(Sword, 2, 300)});
    EXPECT_EQ(Rows(), 1);
}

TEST_F(MarketTest, WhatIsFoundLateLeavesTheList) {
    Open();
    market->Serch_Item_Index(WoodenSword);
    // Time passes without an answer to the search, and the player chooses a category in the
    // meantime. The answer below then belongs to a list he has left.
    Settle();
    ChooseWeapons();
    const int all = Rows();
    ASSERT_GT(all, 1);
    AnswerFound(KindOf(WoodenSword, 1, 100));
    EXPECT_EQ(Rows(), all);
}

TEST_F(MarketTest, ThoseWithAPasswordAreListedFromTheFirstPage) {
    Open();
    ChooseWeapons();
    market->CurPage = 3; // as when the list was scrolled down
    market->ClickSpecialTradeList();
    // Those with a password are a list of their own. Going on from page 3 would skip its
    // beginning.
    EXPECT_EQ(Asked().m_iRequestPageNum, 1);
}

TEST_F(MarketTest, ASearchLeadsAwayFromPastTrades) {
    Open();
    market->ClickMainTab(ToInt(ExchangeTab::History));
    Settle();
    // Filling the list isn't enough: the tab of past trades hides it, so the search also has to
    // bring it back into view.
    Find(WoodenSword); // as from the details of an item
    EXPECT_EQ(Rows(), 1);
    EXPECT_TRUE(market->_exchangeCon_ItemList->Object().ActiveInHierarchy());
}

TEST_F(MarketTest, TellsThePastOfWhatNobodySells) {
    OpenPotions({});
    // No sale is listed from which the item could be read, so its number has to come from the
    // earlier choice of potions.
    market->_exchangeCon_Sale->ClickChangeShomode();
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::LogOfItem);
    EXPECT_EQ(asked.m_iItemIndex, Potion);
}

TEST_F(MarketTest, GoesBackFromASearchToPastSales) {
    const auto answerLog = [] {
        // An empty log of one page, so there is no further page to ask for.
        SP_Trade_Index_Log_List log;
        log.m_iCurPage = log.m_iLastPage = 1;
        Arrives(log);
    };
    OpenPotions({});
    market->_exchangeCon_Sale->ClickChangeShomode();
    Settle();
    answerLog();
    market->Serch_Item_Index(WoodenSword);
    Settle();
    AnswerFound(KindOf(WoodenSword, 1, 100));
    EXPECT_FALSE(market->_exchangeCon_Sale->Object().ActiveInHierarchy());
    // The sale list was showing past sales when the search hid it. Going back has to ask for the
    // log again, not for current sales, and show the list once more.
    market->ClickBeforeMode();
    EXPECT_EQ(Asked().m_iType, MarketAction::LogOfItem);
    answerLog();
    EXPECT_TRUE(market->_exchangeCon_Sale->Object().ActiveInHierarchy());
}

TEST_F(MarketTest, KeepsFavoritesOfEachMarket) {
    Game().tradeFavorite = {Potion};
    Open();
    const auto& list = *market->_exchangeCon_ItemList_Favorite;
    ASSERT_EQ(list.Lst_IndexExchangeItem, List<int>{Potion});
    const auto row = list._infinitScroll->list_ListItem[0].As<ListItem_Exchange_IndexList>();
    // Nothing is known yet about sales of the potion. The news of 3 pieces below is what enables
    // the button.
    EXPECT_FALSE(row->_Button_Saleslist->Interactable());
    SP_TRADE_PRODUCT_ITEMINDEX info;
    info.m_iType = MarketKindNews::OfFavorite;
    info.m_ProductList = KindOf(Potion, 3, 20);
    Arrives(info);
    EXPECT_TRUE(row->_Button_Saleslist->Interactable());

    row->ClickFavoriteStar();
    EXPECT_EQ(Sent<CP_SET_TRADE_FAVORITE>()._i32Type, MarketFavorite::Remove);
    // The server answers with the favourites that are left, here none, and the list follows that
    // answer.
    Arrives(SP_SET_TRADE_FAVORITE());
    EXPECT_TRUE(list.Lst_IndexExchangeItem.Empty());

    // Only the number of favourites matters here, so the same item fills all places. One more has
    // to be refused with a toast and without a request.
    Game().tradeFavorite = List<int>::Sized(Limits::MarketFavorites, WoodenSword);
    Settle();
    ListItem_Exchange_IndexList::ClickFavorite(ZoneTab::Local, Potion);
    // A request would go out during this frame, so the check for an empty Sent comes after it.
    App::RunFrame(0.1f);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("UI.EXCHANGE.BOOKMARK.MAX"));
}

TEST_F(MarketTest, FavoritesOfOneClassStayListedWhenTheyChange) {
    constexpr int Swordsmen = 1;
    Game().tradeFavorite = {Sword, BetterSword, HornBow};
    Open();
    const auto& list = *market->_exchangeCon_ItemList_Favorite;
    list.Dropdown_Job->SetValue(Swordsmen);
    ASSERT_EQ(list.Lst_IndexExchangeItem, (List<int>{Sword, BetterSword}));
    SP_SET_TRADE_FAVORITE left;
    // The new favourites still include HornBow, which the chosen class filters out. Were the
    // filter lost with the server's answer, HornBow would show up beside Sword.
    left._i32TradeFavoriteList[0] = Sword;
    left._i32TradeFavoriteList[1] = HornBow;
    Arrives(left);
    EXPECT_EQ(list.Lst_IndexExchangeItem, List<int>{Sword});
}

TEST_F(MarketTest, FavoritesCanBeListedAsAHistory) {
    Game().tradeFavorite = {Potion};
    Open();
    ExchangeCon_FavoriteList& list = *market->_exchangeCon_ItemList_Favorite;
    list.RunAction("Open_Histroy");
    SP_TRADE_PRODUCT_ITEMINDEX info;
    info.m_iType = MarketKindNews::OfFavorite;
    info.m_ProductList = KindOf(Potion, 3, 20);
    // News about sales would fill in prices in the usual mode. As a history, the list has to keep
    // the price and button columns hidden, also when the favourites themselves change.
    Arrives(info);
    EXPECT_FALSE(IsShown(list.Obj_MinimumPrice) || IsShown(list.Obj_Buttoncolum));
    Arrives(SP_SET_TRADE_FAVORITE());
    EXPECT_FALSE(IsShown(list.Obj_MinimumPrice));
    EXPECT_EQ(list._Text_ListNone->GetText(), Words("UI.EXCHANGE.ERROR.MSG.1"));
    // Opening the list the usual way leaves the history mode, so the prices return.
    list.Open();
    EXPECT_TRUE(IsShown(list.Obj_MinimumPrice));
}

// For windows that ask for the password themselves.
TEST_F(MarketTest, APartOfAWindowTellsThatAPasswordWasTyped) {
    Open();
    const auto part = Templates::Make<ExchangeCon_TradePass>("ExchangeCon_TradePass", &market->Object());
    std::string answers;
    part->Open([&](bool confirm, uint32_t sale) { answers += fmt::format("{} {} ", confirm, sale); }, 5);
    // Only six characters are accepted. "12345" and "1234567" call nothing, "123456" adds "true 5
    // ", and the cancel afterwards adds "false 5 ". The 5 is the sale handed to Open.
    for (const char* typed : {"12345", "123456", "1234567"}) {
        part->_TradePass_Input->SetSilently(typed);
        part->ClickConfirm();
    }
    part->ClickCancel();
    EXPECT_EQ(answers, "true 5 false 5 ");
    EXPECT_TRUE(IsShown(part)) << "the window hides it";
}

TEST_F(MarketTest, ASignTellsThatRecommendationsTakeLonger) {
    // Not the fixture's own Open, because its Settle would end the request whose waiting time is
    // tested here.
    market = WindowFixture::Open<UICon_Exchange>(Kind::UICon_Exchange);
    const UILoadingControler& sign = *market->_exchangeCon_Recommand->LoadingUi;
    EXPECT_FALSE(IsShown(sign.Image_LoadingSpriteAnim));
    // 6 × 0.2 = 1.2 seconds without an answer are enough to bring up the sign, which stays hidden
    // for quick answers.
    App::RunFrames(6, 0.2f);
    EXPECT_TRUE(IsShown(sign.Image_LoadingSpriteAnim));
    Requests::EndAll(RequestEnd::Answered);
    EXPECT_FALSE(sign.Object().ActiveSelf());
}

TEST_F(MarketTest, RecommendsThingsBelowTheFavorites) {
    Open();
    const ExchangeCon_Recommand& list = *market->_exchangeCon_Recommand;
    EXPECT_TRUE(IsShown(list.On_EmptyObj)) << "nothing has come";
    SP_TRADE_Recommandation_ItemIndex news;
    news.m_ProductList[0] = KindOf(BetterSword, 3, 20);
    Arrives(news);
    // The same record with this mark fills the other list, of recently registered things. The
    // recommendations must keep BetterSword, and the price 30 shows only in the other list.
    news.m_iWorld = OtherMarketList;
    news.m_ProductList[0] = KindOf(Potion, 1, 30);
    Arrives(news);
    EXPECT_FALSE(IsShown(list.On_EmptyObj) || IsShown(list.List_ListItem[1]));
    const auto& row = list.List_ListItem[0];
    EXPECT_FALSE(IsShown(row->Image_Favorite) || IsShown(row->Text_Price));
    EXPECT_EQ(market->_exchangeCon_Recent_Regist->List_ListItem[0]->Text_Price->GetText(), "30");

    row->ClickFavorite();
    EXPECT_EQ(Sent<CP_SET_TRADE_FAVORITE>()._i32IntemIndex, BetterSword);
    SP_SET_TRADE_FAVORITE favorites;
    favorites._i32TradeFavoriteList[0] = BetterSword;
    // The star appears with the server's list of favourites; the click before it only sent the
    // request.
    Arrives(favorites);
    EXPECT_TRUE(IsShown(row->Image_Favorite));
    Settle();
    row->Click_FocusOn();
    EXPECT_EQ(Asked().m_iItemIndex, BetterSword);
    for (const bool searches : {true, false}) {
        Settle();
        // The flag decides what a click on the row does: search for the item, or ask for its sales
        // directly.
        row->IsSerch = searches;
        row->ClickListItem();
        EXPECT_EQ(Asked().m_iType, searches ? MarketAction::FindItem : MarketAction::SalesOfItem);
    }
}

TEST_F(MarketTest, AsksForOlderTradesAtTheEndOfAPage) {
    Open();
    market->ClickMainTab(ToInt(ExchangeTab::History));
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnTrades);
    SP_Trade_Sell_List page;
    page.m_iCurPage = 1;
    page.m_iLastPage = 2;
    for (int i = 0; i < Limits::MarketPage; ++i) {
        page.m_ProductList[i].m_ProductID = static_cast<uint32_t>(i + 1);
        page.m_ProductList[i].m_ItemInfo = ItemInfo_New(Potion, 0);
    }
    Requests::EndAll(RequestEnd::Answered);
    Arrives(page);
    ExchangeCon_History& history = *market->_exchangeCon_History;
    EXPECT_EQ(history.Lst_trade_Sell_Items.Count(), Limits::MarketPage);
    // Forgets the earlier requests, so the emptiness checked below speaks only of the row before
    // the last.
    Sent().Clear();
    const Ref<ListItem> row = history._infinitScroll->list_ListItem[0];
    // Index MarketPage - 2 is the row before the last and must not load anything yet. The last row
    // does, and filling it twice must still ask for page 2 and not for page 3.
    history.SetListItem(Limits::MarketPage - 2, row, true, 0);
    EXPECT_TRUE(Sent().Empty());
    history.SetListItem(Limits::MarketPage - 1, row, true, 0);
    history.SetListItem(Limits::MarketPage - 1, row, true, 0);
    EXPECT_EQ(Asked().m_iRequestPageNum, 2);
    // The request ended without a page, so reaching the end again has to repeat page 2.
    Arrives(SP_ERROR_MSG());
    history._infinitScroll->ScrollRect->SetVerticalPosition(0);
    App::RunFrames(2);
    EXPECT_EQ(Asked().m_iRequestPageNum, 2) << "it never came";

    page.m_iCurPage = 2; // something was sold, so the last trade of the first page is now the first of the second one
    // With pages of 10, the ids 1 to 10 become 10 to 19. Trade 10 is already listed and must not
    // appear twice, which leaves 19 trades, or 2 × 10 - 1.
    for (Trade_Sell_Item& trade : page.m_ProductList) trade.m_ProductID += Limits::MarketPage - 1;
    Arrives(page);
    EXPECT_EQ(history.Lst_trade_Sell_Items.Count(), 2 * Limits::MarketPage - 1);
}

TEST_F(MarketTest, FindsItemsByName) {
    Open();
    ExchangeCon_Search& search = *market->_exchangeCon_Search;
    search.Open();
    // Hands the text over as if it had been typed, and a part of the name has to be enough to find
    // the one sword.
    search.OnValueChange("무쇠 환");
    EXPECT_EQ(search.Lst_ItemIndex, List<int>{Sword});
    // Choosing a result sends the item's number rather than the typed text, and closes the search.
    search._infinitScroll->list_ListItem[0]->ClickListItem();
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::FindItem);
    EXPECT_EQ(asked.m_iItemIndex, Sword);
    EXPECT_FALSE(search.Object().ActiveSelf());
}
