// What the player sells in the market: offering it, its proceeds, and what nobody has bought.
#include "ui/market/MarketFixture.h"

#include "engine/template/Templates.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/ExchangeCon_Inven.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ListItem_Exchange_Register.h"

namespace {
// These tests play the server's part: AnswerOwnSales and AnswerTrade deliver its answers, and
// Asked gives the request that the page or its dialog has sent. Several steps of the page run over
// many frames, so a test lets frames pass between an answer and the check of what follows from it.
class OwnSalesTest : public MarketFixture {
protected:
    // Opens the dialog that offers the first item of the bag for sale.
    Ref<ExcgangeCon_Control_Enrollment> OfferTheFirst() {
        // The item must be in the bag before this is called, because the first cell is tapped
        // here. The empty answer leaves the page without sales of its own, so what follows
        // concerns the bag alone.
        OpenOwnSales();
        AnswerOwnSales({});
        EXPECT_TRUE(Tap(&market->_exchangeCon_Register->_Inven->list_itemList[0]->Object()));
        App::RunFrames(4);
        const auto dialog = manager->Find<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment);
        EXPECT_TRUE(IsShown(dialog));
        return dialog;
    }
};
} // namespace

// One pad serves all the fields, and ClickType chooses which of them the digits go to. The first
// digit after that choice replaces the old number and the next ones are appended, so 5 and 0 turn
// the price of 10 into 50.
TEST_F(OwnSalesTest, PricesAndCountsAreTyped) {
    OwnSome(Potion, 7);
    const auto dialog = OfferTheFirst();
    EXPECT_EQ(dialog->_iCurPrice, 10);
    dialog->ClickType(ToInt(ClickMode::Count));
    dialog->ClickNum(2);
    dialog->ClickType(ToInt(ClickMode::Price));
    dialog->ClickNum(5); // replaces the number that was there
    dialog->ClickNum(0);
    EXPECT_EQ(dialog->_iCurPrice, 50);
    // Added to the 50 this would be 2,000,000,050, so the price stops at its upper limit of
    // 2,000,000,000, which still fits into a signed 32-bit number.
    dialog->ClickPlus(2'000'000'000);
    EXPECT_EQ(dialog->_iCurPrice, 2'000'000'000);
    dialog->ClickType(ToInt(ClickMode::Price));
    // Text_Count shows the number that is being typed, which is the price here, in spite of its
    // name.
    EXPECT_EQ(dialog->Text_Count->GetText(), "2,000,000,000") << "choosing the field doesn't change how it is written";
    dialog->ClickZero();
    // The count is still 2, and 33,333,335 / 2 = 16,666,667.5. A 32-bit float would lose the half,
    // because between 8,388,608 and 16,777,216 it holds whole numbers only.
    dialog->ClickPlus(33'333'335);
    EXPECT_EQ(dialog->Text_CurPrice_PerUnit->GetText(), "16,666,667.5") << "for two of them, to the last diamond";
    dialog->ClickZero();
    // One less than the 10 that the dialog began with. The digits that follow go to the count, so
    // the price is still 9 when the sale is refused.
    dialog->ClickNum(9);
    dialog->ClickType(ToInt(ClickMode::Count));
    dialog->ClickNum(9);
    EXPECT_EQ(dialog->_iCurCount, 7) << "all that there are";
    dialog->ClickReadyRegist(true);
    EXPECT_TRUE(HasToast("UI.EXCHANGE.ERROR.MSG.14")) << "too cheap";
    // The reset leaves 0 in the price, not the 10 of a dialog that has just been opened, and the
    // next digit goes to the count without a ClickType before it.
    dialog->ResetElement();
    dialog->ClickNum(3);
    EXPECT_EQ(dialog->_iCurCount, 3) << "the pad is back at the count";
    EXPECT_EQ(dialog->_iCurPrice, 0);
}

TEST_F(OwnSalesTest, PutsUpAnItemOfTheBag) {
    const auto potions = OwnSome(Potion, 7);
    // Cut to 32 bits this would become 5, and the comparison with the request below would fail.
    potions->unique = 0x1'0000'0005; // longer than 32 bits
    // The bag is keyed by the unique number, and OwnSome has entered the potions under their old
    // one. They have to be entered again, or key and item would disagree.
    Game().inventoryItems_New.Clear();
    Game().inventoryItems_New.Add(potions->unique, potions);
    const auto dialog = OfferTheFirst();
    dialog->SetMarketPrice(0, 0, 0);
    dialog->ClickType(ToInt(ClickMode::Count));
    dialog->ClickNum(7);
    dialog->ClickType(ToInt(ClickMode::Price));
    dialog->ClickNum(2);
    dialog->ClickNum(1);
    EXPECT_EQ(dialog->Text_CurPrice_PerUnit->GetText(), "3");
    Settle();
    // Selling takes two steps: this one brings up the confirmation, and ClickRegistConfirm(true)
    // sends the request and closes the dialog.
    dialog->ClickReadyRegist(true);
    dialog->ClickRegistConfirm(true);
    EXPECT_FALSE(dialog->Object().ActiveSelf());
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::Register);
    EXPECT_EQ(asked.u64ItemUnique, potions->unique);
    EXPECT_EQ(asked.m_itemCount, 7);
    // The request carries the price of the whole lot, 21, and not the 3 for one potion that the
    // dialog shows beside it.
    EXPECT_EQ(asked.m_Price, 21u);
}

TEST_F(OwnSalesTest, WhatTheMarketDoesntTakeIsCovered) {
    Own(BetterSword); // its rank is too low for the market of all servers
    OpenOwnSales();
    ExchangeCon_Register& page = *market->_exchangeCon_Register;
    // Looks the cell up anew at every call, so it is still right if opening the page again changes
    // the cells.
    const auto isCovered = [&] { return IsShown(page._Inven->list_itemList[0]->_image_Blur); };
    EXPECT_FALSE(isCovered());
    market->ZoneTab = ZoneTab::World;
    page.Open();
    App::RunFrames(2);
    EXPECT_TRUE(isCovered());
    AnswerOwnSales({});
    // The click is handed to the page itself, so the refusal has to come from ClickListItem and
    // can't be owed to the cover that lies over the cell.
    page.ClickListItem(page._Inven->list_itemList[0]);
    EXPECT_TRUE(HasToast("UI.EXCHANGE.ERROR.MSG.17"));
}

TEST_F(OwnSalesTest, NoMoreArePutUpThanAreLeft) {
    const auto potions = OwnSome(Potion, 7);
    const auto dialog = OfferTheFirst();
    dialog->ClickType(ToInt(ClickMode::Count));
    dialog->ClickMax();
    potions->qtx = 4; // as when he drinks some in the meantime
    // This tells the open dialog that the bag has changed. The chosen 7 are more than the 4 that
    // are left, so the count is lowered and the dialog stays open.
    Game().UpdateItemProcess();
    EXPECT_EQ(dialog->_iCurCount, 4);
    // With none left there is no count to fall back to, so the dialog closes.
    Game().inventoryItems_New.Remove(potions->unique);
    Game().UpdateItemProcess();
    EXPECT_FALSE(dialog->Object().ActiveSelf());
}

TEST_F(OwnSalesTest, ASaleBeginsWithTheLeastPriceWhateverOthersAskFor) {
    OwnSome(Potion, 7);
    const auto dialog = OfferTheFirst();
    SP_TRADE_PRICE_INFO told;
    told._i32ItemIndex = Potion;
    told._i32Type = MarketAction::PriceForSale;
    // Three different prices, so that finding 470 in the text proves that the lowest one is shown
    // there.
    told._fAverageMonth = 600;
    told._fLastPrice = 500;
    told._fLowPrice = 470;
    Arrives(told);
    EXPECT_NE(dialog->Text_CurMinumimPrice->GetText().find("470"), std::string::npos);
    EXPECT_EQ(dialog->_iCurPrice, 10);
    dialog->ClickType(ToInt(ClickMode::Count));
    dialog->ClickMax();
    // Neither the market's 470 nor the larger count moves the price: it belongs to the whole lot
    // and isn't multiplied by 7.
    EXPECT_EQ(dialog->_iCurPrice, 10);
    // 10 for seven potions is enough to reach the confirmation, while 9 for seven is refused as
    // too cheap in PricesAndCountsAreTyped.
    dialog->ClickReadyRegist(true);
    EXPECT_TRUE(IsShown(dialog->_control_Confirm)) << "which repeats the price";
}

TEST_F(OwnSalesTest, AGuardedSaleSaysWhatItStillNeeds) {
    Row(WoodenSword).iItem_ItemRank = Limits::LeastGuardedRank;
    Own(WoodenSword);
    const auto dialog = OfferTheFirst();
    Settle(); // so that the question about the item's price counts as answered
    const char *const password = "UI.EXCHANGE.SPECIAL_PASS_HINT", *const amounts = "UI.EXCHANGE.ERROR.MSG.13";
    dialog->_Special_Check->Set(true);
    ASSERT_TRUE(Tap(&dialog->Image_Button->Object()));
    EXPECT_TRUE(HasToast(password));
    // The missing password is named first and alone. This check also makes sure that the same
    // toast further down comes from the second tap.
    EXPECT_FALSE(HasToast(amounts));
    dialog->ClickType(ToInt(ClickMode::Password));
    // Types 012345. Read as a plain number this would be 12345, one digit short, so the leading
    // zero has to count.
    for (int digit = 0; digit < 6; ++digit) dialog->ClickNum(digit);
    dialog->ClickType(ToInt(ClickMode::Price));
    dialog->ClickZero();
    ASSERT_TRUE(Tap(&dialog->Image_Button->Object()));
    EXPECT_TRUE(HasToast(amounts));
}

TEST_F(OwnSalesTest, TheBagBeginsWithWhatCanBeSold) {
    // The bound potions get into the bag before the sword, so the order expected below can't be
    // that of their arrival.
    OwnSome(Potion, 3)->boundType = true;
    Own(WoodenSword);
    OpenOwnSales();
    const auto& cells = market->_exchangeCon_Register->_Inven->list_itemList;
    EXPECT_EQ(cells[0]->itemIcon->LiveData->index, WoodenSword);
    EXPECT_EQ(cells[1]->itemIcon->LiveData->index, Potion);
}

TEST_F(OwnSalesTest, RefusesWhatCantBeSold) {
    struct Case {
        const char* Text;
        std::function<void(ItemLiveData_New& item)> Change;
        int Places = 10;
    };
    // Each case breaks one condition: the item is locked, it is bound, or there is no place for
    // another sale. The last one leaves the item as it is and sets Places to 0, where the others
    // keep the default of 10.
    const std::vector<Case> cases{
        {"UI.EXCHANGE.ERROR.MSG.4", [](ItemLiveData_New& item) { item.itemLock = ItemLock::Lock; }},
        {"UI.EXCHANGE.ERROR.MSG.5", [](ItemLiveData_New& item) { item.boundType = true; }},
        {"UI.EXCHANGE.ERROR.MSG.7", [](ItemLiveData_New&) {}, 0}};
    OpenOwnSales();
    for (const Case& test : cases) {
        const auto item = OwnSome(Potion, 3);
        test.Change(*item);
        ExchangeCon_Register& own = *market->_exchangeCon_Register;
        own._iMaxTradeCount = test.Places;
        own.UpdateItem();
        const auto cell = own._Inven->list_itemList[0];
        // Every round brings more potions and nothing empties the bag, so the first cell need not
        // hold the one that was just changed. It is put there by hand.
        cell->itemIcon->SetItemIcon(item, enum_ItemIcon_Type::Equip);
        own.ClickListItem(cell);
        App::RunFrames(4);
        EXPECT_TRUE(HasToast(test.Text)) << test.Text;
        EXPECT_FALSE(manager->CheckUIActive(Kind::UICon_Confirm_Enrollment)) << test.Text;
    }
}

// The proceeds are collected with one request after the other. A refusal ends that, and only paid sales leave the list.
TEST_F(OwnSalesTest, CollectsAllProceeds) {
    OpenOwnSales();
    AnswerOwnSales({OwnSale(Potion, 1, State::Sold, 95), OwnSale(WoodenSword, 2, State::OnSale),
                    OwnSale(Potion, 3, State::Sold, 190), OwnSale(Potion, 4, State::Sold, 5)});
    ExchangeCon_Register& own = *market->_exchangeCon_Register;
    // 95 + 190 + 5. The sword is still on sale and adds nothing.
    EXPECT_EQ(own.Text_RewardValue->GetText(), "290");
    ASSERT_TRUE(Tap(&own.Image_RewardValue->Object()));
    EXPECT_EQ(Asked().m_ProductID, 1u);
    AnswerTrade(MarketAction::Collect, SUCCESS);
    App::RunFrames(3);
    // Sale 2 isn't sold and is passed over. Sale 1 has been paid and leaves the list, so 3 of the
    // 4 rows remain.
    EXPECT_EQ(Asked().m_ProductID, 3u);
    EXPECT_EQ(own.LstExchangeMyItem.Count(), 3);
    // The refused sale 3 keeps its row, so the count stays at 3. Sale 4 is not tried any more; the
    // page asks for a fresh list instead.
    AnswerTrade(MarketAction::Collect, ENUM_ALL_ERROR_TRADE_REWARD_NOT_COM);
    App::RunFrames(3);
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales); // and no request for the proceeds of the last one
    EXPECT_FALSE(own.GetRewarding.IsRunning());
    EXPECT_EQ(own.LstExchangeMyItem.Count(), 3);
}

