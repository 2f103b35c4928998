// What becomes of a thing of the bag that is used.
#include "ui/hud/ThingsToUseFixture.h"

#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"

using ThingsToUseTest = ThingsToUseFixture;

TEST_F(ThingsToUseTest, ItemsAreWornUsedOrRefused) {
    constexpr int WornSword = 10, OtherSword = 11, GuardianCoupon = 12, ClassChanger = 13; // also their own numbers
    constexpr ItemEquipPos_New Hand = ItemEquipPos_New::ITEM_POS_WEAPON, Nowhere{0};
    me->_Job = JOB_TYPE::SWORDMAN;
    const auto give = [&](int index, ItemDetailType kind, enum_Item_EquipType use, ItemEquipPos_New place) {
        _TextData_ItemInfo_New& made = Row(index, kind);
        made.iItem_EquipType = ToInt(use);
        made.iItem_EquipLoc = ToInt(place);
        made.iItem_Job = -1;
        made.iItem_BaseType = ToInt(ItemBaseType::Consumable);
        Give(index, index);
    };
    give(WornSword, ItemDetailType::SWORD, enum_Item_EquipType::Equip, Hand);
    give(OtherSword, ItemDetailType::SWORD, enum_Item_EquipType::Equip, Hand);
    give(GuardianCoupon, ItemDetailType::CSCoupon_Sinsu, enum_Item_EquipType::Consumable, Nowhere);
    give(ClassChanger, ItemDetailType::JobChanger, enum_Item_EquipType::Consumable, Nowhere);
    Game().equipedItem.Set(WornSword, Hand);

    // Another sword first takes off the one that is worn.
    Sent().Clear();
    screen->EquipAndUse(OtherSword);
    ASSERT_EQ(Sent().Count(), 2);
    EXPECT_EQ(reinterpret_cast<const CP_Dequip&>(Sent()[0][0]).u64ItemUnique, uint64_t{WornSword});
    EXPECT_EQ(reinterpret_cast<const CP_Equip&>(Sent()[1][0]).u64ItemUnique, uint64_t{OtherSword});
    EXPECT_TRUE(Game().isChangeEquipment);
    Sent().Clear();
    screen->EquipAndUse(WornSword);
    EXPECT_EQ(Sent<CP_Dequip>().u64ItemUnique, uint64_t{WornSword});
    constexpr int ForGuardians = 5; // among the kinds of coupons
    screen->EquipAndUse(GuardianCoupon);
    EXPECT_EQ(Sent<CP_USE_CS_COUPON>()._i32Type, ForGuardians);
    // Outside of a village the class stays as it is.
    screen->EquipAndUse(ClassChanger);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(manager->CheckUIActive(enum_UICon::UICon_JobChange));
}
