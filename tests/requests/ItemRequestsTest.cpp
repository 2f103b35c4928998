// Which items the client asks to use or take apart, and when it doesn't.
#include "ui/WindowFixture.h"

#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/Growth.h"
#include "game/records/Hunting.h"
#include "game/records/Skills.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/AutomaticUse.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "world/auto/AutoManager.h"

// Three kinds in the bag: a potion (1), a charm that raises stats (2) and an item that asks before its use (3).
class ItemRequestsTest : public WindowFixture {
protected:
    void SetUp() override {
        WindowFixture::SetUp();
        process = Game().networkProcess.get();
        const ItemDetailType kinds[] = {ItemDetailType::HEALTHPOTION, ItemDetailType::STATGAINER,
                                        ItemDetailType::Transform_Confirmation};
        for (int i = 0; i < 3; ++i) {
            rows[i].iItem_Index = i + 1;
            rows[i].iItem_EquipType = 1;
            rows[i].iItem_Job = 15;
            rows[i].iItem_DetailType = ToInt(kinds[i]);
            TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(i + 1, &rows[i]);
            ItemInfo_New wire(i + 1, 0);
            wire.i64unique = static_cast<uint64_t>(i) + 101;
            wire._ui32Count = 5;
            Game().inventoryItems_New.Set(wire.i64unique, std::make_shared<ItemLiveData_New>(wire));
        }
    }
    void Use(int index, int count = 1) {
        Game().networkMain->SendItemUse_New(index, static_cast<uint64_t>(index) + 100, false, count, 0);
    }

    _TextData_ItemInfo_New rows[3];
    NetworkProcess* process = nullptr;
};

TEST_F(ItemRequestsTest, AQuestionRemembersItsItem) {
    Use(3, 2);
    App::RunFrames(5);
    EXPECT_TRUE(Sent().Empty());
    Use(1); // an automatic potion comes between
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, 1);
    const auto dialog = UIManager::instance->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
    ASSERT_TRUE(dialog);
    dialog->Click_RightBtn();
    const auto sent = Sent<CP_ItemUse>();
    EXPECT_EQ(sent.ItemIndex, 3);
    EXPECT_EQ(sent.u64ItemUnique, 103u);
    EXPECT_EQ(sent.ItemCount, 2);
}

TEST_F(ItemRequestsTest, AnAutomaticPotionKeepsNoPressFromThePlayer) {
    UseAutomatically(*Game().inventoryItems_New[101]);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, 1);
    EXPECT_TRUE(Requests::IsAwaited(PROTOCOL::CM_ITEM_USE));
    EXPECT_FALSE(Requests::IsLocked());
    Use(1);
    EXPECT_TRUE(Requests::IsLocked(UILock::ItemUse)) << "nobody presses twice by mistake";
}

TEST_F(ItemRequestsTest, WhatCannotBeUsedIsNotSent) {
    Use(1, 6); // more than there are
    Use(9);
    Game().playerControl->stun = STUN::STUN;
    Use(1);
    EXPECT_TRUE(Sent().Empty());
    Game().playerControl->stun = {};
    Use(2);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, 2);
    Use(2); // one at a time, until the answer or for five seconds
    EXPECT_TRUE(Sent().Empty());
    SP_ItemUse refusal;
    refusal.iResult = 7;
    refusal.itemInfo.iIndex = 2;
    process->ReceiveItemUse(refusal);
    Use(2);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, 2);
}

TEST_F(ItemRequestsTest, WhatIsForTheCastleIsNotSpentElsewhere) {
    constexpr int Group = 3;
    rows[1].iSpecialIndex = ToInt(enum_CastleItemBuff::Attack);
    rows[1].iOverLabGroupNum = Group;
    const auto running = std::make_shared<Buff_ApplyInfo>(); // the player would be asked whether to replace it
    running->iOverLapNum = Group;
    me->dicApplyItemBuff.Set(3, running);
    Use(2);
    App::RunFrames(5);
    EXPECT_FALSE(UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Type1));
    EXPECT_TRUE(Sent().Empty());
}

// The buff of the first may speak against the second.
TEST_F(ItemRequestsTest, AutomaticItemsAreUsedOneByOne) {
    for (int i : {0, 2}) {
        rows[i].iItem_DetailType = ToInt(ItemDetailType::Food);
        QuickSlot_Info slot;
        slot.iType = slot.iAutoUse = 1;
        slot.dwItem_Unique = static_cast<uint64_t>(i) + 101;
        Game().quickSlotItem.Set(i, std::make_shared<QuickSlot_Info>(slot));
    }
    AutoManager& automatic = *SceneObject::Create("Automatic")->AddComponent<AutoManager>();
    automatic.QuickSlotAuto();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, 1);
    automatic.QuickSlotAuto();
    EXPECT_TRUE(Sent().Empty());
    Requests::EndAll(RequestEnd::Answered);
    Game().quickSlotItem.Set(0, nullptr);
    automatic.QuickSlotAuto();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, 3);
}

