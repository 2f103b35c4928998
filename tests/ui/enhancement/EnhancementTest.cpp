// Enhancing a single thing: what can be tried, and what each answer changes.
#include "ui/enhancement/EnhancementFixture.h"

#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/UICon_Confirm_UpgradeProb.h"
#include "ui/enhancement/ItemUpgradeTry_New.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/ListItem_UpgradeStat.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// StoneBeyond is for steps from the tenth on; LoweringStone takes a step back
constexpr int StoneBeyond = 3902, LoweringStone = 3907;

// The base of the tests for one thing. A test owns its things, opens the window on one of them,
// presses the button and then plays the server through Answer, so that between press and answer it
// can look at the waiting state.
class EnhancementTest : public EnhancementFixture {
protected:
    // Hides the Open overloads of the base, so Open(Tab) can't be called unqualified here. If the
    // base fails with an ASSERT, the macro returns before panel is set; the test that called goes
    // on, though, unless it wraps the call as well.
    void Open(uint64_t unique) {
        ASSERT_NO_FATAL_FAILURE(EnhancementFixture::Open(unique));
        panel = window->UpgradeCon;
    }
    // Tries without the show, so that the request is sent at once.
    void Try(const Item& sword) {
        Open(sword->unique);
        panel->SetConfirmProtected(true); // no question about the risk
        window->SetEffectSkip(true);
        // ClickEffStage flips the setting, so it is pressed just when the stage is on; a press
        // without the check would turn it on where it was off.
        if (window->IsStaged()) window->ClickEffStage(); // high steps are shown even so, but not on the full screen
        window->ClickFuntionButton();
    }
    // Tries with the show on the stage, which waits for a press.
    Ref<UICon_Confirm_UpgradeResult> OpenStage(const Item& sword) {
        // The four frames let the stage appear before it is looked for. The result can be null,
        // and the request isn't out yet: it follows ClickConfirm on the stage.
        Open(sword->unique);
        window->SetEffectSkip(false);
        if (!window->IsStaged()) window->ClickEffStage();
        window->ClickFuntionButton();
        App::RunFrames(4);
        return manager->Find<UICon_Confirm_UpgradeResult>(Kind::UICon_Confirm_UpgradeResult);
    }
    // The detail is the step that the server states after the try: 4 for a success from step 3, 3
    // for a failure that changes nothing, 0 for a reset. Refusals leave it at 0.
    void Answer(int result, int detail = 0) {
        SP_ItemEnchant answer;
        answer.iResult = result;
        answer.iDetail = detail;
        Arrives(answer);
    }

    Ref<UpgradeCon> panel;
};
} // namespace

TEST_F(EnhancementTest, OpensOnWhatThePlayerHas) {
    const Item sword = Own(Sword, 2), costume = Own(HempJacket);
    // Rank 0 is what makes the jacket a thing without a rank. The row has to change before Open,
    // because the window picks its tab, its stone and its price by it.
    Row(HempJacket).iItem_ItemRank = 0;
    OwnSome(UpgradeStone, 5);
    Own(CraftStone);
    constexpr uint64_t Gone = 4711;
    Open(Gone);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Upgrade));

    Open(sword->unique);
    EXPECT_EQ(panel->Target(), sword);
    EXPECT_EQ(window->Text_Coin_Need->GetText(), "360");
    EXPECT_EQ(window->_SeletedUnique, List<uint64_t>{sword->unique});
    EXPECT_EQ(panel->_ListItem_EnchantMaterial->DataKey, UpgradeStone);
    window->GetListItem(sword->unique)->ClickListItem(); // takes the sword out of the panel again
    EXPECT_FALSE(panel->Target());

    Open(costume->unique);
    EXPECT_EQ(window->inventap, UICon_Upgrade::Unranked);
    EXPECT_EQ(panel->Target(), costume);
    EXPECT_EQ(panel->_ListItem_EnchantMaterial->DataKey, CraftStone); // things without a rank need another stone
    EXPECT_EQ(window->Text_Coin_Need->GetText(), "40");
    panel->ClickMaterialItem(panel->_ListItem_EnchantMaterial->OwnedUnique());
    EXPECT_FALSE(IsShown(window->_ItemProtectCon)) << "charms don't protect it";
    window->ClickTapInventory(UICon_Upgrade::Ranked);
    EXPECT_FALSE(panel->Target());
    EXPECT_TRUE(IsShown(window->_ItemProtectCon));
}

