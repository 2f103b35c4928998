// An item of SP_ALL_PROCESS_REWARD and how many of it the player gets, which that message has as one number.
#pragma once

#include <cstdint>

struct PackedReward {
    int Item = 0, Count = 0;

    static PackedReward Unpack(uint32_t packed) {
        return {static_cast<int>(packed & 0xFFFF), static_cast<int>(packed >> 16)};
    }
    uint32_t Pack() const { return static_cast<uint32_t>(Count) << 16 | static_cast<uint32_t>(Item); }
};
