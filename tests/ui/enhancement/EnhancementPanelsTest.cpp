// The other panels of the enhancement window: forging, gems, repairs, many at once, and transcendence.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/AnimationTable.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/PackedDetails.h"
#include "protocol/SocketStone.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/OptionTrade_ArrayCon.h"
#include "ui/enhancement/Transcendence.h"
#include "ui/enhancement/TranscendenceItemCon.h"
#include "ui/enhancement/UICon_TranscendenceItem.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/enhancement/UpgradeCon_FiveSotrn.h"
#include "ui/enhancement/UpgradeCon_GemCombine.h"
#include "ui/enhancement/UpgradeCon_OptionTrade.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/enhancement/UpgrdeMultiCon.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/items/ItemIcon_New.h"

namespace {
using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;
using Tab = UICon_Upgrade_MainTab;

constexpr int Cuff = 1182;
constexpr int ReforgeStone = 3935, OtherReforgeStone = 3936; // for weapons of the second rank, and of the third
constexpr int RingStone = 3941, FireStone = 3961, WaterStone = 3964;
constexpr int NextRank = 10; // of the last two: so much further on

class EnhancementPanelsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().money = 100'000;
        Game().bsystemmsg = true;
    }
    void Open(Tab tab) {
        manager->UIOpen_Upgrade(0);
        App::RunFrames(4);
        window = manager->Find<UICon_Upgrade>(Kind::UICon_Upgrade);
        ASSERT_TRUE(window);
        window->ClickMainTap(tab);
        Sent().Clear();
    }
    // A sword into which two stones can be worked.
    Item OwnWithSockets() {
        const Item sword = Own(Sword);
        sword->_iSoketValue = 2;
        sword->GemElement = {0, 0, 0};
        sword->GemElement_Force_Rank = {0, 0, 0};
        return sword;
    }
    static ItemInfo_New RecordOf(const Item& item) {
        ItemInfo_New record;
        record.iIndex = item->index;
        record.i64unique = item->unique;
        record._ui32Count = 1;
        return record;
    }
    bool IsListed(const Item& item) const { return window->_SeletedUnique.Contains(item->unique); }
    bool IsGrey(const Item& item) const { return window->GetListItem(item->unique)->BlurObject->ActiveSelf(); }

    Ref<UICon_Upgrade> window;
};
} // namespace

TEST_F(EnhancementPanelsTest, AStoneIsWorkedIntoWhatItFits) {
    const Item sword = Own(Sword, 4), plain = Own(Sword), stones = Own(ReforgeStone, 0, 9),
               others = Own(OtherReforgeStone, 0, 9);
    Open(Tab::Reforge);
    Ref<UpgradeCon_Reforge> panel = window->_UpgradeCon_Reforge;
    EXPECT_TRUE(IsListed(sword) && !IsGrey(sword));
    EXPECT_TRUE(IsGrey(plain)); // forged as far as it is enhanced
    window->ClickListItem(&window->GetListItem(plain->unique)->Object());
    EXPECT_TRUE(HasToast("UI.UICon.Item.Detail.Reforge.Max")); // says so
    EXPECT_FALSE(panel->ClickEquipItem(plain->unique));
    EXPECT_TRUE(HasToast("UI.UICon.Item.Detail.Reforge.Max"));

    window->ClickListItem(sword);
    EXPECT_EQ(window->inventap, 1); // where the stones are
    EXPECT_TRUE(IsListed(stones) && !IsGrey(stones) && IsGrey(others));
}

