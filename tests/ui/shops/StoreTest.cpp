// Stores of the village: selling, buying, and buying up to a chosen stock.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/Numbers.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "game/Define.h"
#include "game/News.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "tables/ResultCodes.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ListItem_Store.h"
#include "ui/items/ShownText.h"
#include "ui/shops/ListItem_AutoShop.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

namespace {
using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;

// These numbers pick a keeper's goods from the table. Opening a store takes such a number together
// with InField, and a request to buy from the deal carries InField.
constexpr int Herbalist = 3002, Smith = 3003;
constexpr uint32_t InField = 77;                               // the keeper's id in the field, whichever store is open
constexpr int PotionRow = 1, StrongPotionRow = 2, HatRow = 11; // rows of the shop's table

// Drives the store through a deal: Open, then Offer or Choose fills DealItemList, Confirm sends
// it, and an answer from Arrives empties or keeps it. The store opens for selling;
// ChangeShopState(true) turns it to buying, which tests do before they call Choose. The window,
// the bag and the purse in Game() and the shop's table are shared state, and after a change from
// outside the window learns of it through News or UpdateItemProcess.
class StoreTest : public ItemsFixture {
protected:
    // Gives the tests round numbers to reckon with: a weight limit of 1000, 1000 coins and no tax.
    void SetUp() override {
        ItemsFixture::SetUp();
        // The herbalist's other goods would only be in the way here.
        auto& goods = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New;
        // Goes through the keys and not the table itself, because rows are removed on the way.
        // Rows 1 to 9 stay, and so do the smith's, among them the hat in row 11.
        for (int row : goods.Keys())
            if (row > 9 && goods[row]->iNPCShop_NpcIndex == Herbalist) goods.Remove(row);
        Game().inventoryLimitWeight = 1000;
        Game().itax_NpcShop = 0;
        Game().money = 1000;
        ShowToasts();
        // An empty list of purchases: nothing has been bought today.
        Arrives(SP_PURCHASE_LIST());
    }
    // Opens the store of this keeper and forgets the requests that opening made, so that a test
    // sees its own alone.
    void Open(int npc) {
        manager->UIOpen_Store(InField, npc);
        App::RunFrames(4);
        store = manager->Find<UICon_Store>(Kind::UICon_Store);
        ASSERT_TRUE(store && manager->IsUIConActive(Kind::UICon_Store));
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
    }
    // Puts so many of a stack into the deal, for sale.
    void Offer(const Item& item, int count) { store->DeadItemAdd(count, 0, item->unique); }
    // Puts so many of these goods into the deal, to be bought.
    void Choose(int row, int count) { store->DeadItemAdd(count, row, 0); }
    // Presses the button of the deal and says yes to the question that follows. Where a refusal is
    // expected, the tests call BuyOrSell alone.
    void Confirm() {
        store->BuyOrSell();
        Agree();
    }
    // On an earlier visit, the player has chosen what he always wants to have.
    static void Want(const List<ItemShopBuy>& wishes) {
        SP_RequestShopAutoList saved;
        // Slots behind the wishes keep their defaults.
        for (int i = 0; i < wishes.Count(); ++i) {
            saved.iProductID[i] = wishes[i].iProductID;
            saved.iProductCnt[i] = wishes[i].iProductCnt;
        }
        Arrives(saved);
    }
    // A row of the shop's table, which a test can change: SetUp reads the tables anew.
    static _TextData_NPCShopInfo_New& Goods(int row) {
        return *TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New[row];
    }

    // The most that he can carry without getting too weak to fight.
    static int MostWeight() { return static_cast<int>(DEFINE::WeightLimit) * Game().inventoryLimitWeight / 100; }

    // Each character may buy so many of these goods a day.
    static void Limit(int row, int most) {
        // Sets the rule only. How many he has already bought is kept apart, in
        // Game().dic_NpcShopInfo_Limit, and a row without an entry there counts as not bought.
        Goods(row).iCashShop_LimitType1 = BuyingLimit::PerCharacter;
        Goods(row).iCashShop_LimitType2 = BuyingLimit::Day;
        Goods(row).iCashShop_LimitCnt = most;
    }

    // Null until Open has run.
    Ref<UICon_Store> store;
};
} // namespace

