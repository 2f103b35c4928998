// What happens when an item of the bag is used.
#include "ui/hud/ThingsToUseFixture.h"

#include "protocol/Items.h"
#include "protocol/ServiceCoupons.h"
#include "protocol/Shops.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"

// The items made here share one base type, even the swords. What using them does is set apart by
// their detail type and the way they are used.
class ThingsToUseTest : public ThingsToUseFixture {
protected:
    void SetUp() override {
        ThingsToUseFixture::SetUp();
        me->_Job = JOB_TYPE::SWORDMAN;
    }
    // Gives the player an item that nobody had before. Its unique number is the same as that of its row.
    void GiveNew(int index, ItemDetailType kind, enum_Item_EquipType use, ItemEquipPos_New place = {}) {
        _TextData_ItemInfo_New& made = AddItem(index, kind);
        made.iItem_EquipType = ToInt(use);
        made.iItem_EquipLoc = ToInt(place);
        made.iItem_Job = -1;
        made.iItem_BaseType = ToInt(ItemBaseType::Consumable);
        Give(index, index);
    }
};

// Both swords belong to the same place, so the worn one has to be taken off before the other is
// put on. The order of the two requests matters, not just their number.
TEST_F(ThingsToUseTest, AnotherSwordFirstTakesOffTheOneThatIsWorn) {
    constexpr int WornSword = 10, OtherSword = 11;
    constexpr ItemEquipPos_New Hand = ItemEquipPos_New::ITEM_POS_WEAPON;
    GiveNew(WornSword, ItemDetailType::SWORD, enum_Item_EquipType::Equip, Hand);
    GiveNew(OtherSword, ItemDetailType::SWORD, enum_Item_EquipType::Equip, Hand);
    Game().equipedItem.Set(WornSword, Hand);
    Sent().Clear();
    screen->EquipAndUse(OtherSword);
    // Stops the test here if a request is missing, since the next lines read both by their
    // position.
    ASSERT_EQ(Sent().Count(), 2);
    EXPECT_EQ(SentAt<CP_Dequip>(0).u64ItemUnique, uint64_t{WornSword});
    EXPECT_EQ(SentAt<CP_Equip>(1).u64ItemUnique, uint64_t{OtherSword});
    EXPECT_TRUE(Game().isChangeEquipment);
    Sent().Clear();
    // No answer has come from the server, so the first sword still counts as worn. Using it
    // therefore sends a single request to take it off.
    screen->EquipAndUse(WornSword);
    EXPECT_EQ(Sent<CP_Dequip>().u64ItemUnique, uint64_t{WornSword}) << "used again, it is only taken off";
}

// One request serves several kinds of coupons, so its type has to be derived from the detail type
// of the item.
TEST_F(ThingsToUseTest, CouponsTellTheServerTheirKind) {
    constexpr int GuardianCoupon = 12;
    GiveNew(GuardianCoupon, ItemDetailType::CSCoupon_Sinsu, enum_Item_EquipType::Consumable);
    Sent().Clear();
    screen->EquipAndUse(GuardianCoupon);
    EXPECT_EQ(Sent<CP_USE_CS_COUPON>()._i32Type, ServiceCoupon::Guardians);
}

TEST_F(ThingsToUseTest, TheClassIsOnlyChangedInAVillage) {
    constexpr int ClassChanger = 13;
    GiveNew(ClassChanger, ItemDetailType::JobChanger, enum_Item_EquipType::Consumable);
    Sent().Clear();
    screen->EquipAndUse(ClassChanger);
    // The player stands in no village here, so the item must neither send anything nor open the
    // window to choose a class.
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(manager->CheckUIActive(enum_UICon::UICon_JobChange));
}
