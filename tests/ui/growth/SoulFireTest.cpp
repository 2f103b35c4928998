// How the player uses soul fires.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/AnimationTable.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/framework/widgets/Button_Type1.h"
#include "ui/growth/soulfire/SoulFIreInfoCon.h"
#include "ui/growth/soulfire/SoulFireDetailCon.h"
#include "ui/growth/soulfire/SoulFireTexts.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "ui/growth/soulfire/UICon_SoulFireResult.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"

namespace {
// The tests own these items by number. Seeds alone are enough to raise a fire, while the test that
// refines slots holds both.
constexpr int Seed = 3551, Oil = 3552;

// Both kinds of answer arrive as SP_SOULFIRE_ENFORCE. Its _i32Type decides whether
// _i32EnforceNumber means a step or a slot.
class SoulFireTest : public ItemsFixture {
protected:
    // These are positions in the dropdown, not the SoulFireTry values that packets carry, so the
    // two must not be mixed.
    enum { Raise, Refine }; // what the window shows of a fire
    // Steps count from 1, so this is both the number of the last step and the stored value of a
    // fire that can't be raised further. A fire has as many slots as steps, which makes Complete -
    // 1 its last slot when counted from 0.
    static constexpr int Complete = UICon_SoulFire::StepCount;
    bool SeesReward() { return manager->IsUIConActive(enum_UICon::UICon_Confirm_StatReward); }

    // The server's answer to a try to raise a fire to this step.
    static void Raised(int fire, int step, int result = SUCCESS) {
        SP_SOULFIRE_ENFORCE answer;
        answer._i32Type = SoulFireTry::Raise;
        answer._i32Result = result;
        answer._i32SoulFireNumber = fire;
        answer._i32EnforceNumber = step;
        Arrives(answer);
    }
    // A slot of the first fire, counted from 0, has risen to this level.
    static void Refined(int slot, int level) {
        // Slots and levels are both shifted for the packet: Refined(1, 1) sends slot number 2 and
        // result 0, and the player's list must then hold 1 at index 1. _i32Result keeps its
        // default, which has to count as success.
        SP_SOULFIRE_ENFORCE answer;
        answer._i32Type = SoulFireTry::Refine;
        answer._i32SoulFireNumber = 1;
        answer._i32EnforceNumber = slot + 1;
        answer._i32EnchantResult = level - 1;
        Arrives(answer);
    }
};
} // namespace

TEST_F(SoulFireTest, AFireIsRaisedByItselfUntilSomethingRunsShort) {
    // The handle is kept so that the lock and the amount can be changed while the window is open.
    // One seed is just what the first step takes, hence "1 / 1".
    const auto seeds = Own(Seed);
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    EXPECT_EQ(info._ItemCountText->GetText(), "1 / 1");
    EXPECT_TRUE(info._EnchantButton->_Enable_True_Object->ActiveSelf());
    seeds->itemLock = ItemLock::Lock;
    // The lock is written straight into the item, so CheckItem is called by hand to have the
    // button judged again.
    window->_SoulFIreInfoCon->CheckItem();
    EXPECT_FALSE(info._EnchantButton->_Enable_True_Object->ActiveSelf()) << "locked things aren't taken";
    seeds->itemLock = ItemLock::UnLock;
    window->_SoulFIreInfoCon->CheckItem();
    ASSERT_TRUE(Tap(&info._AutoEnchantButton->Object()));
    App::RunFrames(5);
    EXPECT_TRUE(Sent().Empty()) << "it asks first";
    window->ClickMessageSkipButton();
    // After ClickMessageSkipButton the click sends its request without the question that held back
    // the automatic try above.
    window->ClickEnchantButton();
    const auto request = Sent<CP_SOULFIRE_ENFORCE>();
    EXPECT_EQ(request._i32SoulFireNumber, 1);
    EXPECT_EQ(request._i32EnforceNumber, 1);

    // A try that fails changes nothing and shows no reward. A try that succeeds shows what the step gives.
    ShowToasts();
    Raised(1, 1, ENUM_ALL_ERROR_SOULFIRE_REFORCE_FAIL);
    Pass(1.2f);
    EXPECT_FALSE(SeesReward());
    EXPECT_TRUE(HasToast("TextData.ErrorMsg.Message.554"));
    // A failure has to lift the lock over the screen too, or the player couldn't try again.
    EXPECT_FALSE(window->_ScreenLockObject->ActiveSelf());
    // The last seed is gone before the success arrives, so the run has nothing to go on with and
    // the button must turn dark.
    seeds->qtx = 0;
    Raised(1, 1);
    Pass(1.3f);
    EXPECT_TRUE(SeesReward());
    // The panel names the step to be tried next: step 1 has just been reached, so it shows step 2.
    EXPECT_EQ(info._StapNameText->GetText(), "붉은 혼불 2단계");
    EXPECT_FALSE(info._EnchantButton->_Enable_True_Object->ActiveSelf());
}

