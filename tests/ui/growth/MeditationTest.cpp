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
class MeditationTest : public ItemsFixture {};
} // namespace

TEST_F(MeditationTest, ATowerWaitsForTheOthers) {
    for (int tower = 0; tower < 10; ++tower) Game().Dic_MeditationStep.Add(tower, 10);
    Game().Dic_MeditationStep.Set(1, 7);
    Game()._iMeditationPoint = 1000;
    const auto window = Open<UICon_Meditation>(enum_UICon::UICon_Meditation);
    EXPECT_TRUE(window->_RectTr_Limit->Object().ActiveSelf());
    EXPECT_EQ(window->_ListItem_Limit[0]->_Text_Limit->GetText(), "정신 10단계 이상");
    EXPECT_FALSE(window->_ListItem_Limit[0]->_Check_Obj->ActiveSelf());
    EXPECT_TRUE(window->_ListItem_Limit[1]->_Check_Obj->ActiveSelf());
    window->ClickWarnningSkip();
    window->ClickMeditationTry();
    EXPECT_TRUE(Sent().Empty());

    window->ClickMainTab(1);
    window->ClickMeditationAutoTry();
    EXPECT_EQ(Sent<CP_MEDITATION_TRY>().i32Meditation_Tap, 1);
    SP_MEDITATION_TRY answer;
    answer.i32Meditation_Tap = 1;
    answer.i32MeditationStep = 8;
    Arrives(answer);
    EXPECT_EQ(window->_Text_MeditationStep->GetText(), "8");
    Pass(1.2f);
    Sent<CP_MEDITATION_TRY>(); // the next try follows by itself
    Game()._iMeditationPoint = 0;
    answer.i32MeditationStep = 9;
    Arrives(answer);
    Pass(1.2f);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_StatReward)) << "what the whole run has brought";
    EXPECT_FALSE(window->_AutoLockCon->ActiveSelf());

    const auto& steps = TextDataHolder::GetTextData_MeditationInfo().m_dicTextData_MeditationTabInfo[0];
    Game().Dic_MeditationStep.Set(0, steps.Last()->iStep - 1);
    window->ClickMainTab(0);
    EXPECT_TRUE(window->_Text_MaterialCount->GetText().ends_with("/ " + Amount(steps.Last()->iCost)))
        << "the last step's price";
    window->_InfinitScroll->SetLine(steps.Last()->iStep);
    Game()._iMeditationPoint = 1000;
    window->ShowPoints();
    EXPECT_TRUE(window->_Text_MaterialCount->GetText().starts_with("1,000"))
        << "also while he looks at the foot of the tower";
}