TEST_F(EnhancementPanelsTest, AStoneForgesAnItemUpToItsStep) {
    const Item sword = Own(Sword, 4), stones = Own(ReforgeStone, 0, 9);
    Open(Tab::Reforge);
    Ref<UpgradeCon_Reforge> panel = window->_UpgradeCon_Reforge;
    for (const Item& item : {sword, stones}) window->ClickListItem(item);
    stones->itemLock = ItemLock::Lock;
    window->ClickFuntionButton();
    EXPECT_TRUE(HasToast("UI.UpgradeCon.EnchantMaterial.Lock"));
    stones->itemLock = ItemLock::UnLock;
    Game().money = 399;
    window->ClickFuntionButton();
    EXPECT_TRUE(IsTold(Words("UI.UpgradeCon.Money.Lack") + " (399 / 400)"));
    EXPECT_TRUE(Sent().Empty());
    Game().money = 400;
    window->ClickFuntionButton();
    ASSERT_EQ(Sent().Count(), 2); // the first is for the server's log
    Sent().RemoveAt(0);
    EXPECT_EQ(Sent<CP_ITEM_REFORGE>().i64EquipmentUnique, static_cast<int64_t>(sword->unique));

    SP_ITEM_REFORGE answer;
    answer.i32Result = ENUM_ALL_ERROR_ITEM_REFORGE_MONEY; // goes on as before
    Arrives(answer);
    EXPECT_FALSE(panel->b_BeingUpgrade);
    EXPECT_EQ(sword->_ForgeValue, 0);
    window->ClickFuntionButton();
    answer.i32Result = 0;
    answer.i32Detail = 4;
    Arrives(answer);
    EXPECT_EQ(sword->_ForgeValue, 4); // also when the player doesn't wait for the show
    EXPECT_TRUE(panel->b_BeingUpgrade);
    App::RunFrames(200);
    EXPECT_FALSE(panel->b_BeingUpgrade);
    EXPECT_EQ(panel->Equipment(), sword); // it has caught up, and shows what it gained
    Sent().Clear();
    window->ClickFuntionButton();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(panel->Stone(), stones);
}

TEST_F(EnhancementPanelsTest, AGemIsEngravedWhereTheServerSays) {
    const Item sword = OwnWithSockets(), gem = Own(FireStone);
    Open(Tab::FiveGemUpgrade);
    Ref<UpgradeCon_FiveSotrn> engraving = window->_UpgradeCon_FiveSotrn;
    window->ClickListItem(sword);
    window->ClickListItem(gem);
    engraving->ClickCurSlot(1);
    window->ClickFuntionButton();
    EXPECT_EQ(Sent<CP_FIVE_ELEMENT_ENCHANT>()._i32TargetPlace, 2);
    SP_FIVE_ELEMENT_ENCHANT engraved;
    engraved._stSaveInfo = RecordOf(sword);
    engraved._stSaveInfo._ui32Identity = ItemDetail::Sockets.Of(2);
    SocketStone{.Number = 2, .Strength = 3}.PutInto(engraved._stSaveInfo._ui32DetailThree, 1);
    Arrives(engraved);
    EXPECT_FALSE(Game().inventoryItems_New.Contains(gem->unique)); // it was the last
    EXPECT_EQ(engraving->Equipment(), Game().inventoryItems_New[sword->unique]);
    EXPECT_EQ(engraving->_iSelecedSlot, 1);
    EXPECT_NE(engraving->_Text_CurSeletedStornName->GetText().find("+ 4"), std::string::npos);
}

TEST_F(EnhancementPanelsTest, WhatIsWorkedIntoACuffCountsThoughItWasNotSeen) {
    const Item cuff = Own(Cuff), stones = Own(RingStone, 0, 2);
    Open(Tab::Ring_Enchant);
    window->ClickListItem(stones);
    Sent().Clear();
    window->ClickListItem(cuff); // can't take one
    window->ClickFuntionButton();
    EXPECT_TRUE(Sent().Empty());
    cuff->_iSoketValue = 1;
    window->ClickListItem(cuff);
    window->ClickFuntionButton();
    EXPECT_EQ(Sent<CP_RING_ENCHANT>().i64ConsumptionUnique, static_cast<int64_t>(stones->unique));
    window->Close();
    Open(Tab::Ring_Enchant);
    window->ClickListItem(cuff);
    window->ClickListItem(Own(RingStone + 1));
    window->ClickFuntionButton(); // the answer would be taken for this one's
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.UpgradeCon.Ring.Reinforcing"));
    SP_RING_ENCHANT worked;
    worked._stSaveInfo = RecordOf(cuff);
    worked._stSaveInfo._ui32Identity = ItemDetail::Sockets.Of(1);
    worked._stSaveInfo._ui32DetailThree = 1u | 2u << 8;
    Arrives(worked);
    window->Close(); // before it is shown
    EXPECT_EQ(stones->qtx, 1);
    EXPECT_EQ(Game().inventoryItems_New[cuff->unique]->GemElement_Force[0], 30);
    EXPECT_EQ(Game().inventoryItems_New[cuff->unique]->_iSoketValue, 1) << "or it could never be worked again";
}

