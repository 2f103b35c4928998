// The older bag, equipment and details over the things of the player.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/records/Quests.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/widgets/SpriteAnimController.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BackKey.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/items/ItemsUseContainer.h"
#include "ui/older/items/OlderItems.h"

namespace {
constexpr int Pouch = 2081;

class OlderItemsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        me->_Job = JOB_TYPE::SWORDMAN;
        manager->BaseScreenUI_ = SceneObject::Create("Screen")->AddComponent<BaseScreenUI>();
        Game().inventoryCnt = 20;
        Game().inventoryLimitWeight = 1000;
        Game().itemEnchantMax = 10;
        Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = 30;
        Game().equipedSet_New.Ensure(0);
        windows = Game().PlayUIManager_ = Templates::Make<PlayUIManager>("PlayUI", canvas);
        Game().PlayUIManager_->MainUIContainer_ = nullptr; // nothing of it is asked here
        App::RunFrames(2);
    }
    void TearDown() override {
        Game().PlayUIManager_ = nullptr;
        ItemsFixture::TearDown();
    }
    Ref<InvenUIContainer> OpenBag() {
        const auto& bag = windows->InvenUIContainer_;
        bag->Object().SetActive(true);
        bag->Open();
        App::RunFrames(3);
        return bag;
    }
    bool Press(const Ref<InvenListItem>& cell) { return Tap(&cell->Object()); }
    void Answer(bool yes) {
        App::RunFrames(2);
        ASSERT_TRUE(IsShown(windows->ConfirmManager_));
        if (yes)
            windows->ConfirmManager_->ClickConfirm();
        else
            windows->ConfirmManager_->ClickCancel();
        App::RunFrames(2);
    }

    Ref<PlayUIManager> windows;
};
} // namespace

TEST_F(OlderItemsTest, AnIconShowsItsMarks) {
    const auto icon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    const auto hat = Own(Hat), potions = Own(Potion, 0, 1);
    icon->SetItemIcon(hat);
    EXPECT_TRUE(IsShown(icon->Text_Up));
    EXPECT_EQ(icon->Text_Up->GetText(), "");
    hat->reinforcement = 3;
    Wear(hat, ItemEquipPos_New::ITEM_POS_CAP);
    icon->SetItemIcon(hat);
    EXPECT_EQ(icon->Text_Up->GetText(), "+3");
    EXPECT_TRUE(IsShown(icon->Image_Equip));
    icon->SetItemIcon(hat, OwnMark::Worn);
    EXPECT_FALSE(IsShown(icon->Image_Equip));
    icon->SetItemIcon(potions);
    EXPECT_EQ(icon->Text_Up->GetText(), "1");
    icon->SetItemIcon(Potion, 0, true);
    EXPECT_FALSE(IsShown(icon->Text_Up));
    icon->SetItemIcon(Hat, 5, true);
    EXPECT_EQ(icon->Text_Up->GetText(), "+5");
}

TEST_F(OlderItemsTest, AnIconMarksWhatIsAboveTheOwnLevelOrForAnotherClass) {
    const auto icon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    const auto hat = Own(Hat);
    const int ownBit = ToInt(me->_JobBit()), otherBit = ownBit == 1 ? 2 : 1;
    for (const auto& [jobs, isRefused] : {std::pair(ownBit, false), {otherBit, true}, {ownBit | otherBit, false}}) {
        Row(Hat).iItem_Job = jobs;
        for (const int above : {0, 1}) {
            Row(Hat).iItem_UseLimitLevel = me->level + above;
            icon->SetItemIcon(hat);
            EXPECT_EQ(IsShown(icon->Image_NotWearable), isRefused || above > 0) << jobs << " and " << above;
        }
    }
}

