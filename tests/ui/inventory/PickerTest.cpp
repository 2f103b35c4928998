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
            if (row->Object().ActiveSelf() && (!onlyPale || row->_Image_Blur->ActiveSelf()))
                items.Add(static_cast<int>(row->DataKey));
        }
        return items;
    }
    List<int> Pale() { return Rows(true); }

    Ref<UICon_MiniInven> picker;
};
} // namespace

TEST_F(PickerTest, GivesWhatIsPickedOnce) {
    const Item potion = OwnSome(Potion, 3), sword = Own(Sword);
    Item got;
    const auto take = [&](const Item& item) { got = item; };
    picker->Open_For_Index({UpgradeStone, Potion, Sword}, take);
    EXPECT_EQ(Rows(), (List<int>{Sword, Potion, UpgradeStone}));
    EXPECT_EQ(Pale(), List<int>{UpgradeStone});
    picker->ClickSelectItem(); // nothing is chosen yet
    EXPECT_TRUE(IsOpen() && !got);
    picker->_infinitScroll->list_ListItem[2]->ClickListItem(); // the bag has no such stone
    EXPECT_EQ(picker->SeletedId, 0u);
    picker->_infinitScroll->list_ListItem[1]->ClickListItem();
    Game().inventoryItems_New.Remove(potion->unique); // drunk in the meantime
    picker->ClickSelectItem();
    EXPECT_TRUE(IsOpen() && !got);
    News::Tell(Refresh::Items);
    EXPECT_EQ(Rows(), (List<int>{Sword, UpgradeStone}));
    picker->_infinitScroll->list_ListItem[0]->ClickListItem();
    picker->ClickSelectItem();
    EXPECT_EQ(got, sword);
    EXPECT_FALSE(IsOpen());

    picker->Open_For_Unique({}, take); // the list is empty, so nothing opens
    EXPECT_FALSE(IsOpen());
    picker->Open_For_Index({Sword}, take); // with a single item, that one is chosen already
    EXPECT_EQ(picker->SeletedId, sword->unique);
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
    EXPECT_EQ(Rows(), (List<int>{UpgradeStone, LooseningStone, KnownItem::FeastStone}));
    EXPECT_EQ(Pale(), (List<int>{LooseningStone, KnownItem::FeastStone}));
    forEnhancing(false);
    EXPECT_EQ(Rows(), (List<int>{UpgradeStone, KnownItem::FeastStone})) << "many at once can't be lowered";
    EXPECT_EQ(Pale(), List<int>{KnownItem::FeastStone});
    const auto forOptions = [&](enum_ItemRank_Harvolen rank) { picker->Open_For_OptionMaterial(ToInt(rank), take, 0); };
    forOptions(enum_ItemRank_Harvolen::Rare);
    EXPECT_EQ(Rows(), (List<int>{LockingStone, ChangingStone}));
    EXPECT_EQ(Pale(), List<int>{ChangingStone});
    forOptions(enum_ItemRank_Harvolen::Legend);
    EXPECT_EQ(Rows(), (List<int>{FineChangingStone, FineLockingStone})) << "equipment of a high rank";
    EXPECT_EQ(Pale(), Rows());
}

TEST_F(PickerTest, SparesWhatIsWornLockedOrChosen) {
    const Item worn = Own(Sword), locked = Own(Sword), broken = Own(Sword), chosen = Own(Sword), free = Own(Sword);
    Wear(worn, ItemEquipPos_New::ITEM_POS_WEAPON);
    locked->itemLock = ItemLock::Lock;
    broken->bDamage = true;
    picker->Open_For_TranscendenceItemCon(Sword, 0, true, {chosen->unique}, nullptr);
    EXPECT_EQ(picker->SeletedId, free->unique);

    constexpr int OtherSet = 2;
    for (const Item& twin : {chosen, free})
        Game().equipedSet_New.Ensure(OtherSet).Set(twin->unique, ItemEquipPos_New::ITEM_POS_WEAPON);
    picker->Open_For_RepairMaterial([](uint64_t) { return true; }, broken->unique);
    EXPECT_TRUE(Pale().Contains(Sword)) << "another set keeps its swords";
}
