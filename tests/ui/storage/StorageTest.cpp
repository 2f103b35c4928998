// The storage: what players put in and take out, at its keeper or from afar.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "tables/ResultCodes.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/LiveDataItemList.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/storage/UICon_Storage.h"

namespace {
using Kind = enum_UICon;
using Side = UICon_Storage::Side;
using Item = std::shared_ptr<ItemLiveData_New>;

// With FromAfar the requests carry the flag of the same name, while at a keeper's they don't.
constexpr int Innkeeper = 3004, FromAfar = 0; // the keepers of the storage; FromAfar stands for none

// Items are put into the bag or, through Store, into the storage before Open shows the window.
// Gather fills the deal, the list of what is to be moved, and Confirm sends it. The server's part
// is played with Arrives. The cells show what is left beside the deal, though the items themselves
// stay where they are until an answer comes.
class StorageTest : public ItemsFixture {
protected:
    void SetUp() override {
        // The base has to come first, because the lines below change the state that it sets up.
        ItemsFixture::SetUp();
        // Weight and places are ample here, so that a refusal comes only in tests that lower them.
        Game().inventoryLimitWeight = 1000;
        Game().inventoryCnt = 100;
        Game().wherehouseCnt = 20;
        ShowToasts();
    }
    // Something that is in the storage.
    Item Store(int index, int count = 1) {
        // The item is made in the bag and then moved over, which gives it a number of its own like
        // any other. The pointer keeps it alive while it is in neither place.
        const Item item = OwnSome(index, count);
        Game().inventoryItems_New.Remove(item->unique);
        Game().warehouseItems_New.Add(item->unique, item);
        return item;
    }
    void Open(int npc = Innkeeper) {
        manager->UIOpen_Storage(npc);
        App::RunFrames(4);
        storage = manager->Find<UICon_Storage>(Kind::UICon_Storage);
        ASSERT_TRUE(storage && manager->IsUIConActive(Kind::UICon_Storage));
        Sent().Clear();
    }
    // Chooses so many of a stack, to be put in or taken out with the rest.
    void Gather(const Item& item, int count) { storage->DeadItemAdd(count, 0, item->unique); }
    // The process button opens a question, and the request goes out only after it is agreed to.
    CP_STORAGE_TRADE_MANY Confirm() {
        storage->ClickStorageProcess();
        Agree();
        return Sent<CP_STORAGE_TRADE_MANY>();
    }
    static Ref<ListItem_Item_S> Cell(const Ref<InfinitScroll>& list, int place) {
        return list->list_ListItem[place].As<ListItem_Item_S>();
    }
    // An empty cell gives -1. Zero is something else: the item is still shown, but its whole stack
    // is in the deal.
    static int Shown(const Ref<InfinitScroll>& list, int place) {
        const Item item = Cell(list, place)->itemIcon->LiveData;
        return item ? item->qtx : -1;
    }
    static ItemInfo_New Record(int index, uint64_t unique, int count) {
        ItemInfo_New record(index, 0);
        record.i64unique = unique;
        record._ui32Count = count;
        return record;
    }

    Ref<UICon_Storage> storage;
};
} // namespace

// The bag shows the potions, the free hat and the worn hat in the cells 0, 1 and 2. The deal must
// end up with the potions and the free hat only.
TEST_F(StorageTest, GathersWhatIsToBePutIn) {
    const Item potions = OwnSome(Potion, 12), hat = Own(Hat), worn = Own(Hat);
    Wear(worn, static_cast<ItemEquipPos_New>(Row(Hat).iItem_EquipLoc));
    Open();
    storage->ChangeStorageState(Side::Inven);
    // This asks for 5 + 5 + 5 = 15 out of 12. The last step is cut to the 2 that remain.
    for (int i = 0; i < 3; ++i) Gather(potions, 5);  // he doesn't have as many
    Cell(storage->_InvenScroll, 1)->ClickListItem(); // the first press opens the details
    App::RunFrames(4);
    Cell(storage->_InvenScroll, 1)->ClickListItem();
    Cell(storage->_InvenScroll, 2)->ClickListItem(); // this item is worn, so its cell is covered
    ASSERT_EQ(storage->DealItemList.Count(), 2);
    EXPECT_EQ(storage->DealItemList[0].Cnt, 12);
    EXPECT_EQ(Shown(storage->_InvenScroll, 0), 0);
    const int leaves = 12 * Row(Potion).iItem_Weight + Row(Hat).iItem_Weight;
    // The weight bar already shows the bag as it will be, without the 12 potions and the hat.
    EXPECT_FLOAT_EQ(storage->Weight_Fill->FillAmount(), Game().GetInvenWeight(-leaves));

    // A press on an entry of the deal takes it back. The hat was added second, so the potions are
    // left.
    storage->NpcShopDealListItem[1]->ClickItem();
    ASSERT_EQ(storage->DealItemList.Count(), 1);
    EXPECT_EQ(storage->DealItemList[0].Unique, potions->unique);
}

