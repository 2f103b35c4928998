// Functions of PixelRows.cpp for several pixels at a time. They only run on processors with wide registers (AVX2).
#pragma once

#include "engine/draw/PixelRows.h"

#if defined(__x86_64__)
__attribute__((target("avx2"))) void LayWidely(uint32_t* to, int count, const uint32_t* over);
// Stretches a row that was mixed from two, with 16 bits for each channel. It writes four pixels at a time and returns
// how many it has written.
__attribute__((target("avx2"))) int StretchRowWidely(uint32_t* to, int count, const uint16_t* row, int64_t from,
                                                     int64_t step);
// Only for steps to the right, of two pixels at the most.
__attribute__((target("avx2"))) void StretchTileWidely(uint32_t* to, int count, const uint32_t* upper,
                                                       const uint32_t* lower, int down, int32_t from, int32_t step);
#endif
