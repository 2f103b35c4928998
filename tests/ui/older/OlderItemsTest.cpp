// The older windows for the player's items: the bag, the equipment and the details.
#include "ui/older/OlderItemsFixture.h"

#include "GivenStats.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"
#include "game/News.h"
#include "map/PlainMap.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "protocol/enums/PeopleActions.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemsUseContainer.h"
#include "ui/older/items/NameChangeUIContainer.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/skills/StatContainer.h"

// Checks the older item windows from both ends: what they show, and which packets a press sends.
// Each test puts items straight into the game state, opens a window or dialog or calls an item
// action directly, then presses or changes something. The server is played by the test itself: a
// sent request changes nothing until Wear, a changed field or an arriving answer does so. The list
// behind Sent() is shared by all steps of a test, so it is cleared where a check must speak of one
// press alone.
class OlderItemsTest : public OlderItemsFixture {
protected:
    static constexpr int Pouch = 2081;

    // Opens the window of worn equipment.
    EquipStatUIContainer& OpenEquipment() {
        EquipStatUIContainer& window = *root->EquipStatUIContainer_;
        // The object is activated before Open is called, and frames run before the window is
        // handed out, so a test can press its slots at once.
        window.Object().SetActive(true);
        window.Open();
        App::RunFrames(3);
        return window;
    }
};

TEST_F(OlderItemsTest, TheSecondPressWearsAndUses) {
    const auto hat = Own(Hat), potions = OwnSome(Potion, 7);
    const auto bag = OpenBag();
    // Seven potions are one stack and take one place, as the hat does: 2 places of the 20 from
    // SetUp.
    EXPECT_EQ(bag->Text_Cnt->GetText(), "공간 : 2 / 20");
    Sent().Clear();
    // The first press just chooses. It opens the details and names on the button what the next
    // press will do, but sends nothing.
    ASSERT_TRUE(Tap(&bag->InvenListItem[0]->Object()));
    EXPECT_EQ(bag->Text_Selectted->GetText(), "장착");
    EXPECT_TRUE(IsShown(root->ItemDetailUIContainer_));
    EXPECT_EQ(root->ItemDetailUIContainer_->ItemUnique, hat->unique);
    EXPECT_TRUE(Sent().Empty());
    ASSERT_TRUE(Tap(&bag->InvenListItem[0]->Object()));
    EXPECT_EQ(Sent<CP_Equip>().u64ItemUnique, hat->unique);
    // The packet alone doesn't put the hat on, so the test does, and AllItemUpdate makes the open
    // bag look again. The hat stays chosen through this, which is why a single press is enough to
    // take it off.
    Wear(hat, ItemEquipPos_New::ITEM_POS_CAP);
    root->AllItemUpdate();
    EXPECT_EQ(bag->Text_Selectted->GetText(), "해제");
    ASSERT_TRUE(Tap(&bag->InvenListItem[0]->Object()));
    EXPECT_EQ(Sent<CP_Dequip>().u64ItemUnique, hat->unique);

    bag->ClickItemEtc();
    EXPECT_EQ(bag->InvenListItem[0]->KeyUnique, potions->unique);
    // A cell with KeyUnique 0 is empty. The potions are alone on this page, so the hat mustn't
    // show up in the second cell.
    EXPECT_EQ(bag->InvenListItem[1]->KeyUnique, 0u);
}

TEST_F(OlderItemsTest, TheOpenBagFollowsMoneyAndHowMuchHeCanCarry) {
    Row(Potion).iItem_Weight = 1;
    // 500 potions of weight 1 are 500 of the limit of 1000. With the later limit of 5000 they are
    // a tenth, so the text about the weight has to change.
    OwnSome(Potion, 500);
    const auto bag = OpenBag();
    const std::string half = bag->Text_Weight->GetText();
    Game().money = 1234;
    // The state is changed first and told afterwards. The bag isn't opened again, so the new text
    // can only come from this news.
    News::Tell(Refresh::Coins);
    EXPECT_EQ(bag->Text_Coin->GetText(), "1,234");
    Game().inventoryLimitWeight = 5000;
    News::Tell(Refresh::Weight);
    EXPECT_NE(bag->Text_Weight->GetText(), half);
}

