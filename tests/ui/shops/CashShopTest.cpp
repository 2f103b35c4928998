// The shop for diamonds: its tabs, limits and purchases, and the locker where goods wait.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/texts/GameNames.h"
#include "protocol/Shops.h"
#include "tables/ResultCodes.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/Control_GoodsView.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/ListItem_CashShop.h"
#include "ui/shops/UICon_CashShop.h"

namespace {
// Plays a visit to the diamond shop from both sides: a test presses rows and tabs like a player,
// hands the window the server's answers with Arrives, and checks what it asked with Sent. Open
// brings the window to the point where it shows goods, Choose takes a row through the server's
// permission to its detail, and ClickBuy there sends the purchase. How often something was bought
// is kept in the table's dic_LimitItem, which window and tests share. Rows are filled from that
// table when a tab is pressed, so a test that changes the table presses a tab again before it
// looks.
constexpr enum_UICon ShopWindow = enum_UICon::UICon_CashShop;
constexpr int DayPouch = 1, FirstStep = 3, SecondStep = 4, Draws = 103, TenDraws = 104, CoinDraws = 109;
constexpr int Potions = 201, GuardingCharms = 205;
// Positions for ClickSubTab, counted within the tab that is open, so they mean these tabs only
// after ClickMainTab has chosen Goods.
constexpr int StepsTab = 1, PouchesTab = 2; // sub tabs of the tab for goods
constexpr int EmblemDraws = 117, TenEmblemDraws = 118;

// Holds the table of goods and the open window for the tests. Each test calls Open itself, because
// some must change the table before the window reads it.
class CashShopTest : public ItemsFixture {
protected:
    // The tests reckon with this purse: 2000 coins pay for two potions at 900 but not for three,
    // and the 100 free diamonds lower the mileage that a purchase brings. A test that needs a
    // purse without such bounds sets its own amount.
    void SetUp() override {
        ItemsFixture::SetUp();
        table = &TextDataHolder::GetTextData_CashShop();
        ShowToasts();
        Game().money = 2000;
        Game().rubies = 500;
        Game().freeDia = 100;
    }
    // Opens the window and gives it the answer it waits for, with the goods in the list counted as
    // bought so many times. It has to return void, because ASSERT_TRUE leaves the function with a
    // plain return.
    void Open(std::initializer_list<std::pair<int, uint8_t>> bought = {}) {
        shop = WindowFixture::Open<UICon_CashShop>(ShopWindow);
        ASSERT_TRUE(shop);
        EXPECT_FALSE(IsShown(shop)); // the shop waits for the server's answer
        SP_CashShopInfo answer;
        int place = 0;
        // The pairs fill the slots of the answer from the front without gaps; the slots behind
        // them keep their defaults.
        for (const auto& [goods, times] : bought) {
            answer.CashShopInfo_Limit[place].CSIDX = goods;
            answer.CashShopInfo_Limit[place].byVar = times;
            ++place;
        }
        answer.iMileage = 1234;
        Arrives(answer);
        // The request made by opening is ended and then forgotten, so that Sent() shows a test
        // just what its own presses have asked.
        Requests::EndAll(RequestEnd::Answered);
        App::RunFrames(2);
        Sent().Clear();
    }
    // Eleven frames of one second each.
    static void WaitInVain() { App::RunFrames(11, 1); } // longer than a request waits for its answer
    // The goods that the player sees, in their order.
    List<Ref<ListItem_CashShop>> Rows() const {
        List<Ref<ListItem_CashShop>> shown;
        // Rows are used again for other goods and some are out of use. ActiveInHierarchy also
        // leaves out a row whose group is hidden, although the row itself may still be switched
        // on.
        for (const auto& group : shop->ListItem_CashShopGroup_Goods)
            for (const auto& row : group->ListItem_CashShop)
                if (row->Object().ActiveInHierarchy()) shown.Add(row);
        return shown;
    }
    List<int> Listed() const {
        List<int> goods;
        for (const Ref<ListItem_CashShop>& row : Rows()) goods.Add(row->Index);
        return goods;
    }
    // True when all of the goods are in view, whatever else is listed. Negated with several goods
    // it would already hold if one of them were absent, so the tests negate it with a single one.
    bool AreListed(std::initializer_list<int> goods) const {
        const List<int> listed = Listed();
        return std::ranges::all_of(goods, [&](int each) { return listed.Contains(each); });
    }
    // Gives null for goods that are not in view, and the callers use the result at once, so the
    // right tab must be open. Look the row up again after a change of tab, since the same row may
    // then show other goods.
    Ref<ListItem_CashShop> RowOf(int goods) const {
        for (const Ref<ListItem_CashShop>& row : Rows())
            if (row->Index == goods) return row;
        return nullptr;
    }
    // Presses the row, checks that permission is asked for these goods, and answers with the
    // result. The default 0 permits the purchase and opens the detail; an error code refuses it.
    // The detail is one object that belongs to the window, so a reference from an earlier call
    // still serves after the next one.
    Control_GoodsDetail& Choose(int goods, int result = 0) {
        RowOf(goods)->ClickListItem();
        EXPECT_EQ(Sent<CP_Cash_Confirm>().CashShopID, goods);
        SP_Cash_Confirm answer;
        answer.Result = result;
        Arrives(answer);
        Requests::EndAll(RequestEnd::Answered);
        return *shop->Control_GoodsDetail;
    }

