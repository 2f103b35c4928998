// The older store of an NPC, the older cash shop, and the dots of their menu.
#include "ui/older/OlderScreenTest.h"

#include "ItemNumbers.h"
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "protocol/Castles.h"
#include "protocol/Shops.h"
#include "tables/ResultCodes.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderBadge.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/ListItem_CashShop.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Plays through purchases, sales and the cash shop as a conversation with the server: a test opens
// a window, chooses a row, confirms the question, reads the packet that was sent and then hands in
// the answer. SetUp gives the player fixed money, weight and level, which the expected amounts
// rest on. OpenStore and Confirm run frames so that windows and dialogs are ready before the next
// step. Opening also ends pending requests, and the later tests do the same before they ask for
// something new.
constexpr int Druggist = 3002, DrugRow = 1; // who sells, and the first thing on offer
constexpr int DayPouch = 1;                 // of the cash shop

class OlderShopsTest : public OlderScreenTest {
protected:
    // The base has to come first, since it makes the screen and the game objects that are changed
    // here. Without tax the prices stay those of the goods, and 1000 coins limit how many can be
    // bought.
    void SetUp() override {
        OlderScreenTest::SetUp();
        process = Game().networkProcess.get();
        Game().inventoryLimitWeight = 10'000;
        Game().inventoryCnt = 100;
        Game().itax_NpcShop = 0;
        Game().money = 1000;
        Game().bsystemmsg = true;
        Game()._FieldObjectManage->GetMyPC()->level = 50;
        Arrives(SP_PURCHASE_LIST());
    }
    // 77 is the number of this seller in the field, which a purchase must send back. Ending the
    // requests and clearing the packets leaves just what the test itself causes.
    NpcShopUIContainer& OpenStore() {
        root->NpcShopOpen(Druggist, 77);
        App::RunFrames(3);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
        return *root->NpcShopUIContainer_;
    }
    // A failed ASSERT leaves this helper but not the test that called it, which then goes on.
    void Confirm() {
        App::RunFrames(2);
        ASSERT_TRUE(root->ConfirmManager_->Object().ActiveSelf());
        root->ConfirmManager_->ClickConfirm();
        App::RunFrames(2);
    }
    // Hidden rows are skipped, since they may still hold older values. Without a match the result
    // is an empty reference of the row's type, which the caller can test.
    template <typename Rows>
    static auto RowWith(const Rows& rows, auto fits) {
        for (const auto& row : rows)
            if (IsShown(row) && fits(*row)) return row;
        return typename std::decay_t<decltype(rows[0])>();
    }
    NetworkProcess* process = nullptr;
};
} // namespace

TEST_F(OlderShopsTest, SellersAndTeachersGreet) {
    constexpr int Teacher = 38;
    // The sounds come from a pack that is made in memory, so the test needs no files of audio.
    // What follows the beginning of a clip's name is left open.
    PackWriter sounds;
    sounds.Add("*", AudioClip::PackType, "{}");
    DataHolder::Instance().AssetBundle_Audio = ContentPack::OpenBytes(sounds.Bytes());
    const Ref<AudioSource> voice = Game().voiceAudioSource = Game().Object().AddComponent<AudioSource>();
    const auto heard = [&] { return voice->Clip ? voice->Clip->Name : ""; };
    root->NpcShopOpen(Druggist, 77);
    EXPECT_TRUE(heard().starts_with("joomo_hello_")) << heard();
    root->SkillShopOpen(Teacher);
    EXPECT_TRUE(heard().starts_with("hunjang_voice_0")) << heard();
    // The holder is shared and outlives this test, so the pack is taken out again.
    DataHolder::Instance().AssetBundle_Audio = nullptr;
}

