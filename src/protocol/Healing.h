// What a skill that heals gives back, for the client, which shows it, and the server.
#pragma once

#include <algorithm>
#include <cstdint>

// It grows with the life of who is healed, and is never less than the tables say.
constexpr int HealedBy(double power, int64_t life) {
    constexpr int Whole = 2000; // a life from which on it grows
    return static_cast<int>(std::max(power, power * static_cast<double>(life) / Whole));
}
