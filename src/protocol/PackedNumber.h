// Describes a small number that shares a 32-bit field of a record with others.
#pragma once

#include <cstdint>

struct PackedNumber {
    int First, Bits; // the number's lowest bit (from 0), and how many bits it has

    constexpr int In(uint32_t word) const { return static_cast<int>(word >> First & Mask()); }
    // The value, shifted to its place, to be joined with other numbers by |. Bits for which there is no room are lost.
    constexpr uint32_t Of(int value) const { return (static_cast<uint32_t>(value) & Mask()) << First; }
    // Replaces the number in a word, and leaves the others as they are.
    constexpr void Put(int value, uint32_t& word) const { word = (word & ~(Mask() << First)) | Of(value); }

private:
    constexpr uint32_t Mask() const { return (1u << Bits) - 1; }
};