TEST_F(OlderShopsTest, GoodsAreBoughtForThePriceThatIsShown) {
    NpcShopUIContainer& store = OpenStore();
    const auto row = RowWith(store.NpcShopListItem_List, [](const auto& each) { return each.NpcShopIndex == DrugRow; });
    ASSERT_TRUE(row);
    const int price = std::stoi(row->Text_Price->GetText());
    // The first click chooses the row with an amount of 0, and the second adds one. Together with
    // the 10 below that makes 11 pieces.
    row->ClickItem(); // chooses it
    EXPECT_EQ(store.Text_Coin->GetText(), "0");
    row->ClickItem();
    store.DealAdd(10);
    EXPECT_EQ(store.Text_Coin->GetText(), std::to_string(price * 11));
    store.DealAdd(999'999); // as many as the money allows
    // The division drops the rest: at a price of 30 it would give 33 pieces for 990 coins. The
    // text needs the separator of thousands, since a price that divides 1000 gives 1,000.
    const int most = 1000 / price;
    EXPECT_EQ(store.Text_Coin->GetText(), FormatNumber(most * price, "#,##0"));
    store.BuyOrSell();
    Confirm();
    const auto asked = Sent<CP_SHOPBUY_ALL>();
    EXPECT_EQ(asked.npcFieldUnique, 77u);
    EXPECT_EQ(asked.itemShopBuy[0].iProductID, DrugRow);
    EXPECT_EQ(asked.itemShopBuy[0].iProductCnt, most);
    SP_SHOPBUY_ALL answer;
    // A refusal keeps the chosen amount so that the player can lower it and try again; the later
    // success sets it to 0.
    answer.iResult = ENUM_ALL_ERROR_ITEM_SHOPBUY_SLOT_ERROR;
    Arrives(answer);
    EXPECT_NE(store.Text_Coin->GetText(), "0") << "fewer of them may still fit";
    store.BuyOrSell();
    Confirm();
    Arrives(SP_SHOPBUY_ALL());
    EXPECT_EQ(store.Text_Coin->GetText(), "0");
}

TEST_F(OlderShopsTest, ThingsAreSoldOneByOneOrManyAtOnce) {
    const auto furs = Own(Hide, 0, 30), locked = Own(Hide, 0, 5), hat = Own(Hat);
    locked->itemLock = ItemLock::Lock;
    NpcShopUIContainer& store = OpenStore();
    // A row is found by the unique number of its item, because the two stacks of hides are
    // otherwise alike.
    const auto cell = [&](const auto& item) {
        return RowWith(store.InvenListItem_List, [&](const auto& each) { return each.KeyUnique == item->unique; });
    };
    cell(furs)->ClickItem();
    store.DealAdd(10);
    const int each = Row(Hide).iItem_SellingPrice;
    EXPECT_EQ(store.Text_Coin->GetText(), std::to_string(10 * each));
    store.BuyOrSell();
    Confirm();
    auto asked = Sent<CP_ShopSell>();
    EXPECT_EQ(asked.ItemShopSell[0].u64ItemUnique, furs->unique);
    EXPECT_EQ(asked.ItemShopSell[0].iItemCnt, 10);
    // The answer names no amount, so the client itself takes off the 10 that it asked to sell: 30
    // becomes 20.
    Arrives(SP_ShopSell());
    EXPECT_EQ(furs->qtx, 20);

    store.ClickBundleDeleteState();
    // Choosing many at once marks the loose hides but neither the locked stack nor the hat.
    store.ClickBundleDeleteGrade(-1);
    EXPECT_TRUE(IsShown(cell(furs)->Image_Check));
    EXPECT_FALSE(IsShown(cell(locked)->Image_Check));
    EXPECT_FALSE(IsShown(cell(hat)->Image_Check));
    store.ClickBundleDelete();
    EXPECT_NE(root->ConfirmManager_->Text_Content->GetText().find(std::to_string(20 * each)), std::string::npos);
    Confirm();
    asked = Sent<CP_ShopSell>();
    EXPECT_EQ(asked.ItemShopSell[0].iItemCnt, 20);
    // An amount of 0 in the second place shows that the locked stack wasn't sent along.
    EXPECT_EQ(asked.ItemShopSell[1].iItemCnt, 0);
    Arrives(SP_ShopSell());
    // Selling the remaining 20 empties the stack, so the item has to leave the inventory, and the
    // choice of many ends too.
    EXPECT_FALSE(Game().inventoryItems_New.Contains(furs->unique));
    EXPECT_FALSE(IsShown(store.BundleDeleteBg));
}

TEST_F(OlderShopsTest, TheCashShopHasTheSameGoods) {
    auto& goods = *TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop[DayPouch];
    // The row belongs to the shared tables, so its values are kept here and put back at the end.
    const _TextData_CashShop usual = goods;
    // All three stores get the same price, so the result doesn't depend on the platform. 60 less
    // 50 percent is 30.
    goods.iCashShop_Price_PlayStore = goods.iCashShop_Price_AppStore = goods.iCashShop_Price_PC = 60;
    Game().rubies = 500;
    root->GetCashShopInfo(OlderShopTab::Packages);
    SP_CashShopInfo answer;
    answer.CashShopInfo_Limit[0].CSIDX = DayPouch;
    answer.CashShopInfo_Limit[0].byVar = 1;
    answer.CashShopInfo_Sale[0] = {.CSIDX = DayPouch, .byVar = 50};
    Arrives(answer);
    App::RunFrames(4);
    const auto& shop = root->CashShopUIContainer_;
    ASSERT_TRUE(IsShown(shop));
    // The newer shop must stay closed when the older one asked for the goods.
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_CashShop));
    // The row is looked up anew for every check, so an answer that changes the list is seen.
    const auto row = [&] {
        return RowWith(shop->ListItem_Goods, [](const auto& each) { return each.Index == DayPouch; });
    };
    ASSERT_TRUE(row());
    EXPECT_NE(row()->Text_LimitCnt->GetText().find("(1/3)"), std::string::npos);
    EXPECT_EQ(row()->Text_Sale->GetText() + " " + row()->Text_Price->GetText(), "-50 30");

    // Moving to another server is offered once there is one.
    const Ref<SceneObject>& servers = shop->Button_Tab.Last();
    EXPECT_TRUE(Requests::IsAwaited(CP_Request_StoreInfo::ProtocolId));
    EXPECT_FALSE(IsShown(servers));
    SP_Reply_StoreInfo another;
    another.iReplyStoreInfo = 1;
    Arrives(another);
    EXPECT_TRUE(IsShown(servers));

    // What is bought counts for its limit.
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    row()->ClickListItem();
    EXPECT_EQ(Sent<CP_Cash_Confirm>().CashShopID, DayPouch);
    // Buying takes two exchanges: the server first agrees, which opens the second dialog, and
    // confirming there sends the purchase itself.
    Arrives(SP_Cash_Confirm());
    ASSERT_TRUE(root->ConfirmManager2_->Object().ActiveSelf());
    root->ConfirmManager2_->RunAction("ClickConfirm");
    const auto bought = Sent<CP_BuyCashShop>();
    EXPECT_EQ(bought.iCSIDX, DayPouch);
    SP_BuyCashShop done;
    done.iCSIDX = DayPouch;
    Arrives(done);
    // The answer to the purchase raises the count from 1 to 2 without asking for the list again.
    EXPECT_NE(row()->Text_LimitCnt->GetText().find("(2/3)"), std::string::npos);
    EXPECT_TRUE(IsShown(shop->Locker)) << "what was bought waits there";
    goods = usual;
}