TEST_F(EnhancementTest, AWarningGoesWithItsItem) { // also for a player without a stone
    const Item damaged = Own(Sword), whole = Own(Sword, 1);
    Open(damaged->unique);
    // The damage comes after opening, so the panel learns of it by UpdateUi. The next choice must
    // clear the text by itself, as no refresh is called after it.
    damaged->bDamage = true;
    panel->UpdateUi();
    EXPECT_EQ(panel->_Text_Warnning->GetText(), Words("UI.UPGRADE.DAMAGE_WARNING"));
    panel->ClickEquipItem(whole->unique);
    EXPECT_EQ(panel->_Text_Warnning->GetText(), "");
}

TEST_F(EnhancementTest, AThingWithoutARankEndsAtTheTenthStep) {
    Row(HempJacket).iItem_ItemRank = 0;
    Own(CraftStone);
    // At step 9 there is a tenth to try for, so the button has the look UI_Btn2 and the next step
    // is shown. At 10 nothing follows. The first pair names the type, which the plain braces after
    // it take over.
    for (const auto& [step, look] : {std::pair(9, "UI_Btn2"), {10, "UI_Btn1"}}) {
        SCOPED_TRACE(step);
        Open(Own(HempJacket, step)->unique);
        EXPECT_EQ(window->_Image_UpgradeBtn->SpriteName(), look);
        EXPECT_EQ(IsShown(panel->_Text_ItemNewStep), step == 9) << "the step that comes next";
    }
}

TEST_F(EnhancementTest, TheAttemptAtTheLastProtectedStepCantBeSkipped) {
    OwnSome(UpgradeStone, 9);
    // The number is how far the sword is below the limit. With a limit of 10, a sword at 8 is
    // tried for 9 and may skip the show, while one at 9 is tried for 10 itself and may not.
    for (const auto& [before, canSkip] : {std::pair(2, true), {1, false}}) {
        SCOPED_TRACE(before);
        Open(Own(Sword, Game().MAX_UPGRADE_PROTECTE_LIMIT() - before)->unique);
        EXPECT_EQ(IsShown(window->EffSkipCon), canSkip);
        window->UpdateUi();
        EXPECT_EQ(IsShown(window->EffSkipCon), canSkip);
    }
}

TEST_F(EnhancementTest, CountsTheQualityAsTheItemsOwnWindowDoes) {
    const Item sword = Own(Sword, 2);
    sword->_iQuelity = 5;
    Open(sword->unique);
    const auto stats = TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(*sword, false);
    ASSERT_FALSE(stats.Empty());
    const std::string low = panel->_ListItem_UpgradeStat[0]->_Text_OldStat->GetText();
    EXPECT_EQ(low, StatAmount(stats.Get(stats.Keys()[0]).GetValue()));
    EXPECT_NE(low, StatAmount(Row(Sword).dicItem_Stats.Values()[0][2])); // the stat of a sword of better quality
}

TEST_F(EnhancementTest, RefusesWhatCantSucceed) {
    // Toast is the finished text and not a key, because the one about money carries amounts.
    // Change is applied after the window has opened, so that the refusal comes from the press and
    // not from opening.
    struct Case {
        std::string Toast;
        int Step, Stone;
        std::function<void(ItemLiveData_New& sword, ItemLiveData_New& stone)> Change;
    };
    // The cases sit at a border or at a plain obstacle: 359 coins where the try from step 2 costs
    // 360, step 15 as the highest, step 0 that can't be lowered, then a locked stone and a damaged
    // sword.
    const Case cases[] = {
        {Words("UI.UpgradeCon.Money.Lack") + " (359 / 360)", 2, UpgradeStone, [](auto&, auto&) { Game().money = 359; }},
        {Words("UI.UpgradeCon.Impossible_MaxEnchant"), 15, StoneBeyond, nullptr},
        {Words("UI.UpgradeCon.Impossible_Degrade"), 0, LoweringStone, nullptr},
        {Words("UI.UpgradeCon.EnchantMaterial.Lock"), 2, UpgradeStone,
         [](auto&, auto& stone) { stone.itemLock = ItemLock::Lock; }},
        {Words("SYSTEM.ERROR.UPGRADE.DAMAGE"), 2, UpgradeStone, [](auto& sword, auto&) { sword.bDamage = true; }},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.Toast);
        Game().inventoryItems_New.Clear();
        // The first case leaves 359 coins behind, so the purse is refilled for each pass;
        // otherwise a later one could be refused for money instead of its own reason.
        Game().money = 100'000;
        const Item sword = Own(Sword, test.Step), stone = OwnSome(test.Stone, 5);
        Open(sword->unique);
        panel->ClickMaterialItem(stone->unique);
        if (test.Change) test.Change(*sword, *stone);
        window->ClickFuntionButton();
        EXPECT_TRUE(IsTold(test.Toast));
        EXPECT_TRUE(Sent().Empty());
    }
}

