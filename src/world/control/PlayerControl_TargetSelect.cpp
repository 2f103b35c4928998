#include "world/control/PlayerControl.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PlayerControl::OnMouseUp_New() {
    NotBuilt("PlayerControl::OnMouseUp_New");
}

[[gnu::weak]] void PlayerControl::ProcessMouseUp(const Ray&, const Vector2&) {
    NotBuilt("PlayerControl::ProcessMouseUp");
}

[[gnu::weak]] Ref<Clickable> PlayerControl::FindRaybyScore(const List<RayHit>&, int, int) {
    NotBuilt("PlayerControl::FindRaybyScore");
    return {};
}

[[gnu::weak]] void PlayerControl::ProcessObjClick(const Ref<Clickable>&) {
    NotBuilt("PlayerControl::ProcessObjClick");
}

[[gnu::weak]] void PlayerControl::ProcessTileClick(const Int3&) {
    NotBuilt("PlayerControl::ProcessTileClick");
}

[[gnu::weak]] void PlayerControl::ProcessMouseUp_AfterAct(bool) {
    NotBuilt("PlayerControl::ProcessMouseUp_AfterAct");
}

[[gnu::weak]] bool PlayerControl::SetClickedTarget_New(const Ref<Clickable>&, bool) {
    NotBuilt("PlayerControl::SetClickedTarget_New");
    return {};
}

[[gnu::weak]] void PlayerControl::SetClickedTarget(const Ref<Clickable>&) {
    NotBuilt("PlayerControl::SetClickedTarget");
}

[[gnu::weak]] int PlayerControl::GetTargetType() {
    NotBuilt("PlayerControl::GetTargetType");
    return {};
}

[[gnu::weak]] bool PlayerControl::isTargetMine(const Ref<Clickable>&) {
    NotBuilt("PlayerControl::isTargetMine");
    return {};
}

[[gnu::weak]] bool PlayerControl::IsNPCOurSide(const Ref<NPC>&) {
    NotBuilt("PlayerControl::IsNPCOurSide");
    return {};
}

[[gnu::weak]] bool PlayerControl::CheckOwner(const Ref<Clickable>&) {
    NotBuilt("PlayerControl::CheckOwner");
    return {};
}

[[gnu::weak]] bool PlayerControl::CheckPartyUnique(uint32_t) {
    NotBuilt("PlayerControl::CheckPartyUnique");
    return {};
}

[[gnu::weak]] void PlayerControl::ReserchTarget(const Ref<Clickable>&, bool) {
    NotBuilt("PlayerControl::ReserchTarget");
}

[[gnu::weak]] void PlayerControl::FindNextTarget_New() {
    NotBuilt("PlayerControl::FindNextTarget_New");
}

[[gnu::weak]] void PlayerControl::FindNextTarget() {
    NotBuilt("PlayerControl::FindNextTarget");
}

[[gnu::weak]] void PlayerControl::UpdateClickedList(uint32_t, bool) {
    NotBuilt("PlayerControl::UpdateClickedList");
}