TEST_F(StoreTest, GoodsStandAsInTheTableAlsoThoseForOthers) {
    Open(Herbalist);
    EXPECT_EQ(store->Lst_ShopIndex, (List<int>{1, 2, 3, 4, 5, 6, 7, 8, 9}));
}

TEST_F(StoreTest, SellsPartsOfStacks) {
    const Item hides = OwnSome(Hide, 30), hat = Own(Hat);
    Open(Herbalist);
    Offer(hides, 10);
    Offer(hides, 25); // he doesn't have as many
    Offer(hat, 1);
    // Both offers of hides joined into one entry: 10 and 25 would be 35, cut to the 30 that he
    // has. The hat is the second entry.
    ASSERT_EQ(store->DealItemList.Count(), 2);
    EXPECT_EQ(store->DealItemList[0].Cnt, 30);
    // The bag shows what the deal leaves over, here 30 - 30.
    EXPECT_EQ(store->_InvenScroll->list_ListItem[0].As<ListItem_Item_S>()->itemIcon->LiveData->qtx, 0);
    const int hide = Row(Hide).iItem_SellingPrice;
    EXPECT_EQ(store->Text_Coin->GetText(), std::to_string(30 * hide + Row(Hat).iItem_SellingPrice));
    // Negative, since a sale makes the bag lighter. A hide weighs 1, so 30 hides count as 30.
    EXPECT_EQ(store->AdjustWeight, -(30 + Row(Hat).iItem_Weight));

    // A press on an entry takes it out of the deal.
    store->NpcShopDealListItem[1]->ClickItem();
    EXPECT_EQ(store->Coin, 30 * hide);
    hides->qtx = 20; // as when he uses some in the meantime
    // The deal must not hold more than the bag does, so its 30 hides become 20 and the price falls
    // with them.
    Game().UpdateItemProcess();
    EXPECT_EQ(store->Coin, 20 * hide);
    Confirm();
    const auto asked = Sent<CP_ShopSell>();
    EXPECT_EQ(asked.ItemShopSell[0].u64ItemUnique, hides->unique);
    EXPECT_EQ(asked.ItemShopSell[0].iItemCnt, 20);
    // The hat was taken out again, so the second slot of the request stays empty.
    EXPECT_EQ(asked.ItemShopSell[1].iItemCnt, 0);
    Arrives(SP_ShopSell());
    EXPECT_TRUE(store->DealItemList.Empty());
    // All 20 hides that were left are sold, so the stack is gone and not just smaller.
    EXPECT_EQ(Game().inventoryItems_New.Keys(), (List<uint64_t>{hat->unique}));
}

TEST_F(StoreTest, ARefusedSaleStaysInTheDeal) {
    const Item hides = OwnSome(Hide, 30);
    Open(Herbalist);
    Offer(hides, 10);
    Confirm();
    SP_ShopSell refusal;
    refusal.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(refusal);
    EXPECT_EQ(store->DealItemList.Count(), 1);
    EXPECT_EQ(hides->qtx, 30);
    // The refusal has to end the wait as well, or the player could do nothing more.
    EXPECT_TRUE(Locks().empty());
}

TEST_F(StoreTest, TheDealShowsWhatIsBound) {
    const Item hides = OwnSome(Hide, 30);
    hides->boundType = true;
    Open(Herbalist);
    Offer(hides, 10);
    EXPECT_TRUE(store->NpcShopDealListItem[0]->ItemIcon->boundType);
}

TEST_F(StoreTest, SeesAtOnceThatOneCanPay) {
    Game().money = 0;
    Open(Herbalist);
    const auto first = store->_infinitScroll_Shop->list_ListItem[0].As<ListItem_Store>();
    const Image& button = *first->Button_Buy->GetComponent<Image>();
    const Color lacking = first->Text_Price->GetColor();
    // Kept as a copy, because button is a reference and shows the new picture after the news.
    const std::string grey = button.SpriteName();
    Game().money = 1'000'000; // as when he has sold something
    News::Tell(Refresh::Coins);
    EXPECT_NE(first->Text_Price->GetColor(), lacking);
    EXPECT_NE(button.SpriteName(), grey);
}