TEST_F(EnhancementTest, TheAnswerChangesItemAndStone) {
    // Step is separate from Detail because a destroyed sword keeps its old step: the answer says
    // 0, but the object that the test still holds stays at 3 and just leaves the panel. A Toast of
    // nullptr means that no message is checked.
    struct Case {
        int Result, Detail, Step; // Step: the sword's step after the answer
        const char* Toast;
    };
    const Case cases[] = {
        {SUCCESS, 4, 4, "UI.Confirm.UpgradeResult.Success"},
        {ENUM_ALL_ERROR_ENCHANT_FAIL, 3, 3, "UI.ItemUpgradeTry.New.Fail"},
        {ENUM_ALL_ERROR_ENCHANT_DOWN, 2, 2, nullptr},
        {ENUM_ALL_ERROR_ENCHANT_RESET, 0, 0, "UI.ItemUpgradeTry.New.Fail.Reset"},
        {ENUM_ALL_ERROR_ENCHANT_DAMAGE, 0, 0, "UI.ItemUpgradeTry.New.Fail.Damage"},
        {ENUM_ALL_ERROR_ENCHANT_DISTROY, 0, 3, "UI.ItemUpgradeTry.New.Fail.Destroy"},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.Result);
        Game().inventoryItems_New.Clear();
        // Two stones, so that after one is used the stack still exists and its count can be read
        // as 1.
        const Item sword = Own(Sword, 3), stone = OwnSome(UpgradeStone, 2);
        Try(sword);
        const auto asked = Sent<CP_ItemEnchant>();
        EXPECT_EQ(asked.u64ItemUnique_Target, sword->unique);
        EXPECT_EQ(asked.u64ItemUnique_Material, stone->unique);
        EXPECT_TRUE(panel->b_BeingUpgrade);
        Answer(test.Result, test.Detail);
        EXPECT_EQ(sword->reinforcement, test.Step);
        EXPECT_EQ(sword->bDamage, test.Result == ENUM_ALL_ERROR_ENCHANT_DAMAGE);
        EXPECT_EQ(panel->Target() != nullptr, test.Result != ENUM_ALL_ERROR_ENCHANT_DISTROY);
        EXPECT_EQ(stone->qtx, 1);
        EXPECT_FALSE(panel->b_BeingUpgrade);
        if (test.Toast) {
            EXPECT_TRUE(HasToast(test.Toast));
        }
    }
}

namespace {
// The player tries to enhance a sword of the third step on the stage, which shows the outcome with an animation.
class StagedEnhancementTest : public EnhancementTest {
protected:
    struct Outcome {
        int Result, Detail;
        int Step; // the sword's step after the answer
        const char* Words;
    };
    // Leaves a sword at step 3 whose request is out and whose stage waits for the answer. The
    // inventory is cleared so that loops can call this again. It uses ASSERT, so callers wrap it
    // in ASSERT_NO_FATAL_FAILURE to stop with it.
    void TryOnStage() {
        Game().inventoryItems_New.Clear();
        sword = Own(Sword, 3);
        stones = OwnSome(UpgradeStone, 2);
        stage = OpenStage(sword);
        ASSERT_TRUE(stage && IsShown(stage));
        EXPECT_TRUE(Sent().Empty());
        stage->ClickConfirm();
        EXPECT_EQ(Sent<CP_ItemEnchant>().u64ItemUnique_Target, sword->unique);
    }
    // The answer arrives, but the player hasn't seen the outcome yet.
    void Answered(const Outcome& outcome) {
        Answer(outcome.Result, outcome.Detail);
        // The outcome is held back until the Applies event or until the stage is closed, whichever
        // comes first.
        EXPECT_EQ(sword->reinforcement, 3);
    }
    void ExpectApplied(const Outcome& outcome) {
        EXPECT_EQ(sword->reinforcement, outcome.Step);
        EXPECT_EQ(stones->qtx, 1);
        EXPECT_FALSE(panel->b_BeingUpgrade);
    }
    Item sword, stones;
    Ref<UICon_Confirm_UpgradeResult> stage;
};
} // namespace

