// The awakening of a guardian or transform, step by step.
#include "ui/growth/GuardiansFixture.h"

#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "ui/growth/guardians/AwakenRows.h"
#include "ui/growth/guardians/UICon_Confirm_Awaken.h"

using SpiritAwakeningTest = GuardiansFixture;

TEST_F(SpiritAwakeningTest, AGuardianIsAwakenedOnceItsEffectHasRun) {
    Hold(Dog);
    Game()._iAwakenPoint = 2;
    manager->Confirm_AwakenUICon(SpiritKind::Guardian, Dog);
    App::RunFrames(5);
    const auto question = manager->Find<UICon_Confirm_Awaken>(enum_UICon::UICon_Confirm_Awaken);
    EXPECT_EQ(question->_List_AwakenStat[0]->_Text_OldStat->GetText(), "+ 0");
    EXPECT_TRUE(question->_List_AwakenStat[0]->_Obj_Arrow->ActiveSelf());
    ASSERT_TRUE(Tap(&question->_Button_AwakeStart->Object()));
    // The first press only starts the effect. The request leaves when that has run, so nothing may
    // be sent yet, and this second press must not lead to a second request later.
    question->ClickAwakenStart(); // a second press must not ask again
    EXPECT_TRUE(Sent().Empty());
    Pass(2.7f);
    EXPECT_EQ(Sent<CP_AWAKENING_TRY>().i32Index, Dog);

    SP_AWAKENING_TRY answer;
    answer.i32Type = SpiritKind::Guardian;
    answer.i32Index = Dog;
    // The first answer refuses, which has to free the button again. The packet is then reused with
    // only result and step changed.
    answer.i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(answer);
    question->ClickAwakenStart();
    Pass(2.7f);
    Sent<CP_AWAKENING_TRY>(); // after a failure the player can go on
    answer.i32Result = SUCCESS;
    // Step 3 is the last one, so the old stat reads "+ 3", the arrow to a next value goes out and
    // the button stops taking touches.
    answer.i32Step = 3;
    Arrives(answer);
    EXPECT_EQ(question->_List_AwakenStat[0]->_Text_OldStat->GetText(), "+ 3");
    EXPECT_FALSE(question->_List_AwakenStat[0]->_Obj_Arrow->ActiveSelf()) << "that was the last step";
    EXPECT_FALSE(question->_Button_AwakeStart->TakesTouches);
}