TEST_F(StoreTest, CountsTokensAsSoonAsTheyAreEarned) {
    constexpr int Token = ToInt(enum_CoinType::WorldHuntGoods);
    // Changed before the store opens, so that its rows are filled with this currency.
    Goods(PotionRow).iNPCShop_PriceType = Token;
    Open(Herbalist);
    store->ChangeShopState(true);
    Choose(PotionRow, 1);
    const auto first = store->_infinitScroll_Shop->list_ListItem[0].As<ListItem_Store>();
    const Color lacking = first->Text_Price->GetColor(), lackingForDeal = store->Text_Coin->GetColor();
    // Exactly the price of one, which is just enough. Both the row and the sum of the deal must
    // change their colour.
    Game().Dic_WorldHuntGoods.Set(Token, Goods(PotionRow).iNPCShop_Price);
    News::Tell(Refresh::Coins);
    EXPECT_NE(first->Text_Price->GetColor(), lacking);
    EXPECT_NE(store->Text_Coin->GetColor(), lackingForDeal);
}

TEST_F(StoreTest, ADealPaidInThingsTellsWhetherTheyAreEnough) {
    const int price = Goods(HatRow).iNPCShop_Price;
    Own(Hide)->qtx = price; // enough for one hat
    Goods(HatRow).iNPCShop_PriceType = ToInt(enum_CoinType::Item);
    Goods(HatRow).iNPCShop_PriceIndex = Hide;
    Open(Smith);
    store->ChangeShopState(true);
    Choose(HatRow, 1);
    // Coin holds the sum in whatever the goods cost, here in hides.
    ASSERT_EQ(store->Coin, price);
    const Color enough = store->Text_Coin->GetColor();
    // Two hats cost twice the hides that he has, so the sum changes its colour.
    Choose(HatRow, 1);
    EXPECT_NE(store->Text_Coin->GetColor(), enough);
}

TEST_F(StoreTest, TakesAwayWhatWasSoldHoweverLateTheAnswerIs) {
    const Item hides = OwnSome(Hide, 30), hat = Own(Hat);
    Open(Herbalist);
    Offer(hides, 30);
    Confirm();
    // From here on the deal no longer matches the request that is on its way.
    store->DealContainerInit(); // the player has chosen other goods by then
    Offer(hat, 1);
    // The screen is free again after the wait, but the sale is still without an answer.
    App::RunFrames(11, 1);
    ASSERT_TRUE(Locks().empty());
    Sent().Clear();
    Confirm();
    EXPECT_TRUE(Sent().Empty()) << "the answer could be for either";
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.Awaited"));
    // The late answer takes away the hides of the request. Going by the deal instead would take
    // the hat, which was never sold.
    Arrives(SP_ShopSell());
    EXPECT_EQ(Game().inventoryItems_New.Keys(), (List<uint64_t>{hat->unique}));
}

