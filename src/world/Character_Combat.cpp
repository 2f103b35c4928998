#include "world/Character.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] Routine Character::AttackCo(std::string, MODEL_EFFECT_TYPE, std::string, std::string, float, bool,
                                          std::string) {
    NotBuilt("Character::AttackCo");
    co_return;
}

[[gnu::weak]] Routine Character::CastingEffectPlay(std::string, float) {
    NotBuilt("Character::CastingEffectPlay");
    co_return;
}

[[gnu::weak]] Routine Character::AttackEffectPlay(std::string, float) {
    NotBuilt("Character::AttackEffectPlay");
    co_return;
}

[[gnu::weak]] Routine Character::SoundPlay(std::string, float) {
    NotBuilt("Character::SoundPlay");
    co_return;
}

[[gnu::weak]] void Character::Hit(const std::string&, bool, bool, bool, int, const Ref<SceneObject>&,
                                  const _TextData_AttackInfo*, bool) {
    NotBuilt("Character::Hit");
}

[[gnu::weak]] Routine Character::HitCo() {
    NotBuilt("Character::HitCo");
    co_return;
}

[[gnu::weak]] bool Character::DosimBuffCheck() {
    NotBuilt("Character::DosimBuffCheck");
    return {};
}

[[gnu::weak]] void Character::PlayDamagedAnim() {
    NotBuilt("Character::PlayDamagedAnim");
}

[[gnu::weak]] void Character::Play_DamagedSound() {
    NotBuilt("Character::Play_DamagedSound");
}

[[gnu::weak]] void Character::DamageReport(uint32_t, CharacterType) {
    NotBuilt("Character::DamageReport");
}

[[gnu::weak]] void Character::DamageReport(bool, const std::string&, CharacterType, const Vector3&) {
    NotBuilt("Character::DamageReport");
}

[[gnu::weak]] void Character::DamageReport(bool, const std::string&, CharacterType, const Vector3&, const Color&) {
    NotBuilt("Character::DamageReport");
}

[[gnu::weak]] void Character::Miss() {
    NotBuilt("Character::Miss");
}

[[gnu::weak]] void Character::Registance() {
    NotBuilt("Character::Registance");
}

[[gnu::weak]] void Character::StopHit() {
    NotBuilt("Character::StopHit");
}

[[gnu::weak]] void Character::StopIdle() {
    NotBuilt("Character::StopIdle");
}

[[gnu::weak]] void Character::StopIdling() {
    NotBuilt("Character::StopIdling");
}

[[gnu::weak]] void Character::StopAttackCoroutine() {
    NotBuilt("Character::StopAttackCoroutine");
}

[[gnu::weak]] void Character::Die(float, bool) {
    NotBuilt("Character::Die");
}

[[gnu::weak]] Routine Character::DieProcess(float, bool) {
    NotBuilt("Character::DieProcess");
    co_return;
}
