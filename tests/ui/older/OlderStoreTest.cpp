// The older store of an NPC: what its keeper says, and what players buy and sell there.
#include "ui/older/OlderScreenTest.h"

#include "ItemNumbers.h"
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "game/News.h"
#include "protocol/Shops.h"
#include "tables/ResultCodes.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/tutorial/TutorialSpots.h"
#include "ui/shops/NpcShopDealListItem.h"

namespace {
constexpr int Druggist = 3002, DrugRow = 1; // the keeper, and the first of his goods
constexpr uint32_t InField = 77;            // the keeper's id in the field

// Opens the store for a player with 1000 coins, no tax and plenty of room in the bag, so money
// alone limits what he can buy. A test presses rows, makes the deal with BuyOrSell, answers the
// question with Confirm, reads the request and then puts in the server's answer. Default answers
// stand for success.
class OlderStoreTest : public OlderScreenTest {
protected:
    void SetUp() override {
        OlderScreenTest::SetUp();
        Game().inventoryLimitWeight = 10'000;
        Game().inventoryCnt = 100;
        Game().itax_NpcShop = 0;
        Game().money = 1000;
        ShowToasts();
        OwnCharacter()->level = 50;
        // An empty list of purchases says that nothing has been bought yet, so no goods are used
        // up at the start.
        Arrives(SP_PURCHASE_LIST());
    }
    NpcShopUIContainer& OpenStore() {
        root->NpcShopOpen(Druggist, InField);
        App::RunFrames(3);
        // What the store asks for on opening counts as answered and is then forgotten. Otherwise
        // it would still be waiting or turn up among the requests of a test.
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
        return *root->NpcShopUIContainer_;
    }
    void Confirm() {
        // The question appears some frames after the press. If it doesn't, the ASSERT ends only
        // this method, and the test that called it goes on.
        App::RunFrames(2);
        ASSERT_TRUE(root->ConfirmManager_->Object().ActiveSelf());
        root->ConfirmManager_->ClickConfirm();
        App::RunFrames(2);
    }
    // The row of the drug in the list of goods.
    static Ref<NpcShopListItem> DrugIn(const NpcShopUIContainer& store) {
        // Only rows that are shown count. If the drug isn't among them the result is null, so the
        // tests assert it before they use the row.
        for (const Ref<NpcShopListItem>& row : store.NpcShopListItem_List)
            if (IsShown(row) && row->NpcShopIndex == DrugRow) return row;
        return nullptr;
    }
    // The cell of one of the player's own items.
    static Ref<InvenListItem> CellOf(const ItemLiveData_New& item, const NpcShopUIContainer& store) {
        // The result is null when the item isn't on the shown page. Callers use the cell at once,
        // so they must have the right page open.
        for (const Ref<InvenListItem>& cell : store.InvenListItem_List)
            if (IsShown(cell) && cell->KeyUnique == item.unique) return cell;
        return nullptr;
    }
};
} // namespace

TEST_F(OlderStoreTest, SellersAndTeachersGreet) {
    constexpr int Teacher = 38;
    PackWriter sounds;
    // The pack has a single clip whose name is a wildcard, so any name that is asked for finds it.
    // The name the source then carries tells which voice was wanted.
    sounds.Add("*", AudioClip::PackType, "{}");
    DataHolder::Instance().AssetBundle_Audio = ContentPack::OpenBytes(sounds.Bytes());
    const Ref<AudioSource> voice = Game().voiceAudioSource = Game().Object().AddComponent<AudioSource>();
    const auto heard = [&] { return voice->Clip ? voice->Clip->Name : ""; };
    root->NpcShopOpen(Druggist, InField);
    // Just the beginning is compared, since a keeper may have several greetings that differ at the
    // end.
    EXPECT_TRUE(heard().starts_with("joomo_hello_")) << heard();
    root->SkillShopOpen(Teacher);
    EXPECT_TRUE(heard().starts_with("hunjang_voice_0")) << heard();
    // The holder is shared and outlives this test, so the made-up pack has to be taken out again.
    DataHolder::Instance().AssetBundle_Audio = nullptr;
}

