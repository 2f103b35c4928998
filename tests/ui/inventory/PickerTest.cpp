// The window in which the player picks an item of the bag for something.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "game/News.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/ItemKinds.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/ListItem_MiniInven.h"
#include "ui/inventory/UICon_MiniInven.h"

namespace {
using Item = std::shared_ptr<ItemLiveData_New>;

constexpr int LooseningStone = 3907; // takes away a step of enhancing
// Changing stones draw options anew. With a locking stone some options stay as they are.
constexpr int ChangingStone = 3921, LockingStone = 3922, FineChangingStone = 3923, FineLockingStone = 3924;

// The window is open before a test begins, and the tests then tell it what to offer. When it is
// closed right after such a call, it has closed itself because there was nothing to pick.
class PickerTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        picker = Open<UICon_MiniInven>(enum_UICon::UICon_MiniInven);
    }
    bool IsOpen() { return manager->IsUIConActive(enum_UICon::UICon_MiniInven); }
    // The items that the rows offer, or only those that the bag lacks: they are pale.
    List<int> Rows(bool onlyPale = false) {
        List<int> items;
        for (const Ref<ListItem>& listItem : picker->_infinitScroll->list_ListItem) {
            const auto row = listItem.As<ListItem_MiniInven>();
            // The list keeps rows that aren't in use, and those are inactive and skipped. The pale
            // ones are a subset in the same order, so Rows() and Pale() can be compared directly.
            if (row->Object().ActiveSelf() && (!onlyPale || row->_Image_Blur->ActiveSelf()))
                items.Add(static_cast<int>(row->DataKey));
        }
        return items;
    }
    List<int> Pale() { return Rows(true); }

    Ref<UICon_MiniInven> picker;
};
} // namespace

TEST_F(PickerTest, GivesOnlyWhatTheBagHas) {
    OwnSome(Potion, 3);
    const Item sword = Own(Sword);
    Item got;
    picker->Open_For_Index({UpgradeStone, Potion, Sword}, [&](const Item& item) { got = item; });
    EXPECT_EQ(Rows(), (List<int>{Sword, Potion, UpgradeStone})) << "what is missing comes last";
    EXPECT_EQ(Pale(), List<int>{UpgradeStone});
    picker->ClickSelectItem();
    // Confirming without a choice neither calls back nor closes the window.
    EXPECT_TRUE(IsOpen() && !got) << "nothing is chosen yet";
    picker->_infinitScroll->list_ListItem[2]->ClickListItem();
    EXPECT_EQ(picker->SeletedId, 0u) << "the bag has no such stone";
    // Row 0 is the sword although it was asked for last, because the rows follow their own order
    // and not that of the request.
    picker->_infinitScroll->list_ListItem[0]->ClickListItem();
    picker->ClickSelectItem();
    EXPECT_EQ(got, sword);
    EXPECT_FALSE(IsOpen()) << "a second press would give it again";
}

TEST_F(PickerTest, GivesNothingThatIsGoneMeanwhile) {
    const Item potion = OwnSome(Potion, 3);
    Own(Sword);
    Item got;
    picker->Open_For_Index({Potion, Sword}, [&](const Item& item) { got = item; });
    picker->_infinitScroll->list_ListItem[1]->ClickListItem();
    // The rest makes sense only if the potion is the chosen item, so a different order of rows has
    // to stop the test here.
    ASSERT_EQ(picker->SeletedId, potion->unique);
    Game().inventoryItems_New.Remove(potion->unique); // the last one was drunk
    // The item vanished between the tap and the press. The window must look it up again, give
    // nothing and stay open for another choice.
    picker->ClickSelectItem();
    EXPECT_TRUE(IsOpen() && !got);
    // The removal went straight to the bag, so the rows are checked after the window has heard the
    // news.
    News::Tell(Refresh::Items);
    EXPECT_EQ(Rows(), List<int>{Sword}) << "its row goes, too";
}

TEST_F(PickerTest, SparesThePlayerAChoiceThatIsNone) {
    const Item sword = Own(Sword);
    const auto take = [](const Item&) {};
    picker->Open_For_Unique({}, take);
    EXPECT_FALSE(IsOpen()) << "an empty list";
    // The window closed itself in the step before, and the next call has to work from that state.
    picker->Open_For_Index({Sword}, take);
    EXPECT_EQ(picker->SeletedId, sword->unique) << "the only item is chosen already";
}

