// A layout of the bag that has the equipment inside, and not in a window beside it.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "protocol/Items.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/InvenCon_Equip.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_Item_Detail.h"

using enum ItemEquipPos_New;
using Kind = enum_UICon;

// Puts the equipment part into the bag window by hand and gives the player one worn sword, so that
// each test begins with one filled place among empty ones.
class EquipmentInBagTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().inventoryCnt = 20;
        // The cells are indexed by the number of the equipment place. The accessory cell therefore
        // starts at 6 instead of 0, and the necklace can be looked up with ToInt just like the
        // weapon.
        Templates::SetLayout("InvenCon_Equip", "InvenCon_Equip size=600,600 bare\n"
                                               "  Image_Arr_PreSet x3 size=40,40 click=ClickPreSet\n"
                                               "  Image_BigChar\n"
                                               "  ScrollRect_Equip_Info size=600,300\n"
                                               "    Equipment size=600,500\n"
                                               "      ArrayIcon_Equipment x6 size=80,80\n"
                                               "      Base_EquipImage x6 size=80,80\n"
                                               "    Accessories hidden size=600,400\n"
                                               "      ArrayIcon_Accessories x1 from=6 size=80,80\n");
        bag = Open<UICon_Inven>(Kind::UICon_Inven);
        // The part is made as a child of the bag and then entered in the bag's own field, so both
        // know the same object.
        equipment = Templates::Make<InvenCon_Equip>("InvenCon_Equip", &bag->Object());
        bag->invenCon_Equip = equipment;
        sword = Own(Sword);
        Wear(sword, ITEM_POS_WEAPON);
        // The sword is put on before this call because no news is told here: opening is what fills
        // the cells.
        equipment->Open();
    }
    ListItem_Item_S& Place(ItemEquipPos_New place) { return *equipment->ArrayIcon_Equipment[ToInt(place)]; }

    Ref<UICon_Inven> bag;
    Ref<InvenCon_Equip> equipment;
    std::shared_ptr<ItemLiveData_New> sword;
};

TEST_F(EquipmentInBagTest, FollowsWhatIsWorn) {
    EXPECT_EQ(Place(ITEM_POS_WEAPON).itemIcon->LiveData, sword);
    // The picture of an empty place gives way to the item, so it is hidden for the weapon and
    // still shown for the cap.
    EXPECT_FALSE(IsShown(equipment->Base_EquipImage[ToInt(ITEM_POS_WEAPON)]));
    EXPECT_TRUE(IsShown(equipment->Base_EquipImage[ToInt(ITEM_POS_CAP)]));

    // From here another set is in use. The sword was put on in the earlier one, so the weapon
    // place has to become empty although nobody took the sword off.
    Game().applyingItemSet = 1;
    // The second hat only stands in for a necklace. The test looks at which cell receives the
    // item, not at its kind.
    const auto hat = Own(Hat), necklace = Own(Hat);
    Wear(hat, ITEM_POS_CAP);
    Wear(necklace, ITEM_POS_NECKLACE);
    // One piece of news after all the changes is enough, as the part reads every place anew.
    News::Tell(Refresh::Items);
    EXPECT_FALSE(Place(ITEM_POS_WEAPON).itemIcon->LiveData);
    EXPECT_EQ(Place(ITEM_POS_CAP).itemIcon->LiveData, hat);
    EXPECT_EQ(equipment->Image_Arr_PreSet[1]->GetColor(), equipment->SelectedPreSetColor);
    // 0 is the bottom of the scroll view and 1 its top. Starting from the bottom shows that the
    // switch to the jewellery also scrolls back up.
    equipment->ScrollRect_Equip_Info->SetVerticalPosition(0);
    equipment->Click_InfoType(InvenCon_Equip::Jewellery);
    EXPECT_EQ(equipment->ScrollRect_Equip_Info->Content.Get(), equipment->Accessories->Rectangle());
    EXPECT_EQ(equipment->ScrollRect_Equip_Info->VerticalPosition(), 1) << "at its top";
    EXPECT_EQ(equipment->ArrayIcon_Accessories[ToInt(ITEM_POS_NECKLACE)]->itemIcon->LiveData, necklace);
}

TEST_F(EquipmentInBagTest, APressShowsTheDetailsAndAnEmptyPlaceClosesThem) {
    Place(ITEM_POS_WEAPON).ClickListItem();
    const auto details = Shown<UICon_Item_Detail>(Kind::UICon_Item_Detail);
    EXPECT_EQ(UICon_Item_Detail::Chosen(enum_UICon_Item_DetailOpenType::Inventory_Equip), sword->unique);
    // Nothing is worn as a cap, so this press has no item to show and closes the details of the
    // sword.
    Place(ITEM_POS_CAP).ClickListItem();
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Item_Detail));
}

TEST_F(EquipmentInBagTest, OnlyAnotherSetIsAskedFor) {
    // Putting on the sword and opening the windows may have sent messages. They are dropped so
    // that only the presses below count.
    Sent().Clear();
    // A press on the set already in use sends nothing. The set numbers count from 0, so the 1
    // below is the second button.
    equipment->ClickPreSet(Game().applyingItemSet);
    EXPECT_TRUE(Sent().Empty());
    equipment->ClickPreSet(1);
    EXPECT_EQ(Sent<CP_Equip_Set>().iSetNum, 1);
}
