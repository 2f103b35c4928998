/*
 * Measures seconds since Begin, which has to run first.
 */
#include "game/TimeConvert.h"

#include "engine/Clock.h"

static double first = 0;

void TimeConvert::Begin() {
    first = Clock::UtcSeconds();
}

float TimeConvert::realtimeSinceStartup_FromUnixEpoch() {
    // Subtracted as double, since float is too coarse for epoch seconds.
    return static_cast<float>(Clock::UtcSeconds() - first);
}