// Its old row in the first list must not bring it back.
TEST_F(OwnSalesTest, ShowsASaleOnceWhenItEnds) {
    OpenOwnSales();
    Trade_MyItem_New ending = OwnSale(Potion, 2, State::OnSale);
    ending.m_dwLimitTime = Game().GetTImestampNowRealTime() + 3;
    AnswerOwnSales({OwnSale(WoodenSword, 1, State::OnSale), ending});
    // This answer names the ending sale alone, so one row is left. A second visible row would be a
    // leftover of the first answer.
    AnswerOwnSales({ending});
    // Six frames of one second each, which goes beyond the limit that lies three seconds ahead.
    App::RunFrames(6, 1);
    const auto& rows = market->_exchangeCon_Register->_infinitScroll->list_ListItem;
    EXPECT_EQ(rows[0].As<ListItem_Exchange_Register>()->_TextRemainTime->GetText(),
              GameMain::GetTranslationFile("UI.EXCHANGE.SELL.TIMEOVER"));
    EXPECT_FALSE(rows[1]->Object().ActiveSelf());
}

// Layouts can bind these answers to a question of their own.
TEST_F(OwnSalesTest, TakesBackTheSaleWhoseButtonWasPressed) {
    OpenOwnSales();
    AnswerOwnSales({OwnSale(WoodenSword, 1, State::OnSale), OwnSale(Potion, 2, State::OnSale)});
    ExchangeCon_Register& page = *market->_exchangeCon_Register;
    page._control_Confirm_RemoveRegist =
        Templates::Make<Control_Confirm_RemoveRegist>("Control_Confirm_RemoveRegist", &page.Object());
    // The argument is the number of the sale and not its place in the list, which is why the
    // question names the potion.
    page.ClickListItemButton(2u);
    EXPECT_NE(page._control_Confirm_RemoveRegist->_Text_Name->GetText().find(Row(Potion).GetName(false)),
              std::string::npos);
    page.ClickRemoveRegistConfirm(false);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(IsShown(page._control_Confirm_RemoveRegist));
    // The page still knows the sale after the refusal. This second answer, given by the name of
    // its action, takes back number 2 without another press on the row.
    page.RunAction("MyListCancel_ConfirmRecive", 1);
    const auto asked = Asked();
    EXPECT_EQ(asked.m_iType, MarketAction::TakeBack);
    EXPECT_EQ(asked.m_ProductID, 2u);
}