TEST_F(StagedEnhancementTest, TheOutcomeCountsWhenTheAnimationHasComeToIt) {
    for (const Outcome& outcome :
         {Outcome{SUCCESS, 4, 4, "UI.Confirm.UpgradeResult.Success"},
          Outcome{ENUM_ALL_ERROR_ENCHANT_DISTROY, 0, 3, "UI.ItemUpgradeTry.New.Fail.Destroy"}}) {
        SCOPED_TRACE(outcome.Words);
        ASSERT_NO_FATAL_FAILURE(TryOnStage());
        Answered(outcome);
        stage->AnimationEvent(UpgradeStage::Applies);
        ExpectApplied(outcome);
        EXPECT_EQ(stage->Text_Outcome->GetText(), GameMain::GetTranslationFile(outcome.Words));
        // This press closes the stage, and closing applies an outcome that is still open, as the
        // next test shows. The count of 1 therefore proves that the event has used it up.
        stage->ClickConfirm();
        EXPECT_FALSE(IsShown(stage));
        EXPECT_EQ(stones->qtx, 1) << "it counts once";
    }
}

TEST_F(StagedEnhancementTest, WhoLeavesBeforeIsToldTheOutcome) {
    for (const Outcome& outcome : {Outcome{SUCCESS, 4, 4, "UI.Confirm.UpgradeResult.Success"},
                                   Outcome{ENUM_ALL_ERROR_ENCHANT_RESET, 0, 0, "UI.ItemUpgradeTry.New.Fail.Reset"}}) {
        SCOPED_TRACE(outcome.Words);
        ASSERT_NO_FATAL_FAILURE(TryOnStage());
        Answered(outcome);
        // Closing skips the Applies event, so it has to do the event's work. The outcome is told
        // by a toast, since the text on the stage was not reached.
        stage->Close();
        EXPECT_FALSE(IsShown(stage));
        ExpectApplied(outcome);
        EXPECT_TRUE(HasToast(outcome.Words));
    }
}

TEST_F(StagedEnhancementTest, AnAnswerThatComesLateIsShownOnAStageOfItsOwn) {
    ASSERT_NO_FATAL_FAILURE(TryOnStage());
    // The request is out but has no answer yet, so there is nothing to apply on closing. Another
    // sword then takes the place in the panel, and the answer still has to find the one that was
    // tried.
    stage->Close();
    panel->ClickEquipItem(Own(Sword, 1)->unique);
    Answer(SUCCESS, 5);
    EXPECT_EQ(sword->reinforcement, 5);
    stage = Shown<UICon_Confirm_UpgradeResult>(Kind::UICon_Confirm_UpgradeResult);
    stage->ClickConfirm();
    stage->AnimationEvent(UpgradeStage::Applies);
    EXPECT_TRUE(stage->Text_Outcome->GetText().ends_with(": " + Words("UI.Confirm.UpgradeResult.Success")));
    EXPECT_TRUE(stage->Text_ItemName->PlainText().find("+5") != std::string::npos) << stage->Text_ItemName->PlainText();
}

TEST_F(StagedEnhancementTest, AnOutcomeThatCantBeAppliedLetsThePlayerLeave) {
    // Built without the window, so that the delegate can throw in place of applying the outcome.
    // The first press starts the stage, the event runs the delegate, and the second press must
    // still close it.
    manager->ConfirmWin_UpgradeResult(
        {.Item = Sword,
         .IsBound = false,
         .StepBefore = 3,
         .iresult = SUCCESS,
         .idetail = 4,
         .Delegate_Receive = []() -> OutcomeWords { throw std::runtime_error("in the way"); }});
    stage = Shown<UICon_Confirm_UpgradeResult>(Kind::UICon_Confirm_UpgradeResult);
    stage->ClickConfirm();
    stage->AnimationEvent(UpgradeStage::Applies);
    stage->ClickConfirm();
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(stage));
}