TEST_F(EnhancementPanelsTest, AnElementIsGivenToAWeapon) {
    const Item sword = OwnWithSockets();
    Open(Tab::Upgrade);
    window->ClickMainTap(UICon_Upgrade::ElementTab);
    window->ClickListItem(sword);
    window->ClickListItem(Own(WaterStone));
    window->ClickFuntionButton();
    Sent().RemoveAt(0); // for the server's log
    EXPECT_EQ(Sent<CP_ELEMENT_ENCHANT>().i64EquipmentUnique, static_cast<int64_t>(sword->unique));
}

TEST_F(EnhancementPanelsTest, StonesAreJoinedInThrees) {
    const Item fire = Own(FireStone, 0, 5), water = Own(WaterStone, 0, 3), better = Own(FireStone + NextRank, 0, 9);
    Own(FireStone, 0, 9)->itemLock = ItemLock::Lock;
    Open(Tab::GemCombine);
    Ref<UpgradeCon_GemCombine> panel = window->_UpgradeCon_GemCombine;
    const Item best = Own(FireStone + 2 * NextRank, 0, 9);
    EXPECT_FALSE(panel->ClickMaterialItem(best->unique));
    EXPECT_TRUE(panel->Staged.Empty()) << "there is nothing better";
    panel->ClickWantSequence(); // the lowest rank first
    EXPECT_EQ(panel->Staged.Count(), 6);
    EXPECT_EQ(fire->qtx, 5); // until the server agrees
    EXPECT_FALSE(panel->ClickMaterialItem(better->unique));
    EXPECT_TRUE(HasToast("UI.UpgradeCon.GemCombine.Compose.Able"));
    panel->ClickArr_ItemIcon(0);
    panel->ClickMaterialItem(water->unique);
    panel->ClickMaterialItem(water->unique); // one more than two triples
    window->ClickFuntionButton();
    const auto asked = Sent<CP_FIVE_ELEMENTAL_COMBINE>();
    EXPECT_EQ(asked._i32MaterialCount[0] + asked._i32MaterialCount[1], 6);

    SP_FIVE_ELEMENTAL_COMBINE answer;
    answer._i32Result = ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    Arrives(answer);
    EXPECT_EQ(panel->Staged.Count(), 7);
    window->ClickFuntionButton();
    answer._i32Result = 0;
    for (int i = 0; i < 2; ++i) answer._i32ResultIndex[i] = WaterStone + NextRank;
    for (int i = 0; i < 2; ++i) answer._i64ResultUnique[i] = 4711;
    Arrives(answer);
    EXPECT_EQ(fire->qtx + water->qtx, 2);
    EXPECT_EQ(panel->Staged.Count(), 1);
    EXPECT_EQ(Game().inventoryItems_New[4711]->qtx, 2);
}

TEST_F(EnhancementPanelsTest, StonesThatALateAnswerTakesCantBeJoinedAgain) {
    const Item stones = Own(FireStone, 0, 9);
    Open(Tab::GemCombine);
    Ref<UpgradeCon_GemCombine> panel = window->_UpgradeCon_GemCombine;
    panel->ClickWantSequence();
    ASSERT_EQ(panel->Staged.Count(), 9);
    window->ClickFuntionButton();
    EXPECT_TRUE(window->BlockPanel->ActiveSelf());
    App::RunFrames(12, 1);
    EXPECT_FALSE(window->BlockPanel->ActiveSelf()) << "the player goes on";
    Arrives(SP_FIVE_ELEMENTAL_COMBINE());
    App::RunFrames(Arrived);
    EXPECT_FALSE(Game().inventoryItems_New.Contains(stones->unique));
    EXPECT_TRUE(panel->Staged.Empty());
}

TEST_F(EnhancementPanelsTest, ARepairCanFail) {
    const Item sword = Own(Sword, 3), stones = Own(UpgradeStone, 0, 9);
    sword->bDamage = true;
    Open(Tab::Repair);
    Ref<UpgradeCon_Repair> panel = window->_UpgradeCon_Repair;
    window->ClickListItem(sword);
    EXPECT_EQ(panel->Material(), stones);
    SP_WOUND_ITEM_REPAIR answer;
    answer.i64RestoreUnique = sword->unique;
    for (int result : {int{ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL}, int{ENUM_ALL_ERROR_FAILED}, 0}) {
        SCOPED_TRACE(result);
        Sent().Clear();
        window->ClickFuntionButton();
        EXPECT_TRUE(Sent().Empty()); // while the hammer swings
        App::RunFrames(150);
        EXPECT_EQ(Sent<CP_WOUND_ITEM_REPAIR>().i64MaterialUnique, stones->unique);
        answer.i32Result = result;
        Arrives(answer);
        App::RunFrames(120);
        EXPECT_FALSE(panel->b_BeingUpgrade);
        EXPECT_EQ(panel->Target(), result == 0 ? nullptr : sword);
    }
    EXPECT_FALSE(sword->bDamage);
}

