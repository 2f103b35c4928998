// Counts and measures what a character does. Developers can have all this shown in place of its name (NameEdit).
#pragma once

struct ActionCounters {
    // cp_: requested; sp_: sent by the server. An attack request is known by its cp_AttackCount, see
    // CombatRequests.cpp.
    int cp_MoveCount = 0, cp_AttackCount = 0, sp_MoveCount = 0, sp_AttackCount = 0;
    int QMoveQueueCount = 0, QAttackQueueCount = 0; // tasks in the queue
    float LastMoveSpeedLiveSpeed = 0, LastMoveMentSpeed = 0;

    // --- The time between attacks, in seconds
    void MeasureAttack(float now) {
        const float passed = now - LastAttackCoTime;
        LastAttackCoTime = now;
        if (passed > AttackTimeInvertTime) { // another fight has begun
            AttackTimeDiff = SumAttackTimeDiff = 0;
            SumAttackTimeDiffTimes = 0;
            return;
        }
        AttackTimeDiff = passed;
        SumAttackTimeDiff += passed;
        ++SumAttackTimeDiffTimes;
    }
    float SumAttackTimeValue() const { // the mean
        return SumAttackTimeDiffTimes < 1 ? 0 : SumAttackTimeDiff / static_cast<float>(SumAttackTimeDiffTimes);
    }
    float LastAttackCoTime = 0, LastAttackSpeed = 0, LastAttackReadyTime = 0;
    float AttackTimeInvertTime = 5, AttackTimeDiff = 0, SumAttackTimeDiff = 0;
    int SumAttackTimeDiffTimes = 0;
};
