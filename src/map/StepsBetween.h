// How many steps it takes to walk from one tile to another. A step may also be diagonal.
#pragma once

#include "engine/Math.h"

inline int StepsBetween(const Int3& a, const Int3& b) {
    return std::max(std::abs(a.X - b.X), std::abs(a.Y - b.Y));
}
