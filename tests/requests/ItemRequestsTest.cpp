// Which items the client asks to use or take apart, and when it doesn't.
#include "ui/WindowFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/GrowthRecords.h"
#include "game/records/Hunting.h"
#include "game/records/QuestRecords.h"
#include "game/records/Skills.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/QuestActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Request.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "world/auto/AutoManager.h"

// In the bag are potions, charms that raise stats, and scrolls that ask before their use.
class ItemRequestsTest : public WindowFixture {
protected:
    // A kind is at once the item's index in the table and, less one, its place in rows, so a new
    // kind needs a larger array.
    enum Kind { Potion = 1, Charm, Scroll };
    static constexpr int Held = 5;
    static uint64_t StackOf(int kind) { return static_cast<uint64_t>(kind) + 100; } // the stack's unique number

    void SetUp() override {
        WindowFixture::SetUp();
        process = Game().networkProcess.get();
        Put(Potion, ItemDetailType::HEALTHPOTION);
        Put(Charm, ItemDetailType::STATGAINER);
        Put(Scroll, ItemDetailType::Transform_Confirmation);
    }
    // Makes an item known in the table and lays Held of it into the bag, where the stack is found
    // by its unique number and not by its kind. The table gets a pointer to the row, so a test can
    // still change the item through Row() after this, and rows has to live as long as the table
    // uses it.
    void Put(Kind kind, ItemDetailType type) {
        _TextData_ItemInfo_New& row = Row(kind);
        row.iItem_Index = kind;
        row.iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
        row.iItem_Job = row.AllOlderJobs;
        row.iItem_DetailType = ToInt(type);
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(kind, &row);
        ItemInfo_New wire(kind, 0);
        wire.i64unique = StackOf(kind);
        wire._ui32Count = Held;
        Game().inventoryItems_New.Set(wire.i64unique, std::make_shared<ItemLiveData_New>(wire));
    }
    _TextData_ItemInfo_New& Row(Kind kind) { return rows[kind - 1]; }
    void Use(int kind, int count = 1) { Game().networkMain->SendItemUse_New(kind, StackOf(kind), false, count, 0); }

    _TextData_ItemInfo_New rows[3];
    NetworkProcess* process = nullptr;
};

TEST_F(ItemRequestsTest, AQuestionRemembersItsItem) {
    constexpr int Two = 2;
    Use(Scroll, Two);
    App::RunFrames(5);
    EXPECT_TRUE(Sent().Empty());
    Use(Potion); // a potion is used automatically while the question is open
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Potion);
    const auto dialog = UIManager::instance->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
    ASSERT_TRUE(dialog);
    // The right button agrees. The item and the count asked about must have been kept apart from
    // those of the potion sent meanwhile: two scrolls go out, not one potion.
    dialog->Click_RightBtn();
    const auto sent = Sent<CP_ItemUse>();
    EXPECT_EQ(sent.ItemIndex, Scroll);
    EXPECT_EQ(sent.u64ItemUnique, StackOf(Scroll));
    EXPECT_EQ(sent.ItemCount, Two);
}

TEST_F(ItemRequestsTest, AnAutomaticPotionKeepsNoPressFromThePlayer) {
    // This request is awaited, but sets no lock. The use by hand below does lock, and the
    // automatic one before it doesn't hold it back.
    Game().networkMain->UseAutomatically(*Game().inventoryItems_New[StackOf(Potion)]);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Potion);
    EXPECT_TRUE(Requests::IsAwaited(PROTOCOL::CM_ITEM_USE));
    EXPECT_FALSE(Requests::IsLocked());
    Use(Potion);
    EXPECT_TRUE(Requests::IsLocked(UILock::ItemUse)) << "nobody presses twice by mistake";
}

