// Values that packets carry packed into one number.
#pragma once

#include <cstdint>

enum class detailApart : int32_t;

struct PackedValues {
    // The position of a tile: x in the upper half, y in the lower.
    static uint32_t CombineXY(int x, int y) { return static_cast<uint32_t>(x) << 16 | static_cast<uint32_t>(y); }
    static uint32_t UncombineX(uint32_t position) { return position >> 16; }
    static uint32_t UncombineY(uint32_t position) { return position & 0xFFFF; }

    // A part of the detail that says how somebody appears.
    static uint32_t ApartDetail(uint32_t detail, detailApart part);
};
