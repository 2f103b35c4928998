// The bag: its tabs, its weight, and what it marks, offers and deletes.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/items/Wearable.h"
#include "game/texts/TextColours.h"
#include "protocol/Items.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/LiveDataItemList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

namespace {
using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;

// Both limits are round on purpose for the checks below: with 120 places the slot text reads "n /
// 120", and with a weight limit of 1000 a load of 875 is 87.5%.
class InventoryTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().inventoryCnt = 120;
        Game().inventoryLimitWeight = 1000;
    }
    // The call has to name WindowFixture, because this method hides the fixture's template of the
    // same name. It goes through the same path as the button, so calling it while the bag is open
    // closes the bag.
    Ref<UICon_Inven> Open() { return WindowFixture::Open<UICon_Inven>(Kind::UICon_Inven); }
    // Builds a clan window with an armory by hand instead of opening one. The window is entered in
    // dic_UICon so that a lookup by kind finds it, and the flag on the bag switches its taps to
    // the armory mode. The armory's own object doubles as its panel for adding items.
    void OpenArmoryBeside(UICon_Inven& window) {
        const auto clan = RectTransform::Create("Clan", canvas)->Object().AddComponent<UICon_Munpa>();
        const auto armory = RectTransform::Create("Armory", &clan->Object())->Object().AddComponent<GuildArmoryCon>();
        armory->Obj_GuildArmroryAddInven_UI = &armory->Object();
        clan->GuildArmoryCon = armory;
        manager->dic_UICon.Add(Kind::UICon_Munpa, clan);
        window.bIsGuildArmoryOpen = true;
    }
    // Gives the kinds in the order of the cells and skips empty ones, so a gap in the list doesn't
    // show in the result. Tests that care about gaps have to read the cells themselves.
    static List<int> Shown(UICon_Inven& window) {
        List<int> shown;
        for (const Ref<ListItem_Item_S>& cell : window.list_itemList)
            if (cell->itemIcon->LiveData) shown.Add(cell->itemIcon->LiveData->index);
        return shown;
    }
};
} // namespace

TEST_F(InventoryTest, ItsTabsShowTheBagInItsOrder) {
    OwnSome(Potion, 20);
    Own(Hat);
    OwnSome(Hide, 3);
    OwnSome(Potion, 5);
    const Ref<UICon_Inven> window = Open();
    ASSERT_TRUE(window);
    // The two potion stacks of 20 and 5 stay apart, so four places are taken and not three.
    EXPECT_EQ(window->Text_SlotNum->GetText(), "4 / 120");
    // The list has an entry for every place of the bag, not just for the four that are filled.
    EXPECT_EQ(window->InfinitScroll->GetDataCnt(), 120);
    EXPECT_EQ(Shown(*window), (List<int>{Potion, Hat, Hide, Potion}));
    // Tab 0 is the whole bag, so the expected lists begin with tab 1 and are read with tab - 1.
    const List<int> tabs[] = {{Hat}, {Potion, Potion}, {Hide}};
    for (int tab = 1; tab <= 3; ++tab) {
        window->ClickMainTab(tab);
        EXPECT_EQ(Shown(*window), tabs[tab - 1]) << tab;
        EXPECT_TRUE(window->MainTabSelected[tab]->ActiveSelf());
    }
    // The loop left tab 3 selected. The refresh must keep that filter, so the new hide appears
    // beside the old one and the hat and the potions stay out.
    Own(Hide);
    Game().UpdateItemProcess();
    EXPECT_EQ(Shown(*window), (List<int>{Hide, Hide}));

    Open(); // a second press on the button closes it
    EXPECT_FALSE(manager->CheckUIActive(Kind::UICon_Inven));
}

TEST_F(InventoryTest, AWindowAroundItCanListAndShowTheItemsInItsOwnWay) {
    Own(Potion);
    const uint64_t hat = Own(Hat)->unique;
    const Ref<UICon_Inven> window = Open();
    List<uint64_t> shown;
    // This handler decides what is listed: the hat alone, although the bag has a potion too.
    window->_dele_SetItemList = [&](int) { return List<uint64_t>{hat}; };
    // The second handler fills a cell and gets the item's number. Zero and repeats are skipped,
    // since the test asks which items reach the cells and not how often a cell is filled.
    window->_dele_SetListItem = [&](const Ref<ListItem_Item_S>&, uint64_t unique) {
        if (unique != 0 && !shown.Contains(unique)) shown.Add(unique);
    };
    // The window listed its items when it opened, before the handlers were set. Choosing the tab
    // makes it list them again, this time through the handlers.
    window->ClickMainTab(UICon_Inven::All);
    EXPECT_EQ(shown, (List<uint64_t>{hat}));
}

