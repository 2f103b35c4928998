// How the player meditates.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "tables/growth/MeditationTables.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/meditation/MeditationRows.h"
#include "ui/growth/meditation/UICon_Meditation.h"

namespace {
// Each tower waits at its tenth step until the others have come as far. Only that of the mind hasn't.
class MeditationTest : public ItemsFixture {
protected:
    // These numbers are keys of the stored steps and of the tabs, and they also go out in the
    // request.
    static constexpr int Breath = 0, Mind = 1, Towers = 4;

    void SetUp() override {
        ItemsFixture::SetUp();
        // Set before the window opens. Mind at 7 is what holds the others back at 10.
        for (int tower = 0; tower < Towers; ++tower) Game().Dic_MeditationStep.Set(tower, tower == Mind ? 7 : 10);
        Game()._iMeditationPoint = 1000;
        window = Open<UICon_Meditation>(enum_UICon::UICon_Meditation);
        window->ClickWarnningSkip(); // it doesn't ask before a try
    }

    Ref<UICon_Meditation> window;
};
} // namespace

TEST_F(MeditationTest, ATowerWaitsForTheOthers) {
    EXPECT_TRUE(window->_RectTr_Limit->Object().ActiveSelf());
    // The first condition names Mind, which is at 7 and so has no check mark. The second one is
    // met, since the other towers stand at 10.
    EXPECT_EQ(window->_ListItem_Limit[0]->_Text_Limit->GetText(), "정신 10단계 이상");
    EXPECT_FALSE(window->_ListItem_Limit[0]->_Check_Obj->ActiveSelf());
    EXPECT_TRUE(window->_ListItem_Limit[1]->_Check_Obj->ActiveSelf());
    // There are 1000 points, so it is the unmet condition that stops the try.
    window->ClickMeditationTry();
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(MeditationTest, AnAutomaticRunClimbsWhileThereArePoints) {
    window->ClickMainTab(Mind);
    window->ClickMeditationAutoTry();
    EXPECT_EQ(Sent<CP_MEDITATION_TRY>().i32Meditation_Tap, Mind);
    SP_MEDITATION_TRY answer;
    answer.i32Meditation_Tap = Mind;
    answer.i32MeditationStep = 8;
    Arrives(answer);
    EXPECT_EQ(window->_Text_MeditationStep->GetText(), "8");
    Pass(1.2f);
    Sent<CP_MEDITATION_TRY>(); // the next try follows by itself
    // The points run out before the second answer. That answer still counts, but no further try
    // can be paid, and the run ends with its reward.
    Game()._iMeditationPoint = 0;
    answer.i32MeditationStep = 9;
    Arrives(answer);
    Pass(1.2f);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_StatReward)) << "what the whole run has brought";
    EXPECT_FALSE(window->_AutoLockCon->ActiveSelf());
}

TEST_F(MeditationTest, TheLastStepHasItsPriceToo) {
    const auto& steps = TextDataHolder::GetTextData_MeditationInfo().m_dicTextData_MeditationTabInfo[Breath];
    Game()._iMeditationPoint = 0;
    // One step below the last, so the price shown has to be that of the last step itself.
    Game().Dic_MeditationStep.Set(Breath, steps.Last()->iStep - 1);
    window->ClickMainTab(Breath);
    EXPECT_TRUE(window->_Text_MaterialCount->GetText().ends_with("/ " + Amount(steps.Last()->iCost)));
    // Scrolls to the end of the tower, so that the refresh of the points can't depend on which
    // rows are in view.
    window->_InfinitScroll->SetLine(steps.Last()->iStep);
    Game()._iMeditationPoint = 1000;
    window->ShowPoints();
    EXPECT_TRUE(window->_Text_MaterialCount->GetText().starts_with("1,000"))
        << "also while he looks at the foot of the tower";
}
