// Enhancing in passes: many things at once, or a single one until it has reached a certain step.
#include "ui/enhancement/EnhancementFixture.h"

#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "tables/ResultCodes.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/enhancement/UpgrdeMultiCon.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

namespace {
// The base for tests of passes: Register fills the list, Begin starts the first pass, Answer plays
// the server and lets the next pass follow. SetUp gives nine stones, so counts start from 9.
class EnhancingManyTest : public EnhancementFixture {
protected:
    void SetUp() override {
        EnhancementFixture::SetUp();
        stones = OwnSome(UpgradeStone, 9);
    }
    // Registers all things that the player has, up to one step above that of the given item.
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
    // Places that aren't filled stay 0. The usual 150 frames are enough to show the outcomes and
    // to send the next pass; a test that wants to look in between passes fewer.
    void Answer(std::initializer_list<Outcome> outcomes, int frames = 150) {
        SP_ITEMMULTIENCHANT record;
        int place = 0;
        for (const Outcome& each : outcomes) {
            record.u64ItemUniques[place] = each.Of->unique;
            record.iResults[place] = each.Result;
            record.iDetails[place++] = each.Step;
        }
        // Cleared before the answer arrives, so that a request found afterwards belongs to the
        // next pass and not to the one just answered.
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
    // The goal is 4, one above the first sword's 3. After this pass the first has reached it and
    // the third is destroyed, so the second, still at 1, goes on alone. Each of the three tries
    // has cost a stone, which leaves 9 - 3 = 6.
    Answer({{first, SUCCESS, 4}, {second, ENUM_ALL_ERROR_ENCHANT_FAIL, 1}, {third, ENUM_ALL_ERROR_ENCHANT_DISTROY, 0}});
    EXPECT_EQ(stones->qtx, 6);
    EXPECT_FALSE(Game().inventoryItems_New.Contains(third->unique));
    const auto next = Sent<CP_ITEMMULTIENCHANT>();
    EXPECT_EQ(next.u64ItemUniques[0], second->unique) << "only what is still below the step";
    EXPECT_EQ(next.u64ItemUniques[1], 0u);
}

TEST_F(EnhancingManyTest, ProtectedPassesEndWhenOneHasReachedItsLastProtectedStep) {
    const int last = Game().MAX_UPGRADE_PROTECTE_LIMIT();
    const Item first = Own(Sword, last - 1), second = Own(Sword, last - 2);
    OwnSome(GuardingCharm, 400);
    Register(first);
    window->CheckUseProtectItem(SUCCESS);
    Begin();
    // With a limit of 10 the swords start at 9 and 8. After this pass both are at 9 and a
    // protected one follows. In the next the first reaches 10, where protection ends, and the
    // passes stop although the second is still at 9.
    Answer({{first, ENUM_ALL_ERROR_ENCHANT_FAIL, last - 1}, {second, SUCCESS, last - 1}});
    EXPECT_TRUE(Sent<CP_ITEMMULTIENCHANT>().bProtected);
    Answer({{first, SUCCESS, last}, {second, ENUM_ALL_ERROR_ENCHANT_FAIL, last - 1}});
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(panel->GetUpgradeBool());
}

TEST_F(EnhancingManyTest, APressStopsThePassesOnceTheOutcomeWasShown) {
    const Item first = Own(Sword, 3), second = Own(Sword, 1);
    Register(first);
    Begin();
    window->ClickMainTap(Tab::Upgrade); // tabs can't be changed while a pass goes on
    EXPECT_TRUE(panel->GetUpgradeBool());
    // The same button asks for a stop while a pass is under way. The answer still counts: the
    // second sword goes to 2, and although that is below the goal of 4, no further request is
    // sent.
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
    // A refusal of the whole pass is told by iResult and names no item, unlike the results in
    // Answer, which belong to single places.
    refusal.iResult = ENUM_ALL_ERROR_ENCHANT_MONEY;
    Arrives(refusal);
    EXPECT_FALSE(panel->GetUpgradeBool());
    EXPECT_EQ(stones->qtx, 9);
}

TEST_F(EnhancingManyTest, AsksFirstWhereSomethingIsAtRisk) {
    OwnSome(GuardingCharm, 400);
    // At step 0 nothing is at risk, with or without protection. At step 6 the question comes in
    // both cases, so protection doesn't replace it.
    for (const auto& [step, isProtected, asks] :
         {std::tuple(0, false, false), {0, true, false}, {6, false, true}, {6, true, true}}) {
        SCOPED_TRACE(fmt::format("{} {}", step, isProtected));
        const Item sword = Own(Sword, step);
        Open(Tab::MultyUpgrade);
        window->ClickListItem(sword);
        if (isProtected) window->CheckUseProtectItem(SUCCESS);
        window->ClickFuntionButton();
        App::RunFrames(4);
        EXPECT_EQ(manager->IsUIConActive(Kind::UICon_Confirm_Type1), asks);
        EXPECT_EQ(window->_MultyUpgradeCon->GetUpgradeBool(), !asks);
        if (asks)
            manager->UIClose(Kind::UICon_Confirm_Type1);
        else
            Answer({{sword, SUCCESS, step + 1}});
    }
}

TEST_F(EnhancingManyTest, AButtonLeadsToTheSinglePanelUnlessAPassGoesOn) {
    Register(Own(Sword, 3));
    Begin();
    panel->ClickChgButton();
    EXPECT_TRUE(IsShown(panel));
    Answer({}); // a refusal
    panel->ClickChgButton();
    EXPECT_TRUE(IsShown(window->UpgradeCon));
}

using EnhancingToAStepTest = EnhancementFixture;

TEST_F(EnhancingToAStepTest, TellsWhatAProtectedRunTakes) {
    const Item sword = Own(Sword, 5);
    OwnSome(UpgradeStone, 99);
    OwnSome(GuardingCharm, 400);
    auto& steps = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New;
    // The rows make the sum easy to follow: a chance of 2'500'000 in ten million means four tries
    // for a step, and the three steps take 0, 1 and 2 charms for each try. That gives 4 * (0 + 1 +
    // 2) = 12 charms and 3 * 4 * 1000 = 12,000 coins.
    for (int step : {6, 7, 8}) {
        _TextData_ItemEnchantInfo_New& row = *steps[UsualSteps][Row(Sword).iItem_ItemRank][step];
        row.iEnchant_Per_Up = 2'500'000; // on average four tries for each step
        row.iEnchant_Cost = 1000;
        row.iEnchant_ProtectCnt = step - 6;
    }
    Open(Tab::MultyUpgrade);
    Ref<UpgrdeMultiCon> panel = window->_MultyUpgradeCon;
    window->ClickListItem(sword);
    // Opens the question and declines it, so the protection stays off and the next call asks
    // again.
    const auto expectTerms = [&](const std::string& expected) {
        window->ClickProtectedCheck();
        App::RunFrames(4);
        auto question = manager->Find<UICon_ConfirmWin_Type1>(Kind::UICon_Confirm_Type1);
        ASSERT_TRUE(question);
        const std::string terms = question->Text_Content2->GetText();
        EXPECT_TRUE(terms.starts_with(expected)) << terms;
        question->Click_LeftBtn();
    };
    expectTerms(Words("UI.UpgradeCon.ProtectionIdle")); // the next step needs no protection
    // Phases count from 0, so 7 stands for step 8.
    panel->ClickPhase(7);
    expectTerms("+8까지 평균적으로 보호권 12장과 엽전 12,000개가 듭니다.");
    window->CheckUseProtectItem(SUCCESS);
    EXPECT_TRUE(panel->Text_Terms->GetText().starts_with("+8까지 평균적으로"));
    window->ClickProtectedCheck(); // ends the protection
    EXPECT_TRUE(panel->Text_Terms->GetText().starts_with("+8까지 실패가 없으면"));

    window->CheckUseProtectItem(SUCCESS);
    sword->reinforcement = 10; // from this step on nothing protects it any more
    panel->UpdateUi();
    EXPECT_FALSE(panel->bIsProtectedItem);
}

TEST_F(EnhancingToAStepTest, TellsWhatAFailureOnTheWayMayDo) {
    OwnSome(UpgradeStone, 99);
    // The goals 6 and 7 frame a border: from 4 to 6 a failure leaves the sword as it is, while on
    // the way to 7 it may be destroyed. The whole way counts, so a goal of 7 warns from step 0 as
    // well as from 4.
    const struct {
        int Step, Target;
        const char* Told;
    } cases[] = {{0, 3, "+3까지는 반드시 성공합니다."},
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

TEST_F(EnhancingToAStepTest, OneStackOfStonesHasToDo) {
    const Item first = Own(Sword), second = Own(Sword), rest = Own(UpgradeStone), stones = OwnSome(UpgradeStone, 9);
    Open(Tab::MultyUpgrade);
    const Ref<ListItem_EnchantMaterial> slot = window->_ListItem_EnchantMaterial;
    EXPECT_EQ(slot->OwnedUnique(), rest->unique);
    window->ClickListItem(first);
    window->ClickListItem(second);
    // Two swords need two stones from a single stack, so the slot leaves the stack of one for the
    // stack of nine. The text (9/2) is what that stack holds against what is needed; 10 would mean
    // that both were added up.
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
