// Random numbers for what is drawn and played, which must look and sound the same each time.
#pragma once

#include "engine/Standard.h"

// Goes on to the next random number, and returns it. The state must not be 0.
constexpr uint32_t NextRandom(uint32_t& state) {
    state ^= state << 13;
    state ^= state >> 17;
    state ^= state << 5;
    return state;
}

// The same seed always gives the same numbers.
class Lot {
public:
    explicit Lot(uint32_t seed) : state(seed * 2654435761u + 0x9E3779B9u) {}
    float operator()(float from, float to) {
        return from + (to - from) * static_cast<float>(NextRandom(state) >> 8 & 0xFFFF) / 65535.f;
    }

private:
    uint32_t state;
};