TEST_F(ItemRequestsTest, WhatIsForTheCastleIsNotSpentElsewhere) {
    constexpr int Group = 3;
    Row(Charm).iSpecialIndex = ToInt(enum_CastleItemBuff::Attack);
    // The same group as the running buff below, which by itself would bring up the question. The
    // place has to be checked before that, so neither a dialog nor a request may follow.
    Row(Charm).iOverLabGroupNum = Group;
    // Because of this buff the player would be asked whether to replace it.
    const auto running = std::make_shared<Buff_ApplyInfo>();
    running->iOverLapNum = Group;
    me->dicApplyItemBuff.Set(Group, running);
    Use(Charm);
    App::RunFrames(5);
    EXPECT_FALSE(UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Type1));
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ItemRequestsTest, AScrollTellsHowFarItsRequestIs) {
    constexpr int Errand = 7;
    static _TextData_Request request; // the table keeps its address
    TextDataHolder::GetTextData_Request().m_dicTextData_Request.Set(Errand, &request);
    Row(Scroll).iItem_DetailType = ToInt(ItemDetailType::Request_Scroll);
    Row(Scroll).iSpecialIndex = Errand;
    const auto taken = std::make_shared<RequestData>();
    Game().dic_RegistRequestData.Set(Errand, taken);
    // A set keeps equal texts once, so a size of four proves that each of the four states has a
    // text of its own.
    std::set<std::string> told;
    // Uses the scroll, notes the text and closes the notice so that the next one can be read.
    // ASSERT_TRUE leaves just this lambda and not the test; a text missed that way shows in the
    // size of told.
    const auto use = [&] {
        Use(Scroll);
        const auto notice = Shown<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
        ASSERT_TRUE(IsShown(notice->Text_Content1));
        told.insert(notice->Text_Content1->GetText());
        notice->Click_RightBtn();
    };
    use();
    // The flags add up: earlier ones stay set, so the text has to follow the furthest of them.
    taken->_bProgress = true;
    use();
    taken->_bClear = true; // its reward waits
    use();
    taken->_bReward = true;
    use();
    EXPECT_EQ(told.size(), 4u);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ItemRequestsTest, WhatCannotBeUsedIsNotSent) {
    constexpr int NotHeld = 9;
    // Six are asked for where five are held; then comes a stack with the number 109, which isn't
    // in the bag.
    Use(Potion, Held + 1);
    Use(NotHeld);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ItemRequestsTest, AStunAloneKeepsThePlayerFromAllThisAndHeReadsWhy) {
    ShowToasts();
    // Replaces the whole mask, so the player is in just one of these states at a time, and setting
    // another one also ends the stun.
    const auto isIn = [&](e_StateModifiers state) {
        me->Debuff_Bit = static_cast<int>(_TextData_SpecialSkill::BitOf(state));
    };
    NetworkMain& server = *Game().networkMain;
    const std::pair<std::function<void()>, const char*> requests[]{
        {[&] { Use(Potion); }, "UI.ITEM.USE.ERROR.MSG"},
        {[&] { server.SendEquip(Potion, StackOf(Potion)); }, "UI.EQUIPMENT.MSG.1"},
        {[&] { server.SendDequip_New(Potion, StackOf(Potion)); }, "UI.EQUIPMENT.MSG.1"},
        {[&] { server.SendPreset(1); }, "UI.EQUIPMENT.MSG.1"},
        {[&] { server.UIWarp(1); }, "SYSTEM.CANT.CURRENT.WARP"},
        {[&] { server.QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_WARP_Complete), 1, 0, 0, false); },
         "SYSTEM.PLAYER.CANT.MOVE"},
    };
    for (const auto& [ask, why] : requests) {
        isIn(e_StateModifiers::Stun);
        ask();
        EXPECT_TRUE(Sent().Empty()) << why;
        EXPECT_TRUE(IsTold(GameMain::GetTranslationFile(why))) << why;
        for (const auto other : {e_StateModifiers::Slow, e_StateModifiers::Freeze}) {
            isIn(other);
            ask();
            EXPECT_FALSE(Sent().Empty()) << why;
            // The next state has to bring about a request of its own, and the next stun has to
            // start with an empty list.
            Sent().Clear();
        }
    }
}

TEST_F(ItemRequestsTest, CharmsAreUsedOneAtATime) {
    Use(Charm);
    // Reading a record this way also takes it out of the list, which is why Sent() can be empty
    // after the second use.
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Charm);
    Use(Charm); // the next one waits for the answer, but at most five seconds
    EXPECT_TRUE(Sent().Empty());
    SP_ItemUse refusal;
    refusal.iResult = 7;
    // The answer names the charm, and once it has arrived the next one goes out at once.
    refusal.itemInfo.iIndex = Charm;
    Arrives(refusal);
    Use(Charm);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Charm);
}

