// Boxes from which the player chooses one thing.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "protocol/Items.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"

namespace {
using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;

constexpr int Box = 2051;

class ItemBoxTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().inventoryCnt = 120;
        Game().inventoryLimitWeight = 1000;
        ShowToasts();
    }
};
} // namespace

// Follows one choice from the list to the answer: pick an entry, confirm, check the request, let
// the answer arrive and look at what is left of the stack.
TEST_F(ItemBoxTest, OneThingIsChosenFromABox) {
    constexpr int FirstKind = 1, Second = 1112, InNoTable = 99; // kinds of boxes, and the item that is chosen
    const Item boxes = OwnSome(Box, 3);
    const auto window = Open<UICon_ConfirmWin_SelectItemBox>(Kind::UICon_ConfirmWin_SelectItemBox);
    window->Set(boxes->unique, FirstKind, 2);
    App::RunFrames(2);
    EXPECT_EQ(window->_List_ListItem.Count(), 5);
    // Nothing is chosen at the start, so the button is off until an entry is tapped.
    EXPECT_FALSE(window->_Button_Confirm->Interactable());
    // The list counts from 0, so this is the second entry, the one whose item is 1112.
    window->_List_ListItem[1]->ClickListItem();
    EXPECT_TRUE(window->_Button_Confirm->Interactable());
    window->ClickConfirm();
    const auto request = Sent<CP_SelectItemBoxUse>();
    EXPECT_EQ(request._i32SelectItemIndex, Second);
    EXPECT_EQ(request._i32ItemCount, 2);
    EXPECT_EQ(request._ui64ItemUnique, boxes->unique);

    // The boxes are taken away when the answer arrives, not when the request is sent: 3 less the 2
    // in the answer leaves 1. The answer also closes the window and leaves no lock behind.
    SP_SelectItemBoxUse answer;
    answer._i32ItemCount = 2;
    answer._i32SelectItemIndex = Second;
    Arrives(answer);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
    EXPECT_EQ(boxes->qtx, 1);
    EXPECT_TRUE(Locks().empty());

    // The test's own pointer keeps the item alive, so its number can still be used after the bag
    // has lost it. The answer must close the window even when there is no stack to take boxes
    // from.
    Game().inventoryItems_New.Remove(boxes->unique); // before the answer comes
    window->Set(boxes->unique, FirstKind, 1);
    Arrives(answer);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
    // A kind that has no entry in the table has nothing to offer, so the window doesn't stay open.
    window->Set(boxes->unique, InNoTable, 1);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
}

// Calls the sender directly, without the window, so the check of the quantity has to be there.
// With one box a request for 2 is dropped and a request for 1 goes out.
TEST_F(ItemBoxTest, OnlyWhoHasEnoughBoxesOpensThem) {
    constexpr int Chosen = 1112;
    const Item boxes = OwnSome(Box, 1);
    Game().networkMain->SendItemSelectBox_New(Box, boxes->unique, 2, Chosen);
    EXPECT_TRUE(Sent().Empty());
    Game().networkMain->SendItemSelectBox_New(Box, boxes->unique, 1, Chosen);
    EXPECT_EQ(Sent<CP_SelectItemBoxUse>()._i32ItemCount, 1);
}

// The count beside equipment isn't a number of pieces: the jacket's 3 still gives one jacket,
// while the potion's 20 gives 20 potions.
TEST_F(ItemBoxTest, EquipmentIsASinglePieceWhateverItsEnhancement) {
    _TextData_SelectBoxInfo box;
    box._List_i32_ItemIndex = {QuiltedJacket, Potion};
    box._List_i32_ItemCount = {3, 20};
    EXPECT_EQ(box.PiecesOf(0), 1);
    EXPECT_EQ(box.PiecesOf(1), 20);
}
