#include "world/Character.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void Character::Move(const Int3&, const Int3&, bool) {
    NotBuilt("Character::Move");
}

[[gnu::weak]] void Character::PushMove(const Int3&) {
    NotBuilt("Character::PushMove");
}

[[gnu::weak]] void Character::Stiffness() {
    NotBuilt("Character::Stiffness");
}

[[gnu::weak]] void Character::Attack(const Int3&, bool, float, uint32_t, uint32_t, bool, const std::string&,
                                     const std::string&, const _TextData_AttackInfo*) {
    NotBuilt("Character::Attack");
}

[[gnu::weak]] void Character::Skill(const Int3&, bool, float, bool, const std::string&, SKILL_ANIMATION) {
    NotBuilt("Character::Skill");
}

[[gnu::weak]] void Character::AttackDelay(float) {
    NotBuilt("Character::AttackDelay");
}

[[gnu::weak]] void Character::SetServerPosition(const Int3&) {
    NotBuilt("Character::SetServerPosition");
}

[[gnu::weak]] void Character::ClearTask() {
    NotBuilt("Character::ClearTask");
}

[[gnu::weak]] void Character::StiffnessSkip() {
    NotBuilt("Character::StiffnessSkip");
}

[[gnu::weak]] void Character::MoveFail(const Int3&) {
    NotBuilt("Character::MoveFail");
}

[[gnu::weak]] bool Character::OnNextTask() {
    NotBuilt("Character::OnNextTask");
    return {};
}

[[gnu::weak]] Routine Character::Idle() {
    NotBuilt("Character::Idle");
    co_return;
}

[[gnu::weak]] void Character::SetRandomIdle() {
    NotBuilt("Character::SetRandomIdle");
}

[[gnu::weak]] Routine Character::DelayNextTask() {
    NotBuilt("Character::DelayNextTask");
    co_return;
}

[[gnu::weak]] void Character::DelayIdle() {
    NotBuilt("Character::DelayIdle");
}

[[gnu::weak]] void Character::OnAttackFailed(const std::string&) {
    NotBuilt("Character::OnAttackFailed");
}

[[gnu::weak]] void Character::OnAttackTryFailed(const std::string&) {
    NotBuilt("Character::OnAttackTryFailed");
}
