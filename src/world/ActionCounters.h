// Counts and measures what a character does. Developers can have all this shown in place of its name (NameEdit);
// nothing in the game depends on it.
#pragma once

struct ActionCounters {
    // Since its last death: steps and attacks that the player has asked for, and those that the server has told of.
    int cp_MoveCount = 0, cp_AttackCount = 0, sp_MoveCount = 0, sp_AttackCount = 0;
    int QMoveQueueCount = 0, QAttackQueueCount = 0; // steps and attacks in its queue of tasks
    // Of its last step: its liveSpeed, and what GetMovementSpeed has made of that.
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
    float LastAttackCoTime = 0;     // when the last one began, in game time
    float LastAttackSpeed = 0;      // by which factor it was faster than usual
    float LastAttackReadyTime = 0;  // how long it took
    float AttackTimeInvertTime = 5; // after a longer pause another fight begins
    float AttackTimeDiff = 0;       // between the last two
    float SumAttackTimeDiff = 0;    // of all those in this fight, and below how many they are
    int SumAttackTimeDiffTimes = 0;
};
