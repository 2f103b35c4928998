// What the server tells of the bag, of equipment and of the own level.
#include "world/FieldManageTest.h"

#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/World.h"
#include "protocol/enums/BagActions.h"
#include "ui/framework/UIManager.h"

// The own character has a sword and three potions in the bag.
class ItemsTest : public FieldManageTest {
protected:
    static constexpr int Sword = 11, Potion = Thing;     // kinds of items
    static constexpr uint64_t OwnSword = 1, Potions = 2; // the unique numbers of what's in the bag
    // Life and Carried go into the character's balance, Places into the size of its bag, and
    // TheBalanceComesWithTheCharacter looks for them again after the login packet.
    static constexpr int Life = 500, Carried = 1000, Places = 10;

    void SetUp() override {
        FieldManageTest::SetUp();
        UIManager::instance = SceneObject::Create("UIManager")->AddComponent<UIManager>();
        process = Game().networkProcess.get();
        item.iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
        // The stack limit lies above the largest count that a test sends, which is 99.
        item.iItem_OverlapMaxCnt = 100;
        item.strItem_Prefab = "0";
        item.iItem_Job = item.AllOlderJobs;
        sword.iItem_Index = Sword;
        sword.iItem_EquipLoc = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
        // The table gets the address of a member of the fixture, so this row has to live for as
        // long as the table is read.
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Sword, &sword);
        auto record = Record(Own);
        record->ItemLiveData[0] = Wire(Sword, OwnSword, 1);
        record->ItemLiveData[1] = Wire(Potion, Potions, 3);
        record->balanceInfo._i64PartsArray[ToInt(BALANCE_POWER_PARTS64::HP)] = Life;
        record->balanceInfo._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::INCREASE_WEIGHT)] = Carried;
        record->InvenCnt = Places;
        // The record is handed over last, once the rows of the tables and its own fields are
        // filled in. The bag then holds one sword and three potions.
        process->ReceiveMyCharacterInfo(*record);
    }
    // The static instance is cleared before the base takes its scene down, so it doesn't outlast
    // this test.
    void TearDown() override {
        UIManager::instance = nullptr;
        FieldManageTest::TearDown();
    }
    static ItemInfo_New Wire(int index, uint64_t unique, int count) {
        ItemInfo_New wire;
        wire.iIndex = index;
        wire.i64unique = unique;
        wire._ui32Count = count;
        return wire;
    }
    static constexpr int None = -1;
    // None is -1 and not 0, so an item that is missing can be told from a stack that is still
    // listed with a count of 0.
    static int Held(uint64_t unique) {
        const auto held = Game().inventoryItems_New.Get(unique);
        return held ? held->qtx : None;
    }
    void Receive(int type, const ItemInfo_New& wire) {
        SP_Item packet;
        packet.iType = type;
        packet.item = wire;
        process->ReceiveItem(packet);
    }

    _TextData_ItemInfo_New sword;
    NetworkProcess* process = nullptr;
};

TEST_F(ItemsTest, TheBagFollowsTheServer) {
    // Taken before any news, to show at the end that the counts were changed within this same
    // record and that it wasn't replaced by a new one.
    const auto potions = Game().inventoryItems_New.Get(Potions);
    using namespace ItemNews;
    constexpr int UnknownKind = 999;
    constexpr uint64_t Others = 9, Kept = 10, NotHeld = 77;
    const struct {
        int Type;
        ItemInfo_New Item;
        int Left;
    } changes[] = {{Gained, Wire(Potion, Others, 4), 4},
                   {ToKeep + Gained, Wire(Potion, Kept, 1), 1},
                   {Counted, Wire(Potion, Potions, 8), 8},
                   {RefreshOnly, Wire(Potion, Potions, 99), 8},
                   {ToKeep + Counted, Wire(Potion, Potions, 6), 6},
                   {Counted, Wire(Potion, NotHeld, 1), None},
                   {Gained, Wire(UnknownKind, NotHeld, 1), None},
                   {Gained, Wire(Potion, Potions, 50), 6}}; // this stack is in the bag already
    // The rows build on each other, as they all reach the same bag. The potions go from 3 to 8,
    // stay at 8 when only a refresh is told, fall to 6, and keep these 6 when the same stack is
    // gained once more.
    for (const auto& change : changes) {
        Receive(change.Type, change.Item);
        EXPECT_EQ(Held(change.Item.i64unique), change.Left) << change.Type << " of " << change.Item.i64unique;
    }
    // Only the last row gains a number that is in the bag already. It is logged with its key, 2,
    // and its count of 50 is dropped.
    EXPECT_TRUE(HasLogged("Same key :2"));
    EXPECT_EQ(Game().inventoryItems_New.Get(Potions), potions) << "windows keep the record";
}

TEST_F(ItemsTest, WhatIsThrownAwayTellsWhatIsLeft) {
    SP_Item_Del removal;
    removal.iItemIndex = Potion;
    removal.u64ItemUnique = Potions;
    // The packet's count is what remains, not what is taken away. Of three potions a 2 leaves two,
    // and a 0 removes the entry altogether.
    for (const auto& [left, held] : {std::pair(2, 2), {0, None}}) {
        removal.i32Count = left;
        process->ReceiveItemDel(removal);
        EXPECT_EQ(Held(Potions), held);
    }
}

