#include "world/control/PlayerControl.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PlayerControl::ContinueAct(const std::string&) {
    NotBuilt("PlayerControl::ContinueAct");
}

[[gnu::weak]] void PlayerControl::DelayedContinueAct() {
    NotBuilt("PlayerControl::DelayedContinueAct");
}

[[gnu::weak]] void PlayerControl::DelayedContinueAct_Delay(float) {
    NotBuilt("PlayerControl::DelayedContinueAct_Delay");
}

[[gnu::weak]] bool PlayerControl::ActNext(const std::string&) {
    NotBuilt("PlayerControl::ActNext");
    return {};
}

[[gnu::weak]] void PlayerControl::MyPCOnArrived_New(bool) {
    NotBuilt("PlayerControl::MyPCOnArrived_New");
}

[[gnu::weak]] void PlayerControl::MyPCOnAttackFinished_New() {
    NotBuilt("PlayerControl::MyPCOnAttackFinished_New");
}

[[gnu::weak]] int PlayerControl::HaveWeActTarget() {
    NotBuilt("PlayerControl::HaveWeActTarget");
    return {};
}

[[gnu::weak]] bool PlayerControl::CheckArrived_New() {
    NotBuilt("PlayerControl::CheckArrived_New");
    return {};
}

[[gnu::weak]] Int3 PlayerControl::GetCurrentDest(bool) {
    NotBuilt("PlayerControl::GetCurrentDest");
    return {};
}

[[gnu::weak]] Int3 PlayerControl::GetValidMyPos() {
    NotBuilt("PlayerControl::GetValidMyPos");
    return {};
}

[[gnu::weak]] int PlayerControl::GetGoalSize(const Ref<Clickable>&) {
    NotBuilt("PlayerControl::GetGoalSize");
    return {};
}

[[gnu::weak]] int PlayerControl::GetGoalSize() {
    NotBuilt("PlayerControl::GetGoalSize");
    return {};
}

[[gnu::weak]] int PlayerControl::GetDistanceForAction() {
    NotBuilt("PlayerControl::GetDistanceForAction");
    return {};
}

[[gnu::weak]] bool PlayerControl::CheckDIstance(const Int3&, const Int3&, int) {
    NotBuilt("PlayerControl::CheckDIstance");
    return {};
}

[[gnu::weak]] bool PlayerControl::CheckDistance(const Ref<Clickable>&, int) {
    NotBuilt("PlayerControl::CheckDistance");
    return {};
}

[[gnu::weak]] Int3 PlayerControl::FindPath_New(const Int3&, const Int3&, Int3&) {
    NotBuilt("PlayerControl::FindPath_New");
    return {};
}

[[gnu::weak]] bool PlayerControl::AstarProcess(const Int3&, const Int3&, int) {
    NotBuilt("PlayerControl::AstarProcess");
    return {};
}

[[gnu::weak]] void PlayerControl::ClearAstarPath() {
    NotBuilt("PlayerControl::ClearAstarPath");
}

[[gnu::weak]] void PlayerControl::Attack_new() {
    NotBuilt("PlayerControl::Attack_new");
}

[[gnu::weak]] bool PlayerControl::AreaSkillCheck() {
    NotBuilt("PlayerControl::AreaSkillCheck");
    return {};
}

[[gnu::weak]] bool PlayerControl::GetJoyInput_New() {
    NotBuilt("PlayerControl::GetJoyInput_New");
    return {};
}

[[gnu::weak]] bool PlayerControl::ProcessJoyInput_New(int) {
    NotBuilt("PlayerControl::ProcessJoyInput_New");
    return {};
}

[[gnu::weak]] bool PlayerControl::GetFinalJoyTarget(int, const Int3&, const Int3&, Int3&) {
    NotBuilt("PlayerControl::GetFinalJoyTarget");
    return {};
}

[[gnu::weak]] bool PlayerControl::ConnectedDiagonally(const Int3&, const Int3&, bool&, bool&) {
    NotBuilt("PlayerControl::ConnectedDiagonally");
    return {};
}
