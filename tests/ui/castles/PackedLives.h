// How much life the gates or the sacred objects of the castle have left, as the server tells it.
#pragma once

#include <array>
#include <cstdint>

// In percent: of the gates in the south, the east and the north, or of the sacred objects 1 to 4.
constexpr uint32_t PackedLives(std::array<uint32_t, 4> percents) {
    uint32_t bytes = 0;
    for (size_t i = 0; i < percents.size(); ++i) bytes |= percents[i] << 8 * i;
    return bytes;
}
constexpr uint32_t AllWhole = PackedLives({100, 100, 100, 100});
