// The places of the main screen for skills and items.
#include "ui/hud/ThingsToUseFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "world/ModelSocket.h"
#include "world/NPC.h"

using ShortcutsTest = ThingsToUseFixture;

// Each half of the shortcuts shows four places at a time. Only places in view show how long they have to wait.
TEST_F(ShortcutsTest, ShortcutsShowHowLongTheyWait) {
    // Each half has eight places. Places 0 and 8 are the first of their halves and in view, while
    // 4 is the fifth of the first half and lies outside the four that are shown.
    constexpr int Skill = 900, InFirstHalf = 0, Hidden = 4, InSecondHalf = 8;
    AddSkill(Skill);
    Learn(Skill)->fEndTime_OwnCool = Clock::RealTime() + 2;
    for (int place : {InFirstHalf, Hidden, InSecondHalf}) Put(place, SlotContent::Skill, Skill);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    // The test reads place 8 below, so it stops here if the bar is shorter.
    ASSERT_GT(bar.QuickSlotBtn.Count(), InSecondHalf);
    bar.SetSlot();
    // 35 frames of 0.02 seconds are 0.7 seconds, and 2 - 0.7 = 1.3. The picture is filled to 1.3 /
    // 4 = 0.325, and the text shows the whole seconds, 1, without rounding up.
    App::RunFrames(35, 0.02); // 1.3 of the 4 seconds are left
    for (int place : {InFirstHalf, InSecondHalf}) {
        EXPECT_NEAR(bar.QuickSlotBtn[place]->Image_OwnCool->FillAmount(), 1.3f / 4, 0.02f) << place;
        EXPECT_EQ(bar.QuickSlotBtn[place]->_Text_Time->GetText(), "1") << place;
    }
    EXPECT_EQ(bar.QuickSlotBtn[Hidden]->Image_OwnCool->FillAmount(), 0);
    // Another two seconds, more than the 1.3 that were left, so the text has to be empty again.
    App::RunFrames(100, 0.02);
    EXPECT_EQ(bar.QuickSlotBtn[InFirstHalf]->_Text_Time->GetText(), "");

    SP_Skill_Upgrade lost;
    lost.iSkillID = Skill;
    // The message has a special level that means the skill is lost. The place must then be cleared
    // both in the game's state and on the button.
    lost.iResultSkillLevel = lost.Removed;
    Arrives(lost);
    EXPECT_EQ(Game().quickSlotItem[InFirstHalf]->iType, SlotContent::Nothing);
    EXPECT_EQ(bar.QuickSlotBtn[InFirstHalf]->SkillIndex, 0);
}

// Awakening skills stay on the bar while another awakening is chosen. When one was used, all of its kind have to wait.
// Those are of one kind whose kinds wait equally long.
TEST_F(ShortcutsTest, AwakeningSkillsWaitTogether) {
    constexpr int Used = 900, OfSameKind = 901, OfAnotherKind = 902;
    constexpr int Kind = 1000, AnotherKind = 3000; // how long they wait
    constexpr int UsedPlace = 0, SamePlace = 1, OtherPlace = 2;
    // Makes an awakening skill and puts it on the bar. The time that its kind waits is also what
    // tells the kinds apart, so 900 and 901 belong together and 902 doesn't.
    const auto put = [&](int place, int index, int kindWaits) {
        _TextData_SKillInfo_New& skill = AddSkill(index);
        skill.Skill_AwakeningSkill = 1;
        skill.Skill_Type_CoolTime = kindWaits;
        Put(place, SlotContent::Skill, index);
    };
    put(UsedPlace, Used, Kind);
    put(SamePlace, OfSameKind, Kind);
    put(OtherPlace, OfAnotherKind, AnotherKind);
    // Only this skill is learned and waiting. Skill 901 has no end time of its own, so whatever
    // its place shows must come from the kind they share.
    Learn(Used)->fEndTime_OwnCool = Clock::RealTime() + 2;
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.SetSlot();
    // Ten frames of 0.02 seconds are 0.2 seconds, so 1.8 are left and the picture is filled to 1.8
    // / 4 = 0.45.
    App::RunFrames(10, 0.02); // 1.8 of the 4 seconds are left
    for (int place : {UsedPlace, SamePlace})
        EXPECT_NEAR(bar.QuickSlotBtn[place]->Image_OwnCool->FillAmount(), 1.8f / 4, 0.02f) << place;
    // The place is marked as empty and shows the wait all the same.
    EXPECT_TRUE(bar.QuickSlotBtn[SamePlace]->Image_Empty->ActiveSelf());
    EXPECT_EQ(bar.QuickSlotBtn[OtherPlace]->Image_OwnCool->FillAmount(), 0);
}

