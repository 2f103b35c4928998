// The cells of the older bag, which cover what their window can't use.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "protocol/enums/ItemKinds.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/OlderItems.h"

class OlderCellsTest : public ItemsFixture {};

TEST_F(OlderCellsTest, OlderCellsCoverWhatTheirWindowCantUse) {
    using enum InvenListItem::For;
    constexpr int Group = 7; // waits together
    me->_Job = JOB_TYPE::SWORDMAN;
    _TextData_ItemInfo_New& row = Row(Hat);
    row.iItem_ShareReuseTime = Group;
    row.iItem_ReuseTime = 2000;
    const std::shared_ptr<ItemLiveData_New> item = Own(Hat);

    const auto cell = Templates::Make<InvenListItem>("InvenListItem", canvas);
    int taps = 0;
    cell->OnTap.Add([&](const Ref<InvenListItem>&) { ++taps; });
    const struct {
        InvenListItem::For Type;
        uint32_t Deals = 0;
        bool IsWorn = false, IsLocked = false, IsUsable = false;
    } cases[] = {
        {.Type = TheBag, .IsWorn = true, .IsLocked = true, .IsUsable = true},
        {.Type = Deleting, .Deals = ItemDeal::Delete, .IsUsable = true},
        {.Type = Deleting, .Deals = ItemDeal::Delete, .IsWorn = true},
        {.Type = Deleting, .Deals = ItemDeal::Sell},
        {.Type = Selling, .Deals = ItemDeal::Sell, .IsUsable = true},
        {.Type = Selling, .Deals = ItemDeal::Sell, .IsLocked = true},
        {.Type = Selling, .Deals = ItemDeal::Sell, .IsWorn = true},
        {.Type = TheMarket, .Deals = ItemDeal::Sell},
        {.Type = TheMarket, .Deals = ItemDeal::Trade, .IsUsable = true},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(&each - cases);
        Game().equipedSet_New.Clear();
        if (each.IsWorn) Wear(item, ItemEquipPos_New::ITEM_POS_CAP);
        item->itemLock = each.IsLocked ? ItemLock::Lock : ItemLock::UnLock;
        row.iItem_DealType = each.Deals;
        cell->SetListItem(0, item->unique, each.Type);
        EXPECT_EQ(cell->Image_InActive->ActiveSelf(), !each.IsUsable);
        taps = 0;
        cell->ClickItem();
        EXPECT_EQ(taps, each.IsUsable);
    }

    cell->SetListItem(0, item->unique, TheBag);
    Game().ItemTypeCoolTimeDic.Set(Group, Clock::GameTime() + 1.5f);
    cell->SetCool();
    EXPECT_NEAR(cell->Image_TypeCool->FillAmount(), 0.75f, 0.02f);
    for (int i = 0; i < 16; ++i) App::RunFrame(0.1);
    EXPECT_FALSE(cell->Image_TypeCool->Object().ActiveSelf());
}
