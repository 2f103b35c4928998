// The channels of a pixel, each 0 to 255.
#pragma once

#include <cstdint>

[[gnu::always_inline]] inline uint32_t RedOf(uint32_t pixel) {
    return pixel >> 16 & 255;
}
[[gnu::always_inline]] inline uint32_t GreenOf(uint32_t pixel) {
    return pixel >> 8 & 255;
}
[[gnu::always_inline]] inline uint32_t BlueOf(uint32_t pixel) {
    return pixel & 255;
}
// An opaque pixel.
[[gnu::always_inline]] inline uint32_t PixelOf(uint32_t red, uint32_t green, uint32_t blue) {
    return 0xFF000000u | red << 16 | green << 8 | blue;
}
constexpr uint32_t OpaqueWhite = 0xFFFFFFFF; // pixels that are multiplied by it stay as they are
// Half of each colour, without the alpha. The lowest bits are removed first, so that none moves into the next channel.
constexpr uint32_t WithoutLowestBits = 0xFEFEFEu;
[[gnu::always_inline]] inline uint32_t HalfOf(uint32_t pixel) {
    return (pixel & WithoutLowestBits) >> 1;
}
