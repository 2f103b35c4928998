#include "world/Pet.h"

#include "engine/NotBuilt.h"
#include "world/ModelSocket.h"

COMPONENT(Pet, Component, FIELDS(_ModelSocket, BodyGO, centerPos, _objSoul), ACTIONS())

[[gnu::weak]] void Pet::Init(int, const Int3&, bool, int, CharacterType) {
    NotBuilt("Pet::Init");
}

[[gnu::weak]] void Pet::SetPos(const Vector3&) {
    NotBuilt("Pet::SetPos");
}

[[gnu::weak]] void Pet::CreatePet(bool) {
    NotBuilt("Pet::CreatePet");
}

[[gnu::weak]] void Pet::DestroyPet(bool) {
    NotBuilt("Pet::DestroyPet");
}

[[gnu::weak]] void Pet::OnRemove() {
    NotBuilt("Pet::OnRemove");
}

[[gnu::weak]] void Pet::OnDie() {
    NotBuilt("Pet::OnDie");
}

[[gnu::weak]] void Pet::SetPetAnimAsSetting() {
    NotBuilt("Pet::SetPetAnimAsSetting");
}

[[gnu::weak]] void Pet::DoFadeIn() {
    NotBuilt("Pet::DoFadeIn");
}

[[gnu::weak]] void Pet::DoFadeOut() {
    NotBuilt("Pet::DoFadeOut");
}

[[gnu::weak]] Routine Pet::Fade(bool) {
    NotBuilt("Pet::Fade");
    co_return;
}

[[gnu::weak]] void Pet::SetAnimationSpeed(float) {
    NotBuilt("Pet::SetAnimationSpeed");
}

[[gnu::weak]] void Pet::SetAnimationSpeedIdle() {
    NotBuilt("Pet::SetAnimationSpeedIdle");
}

[[gnu::weak]] void Pet::Start_Idle() {
    NotBuilt("Pet::Start_Idle");
}

[[gnu::weak]] void Pet::StopIdling() {
    NotBuilt("Pet::StopIdling");
}

[[gnu::weak]] Routine Pet::Idle() {
    NotBuilt("Pet::Idle");
    co_return;
}

[[gnu::weak]] void Pet::SetDeadAnimCache() {
    NotBuilt("Pet::SetDeadAnimCache");
}

[[gnu::weak]] int Pet::LinkEffect(const Ref<EffectEndEvent>&) {
    NotBuilt("Pet::LinkEffect");
    return {};
}

[[gnu::weak]] void Pet::PoolEffect(int, const std::string&, const std::string&) {
    NotBuilt("Pet::PoolEffect");
}

[[gnu::weak]] void Pet::PoolAllEffects() {
    NotBuilt("Pet::PoolAllEffects");
}
