// The attack speed and the walking speed of characters.
#include "engine/Log.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/combat/CombatPackets.h"
#include "handlers/world/Shared.h"
#include "protocol/Combat.h"
#include "protocol/World.h"
#include "world/PC.h"

// Puts the speeds that the server sends onto the characters in the field. Each handler logs its
// message and hands the field id and value to a setter, which finds the character and stores the
// speed.
void CombatPackets::ReceiveAttackSpeed(const SP_AttackSpeed& packet) {
    Log::Info("SM_ATTACK_SPEED ({}) {}", packet.iDetail, packet.uFieldUnique);
    SetAtkSpeed(packet.uFieldUnique, packet.iDetail);
}

void CombatPackets::ReceiveMoveSpeed(const SP_MoveSpeed& packet) {
    Log::Info("SM_MOVE_SPEED ({}) {}", packet.iDetail, packet.uFieldUnique);
    SetMoveSpeed(packet.uFieldUnique, packet.iDetail);
}

// An id that CheckFieldUnique turns down is dropped quietly; one that passes but has no character
// is logged.
void CombatPackets::SetAtkSpeed(uint32_t unique, int detail) {
    if (!Game().networkProcess->CheckFieldUnique(unique)) return;
    const Ref<Character> character = FindCharacter(unique);
    if (!character) return Log::Error("Invalid field unique type:{}", unique);
    character->SetAtkSpeed(Game().GetAdjustedAtkSpeed(detail));
}

void CombatPackets::SetMoveSpeed(uint32_t unique, int detail) {
    if (!Game().networkProcess->CheckFieldUnique(unique)) return;
    // The cast leaves null for characters that aren't players, so they end in the error below.
    const Ref<PC> player = FindCharacter(unique).As<PC>();
    if (!player) return Log::Error("Invalid field unique type:{}", unique);
    // Stored without the adjustment that attack speeds get: 120 becomes 120.0.
    player->_fMoveSpeedPer = static_cast<float>(detail);
}

static const Receives<&CombatPackets::ReceiveAttackSpeed, &CombatPackets::ReceiveMoveSpeed> speedMessages;
