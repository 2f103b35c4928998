// What PixelRows.cpp does with single pixels, for several at a time. Only processors with wide registers (AVX2) can do
// it.
#pragma once

#include "engine/Standard.h"

// A place in a row, see PixelRows::Fixed: its pixel, and how far it lies towards the next one.
struct RowPlace {
    static constexpr int Whole = 128; // the way from one pixel to the next
    static int PixelOf(int64_t place) { return static_cast<int>(place >> 32); }
    static int TowardsNext(int64_t place) { return static_cast<int>(place >> 25 & (Whole - 1)); }
};
// The same in a tile, with 16 bits behind the point.
struct TilePlace {
    static constexpr int Whole = 16, LastPixel = 255;
    static int PixelOf(int32_t place) { return place >> 16; }
    static int TowardsNext(int32_t place) { // the last one has no next
        return PixelOf(place) < LastPixel ? place >> 12 & (Whole - 1) : 0;
    }
};

#if defined(__x86_64__)
__attribute__((target("avx2"))) void LayWidely(uint32_t* to, int count, const uint32_t* over);
// From a row that was mixed from two already, with 16 bits for each channel. Four pixels at a time: returns how many it
// has written.
__attribute__((target("avx2"))) int StretchRowWidely(uint32_t* to, int count, const uint16_t* row, int64_t from,
                                                     int64_t step);
// For steps of up to two pixels, to the right.
__attribute__((target("avx2"))) void StretchTileWidely(uint32_t* to, int count, const uint32_t* upper,
                                                       const uint32_t* lower, int down, int32_t from, int32_t step);
#endif