    // Belongs to TextDataHolder. It is fetched after the base SetUp, which reads the tables anew,
    // so changes made by one test do not reach the next.
    TextData_CashShop* table = nullptr;
    // Null until Open has run.
    Ref<UICon_CashShop> shop;
};
} // namespace

TEST_F(CashShopTest, ListsWhatIsSoldUnderItsTabs) {
    Open({{DayPouch, 2}});
    EXPECT_TRUE(IsShown(shop));
    EXPECT_EQ(shop->_MileageText->GetText(), "1,234");
    EXPECT_TRUE(AreListed({DayPouch, GuardingCharms}) && !AreListed({Potions})) << "what is recommended";
    // The label has words before the count, so the comparison starts at the bracket. Without a
    // bracket substr would throw, which fails the test as well.
    EXPECT_EQ(RowOf(DayPouch)->Text_LimitCnt->GetText().substr(RowOf(DayPouch)->Text_LimitCnt->GetText().find('(')),
              "(2/3)");

    shop->ClickMainTab(ToInt(CashShopUITab::Growth));
    EXPECT_TRUE(AreListed({Draws, TenDraws, CoinDraws}));
    // The pictures are counted some frames after the change of tab. One left over from the goods
    // that the row showed before would make the count two.
    App::RunFrames(3);
    // Each row has a single picture.
    for (int goods : Listed()) EXPECT_EQ(RowOf(goods)->IconContainer->ChildCount(), 1) << goods;
    // The table gives the number of a sub tab, not its position. IndexOf turns the number into the
    // place of the button.
    const int ofEmblems = table->m_dicTextData_CashShop[EmblemDraws]->iCashShop_SubTab;
    shop->SubTab[shop->_SubTabList.IndexOf(ofEmblems)]->Click();
    EXPECT_TRUE(AreListed({EmblemDraws, TenEmblemDraws}) && !AreListed({Draws})) << "each kind of draw has its tab";
}