TEST_F(OlderStoreTest, GoodsAreBoughtForThePriceThatIsShown) {
    NpcShopUIContainer& store = OpenStore();
    const auto row = DrugIn(store);
    ASSERT_TRUE(row);
    const int price = std::stoi(row->Text_Price->GetText());
    row->ClickItem(); // the first press only chooses the item
    EXPECT_EQ(store.Text_Coin->GetText(), "0");
    row->ClickItem();
    store.DealAdd(10);
    // The second press put one in and DealAdd ten more, which makes eleven.
    EXPECT_EQ(store.Text_Coin->GetText(), std::to_string(price * 11));
    store.DealAdd(999'999); // as many as the player can pay for
    // Whole coins only: at a price of 30, say, 1000 coins pay for 33, and the deal would show 990.
    const int most = 1000 / price;
    // The sum can be exactly 1000, which is written with a comma. That is why it is formatted here
    // and not simply turned into text.
    EXPECT_EQ(store.Text_Coin->GetText(), FormatNumber(most * price, "#,##0"));
    store.BuyOrSell();
    Confirm();
    const auto asked = Sent<CP_SHOPBUY_ALL>();
    EXPECT_EQ(asked.npcFieldUnique, InField);
    EXPECT_EQ(asked.itemShopBuy[0].iProductID, DrugRow);
    EXPECT_EQ(asked.itemShopBuy[0].iProductCnt, most);
    SP_SHOPBUY_ALL answer;
    // A refusal for want of room leaves the deal as it is, so the player can lower the number or
    // try again without choosing everything anew.
    answer.iResult = ENUM_ALL_ERROR_ITEM_SHOPBUY_SLOT_ERROR;
    Arrives(answer);
    EXPECT_NE(store.Text_Coin->GetText(), "0") << "fewer of them may still fit";
    store.BuyOrSell();
    Confirm();
    // Success empties the deal, and the sum falls back to 0.
    Arrives(SP_SHOPBUY_ALL());
    EXPECT_EQ(store.Text_Coin->GetText(), "0");
}

TEST_F(OlderStoreTest, AnOpenStoreFollowsTheTaxAndTheNewDay) {
    _TextData_NPCShopInfo_New& drug = *TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New[DrugRow];
    // The drug may be bought once. The next line says that it has been, so the store must open
    // with it marked as bought up.
    drug.iCashShop_LimitType1 = drug.iCashShop_LimitCnt = 1;
    Game().dic_NpcShopInfo_Limit.Set(DrugRow, 1);
    const auto row = DrugIn(OpenStore());
    ASSERT_TRUE(row && IsShown(row->Image_Limit));
    row->ClickInfo();
    EXPECT_FALSE(IsShown(root->NpcShopUIContainer_->InnerDetailUIContainer)) << "goods that are bought up are dead";
    const int price = std::stoi(row->Text_Price->GetText());
    // The tax changes only in the records. The open store learns of it by the news, and the row
    // found earlier must show the new price without being opened again.
    Game().itax_NpcShop = 100;
    News::Tell(Refresh::Tax);
    EXPECT_GT(std::stoi(row->Text_Price->GetText()), price);
    // The empty list replaces the purchases that were noted, and the goods can be bought again.
    Arrives(SP_PURCHASE_LIST());
    EXPECT_FALSE(IsShown(row->Image_Limit)) << "a new day has begun";
    row->ClickItem();
    // New prices refill the rows. The mark on the chosen goods must outlast that.
    News::Tell(Refresh::Tax);
    EXPECT_TRUE(IsShown(root->NpcShopUIContainer_->Image_ShopSelected)) << "the player has chosen it";
}

TEST_F(OlderStoreTest, LessonsFindItsControls) {
    using Step = enum_TutorialProcess;
    OpenStore();
    for (const Step step : {Step::ItemSell2, Step::ItemSell3, Step::ItemBuy1, Step::ItemBuy2, Step::ItemBuy3}) {
        // A fresh one for each step, so no step can lean on what an earlier one has found.
        TutorialSpots::Own nothing;
        const Ref<SceneObject> control = TutorialSpots::Choose(step, nothing);
        // Being active itself isn't enough: a control inside a hidden part couldn't be pressed, so
        // all its parents have to be active too.
        EXPECT_TRUE(control && control->ActiveInHierarchy()) << ToInt(step);
    }
}

TEST_F(OlderStoreTest, PartOfAStackIsSold) {
    const auto furs = OwnSome(Hide, 30);
    NpcShopUIContainer& store = OpenStore();
    EXPECT_FALSE(IsShown(store.Button_Bundle)) << "he is buying";
    // A press on one of his own things turns the store from buying to selling, which brings up the
    // button for selling many at once.
    CellOf(*furs, store)->ClickItem();
    EXPECT_TRUE(IsShown(store.Button_Bundle));
    // The press above only chose the furs and put none in, so the deal holds ten and not eleven.
    store.DealAdd(10);
    const int each = Row(Hide).iItem_SellingPrice;
    EXPECT_EQ(store.Text_Coin->GetText(), std::to_string(10 * each));
    store.NpcShopDealListItem_List[0]->ClickItem();
    EXPECT_TRUE(IsShown(store.Image_ItemSelected));
    // Another page of the bag drops the selection but not the deal: the ten furs are still sold
    // below.
    store.SetShopList(NpcShopUIContainer::Equipment);
    EXPECT_FALSE(IsShown(store.Image_ItemSelected)) << "the next press chooses it again, and doesn't take it out";
    store.BuyOrSell();
    Confirm();
    const auto asked = Sent<CP_ShopSell>();
    EXPECT_EQ(asked.ItemShopSell[0].u64ItemUnique, furs->unique);
    EXPECT_EQ(asked.ItemShopSell[0].iItemCnt, 10);
    // The count falls only when the answer comes: 30 - 10 = 20. The rest stays under the same
    // unique number.
    Arrives(SP_ShopSell());
    EXPECT_EQ(furs->qtx, 20);
}

TEST_F(OlderStoreTest, AllMaterialsAreSoldAtOnceButThoseThatAreLocked) {
    // Two stacks of the same kind, so that only the lock tells them apart, and a hat as equipment
    // that must not go with the materials.
    const auto furs = OwnSome(Hide, 20), locked = OwnSome(Hide, 5), hat = Own(Hat);
    locked->itemLock = ItemLock::Lock;
    NpcShopUIContainer& store = OpenStore();
    store.ClickBundleDeleteState();
    // The method takes a grade of equipment. A value of -1 takes none of it and ticks the
    // materials alone.
    constexpr int NoEquipment = -1;
    store.ClickBundleDeleteGrade(NoEquipment);
    EXPECT_TRUE(IsShown(CellOf(*furs, store)->Image_Check));
    EXPECT_FALSE(IsShown(CellOf(*locked, store)->Image_Check));
    EXPECT_FALSE(IsShown(CellOf(*hat, store)->Image_Check));
    store.ClickBundleDelete();
    // Twenty furs count. The five that are locked would raise the sum if they were taken along by
    // mistake.
    const int price = 20 * Row(Hide).iItem_SellingPrice;
    EXPECT_NE(root->ConfirmManager_->Text_Content->GetText().find(std::to_string(price)), std::string::npos);
    Confirm();
    const auto asked = Sent<CP_ShopSell>();
    EXPECT_EQ(asked.ItemShopSell[0].iItemCnt, 20);
    // A count of 0 marks an unused entry, so nothing but the furs is in the request.
    EXPECT_EQ(asked.ItemShopSell[1].iItemCnt, 0);
    Arrives(SP_ShopSell());
    // A stack that is sold as a whole leaves the bag entirely, and the way of selling many ends
    // with it.
    EXPECT_FALSE(Game().inventoryItems_New.Contains(furs->unique));
    EXPECT_FALSE(IsShown(store.BundleDeleteBg));
}
