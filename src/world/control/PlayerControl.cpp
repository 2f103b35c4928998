#include "world/control/PlayerControl.h"

#include "engine/NotBuilt.h"
#include "engine/ui/Joystick.h"

COMPONENT(PlayerControl, Component,
          FIELDS(joystick, FindTarget_Obj, Test_MadValue, locindicator, Occupied, FOVInOut, MapDebug, FOVs, FOVParent,
                 DebugParent, MoveTargetlocindicators),
          ACTIONS(FindNextTarget_New, FindNextTarget, JoyStickDown, TestMoveUp, TestMoveDown, TestMoveStop,
                  DelayedContinueAct, DelayLifeActionCancel, FishingDelay, LifeActionEnd))

[[gnu::weak]] void PlayerControl::Init() {
    NotBuilt("PlayerControl::Init");
}

[[gnu::weak]] void PlayerControl::AllStateClear() {
    NotBuilt("PlayerControl::AllStateClear");
}

[[gnu::weak]] void PlayerControl::ClearAllAction() {
    NotBuilt("PlayerControl::ClearAllAction");
}

[[gnu::weak]] void PlayerControl::ClearClickedTarget() {
    NotBuilt("PlayerControl::ClearClickedTarget");
}

[[gnu::weak]] void PlayerControl::ClearTargetTile() {
    NotBuilt("PlayerControl::ClearTargetTile");
}

[[gnu::weak]] void PlayerControl::CheckAndRemoveTarget(uint32_t) {
    NotBuilt("PlayerControl::CheckAndRemoveTarget");
}

[[gnu::weak]] void PlayerControl::StunNow(STUN) {
    NotBuilt("PlayerControl::StunNow");
}

[[gnu::weak]] void PlayerControl::SetMyPC() {
    NotBuilt("PlayerControl::SetMyPC");
}

[[gnu::weak]] int PlayerControl::CanIAct() {
    NotBuilt("PlayerControl::CanIAct");
    return {};
}

[[gnu::weak]] void PlayerControl::InputProcess() {
    NotBuilt("PlayerControl::InputProcess");
}

[[gnu::weak]] void PlayerControl::CheckOverGameObject() {
    NotBuilt("PlayerControl::CheckOverGameObject");
}

[[gnu::weak]] void PlayerControl::SetLock(bool) {
    NotBuilt("PlayerControl::SetLock");
}

[[gnu::weak]] void PlayerControl::SetTargetClickable(const Ref<Clickable>&) {
    NotBuilt("PlayerControl::SetTargetClickable");
}

[[gnu::weak]] void PlayerControl::SetJoyStickClicked(bool) {
    NotBuilt("PlayerControl::SetJoyStickClicked");
}

[[gnu::weak]] void PlayerControl::SetFinalDest(const Int3&) {
    NotBuilt("PlayerControl::SetFinalDest");
}

[[gnu::weak]] void PlayerControl::SetAlterDest(const Int3&) {
    NotBuilt("PlayerControl::SetAlterDest");
}

[[gnu::weak]] void PlayerControl::Step() {
    NotBuilt("PlayerControl::Step");
}
