// Vectors of the compiler, for several pixels at a time. They are written like numbers, and each processor calculates
// them with the registers that it has; loops over them are FOR_ALL_PROCESSORS. Those of more than 16 bytes are passed
// by reference, since not every processor can return them.
#pragma once

#include "engine/Standard.h"

template <typename Number, int count>
using Vector __attribute__((vector_size(sizeof(Number) * count))) = Number;

[[gnu::always_inline]] inline void Load(auto& vector, const void* from) {
    std::memcpy(&vector, from, sizeof vector);
}
[[gnu::always_inline]] inline void Store(void* to, const auto& vector) {
    std::memcpy(to, &vector, sizeof vector);
}

// Four pixels, also in two halves, with 8 free bits above each channel for sums and products.
using FourPixels = Vector<uint32_t, 4>;
struct SplitPixels {
    using Half = Vector<uint16_t, 8>;
    Half RedAndBlue, AlphaAndGreen;
};
[[gnu::always_inline]] inline SplitPixels Split(const FourPixels& pixels) {
    using Half = SplitPixels::Half;
    return {Half(pixels) & 255, Half(pixels) >> 8};
}
[[gnu::always_inline]] inline FourPixels Join(const SplitPixels& halves) {
    return FourPixels(halves.RedAndBlue | halves.AlphaAndGreen << 8);
}
