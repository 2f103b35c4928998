#include "world/Character.h"

#include "engine/Audio.h"
#include "engine/NotBuilt.h"
#include "engine/world/Collider.h"
#include "world/ModelSocket.h"

COMPONENT(Character, Clickable,
          FIELDS(topPos, centerPos, bottomPos, attackPos, bodyTr, bodyTr2, _AudioSource, _HorseModelSocket,
                 _FlagModelSocket, _fIdleTime, IsHasFly),
          ACTIONS(StanbyDelayProcess, DelayIdle, SetAniControllerAfter))

Character::Character() {
    attack_Timing = List<float>::Sized(10, 0.5f);
}

[[gnu::weak]] void Character::InitLiveData() {
    NotBuilt("Character::InitLiveData");
}

[[gnu::weak]] void Character::Init(int, int, uint32_t, CharacterType, DeadOrAlive, uint32_t, bool) {
    NotBuilt("Character::Init");
}

[[gnu::weak]] void Character::OnRemove() {
    NotBuilt("Character::OnRemove");
}

[[gnu::weak]] void Character::InitTileLocation() {
    NotBuilt("Character::InitTileLocation");
}

[[gnu::weak]] Int3 Character::CalCurrentXY() {
    NotBuilt("Character::CalCurrentXY");
    return {};
}

[[gnu::weak]] void Character::SetPlayer(bool) {
    NotBuilt("Character::SetPlayer");
}

[[gnu::weak]] void Character::SetColliderEnabled(bool) {
    NotBuilt("Character::SetColliderEnabled");
}

[[gnu::weak]] void Character::SetWorldTeam(int) {
    NotBuilt("Character::SetWorldTeam");
}

[[gnu::weak]] void Character::ChangeEightStone(int) {
    NotBuilt("Character::ChangeEightStone");
}

[[gnu::weak]] void Character::SetAniControllerAfter() {
    NotBuilt("Character::SetAniControllerAfter");
}

[[gnu::weak]] void Character::AlreadyDead(uint32_t) {
    NotBuilt("Character::AlreadyDead");
}

[[gnu::weak]] void Character::OnDie() {
    NotBuilt("Character::OnDie");
}

[[gnu::weak]] void Character::DieNow(bool) {
    NotBuilt("Character::DieNow");
}

[[gnu::weak]] float Character::GetDieTime() {
    NotBuilt("Character::GetDieTime");
    return {};
}

[[gnu::weak]] void Character::OnDieFinished() {
    NotBuilt("Character::OnDieFinished");
}

[[gnu::weak]] void Character::SetCurMovementStep(MovementStep) {
    NotBuilt("Character::SetCurMovementStep");
}

[[gnu::weak]] void Character::SetCurMovementType(MovementType) {
    NotBuilt("Character::SetCurMovementType");
}

[[gnu::weak]] void Character::SetStandType(PCStandType) {
    NotBuilt("Character::SetStandType");
}

[[gnu::weak]] void Character::SetAtkSpeed(float) {
    NotBuilt("Character::SetAtkSpeed");
}

[[gnu::weak]] void Character::StanbyDelay() {
    NotBuilt("Character::StanbyDelay");
}

[[gnu::weak]] void Character::StanbyDelayProcess() {
    NotBuilt("Character::StanbyDelayProcess");
}

[[gnu::weak]] void Character::ResetCount() {
    NotBuilt("Character::ResetCount");
}

[[gnu::weak]] void Character::SetCp_MoveCount(int) {
    NotBuilt("Character::SetCp_MoveCount");
}

[[gnu::weak]] void Character::SetSp_MoveCount(int) {
    NotBuilt("Character::SetSp_MoveCount");
}

[[gnu::weak]] void Character::SetCp_AttackCount(int) {
    NotBuilt("Character::SetCp_AttackCount");
}

[[gnu::weak]] void Character::SetSp_AttackCount(int) {
    NotBuilt("Character::SetSp_AttackCount");
}

[[gnu::weak]] void Character::SetMoveQueueCount(int) {
    NotBuilt("Character::SetMoveQueueCount");
}

[[gnu::weak]] void Character::SetAttackQueueCount(int) {
    NotBuilt("Character::SetAttackQueueCount");
}

[[gnu::weak]] float Character::SumAttackTimeValue() const {
    NotBuilt("Character::SumAttackTimeValue");
    return {};
}