TEST_F(StagedEnhancementTest, ARefusalClosesTheStageAndTakesNothing) {
    ASSERT_NO_FATAL_FAILURE(TryOnStage());
    Answer(ENUM_ALL_ERROR_ENCHANT_MONEY);
    EXPECT_FALSE(IsShown(stage));
    EXPECT_EQ(stones->qtx, 2);
    EXPECT_EQ(sword->reinforcement, 3);
}

TEST_F(EnhancementTest, TheTenthStepBringsTheNextStone) {
    for (int left : {1, 0}) {
        SCOPED_TRACE(left);
        Game().inventoryItems_New.Clear();
        const Item sword = Own(Sword, 9);
        // One stone is used by the try, so 1 + left leaves a stack of one or none at all. The
        // change to the other stone must happen both when usual stones remain and when they have
        // run out.
        OwnSome(UpgradeStone, 1 + left);
        const Item beyond = OwnSome(StoneBeyond, 2);
        Try(sword);
        Answer(SUCCESS, 10);
        App::RunFrames(4);
        EXPECT_EQ(panel->_ListItem_EnchantMaterial->OwnedUnique(), beyond->unique);
    }
}

TEST_F(EnhancementTest, AHighItemThatIsChosenFirstBringsItsStone) {
    const Item low = Own(Sword), high = Own(Sword, 10), beyond = OwnSome(StoneBeyond, 2);
    Open(low->unique);
    panel->ClickEquipItem(low->unique); // takes the sword out of the panel again
    ASSERT_FALSE(panel->Target());
    panel->ClickEquipItem(high->unique);
    EXPECT_EQ(panel->_ListItem_EnchantMaterial->OwnedUnique(), beyond->unique);
}

TEST_F(EnhancementTest, WithAHighItemTheUsualStoneAlsoReplacesTheOneThatLowers) {
    const Item low = Own(Sword, 3), high = Own(Sword, 12), lowering = OwnSome(LoweringStone, 2),
               usual = OwnSome(UpgradeStone, 2), beyond = OwnSome(StoneBeyond, 2);
    Open(low->unique);
    for (const auto& [next, stone] : {std::pair(high, beyond), {low, usual}}) {
        // Chosen anew in each pass, because the change of item has replaced it. Going from 3 to 12
        // brings the stone for high steps, going back to 3 the usual one.
        panel->ClickMaterialItem(lowering->unique);
        ASSERT_EQ(panel->_ListItem_EnchantMaterial->OwnedUnique(), lowering->unique);
        panel->ClickEquipItem(next->unique);
        EXPECT_EQ(panel->_ListItem_EnchantMaterial->OwnedUnique(), stone->unique) << next->reinforcement;
    }
}

TEST_F(EnhancementTest, AStoneThatLowersTakesTheOnlyStep) {
    const Item sword = Own(Sword, 1), stone = OwnSome(LoweringStone, 2);
    // Applied directly, without window or request. The group comes from the stone; with a lowering
    // stone, SUCCESS and detail 0 mean that the single step was taken away, and such a step isn't
    // announced to others.
    const UpgradeAttempt attempt{.Target = sword, .Stone = stone, ._iEnchantGroup = AttemptEnd::GroupOf(stone)};
    attempt.Apply({SUCCESS, 0});
    EXPECT_EQ(sword->reinforcement, 0);
    EXPECT_FALSE(HasLogged("BroadCastError")) << "only of steps that were reached all players may hear";
}

TEST_F(EnhancementTest, AFailedTryTakesItsStone) {
    const Item sword = Own(Sword, 3), stone = OwnSome(UpgradeStone, 2);
    Try(sword);
    Answer(ENUM_ALL_ERROR_FAILED);
    EXPECT_EQ(stone->qtx, 1);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Upgrade));
}

TEST_F(EnhancementTest, ARefusalTakesNothing) {
    const Item sword = Own(Sword, 3), stone = OwnSome(UpgradeStone, 2);
    Try(sword);
    Answer(ENUM_ALL_ERROR_ENCHANT_MONEY);
    EXPECT_EQ(stone->qtx, 2);
    EXPECT_EQ(sword->reinforcement, 3);
    EXPECT_TRUE(HasToast("UI.UpgradeCon.Unable"));
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Upgrade));
}

