#include "engine/draw/PixelRows.h"

#include <gtest/gtest.h>

#include <random>

// The ground is seen from all sides, so its tiles run both ways.
TEST(PixelRows, TilesAreTheSameInBothDirections) {
    std::mt19937 random(1);
    std::vector<uint32_t> upper(256 + 16), lower(256 + 16);
    for (uint32_t& pixel : upper) pixel = static_cast<uint32_t>(random());
    for (uint32_t& pixel : lower) pixel = static_cast<uint32_t>(random());
    for (int32_t step : {1, 4'000, 65'536, 100'000, 300'000}) {
        const int count = std::min(200, (256 << 16) / step);
        const int32_t last = step * (count - 1);
        for (int down : {0, 7, 15}) {
            std::vector<uint32_t> there(static_cast<size_t>(count)), back(there);
            PixelRows::StretchTile(there.data(), count, upper.data(), lower.data(), down, 0, step);
            PixelRows::StretchTile(back.data(), count, upper.data(), lower.data(), down, last, -step);
            std::reverse(back.begin(), back.end());
            EXPECT_EQ(there, back) << step << " " << down;
        }
    }
}

// Three colours, and the alpha above them.
static constexpr int Channels[]{0, 8, 16, 24}, Alpha = 24;
static uint32_t ChannelOf(uint32_t pixel, int channel) {
    return pixel >> channel & 255;
}
static uint32_t Laid(uint32_t over, uint32_t below) {
    uint32_t mixed = over;
    for (const int channel : Channels) {
        const double shinesThrough = ChannelOf(below, channel) * (255 - ChannelOf(over, Alpha)) / 255.;
        mixed += static_cast<uint32_t>(std::lround(shinesThrough)) << channel;
    }
    return mixed;
}

// However many lie side by side, each channel shows through by what the upper alpha leaves, rounded, and nothing beside
// the row changes.
TEST(PixelRows, LayMixesEachPixelByItself) {
    uint32_t lot = 1;
    const auto draw = [&lot](uint32_t below) { return (lot = lot * 1664525u + 1013904223u) >> 8 & below; };
    for (int count = 0; count < 40; ++count) {
        std::vector<uint32_t> over(40), to(40);
        for (size_t i = 0; i < 40; ++i) {
            const uint32_t alpha = i % 5 == 0 ? 0 : i % 3 == 0 ? 255 : draw(255);
            over[i] = alpha << 24;
            for (int shift = 0; shift < 24; shift += 8) over[i] |= draw(0xFFFF) % (alpha + 1) << shift;
            to[i] = 0xFF000000 | draw(0xFFFFFF);
        }
        std::vector<uint32_t> expected = to;
        for (size_t i = 0; i < static_cast<size_t>(count); ++i) expected[i] = Laid(over[i], to[i]);
        PixelRows::Lay(to.data(), count, over.data());
        EXPECT_EQ(to, expected) << count;
    }
}

// What a pixel shows doesn't depend on how many are worked out at a time.
TEST(PixelRows, ARowIsStretchedAsEachOfItsPixelsIs) {
    constexpr int width = 90, count = 61;
    constexpr double one = 4294967296.;
    std::mt19937 random(1);
    std::vector<uint32_t> upper(width), lower(width);
    for (uint32_t& pixel : upper) pixel = static_cast<uint32_t>(random());
    for (uint32_t& pixel : lower) pixel = static_cast<uint32_t>(random());
    const auto bytes = [](const std::vector<uint32_t>& row) { return reinterpret_cast<const uint8_t*>(row.data()); };
    for (const auto& [from, step] : {std::pair(-3.3, 0.97), {5.5, 0.01}, {0.2, 1.7}, {80.9, -1.2}})
        for (const PixelRows::Pair& rows : {PixelRows::Pair{bytes(upper), bytes(lower), width, 77},
                                            PixelRows::Pair{nullptr, bytes(lower), width, 40}}) {
            const auto first = static_cast<int64_t>(from * one), way = static_cast<int64_t>(step * one);
            std::vector<uint32_t> row(count), single(count);
            PixelRows::Stretch(row.data(), count, rows, first, way);
            for (int i = 0; i < count; ++i)
                PixelRows::Stretch(&single[static_cast<size_t>(i)], 1, rows, first + i * way, way);
            EXPECT_EQ(row, single) << from << " " << step;
        }
}
