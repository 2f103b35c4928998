#include "world/Clickable.h"

#include "engine/NotBuilt.h"
#include "engine/world/Collider.h"
#include "world/ModelSocket.h"

COMPONENT(Clickable, Component, FIELDS(_ModelSocket, _CapsuleCollider), ACTIONS())

[[gnu::weak]] void Clickable::InitLiveData() {
    NotBuilt("Clickable::InitLiveData");
}

[[gnu::weak]] void Clickable::Init(int, int, uint32_t, CharacterType, DeadOrAlive, uint32_t, bool) {
    NotBuilt("Clickable::Init");
}

[[gnu::weak]] void Clickable::OnRemove() {
    NotBuilt("Clickable::OnRemove");
}

[[gnu::weak]] std::string Clickable::GetName() {
    NotBuilt("Clickable::GetName");
    return {};
}

[[gnu::weak]] std::string Clickable::GetAttSound(int, bool) {
    NotBuilt("Clickable::GetAttSound");
    return {};
}

[[gnu::weak]] void Clickable::InitPosition(const Int3&) {
    NotBuilt("Clickable::InitPosition");
}

[[gnu::weak]] void Clickable::ComputeCurrentHeight() {
    NotBuilt("Clickable::ComputeCurrentHeight");
}

[[gnu::weak]] Vector3 Clickable::CelltoWorld(const Int3&) {
    NotBuilt("Clickable::CelltoWorld");
    return {};
}

[[gnu::weak]] Int3 Clickable::WorldToCell(const Vector3&) {
    NotBuilt("Clickable::WorldToCell");
    return {};
}

[[gnu::weak]] Vector3 Clickable::CelltoWorld_Center(const Vector3&) {
    NotBuilt("Clickable::CelltoWorld_Center");
    return {};
}

[[gnu::weak]] Vector3 Clickable::CelltoWorld_Center() {
    NotBuilt("Clickable::CelltoWorld_Center");
    return {};
}

[[gnu::weak]] Vector3 Clickable::ComputePosition(const Vector3&) {
    NotBuilt("Clickable::ComputePosition");
    return {};
}

[[gnu::weak]] void Clickable::ShowOutLine() {
    NotBuilt("Clickable::ShowOutLine");
}

[[gnu::weak]] void Clickable::HideOutLine() {
    NotBuilt("Clickable::HideOutLine");
}

[[gnu::weak]] void Clickable::ChangeOutlineColor() {
    NotBuilt("Clickable::ChangeOutlineColor");
}

[[gnu::weak]] Ref<SceneObject> Clickable::GetObjChildEffect() {
    NotBuilt("Clickable::GetObjChildEffect");
    return {};
}

[[gnu::weak]] Ref<SceneObject> Clickable::GetObjChildEffect(SKILL_EFFECT_POS) {
    NotBuilt("Clickable::GetObjChildEffect");
    return {};
}

[[gnu::weak]] int Clickable::LinkEffect(const Ref<EffectEndEvent>&, SKILL_EFFECT_POS) {
    NotBuilt("Clickable::LinkEffect");
    return {};
}

[[gnu::weak]] void Clickable::PoolEffect(int, const std::string&, const std::string&) {
    NotBuilt("Clickable::PoolEffect");
}

[[gnu::weak]] void Clickable::PoolAllEffects() {
    NotBuilt("Clickable::PoolAllEffects");
}

[[gnu::weak]] bool Clickable::DebuffCheck(int) {
    NotBuilt("Clickable::DebuffCheck");
    return {};
}

[[gnu::weak]] bool Clickable::BuffCheck() {
    NotBuilt("Clickable::BuffCheck");
    return {};
}