// --- Many things at once, in passes

namespace {
class EnhancingManyTest : public EnhancementPanelsTest {
protected:
    void SetUp() override {
        EnhancementPanelsTest::SetUp();
        stones = Own(UpgradeStone, 0, 9);
    }
    // All that the player has, up to the step after that of the given one.
    void Register(const Item& item) {
        Open(Tab::MultyUpgrade);
        panel = window->_MultyUpgradeCon;
        window->ClickListItem(item);
        panel->Click_Register_AllItem();
    }
    void Begin() {
        window->ClickFuntionButton();
        App::RunFrames(4);
        if (manager->IsUIConActive(Kind::UICon_Confirm_Type1))
            manager->Find<UICon>(Kind::UICon_Confirm_Type1)->RunAction("Click_RightBtn");
    }
    struct Outcome {
        Item Of;
        int Result, Step;
    };
    void Answer(std::initializer_list<Outcome> outcomes, int frames = 150) {
        SP_ITEMMULTIENCHANT record;
        int place = 0;
        for (const Outcome& each : outcomes) {
            record.u64ItemUniques[place] = each.Of->unique;
            record.iResults[place] = each.Result;
            record.iDetails[place++] = each.Step;
        }
        Sent().Clear();
        Arrives(record);
        App::RunFrames(frames);
    }

    Item stones;
    Ref<UpgrdeMultiCon> panel;
};
} // namespace

TEST_F(EnhancingManyTest, PassesGoOnUntilAllHaveReachedTheStep) {
    const Item first = Own(Sword, 3), second = Own(Sword, 1), third = Own(Sword, 2);
    Register(first);
    EXPECT_EQ(panel->UserSelectValue, 4);
    EXPECT_EQ(panel->List_Equips.Count(), 3);
    Begin();
    EXPECT_EQ(Sent<CP_ITEMMULTIENCHANT>().u64ItemUniques[2], third->unique);
    Answer({{first, SUCCESS, 4}, {second, ENUM_ALL_ERROR_ENCHANT_FAIL, 1}, {third, ENUM_ALL_ERROR_ENCHANT_DISTROY, 0}});
    EXPECT_EQ(stones->qtx, 6);
    EXPECT_FALSE(Game().inventoryItems_New.Contains(third->unique));
    const auto next = Sent<CP_ITEMMULTIENCHANT>();
    EXPECT_EQ(next.u64ItemUniques[0], second->unique) << "only what is still below the step";
    EXPECT_EQ(next.u64ItemUniques[1], 0u);
}

TEST_F(EnhancingManyTest, APressStopsThePassesOnceTheOutcomeWasShown) {
    const Item first = Own(Sword, 3), second = Own(Sword, 1);
    Register(first);
    Begin();
    window->ClickMainTap(Tab::Upgrade); // not now
    EXPECT_TRUE(panel->GetUpgradeBool());
    window->ClickFuntionButton();
    Answer({{first, SUCCESS, 4}, {second, SUCCESS, 2}}, 5);
    EXPECT_TRUE(panel->List_ListItemUpgrades[1]->txt_State->Object().ActiveSelf());
    App::RunFrames(150);
    EXPECT_FALSE(panel->GetUpgradeBool());
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(second->reinforcement, 2);
}

TEST_F(EnhancingManyTest, ARefusalEndsThePassesAndTakesNothing) {
    Open(Tab::MultyUpgrade);
    window->ClickFuntionButton();
    EXPECT_TRUE(HasToast("UI.UpgradeMultiCon.None"));
    Register(Own(Sword, 3));
    Begin();
    EXPECT_TRUE(panel->GetUpgradeBool());
    SP_ITEMMULTIENCHANT refusal;
    refusal.iResult = ENUM_ALL_ERROR_ENCHANT_MONEY;
    Arrives(refusal);
    EXPECT_FALSE(panel->GetUpgradeBool());
    EXPECT_EQ(stones->qtx, 9);
}

// --- One thing until it has reached a step, and draws of options