TEST_F(ItemRequestsTest, ListsAreCompletedAndNumbersStayWhole) {
    const uint64_t uniques[] = {101, 102, 103};
    const int counts[] = {0, 2, 0};
    Game().networkMain->SendItemScrapBundle(uniques, counts, 0);
    const auto scrap = Sent<CP_Item_Scrap_Bundle>();
    EXPECT_EQ(scrap.i32ItemCount[0], 5) << "the whole stack";
    EXPECT_EQ(scrap.i32ItemCount[1], 2);
    EXPECT_EQ(scrap.u64ItemUnique[3], 0u);

    constexpr uint64_t Long = 0x1234567890;
    const int locked[] = {4};
    Game().networkMain->SendStatChange_Result(1, Long, Long + 1, locked);
    const auto trade = Sent<CP_StatChange_Result>();
    EXPECT_EQ(trade.ui32_ItemUnique, Long);
    EXPECT_EQ(trade.ui32_MaterialUnique, Long + 1);
    EXPECT_EQ(trade.i32LockArray[0], 4);
    EXPECT_EQ(trade.i32LockArray[1], -1);
}

TEST_F(ItemRequestsTest, OnlyWhatIsFoundIsTakenApartAtOnce) {
    rows[0].iItem_ItemRank = 1;
    rows[0]._iCanScraps = 1;
    me->DicApplyRealBuff.insert(ToInt(SubscriptionBuff::WithStorage));
    Game().autoDecompData = std::make_shared<AutoDecompData>();
    Game().autoDecompData->Type_Consumable = Game().autoDecompData->Rank_Common = Game().autoDecompData->Active = true;
    SP_Item news;
    news.item = ItemInfo_New(1, 0);
    news.item.i64unique = 101;
    for (const bool isFound : {false, true}) { // seven that come back, then two that are found
        news.iType = isFound ? int{ItemNews::Counted} : ItemNews::Counted + ItemNews::ToKeep;
        news.item._ui32Count = isFound ? 14 : 12;
        Arrives(news);
        EXPECT_EQ(Sent().Empty(), !isFound);
    }
    EXPECT_EQ(Sent<CP_Item_Scrap_Bundle>().i32ItemCount[0], 2);

    auto& book = TextDataHolder::GetTextData_ItemDogam().dic_AttainItemDogam;
    book.Set(1, false);
    Settings::DropItemGet_DogamItem.Write(1);
    Game().inventoryItems_New.Clear();
    for (uint32_t count : {1u, 2u}) {
        news.iType = count == 1 ? ItemNews::Gained : ItemNews::Counted;
        news.item._ui32Count = count;
        Arrives(news);
        EXPECT_EQ(Sent().Empty(), count == 1) << "one was picked up for the book";
    }
    book.Clear();
    Sent().Clear();

    news.iType = ItemNews::ToKeep;
    news.item.i64unique = 201;
    Arrives(news);
    EXPECT_TRUE(Game().inventoryItems_New.Contains(201));
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ItemRequestsTest, GemsKnowTheirPlaceAndStonesTheirSlot) {
    SP_GEM_LIST list;
    list.stGemList[0]._i64Unique = 5;
    process->ReceiveGemList(list);
    SP_GEM_EQUIP mounted;
    mounted.stEquipList[1]._i64EquipUnique[2] = 5;
    mounted.stEquipList[0]._i64EquipUnique[0] = 99; // the client doesn't hold it
    process->ReceiveGemEquip(mounted);
    const auto gem = Game().GetGemData(5);
    ASSERT_TRUE(gem);
    EXPECT_EQ(gem->equippedPageIdx, 1);
    EXPECT_EQ(gem->equippedSlotIdx, 2);
    mounted.i32Result = 3; // refused
    mounted.stEquipList[1]._i64EquipUnique[2] = 0;
    process->ReceiveGemEquip(mounted);
    EXPECT_TRUE(gem->IsEquipped());

    SP_EQUIP_ZODIACSTONE stones;
    stones.i32EquipZodiacStone[11] = 7;
    stones.i32BonusZodiacStone = 8;
    process->ReceiveZodiacEquip(stones);
    EXPECT_EQ(Game().List_Zodiac_RegistData.Count(), 13);
    EXPECT_EQ(Game().List_Zodiac_RegistData[11], 7);
    EXPECT_EQ(Game().List_Zodiac_RegistData[12], 8);
}