TEST_F(OlderItemsTest, LongCoatsAndSkirtsArentWornTogether) {
    constexpr int LongCoat = 1104, Trousers = 1112, Skirt = 1114;
    const auto skirt = Own(Skirt), coat = Own(LongCoat), trousers = Own(Trousers);
    // Tells whether a press sent anything. The list is cleared first, or the packet of an earlier
    // press would count for this one.
    const auto press = [&](const std::shared_ptr<ItemLiveData_New>& item) {
        Sent().Clear();
        OlderItems::WearOrTakeOff(*item, "");
        return !Sent().Empty();
    };
    Wear(skirt, ItemEquipPos_New::ITEM_POS_BOTTOM);
    EXPECT_FALSE(press(coat));
    // The skirt is still on, yet the trousers are let through: a skirt stands in the way of the
    // long coat, not of other trousers.
    EXPECT_TRUE(press(trousers));
    // The request for the trousers changed nothing here, so the skirt has to be taken out of the
    // worn set by hand before the coat can be tried again.
    Game().equipedSet_New[0].Clear();
    EXPECT_TRUE(press(coat));
    Wear(coat, ItemEquipPos_New::ITEM_POS_TOP);
    // The rule holds in both directions: with the coat on, it is the skirt that is refused.
    EXPECT_FALSE(press(skirt));
}

TEST_F(OlderItemsTest, ManyAreDeletedAndRareOnesAskedAboutTwice) {
    // Four hats of the same row that differ in one thing each: worn, plain, enhanced by 2, and
    // locked. Just the plain and the enhanced one may be chosen for deletion.
    const auto worn = Own(Hat), plain = Own(Hat), enhanced = Own(Hat, 2), locked = Own(Hat);
    Wear(worn, ItemEquipPos_New::ITEM_POS_CAP);
    locked->itemLock = ItemLock::Lock;
    const auto bag = OpenBag();
    Game().mainQuest->iQuestIndex = ToInt(OlderStory::Mainland) - 1;
    bag->ClickBundleDelete();
    EXPECT_FALSE(bag->bBundleDeleteState) << "on the first island players can't delete anything";
    Game().mainQuest->iQuestIndex = ToInt(OlderStory::Mainland);
    // The same button has two uses: it begins the choosing, and once something is chosen it asks
    // whether to delete it.
    bag->ClickBundleDelete();
    ASSERT_TRUE(bag->bBundleDeleteState);

    // The button of a grade chooses all items of that grade, and a second press none. A press on an item chooses only
    // this one.
    constexpr int AllPlain = 0;
    // The texts are one ahead of the grades: grade 0 has its text at index 1.
    const Ref<Text>& ofPlain = bag->Text_BundleDelete_Grade[1];
    bag->ClickBundleDeleteGrade(AllPlain);
    // Of the four hats, the worn and the locked one are left out. The enhanced one counts, since
    // enhancing doesn't change the grade.
    EXPECT_EQ(ofPlain->GetText(), "일반 장비(2)");
    bag->ClickBundleDeleteGrade(AllPlain);
    EXPECT_EQ(ofPlain->GetText(), "일반 장비");
    // After the second press on the grade nothing is chosen, so this press brings the count to 1.
    ASSERT_TRUE(Tap(&bag->InvenListItem[1]->Object()));
    EXPECT_EQ(ofPlain->GetText(), "일반 장비(1)");
    Sent().Clear();
    bag->ClickBundleDelete();
    Confirm();
    const auto one = Sent<CP_Item_Del_Bundle>();
    EXPECT_EQ(one.itemDel[0].ui64DelUnique, plain->unique);
    EXPECT_EQ(one.itemDel[0].i32DelCount, 1);
    // A unique of 0 marks an unused place of the packet: the enhanced hat was not taken along.
    EXPECT_EQ(one.itemDel[1].ui64DelUnique, 0u);

    // Sending has ended the choosing, so the button has to be pressed once to begin again and once
    // more to ask.
    bag->ClickBundleDelete();
    bag->ClickBundleDeleteGrade(AllPlain);
    bag->ClickBundleDelete();
    Confirm();
    // The first confirmation only leads to a second question. The packet read above no longer
    // counts here, though the list wasn't cleared in between.
    EXPECT_TRUE(Sent().Empty()) << "one of them is enhanced";
    Confirm();
    EXPECT_EQ(Sent<CP_Item_Del_Bundle>().itemDel[1].ui64DelUnique, enhanced->unique);
}

