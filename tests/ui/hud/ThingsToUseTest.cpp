// What lies on the main screen to be used: the potions beside the bars, and the places for skills and items.
#include "ui/ScreenTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/screen/PotionMarks.h"
#include "world/ModelSocket.h"
#include "world/NPC.h"
#include "world/control/PlayerControl.h"

namespace {
class ThingsToUseTest : public ScreenTest {
protected:
    std::shared_ptr<ItemLiveData_New> Give(uint64_t unique, int index, int count = 1) {
        auto item = std::make_shared<ItemLiveData_New>();
        item->unique = unique;
        item->index = index;
        item->qtx = count;
        Game().inventoryItems_New.Set(unique, item);
        return item;
    }
    // A skill of one level, which waits for 4 seconds once it was used.
    _TextData_SKillInfo_New& SkillRow(int index) {
        _TextData_SKillInfo_New& row = skillRows.emplace_back();
        row.iSkill_Index = index;
        row.iSkill_Level = 1;
        row.Skill_Own_CoolTime = 4000;
        TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
        skills.m_dicTextData_SKillInfo_New.Set(index, {{1, &row}});
        skills.m_dicTextData_SKillInfo_FirstLevel.Set(index, 1);
        return row;
    }
    std::shared_ptr<QuickSlot_Info> Put(int place, int content, int index, uint64_t item = 0) {
        auto info = std::make_shared<QuickSlot_Info>();
        info->iType = content;
        info->iIndex = index;
        info->dwItem_Unique = item;
        Game().quickSlotItem.Set(place, info);
        return info;
    }
    _TextData_ItemInfo_New& Row(int index, ItemDetailType kind) {
        _TextData_ItemInfo_New& row = rows.emplace_back();
        row.iItem_Index = index;
        row.iItem_DetailType = static_cast<int>(kind);
        row.strItem_Sprite = "ITEM" + std::to_string(index);
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(index, &row);
        return row;
    }

    std::deque<_TextData_ItemInfo_New> rows;
    std::deque<_TextData_SKillInfo_New> skillRows;
};
} // namespace

// --- Potions

namespace {
// A weaker potion, of which there are two stacks, and a better one of another group.
class PotionButtonTest : public ThingsToUseTest {
protected:
    static constexpr int Weak = 100, Strong = 101;
    static constexpr uint64_t StrongOne = 3;
    void SetUp() override {
        ThingsToUseTest::SetUp();
        for (int potion : {Weak, Strong}) {
            _TextData_ItemInfo_New& row = Row(potion, ItemDetailType::HEALTHPOTION);
            row.iItem_ShareReuseTime = potion;
            row.iItem_ReuseTime = 5000;
        }
        Give(1, Weak, 30);
        Give(2, Weak, 7);
    }
    void Register(int potion) {
        Game().mainHpIndex = potion;
        screen->SetMainPotionCnt();
    }
};
} // namespace

TEST_F(PotionButtonTest, TheButtonCountsWhatWasRegistered) {
    screen->SetMainPotionCnt();
    EXPECT_FALSE(screen->Image_HpPotion->Object().ActiveSelf());
    Register(Weak);
    EXPECT_TRUE(screen->Image_HpPotion->Object().ActiveSelf());
    EXPECT_EQ(screen->Text_HpPotion->GetText(), "7");
    // Some are for sieges only; their mark stands from the first moment on a map.
    for (const bool isForSieges : {true, false}) {
        rows[0].iSpecialIndex = isForSieges;
        screen->InitPotion();
        EXPECT_EQ(screen->Image_NotHpPotion->ActiveSelf(), isForSieges);
    }
}

TEST_F(PotionButtonTest, APressRegistersOrSwitchesDrinkingByItself) {
    Register(Weak);
    Give(StrongOne, Strong);
    Sent().Clear();
    screen->SetMainPotionState(StrongOne);
    screen->ClickHpPotion();
    EXPECT_EQ(Sent<CP_Posion_Regist>().iItemIndex, Strong);
    screen->SetMainPotionState(0);
    const List<uint32_t> before = Game().uSettings;
    screen->QuickSlotUIContainer_->SetSlotStatus(StrongOne); // it is put onto another place
    screen->ClickMpPotion();
    screen->QuickSlotUIContainer_->SetSlotStatus(0);
    EXPECT_EQ(Game().uSettings, before);
    screen->ClickHpPotion();
    EXPECT_TRUE(Settings::Convenience_HpPotionAutoUse.IsOn());
    EXPECT_TRUE(screen->objHPAutoEff->ActiveSelf());
    screen->ClickHpPotion();
    EXPECT_EQ(Game().uSettings, before);
    EXPECT_FALSE(screen->objHPAutoEff->ActiveSelf());
}

