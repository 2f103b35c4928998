// Which effects on a player last beyond his death. The server ends the others, and the client doesn't wait for its word
// with what items do.
#pragma once

#include <cstdint>

namespace AfterDeath {
constexpr bool TalismansLast = false;
constexpr bool FoodLasts = false; // also scents, and pills that work for a while

// Buffs that were bought for days do. milliseconds: how long the buff lasts as a whole
constexpr bool BuffLasts(int64_t milliseconds) {
    constexpr int64_t Day = 24 * 60 * 60 * 1000;
    return milliseconds > Day;
}
} // namespace AfterDeath