TEST_F(OlderItemsTest, AnIconCountsTheLastHourOfWhatEnds) {
    const auto icon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    const auto potions = Own(Potion);
    Row(Potion).iItem_UsageType = 1; // it ends
    const uint32_t now = Game().GetTImestampNowRealTime();
    const std::pair<uint32_t, bool> ends[] = {
        {now + 60 * 60 + 20, true}, {now + 61 * 60 + 20, false}, {now - 5, false}};
    for (const auto& [end, isShown] : ends) {
        potions->delTimeStemp = end;
        icon->SetItemIcon(potions);
        EXPECT_EQ(IsShown(icon->Text_1Day), isShown) << end - now;
    }
}

TEST_F(OlderItemsTest, AnIconOfMoneyTellsItsName) {
    const auto icon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    icon->SetDirectly("Goods_00", "50");
    icon->ClickItemIcon();
    App::RunFrames(2);
    EXPECT_EQ(windows->ItemIconSimpleExplain_->Text_SimpleExplain->GetText(), "엽전 50");
    icon->SetDirectly("Icon_Star", "50");
    icon->ClickItemIcon();
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(windows->ItemIconSimpleExplain_->SimpleExplain));
}

TEST_F(OlderItemsTest, TheSecondPressWearsAndUses) {
    const auto hat = Own(Hat), potions = Own(Potion, 0, 7);
    const auto bag = OpenBag();
    EXPECT_EQ(bag->Text_Cnt->GetText(), "공간 : 2 / 20");
    Sent().Clear();
    ASSERT_TRUE(Press(bag->InvenListItem[0]));
    EXPECT_EQ(bag->Text_Selectted->GetText(), "장착");
    EXPECT_TRUE(IsShown(windows->ItemDetailUIContainer_));
    EXPECT_EQ(windows->ItemDetailUIContainer_->ItemUnique, hat->unique);
    EXPECT_TRUE(Sent().Empty());
    ASSERT_TRUE(Press(bag->InvenListItem[0]));
    EXPECT_EQ(Sent<CP_Equip>().u64ItemUnique, hat->unique);
    Wear(hat, ItemEquipPos_New::ITEM_POS_CAP);
    windows->AllItemUpdate();
    EXPECT_EQ(bag->Text_Selectted->GetText(), "해제");
    ASSERT_TRUE(Press(bag->InvenListItem[0]));
    EXPECT_EQ(Sent<CP_Dequip>().u64ItemUnique, hat->unique);

    bag->ClickItemEtc();
    EXPECT_EQ(bag->InvenListItem[0]->KeyUnique, potions->unique);
    EXPECT_EQ(bag->InvenListItem[1]->KeyUnique, 0u);
}

TEST_F(OlderItemsTest, LongCoatsAndSkirtsArentWornTogether) {
    constexpr int LongCoat = 1104, Trousers = 1112, Skirt = 1114;
    const auto skirt = Own(Skirt), coat = Own(LongCoat), trousers = Own(Trousers);
    const auto press = [&](const std::shared_ptr<ItemLiveData_New>& item) {
        Sent().Clear();
        OlderItems::Wear(*item, "");
        return !Sent().Empty();
    };
    Wear(skirt, ItemEquipPos_New::ITEM_POS_BOTTOM);
    EXPECT_FALSE(press(coat));
    EXPECT_TRUE(press(trousers));
    Game().equipedSet_New[0].Clear();
    EXPECT_TRUE(press(coat));
    Wear(coat, ItemEquipPos_New::ITEM_POS_TOP);
    EXPECT_FALSE(press(skirt));
}

