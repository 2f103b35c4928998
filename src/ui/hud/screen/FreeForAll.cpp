/*
 * Shows and hides the countdown to the fight of all against all. The server's seconds set the end
 * of one stored countdown, Init decides whether it runs, and each step writes what is left until
 * nothing remains, which hides the display and stops the steps.
 */
#include "ui/hud/screen/FreeForAll.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/TimeTexts.h"
#include "map/MapManage.h"
#include "ui/framework/CountDown.h"
#include "ui/hud/BaseScreenUI.h"

// Can be called again at any state of the siege: the other branch also stops a countdown that is
// still running.
void FreeForAll::Init_Free_For_All() {
    // Fights for strong points are on such a map, too, but end without it.
    if (IsOnCastleMap() && !SiegeRules::IsInOtherBattle() && Game().Base_SiegeState == Siege_State::Ing)
        Free_For_All_RemainTime();
    else
        Free_For_All_TimeOut();
}
void FreeForAll::Free_For_All_RemainTime() {
    Free_For_All_ActiveControl(true);
    ui32_Free_For_All_RemainTime.Run(Screen(), "Free_For_All_RemainTime_InvokeRepeating");
}
void FreeForAll::Set_Free_For_All_RemainTime(uint32_t seconds) {
    ui32_Free_For_All_RemainTime.SetEnd(seconds);
}
void FreeForAll::Free_For_All_RemainTime_InvokeRepeating() {
    const int64_t ui32_Free_For_All_BasicTime = ui32_Free_For_All_RemainTime.Left();
    // At zero the step ends the countdown instead of writing, so the label doesn't show 0.
    if (ui32_Free_For_All_BasicTime == 0) return Free_For_All_TimeOut();
    CountDown::Write(Text_FreeForAll_RemainTime, ui32_Free_For_All_BasicTime,
                     TimeLeftText(ui32_Free_For_All_BasicTime, TimeForm::Clock));
}
void FreeForAll::Free_For_All_TimeOut() {
    Free_For_All_ActiveControl(false);
    ui32_Free_For_All_RemainTime.Stop(Screen());
}
void FreeForAll::Free_For_All_ActiveControl(bool on) {
    ShowPart(Go_Free_For_All_RemainCon, on);
}
void FreeForAll::OnClickFree_For_All_Expain() {
    // A press after three seconds is dropped and doesn't prolong the wait, which still ends at
    // four.
    if (bFree_For_All_ExpainActive) return;
    bFree_For_All_ExpainActive = true;
    constexpr float UntilNext = 4;
    Screen().After("Set_ExpainActive", UntilNext);
    GameScreen::Toast(GameMain::GetAutoTranslate("BaseScreenUI.OnClickFree_For_All_Expain.1.1"), true);
}
void FreeForAll::Set_ExpainActive() {
    bFree_For_All_ExpainActive = false;
}