// The buff of the first item may rule out the second one.
TEST_F(ItemRequestsTest, AutomaticItemsAreUsedOneByOne) {
    int place = 0;
    for (const Kind kind : {Potion, Scroll}) {
        Row(kind).iItem_DetailType = ToInt(ItemDetailType::Food);
        QuickSlot_Info slot;
        slot.iType = SlotContent::Item;
        slot.iAutoUse = 1;
        slot.dwItem_Unique = StackOf(kind);
        Game().quickSlotItem.Set(place++, std::make_shared<QuickSlot_Info>(slot));
    }
    AutoManager& automatic = *SceneObject::Create("Automatic")->AddComponent<AutoManager>();
    automatic.QuickSlotAuto();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Potion);
    // The potion's request is still open, so the scroll in the next place has to wait.
    automatic.QuickSlotAuto();
    EXPECT_TRUE(Sent().Empty());
    Requests::EndAll(RequestEnd::Answered);
    // Clears the first place, or the potion could be chosen again before the scroll; an empty
    // place must be passed over.
    Game().quickSlotItem.Set(0, nullptr);
    automatic.QuickSlotAuto();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Scroll);
}

TEST_F(ItemRequestsTest, ZeroTakesAWholeStackApart) {
    const uint64_t stacks[] = {StackOf(Potion), StackOf(Charm), StackOf(Scroll)};
    // 0 asks for the whole stack, so Held is sent for the potion; 2 is sent as it is.
    const int counts[] = {0, 2, 0};
    Game().networkMain->SendItemScrapBundle(stacks, counts, 0);
    const auto scrap = Sent<CP_Item_Scrap_Bundle>();
    EXPECT_EQ(scrap.i32ItemCount[0], Held);
    EXPECT_EQ(scrap.i32ItemCount[1], 2);
    EXPECT_EQ(scrap.u64ItemUnique[3], 0U);
}

TEST_F(ItemRequestsTest, LongNumbersStayWhole) {
    // Needs 37 bits: cut to 32, it would arrive as 0x34567890. The fields have to hold it whole,
    // whatever the ui32 in their names says.
    constexpr uint64_t Item = 0x1234567890, Material = Item + 1;
    constexpr int Line = 4, NoLine = -1;
    const int locked[] = {Line};
    Game().networkMain->SendStatChange_Result(1, Item, Material, locked);
    const auto trade = Sent<CP_StatChange_Result>();
    EXPECT_EQ(trade.ui32_ItemUnique, Item);
    EXPECT_EQ(trade.ui32_MaterialUnique, Material);
    EXPECT_EQ(trade.i32LockArray[0], Line);
    EXPECT_EQ(trade.i32LockArray[1], NoLine);
}

// Potions of the lowest rank are taken apart as soon as they are found.
class ScrappedFindsTest : public ItemRequestsTest {
protected:
    void SetUp() override {
        // Must run first: it sets up the game and the potion's row, on which the rest builds.
        ItemRequestsTest::SetUp();
        Row(Potion).iItem_ItemRank = ToInt(enum_ItemRank_Harvolen::Normal);
        Row(Potion)._iCanScraps = 1;
        me->DicApplyRealBuff.insert(ToInt(SubscriptionBuff::WithStorage));
        const auto choice = std::make_shared<AutoDecompData>();
        choice->Active = choice->Type_Consumable = true;
        choice->Rank_Common = true; // the lowest rank; its names are one rank higher
        Game().autoDecompData = choice;
    }
    // The server says that so many potions are in a stack now.
    static void Tell(int news, uint32_t count, uint64_t stack = StackOf(Potion)) {
        // count is the new total of the stack and not what was added; news is one or a sum of the
        // ItemNews values, such as Counted + ToKeep.
        SP_Item packet;
        packet.iType = news;
        packet.item = ItemInfo_New(Potion, 0);
        packet.item.i64unique = stack;
        packet.item._ui32Count = count;
        Arrives(packet);
    }
};

TEST_F(ScrappedFindsTest, WhatComesBackIsKept) {
    constexpr int Back = 7, Found = 2;
    Tell(ItemNews::Counted + ItemNews::ToKeep, Held + Back);
    EXPECT_TRUE(Sent().Empty());
    // The stack goes from 12 to 14, and only these 2 are taken apart. The client has to count from
    // the 12 of the message before, though it sent nothing for it: from the first 5 it would be 9.
    Tell(ItemNews::Counted, Held + Back + Found);
    EXPECT_EQ(Sent<CP_Item_Scrap_Bundle>().i32ItemCount[0], Found);
}

TEST_F(ScrappedFindsTest, ANewStackCanBeToKeep) {
    constexpr uint64_t Another = 201;
    // 201 is none of the numbers that StackOf gave out, so this is a new stack. It has to reach
    // the bag whole, though it holds potions that would otherwise be taken apart.
    Tell(ItemNews::Gained + ItemNews::ToKeep, 2, Another);
    EXPECT_TRUE(Game().inventoryItems_New.Contains(Another));
    EXPECT_TRUE(Sent().Empty());
}