TEST_F(OwnSalesTest, PutsUpAgainWhatHasEnded) {
    OpenOwnSales();
    Trade_MyItem_New guarded = OwnSale(WoodenSword, 3, State::Ended);
    guarded._i32TradeType = MarketTrade::Guarded;
    AnswerOwnSales({OwnSale(WoodenSword, 1, State::OnSale), OwnSale(WoodenSword, 2, State::Ended), guarded});
    ExchangeCon_Register& own = *market->_exchangeCon_Register;
    // Starts a run over several requests: the ended sales 2 and 3 are taken back one by one, then
    // the list is asked for again, and then the items are put up. Sale 1 is still running and is
    // left alone.
    own.ClickGetReBuy();
    for (uint32_t id : {2u, 3u}) {
        const auto asked = Asked();
        EXPECT_EQ(asked.m_iType, MarketAction::TakeBack);
        EXPECT_EQ(asked.m_ProductID, id);
        // Plays the server, which puts the item back into the bag before it reports success. The
        // later registration needs to find it there.
        const auto item = std::make_shared<ItemLiveData_New>(OwnSale(WoodenSword, id, State::Ended).m_ItemInfo);
        Game().inventoryItems_New.Add(item->unique, item);
        Game().warehouseItems_New.Set(item->unique, item); // would keep the player from buying, but not from this
        AnswerTrade(MarketAction::TakeBack, SUCCESS);
        App::RunFrames(2);
    }
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
    AnswerOwnSales({OwnSale(WoodenSword, 1, State::OnSale)});
    App::RunFrames(3, 0.1f);
    const auto again = Asked();
    EXPECT_EQ(again.m_iType, MarketAction::Register);
    EXPECT_EQ(again.u64ItemUnique, 9002u); // the item of the second sale
    EXPECT_EQ(again.m_Price, 500u);
    // Next would be the guarded sale. It was taken back like the other, but it isn't put up again:
    // a message tells the player, and the run ends.
    AnswerTrade(MarketAction::Register, SUCCESS);
    App::RunFrames(3, 0.1f);
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.EXCHANGE_REGIST.AUTO_REBUY_ERROR_SPECIAL_TRADE"));
    EXPECT_FALSE(own.GetReBuy.IsRunning());
}

// Others of the same item stay in the bag while the server doesn't give back the one whose sale has ended.
TEST_F(OwnSalesTest, PutsUpNothingInPlaceOfWhatStaysAway) {
    OpenOwnSales();
    const Trade_MyItem_New ended = OwnSale(Potion, 1, State::Ended);
    AnswerOwnSales({ended});
    // The same kind of item as in the ended sale, but not the one that was in it. A search by kind
    // alone would find these.
    OwnSome(Potion, 5);
    ExchangeCon_Register& own = *market->_exchangeCon_Register;
    own.ClickGetReBuy();
    EXPECT_EQ(Asked().m_iType, MarketAction::TakeBack);
    // The request to take back gets no answer. After these fifteen seconds the run goes on to the
    // list, which still names the sale as ended.
    App::RunFrames(15, 1);
    AnswerOwnSales({ended});
    App::RunFrames(3, 0.1f);
    // A registration here would mean that one of the five potions had been offered in place of the
    // missing one.
    EXPECT_EQ(Asked().m_iType, MarketAction::OwnSales);
    EXPECT_FALSE(own.GetReBuy.IsRunning());
}