TEST_F(InventoryTest, NothingSlidesUnderTheFingerWhenSomethingIsUsedUp) {
    Own(Potion);
    const uint64_t hat = Own(Hat)->unique, hide = Own(Hide)->unique;
    const Ref<UICon_Inven> window = Open();
    // Reads one cell and answers 0 when it is empty, so that a gap counts in the comparisons
    // below, unlike in Shown.
    const auto at = [&](int cell) {
        const auto& item = window->list_itemList[cell]->itemIcon->LiveData;
        return item ? item->index : 0;
    };
    Game().inventoryItems_New.Remove(hat);
    Own(Potion);
    Game().UpdateItemProcess();
    // The hat's cell stays empty and the new potion goes behind the hide, not into the gap. A
    // player about to tap the hide would otherwise hit something else.
    EXPECT_EQ((List<int>{at(0), at(1), at(2), at(3)}), (List<int>{Potion, 0, Hide, Potion}));
    // Choosing a tab is a fresh start, so here the list may close its gaps at once.
    window->ClickMainTab(UICon_Inven::All);
    EXPECT_EQ((List<int>{at(0), at(1), at(2), at(3)}), (List<int>{Potion, Hide, Potion, 0}));
    Game().inventoryItems_New.Remove(hide);
    Game().UpdateItemProcess();
    EXPECT_EQ((List<int>{at(0), at(1), at(2)}), (List<int>{Potion, 0, Potion}));
    // Without a tap the gap also closes, but only after a while: right after the update it is
    // still there, and after 12 frames of 0.1 it is gone.
    App::RunFrames(12, 0.1);
    EXPECT_EQ((List<int>{at(0), at(1), at(2)}), (List<int>{Potion, Potion, 0})) << "the gap closes";
}

TEST_F(InventoryTest, WeightTurnsOrangeAndRed) {
    const Ref<UICon_Inven> window = Open();
    const Color green{0, 1, 0, 1}, orange{1, 0.5f, 0, 1}, red{1, 0, 0, 1};
    // The bar and the text turn red at different points. At 870 of 1000 the bar is red while the
    // text is still white, and at 875 both are red. The orange bar at 860 lies close below the red
    // one.
    const struct {
        int Weight;
        const char* Text;
        bool IsTextRed;
        Color Bar;
    } cases[] = {{500, "50%", false, green},
                 {860, "86%", false, orange},
                 {870, "87%", false, red}, // he can't fight any more
                 {875, "87.5%", true, red}};
    // One stack is used for every case. Its quantity equals the weight in the table, 500 hides
    // giving 50% of 1000, so a hide weighs 1 here.
    const Item load = Own(Hide);
    for (const auto& each : cases) {
        load->qtx = each.Weight;
        // The quantity was written straight into the item, so the window has to be told before its
        // text and bar are read.
        News::Tell(Refresh::Weight);
        EXPECT_EQ(window->Text_Weight->GetText(),
                  TextColours::RichTextColor(each.IsTextRed ? enum_TextColor::Red : enum_TextColor::White, each.Text));
        EXPECT_EQ(window->Image_InvenWeight->GetColor(), each.Bar) << each.Text;
    }
}

TEST_F(InventoryTest, MarksTheBestForAnEmptyPlace) {
    const List<Item> hats{Own(Hat), Own(BetterHat), Own(BetterHat)};
    Own(FoxBead); // in the table it has the same place as hats
    const Ref<UICon_Inven> window = Open();
    // Writes one character for each of the first three cells, which hold the three hats in the
    // order they were received. "-xx" means that both of the equally good hats are marked and the
    // weaker one isn't.
    auto marks = [&] {
        std::string marks;
        for (int i = 0; i < 3; ++i) marks += IsShown(window->list_itemList[i]->_image_Badge) ? "x" : "-";
        return marks;
    };
    EXPECT_EQ(marks(), "-xx");
    EXPECT_TRUE(HasSomethingToWear());
    // The weaker hat is put on. The marks are for an empty place, so they go away even though two
    // better hats are still in the bag. The bead shares the place in the table, so it mustn't keep
    // HasSomethingToWear true either.
    Wear(hats[0], static_cast<ItemEquipPos_New>(Row(Hat).iItem_EquipLoc));
    window->UpdateInventory(false);
    EXPECT_EQ(marks(), "---");
    EXPECT_FALSE(HasSomethingToWear());
}

