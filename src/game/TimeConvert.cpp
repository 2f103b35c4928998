#include "game/TimeConvert.h"

#include "engine/Clock.h"

float TimeConvert::realtimeSinceStartup_FromUnixEpoch() {
    static const double first = Clock::UtcSeconds();
    return static_cast<float>(Clock::UtcSeconds() - first);
}