TEST_F(OlderItemsTest, ManyAreDeletedAndRareOnesAskedAboutTwice) {
    const auto worn = Own(Hat), plain = Own(Hat), enhanced = Own(Hat, 2), locked = Own(Hat);
    Wear(worn, ItemEquipPos_New::ITEM_POS_CAP);
    locked->itemLock = ItemLock::Lock;
    constexpr int LastOfIsland = 20; // quests of the story; beginners delete nothing
    const auto bag = OpenBag();
    Game().mainQuest->iQuestIndex = LastOfIsland;
    bag->ClickBundleDelete();
    EXPECT_FALSE(bag->bBundleDeleteState);
    Game().mainQuest->iQuestIndex = LastOfIsland + 1;
    bag->ClickBundleDelete();
    ASSERT_TRUE(bag->bBundleDeleteState);

    // A grade chooses all of it and, once more, nothing; a press on a thing only that one.
    constexpr int AllPlain = 0;
    const Ref<Text>& ofPlain = bag->Text_BundleDelete_Grade[1];
    bag->ClickBundleDeleteGrade(AllPlain);
    EXPECT_EQ(ofPlain->GetText(), "일반 장비(2)");
    bag->ClickBundleDeleteGrade(AllPlain);
    EXPECT_EQ(ofPlain->GetText(), "일반 장비");
    ASSERT_TRUE(Press(bag->InvenListItem[1]));
    EXPECT_EQ(ofPlain->GetText(), "일반 장비(1)");
    Sent().Clear();
    bag->ClickBundleDelete();
    Answer(true);
    const auto one = Sent<CP_Item_Del_Bundle>();
    EXPECT_EQ(one.itemDel[0].ui64DelUnique, plain->unique);
    EXPECT_EQ(one.itemDel[0].i32DelCount, 1);
    EXPECT_EQ(one.itemDel[1].ui64DelUnique, 0u);

    bag->ClickBundleDelete();
    bag->ClickBundleDeleteGrade(AllPlain);
    bag->ClickBundleDelete();
    Answer(true);
    EXPECT_TRUE(Sent().Empty()) << "one of them is enhanced";
    Answer(true);
    EXPECT_EQ(Sent<CP_Item_Del_Bundle>().itemDel[1].ui64DelUnique, enhanced->unique);
}

TEST_F(OlderItemsTest, AStackIsDeletedWhole) {
    const auto potions = Own(Potion, 0, 50);
    const auto bag = OpenBag();
    bag->ClickBundleDelete();
    for (const auto& cell : bag->InvenListItem) {
        if (cell->KeyUnique != potions->unique) continue;
        ASSERT_TRUE(Press(cell));
    }
    Sent().Clear();
    bag->ClickBundleDelete();
    Answer(true);
    const auto stack = Sent<CP_Item_Del_Bundle>();
    EXPECT_EQ(stack.itemDel[0].ui64DelUnique, potions->unique);
    EXPECT_EQ(stack.itemDel[0].i32DelCount, 50);
}