TEST_F(StorageTest, PutsInWhatIsLeftOfAStack) {
    const Item potions = OwnSome(Potion, 12);
    Open();
    storage->ChangeStorageState(Side::Inven);
    Gather(potions, 12);
    potions->qtx = 9; // as when he drinks some in the meantime
    // The stack is smaller than what was gathered from it, and this update has to lower the deal
    // from 12 to 9. Otherwise the request would name more than the player has.
    Game().UpdateItemProcess();
    const auto asked = Confirm();
    EXPECT_EQ(asked.iType, StorageMove::PutsIn) << "at its keeper's";
    EXPECT_EQ(asked.itemStorageSlot[0].u64ItemUnique, potions->unique);
    EXPECT_EQ(asked.itemStorageSlot[0].iItemCnt, 9);
    // A zero as the number marks the end of what is asked for.
    EXPECT_EQ(asked.itemStorageSlot[1].u64ItemUnique, 0u);

    SP_STORAGE_TRADE_MANY answer;
    answer.iResult = ENUM_ALL_ERROR_STORAGE_TRADE_FULL;
    Arrives(answer);
    // A refusal keeps the deal, so the player can try again, but the locks on the items must go.
    EXPECT_EQ(storage->DealItemList.Count(), 1);
    EXPECT_TRUE(Locks().empty());
    answer.iResult = SUCCESS;
    // When items are put in, the answer brings their records, and the storage is filled from
    // these.
    answer.stStorageInfo[0] = Record(Potion, potions->unique, 9);
    Arrives(answer);
    EXPECT_TRUE(storage->DealItemList.Empty());
    EXPECT_EQ(Shown(storage->_infinitScroll, 0), 9);
    // One stack lies in the 20 places that SetUp gives.
    EXPECT_EQ(storage->Text_SlotNum->GetText(), "1 / 20");
}

TEST_F(StorageTest, TakesOutWhatTheBagHasRoomFor) {
    const Item potions = Store(Potion, 12), hat = Store(Hat);
    // The bag holds one hide of weight 1. This is the 1 that is added to both limits below, so
    // that exactly the strength and the places of the case are left.
    Own(Hide);
    Row(Hide).iItem_Weight = 1;
    Open();
    const struct {
        const char* What;
        int Weight, Strength, Places; // the potion's weight, and the strength and places that are left
        Item Wanted;
        int Count, Taken;
        const char* Toast;
    } cases[] = {
        {"all", 3, 100, 1, potions, 12, 12, nullptr},
        {"more than there are", 3, 100, 1, potions, 13, 0, nullptr},
        {"what can be carried", 3, 10, 1, potions, 8, 3, nullptr},
        {"none can be carried", 30, 10, 1, potions, 8, 0, "SYSTEM.ERROR.CANT_REGISTER"},
        {"too much already", 3, -1, 1, potions, 8, 0, "SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED"},
        {"no place", 3, 100, 0, hat, 1, 0, "SYSTEM.INVENTORY.ERROR.MSG.1"},
    };
    // The cases share one window, so each sets its weight and limits before it gathers.
    for (const auto& each : cases) {
        SCOPED_TRACE(each.What);
        Row(Potion).iItem_Weight = each.Weight;
        Game().inventoryLimitWeight = 1 + each.Strength;
        Game().inventoryCnt = 1 + each.Places;
        // The deal of the case before must be emptied, since it would count against the weight and
        // the places.
        storage->DealContainerInit();
        Gather(each.Wanted, each.Count);
        // Entry 0 exists only if something was taken, so an empty deal is read as 0.
        EXPECT_EQ(storage->DealItemList.Empty() ? 0 : storage->DealItemList[0].Cnt, each.Taken);
        if (each.Toast) {
            EXPECT_TRUE(HasToast(each.Toast));
        }
    }
}

