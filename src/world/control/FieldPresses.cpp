#include "world/control/FieldPresses.h"

#include "engine/Clock.h"

static float talkClosedAt = -1;

void FieldPresses::RestAfterTalk() {
    talkClosedAt = Clock::GameTime();
}
bool FieldPresses::AreResting() {
    constexpr float Moment = 0.5f; // seconds
    const float now = Clock::GameTime();
    return talkClosedAt >= 0 && now >= talkClosedAt && now < talkClosedAt + Moment;
}
