// The dialog that sells more places for the bag and the storage.
#include "ui/items/ItemsFixture.h"

#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/items/ListItem_Item_S.h"

using Kind = enum_UICon;

class MorePlacesTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
    }
};

TEST_F(MorePlacesTest, PlacesAreSoldInFives) {
    const auto window = Open<UICon_SlotAdd>(Kind::UICon_SlotAdd);
    Game().rubies = 60;
    Game().freeDia = 40;
    using enum CP_Increace_Inventory::Where;
    constexpr int Unknown = 7; // a number that isn't one of Where counts as the bag
    // A place costs 20. The bag never gets more than 400 places, and the storage has its greatest number already.
    const struct {
        int Type, Places, Steps;
        const char *Wanted, *Cost;
        int Bought = 0;
    } cases[] = {
        {Bag, 100, 0, "100", "0"},     {Bag, 100, 1, "105", "100", 5}, {Unknown, 100, 2, "110", "200"},
        {Bag, 103, 0, "103", "0"},     {Bag, 103, 1, "105", "40", 2},  {Bag, 398, 99, "400", "40", 2},
        {Storage, 150, 3, "150", "0"},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(fmt::format("{} of {}, {} steps", each.Places, each.Type, each.Steps));
        if (each.Type == Storage)
            Game().wherehouseCnt = each.Places;
        else
            Game().inventoryCnt = each.Places;
        window->Open(each.Type);
        window->ClickSlotValue(each.Steps);
        EXPECT_EQ(window->_Text_WantSlot->GetText(), each.Wanted);
        EXPECT_EQ(window->_Text_SlotAddCost->GetText(), each.Cost);
        window->ClickBuySlotAdd();
        if (each.Bought == 0) {
            EXPECT_TRUE(Sent().Empty());
            continue;
        }
        EXPECT_EQ(Sent<CP_Increace_Inventory>().iCount, each.Bought);
        Requests::EndAll(RequestEnd::Answered);
    }
    EXPECT_TRUE(IsTold(Words("SYSTEM.ERROR.NotEnoughGoods") + " (다이아 100 / 200)"));
    EXPECT_TRUE(HasToast("UI.Slot.Add.None"));
}