// After the potion is gone the hat is the first item of the bag but still sits in the second cell.
// The mark has to follow the item in the cell, not its position in the bag.
TEST_F(InventoryTest, MarksTheBestBehindWhatIsUsedUp) {
    const uint64_t potion = Own(Potion)->unique;
    Own(BetterHat);
    const Ref<UICon_Inven> window = Open();
    Game().inventoryItems_New.Remove(potion);
    Game().UpdateItemProcess(); // the potion's cell stays empty
    const ListItem_Item_S& hat = *window->list_itemList[1];
    ASSERT_TRUE(hat.itemIcon->LiveData);
    EXPECT_TRUE(IsShown(hat._image_Badge));
}

TEST_F(InventoryTest, DeletesWhatWasConfirmedAndIsStillThere) {
    const Ref<UICon_Inven> window = Open();
    const Item hat = Own(Hat), stack = OwnSome(Potion, 9), gone = Own(Hide);

    // Declining sends nothing, and agreeing to the same question sends the packet for a single
    // item.
    window->DeleteConfirm(true, {{hat, 1}});
    Decline();
    EXPECT_TRUE(Sent().Empty());
    window->DeleteConfirm(true, {{hat, 1}});
    Agree();
    EXPECT_EQ(Sent<CP_Item_Del>().u64ItemUnique, hat->unique);

    // Two items were asked about, so the packet for several goes out although only the stack is
    // left. The stack fills the first entry with 5 of its 9 potions, and the entry after it stays
    // 0 because the hide vanished before the answer.
    window->DeleteConfirm(true, {{stack, 5}, {gone, 1}});
    Game().inventoryItems_New.Remove(gone->unique); // while the question is open
    Agree();
    const auto several = Sent<CP_Item_Del_Bundle>();
    EXPECT_EQ(several.itemDel[0].ui64DelUnique, stack->unique);
    EXPECT_EQ(several.itemDel[0].i32DelCount, 5);
    EXPECT_EQ(several.itemDel[1].ui64DelUnique, 0u);

    window->ScrapConfirm(true, {{hat, 1}}); // a request for several items, even when it's only one
    Agree();
    EXPECT_EQ(Sent<CP_Item_Scrap_Bundle>().u64ItemUnique[0], hat->unique);
    // The hide has left the bag already, so there is nothing to ask. The frames give a dialog time
    // to appear before the test says that there is none.
    window->ScrapConfirm(true, {{gone, 1}});
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_Type1));
}

TEST_F(InventoryTest, HoldingACellIsNoTap) {
    Own(Hat);
    const Ref<UICon_Inven> window = Open();
    OpenArmoryBeside(*window); // in this mode a tap gives the item to the armory

    ListItem_Item_S& cell = *window->list_itemList[0];
    const Vector2 middle = MiddleOf(cell.Object());
    const auto hasDetails = [this] { return manager->IsUIConActive(Kind::UICon_Item_Detail); };
    Input::Press(middle);
    // Five frames of 0.11 make 0.55, where the ring is half full and no details are open. Six more
    // of 0.1 bring the hold to 1.15, by which time the details have opened and the ring is hidden.
    App::RunFrames(5, 0.11);
    EXPECT_TRUE(cell._Image_Time->Object().ActiveSelf());
    EXPECT_NEAR(cell._Image_Time->FillAmount(), 0.5f, 0.01f);
    EXPECT_FALSE(hasDetails());
    App::RunFrames(6, 0.1);
    EXPECT_TRUE(hasDetails());
    EXPECT_FALSE(cell._Image_Time->Object().ActiveSelf());
    // Letting go after a hold must not count as a tap as well. If it did, the item would be
    // selected for the armory and Selected_ItemID would no longer be 0.
    Input::Release(middle);
    App::RunFrames(2);
    EXPECT_EQ(window->Selected_ItemID, 0u);
    manager->UIClose(Kind::UICon_Item_Detail);

    Input::Press(middle); // dragging the list neither taps the cell nor holds it
    App::RunFrames(5, 0.1);
    // The finger moves after 0.5, when a hold is already under way. The 0.9 that follows makes 1.4
    // in all, longer than the hold above needed, so the missing details show that the movement
    // ended the hold.
    Input::Move(middle + Vector2{0, 90});
    App::RunFrames(9, 0.1);
    EXPECT_FALSE(hasDetails());
    EXPECT_FALSE(cell._Image_Time->Object().ActiveSelf());
    Input::Release();
    App::RunFrames(2);
    EXPECT_EQ(window->Selected_ItemID, 0u);
}