TEST_F(StoreTest, TicksWhatCanBeSoldAsAWhole) {
    const Item hides = OwnSome(Hide, 30), locked = Own(Hide), worn = Own(Hat);
    // One stack is locked and the hat is worn, so of the three items only the 30 hides can be
    // ticked.
    locked->itemLock = ItemLock::Lock;
    Wear(worn, static_cast<ItemEquipPos_New>(Row(Hat).iItem_EquipLoc));
    Open(Herbalist);
    store->ClickAllSellMode(true);
    // With nothing ticked, the button tells the player to choose something first.
    store->BuyOrSell();
    EXPECT_TRUE(HasToast("UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
    for (int i = 0; i < 3; ++i) store->_InvenScroll->list_ListItem[i]->ClickListItem();
    EXPECT_EQ(store->_Dic_AllSell.Keys(), (List<uint64_t>{hides->unique}));
    EXPECT_TRUE(HasToast("UI.SHOP.ERROR.MSG.6"));
    Confirm();
    EXPECT_EQ(Sent<CP_ShopSell>().ItemShopSell[0].iItemCnt, 30);
    Arrives(SP_ShopSell());
    EXPECT_FALSE(store->_bAllSellMode);
    // The locked hide and the worn hat are left.
    EXPECT_EQ(Game().inventoryItems_New.Count(), 2);
}

TEST_F(StoreTest, SomeRanksAreSoldOneByOneOnly) {
    using enum enum_ItemRank_Harvolen;
    const Item hat = Own(Hat);
    // The ranks follow no simple bound: Legend can be sold in this way although Rare and Hero
    // can't.
    for (const auto& [rank, goes] :
         {std::pair(Uncommon, true), {Rare, false}, {Hero, false}, {Legend, true}, {Cash, false}}) {
        // The rank belongs to the table's row, so the same hat has a new rank in each round.
        Row(Hat).iItem_ItemRank = static_cast<int>(rank);
        EXPECT_EQ(ItemLiveData_New::CheckCanSellAll(hat), goes) << Row(Hat).iItem_ItemRank;
    }
}

TEST_F(StoreTest, SaysWhatKeepsThePlayerFromBuying) {
    Open(Smith);
    const Item load = Own(Hide);
    const int price = Goods(HatRow).iNPCShop_Price, less = price - 1;
    // Leaves a weight of 2, which is less than a hat weighs.
    const int nearlyAll = MostWeight() - 2; // he can carry a little more, but no hat
    const std::string lacks = Words("SYSTEM.ERROR.NeedMoney");
    // An empty refusal means that the hat goes into the deal. Each refused case lacks one thing: a
    // coin too few is not made up for by enough diamonds, nor a diamond too few by coins, and 2
    // bought of 2 leaves none for today.
    const struct {
        enum_CoinType Currency;
        int Money, Diamonds, Weight, Bought;
        std::string Refusal;
    } cases[] = {
        {enum_CoinType::Coin, price, 0, 1, 0, ""},
        {enum_CoinType::Coin, less, price, 1, 0, lacks + fmt::format(" (엽전 {} / {})", less, price)},
        {enum_CoinType::Pay_Dia, 0, price, 1, 0, ""},
        {enum_CoinType::Pay_Dia, price, less, 1, 0, lacks + fmt::format(" (유료 다이아 {} / {})", less, price)},
        {enum_CoinType::Coin, price, 0, nearlyAll, 0, Words("SYSTEM.ERROR.Heavy")},
        {enum_CoinType::Coin, price, 0, 1, 2, Words("UI.SHOP.ERROR.MSG.4")},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.Refusal);
        Goods(HatRow).iNPCShop_PriceType = ToInt(each.Currency);
        Limit(HatRow, 2);
        Game().dic_NpcShopInfo_Limit.Set(HatRow, each.Bought);
        Game().money = each.Money;
        Game().rubies = each.Diamonds;
        load->qtx = each.Weight;
        // Empties the deal, so that a hat from the case before neither counts against the limit
        // nor adds to the price.
        store->DealContainerInit();
        store->ClickShopItem(HatRow);
        EXPECT_EQ(store->DealItemList.Count(), each.Refusal.empty() ? 1 : 0);
        if (!each.Refusal.empty()) {
            EXPECT_TRUE(IsTold(each.Refusal));
        }
    }
}

TEST_F(StoreTest, AsksForAsManyAsFitBesideTheDeal) {
    Row(Potion).iItem_Weight = 10;
    Row(Potion + 1).iItem_Weight = 5;
    OwnSome(Hide, MostWeight() - 15); // leaves room for one of each
    Open(Herbalist);
    store->ChangeShopState(true);
    Choose(StrongPotionRow, 1);
    store->ClickShopItem(PotionRow);
    // Of the 15 that are left the strong potion in the deal takes 5, and the other 10 carry one
    // potion of weight 10.
    EXPECT_EQ(Shown<ConfirmManager_Calculator>(Kind::UICon_Confirm_Calculator)->_iMaxValue, 1);
}

TEST_F(StoreTest, TheDealFollowsTheTax) {
    Open(Herbalist);
    store->ChangeShopState(true);
    Choose(PotionRow, 10);
    const int64_t before = store->Coin;
    // The tax is in percent, so 100 doubles the price. The deal is reckoned anew with the news,
    // without a press.
    Game().itax_NpcShop = 100;
    News::Tell(Refresh::Tax);
    EXPECT_EQ(store->Coin, 2 * before);
    EXPECT_EQ(store->Text_Coin->GetText(), std::to_string(2 * before));
}

TEST_F(StoreTest, BuysADealAsAWhole) {
    const Item potions = OwnSome(Potion, 5);
    Game().itax_NpcShop = 10;
    Open(Herbalist);
    store->ChangeShopState(true);
    store->BuyOrSell();
    EXPECT_TRUE(HasToast("UI.NPCSHOP.MESSAGE.REGISTER_BUY"));
    Choose(PotionRow, 10);
    Choose(PotionRow, 2);
    Choose(StrongPotionRow, 1);
    // The tax is added to each piece and rounded down before it is multiplied: a price of 15 would
    // become 16, and twelve pieces 192 instead of 198.
    const auto price = [](int row) { return Goods(row).iNPCShop_Price * 11 / 10; }; // with the tax of a tenth
    // The two choices of the same row join into one entry of 10 + 2.
    const int whole = 12 * price(PotionRow) + price(StrongPotionRow);
    EXPECT_EQ(store->Coin, whole);
    Game().money = 100;
    store->BuyOrSell();
    EXPECT_TRUE(IsTold(Words("SYSTEM.ERROR.Coin.Use.1") + fmt::format(" (100 / {})", whole)));
    Game().money = 1000;
    Confirm();
    const auto asked = Sent<CP_SHOPBUY_ALL>();
    EXPECT_EQ(asked.npcFieldUnique, InField);
    EXPECT_EQ(asked.itemShopBuy[0].iProductCnt, 12);
    EXPECT_EQ(asked.itemShopBuy[1].iProductID, StrongPotionRow);

    SP_SHOPBUY_ALL answer;
    ItemInfo_New grown(Potion, 0), fresh(Potion + 1, 0);
    // The stack keeps its id, and the answer gives its new size and not what was added: 5 and 12
    // make 17.
    grown.i64unique = potions->unique;
    grown._ui32Count = 17;
    // A new id makes a new stack in the bag.
    fresh.i64unique = 900;
    fresh._ui32Count = 1;
    answer.itemInfo[0] = grown;
    answer.itemInfo[1] = fresh;
    Arrives(answer);
    // The item that the test has held since the start is changed itself and not replaced by
    // another.
    EXPECT_EQ(potions->qtx, 17);
    EXPECT_TRUE(Game().inventoryItems_New.Contains(900));
    EXPECT_TRUE(store->DealItemList.Empty());
    EXPECT_TRUE(Locks().empty());
}

TEST_F(StoreTest, EachPieceOfEquipmentTakesAPlace) {
    // Two free places, so three hats are cut to two. They share one entry of the deal but take a
    // place each.
    Game().inventoryCnt = 2;
    Open(Smith);
    store->ChangeShopState(true);
    Choose(HatRow, 3);
    ASSERT_EQ(store->DealItemList.Count(), 1);
    EXPECT_EQ(store->DealItemList[0].Cnt, 2);
    // The deal has used up both places, so this adds nothing and tells why.
    Choose(HatRow, 1);
    EXPECT_TRUE(HasToast("SYSTEM.INVENTORY.ERROR.MSG.1"));
    EXPECT_EQ(store->NpcShopDealListItem[0]->Text_Cnt->GetText(), "2");
}

// The dialog that asks how many buys them at once, without the deal.
TEST_F(StoreTest, BuysOneKindOfGoodsAtOnce) {
    Limit(PotionRow, 9);
    Game().dic_NpcShopInfo_Limit.Set(PotionRow, 1);
    Open(Herbalist);
    // The dialog knows only the row. The request below still carries the keeper and his id in the
    // field, which come from the open store.
    StragyClass_SingleBuy_FormShop dialog(PotionRow);
    struct Case {
        int Count;
        int64_t Money;
        int Carried;
        const char* Refusal; // null where the message also tells the sums
    };
    // Each case fails for one reason: no pieces at all, a limit of 1 for the weight, and no coins.
    const Case cases[]{
        {0, 1000, 1000, "UI.SHOP.ERROR.MSG.5"}, {3, 1000, 1, "SYSTEM.ERROR.Heavy"}, {3, 0, 1000, nullptr}};
    for (const Case& each : cases) {
        SCOPED_TRACE(each.Count);
        Game().money = each.Money;
        Game().inventoryLimitWeight = each.Carried;
        dialog.UICon_Confirm_ItemQtx_Result(each.Count);
        EXPECT_TRUE(Sent().Empty());
        EXPECT_TRUE(!each.Refusal || HasToast(each.Refusal));
    }
    // The last case has left the weight limit at 1000, so just the money has to be put back.
    Game().money = 1000;
    dialog.UICon_Confirm_ItemQtx_Result(3);
    const auto asked = Sent<CP_ShopBuy>();
    EXPECT_EQ(asked.iNpcIndex, Herbalist);
    EXPECT_EQ(asked.uNpcFieldUnique, InField);
    EXPECT_EQ(asked.ItemShopBuy.iProductID, PotionRow);
    EXPECT_EQ(asked.ItemShopBuy.iProductCnt, 3);

    SP_ShopBuy refused;
    refused.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(refused);
    // A refused purchase doesn't count, so the one from before stays the only one.
    EXPECT_EQ(Game().dic_NpcShopInfo_Limit.Get(PotionRow), 1);
    SP_ShopBuy bought;
    bought.ItemInfo = ItemInfo_New(Goods(PotionRow).iNPCShop_ItemIndex, 0);
    bought.ItemInfo._ui32Count = 3;
    // An id of the item, which has nothing to do with the equal number of the keeper.
    bought.ItemInfo.i64unique = 77;
    dialog.UICon_Confirm_ItemQtx_Result(3);
    Arrives(bought);
    EXPECT_EQ(Game().inventoryItems_New[77]->qtx, 3);
    // One from before and three now.
    EXPECT_EQ(Game().dic_NpcShopInfo_Limit.Get(PotionRow), 4);
}

// A layout of the store can have smaller rows for what is always bought.
TEST_F(StoreTest, TheSmallerRowSetsTheStockToo) {
    Open(Herbalist);
    const auto row = Templates::Make<ListItem_Store_Favorite>("ListItem_Store_Favorite", &store->Object());
    row->Fill(Goods(PotionRow), 9999, 5);
    EXPECT_EQ(row->Text_CurValue->GetText(), "5");
    row->slider->SetValue(5000);
    // The stock stops at 3000, although the row was filled with 9999 as well.
    EXPECT_EQ(row->Text_CurValue->GetText(), "3,000");
    // The new stock waits here as a change that is not saved yet.
    EXPECT_EQ(store->_Dic_ReadyChangeAutoShopIndex.Get(PotionRow), 3000);
}

TEST_F(StoreTest, AFullBagOnlyTakesWhatJoinsAStack) {
    constexpr int Held = 5, MostInStack = 20;
    OwnSome(Potion, Held);
    Row(Potion).iItem_OverlapMaxCnt = MostInStack;
    // The potions take the only place, so a strong potion has nowhere to go. More potions fit onto
    // the stack, up to 20 - 5 = 15.
    Game().inventoryCnt = 1;
    EXPECT_EQ(MostToBuy(Goods(StrongPotionRow)).WhyNone, Words("SYSTEM.INVENTORY.ERROR.MSG.1"));
    EXPECT_EQ(MostToBuy(Goods(PotionRow)).Most, MostInStack - Held);
}

TEST_F(StoreTest, KeepsUpTheStockThatThePlayerWants) {
    const Item potions = OwnSome(Potion, 20);
    Open(Herbalist);
    Want({{PotionRow, 50}, {HatRow, 1}}); // hats are sold elsewhere
    store->ClickAutoBuyList();
    ASSERT_EQ(store->DealItemList.Count(), 1);
    // He wants 50 and has 20, so 30 are missing. The hat is left out without a message.
    EXPECT_EQ(store->DealItemList[0].Cnt, 30);
    potions->qtx = 60;
    // The deal is made anew with each press: with 60 potions he has more than the 50, and the 30
    // from before go out again.
    store->ClickAutoBuyList();
    EXPECT_TRUE(store->DealItemList.Empty());
    EXPECT_TRUE(HasToast("UI.NPC_SHOP.AUTO_BUY.OVER"));
}

TEST_F(StoreTest, EquipmentThatThePlayerHasIsNoStock) {
    // One hat is in the bag and one is wanted, and still one is bought. With potions the stack in
    // the bag would have counted.
    Own(Goods(HatRow).iNPCShop_ItemIndex)->qtx = 1;
    Open(Smith);
    Want({{HatRow, 1}});
    store->ClickAutoBuyList();
    ASSERT_EQ(store->DealItemList.Count(), 1);
    EXPECT_EQ(store->DealItemList[0].Goods, HatRow);
}

TEST_F(StoreTest, AStockThatIsEditedStaysWhileItsRowShowsOtherGoods) {
    Open(Herbalist);
    Want({{PotionRow, 50}});
    store->ClickAutoBuySetting();
    const auto row = store->_infinitScroll_AutoShop->list_ListItem[0].As<ListItem_AutoShop>();
    row->slider->SetValue(700);
    // Puts the second goods into the same row, as scrolling does. They have no wish, so the slider
    // must not keep the 700.
    store->SetListItem(1, row, true, store->_infinitScroll_AutoShop->Type);
    EXPECT_EQ(row->slider->Value(), 0);
    // The limit for a day bounds what he buys, not the stock that he wishes for, so the 700 must
    // come back uncut.
    Limit(PotionRow, 3); // he can't buy as many now
    store->SetListItem(0, row, true, store->_infinitScroll_AutoShop->Type);
    EXPECT_EQ(row->slider->Value(), 700);
    store->SetAutoShopList();
    const auto asked = Sent<CP_SET_SHOPAUTOLIST>();
    EXPECT_EQ(asked.iProductID[0], PotionRow);
    EXPECT_EQ(asked.iProductCnt[0], 700);
    EXPECT_EQ(asked.iProductID[1], 0) << "goods that nobody wants take no room in the request";
    Arrives(SP_SET_SHOPAUTOLIST());
    // Only now does the edited stock count as saved, and the list of goods comes back into view.
    EXPECT_EQ(store->_Dic_AutoShopIndex[PotionRow], 700);
    EXPECT_TRUE(store->Store_ItemList->ActiveSelf());
}

TEST_F(StoreTest, LeavesOutGoodsThatNobodyKnows) {
    auto& table = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New;
    for (int book = 4; book <= 9; ++book) table.Remove(book); // without these books all goods are in view
    _TextData_NPCShopInfo_New broken = Goods(PotionRow);
    // The row carries the same number as its key in the table, so the unknown item is all that is
    // wrong with it.
    broken.iNPCShop_Index = 99;
    broken.iNPCShop_ItemIndex = 4'000'000;
    table.Add(99, &broken);
    Open(Herbalist);
    // Opening the store takes the row out of the table itself and not just out of the list.
    EXPECT_FALSE(table.Contains(99));
    // More frames show that the list stays whole when it is drawn again.
    App::RunFrames(40, 1.0 / 60);
    EXPECT_EQ(store->Lst_ShopIndex, (List<int>{1, 2, 3}));
}

TEST_F(StoreTest, SaysWhenTheDealHoldsAllThatMayBeBought) {
    Limit(StrongPotionRow, 3);
    Game().dic_NpcShopInfo_Limit.Set(StrongPotionRow, 1);
    Game().money = 1000;
    Open(Herbalist);
    store->ChangeShopState(true);
    Choose(StrongPotionRow, 5);
    // Three a day with one already bought leaves 2, so the 5 are cut.
    EXPECT_EQ(store->DealItemList.First().Cnt, 2);
    // What lies in the deal counts as bought, so nothing is left to ask for and the deal stays as
    // it is.
    store->ClickShopItem(StrongPotionRow);
    EXPECT_TRUE(HasToast("UI.SHOP.ERROR.MSG.4"));
    EXPECT_EQ(store->DealItemList.First().Cnt, 2);
}

TEST_F(StoreTest, BuysWholeRanks) {
    Limit(StrongPotionRow, 5);
    Game().dic_NpcShopInfo_Limit.Set(StrongPotionRow, 2);
    Open(Herbalist);
    store->ClickBulk(true);
    App::RunFrames(4);
    const auto many = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::NpcShop_Buy);
    ASSERT_TRUE(many);
    many->ClickGrade(enum_ItemRank_Harvolen::Normal);
    // Goods without a limit are chosen once; with a limit of 5 and 2 bought, all 3 that remain are
    // chosen.
    EXPECT_EQ(many->itemList->CurCount.Get(PotionRow), 1);
    EXPECT_EQ(many->itemList->CurCount.Get(StrongPotionRow), 3); // as many as may be bought in a day
    Game().money = 1;
    store->BuyOrSell();
    // The sum is left open, as the test is about the coins that he has.
    EXPECT_TRUE(IsTold(Words("SYSTEM.ERROR.Coin.Use.1") + " (1 / "));
    Game().money = 1000;
    Confirm();
    EXPECT_EQ(Sent<CP_SHOPBUY_ALL>().itemShopBuy[0].iProductID, PotionRow);
    SP_SHOPBUY_ALL answer;
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(answer);
    // After a refusal the choice stays, so that the player can try again; a success closes the
    // window.
    EXPECT_FALSE(many->itemList->CurCount.Empty());
    answer.iResult = SUCCESS;
    Arrives(answer);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_TradeList));
}

