// Reads and makes the packed values of tiles and appearances.
#pragma once

#include "engine/Math.h"

enum class detailApart : int32_t;

struct PackedValues {
    // A tile's position: x in the upper 16 bits, y in the lower ones.
    static uint32_t CombineXY(int x, int y) { return static_cast<uint32_t>(x) << 16 | static_cast<uint32_t>(y); }
    static uint32_t UncombineX(uint32_t position) { return position >> 16; }
    static uint32_t UncombineY(uint32_t position) { return position & 0xFFFF; }
    static Int3 TileOf(uint32_t position) {
        return {static_cast<int>(UncombineX(position)), static_cast<int>(UncombineY(position))};
    }

    // One part of SP_Appear::_detail or SP_NPCAppear::_detail.
    static uint32_t ApartDetail(uint32_t detail, detailApart part);
};