TEST_F(SoulFireTest, AStepCanBeTriedOnceItsLevelIsReached) {
    constexpr int Before = 7, Needed = 4; // the eighth step needs this level
    OwnSome(Seed, 50);
    me->level = Needed - 1;
    // This list is indexed from 0, while requests and answers call the same fire number 1.
    Game()._PlayData->_SoulFireList[0] = Before;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const Ref<SceneObject>& lit = window->_SoulFIreInfoCon->_EnchantButton->_Enable_True_Object;
    EXPECT_FALSE(lit->ActiveSelf());
    me->level = Needed;
    // The level was written directly, so the news is told by hand to make the open window compare
    // it with the needed level again.
    News::Tell(Refresh::Level);
    EXPECT_TRUE(lit->ActiveSelf());
}

TEST_F(SoulFireTest, SlotsAreRefinedOnceTheFireIsComplete) {
    constexpr int First = 0, Second = 1, Fourth = 3; // slots; the server and the panel count them from 1
    OwnSome(Seed, 50);
    OwnSome(Oil, 50);
    PlayData& play = *Game()._PlayData;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    // The first fire isn't complete yet, so the choice must jump back to Raise by itself.
    info._Dropdown_SoulFireEnchant->SetValue(Refine);
    EXPECT_EQ(info._Dropdown_SoulFireEnchant->Value(), Raise) << "not yet";

    play._SoulFireList[0] = Complete;
    play._SoulFireCount = 150;
    play._SoulFireEnchantInfoList[First] = 10; // it can't rise any more
    info._Dropdown_SoulFireEnchant->SetValue(Refine);
    // The first slot stands at 10 and is passed over, so the choice falls on index 1.
    EXPECT_EQ(info._iCurrentSoulFireEnchantIndex.Index(), Second) << "the first that can rise";
    EXPECT_EQ(info._EnchantUselSoulFire_CountText->GetText(), "150 / 100");
    window->ClickMessageSkipButton();
    window->ClickEnchantButton();
    const auto request = Sent<CP_SOULFIRE_ENFORCE>();
    EXPECT_EQ(request._i32Type, SoulFireTry::Refine);
    EXPECT_EQ(request._i32EnforceNumber, Second + 1);
    Refined(Second, 1);
    Pass(1.3f);
    EXPECT_EQ(play._SoulFireEnchantInfoList[Second], 1);
    EXPECT_EQ(info._iCurrentSoulFireEnchantIndex.Index(), Second) << "it stays with the slot";
    // The text shows what is owned against the price of the next level. The price went from 100 to
    // 200 with the first level, so the same 150 no longer suffices and turns red.
    EXPECT_EQ(info._EnchantUselSoulFire_CountText->GetText(), "150 / 200");
    EXPECT_EQ(info._EnchantUselSoulFire_CountText->GetColor(), Color::Red);
    play._SoulFireCount = 250;
    News::Tell(Refresh::Coins);
    EXPECT_EQ(info._EnchantUselSoulFire_CountText->GetText(), "250 / 200") << "he hunts while the window is open";

    // SetSelectFireInfo counts slots from 1, so 4 means index 3. UpdateInfo follows to show that a
    // refresh doesn't move the mark to another slot.
    window->_SoulFIreInfoCon->SetSelectFireInfo(Fourth + 1);
    window->UpdateInfo();
    const auto board = window->Object().GetComponentInChildren<SoulFireDetailCon>(false);
    EXPECT_TRUE(board->_NextEffectTr->AnchoredPosition() ==
                board->_Slot[Fourth]->Object().Rectangle()->AnchoredPosition())
        << "the mark stays at the slot, too";
}