// The bag has two places and one is filled by hides. The hat takes the other one, so the potions
// are refused. The stored hides still fit in, as they join the stack in the bag.
TEST_F(StorageTest, WhatTheBagHoldsAlreadyNeedsNoPlace) {
    const Item potions = Store(Potion, 12), hat = Store(Hat), moreHides = Store(Hide, 5);
    Own(Hide);
    Game().inventoryCnt = 2; // another kind of item would fill the bag
    Open();
    for (const Item& item : {hat, potions, moreHides}) Gather(item, 1);
    ASSERT_EQ(storage->DealItemList.Count(), 2);
    EXPECT_EQ(storage->DealItemList[1].Unique, moreHides->unique);
    // Now 1 + 2 = 3 of the 5 hides are gathered, so 2 remain to be shown.
    Gather(moreHides, 2);
    SP_Storage_Sort sorted;
    // The new order puts the hides into cell 0. Sorting builds the list anew, and the deal has to
    // be subtracted again.
    sorted.u64ItemUnique[0] = moreHides->unique;
    sorted.u64ItemUnique[1] = hat->unique;
    sorted.u64ItemUnique[2] = potions->unique;
    Arrives(sorted);
    EXPECT_EQ(Shown(storage->_infinitScroll, 0), 2); // the gathered items are still left out
}

// In the mode for many items one press takes a whole stack without asking how many. The presses
// choose potions and hides and give the potions back, so the hides are left.
TEST_F(StorageTest, MovesWholeStacksFromAfar) {
    const Item potions = Store(Potion, 12), hides = Store(Hide, 5);
    Open(FromAfar);
    storage->ClickAllStorageMode(true);
    // Nothing is chosen yet, so a message takes the place of the question and the request.
    storage->ClickStorageProcess();
    EXPECT_TRUE(HasToast("UI.STORAGE.MESSAGE.REGISTER_STORAGE"));
    // The second press on the first item takes it back.
    for (int place : {0, 1, 0}) Cell(storage->_infinitScroll, place)->ClickListItem();
    const auto asked = Confirm();
    EXPECT_EQ(asked.iType, StorageMove::TakesOut | StorageMove::FromAfar);
    EXPECT_EQ(asked.itemStorageSlot[0].u64ItemUnique, hides->unique);
    EXPECT_EQ(asked.itemStorageSlot[0].iItemCnt, 5);
    // The answer says what was done but names no items. The window has to remember its request to
    // know that the hides have left the storage.
    SP_STORAGE_TRADE_MANY answer;
    answer.iType = StorageMove::TakesOut | StorageMove::FromAfar;
    Arrives(answer);
    EXPECT_EQ(Game().warehouseItems_New.Keys(), (List<uint64_t>{potions->unique}));
    EXPECT_FALSE(IsShown(storage->_Image_AllSellLock)) << "he no longer ticks";
    OwnSome(Hide, 5);
    Game().UpdateItemProcess(); // the bag gets the taken item only after the answer
    // One text shows the weight with the deal and the other without it. They must agree again,
    // which proves that nothing of the finished deal is still counted.
    EXPECT_EQ(storage->Text_Weight->GetText(), storage->_Text_InvenWeight->GetText());
}

// The bag's weight is 500 of 1000 and then of 2000. Nothing in the bag changes, so the texts have
// to follow the news about the weight.
TEST_F(StorageTest, ItFollowsHowMuchThePlayerCanCarry) {
    Row(Hide).iItem_Weight = 1;
    OwnSome(Hide, 500);
    Open();
    const std::string half = storage->_Text_InvenWeight->GetText();
    Game().inventoryLimitWeight = 2000; // as by a title
    News::Tell(Refresh::Weight);
    EXPECT_NE(storage->_Text_InvenWeight->GetText(), half);
    EXPECT_EQ(storage->Text_Weight->GetText(), storage->_Text_InvenWeight->GetText());
}

// The storage has potions, so potions in the bag may go in. The locked stack has to stay, and so
// do the hides, of which the storage holds none.
TEST_F(StorageTest, OnePressPutsInWhatItHoldsAlready) {
    Store(Potion, 12);
    const Item carried = OwnSome(Potion, 3), locked = OwnSome(Potion, 4);
    locked->itemLock = ItemLock::Lock;
    Own(Hide);
    Open(FromAfar);
    storage->ClickConfirmAutoInput(true);
    const auto all = Sent<CP_STORAGE_TRADE_MANY>();
    // FromAfar without TakesOut means that something is put in.
    EXPECT_EQ(all.iType, StorageMove::FromAfar);
    EXPECT_EQ(all.itemStorageSlot[0].u64ItemUnique, carried->unique);
    EXPECT_EQ(all.itemStorageSlot[1].u64ItemUnique, 0u);
    EXPECT_FALSE(HasToast("UI.STORAGE.INPUT.NONE_ALIKE"));
    // The locked potions and the hides are left, and neither may go in. So the second press has to
    // tell the player that there is nothing alike.
    Game().inventoryItems_New.Remove(carried->unique);
    storage->ClickConfirmAutoInput(true);
    EXPECT_TRUE(HasToast("UI.STORAGE.INPUT.NONE_ALIKE"));
}

