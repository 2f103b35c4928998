/*
 * Stores the end of the pause as a point in game time, so nothing has to count down.
 */
#include "world/control/EscapePause.h"

#include "engine/Clock.h"

static constexpr float Longest = 3; // seconds

float EscapePause::Left() const {
    const float left = endsAt - Clock::GameTime();
    // No pause is set further ahead than Longest, so more than that means the clock was reset.
    const bool hasTimeBegunAnew = left > Longest;
    return hasTimeBegunAnew ? 0 : std::max(left, 0.f);
}

void EscapePause::BeginAfterEscape() {
    followsEscape = true;
    endsAt = Clock::GameTime() + Longest;
}

void EscapePause::BeginAfterNeedlessPress() {
    constexpr float ForEach = 1, Forgotten = 6; // seconds
    const float now = Clock::GameTime();
    if (std::abs(now - lastNeedlessPress) > Forgotten) needlessPresses = 0;
    lastNeedlessPress = now;
    ++needlessPresses;
    followsEscape = false;
    // Never shortens a running pause: with 2.5 s left, a first needless press keeps 2.5.
    endsAt = now + std::max(Left(), std::min(ForEach * static_cast<float>(needlessPresses), Longest));
}

void EscapePause::EndIfEscaped() {
    if (followsEscape) endsAt = 0;
    followsEscape = false;
}