TEST_F(EnhancementPanelsTest, TellsWhatAProtectedRunTakes) {
    const Item sword = Own(Sword, 5);
    Own(UpgradeStone, 0, 99);
    Own(GuardingCharm, 0, 400);
    auto& steps = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New[1];
    for (int step : {6, 7, 8}) {
        _TextData_ItemEnchantInfo_New& row = *steps[Row(Sword).iItem_ItemRank][step];
        row.iEnchant_Per_Up = 2'500'000; // four tries each
        row.iEnchant_Cost = 1000;
        row.iEnchant_ProtectCnt = step - 6;
    }
    Open(Tab::MultyUpgrade);
    Ref<UpgrdeMultiCon> panel = window->_MultyUpgradeCon;
    window->ClickListItem(sword);
    const auto expectTerms = [&](const std::string& expected) {
        window->ClickProtectedCheck();
        App::RunFrames(4);
        auto question = manager->Find<UICon_ConfirmWin_Type1>(Kind::UICon_Confirm_Type1);
        ASSERT_TRUE(question);
        const std::string terms = question->Text_Content2->GetText();
        EXPECT_TRUE(terms.starts_with(expected)) << terms;
        question->Click_LeftBtn();
    };
    expectTerms(Words("UI.UpgradeCon.ProtectionIdle")); // the next step needs none
    panel->ClickPhase(7);
    expectTerms("+8까지 평균 보호권 12장과 12,000엽전이 듭니다.");

    EXPECT_TRUE(window->_ItemProtectCon->ActiveSelf());
    sword->reinforcement = 10; // nothing protects it any more
    panel->UpdateUi();
    EXPECT_FALSE(window->_ItemProtectCon->ActiveSelf());
}

TEST_F(EnhancementPanelsTest, TellsWhatAFailureOnTheWayMayDo) {
    Own(UpgradeStone, 0, 99);
    const struct {
        int Step, Target;
        const char* Told;
    } cases[] = {{0, 3, "+3까지는 실패하지 않습니다."},
                 {0, 7, "실패하면 장비가 파괴될 수 있습니다."},
                 {4, 6, "실패해도 장비는 그대로입니다."},
                 {4, 7, "실패하면 장비가 파괴될 수 있습니다."},
                 {10, 11, "+10부터는 보호권을 쓸 수 없습니다."}};
    Open(Tab::MultyUpgrade);
    Ref<UpgrdeMultiCon> panel = window->_MultyUpgradeCon;
    for (const auto& each : cases) {
        const Item sword = Own(Sword, each.Step);
        window->ClickListItem(sword);
        panel->ClickPhase(each.Target - 1);
        EXPECT_TRUE(IsShown(panel->Text_SafeStep));
        EXPECT_NE(panel->Text_SafeStep->GetText().find(each.Told), std::string::npos)
            << panel->Text_SafeStep->GetText();
        window->ClickListItem(sword);
    }
    EXPECT_FALSE(IsShown(panel->Text_SafeStep));
}

TEST_F(EnhancementPanelsTest, OneStackOfStonesHasToDo) {
    const Item first = Own(Sword), second = Own(Sword), rest = Own(UpgradeStone, 0, 1),
               stones = Own(UpgradeStone, 0, 9);
    Open(Tab::MultyUpgrade);
    const Ref<ListItem_EnchantMaterial> slot = window->_ListItem_EnchantMaterial;
    EXPECT_EQ(slot->OwnedUnique(), rest->unique);
    window->ClickListItem(first);
    window->ClickListItem(second);
    EXPECT_EQ(slot->OwnedUnique(), stones->unique);
    EXPECT_NE(slot->_Text_ItemStat->GetText().find("(9/2)"), std::string::npos) << "the rest doesn't count";
    window->ClickMainTap(Tab::Upgrade);
    window->ClickListItem(first);
    for (const Item& chosen : {rest, stones, rest}) {
        EXPECT_TRUE(window->UpgradeCon->ClickMaterialItem(chosen->unique));
        window->UpdateUi();
        EXPECT_EQ(slot->OwnedUnique(), chosen->unique);
    }
}