// Answers don't name the items they are about. While one is awaited, a second request must be held
// back, or it couldn't be told which of them was meant.
TEST_F(StorageTest, KnowsWhatALateAnswerIsAbout) {
    const Item potions = Store(Potion, 12), hides = Store(Hide, 5);
    Open(FromAfar);
    storage->ClickAllStorageMode(true);
    Cell(storage->_infinitScroll, 0)->ClickListItem();
    Confirm();
    // The locks end after a while even without an answer, so the player can choose again. The
    // request itself still counts as unanswered.
    App::RunFrames(11, 1);
    ASSERT_TRUE(Locks().empty());
    Cell(storage->_infinitScroll, 1)->ClickListItem();
    storage->ClickStorageProcess();
    Agree();
    EXPECT_TRUE(Sent().Empty()) << "the answer could be for either";
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.Awaited"));
    SP_STORAGE_TRADE_MANY answer;
    answer.iType = StorageMove::TakesOut | StorageMove::FromAfar;
    Arrives(answer);
    // The late answer belongs to the first request, so the potions leave the storage and the hides
    // stay.
    EXPECT_EQ(Game().warehouseItems_New.Keys(), (List<uint64_t>{hides->unique}));
}

// A part of a stack goes by its own kind of request. The server makes a new stack with a new
// number for it, and the old one is only lowered.
TEST_F(StorageTest, TakesOutSomeOfAStack) {
    constexpr uint64_t TakenOut = 9001; // the number of the new stack
    const Item stored = Store(Potion, 12);
    Open(FromAfar);
    storage->Storage_Single(stored, 5, Side::Storage);
    EXPECT_EQ(Sent<CP_Storage_Trade>().ItemStorageSlot.iItemCnt, 5);
    storage->Storage_Single(stored, 3, Side::Storage); // the answer could belong to either request
    EXPECT_TRUE(Sent().Empty());
    SP_Storage_Trade answer;
    answer.iType = StorageMove::TakesOut;
    // The same answer is used twice, first as a refusal and then as a success. The refusal must
    // leave the 12 potions untouched and free the stack for another request.
    answer.iResult = ENUM_ALL_ERROR_STORAGE_TRADE_FULL;
    Arrives(answer);
    EXPECT_EQ(stored->qtx, 12);
    EXPECT_TRUE(Locks().empty());

    // Ten are gathered before five are taken out singly. Then 12 - 5 = 7 are left, fewer than the
    // deal wants, so the entry is dropped.
    Gather(stored, 10);
    ASSERT_EQ(storage->DealItemList.Count(), 1);
    storage->Storage_Single(stored, 5, Side::Storage);
    Sent().Clear();
    answer.iResult = SUCCESS;
    answer.ItemInfo = Record(Potion, TakenOut, 5);
    Arrives(answer);
    EXPECT_EQ(stored->qtx, 7);
    EXPECT_TRUE(storage->DealItemList.Empty()) << "there are no ten left";
    ASSERT_TRUE(Game().inventoryItems_New.Contains(TakenOut));
    EXPECT_EQ(Game().inventoryItems_New[TakenOut]->qtx, 5);
}

TEST_F(StorageTest, PutsInSomeOfAStack) {
    constexpr uint64_t PutThere = 9002; // the number of the new stack
    const Item carried = OwnSome(Hide, 9);
    Open(FromAfar);
    storage->Storage_Single(carried, 4, Side::Inven);
    Sent().Clear();
    SP_Storage_Trade answer;
    answer.iType = StorageMove::PutsIn;
    // The result isn't set, so the answer counts as a success. Its record has to appear as a new
    // stack in the storage and in the open list.
    answer.ItemInfo = Record(Hide, PutThere, 4);
    Arrives(answer);
    EXPECT_EQ(Game().warehouseItems_New[PutThere]->qtx, 4);
    EXPECT_EQ(Shown(storage->_infinitScroll, 0), 4);
}