// A press replaces the attack skill that waits for the next blow. Automatic casting doesn't.
TEST_F(ShortcutsTest, AutomaticCastingNeverPushesAhead) {
    constexpr int Blow = 901, WaitingBlow = 5, Place = 8;
    constexpr uint32_t Foe = 9;
    _TextData_SKillInfo_New& blow = AddSkill(Blow);
    // Without a waiting time of its own the skill is ready at once, so the first two checks depend
    // only on who casts it.
    blow.Skill_Own_CoolTime = 0;
    blow.iSkill_Target = 1;
    blow.iSkill_Job = -1;
    blow._SkillDetailType = SkillType_New::Attack;
    Game().inventoryLimitWeight = Game().inventoryCnt = 100;
    me->_Job = JOB_TYPE::SWORDMAN;
    const auto held = Learn(Blow);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.QuickSlotBtn[Place]->SkillIndex = Blow;
    auto foe = SceneObject::Create("Foe")->AddComponent<NPC>();
    foe->myType = CharacterType::NPC;
    foe->unique = Foe;
    foe->_ModelSocket = foe->Object().AddComponent<ModelSocket>();
    // The foe is entered under the same number that it carries, and then becomes the target of the
    // attack skill.
    Game()._FieldObjectManage->liveFieldDic.Set(Foe, foe);
    Game().playerControl->SetClickedTarget_New(foe);

    // A reference, so each check reads the current value. It is set back to the waiting skill
    // before the last press, which would otherwise find its own skill there.
    int& next = Game().i32_ToBeUsedAtkSID;
    next = WaitingBlow;
    Game().playerControl->CastByItself(Blow);
    EXPECT_EQ(next, WaitingBlow);
    bar.ClickSlot_Skill(bar.QuickSlotBtn[Place]);
    EXPECT_EQ(next, Blow);
    next = WaitingBlow;
    // Now the skill itself has to wait for ten seconds, so even a press leaves the other one in
    // its place.
    held->fEndTime_OwnCool = Clock::RealTime() + 10;
    bar.ClickSlot_Skill(bar.QuickSlotBtn[Place]);
    EXPECT_EQ(next, WaitingBlow);
}

namespace {
// A stack of potions, and the place of the bar where they are.
class PotionPlaceTest : public ThingsToUseFixture {
protected:
    static constexpr int Potion = 20, Place = 2;
    // No stack with the number UsedUp is ever given. A place that points to it has the right
    // potion but a stack that is gone, while the bag holds three in the other stack.
    static constexpr uint64_t UsedUp = 4, Stack = 5;
    void SetUp() override {
        ThingsToUseFixture::SetUp();
        AddItem(Potion, ItemDetailType::HEALTHPOTION).iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
        Give(Stack, Potion, 3);
    }
};
} // namespace

TEST_F(PotionPlaceTest, GoesOnWithTheNextStackOnce) {
    const auto info = Put(Place, SlotContent::Item, Potion, UsedUp);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    Sent().Clear();
    // The bar is refreshed three times before any answer has come, as happens while a request is
    // on its way. The request names the stack that is left.
    for (int i = 0; i < 3; ++i) bar.SetSlot();
    const CP_QuickSlot asked = Sent<CP_QuickSlot>();
    EXPECT_EQ(asked.SlotNum, Place);
    EXPECT_EQ(asked.u64ItemUnique, Stack);

    // The answer repeats the request. The place takes the new stack over when it arrives, and the
    // button after the next SetSlot.
    SP_QuickSlot answer;
    answer.type = asked.type;
    answer.Index = asked.Index;
    answer.SlotNum = asked.SlotNum;
    answer.u64ItemUnique = asked.u64ItemUnique;
    Arrives(answer);
    App::RunFrames(3);
    EXPECT_EQ(info->dwItem_Unique, Stack);
    bar.SetSlot();
    EXPECT_EQ(bar.QuickSlotBtn[Place]->ItemUnique, Stack);
}

TEST_F(PotionPlaceTest, AsksOnceForAStackThatHasJustCome) {
    Put(Place, SlotContent::Item, Potion, UsedUp);
    std::array<ItemInfo_New, 1> bag;
    bag[0].iIndex = Potion;
    bag[0].i64unique = Stack;
    bag[0]._ui32Count = 3;
    Sent().Clear();
    // Here the bag's update itself makes the request, without a call of SetSlot by the test. The
    // messages are cleared just before, so the one that is read comes from this update.
    Game().InvenItemUpdate_New(bag);
    EXPECT_EQ(Sent<CP_QuickSlot>().u64ItemUnique, Stack);
}

TEST_F(PotionPlaceTest, KeepsNothingOfAnItemThatIsGone) {
    Put(Place, SlotContent::Item, Potion, Stack);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.SetSlot();
    // If the button had never taken the stack, the 0 at the end would prove nothing.
    ASSERT_EQ(bar.QuickSlotBtn[Place]->ItemUnique, Stack);
    Game().QuickSlotDelete(Stack);
    EXPECT_EQ(bar.QuickSlotBtn[Place]->ItemUnique, 0u);
}

TEST_F(PotionPlaceTest, IsEmptiedAlsoAfterTheBagHasChanged) {
    Put(Place, SlotContent::Item, Potion, Stack);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    // The mark for emptying places must survive a refresh of the bar, and must also go away again
    // when the mode ends.
    bar.SetSlotStatus_Release(true);
    bar.SetSlot();
    EXPECT_TRUE(IsShown(bar.QuickSlotBtn[Place]->Image_Release));
    bar.SetSlotStatus_Release(false);
    bar.SetSlot();
    EXPECT_FALSE(IsShown(bar.QuickSlotBtn[Place]->Image_Release));
}