TEST_F(OlderItemsTest, AStackIsDeletedWhole) {
    const auto potions = OwnSome(Potion, 50);
    const auto bag = OpenBag();
    bag->ClickBundleDelete();
    // The stack is looked up by its unique rather than by a fixed index. If no cell had it,
    // nothing would be chosen and the check of the packet would fail.
    for (const auto& cell : bag->InvenListItem) {
        if (cell->KeyUnique != potions->unique) continue;
        ASSERT_TRUE(Tap(&cell->Object()));
    }
    Sent().Clear();
    bag->ClickBundleDelete();
    Confirm();
    const auto stack = Sent<CP_Item_Del_Bundle>();
    EXPECT_EQ(stack.itemDel[0].ui64DelUnique, potions->unique);
    // Nobody is asked how many: one press on the cell stands for all 50 pieces.
    EXPECT_EQ(stack.itemDel[0].i32DelCount, 50);
}

TEST_F(OlderItemsTest, TheLastPlacesOfTheBagAreSoldToo) {
    // With two places missing to the most, the offer has to shrink to what is left instead of
    // being refused.
    Game().inventoryCnt = CP_Increace_Inventory::Most[CP_Increace_Inventory::Bag] - 2;
    OpenBag()->ClickInvenIncreace();
    EXPECT_EQ(root->ConfirmManager_->Text_CostCoin->GetText(), "40") << "two places";
}

TEST_F(OlderItemsTest, AsManyAreUsedAsFindRoom) {
    const auto& dialog = root->ItemsUseContainer_;
    const auto pouches = OwnSome(Pouch, 10);
    Own(Potion);
    // Five places are free: one for each kind of bound potions, which don't join his own, and one for the weapon from
    // each pouch.
    Game().inventoryCnt = 7;
    ASSERT_TRUE(dialog->SetItem(Pouch, pouches->unique));
    // The 7 places hold the pouches and the potion, which leaves 5. Two go to the bound potions
    // however many pouches are opened, and 5 - 2 = 3 weapons fit.
    EXPECT_EQ(dialog->ItemMaxCount, 3);
    // The far right of the slider means the whole stack of 10. The count is held at 3 and the
    // slider moves back to match: it runs from 1 to 10, so 3 stands at (3 - 1) / (10 - 1).
    dialog->ItemCountSlider->SetValue(1);
    EXPECT_EQ(dialog->ItemCount, 3);
    EXPECT_FLOAT_EQ(dialog->ItemCountSlider->Value(), 2 / 9.f);
    Sent().Clear();
    dialog->ConfirmButton();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemCount, 3);
    EXPECT_FALSE(IsShown(dialog));
}

// The last piece of a stack leaves its own place to what comes out.
TEST_F(OlderItemsTest, WhatFindsNoRoomIsNotUsed) {
    // Each call adds a new stack and leaves the earlier ones in the bag. The size is therefore
    // worked out from the present count, so that exactly freePlaces are empty.
    const auto uses = [this](int pouches, int freePlaces) {
        const auto stack = OwnSome(Pouch, pouches);
        Game().inventoryCnt = Game().inventoryItems_New.Count() + freePlaces;
        Sent().Clear();
        return OlderItems::Use(*stack, "");
    };
    // A pouch brings three things that don't join what he has.
    EXPECT_FALSE(uses(2, 2));
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(uses(2, 3));
    EXPECT_FALSE(uses(1, 1));
    EXPECT_TRUE(uses(1, 2));
}

