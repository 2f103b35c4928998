// What LensSource does with single pixels, for several at a time. Only processors with wide registers (AVX2) can do it.
#pragma once

#include "engine/Math.h"

// Which places of the picture so many pixels side by side show: that of the first, and how much further the next one
// looks. In 65536ths of a pixel.
constexpr int LineLength = 16;
struct LensLine {
    int X, Y, StepX, StepY;
};

#if defined(__x86_64__)
// Four pixels at a time, each mixed from the four around its place. Returns how many it has mixed.
__attribute__((target("avx2"))) int MixWidely(uint32_t* to, int count, const LensLine& line, const uint32_t* pixels,
                                              int perRow, int width, int height);
// The mean of eight pixels on the way to the middle.
__attribute__((target("avx2"))) uint32_t SmearWidely(const uint32_t* pixels, int perRow, int width, int height,
                                                     Vector2 middle, Vector2 from, float smear);
#endif
