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
    _TextData_ItemInfo_New& Row(int index, ItemDetailType kind) {
        _TextData_ItemInfo_New& row = rows.emplace_back();
        row.iItem_Index = index;
        row.iItem_DetailType = static_cast<int>(kind);
        row.strItem_Sprite = "ITEM" + std::to_string(index);
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(index, &row);
        return row;
    }

    std::deque<_TextData_ItemInfo_New> rows;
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
    _TextData_SKillInfo_New skill;
    skill.iSkill_Index = 900;
    skill.iSkill_Level = 1;
    skill.Skill_Own_CoolTime = 4000;
    TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Set(900, {{1, &skill}});
    TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_FirstLevel.Set(900, 1);
    Learn(900)->fEndTime_OwnCool = Clock::RealTime() + 2;
    for (int place : {0, 4, 8}) {
        auto info = std::make_shared<QuickSlot_Info>();
        info->iType = SlotContent::Skill;
        info->iIndex = 900;
        Game().quickSlotItem.Set(place, info);
    }
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    ASSERT_EQ(bar.QuickSlotBtn.Count(), 16);
    bar.SetSlot();
    App::RunFrames(35, 0.02);
    for (int place : {0, 8}) {
        EXPECT_NEAR(bar.QuickSlotBtn[place]->Image_OwnCool->FillAmount(), 1.3f / 4, 0.02f) << place;
        EXPECT_EQ(bar.QuickSlotBtn[place]->_Text_Time->GetText(), "1") << place;
    }
    EXPECT_EQ(bar.QuickSlotBtn[4]->Image_OwnCool->FillAmount(), 0);
    App::RunFrames(100, 0.02);
    EXPECT_EQ(bar.QuickSlotBtn[0]->_Text_Time->GetText(), "");

    screen->OnSkillRemove(900, 0);
    EXPECT_EQ(Game().quickSlotItem[0]->iType, SlotContent::Nothing);
    EXPECT_EQ(bar.QuickSlotBtn[0]->SkillIndex, 0);
}

// Awakening skills stay on the bar while another awakening is chosen; the one that was used keeps them all waiting.
TEST_F(ThingsToUseTest, AwakeningSkillsWaitTogether) {
    _TextData_SKillInfo_New skills[3];
    for (int i = 0; i < 3; ++i) {
        skills[i].iSkill_Index = 900 + i;
        skills[i].iSkill_Level = 1;
        skills[i].Skill_AwakeningSkill = 1;
        skills[i].Skill_Own_CoolTime = 4000;
        skills[i].Skill_Type_CoolTime = i < 2 ? 1000 : 3000; // the last is of another kind
        TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Set(900 + i, {{1, &skills[i]}});
        TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_FirstLevel.Set(900 + i, 1);
        auto info = std::make_shared<QuickSlot_Info>();
        info->iType = SlotContent::Skill;
        info->iIndex = 900 + i;
        Game().quickSlotItem.Set(i, info);
    }
    Learn(900)->fEndTime_OwnCool = Clock::RealTime() + 2;
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.SetSlot();
    bar.SetCool(&skills[0]);
    App::RunFrames(10, 0.02);
    for (int place : {0, 1}) EXPECT_NEAR(bar.QuickSlotBtn[place]->Image_OwnCool->FillAmount(), 0.45f, 0.02f) << place;
    EXPECT_TRUE(bar.QuickSlotBtn[1]->Image_Empty->ActiveSelf());
    EXPECT_EQ(bar.QuickSlotBtn[2]->Image_OwnCool->FillAmount(), 0);
}

// A press may replace the attack skill that waits for the next blow; automatic casting waits its turn.
TEST_F(ThingsToUseTest, AutomaticCastingNeverPushesAhead) {
    _TextData_SKillInfo_New blow;
    blow.iSkill_Index = 901;
    blow.iSkill_Level = 1;
    blow.iSkill_Target = 1;
    blow.iSkill_Job = -1;
    blow._SkillDetailType = SkillType_New::Attack;
    Game().inventoryLimitWeight = Game().inventoryCnt = 100;
    me->_Job = JOB_TYPE::SWORDMAN;
    TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    skills.m_dicTextData_SKillInfo_New.Set(901, {{1, &blow}});
    skills.m_dicTextData_SKillInfo_FirstLevel.Set(901, 1);
    const auto held = Learn(901);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.QuickSlotBtn[8]->SkillIndex = 901;
    auto other = SceneObject::Create("Other")->AddComponent<NPC>();
    other->myType = CharacterType::NPC;
    other->unique = 9;
    other->_ModelSocket = other->Object().AddComponent<ModelSocket>();
    Game()._FieldObjectManage->liveFieldDic.Set(9, other);
    Game().playerControl->targetclickable = other;

    Game().i32_ToBeUsedAtkSID = 5;
    Game().playerControl->CastFromBar(901, false);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 5);
    bar.ClickSlot_Skill(bar.QuickSlotBtn[8]);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 901);
    Game().i32_ToBeUsedAtkSID = 5;
    held->fEndTime_OwnCool = Clock::RealTime() + 10;
    bar.ClickSlot_Skill(bar.QuickSlotBtn[8]);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 5);
    held->fEndTime_OwnCool = Clock::RealTime() + 0.4f;
    bar.ClickSlot_Skill(bar.QuickSlotBtn[8]);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 5);
    App::RunFrames(25, 0.02);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 901) << "the key was pressed a moment early";
}

