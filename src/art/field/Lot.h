// Random numbers for drawings, which must look the same each time.
#pragma once

#include "engine/Standard.h"

// The same seed always gives the same numbers.
class Lot {
public:
    explicit Lot(uint32_t seed) : state(seed * 2654435761u + 0x9E3779B9u) {}
    float operator()(float from, float to) {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return from + (to - from) * static_cast<float>(state >> 8 & 0xFFFF) / 65535.f;
    }

private:
    uint32_t state;
};
