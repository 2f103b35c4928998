// A small number that shares a word of a record with others.
#pragma once

#include <cstdint>

struct PackedNumber {
    int First, Bits; // its lowest bit, and how many it has

    constexpr int In(uint32_t word) const { return static_cast<int>(word >> First & Mask()); }
    // To join with the others. What has no room is left out.
    constexpr uint32_t Of(int value) const { return (static_cast<uint32_t>(value) & Mask()) << First; }

private:
    constexpr uint32_t Mask() const { return (1u << Bits) - 1; }
};