TEST_F(EnhancementTest, ALateAnswerIsForTheItemThatWasTried) {
    const Item sword = Own(Sword, 3), other = Own(Sword, 1), stone = OwnSome(UpgradeStone, 9);
    Try(sword);
    // Long enough for the request lock to end while the answer is still missing. From here on the
    // open try has to be remembered without the lock.
    App::RunFrames(12, 1);
    EXPECT_FALSE(Requests::IsLocked());
    window->Close();
    // Closing and reopening on another sword mustn't start a second try: Try presses the button,
    // but a toast is the whole effect until the answer has come.
    Try(other);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("UI.UpgradeCon.Reinforcing"));
    Answer(SUCCESS, 4);
    EXPECT_EQ(sword->reinforcement, 4);
    EXPECT_EQ(other->reinforcement, 1);
    EXPECT_EQ(stone->qtx, 8);
    window->ClickFuntionButton();
    EXPECT_EQ(Sent<CP_ItemEnchant>().u64ItemUnique_Target, other->unique);
}

TEST_F(EnhancementTest, AsksBeforeARiskUntilThePlayerHasEnough) {
    const Item sword = Own(Sword, 6);
    OwnSome(UpgradeStone, 9);
    auto& limits = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantWound;
    limits.Ensure(UsualSteps).Set(Row(Sword).iItem_ItemRank, 7); // the first step at which a failed try may damage it
    Open(sword->unique);
    window->ClickFuntionButton();
    App::RunFrames(4);
    ASSERT_TRUE(manager->IsUIConActive(Kind::UICon_Confirm_Check));
    EXPECT_FALSE(panel->b_BeingUpgrade);
    manager->UIClose(Kind::UICon_Confirm_Check);
    panel->SetConfirmProtected(true);
    window->ClickFuntionButton();
    EXPECT_TRUE(panel->b_BeingUpgrade);
}

TEST_F(EnhancementTest, TheShowAsksTheServerUnlessItIsLeft) {
    AnimationTable::ReadFolder("content/animations");
    const Item sword = Own(Sword, 1);
    OwnSome(UpgradeStone, 9);
    Open(sword->unique);
    window->SetEffectSkip(false);
    window->ClickFuntionButton();
    App::RunFrames(10);
    window->EscapeClose(); // while the screen grows dark
    // As many frames as the second run below needs to send its request, so an escape that failed
    // to stop the show would be noticed here.
    App::RunFrames(200);
    EXPECT_FALSE(window->ItemUpgradeTry->Object().ActiveSelf());
    EXPECT_TRUE(Sent().Empty());

    Open(sword->unique);
    window->ClickFuntionButton();
    App::RunFrames(200);
    EXPECT_TRUE(window->ItemUpgradeTry->Object().ActiveInHierarchy());
    EXPECT_EQ(Sent<CP_ItemEnchant>().u64ItemUnique_Target, sword->unique);
    EXPECT_EQ(Game().fUIOpenVoulume, 1) << "the show is heard at full volume";
    Answer(SUCCESS, 2);
    EXPECT_TRUE(HasToast("UI.Confirm.UpgradeResult.Success")) << "as soon as the answer is there";
    window->EscapeClose(); // only closes the show
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Upgrade));
    EXPECT_FALSE(panel->b_BeingUpgrade);
    App::RunFrames(4);
    EXPECT_LT(Game().fUIOpenVoulume, 1) << "behind the window the field is softer again";
}

TEST_F(EnhancementTest, TheShowEndsWithItsWindowWhereNobodySeesThem) {
    AnimationTable::ReadFolder("content/animations");
    const Item sword = Own(Sword, 1);
    OwnSome(UpgradeStone, 9);
    Open(sword->unique);
    window->SetEffectSkip(false);
    window->ClickFuntionButton();
    App::RunFrames(200);
    ASSERT_TRUE(IsShown(window->ItemUpgradeTry));
    const Ref<SceneObject> around = window->Object().Parent();
    // Hiding the parent makes the window invisible while it stays active itself. The parent is
    // shown again before the check, as otherwise the show would seem closed just because of its
    // hidden parent.
    around->SetActive(false);
    window->Close();
    around->SetActive(true);
    EXPECT_FALSE(IsShown(window->ItemUpgradeTry));
}