TEST_F(PickerTest, OffersMaterialsByTheirUse) {
    OwnSome(UpgradeStone, 4);
    Own(LockingStone);
    Own(Potion);
    const auto take = [](uint64_t) { return true; };
    const auto forEnhancing = [&](bool isSingle) {
        picker->Open_For_EnchantMaterial(UICon_Upgrade::Ranked, take, 0, {.isSingleUpgrade = isSingle});
    };
    forEnhancing(true);
    // What the bag has comes first, here the upgrade stone. The other two are listed as well, but
    // pale, to show what could be used.
    EXPECT_EQ(Rows(), (List<int>{UpgradeStone, LooseningStone, KnownItem::FeastStone}));
    EXPECT_EQ(Pale(), (List<int>{LooseningStone, KnownItem::FeastStone}));
    forEnhancing(false);
    EXPECT_EQ(Rows(), (List<int>{UpgradeStone, KnownItem::FeastStone})) << "many at once can't be lowered";
    EXPECT_EQ(Pale(), List<int>{KnownItem::FeastStone});
    // The rank decides which pair of stones fits: a rare item takes the plain ones, a legendary
    // one the fine ones.
    const auto forOptions = [&](enum_ItemRank_Harvolen rank) { picker->Open_For_OptionMaterial(ToInt(rank), take, 0); };
    forOptions(enum_ItemRank_Harvolen::Rare);
    // The locking stone leads because the bag has one. The changing stone is missing and follows
    // as a pale row.
    EXPECT_EQ(Rows(), (List<int>{LockingStone, ChangingStone}));
    EXPECT_EQ(Pale(), List<int>{ChangingStone});
    forOptions(enum_ItemRank_Harvolen::Legend);
    EXPECT_EQ(Rows(), (List<int>{FineChangingStone, FineLockingStone})) << "equipment of a high rank";
    // The bag has neither of the fine stones, so the pale rows are the same as all rows.
    EXPECT_EQ(Pale(), Rows());
}

TEST_F(PickerTest, SparesWhatIsWornLockedOrChosen) {
    // Five equal swords, four of which have a reason to be left out. If exactly one remains, the
    // window chooses it by itself, and its number shows that it is the right one.
    const Item worn = Own(Sword), locked = Own(Sword), broken = Own(Sword), chosen = Own(Sword), free = Own(Sword);
    Wear(worn, ItemEquipPos_New::ITEM_POS_WEAPON);
    locked->itemLock = ItemLock::Lock;
    broken->bDamage = true;
    // Nothing is confirmed in this step, so no callback is needed.
    picker->Open_For_TranscendenceItemCon(Sword, 0, true, {chosen->unique}, nullptr);
    EXPECT_EQ(picker->SeletedId, free->unique);

    constexpr int OtherSet = 2;
    // The two swords without a flaw now belong to another set. For the repair nothing is left,
    // since the others are worn, locked or the broken one itself, and the sword appears pale as if
    // the bag had none.
    for (const Item& twin : {chosen, free})
        Game().equipedSet_New.Ensure(OtherSet).Set(twin->unique, ItemEquipPos_New::ITEM_POS_WEAPON);
    picker->Open_For_RepairMaterial([](uint64_t) { return true; }, broken->unique);
    EXPECT_TRUE(Pale().Contains(Sword)) << "another set keeps its swords";
}

TEST_F(PickerTest, OffersAllThingsOfAKind) {
    const Item potion = Own(Potion);
    Own(Sword);
    Item got;
    picker->Open_For_DetailType({Row(Potion).iItem_DetailType}, [&](const Item& item) { got = item; });
    // The sword is of another kind and stays out. As the potion is the only row, it is already
    // chosen and can be confirmed without a tap.
    EXPECT_EQ(Rows(), List<int>{Potion});
    picker->ClickSelectItem();
    EXPECT_EQ(got, potion);
}

TEST_F(PickerTest, LayoutsCanMarkWhatIsLocked) {
    // A layout of its own gives the row a picture for the lock, hidden at first, so the test can
    // see the row turn it on.
    Templates::SetLayout("RowWithLock", "ListItem_MiniInven\n  _Image_Lock hidden size=20,20\n");
    const auto row = Templates::Make<ListItem_MiniInven>("RowWithLock", canvas);
    const Item sword = Own(Sword);
    // Locked comes first and unlocked second, on the same row. A row is used again for other
    // items, so it has to take back both the mark and the pale look.
    for (const ItemLock lock : {ItemLock::Lock, ItemLock::UnLock}) {
        sword->itemLock = lock;
        row->SetListItem(sword, {});
        EXPECT_EQ(row->_Image_Lock->ActiveSelf(), lock == ItemLock::Lock);
        EXPECT_EQ(row->_Image_Blur->ActiveSelf(), lock == ItemLock::Lock);
    }
}
