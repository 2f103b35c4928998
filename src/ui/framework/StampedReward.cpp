/*
 * Plays the stamp in two delayed steps, each queuing the next, so cancelling the pending call
 * stops whatever is left.
 */
#include "ui/framework/StampedReward.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"

COMPONENT(StampedReward, Component, FIELDS(Obj_Completed, Obj_Filter, EFF_Stamp), ACTIONS(EffStart, EffEnd))

void StampedReward::StampEffect(bool bEff) {
    // A second call while a stamp is under way starts it over.
    CancelAllDelayed();
    ShowPart(EFF_Stamp, false);
    if (!bEff) return;
    Game().SoundEffect("Sound_UI_stamp");
    After("EffStart", ComesDown);
}
void StampedReward::EffStart() {
    ShowPart(EFF_Stamp, true);
    After("EffEnd", LeavesMark);
}
void StampedReward::EffEnd() {
    ShowPart(Obj_Filter, true);
    ShowPart(Obj_Completed, true);
}
