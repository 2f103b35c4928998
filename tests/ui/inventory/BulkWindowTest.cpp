// The window beside the bag in which many items are gathered, to delete them or to take them apart.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/older/items/OlderItems.h"

namespace {
using Kind = enum_UICon;
using Use = enum_TradeListOpenType;
using Rank = enum_ItemRank_Harvolen;
using Type = enum_Item_EquipType;

// Drives the bag and the bulk window together: a tap in the bag must change the list in the
// window, and the boxes of the window must change the ticks in the bag.
class BulkWindowTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().inventoryCnt = 120;
        Game().inventoryLimitWeight = 1000;
        ShowToasts();
    }
    // Opens the bag, with this window beside it.
    void OpenFor(Use use) {
        inventory = Open<UICon_Inven>(Kind::UICon_Inven);
        if (use == Use::Delete)
            inventory->ClickDelete();
        else
            inventory->ClickScrap();
        // The window opens and fills over a few frames, so it is looked up only after them.
        App::RunFrames(4);
        bulk = manager->Find<UICon_Confirm_TradeList>(Kind::UICon_Confirm_TradeList);
        // A failure here ends only this helper, not the test that called it.
        ASSERT_TRUE(bulk && UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(use));
    }
    // Taps a cell of the bag by its place, not by its item. The frames after it let the list and
    // the ticks catch up.
    void Tap(int cell) {
        inventory->list_itemList[cell]->ClickListItem();
        App::RunFrames(4);
    }
    std::string Ticks() const { // which of the first cells are ticked
        std::string ticks;
        for (int i = 0; i < 4; ++i) ticks += bulk->IsHasCheckedObj(&inventory->list_itemList[i]->Object()) ? "x" : "-";
        return ticks;
    }
    List<int> Listed() const {
        List<int> listed;
        // The scroll list keeps rows it doesn't need at the moment. They are inactive and would
        // name items that are no longer chosen.
        for (const Ref<ListItem>& row : bulk->_infinitScroll->list_ListItem)
            if (row->Object().ActiveSelf()) listed.Add(row.As<ListItem_Item_S>()->itemIcon->itemInfo->iItem_Index);
        return listed;
    }

    Ref<UICon_Inven> inventory;
    Ref<UICon_Confirm_TradeList> bulk;
};
} // namespace

// Goes through one life of the window: choosing by taps, choosing by boxes, changing its purpose
// and closing it.
TEST_F(BulkWindowTest, ListsAndTicksWhatIsChosen) {
    Own(Hat);
    OwnSome(Potion, 20);
    Own(Hide);
    OpenFor(Use::Delete);
    EXPECT_EQ(bulk->Text_Title->GetText(), GameMain::GetTranslationFile("UI.TRADELIST.TITLE.TYPE.4"));
    Tap(2);
    Tap(0);
    EXPECT_EQ(Ticks(), "x-x-");
    // The items are listed in the order in which they were tapped, not in that of the bag.
    EXPECT_EQ(Listed(), (List<int>{Hide, Hat}));
    Tap(2);
    EXPECT_EQ(Ticks(), "x---");

    EXPECT_TRUE(bulk->RankCheck[0]->ActiveSelf()); // the hat is the only item of its kind and rank
    // The boxes for equipment and for the rank Normal are already ticked through the hat. Adding
    // consumables therefore brings in the potion and keeps the hat.
    bulk->ClickKind(Type::Consumable);
    EXPECT_EQ(Ticks(), "xx--");
    // This box was ticked, so the click clears it. Hat and potion are both Normal, so nothing
    // remains.
    bulk->ClickGrade(Rank::Normal);
    EXPECT_EQ(Ticks(), "----");

    Tap(0);
    // Asking for the same purpose again must keep what was chosen. Asking for another one, as
    // below, starts with an empty choice.
    inventory->ClickDelete(); // the window is already open for deleting
    App::RunFrames(4);
    EXPECT_EQ(Ticks(), "x---");
    inventory->ClickScrap();
    App::RunFrames(4);
    EXPECT_EQ(bulk->FromWhere(), Use::Scrap);
    EXPECT_EQ(Ticks(), "----");
    Tap(0);
    // Closing has to clean up in three places: the window, the purpose it was opened for and the
    // ticks in the bag.
    bulk->ClickConfirm(false);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_TradeList));
    EXPECT_FALSE(UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(Use::Scrap));
    EXPECT_EQ(Ticks(), "----");
}

