// Functions of LensSource for several pixels at a time. They only run on processors with wide registers (AVX2).
#pragma once

#include "engine/Math.h"

// The places that LineLength neighbouring pixels show: that of the first pixel, and the step to the next one. In parts
// of 65536 of a pixel.
constexpr int LineLength = 16;
struct LensLine {
    int X, Y, StepX, StepY;
};

#if defined(__x86_64__)
// Mixes four pixels at a time, each from the four around its place. Returns how many it has written.
__attribute__((target("avx2"))) int MixWidely(uint32_t* to, int count, const LensLine& line, const uint32_t* pixels,
                                              int perRow, int width, int height);
// The average of eight pixels on the way to the middle.
__attribute__((target("avx2"))) uint32_t SmearWidely(const uint32_t* pixels, int perRow, int width, int height,
                                                     Vector2 middle, Vector2 from, float smear);
#endif