TEST_F(PotionButtonTest, ABetterOneInTheBagIsOffered) {
    constexpr int Heals = ToInt(Item_Option::ITO_HP_RECOVERY);
    Register(Weak);
    Give(StrongOne, Strong);
    const Ref<PotionMarks> marks = screen->Object().GetComponentInChildren<PotionMarks>(true);
    rows[0].dicItem_Stats.Set(rows[0].iFirstStat = Heals, {60});
    rows[1].dicItem_Stats.Set(rows[1].iFirstStat = Heals, {150});
    Pass(0.5);
    ASSERT_TRUE(IsShown(marks->Better));
    EXPECT_TRUE(IsShown(marks->Off));
    Sent().Clear();
    marks->ClickBetter();
    EXPECT_EQ(Sent<CP_Posion_Regist>().iItemIndex, Strong);
}

TEST_F(PotionButtonTest, PotionsOfAnotherGroupDontMakeItWait) {
    Register(Weak);
    const Ref<Image>& cool = screen->Image_HpCool->Image_Cool;
    screen->UseHpPotion(Strong);
    App::RunFrames(2);
    EXPECT_FALSE(cool->Object().ActiveSelf());
    screen->UseHpPotion(Weak);
    App::RunFrames(2);
    EXPECT_TRUE(cool->Object().ActiveSelf());
}

// --- The places of the bar

// Each half of the shortcuts shows four places; only those wait visibly.
TEST_F(ThingsToUseTest, ShortcutsShowHowLongTheyWait) {
    constexpr int Skill = 900, InFirstHalf = 0, Hidden = 4, InSecondHalf = 8;
    SkillRow(Skill);
    Learn(Skill)->fEndTime_OwnCool = Clock::RealTime() + 2;
    for (int place : {InFirstHalf, Hidden, InSecondHalf}) Put(place, SlotContent::Skill, Skill);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    ASSERT_EQ(bar.QuickSlotBtn.Count(), 16);
    bar.SetSlot();
    App::RunFrames(35, 0.02); // 1.3 of its 4 seconds are left
    for (int place : {InFirstHalf, InSecondHalf}) {
        EXPECT_NEAR(bar.QuickSlotBtn[place]->Image_OwnCool->FillAmount(), 1.3f / 4, 0.02f) << place;
        EXPECT_EQ(bar.QuickSlotBtn[place]->_Text_Time->GetText(), "1") << place;
    }
    EXPECT_EQ(bar.QuickSlotBtn[Hidden]->Image_OwnCool->FillAmount(), 0);
    App::RunFrames(100, 0.02);
    EXPECT_EQ(bar.QuickSlotBtn[InFirstHalf]->_Text_Time->GetText(), "");

    screen->OnSkillRemove(Skill, false);
    EXPECT_EQ(Game().quickSlotItem[InFirstHalf]->iType, SlotContent::Nothing);
    EXPECT_EQ(bar.QuickSlotBtn[InFirstHalf]->SkillIndex, 0);
}