// Without boxes the player can't say what he wants to see, so he sees all.
TEST_F(BulkWindowTest, HiddenBoxesCountAsTicked) {
    Own(Hat);
    OpenFor(Use::Delete);
    // Hidden first, then shown. With the boxes hidden, the hat is listed without a tap; once they
    // are shown again and none is ticked, the list is empty.
    for (const bool on : {false, true}) {
        bulk->SetIsUseCheckBox(on);
        EXPECT_EQ(bulk->RankCheck[0]->ActiveSelf(), !on);
        EXPECT_EQ(bulk->TypeCheck[2]->ActiveSelf(), !on);
        EXPECT_EQ(Listed().Count(), on ? 0 : 1);
    }
}

TEST_F(BulkWindowTest, GiftsForTheArmoryHaveABoxForEquipmentAlone) {
    Own(Hat);
    OpenFor(Use::Delete);
    EXPECT_TRUE(bulk->KindCheckBox->Child(1)->ActiveSelf());
    // Sets the open window up for another purpose, which swaps the group of boxes for the kinds:
    // child 0 instead of child 1.
    bulk->Set(Game().inventoryItems_New, Use::GuildArmory, {}, {});
    EXPECT_TRUE(bulk->KindCheckBox->Child(0)->ActiveSelf());
    EXPECT_FALSE(bulk->KindCheckBox->Child(1)->ActiveSelf());
    // An item needs both its rank and its kind ticked, so the rank alone lists nothing.
    bulk->ClickGrade(Rank::Normal);
    EXPECT_TRUE(Listed().Empty()) << "its kind isn't ticked";
}

TEST_F(BulkWindowTest, HoldingShowsDetailsAndIsNoTap) {
    Own(Hat);
    OpenFor(Use::Delete);
    Tap(0);
    const Vector2 cell = MiddleOf(bulk->_infinitScroll->list_ListItem[0]->Object());
    auto holdFor = [&](int tenths) {
        Input::Press(cell);
        for (int i = 0; i < tenths; ++i) App::RunFrame(0.1);
        Input::Release(cell);
        App::RunFrames(4);
    };
    holdFor(9);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Item_Detail));
    EXPECT_EQ(Listed(), List<int>{Hat});
    // Closed before the second touch, so that the details don't lie over the row and the check
    // below starts from a closed window.
    manager->UIClose(Kind::UICon_Item_Detail);
    holdFor(2);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Item_Detail));
    EXPECT_TRUE(Listed().Empty());
}

// The slimmer window, which only layouts use.
TEST_F(BulkWindowTest, BoxesOfTheSlimWindowChooseWhatTheyCover) {
    // The layout has to be known before the window is made from it. Its boxes begin hidden, so one
    // that is shown is ticked.
    Templates::SetLayout("UiCon_Confirm_TradeList_New", "UiCon_Confirm_TradeList_New bare\n"
                                                        "  _infinitScroll size=400,400 row=ListItem_Item_S columns=3\n"
                                                        "  RankCheck x3 hidden\n"
                                                        "  TypeCheck x3 hidden\n");
    const auto slim = Templates::Make<UiCon_Confirm_TradeList_New>("UiCon_Confirm_TradeList_New", canvas);
    const auto hat = Own(Hat), potion = OwnSome(Potion, 20);
    // Both get the same rank, so only the kind can keep the hat out of the choice.
    Row(Hat).iItem_ItemRank = Row(Potion).iItem_ItemRank = ToInt(Rank::Normal);
    slim->Attach(std::make_shared<LiveDataItemList>(Game().inventoryItems_New, nullptr, nullptr), Use::Delete);
    slim->ClickKind(Type::Consumable);
    EXPECT_TRUE(slim->itemList->CurCount.Empty()) << "of no rank yet";
    // Now rank and kind are both ticked, which lets in the potion but not the hat, whose kind is
    // still clear.
    slim->ClickRank(Rank::Normal);
    EXPECT_EQ(slim->itemList->CurCount.Keys(), List<uint64_t>{potion->unique});
    EXPECT_TRUE(IsShown(slim->RankCheck[0]) && IsShown(slim->TypeCheck[1]) && !IsShown(slim->TypeCheck[0]));
    // Clears the same box that the rank click above has ticked, and the potion goes with it.
    slim->ClickGrade(Rank::Normal);
    EXPECT_TRUE(slim->itemList->CurCount.Empty());
}
