// Many pixels at a time, for PixelRows.cpp. It uses the wide registers of processors in two ways:
//
// - By vectors of the compiler (PixelVectors.h), such as Four. Most loops need no more.
// - By the instructions of AVX2 themselves, in PixelRows_Wide.cpp. Those loops need some that can't be written
//   like numbers: they test eight pixels at once, load a part of a register, pick pixels by their places, and add
//   neighbours. PixelRows.cpp has a plain loop beside each, for other processors. Both give the same pixels.
#pragma once

#include "engine/draw/PixelRows.h"
#include "engine/draw/PixelVectors.h"

// The channels of four pixels as 16-bit numbers, which have room for products of two channels.
using Four = Vector<uint16_t, 16>;

// Adds a * b / 255, rounded, to `sum`. So much is left of a channel that is faded, tinted or seen through another
// pixel. PartOf in PixelRows.cpp does the same for a single pixel. They must agree to the bit, since most rows have
// some pixels left over at their end. Dividing by 255 would take long. x + x / 256, divided by 256, gives the same
// for all products of two channels, and needs only shifts.
[[gnu::always_inline]] inline void AddPart(Four& sum, const Four& a, const Four& b) {
    const Four product = a * b + 128;
    sum += (product + (product >> 8)) >> 8;
}

#if defined(__x86_64__)
// --- Only for processors with AVX2
__attribute__((target("avx2"))) void LayWidely(uint32_t* to, int count, const uint32_t* over);
// Stretches a row that was mixed from two, with 16 bits for each channel. It writes four pixels at a time and returns
// how many it has written.
__attribute__((target("avx2"))) int StretchRowWidely(uint32_t* to, int count, const uint16_t* row, int64_t from,
                                                     int64_t step);
// Only for steps to the right, of two pixels at the most.
__attribute__((target("avx2"))) void StretchTileWidely(uint32_t* to, int count, const uint32_t* upper,
                                                       const uint32_t* lower, int down, int32_t from, int32_t step);
#endif