TEST_F(EnhancementPanelsTest, ATranscendenceTakesOnlyWhatIsFree) {
    const Item main = Own(Sword, 1), given = Own(Sword, 3), worn = Own(Sword, 3);
    auto& table = TextDataHolder::GetTextData_TranscendenceItemInfo();
    const auto& recipe = *table.m_dicTemp[2];
    Own(TranscendenceStone, 0, 5);
    Wear(worn, ItemEquipPos_New::ITEM_POS_WEAPON);
    EXPECT_FALSE(Transcendence::CanMake(recipe));
    const Item other = Own(Sword, 5);
    EXPECT_TRUE(Transcendence::CanMake(recipe)); // the main item may be low
    main->reinforcement = 3;
    EXPECT_TRUE(Transcendence::CanMake(recipe)); // three that would do for any place
    other->itemLock = ItemLock::Lock;
    EXPECT_FALSE(Transcendence::CanMake(recipe));
}

TEST_F(EnhancementPanelsTest, ATranscendenceIsAskedForUnlessItIsCalledOff) {
    const Item main = Own(Sword, 3), given = Own(Sword, 3), other = Own(Sword, 5);
    const auto& recipe = *TextDataHolder::GetTextData_TranscendenceItemInfo().m_dicTemp[2];
    Own(TranscendenceStone, 0, 5);
    auto transcendence = WindowFixture::Open<UICon_TranscendenceItem>(Kind::UICon_TranscendenceItem);
    ASSERT_TRUE(transcendence);
    Ref<TranscendenceItemCon> bench = transcendence->_TranscendenceItemCon;
    EXPECT_EQ(bench->_TranscendenceItemInfo, &recipe); // what can be made comes first
    bench->ClickTranscendenceButton();
    App::RunFrames(200);
    EXPECT_TRUE(Sent().Empty());
    const Item chosen[] = {main, given, other};
    for (int i = 0; i < 3; ++i) bench->_TranscendenceMaterialItemCon[i]->SelectItemUnique(chosen[i]);
    bench->ClickTranscendenceButton();
    App::RunFrames(100);
    bench->ClickTranscendenceCancel();
    App::RunFrames(100);
    EXPECT_TRUE(Sent().Empty());
    bench->ClickTranscendenceButton();
    App::RunFrames(200);
    EXPECT_EQ(Sent<CP_UPGRADE_ITEM>()._i64SubItemUnique[1], static_cast<int64_t>(other->unique));

    SP_UPGRADE_ITEM answer;
    answer._i64ResultItemUnique = static_cast<int64_t>(Own(BetterSword, 3)->unique);
    Arrives(answer);
    App::RunFrames(100);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_ConfirmWin_TranscendenceResult));
    EXPECT_EQ(bench->_TranscendenceMaterialItemCon[0]->_ItemUnique, 0u);

    constexpr int Armour = 1;
    transcendence->ClickMainTab(Armour);
    transcendence->_JobDropBox->SetValue(2); // another class
    transcendence->UpdateSubTab();
    EXPECT_TRUE(IsShown(transcendence->_TranscendenceItemCon)) << "every class wears it";
}

TEST_F(EnhancementPanelsTest, OneOfSeveralDrawsIsTaken) {
    constexpr int DrawingStone = 3921;
    const Item sword = Own(Sword), stones = Own(DrawingStone, 0, 12);
    Open(Tab::Upgrade);
    Ref<UpgradeCon_OptionTrade> trade = window->_UpgradeCon_OptionTrade;
    trade->Open();
    trade->ClickListItem(sword);
    trade->ClickListItem(stones);
    const uint32_t words[] = {0x030201, 0, 0x040404};
    trade->ChangeReceive(0, sword->unique, stones->unique, words);
    App::RunFrames(60);
    trade->ConfirmOpen();
    App::RunFrames(100);
    auto popup = manager->Find<OptionTrade_ArrayCon>(Kind::UICon_Confirm_MultiOption);
    ASSERT_TRUE(popup);
    EXPECT_FALSE(popup->list_ArrayTrade[1]->Object().ActiveSelf());
    Sent().Clear();
    popup->ClickConfirmation(); // nothing chosen
    EXPECT_TRUE(Sent().Empty());
    popup->SaveArr(0);
    popup->ClickConfirmation();
    EXPECT_EQ(Sent<CP_StatChange_Choice>().iType, OptionChoice::TakeNew);
    trade->ConfirmationReceive(0, sword->unique, stones->unique);
    for (int line = 0; line < 3; ++line)
        EXPECT_EQ(sword->_Array_UniqueEffect[line], OptionTrade::KeyOf(Row(Sword), static_cast<uint32_t>(line + 1)));
}