TEST_F(StorageTest, TakesOutNothingThatCantBeCarried) {
    const Item stored = Store(Potion, 12);
    // One potion weighs 10 and the limit is 1, so not even one of the seven could be carried.
    Row(Potion).iItem_Weight = 10;
    Game().inventoryLimitWeight = 1;
    Open(FromAfar);
    storage->Storage_Single(stored, 7, Side::Storage);
    EXPECT_TRUE(HasToast("UI.STORAGE.ERROR_MSG.1"));
    EXPECT_TRUE(Sent().Empty());
}

// The filters choose whole stacks by kind and grade: the potions match both, the hides don't. A
// refusal must leave the list open with its choice, and only a success closes it.
TEST_F(StorageTest, WhatIsChosenByKindStaysAfterARefusal) {
    const Item potions = OwnSome(Potion, 12), hides = OwnSome(Hide, 5);
    Open(FromAfar);
    storage->ClickBulk(Side::Inven);
    App::RunFrames(4);
    const auto many = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::Storage);
    ASSERT_TRUE(many);
    many->ClickKind(enum_Item_EquipType::Consumable);
    many->ClickGrade(enum_ItemRank_Harvolen::Normal);
    EXPECT_EQ(many->itemList->CurCount.Keys(), List<uint64_t>{potions->unique});
    potions->qtx = 9; // as when he drinks some in the meantime
    // As with the deal, the chosen count of 12 has to sink to the 9 that are left.
    Game().UpdateItemProcess();
    many->ClickConfirm(true);
    Agree();
    const auto asked = Sent<CP_STORAGE_TRADE_MANY>();
    EXPECT_EQ(asked.iType, StorageMove::FromAfar);
    EXPECT_EQ(asked.itemStorageSlot[0].iItemCnt, 9);
    EXPECT_EQ(asked.itemStorageSlot[1].u64ItemUnique, 0u);
    SP_STORAGE_TRADE_MANY answer;
    answer.iResult = ENUM_ALL_ERROR_STORAGE_TRADE_FULL;
    Arrives(answer);
    EXPECT_EQ(many->itemList->CurCount.Count(), 1);
    answer.iResult = SUCCESS;
    Arrives(answer);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_TradeList));
}

TEST_F(StorageTest, ASingleThingOfTheListIsAskedAboutToo) {
    const Item hides = Store(Hide, 1000), hat = Store(Hat);
    Open();
    storage->ClickBulk(Side::Storage);
    App::RunFrames(4);
    const auto many = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::Storage_Back);
    ASSERT_TRUE(many);
    // The cast is to a reference, so a list of another type throws and ends the test at once.
    auto& list = dynamic_cast<LiveDataItemList&>(*many->itemList);
    // The hides come first and the hat second, so the hat is in cell 1 of the list.
    list.ChangeItem(hides, 1000);
    list.ChangeItem(hat, 1);
    App::RunFrames(4);
    list.ClickListItem(Cell(many->_infinitScroll, 1));
    App::RunFrames(4);
    const auto question = manager->Find<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx);
    ASSERT_TRUE(IsShown(question)) << "though the bag has no room for it beside the hides";
    // The hat's count goes from 1 to 0. Confirming none takes it off the list, so only the hides
    // remain.
    question->ClickPlus(-1);
    App::RunFrames(10, 0.1);
    question->ClickConfirm();
    EXPECT_EQ(list.CurCount.Keys(), List<uint64_t>{hides->unique});
}

// The frame marks a place in the deal. If an entry before it goes, the others move up, and the
// frame must not stay on a place that shows something else.
TEST_F(StorageTest, TheFrameInTheDealGoesWithAChange) {
    const Item potions = Store(Potion, 9), hides = Store(Hide, 9);
    Open();
    Gather(potions, 2);
    Gather(hides, 2);
    const auto isFramed = [&](int place) {
        return manager->CheckParent_Select_ListItem(&storage->NpcShopDealListItem[place]->Object());
    };
    manager->Image_Select_ListItem = SceneObject::Create("Frame"); // it comes from a pool, which this test doesn't have
    storage->DealSelected(1);
    EXPECT_TRUE(isFramed(1));
    // This takes back the potions at place 0, so the hides move from place 1 to place 0.
    storage->ClickDealItem(0);
    EXPECT_FALSE(isFramed(1)) << "another thing stands there now";
}