TEST_F(StoreTest, WhatSalesBringIsShownInCoinsWhateverTheGoodsCost) {
    // With all goods priced in diamonds, a picture kept from buying would show up in the sale.
    for (const auto& [id, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
        goods->iNPCShop_PriceType = ToInt(enum_CoinType::Pay_Dia);
    Game().rubies = 1000;
    Own(Hide);
    Open(Herbalist);
    store->ClickBulk(true);
    App::RunFrames(4);
    const auto many = BulkWindow();
    EXPECT_FALSE(IsShown(many->Text_price)) << "nothing is chosen";
    many->ClickGrade(enum_ItemRank_Harvolen::Normal);
    const std::string diamond = many->Image_Coin->SpriteName();
    many->Close();
    // The same window opens again, now for selling, and must change its picture from diamonds to
    // coins.
    store->ClickBulk(false);
    App::RunFrames(4);
    EXPECT_TRUE(IsShown(many->Text_price));
    EXPECT_NE(many->Image_Coin->SpriteName(), diamond);
    EXPECT_EQ(many->Image_Coin->SpriteName(), manager->GetSprite_Goods(enum_CostType::Coin)->Name);
}

TEST_F(StoreTest, GoodsOfAStoreTellTheirPriceAndLimit) {
    auto row = Templates::Make<ListItem_Store>("ListItem_Store", canvas);
    // Made by hand and not part of the table, so the row has to take all it shows from what it is
    // given.
    _TextData_NPCShopInfo_New goods;
    goods.iNPCShop_Index = 7;
    goods.iNPCShop_ItemIndex = Potion;
    goods.iNPCShop_Price = 1234;
    goods.iNPCShop_PriceType = ToInt(enum_CoinType::Mileage);
    goods.iCashShop_LimitType1 = BuyingLimit::PerServer;
    goods.iCashShop_LimitType2 = BuyingLimit::Day;
    goods.iCashShop_LimitCnt = 3;
    row->SetListItem_Shop(goods, false);
    EXPECT_EQ(ShownText(row->Text_Price), "1,234");
    // Without an entry for these goods the limit isn't shown, although they have one.
    EXPECT_EQ(ShownText(row->Text_BuyLimit), "(hidden)");
    Game().dic_NpcShopInfo_Limit.Set(7, 2);
    row->SetListItem_Shop(goods, false);
    EXPECT_EQ(ShownText(row->Text_BuyLimit), "서버당 일일 구매 제한 : 2 / 3");
    Game().dic_NpcShopInfo_Limit.Set(7, 3);
    row->SetListItem_Shop(goods, false);
    // With 3 of 3 the text begins with a colour, so its first seven letters are compared.
    EXPECT_EQ(ShownText(row->Text_BuyLimit).substr(0, 7), "<color=");
    Limit(StrongPotionRow, 3);
    for (const int bought : {2, 3}) {
        Game().dic_NpcShopInfo_Limit.Set(StrongPotionRow, bought);
        row->SetListItem_Shop(Goods(StrongPotionRow), false);
        // The picture appears when the limit is reached, not one purchase earlier.
        EXPECT_EQ(row->Image_Unsold->Object().ActiveSelf(), bought == 3) << bought;
    }
    // No item has this number, so the row hides itself instead of showing goods without a name.
    goods.iNPCShop_ItemIndex = 4'000'000;
    row->SetListItem_Shop(goods, false);
    EXPECT_FALSE(row->Object().ActiveSelf());
}