TEST_F(EnhancementTest, ProtectionIsUpToTheServer) {
    const Item sword = Own(Sword, 4);
    OwnSome(UpgradeStone, 9);
    OwnSome(GuardingCharm, 9);
    Open(sword->unique);
    window->ClickProtectedCheck(); // works before a step that needs no protection, too, as it stays on for later steps
    Agree();
    EXPECT_EQ(Sent<CP_ITEM_CHECK_PROTECTED>().u64ItemUniques[0], sword->unique);
    EXPECT_FALSE(panel->bIsProtectedItem);
    window->CheckUseProtectItem(SUCCESS);
    EXPECT_TRUE(panel->bIsProtectedItem && window->ItemProtect_CheckMark->ActiveSelf());
    panel->ClickMaterialItem(OwnSome(LoweringStone, 1)->unique); // this stone needs no protection
    EXPECT_FALSE(panel->bIsProtectedItem || window->ItemProtect_CheckMark->ActiveSelf());
}

TEST_F(EnhancementTest, ProtectionEndsWhereNothingProtectsAnItem) {
    const int limit = Game().MAX_UPGRADE_PROTECTE_LIMIT();
    // One step below the limit the next try can still be protected, at the limit it can't. With a
    // limit of 10 that is a sword at 9 against one at 10.
    const Item low = Own(Sword, limit - 1), high = Own(Sword, limit);
    OwnSome(UpgradeStone, 9);
    OwnSome(StoneBeyond, 9);
    OwnSome(GuardingCharm, 400);
    Open(low->unique);
    window->CheckUseProtectItem(SUCCESS);
    ASSERT_TRUE(panel->bIsProtectedItem);
    panel->ClickEquipItem(high->unique);
    EXPECT_FALSE(panel->bIsProtectedItem);
    EXPECT_TRUE(IsShown(window->_ItemProtectCon));
    window->ClickProtectedCheck();
    EXPECT_TRUE(HasToast("UI.UpgradeCon.CannotUseProtectedItem"));
}

TEST_F(EnhancementTest, TellsTheChancesOfTheNextStep) {
    const Item sword = Own(Sword, 6);
    Own(UpgradeStone);
    auto& steps = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New;
    // Chances are stored as parts of ten million: 1'234'567 is 12.34567 percent, shown rounded as
    // 12.35. The row belongs to the step that is tried for, so a sword at 6 reads row 7.
    steps[UsualSteps][Row(Sword).iItem_ItemRank][7]->iEnchant_Per_Up = 1'234'567;
    Open(sword->unique);
    panel->ClickUpgradeProbButton();
    App::RunFrames(4);
    auto chances = manager->Find<UICon_Confirm_UpgradeProb>(Kind::UICon_Confirm_UpgradeProb);
    ASSERT_TRUE(chances);
    const std::string text = chances->_Text_ProbExplain->GetText();
    EXPECT_TRUE(text.starts_with("성공 12.35%\n유지 20%\n하락 20%\n")) << text;
}

TEST_F(EnhancementTest, AnEnhancementIsAskedForOnTheStroke) {
    AnimationTable::ReadFolder("content/animations");
    constexpr bool Protected = true;
    auto sword = Own(Sword, 6), stone = Own(UpgradeStone);
    auto show = Templates::Make<ItemUpgradeTry_New>("ItemUpgradeTry_New", canvas);
    show->Open(sword->unique, stone->unique, Protected);
    // After 30 frames the show is still before its stroke, after 150 in total it is past it.
    // Looking at both moments proves that the request belongs to the stroke and not to the start.
    App::RunFrames(30);
    EXPECT_TRUE(Sent().Empty() && IsShown(show->_TryCanvas));
    App::RunFrames(120);
    const auto asked = Sent<CP_ItemEnchant>();
    EXPECT_EQ(asked.u64ItemUnique_Target, sword->unique);
    EXPECT_FALSE(IsShown(show->_TryCanvas));

    Game().inventoryItems_New.Remove(sword->unique); // the sword broke
    // No answer arrives in this test, so the trigger is set by hand. The show must cope with a
    // sword that is no longer in the inventory.
    show->MyAnimator->SetTrigger("Fail");
    App::RunFrames(120);
    EXPECT_FALSE(IsShown(show->ItemIcon));
    show->Close();
    EXPECT_FALSE(show->Object().ActiveSelf());
}
