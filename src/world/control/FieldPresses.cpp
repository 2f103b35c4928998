/*
 * Remembers when the last talk closed and compares that with game time whenever a press is judged.
 */
#include "world/control/FieldPresses.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "map/MapManage.h"
#include "world/field/FieldObjectManage.h"

static float talkClosedAt = -1;

static bool HasClosedWithin(float seconds) {
    const float now = Clock::GameTime();
    // Before any talk, or after the clock has restarted, nothing counts as recent.
    return talkClosedAt >= 0 && now >= talkClosedAt && now < talkClosedAt + seconds;
}

void FieldPresses::RestAfterTalk() {
    talkClosedAt = Clock::GameTime();
}
bool FieldPresses::AreResting() {
    constexpr float Moment = 0.5f;
    return HasClosedWithin(Moment);
}
bool FieldPresses::IsBlowMeant() {
    constexpr float WhileReading = 2;
    const bool isInPeace = IsInVillage() && Game()._FieldObjectManage->dic_Attacker.Empty();
    // One second after a talk, this is false only in a village without attackers.
    return !AreResting() && !(isInPeace && HasClosedWithin(WhileReading));
}