TEST_F(ThingsToUseTest, APlaceWhoseStackIsUsedUpGoesOnWithTheNextOnce) {
    Row(20, ItemDetailType::HEALTHPOTION).iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
    Give(5, 20, 3);
    auto info = std::make_shared<QuickSlot_Info>();
    info->iType = SlotContent::Item;
    info->iIndex = 20;
    info->dwItem_Unique = 4; // gone
    Game().quickSlotItem.Set(2, info);
    Sent().Clear();
    for (int i = 0; i < 3; ++i) screen->QuickSlotUIContainer_->SetSlot();
    const CP_QuickSlot asked = Sent<CP_QuickSlot>();
    EXPECT_EQ(asked.SlotNum, 2);
    EXPECT_EQ(asked.u64ItemUnique, 5u);

    SP_QuickSlot answer;
    answer.type = asked.type;
    answer.Index = asked.Index;
    answer.SlotNum = asked.SlotNum;
    answer.u64ItemUnique = asked.u64ItemUnique;
    screen->QuickSlotUIContainer_->RegistResult(answer);
    App::RunFrames(3);
    EXPECT_EQ(info->dwItem_Unique, 5u);
    screen->QuickSlotUIContainer_->SetSlot();
    EXPECT_EQ(screen->QuickSlotUIContainer_->QuickSlotBtn[2]->ItemUnique, 5u);
}

TEST_F(ThingsToUseTest, PlacesAreEmptiedAlsoAfterTheBagHasChanged) {
    Row(20, ItemDetailType::HEALTHPOTION).iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
    Give(5, 20, 3);
    auto info = std::make_shared<QuickSlot_Info>();
    info->iType = SlotContent::Item;
    info->iIndex = 20;
    info->dwItem_Unique = 5;
    Game().quickSlotItem.Set(2, info);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.SetSlotStatus_Release(true);
    bar.SetSlot();
    EXPECT_TRUE(IsShown(bar.QuickSlotBtn[2]->Image_Release));
    bar.SetSlotStatus_Release(false);
    bar.SetSlot();
    EXPECT_FALSE(IsShown(bar.QuickSlotBtn[2]->Image_Release));
}

TEST_F(ThingsToUseTest, ItemsAreWornUsedOrRefused) {
    me->_Job = JOB_TYPE::SWORDMAN;
    auto row = [&](int index, ItemDetailType kind, enum_Item_EquipType use, int place) {
        _TextData_ItemInfo_New& made = Row(index, kind);
        made.iItem_EquipType = ToInt(use);
        made.iItem_EquipLoc = place;
        made.iItem_Job = -1;
        made.iItem_BaseType = ToInt(ItemBaseType::Consumable);
    };
    row(10, ItemDetailType::SWORD, enum_Item_EquipType::Equip, 4);
    row(11, ItemDetailType::SWORD, enum_Item_EquipType::Equip, 4);
    constexpr int ForGuardians = 5; // among the kinds of coupons
    row(12, ItemDetailType::CSCoupon_Sinsu, enum_Item_EquipType::Consumable, 0);
    row(13, ItemDetailType::JobChanger, enum_Item_EquipType::Consumable, 0);
    for (int index : {10, 11, 12, 13}) Give(index, index);
    Game().equipedItem.Set(10, ItemEquipPos_New{4});

    // Another sword first takes off the one that is worn.
    Sent().Clear();
    screen->EquipAndUse(11);
    ASSERT_EQ(Sent().Count(), 2);
    EXPECT_EQ(reinterpret_cast<const CP_Dequip&>(Sent()[0][0]).u64ItemUnique, 10u);
    EXPECT_EQ(reinterpret_cast<const CP_Equip&>(Sent()[1][0]).u64ItemUnique, 11u);
    EXPECT_TRUE(Game().isChangeEquipment);
    Sent().Clear();
    screen->EquipAndUse(10);
    EXPECT_EQ(Sent<CP_Dequip>().u64ItemUnique, 10u);
    screen->EquipAndUse(12);
    EXPECT_EQ(Sent<CP_USE_CS_COUPON>()._i32Type, ForGuardians);
    // Outside of a village the class stays as it is.
    screen->EquipAndUse(13);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(manager->CheckUIActive(enum_UICon::UICon_JobChange));
}