TEST_F(OlderShopsTest, ADotTellsOfWhatWaitsInTheLocker) {
    root->GetCashShopInfo(OlderShopTab::Packages);
    Arrives(SP_CashShopInfo());
    App::RunFrames(4);
    const auto& shop = root->CashShopUIContainer_;
    SP_CashShopLockerList locker;
    locker.cashShopLocker[0].uLockerUnique = 9;
    locker.cashShopLocker[0].CSIDX = DayPouch;
    Arrives(locker);
    EXPECT_TRUE(root->BadgeManager_->IsLit(OlderDot::Locker));
    shop->ClickLockerOpen();
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    shop->Locker->AllItemGain();
    Sent<CP_CashShopLockerOut>();
    Arrives(SP_CashShopLockerOut());
    EXPECT_FALSE(root->BadgeManager_->IsLit(OlderDot::Locker));
}

TEST_F(OlderShopsTest, ALateAnswerIsForWhatWasTakenInTheOtherLocker) {
    root->GetCashShopInfo(OlderShopTab::Packages);
    Arrives(SP_CashShopInfo());
    App::RunFrames(4);
    SP_CashShopLockerList locker;
    // Both entries are of the same goods and differ just in their unique numbers, 9 and 10, so the
    // goods alone can't tell which was taken.
    locker.cashShopLocker[0] = {9, DayPouch};
    locker.cashShopLocker[1] = {10, DayPouch};
    Arrives(locker);
    CashShopUIContainer& shop = *root->CashShopUIContainer_;
    shop.ClickLockerOpen();
    shop.Locker->ItemGain(9);
    App::RunFrames(11, 1);
    // The shop closes before the answer arrives. The answer must still remove entry 9 from the
    // shared data and leave 10.
    shop.Close();
    Arrives(SP_CashShopLockerOut());
    EXPECT_EQ(TextDataHolder::GetTextData_CashShop().StorageDataList_Return(), (List<int>{10}));
}

TEST_F(OlderShopsTest, ADotShowsInTheMenuUntilItsWindowWasSeen) {
    BadgeManager& dots = *root->BadgeManager_;
    // Reads the picture in the menu itself, not the state in the manager. A dot without a badge
    // counts as not shown.
    const auto shown = [&](OlderDot dot) {
        for (const auto& badge : root->TopRightUI_InnerMain->GetComponentsInChildren<OlderBadge>(true))
            if (badge->Of == dot) return IsShown(badge->Picture);
        return false;
    };
    dots.Light(OlderDot::Clan, true);
    EXPECT_TRUE(shown(OlderDot::Clan));
    // Lighting the dot of one window also lights that of the menu, so the player sees it while the
    // menu is closed.
    EXPECT_TRUE(dots.IsLit(OlderDot::Menu));
    dots.Light(OlderDot::Clan, false);
    EXPECT_FALSE(shown(OlderDot::Clan));
}
