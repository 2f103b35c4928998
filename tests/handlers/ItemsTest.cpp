// What the server tells of the bag, of equipment and of the own level.
#include "world/FieldManageTest.h"

#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/World.h"
#include "protocol/enums/BagActions.h"
#include "ui/framework/UIManager.h"

// The own character (70) with a sword (11) and three potions (5) in the bag.
class ItemsTest : public FieldManageTest {
protected:
    void SetUp() override {
        FieldManageTest::SetUp();
        UIManager::instance = SceneObject::Create("UIManager")->AddComponent<UIManager>();
        process = Game().networkProcess.get();
        item.iItem_EquipType = 1;
        item.iItem_OverlapMaxCnt = 100;
        item.strItem_Prefab = "0";
        item.iItem_Job = 15;
        sword.iItem_Index = 11;
        sword.iItem_EquipLoc = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(11, &sword);
        auto record = Record(70);
        record->ItemLiveData[0] = Wire(11, 1, 1);
        record->ItemLiveData[1] = Wire(5, 2, 3);
        record->balanceInfo._i64PartsArray[ToInt(BALANCE_POWER_PARTS64::HP)] = 500;
        record->balanceInfo._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::INCREASE_WEIGHT)] = 1000;
        record->InvenCnt = 10;
        process->ReceiveMyCharacterInfo(*record);
    }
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
    static int Held(uint64_t unique) {
        const auto held = Game().inventoryItems_New.Get(unique);
        return held ? held->qtx : -1;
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
    const auto potions = Game().inventoryItems_New.Get(2);
    using namespace ItemNews;
    struct {
        int Type;
        ItemInfo_New Item;
        int Left;
    } changes[] = {{Gained, Wire(5, 9, 4), 4},           {ToKeep + Gained, Wire(5, 10, 1), 1},
                   {Counted, Wire(5, 2, 8), 8},          {RefreshOnly, Wire(5, 2, 99), 8},
                   {ToKeep + Counted, Wire(5, 2, 6), 6}, {Counted, Wire(5, 77, 1), -1},
                   {Gained, Wire(999, 8, 1), -1},        {Gained, Wire(5, 2, 50), 6}};
    for (const auto& change : changes) {
        Receive(change.Type, change.Item);
        EXPECT_EQ(Held(change.Item.i64unique), change.Left) << change.Type << " of " << change.Item.i64unique;
    }
    EXPECT_TRUE(HasLogged("Same key :2"));
    EXPECT_EQ(Game().inventoryItems_New.Get(2), potions) << "windows keep the record";
}

TEST_F(ItemsTest, WhatIsThrownAwayTellsWhatIsLeft) {
    SP_Item_Del removal;
    removal.iItemIndex = 5;
    removal.u64ItemUnique = 2;
    for (const int left : {2, 0}) {
        removal.i32Count = left;
        process->ReceiveItemDel(removal);
        EXPECT_EQ(Held(2), left == 0 ? -1 : left);
    }
}

TEST_F(ItemsTest, TheServerSortsTheBag) {
    SP_Item_Sort sort;
    sort.u64ItemUnique[0] = 2;
    sort.u64ItemUnique[1] = 1;
    sort.u64ItemUnique[3] = 2; // once more changes nothing
    process->ReceiveItemSort(sort);
    EXPECT_EQ(Game().inventoryItems_New.Keys(), (List<uint64_t>{2, 1}));
}

TEST_F(ItemsTest, AnUsedUpPotionLeavesItsShortcutWaiting) {
    const auto slot = Game().quickSlotItem[3];
    *slot = {SlotContent::Item, 5, 2, ToInt(SP_QuickSlot_Auto_Type::Auto)};
    SP_ItemUse answer;
    answer.itemInfo = Wire(5, 2, 1);
    process->ReceiveItemUse(answer);
    EXPECT_EQ(Held(2), 1);
    answer.itemInfo._ui32Count = 0;
    process->ReceiveItemUse(answer);
    EXPECT_EQ(Held(2), -1);
    EXPECT_EQ(slot->iIndex, 5);
    EXPECT_EQ(slot->iAutoUse, 1);
}

TEST_F(ItemsTest, WhatTheServerDoesntKnowIsGone) {
    constexpr int Gone = 2;
    SP_ItemUse answer;
    answer.iResult = Gone;
    answer.itemInfo = Wire(11, 1, 1);
    process->ReceiveItemUse(answer);
    EXPECT_EQ(Held(1), -1);
}

TEST_F(ItemsTest, EquipmentGoesOnAndOffWithItsBalance) {
    GameMain& game = Game();
    const Stat& stat = game._PlayData->_Stat;
    EXPECT_EQ(stat.MaxHp(), 500);
    EXPECT_EQ(game.inventoryLimitWeight, 1000 + 10 * 200);

    SP_myEquip on;
    on.u64ItemUnique = 1;
    on.iEquipPos = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
    on.balanceInfo._i64PartsArray[ToInt(BALANCE_POWER_PARTS64::HP)] = 650;
    process->RecieveMyEquip(on);
    EXPECT_EQ(game.equipedItem.Get(1), ItemEquipPos_New::ITEM_POS_WEAPON);
    EXPECT_TRUE(game.equipedSet_New[0].Contains(1));
    EXPECT_EQ(stat.MaxHp(), 650);

    SP_Equip_Set set;
    set.iSetNum = 7;
    process->ReceiveEquipSet(set); // there is no such set
    EXPECT_EQ(game.applyingItemSet, 0);
    set.iResult = 1;
    set.iSetNum = 1;
    process->ReceiveEquipSet(set); // refused
    EXPECT_TRUE(game.equipedItem.Contains(1));
    set.iResult = 0;
    process->ReceiveEquipSet(set);
    EXPECT_TRUE(game.equipedItem.Empty());
    EXPECT_EQ(game.applyingItemSet, 1);
}

TEST_F(ItemsTest, LevelsAndExperienceAreTakenOverOnce) {
    float& exp = Game()._PlayData->_Stat._expPoint;
    process->UpdateExp(120);
    process->UpdateExp(-1);
    EXPECT_EQ(exp, 120);
    SP_LevelUp packet;
    packet.iLevel = 5;
    process->ReceiveLevelUp(packet);
    EXPECT_EQ(Field().GetMyPC()->level, 0) << "the glow is still on its way";
    for (int i = 0; i < 20; ++i) App::RunFrame(0.02);
    EXPECT_EQ(Field().GetMyPC()->level, 5);
    EXPECT_EQ(Field().GetMyPC()->myunghoindex, 2) << "titles come with the level";
    EXPECT_EQ(exp, 0);
    process->UpdateExp(5);
    process->LevelUp_New(2);
    EXPECT_EQ(exp, 5);
}
