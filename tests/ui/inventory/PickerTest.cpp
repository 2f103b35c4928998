// The window in which one thing of the bag is picked for something.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/ListItem_MiniInven.h"
#include "ui/inventory/UICon_MiniInven.h"

namespace {
using Item = std::shared_ptr<ItemLiveData_New>;

constexpr int LockingStone = 3922; // draws options anew, and leaves some alone

class PickerTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        picker = Open<UICon_MiniInven>(enum_UICon::UICon_MiniInven);
    }
    bool IsOpen() { return manager->IsUIConActive(enum_UICon::UICon_MiniInven); }
    // What the rows say, with a star before those that are missing.
    std::string Rows() {
        std::string rows;
        for (const Ref<ListItem>& listItem : picker->_infinitScroll->list_ListItem)
            if (const auto row = listItem.As<ListItem_MiniInven>(); row->Object().ActiveSelf())
                rows += (row->_Image_Blur->ActiveSelf() ? "*" : "") + std::to_string(row->DataKey) + " ";
        return rows;
    }

    Ref<UICon_MiniInven> picker;
};
} // namespace

TEST_F(PickerTest, GivesWhatIsPickedOnce) {
    const Item potion = Own(Potion, 0, 3), sword = Own(Sword);
    Item got;
    const auto take = [&](const Item& item) { got = item; };
    picker->Open_For_Index({UpgradeStone, Potion, Sword}, take);
    EXPECT_EQ(Rows(), "1012 2001 *3901 ");
    picker->ClickSelectItem(); // nothing is chosen yet
    EXPECT_TRUE(IsOpen() && !got);
    picker->_infinitScroll->list_ListItem[2]->ClickListItem(); // there is none
    EXPECT_EQ(picker->SeletedId, 0u);
    picker->_infinitScroll->list_ListItem[1]->ClickListItem();
    Game().inventoryItems_New.Remove(potion->unique); // drunk in the meantime
    picker->ClickSelectItem();
    EXPECT_TRUE(IsOpen() && !got);
    picker->_infinitScroll->list_ListItem[0]->ClickListItem();
    picker->ClickSelectItem();
    EXPECT_EQ(got, sword);
    EXPECT_FALSE(IsOpen());

    picker->Open_For_Unique({}, take); // nothing to offer
    EXPECT_FALSE(IsOpen());
    picker->Open_For_Index({Sword}, take); // a single one is chosen already
    EXPECT_EQ(picker->SeletedId, sword->unique);
}

TEST_F(PickerTest, OffersMaterialsByTheirUse) {
    Own(UpgradeStone, 0, 4);
    Own(LockingStone, 0, 1);
    Own(Potion);
    const auto take = [](uint64_t) { return true; };
    picker->Open_For_EnchantMaterial(0, take, 0, true, false);
    EXPECT_EQ(Rows(), "3901 *3907 *3906 ");
    picker->Open_For_EnchantMaterial(0, take, 0, false, false); // many at once can't be lowered
    EXPECT_EQ(Rows(), "3901 *3906 ");
    picker->Open_For_OptionMaterial(4, take, 0);
    EXPECT_EQ(Rows(), "3922 *3921 ");
    picker->Open_For_OptionMaterial(6, take, 0);
    EXPECT_EQ(Rows(), "*3923 *3924 ");

    const Item worn = Own(Sword), locked = Own(Sword), broken = Own(Sword), chosen = Own(Sword), free = Own(Sword);
    Wear(worn, ItemEquipPos_New::ITEM_POS_WEAPON);
    locked->itemLock = ItemLock::Lock;
    broken->bDamage = true;
    picker->Open_For_TranscendenceItemCon(Sword, 0, true, {chosen->unique}, nullptr);
    EXPECT_EQ(picker->SeletedId, free->unique);

    constexpr int OtherSet = 2;
    for (const Item& twin : {chosen, free})
        Game().equipedSet_New.Ensure(OtherSet).Set(twin->unique, ItemEquipPos_New::ITEM_POS_WEAPON);
    picker->Open_For_RepairMaterial(Sword, take, broken->unique);
    EXPECT_NE(Rows().find(fmt::format("*{} ", Sword)), std::string::npos) << "another set keeps its swords";
}
