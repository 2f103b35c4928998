// A small number that shares a word of a record with others.
#pragma once

#include <cstdint>

struct PackedNumber {
    int First, Bits; // its lowest bit, and how many it has

    constexpr int In(uint32_t word) const { return static_cast<int>(word >> First & ((1u << Bits) - 1)); }
    constexpr uint32_t Of(int value) const { return static_cast<uint32_t>(value) << First; } // to join with the others
};
