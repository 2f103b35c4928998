#include "world/Character.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void Character::Process() {
    NotBuilt("Character::Process");
}

[[gnu::weak]] void Character::ForceMove(const Vector3&) {
    NotBuilt("Character::ForceMove");
}

[[gnu::weak]] float Character::GetMovementSpeed() {
    NotBuilt("Character::GetMovementSpeed");
    return {};
}

[[gnu::weak]] int Character::IsCanMove() {
    NotBuilt("Character::IsCanMove");
    return {};
}

[[gnu::weak]] int Character::IsCanAttack() {
    NotBuilt("Character::IsCanAttack");
    return {};
}

[[gnu::weak]] float Character::GetFinDist() {
    NotBuilt("Character::GetFinDist");
    return {};
}

[[gnu::weak]] float Character::GetAlmostDist() {
    NotBuilt("Character::GetAlmostDist");
    return {};
}

[[gnu::weak]] void Character::DelayStop() {
    NotBuilt("Character::DelayStop");
}

[[gnu::weak]] Routine Character::DelayStopCoutine() {
    NotBuilt("Character::DelayStopCoutine");
    co_return;
}

[[gnu::weak]] void Character::MoveSound(CharacterType) {
    NotBuilt("Character::MoveSound");
}

[[gnu::weak]] float Character::GetVolumeByCharacterType(CharacterType) {
    NotBuilt("Character::GetVolumeByCharacterType");
    return {};
}

[[gnu::weak]] void Character::PlayMovementSound(const std::string&, float) {
    NotBuilt("Character::PlayMovementSound");
}

[[gnu::weak]] bool Character::IsActionProhibited() {
    NotBuilt("Character::IsActionProhibited");
    return {};
}

[[gnu::weak]] void Character::SetWalkAnimationSpeed() {
    NotBuilt("Character::SetWalkAnimationSpeed");
}

[[gnu::weak]] void Character::SetMoveAnimationSpeed() {
    NotBuilt("Character::SetMoveAnimationSpeed");
}

[[gnu::weak]] void Character::SetAnimationSpeed(float) {
    NotBuilt("Character::SetAnimationSpeed");
}

[[gnu::weak]] int Character::DirectionTo8(const Vector2&, int) {
    NotBuilt("Character::DirectionTo8");
    return {};
}

[[gnu::weak]] int Character::GetNdirFromTile(const Int3&) {
    NotBuilt("Character::GetNdirFromTile");
    return {};
}

[[gnu::weak]] int Character::GetNdirFromTile(const Int3&, const Int3&) {
    NotBuilt("Character::GetNdirFromTile");
    return {};
}

[[gnu::weak]] Int3 Character::GetNextTileofDir(const Int3&, int) {
    NotBuilt("Character::GetNextTileofDir");
    return {};
}

[[gnu::weak]] float Character::AngleWeight(const Vector3&, const Vector3&, const Vector3&) {
    NotBuilt("Character::AngleWeight");
    return {};
}

[[gnu::weak]] void Character::ForceDirection(int) {
    NotBuilt("Character::ForceDirection");
}

[[gnu::weak]] void Character::LookAt(const Vector3&) {
    NotBuilt("Character::LookAt");
}

[[gnu::weak]] void Character::SetPlayerTarget() {
    NotBuilt("Character::SetPlayerTarget");
}

[[gnu::weak]] void Character::ClearPlayerTarget() {
    NotBuilt("Character::ClearPlayerTarget");
}

[[gnu::weak]] Routine Character::PlayerTargetCoroutine() {
    NotBuilt("Character::PlayerTargetCoroutine");
    co_return;
}

[[gnu::weak]] void Character::SkillMove(const Int3&) {
    NotBuilt("Character::SkillMove");
}

[[gnu::weak]] Routine Character::SkillMoveCoroutine(Int3) {
    NotBuilt("Character::SkillMoveCoroutine");
    co_return;
}

[[gnu::weak]] void Character::StopSkillMove() {
    NotBuilt("Character::StopSkillMove");
}

[[gnu::weak]] float Character::GetAnimTiming(int) {
    NotBuilt("Character::GetAnimTiming");
    return {};
}

[[gnu::weak]] float Character::GetAnimTiming(int, int, float) {
    NotBuilt("Character::GetAnimTiming");
    return {};
}

[[gnu::weak]] float Character::GetAnimTiming(int, const Int3&) {
    NotBuilt("Character::GetAnimTiming");
    return {};
}

[[gnu::weak]] void Character::Step() {
    NotBuilt("Character::Step");
}
