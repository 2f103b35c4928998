// Functions of PixelRows.cpp for several pixels at a time. They only run on processors with wide registers (AVX2).
#pragma once

#include "engine/Standard.h"

// A place in a row as PixelRows::Fixed writes it. It is split into a pixel and the way from there to the next one.
struct RowPlace {
    static constexpr int Point = 32;            // number of bits behind the point
    static constexpr int PartBits = 7;          // those that count for the way to the next pixel
    static constexpr int Whole = 1 << PartBits; // parts in the way from one pixel to the next
    static int PixelOf(int64_t place) { return static_cast<int>(place >> Point); }
    static int TowardsNext(int64_t place) { return static_cast<int>(place >> (Point - PartBits) & (Whole - 1)); }
};
// The same for a place in a tile.
struct TilePlace {
    static constexpr int Point = 16, PartBits = 4, Whole = 1 << PartBits, LastPixel = 255;
    static int PixelOf(int32_t place) { return place >> Point; }
    static int TowardsNext(int32_t place) { // 0 for the last pixel, as it has no next one
        return PixelOf(place) < LastPixel ? place >> (Point - PartBits) & (Whole - 1) : 0;
    }
};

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
