// How much a healing skill gives back. The client shows the amount, and the server uses it.
#pragma once

#include <algorithm>
#include <cstdint>

// The amount grows with the largest life of whoever is healed, but is never below the value of the tables.
constexpr int HealedBy(double power, int64_t life) {
    constexpr int Whole = 2000; // the amount grows from this life on
    return static_cast<int>(std::max(power, power * static_cast<double>(life) / Whole));
}