TEST_F(CashShopTest, LimitsBeginAnewInTheMorningWhileTheShopIsOpen) {
    Open({{DayPouch, 2}});
    Arrives(SP_PURCHASE_LIST()); // the server tells the limits of stores then
    Sent<CP_CashShopInfo>();
    // This answer names no goods, and the pouch falls from 2 of 3 to 0 of 3: an answer replaces
    // the old counts and is not added to them.
    Arrives(SP_CashShopInfo());
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(2);
    EXPECT_NE(RowOf(DayPouch)->Text_LimitCnt->GetText().find("(0/3)"), std::string::npos);
    shop->Close();
    Sent().Clear();
    // With the window closed the same message asks for nothing, as there is nobody to show the
    // limits to.
    Arrives(SP_PURCHASE_LIST());
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(CashShopTest, SomeGoodsAreSoldForATimeOnly) {
    Open();
    const uint32_t now = Game().GetTImestampNowRealTime();
    auto& goods = *table->m_dicTextData_CashShop[Potions];
    // The sale starts a minute from now, so the potions must not be listed yet.
    goods.uSaleStartTimestamp = now + 60;
    shop->ClickMainTab(ToInt(CashShopUITab::Convenience));
    EXPECT_FALSE(AreListed({Potions}));
    // A start of 0 sets no bound. With an end an hour away the potions are on sale, and their row
    // shows that the time is limited.
    goods.uSaleStartTimestamp = 0;
    goods.uSaleEndTimestamp = now + 3600;
    shop->ClickSubTab(0);
    EXPECT_TRUE(IsShown(RowOf(Potions)->Image_TimeBg));
}

TEST_F(CashShopTest, GoodsStandInTheirOrderForAllLevels) {
    constexpr int StrongPotions = 220;
    Open();
    shop->ClickMainTab(ToInt(CashShopUITab::Convenience));
    const auto order = [this](int goods) { return table->m_dicTextData_CashShop[goods]->iCashShop_Order; };
    // Compares the order numbers of the table, not the numbers of the goods. Neighbours with the
    // same order pass, since only a step down counts as unsorted.
    EXPECT_TRUE(std::ranges::is_sorted(Listed(), {}, order));
    EXPECT_TRUE(AreListed({Potions, StrongPotions}));
}

TEST_F(CashShopTest, LocksGoodsThatThePlayerMayNotBuy) {
    Open();
    shop->ClickMainTab(ToInt(CashShopUITab::Goods));
    shop->ClickSubTab(StepsTab);
    EXPECT_FALSE(IsShown(RowOf(FirstStep)->Image_InActive));
    EXPECT_TRUE(IsShown(RowOf(SecondStep)->Image_InActive));
    // A locked row must not even ask the server for permission.
    RowOf(SecondStep)->ClickListItem();
    EXPECT_TRUE(Sent().Empty());

    table->dic_LimitItem.Set(FirstStep, 7); // more often than is allowed now
    // Filling the rows cuts the count of 7 down to the limit of 1. That is used up, so the first
    // step locks, and this in turn opens the second.
    shop->ClickSubTab(StepsTab);
    EXPECT_TRUE(IsShown(RowOf(FirstStep)->Image_InActive));
    EXPECT_FALSE(IsShown(RowOf(SecondStep)->Image_InActive));
    EXPECT_EQ(table->dic_LimitItem[FirstStep], 1) << "the limit of now";
}

TEST_F(CashShopTest, SomeGoodsAreForLevels) {
    constexpr int Pouch = 6;
    Open();
    shop->ClickMainTab(ToInt(CashShopUITab::Goods));
    auto& goods = *table->m_dicTextData_CashShop[Pouch];
    // Levels as the table gives them; a negative one is the highest level.
    constexpr int From30 = 30, UpTo30 = -30, ForAll = 0;
    // Both bounds include the level they name: 30 is open from level 30 on, and -30 is open up to
    // level 30 and locked from 31.
    const struct {
        int Needed, Level;
        bool IsLocked;
    } cases[] = {{From30, 29, true}, {From30, 30, false}, {UpTo30, 30, false}, {UpTo30, 31, true}, {ForAll, 1, false}};
    for (const auto& each : cases) {
        // Puts both values into one number: 30 and 29 give 30029, while -30 and 31 give -29969.
        SCOPED_TRACE(each.Needed * 1000 + each.Level);
        goods.iCashShop_LimitCondition_Value = each.Needed;
        me->level = each.Level;
        shop->ClickSubTab(PouchesTab);
        EXPECT_EQ(IsShown(RowOf(Pouch)->Image_InActive), each.IsLocked);
    }
    goods.iCashShop_LimitCondition_Value = From30;
    me->level = 29;
    // Fills the row while he is at level 29, so it is locked. No tab is pressed after this; the
    // news alone has to unlock it.
    shop->ClickSubTab(PouchesTab);
    me->level = 30;
    News::Tell(Refresh::Level);
    EXPECT_FALSE(IsShown(RowOf(Pouch)->Image_InActive)) << "he has risen while he looks";
}

TEST_F(CashShopTest, GoodsForATitleNameIt) {
    constexpr int Pouch = 6, Title = 5;
    Open();
    shop->ClickMainTab(ToInt(CashShopUITab::Goods));
    auto& goods = *table->m_dicTextData_CashShop[Pouch];
    goods.iCashShop_LimitCondition_Value = Title;
    goods.iCashShop_LimitCondition_Type = GoodsCondition::Title;
    shop->ClickSubTab(PouchesTab);
    EXPECT_EQ(RowOf(Pouch)->ConditionText(), GameNames::GetMyungho(Title) + " 이상");
    // The same value 5 is a title under one type of condition and the number of other goods under
    // this one, so the type decides whether it may be put into words.
    goods.iCashShop_LimitCondition_Type = GoodsCondition::StepUp;
    shop->ClickSubTab(PouchesTab);
    EXPECT_EQ(RowOf(Pouch)->ConditionText(), "") << "the value names other goods";
}

TEST_F(CashShopTest, BuysAsManyAsCanBePaid) {
    Open();
    shop->ClickMainTab(ToInt(CashShopUITab::Convenience));
    Control_GoodsDetail& detail = Choose(Potions);
    ASSERT_TRUE(detail.Object().ActiveInHierarchy());
    EXPECT_EQ(detail.list_GoodsDetail[0]->DataKey, Potion);
    // The count starts at 1, so this asks for 11. 2000 coins pay for two at 900, which makes
    // 1,800, and the count stops there with a message.
    detail.CountPlus(10);
    EXPECT_EQ(detail._Count, 2); // two pieces for 900 each
    EXPECT_TRUE(HasToast("UI.CASHSHOP.ERROR.MSG.7"));
    EXPECT_EQ(detail.Text_Price->GetText(), "1,800");
    detail.OnInputCountEndEdit("0");
    EXPECT_EQ(detail._Count, 1);
    Game().money = 1'000'000;
    // The order matters: "abc" is no number and leaves the 7 from the case before. An empty field
    // means 1, and 250 is cut to 100, as is 9999999999, which no 32-bit number could hold. A
    // million coins pay for more than 1100 potions, so money sets no bound here. The last case
    // leaves the 3 that is bought below.
    for (const auto& [typed, count] :
         {std::pair{"7", 7}, {"abc", 7}, {"250", 100}, {"", 1}, {"9999999999", 100}, {"3", 3}}) {
        detail.OnInputCountEndEdit(typed);
        EXPECT_EQ(detail._Count, count) << typed;
        EXPECT_EQ(detail.Input_Count->GetText(), ToText(count));
    }
    detail.ClickBuy();
    const auto asked = Sent<CP_BuyCashShop>();
    EXPECT_EQ(asked.iCSIDX, Potions);
    EXPECT_EQ(asked.iBuyCnt, 3);
    EXPECT_FALSE(manager->SkipsDrawShows()) << "the next draw has its show";
    // An answer with its default values is a success.
    Arrives(SP_BuyCashShop());
    EXPECT_FALSE(detail.Object().ActiveSelf());
    EXPECT_TRUE(IsShown(shop->Control_Storage)); // the locker, where the goods wait
}

TEST_F(CashShopTest, CountsPurchasesAgainstTheLimit) {
    // Price and mileage are set before the window opens, so it works with these numbers from the
    // start.
    auto& goods = *table->m_dicTextData_CashShop[FirstStep];
    goods.iCashShop_Price_PlayStore = 300;
    goods.iCashShop_GainMileage = 15;
    Open({{FirstStep, 0}});
    shop->ClickMainTab(ToInt(CashShopUITab::Goods));
    shop->ClickSubTab(StepsTab);
    Control_GoodsDetail& detail = Choose(FirstStep);
    // One may be bought and none has been, so the typed 2 becomes 1, and one more press on plus
    // changes nothing.
    detail.OnInputCountEndEdit("2");
    EXPECT_EQ(detail._Count, 1);
    EXPECT_TRUE(HasToast("UI.CASHSHOP.ERROR.MSG.5"));
    detail.CountPlus(1);
    EXPECT_EQ(detail._Count, 1);
    // Only paid diamonds count: 200 of the 300 are paid, and 15 * 200 / 300 is 10.
    EXPECT_EQ(detail.Text_Mileage->GetText(), "10") << "300 diamonds bring 15, but 100 of them came for free";
    detail.ClickBuy();
    // Until the answer is there, no second purchase may start.
    EXPECT_FALSE(manager->CanBuyAgain());
    Arrives(SP_BuyCashShop());
    EXPECT_EQ(table->dic_LimitItem[FirstStep], 1);
    EXPECT_TRUE(IsShown(RowOf(FirstStep)->Image_InActive));
    EXPECT_FALSE(IsShown(RowOf(SecondStep)->Image_InActive));
    RowOf(FirstStep)->ClickListItem();
    EXPECT_TRUE(HasToast("UI.Cashstore.Tag.PurchaseLimit")) << "a press tells why";

    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    shop->ClickSubTab(StepsTab);
    // The server says that the sale is over, and the row locks although its own limit is not used
    // up.
    Choose(SecondStep, ENUM_ALL_ERROR_CASH_CONFIRM_SALE_END);
    EXPECT_TRUE(IsShown(RowOf(SecondStep)->Image_InActive));
    // The lock must outlast a new filling of the rows, so it cannot be kept in the row's picture
    // alone.
    shop->ClickSubTab(StepsTab);
    EXPECT_TRUE(IsShown(RowOf(SecondStep)->Image_InActive));
}

TEST_F(CashShopTest, ALateAnswerCountsForWhatWasBought) {
    Open({{DayPouch, 0}, {FirstStep, 0}});
    shop->ClickMainTab(ToInt(CashShopUITab::Goods));
    Choose(DayPouch).ClickBuy();
    // The request has stopped waiting, but the purchase still has no answer and holds back the
    // next one.
    WaitInVain();
    Sent().Clear();
    shop->ClickSubTab(StepsTab);
    // Opens the detail directly, without asking for permission, so that the test is about the
    // second purchase alone.
    shop->Control_GoodsDetail->Open(RowOf(FirstStep), FirstStep);
    shop->Control_GoodsDetail->ClickBuy();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.Awaited"));
    // The answer doesn't name the goods. The count has to go to the pouch that was asked for, not
    // to the goods in the detail now.
    Arrives(SP_BuyCashShop());
    EXPECT_EQ(table->dic_LimitItem[DayPouch], 1);
    EXPECT_EQ(table->dic_LimitItem[FirstStep], 0);
}

TEST_F(CashShopTest, ALatePermissionOffersNothingElse) {
    Open({{DayPouch, 0}, {FirstStep, 0}});
    // Both answers come too late: the permission must not open the detail, and the refusal must
    // not change the list now in view.
    for (int result : {SUCCESS, ENUM_ALL_ERROR_CASH_CONFIRM_SALE_END}) {
        SCOPED_TRACE(result);
        shop->ClickMainTab(ToInt(CashShopUITab::Goods));
        RowOf(DayPouch)->ClickListItem();
        Sent<CP_Cash_Confirm>();
        WaitInVain();
        shop->ClickSubTab(StepsTab); // the same rows show other goods now
        const List<int> listed = Listed();
        SP_Cash_Confirm answer;
        answer.Result = result;
        Arrives(answer);
        EXPECT_FALSE(IsShown(shop->Control_GoodsDetail));
        EXPECT_EQ(Listed(), listed);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
    }
}

TEST_F(CashShopTest, ALateAnswerDoesntOpenTheShopAgain) {
    Open({{DayPouch, 0}});
    shop->ClickMainTab(ToInt(CashShopUITab::Goods));
    Choose(DayPouch).ClickBuy();
    WaitInVain();
    shop->Close();
    // The purchase did succeed, so the player is told, but the closed window stays closed.
    Arrives(SP_BuyCashShop());
    EXPECT_FALSE(IsShown(shop));
    EXPECT_TRUE(HasToast("UI.CASHSHOP.SUCCESS.MSG.1"));
}

TEST_F(CashShopTest, SeveralDrawsRunWithoutTheirShow) {
    // Enough diamonds that the price doesn't hold the count below 3.
    Game().rubies = 100'000;
    Open({{Draws, 0}});
    shop->ClickMainTab(ToInt(CashShopUITab::Growth));
    Control_GoodsDetail& detail = Choose(Draws);
    detail.CountPlus(2);
    detail.ClickBuy();
    EXPECT_EQ(Sent<CP_BuyCashShop>().iBuyCnt, 3);
    // Set for three draws at once. Three potions in BuysAsManyAsCanBePaid leave it unset, so the
    // count alone doesn't decide.
    EXPECT_TRUE(manager->SkipsDrawShows());
    SP_BuyCashShop refusal;
    refusal.iResult = ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
    Arrives(refusal);
    EXPECT_FALSE(manager->SkipsDrawShows()) << "none will come";

    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    Choose(Draws).CountPlus(2);
    detail.ClickBuy();
    Arrives(SP_BuyCashShop());
    // The refusal counted nothing, and this answer stands for one of the three draws, so the count
    // goes from 0 to 1 and not to 3.
    EXPECT_EQ(table->dic_LimitItem[Draws], 1) << "each has a request of its own";
}

TEST_F(CashShopTest, GoodsThatHoldNothingElseAreListedThemselves) {
    constexpr int Move = 403;
    // Goods with nothing inside give one line with their own name, so the list isn't empty.
    const List<GoodsContent> contents = ContentsOf(*table->m_dicTextData_CashShop[Move]);
    ASSERT_EQ(contents.Count(), 1);
    EXPECT_EQ(contents[0].Name, "서버 이전권");
}

TEST_F(CashShopTest, TheNumberOfEquipmentIsItsEnhancement) {
    const auto line = [](int item, int number) {
        return ItemContent(*TextDataHolder::GetTextData_ItemInfo().Find(item), number, false).Name;
    };
    // With the number 0 both kinds of item give the bare name. Otherwise equipment puts the number
    // in front as its enhancement, and a potion has it behind as a count of pieces.
    EXPECT_EQ(line(WoodenSword, 3), "3+ " + line(WoodenSword, 0));
    EXPECT_EQ(line(Potion, 3), line(Potion, 0) + " 3개");
    _TextData_CashShop swords; // what the shop sells itself comes in pieces
    swords.dicCashShop_Product.Add(WoodenSword, 2);
    EXPECT_EQ(ContentsOf(swords)[0].Name, line(WoodenSword, 0) + " 2개");
}

TEST_F(CashShopTest, SellsAgainWhatHasNoLimit) {
    // Bought once already, which would use up a limit of one; without a limit the count must not
    // lock the potions.
    Open({{Potions, 1}});
    shop->ClickMainTab(ToInt(CashShopUITab::Convenience));
    Choose(Potions).ClickBuy();
    EXPECT_EQ(Sent<CP_BuyCashShop>().iCSIDX, Potions);
}

TEST_F(CashShopTest, TakesGoodsOutOfTheLocker) {
    Open();
    SP_CashShopLockerList list;
    constexpr uint32_t First = 11, Second = 12, Gone = 99; // entries of the locker
    // Slot 2 stays empty and slot 3 repeats an entry. Neither may add anything: once First is
    // taken out, just Second is left.
    list.cashShopLocker[0] = {First, Potions};
    list.cashShopLocker[1] = {Second, DayPouch};
    list.cashShopLocker[3] = {Second, DayPouch}; // the server has sent this entry twice
    Arrives(list);
    EXPECT_TRUE(IsShown(shop->_Badge_Storage));
    shop->ClickLockerOpen();
    Control_Storage& locker = *shop->Control_Storage;
    // An entry that is not in the locker asks for nothing.
    locker.ItemGain(Gone);
    EXPECT_TRUE(Sent().Empty());
    locker.ItemGain(First);
    EXPECT_EQ(Sent<CP_CashShopLockerOut>().uLockerUnique, First);
    // The answer names no entry, so the locker has to remember which one it asked for.
    Arrives(SP_CashShopLockerOut());
    EXPECT_EQ(table->StorageDataList_Return(), List<int>{static_cast<int>(Second)});
    locker.AllItemGain();
    EXPECT_EQ(Sent<CP_CashShopLockerOut>().iType, ToInt(ItemGainType::All));
    Arrives(SP_CashShopLockerOut());
    EXPECT_TRUE(IsShown(locker._Obj_NoneList));
    EXPECT_FALSE(IsShown(shop->_Badge_Storage));
    EXPECT_FALSE(locker.Button_Type1_AllGain->TakesTouches);
}