TEST_F(OlderItemsTest, AsManyAreUsedAsFindRoom) {
    const auto& dialog = windows->ItemsUseContainer_;
    const auto pouches = Own(Pouch, 0, 10);
    Own(Potion);
    Game().inventoryCnt = 7; // five are free: one for the new potion, one for the weapon of each pouch
    ASSERT_TRUE(dialog->SetItem(Pouch, pouches->unique));
    EXPECT_EQ(dialog->ItemMaxCount, 4);
    dialog->ItemCountSlider->SetValue(1);
    EXPECT_EQ(dialog->ItemCount, 4);
    EXPECT_FLOAT_EQ(dialog->ItemCountSlider->Value(), 3 / 9.f);
    Sent().Clear();
    dialog->ConfirmButton();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemCount, 4);
    EXPECT_FALSE(IsShown(dialog));

    // No more than what they give can still grow.
    constexpr int Coins = 206, Tendency = 209;
    const struct {
        int Stat, Each;
        int64_t Money;
        int Most; // below 2 it doesn't open
    } cases[] = {
        {Coins, 300'000'000, 1'500'000'000, 1}, {Coins, 100, 0, 10}, {Tendency, 1000, 0, 10}, {Coins, 0, 0, 0}};
    const auto potions = Own(Potion, 0, 10);
    for (const auto& each : cases) {
        Row(Potion).dicItem_Stats.Clear();
        Row(Potion).dicItem_Stats.Add(each.Stat, {each.Each});
        Game().money = each.Money;
        EXPECT_EQ(dialog->SetItem(Potion, potions->unique), each.Most >= 2) << each.Each;
        EXPECT_EQ(dialog->ItemMaxCount, each.Most) << each.Each;
    }
}

TEST_F(OlderItemsTest, WhatIsWornIsShownAndTakenOff) {
    const auto hat = Own(Hat, 5);
    Wear(hat, ItemEquipPos_New::ITEM_POS_CAP);
    const auto& window = windows->EquipStatUIContainer_;
    window->Object().SetActive(true);
    window->Open();
    App::RunFrames(3);
    const auto slot = window->EquipContainer->Button_Equip[0];
    ASSERT_EQ(slot->KeyUnique, hat->unique);
    EXPECT_FALSE(IsShown(slot->ItemIcon->Image_Equip));
    ASSERT_TRUE(Tap(&slot->Object()));
    const auto& detail = windows->ItemDetailUIContainer_;
    ASSERT_TRUE(IsShown(detail));
    EXPECT_EQ(detail->Text_Name->GetText(), "+5 삿갓");
    EXPECT_EQ(detail->Text_Equip->GetText(), "해제");
    EXPECT_TRUE(IsShown(detail->Image_Delete_InActive)); // it is worn
    Sent().Clear();
    ASSERT_TRUE(Tap(&slot->Object()));
    EXPECT_EQ(Sent<CP_Dequip>().u64ItemUnique, hat->unique);

    // Details of another hat show the worn one beside it. Only what is neither worn nor locked can be deleted.
    const auto other = Own(Hat);
    detail->ItemDetailOpen(other->unique, false);
    EXPECT_TRUE(IsShown(detail->CompareUIContainer));
    EXPECT_EQ(detail->CompareUIContainer->Text_Name->GetText(), "+5 삿갓");
    EXPECT_FALSE(IsShown(detail->Image_Delete_InActive));
    detail->CompareUIContainer->Close();
    EXPECT_FALSE(detail->bCompare);
    other->itemLock = ItemLock::Lock;
    detail->ItemDetailUpdate();
    EXPECT_TRUE(IsShown(detail->Image_Delete_InActive));

    // Closing first leaves the page of mounts.
    window->EquipContainer->GoMapeTab();
    window->Close();
    EXPECT_TRUE(IsShown(window));
    EXPECT_EQ(window->EquipContainer->CurrentTab, 0);
    window->Close();
    EXPECT_FALSE(IsShown(window));
}

// --- Enhancing

enum { LastStroke = 3, BarIsFull = 4, ResultIsDue = 10 }; // events of the animation

TEST_F(OlderItemsTest, AnAttemptTellsWhatBecameOfTheItem) {
    const struct {
        int Code, Step;
        int After; // -1: gone
        const char* Text;
    } cases[] = {{SUCCESS, 6, 6, "강화에 성공하였습니다."},
                 {SUCCESS, 4, 4, "저주강화에 성공하였습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_FAIL, 0, 5, "강화에 실패하였습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_DOWN, 4, 4, "강화에 실패하여 강화수치가 4(으)로 하락하였습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_DAMAGE, 3, 3, "강화에 실패하여 아이템이 손상되었습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_DISTROY, 0, -1, "강화에 실패하여 아이템이 파괴되었습니다."}};
    const auto& detail = windows->ItemDetailUIContainer_;
    const auto& panel = windows->ItemUpgradeTry_;
    for (const auto& each : cases) {
        const auto hat = Own(Hat, 5), stone = Own(UpgradeStone);
        detail->Object().SetActive(true);
        detail->ItemDetailOpen(hat->unique, false);
        detail->UpgradeClick();
        EXPECT_FALSE(IsShown(panel)) << "first it asks";
        windows->ConfirmManager_->ClickConfirm();
        ASSERT_TRUE(IsShown(panel));
        Sent().Clear();
        CloseByBackKey(*windows); // calls it off
        EXPECT_FALSE(IsShown(panel));
        EXPECT_TRUE(IsShown(detail));
        detail->UpgradeClick();
        windows->ConfirmManager_->ClickConfirm();
        panel->OnAnimationEvent(LastStroke);
        panel->OnAnimationEvent(BarIsFull);
        EXPECT_EQ(Sent<CP_ItemEnchant>().u64ItemUnique_Material, stone->unique);
        SP_ItemEnchant answer;
        answer.iResult = each.Code;
        answer.iDetail = each.Step;
        Arrives(answer);
        EXPECT_FALSE(Game().inventoryItems_New.Contains(stone->unique));
        panel->OnAnimationEvent(ResultIsDue);
        EXPECT_TRUE(panel->Object().ActiveInHierarchy());
        EXPECT_EQ(panel->Text_Result->GetText(), each.Text);
        EXPECT_EQ(Game().inventoryItems_New.Contains(hat->unique), each.After >= 0);
        if (each.After >= 0) {
            EXPECT_EQ(hat->reinforcement, each.After);
        }
        panel->ButtonClick();
        EXPECT_FALSE(IsShown(panel));
        Game().inventoryItems_New.Clear();
    }
    EXPECT_FALSE(ItemUpgradeTry::TakeAnswer(SUCCESS, 1)); // nothing is asked
}

TEST_F(OlderItemsTest, AnAttemptTakesTheStoneThatFitsAndCountsWithoutItsPanel) {
    constexpr int ForHighSteps = 3902;
    const auto& detail = windows->ItemDetailUIContainer_;
    const auto& panel = windows->ItemUpgradeTry_;
    Own(ForHighSteps);
    const auto hat = Own(Hat, 5), stone = Own(UpgradeStone);
    detail->Object().SetActive(true);
    detail->ItemDetailOpen(hat->unique, false);
    detail->UpgradeClick();
    windows->ConfirmManager_->ClickConfirm();
    Sent().Clear();
    panel->OnAnimationEvent(BarIsFull);
    EXPECT_EQ(Sent<CP_ItemEnchant>().u64ItemUnique_Material, stone->unique);
    panel->Object().SetActive(false);
    ASSERT_TRUE(ItemUpgradeTry::TakeAnswer(SUCCESS, 6));
    EXPECT_EQ(hat->reinforcement, 6);
    EXPECT_FALSE(Game().inventoryItems_New.Contains(stone->unique));

    hat->bDamage = true;
    detail->UpgradeClick();
    EXPECT_FALSE(IsShown(windows->ConfirmManager_));
}

// --- Rewards and presses

TEST_F(OlderItemsTest, RewardsAreListedAndTold) {
    int told = 0;
    const auto& stats = windows->ConfirmManager_StatResult_;
    stats->Object().SetActive(true);
    for (const auto& [lines, height] : {std::pair(1, 100.f), {6, 300.f}}) {
        List<std::string> text;
        for (int i = 0; i < lines; ++i) text.Add("힘 +1");
        stats->SetConfirm_QuestReward([&] { ++told; }, "결과", text);
        EXPECT_EQ(stats->RectTransform->Size().Y, height);
    }
    stats->Close();
    EXPECT_EQ(told, 1);
}

TEST_F(OlderItemsTest, TheSparksOfAPressEnd) {
    Own(Hat);
    const auto bag = OpenBag();
    UIClickEffManager& sparks = *Game().UIClickEffManager_;
    sparks.UIEffect(&bag->InvenListItem[0]->Object());
    EXPECT_TRUE(IsShown(sparks.Image_ClickEff[0]));
    App::RunFrames(60);
    EXPECT_FALSE(IsShown(sparks.Image_ClickEff[0]));
}
