// The cells of the older bag. A cell is covered when the open window can't use its item.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "protocol/enums/ItemKinds.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/items/WarehouseListItem.h"

// A cell, and a hat to be shown in it.
class OlderCellsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        item = Own(Hat);
        cell = Templates::Make<InvenListItem>("InvenListItem", canvas);
    }

    std::shared_ptr<ItemLiveData_New> item;
    Ref<InvenListItem> cell;
};

// Covering a cell has two sides, and each case checks both: the image that lies over the item, and
// a click that no longer reaches those who listen to OnTap.
TEST_F(OlderCellsTest, OlderCellsCoverWhatTheirWindowCantUse) {
    using enum InvenListItem::For;
    int taps = 0;
    cell->OnTap.Add([&](const Ref<InvenListItem>&) { ++taps; });
    // Whatever a case leaves out is zero or false, so it names just the conditions that matter to
    // it. The bag's case names no deals at all and is usable even so.
    const struct {
        const char* What;
        InvenListItem::For Type;
        uint32_t Deals = 0;
        bool IsWorn = false, IsLocked = false, IsUsable = false;
    } cases[] = {
        {.What = "the bag uses all", .Type = TheBag, .IsWorn = true, .IsLocked = true, .IsUsable = true},
        {.What = "what can be deleted", .Type = Deleting, .Deals = ItemDeal::Delete, .IsUsable = true},
        {.What = "worn things aren't deleted", .Type = Deleting, .Deals = ItemDeal::Delete, .IsWorn = true},
        {.What = "what can only be sold isn't deleted", .Type = Deleting, .Deals = ItemDeal::Sell},
        {.What = "what can be sold", .Type = Selling, .Deals = ItemDeal::Sell, .IsUsable = true},
        {.What = "locked things aren't sold", .Type = Selling, .Deals = ItemDeal::Sell, .IsLocked = true},
        {.What = "worn things aren't sold", .Type = Selling, .Deals = ItemDeal::Sell, .IsWorn = true},
        {.What = "what only merchants buy isn't for the market", .Type = TheMarket, .Deals = ItemDeal::Sell},
        {.What = "what players trade", .Type = TheMarket, .Deals = ItemDeal::Trade, .IsUsable = true},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.What);
        // The same hat serves every case. Without this it would still be worn in the cases that
        // follow one with IsWorn.
        Game().equipedSet_New.Clear();
        Game().equipedItem.Clear();
        if (each.IsWorn) Wear(item, ItemEquipPos_New::ITEM_POS_CAP);
        item->itemLock = each.IsLocked ? ItemLock::Lock : ItemLock::UnLock;
        // The deals, the lock and what is worn have to be in place before SetListItem, which
        // decides by them whether to cover the cell.
        Row(Hat).iItem_DealType = each.Deals;
        cell->SetListItem(0, item->unique, each.Type);
        EXPECT_EQ(cell->Image_InActive->ActiveSelf(), !each.IsUsable);
        taps = 0;
        cell->ClickItem();
        // IsUsable counts as 1 or 0: a usable cell tells of exactly one tap, a covered one of
        // none.
        EXPECT_EQ(taps, each.IsUsable);
    }
}

// The wait belongs to the group and not to the hat, so it is kept under the group's number, and
// the cell finds it through the hat's row.
TEST_F(OlderCellsTest, ThingsThatWaitTogetherShowHowLong) {
    constexpr int Group = 7, WaitMs = 2000;
    Row(Hat).iItem_ShareReuseTime = Group;
    Row(Hat).iItem_ReuseTime = WaitMs;
    cell->SetListItem(0, item->unique, InvenListItem::For::TheBag);
    // The dictionary holds the time at which the wait ends, in seconds, while the row gives its
    // length in milliseconds. So 1.5 / (2000 / 1000) = 0.75 of the image is filled.
    Game().ItemTypeCoolTimeDic.Set(Group, Clock::GameTime() + 1.5f);
    cell->SetCool();
    EXPECT_NEAR(cell->Image_TypeCool->FillAmount(), 0.75f, 0.02f) << "1.5 of 2 seconds are left";
    // 16 frames of 0.1 seconds make 1.6, just past the 1.5 that were left. The cell has to remove
    // the image by itself, as SetCool isn't called again.
    App::RunFrames(16, 0.1);
    EXPECT_FALSE(cell->Image_TypeCool->Object().ActiveSelf());
}

TEST_F(OlderCellsTest, RowsOfTheStorageCoverWhatItDoesntTake) {
    Templates::SetLayout("WarehouseListItem", "WarehouseListItem size=400,80\n");
    const auto row = Templates::Make<WarehouseListItem>("WarehouseListItem", canvas);
    // The row is given only the item's number and looks the item up among those in storage, so it
    // has to be there first.
    Game().warehouseItems_New.Add(item->unique, item);
    for (const uint32_t deals : {ItemDeal::Store, ItemDeal::Sell}) {
        Row(Hat).iItem_DealType = deals;
        row->SetListItem(0, item->unique, false);
        EXPECT_EQ(row->Image_InActive->ActiveSelf(), deals != ItemDeal::Store);
    }
    EXPECT_EQ(row->Text_Name->GetText(), Row(Hat).GetName(false));
    row->ItemInit();
    EXPECT_FALSE(row->ActiveCon->ActiveSelf());
}