// Awakening skills stay on the bar while another awakening is chosen; the one that was used keeps them all waiting.
TEST_F(ThingsToUseTest, AwakeningSkillsWaitTogether) {
    constexpr int Used = 900, OfSameKind = 901, OfAnotherKind = 902;
    constexpr int UsedPlace = 0, SamePlace = 1, OtherPlace = 2;
    const auto put = [&](int place, int index, int kindWaits) {
        _TextData_SKillInfo_New& skill = SkillRow(index);
        skill.Skill_AwakeningSkill = 1;
        skill.Skill_Type_CoolTime = kindWaits;
        Put(place, SlotContent::Skill, index);
    };
    put(UsedPlace, Used, 1000);
    put(SamePlace, OfSameKind, 1000);
    put(OtherPlace, OfAnotherKind, 3000);
    Learn(Used)->fEndTime_OwnCool = Clock::RealTime() + 2;
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.SetSlot();
    bar.SetCool(&skillRows.front());
    App::RunFrames(10, 0.02);
    for (int place : {UsedPlace, SamePlace})
        EXPECT_NEAR(bar.QuickSlotBtn[place]->Image_OwnCool->FillAmount(), 0.45f, 0.02f) << place;
    EXPECT_TRUE(bar.QuickSlotBtn[SamePlace]->Image_Empty->ActiveSelf());
    EXPECT_EQ(bar.QuickSlotBtn[OtherPlace]->Image_OwnCool->FillAmount(), 0);
}

// A press may replace the attack skill that waits for the next blow; automatic casting waits its turn.
TEST_F(ThingsToUseTest, AutomaticCastingNeverPushesAhead) {
    constexpr int Blow = 901, WaitingBlow = 5, Place = 8;
    constexpr uint32_t Foe = 9;
    _TextData_SKillInfo_New& blow = SkillRow(Blow);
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
    Game()._FieldObjectManage->liveFieldDic.Set(Foe, foe);
    Game().playerControl->targetclickable = foe;

    int& next = Game().i32_ToBeUsedAtkSID;
    next = WaitingBlow;
    Game().playerControl->CastFromBar(Blow, false);
    EXPECT_EQ(next, WaitingBlow);
    bar.ClickSlot_Skill(bar.QuickSlotBtn[Place]);
    EXPECT_EQ(next, Blow);
    next = WaitingBlow;
    held->fEndTime_OwnCool = Clock::RealTime() + 10;
    bar.ClickSlot_Skill(bar.QuickSlotBtn[Place]);
    EXPECT_EQ(next, WaitingBlow);
    held->fEndTime_OwnCool = Clock::RealTime() + 0.4f;
    bar.ClickSlot_Skill(bar.QuickSlotBtn[Place]);
    EXPECT_EQ(next, WaitingBlow);
    App::RunFrames(25, 0.02);
    EXPECT_EQ(next, Blow) << "the key was pressed a moment early";
}

namespace {
// A stack of potions, and a place of the bar for them.
class PotionPlaceTest : public ThingsToUseTest {
protected:
    static constexpr int Potion = 20, Place = 2;
    static constexpr uint64_t UsedUp = 4, Stack = 5;
    void SetUp() override {
        ThingsToUseTest::SetUp();
        Row(Potion, ItemDetailType::HEALTHPOTION).iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
        Give(Stack, Potion, 3);
    }
};
} // namespace

TEST_F(PotionPlaceTest, GoesOnWithTheNextStackOnce) {
    const auto info = Put(Place, SlotContent::Item, Potion, UsedUp);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    Sent().Clear();
    for (int i = 0; i < 3; ++i) bar.SetSlot();
    const CP_QuickSlot asked = Sent<CP_QuickSlot>();
    EXPECT_EQ(asked.SlotNum, Place);
    EXPECT_EQ(asked.u64ItemUnique, Stack);

    SP_QuickSlot answer;
    answer.type = asked.type;
    answer.Index = asked.Index;
    answer.SlotNum = asked.SlotNum;
    answer.u64ItemUnique = asked.u64ItemUnique;
    bar.RegistResult(answer);
    App::RunFrames(3);
    EXPECT_EQ(info->dwItem_Unique, Stack);
    bar.SetSlot();
    EXPECT_EQ(bar.QuickSlotBtn[Place]->ItemUnique, Stack);
}

TEST_F(PotionPlaceTest, IsEmptiedAlsoAfterTheBagHasChanged) {
    Put(Place, SlotContent::Item, Potion, Stack);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.SetSlotStatus_Release(true);
    bar.SetSlot();
    EXPECT_TRUE(IsShown(bar.QuickSlotBtn[Place]->Image_Release));
    bar.SetSlotStatus_Release(false);
    bar.SetSlot();
    EXPECT_FALSE(IsShown(bar.QuickSlotBtn[Place]->Image_Release));
}

// --- Items of the bag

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