TEST_F(OlderItemsTest, NoMoreAreUsedThanWhatTheyGiveCanGrow) {
    const auto& dialog = root->ItemsUseContainer_;
    constexpr int Coins = 206, Tendency = 209;
    // With 1.5 billion coins, one potion of 300 million leads to 1.8 billion and a second would
    // lead to 2.1 billion, which is too much. In the next two cases the stack of 10 is the limit.
    // A potion that gives 0 coins has a most of 0.
    const struct {
        int Stat, Each;
        int64_t Money;
        int Most; // the dialog only opens from 2 on
    } cases[] = {
        {Coins, 300'000'000, 1'500'000'000, 1}, {Coins, 100, 0, 10}, {Tendency, 1000, 0, 10}, {Coins, 0, 0, 0}};
    const auto potions = OwnSome(Potion, 10);
    for (const auto& each : cases) {
        // The row is shared by all cases, so the stat of the case before has to go first.
        Row(Potion).dicItem_Stats.Clear();
        Row(Potion).dicItem_Stats.Add(each.Stat, {each.Each});
        Game().money = each.Money;
        EXPECT_EQ(dialog->SetItem(Potion, potions->unique), each.Most >= 2) << each.Each;
        // The most is worked out even when SetItem returns false, so it can be checked for 0 and 1
        // as well.
        EXPECT_EQ(dialog->ItemMaxCount, each.Most) << each.Each;
    }
}

TEST_F(OlderItemsTest, WhatIsWornIsShownAndTakenOff) {
    const auto hat = Own(Hat, 5);
    Wear(hat, ItemEquipPos_New::ITEM_POS_CAP);
    const auto slot = OpenEquipment().EquipContainer->Button_Equip[0];
    ASSERT_EQ(slot->KeyUnique, hat->unique);
    // The mark for worn items is left off here, where whatever is shown is worn.
    EXPECT_FALSE(IsShown(slot->ItemIcon->Image_Equip));
    ASSERT_TRUE(Tap(&slot->Object()));
    const auto& detail = root->ItemDetailUIContainer_;
    ASSERT_TRUE(IsShown(detail));
    EXPECT_EQ(detail->Text_Name->GetText(), "+5 삿갓");
    EXPECT_EQ(detail->Text_Equip->GetText(), "해제");
    EXPECT_TRUE(IsShown(detail->Image_Delete_InActive)); // a worn item can't be deleted
    Sent().Clear();
    // As in the bag, the first press on a slot opens the details and the second one acts.
    ASSERT_TRUE(Tap(&slot->Object()));
    EXPECT_EQ(Sent<CP_Dequip>().u64ItemUnique, hat->unique);
}

TEST_F(OlderItemsTest, DetailsCompareWithWhatIsWornAndOfferWhatMayBeDeleted) {
    Wear(Own(Hat, 5), ItemEquipPos_New::ITEM_POS_CAP);
    ASSERT_TRUE(Tap(&OpenEquipment().EquipContainer->Button_Equip[0]->Object()));
    const auto& detail = root->ItemDetailUIContainer_;
    ASSERT_TRUE(IsShown(detail));
    const auto other = Own(Hat);
    detail->ItemDetailOpen(other->unique, false);
    EXPECT_TRUE(IsShown(detail->CompareUIContainer));
    EXPECT_EQ(detail->CompareUIContainer->Text_Name->GetText(), "+5 삿갓");
    EXPECT_FALSE(IsShown(detail->Image_Delete_InActive));
    // Closing the comparison clears bCompare, and the later update has to respect this. Otherwise
    // each change of an item would bring the closed panel back.
    detail->CompareUIContainer->Close();
    EXPECT_FALSE(detail->bCompare);
    // The lock is set behind the window's back, and ItemDetailUpdate has to read it again for the
    // same item.
    other->itemLock = ItemLock::Lock;
    detail->ItemDetailUpdate();
    EXPECT_TRUE(IsShown(detail->Image_Delete_InActive));
    EXPECT_FALSE(IsShown(detail->CompareUIContainer)) << "he has closed it";
}

TEST_F(OlderItemsTest, ClosingLeavesThePageOfMountsFirst) {
    EquipStatUIContainer& window = OpenEquipment();
    window.EquipContainer->GoMapeTab();
    // On another page the first Close just goes back to page 0. It takes a second one to close the
    // window.
    window.Close();
    EXPECT_TRUE(IsShown(root->EquipStatUIContainer_));
    EXPECT_EQ(window.EquipContainer->CurrentTab, 0);
    window.Close();
    EXPECT_FALSE(IsShown(root->EquipStatUIContainer_));
}

TEST_F(OlderItemsTest, ADotShowsStatPointsUntilTheyAreSpread) {
    GivenStats::BonusStatPoint() = 25;
    EquipStatUIContainer& window = OpenEquipment();
    const auto isLit = [&] { return root->BadgeManager_->IsLit(OlderDot::StatPoints); };
    EXPECT_TRUE(isLit());
    window.OpenStat();
    // One step uses up a part of the 25 points and the dot stays. StatUp_Max then takes the rest,
    // and the dot goes out although nothing has been confirmed.
    window.StatContainer->StatUp(0);
    EXPECT_TRUE(isLit());
    window.StatContainer->StatUp_Max(0);
    EXPECT_FALSE(isLit());
    // Leaving the page of stats drops a spread that wasn't confirmed, so the points are free again
    // and the dot returns.
    window.OpenEquip();
    EXPECT_TRUE(isLit()) << "he hasn't decided";
    GivenStats::BonusStatPoint() = 0;
    window.OpenStat();
    EXPECT_FALSE(isLit());
}

TEST_F(OlderItemsTest, ANewNameIsCheckedAndConfirmed) {
    constexpr int Ticket = 3574;
    const auto ticket = Own(Ticket);
    const Ref<NameChangeUIContainer>& window = root->NameChangeUIContainer_;
    // The type of the map is set to a castle's just for this try. Standing on the map anew, below,
    // ends the siege for the second one.
    StandOnMap(101)->MapType = enum_MapType::CastleMap;
    OlderItems::Use(*ticket, "");
    EXPECT_FALSE(IsShown(window)) << "nobody changes his name during a siege";
    StandOnMap(101);
    OlderItems::Use(*ticket, "");
    ASSERT_TRUE(IsShown(window));
    window->ConfirmButtonClick();
    // Nothing was cleared before, so this also shows that using the ticket sends nothing by
    // itself; it just opens the window.
    EXPECT_TRUE(Sent().Empty()) << "there is no name yet";
    window->NameField->SetText("일지매");
    // The first press asks the server whether the name is free. The ticket is spent on a second
    // request, after the player has confirmed.
    window->ConfirmButtonClick();
    EXPECT_EQ(int{Sent<CP_ChangeName>().iResult}, Renaming::Check);

    SP_ChangeName answer;
    answer.m_strChangeName = "일지매";
    answer.iResult = RenameAnswer::IsTaken;
    Arrives(answer);
    EXPECT_EQ(root->ConfirmManager_->Text_Content->GetText(), "이미 존재하는 캐릭터명 입니다.");
    // The same check is answered once more, now with a free name. This leads to a question, and
    // its confirmation sends the name along with the unique of the ticket.
    answer.iResult = RenameAnswer::IsFree;
    Arrives(answer);
    Confirm();
    const auto confirmed = Sent<CP_ChangeName>();
    EXPECT_EQ(int{confirmed.iResult}, Renaming::Confirm);
    EXPECT_EQ(confirmed.i64ItemUnique, ticket->unique);
    EXPECT_EQ(std::string(confirmed.m_strChangeName), "일지매");
}