TEST_F(ItemsTest, TheServerSortsTheBag) {
    SP_Item_Sort sort;
    sort.u64ItemUnique[0] = Potions;
    sort.u64ItemUnique[1] = OwnSword;
    // Place 2 is left unset, so the repeated number also comes after a gap in the list.
    sort.u64ItemUnique[3] = Potions; // a second mention changes nothing
    process->ReceiveItemSort(sort);
    EXPECT_EQ(Game().inventoryItems_New.Keys(), (List<uint64_t>{Potions, OwnSword}));
}

TEST_F(ItemsTest, AnUsedUpPotionLeavesItsShortcutWaiting) {
    const auto slot = Game().quickSlotItem[3];
    *slot = {SlotContent::Item, Potion, Potions, ToInt(SP_QuickSlot_Auto_Type::Auto)};
    SP_ItemUse answer;
    // The answer's count is what is left after the use, so the stack of three falls to 1 here, and
    // the 0 below takes it out of the bag.
    answer.itemInfo = Wire(Potion, Potions, 1);
    process->ReceiveItemUse(answer);
    EXPECT_EQ(Held(Potions), 1);
    answer.itemInfo._ui32Count = 0;
    process->ReceiveItemUse(answer);
    EXPECT_EQ(Held(Potions), None);
    // The shortcut keeps the kind and its automatic use although the stack with that unique number
    // is gone.
    EXPECT_EQ(slot->iIndex, Potion);
    EXPECT_EQ(slot->iAutoUse, ToInt(SP_QuickSlot_Auto_Type::Auto));
}

TEST_F(ItemsTest, WhatTheServerDoesntKnowIsGone) {
    SP_ItemUse answer;
    // With this result the item is removed even though the answer still names a count of 1.
    answer.iResult = SP_ItemUse::Gone;
    answer.itemInfo = Wire(Sword, OwnSword, 1);
    process->ReceiveItemUse(answer);
    EXPECT_EQ(Held(OwnSword), None);
}

// The sword is worn, in the first set.
class WornItemsTest : public ItemsTest {
protected:
    static constexpr int MoreLife = 650;

    // The base has to come first, because the sword can only be put on once it is in the bag. The
    // packet also brings a new balance, which raises the maximum life from 500 to 650.
    void SetUp() override {
        ItemsTest::SetUp();
        SP_myEquip on;
        on.u64ItemUnique = OwnSword;
        on.iEquipPos = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
        on.balanceInfo._i64PartsArray[ToInt(BALANCE_POWER_PARTS64::HP)] = MoreLife;
        process->RecieveMyEquip(on);
    }
    // A result of 0 means that the server agrees; TakeSet(Second, Refused) passes 1 for a refusal.
    void TakeSet(int set, int result = 0) {
        SP_Equip_Set answer;
        answer.iSetNum = set;
        answer.iResult = result;
        process->ReceiveEquipSet(answer);
    }
};

TEST_F(ItemsTest, TheBalanceComesWithTheCharacter) {
    EXPECT_EQ(Game()._PlayData->_Stat.MaxHp(), Life);
    // The limit is made of two parts: the weight from the balance, and a fixed weight for each of
    // the ten places of the bag.
    EXPECT_EQ(Game().inventoryLimitWeight, Carried + Places * Limits::WeightOfPlace);
}

TEST_F(WornItemsTest, AnItemIsPutOnWithItsBalance) {
    EXPECT_EQ(Game().equipedItem.Get(OwnSword), ItemEquipPos_New::ITEM_POS_WEAPON);
    // Sets count from 0, so the first set is at index 0.
    EXPECT_TRUE(Game().equipedSet_New[0].Contains(OwnSword));
    EXPECT_EQ(Game()._PlayData->_Stat.MaxHp(), MoreLife);
}

TEST_F(WornItemsTest, SetsAreChangedWhenTheServerAgrees) {
    constexpr int Second = 1, Unknown = 7, Refused = 1;
    // Set 7 doesn't exist. Even with a good result it must not become the applied one.
    TakeSet(Unknown);
    EXPECT_EQ(Game().applyingItemSet, 0);
    TakeSet(Second, Refused);
    EXPECT_TRUE(Game().equipedItem.Contains(OwnSword));
    TakeSet(Second);
    // Nothing was ever put into the second set, so changing to it leaves nothing worn.
    EXPECT_TRUE(Game().equipedItem.Empty());
    EXPECT_EQ(Game().applyingItemSet, Second);
}

TEST_F(ItemsTest, LevelsAndExperienceAreTakenOverOnce) {
    // A reference, so each check below reads the present value and not a copy from the start.
    float& exp = Game()._PlayData->_Stat._expPoint;
    process->UpdateExp(120);
    // A negative value is ignored and the 120 stay.
    process->UpdateExp(-1);
    EXPECT_EQ(exp, 120);
    SP_LevelUp packet;
    packet.iLevel = 5;
    process->ReceiveLevelUp(packet);
    EXPECT_EQ(Field().GetMyPC()->level, 0) << "it rises a moment later";
    // Twenty frames of 0.02 make 0.4 in all, enough for the delayed rise.
    App::RunFrames(20, 0.02);
    EXPECT_EQ(Field().GetMyPC()->level, 5);
    EXPECT_EQ(Field().GetMyPC()->myunghoindex, 2) << "titles come with the level";
    EXPECT_EQ(exp, 0);
    process->UpdateExp(5);
    // The character is at level 5 by now. News of level 2 is stale and must not reset the
    // experience, as the real rise did above.
    process->LevelUp_New(2);
    EXPECT_EQ(exp, 5);
}
