// Distances between tiles.
#pragma once

#include "engine/Math.h"

// How many steps it takes to walk there. A step may also be diagonal.
inline int StepsBetween(const Int3& a, const Int3& b) {
    return std::max(std::abs(a.X - b.X), std::abs(a.Y - b.Y));
}
// The straight distance, squared, which is enough to compare two.
inline int64_t SquaredDistance(const Int3& a, const Int3& b) {
    const int64_t x = int64_t{a.X} - b.X, y = int64_t{a.Y} - b.Y;
    return x * x + y * y;
}
