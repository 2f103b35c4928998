// How far two tiles are from each other for who walks: a step leads in any of eight directions.
#pragma once

#include "engine/Math.h"

inline int StepsBetween(const Int3& a, const Int3& b) {
    return std::max(std::abs(a.X - b.X), std::abs(a.Y - b.Y));
}