TEST_F(SoulFireTest, AfterTheLastStepItsNameStaysWithDeadButtons) {
    OwnSome(Seed, 50);
    Game()._PlayData->_SoulFireList[0] = Complete;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    ShowToasts();
    EXPECT_EQ(info._ItemCountText->GetText(), "0 / 0");
    // There is no further step to name here, so the text has to come from the last one instead of
    // turning empty.
    EXPECT_FALSE(info._StapNameText->GetText().empty());
    EXPECT_FALSE(info._EnchantButton->_Enable_True_Object->ActiveSelf());
    // The dark button still takes the tap and answers it with the reason.
    ASSERT_TRUE(Tap(&info._EnchantButton->Object()));
    App::RunFrames(3);
    EXPECT_TRUE(HasToast("UI.WHY.LAST_STEP"));
}

TEST_F(SoulFireTest, TheDotOfOpenSlotsGoesOutOnceTheyWereSeen) {
    Game()._PlayData->_SoulFireList[0] = Complete;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    EXPECT_TRUE(info.RedDot->ActiveSelf());
    info._Dropdown_SoulFireEnchant->SetValue(Refine);
    info._Dropdown_SoulFireEnchant->SetValue(Raise);
    // The first pass looks right after the switch back, the next two after an UpdateInfo each, so
    // a refresh must not light the dot again.
    for (int update = 0; update < 3; ++update) {
        EXPECT_FALSE(info.RedDot->ActiveSelf()) << update;
        window->UpdateInfo();
    }
}

TEST_F(SoulFireTest, AFlameThatCannotBeRefinedIsBlack) {
    // The last slot's table row is switched off before the window opens, because the board takes
    // its look from there.
    constexpr int Last = Complete - 1;
    (*TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(1))[Last]->iEnchantOnOff = 0;
    Game()._PlayData->_SoulFireList[0] = Complete;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    window->_SoulFIreInfoCon->_Dropdown_SoulFireEnchant->SetValue(Refine);
    const auto board = window->Object().GetComponentInChildren<SoulFireDetailCon>(false);
    // The neighbour is checked along with it, to prove that only the slot whose row was changed
    // turns dark and stops taking touches.
    for (const int slot : {Last - 1, Last}) {
        EXPECT_EQ(board->_Slot[slot]->_Button->Interactable(), slot != Last) << slot;
        EXPECT_EQ(board->_Slot[slot]->_Icon->GetColor() == Color::White, slot != Last) << slot;
    }
    EXPECT_TRUE(window->Obj_Closed->ActiveSelf()) << "it is told";
}

TEST_F(SoulFireTest, TheFirstSlotToRefineIsOfTheFireThatWasRaisedLast) {
    // Slots are numbered on through all fires. The first fire fills 0 to Complete - 1, so the
    // second one begins at Complete.
    constexpr int First = Complete; // after the slots of the first fire
    OwnSome(Seed, 50);
    Game()._PlayData->_SoulFireList[1] = Complete - 1;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    window->ClickMainTab(2);
    // This answer completes the second fire while the window is open, one step after the stored
    // Complete - 1. Only then can its slots be chosen.
    Raised(2, Complete);
    Pass(1.3f);
    info._Dropdown_SoulFireEnchant->SetValue(Refine);
    EXPECT_EQ(info._iCurrentSoulFireEnchantIndex.Index(), First);
}

TEST_F(SoulFireTest, AWindowWithAStepsStatsStaysWhileItOpens) {
    // The clips are read first, since the first Close below has to fall into the opening
    // animation.
    AnimationTable::ReadFolder("content/animations");
    const auto window = Templates::Make<UICon_SoulFireResult>("UICon_SoulFireResult", canvas);
    window->Open(1, 1);
    App::RunFrames(2);
    EXPECT_EQ(window->_ContentsText->GetText(), SoulFireTexts::StatsOfStep(1, 1));
    // Two empty texts would pass the comparison above, so this makes sure that the step has stats
    // at all.
    EXPECT_FALSE(window->_ContentsText->GetText().empty());
    // This call must do nothing, because the window is still opening. The same call closes it once
    // a second has passed.
    window->Close();
    EXPECT_TRUE(window->Object().ActiveSelf());
    Pass(1);
    window->Close();
    EXPECT_FALSE(window->Object().ActiveSelf());
}
